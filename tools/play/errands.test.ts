/*
 * Runs both halves of the errands with seed 1, the two years of play and the round of refusals.
 * The first is judged by its printed lines, the second by its reasons and by whether the save
 * changed.
 */
import { expect, it } from 'vitest';
import { collectRefusals, playErrands } from './errands.ts';

it('lets every kind of errand and faction business happen within two years', () => {
  const lines: string[] = [];
  playErrands(1, (line) => lines.push(line));
  const log = lines.join('\n');
  for (const event of [
    / takes the guild's paper for /,
    /約束どおり支払った/,
    /G で買い取った/,
    / が生還し、/,
    / の手土産「.+」×\d（品質\d+）を受け取った/,
    /名指しで注文|から注文が届いた/,
    /を教会へ献上した — 縁 \+/,
    / is coming with a trophy/,
  ]) {
    // One match anywhere in the joined log is enough; the order of events does not matter.
    expect(log).toMatch(event);
  }
  expect(log).not.toMatch(/undefined|NaN|-0\b/);
});

it('refuses with a reason of its own each time, and leaves the game as it was', () => {
  const refusals = collectRefusals(1);
  expect(refusals.filter(({ leavesTrace }) => leavesTrace)).toEqual([]);
  const reasons = refusals.map(({ reason }) => reason);
  // An empty reason arises when a posting is refused although its preview gives no reason.
  expect(reasons).not.toContain('');
  expect(new Set(reasons).size).toBe(reasons.length);
});
