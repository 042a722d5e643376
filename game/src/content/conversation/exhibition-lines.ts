import type { CustomerId } from '../../core/rules/ids.ts';

/** What a visitor says about a displayed sword. {sword} and, in a counter-offer, {price} are filled when it is shown. */
export type ExhibitionLines = Readonly<Partial<Record<CustomerId, string>>>;

export const EXHIBITION_ASK_LINES: ExhibitionLines = {};

export const DEFAULT_EXHIBITION_ASK_LINE = '展示の「{sword}」を、譲っていただけませんか。';

export const EXHIBITION_COUNTEROFFER_LINES: ExhibitionLines = {};

export const DEFAULT_EXHIBITION_COUNTEROFFER_LINE =
  '「{sword}」に{price}Gお出しします。考え直していただけませんか。';
