import { highpass, lowpass, peak } from '../dsp.ts';
import { box, ensemble } from './ensemble.ts';

/** Lips on metal: soft notes are round, loud ones blaze. */
const brass =
  (soft: number, hard: number) =>
  (_n: number, f: number, v: number): number =>
    1 / (1 + (f / (soft + hard * v ** 1.5)) ** 3);

/** Hunting horns: calls, heroes, the road. */
export const horn = ensemble({
  name: 'horn',
  players: 3,
  partial: brass(420, 1700),
  attack: [0.13, 0.05],
  release: 0.12,
  vibrato: { cents: 4, rate: 4.8 },
  detune: 4,
  noise: 0.025,
  bloom: 0.2,
  width: 0.5,
  level: 1,
  ...box([peak(500, 3, 1.2), peak(1500, -2, 1), highpass(90), lowpass(6500)]),
});
/** Long trumpets of war, played low. */
export const lowBrass = ensemble({
  name: 'lowBrass',
  players: 3,
  partial: brass(330, 1500),
  attack: [0.12, 0.045],
  release: 0.12,
  vibrato: { cents: 3, rate: 4.5 },
  detune: 5,
  noise: 0.03,
  bloom: 0.12,
  width: 0.5,
  level: 1,
  ...box([peak(340, 2, 1), peak(900, 2, 1.5), highpass(55), lowpass(5000)]),
});
/** A wide double reed, as soft as a voice: the south, old sorrow. */
export const duduk = ensemble({
  name: 'duduk',
  players: 1,
  partial: (n, f, v) => (n % 2 ? 1 : 0.4) * n ** -0.5 * Math.exp(-f / (900 + 1500 * v)),
  attack: [0.15, 0.07],
  release: 0.1,
  vibrato: { cents: 26, rate: 4.9 },
  detune: 1,
  noise: 0.05,
  bloom: 0.25,
  width: 0,
  level: 0.95,
  ...box([peak(480, 4, 2.5), peak(1150, 3, 3), peak(2600, 2, 2), highpass(120), lowpass(6500)]),
});
/** A chest of small wooden pipes: scholars and priests. */
export const organ = ensemble({
  name: 'organ',
  players: 2,
  partial: (n) => [0, 1, 0.62, 0.1, 0.34, 0.04, 0.06, 0, 0.16][n] ?? 0,
  attack: [0.07, 0.05],
  release: 0.07,
  vibrato: { cents: 0, rate: 1 },
  detune: 1.6,
  noise: 0.035,
  bloom: 0,
  width: 0.5,
  level: 0.9,
  ...box([highpass(60), lowpass(7000)]),
});
/** Free reeds and a bellows: taverns, fairs, long roads. */
export const squeezebox = ensemble({
  name: 'squeezebox',
  players: 2,
  partial: (n, f, v) => n ** -0.75 * Math.exp(-f / (2000 + 2200 * v)),
  attack: [0.07, 0.035],
  release: 0.05,
  vibrato: { cents: 1, rate: 3 },
  detune: 7,
  noise: 0.03,
  bloom: 0.12,
  width: 0.4,
  level: 0.85,
  ...box([peak(700, 3, 1.5), peak(1900, -3, 1), highpass(150), lowpass(7000)]),
});
