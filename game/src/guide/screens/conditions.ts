/*
 * Holds the tests and ready-made conditions that several screens share. Each reads the game or the
 * day's summary and changes nothing, so it can be asked as often as the menus are drawn.
 */
import type { ShopStatusSummary } from '../../core/session/day/shop-status.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import { findFollowUpReport } from '../follow-up.ts';
import { hasLearningMark } from '../marks.ts';
import type { Condition } from './screen.ts';

/** What several screens wait for. */
export const hasOrders = (_: GameSession, { orders }: ShopStatusSummary): boolean => orders > 0;
export const isWanted = (_: GameSession, { wanted }: ShopStatusSummary): boolean => wanted > 0;
/**
 * Counts transactions, so callers can ask for the first sale or for a later one.
 */
export const sales = (game: GameSession): number => game.statistics.getTotalTransactions();
export const hasMetSomebody = (game: GameSession): boolean => game.getMetCustomerCount() > 0;
export const isReturned = (game: GameSession): boolean => hasLearningMark(game, 'returned');
export const hasNewsOfSword = (game: GameSession): boolean =>
  isReturned(game) || findFollowUpReport(game) !== null;

export const MEETING: Condition = {
  // A running errand counts as a meeting too.
  isMet: (game, { errands }) => hasMetSomebody(game) || errands > 0,
  reason: '客と出会うと解禁',
};
export const FIRST_SWORD: Condition = {
  // An unappraised sword is enough, even if the crafting system lists none.
  isMet: ({ craft }, { unappraised }) => unappraised > 0 || craft.craftingSystem.getAllSwords().length > 0,
  reason: '剣が完成すると解禁',
};
/**
 * Serves only as a reason text. The intro check looks at the sales count before it asks this
 * condition, and a sale opens the menu there.
 */
export const FIRST_SALE: Condition = { isMet: () => false, reason: '最初の販売で解禁' };
