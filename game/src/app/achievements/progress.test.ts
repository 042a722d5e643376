import { expect, it } from 'vitest';
import { offerSword, openTestShop } from '../../core/counter/test-counter.ts';
import { type AchievementId, collectProgress } from './progress.ts';
import { listAchievements } from './store-entries.ts';

it('has nothing to report of a new game', () => {
  const { achievements, stats } = collectProgress(openTestShop());
  expect(achievements).toEqual([]);
  expect(Object.values(stats)).toEqual([0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0]);
});

it.each<[AchievementId[], (game: ReturnType<typeof openTestShop>) => void]>([
  [['ACH_FIRST_BLADE', 'ACH_EXTREME_BLADE'], (game) => offerSword(game, { Quality: 101 })],
  [['ACH_DAY_THIRTY'], (game) => (game.craft.currentDay = 24)],
  [[], (game) => (game.craft.currentDay = 23)],
  [['ACH_CHRONICLE_COMPLETE'], (game) => game.markStorySceneSeen('char_yuri_rest')],
  [['ACH_RENOWN'], (game) => (game.craft.reputationScore = 100)],
  [['ACH_LONG_WATCH'], (game) => (game.longestSkip = 20)],
  [['ACH_FACTION_ALLY'], (game) => game.craft.factionStanding.set('商人連合', 1000)],
])('reports %j', (earned, play) => {
  const game = openTestShop();
  play(game);
  expect(collectProgress(game).achievements).toEqual(earned);
});

it('counts the four endings, and the museum only when it is full', () => {
  const game = openTestShop();
  for (const ending of ['Tyrant', 'Chronicler', 'Guardian'] as const) game.story.markEndingSeen(ending);
  for (let wall = 1; wall <= 5; wall++) game.craft.displaySwordInRoom(wall, offerSword(game));
  const before = collectProgress(game).achievements;
  expect(before).not.toContain('ACH_ALL_ENDINGS');
  expect(before).not.toContain('ACH_MUSEUM');
  game.story.markEndingSeen('Ulvenmark');
  game.craft.displaySwordInRoom(6, offerSword(game));
  expect(collectProgress(game).achievements).toEqual(
    expect.arrayContaining(['ACH_ENDING_ULVENMARK', 'ACH_ALL_ENDINGS', 'ACH_MUSEUM']),
  );
});

it('names and describes every achievement in the languages of the store platform', () => {
  const achievements = listAchievements();
  expect(achievements.find(({ apiName }) => apiName === 'ACH_CODEX_HALF')).toMatchObject({
    descriptionJa: '魔剣のレシピを30種発見する',
    descriptionEn: 'Discover 30 magic sword recipes',
  });
  const untranslated = achievements.filter(
    ({ en, de, descriptionEn, descriptionDe, zhHans, zhHant, descriptionZhHans, descriptionZhHant }) =>
      /[ぁ-ヿ一-鿿]/.test(en + de + descriptionEn + descriptionDe) ||
      /[ぁ-ヿ]/.test(zhHans + zhHant + descriptionZhHans + descriptionZhHant),
  );
  expect(untranslated).toEqual([]);
});
