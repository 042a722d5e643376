import type { AdventurerStatus } from '../../rules/database/records.ts';
import type { AdventurerId, MaterialId } from '../../rules/ids.ts';
import { clamp, truncInt } from '../../rules/numbers.ts';
import type { Rng } from '../../rules/random.ts';
import type { CraftingFacade } from '../crafting-facade.ts';

export interface BroughtMaterial {
  materialId: MaterialId;
  quantity: number;
  quality: number;
}

export const offeredCommissionGoods = {
  /** Empty texts filter nothing. -1 when no material fits. */
  getRandomMaterialID(this: CraftingFacade, source = '', rarity = ''): MaterialId {
    const materials = source
      ? this.materialManager.getMaterialsBySource(source)
      : this.materialManager.getAllMaterials();
    const fitting = materials.filter((material) => !rarity || material.Rarity === rarity);
    return pick(this.rng, fitting)?.MaterialID ?? -1;
  },

  getRandomAdventurerID(
    this: CraftingFacade,
    status: AdventurerStatus | '' = '',
    minLevel = 0,
  ): AdventurerId {
    const fitting = this.questSystem
      .getAllAdventurers()
      .filter((one) => (!status || one.Status === status) && one.Level >= minLevel);
    return pick(this.rng, fitting)?.AdventurerID ?? -1;
  },

  getRandomQuality(this: CraftingFacade, low = 30, high = 80): number {
    return drawBetween(this.rng, clamp(low, 1, 100), clamp(high, 1, 100));
  },

  getRandomQuantity(this: CraftingFacade, low = 1, high = 5): number {
    return drawBetween(this.rng, Math.max(1, low), Math.max(1, high));
  },

  rollProbability(this: CraftingFacade, percent: number): boolean {
    return this.rng.nextInt(100) < clamp(percent, 0, 100);
  },

  canTriggerCommissionEvent(this: CraftingFacade, minimumFame: number, percent = 30): boolean {
    return this.reputationScore < minimumFame ? false : this.rollProbability(percent);
  },

  /** Stops at the first material for which the store has no room. */
  grantCommissionMaterials(
    this: CraftingFacade,
    materialIds: readonly MaterialId[],
    quantities: readonly number[],
    baseQuality = 80,
  ): boolean {
    this.lastError = '';
    if (materialIds.length === 0) return false;
    if (materialIds.length !== quantities.length) {
      this.lastError = '素材IDと数量の配列長が一致しません';
      return false;
    }
    for (const [index, materialId] of materialIds.entries()) {
      const quality = this.getRandomQuality(baseQuality - 5, baseQuality + 10);
      if (!this.materialManager.addMaterial(materialId, quantities[index]!, quality)) {
        this.lastError = this.materialManager.getLastError();
        return false;
      }
    }
    return true;
  },

  grantCommissionReward(this: CraftingFacade, gold: number, fame: number, skill = 0): void {
    this.adjustPlayerGold(gold);
    this.addReputation(fame);
    if (skill > 0) this.increaseCraftingSkill(skill);
  },

  /** A famous smith is paid better. */
  calculateCommissionReward(
    this: CraftingFacade,
    gold: number,
    fame: number,
  ): { gold: number; reputation: number } {
    const factor = 1 + this.getReputationLevel() * 0.3;
    return { gold: truncInt(gold * factor), reputation: truncInt(fame * factor) };
  },

  generateBringMaterialEvent(this: CraftingFacade, level = 1, rare = false): BroughtMaterial {
    let rarity = '';
    if (rare) {
      const roll = this.rng.nextInt(100);
      if (roll < 60) rarity = 'Rare';
      else rarity = roll < 90 ? 'Epic' : 'Legendary';
    }
    let materialId = this.getRandomMaterialID('Quest', rarity);
    if (materialId < 0) materialId = this.getRandomMaterialID('Quest');
    if (materialId < 0) return { materialId: -1, quantity: 0, quality: 0 };
    const quantity = this.getRandomQuantity(truncInt(level / 5), truncInt(level / 2));
    const quality = this.getRandomQuality(Math.max(30, 40 + level * 2), Math.min(100, 60 + level * 3));
    return { materialId, quantity, quality };
  },
};

function pick<T>(rng: Rng, list: readonly T[]): T | undefined {
  return list[rng.nextInt(list.length)];
}

/** Both ends included, in either order. */
function drawBetween(rng: Rng, one: number, other: number): number {
  return rng.nextIntBetween(Math.min(one, other), Math.max(one, other) + 1);
}
