/*
 * Runs the counter's sale rules against a complete test shop: the hand-over itself, haggling,
 * promised terms, relics, the levy, and later debts and loans. Each case opens a shop whose random
 * rolls are scripted, receives a customer, offers a sword, and then reads the result back from the
 * session's own books. Because one sale writes to gold, purse, statistics, contracts and news
 * alike, the first case compares all of them after a single call. Later cases rewrite a finished
 * contract through the shop story to stage a debt or a loan, then let the customer arrive again to
 * settle it.
 */
import { describe, expect, it, test } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

/**
 * Rolls for the buyer's consent. The draw is made only for a price above 0 with a chance below
 * 100, so a case scripts one value for each bargaining it expects.
 */
const ACCEPTED = 0;
const DECLINED = 99;

function openShop(...rolls: number[]): GameSession {
  return openTestShop({ rng: new ScriptedRng(...rolls) });
}

describe('a sale at the counter', () => {
  it('moves the sword and the gold, and enters every book', () => {
    const session = openShop(ACCEPTED);
    const buyer = receiveCustomer(session, { affiliation: '騎士団' });
    const sword = offerSword(session, {}, 2000);
    const gold = session.getGold();

    const result = session.sellSwordToCustomerEx(sword, buyer);
    expect(result).toMatchObject({
      sold: true,
      price: 2000,
      levy: 240,
      message: '「古い剣」を 客0 に 2,000G で売った。（上納 240G を引いた手取り 1,760G）',
      factionImpact: { faction: '騎士団', before: 0, after: 1 },
    });
    // The shop takes in 2000 and gives up the levy of 240, hence 1760. The buyer's purse below
    // loses the full 2000, since the levy falls on the shop alone.
    expect(session.getGold()).toBe(gold + 1760);
    expect(session.getCustomerPurse(buyer)).toBe(998000);
    expect(session.craft.observationSystem.getOwnerRecord(result.recordId)).toMatchObject({
      CustomerID: buyer,
      SwordID: sword,
      SalePrice: 2000,
      Affiliation: '騎士団',
    });
    expect(session.customer.getCustomerTotalSpent(buyer)).toBe(2000);
    expect(session.conversation.getEvents(buyer)).toMatchObject([{ kind: 'sold', amount: 2000 }]);
    expect(session.getShopContracts(buyer)).toMatchObject([
      { status: 'complete', recordId: result.recordId },
    ]);
    // Contract news comes first because the faction report is written at the very end of the sale,
    // when the final standing is known.
    expect(session.shopStory.news(buyer).map(({ id }) => id)).toEqual([
      'contract:1',
      `faction-sale:${result.recordId}`,
    ]);
    // Revenue is counted before the levy: 2000 and not 1760.
    expect([
      session.todaySalesCount,
      session.todayRevenue,
      session.todayLevy,
      session.getMasteryPoints(),
    ]).toEqual([1, 2000, 240, 2]);
    expect(session.statistics.getTotalRevenue()).toBe(2000);
  });

  // Two rolls are enough for three attempts, as the third is turned away before anyone bargains.
  // That is also why its recordId is -1 and not 0.
  it('ends after the second declined price', () => {
    const session = openShop(DECLINED, DECLINED);
    const buyer = receiveCustomer(session);
    const sword = offerSword(session);
    expect(session.sellSwordToCustomerEx(sword, buyer)).toMatchObject({
      recordId: 0,
      refusals: 1,
      customerLeft: false,
      trustLost: 1,
      message: '客0 は今回の取引を見送った。気が進まないようだ — 言い直せるのはあと一度',
    });
    // The price now exceeds the purse, so the reason given changes from unwillingness to a price
    // that is too high.
    session.getCustomerNature(buyer).purse = 10;
    expect(session.sellSwordToCustomerEx(sword, buyer)).toMatchObject({
      customerLeft: true,
      message: '客0 は首を振り、店を出ていった。客0には高すぎた',
    });
    expect(session.sellSwordToCustomerEx(sword, buyer)).toMatchObject({
      recordId: -1,
      message: 'この来店の商談は終わっている。',
    });
  });

  it('equips an invited adventurer and answers the request', () => {
    const session = openShop(ACCEPTED);
    const adventurer = session.craft.questSystem.getAllAdventurers().find((one) => !one.IsUnique)!;
    const adventurerId = adventurer.AdventurerID;
    const { RequestID } = session.requests.addRequest({
      adventurerId,
      adventurerName: adventurer.Name,
      desiredCategory: '片手剣',
      createdDay: 1,
    });
    const sword = offerSword(session, {}, 100);
    const buyer = session.serveRequestedAdventurer(RequestID, sword);
    session.getCustomerNature(buyer).purse = 100000;
    expect(session.sellSwordToCustomerEx(sword, buyer).sold).toBe(true);
    // Only a request that is 'Invited' by the time of the sale, and whose wishes the sword meets,
    // gets fulfilled.
    expect(session.requests.getRequest(RequestID)?.Status).toBe('Fulfilled');
    expect(adventurer.EquippedSwordID).toBe(sword);
  });

  it('keeps what was agreed in talk, although the book forgets the proposal with the sale', () => {
    const session = openShop(ACCEPTED);
    const buyer = receiveCustomer(session, { trust: 20 });
    const sword = offerSword(session);
    // No swordId is given, so the promise holds for whichever sword is sold to this customer.
    session.shopStory.propose({
      customerId: buyer,
      day: 1,
      sceneId: 'talk',
      title: '約束',
      choice: '安く譲る',
      action: 'cost',
      effects: { tradeAction: 'cost', trust: 5, impression: 7 },
      reply: '',
    });
    const result = session.sellSwordToCustomerEx(sword, buyer);
    // Terms of 'cost' charge the material cost but at least 1G, which is the price here.
    expect(result.message).toBe('客0に「古い剣」を託した。入金 1G・未収 0G。');
    // 6 for the fair price, 5 as promised, and a third of the impression.
    expect(session.getCustomerNature(buyer).trust).toBe(20 + 6 + 5 + 2);
    // The contract has copied title and action, so they outlive the proposal.
    expect(session.getShopContracts(buyer)).toMatchObject([{ title: '約束', action: 'cost', price: 1 }]);
    expect(session.getTradeProposal(buyer)).toBeUndefined();
  });
});

