import type { ElementKey } from '../../../game/src/ui/swords/element-keys.ts';
import type { RampName } from '../kit/palette.ts';
import type { GuardName } from './fittings.ts';

export type Motes =
  | 'none'
  | 'embers'
  | 'flakes'
  | 'bolts'
  | 'leaves'
  | 'dust'
  | 'drops'
  | 'feathers'
  | 'smoke'
  | 'bubbles'
  | 'ticks'
  | 'shards'
  | 'stars'
  | 'sparks';

/** Half widths left and right as factors, and a sideways shift in pixels; t runs from the guard (0) to the tip (1). */
export type Edge = (t: number) => readonly [left: number, right: number, shift: number];

export interface Style {
  blade: RampName;
  metal: RampName;
  /** metal of the legendary blades */
  noble: RampName;
  grip: RampName;
  glow: RampName;
  guard: GuardName;
  motes: Motes;
  edge: Edge;
  /** part of the length that narrows to the point */
  tip: number;
  /** lifts dark blades off a dark background */
  lift?: number;
}

export const tri = (v: number): number => Math.abs((((v % 1) + 1) % 1) * 2 - 1);
export const saw = (v: number): number => 1 - (((v % 1) + 1) % 1);
export const sin = (v: number): number => Math.sin(v * Math.PI * 2);
const even = (w: number, shift = 0) => [w, w, shift] as const;

export const STYLES: Record<ElementKey, Style> = {
  steel: {
    blade: 'steel',
    metal: 'brass',
    noble: 'brass',
    grip: 'leather',
    glow: 'blue',
    guard: 'bar',
    motes: 'none',
    tip: 0.2,
    edge: (t) => even(1 - t * 0.1),
  },
  flame: {
    blade: 'flame',
    metal: 'copper',
    noble: 'brass',
    grip: 'crimson',
    glow: 'flame',
    guard: 'horns',
    motes: 'embers',
    tip: 0.3,
    edge: (t) => even(1, sin(t * 3) * 1.05 * (1 - t * 0.4)),
  },
  ice: {
    blade: 'ice',
    metal: 'silver',
    noble: 'white',
    grip: 'blue',
    glow: 'ice',
    guard: 'star',
    motes: 'flakes',
    tip: 0.34,
    edge: (t) => [0.75 + 0.5 * tri(t * 3.2), 0.75 + 0.5 * tri(t * 3.2 + 0.45), 0],
  },
  thunder: {
    blade: 'storm',
    metal: 'darksteel',
    noble: 'brass',
    grip: 'violet',
    glow: 'storm',
    guard: 'split',
    motes: 'bolts',
    tip: 0.3,
    edge: (t) => even(0.9, (tri(t * 2.5 + 0.5) - 0.5) * 3.2 * (1 - t * 0.5)),
  },
  wind: {
    blade: 'teal',
    metal: 'silver',
    noble: 'brass',
    grip: 'green',
    glow: 'teal',
    guard: 'leaf',
    motes: 'leaves',
    tip: 0.5,
    edge: (t) => [0.85, 0.85 + 0.25 * sin(t * 0.6), sin(t * 0.5) * -1.6 + t * 1.4],
  },
  earth: {
    blade: 'stone',
    metal: 'copper',
    noble: 'brass',
    grip: 'wood',
    glow: 'green',
    guard: 'block',
    motes: 'dust',
    tip: 0.12,
    edge: (t) => [1.12 - (saw(t * 4) > 0.9 ? 0.3 : 0), 1.12 - (saw(t * 4 + 0.4) > 0.9 ? 0.3 : 0), 0],
  },
  water: {
    blade: 'blue',
    metal: 'silver',
    noble: 'white',
    grip: 'blue',
    glow: 'teal',
    guard: 'crescent',
    motes: 'drops',
    tip: 0.42,
    edge: (t) => even(0.8 + 0.4 * Math.sin(t * 3)),
  },
  holy: {
    blade: 'pearl',
    metal: 'brass',
    noble: 'holy',
    grip: 'blue',
    glow: 'holy',
    guard: 'wings',
    motes: 'feathers',
    tip: 0.2,
    edge: (t) => even(t < 0.1 ? 1.25 : 0.95),
  },
  dark: {
    blade: 'darksteel',
    metal: 'plum',
    noble: 'violet',
    grip: 'ink',
    glow: 'violet',
    guard: 'horns',
    motes: 'smoke',
    tip: 0.26,
    lift: 0.7,
    edge: (t) => even(0.8 + 0.5 * (1 - t) * saw(t * 3) ** 3),
  },
  poison: {
    blade: 'poison',
    metal: 'darksteel',
    noble: 'brass',
    grip: 'green',
    glow: 'poison',
    guard: 'leaf',
    motes: 'bubbles',
    tip: 0.4,
    edge: (t) => even(0.8, sin(t * 2) * 0.7),
  },
  time: {
    blade: 'brass',
    metal: 'copper',
    noble: 'holy',
    grip: 'leather',
    glow: 'teal',
    guard: 'ring',
    motes: 'ticks',
    tip: 0.18,
    edge: (t) => even(1.1 - Math.floor(t * 4) * 0.12),
  },
  void: {
    blade: 'plum',
    metal: 'darksteel',
    noble: 'silver',
    grip: 'ink',
    glow: 'violet',
    guard: 'split',
    motes: 'shards',
    tip: 0.22,
    lift: 0.8,
    edge: () => even(1.1),
  },
  stellar: {
    blade: 'night',
    metal: 'silver',
    noble: 'white',
    grip: 'blue',
    glow: 'holy',
    guard: 'star',
    motes: 'stars',
    tip: 0.24,
    lift: 0.9,
    edge: (t) => even(1.05 - t * 0.2),
  },
  dragon: {
    blade: 'crimson',
    metal: 'parchment',
    noble: 'brass',
    grip: 'leather',
    glow: 'flame',
    guard: 'claws',
    motes: 'embers',
    tip: 0.34,
    edge: (t) => [1, 0.85 + 0.4 * saw(t * 5), -sin(t * 0.5) * 0.8],
  },
  chaos: {
    blade: 'violet',
    metal: 'copper',
    noble: 'copper',
    grip: 'crimson',
    glow: 'poison',
    guard: 'claws',
    motes: 'sparks',
    tip: 0.3,
    edge: (t) => [0.8 + 0.5 * tri(t * 4), 0.9 + 0.35 * sin(t * 1.5), sin(t * 1.3) * 0.7],
  },
  blood: {
    blade: 'blood',
    metal: 'darksteel',
    noble: 'steel',
    grip: 'ink',
    glow: 'red',
    guard: 'crescent',
    motes: 'drops',
    tip: 0.4,
    edge: (t) => [0.8 + 0.35 * Math.sin(t * 3.1), 0.75 + 0.5 * saw(t * 3) ** 4, 0],
  },
};
