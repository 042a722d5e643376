import { type FactReader, readMenuLocks } from '../../../app/game-facts.ts';
import { useGameFact } from '../../../app/use-game.ts';
import type { MenuLock, MenuLocks } from '../../../guide/menu-locks.ts';
import { SCREEN_CATALOGUE, SCREEN_IDS, type ScreenId } from '../../../guide/screen-catalogue.ts';
import { hasOverlay, SCENES } from './screens.tsx';

const isBuilt = (id: ScreenId): boolean => (id === 'gallery' ? SCENES.Museum !== undefined : hasOverlay(id));

/** A screen that does not exist yet is closed, and says only what it is for. */
function lockOf(id: ScreenId, lock: MenuLock | null): MenuLock | null {
  return lock?.locked || isBuilt(id) ? lock : { locked: true, reason: SCREEN_CATALOGUE[id].role };
}

const readScreenLocks: FactReader<MenuLocks> = (_game, facts) => {
  const locks = facts.read(readMenuLocks);
  return Object.fromEntries(SCREEN_IDS.map((id) => [id, lockOf(id, locks[id])])) as MenuLocks;
};

/** What is still closed in the workshop, and why. */
export const useScreenLocks = (): MenuLocks => useGameFact(readScreenLocks);
