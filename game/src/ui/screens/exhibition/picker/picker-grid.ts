import { clamp } from '../../../../core/rules/numbers.ts';

export interface PickerGrid {
  columns: number;
  rows: number;
}
export const DEFAULT_GRID: PickerGrid = { columns: 1, rows: 5 };

/** In px, the gap between two cells included. The longest kind of sword stands whole beside its quality. */
const CELL = { width: 400, height: 86 } as const;
export const CELL_GAP = 6;

/** How many cells a box holds. It always shows one, even if it is too small for it. */
export const pickerGrid = (width: number, height: number): PickerGrid => ({
  columns: clamp(Math.floor((width + CELL_GAP) / CELL.width), 1, 2),
  rows: clamp(Math.floor((height + CELL_GAP) / CELL.height), 1, 6),
});
