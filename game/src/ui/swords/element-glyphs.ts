/** Stands in where a look has no picture. The tone names the colour class of the glyph. */
export interface ElementGlyph {
  glyph: string;
  tone: string;
}
/** All of them are in the game's own font, so that none is an empty box on a computer without picture letters. */
const GLYPHS = {
  steel: '⚔',
  flame: '▲',
  ice: '◇',
  thunder: '▼',
  wind: '∽',
  earth: '■',
  water: '≈',
  holy: '☀',
  dark: '●',
  poison: '∴',
  time: '∞',
  void: '○',
  stellar: '★',
  dragon: '◉',
  chaos: '∮',
  blood: '♥',
  arcane: '☆',
  jewel: '◆',
  wood: '♣',
  demon: '♠',
} as const;
export const ELEMENT_GLYPHS: Readonly<Record<string, ElementGlyph>> = Object.fromEntries(
  Object.entries(GLYPHS).map(([tone, glyph]) => [tone, { glyph, tone }]),
);
