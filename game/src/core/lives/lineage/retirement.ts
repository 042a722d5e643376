/*
 * Lets owners near the end of their life ask what is to become of their sword, and carries out the
 * answer. tickRetirementOffers looks through the active owners and leaves an offer with the
 * lineage system; getRetirementOffer shows it with the days as they stand now; resolveRetirement
 * hands it to the function for the choice. Offers can wait a long time, so those that no longer
 * fit the owner are dropped before new ones are made and before an answer is carried out.
 */
import type { CustomerId } from '../../rules/ids.ts';
import { formatInt } from '../../rules/numbers.ts';
import { titleOrName } from '../../rules/sword-title.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { OwnerRecord } from '../owners/owner-record.ts';
import type { RetirementOffer } from './lineage-system.ts';

export type RetirementChoice = 'buyback' | 'bequeath' | 'keep';

/**
 * If ok is false the choice had no effect, and an offer that still stands stays open for another
 * answer. swordName is empty when there was no offer.
 */
export interface RetirementAnswer {
  ok: boolean;
  message: string;
  swordName: string;
}

export const retirementOperations = {
  /** Owners who feel their end coming ask the smith, once, what is to become of the sword. */
  tickRetirementOffers(this: GameSession): RetirementOffer[] {
    // Comes first, because an old offer for a sword would keep its present owner from making one.
    dropStaleOffers(this);
    forgetBurialsInStock(this);
    const offers: RetirementOffer[] = [];
    for (const owner of this.craft.observationSystem.getActiveOwners()) {
      const offer = offerOf(this, owner);
      if (!offer) continue;
      this.lineage.offerRetirement(offer);
      // A copy, so that the caller does not share the object handed to the lineage system.
      offers.push({ ...offer });
    }
    // Also for those whose visit fell through since the offer.
    this.expectAwaitedPeople();
    return offers;
  },

  /** The owner may take months to come, and lives on meanwhile. */
  getRetirementOffer(this: GameSession, customerId: CustomerId): RetirementOffer | null {
    const offer = this.lineage.getRetirement(customerId);
    const owner = offer && this.craft.observationSystem.getActiveOwnerBySword(offer.swordId);
    // Takes the days left from the owner record: an offer made at 30 days and opened ten days
    // later shows 20. The number stored in the offer serves only if no active owner is found.
    return offer && { ...offer, remainingDays: owner?.LifespanDays ?? offer.remainingDays };
  },

  resolveRetirement(this: GameSession, customerId: CustomerId, choice: RetirementChoice): RetirementAnswer {
    dropStaleOffers(this);
    const offer = this.lineage.getRetirement(customerId);
    if (!offer) return { ok: false, message: '引退の相談は来ていない', swordName: '' };
    return ANSWERS[choice](this, offer);
  },
};

/**
 * Gives an offer only if every condition holds, otherwise null: a real customer, little life left,
 * enough trust, the sword held long enough, and nothing settled or pending for it.
 */
function offerOf(session: GameSession, owner: OwnerRecord): RetirementOffer | null {
  const { retirementRemainingDays, retirementMinTrust, retirementMinHeldDays, buybackRatio } =
    session.lineageBalance;
  const { CustomerID: customerId, SwordID: swordId } = owner;
  const day = session.getDay();
  if (customerId <= 0 || owner.LifespanDays > retirementRemainingDays) return null;
  // With a minimum of 30 days, a sword sold on day 10 can bring an offer from day 40 on.
  if (owner.Trust < retirementMinTrust || day - owner.SoldDay < retirementMinHeldDays) return null;
  if (session.lineage.isSettled(swordId) || session.lineage.hasRetirementForSword(swordId)) return null;
  const sword = session.craft.craftingSystem.getSword(swordId);
  if (!sword) return null;
  // The price starts from FinalPrice, or from BasePrice if that is 0. At a ratio of 0.5, a sword
  // of 250 gives 125; one without a price still gives 1. The heir is asked about with no bequest,
  // as none has been promised yet.
  return {
    customerId,
    adventurerId: owner.AdventurerID || Math.max(0, session.craft.getAdventurerIDByCustomerID(customerId)),
    ownerName: owner.OwnerName,
    swordId,
    swordName: titleOrName(sword),
    buybackPrice: Math.max(1, Math.round((sword.FinalPrice || sword.BasePrice || 0) * buybackRatio)),
    hasHeir: session.hasHeirFor(customerId, false),
    remainingDays: owner.LifespanDays,
    day,
  };
}

