import { describe, expect, test } from 'vitest';
import { DELIVERY_CUSTOMER_BASE } from '../../../rules/people/person-ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import { befriend, openErrandShop, passTurns, unitsOf } from '../test-errand-shop.ts';

const RIA = 30;
const IRON = 1;

/** Sends a friend for iron and lets the lead time pass. */
function sendForIron(session: GameSession, quantity = 2): number {
  befriend(session, RIA);
  const reward = session.getCommissionFairReward(IRON, quantity);
  const id = session.postMaterialCommission(RIA, IRON, quantity, reward);
  passTurns(session, session.getCommissionLeadDays(RIA, IRON));
  return id;
}

describe('an errand', () => {
  test('rolls no dice before its lead time, then comes home', () => {
    const { session, errands } = openErrandShop({ errands: [0, 99] });
    const id = sendForIron(session);
    expect(id).toBe(1);
    session.craft.currentDay--;
    expect(session.tickMaterialCommissions()).toEqual([]);
    expect(errands.left).toBe(2);
    session.craft.currentDay++;
    const [delivery] = session.tickMaterialCommissions();
    expect(delivery).toMatchObject({ CommissionID: id, MaterialID: IRON, Quantity: 2, AgreedReward: 840 });
    expect(errands.left).toBe(0);
    expect(session.getMaterialCommissions()).toEqual([]);
    expect(session.lastErrandGround.get(`a${RIA}`)?.day).toBe(session.getDay());
  });

  test('takes as long as luck will have it', () => {
    const { session, errands } = openErrandShop({ errands: [...Array(40).fill(99), 0, 99] });
    sendForIron(session);
    for (let turn = 0; turn < 40; turn++) {
      expect(session.tickMaterialCommissions()).toEqual([]);
      passTurns(session, 1);
    }
    expect(session.tickMaterialCommissions()).toHaveLength(1);
    expect(errands.left).toBe(0);
  });

  test('stands still while the runner is on a quest', () => {
    const { session } = openErrandShop();
    sendForIron(session);
    session.craft.questSystem.setAdventurerStatus(RIA, 'OnQuest');
    expect(session.tickMaterialCommissions()).toEqual([]);
    expect(session.getMaterialCommissions()).toHaveLength(1);
  });

  test('is given up by a runner who has lost faith', () => {
    const { session } = openErrandShop();
    sendForIron(session);
    session.requests.adjustAffinity(RIA, -70);
    session.tickMaterialCommissions();
    expect(session.getMaterialCommissions()).toEqual([]);
    expect(session.drainAbandonedCommissions()).toHaveLength(1);
    expect(session.drainAbandonedCommissions()).toEqual([]);
  });

  test('can cost a life, and a newcomer takes the place', () => {
    const { session } = openErrandShop({ errands: [0, 0] });
    sendForIron(session);
    const { Name } = session.craft.questSystem.getAdventurer(RIA)!;
    expect(session.tickMaterialCommissions()).toEqual([]);
    expect(session.craft.getCasualtyCount()).toBe(1);
    expect(session.drainCommissionCasualties()).toEqual([{ adventurerName: Name, materialName: '鉄鉱石' }]);
    expect(session.craft.questSystem.getAdventurer(RIA)?.Name).not.toBe(Name);
    expect(session.getMaterialCommissions()).toEqual([]);
  });

  test.each([
    ['a stranger', 31, IRON, 500],
    ['no pay', RIA, IRON, 0],
    ['pay that is no number', RIA, IRON, Number.NaN],
    ['an unknown material', RIA, 99999, 500],
  ])('cannot be posted with %s', (_why, adventurerId, materialId, reward) => {
    const { session } = openErrandShop();
    befriend(session, RIA);
    expect(session.postMaterialCommission(adventurerId, materialId, 1, reward)).toBe(-1);
  });
});

