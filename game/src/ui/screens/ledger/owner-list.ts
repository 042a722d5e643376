import type { OwnerRecord, OwnerStatus } from '../../../core/lives/owners/owner-record.ts';
import type { OwnerFilter, OwnerSort } from './ledger-labels.ts';

const JAPANESE_ORDER = new Intl.Collator('ja');

const ORDERS: Readonly<Record<OwnerSort, (a: OwnerRecord, b: OwnerRecord) => number>> = {
  recent: (a, b) => b.RecordID - a.RecordID,
  erosion: (a, b) => b.CurrentErosion - a.CurrentErosion,
  life: (a, b) => a.LifespanDays - b.LifespanDays,
  name: (a, b) => JAPANESE_ORDER.compare(a.OwnerName, b.OwnerName),
};

export function listOwners(
  owners: readonly OwnerRecord[],
  filter: OwnerFilter,
  sort: OwnerSort,
): OwnerRecord[] {
  return owners.filter(({ Status }) => filter === 'all' || Status === filter).sort(ORDERS[sort]);
}

export function countByStatus(owners: readonly OwnerRecord[]): Partial<Record<OwnerStatus, number>> {
  const counts: Partial<Record<OwnerStatus, number>> = {};
  for (const { Status } of owners) counts[Status] = (counts[Status] ?? 0) + 1;
  return counts;
}
