import type { RefObject } from 'react';

/** The surface and the sheet, once the sheet's pixels are there. */
export function readySheet(
  canvas: RefObject<HTMLCanvasElement | null>,
  sheet: RefObject<HTMLImageElement | null>,
): { canvas: HTMLCanvasElement; pen: CanvasRenderingContext2D; sheet: HTMLImageElement } | null {
  const pen = canvas.current?.getContext('2d');
  if (!canvas.current || !pen || !sheet.current?.complete || sheet.current.naturalWidth === 0) return null;
  pen.imageSmoothingEnabled = false;
  return { canvas: canvas.current, pen, sheet: sheet.current };
}
