/** Stands in where a look has no picture. The tone names the colour class of the glyph. */
export interface ElementGlyph {
  glyph: string;
  tone: string;
}
const GLYPHS = {
  steel: '⚔',
  flame: '\u{1F525}',
  ice: '❄',
  thunder: '⚡',
  wind: '\u{1F32A}',
  earth: '⛰',
  water: '\u{1F4A7}',
  holy: '✨',
  dark: '\u{1F311}',
  poison: '☠',
  time: '⏳',
  void: '\u{1F573}',
  stellar: '\u{1F31F}',
  dragon: '\u{1F432}',
  chaos: '\u{1F300}',
  blood: '\u{1FA78}',
  arcane: '\u{1F71A}',
  jewel: '\u{1F4A0}',
  wood: '\u{1F33F}',
  demon: '\u{1F479}',
} as const;
export const ELEMENT_GLYPHS: Readonly<Record<string, ElementGlyph>> = Object.fromEntries(
  Object.entries(GLYPHS).map(([tone, glyph]) => [tone, { glyph, tone }]),
);