test('an heir receives the relic as a gift: nobody bargains, and nothing counts as earned', () => {
  // No rolls are scripted: a price of 0 skips the consent draw altogether.
  const session = openShop();
  const heir = receiveCustomer(session);
  const relic = offerSword(session);
  const other = offerSword(session);
  session.shopStory.setRelic({
    swordId: relic,
    heirId: heir,
    predecessorName: '先代',
    decision: 'heir',
    terms: 'gift',
    resolved: false,
  });
  // The relic's terms name one sword, so another is still quoted as an ordinary sale. Selling it
  // fails all the same, because this customer is bound to the relic until the matter is closed.
  expect(session.getTradeTerms(heir, other)).toMatchObject({ action: 'sale', price: 1000 });
  expect(session.sellSwordToCustomerEx(other, heir).message).toBe('約束した剣を選ぶ');
  expect(session.sellSwordToCustomerEx(relic, heir)).toMatchObject({ sold: true, price: 0, levy: 0 });
  expect([session.todaySalesCount, session.getMasteryPoints()]).toEqual([0, 0]);
  expect(session.shopStory.relic(relic)).toMatchObject({ resolved: true, recipientId: heir });
  expect(session.getShopContracts(heir)).toMatchObject([{ action: 'gift', status: 'complete' }]);
});

test.each<[string, string, (session: GameSession, sword: number, buyer: number) => void]>([
  [
    'a dead buyer',
    'この相手とは、もう取引できない。',
    (session, _, buyer) => session.deceasedCustomers.add(buyer),
  ],
  [
    'a sword from the gallery',
    'その剣は今、手元にない',
    (session, sword) => session.craft.displaySwordInRoom(1, sword),
  ],
  [
    'an unknown sword',
    '未鑑定の魔剣は販売できません（先に鑑定を）',
    (session, sword) => {
      session.craft.craftingSystem.getSword(sword)!.Appraised = false;
    },
  ],
  [
    'a talk that led elsewhere',
    '会話で決めた用件を先に確かめる',
    (session, _, customerId) =>
      session.shopStory.propose({
        customerId,
        day: 1,
        sceneId: 'talk',
        title: '',
        choice: '',
        action: 'donate',
        effects: {},
        reply: '',
      }),
  ],
])('%s is refused without a trace', (_, message, prepare) => {
  // Even with force these refusals stand, since it waives only the buyer's consent. The saved
  // session is compared as text before and after, so a check that wrote anything into the save
  // would fail here.
  const session = openShop();
  const buyer = receiveCustomer(session);
  const sword = offerSword(session);
  prepare(session, sword, buyer);
  const before = JSON.stringify(session.save());
  expect(session.sellSwordToCustomerEx(sword, buyer, { force: true })).toMatchObject({
    sold: false,
    recordId: -1,
    message,
  });
  expect(JSON.stringify(session.save())).toBe(before);
});

