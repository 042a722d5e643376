import type { OwnerRecord, OwnerStatus } from '../../../core/lives/owners/owner-record.ts';
import { byShownName } from '../parts/names.ts';
import type { OwnerFilter, OwnerSort } from './ledger-labels.ts';

type Comparison = (a: OwnerRecord, b: OwnerRecord) => number;

const ORDERS: Readonly<Record<Exclude<OwnerSort, 'name'>, Comparison>> = {
  recent: (a, b) => b.RecordID - a.RecordID,
  erosion: (a, b) => b.CurrentErosion - a.CurrentErosion,
  life: (a, b) => a.LifespanDays - b.LifespanDays,
};

function orderFor(sort: OwnerSort): Comparison {
  if (sort !== 'name') return ORDERS[sort];
  const compare = byShownName();
  return (a, b) => compare(a.OwnerName, b.OwnerName);
}

export function listOwners(
  owners: readonly OwnerRecord[],
  filter: OwnerFilter,
  sort: OwnerSort,
): OwnerRecord[] {
  return owners.filter(({ Status }) => filter === 'all' || Status === filter).sort(orderFor(sort));
}

export function countByStatus(owners: readonly OwnerRecord[]): Partial<Record<OwnerStatus, number>> {
  const counts: Partial<Record<OwnerStatus, number>> = {};
  for (const { Status } of owners) counts[Status] = (counts[Status] ?? 0) + 1;
  return counts;
}
