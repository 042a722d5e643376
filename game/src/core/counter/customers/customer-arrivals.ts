import type { CustomerAppearanceDatabase, UniqueCustomerDefinition } from '../../rules/database/records.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { DELIVERY_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import { pickWeighted, type Rng } from '../../rules/random.ts';
import type { CustomerRecord } from './customer-system.ts';

/** Whether a unique customer may come for the first time. */
export type UniqueArrivalFilter = (definition: UniqueCustomerDefinition) => boolean;
/** May name another member of the pool in place of the one who was drawn. */
export type ReturnRedirect = (picked: CustomerId, pool: readonly CustomerId[]) => CustomerId;

const MUNDANE_RETURN_PERCENT = 70;

/** Who may come back, in the order in which they were met. */
export interface ReturnPools {
  mundane: readonly CustomerId[];
  unique: readonly CustomerId[];
}

export function findReturning(
  customers: Iterable<CustomerRecord>,
  excluded: ReadonlySet<CustomerId>,
): ReturnPools {
  const mundane: CustomerId[] = [];
  const unique: CustomerId[] = [];
  for (const { CustomerId: id, VisitCount, AppearanceKind } of customers) {
    // Adventurers who deliver or were invited never drop in by chance.
    if (VisitCount === 0 || id >= DELIVERY_CUSTOMER_BASE || excluded.has(id)) continue;
    (AppearanceKind === 'Unique' ? unique : mundane).push(id);
  }
  return { mundane, unique };
}

/** A customer who comes back, if the dice want one. */
export function drawReturningCustomer(
  { mundane, unique }: ReturnPools,
  returningPercent: number,
  redirect: ReturnRedirect | undefined,
  rng: Rng,
): CustomerId | undefined {
  if (mundane.length + unique.length === 0) return undefined;

  if (rng.nextInt(100) >= returningPercent) return undefined;
  const pool = rng.nextInt(100) < MUNDANE_RETURN_PERCENT ? mundane : unique;
  const picked = pool[rng.nextInt(pool.length)];
  if (picked === undefined) return undefined;
  const redirected = redirect?.(picked, pool);
  return redirected !== undefined && pool.includes(redirected) ? redirected : picked;
}

/** A unique customer who comes for the first time. Nothing is drawn when there is none to come. */
export function drawNewUniqueCustomer(
  database: CustomerAppearanceDatabase,
  mayCome: UniqueArrivalFilter,
  rng: Rng,
): UniqueCustomerDefinition | undefined {
  const candidates = database.UniqueCustomers.filter(
    (definition) => definition.SpawnWeight > 0 && mayCome(definition),
  );
  if (candidates.length === 0) return undefined;

  const weights = candidates.map(({ SpawnWeight }) => SpawnWeight);
  const uniqueShare = weights.reduce((sum, weight) => sum + weight, 0);
  // While ordinary people come at all, at most one newcomer in four is a unique one.
  const mobShare = database.MobSpawnWeight === 0 ? 0 : Math.max(database.MobSpawnWeight, 3 * uniqueShare);
  return pickWeighted([undefined, ...candidates], [mobShare, ...weights], rng);
}
