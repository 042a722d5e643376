/*
 * Gathers from the game session what the customer's card shows besides the readable traits, as one
 * plain snapshot. Each call reads the session afresh and keeps nothing, so a view goes stale once
 * the game moves on and has to be read again. Null stands for a fact that does not apply, which
 * lets the card leave that part out.
 */
import type { CustomerWish } from '../../../../core/counter/visit/visit-records.ts';
import type { CustomerArc } from '../../../../core/lives/people/customer-arc.ts';
import type { FactionTier } from '../../../../core/rules/balance/factions.ts';
import type { CustomerId, Turn } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';

/** What the smith remembers and guesses about the customer, beside the nature that can be read. */
export interface VisitorView {
  wishes: readonly CustomerWish[];
  strength: { level: number; power: number; estimated: boolean } | null;
  /**
   * Needs both an invited customer and a request still found for them; either one alone gives
   * false.
   */
  isInvited: boolean;
  /** The last sword that the shop entrusted to this customer. */
  lastSword: { day: Turn; name: string } | null;
  arc: CustomerArc;
  purchaseIntention: number;
  tier: Readonly<FactionTier> | null;
  /** The eye, while it has more to learn. */
  eye: { level: number; xp: number; xpForNext: number } | null;
}

export function readVisitor(game: GameSession, customerId: CustomerId): VisitorView {
  const { craft } = game;
  // Takes the last record in list order; an empty list gives undefined and so a null last sword.
  const owner = game.getEntrustedRecords(customerId).at(-1);
  // The affiliation is taken from the visible nature, so no tier is looked up while that nature
  // holds none.
  const { affiliation } = game.getVisibleCustomerNature(customerId);
  return {
    wishes: game.getActiveCustomerWishes().filter((wish) => wish.customerId === customerId),
    strength: game.getCustomerStrength(customerId),
    isInvited:
      game.isInvitedAdventurerCustomer(customerId) && game.getInvitedRequestForCustomer(customerId) !== null,
    lastSword: owner
      ? { day: owner.SoldDay, name: craft.craftingSystem.getSword(owner.SwordID)?.SwordName ?? '' }
      : null,
    arc: game.getCustomerArc(customerId),
    purchaseIntention: game.customer.calculatePurchaseIntention(customerId),
    tier: affiliation ? craft.getFactionTier(affiliation) : null,
    eye: craft.getNextAppraisalRevealLabel()
      ? {
          level: craft.getAppraisalEyeLevel(),
          xp: craft.getAppraisalEyeXp(),
          xpForNext: craft.getAppraisalEyeXpForNext(),
        }
      : null,
  };
}
