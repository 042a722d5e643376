/*
 * Estimates and books paid errands for materials: who could be asked, what reward is fair, how
 * likely a yes is, and finally the posting or cancelling itself. Estimates start from a
 * CommissionProfile, built either from an adventurer's record or from a plain customer's nature,
 * so the chance calculation takes both kinds of runner in one shape. The methods expect a
 * GameSession as `this` and reach each other and the session's stores through it. Posting uses the
 * same chance calculation as the previews, so a change there moves both the shown odds and the
 * booked ones.
 */
import type { CustomerNature } from '../../../counter/visit/visit-records.ts';
import type { MaterialRecord } from '../../../rules/database/records.ts';
import type { AdventurerId, CustomerId, MaterialId } from '../../../rules/ids.ts';
import { nonNegativeInt } from '../../../rules/numbers.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { CommissionChannel, CommissionDelivery, MaterialCommission } from '../commission-book.ts';
import { type CommissionProfile, estimateCustomerStrength } from '../runner-profile.ts';
import { acceptanceChance, difficultyOffset, fairReward } from './commission-chances.ts';

/**
 * One row of the candidate list, flattened from the adventurer's record and the session's own
 * bookkeeping. Details the record may lack arrive as an empty text, 0 or false, so no field here
 * is optional.
 */
export interface CommissionCandidate {
  adventurerId: AdventurerId;
  name: string;
  nickname: string;
  affiliation: string;
  rank: string;
  level: number;
  strength: number;
  affinity: number;
  affinityLabel: string;
  hasActiveCommission: boolean;
  available: boolean;
  appearanceKey: string;
  isUnique: boolean;
  acquainted: boolean;
  hasYourSword: boolean;
}

