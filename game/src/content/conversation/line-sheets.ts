/*
 * Turns the list of the cast's words into lookups by customer id, built once on loading, and forms
 * the ids of personal scenes.
 */
import type { CustomerId } from '../../core/rules/ids.ts';
import { CUSTOMER_WORDS } from '../people/cast.ts';
import type { UniqueCustomerLines } from '../people/customer-words.ts';

export const UNIQUE_CUSTOMER_LINES: ReadonlyMap<CustomerId, UniqueCustomerLines> = new Map(
  CUSTOMER_WORDS.map(({ id, sheet }) => [id, sheet]),
);

/** A talk that each of them has in words of their own. */
export function personalSceneId(customerId: CustomerId, event: string): string {
  // Customer 3 and the event gift give personal_3_gift.
  return `personal_${customerId}_${event}`;
}

export const PERSONAL_RECALL_LINES: ReadonlyMap<CustomerId, string> = new Map(
  CUSTOMER_WORDS.map(({ id, secondRecall }) => [id, secondRecall]),
);
