import type { RecordedPoint } from '../../../core/rules/series-recorder.ts';

/** One person of a series: an heir or a newcomer may have taken the place over. */
export interface ProgressIdentity {
  id: string;
  name: string;
}

export function listIdentities(points: readonly RecordedPoint[]): ProgressIdentity[] {
  // The latest name wins, and the first point keeps the place.
  return Array.from(new Map(points.map(({ identity, name }) => [identity, name])), ([id, name]) => ({
    id,
    name,
  }));
}

/** 0 turns: the whole record. Else those that lead up to the last point, which counts too. */
export function pointsOfPeriod(points: readonly RecordedPoint[], turns: number): readonly RecordedPoint[] {
  const last = points.at(-1);
  return turns === 0 || !last ? points : points.filter(({ day }) => day >= last.day - turns + 1);
}
