import type { CueName } from '../../../audio/manifest.ts';
import { CAST } from '../../../content/people/cast.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';

/** The figure of music that belongs to a person. */
const CUSTOMER_MOTIFS: ReadonlyMap<CustomerId, CueName | null> = new Map(
  CAST.map(({ id, motif }) => [id, motif]),
);

/** Nothing for those who have none. */
export const customerMotif = (customerId: CustomerId): CueName | undefined =>
  CUSTOMER_MOTIFS.get(customerId) ?? undefined;
