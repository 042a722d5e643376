import type { RampName } from '../kit/palette.ts';

export type Element =
  | 'blood'
  | 'chaos'
  | 'dark'
  | 'dragon'
  | 'earth'
  | 'flame'
  | 'holy'
  | 'ice'
  | 'poison'
  | 'steel'
  | 'stellar'
  | 'thunder'
  | 'time'
  | 'void'
  | 'water'
  | 'wind';
export type Guard =
  'bar' | 'wings' | 'horns' | 'crescent' | 'star' | 'claws' | 'ring' | 'leaf' | 'block' | 'split';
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
export interface Style {
  blade: RampName;
  metal: RampName;
  grip: RampName;
  glow: RampName;
  guard: Guard;
  motes: Motes;
  /** outline of the blade: t runs from the guard (0) to the tip (1); gives the left and right half widths as factors and a sideways shift in pixels */
  edge: (t: number) => [left: number, right: number, shift: number];
  noble: RampName; // metal of the legendary blades
  tip: number; // part of the length that narrows to the point
}
const tri = (v: number) => Math.abs((((v % 1) + 1) % 1) * 2 - 1),
  saw = (v: number) => 1 - (((v % 1) + 1) % 1),
  sin = (v: number) => Math.sin(v * Math.PI * 2);
export const STYLES: Record<Element, Style> = {
  steel: {
    noble: 'brass',
    blade: 'steel',
    metal: 'brass',
    grip: 'leather',
    glow: 'blue',
    guard: 'bar',
    motes: 'none',
    tip: 0.16,
    edge: (t) => [1 - t * 0.15, 1 - t * 0.15, 0],
  },
  flame: {
    noble: 'brass',
    blade: 'flame',
    metal: 'copper',
    grip: 'crimson',
    glow: 'flame',
    guard: 'horns',
    motes: 'embers',
    tip: 0.3,
    edge: (t) => [1, 1, sin(t * 3) * 1.05 * (1 - t * 0.4)],
  },
  ice: {
    noble: 'white',
    blade: 'ice',
    metal: 'silver',
    grip: 'blue',
    glow: 'ice',
    guard: 'star',
    motes: 'flakes',
    tip: 0.34,
    edge: (t) => [0.75 + 0.5 * tri(t * 3.2), 0.75 + 0.5 * tri(t * 3.2 + 0.45), 0],
  },
  thunder: {
    noble: 'brass',
    blade: 'storm',
    metal: 'darksteel',
    grip: 'violet',
    glow: 'storm',
    guard: 'split',
    motes: 'bolts',
    tip: 0.3,
    edge: (t) => [0.9, 0.9, (tri(t * 2.5 + 0.5) - 0.5) * 3.2 * (1 - t * 0.5)],
  },
  wind: {
    noble: 'brass',
    blade: 'teal',
    metal: 'silver',
    grip: 'green',
    glow: 'teal',
    guard: 'leaf',
    motes: 'leaves',
    tip: 0.5,
    edge: (t) => [0.85, 0.85 + 0.25 * sin(t * 0.6), sin(t * 0.5) * -1.6 + t * 1.4],
  },
  earth: {
    noble: 'brass',
    blade: 'stone',
    metal: 'copper',
    grip: 'wood',
    glow: 'green',
    guard: 'block',
    motes: 'dust',
    tip: 0.12,
    edge: (t) => [1.12 - (saw(t * 4) > 0.9 ? 0.3 : 0), 1.12 - (saw(t * 4 + 0.4) > 0.9 ? 0.3 : 0), 0],
  },
  water: {
    noble: 'white',
    blade: 'blue',
    metal: 'silver',
    grip: 'blue',
    glow: 'teal',
    guard: 'crescent',
    motes: 'drops',
    tip: 0.42,
    edge: (t) => [0.8 + 0.4 * Math.sin(t * 3), 0.8 + 0.4 * Math.sin(t * 3), 0],
  },
  holy: {
    noble: 'holy',
    blade: 'white',
    metal: 'brass',
    grip: 'blue',
    glow: 'holy',
    guard: 'wings',
    motes: 'feathers',
    tip: 0.2,
    edge: (t) => [t < 0.1 ? 1.25 : 0.95, t < 0.1 ? 1.25 : 0.95, 0],
  },
  dark: {
    noble: 'violet',
    blade: 'darksteel',
    metal: 'plum',
    grip: 'ink',
    glow: 'violet',
    guard: 'horns',
    motes: 'smoke',
    tip: 0.26,
    edge: (t) => [0.8 + 0.55 * saw(t * 3) ** 3, 0.8 + 0.55 * saw(t * 3) ** 3, 0],
  },
  poison: {
    noble: 'brass',
    blade: 'poison',
    metal: 'darksteel',
    grip: 'green',
    glow: 'poison',
    guard: 'leaf',
    motes: 'bubbles',
    tip: 0.4,
    edge: (t) => [0.8, 0.8, sin(t * 2) * 0.7],
  },
  time: {
    noble: 'holy',
    blade: 'brass',
    metal: 'copper',
    grip: 'leather',
    glow: 'teal',
    guard: 'ring',
    motes: 'ticks',
    tip: 0.18,
    edge: (t) => {
      const w = 1.1 - Math.floor(t * 4) * 0.12;
      return [w, w, 0];
    },
  },
  void: {
    noble: 'silver',
    blade: 'plum',
    metal: 'darksteel',
    grip: 'ink',
    glow: 'violet',
    guard: 'split',
    motes: 'shards',
    tip: 0.22,
    edge: () => [1.1, 1.1, 0],
  },
  stellar: {
    noble: 'white',
    blade: 'night',
    metal: 'silver',
    grip: 'blue',
    glow: 'holy',
    guard: 'star',
    motes: 'stars',
    tip: 0.24,
    edge: (t) => [1.05 - t * 0.2, 1.05 - t * 0.2, 0],
  },
  dragon: {
    noble: 'brass',
    blade: 'crimson',
    metal: 'parchment',
    grip: 'leather',
    glow: 'flame',
    guard: 'claws',
    motes: 'embers',
    tip: 0.34,
    edge: (t) => [1, 0.85 + 0.4 * saw(t * 5), -sin(t * 0.5) * 0.8],
  },
  chaos: {
    noble: 'copper',
    blade: 'violet',
    metal: 'copper',
    grip: 'crimson',
    glow: 'poison',
    guard: 'claws',
    motes: 'sparks',
    tip: 0.3,
    edge: (t) => [0.8 + 0.5 * tri(t * 4), 0.9 + 0.35 * sin(t * 1.5), sin(t * 1.3) * 0.7],
  },
  blood: {
    noble: 'steel',
    blade: 'blood',
    metal: 'darksteel',
    grip: 'ink',
    glow: 'red',
    guard: 'crescent',
    motes: 'drops',
    tip: 0.4,
    edge: (t) => [0.8 + 0.35 * Math.sin(t * 3.1), 0.75 + 0.5 * saw(t * 3) ** 4, 0],
  },
};
export const ELEMENTS = Object.keys(STYLES) as Element[];
