import { formatSpan } from '../../../core/rules/date-text.ts';

/** Whole hundreds, so that prices stay round. */
export const priceStep = (price: number, fraction: number): number =>
  Math.max(100, Math.round((price * fraction) / 100) * 100);

/** In the grouping of the player's system, and without a blank, for narrow places. */
export const formatGoldTight = (amount: number): string => `${amount.toLocaleString()}G`;

/** One to three arrows, by how much a value changes. */
export function changeArrows(change: number): string {
  const size = Math.abs(change);
  return (change >= 0 ? '▲' : '▼').repeat(size >= 20 ? 3 : size >= 8 ? 2 : 1);
}

export const spanOrUnderHalfMonth = (turns: number): string => (turns > 0 ? formatSpan(turns) : '半月未満');

/** What a sword does for a hunt, in percentage points. */
export function huntSurvivalText(success: number, survival = 0): string {
  const hunt = `討伐の成否 +${success}%`;
  return survival === 0 ? hunt : `${hunt}／生還 ${survival > 0 ? '+' : ''}${survival}%`;
}

export const scoreClass = (score: number): 'is-good' | 'is-warn' | 'is-bad' =>
  score >= 70 ? 'is-good' : score >= 40 ? 'is-warn' : 'is-bad';
