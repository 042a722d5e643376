import { beforeEach, describe, expect, it } from 'vitest';
import type { CustomerWish } from '../../counter/visit/visit-records.ts';
import {
  ADVENTURER_DATA,
  GAME_DATA,
  MATERIAL_DATA,
  QUEST_DATA,
  RECIPE_DATA,
} from '../../rules/database/index.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { INVITED_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import { GameSession } from '../../session/game-session.ts';
import type { OwnerSale } from '../owners/owner-record.ts';
import { hasHeir } from './life-rules.ts';

const DAY = 100;
const ADVENTURER = 40;
let session: GameSession;

beforeEach(() => {
  session = new GameSession({ worldSeed: 5, warSeed: 5 });
  session.craft.initializeAllSystems({
    recipes: RECIPE_DATA,
    materials: MATERIAL_DATA,
    adventurers: ADVENTURER_DATA,
    quests: QUEST_DATA,
  });
  session.craft.gameDataLoader.loadAllFromJson(GAME_DATA);
  session.craft.currentDay = DAY;
});

/** Customers are mortal, and whether they have an heir is fixed by their number. */
function customerWithHeir(wanted: boolean): CustomerId {
  const { customer, lineageBalance } = session;
  for (;;) {
    const id = customer.addNewCustomer(`客${customer.getCustomerCount()}`);
    if (hasHeir(id, false, lineageBalance) === wanted) return id;
  }
}

function sell(customerId: CustomerId, sale: Partial<OwnerSale> = {}): SwordId {
  const { craftingSystem, observationSystem } = session.craft;
  const swordId = craftingSystem.registerCraftedSword({
    recipeId: 1,
    swordName: '暁',
    quality: 60,
    qualityRank: 'B',
    basePrice: 1000,
    finalPrice: 2000,
    currentDay: 1,
    crafterSkill: 5,
    materialGrade: 1,
    appraised: true,
  });
  craftingSystem.markAsSold(swordId);
  observationSystem.registerSale({
    ownerName: session.customer.getCustomerName(customerId),
    customerId,
    swordId,
    salePrice: 2000,
    swordQuality: 60,
    trust: 60,
    lifespanDays: 25,
    soldDay: DAY - 30,
    ...sale,
  });
  return swordId;
}

/** The owner dies of age, and the shop opens. */
function die(customerId: CustomerId, end = 'died') {
  const { observationSystem } = session.craft;
  for (const owner of observationSystem.getOwnersOfCustomer(customerId)) {
    observationSystem.endOwner(owner.RecordID, session.getDay());
  }
  const notice = session.succeedCustomer(customerId, end);
  session.reconcileCustomerDeaths();
  return notice;
}

function leaveWish(customerId: CustomerId, status: CustomerWish['status']): void {
  session.customerWishes.push({
    wishId: session.nextWishId++,
    customerId,
    customerName: '先代',
    desiredCategory: '大剣',
    minQuality: 20,
    createdDay: DAY,
    expireDay: DAY + 1,
    status,
    reservedSwordId: status === 'CalledBack' ? 7 : 0,
    note: '',
  });
}

function reloadLineage(): void {
  const text = JSON.stringify(session.lineage.toState());
  session.lineage.clear();
  session.lineage.loadState(JSON.parse(text));
}

