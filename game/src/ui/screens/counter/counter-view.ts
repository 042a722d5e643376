import type {
  CustomerPresentation,
  VisibleCustomerNature,
} from '../../../core/counter/customers/customer-nature.ts';
import type { ExhibitionRequestTalk } from '../../../core/counter/exhibition/requests.ts';
import type { TradeProposal } from '../../../core/lives/contracts/ledger-records.ts';
import type { CustomerId, SwordId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { isFeatureOpen } from '../../../guide/features.ts';
import { inBaseOrder, type StockSword } from './stock/sword-order.ts';

/** The customer at the counter, and what could be sold. */
export interface CounterView {
  name: string;
  presentation: CustomerPresentation;
  nature: VisibleCustomerNature;
  /** In the order of the list. */
  stock: StockSword[];
  /** The sword held for this customer; 0 for none. */
  reservedSwordId: SwordId;
  /** The displayed sword that the customer asks for, if it may be sold to them. */
  requestedSwordId: SwordId | null;
  isRequestSelected: boolean;
  request: ExhibitionRequestTalk | null;
  proposal: TradeProposal | undefined;
  /** The smith may ask the customer for materials right now. */
  canAsk: boolean;
}

export function readCounter(game: GameSession, customerId: CustomerId): CounterView {
  const { craft } = game;
  const stock = inBaseOrder(
    game.getSaleableItemsFor(customerId).flatMap((swordId): StockSword[] => {
      const sword = craft.craftingSystem.getSword(swordId);
      if (!sword?.Appraised) return [];
      const isDisplayed = craft.isSwordDisplayed(swordId) !== 0;
      return [{ sword, price: craft.getCurrentPrice(swordId), isDisplayed }];
    }),
  );
  const requested = game.getExhibitionRequest(customerId);
  return {
    name: game.customer.getCustomerName(customerId) || '名無しの冒険者',
    presentation: game.getCustomerPresentation(customerId),
    nature: game.getVisibleCustomerNature(customerId),
    stock,
    reservedSwordId: game.getReservedSwordForCustomer(customerId),
    requestedSwordId: isInStock(stock, requested) ? requested : null,
    isRequestSelected: game.getExhibitionVisit(customerId)?.requestSelected === true,
    request: game.getExhibitionRequestConversation(customerId),
    proposal: game.getTradeProposal(customerId),
    canAsk: isFeatureOpen(game, 'materialRequest') && game.canAskAtCounter(customerId).ok,
  };
}

export const isInStock = (stock: readonly StockSword[], swordId: SwordId | null): boolean =>
  stock.some(({ sword }) => sword.SwordID === swordId);

/** The sword that lies on the counter when the trade begins. */
export function firstSword(view: CounterView): SwordId | null {
  const { proposal, reservedSwordId, isRequestSelected, requestedSwordId, stock } = view;
  if (proposal?.swordId) return proposal.swordId;
  if (isInStock(stock, reservedSwordId)) return reservedSwordId;
  if (isRequestSelected && requestedSwordId) return requestedSwordId;
  return stock[0]?.sword.SwordID ?? null;
}

/** The talk leads on to a sword on display, which the customer will ask for. */
export function leadsToRequest(view: CounterView): boolean {
  const { requestedSwordId, isRequestSelected, proposal, reservedSwordId } = view;
  if (requestedSwordId === null || isRequestSelected || proposal) return false;
  return reservedSwordId === 0 || reservedSwordId === requestedSwordId;
}

export type CounterTourMode = 'talk' | 'sell' | 'ask';

/** What the guide can explain at this moment; null for what explains itself. */
export function counterTourMode(moment: {
  isTalking: boolean;
  /** The customer asks for a sword on display, or has been promised one. */
  isRequest: boolean;
  isSettled: boolean;
  isAsking: boolean;
  hasSword: boolean;
}): CounterTourMode | null {
  const { isTalking, isRequest, isSettled, isAsking, hasSword } = moment;
  if (isTalking) return 'talk';
  if (isRequest || isSettled) return null;
  if (isAsking) return 'ask';
  return hasSword ? 'sell' : null;
}

const GREEDY_FROM = 75;
const UNSCRUPULOUS_TO = 40;

/** Worth a darker tune: a customer who may misuse a sword, or a sword that will devour the customer. */
export function isRisky({ ambition, ethics }: VisibleCustomerNature, tendency: string | undefined): boolean {
  if (tendency === 'Dangerous') return true;
  return ambition !== undefined && ambition >= GREEDY_FROM && (ethics ?? 0) <= UNSCRUPULOUS_TO;
}
