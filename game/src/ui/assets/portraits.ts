import {
  ADVENTURER_PORTRAITS,
  CHARACTER_PORTRAITS,
  CLASS_PORTRAITS,
  CUSTOMER_BACKS,
  type Expression,
  FACE_AND_BACK,
  type FaceAndBack,
  GENERIC_BACKS,
  GENERIC_FACES,
} from './people.ts';

const own = <T>(
  table: Readonly<Record<string | number, T>>,
  key: string | number | undefined,
): T | undefined => (key !== undefined && Object.hasOwn(table, key) ? table[key] : undefined);

/** Nothing for a key that names no character. */
export function characterPortrait(
  characterKey: string,
  expression: Expression = 'normal',
): string | undefined {
  return own(CHARACTER_PORTRAITS, characterKey)?.[expression];
}
export const characterBlinkFrame = (characterKey: string): string | undefined =>
  own(CHARACTER_PORTRAITS, characterKey)?.blink;

/** One seed always shows the same anonymous person. */
export function faceAndBack(key: string | undefined, seed = 0): FaceAndBack {
  const index = Math.abs(seed) % GENERIC_FACES.length;
  return own(FACE_AND_BACK, key) ?? { face: GENERIC_FACES[index]!, back: GENERIC_BACKS[index]! };
}
export const customerFace = (appearanceKey: string | undefined, customerId: number): string =>
  faceAndBack(appearanceKey, customerId).face;
export const customerBack = (appearanceKey: string | undefined, customerId: number | undefined): string =>
  own(CUSTOMER_BACKS, customerId) ?? faceAndBack(appearanceKey, customerId).back;

/** A character's own face, as against the shared face of a class. */
export const hasNamedFace = (key: string | undefined): boolean =>
  own(FACE_AND_BACK, key) !== undefined && own(CLASS_PORTRAITS, key) === undefined;

export function adventurerPortrait(
  appearanceKey: string | undefined,
  adventurerId: number | undefined,
  isUnique: boolean,
): string {
  if (hasNamedFace(appearanceKey)) return faceAndBack(appearanceKey).face;
  const unique = isUnique ? own(ADVENTURER_PORTRAITS, adventurerId) : undefined;
  return unique ?? own(CLASS_PORTRAITS, appearanceKey) ?? customerFace(appearanceKey, adventurerId ?? 0);
}

/** A style filter that tells apart the many who share one face; nothing for a face of one's own. */
export function genericPortraitFilter(
  id: number | undefined,
  isUnique: boolean,
  appearanceKey: string | undefined,
): string | undefined {
  if (isUnique || !id || id < 0 || own(ADVENTURER_PORTRAITS, id) || hasNamedFace(appearanceKey))
    return undefined;
  // More would turn faces green.
  const hue = ((id * 47) % 19) - 9;
  const saturation = 0.86 + ((id * 31) % 7) * 0.05;
  const brightness = 0.94 + ((id * 13) % 5) * 0.03;
  return `hue-rotate(${hue}deg) saturate(${saturation.toFixed(2)}) brightness(${brightness.toFixed(2)})`;
}
