import type { Canvas } from './canvas.ts';
import type { RampName } from './palette.ts';

/** What each letter of a drawing stands for: a ramp and a tone. */
export type Letters = Readonly<Record<string, readonly [RampName, number]>>;

/** Small things that decide over a figure are drawn pixel by pixel: one letter each, a dot stays empty. */
export function drawn(c: Canvas, x: number, y: number, rows: string, letters: Letters, part: number): void {
  for (const [dy, row] of rows.trim().split(/\s+/).entries()) {
    for (const [dx, letter] of [...row].entries()) {
      const colour = letters[letter];
      if (colour) c.set(x + dx, y + dy, ...colour, part);
    }
  }
}
