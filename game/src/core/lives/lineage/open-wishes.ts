import type { CustomerWish } from '../../counter/visit/visit-records.ts';
import type { CustomerId, Turn } from '../../rules/ids.ts';

export interface WishHeir {
  customerId: CustomerId;
  name: string;
  affiliation?: string;
}

/** Time for the heir to come and choose. */
const HEIR_WISH_TURNS = 6;

/** The wish goes on as the heir's own: no sword is held for it any more. */
export function passWishOn(wish: CustomerWish, heir: WishHeir, day: Turn): void {
  wish.customerId = heir.customerId;
  wish.customerName = heir.name;
  wish.status = 'Open';
  wish.reservedSwordId = 0;
  wish.expireDay = day + HEIR_WISH_TURNS;
  delete wish.deedId;
}

/** Nobody is left to disappoint, so it counts as declined. */
export function closeWish(wish: CustomerWish): void {
  wish.status = 'Declined';
  wish.reservedSwordId = 0;
}
