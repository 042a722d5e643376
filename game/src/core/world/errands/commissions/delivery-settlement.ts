/*
 * Settles what a runner brings back: the player takes it for an amount of gold or refuses it, and
 * goods, gold, affinity, reputation and memories follow from that. resolveCommissionDelivery is
 * the entry point and sends each kind of delivery to its own routine; only ordinary commissions
 * reach the payment step. That step takes its odds from previewCommissionPayment, so the preview
 * and the outcome agree. Checks that can fail for lack of gold or space come before the changes,
 * which leaves the delivery pending for another try. The remaining methods award experience,
 * settle promises and bring the deliverer to the counter.
 */
import type { MemoryEventKind } from '../../../counter/conversation/customer-memory.ts';
import { ERRAND_EXPERIENCE_BALANCE } from '../../../rules/balance/errands.ts';
import type { AdventurerId, CustomerId } from '../../../rules/ids.ts';
import { formatInt } from '../../../rules/numbers.ts';
import { DELIVERY_CUSTOMER_BASE } from '../../../rules/people/person-ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { CommissionDelivery, MaterialCommission } from '../commission-book.ts';
import { UNNAMED_MATERIAL } from '../discovery/discovery.ts';
import { underpayment } from './commission-chances.ts';
import {
  adjustRunnerStanding,
  type DeliverySettlement,
  failed,
  payRunner,
  STORE_FULL,
  settled,
  storeDelivery,
} from './delivery-steps.ts';

