// Adding 0 turns -0 into 0: the sign would show in texts and break strict comparisons.

/** `lo` wins when the bounds are crossed. */
export function clamp(value: number, lo: number, hi: number): number {
  return Math.max(lo, Math.min(hi, value)) + 0;
}

export function truncInt(x: number): number {
  return Math.trunc(x) + 0;
}

export function intDiv(a: number, b: number): number {
  return Math.trunc(a / b) + 0;
}

/** Rounds to the nearest integer, halves to the even neighbour. */
export function roundHalfEven(x: number): number {
  const floor = Math.floor(x);
  const fraction = x - floor;
  const up = fraction > 0.5 || (fraction === 0.5 && floor % 2 !== 0);
  return (up ? floor + 1 : floor) + 0;
}

/** Rounds to decimal places, decimal halves away from zero (1.005 gives 1.01). */
export function roundToDecimals(x: number, decimals: number): number {
  const scale = 10 ** decimals;
  const scaled = x * scale;
  // 1.005 * 100 is 100.49999999999999: the push makes up for what binary fractions lose.
  const pushed = Math.sign(scaled) * (Math.abs(scaled) + 1e-9);
  return roundHalfEven(pushed) / scale;
}

/** Whole number with a comma every three digits; decimals are cut off. */
export function formatInt(x: number): string {
  return String(truncInt(x)).replace(/\B(?=(\d{3})+$)/g, ',');
}

/** For values of doubtful origin, such as old saves: anything but a positive number gives 0. */
export function nonNegativeInt(x: unknown): number {
  return typeof x === 'number' && Number.isFinite(x) ? Math.max(0, Math.floor(x)) : 0;
}

/** The function's result; 0 when it fails or gives no finite number. */
export function safeNumber(read: () => unknown): number {
  try {
    const value = read();
    return typeof value === 'number' && Number.isFinite(value) ? value : 0;
  } catch {
    return 0;
  }
}

export function lengthOrZero(list: readonly unknown[] | null | undefined): number {
  return list?.length ?? 0;
}

/** A deep copy of plain data; what JSON cannot hold is lost. */
export function cloneJson<T>(value: T): T {
  return JSON.parse(JSON.stringify(value)) as T;
}
