import { formatSpan } from '../../core/rules/date-text.ts';
import { type ShopStatusSummary, summarizeShopStatus } from '../../core/session/day/shop-status.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import { getMenuLock } from '../menu-locks.ts';
import { FIRST_WORK_MARKS } from '../tutorial-marks.ts';

/** How the first sale changed the standing with the buyer's faction. */
export interface FactionSaleFact {
  faction: string;
  before: number;
  after: number;
}

/** What the steps of the first work are judged by. */
export interface FirstWorkFacts {
  opened: boolean;
  talked: boolean;
  forging: number;
  swords: number;
  sales: number;
  dayOpen: boolean;
  /** Visitors still to come this half-month. */
  remaining: number;
  /** One is at the counter. */
  customer: boolean;
  saleable: number;
  /** Displayed, but not for sale. */
  kept: number;
  /** The time until the next sword is ready, in the player's language. */
  forgeSoonest: string | null;
  canForgeNow: boolean;
  factionSale: FactionSaleFact | null;
  worldAvailable: boolean;
}

export function collectFirstWorkFacts(
  game: GameSession,
  summary: ShopStatusSummary = summarizeShopStatus(game),
): FirstWorkFacts {
  const { craft } = game;
  const hasTalkedBefore = game.getConversationView() === null && game.conversation.getAcquaintedCount() > 0;
  return {
    opened: game.hasOpenedShop(),
    talked: game.hasGuideMark(FIRST_WORK_MARKS.talked) || hasTalkedBefore,
    forging: summary.forging,
    swords: craft.craftingSystem.getAllSwords().length,
    sales: game.statistics.getTotalTransactions(),
    dayOpen: game.isDayOpen(),
    remaining: game.getRemainingCustomers(),
    customer: game.getCounterCustomerId() !== null,
    saleable: summary.saleable,
    kept: craft.getAllDisplaySlots().filter(({ SwordID }) => SwordID > 0 && !craft.isForSale(SwordID)).length,
    forgeSoonest: summary.forgeSoonest === null ? null : formatSpan(summary.forgeSoonest),
    canForgeNow: summary.canForgeNow,
    factionSale: firstFactionSaleFact(game),
    worldAvailable: !getMenuLock('world', game, summary)?.locked,
  };
}

/** Nothing when the first buyer served no faction. */
export function firstFactionSaleFact(game: GameSession): FactionSaleFact | null {
  const sale = game.getShopContracts().find(({ price, action }) => price > 0 && action !== 'loan');
  const news = sale && game.shopStory.latestNews(({ id }) => id === `faction-sale:${sale.recordId}`);
  const { faction, before, after } = news?.vars ?? {};
  if (typeof faction !== 'string' || typeof before !== 'number' || typeof after !== 'number') return null;
  return { faction, before, after };
}
