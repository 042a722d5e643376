/*
 * Handles asking a visitor at the counter to fetch materials, from the list of offers through the
 * permission check to the answer. Offers are worked out for one unit at the fair reward, while the
 * asking uses the player's own quantity and gold. canAskAtCounter only reads state; askAtCounter
 * runs it first, then rolls the dice and writes the outcome. The set of attempts ties the two
 * together: once a roll is made, the customer's number is in it and the next permission check
 * refuses. An accepted request is stored both as a commission and as a promise in the customer's
 * memory.
 */
import { formatFutureSpan } from '../../../rules/date-text.ts';
import type { AdventurerId, CustomerId, MaterialId } from '../../../rules/ids.ts';
import { nonNegativeInt } from '../../../rules/numbers.ts';
import { DELIVERY_CUSTOMER_BASE } from '../../../rules/people/person-ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { GroundFamiliarity } from '../ground-rules.ts';
import type { CommissionProfile } from '../runner-profile.ts';

export interface CounterCommissionOffer {
  materialId: MaterialId;
  materialName: string;
  rarity: string;
  category: string;
  groundId: string;
  groundName: string;
  groundNote: string;
  familiarity: GroundFamiliarity;
  familiarityLabel: string;
  fairReward: number;
  acceptanceChance: number;
  leadDays: number;
  deathChance: number;
  groundOpen: boolean;
  groundShutReason: string;
  companions: number;
  groundYield: number;
}

/**
 * Both outcomes share this shape. A refusal carries commissionId -1 and zeros for days and death
 * chance, but keeps the chance when dice were rolled.
 */
export interface CounterAskResult {
  ok: boolean;
  commissionId: number;
  chance: number;
  leadDays: number;
  deathChance: number;
  message: string;
}

/**
 * The position in this list is the sort rank, from the runner's best-known ground to the least
 * suitable, so reordering it reorders the offers.
 */
const FAMILIARITY_ORDER: readonly GroundFamiliarity[] = ['home', 'easy', 'sideways', 'stretch', 'beyond'];

