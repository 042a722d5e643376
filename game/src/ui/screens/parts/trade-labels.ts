import type { ContractStatus } from '../../../core/lives/contracts/ledger-records.ts';

/** On what terms a sword changed hands. Older games also hold terms that are no longer offered. */
export const SALE_TERM_LABELS = {
  sale: 'その場で支払い',
  credit: '半金を先払い・残りは半年後',
  deferred: '次の帰還から後払い',
  cost: '素材原価で譲る',
  gift: '無償で贈る',
  loan: '一か月の貸し出し',
  donate: '勢力へ献上',
  material: '素材の調達依頼',
} as const;

export const SETTLEMENT_STATE_LABELS: Readonly<Record<ContractStatus, string>> = {
  awaiting: '約束の続き待ち',
  paid: '完済',
  returned: '返却済み',
  unrecoverable: '回収不能',
  complete: '引き渡し済み',
};
