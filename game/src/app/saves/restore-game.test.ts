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
    '「{sword}」は、いまは別の道を歩いている。その先は、剣の年代記に残っていく。',
    '「{subject}のことなら覚えています。これから起きるのだと思っていました」',
    '「{foe}のあと、通りすがりの隊商に手が出かけた。……なんだろうな、これ」',
    '{name}が「{sword}」を携えて{ground}へ入り、{foe}を討ったという。',
    '{name}は{ground}で逃げ遅れた者を背にかばい、「{sword}」で{foe}を討ち取った。',
    '仲間が止めるのも聞かず、{name}はひとりで{ground}へ踏み込んだ。「{sword}」が{foe}を討った。',
    '{ground}の{foe}が倒れた。討ったのは、「{sword}」を帯びた{name}だ。',
    '{ground}の{foe}は倒れた。だが「{sword}」を帯びてから、{name}の目つきが変わったと言う者がいる。',
    '{ground}で{foe}を討ったあと、{name}は「{sword}」を鞘に納め、礼を言う村人に頭を下げたという。',
    '{ground}で{foe}が倒れたあとも、{name}は長いこと「{sword}」を振るい続けていたという。',
    '{ground}に{foe}が出たとき、真っ先に駆けつけたのは{name}だった。「{sword}」の名に、語り草がひとつ加わった。',
    '{name}の「{sword}」が、{ground}で{foe}を跡形もなく斬り刻んだ。居合わせた仲間は、誰も口を開かない。',
  ];
  const read = readSave(JSON.stringify({ ...data, campaignFlags: news }))
    .campaignFlags as unknown as string[];
  expect(read.filter((text) => /[ぁ-ゖ]/.test(translateText(text, 'en')))).toEqual([]);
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