test('the levy rises with the price up to half of it, and the merchants spare their friends', () => {
  const session = openShop();
  // The rate climbs from 12% at 1000 to almost 13% at 20000 and stops at half the price.
  expect([0, 1000, 20000, 1000000].map((price) => session.salesLevyOn(price))).toEqual([
    0, 120, 2575, 500000,
  ]);
  session.craft.addFactionStanding('商人ギルド', 25);
  // A relief of 15% fits this figure: 2575 × 0.85 = 2188.75, rounded to 2189.
  expect(session.salesLevyOn(20000)).toBe(2189);
});

test('an old debt is paid from the purse at the next visits, with its share of the levy', () => {
  const session = openShop(ACCEPTED);
  // Too little trust to come again of free will.
  const buyer = receiveCustomer(session, { trust: 20 });
  const sword = offerSword(session);
  const { recordId } = session.sellSwordToCustomerEx(sword, buyer);
  const [contract] = session.getShopContracts(buyer);
  // Turns the completed sale of 1000G back into an unpaid debt that is already due. The gold and
  // the owner's record keep the first payment, so both are measured on top of it.
  session.shopStory.update(contract!.id, { paid: 0, paidLevy: 0, status: 'awaiting', dueDay: 1 });
  const gold = session.getGold();

  session.getCustomerNature(buyer).purse = 400;
  session.registerCustomerArrival(buyer);
  // The purse covers 400 of 1000, and the levy follows in proportion: 120 × 400 / 1000 = 48.
  expect(session.getShopContracts(buyer)).toMatchObject([{ status: 'awaiting', paid: 400, paidLevy: 48 }]);
  expect(session.scheduledCustomers).toMatchObject([{ customerId: buyer, day: 3 }]);
  session.getCustomerNature(buyer).purse = 5000;
  session.registerCustomerArrival(buyer);
  expect(session.getShopContracts(buyer)).toMatchObject([{ status: 'paid', paid: 1000, paidLevy: 120 }]);
  // The two payments bring 400 − 48 and 600 − 72, together 880.
  expect(session.getGold()).toBe(gold + 880);
  // The 1000 recorded at the sale plus the 1000 collected since.
  expect(session.craft.observationSystem.getOwnerRecord(recordId)?.SalePrice).toBe(2000);
  expect(session.conversation.hasFlag(buyer, 'shop_credit_paid')).toBe(true);
});

test.each([
  { who: 'the borrower', name: '客0', status: 'returned', sword: 'InStock' },
  { who: 'a successor', name: '跡取り', status: 'awaiting', sword: 'Sold' },
])('of a sword lent long ago, $who leaves it $sword', ({ name, status, sword }) => {
  const session = openShop(ACCEPTED);
  const borrower = receiveCustomer(session);
  const lent = offerSword(session);
  session.sellSwordToCustomerEx(lent, borrower);
  const [contract] = session.getShopContracts(borrower);
  // A loan due on day 2, so the arrival just below comes too early and leaves the sword with the
  // borrower.
  session.shopStory.update(contract!.id, { action: 'loan', status: 'awaiting', dueDay: 2 });
  const gold = session.getGold();
  session.registerCustomerArrival(borrower);
  expect(session.craft.craftingSystem.getSword(lent)?.Status).toBe('Sold');

  session.craft.currentDay = 2;
  // Both rows start a new generation. The first keeps the name on the contract and still counts as
  // the borrower; the second bears another name and owes nothing.
  session.customer.startNextGeneration(borrower, name);
  session.registerCustomerArrival(borrower);
  expect(session.craft.craftingSystem.getSword(lent)?.Status).toBe(sword);
  expect(session.getShopContracts(borrower)).toMatchObject([{ status }]);
  expect(session.getGold()).toBe(gold);
});
