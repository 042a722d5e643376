import type { MemoryEventKind } from '../../counter/conversation/customer-memory.ts';

/** How much a remembered event means to people. Kinds without a weight count as 0. */
export const MEMORY_KIND_WEIGHTS: Readonly<Partial<Record<MemoryEventKind, number>>> = {
  exposed: 100,
  retired: 95,
  bequeathed: 95,
  broke: 90,
  deceived: 80,
  kept: 70,
  bought_back: 65,
  taught: 60,
  promised: 55,
  sold: 50,
  supplied: 45,
  tended: 40,
  haggled: 35,
  traded: 30,
  advised: 25,
  declined: 20,
  inherited: 15,
  dismissed: 10,
};
