/*
 * Lets what customers experienced at the counter come back later as gifts, visitors, gossip, money
 * or news. Planting puts an event with a due day into the session's queue; the tick takes out what
 * is due and passes each entry to the handler for its kind. A handler changes the session itself
 * and returns the wording, or null when nothing comes of it. An entry has left the queue before
 * its handler runs, so an event without result is not tried again.
 */
import type { AftermathKind } from '../../../content/conversation/scene.ts';
import { sineHash01 } from '../../rules/hashes.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { clamp, formatInt, nonNegativeInt } from '../../rules/numbers.ts';
import { isBadDeed } from '../../rules/people/deed-kinds.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { AftermathEntry } from './aftermath-queue.ts';

export interface AftermathOptions {
  /** Turns until it comes; absent: drawn. */
  days?: number;
  subject?: string;
  /** Gold. */
  amount?: number;
}

/** A delayed event that has come to pass. */
export interface AftermathOutcome {
  kind: AftermathKind;
  customerId: CustomerId;
  customerName: string;
  tone: 'good' | 'bad' | 'magic';
  message: string;
  /** Of a gift. */
  materialName?: string;
  /** The customer whom a referral or a reprisal brings. */
  referredCustomerId?: CustomerId;
  /** Of a repayment. */
  gold?: number;
}

/**
 * The part a handler supplies; resolveAftermath adds the kind and the customer from the entry.
 */
type Consequence = Pick<
  AftermathOutcome,
  'tone' | 'message' | 'materialName' | 'referredCustomerId' | 'gold'
>;

const UNNAMED = '名も知らぬ客';
const UNFAMILIAR = '見慣れぬ客';
const TOWN = '街';
/**
 * The companion starts with a third of the customer's trust, so this cap first takes hold when
 * that trust exceeds 121.
 */
const MAX_COMPANIONS_TRUST = 40;

export const aftermathOperations = {
  /** One event of a kind waits for each customer. */
  plantAftermath(
    this: GameSession,
    customerId: CustomerId,
    kind: AftermathKind,
    { days, subject, amount }: AftermathOptions = {},
  ): void {
    // A second event of the same kind is dropped without notice, and the waiting one keeps its
    // day, subject and amount.
    if (customerId <= 0 || this.aftermath.has(customerId, kind)) return;
    const { maxPendingReferrals, aftermathDaysMin, aftermathDaysMax } = this.conversationBalance;
    if (kind === 'referral') {
      // Counted over all customers, unlike the check above, which looks at one.
      const referrals = this.aftermath.getPending().filter((entry) => entry.kind === 'referral');
      if (referrals.length >= maxPendingReferrals) return;
    }
    // The + 1 lets the longest delay be drawn: bounds of 3 and 9 give 3 plus a draw from 0 to 6. A
    // given 0 counts as given, since ?? replaces only an absent value, and Math.max keeps reversed
    // bounds from producing a negative range.
    const delay =
      days ??
      aftermathDaysMin + this.conversationRng.nextInt(Math.max(0, aftermathDaysMax - aftermathDaysMin) + 1);
    // A delay under one turn becomes one, so nothing falls due on the turn it was planted.
    this.aftermath.plant({
      kind,
      customerId,
      customerName: nameOf(this, customerId, UNNAMED),
      dueDay: this.getDay() + Math.max(1, delay),
      ...(subject !== undefined && { subject }),
      ...(amount !== undefined && { amount }),
    });
  },

  tickAftermath(this: GameSession): AftermathOutcome[] {
    // The due entries are out of the queue before the first is resolved, so a handler may plant
    // new events without disturbing this pass. An empty array in place of null makes flatMap skip
    // the entry.
    return this.aftermath.due(this.getDay()).flatMap((entry) => this.resolveAftermath(entry) ?? []);
  },

  /** Null when nothing comes of it. */
  resolveAftermath(this: GameSession, entry: AftermathEntry): AftermathOutcome | null {
    const { kind, customerId, customerName } = entry;
    // Checked on the due day, because the customer may have died while the event was waiting.
    if (this.isCustomerDeceased(customerId)) return null;
    const consequence = CONSEQUENCES[kind](this, entry);
    return consequence && { kind, customerId, customerName, ...consequence };
  },

  /** Who sent the customer to the shop; empty for nobody. */
  getReferrerName(this: GameSession, customerId: CustomerId): string {
    // Relies on no customer having the id 0, which stands for no referrer and so leads to the
    // empty fallback.
    return nameOf(this, this.aftermath.getReferrer(customerId), '');
  },
};

