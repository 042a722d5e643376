import { useEffect, useState } from 'react';
import { logAction } from '../../../app/play-log.ts';
import { getGuideLevel } from '../../../app/preferences/interface-preferences.ts';
import { useGame, useGameFact } from '../../../app/use-game.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { type CurrentFirstWorkStep, firstWorkReadMark } from '../../../guide/first-work/current-step.ts';
import {
  FIRST_WORK_MARKS,
  isTutorialOn,
  isTutorialUnasked,
  setTutorialEnabled,
} from '../../../guide/tutorial-marks.ts';
import { targetsOf } from '../../guide/coach/FirstWorkCoach.tsx';
import { COACH_TARGETS_ATTRIBUTE } from '../../markers.ts';
import { readFirstWorkStep } from '../../screens/goals/current-goal.ts';

export interface FirstWork {
  /** Whether the guide is wanted at all is being asked. */
  isAsking: boolean;
  lesson: CurrentFirstWorkStep | null;
  isFolded: boolean;
  fold: (isFolded: boolean) => void;
  startFirstWork: () => void;
  answerTutorialQuestion: (yes: boolean) => void;
  advanceFirstWorkRead: () => void;
  declineFirstWork: () => void;
  finishFirstWork: () => void;
}

/** Nothing has been made or sold here yet. */
function isFreshWorkshop({ craft, statistics }: GameSession): boolean {
  return (
    craft.getActiveForgeCount() === 0 &&
    craft.craftingSystem.getAllSwords().length === 0 &&
    statistics.getTotalTransactions() === 0
  );
}

export function useFirstWork(): FirstWork {
  const { game, refresh, pushToast } = useGame();
  const [isAsking, setAsking] = useState(false);
  const [isFolded, fold] = useState(false);
  const lesson = useGameFact(readFirstWorkStep);
  useCoachTargets(lesson);

  return {
    isAsking,
    lesson,
    isFolded,
    fold,
    startFirstWork() {
      const { started, done } = FIRST_WORK_MARKS;
      if (game.hasGuideMark(started) || game.hasGuideMark(done)) return;
      if (!isFreshWorkshop(game)) return game.setGuideMark(done);
      if (getGuideLevel() === 'quiet') return;
      if (isTutorialUnasked(game)) return setAsking(true);
      if (!isTutorialOn(game)) return;
      game.setGuideMark(started);
      logAction('guide:firstWork:start');
      refresh();
    },
    answerTutorialQuestion(yes) {
      setAsking(false);
      game.setGuideMark(FIRST_WORK_MARKS.started);
      if (yes) game.setGuideMark(firstWorkReadMark('welcome'));
      setTutorialEnabled(game, yes);
      logAction(`guide:tutorial:${yes ? 'on' : 'off'}`);
      refresh();
    },
    advanceFirstWorkRead() {
      if (!lesson?.step.read) return;
      game.setGuideMark(firstWorkReadMark(lesson.step.id));
      logAction(`guide:firstWork:next:${lesson.step.id}`);
      refresh();
    },
    declineFirstWork() {
      game.setGuideMark(FIRST_WORK_MARKS.declined);
      if (!isTutorialUnasked(game)) setTutorialEnabled(game, false);
      logAction(`guide:firstWork:decline:${lesson?.step.id ?? ''}`);
      pushToast('手引きを閉じた。右上の「？ 手引き」の「案内の量」から、いつでも続きを開ける。');
      refresh();
    },
    finishFirstWork() {
      game.setGuideMark(firstWorkReadMark('finish'));
      game.setGuideMark(FIRST_WORK_MARKS.done);
      logAction('guide:firstWork:finish');
      refresh();
    },
  };
}

/** Names the controls that lead on, so that the style sheets can make them blink. */
function useCoachTargets(lesson: CurrentFirstWorkStep | null): void {
  const targets = lesson ? targetsOf(lesson).join(' ') : '';
  useEffect(() => {
    const page = document.documentElement;
    if (targets) page.setAttribute(COACH_TARGETS_ATTRIBUTE, targets);
    return () => page.removeAttribute(COACH_TARGETS_ATTRIBUTE);
  }, [targets]);
}
