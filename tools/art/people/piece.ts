import type { Canvas } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import type { Head } from './face.ts';

/** Everything here is drawn for a head whose far cheek is at x 18.5 and whose eyes are at y 30, and moved to fit the others. */
export type Piece = (c: Canvas, h: Head, r: RampName) => void;
export const fitted =
  (paint: (c: Canvas, r: RampName, h: Head) => void, sideways = true): Piece =>
  (c, h, r) =>
    c.moved(sideways ? Math.round(h.far - 18.5) : 0, Math.round(h.eyeY - 30), () => paint(c, r, h));