/**
 * The Record type demands a handler for each kind, so a new AftermathKind does not type-check
 * until it has one here.
 */
const CONSEQUENCES: Readonly<
  Record<AftermathKind, (session: GameSession, entry: AftermathEntry) => Consequence | null>
> = {
  gift(session, { customerId, customerName }) {
    const gift = session.deliverGift(customerId);
    // A gift that cannot be delivered, for instance to a full store, is lost without a message.
    if (!gift) return null;
    const { materialName, quality, quantity } = gift;
    return {
      tone: 'good',
      message: `${customerName}から礼の品が届いた —「${materialName}」（品質${quality}）×${quantity}`,
      materialName,
    };
  },

  referral(session, { customerId, customerName }) {
    // The key depends on the customer's id alone: customer 2 gives 2 * 271 + 19 = 561. The other
    // multiplier and offset in reprisal give the same customer a different key there.
    const referredCustomerId = addStranger(session, customerId * 271 + 19);
    // Leaves before anything is noted or scheduled, so nobody becomes their own referrer.
    if (referredCustomerId <= 0 || referredCustomerId === customerId) return null;
    session.aftermath.noteReferral(referredCustomerId, customerId);
    session.scheduleGuest(referredCustomerId, 1);
    const referredName = nameOf(session, referredCustomerId, UNFAMILIAR);
    return {
      tone: 'magic',
      message: `${customerName}が連れを寄越した — ${referredName}が近く工房を訪ねてくる`,
      referredCustomerId,
    };
  },

  rumor(session, { customerId, customerName }) {
    const { fameOnRumor, standingOnRumor } = session.conversationBalance;
    session.craft.addReputation(fameOnRumor);
    // Fame has risen in any case; standing moves only for a customer with a faction, and the
    // returned place goes into the message.
    const place = spreadInFaction(session, customerId, standingOnRumor);
    return {
      tone: 'good',
      message: `${customerName}が${place}であなたの話をしている — 名声 +${fameOnRumor}`,
    };
  },

  slander(session, { customerId, customerName }) {
    const { infamyOnSlander, standingOnSlander } = session.conversationBalance;
    session.craft.addInfamy(infamyOnSlander);
    // The value is added as it stands, so slander lowers the standing only when the balance holds
    // a negative number.
    const place = spreadInFaction(session, customerId, standingOnSlander);
    return {
      tone: 'bad',
      message: `${customerName}が${place}であの店は買い叩くと漏らしている — 悪名 +${infamyOnSlander}`,
    };
  },

  repay(session, { customerId, customerName, subject, amount }) {
    // An absent amount becomes 0, and the promise is remembered as kept all the same.
    const gold = nonNegativeInt(amount);
    session.craft.adjustPlayerGold(gold);
    session.conversation.remember(customerId, {
      kind: 'kept',
      day: session.getDay(),
      ...(subject !== undefined && { subject }),
      amount: gold,
    });
    return {
      tone: 'good',
      message: `${customerName}が約束どおり ${formatInt(gold)}G を届けてきた`,
      gold,
    };
  },

  errand(session, { customerId, customerName }) {
    const materialName = session.hearOfNewMaterial(true);
    // With no material to hear of, the customer is not remembered as having given advice.
    if (!materialName) return null;
    session.conversation.remember(customerId, {
      kind: 'advised',
      day: session.getDay(),
      subject: materialName,
    });
    return {
      tone: 'magic',
      message: `${customerName}から言伝 —「${materialName}」の在処を聞いた（手に入れる当てはまだない）`,
    };
  },

  reprisal(session, { customerId, customerName }) {
    // The || matters: addStranger puts a new customer into the shop's records, so it may run only
    // when the search came back with 0.
    const companionId = session.findCompanionFor(customerId) || addStranger(session, customerId * 433 + 61);
    if (companionId <= 0 || companionId === customerId) return null;
    session.reputation.linkCompanions(customerId, companionId);
    giveReason(session, { customerId, customerName, companionId });
    // Comes after the choice of companion because it acts only on somebody without a nature; an
    // acquaintance keeps their own.
    giveCompanionsNature(session, customerId, companionId);
    session.scheduleGuest(companionId, 1);
    const companionName = nameOf(session, companionId, UNFAMILIAR);
    return {
      tone: 'bad',
      message: `${customerName}の連れだという${companionName}が、話を聞いて訪ねてくる`,
      referredCustomerId: companionId,
    };
  },
};

