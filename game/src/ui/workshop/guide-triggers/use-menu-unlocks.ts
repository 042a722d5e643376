import { useEffect, useRef, useState } from 'react';
import { logAction } from '../../../app/play-log.ts';
import { useGame, useMenuLocks } from '../../../app/use-game.ts';
import { INTRO_MENUS_MARK } from '../../../guide/marks.ts';
import { SCREEN_IDS, type ScreenId, screenLabel } from '../../../guide/screen-catalogue.ts';
import { markTourSeen, shouldShowTour } from '../../../guide/tutorial-marks.ts';
import { translate } from '../../../i18n/translate.ts';

const tourOf = (id: ScreenId): string => `unlock.${id}`;

export interface MenuUnlocks {
  /** Screens that have opened and were not introduced yet. */
  waiting: readonly ScreenId[];
  settle: (id: ScreenId, how: 'open' | 'close') => void;
}

/** Tells which screens an action has opened. What was open before is no news. */
export function useMenuUnlocks(): MenuUnlocks {
  const { game, toastQueue } = useGame();
  const locks = useMenuLocks();
  const [waiting, setWaiting] = useState<readonly ScreenId[]>([]);
  const known = useRef<ReadonlySet<ScreenId> | null>(null);

  useEffect(() => {
    const open = SCREEN_IDS.filter((id) => !locks[id]?.locked);
    const before = known.current;
    known.current = new Set(open);
    if (!before || !game.hasGuideMark(INTRO_MENUS_MARK)) return;
    const fresh = open.filter((id) => !before.has(id));
    if (fresh.length === 0) return;

    const menus = fresh.map((id) => translate(screenLabel(id))).join(' / ');
    toastQueue.push(translate('{menus}が使えるようになった', { menus }), 'unlock');
    for (const id of fresh) logAction(`guide:menu-unlocked:${id}`);
    const untold = fresh.filter((id) => shouldShowTour(game, tourOf(id)));
    setWaiting((queue) => [...new Set([...queue, ...untold])]);
  }, [game, locks, toastQueue]);

  const settle = (id: ScreenId, how: 'open' | 'close') => {
    markTourSeen(game, tourOf(id));
    setWaiting((queue) => queue.filter((other) => other !== id));
    logAction(`guide:unlock:${how}:${id}`);
  };
  return { waiting, settle };
}
