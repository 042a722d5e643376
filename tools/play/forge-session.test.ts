import { expect, it } from 'vitest';
import { playForgeSession } from './forge-session.ts';

it('leads from the first iron to a legend, and a loaded game has the same luck', () => {
  const lines: string[] = [];
  const { workshop, foundRecipes, draws, loadedDraws } = playForgeSession(1, (line) => lines.push(line));
  expect(foundRecipes).toBeGreaterThan(0);
  expect(workshop.getLegendarySwords()).toHaveLength(1);
  expect(loadedDraws).toEqual(draws);
  // A world's first draws: a load that restarts the stream would give these again.
  expect(draws.slice(0, 3)).not.toEqual([2, 93, 10]);
  expect(lines.join('\n')).not.toMatch(/undefined|NaN|-0\b/);
});
