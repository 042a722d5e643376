/*
 * Checks the order, tone and number of the messages about materials, with a fixed list of insights
 * in place of the game's own.
 */
import { expect, it, vi } from 'vitest';
import { startGame } from '../../../core/session/start-game.ts';
import { toastMaterialInsights } from './material-insights.ts';

it('tells the two deepest insights and sums up the others', () => {
  const { craft } = startGame({ worldSeed: 1 });
  // The tiers 3 and 2 stand in the middle, so they must be picked by depth and not by position;
  // the three of tier 1 make up the final sum.
  const insights = ([1, 3, 2, 1, 1] as const).map((tier, index) => ({
    materialId: index + 1,
    tier,
    knowledge: 50,
  }));
  vi.spyOn(craft, 'drainMaterialInsights').mockReturnValue(insights);
  const told: string[] = [];
  toastMaterialInsights(craft, (text, tone) => told.push(`${tone} ${text}`));
  expect(told).toEqual([
    expect.stringMatching(/^magic 「.+」に精通した/),
    expect.stringMatching(/^good 「.+」を熟知した/),
    'info ほか 3 種の素材についても理解が深まった',
  ]);
});
