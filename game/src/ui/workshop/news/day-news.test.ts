/*
 * These tests pin the wording, order, sounds and log entries of the morning news. Most of them go
 * through the helper `tell`, which starts a real game, begins a day, empties the lists in its
 * report and lays the news under test over it. The stinger choice and the insight texts are also
 * tested directly with small inputs. Expected texts are Japanese source strings, so the locale has
 * to be `ja` unless a test switches it.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { OwnerOutcome } from '../../../core/lives/deeds/deed-records.ts';
import type { DayStartReport } from '../../../core/session/day/day-start-report.ts';
import { startGame } from '../../../core/session/start-game.ts';
import { setLocale } from '../../../i18n/locale.ts';

import { describeInsights } from '../../screens/parts/material-insights.ts';
import { describeOutcomeEffects } from '../../screens/parts/outcome-effects.ts';
import { morningToasts, readProgress, tellDayStart } from './day-news.ts';
import { chooseDayStinger } from './day-stinger.ts';

// The locale outlives a single test, and one test below switches to English. Setting it both
// before and after keeps that switch from reaching other tests, even when an expectation fails
// halfway.
beforeEach(() => setLocale('ja'));
afterEach(() => setLocale('ja'));

const HERO: OwnerOutcome = {
  recordId: 1,
  type: 'Hero',
  ownerName: 'ユーリ',
  fame: 3,
  infamy: -2,
  gold: 0,
  victims: 0,
  factionDelta: 0,
};

/** A morning on which nothing happened, but for the given news. */
function tell(news: Partial<DayStartReport> = {}) {
  const game = startGame({ worldSeed: 7 });
  const report = game.beginDay();
  // Lists become empty, while numbers, flags and nested objects keep what `beginDay` produced. A
  // new list in the report is therefore silenced without a change here, but a new non-list value
  // is not.
  const quiet = Object.fromEntries(
    Object.entries(report).map(([name, value]) => [name, Array.isArray(value) ? [] : value]),
  ) as unknown as DayStartReport;
  // The forecast is fixed at 2 because the outlook prints it. `news` is spread last, so a test can
  // override any field, this one included.
  const day = { ...quiet, predictedCustomers: 2, ...news };
  // Progress is read after `beginDay`, so before and now are equal and neither a chapter nor a new
  // recipe is told here.
  return { day, news: tellDayStart(game, day, readProgress(game), []) };
}

it('opens a quiet day with its date and an outlook', () => {
  const { day, news } = tell();
  expect(morningToasts(news, day.day).map(({ text }) => text)).toEqual([
    '1年 1月 前半 — この半月に訪れそうな客はおよそ 2 人',
  ]);
  // Timed events stand in the order in which they were pushed, not by time: the stinger at 750 is
  // added last and follows the sound at 900.
  expect(news.timed).toEqual([
    { at: 0, sound: 'se_day_sweep' },
    { at: 900, sound: 'se_day_open' },
    { at: 750, stinger: 'stinger_day_new', duckTo: undefined },
  ]);
});

it('tells what cannot wait at once, and only once', () => {
  const { day, news } = tell({
    deferredDeliveries: [{ orderId: 1, materialName: '鉄鉱石', quantity: 4 }],
    forgeCompletions: [
      { jobId: 1, swordId: 1, recipeId: 1, swordName: '鉄の剣', quality: 60, effort: 'steady', mishaps: 0 },
    ],
    loanInterest: 1200,
    loanOutstanding: 60000,
    loanDueDay: 6,
  });
  // The order is that of the calls in `tellDayStart`: forge, goods, debts. The loan is due on day
  // 6 and this is day 1, so 5 turns are left, shown as two and a half months. Five is just within
  // the pressing range, hence `bad` and `urgent`.
  expect(news.items.map(({ text, tone, group, isAlert }) => [text, tone, group, isAlert])).toEqual([
    ['「鉄の剣」が炉から上がった — 鉄が産声をあげる', 'magic', 'workshop', undefined],
    ['「鉄鉱石」×4 が届いたが倉庫が満杯 — 空きを作れば次の半月に受け取れる', 'bad', 'urgent', true],
    ['融資に利子 1,200G（残高 60,000G・返済期限まで 2ヶ月半）', 'bad', 'urgent', undefined],
  ]);
  // Three items less the one alert leave two, and the outlook makes three again.
  expect(morningToasts(news, day.day)).toHaveLength(3);
  expect(news.timed.at(-1)).toMatchObject({ stinger: 'stinger_forge_fine' });
  expect(news.logged).toEqual([{ kind: 'forge:completed', detail: { value: 1 } }]);
});

