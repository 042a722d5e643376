import type { ShopContract, ShopNewsRecord } from '../../../../core/lives/contracts/ledger-records.ts';
import type { Turn } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import { SETTLEMENT_STATE_LABELS } from '../../parts/trade-labels.ts';

type News = Readonly<ShopNewsRecord>;

/** The newest first, also within one day. */
export const readNews = (game: GameSession): News[] => game.shopStory.viewNews().toReversed();

/** The days of which a gazette tells, the newest first. */
export const issueDays = (news: readonly News[]): Turn[] => [...new Set(news.map(({ day }) => day))];

export interface ContractBook {
  /** What is still to be paid or brought back. */
  promises: ShopContract[];
  past: ShopContract[];
  unpaid: number;
}

export function readContracts(game: GameSession): ContractBook {
  const contracts = game.getShopContracts().reverse();
  const promises = contracts.filter(({ status }) => status === 'awaiting');
  return {
    promises,
    past: contracts.filter(({ status }) => status !== 'awaiting'),
    unpaid: promises.reduce((sum, { price, paid }) => sum + price - paid, 0),
  };
}

export function contractStateLabel({ action, status }: Pick<ShopContract, 'action' | 'status'>): string {
  return action === 'loan' && status === 'awaiting' ? '剣の返却待ち' : SETTLEMENT_STATE_LABELS[status];
}
