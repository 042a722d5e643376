/*
 * Reads from the game session what a customer can be asked for and how a given errand would go, as
 * plain objects for the errand panels. `readAsk` fills the list of choices; `readErrand` then
 * works out one material under the chosen quantity and reward. Both only ask for previews, and the
 * asking itself is left to the panel.
 */
import type { CustomerId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { CounterCommissionOffer } from '../../../../core/world/errands/commissions/counter-errands.ts';
import type { DiscoveryPreview } from '../../../../core/world/errands/discovery/discovery.ts';

const MOST_OFFERS = 8;

/** What the customer could be asked for. */
export interface AskView {
  /** Why nothing can be asked; null when it can. */
  refusal: string | null;
  /**
   * Null when asking is refused or the preview is not ok; there may still be offers in the second
   * case.
   */
  discovery: DiscoveryPreview | null;
  offers: readonly CounterCommissionOffer[];
}

export function readAsk(game: GameSession, customerId: CustomerId): AskView {
  // The default covers a refusal that gives no reason, so that `refusal` is a text whenever asking
  // is not allowed.
  const { ok, reason = 'いまは頼めない' } = game.canAskAtCounter(customerId);
  if (!ok) return { refusal: reason, discovery: null, offers: [] };
  const discovery = game.previewCounterDiscovery(customerId);
  return {
    refusal: null,
    discovery: discovery.ok ? discovery : null,
    offers: game.getCounterCommissionOffers(customerId, MOST_OFFERS),
  };
}

/** How an errand would go. */
export interface ErrandView {
  fairReward: number;
  reward: number;
  chance: number;
  /**
   * In percent; 0 also stands for a run for which the game gives no risk.
   */
  deathChance: number;
  leadDays: number;
}

/** A reward in percent above or below what is fair. */
export function readErrand(
  game: GameSession,
  customerId: CustomerId,
  materialId: number,
  quantity: number,
  rewardPercent: number,
): ErrandView {
  const fairReward = game.getCommissionFairReward(materialId, quantity);
  // Fair 300 at 25% more gives 375. Fair 1 at half gives 0.5, which rounds to 1, and the floor
  // keeps any smaller result at 1 gold. The chance below is previewed with this rounded amount,
  // the same one the panel sends.
  const reward = Math.max(1, Math.round(fairReward * (1 + rewardPercent / 100)));
  return {
    fairReward,
    reward,
    chance: game.previewCounterChance(customerId, materialId, quantity, reward),
    deathChance: game.getCustomerRunRisk(customerId, materialId, quantity)?.deathChance ?? 0,
    leadDays: game.getCustomerLeadDays(customerId, materialId),
  };
}
