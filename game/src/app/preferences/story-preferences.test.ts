import { expect, it, vi } from 'vitest';
import { withPageStorage } from '../test-storage.ts';
import {
  getStoryTextSpeed,
  prefersReducedMotion,
  setReduceMotion,
  setStoryTextSpeed,
} from './story-preferences.ts';

const stored = withPageStorage();

it.each([
  ['95', 80],
  ['-3', 0],
  ['12.5', 12.5],
  ['slow', 22],
  [null, 22],
])('reads a typing speed of %s as %s', (text, speed) => {
  if (text !== null) stored.set('thv.story.speed.v1', text);
  expect(getStoryTextSpeed()).toBe(speed);
});

it('stores whole steps', () => {
  setStoryTextSpeed(12.5);
  expect(stored.get('thv.story.speed.v1')).toBe('13');
});

it('reduces motion when the player or the system asks for it', () => {
  expect(prefersReducedMotion()).toBe(false);
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  expect(prefersReducedMotion()).toBe(true);
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  setReduceMotion(true);
  expect(prefersReducedMotion()).toBe(true);
});