export const counterErrandOperations = {
  /** The materials that the visitor could fetch, the most promising first. */
  getCounterCommissionOffers(
    this: GameSession,
    customerId: CustomerId,
    limit = 12,
  ): CounterCommissionOffer[] {
    const profile = this.commissionProfileFor(customerId);
    if (!profile) return [];
    // Indexed once by ground id, so that each material below finds the state of its ground without
    // another search.
    const states = new Map(this.getHuntingGroundStates().map((option) => [option.ground.id, option]));
    const offers = this.getCommissionableMaterials().flatMap((material): CounterCommissionOffer[] => {
      const materialId = material.MaterialID;
      const relation = this.groundFamiliarityOf(profile, materialId);
      const state = relation && states.get(relation.ground.id);
      // An empty array makes flatMap drop the material: without a related ground, or a state for
      // that ground, there is nothing to offer.
      if (!relation || !state) return [];
      // The same single-unit price is shown and fed into the chance, so the listed odds are those
      // of paying exactly the fair reward.
      const fairReward = this.getCommissionFairReward(materialId, 1);
      return [
        {
          materialId,
          materialName: material.MaterialName,
          rarity: material.Rarity,
          category: material.Category,
          groundId: relation.ground.id,
          groundName: relation.ground.name,
          groundNote: relation.ground.note,
          familiarity: relation.familiarity,
          familiarityLabel: relation.label,
          fairReward,
          acceptanceChance: this.commissionChanceFor(profile, materialId, 1, fairReward, 'counter'),
          leadDays: this.leadDaysFor(profile, materialId, 'counter'),
          deathChance: this.materialRunRiskFor(profile, materialId)?.deathChance ?? 0,
          groundOpen: state.open,
          groundShutReason: state.reason,
          companions: state.companions,
          groundYield: this.getGroundYield(relation.ground.id),
        },
      ];
    });
    // Open grounds outrank shut ones whatever else holds, so an open 'stretch' comes before a shut
    // 'home'. Among open grounds 'home' (rank 0) beats 'sideways' (rank 2) even at a lower chance;
    // the chance only breaks ties. A limit of 0 still gives one offer.
    return offers
      .sort(
        (a, b) =>
          Number(b.groundOpen) - Number(a.groundOpen) ||
          FAMILIARITY_ORDER.indexOf(a.familiarity) - FAMILIARITY_ORDER.indexOf(b.familiarity) ||
          b.acceptanceChance - a.acceptanceChance,
      )
      .slice(0, Math.max(1, limit));
  },

  /** Whether somebody is out for materials, by either identity; 0 stands for nobody. */
  isOnErrand(this: GameSession, adventurerId: AdventurerId, customerId: CustomerId): boolean {
    // Commissions are looked up by both numbers, expeditions by the adventurer's number alone.
    return (
      this.materialCommissions.hasActiveRunner(adventurerId, customerId) ||
      this.materialExpeditions.hasActiveFor(adventurerId)
    );
  },

  /** Away on a consultation counts as well. */
  hasActiveCommissionFor(this: GameSession, profile: CommissionProfile): boolean {
    const { adventurerId, customerId } = profile;
    // Cases are booked under the adventurer's number when there is one, so the profile's
    // adventurerId decides which lookup applies.
    const isAway =
      adventurerId > 0
        ? this.isAdventurerBusyWithCase(adventurerId)
        : this.isCustomerBusyWithCase(customerId);
    return isAway || this.materialCommissions.hasActiveRunner(adventurerId, customerId);
  },

  // The checks run from who the person is, through availability and earlier requests, to
  // acquaintance, and the first failure supplies the reason shown to the player.
  canAskAtCounter(this: GameSession, customerId: CustomerId): { ok: boolean; reason?: string } {
    const refuse = (reason: string) => ({ ok: false, reason });
    if (customerId <= 0) return refuse('頼める相手がいない');
    // Numbers from DELIVERY_CUSTOMER_BASE upward are those given to adventurers who come as
    // deliverers without a customer number of their own. They get no profile here and are turned
    // down.
    const profile = customerId < DELIVERY_CUSTOMER_BASE ? this.commissionProfileFor(customerId) : null;
    if (!profile) return refuse('この客は素材を採りに行く者ではない');
    if (!profile.available) return refuse(`${profile.name}はいま手が空いていない`);
    if (this.counterCommissionAttempts.has(customerId)) {
      return refuse(`${profile.name}には、この来店でもう一度頼みを持ちかけた`);
    }
    if (this.hasActiveCommissionFor(profile)) {
      return refuse(`${profile.name}には既に頼んである。まずはそれを待つ`);
    }
    if (profile.adventurerId > 0) {
      const permission = this.canAskAdventurer(profile.adventurerId);
      // Returned as it is, so the adventurer's own reason reaches the player.
      if (!permission.ok) return permission;
    }
    if (this.conversation.getDisclosure(customerId) < 1)
      return refuse('まだ名も知らない相手だ。まず話をすること');
    return { ok: true };
  },

  askAtCounter(
    this: GameSession,
    customerId: CustomerId,
    materialId: MaterialId,
    quantity: number,
    reward: number,
  ): CounterAskResult {
    const refuse = (message: string, chance = 0): CounterAskResult => ({
      ok: false,
      commissionId: -1,
      chance,
      leadDays: 0,
      deathChance: 0,
      message,
    });
    const permission = this.canAskAtCounter(customerId);
    const profile = this.commissionProfileFor(customerId);
    // Permission is checked again here, so calling this method directly cannot skip the rules.
    if (!permission.ok || !profile) return refuse(permission.reason ?? '頼めない');
    const material = this.craft.materialManager.getMaterialData(materialId);
    if (!material) return refuse('その素材のことを、まだ知らない');
    if (!this.canCommissionMaterial(materialId)) return refuse('名も知らない素材は頼めない');

    const { name, adventurerId } = profile;
    const units = Math.max(1, nonNegativeInt(quantity));
    const offered = nonNegativeInt(reward);
    // Uses the cleaned-up quantity and reward, the same figures that are stored in the commission
    // further down.
    const chance = this.commissionChanceFor(profile, materialId, units, offered, 'counter');
    // This return comes before the attempt is recorded, so an impossible request leaves the
    // customer open to another one.
    if (chance === 0) return refuse(`${name}は首を振った。この頼みは受けられないという`);

    // Recorded before the roll, so a yes and a no both use up the attempt.
    this.counterCommissionAttempts.add(customerId);
    const relation = this.groundFamiliarityOf(profile, materialId);
    // A roll below the chance is a yes: at 35, a roll of 34 accepts and 35 refuses.
    if (this.requestRng.nextInt(100) >= chance) {
      if (adventurerId > 0) this.requests.adjustAffinity(adventurerId, -1);
      const tooHard = relation?.familiarity === 'stretch' || relation?.familiarity === 'beyond';
      return refuse(
        tooHard
          ? `${name}は「${relation.ground.name}は俺の手に余る」と断った`
          : `${name}は「今回は勘弁してくれ」と断った`,
        chance,
      );
    }

    const day = this.getDay();
    const { CommissionID: commissionId } = this.materialCommissions.post({
      adventurerId,
      customerId: profile.customerId,
      adventurerName: name,
      materialId,
      materialName: material.MaterialName,
      quantity: units,
      rewardGold: offered,
      acceptanceChance: chance,
      channel: 'counter',
      postedDay: day,
    });
    // The subject must be the material's name, because removal and settlement look the promise up
    // by that text.
    const promise = { kind: 'promised', day, subject: material.MaterialName, amount: offered } as const;
    this.conversation.remember(customerId, promise);
    // Affinity is kept for adventurers only; a plain customer has adventurerId 0 and is passed
    // over here and after a refusal.
    if (adventurerId > 0) this.requests.adjustAffinity(adventurerId, 2);
    this.commitMaterialPromise(customerId, commissionId, material.MaterialName);
    const leadDays = this.leadDaysFor(profile, materialId, 'counter');
    // The death chance is worked out for the ordered units, whereas the offers list passes no
    // quantity, so the two figures can differ.
    return {
      ok: true,
      commissionId,
      chance,
      leadDays,
      deathChance: this.materialRunRiskFor(profile, materialId, units)?.deathChance ?? 0,
      message: `${name}は引き受けた — ${relation?.ground.name ?? 'その地'}へ。早くて ${formatFutureSpan(leadDays)}`,
    };
  },
};
