import { CARDINAL } from '../../content/people/cardinal/cardinal.ts';
import { castAfter } from '../../content/people/cast.ts';
import { FILO } from '../../content/people/filo/filo.ts';
import type { Renown } from '../../content/people/person.ts';
import { SELENA } from '../../content/people/selena/selena.ts';
import type { ScriptedArrival } from '../counter/visit/visit-records.ts';
import type { CustomerId, Turn } from '../rules/ids.ts';

export const SAVE_VERSION = 3;

/** Each world stream starts from the world's seed, crossed with four letters: CUST, NATU, REQS, TALK. */
export const STREAM_TAGS = {
  customer: 0x43555354,
  nature: 0x4e415455,
  request: 0x52455153,
  conversation: 0x54414c4b,
} as const;

export const FACTION_ORDER_SEED_MASK = 6240913;

export const STARTING_MATERIAL_NAMES = ['鉄鉱石', '木材'] as const;

/** Visits that every new game begins with. The pedlar opens the door. */
export const EARLY_SCRIPT: readonly Readonly<ScriptedArrival>[] = castAfter(FILO)
  .flatMap(({ id, arrival: { sentFor } }) =>
    sentFor && 'day' in sentFor ? [{ day: sentFor.day, customerId: id }] : [],
  )
  .sort((one, other) => one.day - other.day);

/** The pedlar comes again from this turn on, at this interval, while the shop needs her. */
export const MERCHANT_RETRY_DAY: Turn = 5;
export const MERCHANT_RETRY_INTERVAL = 6;

/** A unique customer who comes once the shop's name calls for it. */
export interface Summons extends Renown {
  customerId: CustomerId;
}

/** In the order in which they come when several are called on one day. */
export const SUMMONS: readonly Readonly<Summons>[] = castAfter(SELENA, CARDINAL).flatMap(
  ({ id, arrival: { sentFor } }) => (sentFor && !('day' in sentFor) ? [{ customerId: id, ...sentFor }] : []),
);