function nameOf({ customer }: GameSession, customerId: CustomerId, fallback: string): string {
  // With || an empty name is replaced as well as a missing customer.
  return customer.getCustomer(customerId)?.CustomerName || fallback;
}

function addStranger({ customer }: GameSession, key: number): CustomerId {
  // Turns the hash into a whole number to start from, so 0.5 gives 498. Nothing is drawn from the
  // session's random sources, so their sequences stay where they are.
  const name = customer.pickUnusedName(Math.floor(sineHash01(key) * 997));
  return customer.addNewCustomer(name);
}

/** Returns where the customer talks. */
function spreadInFaction(session: GameSession, customerId: CustomerId, standing: number): string {
  // Reads the stored natures directly; a customer without one, or without a faction, talks in the
  // town and changes no standing.
  const faction = session.customerNatures.get(customerId)?.affiliation;
  if (!faction) return TOWN;
  session.craft.addFactionStanding(faction, standing);
  return faction;
}

/** What angered the companion may not have gone round yet, or it was said in a talk, and then no deed tells of it. */
function giveReason(
  session: GameSession,
  wrong: { customerId: CustomerId; customerName: string; companionId: CustomerId },
): void {
  const { reputation } = session;
  const { customerId, customerName, companionId } = wrong;
  // An earlier deed serves as the reason only if it is bad, has begun to spread and has not yet
  // been told to this very companion.
  const isHeard = reputation
    .getDeedsAbout(customerId)
    .some(({ kind, reach, toldTo }) => isBadDeed(kind) && reach > 0 && !toldTo.includes(companionId));
  if (isHeard) return;
  const day = session.getDay();
  const { id } = reputation.record({
    kind: 'wronged',
    aboutCustomerId: customerId,
    aboutCustomerName: customerName,
    day,
  });
  // A deed just recorded would still have to spread; hastening it to today gives the companion
  // something to speak of on arrival.
  reputation.hasten(id, day);
}

/** People keep company with their like, but this one comes angry. */
function giveCompanionsNature(session: GameSession, customerId: CustomerId, companionId: CustomerId): void {
  const nature = session.customerNatures.get(customerId);
  // Nothing is copied over a nature that already exists, nor when the wronged customer has none to
  // copy.
  if (!nature || session.customerNatures.has(companionId)) return;
  const { customerLifespanMin, customerLifespanMax } = session.lifeBalance;
  // The spread makes a separate object, so later changes to one do not reach the other. Trust of
  // 60 becomes 20, and the lifespan is drawn anew, with + 1 so that the maximum itself can come
  // up.
  session.setCustomerNature(companionId, {
    ...nature,
    trust: clamp(Math.round(nature.trust / 3), 0, MAX_COMPANIONS_TRUST),
    lifespanDays: session.natureRng.nextIntBetween(customerLifespanMin, customerLifespanMax + 1),
  });
}
