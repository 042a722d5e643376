import { TURNS_PER_YEAR } from './calendar.ts';
import type { CustomerId, SwordId, Turn } from './ids.ts';
import { HistoryPacker } from './packed-history.ts';
import { type PackedHistory, unpackRows } from './packed-rows.ts';

export type ProgressReason = 'start' | 'turn' | 'visit' | 'payment' | 'receipt' | 'handover';

/** How a customer or an adventurer stood at one moment. */
export interface PersonProgressPoint {
  day: Turn;
  /** Tells a person from a successor under the same id. */
  identity: string;
  name: string;
  customerId?: CustomerId;
  reason: ProgressReason;
  level: number;
  power: number;
  /** Level and power are guesses, since the person is no adventurer. */
  estimated: boolean;
  /** Only as far as the shop can read it. */
  purse?: number;
  trust?: number;
  fame?: number;
  swordId?: SwordId;
  swordName?: string;
}

export interface RecordedPoint extends PersonProgressPoint {
  id: number;
}

/*
 * Everyone gets a point each turn, and most points only say that nothing has changed. So a series holds its first
 * point and then steps. A number says for how many turns the person stayed the same. A record says what differs from
 * "the next turn, and all as before": { purse: 300 } is a turn later with a new purse, and null marks a field that
 * is gone. Most changes are a turn's income, so a pair says for how many turns the purse alone grew, and by how much
 * each time. The save holds the same steps.
 */
type Change = { [Field in keyof PersonProgressPoint]?: PersonProgressPoint[Field] | null };
type Income = [turns: number, growth: number];
type Step = number | Income | Change;

/** In a save. No person stays the same for 0 turns. */
const NEXT_CHANGE = 0;

interface Series {
  /** Never empty, and the first step is a whole point. */
  steps: Step[];
  pointCount: number;
  last: PersonProgressPoint;
  /** Forgotten with the next point: in an old shop, most people are dead. */
  saved?: SavedSeries | undefined;
}

interface SavedSeries {
  steps: (number | Income)[];
  changes: Change[];
}

export interface SeriesState {
  nextId?: number;
  /** The first point of each series, in the order of `series`. Absent in older saves: there the steps hold it. */
  firstPoints?: PackedHistory;
  /** The changes of all series, one after the other. */
  changes?: PackedHistory;
  /** A 0 stands for the next of the changes. Older saves hold these here, and still older ones each point whole. */
  series?: [key: string, steps: (Step | RecordedPoint)[]][];
}

/** Keeps a time series for each person. */
export class SeriesRecorder {
  /** The most points kept of a person: 30 years of turns. */
  static readonly LIMIT = 720;

  private series = new Map<string, Series>();
  private nextId = 1;
  private readonly firstPoints = new HistoryPacker<PersonProgressPoint>('stay');
  private readonly changes = new HistoryPacker<Change>('stay');

  /** A point that differs from the person's last one in nothing but its reason is left out. */
  record(key: string, point: Readonly<PersonProgressPoint>): void {
    const series = this.series.get(key);
    if (series && repeatsLast(series.last, point)) return;
    this.nextId++;
    if (series?.saved) series.saved = undefined;
    if (!series) this.series.set(key, startSeries(point));
    else if (isQuietTurn(series.last, point)) stay(series, 1);
    else append(series, changeTo(series.last, point));
  }

  /** The person's points, oldest first and numbered from 1. */
  get(key: string): RecordedPoint[] {
    const series = this.series.get(key);
    if (!series) return [];
    let last = series.steps[0] as PersonProgressPoint;
    const points = [last];
    for (const step of series.steps.slice(1)) {
      for (let turns = turnsOf(step); turns > 0; turns--) {
        last = passTurns(last, step, 1);
        points.push(last);
      }
    }
    return points.slice(-SeriesRecorder.LIMIT).map((point, i) => ({ ...point, id: i + 1 }));
  }

  save(): SeriesState {
    const firstPoints: PersonProgressPoint[] = [];
    const changes: Change[] = [];
    /** Of each change, whose it is. */
    const people: number[] = [];
    const series: SeriesState['series'] = [];
    for (const [key, one] of this.series) {
      one.saved ??= splitSteps(one.steps);
      for (const change of one.saved.changes) {
        changes.push(change);
        people.push(series.length);
      }
      firstPoints.push(one.steps[0] as PersonProgressPoint);
      series.push([key, one.saved.steps]);
    }
    return {
      nextId: this.nextId,
      firstPoints: this.firstPoints.pack(firstPoints),
      changes: this.changes.pack(changes, (_, place) => people[place]!),
      series,
    };
  }

  load(state: SeriesState | undefined): void {
    this.nextId = state?.nextId ?? 1;
    this.series = new Map();
    const firstPoints = unpackRows<PersonProgressPoint>(state?.firstPoints);
    const changes = unpackRows<Change>(state?.changes).values();
    for (const [index, [key, saved]] of (state?.series ?? []).entries()) {
      const steps = saved.map((step) => (step === NEXT_CHANGE ? changes.next().value! : step));
      const first = firstPoints[index];
      const series = loadSeries(first ? [first, ...steps] : steps);
      if (series) this.series.set(key, series);
    }
  }
}

function isChange(step: Step): step is Change {
  return typeof step !== 'number' && !Array.isArray(step);
}

function turnsOf(step: Step): number {
  if (typeof step === 'number') return step;
  return Array.isArray(step) ? step[0] : 1;
}

