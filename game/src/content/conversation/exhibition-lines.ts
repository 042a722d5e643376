import type { CustomerId } from '../../core/rules/ids.ts';
import { CUSTOMER_WORDS } from '../people/cast.ts';

/** What a visitor says about a displayed sword. {sword} and, in a counter-offer, {price} are filled when it is shown. */
export type ExhibitionLines = ReadonlyMap<CustomerId, string>;

export const EXHIBITION_ASK_LINES: ExhibitionLines = new Map(
  CUSTOMER_WORDS.map(({ id, exhibition }) => [id, exhibition.ask]),
);

export const PLAIN_EXHIBITION_LINES = {
  ask: '展示の「{sword}」、譲ってくれないか。',
  counteroffer: '「{sword}」に{price}G出そう。考え直してくれないか。',
};

export const POLITE_EXHIBITION_LINES = {
  ask: '展示の「{sword}」を、譲っていただけませんか。',
  counteroffer: '「{sword}」に{price}Gお出しします。考え直していただけませんか。',
};

export const EXHIBITION_COUNTEROFFER_LINES: ExhibitionLines = new Map(
  CUSTOMER_WORDS.map(({ id, exhibition }) => [id, exhibition.counteroffer]),
);
