import type {
  ObservationEventType,
  OwnerRecord,
  OwnerStatus,
} from '../../../core/lives/owners/owner-record.ts';

export interface LedgerBadge {
  label: string;
  tone: 'ok' | 'fame' | 'bad' | 'muted' | 'warn';
}

export const OWNER_STATUS_BADGES: Readonly<Record<OwnerStatus, LedgerBadge>> = {
  Active: { label: '所有中', tone: 'ok' },
  Hero: { label: '英雄化', tone: 'fame' },
  Berserk: { label: '暴走', tone: 'bad' },
  Dead: { label: '死亡', tone: 'muted' },
  Lost: { label: '紛失', tone: 'warn' },
  Retired: { label: '引退', tone: 'muted' },
};

export const OBSERVATION_LOG_LABELS: Readonly<Record<ObservationEventType, string>> = {
  Sold: '販売',
  Hero: '英雄化',
  Berserk: '暴走',
  Dead: '死亡',
  Lost: '紛失',
  SwordReturned: '剣が戻った',
  Exchanged: '交換交渉',
};

/** Who has laid down the sword is found among all only. */
export const OWNER_FILTERS = [
  { id: 'all', label: 'すべて' },
  { id: 'Active', label: '所有中' },
  { id: 'Hero', label: '英雄' },
  { id: 'Berserk', label: '暴走' },
  { id: 'Dead', label: '天寿' },
  { id: 'Lost', label: '紛失' },
] as const;
export type OwnerFilter = (typeof OWNER_FILTERS)[number]['id'];

export const OWNER_SORTS = [
  { id: 'recent', label: '新しい順' },
  { id: 'erosion', label: '浸食の深い順' },
  { id: 'life', label: '余命の短い順' },
  { id: 'name', label: '名前順' },
] as const;
export type OwnerSort = (typeof OWNER_SORTS)[number]['id'];

/** Whether the owner lives with the sword at hand. Only then does it eat into anybody. */
export const carriesSword = ({ Custody, Stored, Status }: OwnerRecord): boolean =>
  !Custody && !Stored && (Status === 'Active' || Status === 'Hero');

export function ownerBadge({ Custody, Stored, Status }: OwnerRecord): LedgerBadge {
  if (Custody) {
    return { label: Custody === 'family' ? '遺族が封じて保管' : '私蔵されている', tone: 'muted' };
  }
  const isKept = Stored && (Status === 'Active' || Status === 'Hero');
  return isKept ? { label: '携行せず保管', tone: 'muted' } : OWNER_STATUS_BADGES[Status];
}
