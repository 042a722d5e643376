import { type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { audio } from '../../../audio/bus.ts';
import type { TourStep } from '../../../guide/tours/tour-step.ts';
import { topLayer } from '../../input/layers.ts';
import { Layer } from '../../kit/Layer.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { bubbleStyle } from '../bubble-style.ts';
import { type Box, type BubblePlace, commonBox, growBox } from '../placement.ts';
import { findVisibleTarget, framesAround, SPOTLIGHT_PADDING } from '../targets.ts';
import { watchPlace } from '../watch-place.ts';
import { placeTourBubble } from './tour-placement.ts';
import './SpotlightTour.css';

/** Empty: the screen shows nothing of what the tour is about, so it may come another time. */
export type TourResult = 'done' | 'skip' | 'empty';

export interface SpotlightTourProps {
  steps: readonly TourStep[];
  onDone: (result: TourResult) => void;
}

interface TourPlace {
  hole: Box;
  bubble: BubblePlace;
}

/** Darkens the window but for one thing at a time, and says what it is. */
export function SpotlightTour({ steps, onDone }: SpotlightTourProps): ReactElement | null {
  // The screen that is explained: from now on the tour itself lies on top.
  const [screen] = useState(topLayer);
  // Counted once: what appears later is not announced any more.
  const [stops] = useState(() => steps.filter(({ target }) => findVisibleTarget(target, screen)));
  const [at, setAt] = useState(0);
  const [place, setPlace] = useState<TourPlace | null>(null);
  const layer = useRef<HTMLDivElement>(null);
  const bubble = useRef<HTMLDivElement>(null);

  const stop = stops[at];
  const isLast = at === stops.length - 1;
  const moveOn = () => (isLast ? onDone('done') : setAt(at + 1));
  const advance = () => {
    audio.se('se_ui_click');
    moveOn();
  };

  // Nothing can cover the browser's top layer, wherever in the screen the tour stands. Before that it takes no focus.
  useLayoutEffect(() => layer.current?.showPopover(), []);

  /** Where the player had scrolled to. */
  const [places] = useState(() => new Map<Element, number>());
  useEffect(
    () => () => {
      for (const [frame, top] of places) frame.scrollTop = top;
    },
    [places],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each stop is looked up once
  useEffect(() => {
    if (!stop) return onDone('empty');
    const target = findVisibleTarget(stop.target, screen);
    if (!target) return moveOn();
    const frames = framesAround(target);
    for (const frame of frames) if (!places.has(frame)) places.set(frame, frame.scrollTop);
    const isTall = frames.some((frame) => frame.clientHeight < target.clientHeight);
    target.scrollIntoView({ block: isTall ? 'start' : 'center', inline: 'nearest' });
    return watchPlace(() => {
      const boxes = [target, ...frames].map((element): Box => element.getBoundingClientRect());
      const hole = growBox(boxes.reduce(commonBox), SPOTLIGHT_PADDING);
      const { offsetWidth: width, offsetHeight: height } = bubble.current!;
      const view = { width: window.innerWidth, height: window.innerHeight };
      return { hole, bubble: placeTourBubble(hole, { width, height }, view) };
    }, setPlace);
  }, [at]);

  if (!stop) return null;
  return (
    <Layer
      ref={layer}
      marker="spotlight-tour"
      popover="manual"
      aria-label={stop.title}
      onClose={() => onDone('skip')}
      onClick={(event) => {
        event.stopPropagation();
        advance();
      }}
      onKeyDown={(event) => {
        if (event.key === 'Enter' && event.target === event.currentTarget) advance();
      }}
    >
      {place && (
        <div
          className="spotlight-tour__hole"
          style={{
            left: place.hole.x,
            top: place.hole.y,
            width: place.hole.width,
            height: place.hole.height,
          }}
        />
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only keeps clicks from going on */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: as above */}
      <div
        ref={bubble}
        data-side={place?.bubble.side}
        className="spotlight-tour__bubble guide-card guide-bubble on-parch"
        style={place ? bubbleStyle(place.bubble) : undefined}
        onClick={(event) => event.stopPropagation()}
      >
        <header className="guide-card__head">
          <span>{stop.title}</span>
          {stops.length > 1 && <span className="soft num">{`${at + 1} / ${stops.length}`}</span>}
        </header>
        <p>{stop.text}</p>
        <div className="guide-card__actions is-end">
          {!isLast && (
            <PixelButton act="leave" size="sm" onClick={() => onDone('skip')}>
              説明を飛ばす
            </PixelButton>
          )}
          <PixelButton first variant="gold" size="sm" onClick={advance}>
            {isLast ? '分かった' : '次へ'}
          </PixelButton>
        </div>
      </div>
    </Layer>
  );
}