export const commissionOperations = {
  getMaterialCommissions(this: GameSession): MaterialCommission[] {
    return this.materialCommissions.getAllCommissions();
  },

  getPendingCommissionDeliveries(this: GameSession): CommissionDelivery[] {
    return this.materialCommissions.getPendingDeliveries();
  },

  getCommissionableMaterials(this: GameSession): MaterialRecord[] {
    return this.craft.getKnownMaterials();
  },

  canCommissionMaterial(this: GameSession, materialId: MaterialId): boolean {
    return this.craft.isMaterialKnown(materialId);
  },

  commissionProfile(
    this: GameSession,
    runner: { adventurerId: AdventurerId } | { customerId: CustomerId },
  ): CommissionProfile | null {
    // The presence of the key picks the branch, not its value: { adventurerId: 0 } still takes the
    // adventurer path. With only a customer number in hand, commissionProfileFor is the better
    // entry, because it looks for an adventurer first.
    return 'adventurerId' in runner
      ? adventurerProfile(this, runner.adventurerId)
      : customerProfile(this, runner.customerId);
  },

  /** What there is to see of a customer who is no adventurer. */
  sizeUpCustomer(
    this: GameSession,
    customerId: CustomerId,
    nature: CustomerNature,
  ): Pick<CommissionProfile, 'name' | 'level' | 'power'> {
    const { level, power } = estimateCustomerStrength(nature, this.customer.getCustomerLevel(customerId));
    // `||` instead of `??` makes an empty name fall back to the stock text as well.
    return { name: this.customer.getCustomerName(customerId) || '名も知らぬ客', level, power };
  },

  /** The runner behind a customer's number: the adventurer when there is one. */
  commissionProfileFor(this: GameSession, customerId: CustomerId): CommissionProfile | null {
    const adventurerId = this.resolveAdventurerId(customerId);
    // Zero or a negative number means that no adventurer stands behind this customer, so the
    // customer's own nature has to serve.
    return adventurerId > 0
      ? this.commissionProfile({ adventurerId })
      : this.commissionProfile({ customerId });
  },

  getCustomerStrength(
    this: GameSession,
    customerId: CustomerId,
  ): { level: number; power: number; estimated: boolean } | null {
    const profile = this.commissionProfileFor(customerId);
    // A missing profile passes through as null. An adventurerId of 0 marks a profile made by
    // customerProfile, whose level and power are only estimates.
    return profile && { level: profile.level, power: profile.power, estimated: profile.adventurerId <= 0 };
  },

  getCommissionFairReward(this: GameSession, materialId: MaterialId, quantity: number): number {
    const material = this.craft.materialManager.getMaterialData(materialId);
    const { fairRewardMarkup } = this.materialCommissions.getBalance();
    // The quantity goes into the price, so the result covers the whole order and not one unit. An
    // unknown material gives 0.
    return material ? fairReward(material.BasePrice, quantity, fairRewardMarkup) : 0;
  },

  materialDifficultyOffset(this: GameSession, materialId: MaterialId): number {
    const material = this.craft.materialManager.getMaterialData(materialId);
    return material ? difficultyOffset(material) : 0;
  },

  // Common ground for both previews, the counter offers and the asking itself, so the odds on show
  // and the odds rolled against share one formula. The result is 0 when the profile or the
  // material is missing, and callers treat 0 as a flat no.
  commissionChanceFor(
    this: GameSession,
    profile: CommissionProfile | null,
    materialId: MaterialId,
    quantity: number,
    reward: number,
    channel: CommissionChannel,
  ): number {
    const material = this.craft.materialManager.getMaterialData(materialId);
    if (!profile || !material) return 0;
    // Both rewards stand for the full quantity, which makes them comparable. The familiarity stays
    // undefined when no hunting ground links this runner to the material.
    const terms = {
      material,
      fairReward: this.getCommissionFairReward(materialId, quantity),
      reward: nonNegativeInt(reward),
      channel,
      familiarity: this.groundFamiliarityOf(profile, materialId)?.familiarity,
    };
    return acceptanceChance(profile, terms, this.materialCommissions.getBalance());
  },

  previewCommissionChance(
    this: GameSession,
    adventurerId: AdventurerId,
    materialId: MaterialId,
    quantity: number,
    reward: number,
    channel: CommissionChannel = 'board',
  ): number {
    const profile = this.commissionProfile({ adventurerId });
    return this.commissionChanceFor(profile, materialId, quantity, reward, channel);
  },

  previewCounterChance(
    this: GameSession,
    customerId: CustomerId,
    materialId: MaterialId,
    quantity: number,
    reward: number,
  ): number {
    // A customer who is also an adventurer is judged by the adventurer's profile, just as in
    // askAtCounter.
    const profile = this.commissionProfileFor(customerId);
    return this.commissionChanceFor(profile, materialId, quantity, reward, 'counter');
  },

  /** Everybody the shop knows, the closest friends first. */
  getCommissionCandidates(this: GameSession): CommissionCandidate[] {
    // Strangers are filtered out first, which is why `acquainted` can be a plain true. The sort
    // works on the new array and leaves the quest system's list in its order. Equal affinity is
    // decided by strength: of two adventurers at affinity 40, strength 12 comes before strength
    // 10.
    return this.craft.questSystem
      .getAllAdventurers()
      .filter(({ AdventurerID }) => this.isAdventurerAcquainted(AdventurerID))
      .map((adventurer) => ({
        adventurerId: adventurer.AdventurerID,
        name: adventurer.Name,
        nickname: adventurer.Nickname ?? '',
        affiliation: adventurer.Affiliation ?? '',
        rank: adventurer.Rank,
        level: adventurer.Level,
        strength: adventurer.Strength ?? 0,
        affinity: this.requests.getAffinity(adventurer.AdventurerID),
        affinityLabel: this.requests.getAffinityLabel(adventurer.AdventurerID),
        hasActiveCommission: this.materialCommissions.hasActiveFor(adventurer.AdventurerID),
        available: adventurer.Status === 'Available',
        appearanceKey: adventurer.AppearanceKey ?? '',
        isUnique: adventurer.IsUnique ?? false,
        acquainted: true,
        hasYourSword: adventurer.EquippedSwordID > 0,
      }))
      .sort((a, b) => b.affinity - a.affinity || b.strength - a.strength);
  },

  /** Returns the commission's number, or -1. Whether the runner delivers is decided turn by turn. */
  postMaterialCommission(
    this: GameSession,
    adventurerId: AdventurerId,
    materialId: MaterialId,
    quantity: number,
    reward: number,
    channel: CommissionChannel = 'board',
  ): number {
    const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
    const material = this.craft.materialManager.getMaterialData(materialId);
    // An unknown adventurer fails here too, because the optional chaining gives undefined, which
    // is not 'Available'.
    if (adventurer?.Status !== 'Available' || !material) return -1;
    if (!this.canAskAdventurer(adventurerId).ok || this.materialCommissions.hasActiveFor(adventurerId))
      return -1;
    // At least one unit is ordered, so a quantity of 0 becomes 1. The chance and the stored record
    // both use this number and therefore agree.
    const units = Math.max(1, nonNegativeInt(quantity));
    const chance = this.previewCommissionChance(adventurerId, materialId, units, reward, channel);
    // No dice are thrown on this path: a chance of 0 blocks the posting, while any other chance is
    // stored with the commission.
    if (chance === 0) return -1;
    return this.materialCommissions.post({
      adventurerId,
      adventurerName: adventurer.Name,
      materialId,
      materialName: material.MaterialName,
      quantity: units,
      rewardGold: reward,
      acceptanceChance: chance,
      channel,
      postedDay: this.getDay(),
    }).CommissionID;
  },

  /** The runner's promise is forgotten with the errand. A guild posting's fee is gone. */
  removeMaterialCommission(this: GameSession, commissionId: number): boolean {
    // Read before the removal, because the customer number and the material name are still needed
    // afterwards to find the promise.
    const commission = this.materialCommissions.getCommission(commissionId);
    if (!commission) return false;
    this.materialCommissions.remove(commissionId);
    // A commission without a customer number has no customer memory to clear.
    if (commission.CustomerID > 0) {
      this.conversation.settlePromise(commission.CustomerID, {
        subject: commission.MaterialName,
        becomes: null,
      });
    }
    return true;
  },
};

function adventurerProfile(session: GameSession, adventurerId: AdventurerId): CommissionProfile | null {
  const adventurer = session.craft.questSystem.getAdventurer(adventurerId);
  if (!adventurer) return null;
  // The customer number is clamped, so a negative lookup result becomes 0, the value that stands
  // for "no linked customer" in a profile.
  return {
    name: adventurer.Name,
    level: adventurer.Level,
    power: session.getAdventurerCombatPower(adventurerId),
    affinity: session.requests.getAffinity(adventurerId),
    available: adventurer.Status === 'Available',
    adventurerId,
    customerId: Math.max(0, session.craft.getCustomerIDByAdventurerID(adventurerId)),
  };
}

function customerProfile(session: GameSession, customerId: CustomerId): CommissionProfile | null {
  // Numbers from 0 down name nobody, so no nature is looked up for them.
  if (customerId <= 0) return null;
  const nature = session.getCustomerNature(customerId);
  // Trust takes the place of affinity, and being alive is all that availability asks of a
  // customer. The adventurerId of 0 tells later code to skip adventurer-only steps.
  return {
    ...session.sizeUpCustomer(customerId, nature),
    affinity: nature.trust,
    available: !session.isCustomerDeceased(customerId),
    adventurerId: 0,
    customerId,
  };
}
