import type { TradeAction } from '../../content/conversation/scene.ts';

export type DeferredTradeAction = 'credit' | 'deferred' | 'gift' | 'loan';

/** Trades whose payment does not come with the sword. A talk cannot agree on them. */
export function isDeferredTradeAction(action: TradeAction | undefined): action is DeferredTradeAction {
  return action === 'credit' || action === 'deferred' || action === 'gift' || action === 'loan';
}
