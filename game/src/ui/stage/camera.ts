import { type RefObject, useLayoutEffect } from 'react';
import { clamp } from '../../core/rules/numbers.ts';
import { type Point, STAGE, stageCoverScale } from './stage.ts';

interface Size {
  width: number;
  height: number;
}
/** In px. */
export interface Frame extends Size {
  left: number;
  top: number;
}

/** The whole factor that fills a window with the stage, as long as its core, in units, stays in sight. */
export function stageFillScale({ width, height }: Size, core: Size): number {
  const fit = Math.floor(Math.min(width / core.width, height / core.height));
  return Math.max(1, Math.min(fit, stageCoverScale(width, height)));
}

/** Where the stage's corner lies when a point of it comes as near to the frame's middle as the picture reaches. */
export function aimAt(point: Point, frame: Frame, scale: number): { left: number; top: number } {
  const corner = (at: number, length: number, start: number, size: number): number => {
    const room = size - length * scale;
    const wanted = room >= 0 ? room / 2 : clamp(size / 2 - at * scale, room, 0);
    return Math.round(start + wanted);
  };
  return {
    left: corner(point.x, STAGE.width, frame.left, frame.width),
    top: corner(point.y, STAGE.height, frame.top, frame.height),
  };
}

/**
 * Fills the stage's parent with it. While something covers a part of the window, the camera looks at the point in what
 * remains, the frame. The style sheet sizes the stage by `--scale`.
 */
export function useCamera(
  stage: RefObject<HTMLElement | null>,
  core: Size,
  { x, y }: Point,
  frame: HTMLElement | null = null,
): void {
  useLayoutEffect(() => {
    const element = stage.current!;
    const window = element.parentElement!;
    const look = () => {
      const { clientWidth: width, clientHeight: height } = window;
      if (width === 0 || height === 0) return;
      const scale = stageFillScale({ width, height }, core);
      const outer = window.getBoundingClientRect();
      const inner = (frame ?? window).getBoundingClientRect();
      const seen = {
        left: inner.left - outer.left,
        top: inner.top - outer.top,
        width: inner.width,
        height: inner.height,
      };
      const { left, top } = aimAt({ x, y }, seen, scale);
      element.style.setProperty('--scale', `${scale}`);
      element.style.translate = `${left}px ${top}px`;
    };
    look();
    const sizes = new ResizeObserver(look);
    sizes.observe(window);
    if (frame) sizes.observe(frame);
    return () => sizes.disconnect();
  }, [stage, core, x, y, frame]);
}
