/** The dice of the game. Callers never ask which implementation they hold. */
export interface Rng {
  /** An integer in [0, n); 0 without a draw when `n` is not positive. */
  nextInt(n: number): number;
  /** An integer in [lo, hi), the upper bound excluded; `lo` without a draw when the range is empty. */
  nextIntBetween(lo: number, hi: number): number;
  /** A real in [0, 1). */
  nextDouble(): number;
  /** An integer in [0, 2147483647). */
  nextKey(): number;
}

const KEY_RANGE = 2147483647;

/** Repeatable dice (mulberry32) whose state is saved with the game. */
export class SeededRng implements Rng {
  private state: number;

  constructor(seed = 1) {
    this.state = seed >>> 0;
  }

  reseed(seed: number): void {
    this.state = seed >>> 0;
  }

  getState(): number {
    return this.state;
  }

  setState(state: number): void {
    this.state = state >>> 0;
  }

  nextUint32(): number {
    this.state = (this.state + 0x6d2b79f5) >>> 0;
    let z = this.state;
    z = Math.imul(z ^ (z >>> 15), z | 1);
    z ^= z + Math.imul(z ^ (z >>> 7), z | 61);
    return (z ^ (z >>> 14)) >>> 0;
  }

  nextDouble(): number {
    return this.nextUint32() / 4294967296;
  }

  // An empty range draws nothing: which rolls advance a stream decides how a loaded game goes on.
  nextInt(n: number): number {
    return n <= 0 ? 0 : Math.floor(this.nextDouble() * n);
  }

  nextIntBetween(lo: number, hi: number): number {
    return hi <= lo ? lo : lo + Math.floor(this.nextDouble() * (hi - lo));
  }

  nextKey(): number {
    return this.nextUint32() % KEY_RANGE;
  }
}

/** Dice for rolls that need not repeat after loading. */
export class SystemRng implements Rng {
  nextInt(n: number): number {
    return n <= 0 ? 0 : Math.floor(Math.random() * n);
  }

  nextIntBetween(lo: number, hi: number): number {
    return hi <= lo ? lo : lo + Math.floor(Math.random() * (hi - lo));
  }

  nextDouble(): number {
    return Math.random();
  }

  nextKey(): number {
    return Math.floor(Math.random() * KEY_RANGE);
  }
}

/** An entry of a list that is not empty, by one draw. The weights are whole numbers above 0, one for each entry. */
export function pickWeighted<T>(list: readonly T[], weights: readonly number[], rng: Rng): T {
  let rest = rng.nextInt(weights.reduce((sum, weight) => sum + weight, 0));
  const picked = weights.findIndex((weight) => {
    rest -= weight;
    return rest < 0;
  });
  return list[picked]!;
}

/** The state to save of a stream; absent when the stream does not repeat. */
export function rngStateOf(rng: Rng): number | undefined {
  return rng instanceof SeededRng ? rng.getState() : undefined;
}

/** Puts a seeded stream back to its saved state, or to its first seed when none was saved. */
export function restoreRngState(rng: Rng, state: number | null | undefined, fallbackSeed: number): void {
  if (!(rng instanceof SeededRng)) return;
  if (state == null) rng.reseed(fallbackSeed);
  else rng.setState(state);
}
