import { animatedPicture, picture } from './pictures.ts';

export type Expression = 'normal' | 'smile' | 'serious' | 'pained';
/** The smith does not blink: he has no such portrait. */
export type Faces = Readonly<Record<Expression, string> & { blink?: string }>;

/** Sheets of 8 frames, 48 x 88 each. The side view walks to the right. */
export const SMITH_SPRITES = {
  idle: picture('characters/smith_idle.sheet'),
  forge: picture('characters/smith_forge.sheet'),
  bow: picture('characters/smith_bow.sheet'),
  walkFront: picture('characters/smith_walk_front.sheet'),
  walkBack: picture('characters/smith_walk_back.sheet'),
  walkSide: picture('characters/smith_walk_side.sheet'),
} as const;
export type SmithPose = keyof typeof SMITH_SPRITES;

export const SMITH_FACES = {
  normal: picture('characters/smith_normal'),
  serious: picture('characters/smith_serious'),
  smile: picture('characters/smith_smile'),
  pained: picture('characters/smith_pained'),
} as const satisfies Faces;

type Person =
  | 'master'
  | 'heir'
  | 'lumiel'
  | 'sera'
  | 'nina'
  | 'mia'
  | 'filo'
  | 'galeon'
  | 'jin'
  | 'owen'
  | 'vald'
  | 'serena'
  | 'kaiser'
  | 'adelaide'
  | 'dwalkin'
  | 'feris'
  | 'bargas'
  | 'rico'
  | 'noct'
  | 'morgana'
  | 'gufa'
  | 'hadis'
  | 'tim'
  | 'lindwurm'
  | 'cardinal';
const faces = (name: Person): Faces => ({
  normal: picture(`characters/${name}_normal`),
  smile: picture(`characters/${name}_smile`),
  serious: picture(`characters/${name}_serious`),
  pained: picture(`characters/${name}_pained`),
  blink: picture(`characters/${name}_blink`),
});
export const CHARACTER_PORTRAITS: Readonly<Record<string, Faces>> = {
  smith: SMITH_FACES,
  master: faces('master'),
  heir: faces('heir'),
  lumiel: faces('lumiel'),
  sera: faces('sera'),
  nina: faces('nina'),
  mia: faces('mia'),
  filo: faces('filo'),
  galeon: faces('galeon'),
  jin: faces('jin'),
  owen: faces('owen'),
  vald: faces('vald'),
  serena: faces('serena'),
  kaiser: faces('kaiser'),
  adelaide: faces('adelaide'),
  dwalkin: faces('dwalkin'),
  feris: faces('feris'),
  bargas: faces('bargas'),
  rico: faces('rico'),
  noct: faces('noct'),
  morgana: faces('morgana'),
  gufa: faces('gufa'),
  hadis: faces('hadis'),
  tim: faces('tim'),
  lindwurm: faces('lindwurm'),
  cardinal: faces('cardinal'),
};

export const CLASS_PORTRAITS: Readonly<Record<string, string>> = {
  knight: picture('characters/class_knight'),
  mercenary: picture('characters/class_mercenary'),
  witch: picture('characters/class_witch'),
  adventurer: picture('characters/class_adventurer'),
  paladin: picture('characters/class_paladin'),
  merchant: picture('characters/class_merchant'),
};
const CLASS_BACKS = {
  knight: animatedPicture('characters/class_knight_back'),
  mercenary: animatedPicture('characters/class_mercenary_back'),
  witch: animatedPicture('characters/class_witch_back'),
  adventurer: animatedPicture('characters/class_adventurer_back'),
  paladin: animatedPicture('characters/class_paladin_back'),
  merchant: animatedPicture('characters/class_merchant_back'),
} as const;
/** Anonymous customers take one of these by their id. */
export const GENERIC_FACES: readonly string[] = Object.values(CLASS_PORTRAITS);
export const GENERIC_BACKS: readonly string[] = Object.values(CLASS_BACKS);

