/*
 * Indexes the cast's chance-arrival rules by customer id, once at load, so that lookups need no
 * search.
 */
import { CAST } from '../../../../content/people/cast.ts';
import type { ArrivalRequirements } from '../../../../content/people/person.ts';
import type { CustomerId } from '../../../rules/ids.ts';

export const UNIQUE_ARRIVAL_REQUIREMENTS: ReadonlyMap<CustomerId, ArrivalRequirements | 'never'> = new Map(
  CAST.map(({ id, arrival }) => [id, arrival.byChance]),
);
