import { clamp } from '../../../../core/rules/numbers.ts';

export interface PickerGrid {
  columns: number;
  rows: number;
}
export const DEFAULT_GRID: PickerGrid = { columns: 2, rows: 4 };

/** In px, the gap between two cells included. */
const CELL = { width: 238, height: 118 } as const;
const CELL_GAP = 6;

/** How many cells a box holds. It always shows one, even if it is too small for it. */
export const pickerGrid = (width: number, height: number): PickerGrid => ({
  columns: clamp(Math.floor((width + CELL_GAP) / CELL.width), 1, 2),
  rows: clamp(Math.floor((height + CELL_GAP) / CELL.height), 1, 6),
});
