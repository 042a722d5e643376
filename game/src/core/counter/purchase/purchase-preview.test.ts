/*
 * Follows one buyer and one sword through previews, readouts and forecasts of trust. The shop is
 * built so that willingness equals the asking price of 5000, which makes each departure from it
 * visible. Special circumstances are laid over the session as replacement methods, so a case needs
 * no real exhibition or trade terms. Further changes are made directly on the buyer or the sword
 * before the preview is read again.
 */
import { describe, expect, it } from 'vitest';
import { GameSession } from '../../session/game-session.ts';
import { stockTestSword } from '../../workshop/test-workshop.ts';

/**
 * Both ids count on a new session where this sword and this buyer are the first.
 */
const SWORD = 1;
const BUYER = 1;

/** A sword worth 5000, and a buyer who would pay just that and could pay much more. */
function openShop(circumstances: object = {}): GameSession {
  const session = new GameSession({ worldSeed: 5 });
  const sword = stockTestSword(session.craft, { Quality: 60, Category: '短剣' });
  Object.assign(sword.AppraisalResult!, { AppraisedValue: 5000, ErosionLevel: 0 });
  session.craft.setCustomPrice(SWORD, 5000);
  session.customer.addNewCustomer('ガレス');
  session.setCustomerNature(BUYER, {
    ambition: 50,
    ethics: 50,
    trust: 50,
    swordCompatibility: 55,
    lifespanDays: 200,
    means: 50,
    purse: 100000,
  });
  return Object.assign(session, circumstances);
}

describe('a purchase', () => {
  it('is judged at the price asked, unless the terms fix it', () => {
    expect(openShop().previewPurchase(SWORD, BUYER)).toEqual({
      willingToPay: 5000,
      chance: 88,
      withinBudget: true,
      reasons: [],
    });
    // One percent above the willingness costs four points of chance, from 88 to 84.
    expect(openShop().previewPurchase(SWORD, BUYER, 5050)?.chance).toBe(84);
    const atCost = openShop({ getTradeTerms: () => ({ action: 'cost', price: 300 }) });
    expect(atCost.previewPurchase(SWORD, BUYER, 99999)?.withinBudget).toBe(true);
  });

  it('tells every reason that raised the willingness', () => {
    const session = openShop({
      // Authority and unease are expected as separate lines. The affinity of 0 gets no line, and
      // neither does the total.
      getShopExhibition: () => ({
        authorityPercent: 10,
        affinityPercent: 0,
        uneasePercent: -4,
        totalPercent: 6,
      }),
      getExhibitionRequest: () => SWORD,
      exhibitionAppreciation: () => ({ motive: 'power', desire: 1 }),
      todayRenown: { name: 'ノエル', wtpPercent: 10 },
    });
    session.conversationBargaining.set(BUYER, 8);
    const preview = session.previewPurchase(SWORD, BUYER);
    // The order of the reasons is pinned as well as their figures. The purse of 100000 is far
    // above the result, so it does not cut the willingness short.
    expect([preview?.willingToPay, ...(preview?.reasons ?? [])]).toMatchInlineSnapshot(`
      [
        8167,
        {
          "label": "会話の値付け交渉",
          "percent": 8,
        },
        {
          "label": "「ノエルの剣を打った店」の評判",
          "percent": 10,
        },
        {
          "label": "展示から感じる工房の技量",
          "percent": 10,
        },
        {
          "label": "展示の魔力への警戒",
          "percent": -4,
        },
        {
          "label": "展示品への逆指名",
          "percent": 4,
        },
        {
          "label": "買い替えの実効力への期待",
          "percent": 24,
        },
      ]
    `);
  });

  // The buyer prefers another kind in both rows. Wishing for this very kind changes the label from
  // disliked to unfamiliar, while the 10 percent deduction stays.
  it.each([
    ['短剣', '買い慣れない種別'],
    ['大剣', '好みでない種別'],
  ])('does not call the kind disliked that is wished for (%s)', (desiredCategory, label) => {
    const session = openShop({ getPreferredCategory: () => '片手剣' });
    session.getCustomerNature(BUYER).desiredCategory = desiredCategory;
    expect(session.previewPurchase(SWORD, BUYER)?.reasons).toEqual([{ label, percent: -10 }]);
  });

  it('ends at the bottom of the purse', () => {
    const session = openShop();
    session.getCustomerNature(BUYER).purse = 1000;
    // The purse cuts 5000 down to 1000, which is the 80 percent shown. The chance is 88 again
    // because the price equals the willingness, and a single gold more brings it to 0.
    expect(session.previewPurchase(SWORD, BUYER, 1000)).toMatchObject({
      willingToPay: 1000,
      chance: 88,
      reasons: [{ label: '懐の底', percent: -80 }],
    });
    expect(session.previewPurchase(SWORD, BUYER, 1001)).toMatchObject({ chance: 0, withinBudget: false });
  });

  it('is certain at a price agreed before the display, until something changes', () => {
    const agreed = {
      getAcceptedExhibitionPrice: () => 5000,
      getExhibitionRequest: () => SWORD,
      exhibitionAppreciation: () => ({ motive: 'power', desire: 0 }),
    };
    const session = openShop(agreed);
    // Without the agreement the same price would have a chance of 88.
    expect(session.previewPurchase(SWORD, BUYER, 5000)).toMatchObject({ chance: 100 });
    // One gold short of the agreed price is enough to void the agreement, and the preview then
    // gives a reason.
    session.getCustomerNature(BUYER).purse = 4999;
    expect(session.previewPurchase(SWORD, BUYER, 5000)).toMatchObject({
      chance: 0,
      blockedReason: '提示後に条件が変わったため、この金額では取引できない。',
    });
  });

  it('does not happen while the buyer is away', () => {
    // Replaces the check for being out on a case, so no case has to be started.
    const session = openShop({ isCustomerBusyWithCase: () => true });
    expect(session.previewPurchase(SWORD, BUYER)).toMatchObject({ willingToPay: 0, chance: 0 });
    expect(session.getPurchaseReadout(SWORD, BUYER)).toMatchObject({ outlook: 'Hopeless', chance: 0 });
  });
});

