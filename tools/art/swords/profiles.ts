import { type Edge, saw, sin, tri } from './elements.ts';

/** The outline of a recipe blade. */
export interface Profile {
  edge: Edge;
  /** part of the length that narrows to the point */
  tip: number;
  /** cuts the blade through: u runs from -1 to 1 across it, t from the guard to the tip */
  cut?: (u: number, t: number) => boolean;
}
const even = (w: number, shift = 0) => [w, w, shift] as const;
const arch = (t: number) => Math.sin(Math.PI * t);

export const PROFILES = {
  straight: { tip: 0.2, edge: () => even(0.96) },
  taper: { tip: 0.22, edge: (t) => even(1.15 - t * 0.5) },
  broad: { tip: 0.13, edge: (t) => even(1.2 - t * 0.12) },
  leaf: { tip: 0.34, edge: (t) => even(0.74 + 0.5 * arch(t ** 1.3)) },
  lily: { tip: 0.26, edge: (t) => even(0.94 + 0.2 * arch(t ** 0.8) + (t < 0.1 ? 0.25 : 0)) },
  flame: { tip: 0.3, edge: (t) => even(1, sin(t * 3) * 1.05 * (1 - t * 0.4)) },
  kris: { tip: 0.42, edge: (t) => even(0.86, sin(t * 4) * 0.9) },
  sabre: { tip: 0.5, edge: (t) => [0.85, 0.9 + 0.25 * sin(t * 0.6), sin(t * 0.5) * -1.6 + t * 1.4] },
  katana: { tip: 0.1, edge: (t) => even(0.72, t * t * 2.6 - t * 1.2) },
  fang: { tip: 0.66, edge: (t) => even(1.2 - t * 0.2, -arch(t) * 0.6) },
  needle: { tip: 0.7, edge: (t) => even(0.62 - t * 0.12) },
  cleaver: { tip: 0.05, edge: (t) => even(0.84 + t * 0.42) },
  /** A thin beak on the right, well below the point. */
  hook: { tip: 0.26, edge: (t) => [0.86, t > 0.66 && t < 0.78 ? 2.7 - (t - 0.66) * 15 : 0.8, 0] },
  /** Two blades from the guard on, their points outside. */
  twin: {
    tip: 0.03,
    edge: () => even(1.12),
    cut: (u, t) => t > 0.08 && Math.abs(u) < 0.3 + Math.max(0, t - 0.84) * 4.2,
  },
  /** Three prongs on a shaft, the middle one longest. */
  trident: {
    tip: 0.05,
    edge: (t) => even(0.62 + 1.1 * Math.max(0, Math.min(1, (t - 0.4) * 9))),
    cut: (u, t) => {
      const out = Math.abs(u);
      if (t < 0.54) return false;
      if (out < 0.25) return out > (1 - t) * 2.6;
      return out < 0.62 || t > 0.9 - Math.abs(out - 0.84) * 0.9;
    },
  },
  /** A slim, long point, and a pair of barbs above the hilt that catch whatever runs down the blade. */
  spear: { tip: 0.34, edge: (t) => even(t > 0.22 && t < 0.36 ? 0.9 + (t - 0.22) * 6 : 0.9) },
  crystal: { tip: 0.34, edge: (t) => [0.75 + 0.5 * tri(t * 3.2), 0.75 + 0.5 * tri(t * 3.2 + 0.45), 0] },
  shard: { tip: 0.3, edge: (t) => [0.7 + 0.55 * tri(t * 2.3 + 0.2), 1.15 - 0.5 * tri(t * 1.7 + 0.6), 0] },
  feather: { tip: 0.32, edge: (t) => even(0.72 + 0.55 * saw(t * 5)) },
  fin: { tip: 0.36, edge: (t) => [0.86, 0.74 + 0.75 * saw(t * 3), 0] },
  bolt: { tip: 0.3, edge: (t) => even(0.9, (tri(t * 2.5 + 0.5) - 0.5) * 3.2 * (1 - t * 0.5)) },
  wave: { tip: 0.36, edge: (t) => even(0.9 + 0.22 * sin(t * 2.4), sin(t * 1.6) * 1.1) },
  hourglass: { tip: 0.2, edge: (t) => even(1.24 - 0.66 * arch(t)) },
  step: { tip: 0.16, edge: (t) => even(1.2 - Math.floor(t * 4) * 0.17) },
  petal: { tip: 0.42, edge: (t) => even(0.6 + 0.74 * arch(t)) },
  wing: { tip: 0.4, edge: (t) => [0.8 + 0.7 * saw(t * 2.2) ** 2, 0.86, -arch(t) * 0.4] },
  saw: { tip: 0.24, edge: (t) => even(0.84 + 0.42 * saw(t * 6)) },
  bone: { tip: 0.2, edge: (t) => even(0.74 + 0.36 * Math.abs(Math.cos(t * 9.4))) },
} satisfies Record<string, Profile>;
export type ProfileName = keyof typeof PROFILES;