/** The owner may have lost the sword, died or made way for a successor since the offer. */
function dropStaleOffers(session: GameSession): void {
  for (const { customerId, ownerName, swordId } of session.lineage.getAllRetirements()) {
    const owner = session.craft.observationSystem.getActiveOwnerBySword(swordId);
    // The name is compared too, because an adventurer's successor can hold the same sword under
    // the same customer number.
    if (owner?.CustomerID !== customerId || owner.OwnerName !== ownerName) {
      session.lineage.resolveRetirement(customerId);
    }
  }
}

function forgetBurialsInStock(session: GameSession): void {
  for (const swordId of session.lineage.getBuriedSwordIds()) {
    if (session.craft.craftingSystem.getSword(swordId)?.Status === 'InStock') session.lineage.unbury(swordId);
  }
}

function buyBack(session: GameSession, offer: RetirementOffer): RetirementAnswer {
  const { customerId, ownerName, swordId, swordName, buybackPrice } = offer;
  const price = formatInt(buybackPrice);
  // Both checks come before any gold moves: too little gold, or a sword that cannot be reclaimed,
  // leaves purse and offer untouched.
  if (session.getGold() < buybackPrice) {
    return { ok: false, message: `資金が足りない（${price}G 必要）`, swordName };
  }
  if (!session.craft.reclaimSwordFromOwner(swordId, 'retirement')) {
    return { ok: false, message: '剣を引き取れなかった', swordName };
  }
  session.craft.adjustPlayerGold(-buybackPrice);
  // What the shop pays out ends up in the owner's purse.
  session.creditCustomerPurse(customerId, buybackPrice);
  session.lineage.resolveRetirement(customerId);
  session.lineage.unbury(swordId);
  session.conversation.remember(customerId, {
    kind: 'retired',
    day: session.getDay(),
    subject: swordName,
    amount: buybackPrice,
  });
  const message = `「${swordName}」を ${price}G で引き取った。${ownerName}の戦いは、これで終わりだ`;
  return { ok: true, message, swordName };
}

function bequeath(session: GameSession, offer: RetirementOffer): RetirementAnswer {
  const { customerId, adventurerId, ownerName, swordId, swordName, hasHeir } = offer;
  // Goes by what the offer said when it was made, not by a new question.
  if (!hasHeir) return { ok: false, message: `${ownerName}に、剣を継ぐ者はいない`, swordName };
  // This promise is what takeBequest looks for when the owner dies.
  session.lineage.promiseBequest({ customerId, adventurerId, swordId });
  leaveWithOwner(session, offer, 'bequeathed', session.lineageBalance.bequestFame, 10);
  const message = `「${swordName}」は${ownerName}の手元に残る。いずれ、その子が帯びて現れるだろう`;
  return { ok: true, message, swordName };
}

function keep(session: GameSession, offer: RetirementOffer): RetirementAnswer {
  const { ownerName, swordName } = offer;
  // No promise is made here, so at an adventurer's death the buried sword has no heir to go to and
  // merely has its record ended.
  leaveWithOwner(session, offer, 'retired', session.lineageBalance.keepFame, 6);
  return { ok: true, message: `「${swordName}」は${ownerName}のものだ。最後まで、その手に`, swordName };
}

function leaveWithOwner(
  session: GameSession,
  { customerId, swordId, swordName }: RetirementOffer,
  kind: 'retired' | 'bequeathed',
  fame: number,
  trust: number,
): void {
  // Burying keeps the sword from being reclaimed when an adventurer dies, and closing the offer
  // keeps the owner from being asked again about the same visit.
  session.lineage.bury(swordId);
  session.lineage.resolveRetirement(customerId);
  session.craft.addReputation(fame);
  session.changeTrust(customerId, trust);
  session.conversation.remember(customerId, { kind, day: session.getDay(), subject: swordName });
}

/**
 * Needs one entry for each RetirementChoice, under the same word.
 */
const ANSWERS = { buyback: buyBack, bequeath, keep };
