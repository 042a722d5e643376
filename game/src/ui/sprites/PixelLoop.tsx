/*
 * Plays a sprite sheet, whose frames lie side by side in one row, on a canvas. A separate img
 * element loads the sheet, and the effect copies the frame due at the moment from it, driven by
 * the shared frame scheduler. While animation is inactive there is no subscription and the first
 * frame stands still. A change of sheet, sizes, rate or activity tears the effect down and starts
 * the loop from its first frame.
 */
import { type AnimationEventHandler, type CSSProperties, type ReactElement, useEffect, useRef } from 'react';
import type { SpriteAnimation } from '../assets/pictures.ts';
import { classNames } from '../kit/class-names.ts';
import { useAnimationActive } from './animation-active.ts';
import { subscribeFrames } from './frame-scheduler.ts';
import { readySheet } from './sprite-sheet.ts';
import './sprites.css';

export interface PixelLoopProps {
  animation: SpriteAnimation;
  className?: string;
  /** Makes the loop a picture with this label; without it, it is decoration. */
  alt?: string;
  title?: string;
  style?: CSSProperties;
  onAnimationEnd?: AnimationEventHandler<HTMLCanvasElement>;
}

/** The frame that a loop shows so many milliseconds after its start. */
export const loopFrame = (elapsedMs: number, fps: number, frames: number): number =>
  Math.floor(elapsedMs / (1000 / fps)) % frames;

export function PixelLoop({
  animation,
  className,
  alt = '',
  title,
  style,
  onAnimationEnd,
}: PixelLoopProps): ReactElement {
  const { name, sheet, frameWidth, frameHeight, frames, fps } = animation;
  const source = useRef<HTMLImageElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const isActive = useAnimationActive();

  // biome-ignore lint/correctness/useExhaustiveDependencies: another sheet starts the loop anew
  useEffect(() => {
    const image = source.current!;
    const start = performance.now();
    // No frame has this number, so the first draw of each run goes through. That matters when the
    // frame size changes, because setting a canvas's width or height wipes it.
    let drawn = -1;
    const draw = (now: number) => {
      // The first frame of the shared loop may carry an earlier time than this one's start.
      const frame = isActive ? loopFrame(Math.max(0, now - start), fps, frames) : 0;
      // A frame already on the canvas is not painted again. With 8 frames at 10 fps, 950 ms is
      // step 9 and thus frame 1.
      const ready = frame === drawn ? null : readySheet(canvas, source);
      // Leaves drawn untouched while the sheet is still loading, so that a later call tries the
      // same frame again.
      if (!ready) return;
      // Without clearing, the previous frame would show through the transparent parts of the new
      // one.
      ready.pen.clearRect(0, 0, frameWidth, frameHeight);
      ready.pen.drawImage(
        ready.sheet,
        frame * frameWidth,
        0,
        frameWidth,
        frameHeight,
        0,
        0,
        frameWidth,
        frameHeight,
      );
      ready.canvas.dataset.frame = `${frame}`;
      drawn = frame;
    };
    const drawNow = () => draw(performance.now());
    // A sheet that has already loaded fires no further load event, so it is tried at once; the
    // listener serves the one still on its way.
    drawNow();
    image.addEventListener('load', drawNow);
    // Inactive loops depend on the two drawNow calls alone.
    const end = isActive ? subscribeFrames(draw, fps) : undefined;
    return () => {
      end?.();
      image.removeEventListener('load', drawNow);
    };
  }, [sheet, frameWidth, frameHeight, frames, fps, isActive]);

  return (
    <>
      <img ref={source} src={sheet} alt="" aria-hidden="true" className="pixel-loop__source" />
      <canvas
        ref={canvas}
        width={frameWidth}
        height={frameHeight}
        role={alt ? 'img' : undefined}
        aria-label={alt || undefined}
        title={title}
        data-animation={name}
        className={classNames('pix pixel-loop', className)}
        style={style}
        onAnimationEnd={onAnimationEnd}
      />
    </>
  );
}
