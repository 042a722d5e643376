import { FILO } from '../../../content/people/filo/filo.ts';
import { VALDO } from '../../../content/people/valdo/valdo.ts';
import { YURI } from '../../../content/people/yuri/yuri.ts';
import type { CustomerId } from '../ids.ts';

/*
 * An adventurer at the counter is a customer too: invited ones are customer 900000 + adventurer id, those who
 * deliver 800000 + adventurer id.
 */
export const INVITED_CUSTOMER_BASE = 900000;
export const DELIVERY_CUSTOMER_BASE = 800000;

/** The collector of weapons. */
export const COLLECTOR_CUSTOMER_ID: CustomerId = VALDO.id;
/** The travelling pedlar. */
export const PEDLAR_CUSTOMER_ID: CustomerId = FILO.id;
/** The young adventurer whose career is a story of its own. */
export const YURI_CUSTOMER_ID: CustomerId = YURI.id;
