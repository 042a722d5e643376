/*
 * Holds the state that the workshop's operations share and wires its subsystems together. The
 * constructor takes each replaceable part from the options or builds a default, then connects the
 * parts with listeners and lookups. The operations are copied onto the prototype when the module
 * loads, and they read and write these fields through `this`. Order matters in the constructor:
 * the random source must exist before the systems that receive it, and the quality system before
 * the appraisal system.
 */
import { ObservationSystem } from '../lives/owners/observation-system.ts';
import type { ObservationEvent } from '../lives/owners/owner-record.ts';
import { copyBalance } from '../rules/balance/balance-table.ts';
import {
  DEFAULT_FACTION_FAVOR,
  DEFAULT_FACTION_TIERS,
  DEFAULT_RIVALRY_BALANCE,
} from '../rules/balance/factions.ts';
import {
  DEFAULT_CRAFT_XP_BALANCE,
  DEFAULT_FORGE_TEND_BALANCE,
  DEFAULT_LEGEND_BALANCE,
  DEFAULT_RARITY_VARIANCE_BALANCE,
  DEFAULT_RECIPE_UNLOCK_BALANCE,
  DEFAULT_REFORGE_BALANCE,
} from '../rules/balance/forging.ts';
import { DEFAULT_APPRAISAL_EYE_XP, DEFAULT_NATURE_DISCLOSURE } from '../rules/balance/insight.ts';
import type { ObservationConfig } from '../rules/balance/lives.ts';
import {
  DEFAULT_MARKET_INVESTMENT_BALANCE,
  DEFAULT_MATERIAL_ORDER_BALANCE,
  DEFAULT_MERCHANT_TIER_REQUIREMENTS,
  DEFAULT_SUPPLY_QUEUE_BALANCE,
} from '../rules/balance/market.ts';
import {
  DEFAULT_FORGE_EFFORT_BALANCE,
  DEFAULT_FORGE_MAINTENANCE_BALANCE,
  DEFAULT_MASTER_FORGE_BALANCE,
} from '../rules/balance/workshop.ts';
import type { AdventurerId, RecipeId, SwordId, Turn } from '../rules/ids.ts';
import { type Rng, SeededRng, SystemRng } from '../rules/random.ts';
import { PersonLinkManager } from '../world/adventurers/person-links.ts';
import { QuestSystem } from '../world/adventurers/quest-system.ts';
import { AppraisalSystem } from './appraisal/appraisal-system.ts';
import { QualitySystem } from './appraisal/quality-system.ts';
import { SkillEffectTable } from './appraisal/skill-effects.ts';
import { FacilitySystem } from './facilities/facility-system.ts';
import { MagicStoneSystem } from './forging/magic-stones.ts';
import { GameDataLoader } from './game-data-loader.ts';
import { DEFAULT_MASTERY_BUNDLE } from './mastery/skill-tree.ts';
import { CombinationSynthesizer } from './materials/combination-synthesizer.ts';
import { MaterialKnowledgeSystem } from './materials/material-knowledge.ts';
import { MaterialManager } from './materials/material-manager.ts';
import { RecipeManager } from './materials/recipe-manager.ts';
import type {
  CustomerBehavior,
  DeferredDelivery,
  DiscoveredRecipe,
  DisplaySlot,
  FactionEvent,
  ForgeJob,
  GallerySlot,
  LegendBirth,
  MaterialDelivery,
  MaterialOrder,
  MemorialEntry,
  OutcomeEffect,
  PendingSupply,
  RecipeHistoryEntry,
  SwordOrder,
  WorldFigure,
} from './records.ts';
import { RARITY_STREAM_SEED } from './saving/state.ts';
import { CraftingSystem } from './swords/crafting-system.ts';
import { workshopOperations } from './workshop-operations.ts';

/**
 * A part passed in is used as it is: `rng` does not reach a supplied quality, quest, appraisal or
 * observation system, and `observationConfig` counts only when no `observationSystem` is given.
 */
