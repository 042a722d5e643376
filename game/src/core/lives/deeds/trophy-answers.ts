/*
 * Settles the trophy visit waiting in the session: the bearer is sent away, paid for the material,
 * or promised a sword made from it. The entry point picks one of three helpers, and each changes
 * the session and returns an answer with a message for the player. Buying and promising share a
 * storing step that clears the session's visit only once the material has found room, so a refused
 * answer leaves the visit open for another choice. Rewards, memories and payment follow after
 * storing, working from the visit object passed in, since the session no longer holds it by then.
 * The remaining operations quote the price and word what the bearer says.
 */
import type { TrophyChoice } from '../../../content/conversation/scene.ts';
import { COMMISSION_HANDOVER_LINE, SPEAKER_LINE_TEMPLATE } from '../../../content/deeds/deed-texts.ts';
import type { CustomerWish } from '../../counter/visit/visit-records.ts';
import type { MaterialId } from '../../rules/ids.ts';
import { clamp, formatInt } from '../../rules/numbers.ts';
import { customerVoice } from '../../rules/people/speech-registers.ts';
import type { GameSession } from '../../session/game-session.ts';
import { deedQuotesFor } from './deed-lookups.ts';
import type { TrophyVisit } from './deed-records.ts';
import { fillDeed } from './deed-rules.ts';

/**
 * A refusal has ok false, paid 0 and the reason in message; declining counts as a completed answer
 * and has ok true.
 */
export interface TrophyAnswer {
  ok: boolean;
  message: string;
  materialId: MaterialId;
  /**
   * Gold that left the shop, so it stays 0 for a promise even though a later reward is remembered.
   */
  paid: number;
}

const STORE_FULL = '素材倉庫が一杯で受け取れない';

export const trophyAnswerOperations = {
  resolveTrophy(this: GameSession, choice: TrophyChoice): TrophyAnswer {
    const visit = this.trophyVisit;
    // Without a visit there is no material to name, so the id is 0.
    if (!visit) return { ok: false, message: '携えてきた者はいない', materialId: 0, paid: 0 };
    if (choice === 'decline') return declineTrophy(this, visit);
    // Whatever is neither 'decline' nor 'buy' lands in the promise, so a new choice needs its own
    // branch before this line.
    return choice === 'buy' ? buyTrophy(this, visit) : promiseSwordFor(this, visit);
  },

  /** What the answer costs. */
  getTrophyPrice(this: GameSession, choice: TrophyChoice): number {
    // Uses the same priceOf as the purchase, so the quoted and the charged sum agree as long as
    // value and ratio stay the same.
    return this.trophyVisit && choice === 'buy' ? priceOf(this, this.trophyVisit) : 0;
  },

  trophyWishNote(this: GameSession, visit: TrophyVisit): string {
    const { customerId, customerName, foeName, materialName, desiredCategory, deedId } = visit;
    // Quotes are looked up only for a trophy that belongs to a deed; a deed without a wish text
    // also falls through to the stock sentence below.
    const wish =
      deedId === undefined ? undefined : deedQuotesFor(customerId, customerVoice(customerId))?.wish;
    if (!wish)
      return `${customerName}「${foeName}から獲った『${materialName}』で、${desiredCategory}を打ってくれ」`;
    const line = fillDeed(wish, { foe: foeName, trophy: materialName, type: desiredCategory });
    // Filling takes two passes: the bearer's own words first, then the finished line goes into the
    // speaker template beside the name.
    return fillDeed(SPEAKER_LINE_TEMPLATE, { name: customerName, line });
  },

  /** How the bearer of a deed's trophy takes the sword that was forged from it. */
  deedDeliveredLine(this: GameSession, wish: CustomerWish): string | undefined {
    const { customerId, customerName: name, deedId } = wish;
    // Undefined marks a wish that has no deed behind it. With a deed there is a line in either
    // case: the quoted one, or the general handover text.
    if (deedId === undefined) return undefined;
    const line = deedQuotesFor(customerId, customerVoice(customerId))?.delivered;
    return line
      ? fillDeed(SPEAKER_LINE_TEMPLATE, { name, line })
      : fillDeed(COMMISSION_HANDOVER_LINE, { name });
  },
};

function declineTrophy(session: GameSession, visit: TrophyVisit): TrophyAnswer {
  const { customerId, customerName, materialId, materialName } = visit;
  // Declining needs no room in the store, so the visit ends here directly and not through
  // storeTrophy.
  session.trophyVisit = null;
  warmTo(session, visit, { trust: -6, affinity: -4 });
  session.conversation.remember(customerId, {
    kind: 'declined',
    day: session.getDay(),
    subject: materialName,
  });
  const message = `${customerName}は「${materialName}」を袋へ戻した。持って帰るという`;
  return { ok: true, message, materialId, paid: 0 };
}

