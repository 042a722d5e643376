import { beforeEach, describe, expect, it } from 'vitest';
import type { SwordId } from '../../rules/ids.ts';
import { GameSession } from '../../session/game-session.ts';

let session: GameSession;

beforeEach(() => {
  session = new GameSession({ worldSeed: 5, warSeed: 5 });
  session.war.initialize();
  session.craft.currentDay = 20;
});

function craft(quality: number): SwordId {
  return session.craft.craftingSystem.registerCraftedSword({
    recipeId: 1,
    swordName: '覇剣',
    quality,
    qualityRank: 'S',
    basePrice: 1000,
    finalPrice: 2000,
    currentDay: 1,
    crafterSkill: 5,
    materialGrade: 1,
    appraised: true,
  });
}

function sellTo(affiliation: string, swordId: SwordId): void {
  session.craft.craftingSystem.markAsSold(swordId);
  session.craft.observationSystem.registerSale({
    ownerName: affiliation,
    affiliation,
    customerId: 10,
    swordId,
    salePrice: 1,
    swordQuality: 120,
    lifespanDays: 200,
    soldDay: 20,
  });
}

describe('war orders', () => {
  it('come from whoever deals with the shop, as long as the board has room', () => {
    session.craft.addFactionStanding('盗賊団', -60);
    session.createWarOrders('騎士団', '盗賊団');
    const orders = session.craft.getOpenOrders();
    expect(orders.length).toBeGreaterThanOrEqual(3);
    expect(orders.length).toBeLessThanOrEqual(11);
    for (const order of orders) {
      expect(order).toMatchObject({ Faction: '騎士団', MinQuality: 45, RewardReputation: 3 });
      expect(order.CustomerName).toMatch(/^騎士団 /);
      expect(order.RewardGold).toBeGreaterThanOrEqual(17600);
      expect(order.DeadlineDay).toBeGreaterThanOrEqual(26);
    }
    for (let i = 0; i < 9; i++) session.createWarOrders('騎士団', '盗賊団');
    expect(session.craft.getOpenOrders()).toHaveLength(session.getEffectiveMaxOrders());
    const { length } = session.craft.getOpenOrders();
    session.craft.addFactionStanding('騎士団', -60);
    session.createWarOrders('騎士団', '盗賊団');
    expect(session.craft.getOpenOrders()).toHaveLength(length);
  });
});

it('lets the shop take part in the outcome of a war', () => {
  const factions = () => new Map(session.craft.getAllFactionStandings());
  let resolved = false;
  for (let day = 20; day < 400 && !resolved; day++) {
    session.craft.currentDay = day;
    for (const event of session.tickWar()) {
      if (event.kind === 'Declared') expect(session.getWarInfo()?.daysLeft).toBeGreaterThanOrEqual(5);
      if (event.kind !== 'Resolved') continue;
      resolved = true;
      expect([factions().get(event.winner!), factions().get(event.loser!)]).toEqual([3, -2]);
    }
  }
  expect(resolved).toBe(true);
  expect(session.craft.getCasualtyCount()).toBeGreaterThanOrEqual(2);
});

describe('a coveted sword', () => {
  it('shakes the world once, when a war faction first bears it', () => {
    const plain = craft(119);
    const coveted = craft(120);
    sellTo('騎士団', plain);
    sellTo('商人ギルド', coveted);
    expect(session.tickCovetedArtifacts()).toEqual([]);

    const owner = session.craft.observationSystem.getActiveOwnerBySword(coveted)!;
    owner.Affiliation = '教会';
    expect(session.tickCovetedArtifacts()).toMatchObject([{ kind: 'Coveted', factionA: '教会' }]);
    expect(session.getFactionPower('教会')).toBe(360);
    owner.Affiliation = '騎士団';
    expect(session.tickCovetedArtifacts()).toEqual([]);
    expect(session.getCovetedRegisteredCount()).toBe(1);
  });

  it('in the family vault troubles nobody', () => {
    const swordId = craft(150);
    sellTo('騎士団', swordId);
    const { observationSystem } = session.craft;
    observationSystem.placeInCustody(observationSystem.getActiveOwnerBySword(swordId)!.RecordID, 'family');
    expect(session.tickCovetedArtifacts()).toEqual([]);
  });
});
