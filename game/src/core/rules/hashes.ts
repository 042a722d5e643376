/*
 * Chances that belong to a person, a ground or a visit: the same identifiers always give the same
 * value, so nothing of it is saved.
 */

const FNV_PRIME = 16777619;
const FNV_OFFSET = 2166136261;

/** Folds whole 16-bit code units, so texts outside ASCII differ from the byte-wise FNV-1a. */
function foldFnv(text: string, start: number): number {
  let hash = start | 0;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), FNV_PRIME);
  return hash >>> 0;
}

export function fnv1a32(text: string): number {
  return foldFnv(text, FNV_OFFSET);
}

/** An integer from 0 to 99. */
export function seededPercentHash(text: string, seed: number): number {
  return foldFnv(text, seed) % 100;
}

/** A real in [0, 1). */
export function sineHash01(x: number): number {
  const y = Math.sin(x * 12.9898) * 43758.5453;
  return y - Math.floor(y);
}
