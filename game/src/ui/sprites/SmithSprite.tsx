import { type CSSProperties, type ReactElement, useEffect, useRef } from 'react';
import { useAnimationActive } from './animation-active.ts';
import { subscribeFrames } from './frame-scheduler.ts';
import { loopFrame } from './PixelLoop.tsx';
import { readySheet } from './sprite-sheet.ts';
import './sprites.css';

const FRAMES = 8;
const FPS = 8;
const SURFACE = { width: 48, height: 88 };
/** A change of size shows on the next frame of the screen, while the pose steps at its own rate. */
const REDRAW_FPS = 60;

export interface SmithSpriteProps {
  /** One of the pose sheets. */
  src: string;
  title: string;
  style?: CSSProperties;
  gridWidth: number;
  gridHeight: number;
  /** The name of the pose. */
  animation: string;
}

/** The smith's feet stand in the middle of the surface's lower edge, whatever his size. */
export function SmithSprite({
  src,
  title,
  style,
  gridWidth,
  gridHeight,
  animation,
}: SmithSpriteProps): ReactElement {
  const source = useRef<HTMLImageElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const size = useRef({ gridWidth, gridHeight });
  size.current = { gridWidth, gridHeight };
  /** Not started anew with another pose, so that the smith keeps his step. */
  const start = useRef<number | null>(null);
  const drawn = useRef('');
  const isActive = useAnimationActive();

  const draw = useRef((_now: number) => {});
  draw.current = (now) => {
    const { gridWidth: width, gridHeight: height } = size.current;
    start.current ??= now;
    const frame = isActive ? loopFrame(Math.max(0, now - start.current), FPS, FRAMES) : 0;
    const drawing = `${src} ${frame} ${width}x${height}`;
    const ready = drawing === drawn.current ? null : readySheet(canvas, source);
    if (!ready) return;
    const { pen, sheet } = ready;
    const frameWidth = sheet.naturalWidth / FRAMES;
    const left = Math.floor((SURFACE.width - width) / 2) - frame * width;
    pen.clearRect(0, 0, SURFACE.width, SURFACE.height);
    // Firefox blurs a picture that is drawn smaller, whatever it is told, but not a pattern.
    pen.setTransform(width / frameWidth, 0, 0, height / sheet.naturalHeight, left, SURFACE.height - height);
    pen.fillStyle = pen.createPattern(sheet, 'no-repeat')!;
    pen.fillRect(frame * frameWidth, 0, frameWidth, sheet.naturalHeight);
    pen.resetTransform();
    ready.canvas.dataset.frame = `${frame}`;
    ready.canvas.dataset.grid = `${width}x${height}`;
    drawn.current = drawing;
  };

  useEffect(() => {
    const image = source.current!;
    const drawNow = () => draw.current(performance.now());
    drawNow();
    image.addEventListener('load', drawNow);
    const end = isActive ? subscribeFrames((now) => draw.current(now), REDRAW_FPS) : undefined;
    return () => {
      end?.();
      image.removeEventListener('load', drawNow);
    };
  }, [isActive]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: at rest nothing else draws a change of size
  useEffect(() => {
    if (!isActive) draw.current(performance.now());
  }, [isActive, gridWidth, gridHeight]);

  return (
    <>
      <img ref={source} src={src} alt="" aria-hidden="true" className="scene__smith-source" />
      <canvas
        ref={canvas}
        width={SURFACE.width}
        height={SURFACE.height}
        role="img"
        aria-label={title}
        title={title}
        data-animation={animation}
        className="pix scene__smith scene__smith-grid"
        style={style}
      />
    </>
  );
}
