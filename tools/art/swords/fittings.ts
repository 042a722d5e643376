import type { Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';

/** Right half of each guard in units of its half width; y in pixels from the guard's line. */
export const GUARDS = {
  bar: path('0,-1.4 0.9,-1.2 1,-0.2 1,0.8 0.85,1.4 0,1.5'),
  wings: path('0,-1.5 0.45,-2.2 0.8,-5 1,-8 1,-3.6 0.9,-1.6 0.8,0.4 0.5,1.6 0,1.8'),
  horns: path('0,-1.6 0.5,-1.4 0.85,-3 1,-6.5 1,-2 0.75,1.2 0.4,1.8 0,1.8'),
  crescent: path('0,-1.4 0.5,-1.8 0.9,-4.4 1,-4.6 0.95,-1 0.6,1.6 0,2.2'),
  star: path('0,-4.6 0.2,-1.8 0.6,-1.1 1,-1 1,1 0.6,1.1 0.2,1.8 0,3'),
  claws: path('0,-1.6 0.4,-2 0.7,-4.5 0.72,-2 0.85,-2.6 1,-5.5 1,-1 0.7,1.6 0,2'),
  ring: path('0,-1.2 0.6,-1.4 0.75,-2.6 1,-2 1,1.6 0.75,2.4 0.6,1.4 0,1.4'),
  leaf: path('0,-1.6 0.5,-2.8 1,-2.2 1,-0.2 0.7,0.8 0.3,1.2 0,1.8'),
  block: path('0,-2.2 1,-2.2 1,1.6 0.8,2.2 0,2.2'),
  split: path('0,-1.4 0.5,-1.6 0.8,-4.4 1,-4.4 1,-2.6 0.85,-1 1,1.8 0.7,1 0,1.6'),
  // the following belong to recipe swords alone
  drooping: path('0,-1.8 0.5,-1.4 0.85,0.4 1,4.4 0.8,3.6 0.6,1.8 0,1.6'),
  swept: path('0,-1.4 0.6,-1.6 1,-4.6 1,-2.4 0.7,0.6 0.5,3.4 0.36,3 0.4,1.4 0,1.6'),
  disc: path('0,-2.4 0.5,-2 0.85,-1 1,0.2 0.85,1.4 0.5,2.2 0,2.4'),
  anchor: path('0,-1.2 0.55,-1 0.75,-0.6 0.7,-3 0.86,-4.6 1,-3 1,0.6 0.8,1.6 0,1.6'),
  moth: path('0,-1.4 0.4,-3.8 0.8,-5.4 1,-4 0.86,-1.6 1,0.6 0.74,2.6 0.4,1.6 0,2.4'),
  thorns: path('0,-1.4 0.3,-1.4 0.42,-3.6 0.52,-1.2 0.72,-4.2 0.82,-1 1,-3 1,0.8 0.5,1.6 0,1.6'),
  hammer: path('0,-1.2 0.66,-1.2 0.68,-3.2 1,-3.2 1,2.8 0.68,2.8 0.66,1.4 0,1.4'),
  scroll: path('0,-1.4 0.6,-1.2 0.78,-2.6 0.95,-2.4 1,-0.8 0.88,0.4 1,1.6 0.8,2.8 0.6,1.4 0,1.6'),
  crown: path('0,-3.4 0.16,-1.8 0.4,-4 0.5,-1.8 0.78,-4.4 0.84,-1.8 1,-3.6 1,0.8 0.7,1.8 0,1.8'),
  stump: path('0,-1.6 0.7,-1.2 1,-0.8 1,1 0.6,1.2 0,1.6'),
} as const satisfies Record<string, readonly Point[]>;
export type GuardName = keyof typeof GUARDS;

const square: readonly Point[] = path('-0.3,-4 0.9,-6 1,-3.4 -0.3,-1');
const thorn: readonly Point[] = path('0,-3 0.6,-5 1,-9 0.9,-4 0.1,0');
const curl: readonly Point[] = path('0,-4 0.8,-6.5 1,-5 0.7,-4 0.8,-2.6 0,-1');
/** Ornaments at the root of epic and legendary blades: x from the blade (0) outwards (1), y from the guard upwards.
 *  Guards that rise by themselves have none: horns between horns are a heap of spikes. */
export const LUGS: Partial<Record<GuardName, readonly Point[]>> = {
  bar: square,
  block: square,
  ring: square,
  hammer: square,
  stump: square,
  disc: square,
  star: thorn,
  leaf: curl,
  drooping: curl,
  scroll: curl,
};

/** Horn and steel at the ends of legendary guards. */
export const CAPS: Partial<Record<GuardName, RampName>> = {
  horns: 'parchment',
  claws: 'parchment',
  thorns: 'parchment',
  bar: 'steel',
  block: 'steel',
  hammer: 'steel',
};

export type Pommel = 'ball' | 'gem' | 'ring' | 'wheel' | 'spike' | 'cap' | 'claw' | 'moon';
/** Outline around the point (0, 0) in units of its radius; below 1 lies the foot of the sword. */
export const POMMELS: Record<Pommel, readonly Point[]> = {
  ball: path('0,-1 0.72,-0.7 1,0 0.72,0.72 0.3,1 -0.3,1 -0.72,0.72 -1,0 -0.72,-0.7'),
  gem: path('0,-1.3 1.1,0 0.6,1 -0.6,1 -1.1,0'),
  ring: path('0,-1 0.8,-0.7 1.2,0 0.8,0.8 0.3,1 -0.3,1 -0.8,0.8 -1.2,0 -0.8,-0.7'),
  wheel: path('-0.5,-1 0.5,-1 1.2,-0.4 1.2,0.5 0.5,1 -0.5,1 -1.2,0.5 -1.2,-0.4'),
  spike: path('-0.7,-1 0.7,-1 0.9,-0.2 0.35,1 -0.35,1 -0.9,-0.2'),
  cap: path('-0.6,-0.8 0.6,-0.8 1,0.1 1,1 -1,1 -1,0.1'),
  claw: path('-0.5,-1 0.5,-1 1.1,0.2 0.8,1 0.2,0.3 -0.2,0.3 -0.8,1 -1.1,0.2'),
  moon: path('-0.4,-1 0.4,-1 0.5,-0.3 1.2,-0.5 1,0.7 0.4,1 -0.4,1 -1,0.7 -1.2,-0.5 -0.5,-0.3'),
};