/**
 * Rounded to whole gold: with a buyRatio of 0.5, a value of 301 gives 150.5 and so a price of 151.
 */
const priceOf = (session: GameSession, { trueValue }: TrophyVisit): number =>
  Math.round(trueValue * session.trophyBalance.buyRatio);

function buyTrophy(session: GameSession, visit: TrophyVisit): TrophyAnswer {
  const { customerId, materialId, materialName } = visit;
  const price = priceOf(session, visit);
  // Gold is checked before storing, because storing adds the material and ends the visit, and
  // nothing here takes that back. Having exactly the price is enough.
  if (session.getGold() < price) return refuse(visit, `資金が足りない（${formatInt(price)}G 必要）`);
  if (!storeTrophy(session, visit)) return refuse(visit, STORE_FULL);
  session.craft.adjustPlayerGold(-price);
  session.creditCustomerPurse(customerId, price);
  warmTo(session, visit, { trust: 4, affinity: 3 });
  session.conversation.remember(customerId, {
    kind: 'traded',
    day: session.getDay(),
    subject: materialName,
    amount: price,
  });
  const message = `「${materialName}」を ${formatInt(price)}G で買い取った`;
  return { ok: true, message, materialId, paid: price };
}

function promiseSwordFor(session: GameSession, visit: TrophyVisit): TrophyAnswer {
  const { customerId, materialId, materialName, trueValue, desiredCategory } = visit;
  // Must come first: a full store has to leave trust, fame, deeds and wishes untouched.
  if (!storeTrophy(session, visit)) return refuse(visit, STORE_FULL);
  warmTo(session, visit, { trust: 12, affinity: 8 });
  session.craft.addReputation(session.trophyBalance.promiseFame);
  session.recordDeed('honored', customerId, materialName);
  // The wish asks for a quality 10 below the trophy's, held between 50 and 95: a trophy of 80 asks
  // for 70, one of 55 asks for 50 and not 45.
  session.customerWishes.push(wishFor(session, visit));
  // The amount is the reward in prospect, a share of the true value; no gold moves at this point.
  session.conversation.remember(customerId, {
    kind: 'promised',
    day: session.getDay(),
    subject: desiredCategory,
    amount: Math.round(trueValue * session.trophyBalance.swordRewardRatio),
  });
  const message = `「${materialName}」を託された — ${desiredCategory}を打つ約束が残った`;
  return { ok: true, message, materialId, paid: 0 };
}

function refuse({ materialId }: TrophyVisit, message: string): TrophyAnswer {
  return { ok: false, message, materialId, paid: 0 };
}

function warmTo(
  session: GameSession,
  { customerId, adventurerId }: TrophyVisit,
  change: { trust: number; affinity: number },
): void {
  session.changeTrust(customerId, change.trust);
  // An adventurerId of 0 means the bearer has no affinity to adjust, so only trust changes.
  if (adventurerId > 0) session.requests.adjustAffinity(adventurerId, change.affinity);
}

/** Ends the visit when there is room for the material. */
function storeTrophy(session: GameSession, { materialId, quantity, quality }: TrophyVisit): boolean {
  const { craft } = session;
  let isStored = false;
  // The result leaves the callback through isStored, which works only because the callback runs
  // before takeDiscoveriesOf returns. Discoveries made by this addition are collected here and
  // counted below.
  const learned = craft.materialKnowledge.takeDiscoveriesOf(() => {
    isStored = craft.withMaterialSource('gift', () =>
      craft.materialManager.addMaterial(materialId, quantity, quality),
    );
  });
  if (!isStored) return false;
  session.trophyNamesLearned += learned.length;
  session.trophyVisit = null;
  return true;
}

/** A sword from such a material takes its time: the wish lasts twice as long as others. */
function wishFor(session: GameSession, visit: TrophyVisit): CustomerWish {
  const { customerId, customerName, desiredCategory, quality, deedId } = visit;
  const { nickname, affiliation } = session.getCustomerNature(customerId);
  // One reading of the day serves both dates: with expireDays at 10, a wish made on day 3 expires
  // on day 23.
  const today = session.getDay();
  return {
    wishId: session.nextWishId++,
    customerId,
    customerName,
    desiredCategory,
    minQuality: clamp(quality - 10, 50, 95),
    createdDay: today,
    expireDay: today + 2 * session.customerWishBalance.expireDays,
    status: 'Open',
    reservedSwordId: 0,
    ...(nickname && { nickname }),
    ...(affiliation && { affiliation }),
    note: session.trophyWishNote(visit),
    ...(deedId !== undefined && { deedId }),
  };
}
