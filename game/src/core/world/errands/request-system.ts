/*
 * Keeps sword requests and an affinity number per adventurer, and moves each request from open
 * through invited to a closed status. Two maps share the same request objects: one holds the whole
 * history, the other just those that can still change. Status changes look a request up in the
 * active map and closing removes it there, so a closed request cannot be closed or invited again.
 * Saving splits the requests along the same line, and loading merges them and rebuilds both maps.
 */
import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import { DEFAULT_REQUEST_BALANCE, type RequestBalance } from '../../rules/balance/errands.ts';
import type { AdventurerId, SwordId, Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';

/**
 * Open and Invited are the two active states; the other four are final. Fulfilled and Disappointed
 * can be reached from Invited alone, Expired from Open alone, and Declined from both.
 */
export type RequestStatus = 'Open' | 'Invited' | 'Fulfilled' | 'Disappointed' | 'Declined' | 'Expired';

/** An adventurer who knows the shop asks for a sword. */
export interface AdventurerRequest {
  RequestID: number;
  AdventurerID: AdventurerId;
  AdventurerName: string;
  DesiredCategory: string;
  /** Empty: any. */
  DesiredRarity: string;
  MinQuality: number;
  CreatedDay: Turn;
  /** 0: never expires. */
  ExpireDay: Turn;
  /**
   * Change this through the methods of `RequestSystem`: a direct write would leave the active map
   * out of step with the status.
   */
  Status: RequestStatus;
  /** The sword held for the adventurer while "Invited". */
  ReservedSwordID: SwordId;
  Note: string;
}

export interface NewRequest {
  adventurerId: AdventurerId;
  adventurerName: string;
  desiredCategory: string;
  desiredRarity?: string;
  minQuality?: number;
  createdDay: Turn;
  expireDay?: Turn;
  note?: string;
}

export interface RequestBookState {
  requests: AdventurerRequest[];
  /** Requests that can no longer change. Older saves hold them among `requests`. */
  closedRequests?: PackedRows;
  nextId: number;
  affinity: [AdventurerId, number][];
}

/**
 * Must agree with membership in the `active` map: saving and loading sort requests by this test,
 * while the running book goes by the map.
 */
function isActive(request: AdventurerRequest): boolean {
  return request.Status === 'Open' || request.Status === 'Invited';
}

/** The book of adventurers' sword requests, and of how each adventurer regards the shop. */
export class RequestSystem {
  private requests = new Map<number, AdventurerRequest>();
  /** The few that are open or invited; every adventurer is looked up here each turn. */
  private active = new Map<number, AdventurerRequest>();
  /**
   * Holds entries just for adventurers whose affinity has been adjusted; others read the base
   * value from the balance.
   */
  private affinity = new Map<AdventurerId, number>();
  private nextId = 1;
  private balance: RequestBalance = copyBalance(DEFAULT_REQUEST_BALANCE);

  getBalance(): RequestBalance {
    return copyBalance(this.balance);
  }

  setBalance(changes: Partial<RequestBalance>): void {
    this.balance = mergeBalance(this.balance, changes);
  }

  /**
   * Returns the live object stored in both maps, not a copy. Omitted wishes become "no demand"
   * (empty rarity, quality 0, no expiry), and a negative quality is raised to 0. An earlier active
   * request of the same adventurer is not checked for here.
   */
  addRequest(wanted: NewRequest): AdventurerRequest {
    const request: AdventurerRequest = {
      RequestID: this.nextId++,
      AdventurerID: wanted.adventurerId,
      AdventurerName: wanted.adventurerName,
      DesiredCategory: wanted.desiredCategory,
      DesiredRarity: wanted.desiredRarity ?? '',
      MinQuality: Math.max(0, wanted.minQuality ?? 0),
      CreatedDay: wanted.createdDay,
      ExpireDay: wanted.expireDay ?? 0,
      Status: 'Open',
      ReservedSwordID: 0,
      Note: wanted.note ?? '',
    };
    this.requests.set(request.RequestID, request);
    this.active.set(request.RequestID, request);
    return request;
  }

  /**
   * Finds closed requests too, which is how a fulfilled one can still be asked for its sword.
   */
  getRequest(id: number): AdventurerRequest | null {
    return this.requests.get(id) ?? null;
  }

  getAllRequests(): AdventurerRequest[] {
    return [...this.requests.values()];
  }

  /**
   * The array is new, so callers may close requests while looping over it, but its elements are
   * the live objects.
   */
  getActiveRequests(): AdventurerRequest[] {
    return [...this.active.values()];
  }

  getOpenRequests(): AdventurerRequest[] {
    return this.getActiveRequests().filter((request) => request.Status === 'Open');
  }

  hasActiveRequestFor(adventurerId: AdventurerId): boolean {
    return this.getActiveRequestFor(adventurerId) !== null;
  }

  /**
   * An invitation wins because a sword is already held for it; otherwise the first active request
   * in book order is taken, and null means there is none.
   */
  getActiveRequestFor(adventurerId: AdventurerId): AdventurerRequest | null {
    const own = this.getActiveRequests().filter((request) => request.AdventurerID === adventurerId);
    return own.find((request) => request.Status === 'Invited') ?? own[0] ?? null;
  }

  setInvited(id: number, swordId: SwordId): boolean {
    const request = this.active.get(id);
    // An unknown or closed id gives undefined here and fails the same test, so a second invitation
    // cannot replace the sword already held.
    if (request?.Status !== 'Open') return false;
    request.Status = 'Invited';
    request.ReservedSwordID = swordId;
    return true;
  }

  /** The sword stays on the record: it tells which blade answered the request. */
  fulfill(id: number): boolean {
    const request = this.active.get(id);
    if (request?.Status !== 'Invited') return false;
    this.settle(request, 'Fulfilled');
    this.adjustAffinity(request.AdventurerID, this.balance.fulfillAffinityGain);
    return true;
  }

  disappoint(id: number): boolean {
    const request = this.active.get(id);
    if (request?.Status !== 'Invited') return false;
    this.settle(request, 'Disappointed');
    // Clearing the id releases the sword, unlike in `fulfill`, where it stays as a record.
    request.ReservedSwordID = 0;
    this.adjustAffinity(request.AdventurerID, -this.balance.disappointAffinityPenalty);
    return true;
  }

  /**
   * Works from both Open and Invited, and leaves affinity untouched.
   */
  decline(id: number): boolean {
    const request = this.active.get(id);
    if (!request) return false;
    this.settle(request, 'Declined');
    request.ReservedSwordID = 0;
    return true;
  }

  /** Disappoints everybody who was invited but has no visit booked any more. */
  sweepStaleInvites(bookedRequestIds: ReadonlySet<number>): AdventurerRequest[] {
    const stale = this.getActiveRequests().filter(
      (request) => request.Status === 'Invited' && !bookedRequestIds.has(request.RequestID),
    );
    // `disappoint` also lowers affinity, and the returned requests therefore already read
    // Disappointed.
    for (const request of stale) this.disappoint(request.RequestID);
    return stale;
  }

  /**
   * Goes through open requests only, so an invited adventurer keeps the invitation past the date.
   * With ExpireDay 18, turn 17 leaves the request alone and turn 18 closes it.
   */
  expireDueRequests(turn: Turn): AdventurerRequest[] {
    const due = this.getOpenRequests().filter(
      (request) => request.ExpireDay > 0 && turn >= request.ExpireDay,
    );
    for (const request of due) {
      this.settle(request, 'Expired');
      this.adjustAffinity(request.AdventurerID, -this.balance.expireAffinityPenalty);
    }
    return due;
  }

  /**
   * Reading does not create a record, so asking about a stranger leaves `hasAffinityRecord` false.
   */
  getAffinity(adventurerId: AdventurerId): number {
    return this.affinity.get(adventurerId) ?? this.balance.baseAffinity;
  }

  /** Without a record the adventurer does not know the shop yet. */
  hasAffinityRecord(adventurerId: AdventurerId): boolean {
    return this.affinity.has(adventurerId);
  }

  /**
   * Starts from the base value when there is no record, and writes one even if the change is 0,
   * which makes the adventurer known to the shop. The result stays within 0 to 100: 10 with a
   * change of -40 becomes 0.
   */
  adjustAffinity(adventurerId: AdventurerId, change: number): void {
    this.affinity.set(adventurerId, clamp(this.getAffinity(adventurerId) + change, 0, 100));
  }

  /**
   * Each bound belongs to the higher label: 60 is 好意 and 59 is 中立.
   */
  getAffinityLabel(adventurerId: AdventurerId): string {
    const affinity = this.getAffinity(adventurerId);
    if (affinity >= 80) return '信奉';
    if (affinity >= 60) return '好意';
    if (affinity >= 40) return '中立';
    if (affinity >= 20) return '不信';
    return '敵視';
  }

  /**
   * Active rows are copied, so later changes in the running book do not reach a state already
   * taken. The balance is not part of the state.
   */
  toState(): RequestBookState {
    const closed = this.getAllRequests().filter((request) => !isActive(request));
    return {
      requests: this.getActiveRequests().map((request) => ({ ...request })),
      closedRequests: packRows(closed),
      nextId: this.nextId,
      affinity: [...this.affinity],
    };
  }

  loadState(state: Partial<RequestBookState>): void {
    this.clearAll();
    const closed = unpackRows<AdventurerRequest>(state.closedRequests);
    // Sorting by id restores the order of creation across the two lists: closed 1 and 3 with
    // active 2 load as 1, 2, 3. Lookups that take the first match rely on that order.
    const all = [...closed, ...(state.requests ?? [])].sort((a, b) => a.RequestID - b.RequestID);
    for (const saved of all) {
      // The copy keeps the book from changing the caller's state object; both maps must receive
      // this same copy.
      const request = { ...saved };
      this.requests.set(request.RequestID, request);
      if (isActive(request)) this.active.set(request.RequestID, request);
    }
    this.affinity = new Map(state.affinity ?? []);
    this.nextId = state.nextId ?? 1;
  }

  /**
   * Resets requests, affinity and numbering but keeps the balance in force.
   */
  clearAll(): void {
    this.requests.clear();
    this.active.clear();
    this.affinity.clear();
    this.nextId = 1;
  }

  /**
   * Closes a request in both places at once. Callers remain responsible for the held sword and for
   * affinity.
   */
  private settle(request: AdventurerRequest, status: RequestStatus): void {
    request.Status = status;
    this.active.delete(request.RequestID);
  }
}
