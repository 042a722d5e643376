export type FateLeaning = 'hero' | 'berserk' | 'even';

/** Nearer to the middle nobody can say. */
const EVEN_MARGIN = 8;

export function fateLeaning(berserkMargin: number): FateLeaning {
  if (Math.abs(berserkMargin) <= EVEN_MARGIN) return 'even';
  return berserkMargin > 0 ? 'berserk' : 'hero';
}
