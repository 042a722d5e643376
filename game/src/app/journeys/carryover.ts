/*
 * Builds a new journey from a fresh save and the chosen parts of an earlier one. applyCarryover
 * works on copies of save data and throws on a choice beyond the candidates; createCarryoverGame
 * feeds it a new game's save and restores the result as a running game. startCarryoverJourney
 * wraps both for the save slots, turning an error into null and writing only after the whole state
 * has been built. The carry functions fall into two kinds: some return a checked value, others
 * change the new workshop state in place.
 */
import type { Recipe } from '../../core/rules/database/records.ts';
import { cloneJson, nonNegativeInt } from '../../core/rules/numbers.ts';
import { unpackRows } from '../../core/rules/packed-rows.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import type { SaveData } from '../../core/session/saving/save-data.ts';
import type { SkillTreeState } from '../../core/workshop/mastery/skill-tree.ts';
import type { CraftingFacadeState } from '../../core/workshop/saving/state.ts';
import { ALL_MENUS_OPEN_MARK } from '../../guide/marks.ts';
import { resetPlayLog } from '../play-log.ts';
import type { SaveSlot } from '../saves/keys.ts';
import { restoreGame } from '../saves/restore-game.ts';
import { readSlotGame, saveToSlot } from '../saves/slots.ts';
import {
  type CarryoverCandidates,
  type CarryoverSelection,
  getCarryoverCandidates,
  MASTER_FORGE_LEVEL,
} from './carryover-candidates.ts';
import { createNewGame, type NewGameOptions } from './new-game.ts';

/**
 * The state of a new journey that begins with what was chosen from an earlier one. People, standing and story start
 * anew. Throws on a selection that the source does not offer: the dialog builds none.
 */
export function applyCarryover(fresh: SaveData, source: SaveData, selection: CarryoverSelection): SaveData {
  // Both sides are copied. Later steps put lists of the earlier workshop straight into the new
  // state, which would otherwise share them with the source.
  const state = cloneJson(fresh);
  const { craft } = state;
  const earlier = cloneJson(source.craft);
  const candidates = getCarryoverCandidates(source);

  // Null keeps the fresh journey's gold, while 0 is carried as an empty purse.
  if (selection.gold !== null) craft.playerGold = checkGold(selection.gold, candidates);
  if (selection.forging) {
    craft.playerCraftingSkill = earlier.playerCraftingSkill;
    craft.craftXp = earlier.craftXp ?? 0;
  }
  if (selection.appraisal) {
    craft.appraisalEyeLevel = earlier.appraisalEyeLevel;
    craft.appraisalEyeXp = earlier.appraisalEyeXp;
  }
  // Skills and facilities are written even when nothing was chosen: the results are then an empty
  // tree without points and every facility at its start level.
  state.skillTree = carrySkills(selection, candidates, source);
  craft.facilities = { initialized: true, levels: carryFacilities(selection, candidates) };
  if (selection.masterForge && earlier.masterForgeLevel > 0) {
    // Looks at the levels that the new journey gets, not at those of the source, so the facilities
    // have to be set before this. A source with forge 6 and a choice of 5 is refused.
    const forge = craft.facilities.levels?.find(([id]) => id === 'forge');
    if (forge?.[1] !== MASTER_FORGE_LEVEL) {
      throw new Error('Mythic forge requires the fully expanded forge');
    }
    craft.masterForgeLevel = earlier.masterForgeLevel;
  }
  if (selection.recipes) carryRecipes(craft, earlier);
  if (selection.knowledge) carryKnowledge(craft, earlier);
  if (selection.materials) carryMaterials(craft, earlier);
  carrySwords(craft, earlier, selection, candidates);
  return state;
}

export function createCarryoverGame(
  source: SaveData,
  selection: CarryoverSelection,
  options?: NewGameOptions,
): GameSession {
  // The new game is turned into save data, changed there and loaded again, so that the carried
  // parts enter by the same way as any stored game.
  const game = restoreGame(applyCarryover(createNewGame(options).save(), source, selection));
  // Set on the restored game, because the mark is no part of what applyCarryover builds. With it
  // the skill tree's menu is open from the first day.
  game.setGuideMark(ALL_MENUS_OPEN_MARK);
  return game;
}

/**
 * Starts a journey in the target slot with what was chosen from the source slot, which stays as it is. Null when that
 * fails, or when the source is no longer the one that the player saw.
 */
export function startCarryoverJourney(
  sourceSlot: SaveSlot,
  targetSlot: SaveSlot,
  selection: CarryoverSelection,
  expected?: SaveData,
): GameSession | null {
  // The target is overwritten, so the same slot for both would destroy the source.
  if (sourceSlot === targetSlot) return null;
  const source = readSlotGame(sourceSlot)?.save();
  // Compared as text, so the order of keys counts too. Both sides are expected to come from
  // save().
  if (!source || (expected && JSON.stringify(expected) !== JSON.stringify(source))) return null;
  try {
    const game = createCarryoverGame(source, selection);
    if (!saveToSlot(game, targetSlot)) return null;
    // Only after the save has been written: a failed start leaves the current play log alone.
    resetPlayLog();
    return game;
  } catch (error) {
    console.error('[carryover]', error);
    return null;
  }
}

function checkGold(gold: number, candidates: CarryoverCandidates): number {
  if (!Number.isSafeInteger(gold) || gold < 0 || gold > candidates.gold) {
    throw new Error('Invalid carryover gold');
  }
  return gold;
}

