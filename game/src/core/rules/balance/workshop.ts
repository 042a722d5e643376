import { clamp } from '../numbers.ts';
import { freezeTable } from './balance-table.ts';

/** Gold paid at each closing of the shop. */
export interface UpkeepBalance {
  baseDailyUpkeep: number;
  upkeepPerForge: number;
  upkeepPerGallerySword: number;
}

export const DEFAULT_UPKEEP_BALANCE = freezeTable<UpkeepBalance>({
  baseDailyUpkeep: 400,
  upkeepPerForge: 150,
  upkeepPerGallerySword: 40,
});

/** The levy on every sale; its rate rises with the price. */
export interface SalesLevyBalance {
  baseRate: number;
  luxuryThreshold: number;
  /** Each such amount above the threshold adds `luxuryRatePerUnit`, in proportion. */
  luxuryUnit: number;
  luxuryRatePerUnit: number;
  maxRate: number;
}

export const DEFAULT_SALES_LEVY_BALANCE = freezeTable<SalesLevyBalance>({
  baseRate: 0.12,
  luxuryThreshold: 15000,
  luxuryUnit: 80000,
  luxuryRatePerUnit: 0.14,
  maxRate: 0.5,
});

export interface LoanBalance {
  /** Of the outstanding loan, each turn. */
  dailyInterestRate: number;
  maxOutstanding: number;
  /** Turns from the first borrowing until the game is lost. */
  termDays: number;
  minBorrow: number;
}

export const DEFAULT_LOAN_BALANCE = freezeTable<LoanBalance>({
  dailyInterestRate: 0.02,
  maxOutstanding: 50000,
  termDays: 30,
  minBorrow: 1000,
});

/** Mastery skills that are trained rank by rank, and what a rank gives. */
export interface LateSkillBalance {
  maxRank: number;
  /** Mastery points. */
  rankCost: number;
  storageSlotsPerRank: number;
  donationCapPerRank: number;
  /** Percentage points off the mishap chance of all-out forging. */
  hardMishapReliefPerRank: number;
  /** Erosion that one paid purification removes. */
  purificationPerRank: number;
  /** Standing with the church that paid purification needs. */
  purificationStanding: number;
  purificationGoldPerPoint: number;
  /** Share of the appraised value added to the price of each point. */
  purificationValueRate: number;
  /** Percentage points, with extra provisions. */
  expeditionSuccessPerRank: number;
  /** Percentage points, with extra provisions. */
  expeditionDeathReliefPerRank: number;
  /** Extra provisions as a share of the expedition's cost ... */
  expeditionCostBaseRate: number;
  /** ... and what each rank adds to that share. */
  expeditionCostPerRankRate: number;
}

export const LATE_SKILL_BALANCE = freezeTable<LateSkillBalance>({
  maxRank: 5,
  rankCost: 100,
  storageSlotsPerRank: 32,
  donationCapPerRank: 12,
  hardMishapReliefPerRank: 2,
  purificationPerRank: 5,
  purificationStanding: 60,
  purificationGoldPerPoint: 1000,
  purificationValueRate: 0.002,
  expeditionSuccessPerRank: 2,
  expeditionDeathReliefPerRank: 1,
  expeditionCostBaseRate: 0.15,
  expeditionCostPerRankRate: 0.05,
});

/** The master forge lifts quality beyond 100. */
export interface MasterForgeBalance {
  /** Gold of the first level; each further one costs `costRatio` times more. */
  costBase: number;
  costRatio: number;
  maxLevel: number;
  qualityPerLevel: number;
  qualityBonusCap: number;
  maxCraftQuality: number;
  /** Percentage points of the chance of a unique skill. */
  uniqueChancePerLevel: number;
}

export const DEFAULT_MASTER_FORGE_BALANCE = freezeTable<MasterForgeBalance>({
  costBase: 500000,
  costRatio: 2.2,
  maxLevel: 10,
  qualityPerLevel: 3,
  qualityBonusCap: 30,
  maxCraftQuality: 200,
  uniqueChancePerLevel: 3,
});

export type FacilityId = 'crystal' | 'storage' | 'forge' | 'showcase' | 'appraise' | 'board';

export interface FacilityUpgrade {
  level: number;
  costGold: number;
  /** Fame needed; it is not spent. */
  costReputation?: number;
  actionLabel: string;
  effect: string;
}

export interface FacilityDefinition {
  id: FacilityId;
  name: string;
  startLevel: number;
  maxLevel: number;
  /** Shown while the level is 0. */
  brokenText?: string;
  upgrades: readonly Readonly<FacilityUpgrade>[];
}

