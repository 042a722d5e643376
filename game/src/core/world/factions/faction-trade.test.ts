/*
 * Checks trades, gifts, orders, lore, envoys and promise texts on a whole game session. `openShop`
 * plants the standings a case needs, and the cases then either trade with a received customer or
 * move `currentDay` by hand and call a single tick. Moving the day by hand keeps the other daily
 * events out of the result. Several cases sit right at a tier border, such as 24, 59 and 60.
 */
import { describe, expect, it, test } from 'vitest';
import { offerSword, openTestShop, receiveCustomer } from '../../counter/test-counter.ts';
import type { GameSession } from '../../session/game-session.ts';

/**
 * Writes straight into the map, so no rival cools and no tier event is logged while the scene is
 * set.
 */
function openShop(standings: Record<string, number> = {}): GameSession {
  const session = openTestShop();
  for (const [faction, standing] of Object.entries(standings)) {
    session.craft.factionStanding.set(faction, standing);
  }
  return session;
}

/**
 * Gives one list of news per turn, empty when nothing came, so the index tells the turn.
 */
function passTurns(session: GameSession, turns: number): string[][] {
  return Array.from({ length: turns }, () => {
    session.craft.currentDay++;
    return session.tickFactionOrders();
  });
}

describe('a sword in a faction', () => {
  it('does what the preview said, rivals and powers included', () => {
    // 58 is just under the 60 of an ally, so this one sale crosses a tier, and the rival has 40 to
    // lose.
    const session = openShop({ 騎士団: 58, 盗賊団: 40 });
    const buyer = receiveCustomer(session, { affiliation: '騎士団' });
    const sword = offerSword(session, { Quality: 150, BasePrice: 200000, Rarity: 'Epic' });
    const preview = session.previewFactionTrade(sword, buyer);
    expect(preview).toMatchObject({
      before: 58,
      fromTier: '友好',
      toTier: '盟友',
      rivals: [{ faction: '盗賊団' }],
    });
    // The preview had to be taken before this sale, since it reads live standings and power.
    expect(session.sellSwordToCustomerEx(sword, buyer, { force: true }).factionImpact).toEqual(preview);
  });

  it('is worth more as a gift, and a coveted one makes the faction strong at once', () => {
    const session = openShop({ 騎士団: 20 });
    const giver = receiveCustomer(session, { affiliation: '騎士団' });
    const sword = offerSword(session, { Quality: 150, BasePrice: 200000 });
    const gold = session.getGold();
    const preview = session.previewFactionTrade(sword, giver, 'donate');
    const gift = session.donateSwordToFaction(giver, sword);
    expect(gift).toMatchObject({ ok: true, standing: 20, factionImpact: preview });
    expect(gift.message).toMatch(
      /^「古い剣」を騎士団へ献上した — 縁 \+20・名声 \+2（代金は取らなかった） 【垂涎】/,
    );
    // The whole gain is the surge of a coveted sword; a gift without a surge adds no power.
    expect(preview!.powerAfter - preview!.powerBefore).toBe(260);
    expect(session.getGold()).toBe(gold);
    // Once registered, the same sword can't cause a second surge.
    expect(session.registeredCovetedSwords.has(sword)).toBe(true);
  });

  it('is accepted as a gift only once in twelve turns, whoever brings it', () => {
    const session = openShop();
    const first = receiveCustomer(session, { affiliation: '教会' });
    session.donateSwordToFaction(first, offerSword(session));
    // Another customer of the same faction, to show that the pause belongs to the faction and not
    // to the giver.
    const second = receiveCustomer(session, { affiliation: '教会' });
    const sword = offerSword(session);
    // Eleven turns after the first gift is still too early; the one more added below makes the
    // twelfth.
    session.craft.currentDay += 11;
    expect(session.donateSwordToFaction(second, sword)).toMatchObject({
      ok: false,
      message: '教会へは先日献上したばかりだ（あと半月）',
    });
    session.craft.currentDay += 1;
    expect(session.donateSwordToFaction(second, sword).ok).toBe(true);
  });
});