describe('settling a delivery', () => {
  function withDelivery(rolls: number[] = []) {
    const shop = openErrandShop({ errands: [0, 99, ...rolls] });
    sendForIron(shop.session);
    const [delivery] = shop.session.tickMaterialCommissions();
    const settle = (amount: number | null) =>
      shop.session.resolveCommissionDelivery(delivery!.DeliveryID, amount);
    return { ...shop, settle };
  }

  test('the agreed reward builds regard, fame and experience', () => {
    const { session, settle } = withDelivery();
    const gold = session.getGold();
    expect(settle(840)).toMatchObject({ ok: true, received: true, paid: 840, affinityDelta: 6 });
    expect(session.getGold()).toBe(gold - 840);
    expect(unitsOf(session, IRON)).toBe(2);
    expect(session.getAdventurerAffinity(RIA)).toBe(86);
    expect(session.getReputation()).toBe(1);
    expect(session.getAdventurerCondition(RIA)).toBe(96);
  });

  test('a short offer costs regard at once, taken or not', () => {
    for (const [roll, received] of [
      [59, true],
      [60, false],
    ] as const) {
      const { session, settle, errands } = withDelivery([roll]);
      expect(settle(672)).toMatchObject({ ok: true, received, affinityDelta: -17 });
      expect(session.getAdventurerAffinity(RIA)).toBe(63);
      expect(unitsOf(session, IRON)).toBe(received ? 2 : 0);
      expect(errands.left).toBe(0);
    }
  });

  test('what cannot be settled leaves the delivery waiting', () => {
    const { session, settle } = withDelivery();
    expect(settle(840.5).message).toBe('提示額を正しく入力してほしい');
    expect(settle(2000000).message).toBe('資金不足で支払えない');
    session.craft.materialManager.setCapacity(1);
    session.craft.materialManager.addMaterial(10, 1, 50);
    expect(settle(840).message).toBe('倉庫が満杯で受け取れない（空きを作れば受け取れる）');
    expect(session.getPendingCommissionDeliveries()).toHaveLength(1);
    expect(settle(null)).toMatchObject({ ok: true, received: false, affinityDelta: -22 });
    expect(settle(null).ok).toBe(false);
  });

  test('a runner who is also a customer keeps the nature that the shop has earned', () => {
    const { session } = openErrandShop();
    const customer = session.customer.addNewCustomer('客');
    const adventurer = session.craft.questSystem.getAdventurer(RIA)!;
    adventurer.Name = '客';
    session.craft.personLinkManager.registerPerson('客', customer, RIA);
    const nature = session.getCustomerNature(customer);
    nature.trust = 91;
    expect(session.serveCommissionDeliverer(RIA, '別人')).toBe(-1);
    expect(session.serveCommissionDeliverer(RIA, '客')).toBe(customer);
    expect(session.getCustomerNature(customer)).toBe(nature);
    expect(session.serveCommissionDeliverer(31)).toBe(DELIVERY_CUSTOMER_BASE + 31);
    expect(session.getCustomerNature(DELIVERY_CUSTOMER_BASE + 31).trust).toBe(50);
  });
});

