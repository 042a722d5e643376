import { createContext, useContext, useMemo, useSyncExternalStore } from 'react';
import type { ShopStatusSummary } from '../core/session/day/shop-status.ts';
import type { GameSession } from '../core/session/game-session.ts';
import type { MenuLocks } from '../guide/menu-locks.ts';
import { getLocale } from '../i18n/locale.ts';
import { type FactReader, type GameFacts, readMenuLocks, readOnly } from './game-facts.ts';
import type { Toast, ToastQueue, ToastTone } from './toasts.ts';

export interface GameContextValue {
  /** One object for the whole play-through, changed in place. */
  game: GameSession;
  /** Grows with each refresh. */
  tick: number;
  /** To be called after each action that changed the game: screens read again, and the autosave follows. */
  refresh(): void;
  /** Shows a short notice. The text is translated here. It answers the press that the page is handling, or the given one. */
  pushToast(text: string, tone?: ToastTone, press?: Event): void;
  dismissToast(id: number): void;
  /** Puts another game in place of the running one, with a notice to tell there. Absent where the page cannot do so. */
  restoreGame?: (game: GameSession, notice?: string) => void;
  facts: GameFacts;
  toastQueue: ToastQueue;
}

export const GameContext = createContext<GameContextValue | null>(null);

/** The running game. The component renders again at each refresh. */
export function useGame(): GameContextValue {
  const value = useContext(GameContext);
  if (!value) throw new Error('useGame must be used within <GameProvider>');
  return value;
}

/** For components that may also stand outside a game. */
export function useOptionalGame(): GameContextValue | null {
  return useContext(GameContext);
}

/**
 * Reads plain values out of the game, again only after a refresh, a change of language or of `inputs`. The reader must
 * change nothing, as `readOnly` says.
 */
export function useGameView<View>(read: (game: GameSession) => View, inputs: readonly unknown[] = []): View {
  const { game, tick } = useGame();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the game is changed in place, so the tick stands for it
  return useMemo(() => readOnly(game, () => read(game)), [game, tick, getLocale(), ...inputs]);
}

/** A fact that several screens share. The reader must be one function for all of them, not made while rendering. */
export function useGameFact<Fact>(reader: FactReader<Fact>): Fact {
  return useGame().facts.read(reader);
}

export const useShopStatus = (): ShopStatusSummary => useGame().facts.shopStatus;
export const useMenuLocks = (): MenuLocks => useGameFact(readMenuLocks);

/** The notices on screen. Only their own list renders again when one comes or goes. */
export function useToasts(): readonly Toast[] {
  const { toastQueue } = useGame();
  return useSyncExternalStore(toastQueue.subscribe, toastQueue.getToasts, toastQueue.getToasts);
}
