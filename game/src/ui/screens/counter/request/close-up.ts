import type { CropBox } from '../../../swords/display-crop.ts';

const MARGIN_PX = 48;

export interface CloseUp {
  scale: number;
  /** Where the room's upper left corner lies, in px. */
  left: number;
  top: number;
}

/** Brings a part of the room to the middle of a window, as large as it fits there in whole dots. */
export function closeUp(crop: CropBox, window: { width: number; height: number }): CloseUp {
  const fit = Math.min((window.width - MARGIN_PX) / crop.width, (window.height - MARGIN_PX) / crop.height);
  const scale = Math.max(1, Math.floor(fit));
  return {
    scale,
    left: Math.round(window.width / 2 - crop.x * scale),
    top: Math.round(window.height / 2 - crop.y * scale),
  };
}