function carrySkills(
  { skills, masteryPoints }: CarryoverSelection,
  candidates: CarryoverCandidates,
  source: SaveData,
): SkillTreeState {
  const chosen = skills.map((id) => {
    const skill = candidates.skills.find((one) => one.id === id);
    // The required skill has to be among the chosen ones; that the source has learned it is not
    // enough. Choosing 'eye2' alone therefore fails, although the source knows it.
    if (!skill || (skill.requires !== null && !skills.includes(skill.requires))) {
      throw new Error('Invalid carryover skills');
    }
    return skill;
  });
  const late = chosen.filter(({ carriedRank }) => carriedRank > 0);
  // Points are carried apart from the skills, and choosing a skill costs none of them. lateRanks
  // is left out when there are none, so that an empty choice gives the same state as a fresh tree.
  return {
    points: masteryPoints ? nonNegativeInt(source.skillTree?.points) : 0,
    unlocked: chosen.filter(({ carriedRank }) => carriedRank === 0).map(({ id }) => id),
    ...(late.length > 0 && {
      lateRanks: Object.fromEntries(late.map(({ id, carriedRank }) => [id, carriedRank])),
    }),
  };
}

function carryFacilities(selection: CarryoverSelection, candidates: CarryoverCandidates): [string, number][] {
  const chosen = new Map(selection.facilities);
  return candidates.facilities.map(({ id, start, level }) => {
    // Any whole level from the start to the source's own will do. With a source at 6, a choice of
    // 5 passes and 7 throws.
    const wanted = chosen.get(id) ?? start;
    if (!Number.isInteger(wanted) || wanted < start || wanted > level) {
      throw new Error('Invalid carryover facility');
    }
    return [id, wanted];
  });
}

function carryRecipes(craft: CraftingFacadeState, earlier: CraftingFacadeState): void {
  // Recipes that the new journey's data does not contain are dropped, so that no unlocked id
  // points to nothing.
  const existing = new Set(unpackRows<Recipe>(craft.recipeManager.recipes).map(({ RecipeID }) => RecipeID));
  const learned = (earlier.recipeManager.unlocked ?? []).filter((id) => existing.has(id));
  // The recipes open at the start stay open beside the learned ones; the discovered ones below are
  // replaced as a whole.
  craft.recipeManager.unlocked = union(craft.recipeManager.unlocked, learned);
  craft.discoveredRecipes = earlier.discoveredRecipes ?? [];
}

function carryKnowledge({ materialKnowledge }: CraftingFacadeState, earlier: CraftingFacadeState): void {
  const learned = earlier.materialKnowledge;
  // If either side has no record of material knowledge, the fresh state stays as it is.
  if (!learned || !materialKnowledge) return;
  // Before materials had to be discovered, every one of them was known.
  const all = learned.gated ? [] : earlier.materialManager.materials.map(({ MaterialID }) => MaterialID);
  materialKnowledge.knowledge = learned.knowledge;
  materialKnowledge.known = union(materialKnowledge.known, learned.known, all);
  // An older source has had all its materials written into the known list above, so discovery can
  // be switched on without losing any.
  materialKnowledge.gated = true;
}

function carryMaterials(craft: CraftingFacadeState, earlier: CraftingFacadeState): void {
  const { inventory } = earlier.materialManager;
  craft.materialManager.inventory = inventory;
  if (!craft.materialKnowledge) return;
  // Materials may be carried without the knowledge of them. What lies in stock is then marked as
  // known; an entry with quantity 0 reveals nothing.
  const held = inventory.filter(({ Quantity }) => Quantity > 0).map(({ MaterialID }) => MaterialID);
  craft.materialKnowledge.known = union(craft.materialKnowledge.known, held);
}

function carrySwords(
  craft: CraftingFacadeState,
  earlier: CraftingFacadeState,
  selection: CarryoverSelection,
  candidates: CarryoverCandidates,
): void {
  const chosen = new Set(selection.swords);
  const swords = candidates.swords.filter(({ SwordID }) => chosen.has(SwordID));
  // The set removes repeated ids, so a smaller count means that some chosen sword is not on offer.
  // Choosing the sold sword 2 finds 0 of 1 and throws.
  if (swords.length !== chosen.size) throw new Error('Invalid carryover sword');

  craft.craftingSystem.craftedSwords = cloneJson(swords);
  // Swords keep their ids, so the counter has to start above the highest one: 1, 3 and 4 give 5,
  // and no swords give 1.
  craft.craftingSystem.nextSwordID = Math.max(1, ...selection.swords.map((id) => id + 1));
  craft.customPrices = earlier.customPrices.filter(([id]) => chosen.has(id));
  craft.legendarySwordIds = earlier.legendarySwordIds.filter((id) => chosen.has(id));

  // A map, so that the loop below replaces the status of a sword that hung in the gallery instead
  // of adding a second entry for it.
  const forSale = new Map(earlier.forSaleStatus.filter(([id]) => chosen.has(id)));
  // What hung in the collection does not stand in the shop by surprise.
  for (const { SwordID } of earlier.gallerySlots) if (chosen.has(SwordID)) forSale.set(SwordID, false);
  craft.forSaleStatus = [...forSale];
}

function union<T>(...lists: (readonly T[] | undefined)[]): T[] {
  // Keeps the order of first appearance and drops repeats. A missing list counts as an empty one.
  return [...new Set(lists.flatMap((list) => list ?? []))];
}
