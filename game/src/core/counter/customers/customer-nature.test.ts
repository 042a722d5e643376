import { describe, expect, it } from 'vitest';
import {
  ADVENTURER_DATA,
  CUSTOMER_APPEARANCE_DATA,
  GAME_DATA,
  MATERIAL_DATA,
  QUEST_DATA,
  RECIPE_DATA,
} from '../../rules/database/index.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { GameSession, type GameSessionOptions } from '../../session/game-session.ts';
import { stockTestSword } from '../../workshop/test-workshop.ts';

function openShop(options: GameSessionOptions = {}): GameSession {
  const session = new GameSession({ worldSeed: 5, ...options });
  session.craft.initializeAllSystems({
    recipes: RECIPE_DATA,
    materials: MATERIAL_DATA,
    adventurers: ADVENTURER_DATA,
    quests: QUEST_DATA,
  });
  session.craft.gameDataLoader.loadAllFromJson(GAME_DATA);
  session.customer.initializeCRM({ appearanceDatabase: CUSTOMER_APPEARANCE_DATA });
  return session;
}

describe('a nature', () => {
  it('is rolled once, in an order that replays', () => {
    const natureRng = new ScriptedRng(0, 8, 3, 10, 360, 0, 0, 54, 1, 500);
    const session = openShop({ natureRng });
    const id = session.customer.addNewCustomer('ガレス');
    const nature = session.getCustomerNature(id);
    expect(nature).toEqual({
      ambition: 10,
      ethics: 95,
      trust: 50,
      swordCompatibility: 50,
      lifespanDays: 360,
      nickname: GAME_DATA.CustomerDatabase.Nicknames[0],
      affiliation: GAME_DATA.CustomerDatabase.Affiliation[0],
      desiredCategory: expect.any(String),
      means: expect.any(Number),
      purse: session.customerPurseTarget(id, nature),
    });
    expect(session.getCustomerNature(id)).toBe(nature);
    expect(natureRng.left).toBe(0);
  });

  it('is fixed for a unique customer, who spends the draws of the traits all the same', () => {
    const natureRng = new ScriptedRng(0, 0, 0, 0);
    const session = openShop({ natureRng });
    const definition = session.customer.getUniqueCustomerDefinition(1003)!;
    session.customer.generateUniqueCustomer(1003);
    expect(session.getCustomerNature(1003)).toMatchObject({
      ambition: definition.Ambition,
      trust: definition.Trust,
      lifespanDays: definition.LifespanDays,
      desiredCategory: definition.DesiredCategory,
    });
    expect(natureRng.left).toBe(0);
  });

  it('shows by the eye what it is, and by trust what it owns', () => {
    const session = openShop();
    const id = session.customer.addNewCustomer('ガレス');
    session.craft.appraisalEyeLevel = 3;
    const { ambition, ethics } = session.getCustomerNature(id);
    const stranger = session.getVisibleCustomerNature(id);
    expect(stranger).toMatchObject({ ambition, ethics, swordCompatibilityBand: expect.any(String) });
    expect(Object.keys(stranger)).not.toContain('lifespanBand');
    expect(Object.keys(stranger)).not.toContain('purseBand');
    session.conversation.advanceDisclosure(id, 3);
    expect(session.getVisibleCustomerNature(id).purse).toBe(session.getCustomerPurse(id));
  });
});

describe('a purse', () => {
  it('earns each turn up to three times its target, and keeps what it holds beyond', () => {
    const session = openShop();
    const id = session.customer.addNewCustomer('ガレス');
    const nature = session.getCustomerNature(id);
    const target = session.customerPurseTarget(id, nature);
    nature.purse = target;
    session.tickCustomerPurses();
    expect(nature.purse).toBe(target + Math.round(target * 0.06));
    for (let turn = 0; turn < 50; turn++) session.tickCustomerPurses();
    expect(nature.purse).toBe(target * 3);
    nature.purse = target * 4;
    session.tickCustomerPurses();
    expect(nature.purse).toBe(target * 4);
  });

  it('grows with the career of an adventurer', () => {
    const session = openShop();
    const adventurerId = session.craft.questSystem.addAdventurer('A', 25);
    const adventurer = session.craft.questSystem.getAdventurer(adventurerId)!;
    Object.assign(adventurer, { Rank: 'Master', Fame: 100 });
    const customerId = 900000 + adventurerId;
    const nature = session.getCustomerNature(customerId);
    expect([nature.means, session.customerPurseTarget(customerId, nature)]).toEqual([100, 9000000]);
  });
});

describe('a sword’s past', () => {
  it('knows no owners of a blade that was only reforged', () => {
    const session = openShop();
    const swordId = stockTestSword(session.craft, { InheritanceCount: 2, ReforgeCount: 2 }).SwordID;
    expect(session.getSwordProvenance(swordId)).toMatchObject({
      lostOwners: 0,
      neverLeft: true,
      entries: [],
    });
  });

  it('counts hands without a record before those with one', () => {
    const session = openShop();
    const swordId = stockTestSword(session.craft, { InheritanceCount: 3 }).SwordID;
    session.craft.appraisalEyeLevel = 3;
    session.craft.observationSystem.registerSale({
      ownerName: 'ガレス',
      customerId: 4,
      swordId,
      salePrice: 100,
      swordQuality: 50,
      lifespanDays: 100,
      soldDay: 7,
    });
    expect(session.getSwordProvenance(swordId)).toMatchObject({
      knownOwners: 1,
      lostOwners: 2,
      neverLeft: false,
      entries: [{ order: 3, ownerName: 'ガレス', outcome: 'Active' }],
    });
  });
});