export interface CraftingFacadeOptions {
  rng?: Rng;
  varianceRng?: Rng;
  recipeManager?: RecipeManager;
  materialManager?: MaterialManager;
  qualitySystem?: QualitySystem;
  craftingSystem?: CraftingSystem;
  questSystem?: QuestSystem;
  personLinkManager?: PersonLinkManager;
  appraisalSystem?: AppraisalSystem;
  skillEffects?: SkillEffectTable;
  observationSystem?: ObservationSystem;
  observationConfig?: ObservationConfig;
  gameDataLoader?: GameDataLoader;
  maxConcurrentForges?: number;
  forgeDaysForDifficulty?: (difficulty: number) => number;
  inheritanceGrowth?: number;
}

/**
 * Shares its name with the class, so TypeScript merges the two and accepts calls such as
 * `workshop.upgradeForge()`. The interface adds no code of its own; the `Object.assign` at the end
 * supplies the methods at run time, so the two must name the same object.
 */
export interface CraftingFacade extends Readonly<typeof workshopOperations> {}

/**
 * The workshop: gold, skill and everything made of steel. Rules live in the parts it owns and in the topic files of
 * its operations; this class holds the state that they share.
 */
export class CraftingFacade {
  /**
   * These four have no option, so every workshop builds its own.
   */
  readonly combination = new CombinationSynthesizer();
  readonly materialKnowledge = new MaterialKnowledgeSystem();
  readonly facilities = new FacilitySystem();
  readonly magicStones = new MagicStoneSystem();
  readonly recipeManager: RecipeManager;
  readonly materialManager: MaterialManager;
  readonly qualitySystem: QualitySystem;
  readonly craftingSystem: CraftingSystem;
  readonly questSystem: QuestSystem;
  readonly personLinkManager: PersonLinkManager;
  readonly appraisalSystem: AppraisalSystem;
  readonly skillEffects: SkillEffectTable;
  readonly observationSystem: ObservationSystem;
  readonly gameDataLoader: GameDataLoader;
  readonly rng: Rng;
  readonly varianceRng: Rng;

  /** Moves in step with the session's calendar. */
  currentDay: Turn = 1;
  /**
   * Enough for one extra forge without facilities: the first costs 5000, and the 5000 left do not
   * cover the 10000 for the next.
   */
  playerGold = 10000;
  playerCraftingSkill = 1;
  craftXp = 0;
  initialized = false;
  /**
   * Forge purchases clear this first and fill it when they refuse. `upgradeFacility` clears it
   * too, but reports its own refusal only in the result it returns.
   */
  lastError = '';

  reputationScore = 0;
  infamyScore = 0;
  factionStanding = new Map<string, number>();
  factionEvents: FactionEvent[] = [];
  casualtyTotal = 0;
  memorial: MemorialEntry[] = [];
  worldFigures: WorldFigure[] = [];
  orders = new Map<number, SwordOrder>();
  nextOrderId = 1;

  appraisalEyeLevel = 1;
  /** The experience gathered; the table of what each level asks is `appraisalEyeXp_`. */
  appraisalEyeXp = 0;
  /**
   * Stands unless the constructor gets an option for it.
   */
  inheritanceGrowth = 3;
  /**
   * A copy, so that changing a bonus here leaves the shared default alone. A new
   * `materialCapacityBonus` reaches the store only with the next `applyFacilityEffects`.
   */
  mastery = { ...DEFAULT_MASTERY_BUNDLE };
  mutationChance = 15;
  readonly mutationSkillPool = ['業火', '絶氷', '雷光', '吸命', '聖別', '魔導増幅'];
  readonly forgeUpgradeBaseCost = 5000;

  /**
   * Has two sources: without facilities `upgradeForge` adds one at a time, but once they are
   * initialized `applyFacilityEffects` overwrites the number from the forge's level.
   */
  maxConcurrentForges: number;
  readonly forgeDaysForDifficulty: (difficulty: number) => number;
  forgeJobs = new Map<number, ForgeJob>();
  nextForgeJobId = 1;
  forgeCondition: number;
  /** Keyed by combination signature. */
  discoveredRecipes = new Map<string, DiscoveredRecipe>();
  recipeHistory = new Map<RecipeId, RecipeHistoryEntry>();
  /** Swords whose craft revealed their recipe. */
  recipeBirths = new Set<SwordId>();
  legendarySwordIds = new Set<SwordId>();