/** The point some turns into a step. */
function passTurns(last: PersonProgressPoint, step: Step, turns: number): PersonProgressPoint {
  if (isChange(step)) return applyChange(last, step);
  const day = last.day + turns;
  return applyChange(
    last,
    Array.isArray(step) ? { day, purse: (last.purse ?? 0) + turns * step[1] } : { day },
  );
}

function splitSteps([, ...steps]: readonly Step[]): SavedSeries {
  const changes: Change[] = [];
  const others = steps.map((step) => {
    if (!isChange(step)) return step;
    changes.push(step);
    return NEXT_CHANGE;
  });
  return { steps: others, changes };
}

function loadSeries(steps: readonly (Step | RecordedPoint)[]): Series | undefined {
  let series: Series | undefined;
  for (const step of steps) {
    if (typeof step === 'number') {
      if (series) stay(series, step);
    } else if (Array.isArray(step)) {
      if (series) earn(series, ...step);
    } else if (!series) {
      series = startSeries(withoutId(step as PersonProgressPoint));
    } else {
      append(series, 'id' in step ? changeTo(series.last, withoutId(step)) : step);
    }
  }
  return series;
}

function withoutId(point: PersonProgressPoint & { id?: number }): PersonProgressPoint {
  const { id, ...rest } = point;
  return rest;
}

function startSeries(point: Readonly<PersonProgressPoint>): Series {
  const first = applyChange(point, { day: point.day, reason: point.reason });
  return { steps: [first], pointCount: 1, last: { ...first } };
}

function append(series: Series, change: Change): void {
  const [field, ...others] = Object.keys(change);
  if (field === undefined) {
    stay(series, 1);
    return;
  }
  const { purse } = series.last;
  if (field === 'purse' && others.length === 0 && purse !== undefined && typeof change.purse === 'number') {
    earn(series, 1, change.purse - purse);
    return;
  }
  series.steps.push(change);
  series.last = applyChange(series.last, change);
  series.pointCount++;
  trim(series);
}

function stay(series: Series, turns: number): void {
  const { steps, last } = series;
  const end = steps.at(-1)!;
  if (typeof end === 'number') steps[steps.length - 1] = end + turns;
  else steps.push(turns);
  last.day += turns;
  last.reason = 'turn';
  series.pointCount += turns;
  trim(series);
}

function earn(series: Series, turns: number, growth: number): void {
  const { steps, last } = series;
  const end = steps.at(-1)!;
  if (Array.isArray(end) && end[1] === growth) steps[steps.length - 1] = [end[0] + turns, growth];
  else steps.push([turns, growth]);
  last.day += turns;
  last.reason = 'turn';
  last.purse = (last.purse ?? 0) + turns * growth;
  series.pointCount += turns;
  trim(series);
}

/** Until it is trimmed, a series may grow beyond the limit. */
const SPARE_POINTS = 2 * TURNS_PER_YEAR;

/** Drops the oldest points beyond the limit, once a year: done every turn for everybody, it would take most of the time. */
function trim(series: Series): void {
  const { steps } = series;
  const isYearEnd = series.last.day % TURNS_PER_YEAR === 0;
  if (!isYearEnd && series.pointCount <= SeriesRecorder.LIMIT + SPARE_POINTS) return;
  while (series.pointCount > SeriesRecorder.LIMIT && steps.length > 1) {
    const next = steps[1]!;
    const turns = turnsOf(next);
    // All at once: a damaged save may claim billions of them.
    const dropped = Math.min(turns, series.pointCount - SeriesRecorder.LIMIT);
    steps[0] = passTurns(steps[0] as PersonProgressPoint, next, dropped);
    if (dropped === turns) steps.splice(1, 1);
    else steps[1] = Array.isArray(next) ? [turns - dropped, next[1]] : turns - dropped;
    series.pointCount -= dropped;
  }
}

/** By far the most points are such. Compared one by one, since this runs for everybody on every turn. */
function isQuietTurn(last: PersonProgressPoint, point: Readonly<PersonProgressPoint>): boolean {
  return (
    point.day === last.day + 1 &&
    point.reason === 'turn' &&
    point.power === last.power &&
    point.purse === last.purse &&
    point.trust === last.trust &&
    point.fame === last.fame &&
    point.level === last.level &&
    point.swordId === last.swordId &&
    point.swordName === last.swordName &&
    point.name === last.name &&
    point.identity === last.identity &&
    point.customerId === last.customerId &&
    point.estimated === last.estimated
  );
}

function repeatsLast(last: PersonProgressPoint, point: Readonly<PersonProgressPoint>): boolean {
  if (point.day !== last.day) return false;
  let field: keyof PersonProgressPoint;
  for (field in point) {
    if (field !== 'reason' && point[field] !== last[field]) return false;
  }
  return true;
}

function changeTo(last: PersonProgressPoint, point: Readonly<PersonProgressPoint>): Change {
  const change: Record<string, unknown> = {};
  let field: keyof PersonProgressPoint;
  for (field in point) {
    const expected = field === 'day' ? last.day + 1 : field === 'reason' ? 'turn' : last[field];
    if (point[field] !== undefined && point[field] !== expected) change[field] = point[field];
  }
  for (field in last) {
    if (point[field] === undefined) change[field] = null;
  }
  return change;
}

/** The point of the next turn, with these differences. */
function applyChange(last: PersonProgressPoint, change: Change): PersonProgressPoint {
  const point = { ...last, day: last.day + 1, reason: 'turn', ...change } as Record<string, unknown>;
  for (const field in point) {
    if (point[field] === null || point[field] === undefined) delete point[field];
  }
  return point as unknown as PersonProgressPoint;
}
