import type { Point } from './canvas.ts';

const known = new Map<string, number[][]>();
/** Rows of numbers, written as '12,3,5 14,3,4'. Equal texts share one list: never change it. */
export function grid(text: string): number[][] {
  let rows = known.get(text);
  if (!rows) {
    rows = text.split(' ').map((row) => row.split(',').map(Number));
    known.set(text, rows);
  }
  return rows;
}
/** Points, written as '12,3 14.5,3': shapes stay short enough to read. */
export const path = (text: string): Point[] => grid(text) as unknown as Point[];