export const FACILITY_DEFINITIONS: readonly Readonly<FacilityDefinition>[] = freezeTable([
  {
    id: 'crystal',
    name: '観察の水晶',
    startLevel: 0,
    maxLevel: 2,
    brokenText:
      '水晶は罅割れ、光を宿していない。修復すれば、売った剣がその後どんな運命を辿るかを観察できる。',
    upgrades: [
      {
        level: 1,
        costGold: 8000,
        actionLabel: '水晶を修復',
        effect: '観察の水晶が甦り、売った相手の運命（英雄化・暴走・天寿）を観察台帳で追えるようになる',
      },
      {
        level: 2,
        costGold: 30000,
        costReputation: 20,
        actionLabel: '水晶を研磨',
        effect: '浸食度と運命の兆しまで読み取れるようになる（観察の解像度が上がる）',
      },
    ],
  },
  {
    id: 'storage',
    name: '素材倉庫',
    startLevel: 1,
    maxLevel: 4,
    upgrades: [
      { level: 2, costGold: 5000, actionLabel: '棚を増設', effect: '素材倉庫の容量が 20 → 40 枠に増える' },
      { level: 3, costGold: 15000, actionLabel: '蔵を建てる', effect: '容量が 40 → 70 枠に増える' },
      {
        level: 4,
        costGold: 40000,
        costReputation: 15,
        actionLabel: '大蔵を構える',
        effect: '容量が 70 → 110 枠に増える',
      },
    ],
  },
  {
    id: 'forge',
    name: '炉・鍛冶場',
    startLevel: 2,
    maxLevel: 6,
    upgrades: [
      {
        level: 3,
        costGold: 20000,
        actionLabel: '炉を三基に',
        effect: '同時製作が 2 → 6 枠になり、火入れの「渾身の一打」が解禁される',
      },
      {
        level: 4,
        costGold: 60000,
        costReputation: 30,
        actionLabel: '炉を四基に',
        effect: '同時製作が 6 → 8 枠に増える',
      },
      {
        level: 5,
        costGold: 150000,
        costReputation: 60,
        actionLabel: '継承の炉を据える',
        effect:
          '同時製作が 8 → 10 枠になり、回収した魔剣を 2 振りまとめて打ち込めるようになる（来歴が重なる）',
      },
      {
        level: 6,
        costGold: 350000,
        costReputation: 100,
        actionLabel: '炉を極める',
        effect: '同時製作が 10 → 12 枠になり、魔剣を 3 振りまで打ち込めるようになる',
      },
    ],
  },
  {
    id: 'showcase',
    name: '魔剣の展示棚',
    startLevel: 1,
    maxLevel: 3,
    upgrades: [
      {
        level: 2,
        costGold: 6000,
        actionLabel: '棚を広げる',
        effect: '店頭に並べられる魔剣が 2 → 4 振りに増える（客の目に触れる機会が増える）',
      },
      {
        level: 3,
        costGold: 20000,
        actionLabel: '大陳列棚',
        effect: '店頭に並べられる魔剣が 4 → 6 振りに増える',
      },
    ],
  },
  {
    id: 'appraise',
    name: '鑑定台',
    startLevel: 1,
    maxLevel: 3,
    upgrades: [
      {
        level: 2,
        costGold: 8000,
        actionLabel: '鑑定器を整える',
        effect: '鑑定眼が実効 +1（客の気質をより深く読める）',
      },
      {
        level: 3,
        costGold: 25000,
        costReputation: 20,
        actionLabel: '賢者の鑑定具',
        effect: '鑑定眼が実効 +2（客の器・寿命まで読み解きやすくなる）',
      },
    ],
  },
  {
    id: 'board',
    name: '依頼掲示板',
    startLevel: 1,
    maxLevel: 3,
    upgrades: [
      {
        level: 2,
        costGold: 10000,
        actionLabel: '掲示板を拡張',
        effect: '抱えられる要望が 3 件、受注が 10 件に増える（来た仕事を取りこぼさなくなる）',
      },
      {
        level: 3,
        costGold: 30000,
        costReputation: 15,
        actionLabel: '大掲示板',
        effect: '抱えられる要望が 4 件、受注が 16 件に増える（より多くの縁が舞い込む）',
      },
    ],
  },
] satisfies FacilityDefinition[]);

/*
 * What a facility gives, by its level. A level beyond the list reads its last entry.
 */
export const STORAGE_CAPACITY_BY_LEVEL: readonly number[] = [20, 20, 40, 70, 110];
export const SHOWCASE_CAP_BY_LEVEL: readonly number[] = [2, 2, 4, 6];
export const APPRAISE_BONUS_BY_LEVEL: readonly number[] = [0, 0, 1, 2];
export const MAX_REQUESTS_BY_BOARD_LEVEL: readonly number[] = [2, 2, 3, 4];
export const MAX_ORDERS_BY_BOARD_LEVEL: readonly number[] = [6, 6, 10, 16];
export const SWORD_MATERIAL_CAP_BY_FORGE_LEVEL: readonly number[] = [1, 1, 1, 1, 1, 2, 3];

