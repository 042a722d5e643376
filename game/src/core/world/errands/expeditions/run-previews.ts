/*
 * Works out how dangerous and how promising a material run is, and how long it takes. The session
 * methods gather power, sword skills, condition and ground, and hand the figures to the formulas
 * in run-risks. Adventurers and customers share one calculation, because both are first turned
 * into a commission profile. Expeditions use the same base chances but add preparation instead of
 * familiarity with the ground. Everything here only reads the session, except the blade wear,
 * which changes the sword.
 */
import { RARITY_TIER } from '../../../rules/balance/forging.ts';
import type { AdventurerId, CustomerId, MaterialId } from '../../../rules/ids.ts';
import { clamp, nonNegativeInt } from '../../../rules/numbers.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { CommissionChannel } from '../commission-book.ts';
import { GROUND_FAMILIARITY } from '../ground-rules.ts';
import type { CommissionProfile } from '../runner-profile.ts';
import { runDeathChance, runSuccessChance, successOnGround } from './run-risks.ts';

export interface MaterialRunRisk {
  deathChance: number;
  successChance: number;
  combatPower: number;
  isExpedition: boolean;
}

export const runPreviewOperations = {
  /** Materials so rare that no ordinary errand fetches them. */
  isExpeditionMaterial(this: GameSession, materialId: MaterialId): boolean {
    const material = this.craft.materialManager.getMaterialData(materialId);
    // Compares tiers, not names, so every rarity from the minimum upwards qualifies. A material
    // with an unlisted rarity counts as tier 0, and an unknown material is never one for
    // expeditions.
    const lowest = RARITY_TIER[this.materialExpeditionBalance.minRarity] ?? 3;
    return material !== null && (RARITY_TIER[material.Rarity] ?? 0) >= lowest;
  },

  expeditionDeathChance(
    this: GameSession,
    rarity: string,
    power: number,
    quantity = 1,
    survivalDelta = 0,
  ): number {
    return runDeathChance({ rarity, power, quantity }, survivalDelta, this.materialExpeditionBalance);
  },

  expeditionSuccessChance(
    this: GameSession,
    rarity: string,
    power: number,
    quantity = 1,
    adventurerId: AdventurerId = 0,
    materialId: MaterialId = 0,
  ): number {
    // Id 0 means nobody in particular, and then condition plays no part.
    const condition = adventurerId > 0 ? this.conditionSuccessModifier(adventurerId) : 0;
    // Difficulty is subtracted: a condition of +5 and an offset of 8 give a modifier of -3.
    const modifier = condition - this.materialDifficultyOffset(materialId);
    return runSuccessChance({ rarity, power, quantity }, modifier, this.materialExpeditionBalance);
  },

  /** What the skills of the adventurer's sword do to the danger of death. */
  getSwordSurvivalDelta(this: GameSession, adventurerId: AdventurerId): number {
    const swordId = this.craft.questSystem.getAdventurer(adventurerId)?.EquippedSwordID ?? 0;
    const sword = swordId > 0 ? this.craft.craftingSystem.getSword(swordId) : null;
    // Without a sword the delta is 0, which leaves the death chance to rarity, power and quantity.
    return sword ? this.craft.skillEffects.aggregate(this.craft.getSwordSkills(sword)).deathChanceDelta : 0;
  },

  materialRunRiskFor(
    this: GameSession,
    profile: CommissionProfile | null,
    materialId: MaterialId,
    quantity = 1,
  ): MaterialRunRisk | null {
    const material = this.craft.materialManager.getMaterialData(materialId);
    if (!profile || !material) return null;
    const { power, adventurerId } = profile;
    // At least one unit, but without the upper limit that the expedition preview sets.
    const units = Math.max(1, nonNegativeInt(quantity));
    const relation = this.groundFamiliarityOf(profile, materialId);
    // Familiarity scales the danger alone; success depends on the ground's haul and yield instead.
    // With no known ground the factor is 1 and nothing changes.
    const risk = relation ? GROUND_FAMILIARITY[relation.familiarity].risk : 1;
    const survival = this.getSwordSurvivalDelta(adventurerId);
    const death = this.expeditionDeathChance(material.Rarity, power, units, survival);
    const success = this.expeditionSuccessChance(material.Rarity, power, units, adventurerId, materialId);
    const groundYield = relation ? this.getGroundYield(relation.ground.id) : 1;
    // The death chance is rounded after scaling and held between 0 and 95: 12 with a risk factor
    // of 1.5 becomes 18, and 70 becomes 95 instead of 105.
    return {
      deathChance: clamp(Math.round(death * risk), 0, 95),
      successChance: successOnGround(success, relation?.ground.access?.haulDelta ?? 0, groundYield),
      combatPower: power,
      isExpedition: this.isExpeditionMaterial(materialId),
    };
  },

  getMaterialRunRisk(
    this: GameSession,
    adventurerId: AdventurerId,
    materialId: MaterialId,
    quantity = 1,
  ): MaterialRunRisk | null {
    return this.materialRunRiskFor(this.commissionProfile({ adventurerId }), materialId, quantity);
  },

  getCustomerRunRisk(
    this: GameSession,
    customerId: CustomerId,
    materialId: MaterialId,
    quantity = 1,
  ): MaterialRunRisk | null {
    return this.materialRunRiskFor(this.commissionProfileFor(customerId), materialId, quantity);
  },

  /** Turns until the runner can be back. */
  leadDaysFor(
    this: GameSession,
    profile: CommissionProfile | null,
    materialId: MaterialId,
    channel: CommissionChannel,
  ): number {
    const balance = this.materialCommissions.getBalance();
    const relation = this.groundFamiliarityOf(profile, materialId);
    // The ground's distance replaces the general base time; the base is used when no ground is
    // known for the profile and material.
    const travel = relation?.ground.travelDays ?? balance.deliveryLeadBaseDays;
    const familiarityFactor = relation ? GROUND_FAMILIARITY[relation.familiarity].leadFactor : 1;
    const channelFactor = channel === 'counter' ? balance.faceToFaceLeadFactor : balance.boardLeadFactor;
    // Rounded once, after all factors: 5 turns × 0.8 × 0.5 gives 2. Even the shortest errand takes
    // one turn.
    return Math.max(1, Math.round(travel * familiarityFactor * channelFactor));
  },

  getCustomerLeadDays(this: GameSession, customerId: CustomerId, materialId: MaterialId): number {
    return this.leadDaysFor(this.commissionProfileFor(customerId), materialId, 'counter');
  },

  /** A hot ground dulls the blade that was taken there. */
  wearEquippedBlade(this: GameSession, adventurerId: AdventurerId, wear: number): void {
    const swordId = this.craft.questSystem.getAdventurer(adventurerId)?.EquippedSwordID ?? 0;
    const sword = swordId > 0 ? this.craft.craftingSystem.getSword(swordId) : null;
    // Changes the equipped sword itself and stops at 1, so a sword of quality 3 with a wear of 5
    // ends at 1.
    if (sword) sword.Quality = Math.max(1, sword.Quality - nonNegativeInt(wear));
  },
};