describe('the armies', () => {
  it('order by their own taste, and more from an ally', () => {
    const session = openShop();
    // Brings the reputation to exactly 100 whatever the shop opened with, so that the numbers
    // below don't hang on the starting value.
    session.craft.addReputation(100 - session.getReputation());
    session.createFactionOrder('王国軍', false);
    expect(session.createFactionOrder('騎士団', true)).toMatch(
      /^騎士団の.+が名指しで注文を寄越した — 品質77以上・\d\d,\d\d\dG$/,
    );
    expect(session.craft.getOpenOrders()).toMatchObject([
      {
        MinQuality: 52,
        RequiredCategory: '片手剣',
        RequiredRarity: '',
        RewardReputation: 4,
        DeadlineDay: 13,
      },
      {
        MinQuality: 77,
        RequiredCategory: '両手剣',
        RequiredRarity: 'Epic',
        RewardReputation: 8,
        DeadlineDay: 19,
      },
    ]);
  });

  it('order in peace from a friend, with a pause, until two orders are open', () => {
    // 24 is one short of the 25 that makes a friend, so the royal army must stay silent for all
    // 400 turns.
    const session = openShop({ 騎士団: 60, 王国軍: 24 });
    const news = passTurns(session, 400);
    // Keeps the indexes of the turns that brought news: news on turns 5 and 20 would give [5, 20].
    const turns = news.flatMap((texts, turn) => (texts.length > 0 ? [turn] : []));
    // Nobody fulfils the orders here, so the two open ones block any further order to the end.
    expect(turns).toHaveLength(2);
    expect(turns[1]! - turns[0]!).toBeGreaterThanOrEqual(12);
    expect(session.craft.getOpenOrders().map(({ Faction }) => Faction)).toEqual(['騎士団', '騎士団']);
  });
});

test('only an allied academy names materials that the shop has never heard of', () => {
  const lessons = (standing: number) => {
    const session = openShop({ 魔導院: standing });
    const known = session.craft.getKnownMaterials().length;
    const news = Array.from({ length: 100 }, () => {
      session.craft.currentDay++;
      return session.tickArcaneLore();
    }).flat();
    // Each lesson must add exactly one unknown material, so a repeated name would break the count.
    expect(session.craft.getKnownMaterials()).toHaveLength(known + news.length);
    return news;
  };
  expect(lessons(59)).toEqual([]);
  expect(lessons(60)[0]).toMatch(/^魔導院の学士が「.+」のことを教えてくれた — 名前だけを知った$/);
});

test('an envoy calls once for each tier that the shop reaches', () => {
  const session = openShop({ 教会: 65, 盗賊団: 20 });
  // The church at 65 is announced as an ally; the thieves at 20 are below the first tier worth a
  // visit.
  expect(session.tickFactionHeralds()).toEqual(['教会との縁が「盟友」に届いた — 使いが工房を訪ねてくる']);
  const [visit] = session.scheduledCustomers;
  expect(session.getCustomerNature(visit!.customerId).affiliation).toBe('教会');
  // Falling back to 30 brings one call for the friendly tier, which the jump to 65 had passed
  // over. Returning to 65 brings none, as the ally tier has had its visit.
  session.craft.factionStanding.set('教会', 30);
  expect(session.tickFactionHeralds()).toHaveLength(1);
  session.craft.factionStanding.set('教会', 65);
  expect(session.tickFactionHeralds()).toEqual([]);
});

// The standing is passed in, so the shop itself needs none. The rows cover a favour at two steps,
// an army, a civilian faction whose friends have nothing more to gain, and the guild with its
// board.
test.each([
  ['商人ギルド', 0, '', '友好になると、上納が軽くなる'],
  ['商人ギルド', 25, '上納が軽くなる', '盟友になると、上納の軽減がさらに大きくなる'],
  ['騎士団', 60, '大口の注文が名指しで届く', ''],
  ['盗賊団', 30, '値がつきやすく、この勢力の客が来やすい', ''],
  ['冒険者ギルド', 60, 'ギルドの板が使える（常設・枠4）', ''],
])('%s at a standing of %i promises "%s" and "%s"', (faction, standing, now, next) => {
  expect(openShop().getFactionPromise(faction, standing)).toEqual({ now, next });
});