  /** The label under which arriving materials become known. */
  materialReceiptSource = 'handled';
  materialOrders = new Map<number, MaterialOrder>();
  nextMaterialOrderId = 1;
  materialOrderCancelForfeitRatio = 0.2;
  lastCancelForfeit = 0;
  marketInvestmentLevel = 0;
  merchantRarityRank = -1;
  merchantPromisedRank = -1;
  supplyLines = new Set<string>();
  pendingSupply: PendingSupply[] = [];
  lastSupplyArrivalDay: Turn = 0;
  /**
   * The appraisal system holds a bonus derived from this level, so a direct assignment must be
   * followed by `applyMasterForgeEffect`.
   */
  masterForgeLevel = 0;
  /**
   * This and the next field are derived: `applyFacilityEffects` overwrites them, so a value set by
   * hand does not last. Infinity stands for no cap.
   */
  facilityDisplayCap = Number.POSITIVE_INFINITY;
  facilityAppraiseBonus = 0;

  displaySlots = new Map<number, DisplaySlot>();
  maxDisplaySlots = 5;
  slotPositions = new Map<number, { x: number; y: number }>();
  currentBehavior: CustomerBehavior | null = null;
  gallerySlots = new Map<number, GallerySlot>();
  maxGallerySlots = 6;
  customPrices = new Map<SwordId, number>();
  forSaleStatus = new Map<SwordId, boolean>();

  /** An adventurer goes on one immediate quest a turn. */
  immediateQuestDayByAdventurer = new Map<AdventurerId, Turn>();

  pendingObservationEvents: ObservationEvent[] = [];
  pendingOutcomeEffects: OutcomeEffect[] = [];
  pendingMaterialDeliveries: MaterialDelivery[] = [];
  pendingDeferredDeliveries: DeferredDelivery[] = [];
  pendingRecipeUnlocks: RecipeId[] = [];
  pendingLegendBirths: LegendBirth[] = [];

  /** Both are set by the session, which knows what is promised and what was buried. */
  swordReservationCheck: ((swordId: SwordId) => boolean) | null = null;

  /**
   * A spread copies the top level only; `rarityDays` is copied separately because it would
   * otherwise stay shared with the default table.
   */
  materialOrderBalance = {
    ...DEFAULT_MATERIAL_ORDER_BALANCE,
    rarityDays: { ...DEFAULT_MATERIAL_ORDER_BALANCE.rarityDays },
  };
  /**
   * Each tier gets its own copy, since a new array alone would still hold the default's tier
   * objects.
   */
  marketInvestmentBalance = {
    ...DEFAULT_MARKET_INVESTMENT_BALANCE,
    tiers: DEFAULT_MARKET_INVESTMENT_BALANCE.tiers.map((tier) => ({ ...tier })),
  };
  /**
   * This is the default object itself, not a copy: replace it as a whole rather than editing it in
   * place.
   */
  merchantTierRequirements = DEFAULT_MERCHANT_TIER_REQUIREMENTS;
  supplyQueueBalance = copyBalance(DEFAULT_SUPPLY_QUEUE_BALANCE);
  masterForgeBalance = copyBalance(DEFAULT_MASTER_FORGE_BALANCE);
  forgeMaintenanceBalance = copyBalance(DEFAULT_FORGE_MAINTENANCE_BALANCE);
  forgeEffortBalance = copyBalance(DEFAULT_FORGE_EFFORT_BALANCE);
  forgeTendBalance = copyBalance(DEFAULT_FORGE_TEND_BALANCE);
  craftXpBalance = copyBalance(DEFAULT_CRAFT_XP_BALANCE);
  legendBalance = copyBalance(DEFAULT_LEGEND_BALANCE);
  reforgeBalance = copyBalance(DEFAULT_REFORGE_BALANCE);
  rarityVarianceBalance = copyBalance(DEFAULT_RARITY_VARIANCE_BALANCE);
  recipeUnlockBalance = copyBalance(DEFAULT_RECIPE_UNLOCK_BALANCE);
  rivalryBalance = copyBalance(DEFAULT_RIVALRY_BALANCE);
  /**
   * Copied tier by tier for the same reason as the investment tiers above.
   */
  factionTiers = DEFAULT_FACTION_TIERS.map((tier) => ({ ...tier }));
  factionFavor = copyBalance(DEFAULT_FACTION_FAVOR);
  /**
   * `readonly` bars reassignment of these two but makes no copy; both still refer to the shared
   * defaults.
   */
  readonly appraisalEyeXp_ = DEFAULT_APPRAISAL_EYE_XP;
  readonly natureDisclosure = DEFAULT_NATURE_DISCLOSURE;

