import { CLOSED_CASE_STAGES } from '../../../../core/lives/cases/book/case-records.ts';
import type { VisibleCase } from '../../../../core/lives/cases/book/continuing-cases.ts';

export const isClosed = ({ stage }: Pick<VisibleCase, 'stage'>): boolean =>
  CLOSED_CASE_STAGES.includes(stage);

/** What lies on the desk, marked letters first; or every letter there ever was, the newest first. */
export function listCases(cases: readonly VisibleCase[], showsAll: boolean): VisibleCase[] {
  if (showsAll) return cases.toReversed();
  return cases
    .filter((record) => !isClosed(record))
    .sort((one, other) => Number(other.tracked) - Number(one.tracked));
}
