import type { ChoiceEffects, TradeAction } from '../../../content/conversation/scene.ts';
import type { TradeProposal } from '../../lives/contracts/ledger-records.ts';
import { salesLevy } from '../../rules/balance/workshop.ts';
import type { CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import { truncInt } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';

export interface TradeTerms {
  action: TradeAction;
  price: number;
  /** Gold that changes hands with the sword. */
  paid: number;
  /** On the whole price. */
  levy: number;
  /** On what is paid now. */
  paidLevy: number;
  dueDay: Turn;
}

export const tradeTermOperations = {
  /** What was agreed in talk, or the hand-over of the relic that waits for this customer. */
  getTradeProposal(this: GameSession, customerId: CustomerId): TradeProposal | undefined {
    const relic = this.shopStory.relicForCustomer(customerId);
    if (!relic || this.craft.craftingSystem.getSword(relic.swordId)?.Status !== 'InStock') {
      return this.shopStory.proposal(customerId);
    }
    const action = relic.terms ?? (relic.decision === 'heir' ? 'gift' : 'sale');
    return {
      customerId,
      day: this.getDay(),
      sceneId: 'relic',
      title: '傷の値段',
      choice: action === 'gift' ? '無償で贈る' : 'その場で支払い',
      action,
      effects: {},
      reply: '',
      swordId: relic.swordId,
    };
  },

  /** Withdraws the terms. For a relic this takes back the whole decision. */
  cancelTradeProposal(this: GameSession, customerId: CustomerId): void {
    const relic = this.shopStory.relicForCustomer(customerId);
    if (relic) {
      const { decision: _decision, terms: _terms, ...undecided } = relic;
      this.shopStory.setRelic(undecided);
    }
    this.shopStory.cancel(customerId);
  },

  getTradeTerms(this: GameSession, customerId: CustomerId, swordId: SwordId): TradeTerms {
    const action = actionFor(this, customerId, swordId);
    const price = priceFor(this, action, customerId, swordId);
    let paid = price;
    let turns = 1;
    if (action === 'loan') turns = 2;
    if (action === 'deferred') paid = 0;
    if (action === 'credit') {
      paid = Math.ceil(price / 2);
      turns = 12;
    }
    const levy = this.salesLevyOn(price);
    const paidLevy = price > 0 ? Math.floor((levy * paid) / price) : 0;
    return { action, price, paid, levy, paidLevy, dueDay: this.getDay() + turns };
  },

  /** What the town takes of a price. The merchants spare their friends a part. */
  salesLevyOn(this: GameSession, price: number): number {
    const levy = salesLevy(price, this.salesLevyBalance);
    const relief = this.craft.getMerchantLevyRelief();
    return relief > 0 ? Math.max(0, Math.round(levy * (1 - relief))) : levy;
  },

  /** What an answer in talk promised takes effect with the trade. */
  applyTradePromise(this: GameSession, customerId: CustomerId, effects: ChoiceEffects): void {
    const { tradeAction: _action, impression = 0, ...promised } = effects;
    this.applyConversationEffects(customerId, promised);
    this.changeTrust(customerId, truncInt(impression / 3));
  },

  /** The talk led to an errand instead of a sale, and that errand has now been posted. */
  commitMaterialPromise(
    this: GameSession,
    customerId: CustomerId,
    commissionId: number,
    material: string,
  ): void {
    const proposal = this.getTradeProposal(customerId);
    if (proposal?.action !== 'material') return;
    this.shopStory.cancel(customerId);
    this.applyTradePromise(customerId, proposal.effects);
    this.shopStory.record({
      id: `commission:${commissionId}`,
      day: this.getDay(),
      customerId,
      title: proposal.title,
      text: '{name}に{material}を頼んだ。依頼の帳面に約束を残した。',
      vars: { name: this.customer.getCustomerName(customerId), material },
      tone: 'info',
    });
  },
};

/** Terms that were made for one sword say nothing about the others. */
function actionFor(session: GameSession, customerId: CustomerId, swordId: SwordId): TradeAction {
  const proposal = session.getTradeProposal(customerId);
  return proposal && (proposal.swordId ?? swordId) === swordId ? proposal.action : 'sale';
}

function priceFor(
  session: GameSession,
  action: TradeAction,
  customerId: CustomerId,
  swordId: SwordId,
): number {
  if (action === 'gift' || action === 'donate' || action === 'loan') return 0;
  if (action === 'cost') return Math.max(1, Math.ceil(session.craft.calculateMaterialCost(swordId)));
  return session.getAcceptedExhibitionPrice(customerId, swordId) ?? session.craft.getCurrentPrice(swordId);
}
