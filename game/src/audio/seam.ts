const REACH = 480;

/**
 * A lossy file ends and begins with slightly different errors, which ticks at each round of a loop.
 * This spreads the step over the hundredth of a second on both sides, where nobody hears it.
 */
export function closeSeam(samples: Float32Array, end: number): void {
  const before = 1.5 * samples[end - 1]! - 0.5 * samples[end - 2]!;
  const after = 1.5 * samples[0]! - 0.5 * samples[1]!;
  for (let i = 0; i < REACH; i++) {
    const part = (after - before) * (0.25 + 0.25 * Math.cos((Math.PI * i) / REACH));
    samples[i]! -= part;
    samples[end - 1 - i]! += part;
  }
}
