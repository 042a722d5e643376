/*
 * Keeps the written wishes of customers who left without a sword, and moves each through its
 * states. A wish starts as Open, becomes CalledBack when a sword is held and a visit booked, and
 * ends as Fulfilled, Expired or Declined; a cancelled hold or a visit without a purchase returns
 * it to Open. The operations run on the session and share its customerWishes list and its booked
 * visits, so a change of status usually has to be matched by a change of bookings. Sales enter
 * through fulfillWishOnSale, the passing of time through expireCustomerWishes, which also trims
 * the list.
 */
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { isOpenWish } from '../../rules/open-wish.ts';
import { DELIVERY_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { Sword } from '../../workshop/swords/sword.ts';
import type { CustomerNature, CustomerWish } from '../visit/visit-records.ts';

/**
 * The wish is the session's own record, not a copy, and swordIds holds at least one sword.
 */
export interface FulfillableWish {
  wish: CustomerWish;
  swordIds: SwordId[];
}

/**
 * Counts fulfilled and expired wishes together; open and declined ones are not part of it.
 */
const MAX_CLOSED_WISHES = 100;

export const wishOperations = {
  /** A wish does not run out on the way to the shop: once its owner was called, the date counts after the visit. */
  isActiveCustomerWish(this: GameSession, wish: CustomerWish): boolean {
    // The expiry day itself is already too late: with expireDay 15, day 14 is in time and day 15
    // is not. This must stay the exact opposite of the test in expireCustomerWishes.
    const isInTime = this.getDay() < wish.expireDay || isAnswered(this, wish);
    return isOpenWish(wish) && isInTime && !this.isCustomerDeceased(wish.customerId);
  },

  // Hands out the live records, unlike getCustomerWishes, whose shallow copies can be changed
  // without touching the session.
  getActiveCustomerWishes(this: GameSession): CustomerWish[] {
    return this.customerWishes.filter((wish) => this.isActiveCustomerWish(wish));
  },

  getCustomerWishes(this: GameSession): CustomerWish[] {
    return this.customerWishes.map((wish) => ({ ...wish }));
  },

  /** A visitor leaves without a sword. That sets free what was held, and some leave a written wish. */
  recordCustomerWish(this: GameSession, customerId: CustomerId): CustomerWish | null {
    // Ids outside this range never get a written wish.
    if (customerId <= 0 || customerId >= DELIVERY_CUSTOMER_BASE) return null;
    const own = this.customerWishes.filter((wish) => wish.customerId === customerId);
    // Handled before the limits and the roll: a customer with a held sword is settling an old wish
    // and writes no new one on that visit.
    const calledBack = own.filter((wish) => wish.status === 'CalledBack');
    if (calledBack.length > 0) {
      // Who was sent for while still here has that visit before them.
      if (!isOnTheWay(this, customerId)) for (const wish of calledBack) reopenAfterVisit(this, wish);
      return null;
    }
    const { maxActiveWishes, recordChancePercent } = this.customerWishBalance;
    // The limit covers the active wishes of all customers, not just this one's.
    if (this.getActiveCustomerWishes().length >= maxActiveWishes) return null;
    // Looks at the status alone, so a wish past its date still blocks a new one until it has been
    // expired.
    if (own.some((wish) => wish.status === 'Open')) return null;
    const nature = this.getCustomerNature(customerId);
    if (!nature.desiredCategory) return null;
    // Drawn last, so a visit refused for any reason above uses up no random number. With a chance
    // of 60, a roll of 59 writes the wish and 60 does not.
    const roll = this.customerRng.nextInt(100);
    return roll < recordChancePercent ? writeWish(this, customerId, nature, nature.desiredCategory) : null;
  },

  /** Regulars ask for more. */
  leastQualityWished(this: GameSession, customerId: CustomerId): number {
    const { minQualityByLevel } = this.customerWishBalance;
    // Levels beyond the table use its nearest end: with four entries, level 6 reads index 3. The
    // table must not be empty.
    return minQualityByLevel[
      clamp(this.customer.getCustomerLevel(customerId), 0, minQualityByLevel.length - 1)
    ]!;
  },

  // An unappraised sword never matches, whatever its quality. A quality equal to the minimum is
  // enough.
  swordSatisfiesWish(this: GameSession, wish: CustomerWish, sword: Sword): boolean {
    return sword.Appraised && sword.Category === wish.desiredCategory && sword.Quality >= wish.minQuality;
  },

  getMatchingSwordsForWish(this: GameSession, wishId: number): SwordId[] {
    const wish = findWish(this, wishId);
    if (!wish || !this.isActiveCustomerWish(wish)) return [];
    // Swords held for somebody else are already left out here, while one held for this customer
    // stays in. That is what lets a called-back customer be offered the same sword again.
    return this.getSaleableItemsFor(wish.customerId).filter((swordId) => {
      const sword = this.craft.craftingSystem.getSword(swordId);
      return (
        sword !== null &&
        this.swordSatisfiesWish(wish, sword) &&
        !this.getCustomerPurchaseBlockReason(swordId, wish.customerId)
      );
    });
  },

  /** Who was called back, came and went, can be called again. */
  canCallBackWish(this: GameSession, wish: CustomerWish): boolean {
    if (!this.isActiveCustomerWish(wish)) return false;
    if (wish.status === 'Open') return true;
    // A called-back wish is free for another call only when its owner is neither booked nor
    // waiting in today's queue.
    return !this.hasAppointment(wish.customerId) && !this.todayCustomerQueue.includes(wish.customerId);
  },

  canCallBackWishId(this: GameSession, wishId: number): boolean {
    const wish = findWish(this, wishId);
    return wish !== undefined && this.canCallBackWish(wish);
  },

  // Each wish is matched on its own, so one sword can be listed under several wishes until it is
  // held for one customer.
  getFulfillableCustomerWishes(this: GameSession): FulfillableWish[] {
    return this.customerWishes
      .filter((wish) => this.canCallBackWish(wish))
      .map((wish) => ({ wish, swordIds: this.getMatchingSwordsForWish(wish.wishId) }))
      .filter(({ swordIds }) => swordIds.length > 0);
  },

  /** Holds the sword for the customer, who comes on the next turn. */
  callBackWishCustomer(this: GameSession, wishId: number, swordId: SwordId): boolean {
    const wish = findWish(this, wishId);
    if (!wish || !this.canCallBackWish(wish)) return false;
    // Checked again at the moment of the call, because the sword may have been sold or promised
    // since the caller got its list. Nothing has been changed yet when this refuses.
    if (!this.getMatchingSwordsForWish(wishId).includes(swordId)) return false;
    wish.status = 'CalledBack';
    // On a repeated call this overwrites the earlier hold, which frees the former sword.
    wish.reservedSwordId = swordId;
    bookNextTurn(this, wish);
    return true;
  },

  cancelWishReservation(this: GameSession, wishId: number): boolean {
    const wish = findWish(this, wishId);
    if (wish?.status !== 'CalledBack') return false;
    close(wish, 'Open');
    dropBookings(this, wish.customerId);
    return true;
  },

  // Accepts a called-back wish as well as an open one; its sword is released and its booking
  // dropped.
  declineCustomerWish(this: GameSession, wishId: number): boolean {
    const wish = findWish(this, wishId);
    if (!wish || !isOpenWish(wish)) return false;
    close(wish, 'Declined');
    dropBookings(this, wish.customerId);
    return true;
  },

  /** Gives back what the bearer of a trophy says to the sword forged from it. */
  fulfillWishOnSale(this: GameSession, customerId: CustomerId, sword: Sword): string | undefined {
    // Has to be collected before any status changes, since closed wishes no longer match.
    const wishes = wishesMetBy(this, customerId, sword);
    // The wish that this very sword was held for comes first: it would count as broken later.
    const wish = wishes.find((one) => one.reservedSwordId === sword.SwordID) ?? wishes[0];
    if (!wish) return undefined;
    // Read before close overwrites the status; the cancelling of visits below depends on it.
    const wasCalledBack = wish.status === 'CalledBack';
    // This also clears the hold, so the loop below passes over the fulfilled wish and reopens only
    // the others that held the same sword.
    close(wish, 'Fulfilled');
    // It can have been held for two wishes of the same person.
    for (const one of wishes) if (one.reservedSwordId === sword.SwordID) close(one, 'Open');

    // A visit that names a wish is cancelled only if it is this one, so a booking for another wish
    // survives. A visit without a wish goes only when it is a plain promise to this customer and
    // the wish had been called back; visits for requests stay.
    this.cancelAppointments((visit) => {
      if (visit.wishId !== undefined) return visit.wishId === wish.wishId;
      const isPlainPromise = visit.reason === 'Promise' && visit.requestId === undefined;
      return wasCalledBack && isPlainPromise && visit.customerId === customerId;
    });
    const today = this.getDay();
    // The text keeps its braces and the values travel in vars. The id is built from the wish, for
    // example wish:2.
    this.shopStory.record({
      id: `wish:${wish.wishId}`,
      day: today,
      customerId,
      swordId: sword.SwordID,
      title: '要望書の成就',
      text: '{name}の要望（{category}・品質{quality}以上）に応えた。',
      vars: { name: wish.customerName, category: wish.desiredCategory, quality: wish.minQuality },
      tone: 'good',
    });
    this.craft.addReputation(this.customerWishBalance.fulfillReputationGain);
    // Trust changes only for a customer whose nature is already stored.
    if (this.customerNatures.has(customerId)) {
      this.changeTrust(customerId, this.customerWishBalance.fulfillTrustGain);
    }
    this.conversation.remember(customerId, { kind: 'kept', day: today, subject: wish.desiredCategory });
    // Only a wish tied to a deed has a line to speak; the others are fulfilled silently.
    return wish.deedId === undefined ? undefined : this.deedDeliveredLine(wish);
  },

  /** A wish that runs out is a broken promise, all the more if its owner had been called. */
  expireCustomerWishes(this: GameSession): CustomerWish[] {
    const today = this.getDay();
    // Does not ask whether the owner is alive, so the wish of a deceased customer is closed here
    // too once its date has come.
    const expired = this.customerWishes.filter(
      (wish) => isOpenWish(wish) && today >= wish.expireDay && !isAnswered(this, wish),
    );
    for (const wish of expired) {
      // The status is taken out before close replaces it, otherwise the penalty and the closing
      // would have to keep a fixed order.
      const { customerId, desiredCategory: subject, status } = wish;
      if (status === 'CalledBack')
        this.craft.addReputation(-this.customerWishBalance.expireReputationPenalty);
      close(wish, 'Expired');
      this.conversation.remember(customerId, { kind: 'broke', day: today, subject });
      this.recordDeed('broke', customerId, subject);
    }
    // Runs after the closing, so wishes that expired just now count towards the limit. It runs
    // even when none expired.
    forgetOldWishes(this);
    return expired.map((wish) => ({ ...wish }));
  },
};

function findWish(session: GameSession, wishId: number): CustomerWish | undefined {
  return session.customerWishes.find((wish) => wish.wishId === wishId);
}

/**
 * Resets status and hold together, so that no wish leaves CalledBack with a sword still reserved.
 * A reservedSwordId of 0 means that nothing is held.
 */
function close(wish: CustomerWish, status: CustomerWish['status']): void {
  wish.status = status;
  wish.reservedSwordId = 0;
}

/** An adventurer may also be on the way for a sword that was asked for elsewhere. */
function dropBookings(session: GameSession, customerId: CustomerId): void {
  session.cancelAppointments((visit) => visit.customerId === customerId && visit.requestId === undefined);
}

/** The owner was called, be it for another wish, and has not been here since. */
function isAnswered(session: GameSession, { customerId, status }: CustomerWish): boolean {
  // A wish that is merely open gets no extension, even if its owner happens to be in the queue.
  if (status !== 'CalledBack') return false;
  // The customer at the counter counts too, so the date cannot catch up with a wish in the middle
  // of the visit.
  return isOnTheWay(session, customerId) || session.getCounterCustomerId() === customerId;
}

function isOnTheWay(session: GameSession, customerId: CustomerId): boolean {
  // Any booking that names a wish will do, because a customer called for two wishes keeps only the
  // booking of the later call.
  const isCalled = session.scheduledCustomers.some(
    (visit) => visit.customerId === customerId && visit.wishId !== undefined,
  );
  return isCalled || session.todayCustomerQueue.includes(customerId);
}

/** The customer came for the sword that was held, and did not take it. */
function reopenAfterVisit(session: GameSession, wish: CustomerWish): void {
  close(wish, 'Open');
  dropBookings(session, wish.customerId);
  session.conversation.remember(wish.customerId, {
    kind: 'declined',
    day: session.getDay(),
    subject: wish.desiredCategory,
  });
}

function writeWish(
  session: GameSession,
  customerId: CustomerId,
  { nickname, affiliation }: CustomerNature,
  desiredCategory: string,
): CustomerWish {
  const customerName = session.customer.getCustomerName(customerId);
  // With a nickname this gives 《片目》客0, without one just the name.
  const speaker = `${nickname ? `《${nickname}》` : ''}${customerName}`;
  const today = session.getDay();
  // The wish id is taken from the session's counter and advances it. Nickname and affiliation are
  // added only when they have a value, so the record carries no empty keys. Written on day 1 with
  // 14 days to run, the wish gets expireDay 15.
  const wish: CustomerWish = {
    wishId: session.nextWishId++,
    customerId,
    customerName,
    desiredCategory,
    minQuality: session.leastQualityWished(customerId),
    createdDay: today,
    expireDay: today + session.customerWishBalance.expireDays,
    status: 'Open',
    reservedSwordId: 0,
    ...(nickname && { nickname }),
    ...(affiliation && { affiliation }),
    note: `${speaker}「${desiredCategory}が欲しい。打てたら報せてくれ」`,
  };
  session.customerWishes.push(wish);
  return wish;
}

function bookNextTurn(session: GameSession, { customerId, wishId }: CustomerWish): void {
  // The old booking goes first, so calling the same customer again moves the visit instead of
  // adding a second one.
  dropBookings(session, customerId);
  session.bookVisit(customerId, 1, { wishId });
}

/**
 * Keeps the order of the list, so the first result is the fallback when no wish holds the sword.
 */
export function wishesMetBy(session: GameSession, customerId: CustomerId, sword: Sword): CustomerWish[] {
  return session.customerWishes.filter(
    (one) =>
      one.customerId === customerId &&
      session.isActiveCustomerWish(one) &&
      session.swordSatisfiesWish(one, sword),
  );
}

function forgetOldWishes(session: GameSession): void {
  const closed = session.customerWishes.filter(
    (wish) => wish.status === 'Fulfilled' || wish.status === 'Expired',
  );
  // Up to the limit the list is left alone, declined wishes included.
  if (closed.length <= MAX_CLOSED_WISHES) return;
  // Keeps the last 100 closed wishes by position, followed by those still open. Declined wishes
  // are in neither group and so disappear. With 101 closed ones, only the first of them is
  // dropped.
  session.customerWishes = [
    ...closed.slice(-MAX_CLOSED_WISHES),
    ...session.customerWishes.filter(isOpenWish),
  ];
}
