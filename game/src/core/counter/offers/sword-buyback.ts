/*
 * Lets the smith buy back a sword from a customer in the middle of a talk. The scene decides which
 * sword is meant, the owner's record and trust give a quote, and one proposal settles it. A
 * proposal passes its checks, may draw a number, moves the sword and the gold if accepted, and
 * then advances the talk with the matching choice. The operations take the game session as their
 * this and reach one another through it, so they must be called on a session.
 */
import type { OwnerRecord } from '../../lives/owners/owner-record.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { clamp, formatInt } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { ConversationView } from '../conversation/talk-view.ts';
import { activeOwnerRecords } from '../customers/active-owners.ts';
import { acceptanceChance, askingPrice, estimatedValue } from './buyback-rules.ts';

/** A sword that the shop could take back, and what it was sold for. */
export interface RefundOffer {
  swordId: SwordId;
  swordName: string;
  /**
   * At least 1, also where the records give nothing higher.
   */
  price: number;
}

export interface SwordBuybackQuote {
  swordId: SwordId;
  swordName: string;
  soldPrice: number;
  /**
   * Counted from the day of sale and held at 0 or more.
   */
  heldDays: number;
  /**
   * Held between 0 and 100 before it enters the price.
   */
  erosion: number;
  estimatedValue: number;
  askingPrice: number;
  /** 0 unless a whole number of gold was named. */
  offeredPrice: number;
  /** Percent. */
  acceptanceChance: number;
}

export interface BuybackResult {
  /** The offer was heard, whatever the answer. */
  ok: boolean;
  /**
   * Can be true only together with ok.
   */
  accepted: boolean;
  paid: number;
  /**
   * Empty when the offer was not heard.
   */
  reply: string;
  /**
   * The view from before the call when the offer was not heard, otherwise the one after the
   * owner's answer.
   */
  view: ConversationView | null;
  notes: string[];
}

/** Which sword the customer would give back: the one bought last, or the one that eats most into its bearer. */
type RefundBasis = 'latest' | 'erosion';

/**
 * In these scenes, and in rewordings of them, the talk is about the most eroding sword instead of
 * the latest one.
 */
const EROSION_BUYBACK_SCENES: ReadonlySet<string> = new Set(['omen_voice', 'omen_changed', 'cb_warned']);

/** The owner speaks while the sword holds on to the hand. */
const CLINGING_ROUGH = '「……その額じゃ、まだ渡せない」';
const CLINGING_POLITE = '「……その額では、まだ渡せません」';

