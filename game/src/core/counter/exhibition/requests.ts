import type { ExhibitionMotive } from '../../../content/people/person.ts';
import { exhibitionCounterofferPrice } from '../../rules/exhibition.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { cloneJson } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { ExhibitionVisit } from '../visit/visit-records.ts';
import { exhibitionAskLine, exhibitionCounterofferLine } from './lines.ts';

/** What a visitor asks after the talk. The line keeps its placeholders. */
export interface ExhibitionRequestTalk {
  customerName: string;
  swordId: SwordId;
  swordName: string;
  postedPrice: number;
  line: string;
  counteroffer?: { price: number; motive: ExhibitionMotive; available: boolean };
}

export const exhibitionRequestOperations = {
  getExhibitionVisit(this: GameSession, customerId: CustomerId): ExhibitionVisit | null {
    const visit = this.getVisitOf(customerId)?.exhibition;
    return visit ? cloneJson(visit) : null;
  },

  /** The sword that the visitor is looking at. */
  getExhibitionChoice(this: GameSession, customerId: CustomerId): SwordId | null {
    const visit = openVisitOf(this, customerId);
    const swordId = visit?.browsingSwordId ?? visit?.requestedSwordId;
    return swordId && canAskFor(this, customerId, swordId) ? swordId : null;
  },

  /** The sword asked for, while the request stands. */
  getExhibitionRequest(this: GameSession, customerId: CustomerId): SwordId | null {
    const visit = openVisitOf(this, customerId);
    if (!visit?.requestedSwordId || visit.declined) return null;
    return canAskFor(this, customerId, visit.requestedSwordId) ? visit.requestedSwordId : null;
  },

  /** The request, if the visitor could take the sword home right now. */
  getAvailableExhibitionRequest(this: GameSession, customerId: CustomerId): SwordId | null {
    const visit = openVisitOf(this, customerId);
    if (!visit || visit.requestSelected || this.getTradeProposal(customerId)) return null;
    const swordId = this.getExhibitionRequest(customerId);
    if (!swordId) return null;
    const reserved = this.getReservedSwordForCustomer(customerId);
    if (reserved && reserved !== swordId) return null;
    if (visit.counteroffer?.status === 'offered') return swordId;
    return canPay(this, customerId, swordId, this.craft.getCurrentPrice(swordId)) ? swordId : null;
  },

  getExhibitionRequestConversation(this: GameSession, customerId: CustomerId): ExhibitionRequestTalk | null {
    if (!this.counterVisit?.talkFinished || this.conversation.getSession()) return null;
    const swordId = this.getAvailableExhibitionRequest(customerId);
    if (!swordId) return null;
    const isHeir = this.lineage.get(customerId) !== null;
    const offer = this.getVisitOf(customerId)?.exhibition?.counteroffer;
    const request = {
      customerName: this.customer.getCustomerName(customerId),
      swordId,
      swordName: this.craft.craftingSystem.getSword(swordId)!.SwordName,
      postedPrice: this.craft.getCurrentPrice(swordId),
    };
    if (offer?.status !== 'offered') return { ...request, line: exhibitionAskLine(customerId, isHeir) };
    const { price, motive } = offer;
    return {
      ...request,
      line: exhibitionCounterofferLine(customerId, isHeir),
      counteroffer: { price, motive, available: canPay(this, customerId, swordId, price) },
    };
  },

  /** The smith agrees. The sale itself follows at the counter. */
  selectExhibitionRequest(this: GameSession, customerId: CustomerId, swordId: SwordId): boolean {
    const request = this.getExhibitionRequestConversation(customerId);
    const visit = this.getVisitOf(customerId)?.exhibition;
    if (!visit || request?.swordId !== swordId || request.counteroffer?.available === false) return false;
    if (request.counteroffer) visit.counteroffer!.status = 'accepted';
    visit.selectedPrice = request.counteroffer?.price ?? request.postedPrice;
    visit.requestSelected = true;
    return true;
  },

  declineExhibitionRequest(this: GameSession, customerId: CustomerId): boolean {
    const visit = this.getVisitOf(customerId)?.exhibition;
    if (!visit) return false;
    visit.declined = true;
    if (visit.counteroffer) visit.counteroffer.status = 'declined';
    return true;
  },

  /** Who wants the sword badly enough answers the first refusal with a higher price. */
  declineExhibitionRequestWithCounteroffer(
    this: GameSession,
    customerId: CustomerId,
    swordId: SwordId,
  ): boolean {
    const request = this.getExhibitionRequestConversation(customerId);
    const visit = this.getVisitOf(customerId)?.exhibition;
    if (!visit || request?.swordId !== swordId) return false;
    if (visit.counteroffer) return this.declineExhibitionRequest(customerId);
    const { postedPrice } = request;
    const { motive, desire } = this.exhibitionAppreciation(swordId, customerId);
    const willingToPay = this.previewPurchase(swordId, customerId, postedPrice)?.willingToPay ?? 0;
    const purse = this.getCustomerPurse(customerId);
    const price = exhibitionCounterofferPrice(postedPrice, willingToPay, purse, desire);
    if (price === undefined) return this.declineExhibitionRequest(customerId);
    visit.counteroffer = { price, postedPrice, motive, status: 'offered' };
    return true;
  },

  /** The smith goes back on an agreed price. */
  declineSelectedExhibitionRequest(this: GameSession, customerId: CustomerId, swordId: SwordId): boolean {
    const visit = selectedVisitOf(this, customerId, swordId);
    if (!visit) return false;
    if (this.getExhibitionRequest(customerId) !== swordId) return this.declineExhibitionRequest(customerId);
    visit.requestSelected = false;
    if (visit.counteroffer?.status === 'accepted') visit.counteroffer.status = 'offered';
    return (
      this.declineExhibitionRequestWithCounteroffer(customerId, swordId) ||
      this.declineExhibitionRequest(customerId)
    );
  },

  getAcceptedExhibitionCounteroffer(
    this: GameSession,
    customerId: CustomerId,
    swordId: SwordId,
  ): number | null {
    const offer = selectedVisitOf(this, customerId, swordId)?.counteroffer;
    return offer?.status === 'accepted' ? offer.price : null;
  },

  /** The price agreed in front of the display. Whatever changes meanwhile, only the smith can take it back. */
  getAcceptedExhibitionPrice(this: GameSession, customerId: CustomerId, swordId: SwordId): number | null {
    const visit = selectedVisitOf(this, customerId, swordId);
    if (!visit) return null;
    const { counteroffer, selectedPrice } = visit;
    if (counteroffer?.status === 'accepted') return counteroffer.price;
    return selectedPrice ?? this.craft.getCurrentPrice(swordId);
  },
};

