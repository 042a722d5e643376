/*
 * Connects the request book with the rest of a `GameSession`: who may ask or be asked, which
 * swords fit, and how an invited adventurer becomes a customer. The operations take the session as
 * `this` and call each other through it. A request is generated or added, `promiseSword` checks it
 * and holds a sword, and then the adventurer is found in the shop, booked for a visit or sent
 * straight into today's arrivals. Request status lives in `requests`, while bookings and the queue
 * live on the session, so operations that end a request must also look after its visit.
 */
import type { CustomerNature } from '../../../counter/visit/visit-records.ts';
import type { AdventurerRecord } from '../../../rules/database/records.ts';
import type { AdventurerId, CustomerId, SwordId } from '../../../rules/ids.ts';
import { clamp } from '../../../rules/numbers.ts';
import { DELIVERY_CUSTOMER_BASE, INVITED_CUSTOMER_BASE } from '../../../rules/people/person-ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { Sword } from '../../../workshop/swords/sword.ts';
import type { AdventurerRequest } from '../request-system.ts';

export interface FulfillableRequest {
  request: AdventurerRequest;
  swordIds: SwordId[];
}

/**
 * On "failed" the customer id is -1 and the message gives the reason. The other two states both
 * mean that the sword is now held; they differ in whether a visit had to be booked.
 */
export interface ContactResult {
  ok: boolean;
  state: 'failed' | 'already-here' | 'scheduled';
  customerId: CustomerId;
  message: string;
}

export interface AskPermission {
  ok: boolean;
  reason: string;
}

/** What an adventurer of each rank asks for. */
const WISHES_BY_RANK = {
  Novice: { rarity: '', minQuality: 25 },
  Intermediate: { rarity: '', minQuality: 40 },
  Expert: { rarity: 'Rare', minQuality: 55 },
  Master: { rarity: 'Epic', minQuality: 70 },
} as const;

