/*
 * Draws the guide through the player's first work in one of three shapes: a pill when folded, a
 * full panel over the workshop, and a callout when a screen is open. The parent holds the
 * progress: lesson, location and isFolded come in as props, and clicks go out through the
 * callbacks. Panel and callout share StepButtons, which picks the way on from the step, its
 * destination and the open screen. The callout hands its own element to useCoachCalloutPosition,
 * which measures it to find its place.
 */
import { type ReactElement, useRef } from 'react';
import { flushSync } from 'react-dom';
import type { CurrentFirstWorkStep } from '../../../guide/first-work/current-step.ts';
import {
  FIRST_WORK_CHAPTERS,
  FIRST_WORK_STEP_COUNT,
  type FirstWorkStep,
  firstSaleResult,
} from '../../../guide/first-work/steps.ts';
import { SCREEN_CATALOGUE, type ScreenId } from '../../../guide/screen-catalogue.ts';
import { classNames } from '../../kit/class-names.ts';
import { showsFocus } from '../../kit/layer-focus.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { bubbleStyle } from '../bubble-style.ts';
import { coachSmithFace, SmithThought } from '../SmithThought.tsx';
import { useCoachCalloutPosition } from './use-coach-callout-position.ts';
import './FirstWorkCoach.css';

export interface FirstWorkCoachProps {
  lesson: CurrentFirstWorkStep;
  /** The screen that is open over the workshop: the coach then stands beside what the step is about. */
  location: ScreenId | null;
  isFolded: boolean;
  onMinimize: () => void;
  onExpand: () => void;
  onNext: () => void;
  /**
   * Called with the step's destination, which is not the screen already open, except possibly in
   * the last step.
   */
  onGo: (destination: ScreenId) => void;
  onReturn: () => void;
  onDecline: () => void;
  onFinish: () => void;
}

/**
 * index counts from zero, so index 0 reads as 1 / FIRST_WORK_STEP_COUNT.
 */
const countOf = ({ index }: CurrentFirstWorkStep): string => `${index + 1} / ${FIRST_WORK_STEP_COUNT}`;

/** The button that folds the guide and the one that opens it again hand each other the focus. */
function toggle(change: () => void): void {
  // Read before the change, because the pressed button leaves the page with it and the focus would
  // be lost by then.
  const isSteered = document.activeElement !== null && showsFocus(document.activeElement);
  // flushSync puts the new button into the DOM before the next line looks for it; a plain state
  // update could still be waiting.
  flushSync(change);
  if (isSteered) document.querySelector<HTMLElement>('.coach-toggle')?.focus();
}

/** Leads from the cold forge to the first sale. */
export function FirstWorkCoach(props: FirstWorkCoachProps): ReactElement {
  const { lesson, location, isFolded, onExpand } = props;
  if (isFolded) {
    return (
      <button
        type="button"
        aria-label="初仕事の手引きを開く"
        className="coach-toggle coach-pill on-parch"
        onClick={() => toggle(onExpand)}
      >
        <span className="tag">{`手引き ${countOf(lesson)}`}</span>
        <span className="coach-pill__title">{lesson.step.title}</span>
        {'▴'}
      </button>
    );
  }
  return location ? <CoachCallout {...props} /> : <CoachPanel {...props} />;
}

function FoldButton({ onMinimize }: Pick<FirstWorkCoachProps, 'onMinimize'>): ReactElement {
  return (
    <PixelButton
      act="leave"
      size="sm"
      aria-label="手引きを畳む"
      className="coach-toggle"
      onClick={() => toggle(onMinimize)}
    >
      畳む ▾
    </PixelButton>
  );
}

/**
 * The welcome step shows the smith's thought without the how line, and the last step adds the
 * result of the sale. A step that is only read shows no check.
 */
