import type { CustomerId } from '../../core/rules/ids.ts';

type Two = readonly [string, string];

/** What a unique customer says in fixed situations. Of a pair, the first line opens and the second answers. */
export interface UniqueCustomerLines {
  /** Comes back to look at blades. */
  visit: Two;
  /** Comes for the sword that was set aside; the opening names {reservedSword}. */
  reserved: Two;
  /** Still looks for {commissionMaterial}. */
  commission: Two;
  /** Brings {qty} of {material}. */
  material: Two;
  /** Wants to give a sword back: the request, then the answers to a refund, an explanation and a refusal. */
  refund: readonly [string, string, string, string];
  /** Remembers the matter of {subject}. */
  recall: string;
  /** Has come to know the smith's way of dealing. */
  attitude: string;
  /** Wants to settle what becomes of the sword. */
  retire: Two;
}

/** Whoever has a sheet has scenes of their own too, and never speaks the words of just anybody. */
export const UNIQUE_CUSTOMER_LINES: ReadonlyMap<CustomerId, UniqueCustomerLines> = new Map();

/** Another way to remember the matter of {subject}. An heir in the customer's role does not use it. */
export const PERSONAL_RECALL_LINES: ReadonlyMap<CustomerId, string> = new Map();