export const swordBuybackOperations = {
  isErosionSwordBuybackScene(this: GameSession, sceneId: string): boolean {
    return EROSION_BUYBACK_SCENES.has(sceneBehind(this, sceneId));
  },

  // The numbered personal scenes are matched by the id as given, for example personal_12_buyback,
  // while the other two checks look behind a rewording first.
  isSwordBuybackScene(this: GameSession, sceneId: string): boolean {
    return (
      sceneBehind(this, sceneId) === 'relic_own_old_work' ||
      /^personal_\d+_buyback$/.test(sceneId) ||
      this.isErosionSwordBuybackScene(sceneId)
    );
  },

  getRefundOffer(
    this: GameSession,
    customerId: CustomerId,
    basis: RefundBasis = 'latest',
  ): RefundOffer | null {
    const owner = returnableSwordOf(this, customerId, basis);
    const sword = owner && this.craft.craftingSystem.getSword(owner.SwordID);
    if (!sword) return null;
    // The oldest saves do not say what was paid.
    const paid: number | undefined = owner.SalePrice;
    // A missing sale price falls back to the appraised value, and if that is missing or 0, to the
    // final price. With no sale price, an appraisal of 0 and a final price of 300, the offer is
    // 300. A recorded price of 0 does not get this far, since such records are not returnable.
    const price = paid ?? (sword.AppraisalResult?.AppraisedValue || sword.FinalPrice);
    return { swordId: sword.SwordID, swordName: sword.SwordName, price: Math.max(1, price) };
  },

  getBuybackOffer(this: GameSession, customerId: CustomerId): RefundOffer | null {
    const talk = this.conversation.getSession();
    // The talk must be with this very customer. Somebody else's erosion scene leaves the choice at
    // the latest sword.
    const isEroding = talk?.customerId === customerId && this.isErosionSwordBuybackScene(talk.sceneId);
    return this.getRefundOffer(customerId, isEroding ? 'erosion' : 'latest');
  },

  getSwordBuybackQuote(this: GameSession, customerId: CustomerId, offered = 0): SwordBuybackQuote | null {
    const offer = this.getBuybackOffer(customerId);
    // The offer carries no day of sale and no erosion, so the record is looked up again by sword
    // id.
    const owner = activeOwnerRecords(this, customerId).find(({ SwordID }) => SwordID === offer?.swordId);
    if (!offer || !owner) return null;
    const { trust } = this.getCustomerNature(customerId);
    // The estimate and the asking price both work from these figures, so they cannot disagree
    // about the sword.
    const used = {
      soldPrice: offer.price,
      heldDays: Math.max(0, this.getDay() - owner.SoldDay),
      erosion: clamp(owner.CurrentErosion, 0, 100),
    };
    const asking = askingPrice({ ...used, trust });
    // An amount that is not a whole number of at least 1 counts as 0, so a half-typed price still
    // yields a quote.
    const offeredPrice = isGoldAmount(offered) ? offered : 0;
    return {
      swordId: offer.swordId,
      swordName: offer.swordName,
      ...used,
      estimatedValue: estimatedValue({ ...used, trust }),
      askingPrice: asking,
      offeredPrice,
      acceptanceChance: acceptanceChance(offeredPrice, asking, trust),
    };
  },

  /** The smith's one offer. The talk goes on with the owner's answer. */
  proposeSwordBuyback(this: GameSession, customerId: CustomerId, price: number): BuybackResult {
    // Taken before anything changes, so a refusal hands back the talk as it stood.
    const view = this.getConversationView();
    const refuse = (note: string): BuybackResult => ({
      ok: false,
      accepted: false,
      paid: 0,
      reply: '',
      view,
      notes: [note],
    });
    const choice = view?.choices.find(({ id }) => id === 'buy_back');
    const isDiscussed =
      view?.customerId === customerId && !view.done && this.isSwordBuybackScene(view.sceneId);
    // The checks run from the talk to the choice, the price, the gold and the sword, and the first
    // failure gives the note. None of them draws a number or touches the talk, so the smith can
    // propose again.
    if (!isDiscussed || !choice) return refuse('いまは買い戻しの相談をしていない');
    if (!choice.enabled) return refuse(choice.lockReason || '今は買い戻せない');
    if (!isGoldAmount(price)) return refuse('1G 以上の整数で提示してください');
    if (this.getGold() < price) return refuse('提示額を払う資金が足りない');
    const quote = this.getSwordBuybackQuote(customerId, price);
    if (!quote) return refuse('その剣は、もう相手の手元にない');

    let accepted = quote.acceptanceChance === 100;
    // A chance of 95 accepts draws from 0 to 94. A certain acceptance draws nothing and leaves the
    // random sequence where it was.
    if (!accepted) accepted = this.conversationRng.nextInt(100) < quote.acceptanceChance;
    if (accepted) {
      // The sword is reclaimed before the gold is paid. If that fails, nothing has been spent and
      // the talk has not moved.
      if (!this.craft.reclaimSwordFromOwner(quote.swordId, 'buyback')) return refuse('剣を引き取れなかった');
      payForSword(this, customerId, quote.swordName, price);
    }
    // A refused price is played as the pass choice, so the talk moves on either way and the chance
    // is used up.
    const answer = this.conversation.choose(accepted ? 'buy_back' : 'pass');
    const outcome = accepted
      ? `「${quote.swordName}」を${formatInt(price)}G で買い戻した`
      : `${formatInt(price)}G の提示は断られた。剣は持ち主の手元に残った`;
    const notes = [outcome, ...this.applyConversationEffects(customerId, answer?.choice.effects)];
    // A refusal in an erosion scene has its own words. Otherwise the reply of the chosen option is
    // used, or an empty text if there is none.
    const reply = (accepted ? undefined : clingingReply(this, view.sceneId)) ?? answer?.choice.replyKey ?? '';
    return { ok: true, accepted, paid: accepted ? price : 0, reply, view: this.getConversationView(), notes };
  },
};

/** The scene itself, in whatever words it is told. */
function sceneBehind({ conversation }: GameSession, sceneId: string): string {
  // An id with no scene, or a scene that rewords nothing, stands for itself.
  return conversation.getScene(sceneId)?.rewords ?? sceneId;
}

function returnableSwordOf(
  session: GameSession,
  customerId: CustomerId,
  basis: RefundBasis,
): OwnerRecord | undefined {
  return activeOwnerRecords(session, customerId)
    .filter((record) => isReturnable(session, record))
    .sort(
      (a, b) =>
        (basis === 'erosion' ? b.CurrentErosion - a.CurrentErosion : 0) ||
        b.SoldDay - a.SoldDay ||
        b.RecordID - a.RecordID,
    )[0];
}

/** Gifts and loans were never paid for, and a unique hero never parts with the sword. */
function isReturnable(
  session: GameSession,
  { CustomerID, RecordID, SalePrice, Status }: OwnerRecord,
): boolean {
  // Loans are matched by record, so a lent sword does not block another one that the same customer
  // bought.
  const isLent = session
    .getShopContracts(CustomerID)
    .some(({ action, recordId }) => action === 'loan' && recordId === RecordID);
  const isUnique = session.customer.getUniqueCustomerDefinition(CustomerID) !== undefined;
  // A missing sale price passes here and is estimated later. A status other than Active rules out
  // unique customers only.
  return SalePrice !== 0 && !isLent && (Status === 'Active' || !isUnique);
}

function isGoldAmount(price: number): boolean {
  // Also turns away NaN, infinities and integers too large to be exact.
  return Number.isSafeInteger(price) && price >= 1;
}

/**
 * The same amount leaves the shop and enters the customer's purse. The caller must have checked
 * that the shop can afford it.
 */
function payForSword(session: GameSession, customerId: CustomerId, subject: string, amount: number): void {
  session.craft.adjustPlayerGold(-amount);
  session.creditCustomerPurse(customerId, amount);
  session.conversation.remember(customerId, {
    kind: 'bought_back',
    day: session.getDay(),
    subject,
    amount,
  });
}

function clingingReply(session: GameSession, sceneId: string): string | undefined {
  // Undefined lets the caller fall back to the reply written in the scene.
  if (!session.isErosionSwordBuybackScene(sceneId)) return undefined;
  return sceneBehind(session, sceneId) === 'omen_changed' ? CLINGING_ROUGH : CLINGING_POLITE;
}