export const adventurerRequestOperations = {
  getActiveRequests(this: GameSession): AdventurerRequest[] {
    return this.requests.getActiveRequests();
  },

  getAdventurerAffinity(this: GameSession, adventurerId: AdventurerId): number {
    return this.requests.getAffinity(adventurerId);
  },

  getAdventurerAffinityLabel(this: GameSession, adventurerId: AdventurerId): string {
    return this.requests.getAffinityLabel(adventurerId);
  },

  /** Whether the shop and the adventurer have ever had to do with each other. */
  isAdventurerAcquainted(this: GameSession, adventurerId: AdventurerId): boolean {
    const request = this.requests.getActiveRequestFor(adventurerId);
    return (
      this.requests.hasAffinityRecord(adventurerId) ||
      this.materialCommissions.hasActiveFor(adventurerId) ||
      (request !== null && request.Status !== 'Open') ||
      this.training.isBusy(adventurerId) ||
      (this.craft.questSystem.getAdventurer(adventurerId)?.EquippedSwordID ?? 0) > 0
    );
  },

  // The order of the checks decides which reason the player reads when several apply. The reason
  // is empty exactly when the answer is yes.
  canAskAdventurer(this: GameSession, adventurerId: AdventurerId): AskPermission {
    if (this.isAdventurerBusyWithCase(adventurerId)) {
      return { ok: false, reason: '連続相談の仕事で出かけている' };
    }
    if (!this.craft.questSystem.getAdventurer(adventurerId)) {
      return { ok: false, reason: 'その冒険者は見当たらない' };
    }
    if (!this.isAdventurerAcquainted(adventurerId)) {
      return { ok: false, reason: 'まだ会ったこともない相手だ（店に来てもらうか、ギルドの板に貼る）' };
    }
    return { ok: true, reason: '' };
  },

  // Judges the sword against the wishes alone; stock and reservations are left to the callers.
  // Quality equal to the minimum passes: 50 meets 50, 49 does not.
  swordSatisfiesRequest(this: GameSession, request: AdventurerRequest, sword: Sword): boolean {
    // The appraised rarity takes precedence, and `||` also falls back to the sword's own rarity
    // when the appraised one is an empty string.
    const rarity = sword.AppraisalResult?.Rarity || sword.Rarity;
    return (
      sword.Appraised &&
      sword.Category === request.DesiredCategory &&
      (request.DesiredRarity === '' || rarity === request.DesiredRarity) &&
      sword.Quality >= request.MinQuality
    );
  },

  /** Swords held for somebody else do not count: a sword is promised to one person only. */
  getMatchingSwordsForRequest(this: GameSession, requestId: number): SwordId[] {
    const request = this.requests.getRequest(requestId);
    if (!request) return [];
    const reserved = this.getReservedSwordIds();
    // The sword held for this very request still counts as a match for it.
    if (request.Status === 'Invited') reserved.delete(request.ReservedSwordID);
    return this.craft.getSaleableItems().filter((swordId) => {
      const sword = this.craft.craftingSystem.getSword(swordId);
      return sword && !reserved.has(swordId) && this.swordSatisfiesRequest(request, sword);
    });
  },

  // Each request is matched separately, so one sword can be listed under several requests until it
  // is promised to one of them.
  getFulfillableRequests(this: GameSession): FulfillableRequest[] {
    return this.requests
      .getOpenRequests()
      .map((request) => ({ request, swordIds: this.getMatchingSwordsForRequest(request.RequestID) }))
      .filter(({ swordIds }) => swordIds.length > 0);
  },

  /** Enters an adventurer as a customer. Under a name that the id did not have before, a new person begins. */
  registerAdventurerCustomer(
    this: GameSession,
    customerId: CustomerId,
    adventurer: AdventurerRecord,
    customerType: string,
  ): void {
    // Three cases: an unknown id is added, the same name changes nothing, and another name starts
    // a new generation.
    const known = this.customer.getCustomer(customerId);
    if (!known) {
      this.customer.addCustomer(customerId, adventurer.Name, customerType);
    } else if (known.CustomerName !== adventurer.Name) {
      this.customer.startNextGeneration(customerId, adventurer.Name);
      this.conversation.inheritFrom(customerId, this.requests.getAffinity(adventurer.AdventurerID));
      // The stored nature describes the predecessor, so it must go; a caller that wants a new one
      // has to set it after this call.
      this.customerNatures.delete(customerId);
    }
  },

  /** Means and purse are filled in when somebody first asks for them. */
  buildAdventurerNature(
    this: GameSession,
    adventurer: AdventurerRecord,
    request: AdventurerRequest | null = null,
  ): CustomerNature {
    const { Level, Strength = 0, Fame = 0, Luck = 0 } = adventurer;
    const nature: CustomerNature = {
      swordCompatibility: clamp(30 + Level * 3 + Math.floor(Strength / 4), 10, 100),
      ambition: clamp(40 + Math.floor(Fame / 4), 0, 100),
      ethics: clamp(50 + Math.floor(Luck / 5), 0, 100),
      trust: this.requests.getAffinity(adventurer.AdventurerID),
      lifespanDays: clamp(60 + Level * 4, 30, 200),
      nickname: adventurer.Nickname,
      affiliation: adventurer.Affiliation,
    };
    if (request) nature.desiredCategory = request.DesiredCategory;
    return nature;
  },

  // Holds the sword first and only then decides how the adventurer comes, so the request is
  // Invited in both successful outcomes.
  contactRequestedAdventurer(
    this: GameSession,
    requestId: number,
    swordId: SwordId,
    counterCustomerId: CustomerId = 0,
  ): ContactResult {
    const promise = promiseSword(this, requestId, swordId);
    // The `state` key exists only on a refusal, so this test tells the two result shapes apart.
    if ('state' in promise) return promise;
    const { adventurer, request } = promise;

    const linked = this.craft.getCustomerIDByAdventurerID(adventurer.AdventurerID);
    // `linked > 0` matters because `counterCustomerId` defaults to 0: without it, an adventurer
    // with no linked customer could match the empty counter.
    if (linked > 0 && (linked === counterCustomerId || this.todayCustomerQueue.includes(linked))) {
      return {
        ok: true,
        state: 'already-here',
        customerId: linked,
        message: `${adventurer.Name}は本日来店しているようだ。カウンターで声をかけよう。`,
      };
    }
    const customerId = registerInvitedVisitor(this, adventurer, request);
    // Dropping earlier bookings for this request first leaves it with a single visit.
    this.cancelAppointments((visit) => visit.requestId === requestId);
    this.bookVisit(customerId, 1, { requestId });
    return {
      ok: true,
      state: 'scheduled',
      customerId,
      message: `${adventurer.Name}へ連絡した。次の半月に来店する予定だ。`,
    };
  },

  // The immediate counterpart of `contactRequestedAdventurer`: the same promise and the same
  // identity, but the customer joins today's arrivals without a booking and outside the quota.
  // Returns -1 if the sword could not be promised.
  serveRequestedAdventurer(this: GameSession, requestId: number, swordId: SwordId): CustomerId {
    const promise = promiseSword(this, requestId, swordId);
    if ('state' in promise) return -1;
    const customerId = registerInvitedVisitor(this, promise.adventurer, promise.request);
    return this.registerCustomerArrival(customerId, { countsTowardQuota: false });
  },

  // A booking is looked for first, so "scheduled" wins over "today". "none" covers requests that
  // are not invited as well as invited ones with neither a booking nor a place in the queue.
  getRequestVisitState(this: GameSession, requestId: number): 'none' | 'scheduled' | 'today' {
    const request = this.requests.getRequest(requestId);
    if (request?.Status !== 'Invited') return 'none';
    if (this.scheduledCustomers.some((booking) => booking.requestId === requestId)) return 'scheduled';
    const linked = this.craft.getCustomerIDByAdventurerID(request.AdventurerID);
    // The adventurer may be waiting under the invited identity or as the linked regular customer,
    // so both ids are compared.
    const isHere = this.todayCustomerQueue.some(
      (id) => id === invitedCustomerId(request.AdventurerID) || (linked > 0 && id === linked),
    );
    return isHere ? 'today' : 'none';
  },

  // Accepts whichever customer id the adventurer came under. It can trust the single lookup
  // because `getActiveRequestFor` puts an invited request before open ones.
  getInvitedRequestForCustomer(this: GameSession, customerId: CustomerId): AdventurerRequest | null {
    const adventurerId = this.resolveAdventurerId(customerId);
    const request = adventurerId > 0 ? this.requests.getActiveRequestFor(adventurerId) : null;
    return request?.Status === 'Invited' ? request : null;
  },

  declineAdventurerRequest(this: GameSession, requestId: number): boolean {
    // Bookings are touched only after the book has accepted the change; an unknown or closed
    // request leaves them alone.
    if (!this.requests.decline(requestId)) return false;
    this.cancelAppointments((visit) => visit.requestId === requestId);
    return true;
  },

  /** The invited visitor left without the sword. */
  resolveInvitedVisit(this: GameSession, requestId: number): boolean {
    // This closes the request, frees the sword and lowers affinity. It succeeds once per request,
    // which keeps the reputation penalty below from being charged twice.
    if (!this.requests.disappoint(requestId)) return false;
    this.craft.addReputation(-this.requests.getBalance().disappointReputationPenalty);
    return true;
  },

  /** Older saves hold requests of named characters, who ask no longer. */
  retireUniqueAdventurerRequests(this: GameSession): void {
    // Adventurers no longer found in the quest system give undefined here and keep their requests.
    const retired = this.requests
      .getActiveRequests()
      .filter((request) => this.craft.questSystem.getAdventurer(request.AdventurerID)?.IsUnique);
    if (retired.length === 0) return;
    for (const request of retired) this.declineAdventurerRequest(request.RequestID);
    const visitors = new Set(retired.map((request) => invitedCustomerId(request.AdventurerID)));
    // The queue length is taken before and after the removal, because the day's count must shrink
    // by the number of people actually removed.
    const waiting = this.todayCustomerQueue.length;
    this.expectNoMore((id) => visitors.has(id));
    const removed = waiting - this.todayCustomerQueue.length;
    // The count never falls below those already served: with 2 expected, 1 removed and 2 served it
    // stays at 2.
    this.todayCustomerCount = Math.max(this.todayCustomersServed, this.todayCustomerCount - removed);
  },

  /** Only somebody who has been to the shop, under whatever identity, asks it for a sword. */
  canRequestFromAdventurer(this: GameSession, adventurer: AdventurerRecord): boolean {
    if (adventurer.IsUnique) return false;
    const id = adventurer.AdventurerID as number;
    const linked = this.craft.getCustomerIDByAdventurerID(adventurer.AdventurerID);
    // An adventurer can have visited as a linked customer, as a deliverer or by invitation. The `>
    // 0` test skips the linked id when there is no link.
    return [linked, DELIVERY_CUSTOMER_BASE + id, INVITED_CUSTOMER_BASE + id].some(
      (customerId) => customerId > 0 && this.customer.getCustomerVisitCount(customerId) > 0,
    );
  },

  // Returns null without drawing when the board is full or nobody qualifies, so those turns leave
  // the random sequence untouched. Otherwise the first draw picks the adventurer and the second
  // the category; changing their order would change the outcome for a given sequence.
  generateAdventurerRequest(this: GameSession): AdventurerRequest | null {
    if (this.requests.getActiveRequests().length >= this.getEffectiveMaxRequests()) return null;
    const candidates = this.craft.questSystem
      .getAllAdventurers()
      .filter(
        (adventurer) =>
          !this.requests.hasActiveRequestFor(adventurer.AdventurerID) &&
          this.canRequestFromAdventurer(adventurer),
      );
    if (candidates.length === 0) return null;
    const adventurer = candidates[this.requestRng.nextInt(candidates.length)]!;
    // The set removes duplicates, so a category with many recipes is no likelier than one with a
    // single recipe.
    const categories = [...new Set(this.craft.recipeManager.getAllRecipes().map(({ Category }) => Category))];
    if (categories.length === 0) return null;
    const category = categories[this.requestRng.nextInt(categories.length)]!;
    const { rarity, minQuality } = WISHES_BY_RANK[adventurer.Rank];
    const today = this.getDay();
    return this.requests.addRequest({
      adventurerId: adventurer.AdventurerID,
      adventurerName: adventurer.Name,
      desiredCategory: category,
      desiredRarity: rarity,
      minQuality,
      createdDay: today,
      expireDay: today + this.requests.getBalance().expireDays,
      note: this.composeRequestNote(adventurer, category, rarity),
    });
  },

  // With the rarity Rare and the category 片手剣 the wish reads "Rare級の片手剣"; without a rarity it is
  // just "片手剣". The nickname is left out when empty.
  composeRequestNote(
    this: GameSession,
    adventurer: AdventurerRecord,
    category: string,
    rarity: string,
  ): string {
    const nickname = adventurer.Nickname ? `《${adventurer.Nickname}》` : '';
    const wanted = rarity ? `${rarity}級の${category}` : category;
    return `${nickname}${adventurer.Name}「${wanted}を探している。打てたら報せてくれ」`;
  },
};