/** Wear and repair of the forge. */
export interface ForgeMaintenanceBalance {
  maxCondition: number;
  /** Condition lost by each finished job ... */
  wearPerForge: number;
  /** ... and by each point of its recipe's difficulty. */
  wearPerDifficulty: number;
  /** Below it the quality of forged swords suffers. */
  lowConditionThreshold: number;
  /** At condition 0. */
  qualityPenaltyMax: number;
  /** Gold for each restored point ... */
  repairCostPerPoint: number;
  /** ... and more for each level of the forge. */
  repairCostPerForgeLevel: number;
}

export const DEFAULT_FORGE_MAINTENANCE_BALANCE = freezeTable<ForgeMaintenanceBalance>({
  maxCondition: 100,
  wearPerForge: 1,
  wearPerDifficulty: 1.2,
  lowConditionThreshold: 45,
  qualityPenaltyMax: 20,
  repairCostPerPoint: 80,
  repairCostPerForgeLevel: 60,
});

export interface ForgeEffortBalance {
  /** An all-out job wears the forge this many times as much. */
  alloutWearFactor: number;
}

export const DEFAULT_FORGE_EFFORT_BALANCE = freezeTable<ForgeEffortBalance>({ alloutWearFactor: 1.8 });

/** Gold that goes to the levy when a sword is sold at this price. */
export function salesLevy(
  price: number,
  levy: Readonly<SalesLevyBalance> = DEFAULT_SALES_LEVY_BALANCE,
): number {
  if (price <= 0) return 0;
  const luxury = (Math.max(0, price - levy.luxuryThreshold) / levy.luxuryUnit) * levy.luxuryRatePerUnit;
  const rate = Math.min(levy.maxRate, Math.max(levy.baseRate, levy.baseRate + luxury));
  return Math.round(price * rate);
}

/** Gold of the next level; 0 when there is none. */
export function masterForgeCost(
  level: number,
  forge: Readonly<MasterForgeBalance> = DEFAULT_MASTER_FORGE_BALANCE,
): number {
  return level >= forge.maxLevel ? 0 : Math.round(forge.costBase * forge.costRatio ** Math.max(0, level));
}

export function masterForgeQualityBonus(
  level: number,
  forge: Readonly<MasterForgeBalance> = DEFAULT_MASTER_FORGE_BALANCE,
): number {
  return Math.min(forge.qualityBonusCap, Math.max(0, level) * forge.qualityPerLevel);
}

/** Percentage points. */
export function masterForgeUniqueChanceBonus(
  level: number,
  forge: Readonly<MasterForgeBalance> = DEFAULT_MASTER_FORGE_BALANCE,
): number {
  return Math.max(0, level) * forge.uniqueChancePerLevel;
}

/** Forge jobs that can run at a time. */
export function concurrentForgesForLevel(forgeLevel: number): number {
  const level = Math.max(1, Math.floor(forgeLevel));
  return level <= 2 ? 2 : level * 2;
}

/** Reclaimed swords that one forging may take in. */
export function swordMaterialCapacityForLevel(forgeLevel: number): number {
  const highest = SWORD_MATERIAL_CAP_BY_FORGE_LEVEL.length - 1;
  return SWORD_MATERIAL_CAP_BY_FORGE_LEVEL[clamp(Math.floor(forgeLevel), 0, highest)]!;
}

/** Condition that a finished job costs. */
export function forgeWearForJob(
  difficulty: number,
  maintenance: Readonly<ForgeMaintenanceBalance> = DEFAULT_FORGE_MAINTENANCE_BALANCE,
): number {
  return maintenance.wearPerForge + Math.max(0, difficulty) * maintenance.wearPerDifficulty;
}

/** What a worn forge adds to the quality of a sword: 0 or less. */
export function forgeConditionQualityPenalty(
  condition: number,
  maintenance: Readonly<ForgeMaintenanceBalance> = DEFAULT_FORGE_MAINTENANCE_BALANCE,
): number {
  const threshold = maintenance.lowConditionThreshold;
  if (condition >= threshold || threshold === 0) return 0;
  const wornShare = (threshold - Math.max(0, condition)) / threshold;
  return 0 - Math.round(maintenance.qualityPenaltyMax * wornShare);
}

/** Gold for restoring so many points of condition. */
export function forgeRepairCost(
  points: number,
  forgeLevel: number,
  maintenance: Readonly<ForgeMaintenanceBalance> = DEFAULT_FORGE_MAINTENANCE_BALANCE,
): number {
  const perPoint =
    maintenance.repairCostPerPoint + Math.max(0, forgeLevel) * maintenance.repairCostPerForgeLevel;
  return Math.max(0, Math.round(Math.max(0, points) * perPoint));
}