describe('an owner near the end', () => {
  it.each([
    { trust: 55, lifespanDays: 25, soldDay: DAY - 30, asks: true },
    { trust: 54, lifespanDays: 25, soldDay: DAY - 30, asks: false },
    { trust: 55, lifespanDays: 26, soldDay: DAY - 30, asks: false },
    { trust: 55, lifespanDays: 25, soldDay: DAY - 29, asks: false },
  ])('with trust $trust, $lifespanDays turns left, sold on $soldDay: asks $asks', ({ asks, ...sale }) => {
    sell(customerWithHeir(true), sale);
    expect(session.tickRetirementOffers()).toHaveLength(asks ? 1 : 0);
    expect(session.scheduledCustomers).toHaveLength(asks ? 1 : 0);
  });

  it('tells how long there is left today, not on the day of the offer', () => {
    const owner = customerWithHeir(true);
    const swordId = sell(owner);
    session.tickRetirementOffers();
    session.craft.observationSystem.getActiveOwnerBySword(swordId)!.LifespanDays = 3;
    expect(session.getRetirementOffer(owner)?.remainingDays).toBe(3);
  });

  it('who promised the sword to an heir is not asked again, and the heir comes with it after a load', () => {
    const owner = customerWithHeir(true);
    const swordId = sell(owner);
    session.craft.craftingSystem.getSword(swordId)!.Title = '黎明';
    session.tickRetirementOffers();
    const fame = session.getReputation();
    expect(session.resolveRetirement(owner, 'bequeath')).toMatchObject({ ok: true, swordName: '黎明' });
    expect(session.getReputation()).toBeGreaterThan(fame);
    expect(session.tickRetirementOffers()).toEqual([]);
    reloadLineage();

    const notice = die(owner);
    expect(notice?.inheritedSwordName).toBe('黎明');
    const heirId = notice!.heirCustomerId;
    expect(session.craft.observationSystem.getActiveOwnerBySword(swordId)).toMatchObject({
      CustomerID: heirId,
      OwnerName: notice!.heirName,
    });
    expect(session.getLineage(heirId)).toMatchObject({ bequeathedSwordId: swordId, taleUntold: true });
    expect(session.succeedCustomer(owner, 'died')).toBeNull();

    // The heir grows old in turn, and has the choice as well.
    session.craft.observationSystem.getActiveOwnerBySword(swordId)!.LifespanDays = 20;
    expect(session.tickRetirementOffers()).toMatchObject([{ customerId: heirId, swordId }]);
  });

  it('cannot promise a sword that is no longer theirs', () => {
    const owner = customerWithHeir(true);
    const swordId = sell(owner);
    session.tickRetirementOffers();
    session.craft.reclaimSwordFromOwner(swordId, 'loan');
    expect(session.resolveRetirement(owner, 'bequeath').message).toBe('引退の相談は来ていない');
    expect(session.lineage.isBuried(swordId)).toBe(false);
  });

  it('takes nothing from the next owner of a promised sword that changed hands', () => {
    const owner = customerWithHeir(true);
    const swordId = sell(owner);
    session.tickRetirementOffers();
    session.resolveRetirement(owner, 'bequeath');
    session.craft.reclaimSwordFromOwner(swordId, 'loan');
    session.tickRetirementOffers();
    expect(session.lineage.isBuried(swordId)).toBe(false);
    session.craft.craftingSystem.markAsSold(swordId);
    const next = customerWithHeir(false);
    session.craft.observationSystem.registerSale({
      ownerName: '次の主',
      customerId: next,
      swordId,
      salePrice: 1,
      swordQuality: 60,
      lifespanDays: 200,
      soldDay: DAY,
    });
    expect(die(owner)?.inheritedSwordName).toBe('');
    expect(session.craft.observationSystem.getActiveOwnerBySword(swordId)?.CustomerID).toBe(next);
  });

  it('sells the sword back for gold that the shop must have', () => {
    const owner = customerWithHeir(false);
    const swordId = sell(owner);
    session.tickRetirementOffers();
    expect(session.resolveRetirement(owner, 'bequeath').ok).toBe(false);
    session.craft.playerGold = 1099;
    expect(session.resolveRetirement(owner, 'buyback').message).toBe('資金が足りない（1,100G 必要）');
    session.craft.playerGold = 1100;
    expect(session.resolveRetirement(owner, 'buyback').ok).toBe(true);
    expect(session.getGold()).toBe(0);
    expect(session.craft.craftingSystem.getSword(swordId)?.Status).toBe('InStock');
  });
});

describe('the death of a customer', () => {
  it('leaves the open wish to the heir, and closes it without one', () => {
    const [rich, poor] = [customerWithHeir(true), customerWithHeir(false)];
    for (const customerId of [rich, poor]) {
      sell(customerId);
      leaveWish(customerId, 'CalledBack');
    }
    const heir = die(rich);
    expect(die(poor)).toBeNull();
    expect(session.customerWishes).toMatchObject([
      { customerId: heir?.heirCustomerId, status: 'Open', reservedSwordId: 0, expireDay: DAY + 6 },
      { customerId: poor, status: 'Declined', reservedSwordId: 0 },
    ]);
    const news = session.shopStory.news().length;
    session.reconcileCustomerDeaths();
    expect(session.shopStory.news()).toHaveLength(news);
    expect(session.isCustomerDeceased(heir!.heirCustomerId)).toBe(false);
  });

  it('leaves the goods of an errand to the heir, and calls off what nobody can bring any more', () => {
    const [rich, poor] = [customerWithHeir(true), customerWithHeir(false)];
    const book = session.materialCommissions;
    for (const customerId of [rich, poor]) {
      sell(customerId);
      const order = {
        adventurerId: 0,
        customerId,
        adventurerName: '先代',
        materialId: 1,
        materialName: '鉄鉱石',
      };
      const terms = { quantity: 1, rewardGold: 50, acceptanceChance: 100, postedDay: DAY };
      const { CommissionID: commissionId } = book.post({ ...order, ...terms });
      book.recordDelivery({ commissionId, quality: 60, day: DAY });
    }
    const heir = die(rich)!;
    die(poor);
    expect(book.getPendingDeliveries()).toMatchObject([
      { CustomerID: heir.heirCustomerId, AdventurerName: heir.heirName },
    ]);
    expect(book.getAllCommissions()).toEqual([]);
  });

  it('hands part of the trust and of the memories down', () => {
    const owner = customerWithHeir(true);
    session.getCustomerNature(owner).trust = 90;
    for (const flag of ['taught', 'shop_credit_open', 'chatty']) session.conversation.setFlag(owner, flag);
    session.conversation.remember(owner, { kind: 'traded', day: 3, subject: '鉄鉱石' });
    session.conversation.remember(owner, { kind: 'taught', day: 2, subject: '竜鱗' });
    const heirId = die(owner)!.heirCustomerId;
    expect(session.getCustomerNature(heirId).trust).toBe(45);
    expect(session.conversation.memory(heirId).flags).toEqual(['heir:taught']);
    expect(session.getLineage(heirId)?.inheritedTale?.subject).toBe('竜鱗');
  });
});

