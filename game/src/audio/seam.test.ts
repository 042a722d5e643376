import { expect, it } from 'vitest';
import { closeSeam } from './seam.ts';

it('joins the end of a loop to its start without a step, and leaves the rest alone', () => {
  const length = 4800;
  const wave = (i: number) => 0.3 * Math.sin((2 * Math.PI * i) / 480);
  // The second half is a little too high, as after a lossy encoder.
  const samples = Float32Array.from({ length }, (_, i) => wave(i) + (i < length / 2 ? 0 : 0.02));
  closeSeam(samples, length);
  const step = samples[0]! - samples[length - 1]!;
  expect(Math.abs(step - (wave(1) - wave(0)))).toBeLessThan(0.001);
  expect(samples[1000]).toBeCloseTo(wave(1000), 6);
  expect(samples[3000]).toBeCloseTo(wave(3000) + 0.02, 6);
});