export const deliverySettlementOperations = {
  previewCommissionPayment(
    this: GameSession,
    deliveryId: number,
    amount: number,
  ): { chance: number; affinityLoss: number } {
    const delivery = this.materialCommissions.getPendingDelivery(deliveryId);
    const payable = delivery && !delivery.Gift && !delivery.Discovery;
    // Gifts, discoveries, unknown deliveries and malformed amounts have no price to haggle over,
    // so they show zeros.
    if (!payable || !Number.isInteger(amount) || amount < 0) return { chance: 0, affinityLoss: 0 };
    // Against an agreed 500, paying 500 or more is certain and costs nothing, while 499 goes to
    // the underpayment rule. Paying 0 goes there too, even if the agreed reward is 0.
    // payForDelivery draws the same line with `short`, and the two must stay in step.
    if (amount > 0 && amount >= delivery.AgreedReward) return { chance: 100, affinityLoss: 0 };
    return underpayment(amount, delivery.AgreedReward, this.materialCommissions.getBalance());
  },

  /** Takes a delivery in for an amount of gold; `null` or a negative amount refuses it. */
  resolveCommissionDelivery(
    this: GameSession,
    deliveryId: number,
    amount: number | null,
  ): DeliverySettlement {
    const delivery = this.materialCommissions.getPendingDelivery(deliveryId);
    if (!delivery) return failed('持ち込みが見つからない');
    if (amount !== null && !Number.isInteger(amount)) return failed('提示額を正しく入力してほしい');
    // The order of these branches matters: magic stones and discoveries have their own handling
    // and must leave before the general refusal and payment rules. For a stone, any amount from 0
    // up simply means yes.
    if (delivery.MagicStone) return settleMagicStone(this, delivery, amount !== null && amount >= 0);
    if (delivery.Discovery) return this.resolveDiscoveryDelivery(delivery, amount);
    if (amount === null || amount < 0) {
      return delivery.Gift ? refuseGift(this, delivery) : refuseDelivery(this, delivery);
    }
    // A gift ignores the amount; any number that is not negative accepts it.
    return delivery.Gift ? receiveGift(this, delivery) : payForDelivery(this, delivery, amount);
  },

  /** Returns the line that tells of a new level, or an empty text. */
  awardErrandExperience(
    this: GameSession,
    adventurerId: AdventurerId,
    kind: 'commission' | 'expedition',
    rarity = 'Common',
  ): string {
    const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
    if (!adventurer) return '';
    const balance = ERRAND_EXPERIENCE_BALANCE;
    const [base, deeds, fatigue] =
      kind === 'expedition'
        ? [balance.expeditionBase, balance.expeditionDeeds, balance.expeditionFatigue]
        : [balance.commissionBase, balance.commissionDeeds, balance.commissionFatigue];
    // A rarity missing from the scale table counts as 1, so the base experience is given
    // unchanged.
    const experience = Math.round(base * (balance.rarityScale[rarity] ?? 1));
    const growth = this.craft.questSystem.grantExperience(adventurerId, experience);
    for (let i = 0; i < deeds; i++) this.craft.questSystem.recordDeed(adventurerId);
    // Endurance counts in full tens: 37 gives three steps of relief, and anything below 10 gives
    // none.
    const relief =
      Math.floor((adventurer.Endurance ?? 0) / 10) * this.training.getBalance().fatigueEnduranceRelief;
    // At least 2 points of condition are lost however great the relief: a fatigue of 10 with a
    // relief of 9 costs 2, not 1.
    this.training.adjustCondition(adventurerId, -Math.max(2, fatigue - relief));
    return growth ? `${adventurer.Name} は腕を上げた（Lv.${growth.from} → Lv.${growth.to}）` : '';
  },

  /** What the runner promised turns into what became of it, under every identity that remembers it. */
  settleCommissionPromise(
    this: GameSession,
    record: MaterialCommission | CommissionDelivery,
    becomes: MemoryEventKind,
    amount?: number,
  ): void {
    // The subject has to match the text under which the promise was remembered, and a discovery
    // goes by the common placeholder instead of its material name.
    const subject = record.Discovery ? UNNAMED_MATERIAL : record.MaterialName;
    // A set, because the record's customer number may already be among the adventurer's memory
    // numbers, and each memory should be settled once.
    const customerIds = new Set(this.personMemoryIds(record.AdventurerID));
    if (record.CustomerID > 0) customerIds.add(record.CustomerID);
    for (const customerId of customerIds) {
      this.conversation.settlePromise(customerId, { subject, becomes, day: this.getDay(), amount });
    }
  },

  /**
   * Brings the deliverer to the counter. Under a number of their own they get an adventurer's nature; somebody who is
   * also a customer keeps the nature that the shop has earned with them.
   */
  serveCommissionDeliverer(this: GameSession, adventurerId: AdventurerId, expectedName?: string): CustomerId {
    const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
    if (!adventurer || this.isAdventurerBusyWithCase(adventurerId)) return -1;
    // Guards against a number that now belongs to somebody else: if the caller expects a name, it
    // has to match.
    if (expectedName !== undefined && expectedName !== adventurer.Name) return -1;
    const linked = this.craft.getCustomerIDByAdventurerID(adventurerId);
    // Without a linked customer, adventurer 7 is served as DELIVERY_CUSTOMER_BASE + 7, which keeps
    // such visitors apart from ordinary customer numbers.
    const customerId = linked > 0 ? linked : DELIVERY_CUSTOMER_BASE + (adventurerId as number);
    this.registerAdventurerCustomer(customerId, adventurer, 'Deliverer');
    // A deliverer's own number gets a fresh nature at each visit, while a linked customer gets one
    // only if none is stored yet.
    if (customerId >= DELIVERY_CUSTOMER_BASE || !this.customerNatures.has(customerId)) {
      this.setCustomerNature(customerId, this.buildAdventurerNature(adventurer));
    }
    return this.registerCustomerArrival(customerId, { countsTowardQuota: false });
  },
};

function settleMagicStone(
  session: GameSession,
  delivery: CommissionDelivery,
  received: boolean,
): DeliverySettlement {
  // The delivery is closed whether the stone is taken or not; only the stock differs.
  session.materialCommissions.resolveDelivery(delivery.DeliveryID);
  if (!received) return settled('魔石の手土産を受け取らなかった');
  session.craft.magicStones.receive();
  return settled('魔石を1個受け取った', { received });
}

function refuseGift(session: GameSession, delivery: CommissionDelivery): DeliverySettlement {
  const { refuseAffinityPenalty } = session.materialCommissions.getBalance();
  // Refusing a gift costs half the usual penalty, but never less than 1: a penalty of 5 gives 3
  // (2.5 rounded up), and 0 still gives 1. Reputation is left alone, and there is no promise to
  // settle.
  const loss = Math.max(1, Math.round(refuseAffinityPenalty / 2));
  session.materialCommissions.resolveDelivery(delivery.DeliveryID);
  session.requests.adjustAffinity(delivery.AdventurerID, -loss);
  return settled(`${delivery.AdventurerName} の手土産は受け取らなかった`, { affinityDelta: -loss });
}