describe('the end of an adventurer', () => {
  it('waits until the adventurer is home', () => {
    session.seedInitialAdventurerLives();
    const { questSystem } = session.craft;
    session.training.incAge(ADVENTURER, 2000);
    questSystem.setAdventurerStatus(ADVENTURER, 'OnQuest');
    expect(session.ageAdventurers()).toEqual([]);
    expect(session.getAdventurerLifeStageLabel(ADVENTURER)).toBe('余命わずか');
    questSystem.setAdventurerStatus(ADVENTURER, 'Available');
    expect(session.ageAdventurers()).toMatchObject([{ adventurerId: ADVENTURER, generation: 1 }]);
    expect(session.training.getAge(ADVENTURER)).toBe(0);
  });

  it.each([
    { heirChancePercent: 100, statuses: ['Open', 'Fulfilled', 'Expired'] },
    { heirChancePercent: 0, statuses: ['Declined', 'Fulfilled', 'Expired'] },
  ])(
    'with an heir in $heirChancePercent of 100 cases leaves the wishes $statuses',
    ({ heirChancePercent, statuses }) => {
      session.setLineageBalance({ heirChancePercent });
      const adventurer = session.craft.questSystem.getAdventurer(ADVENTURER)!;
      // A trophy brings adventurers to the shop under this number.
      const invited = INVITED_CUSTOMER_BASE + ADVENTURER;
      for (const status of ['CalledBack', 'Fulfilled', 'Expired'] as const) leaveWish(invited, status);
      session.reincarnate(adventurer);
      expect(session.customerWishes.map(({ status }) => status)).toEqual(statuses);
      expect(session.customerWishes[1]!.customerName).toBe('先代');
    },
  );

  it('brings the swords back, but not the one that was to stay, and gives the promised one to the heir', () => {
    const { questSystem, craftingSystem, observationSystem } = session.craft;
    const adventurer = questSystem.getAdventurer(ADVENTURER)!;
    const customerId = session.customer.addNewCustomer(adventurer.Name);
    session.craft.personLinkManager.registerPerson(adventurer.Name, customerId, ADVENTURER);
    const own = { adventurerId: ADVENTURER, ownerName: adventurer.Name, generation: 1 };
    const [plain, kept, promised] = [sell(customerId, own), sell(customerId, own), sell(customerId, own)];
    session.lineage.bury(kept);
    session.lineage.bury(promised);
    session.lineage.promiseBequest({ customerId, adventurerId: ADVENTURER, swordId: promised });
    questSystem.equipSword(ADVENTURER, promised);
    const predecessorName = adventurer.Name;

    const note = session.reincarnate(adventurer);
    expect(note).toMatchObject({ predecessorName, isHeir: true, inheritedSwordName: '暁' });
    const status = (swordId: SwordId) => craftingSystem.getSword(swordId)?.Status;
    expect([status(plain), status(kept)]).toEqual(['InStock', 'Sold']);
    expect(observationSystem.getActiveOwnerBySword(kept)).toBeNull();
    expect(observationSystem.getActiveOwnerBySword(promised)?.OwnerName).toBe(adventurer.Name);
    expect(questSystem.getAdventurer(ADVENTURER)?.EquippedSwordID).toBe(promised);
    expect(session.getLineage(customerId)).toMatchObject({ generation: 2, adventurerId: ADVENTURER });
    expect(session.isCustomerDeceased(customerId)).toBe(false);
  });
});