describe('asking at the counter', () => {
  function withVisitor(rolls: number[] = []) {
    const shop = openErrandShop({ errands: rolls });
    const customer = shop.session.customer.addNewCustomer('ガレス');
    shop.session.getCustomerNature(customer).trust = 80;
    return { ...shop, customer };
  }

  test('a visitor must be known by name, and is asked once a visit', () => {
    const { session, customer, errands } = withVisitor([0]);
    expect(session.askAtCounter(customer, IRON, 1, 5000).message).toBe(
      'まだ名も知らない相手だ。まず話をすること',
    );
    session.conversation.advanceDisclosure(customer);
    expect(session.askAtCounter(customer, 5, 1, 5000).message).toBe('名も知らない素材は頼めない');
    const result = session.askAtCounter(customer, IRON, 1, 5000);
    expect(result).toMatchObject({ ok: true, commissionId: 1 });
    expect(result.message).toMatch(/^ガレスは引き受けた — .+へ。早くて .+後$/);
    expect(session.conversation.lastEventOf(customer, 'promised')).toMatchObject({ subject: '鉄鉱石' });
    expect(session.canAskAtCounter(customer).reason).toBe('ガレスには、この来店でもう一度頼みを持ちかけた');
    session.counterCommissionAttempts.clear();
    expect(session.canAskAtCounter(customer).reason).toBe('ガレスには既に頼んである。まずはそれを待つ');
    expect(errands.left).toBe(0);
  });

  test('withdrawing the errand drops the promise', () => {
    const { session, customer } = withVisitor([0]);
    session.conversation.advanceDisclosure(customer);
    const { commissionId } = session.askAtCounter(customer, IRON, 1, 5000);
    expect(session.removeMaterialCommission(commissionId)).toBe(true);
    expect(session.conversation.lastEventOf(customer, 'promised')).toBeUndefined();
  });

  test.each([
    ['iron', 'agrees', 0],
    ['iron', 'declines', 99],
    ['something unknown', 'agrees', 0],
    ['something unknown', 'declines', 99],
  ])('whoever is asked for %s and %s is not asked again, and remembers it', (what, _answer, roll) => {
    const { session, customer } = withVisitor([roll]);
    session.craft.questSystem.getAdventurer(RIA)!.Name = 'ガレス';
    session.craft.personLinkManager.registerPerson('ガレス', customer, RIA);
    befriend(session, RIA);
    session.conversation.advanceDisclosure(customer);
    const ask = () =>
      what === 'iron'
        ? session.askAtCounter(customer, IRON, 1, 400)
        : session.askForDiscoveryAtCounter(customer);
    const agrees = roll === 0;
    expect(ask().ok).toBe(agrees);
    expect(session.getAdventurerAffinity(RIA)).toBe(agrees ? 82 : 79);
    expect(session.conversation.lastEventOf(customer, 'promised') !== undefined).toBe(agrees);
    expect(ask().message).toBe('ガレスには、この来店でもう一度頼みを持ちかけた');
    session.counterCommissionAttempts.clear();
    expect(session.canAskAtCounter(customer).ok).toBe(!agrees);
  });

  test('a customer who goes for the shop may not come back, and counts among its dead', () => {
    const { session, customer } = withVisitor([0, 0, 0]);
    session.conversation.advanceDisclosure(customer);
    session.askAtCounter(customer, IRON, 1, 5000);
    passTurns(session, 30);
    expect(session.tickMaterialCommissions()).toEqual([]);
    expect(session.drainCommissionCasualties()).toMatchObject([{ adventurerName: 'ガレス' }]);
    expect(session.craft.getCasualtyCount()).toBe(1);
    expect(session.isCustomerDeceased(customer)).toBe(true);
    expect(session.getMaterialCommissions()).toEqual([]);
  });

  test('open grounds come first among what a visitor could fetch', () => {
    const { session, customer } = withVisitor();
    const offers = session.getCounterCommissionOffers(customer, 2);
    expect(offers).toHaveLength(2);
    const all = session.getCounterCommissionOffers(customer);
    expect(all.map((offer) => offer.groundOpen)).toEqual(
      all.map((offer) => offer.groundOpen).sort((a, b) => Number(b) - Number(a)),
    );
  });
});

test('a recipe’s shortfall is spread over friends, then the guild, and names what nobody can bring', () => {
  const { session } = openErrandShop();
  const recipe = session.craft.recipeManager.getRecipe(1)!;
  expect(session.requestShortfallForLead(99999).message).toBe('その配合が見つからない');
  const alone = session.requestShortfallForLead(1);
  expect(alone.ok).toBe(false);
  expect(alone.unreachable).toHaveLength(recipe.Materials.length);
  for (const { MaterialID } of recipe.Materials) session.craft.discoverMaterial(MaterialID);
  for (const id of [RIA, 31, 32]) befriend(session, id);
  const result = session.requestShortfallForLead(1);
  expect(result.ok).toBe(true);
  expect(new Set(result.posted.map((posting) => posting.adventurerName)).size).toBe(result.posted.length);
});