// At a willingness of 5000 the band is 2200 wide for eye 1 and 300 wide for eye 5.
it.each([
  [1, 0.44],
  [5, 0.06],
])('an eye of %i sees a band as wide as %f of the willingness, with the truth inside', (eye, share) => {
  const session = openShop();
  session.craft.appraisalEyeLevel = eye;
  const readout = session.getPurchaseReadout(SWORD, BUYER, 5000)!;
  // The width may be off by less than 1, which leaves room for rounding at the ends.
  expect(Math.abs(readout.wtpHigh - readout.wtpLow - 5000 * share)).toBeLessThan(1);
  expect(readout.wtpLow).toBeLessThan(5000);
  expect(readout.wtpHigh).toBeGreaterThan(5000);
  // Even the better eye of the two gets no exact figures.
  expect([readout.wtpExact, readout.chanceExact]).toEqual([null, null]);
});

it('a sale beyond what the buyer can bear costs more trust than the fair price earns', () => {
  const session = openShop();
  const sword = session.craft.craftingSystem.getSword(SWORD)!;
  expect(session.previewTrustChange(SWORD, BUYER, 5000)).toBe(6);
  // Only the quality changes, from 60 to 80, and the price stays at 5000. The forecast swings from
  // a gain of 6 to a loss of 4.
  sword.Quality = 80;
  expect(session.previewTrustChange(SWORD, BUYER, 5000)).toBe(-4);
  // The risk is read with the eye raised to 4, and the excess of 25 is then expected to be known.
  session.craft.appraisalEyeLevel = 4;
  expect(session.assessSaleRisk(SWORD, BUYER)).toEqual({ known: true, excess: 25, tendency: 'Risky' });
});

// The two rows mirror each other: the skill that one buyer likes is the one the other dislikes.
it.each([
  ['the ambitious', { ambition: 100, ethics: 0 }, '吸血の呪詛', '聖光の祝福'],
  ['the upright', { ambition: 0, ethics: 100 }, '聖光の祝福', '吸血の呪詛'],
])('%s pay more for a power of their own kind, and less for the other', (_who, nature, liked, disliked) => {
  // Each skill gets a shop of its own, so the three amounts differ by the skill alone. The middle
  // one is the measure for the other two.
  const [more, usual, less] = [liked, '', disliked].map((skill) => {
    const session = openShop();
    Object.assign(session.getCustomerNature(BUYER), nature);
    session.craft.craftingSystem.getSword(SWORD)!.FixedUniqueSkill = skill;
    return session.previewPurchase(SWORD, BUYER)!.willingToPay;
  });
  expect(more).toBeGreaterThan(usual!);
  expect(less).toBeLessThan(usual!);
});
