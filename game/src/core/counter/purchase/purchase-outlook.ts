import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { OUTLOOK_FEEL } from '../../rules/people/arrivals.ts';

export type Outlook = keyof typeof OUTLOOK_FEEL;

/** Where in the shown band the true willingness lies: the same place for the same customer and sword. */
export function bandAnchor(customerId: CustomerId, swordId: SwordId): number {
  const mixed = Math.imul(customerId, 73856093) ^ Math.imul(swordId, 19349663);
  const hash = Math.imul(mixed ^ (mixed >>> 13), 2654435761) >>> 0;
  return 0.2 + ((hash % 1000) / 1000) * 0.6;
}

/** How a price looks to somebody who knows only the band of the willingness. */
export function outlookForBand(price: number, low: number, high: number): Outlook {
  if (price <= low) return 'Sure';
  const place = (price - low) / Math.max(1, high - low);
  if (place <= 1 / 3) return 'Likely';
  if (place <= 2 / 3) return 'Even';
  return place > 1 && price > high * 1.2 ? 'Hopeless' : 'Risky';
}

export function outlookFor(chance: number): Outlook {
  if (chance >= 85) return 'Sure';
  if (chance >= 60) return 'Likely';
  if (chance >= 35) return 'Even';
  return chance > 0 ? 'Risky' : 'Hopeless';
}
