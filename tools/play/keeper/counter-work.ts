import type { MaterialOffer } from '../../../game/src/core/counter/conversation/conversation-system.ts';
import type { OfferAnswer } from '../../../game/src/core/counter/offers/material-offers.ts';
import type { Rng } from '../../../game/src/core/rules/random.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';
import type { Habits } from './habits.ts';

const MAX_ANSWERS = 20;
/** What these answers settle is no plain sale at the counter. */
const OTHER_BUSINESS = ['donate', 'material', 'cost'];

/** Talks with every visitor of the turn, and sells what fits. */
export function serveVisitors(session: GameSession, dice: Rng, habits: Habits): void {
  for (let served = 0; served < habits.visitorsServed; served++) {
    const visitor = session.serveCustomer();
    if (visitor <= 0) break;
    talk(session, visitor, dice, habits);
    sell(session, visitor, habits);
    session.seeOffVisitor();
  }
  receiveDeliveries(session);
}

function talk(session: GameSession, visitor: number, dice: Rng, { offerAnswer }: Habits): void {
  let view = session.beginConversation(visitor);
  for (let answers = 0; view && !view.done && answers < MAX_ANSWERS; answers++) {
    if (view.offer) settleOffer(session, view.offer, offerAnswer);
    const open = view.choices.filter(({ enabled, id }) => enabled && id !== 'buy_back');
    const plain = open.filter(({ tradeAction }) => !OTHER_BUSINESS.includes(tradeAction ?? ''));
    const brought =
      offerAnswer === 'accept' ? [] : open.filter(({ tradeAction }) => tradeAction === 'material');
    const choices = [brought, plain, open].find(({ length }) => length > 0);
    if (!choices) break;
    view = session.chooseConversation(choices[dice.nextInt(choices.length)]!.id).view;
  }
  if (view?.offer) settleOffer(session, view.offer, offerAnswer);
  session.endConversation();
}

function settleOffer(
  session: GameSession,
  { askPrice, trueValue }: MaterialOffer,
  answer: OfferAnswer,
): void {
  if (answer !== 'accept' && session.resolveMaterialOffer(answer).ok) return;
  const isFair = askPrice <= trueValue && askPrice <= session.getGold() / 10;
  session.resolveMaterialOffer(isFair ? 'accept' : 'decline');
}

function sell(session: GameSession, visitor: number, { boldness, secondPrice }: Habits): boolean {
  const request = session.getExhibitionRequestConversation(visitor);
  if (request && session.selectExhibitionRequest(visitor, request.swordId)) {
    if (session.sellSwordToCustomerEx(request.swordId, visitor).sold) return true;
  }
  const promised = session.getTradeProposal(visitor)?.swordId;
  if (promised) return session.sellSwordToCustomerEx(promised, visitor).sold;

  const best = bestOffer(session, visitor, boldness);
  if (!best) return false;
  session.craft.setCustomPrice(best.swordId, best.price);
  const first = session.sellSwordToCustomerEx(best.swordId, visitor);
  if (first.sold || first.customerLeft) return first.sold;
  session.craft.setCustomPrice(best.swordId, Math.round(best.price * secondPrice));
  return session.sellSwordToCustomerEx(best.swordId, visitor).sold;
}

/** The sword that is held for this visitor, else the one that should bring the most at a price likely to be paid. */
function bestOffer(
  session: GameSession,
  visitor: number,
  boldness: number,
): { swordId: number; price: number } | null {
  let best: { swordId: number; price: number; gain: number } | null = null;
  const forSale = session.getSaleableItemsFor(visitor);
  const held = session.getReservedSwordForCustomer(visitor);
  for (const swordId of forSale.includes(held) ? [held] : forSale) {
    const price = Math.round(session.getRecommendedPriceFor(swordId, visitor) * boldness);
    const preview = session.previewPurchase(swordId, visitor, price);
    if (!preview || preview.blockedReason || price < session.craft.calculateMaterialCost(swordId)) continue;
    const gain = (price * preview.chance) / 100;
    if (gain > (best?.gain ?? 0)) best = { swordId, price, gain };
  }
  return best;
}

/** Materials that were asked for, and gifts: paid as agreed. */
function receiveDeliveries(session: GameSession): void {
  for (const delivery of session.getPendingCommissionDeliveries()) {
    if (session.serveCommissionDeliverer(delivery.AdventurerID, delivery.AdventurerName) <= 0) continue;
    if (delivery.AgreedReward <= session.getGold()) {
      session.resolveCommissionDelivery(delivery.DeliveryID, delivery.AgreedReward);
    }
    session.seeOffVisitor();
  }
}
