import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { ConversationEnd } from '../conversation/talk.ts';
import type { CustomerWish } from './visit-records.ts';

export interface Farewell {
  talk: ConversationEnd | null;
  /** What the visitor did not find, in writing. */
  wish: CustomerWish | null;
  /** How an adventurer who was asked to come leaves. */
  invitation: { adventurerName: string; isKept: boolean } | null;
}

export interface LeavingOptions {
  /** A shop that closes on its visitor keeps what was decided, and answers for the invitation on the next morning. */
  isClosing?: boolean;
  /** False when nobody is there to take a wish down. */
  mayLeaveWish?: boolean;
}

export const leavingOperations = {
  /** The visitor leaves the counter. All that follows from it happens here, in this order. Null when nobody is there. */
  seeOffVisitor(
    this: GameSession,
    { isClosing = false, mayLeaveWish = true }: LeavingOptions = {},
  ): Farewell | null {
    const customerId = this.getCounterCustomerId();
    if (customerId === null) {
      this.clearCounterVisit();
      return null;
    }
    if (isClosing) this.shopStory.cancel(customerId);
    else this.cancelTradeProposal(customerId);
    const talk = this.endConversation();
    const wish = mayLeaveWish && !this.counterVisit?.tookSword ? this.recordCustomerWish(customerId) : null;
    const invitation = isClosing ? null : settleInvitation(this, customerId);
    this.dismissCounterCustomer(customerId);
    return { talk, wish, invitation };
  },
};

/** Who was asked to come for a sword is disappointed without it, but not while that visit is still to come. */
function settleInvitation(session: GameSession, customerId: CustomerId): Farewell['invitation'] {
  const kept = session.counterVisit?.keptRequestId;
  if (kept !== undefined) {
    const adventurerName = session.requests.getRequest(kept)?.AdventurerName;
    return adventurerName ? { adventurerName, isKept: true } : null;
  }
  const invited = session.getInvitedRequestForCustomer(customerId);
  if (!invited || session.getRequestVisitState(invited.RequestID) !== 'none') return null;
  return session.resolveInvitedVisit(invited.RequestID)
    ? { adventurerName: invited.AdventurerName, isKept: false }
    : null;
}