/** Nothing once the visitor has walked out or the matter is settled. */
function openVisitOf(session: GameSession, customerId: CustomerId): ExhibitionVisit | undefined {
  const visit = session.getVisitOf(customerId)?.exhibition;
  return visit && !visit.left && !visit.receipt ? visit : undefined;
}

function canAskFor(session: GameSession, customerId: CustomerId, swordId: SwordId): boolean {
  return (
    session.exhibitionItems().some(({ sword }) => sword.SwordID === swordId) &&
    session.getSaleableItemsFor(customerId).includes(swordId) &&
    !session.getCustomerPurchaseBlockReason(swordId, customerId) &&
    session.exhibitionAsksAbove(swordId, customerId)
  );
}

function canPay(session: GameSession, customerId: CustomerId, swordId: SwordId, price: number): boolean {
  const willingToPay = session.previewPurchase(swordId, customerId, price)?.willingToPay ?? 0;
  return price <= session.getCustomerPurse(customerId) && price <= willingToPay;
}

function selectedVisitOf(
  session: GameSession,
  customerId: CustomerId,
  swordId: SwordId,
): ExhibitionVisit | undefined {
  const visit = openVisitOf(session, customerId);
  const isAgreed = visit?.requestSelected && !visit.declined && visit.requestedSwordId === swordId;
  return isAgreed && !session.getTradeProposal(customerId) ? visit : undefined;
}
