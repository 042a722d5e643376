/*
 * Holds the labels, badge tones and choices for showing sword owners and their log. The tables are
 * plain constants, and the types for filters and sorts are derived from the lists themselves.
 */
import type { OwnerStatus } from '../../../core/lives/owners/owner-record.ts';

export type BadgeTone = 'ok' | 'fame' | 'bad' | 'muted' | 'warn';

/** An owner who has laid down the sword leaves the ledger. */
export const OWNER_STATUS_BADGES: Readonly<
  Record<Exclude<OwnerStatus, 'Retired'>, { label: string; tone: BadgeTone }>
> = {
  Active: { label: '所有中', tone: 'ok' },
  Hero: { label: '英雄化', tone: 'fame' },
  Berserk: { label: '暴走', tone: 'bad' },
  Dead: { label: '死亡', tone: 'muted' },
  Lost: { label: '紛失', tone: 'warn' },
};

/**
 * Keyed by any string, so the compiler does not notice a missing entry: an event type not listed
 * here gives undefined when looked up.
 */
export const OBSERVATION_LOG_LABELS: Readonly<Record<string, string>> = {
  Sold: '販売',
  Hero: '英雄化',
  Berserk: '暴走',
  Dead: '死亡',
  Lost: '紛失',
  SwordReturned: '剣が戻った',
  Exchanged: '交換交渉',
};

export const OWNER_FILTERS = [
  { id: 'all', label: 'すべて' },
  { id: 'Active', label: '所有中' },
  { id: 'Hero', label: '英雄' },
  { id: 'Berserk', label: '暴走' },
  { id: 'Dead', label: '天寿' },
  { id: 'Lost', label: '紛失' },
] as const;
/**
 * Derived from the ids above, which works because of `as const`; adding a row widens the type by
 * itself.
 */
export type OwnerFilter = (typeof OWNER_FILTERS)[number]['id'];

/**
 * Each row only names an order; the sorting itself is not done here.
 */
export const OWNER_SORTS = [
  { id: 'recent', label: '新しい順' },
  { id: 'erosion', label: '浸食の深い順' },
  { id: 'life', label: '余命の短い順' },
  { id: 'name', label: '名前順' },
] as const;
export type OwnerSort = (typeof OWNER_SORTS)[number]['id'];
