import type { CustomerId, Turn } from '../rules/ids.ts';
import { PEDLAR_CUSTOMER_ID, YURI_CUSTOMER_ID } from '../rules/people/person-ids.ts';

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

/** Visits that every new game begins with. */
export const EARLY_SCRIPT: readonly { readonly day: Turn; readonly customerId: CustomerId }[] = [
  { day: 1, customerId: PEDLAR_CUSTOMER_ID },
  { day: 1, customerId: 1021 },
  { day: 2, customerId: YURI_CUSTOMER_ID },
  { day: 3, customerId: 1008 },
];

/** The pedlar comes again from this turn on, at this interval, while the shop needs her. */
export const MERCHANT_RETRY_DAY: Turn = 5;
export const MERCHANT_RETRY_INTERVAL = 6;

/** A unique customer who comes once the shop's name calls for it. All the given bounds must be reached. */
export interface Summons {
  customerId: CustomerId;
  minInfamy?: number;
  minCasualties?: number;
  minWorldFigures?: number;
  minFame?: number;
}

export const SUMMONS: readonly Readonly<Summons>[] = [
  { customerId: 1004, minInfamy: 15 },
  { customerId: 1020, minCasualties: 1, minFame: 50 },
  { customerId: 1019, minWorldFigures: 3, minFame: 150 },
];