function CoachPanel(props: FirstWorkCoachProps): ReactElement {
  const { lesson, onMinimize, onDecline } = props;
  const { step, facts } = lesson;
  return (
    <aside aria-label="初仕事の手引き" className="guide-card guide-card--beside on-parch">
      <header className="guide-card__head">
        <span className="tag">初仕事の手引き</span>
        <span className="soft num">{countOf(lesson)}</span>
        <FoldButton onMinimize={onMinimize} />
      </header>
      <ChapterBar chapter={step.chapter} />
      <b>{step.title}</b>
      <div aria-live="polite" className="coach__voice">
        <SmithThought id={step.id} facts={facts} />
        {step.id !== 'welcome' && <p>{step.how(facts)}</p>}
        {step.id === 'finish' && <p className="soft">{firstSaleResult(facts)}</p>}
      </div>
      <div className="guide-card__actions">
        {!step.read && (
          <span className="soft">
            {'○ '}
            {step.check}
          </span>
        )}
        <StepButtons {...props} />
        <PixelButton act="leave" size="sm" onClick={onDecline}>
          自分で進める
        </PixelButton>
      </div>
    </aside>
  );
}

/**
 * For chapter 1, entry 0 is marked done, entry 1 current, and the later ones get no mark. Names
 * double as keys, so they must differ.
 */
function ChapterBar({ chapter }: { chapter: number }): ReactElement {
  return (
    <ol aria-label="手引きの章" className="coach__bar">
      {FIRST_WORK_CHAPTERS.map((name, index) => (
        <li
          key={name}
          title={name}
          aria-current={index === chapter ? 'step' : undefined}
          className={classNames(index < chapter && 'is-done', index === chapter && 'is-current')}
        />
      ))}
    </ol>
  );
}

function CoachCallout(props: FirstWorkCoachProps): ReactElement {
  const { lesson, onMinimize } = props;
  const { step, facts } = lesson;
  const box = useRef<HTMLElement>(null);
  // In a lower window it would lie over the price there.
  const hasRoomBesideSale = window.innerHeight >= 1080;
  // At a window height of 900 the counter-sell target is dropped, at 1080 it stays. The height is
  // read on render, so resizing alone does not change the list.
  const beside = targetsOf(lesson).filter((target) => target !== 'counter-sell' || hasRoomBesideSale);
  // Null until a target is found; the callout then has no inline position, yet it is already in
  // the page and can be measured.
  const place = useCoachCalloutPosition(beside, box);
  return (
    <aside
      ref={box}
      data-side={place?.side}
      className="guide-card guide-bubble coach-callout on-parch"
      style={place ? bubbleStyle(place) : undefined}
    >
      <header className="guide-card__head">
        <span>{step.title}</span>
        <span className="soft num">{countOf(lesson)}</span>
        <FoldButton onMinimize={onMinimize} />
      </header>
      <div aria-live="polite" className="smith-thought">
        <PixelImage src={coachSmithFace(step.id)} size={40} alt="鍛冶師" />
        <p>{step.how(facts)}</p>
      </div>
      {step.id === 'finish' && <p className="soft">{firstSaleResult(facts)}</p>}
      <div className="guide-card__actions">
        <StepButtons {...props} />
      </div>
    </aside>
  );
}

/** What leads on from here, if it is not the open screen itself. */
function StepButtons(props: FirstWorkCoachProps): ReactElement | null {
  const { lesson, location, onNext, onGo, onReturn, onFinish } = props;
  const { step, facts } = lesson;
  const destination = step.go?.(facts) ?? null;
  const go = destination && (
    <PixelButton variant="wood" size="sm" onClick={() => onGo(destination)}>
      {SCREEN_CATALOGUE[destination].open}
      {' ▸'}
    </PixelButton>
  );
  if (step.id === 'welcome') {
    return (
      <PixelButton variant="gold" size="sm" onClick={onNext}>
        手引きに沿って始める
      </PixelButton>
    );
  }
  // Here the way to the destination stays even if that screen is open, beside the button that ends
  // the guide.
  if (step.id === 'finish') {
    return (
      <>
        {go}
        <PixelButton variant="gold" size="sm" onClick={onFinish}>
          手引きを終える
        </PixelButton>
      </>
    );
  }
  // With the forge as destination, an open forge gives no button; from the workshop or another
  // screen the button to the forge appears.
  if (destination) return destination === location ? null : go || null;
  // No destination means there is no screen to go to: the return button shows only when a screen
  // is open over the workshop.
  if (!location) return null;
  return (
    <PixelButton variant="wood" size="sm" onClick={onReturn}>
      店に戻る
    </PixelButton>
  );
}

/** The controls that lead on; a step that is only read has none. */
export const targetsOf = ({ step, facts }: Pick<CurrentFirstWorkStep, 'facts'> & { step: FirstWorkStep }) =>
  step.read ? [] : step.targets(facts);
