/** Game time is counted in turns of half a month; turn 1 is the first half of month 1 of year 1. */
export const TURNS_PER_MONTH = 2;
export const MONTHS_PER_YEAR = 12;
export const TURNS_PER_YEAR = TURNS_PER_MONTH * MONTHS_PER_YEAR;

export interface DateParts {
  year: number;
  month: number;
  half: 1 | 2;
}

export interface TurnSpan {
  years: number;
  months: number;
  /** An odd turn is left over. */
  half: boolean;
  /** The rounded number of turns that the span stands for. */
  turns: number;
}

/** A turn below 1 counts as turn 1. */
export function turnToDate(turn: number): DateParts {
  const elapsed = Math.max(1, Math.floor(turn)) - 1;
  return {
    year: Math.floor(elapsed / TURNS_PER_YEAR) + 1,
    month: (Math.floor(elapsed / TURNS_PER_MONTH) % MONTHS_PER_YEAR) + 1,
    half: elapsed % 2 === 0 ? 1 : 2,
  };
}

export function turnsToSpan(turnCount: number): TurnSpan {
  const turns = Math.round(turnCount) + 0;
  if (turns <= 0) return { years: 0, months: 0, half: false, turns };
  const rest = turns % TURNS_PER_YEAR;
  return {
    years: Math.floor(turns / TURNS_PER_YEAR),
    months: Math.floor(rest / TURNS_PER_MONTH),
    half: rest % 2 === 1,
    turns,
  };
}

/** Spring, summer, autumn, winter. */
export const SEASON_NAMES = ['春', '夏', '秋', '冬'] as const;
