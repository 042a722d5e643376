/*
 * Decides why a customer comes to the shop, from the strongest reason down to the weakest. A
 * definite purpose is asked for first, then the customer's history with the shop, and last what a
 * stranger may have heard, where dice can play a part. The first answer found wins, and for the
 * visitor at the counter it is stored on the visit. Smaller queries about heard deeds, trusted
 * regulars and goods brought along supply the facts and can also be used by themselves.
 */
import type { ArrivalKind } from '../../../content/conversation/scene.ts';
import type { HeardDeed } from '../../lives/hearsay/reputation-system.ts';
import type { CustomerId } from '../../rules/ids.ts';
import {
  ARRIVAL_LABELS,
  FACTION_ERRAND_CHANCE,
  INFAMY_ARRIVAL_MIN,
  REFERRAL_CHANCE,
  REFERRAL_FAME_MIN,
  REFERRAL_TRUST_MIN,
  RUMOR_FAME_MIN,
} from '../../rules/people/arrivals.ts';
import { isBadDeed } from '../../rules/people/deed-kinds.ts';
import { DELIVERY_CUSTOMER_BASE, INVITED_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { CommissionDelivery } from '../../world/errands/commission-book.ts';
import { firstPurposeOf } from './purposes.ts';

/** Someone who has bought one sword is bound to the shop from this trust on. */
const DESTINY_TRUST = 70;

export const arrivalReasonOperations = {
  /** Why the customer comes. For the visitor at the counter this is settled once and stays so. */
  getArrivalReason(this: GameSession, customerId: CustomerId): ArrivalKind {
    const visit = this.getVisitOf(customerId);
    // The last stage may roll dice, so working the reason out again could change it in the middle
    // of a visit and would use up further random numbers.
    if (visit?.arrival) return visit.arrival;
    // The first two stages return undefined when they find nothing. The last one always gives a
    // reason, so the result is complete.
    const reason =
      purposeOf(this, customerId) ?? familiarReason(this, customerId) ?? strangersReason(this, customerId);
    if (visit) visit.arrival = reason;
    return reason;
  },

  getArrivalLabel(this: GameSession, kind: ArrivalKind): string {
    return ARRIVAL_LABELS[kind];
  },

  /** What the customer has heard of the shop's doings and not brought up yet. */
  heardDeed(this: GameSession, customerId: CustomerId): HeardDeed | null {
    // A customer whose nature is not in the map simply has no affiliation here; the lookup goes on
    // without one.
    const { affiliation } = this.customerNatures.get(customerId) ?? {};
    return this.reputation.heardBy(customerId, affiliation, (deed) => this.isDeedAboutDead(deed));
  },

  comesForWrongedFriend(this: GameSession, customerId: CustomerId): boolean {
    const heard = this.heardDeed(customerId);
    // Both are needed: the tie must be that of a companion, and the deed a bad one. A good deed to
    // a friend is no cause for reprisal.
    return heard?.tie === 'companion' && isBadDeed(heard.deed.kind);
  },

  /** Somebody who has bought here and would send others. */
  hasTrustedRegular(this: GameSession): boolean {
    for (const [customerId, { trust }] of this.customerNatures) {
      // Trust alone is not enough. Somebody who trusts the shop but has bought nothing does not
      // count.
      if (trust >= REFERRAL_TRUST_MIN && this.customer.getCustomerTotalItems(customerId) > 0) return true;
    }
    return false;
  },
};

function purposeOf(session: GameSession, customerId: CustomerId): ArrivalKind | undefined {
  const first = firstPurposeOf(session, customerId);
  // A trophy goes before everything. Otherwise what an adventurer brings or fetches takes the
  // place of another purpose, which stays as the fallback.
  return first === 'Trophy' ? first : (adventurersReason(session, customerId) ?? first);
}

/** Ordered goods, and gifts. */
export function goodsBroughtBy(session: GameSession, customerId: CustomerId): CommissionDelivery[] {
  const adventurerId = session.resolveAdventurerId(customerId);
  return session.materialCommissions
    .getPendingDeliveries()
    .filter(({ AdventurerID }) => adventurerId > 0 && AdventurerID === adventurerId);
}

/** The number tells how an adventurer came first. Later the same person may come for anything else. */
function adventurersReason(session: GameSession, customerId: CustomerId): ArrivalKind | undefined {
  // Ordinary customers have lower numbers and leave here, so the lookups below are made only for
  // adventurers.
  if (customerId < DELIVERY_CUSTOMER_BASE) return undefined;
  const fetches = session.getReservedSwordForCustomer(customerId) > 0 && 'Invited';
  const brings = goodsBroughtBy(session, customerId).length > 0 && 'Delivery';
  // An invited number looks for the sword first and a delivery number for the goods first; each
  // falls back to the other. If neither holds, the chain ends in false, which is turned into
  // undefined so that the caller's ?? moves on.
  return (customerId >= INVITED_CUSTOMER_BASE ? fetches || brings : brings || fetches) || undefined;
}

function familiarReason(session: GameSession, customerId: CustomerId): ArrivalKind | undefined {
  const owned = session.getOwnRecords(customerId);
  // What has become of a sword outweighs the number of purchases, so even a customer with many
  // swords comes for the aftermath.
  if (owned.some(({ Status }) => Status === 'Hero' || Status === 'Berserk')) return 'Aftermath';
  const bought = session.customer.getCustomerTotalItems(customerId);
  if (bought >= 2) return 'Destiny';
  // Two swords make it "Destiny" whatever the trust. With one it depends: 70 gives "Destiny", 69
  // gives "Regular".
  if (bought === 1) {
    return session.getCustomerNature(customerId).trust >= DESTINY_TRUST ? 'Destiny' : 'Regular';
  }
  // Reached only without any purchase. A count of 1 is not yet a return, and the stranger's
  // reasons take over.
  return session.customer.getCustomerVisitCount(customerId) > 1 ? 'Returning' : undefined;
}

function strangersReason(session: GameSession, customerId: CustomerId): ArrivalKind {
  // A known referrer settles it without a roll.
  if (session.aftermath.getReferrer(customerId) > 0) return 'Referred';
  const { affiliation } = session.getCustomerNature(customerId);
  const isOnGoodTerms = session.craft.getFactionPriceFactorForCustomer(affiliation) > 1;
  // The dice are asked only if the visitor belongs to a faction and there is war or a favorable
  // price factor. Moving the roll out of this condition would shift every later result of the same
  // generator.
  if (affiliation && (session.isAtWar() || isOnGoodTerms)) {
    const roll = session.conversationRng.nextInt(100);
    if (roll < FACTION_ERRAND_CHANCE) return 'Faction';
  }
  const fame = session.getReputation();
  const infamy = session.craft.getInfamy();
  // Both must hold: the infamy has to exceed the fame and reach its own minimum. It is tested
  // before the referral, so a shop of bad name is not recommended.
  if (infamy > fame && infamy >= INFAMY_ARRIVAL_MIN) return 'Infamy';
  // The second roll is independent of the first and can follow a failed one. Without enough fame
  // or a trusted regular it is not made.
  if (fame >= REFERRAL_FAME_MIN && session.hasTrustedRegular()) {
    const roll = session.conversationRng.nextInt(100);
    if (roll < REFERRAL_CHANCE) return 'Referred';
  }
  return fame >= RUMOR_FAME_MIN ? 'HeardRumor' : 'FirstWalkIn';
}
