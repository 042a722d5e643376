import { filter, highpass, lowpass, SR } from '../../kit/dsp.ts';
import { air, crackle, type Stage, scene } from '../../kit/foley.ts';
import type { Instrument } from '../../kit/instruments/base.ts';
import { ring, tick } from '../../kit/modal.ts';
import type { ROOMS } from '../../kit/reverb.ts';
import { Rng } from '../../kit/rng.ts';
import type { Composer } from '../index.ts';

interface Around {
  room?: keyof typeof ROOMS;
  /** dB by which the first spike is rounded off, so that the body is heard */
  press?: number;
}
/** A sound made by hand; `wet` is the room's part in dB, -99 for none. */
export const effect =
  (wet: number, build: (stage: Stage) => void, { room = 'workshop', press = 0 }: Around = {}): Composer =>
  (plan, name) =>
    scene(name, plan.seconds!, wet, press, build, room);

/** A few notes inside an effect: [seconds, pitch, loudness]. */
export function notes(
  s: Stage,
  on: Instrument,
  played: [t: number, m: number, v: number][],
  gain = 0,
  length = 2,
): void {
  for (const [t, m, v] of played) {
    const bus = { l: new Float32Array(SR * 4), r: new Float32Array(SR * 4) };
    on.render([{ at: 0, len: SR * length, m, v, slur: false }], bus, false, new Rng(`${on.name} ${t} ${m}`));
    const mono = bus.l.map((x, i) => (x + bus.r[i]) / 2);
    // Instruments are made as soft as a track of music; wood and steel are not.
    s.put(mono, t, gain + 8);
  }
}

type Modes = [f: number, a: number, t60: number][];
const body = (rng: Rng, modes: Modes, size: number, seconds: number): Float32Array =>
  ring(
    modes.map(([f, a, t60]) => ({ f: f * size * rng.range(0.985, 1.015), a, t60, phase: rng.range(0, 3) })),
    seconds,
  );

/** Small hard wood: all interface sounds are one bench and one knuckle. */
export const wood = (f: number, v: number, ms = 45): Float32Array =>
  ring(
    [
      { f, a: 0.6 * v, t60: ms / 1000 },
      { f: f * 1.72, a: 0.35 * v * v, t60: (ms * 0.7) / 1000 },
      { f: f * 2.64, a: 0.16 * v * v, t60: (ms * 0.5) / 1000 },
    ],
    0.2,
  );
/** Something heavy is set down on planks. */
export const thud = (f: number, a = 0.8): Float32Array =>
  ring(
    [
      { f, a, t60: 0.15 },
      { f: f * 1.7, a: a * 0.55, t60: 0.1 },
      { f: f * 3.1, a: a * 0.22, t60: 0.06 },
    ],
    0.4,
  );
/** A silver coin: uneven high modes in pairs. */
export function coin(rng: Rng, size: number): Float32Array {
  const out = body(
    rng,
    [
      [1100, 0.4, 0.08],
      [1880, 0.45, 0.09],
      [2540, 0.5, 0.12],
      [3150, 0.6, 0.16],
      [4700, 0.35, 0.26],
      [4760, 0.25, 0.3],
      [6900, 0.3, 0.2],
      [9300, 0.35, 0.13],
      [12100, 0.16, 0.09],
    ],
    size,
    0.5,
  );
  tick(rng, 5200, 0.7, 0.8, 0.35).forEach((x, i) => {
    out[i] += x;
  });
  return out;
}
/** A lump of ore on stone: no ring, many corners. */
export function stone(rng: Rng, size: number): Float32Array {
  const out = body(
    rng,
    [
      [620, 0.6, 0.05],
      [1040, 0.7, 0.045],
      [1730, 0.5, 0.035],
      [2600, 0.4, 0.025],
    ],
    size,
    0.2,
  );
  tick(rng, 2400, 0.8, 3, 0.5).forEach((x, i) => {
    out[i] += x;
  });
  return out;
}
/** A latch, a buckle, a key. */
export const steel = (rng: Rng, size: number): Float32Array =>
  body(
    rng,
    [
      [1480, 0.4, 0.07],
      [2350, 0.7, 0.09],
      [3720, 0.6, 0.08],
      [5480, 0.4, 0.06],
    ],
    size,
    0.25,
  );
/** A drawn blade sings as long as it touches the scabbard. */
export function blade(rng: Rng, seconds: number, size = 1): Float32Array {
  const out = air(
    rng,
    seconds,
    (t) => Math.sin(Math.PI * Math.min(1, t / seconds)) ** 1.5 * 0.25,
    (t) => 3200 + (3800 * t) / seconds,
    3,
  );
  const song = body(
    rng,
    [
      [2210, 0.12, 0.9],
      [3460, 0.14, 0.8],
      [5030, 0.08, 0.5],
    ],
    size,
    seconds,
  );
  return out.map((x, i) => x + song[i] * Math.min(1, i / (0.3 * seconds * SR)));
}
/** A sheet or a cloth that moves past: noise whose colour travels. */
export function sweep(rng: Rng, seconds: number, from: number, to: number, fibre = 0.8): Float32Array {
  const out = air(
    rng,
    seconds,
    (t) => Math.sin(Math.PI * Math.min(1, t / seconds) ** 0.7) ** 1.5,
    (t) => from + ((to - from) * t) / seconds,
    0.9,
  );
  const fibres = crackle(
    rng,
    seconds,
    () => 260,
    () => tick(rng, rng.range(1800, 5200), 1.2, 0.6, 0.16),
  );
  for (let i = 0; i < out.length; i++) {
    out[i] = out[i] * 0.8 + fibres[i] * Math.sin((Math.PI * i) / out.length) * fibre;
  }
  filter(out, [highpass(350), lowpass(7500)], false);
  return out;
}
/** Embers: `rate` a second at time t. */
export const embers = (rng: Rng, seconds: number, rate: (t: number) => number): Float32Array =>
  crackle(rng, seconds, rate, () => tick(rng, rng.range(1200, 6500), 1.6, rng.range(0.6, 2.5), 0.16));
/** Little brass bell over a door. */
export const doorBell = (v: number, size = 1): Float32Array =>
  ring(
    [
      { f: 1760 * size, a: v, t60: 1 },
      { f: 1767 * size, a: v * 0.5, t60: 1.1 },
      { f: 3560 * size, a: v * 0.4, t60: 0.6 },
      { f: 4930 * size, a: v * 0.35, t60: 0.4 },
      { f: 7400 * size, a: v * 0.15, t60: 0.2 },
    ],
    1.4,
  );
