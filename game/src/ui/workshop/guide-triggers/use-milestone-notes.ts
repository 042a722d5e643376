import { useCallback, useEffect, useRef, useState } from 'react';
import {
  getGuideLevel,
  isGuideNoteSeen,
  markGuideNoteSeen,
} from '../../../app/preferences/interface-preferences.ts';
import { useGame, useShopStatus } from '../../../app/use-game.ts';
import {
  buildMilestoneNote,
  type MilestoneId,
  type MilestoneNote,
  type MilestoneTrigger,
} from '../../../guide/milestone-notes.ts';
import { describeMilestone, milestonesBetween, readMoment, type ShopMoment } from './milestones.ts';

export interface MilestoneNotes {
  /** The first that has something to say now. */
  next: () => MilestoneNote | null;
  queueGuideNote: (trigger: MilestoneTrigger) => void;
  /** They have been read, or taught otherwise. */
  settle: (ids: readonly MilestoneId[]) => void;
}

/** Notes that wait until nothing else is going on. They are lost when the workshop closes. */
export function useMilestoneNotes(): MilestoneNotes {
  const { game, tick } = useGame();
  const summary = useShopStatus();
  const [queue, setQueue] = useState<readonly MilestoneTrigger[]>([]);

  const queueGuideNote = useCallback((trigger: MilestoneTrigger) => {
    if (getGuideLevel() === 'quiet' || isGuideNoteSeen(trigger.id)) return;
    setQueue((waiting) => (waiting.some(({ id }) => id === trigger.id) ? waiting : [...waiting, trigger]));
  }, []);

  const before = useRef<ShopMoment | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: compared after each action
  useEffect(() => {
    const now = readMoment(game, summary);
    if (before.current) {
      for (const id of milestonesBetween(before.current, now)) queueGuideNote(describeMilestone(game, id));
    }
    before.current = now;
  }, [game, tick]);

  const settle = useCallback((ids: readonly MilestoneId[]) => {
    for (const id of ids) markGuideNoteSeen(id);
    setQueue((waiting) => waiting.filter(({ id }) => !ids.includes(id)));
  }, []);

  return {
    next() {
      for (const trigger of queue) {
        const note = buildMilestoneNote(trigger, game, summary);
        if (note) return note;
      }
      return null;
    },
    queueGuideNote,
    settle,
  };
}
