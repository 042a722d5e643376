import type { DeedBalance } from '../../rules/balance/lives.ts';
import type { OutcomeLean } from '../owners/observation-system.ts';
import type { DeedTone } from './deed-records.ts';

/**
 * A fraction from 0 to below 1 that belongs to a whole number. Deeds are chosen by it from what is saved anyway, so
 * a loaded game tells the same ones.
 */
export function deedHash(x: number): number {
  let t = x ^ 0x9e3779b9;
  t = Math.imul(t ^ (t >>> 16), 0x85ebca6b);
  t = Math.imul(t ^ (t >>> 13), 0xc2b2ae35);
  return ((t ^ (t >>> 16)) >>> 0) / 4294967296;
}

/** `list` must not be empty. */
export function deedPick<T>(list: readonly T[], x: number): T {
  return list[Math.floor(deedHash(x) * list.length) % list.length]!;
}

/** Placeholders without a value stay as they are. */
export function fillDeed(template: string, values: Readonly<Record<string, string | number>>): string {
  return template.replace(/\{(\w+)\}/g, (slot, name: string) =>
    Object.hasOwn(values, name) ? String(values[name]) : slot,
  );
}

/** How a bearer fights, by how far the sword has got and where it leads. */
export function deedTone(lean: OutcomeLean | null, balance: Readonly<DeedBalance>): DeedTone {
  if (!lean || lean.progress < balance.steadyBelow) return 'steady';
  if (lean.berserkMargin < 0) return 'valiant';
  return lean.progress >= balance.direAtOrAbove ? 'dire' : 'reckless';
}
