import { useEffect, useRef, useState } from 'react';
import {
  getStoryAutoAdvance,
  getStoryTextSpeed,
  prefersReducedMotion,
} from '../../../app/preferences/story-preferences.ts';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { StoryChoice, StoryPage, StoryScene } from '../../../content/story/scene.ts';
import { writeMarks } from '../../../i18n/formats/marks.ts';
import { getLocale } from '../../../i18n/locale.ts';
import { type SlotValues, translate } from '../../../i18n/translate.ts';
import { readingMs, typeOn } from './story-pages.ts';
import { STORY_PAGE_SOUNDS } from './story-sounds.ts';

/** Whoever presses so soon after the last letter meant to see the whole text. */
const WHOLE_SEEN_MS = 350;

export interface StoryOutcome {
  sceneId: string;
  /** Absent when the scene was skipped or offers nothing to choose. */
  choiceId?: string;
}

export interface StoryReading {
  /** Index of the open page. */
  page: number;
  isLast: boolean;
  text: string;
  /** How much of the text stands there already. */
  typed: number;
  isWhole: boolean;
  /** The answers to choose from; none before the last page. */
  choices: readonly StoryChoice[];
  isAuto: boolean;
  isLogOpen: boolean;
  /** The player wants nothing to move. */
  isStill: boolean;
  /** Gives a text of the scene in the player's language. */
  tell: (key: string) => string;
  goOn: () => void;
  goBack: () => void;
  /** Ends the scene, with an answer or without. */
  finish: (choice?: StoryChoice) => void;
  toggleAuto: () => void;
  toggleLog: () => void;
}

/** Types the pages of a scene, turns them, and notes in the game how the scene was left. */
export function useStoryReading(
  scene: StoryScene,
  onComplete: (outcome: StoryOutcome) => void,
): StoryReading {
  const { game, pushToast } = useGame();
  const [vars] = useState<SlotValues>(() => ({ ...game.getStoryVars() }));
  const [place, setPlace] = useState({ page: 0, typed: 0 });
  const [isLogOpen, setLogOpen] = useState(false);
  const [isAuto, setAuto] = useState(getStoryAutoAdvance);
  const isFinished = useRef(false);
  const typedOutAt = useRef(Number.NEGATIVE_INFINITY);

  const tell = (key: string) => translate(key, vars);
  const { page } = place;
  // Finished before it is cut in two, so that no line breaks elsewhere while it is typed.
  const text = writeMarks(tell(scene.pages[page]!.textKey), getLocale());
  const isStill = prefersReducedMotion();
  const typed = isStill || getStoryTextSpeed() === 0 ? text.length : place.typed;
  const isWhole = typed >= text.length;
  const isLast = page === scene.pages.length - 1;
  const choices = (isLast && scene.choices) || [];

  const finish = (choice?: StoryChoice) => {
    if (isFinished.current) return;
    isFinished.current = true;
    const stones = game.craft.getMagicStoneCount();
    game.markStorySceneSeen(scene.id);
    if (game.craft.getMagicStoneCount() > stones) {
      pushToast('物語の成就に、魔石を1個受け取った。', 'magic');
    }
    if (choice) {
      game.recordStoryChoice(scene.id, choice.id, choice.flag);
      audio.se('se_story_choice_decide');
    }
    onComplete({ sceneId: scene.id, ...(choice && { choiceId: choice.id }) });
  };
  const turnTo = (next: number) => setPlace({ page: next, typed: 0 });
  const goOn = () => {
    if (isLogOpen || performance.now() - typedOutAt.current < WHOLE_SEEN_MS) return;
    if (!isWhole) setPlace({ page, typed: text.length });
    else if (choices.length > 0) return;
    else if (isLast) finish();
    else turnTo(page + 1);
  };

  usePageSound(scene.pages[page]!);
  useEffect(() => {
    if (isWhole) return;
    const timer = setTimeout(() => {
      const next = typeOn(text, typed);
      if (next >= text.length) typedOutAt.current = performance.now();
      setPlace({ page, typed: next });
    }, getStoryTextSpeed());
    return () => clearTimeout(timer);
  }, [isWhole, page, typed, text]);
  const isTurningItself = isAuto && isWhole && choices.length === 0 && !isLogOpen;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page is timed anew
  useEffect(() => {
    if (!isTurningItself) return;
    const timer = setTimeout(goOn, readingMs(text));
    return () => clearTimeout(timer);
  }, [isTurningItself, page, text]);

  return {
    page,
    isLast,
    text,
    typed,
    isWhole,
    choices,
    isAuto,
    isLogOpen,
    isStill,
    tell,
    goOn,
    goBack: () => {
      if (page > 0) turnTo(page - 1);
    },
    finish,
    toggleAuto: () => setAuto(!isAuto),
    toggleLog: () => setLogOpen(!isLogOpen),
  };
}

/** Each page is heard when it opens, also on the way back. */
function usePageSound(page: StoryPage): void {
  useEffect(() => {
    if (page.se) audio.se(STORY_PAGE_SOUNDS[page.se]);
    else audio.se('se_story_page', { volume: 0.7 });
  }, [page]);
}
