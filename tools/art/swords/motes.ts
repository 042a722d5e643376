import type { Picture } from '../kit/image.ts';
import { colourAt, RAMP_ID, type RampName } from '../kit/palette.ts';
import { grid } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import type { Motes } from './elements.ts';

/** Pixels of one mote: right, down, tone. */
type Dots = readonly (readonly number[])[];
interface Mote {
  rise: number;
  sway: number;
  shape: (life: number, k: number) => Dots;
}
const twinkle = (life: number): Dots =>
  life > 0.3 && life < 0.7 ? grid('0,0,6 1,0,4 -1,0,4 0,1,4 0,-1,4') : [[0, 0, 5]];
const KINDS: Record<Exclude<Motes, 'none'>, Mote> = {
  embers: {
    rise: -16,
    sway: 2,
    shape: (l) => (l < 0.4 ? grid('0,0,5 0,1,4') : [[0, 0, l < 0.7 ? 4 : 2]]),
  },
  flakes: { rise: 12, sway: 2, shape: twinkle },
  bolts: {
    rise: 0,
    sway: 0,
    shape: (l, k) =>
      l < 0.35
        ? [
            [0, 0, 6],
            [k % 2 ? 1 : -1, 1, 5],
            [0, 2, 5],
            [k % 2 ? 1 : -1, 3, 4],
          ]
        : [],
  },
  leaves: {
    rise: -8,
    sway: 6,
    shape: (l) => [
      [0, 0, 4],
      [l < 0.5 ? 1 : 0, l < 0.5 ? 0 : 1, 3],
    ],
  },
  dust: { rise: 7, sway: 1, shape: (l) => [[0, 0, l < 0.5 ? 4 : 2]] },
  drops: {
    rise: 16,
    sway: 0,
    shape: (l) => (l > 0.5 ? grid('0,0,5 0,-1,3 0,-2,2') : grid('0,0,5 0,-1,3')),
  },
  feathers: { rise: -10, sway: 3, shape: twinkle },
  smoke: {
    rise: -12,
    sway: 3,
    shape: (l) => (l < 0.5 ? grid('0,0,3 1,0,2 0,1,2 1,1,2') : [[0, 0, 2]]),
  },
  bubbles: {
    rise: -12,
    sway: 2,
    shape: (l) => (l < 0.6 ? [[0, 0, 5]] : grid('0,-1,4 -1,0,4 1,0,4 0,1,4')),
  },
  ticks: {
    rise: 0,
    sway: 0,
    shape: (l) => (l < 0.5 ? grid('0,0,5 0,-1,4') : grid('0,0,5 1,0,4')),
  },
  shards: {
    rise: -6,
    sway: -3,
    shape: (l) => [
      [0, 0, 5],
      [0, 1, l < 0.5 ? 4 : 3],
    ],
  },
  stars: { rise: 0, sway: 0, shape: twinkle },
  sparks: { rise: -8, sway: 5, shape: (_, k) => [[0, 0, 3 + (k % 3)]] },
};

export interface Cloud {
  top: number;
  bottom: number;
  half: number;
  count: number;
  /** 0 to 1: where in the loop */
  t: number;
  seed: string;
}
/** Particles that drift along the blade and repeat exactly with the loop. */
export function paintMotes(p: Picture, motes: Motes, glow: RampName, o: Cloud): void {
  if (motes === 'none') return;
  const kind = KINDS[motes];
  const rnd = new Random(o.seed);
  const ramp = RAMP_ID[motes === 'smoke' ? 'violet' : glow];
  for (let k = 0; k < o.count; k++) {
    const side = k % 2 ? 1 : -1;
    const x0 = 32 + side * (o.half + rnd.range(1.5, 5));
    const y0 = rnd.range(o.top + 8, o.bottom - 4);
    const life = (o.t + rnd.next()) % 1;
    const x = Math.round(x0 + Math.sin(life * 6.28) * kind.sway * 0.5);
    const y = Math.round(y0 + kind.rise * (life - 0.5));
    for (const [dx, dy, t] of kind.shape(life, k))
      p.set(x + dx, y + dy, colourAt(ramp, t), life > 0.8 ? 150 : 255);
  }
}
