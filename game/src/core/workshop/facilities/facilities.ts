/*
 * Turns facility levels into the workshop's limits and handles the purchases that raise them. The
 * functions take the facade as `this` and are mixed into its prototype. A purchase checks gold and
 * fame, pays, raises the level in the facility system and then has `applyFacilityEffects` derive
 * the limits again. Until facilities are initialized, the store has a fixed base, the display has
 * no cap and forges are bought singly at a rising price.
 */
import {
  APPRAISE_BONUS_BY_LEVEL,
  concurrentForgesForLevel,
  type FacilityId,
  SHOWCASE_CAP_BY_LEVEL,
  STORAGE_CAPACITY_BY_LEVEL,
} from '../../rules/balance/workshop.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { FacilityStatus } from './facility-system.ts';

export interface FacilityUpgradeResult {
  ok: boolean;
  message: string;
}

/** Stacks in the store of a workshop without facilities. */
const BASE_MATERIAL_CAPACITY = 60;

export const facilityOperations = {
  // The levels must be set first: before that, `applyFacilityEffects` would take the branch for a
  // workshop without facilities.
  initializeFacilities(this: CraftingFacade): void {
    this.facilities.initialize();
    this.applyFacilityEffects();
  },

  /** Run again whenever a facility or the mastery bonuses change: nothing of this is saved. */
  applyFacilityEffects(this: CraftingFacade): void {
    const built = this.facilities.isInitialized();
    const capacity = built
      ? atLevel(STORAGE_CAPACITY_BY_LEVEL, this.facilities.getLevel('storage'))
      : BASE_MATERIAL_CAPACITY;
    // The mastery bonus counts with and without facilities: storage level 1 gives 20 plus the
    // bonus.
    this.materialManager.setCapacity(capacity + this.mastery.materialCapacityBonus);
    // `maxConcurrentForges` is left alone here, because resetting it would lose forges bought one
    // by one.
    if (!built) {
      this.facilityDisplayCap = Number.POSITIVE_INFINITY;
      this.facilityAppraiseBonus = 0;
      return;
    }
    this.maxConcurrentForges = concurrentForgesForLevel(this.facilities.getLevel('forge'));
    this.facilityDisplayCap = atLevel(SHOWCASE_CAP_BY_LEVEL, this.facilities.getLevel('showcase'));
    this.facilityAppraiseBonus = atLevel(APPRAISE_BONUS_BY_LEVEL, this.facilities.getLevel('appraise'));
  },

  /** Fame must have been earned, but is not spent. */
  upgradeFacility(this: CraftingFacade, facilityId: FacilityId): FacilityUpgradeResult {
    this.lastError = '';
    // Null at the highest level. It is also null before facilities are initialized, when levels
    // read as their maximum and the search is for a step above it.
    const next = this.facilities.getNextUpgrade(facilityId);
    const definition = this.facilities.getDef(facilityId);
    if (!next || !definition) return { ok: false, message: 'これ以上の普請はできない' };
    const { actionLabel, costGold, costReputation = 0 } = next;
    // Makes the label fit before には: 炉を三基に becomes 炉を三基にする, while 水晶を研磨 stays as it is.
    const work = actionLabel.endsWith('に') ? `${actionLabel}する` : actionLabel;
    // Gold comes first, so a player short of both hears about gold. Nothing is changed until both
    // checks have passed.
    if (this.playerGold < costGold) {
      return { ok: false, message: `資金不足（${work}には ${costGold}G 必要）` };
    }
    if (this.reputationScore < costReputation) {
      return { ok: false, message: `名声不足（${work}には名声 ${costReputation} 必要）` };
    }
    // The level must be stored before the effects are applied, since they are derived from it.
    this.playerGold -= costGold;
    this.facilities.setLevel(facilityId, next.level);
    this.applyFacilityEffects();
    return { ok: true, message: `${definition.name}を普請した — ${next.effect}` };
  },

  upgradeForge(this: CraftingFacade): boolean {
    this.lastError = '';
    // With facilities the forge count follows the forge's level; a plain increment would be
    // overwritten by the next `applyFacilityEffects`.
    if (this.facilities.isInitialized()) {
      const { ok, message } = this.upgradeFacility('forge');
      if (!ok) this.lastError = message;
      return ok;
    }
    const cost = this.getForgeUpgradeCost();
    if (this.playerGold < cost) {
      this.lastError = '資金不足';
      return false;
    }
    this.playerGold -= cost;
    this.maxConcurrentForges += 1;
    return true;
  },

  /** 0 when the forge cannot grow any more. */
  getForgeUpgradeCost(this: CraftingFacade): number {
    if (this.facilities.isInitialized()) return this.facilities.getNextUpgrade('forge')?.costGold ?? 0;
    // Grows with the forges owned: 5000 with one, 10000 with two.
    return this.forgeUpgradeBaseCost * this.maxConcurrentForges;
  },

  getFacilities(this: CraftingFacade): FacilityStatus[] {
    return this.facilities.list();
  },

  getFacilityLevel(this: CraftingFacade, facilityId: FacilityId): number {
    return this.facilities.getLevel(facilityId);
  },

  /** Whether the crystal shows what becomes of sold swords. */
  isObservationUnlocked(this: CraftingFacade): boolean {
    // Level 0 is the broken crystal. Before facilities are initialized the level reads as its
    // maximum, so observation counts as unlocked.
    return this.facilities.getLevel('crystal') >= 1;
  },

  getObservationDetailLevel(this: CraftingFacade): number {
    return this.facilities.getLevel('crystal');
  },
};

/**
 * The level is the index, and a level past the end takes the last entry: in a table of three,
 * level 5 reads index 2. The table must not be empty and the level not negative.
 */
function atLevel(values: readonly number[], level: number): number {
  return values[Math.min(level, values.length - 1)]!;
}
