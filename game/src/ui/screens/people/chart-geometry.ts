import type { RecordedPoint } from '../../../core/rules/series-recorder.ts';

export type ChartMetric = 'level' | 'power' | 'fame' | 'trust' | 'purse';

export const CHART = { width: 620, height: 150, left: 65, right: 590, top: 12, bottom: 110 } as const;

export interface ChartPlace {
  x: number;
  /** Null where nothing is known. */
  y: number | null;
}

export interface ChartLayout {
  /** The value at the upper edge of the plot. */
  ceiling: number;
  places: ChartPlace[];
  path: string;
}

/** Rounded up to one leading digit. */
function ceilingFor(values: readonly number[]): number {
  const highest = Math.max(1, ...values);
  const unit = 10 ** Math.floor(Math.log10(highest));
  return Math.ceil(highest / unit) * unit;
}

/** Null when no point has a value. */
export function layOutChart(points: readonly RecordedPoint[], metric: ChartMetric): ChartLayout | null {
  const values = points.flatMap((point) => point[metric] ?? []);
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last || values.length === 0) return null;

  const ceiling = ceilingFor(values);
  const days = last.day - first.day;
  const places = points.map((point) => {
    const value = point[metric];
    const share = days === 0 ? 0.5 : (point.day - first.day) / days;
    return {
      x: CHART.left + share * (CHART.right - CHART.left),
      y: value === undefined ? null : CHART.bottom - (value / ceiling) * (CHART.bottom - CHART.top),
    };
  });
  return { ceiling, places, path: stepLine(places) };
}

/** Each value holds until the next point; where nothing is known, the line has a gap. */
function stepLine(places: readonly ChartPlace[]): string {
  return places
    .flatMap(({ x, y }, index) => {
      if (y === null) return [];
      return (places[index - 1]?.y ?? null) === null ? `M${x} ${y}` : `H${x}V${y}`;
    })
    .join('');
}

/** Of several points in one place, the last. */
export function nearestPlace(places: readonly ChartPlace[], x: number): number {
  const distances = places.map((place) => Math.abs(place.x - x));
  return distances.lastIndexOf(Math.min(...distances));
}
