import { expect, it } from 'vitest';
import type { ScheduledCustomer } from '../../core/counter/visit/visit-records.ts';
import { SeededRng } from '../../core/rules/random.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import type { SaveData } from '../../core/session/saving/save-data.ts';
import { startGame } from '../../core/session/start-game.ts';
import type { MaterialStack } from '../../core/workshop/materials/material-manager.ts';
import { translateText } from '../../i18n/translate.ts';
import { readSave, restoreGame } from './restore-game.ts';

it('reads news of older versions in words that every language knows', () => {
  const data = startGame().save();
  const news = [
    'ヨナス は生涯を閉じた。',
    '《塔の書記》ヨナス「大剣が欲しいです。打てたら、お知らせください」',
    '{name}の遺族が、形見の「{sword}」を工房へ持ち込んだ。剣は次の持ち主を待っている。',
    'ニナとフィロが、また荷の相談に来た。二人とも、荷造りだけは速くなった。',
    '「売ろう。一番強いやつを」',
  ];
  const read = readSave(JSON.stringify({ ...data, campaignFlags: news }))
    .campaignFlags as unknown as string[];
  for (const text of read) expect(translateText(text, 'en')).not.toMatch(/[ぁ-ゖ]/);
});

it.each<[string, (data: SaveData) => void, (game: GameSession) => unknown]>([
  [
    'a stack without its material',
    ({ craft }) => craft.materialManager.inventory.push({ Quantity: 1, Quality: 50 } as MaterialStack),
    (game) => game.craft.materialManager.getInventoryStacks().every(({ MaterialID }) => MaterialID),
  ],
  [
    'a booking without its reason',
    (data) => data.scheduledCustomers.push({ day: 2, customerId: 1021 } as ScheduledCustomer),
    (game) => game.getUpcomingCustomerForecast().every(({ reason }) => reason),
  ],
  [
    'an opening that is no text',
    (data) => Object.assign(data.counterOpening!, { recall: true }),
    (game) => game.getConversationView()?.recall === '',
  ],
])('plays on with %s', (_, damage, isWhole) => {
  const game = startGame({ worldSeed: 3, warSeed: 3, rng: new SeededRng(3) });
  game.beginDay();
  game.beginConversation(game.serveCustomer());
  const data = game.save();
  damage(data);
  expect(isWhole(restoreGame(data))).toBe(true);
});
