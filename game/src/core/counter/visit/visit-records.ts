import type { ArrivalKind } from '../../../content/conversation/scene.ts';
import type { ExhibitionMotive } from '../../../content/people/person.ts';
import type { CustomerId, SwordId, Turn } from '../../rules/ids.ts';

export interface ExhibitionCounteroffer {
  price: number;
  postedPrice: number;
  motive: ExhibitionMotive;
  status: 'offered' | 'accepted' | 'declined';
}

/** What the visitor at the counter does with the shop's display. */
export interface ExhibitionVisit {
  seenSwordIds: SwordId[];
  declined: boolean;
  /** The visitor ran out of patience over the request. */
  left?: boolean;
  /** 0: asks for nothing. */
  requestedSwordId: SwordId;
  /** Absent in older saves. */
  browsingSwordId?: SwordId;
  requestSelected?: boolean;
  selectedPrice?: number;
  counteroffer?: ExhibitionCounteroffer;
  /** While present the request and the choice are closed. */
  receipt?: Record<string, unknown>;
}

export interface CounterVisit {
  customerId: CustomerId;
  /** Changes when another person takes over the customer's number. */
  identity: string;
  visit: string;
  talkFinished?: boolean;
  /** Why the visitor came, worked out once, so that it cannot change during the talk. */
  arrival?: ArrivalKind;
  exhibition?: ExhibitionVisit;
  /** Bought a sword, or took one along for the faction. */
  tookSword?: boolean;
  /** The request that a sale of this visit answered, for which the shop had asked its adventurer to come. */
  keptRequestId?: number;
}

export type ScheduleReason = 'Promise' | 'Destiny' | 'VIP';

export interface ScheduledCustomer {
  day: Turn;
  /** The turn on which the visit was due first, once it had to be put off. */
  dueSince?: Turn;
  customerId: CustomerId;
  reason: ScheduleReason;
  requestId?: number;
  wishId?: number;
}

export interface ScriptedArrival {
  day: Turn;
  customerId: CustomerId;
}

export type ForecastReason = ScheduleReason | 'Today';

export interface CustomerForecast {
  day: Turn;
  customerId: CustomerId;
  name: string;
  nickname: string;
  affiliation: string;
  desiredCategory: string;
  reason: ForecastReason;
  /** Of strangers there is no story to tell. */
  arcStage: number;
  arcText: string;
}

export interface WishSuspension {
  status: CustomerWish['status'];
  reservedSwordId: SwordId;
}

export interface CustomerWish {
  wishId: number;
  customerId: CustomerId;
  customerName: string;
  desiredCategory: string;
  /** 0: any. */
  minQuality: number;
  createdDay: Turn;
  /** Active only before this turn. */
  expireDay: Turn;
  status: 'Open' | 'CalledBack' | 'Fulfilled' | 'Expired' | 'Declined';
  /** 0 unless called back. */
  reservedSwordId: SwordId;
  nickname?: string;
  affiliation?: string;
  note: string;
  /** Set on a trophy bearer's wish; it selects the delivery line. */
  deedId?: number;
  /** From older saves. */
  phase1SuspendedOrder?: WishSuspension;
}

/** Rolled the first time anyone asks, then changed in place by everything that moves trust or gold. */
export interface CustomerNature {
  ambition: number;
  ethics: number;
  trust: number;
  swordCompatibility: number;
  lifespanDays: number;
  nickname?: string;
  affiliation?: string;
  desiredCategory?: string;
  /** Natures of adventurers, heirs and companions get means and purse at first use. */
  means?: number;
  purse?: number;
}