  constructor(options: CraftingFacadeOptions = {}) {
    // Field initializers have already run, so the balance is there to read. A new workshop starts
    // with its forge at full condition.
    this.forgeCondition = this.forgeMaintenanceBalance.maxCondition;
    // The systems built below receive this same instance and so share one sequence of random
    // numbers.
    this.rng = options.rng ?? new SystemRng();
    // By default a generator of its own with a fixed seed, so that draws from `rng` do not shift
    // this sequence, and each new workshop starts it at the same point.
    this.varianceRng = options.varianceRng ?? new SeededRng(RARITY_STREAM_SEED);
    this.recipeManager = options.recipeManager ?? new RecipeManager();
    this.materialManager = options.materialManager ?? new MaterialManager();
    // The arrow function reads `materialReceiptSource` at each receipt, so a changed label takes
    // effect without registering the listener again.
    this.materialManager.setReceivedListener((id) => this.discoverMaterial(id, this.materialReceiptSource));
    this.qualitySystem = options.qualitySystem ?? new QualitySystem(this.rng);
    this.craftingSystem = options.craftingSystem ?? new CraftingSystem();
    this.questSystem = options.questSystem ?? new QuestSystem(this.rng);
    this.personLinkManager = options.personLinkManager ?? new PersonLinkManager();
    // Needs the quality system assigned above; moved before it, this would pass undefined.
    this.appraisalSystem = options.appraisalSystem ?? new AppraisalSystem(this.qualitySystem, this.rng);
    this.skillEffects = options.skillEffects ?? new SkillEffectTable();
    this.observationSystem =
      options.observationSystem ?? new ObservationSystem(this.rng, options.observationConfig);
    // Also done for an observation system that was passed in, so that it gets this workshop's
    // table. It must come after `skillEffects` is assigned.
    this.observationSystem.setSkillEffects(this.skillEffects);
    // The name is looked up at each call. `||` rather than `??` makes an empty name fall back to
    // 魔剣 as well, not just a missing sword.
    this.observationSystem.setSwords({
      nameOf: (swordId) => this.craftingSystem.getSword(swordId)?.SwordName || '魔剣',
    });
    this.gameDataLoader = options.gameDataLoader ?? new GameDataLoader();
    // Zero or a negative number becomes 1, so a workshop starts with at least one forge.
    this.maxConcurrentForges = Math.max(1, options.maxConcurrentForges ?? 1);
    // The default never goes below two days: difficulty 10 gives 6, while difficulty 3 gives 1.8,
    // rounded to 2, and difficulty 1 gives 1, raised to 2.
    this.forgeDaysForDifficulty =
      options.forgeDaysForDifficulty ?? ((difficulty) => Math.max(2, Math.round(difficulty * 0.6)));
    // Tested against undefined because 0 is a valid choice that a truthiness test would ignore.
    // Negative values become 0.
    if (options.inheritanceGrowth !== undefined) {
      this.inheritanceGrowth = Math.max(0, options.inheritanceGrowth);
    }
    // When the crafting system reports that a sword has left the stock, its places in the workshop
    // are cleared, so callers need not do that themselves.
    this.craftingSystem.setLeftStockListener((swordId) => this.clearSwordPlaces(swordId));
  }
}

// Runs once, on loading, and gives all instances the same functions. A key that matches a method
// of the class would overwrite that method. The facility and master forge operations import this
// class as a type only, which keeps them from loading this module in a circle.
Object.assign(CraftingFacade.prototype, workshopOperations);
