import type { MountKind } from '../../../assets/exhibition.ts';
import { placementOf, type SwordLook } from '../../../swords/sword-placement.ts';

const FRAME = 64;
const DEFAULT_BOUNDS = [24, 0, 16, FRAME] as const;

/** How far below the middle of a hanging sword, or above the foot of another, its price tag hangs. */
export function priceTagOffsetY(sword: SwordLook, mount: MountKind): number {
  const sheet = placementOf(sword);
  const [, y, width, height] = sheet?.bodyBounds ?? DEFAULT_BOUNDS;
  if (mount === 'wall') return Math.round(width / 2) + 3;
  const leanY = sheet?.leanOffset[1] ?? 0;
  return -FRAME / 2 + (FRAME - (y + height)) + leanY + (mount === 'stand' ? 2 : 0) - 1;
}

/** Tags come in three widths. */
export const tagLengthClass = (text: string): 'short' | 'mid' | 'long' =>
  text.length <= 7 ? 'short' : text.length <= 10 ? 'mid' : 'long';
