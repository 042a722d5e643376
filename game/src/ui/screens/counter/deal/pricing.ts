import { formatSpan } from '../../../../core/rules/date-text.ts';

/** Whole hundreds, so that prices stay round. */
export const priceStep = (price: number, fraction: number): number =>
  Math.max(100, Math.round((price * fraction) / 100) * 100);

/** Up to three times the sword's worth, in steps that a hand can still aim at. */
export function sliderRange(value: number): { max: number; step: number } {
  const max = Math.max(1000, Math.round(3 * value));
  return { max, step: priceStep(max, 1 / 400) };
}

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
