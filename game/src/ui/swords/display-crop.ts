import type { MountKind } from '../assets/exhibition.ts';
import { type Offset, wallOffsetFromBounds } from './sword-placement.ts';

/** Of the blade in its frame of 64 x 64: left, top, width, height. */
export type BodyBounds = readonly [x: number, y: number, width: number, height: number];

export interface CropBox {
  x: number;
  y: number;
  width: number;
  height: number;
}

const FRAME_CENTRE = 32;
const MARGIN = 16;

/** The part of the shop's picture that a close-up shows, around the middle of the displayed blade. */
export function displayCropBox(
  x: number,
  y: number,
  mount: MountKind,
  bounds: BodyBounds | undefined,
  [leanX, leanY]: Offset = [0, 0],
): CropBox {
  if (!bounds) return { x, y, width: mount === 'wall' ? 88 : 72, height: 72 };
  const [left, top, width, height] = bounds;
  const offsetX = left + width / 2 - FRAME_CENTRE;
  const offsetY = top + height / 2 - FRAME_CENTRE;
  if (mount === 'wall') {
    const [wallX, wallY] = wallOffsetFromBounds(bounds);
    return {
      x: x - offsetY + wallX,
      y: y + offsetX + wallY,
      width: height + MARGIN,
      height: Math.max(40, width + MARGIN),
    };
  }
  const [standX, standY] = mount === 'stand' ? [1, 2] : [0, 0];
  return {
    x: x + leanX - offsetX + standX,
    y: y + leanY - offsetY + standY,
    width: Math.max(44, width + MARGIN),
    height: height + MARGIN,
  };
}
