import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { SCREEN_TOURS } from '../../../guide/screen-catalogue.ts';
import {
  COUNTER_MODE_TOURS,
  EXHIBITION_TOURS,
  FORGE_TAB_TOURS,
} from '../../../guide/tours/activity-tours.ts';
import { placeTourBubble } from './tour-placement.ts';

const UI = join(import.meta.dirname, '../..');

it('only points at things that the screens still have', () => {
  const screens = readdirSync(UI, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.tsx'))
    .map((file) => readFileSync(join(UI, file), 'utf8'))
    .join('\n');
  const tables = [SCREEN_TOURS, FORGE_TAB_TOURS, COUNTER_MODE_TOURS, EXHIBITION_TOURS];
  const steps = tables.flatMap((table) => Object.values(table).flat());
  const classes = steps.flatMap(({ target }) => [...target.matchAll(/\.([\w-]+)/g)].map(([, name]) => name!));
  const missing = classes.filter((name) => {
    // The kit puts the names of its variants together.
    if (name.startsWith('px-btn--')) return false;
    return !new RegExp(`(?<![\\w-])${name}(?![\\w-])`).test(screens);
  });
  expect(missing).toEqual([]);
});

it('stands beside what is lit up, and below rather than beside', () => {
  const view = { width: 1280, height: 720 };
  const bubble = { width: 380, height: 160 };
  const sideOf = (x: number, y: number, width: number, height: number) =>
    placeTourBubble({ x, y, width, height }, bubble, view).side;
  expect(sideOf(400, 100, 200, 100)).toBe('below');
  expect(sideOf(400, 560, 200, 100)).toBe('above');
  expect(sideOf(20, 60, 400, 640)).toBe('right');
  expect(sideOf(700, 60, 560, 640)).toBe('left');
  expect(placeTourBubble({ x: 10, y: 10, width: 1260, height: 700 }, bubble, view)).toMatchObject({
    side: 'over',
    left: 450,
    top: 536,
  });
});
