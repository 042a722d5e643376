import { LOOK_SIGNS } from '../assets/icons.ts';
import { recipeSwordImage, variationSwordImage } from './sword-lookups.ts';
import { categoryGlyph, type SwordLook, swordImage } from './sword-placement.ts';

/** What stands for a sword in slots and lists: its picture, the sign of its look, or the sign of its type.
 *  `label` names it for those who do not see it. */
export type SwordArt =
  | { kind: 'picture'; src: string; label: string }
  | { kind: 'look'; src: string; label: string }
  | { kind: 'type'; glyph: string };

const LOOK_GLYPH_LABEL = '変異剣';
export const LOOK_GLYPH_TITLE = 'メイン素材（見た目・属性を方向づける）';
export const appearanceGlyph = (appearanceKey: string | undefined, label = LOOK_GLYPH_LABEL): SwordArt => ({
  kind: 'look',
  label,
  src: LOOK_SIGNS[appearanceKey ?? ''] ?? LOOK_SIGNS.steel!,
});
const picture = (src: string | undefined, label: string): SwordArt | undefined =>
  src === undefined ? undefined : { kind: 'picture', src, label };

export function swordArt(sword: SwordLook & { SwordName: string }): SwordArt {
  const shown = picture(swordImage(sword), sword.SwordName);
  if (shown) return shown;
  if (sword.AppearanceKey) return appearanceGlyph(sword.AppearanceKey, sword.SwordName);
  return { kind: 'type', glyph: categoryGlyph(sword.Category) };
}

/** The recipe list shows every blade, forged before or not. */
export const recipeArt = (recipeId: number, name = ''): SwordArt =>
  picture(recipeSwordImage(recipeId, true), name) ?? { kind: 'type', glyph: '⚒' };

export interface Discovery {
  recipeId: number;
  name: string;
  appearanceKey: string;
  rarity?: string;
  category: string;
}
export const discoveryArt = ({ recipeId, name, appearanceKey, rarity, category }: Discovery): SwordArt =>
  picture(recipeSwordImage(recipeId, true), name) ??
  picture(variationSwordImage(appearanceKey, rarity || 'Common', category), name) ??
  appearanceGlyph(appearanceKey, name);
