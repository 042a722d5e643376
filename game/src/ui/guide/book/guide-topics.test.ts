/*
 * Checks the answers of buildGuideTopics against sessions started from a fixed seed, changing a
 * session step by step and asking again, so the order of calls between the expectations matters.
 */
import { expect, it } from 'vitest';
import { summarizeShopStatus } from '../../../core/session/day/shop-status.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { startGame } from '../../../core/session/start-game.ts';
import { ALL_MENUS_OPEN_MARK, INTRO_MENUS_MARK, LEARNING_ENABLED_MARK } from '../../../guide/marks.ts';
import { buildGuideTopics } from './guide-topics.ts';

/**
 * Reduces a topic to its untranslated state texts and the screens its buttons lead to; an unknown
 * id throws, and an action with no dest shows up as false.
 */
function answer(game: GameSession, id: string) {
  const topic = buildGuideTopics(game, summarizeShopStatus(game)).find((candidate) => candidate.id === id)!;
  return {
    state: topic.state.map(({ text }) => text),
    ways: topic.actions.map((action) => 'dest' in action && action.dest),
  };
}

it('sends the player to the works while the crystal is cracked, and says why when those are closed too', () => {
  const game = startGame({ worldSeed: 3 });
  expect(answer(game, 'sold').ways).toEqual(['roster', 'workshop']);
  expect(answer(game, 'locked').state).toHaveLength(1);

  // With these two marks both the roster and the workshop are closed, so even the button that
  // replaced the ledger is dropped and the reason is left.
  game.setGuideMark(INTRO_MENUS_MARK);
  game.setGuideMark(LEARNING_ENABLED_MARK);
  expect(answer(game, 'sold').ways).toEqual([]);
  expect(answer(game, 'sold').state).toContain('製作枠が埋まるか、剣の働きが届くと解禁');

  game.setGuideMark(ALL_MENUS_OPEN_MARK);
  game.craft.facilities.setLevel('crystal', 1);
  expect(answer(game, 'locked').state).toEqual(['いま閉じている入口はない']);
});

it('answers from the shop as it is now', () => {
  const game = startGame({ worldSeed: 3 });
  expect(answer(game, 'blades').ways).toEqual(['forge', 'forge']);
  expect(answer(game, 'time').state[0]).toContain('閉店中');
  game.beginDay();
  expect(answer(game, 'time').state[0]).toContain('営業中');
});
