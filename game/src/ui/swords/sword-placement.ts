import type { AppraisalResult, Sword } from '../../core/workshop/swords/sword.ts';
import type { MountKind } from '../assets/exhibition.ts';
import type { SpriteAnimation } from '../assets/pictures.ts';
import {
  recipeIdleSheet,
  recipeSwordImage,
  recipeTurnSheet,
  variationIdleSheet,
  variationSwordImage,
  variationTurnSheet,
} from './sword-lookups.ts';
import type { IdleSheet, SwordSheet } from './sword-sheets.ts';

/** What the art of a sword depends on. */
export type SwordLook = Pick<Sword, 'RecipeID' | 'Category' | 'Rarity' | 'Appraised' | 'AppearanceKey'> & {
  AppraisalResult?: Pick<AppraisalResult, 'Rarity'> | null;
};
/** Moves a picture by whole art pixels: right, down. */
export type Offset = readonly [number, number];

const lookRarity = (sword: SwordLook): string => sword.AppraisalResult?.Rarity ?? sword.Rarity;
const lookOf = (sword: SwordLook) => [sword.AppearanceKey, lookRarity(sword), sword.Category] as const;

/** A still picture. Only recipe swords have one before they are appraised. */
export const swordImage = (sword: SwordLook): string | undefined =>
  recipeSwordImage(sword.RecipeID, sword.Appraised) ??
  (sword.Appraised ? variationSwordImage(...lookOf(sword)) : undefined);

const animation = (name: string, from: SwordSheet | undefined): SpriteAnimation | undefined =>
  from && {
    name,
    sheet: from.sheet,
    frameWidth: from.w,
    frameHeight: from.h,
    frames: from.frames,
    fps: from.fps,
  };
export const swordTurnAnimation = (sword: SwordLook): SpriteAnimation | undefined =>
  sword.Appraised
    ? animation('sword-turn', recipeTurnSheet(sword.RecipeID, true) ?? variationTurnSheet(...lookOf(sword)))
    : undefined;
export const swordIdleAnimation = (sword: SwordLook): SpriteAnimation | undefined =>
  sword.Appraised ? animation('sword-idle', placementOf(sword)) : undefined;

/** An unappraised sword is placed by the shared geometry of its look. */
export const placementOf = (sword: SwordLook): IdleSheet | undefined =>
  recipeIdleSheet(sword.RecipeID, sword.Appraised) ?? variationIdleSheet(...lookOf(sword));

/** Halves go up, and a negative zero counts as 0. */
const whole = (value: number): number => Math.floor(value + 0.5) || 0;
/** Centres the blade of a sprite that hangs crosswise, turned a quarter clockwise. */
export function wallOffsetFromBounds(bounds: IdleSheet['bodyBounds'] | undefined): Offset {
  if (!bounds) return [0, 0];
  const [x, y, w, h] = bounds;
  return [whole(y + h / 2 - 32), whole(32 - (x + w / 2))];
}
export const wallOffsetStyle = (sword: SwordLook): Offset =>
  wallOffsetFromBounds(placementOf(sword)?.bodyBounds);
/** For sprites that stand upside down. A stand holds its sword one pixel right and two lower than a wall. */
export function leanOffsetStyle(sword: SwordLook, mount: MountKind = 'lean'): Offset {
  const [dx, dy] = placementOf(sword)?.leanOffset ?? [0, 0];
  return mount === 'stand' ? [dx + 1, dy + 2] : [dx, dy];
}
/** Without a picture, a sword shows as the glyph of its type. */
export const categoryGlyph = (category: string): string =>
  category === '大剣' || category === '両手剣' ? '\u{1F5E1}' : category === '短剣' ? '\u{1F52A}' : '⚔';
