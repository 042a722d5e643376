import type { CustomerId } from '../../../rules/ids.ts';
import { closeCase, nameOf, writeEntry } from './case-log.ts';
import {
  type CaseContext,
  type CaseDelivery,
  type CaseWishView,
  type ContinuingCase,
  isWishCase,
} from './case-records.ts';

/* Competition and city: two people wish for a sword, and the case ends with their wishes. */

export function ordersOf(record: ContinuingCase, context: CaseContext): CaseWishView[] {
  return context.wishes.filter((wish) => record.wishIds?.includes(wish.id));
}

export function earliestDeadline(wishes: readonly CaseWishView[]): number {
  return Math.min(...wishes.map((wish) => wish.deadline));
}

/** True when the last order has ended and the case has its result. */
export function updateOrders(record: ContinuingCase, context: CaseContext): boolean {
  const orders = ordersOf(record, context);
  record.fulfilled = orders.filter((wish) => wish.fulfilled).map((wish) => wish.person);
  const active = orders.filter((wish) => wish.active);
  if (active.length > 0) {
    record.deadline = earliestDeadline(active);
    return false;
  }
  record.stage = 'result';
  record.outcome = orderOutcome(record.fulfilled.length);
  writeEntry(record, context.day, record.outcome);
  return true;
}

/** An offer lapses with the last of the wishes that it is about. */
export function dropEndedOffer(record: ContinuingCase, context: CaseContext): void {
  const orders = ordersOf(record, context);
  if (record.kind !== 'competition' || orders.some((wish) => wish.active)) return;
  const fulfilled = orders.filter((wish) => wish.fulfilled).length;
  closeCase(record, context.day, 'closed', orderOutcome(fulfilled));
}

function orderOutcome(fulfilled: number): string {
  if (fulfilled >= 2) {
    return '二人の注文が成立した。追加の一本を用意する時間と費用も、それぞれの取引に残った。';
  }
  if (fulfilled === 1) {
    return '一人へ剣を渡した。もう一人の要望は終了した。選ばなかった注文の利益は得ていない。';
  }
  return 'どちらの要望も終了した。剣の売上は生まれなかった。';
}

/** Tells of what the shop sold to somebody in the case meanwhile: it is no reply of theirs. */
const CASE_SALE_NOTE = '実際の引き渡し：{name}へ一振り。入金 {paid}G。';

/** Notes a sword that one of the case's people received while the case was being prepared. */
export function noteSale(record: ContinuingCase, delivery: CaseDelivery, context: CaseContext): void {
  if (record.stage !== 'preparing' && record.stage !== 'decision') return;
  if (!record.people.includes(delivery.customerId)) return;
  if (record.deliveries.some(({ recordId }) => recordId === delivery.recordId)) return;
  record.deliveries.push({ ...delivery });
  writeEntry(record, context.day, CASE_SALE_NOTE, {
    name: nameOf(record, delivery.customerId, context),
    paid: delivery.paid,
  });
  if (isWishCase(record)) updateOrders(record, context);
}

export function serveFirst(record: ContinuingCase, id: CustomerId, context: CaseContext): boolean {
  if (!isWishCase(record) || record.stage !== 'preparing' || !record.people.includes(id)) return false;
  if (!context.person(id)?.available) return false;
  record.chosenPerson = id;
  context.invite(id);
  writeEntry(
    record,
    context.day,
    '先に{name}へ連絡した。売買はカウンターで確定し、他の注文の条件もそのまま残る。',
    { name: nameOf(record, id, context) },
  );
  return true;
}
