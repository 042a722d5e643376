import { expect, it } from 'vitest';
import type { RecordedPoint } from '../../../core/rules/series-recorder.ts';
import { layOutChart, nearestPlace } from './chart-geometry.ts';
import { listIdentities, pointsOfPeriod } from './progress-range.ts';

const point = (day: number, rest: Partial<RecordedPoint> = {}): RecordedPoint => ({
  id: day,
  day,
  identity: 'a:1:1:0',
  name: 'ユーリ',
  reason: 'turn',
  level: 1,
  power: 10,
  estimated: false,
  ...rest,
});

it('draws steps, and a gap where the purse could not be read', () => {
  const purses = [undefined, 300, 150, undefined, undefined, 0];
  const points = purses.map((purse, index) => point(index + 1, { purse }));
  expect(layOutChart(points, 'purse')).toMatchObject({ ceiling: 300, path: 'M170 12H275V61M590 110' });
  expect(layOutChart(points, 'fame')).toBeNull();
});

it.each([
  [0, 1],
  [37, 40],
  [250, 300],
  [1000, 1000],
])('leaves room for %d below %d', (power, ceiling) => {
  expect(layOutChart([point(3, { power })], 'power')?.ceiling).toBe(ceiling);
});

it('puts a single day in the middle, and chooses the last of its points', () => {
  const places = layOutChart([point(3), point(3)], 'level')!.places;
  expect(places.map(({ x }) => x)).toEqual([327.5, 327.5]);
  expect(nearestPlace(places, 0)).toBe(1);
});

it('tells heirs apart, and counts a period back from the last point', () => {
  const points = [
    point(1),
    point(12, { name: 'ユーリ二世' }),
    point(13, { identity: 'a:1:2:0', name: 'トマ' }),
  ];
  expect(listIdentities(points)).toEqual([
    { id: 'a:1:1:0', name: 'ユーリ二世' },
    { id: 'a:1:2:0', name: 'トマ' },
  ]);
  expect(pointsOfPeriod(points, 12).map(({ day }) => day)).toEqual([12, 13]);
  expect(pointsOfPeriod(points, 0)).toHaveLength(3);
});
