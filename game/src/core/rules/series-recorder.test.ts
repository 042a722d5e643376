/*
 * Checks that the recorder's compact steps lose nothing: points go in through `record`, and `get`
 * must give them back the same, also after a trip through `save` and `load`. The helpers build
 * points that differ from a quiet turn only where a test says so. The later tests pin the limit of
 * 720 points, the loading of older and damaged saves, and the size of the result.
 */
import { expect, test } from 'vitest';
import { type PersonProgressPoint, SeriesRecorder } from './series-recorder.ts';

const point = (day: number, changes: Partial<PersonProgressPoint> = {}): PersonProgressPoint => ({
  day,
  identity: 'a:4:1:0',
  name: 'ガレス',
  reason: 'turn',
  level: 3,
  power: 40,
  estimated: false,
  fame: 5,
  ...changes,
});

const record = (points: PersonProgressPoint[]): SeriesRecorder => {
  const recorder = new SeriesRecorder();
  for (const each of points) recorder.record('a:4', each);
  return recorder;
};

/**
 * Going through JSON text gives the loaded recorder objects of its own and drops undefined fields,
 * as a written save would.
 */
const reload = (recorder: SeriesRecorder): SeriesRecorder => {
  const loaded = new SeriesRecorder();
  loaded.load(JSON.parse(JSON.stringify(recorder.save())));
  return loaded;
};

/**
 * Covers several points on one day, a quiet turn, a gap from day 4 to day 9, and fields that
 * vanish: the sword on day 4 and the purse on day 10.
 */
const eventful = [
  point(1, { reason: 'start' }),
  point(1, { reason: 'visit', purse: 900 }),
  point(2, { purse: 900 }),
  point(3, { purse: 900, swordId: 7, swordName: '業火' }),
  point(3, { reason: 'payment', purse: 100, swordId: 7, swordName: '業火' }),
  point(4, { purse: 100 }),
  point(9, { level: 4, purse: 100 }),
  point(10, { level: 4 }),
];

test('every point comes back whole, numbered from 1, before and after loading', () => {
  const expected = eventful.map((each, i) => ({ ...each, id: i + 1 }));
  const recorder = record(eventful);
  expect(recorder.get('a:4')).toEqual(expected);
  expect(reload(recorder).get('a:4')).toEqual(expected);
  expect(recorder.get('c:9')).toEqual([]);
});

test('a point that brings nothing new is left out, whatever its reason', () => {
  // A point is compared with the last one only, so the return to fame 5 is kept. Three points kept
  // move nextId from 1 to 4.
  const recorder = record([point(1), point(1, { reason: 'visit' }), point(1, { fame: 6 }), point(1)]);
  expect(recorder.get('a:4').map(({ fame }) => fame)).toEqual([5, 6, 5]);
  expect(recorder.save().nextId).toBe(4);
});

test('30 years are kept, and a loaded series goes on like one that was never saved', () => {
  const turns = Array.from({ length: 900 }, (_, i) => point(i + 1, { level: 1 + Math.floor(i / 50) }));
  const played = record(turns.slice(0, 800));
  const loaded = reload(played);
  for (const turn of turns.slice(800)) {
    played.record('a:4', turn);
    loaded.record('a:4', turn);
  }
  // 900 turns less the 720 kept leave out the first 180. The ids are given afresh by `get`, so the
  // oldest point left is number 1 again.
  expect(played.get('a:4').map(({ day }) => day)).toEqual(turns.slice(180).map(({ day }) => day));
  expect(played.get('a:4')[0]).toEqual({ ...turns[180], id: 1 });
  // Comparing the text shows that both hold the very same steps, not just the same points: a
  // loaded run must go on growing instead of starting a new one.
  expect(JSON.stringify(loaded.save())).toBe(JSON.stringify(played.save()));
});

test('whole points of older saves still load, the newest 720 of them', () => {
  // An id marks a step as a whole point, and loading turns it into its difference from the point
  // before. Nothing changes here, so after 96 points are dropped, one first point and a single run
  // of 719 turns remain.
  const old = Array.from({ length: 816 }, (_, i) => ({ ...point(i + 1), id: 4 * i + 9 }));
  const recorder = new SeriesRecorder();
  recorder.load({ nextId: 5000, series: [['a:4', old]] });
  expect(recorder.get('a:4').map(({ day }) => day)).toEqual(old.slice(96).map(({ day }) => day));
  expect(recorder.save()).toMatchObject({ nextId: 5000, series: [['a:4', [719]]] });
});

test('a damaged series that claims a trillion turns does not keep the player waiting', () => {
  const recorder = new SeriesRecorder();
  // The run has to be cut by one subtraction while loading, since `get` builds an object for each
  // turn that is left.
  recorder.load({ nextId: 2, series: [['a:4', [point(1), 1e12]]] });
  expect(recorder.get('a:4')).toHaveLength(720);
});

test('a quiet life takes a twentieth of the room of whole points', () => {
  // One change in five turns is far livelier than most people's lives.
  const life = Array.from({ length: 480 }, (_, i) => point(i + 1, { fame: Math.floor(i / 5) }));
  const runs = JSON.stringify(record(life).save()).length;
  expect(runs).toBeLessThan(JSON.stringify(life).length / 20);
});
