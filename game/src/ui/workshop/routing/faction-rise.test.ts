/*
 * Feeds hand-made event lists to the poller and checks which faction it names. In each test one
 * poller is asked several times, because its answer depends on the list it saw before.
 */
import { expect, it } from 'vitest';
import { FactionRisePoller } from './faction-rise.ts';

const event = (Day: number, Faction: string, Direction: 'up' | 'down' = 'up') => ({
  Day,
  Faction,
  Direction,
  ToTier: '友好',
});

it('tells the latest rise once, and nothing of what a loaded game brings along', () => {
  const poller = new FactionRisePoller();
  const events = [event(1, '教会'), event(2, '騎士団')];
  expect(poller.poll(events)).toBeNull();
  expect(poller.poll(events)).toBeNull();
  // The mark stands at 騎士団 of day 2, so three events are fresh. The fall at the end is skipped and
  // 魔導院, the later of the two rises, is told.
  events.push(event(3, '盗賊団'), event(3, '魔導院'), event(3, '教会', 'down'));
  expect(poller.poll(events)).toBe('魔導院');
  events.push(event(4, '王国軍', 'down'));
  expect(poller.poll(events)).toBeNull();
  // The list is capped: what was seen last has dropped out of it.
  expect(poller.poll([event(8, '教会'), event(9, '騎士団')])).toBe('騎士団');
});

it('hears the first rise of a new game', () => {
  const poller = new FactionRisePoller();
  expect([poller.poll([]), poller.poll([event(1, '教会')])]).toEqual([null, '教会']);
});
