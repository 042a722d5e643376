import type { CustomerId } from '../../core/rules/ids.ts';
import { CUSTOMER_WORDS } from '../people/cast.ts';

/** What a visitor says about a displayed sword. {sword} and, in a counter-offer, {price} are filled when it is shown. */
export type ExhibitionLines = ReadonlyMap<CustomerId, string>;

export const EXHIBITION_ASK_LINES: ExhibitionLines = new Map(
  CUSTOMER_WORDS.map(({ id, exhibition }) => [id, exhibition.ask]),
);

export const DEFAULT_EXHIBITION_ASK_LINE = '展示の「{sword}」を、譲っていただけませんか。';
export const DEFAULT_EXHIBITION_COUNTEROFFER_LINE =
  '「{sword}」に{price}Gお出しします。考え直していただけませんか。';

export const EXHIBITION_COUNTEROFFER_LINES: ExhibitionLines = new Map(
  CUSTOMER_WORDS.map(({ id, exhibition }) => [id, exhibition.counteroffer]),
);