it('says what a fate means for the workshop, in the way of each language', () => {
  const { news } = tell({
    observationEvents: [
      {
        Day: 1,
        Type: 'Hero',
        RecordID: 1,
        OwnerName: 'ユーリ',
        SwordID: 1,
        SwordReturns: false,
        Message: 'ユーリは英雄になった',
      },
    ],
    ownerOutcomes: [HERO],
  });
  // Fame and infamy appear in the effects, while the zero gold, victims and faction change leave
  // no trace. `isFinished` is set because the sentence was put together in the player's language.
  expect(news.items[0]).toMatchObject({
    text: 'ユーリは英雄になった 工房には：名声+3・悪名−2',
    tone: 'good',
    isFinished: true,
  });
  expect(news.guideNotes).toEqual([{ id: 'ownerChange', customerId: undefined, name: 'ユーリ' }]);
  setLocale('en');
  expect(describeOutcomeEffects(HERO)).toBe('For the workshop: Fame +3 · Infamy −2');
  expect(describeOutcomeEffects({ ...HERO, fame: 0, infamy: 0 })).toBe('');
});

// The first row shows that a grave event outranks even a sword of 95. `Lost` has no stinger of its
// own, so the second row falls through to the best sword, 95 rather than 20. The last two rows
// stand on either side of the limit of 60.
it.each([
  [['Hero', 'Berserk'], [95], 'stinger_berserk'],
  [['Lost'], [95, 20], 'stinger_forge_masterwork'],
  [[], [60], 'stinger_forge_fine'],
  [[], [59], 'stinger_forge_done'],
] as const)('sounds %j with swords of quality %j as %s', (types, qualities, stinger) => {
  const events = types.map((Type) => ({ Type }));
  expect(
    chooseDayStinger(
      events,
      qualities.map((quality) => ({ quality })),
    ),
  ).toBe(stinger);
});

it('names the two deepest insights and counts the others', () => {
  // The index serves as the material id, so M1 has tier 3 and M2 tier 2. The three left at tier 1
  // are only counted.
  const insights = ([1, 3, 2, 1, 1] as const).map((tier, materialId) => ({ materialId, tier, knowledge: 0 }));
  expect(describeInsights(insights, (id) => `M${id}`).map(({ text, tone }) => `${tone} ${text}`)).toEqual([
    'magic 「M1」に精通した — 正当な価値と相性が明らかになった',
    'good 「M2」を熟知した — 素性と属性が見えてきた',
    'info ほか 3 種の素材についても理解が深まった',
  ]);
});

it('tells once of a material that was heard of before it came to the market', () => {
  const { news } = tell({
    supplyArrivals: [
      { via: '鉱石商', materialId: 2, materialName: '鋼', rarity: 'Common', wasUnknown: false, remaining: 0 },
    ],
    materialDiscoveries: [
      { materialId: 2, name: '鋼', rarity: 'Common', source: 'talk', sourced: false },
      { materialId: 3, name: '銀鉱石', rarity: 'Common', source: 'talk', sourced: false },
      { materialId: 2, name: '鋼', rarity: 'Common', source: 'trade', sourced: true },
      { materialId: 3, name: '銀鉱石', rarity: 'Common', source: 'trade', sourced: true },
      { materialId: 4, name: '毒晶', rarity: 'Rare', source: 'handled', sourced: false },
      { materialId: 5, name: '月銀', rarity: 'Rare', source: 'talk', sourced: false },
    ],
  });
  // Six discoveries give four lines. Materials 2 and 3 are each reported twice, first without a
  // source and then with one; each keeps its first place in the list but takes the later wording.
  expect(news.items.map(({ text }) => text)).toEqual([
    '以前に鉱石商と取り決めた荷が届いた —「鋼」が棚に並んだ（鉱石商の荷は、これで最後）',
    '素材の名を知った —「鋼」（市場に並ぶようになった）',
    '素材の名を知った —「銀鉱石」（市場に並ぶようになった）',
    '素材の名を知った —「毒晶」（手に入れる当てはまだない）',
    '素材の名を知った —「月銀」（手に入れる当てはまだない）',
  ]);
});
