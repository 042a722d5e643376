import type { AdventurerId, CustomerId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';

/** Somebody who can be sent on an errand, whether an adventurer or a customer. */
export interface CommissionProfile {
  name: string;
  level: number;
  power: number;
  /** 0 to 100. */
  affinity: number;
  available: boolean;
  /** 0 for a customer. */
  adventurerId: AdventurerId;
  /** The customer that stands for the runner at the counter; 0 for none. */
  customerId: CustomerId;
}

interface CustomerTraits {
  swordCompatibility?: number;
  ambition: number;
  trust: number;
}

/** Customers have no level of their own: it is guessed from what they spend and what drives them. */
export function estimateCustomerStrength(
  traits: CustomerTraits,
  customerLevel: number,
): { level: number; power: number } {
  const { swordCompatibility = 30, ambition, trust } = traits;
  const drive = Math.floor(swordCompatibility / 12) + Math.floor(ambition / 25);
  const level = clamp(1 + customerLevel * 3 + drive, 1, 24);
  return { level, power: level * 6 + Math.floor(trust / 4) };
}
