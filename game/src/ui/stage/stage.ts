import type { MouseEvent } from 'react';
import { clamp } from '../../core/rules/numbers.ts';

/** All scenes are drawn on a stage of this size, in units that the window enlarges. */
export const STAGE = { width: 320, height: 180 } as const;

/** `--unit` is one unit of the stage in px. */
export const units = (count: number): string => `calc(${count} * var(--unit))`;

export interface Point {
  x: number;
  y: number;
}

/** Where a stage was clicked. */
export function clickedPoint({ currentTarget, clientX, clientY }: MouseEvent): Point {
  const box = currentTarget.getBoundingClientRect();
  return {
    x: ((clientX - box.left) / box.width) * STAGE.width,
    y: ((clientY - box.top) / box.height) * STAGE.height,
  };
}

const usable = (factor: number): number => (Number.isFinite(factor) && factor > 0 ? factor : 1);

/** Fits the whole stage into a box. */
export const stageScale = (width: number, height: number): number =>
  usable(Math.min(width / STAGE.width, height / STAGE.height));

/** Covers the box with the stage, by a whole factor. */
export const stageCoverScale = (width: number, height: number): number =>
  Math.ceil(usable(Math.max(width / STAGE.width, height / STAGE.height)));

/** The floor of the workshop, where the smith may walk. */
export const WALK_AREA = {
  top: 112,
  bottom: 162,
  left: { top: 66, bottom: 20 },
  right: { top: 206, bottom: 310 },
} as const;

/** 0 at the back of the floor, 1 at its front. */
const depthOf = (y: number): number =>
  (clamp(y, WALK_AREA.top, WALK_AREA.bottom) - WALK_AREA.top) / (WALK_AREA.bottom - WALK_AREA.top);

export function walkAreaRowBounds(y: number): { left: number; right: number } {
  const depth = depthOf(y);
  const { left, right } = WALK_AREA;
  return {
    left: left.top + (left.bottom - left.top) * depth,
    right: right.top + (right.bottom - right.top) * depth,
  };
}

export interface Size {
  width: number;
  height: number;
}

/** The smith is drawn smaller towards the back. */
export function smithSpriteSize(y: number): Size {
  const scale = 0.82 + 0.18 * depthOf(y);
  return { width: Math.round(48 * scale), height: Math.round(88 * scale) };
}

export function nearestPointOnSegment(
  px: number,
  py: number,
  ax: number,
  ay: number,
  bx: number,
  by: number,
): Point {
  const dx = bx - ax;
  const dy = by - ay;
  const squared = dx * dx + dy * dy;
  if (squared === 0) return { x: ax, y: ay };
  const along = clamp(((px - ax) * dx + (py - ay) * dy) / squared, 0, 1);
  return { x: ax + dx * along, y: ay + dy * along };
}