function refuseDelivery(session: GameSession, delivery: CommissionDelivery): DeliverySettlement {
  const { refuseAffinityPenalty, refuseReputationPenalty } = session.materialCommissions.getBalance();
  session.materialCommissions.resolveDelivery(delivery.DeliveryID);
  // The promise is closed as 'declined', the same ending as when the runner rejects a low payment.
  session.settleCommissionPromise(delivery, 'declined');
  adjustRunnerStanding(session, delivery, -refuseAffinityPenalty);
  session.craft.addReputation(-refuseReputationPenalty);
  return settled(`${delivery.AdventurerName} の持ち込みを受け取らなかった（信頼が下がった）`, {
    affinityDelta: -refuseAffinityPenalty,
  });
}

function receiveGift(session: GameSession, delivery: CommissionDelivery): DeliverySettlement {
  const { AdventurerID, AdventurerName, MaterialName, Quantity, Quality } = delivery;
  // Storing comes first: with a full store the method returns before the delivery is resolved, so
  // the gift is still pending.
  if (!storeDelivery(session, delivery, 'gift')) return failed(STORE_FULL);
  const { affinityGain } = session.spontaneousGiftBalance;
  session.materialCommissions.resolveDelivery(delivery.DeliveryID);
  session.requests.adjustAffinity(AdventurerID, affinityGain);
  for (const customerId of session.personMemoryIds(AdventurerID)) {
    session.conversation.remember(customerId, {
      kind: 'advised',
      day: session.getDay(),
      subject: MaterialName,
    });
  }
  return settled(`${AdventurerName} の手土産「${MaterialName}」×${Quantity}（品質${Quality}）を受け取った`, {
    received: true,
    affinityDelta: affinityGain,
  });
}

function payForDelivery(
  session: GameSession,
  delivery: CommissionDelivery,
  amount: number,
): DeliverySettlement {
  const { AdventurerID, MaterialID, MaterialName, Quantity, Quality, AgreedReward } = delivery;
  // Gold and space are checked before anything else, because an underpayment lowers the runner's
  // standing at once and a failure after that would leave the loss behind.
  if (session.getGold() < amount) return failed('資金不足で支払えない');
  if (!session.craft.materialManager.canAddMaterial(MaterialID, Quantity, Quality)) return failed(STORE_FULL);

  const short = amount === 0 || amount < AgreedReward;
  const { chance, affinityLoss } = session.previewCommissionPayment(delivery.DeliveryID, amount);
  if (short) {
    // The loss applies as soon as too little is offered, whether or not the runner then agrees.
    adjustRunnerStanding(session, delivery, -affinityLoss);
    // With a chance of 40, a roll of 39 accepts and 40 refuses. A chance of 0 refuses without
    // drawing from the random source.
    const accepted = chance > 0 ? session.requestRng.nextInt(100) < chance : false;
    if (!accepted) {
      // The runner takes the goods home, so the delivery is closed and cannot be offered a better
      // price afterwards.
      session.materialCommissions.resolveDelivery(delivery.DeliveryID);
      session.settleCommissionPromise(delivery, 'declined');
      return settled('提示額では譲れないと断られた。素材は持ち帰られ、信頼が下がった。', {
        affinityDelta: -affinityLoss,
      });
    }
  }
  if (!storeDelivery(session, delivery, 'talk')) return failed(STORE_FULL);
  payRunner(session, delivery, amount);

  const { fairPayAffinityGain, fairPayReputationGain } = session.materialCommissions.getBalance();
  // Only payment in full earns standing and reputation; an accepted underpayment has already had
  // its loss above.
  if (!short) {
    adjustRunnerStanding(session, delivery, fairPayAffinityGain);
    session.craft.addReputation(fairPayReputationGain);
  }
  // If the material is unknown this is undefined, and awardErrandExperience then falls back to
  // 'Common'.
  const rarity = session.craft.materialManager.getMaterialData(MaterialID)?.Rarity;
  // Experience is earned for the errand itself, so it is granted after an accepted underpayment
  // too.
  const growth = session.awardErrandExperience(AdventurerID, 'commission', rarity);
  const verdict = short
    ? '約束より少ない報酬で受け取った（信頼が下がった）'
    : '約束どおり支払った（信頼が育った）';
  const gold = formatInt(amount);
  const message = `${MaterialName}×${Quantity}（品質${Quality}）を受け取り、${gold}G を払った — ${verdict}`;
  return settled(growth ? `${message}。${growth}` : message, {
    received: true,
    paid: amount,
    affinityDelta: short ? -affinityLoss : fairPayAffinityGain,
  });
}