/**
 * The fixed offset gives an adventurer the same customer id on each invitation, so earlier visits
 * are found again, and so is a change of name.
 */
function invitedCustomerId(adventurerId: AdventurerId): CustomerId {
  return INVITED_CUSTOMER_BASE + (adventurerId as number);
}

function failedContact(message: string): ContactResult {
  return { ok: false, state: 'failed', customerId: -1, message };
}

/** Promises the sword to the adventurer who asked; a refusal says why and changes nothing. */
function promiseSword(
  session: GameSession,
  requestId: number,
  swordId: SwordId,
): { adventurer: AdventurerRecord; request: AdventurerRequest } | ContactResult {
  const request = session.requests.getRequest(requestId);
  // Covers unknown ids as well as requests that are already invited or closed.
  if (request?.Status !== 'Open') return failedContact('その要望には、いま連絡できない');
  const sword = session.craft.craftingSystem.getSword(swordId);
  // A sword that does not exist fails the stock test too, so `sword` is certain to be there for
  // the second check.
  if (sword?.Status !== 'InStock' || !session.swordSatisfiesRequest(request, sword)) {
    return failedContact('その剣は要望の条件を満たしていない');
  }
  // Needed although the matching list leaves held swords out, since the caller may pass any sword
  // id.
  if (session.getReservedSwordIds().has(swordId)) {
    return failedContact('取り置き中の魔剣は使えません（先に取り置きを解除してください）');
  }
  const adventurer = session.craft.questSystem.getAdventurer(request.AdventurerID);
  const reachable =
    adventurer && !adventurer.IsUnique && !session.isAdventurerBusyWithCase(request.AdventurerID);
  // `setInvited` is the one step that changes anything, so it comes last and runs only if the
  // adventurer can be reached.
  if (!reachable || !session.requests.setInvited(requestId, swordId)) {
    return failedContact('冒険者へ連絡できなかった');
  }
  return { adventurer, request };
}

function registerInvitedVisitor(
  session: GameSession,
  adventurer: AdventurerRecord,
  request: AdventurerRequest,
): CustomerId {
  const customerId = invitedCustomerId(adventurer.AdventurerID);
  session.registerAdventurerCustomer(customerId, adventurer, 'Invited');
  // Must follow the registration: that call deletes the stored nature when a successor takes over
  // the id, and would discard one set before it. Setting it anew on each invitation brings in the
  // current affinity and the requested category.
  session.setCustomerNature(customerId, session.buildAdventurerNature(adventurer, request));
  return customerId;
}