export const CUSTOMER_BACKS: Readonly<Record<number, string>> = {
  1001: animatedPicture('characters/customer_1001_back'),
  1002: animatedPicture('characters/customer_1002_back'),
  1003: animatedPicture('characters/customer_1003_back'),
  1004: animatedPicture('characters/customer_1004_back'),
  1005: animatedPicture('characters/customer_1005_back'),
  1006: animatedPicture('characters/customer_1006_back'),
  1007: animatedPicture('characters/customer_1007_back'),
  1008: animatedPicture('characters/customer_1008_back'),
  1009: animatedPicture('characters/customer_1009_back'),
  1010: animatedPicture('characters/customer_1010_back'),
  1011: animatedPicture('characters/customer_1011_back'),
  1012: animatedPicture('characters/customer_1012_back'),
  1013: animatedPicture('characters/customer_1013_back'),
  1014: animatedPicture('characters/customer_1014_back'),
  1015: animatedPicture('characters/customer_1015_back'),
  1016: animatedPicture('characters/customer_1016_back'),
  1017: animatedPicture('characters/customer_1017_back'),
  1018: animatedPicture('characters/customer_1018_back'),
  1019: animatedPicture('characters/customer_1019_back'),
  1020: animatedPicture('characters/customer_1020_back'),
  1021: animatedPicture('characters/customer_1021_back'),
  1022: animatedPicture('characters/customer_1022_back'),
  1023: animatedPicture('characters/customer_1023_back'),
  1024: animatedPicture('characters/customer_1024_back'),
};
export const ADVENTURER_PORTRAITS: Readonly<Record<number, string>> = {
  1: picture('characters/adventurer_1'),
  2: picture('characters/adventurer_2'),
  3: picture('characters/adventurer_3'),
  4: picture('characters/adventurer_4'),
  5: picture('characters/adventurer_5'),
  6: picture('characters/adventurer_6'),
  7: picture('characters/adventurer_7'),
  8: picture('characters/adventurer_8'),
  9: picture('characters/adventurer_9'),
  10: picture('characters/adventurer_10'),
  11: picture('characters/adventurer_11'),
  12: picture('characters/adventurer_12'),
  13: picture('characters/adventurer_13'),
  14: picture('characters/adventurer_14'),
  15: picture('characters/adventurer_15'),
  16: picture('characters/adventurer_16'),
  17: picture('characters/adventurer_17'),
  18: picture('characters/adventurer_18'),
  19: picture('characters/adventurer_19'),
  20: picture('characters/adventurer_20'),
  21: picture('characters/adventurer_21'),
  22: picture('characters/adventurer_22'),
  23: picture('characters/adventurer_23'),
  24: picture('characters/adventurer_24'),
};

export interface FaceAndBack {
  face: string;
  back: string;
}
const person = (name: Person, back: keyof typeof CLASS_BACKS): FaceAndBack => ({
  face: faces(name).normal,
  back: CLASS_BACKS[back],
});
const ofClass = (name: keyof typeof CLASS_BACKS): FaceAndBack => ({
  face: CLASS_PORTRAITS[name]!,
  back: CLASS_BACKS[name],
});
export const FACE_AND_BACK: Readonly<Record<string, FaceAndBack>> = {
  knight: ofClass('knight'),
  mercenary: ofClass('mercenary'),
  witch: ofClass('witch'),
  adventurer: ofClass('adventurer'),
  paladin: ofClass('paladin'),
  merchant: ofClass('merchant'),
  galeon: person('galeon', 'knight'),
  kaiser: person('kaiser', 'knight'),
  jin: person('jin', 'mercenary'),
  bargas: person('bargas', 'mercenary'),
  gufa: person('gufa', 'mercenary'),
  sera: person('sera', 'witch'),
  mia: person('mia', 'witch'),
  serena: person('serena', 'witch'),
  feris: person('feris', 'witch'),
  morgana: person('morgana', 'witch'),
  lindwurm: person('lindwurm', 'witch'),
  nina: person('nina', 'adventurer'),
  rico: person('rico', 'adventurer'),
  noct: person('noct', 'adventurer'),
  tim: person('tim', 'adventurer'),
  heir: person('heir', 'adventurer'),
  lumiel: person('lumiel', 'paladin'),
  owen: person('owen', 'paladin'),
  cardinal: person('cardinal', 'paladin'),
  filo: person('filo', 'merchant'),
  vald: person('vald', 'merchant'),
  adelaide: person('adelaide', 'merchant'),
  dwalkin: person('dwalkin', 'merchant'),
  hadis: person('hadis', 'merchant'),
};
