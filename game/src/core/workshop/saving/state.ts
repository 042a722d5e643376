/*
 * Turns a running workshop into plain data for a save, and a saved state back into a running
 * workshop. On the way out, toState gathers the facade's own fields and asks its parts for theirs.
 * On the way in, loadState completes what an older save lacks, sets the facade's fields through
 * three helpers, then loads the remaining parts with repairs in between, in an order that those
 * repairs depend on. Copying helpers keep the rows of a state apart from those of the game, so
 * that changing one does not change the other.
 */
import type { ObservationState } from '../../lives/owners/observation-system.ts';
import type { ObservationEvent } from '../../lives/owners/owner-record.ts';
import type { RecipeId, SwordId, Turn } from '../../rules/ids.ts';
import { cloneJson } from '../../rules/numbers.ts';
import { type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';
import { restoreRngState, rngStateOf } from '../../rules/random.ts';
import type { PersonLinkState } from '../../world/adventurers/person-links.ts';
import type { QuestSystemState } from '../../world/adventurers/quest-system.ts';
import type { QualitySystemState } from '../appraisal/quality-system.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { FacilitySystemState } from '../facilities/facility-system.ts';
import type { MagicStoneState } from '../forging/magic-stones.ts';
import type { MaterialKnowledgeState } from '../materials/material-knowledge.ts';
import type { MaterialManagerState } from '../materials/material-manager.ts';
import type { RecipeManagerState } from '../materials/recipe-manager.ts';
import type {
  CustomerBehavior,
  DiscoveredRecipe,
  DisplaySlot,
  FactionEvent,
  ForgeJob,
  GallerySlot,
  LegendBirth,
  MaterialDelivery,
  MaterialOrder,
  MemorialEntry,
  PendingSupply,
  RecipeHistoryEntry,
  SwordOrder,
  WorldFigure,
} from '../records.ts';
import type { CraftingSystemState } from '../swords/crafting-system.ts';
import {
  completeForgeJobs,
  completeMaterials,
  completeWorkshopState,
  dropBookSignatures,
  type OlderWorkshopState,
  repairSwordPlaces,
  restoreFixedSkills,
} from './repairs.ts';

/** The letters RARI. Every world starts the rarity stream here; a save then carries its state on. */
export const RARITY_STREAM_SEED = 1380012617;

/** Everything about the workshop that a save holds. Balance tables and the game database's texts are not in it. */
export interface CraftingFacadeState {
  /**
   * Optional here means that even a completed state may lack it: completeWorkshopState has no
   * default for it, and the part's own load method is then given undefined.
   */
  magicStones?: MagicStoneState;
  currentDay: Turn;
  playerGold: number;
  playerCraftingSkill: number;
  initialized: boolean;
  reputationScore: number;
  infamyScore: number;
  appraisalEyeLevel: number;
  appraisalEyeXp: number;
  inheritanceGrowth: number;
  craftXp: number;
  /**
   * toState writes packed rows. A plain list is accepted as well, and is what
   * completeWorkshopState fills in when the field is missing.
   */
  discoveredRecipes: PackedRows | DiscoveredRecipe[];
  materialKnowledge?: MaterialKnowledgeState;
  /**
   * An index into RARITY_ORDER. A save without it gets the last index, and a missing
   * merchantPromisedRank takes the same value as this one.
   */
  merchantRarityRank: number;
  merchantPromisedRank: number;
  pendingSupply: PendingSupply[];
  lastSupplyArrivalDay: Turn;
  supplyLines: string[];
  facilities?: FacilitySystemState;
  recipeHistory: RecipeHistoryEntry[];
  displaySlots: DisplaySlot[];
  maxDisplaySlots: number;
  /**
   * Pairs, because JSON would turn a Map into an empty object; loadTrade builds the Map again.
   */
  slotPositions: [number, { x: number; y: number }][];
  currentBehavior: CustomerBehavior | null;
  customPrices: [SwordId, number][];
  forSaleStatus: [SwordId, boolean][];
  forgeJobs: ForgeJob[];
  nextForgeJobId: number;
  maxConcurrentForges: number;
  gallerySlots: GallerySlot[];
  pendingObservationEvents: ObservationEvent[];
  materialOrders: MaterialOrder[];
  nextMaterialOrderId: number;
  marketInvestmentLevel: number;
  masterForgeLevel: number;
  forgeCondition: number;
  pendingMaterialDeliveries: MaterialDelivery[];
  pendingRecipeUnlocks: RecipeId[];
  pendingLegendBirths: LegendBirth[];
  /** Those still open; in older saves all of them. */
  orders: SwordOrder[];
  closedOrders?: PackedRows;
  nextOrderId: number;
  factionStanding: [string, number][];
  factionEvents: PackedRows | FactionEvent[];
  casualtyTotal: number;
  memorial: PackedRows | MemorialEntry[];
  worldFigures: PackedRows | WorldFigure[];
  legendarySwordIds: SwordId[];
  /** The state of the rarity stream. */
  varianceRng?: number;
  recipeManager: RecipeManagerState;
  materialManager: MaterialManagerState;
  qualitySystem: QualitySystemState;
  craftingSystem: CraftingSystemState;
  questSystem: QuestSystemState;
  personLinkManager: PersonLinkState;
  observationSystem: ObservationState;
}

/**
 * A new field needs a line in toState and another in one of the loaders. The type checker notices
 * when toState leaves out a required field, but not when a loader does. A field that existing
 * saves lack also needs a default in additions(), or has to be optional.
 */
export const stateOperations = {
  // The crafting system is told through a callback which swords have an active owner, so that it
  // can keep those out of its packed rows.
  toState(this: CraftingFacade): CraftingFacadeState {
    const orders = [...this.orders.values()];
    // When this is undefined, the spread in the object below adds no key at all, and a later load
    // starts the stream at RARITY_STREAM_SEED.
    const varianceRng = rngStateOf(this.varianceRng);
    return {
      magicStones: this.magicStones.toState(),
      currentDay: this.currentDay,
      playerGold: this.playerGold,
      playerCraftingSkill: this.playerCraftingSkill,
      initialized: this.initialized,
      reputationScore: this.reputationScore,
      infamyScore: this.infamyScore,
      appraisalEyeLevel: this.appraisalEyeLevel,
      appraisalEyeXp: this.appraisalEyeXp,
      inheritanceGrowth: this.inheritanceGrowth,
      craftXp: this.craftXp,
      discoveredRecipes: packRows([...this.discoveredRecipes.values()]),
      materialKnowledge: this.materialKnowledge.toState(),
      merchantRarityRank: this.merchantRarityRank,
      merchantPromisedRank: this.merchantPromisedRank,
      pendingSupply: copyRows(this.pendingSupply),
      lastSupplyArrivalDay: this.lastSupplyArrivalDay,
      supplyLines: [...this.supplyLines],
      facilities: this.facilities.toState(),
      recipeHistory: cloneJson([...this.recipeHistory.values()]),
      displaySlots: copyRows(this.displaySlots.values()),
      maxDisplaySlots: this.maxDisplaySlots,
      slotPositions: cloneJson([...this.slotPositions]),
      currentBehavior: this.currentBehavior && { ...this.currentBehavior },
      customPrices: [...this.customPrices],
      forSaleStatus: [...this.forSaleStatus],
      forgeJobs: cloneJson([...this.forgeJobs.values()]),
      nextForgeJobId: this.nextForgeJobId,
      maxConcurrentForges: this.maxConcurrentForges,
      gallerySlots: copyRows(this.gallerySlots.values()),
      pendingObservationEvents: copyRows(this.pendingObservationEvents),
      materialOrders: copyRows(this.materialOrders.values()),
      nextMaterialOrderId: this.nextMaterialOrderId,
      marketInvestmentLevel: this.marketInvestmentLevel,
      masterForgeLevel: this.masterForgeLevel,
      forgeCondition: this.forgeCondition,
      pendingMaterialDeliveries: copyRows(this.pendingMaterialDeliveries),
      pendingRecipeUnlocks: [...this.pendingRecipeUnlocks],
      pendingLegendBirths: copyRows(this.pendingLegendBirths),
      orders: copyRows(orders.filter((order) => order.Status === 'Open')),
      closedOrders: packRows(orders.filter((order) => order.Status !== 'Open')),
      nextOrderId: this.nextOrderId,
      factionStanding: [...this.factionStanding],
      factionEvents: packRows(this.factionEvents),
      casualtyTotal: this.casualtyTotal,
      memorial: packRows(this.memorial),
      worldFigures: packRows(this.worldFigures),
      legendarySwordIds: [...this.legendarySwordIds],
      ...(varianceRng !== undefined && { varianceRng }),
      recipeManager: this.recipeManager.toState(),
      materialManager: this.materialManager.toState(),
      qualitySystem: this.qualitySystem.toState(),
      craftingSystem: this.craftingSystem.toState(
        (swordId) => this.observationSystem.getActiveOwnerBySword(swordId) !== null,
      ),
      questSystem: this.questSystem.toState(),
      personLinkManager: this.personLinkManager.toState(),
      observationSystem: this.observationSystem.toState(),
    };
  },

  loadState(this: CraftingFacade, saved: OlderWorkshopState): void {
    const state = completeWorkshopState(saved);
    loadSmith(this, state);
    loadTrade(this, state);
    loadForge(this, state);
    this.recipeManager.loadState(state.recipeManager);
    // Both job repairs look up recipes, so the book has to be loaded by now. Earlier, they would
    // consult whatever recipes the facade held before, and a job that lacks its difficulty and
    // whose recipe is not found gets 1.
    completeForgeJobs(this);
    dropBookSignatures(this);
    this.materialManager.loadState({
      ...state.materialManager,
      materials: completeMaterials(state.materialManager.materials),
    });
    this.qualitySystem.loadState(state.qualitySystem);
    this.craftingSystem.loadState(state.craftingSystem);
    // Needs the recipes as well as the swords: a sword with no fixed skill of its own takes that
    // of its recipe.
    restoreFixedSkills(this);
    // Has to follow the swords. Before they are loaded, getSword would not find the saved ones in
    // a new facade, and the repair would empty their slots as if the blades were gone.
    repairSwordPlaces(this);
    this.questSystem.loadState(state.questSystem);
    this.personLinkManager.loadState(state.personLinkManager);
    this.observationSystem.loadState(state.observationSystem);
    // Last, when the facility levels from loadForge are in place and no further load can overwrite
    // the effects.
    this.applyFacilityEffects();
  },
};

function loadSmith(workshop: CraftingFacade, state: CraftingFacadeState): void {
  workshop.currentDay = state.currentDay;
  workshop.playerGold = state.playerGold;
  workshop.playerCraftingSkill = state.playerCraftingSkill;
  workshop.initialized = state.initialized;
  workshop.appraisalEyeLevel = state.appraisalEyeLevel;
  workshop.appraisalEyeXp = state.appraisalEyeXp;
  workshop.inheritanceGrowth = state.inheritanceGrowth;
  workshop.craftXp = state.craftXp;

  workshop.reputationScore = state.reputationScore;
  workshop.infamyScore = state.infamyScore;
  workshop.factionStanding = new Map(state.factionStanding);
  workshop.factionEvents = unpackRows(state.factionEvents);
  workshop.casualtyTotal = state.casualtyTotal;
  workshop.memorial = unpackRows(state.memorial);
  workshop.worldFigures = unpackRows(state.worldFigures);
  workshop.legendarySwordIds = new Set(state.legendarySwordIds);
  workshop.pendingObservationEvents = copyRows(state.pendingObservationEvents);
  workshop.pendingLegendBirths = copyRows(state.pendingLegendBirths);
  // With orders 1 and 3 closed and 2 open, the joined list reads 2, 1, 3. Sorting by number
  // restores 1, 2, 3, and the Map keeps that order. The spread makes a new array, so the sort
  // leaves state.orders as it was.
  const orders = [...state.orders, ...unpackRows<SwordOrder>(state.closedOrders)];
  workshop.orders = mapBy(
    orders.sort((a, b) => a.OrderID - b.OrderID),
    (order) => order.OrderID,
  );
  workshop.nextOrderId = state.nextOrderId;
}

function loadTrade(workshop: CraftingFacade, state: CraftingFacadeState): void {
  workshop.materialKnowledge.loadState(state.materialKnowledge);
  workshop.merchantRarityRank = state.merchantRarityRank;
  workshop.merchantPromisedRank = state.merchantPromisedRank;
  workshop.pendingSupply = copyRows(state.pendingSupply);
  workshop.lastSupplyArrivalDay = state.lastSupplyArrivalDay;
  workshop.supplyLines = new Set(state.supplyLines);
  workshop.materialOrders = mapBy(state.materialOrders, (order) => order.orderId);
  workshop.nextMaterialOrderId = state.nextMaterialOrderId;
  workshop.marketInvestmentLevel = state.marketInvestmentLevel;
  workshop.pendingMaterialDeliveries = copyRows(state.pendingMaterialDeliveries);

  workshop.displaySlots = mapBy(state.displaySlots, (slot) => slot.SlotID);
  workshop.maxDisplaySlots = state.maxDisplaySlots;
  // The points inside the pairs are objects, so a new Map alone would still share them with the
  // state.
  workshop.slotPositions = new Map(cloneJson(state.slotPositions));
  workshop.currentBehavior = state.currentBehavior && { ...state.currentBehavior };
  workshop.gallerySlots = mapBy(state.gallerySlots, (slot) => slot.SlotID);
  // Not in the state, so it is taken from the saved places. Empty ones are rows too: three places
  // with one sword give 3.
  workshop.maxGallerySlots = workshop.gallerySlots.size;
  workshop.customPrices = new Map(state.customPrices);
  workshop.forSaleStatus = new Map(state.forSaleStatus);
}

function loadForge(workshop: CraftingFacade, state: CraftingFacadeState): void {
  workshop.magicStones.load(state.magicStones);
  workshop.facilities.loadState(state.facilities);
  // Jobs hold lists of objects, and mapBy copies just the outer row. Without the deep copy,
  // completeForgeJobs would write missing skills into the caller's state.
  workshop.forgeJobs = mapBy(cloneJson(state.forgeJobs), (job) => job.jobId);
  workshop.nextForgeJobId = state.nextForgeJobId;
  workshop.maxConcurrentForges = state.maxConcurrentForges;
  workshop.forgeCondition = state.forgeCondition;
  workshop.masterForgeLevel = state.masterForgeLevel;
  // Has to follow the line that sets the level, or it would work from the level the facade had
  // before.
  workshop.applyMasterForgeEffect();
  workshop.discoveredRecipes = mapBy(
    unpackRows<DiscoveredRecipe>(state.discoveredRecipes),
    (recipe) => recipe.Signature,
  );
  // Cloned deep because an entry carries its own list of sword numbers.
  workshop.recipeHistory = mapBy(cloneJson(state.recipeHistory), (entry) => entry.RecipeID);
  workshop.pendingRecipeUnlocks = [...state.pendingRecipeUnlocks];
  restoreRngState(workshop.varianceRng, state.varianceRng, RARITY_STREAM_SEED);
}

/**
 * One layer deep, which does for flat rows. Rows with lists inside, such as forge jobs, go through
 * cloneJson instead.
 */
function copyRows<T extends object>(rows: Iterable<T>): T[] {
  return Array.from(rows, (row) => ({ ...row }));
}

/** Of copies: a state that was loaded twice must not tie two games together. */
function mapBy<K, T extends object>(rows: readonly T[], keyOf: (row: T) => K): Map<K, T> {
  // If two rows share a key, the later one wins.
  return new Map(rows.map((row) => [keyOf(row), { ...row }]));
}
