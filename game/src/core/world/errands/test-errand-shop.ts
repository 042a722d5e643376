/*
 * Builds a ready shop for errand tests and offers small helpers to move the day, prepare an
 * adventurer, stock a sword and count a material. The session uses the real game data but takes
 * the dice for errands and deaths from scripts. The helpers write straight into the session's
 * records, past the usual rules, so a test can reach a state without playing up to it.
 */
import {
  ADVENTURER_DATA,
  CUSTOMER_APPEARANCE_DATA,
  GAME_DATA,
  MATERIAL_DATA,
  QUEST_DATA,
  RECIPE_DATA,
} from '../../rules/database/index.ts';
import type { AdventurerId, MaterialId, SwordId } from '../../rules/ids.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { GameSession } from '../../session/game-session.ts';
import type { Sword } from '../../workshop/swords/sword.ts';

/** For tests: a shop that knows iron, silver and wood, with the dice of its errands and of its deaths laid out. */
export function openErrandShop(rolls: { errands?: number[]; deaths?: number[] } = {}): {
  session: GameSession;
  /**
   * Returned so that a test can see how many scripted rolls are left.
   */
  errands: ScriptedRng;
  deaths: ScriptedRng;
} {
  const errands = new ScriptedRng(...(rolls.errands ?? []));
  const deaths = new ScriptedRng(...(rolls.deaths ?? []));
  // Errands and deaths draw from separate scripts, so a roll used by one does not shift the other.
  // The fixed seed keeps the world the same from run to run.
  const session = new GameSession({ worldSeed: 7, requestRng: errands, rng: deaths });
  session.craft.initializeAllSystems({
    recipes: RECIPE_DATA,
    materials: MATERIAL_DATA,
    adventurers: ADVENTURER_DATA,
    quests: QUEST_DATA,
    initialGold: 1000000,
  });
  session.craft.gameDataLoader.loadAllFromJson(GAME_DATA);
  session.customer.initializeCRM({ appearanceDatabase: CUSTOMER_APPEARANCE_DATA });
  session.craft.enableMaterialGating();
  // With gating on, materials have to be discovered first, so the basic ones are made known here.
  for (const materialId of [1, 2, 10]) session.craft.discoverMaterial(materialId);
  // Set by hand because this setup fills the systems one by one; elder commissions, for one, are
  // not offered while it is false.
  session.initialized = true;
  return { session, errands, deaths };
}

/**
 * Only the counter moves. Nothing that normally happens between turns is run, so a test must call
 * the steps it needs, such as expiry, itself.
 */
export function passTurns(session: GameSession, turns: number): void {
  session.craft.currentDay += turns;
}

/** An adventurer whom the shop has met, as strong as need be. */
export function befriend(session: GameSession, adventurerId: AdventurerId, affinity = 80, level = 20): void {
  const adventurer = session.craft.questSystem.getAdventurer(adventurerId)!;
  Object.assign(adventurer, { Level: level, Strength: 60, Luck: 20, Endurance: 20, Status: 'Available' });
  // The affinity is given as a final value but applied as a change, counted from a starting point
  // of 50: asking for 80 adds 30. Calling this twice for one adventurer would add the change
  // twice.
  session.requests.adjustAffinity(adventurerId, affinity - 50);
}

/**
 * Stocks an appraised common sword of quality 80 unless told otherwise. The changes use the field
 * names of the stored sword, such as Quality, not those of the registration call.
 */
export function addSword(session: GameSession, changes: Partial<Sword> = {}): SwordId {
  const swordId = session.craft.craftingSystem.registerCraftedSword({
    recipeId: 1,
    swordName: '試しの剣',
    quality: 80,
    qualityRank: 'A',
    basePrice: 1000,
    finalPrice: 2000,
    currentDay: 1,
    crafterSkill: 1,
    category: '片手剣',
    rarity: 'Common',
    materialGrade: 1,
    appraised: true,
  });
  // The overrides are laid on after registration, so combinations that forging would not give can
  // be set, and values worked out at registration are not worked out again.
  Object.assign(session.craft.craftingSystem.getSword(swordId)!, changes);
  return swordId;
}

export function unitsOf(session: GameSession, materialId: MaterialId): number {
  return session.craft.materialManager.getMaterialQuantity(materialId);
}
