/*
 * Pins down where placeCoachCallout puts a callout of fixed size in a fixed window, one row per
 * situation, with the expected places in window pixels.
 */
import { expect, it } from 'vitest';
import type { Box, BubblePlace } from '../placement.ts';
import { placeCoachCallout } from './callout-placement.ts';

const VIEW = { width: 1280, height: 720 };
const CALLOUT = { width: 400, height: 120 };
const box = (x: number, y: number, width = 100, height = 40): Box => ({ x, y, width, height });

// Rows hold name, targets, obstacles and expected place. In the first, the target of 100 by 40 at
// 600, 200 grows by 8 to a lower edge of 248, and a gap of 14 gives top 262. Its centre at 650
// minus half of 400 gives left 450, and tip 200 points back to that centre.
it.each<[string, Box[], Box[], BubblePlace]>([
  ['stands below, with a gap', [box(600, 200)], [], { side: 'below', left: 450, top: 262, tip: 200 }],
  ['goes above at the lower edge', [box(600, 660)], [], { side: 'above', left: 450, top: 518, tip: 200 }],
  [
    'stays inside the window and still points at its target',
    [box(1170, 200)],
    [],
    { side: 'below', left: 868, top: 262, tip: 352 },
  ],
  [
    'leaves the controls below free',
    [box(600, 200)],
    [box(600, 300)],
    { side: 'above', left: 450, top: 58, tip: 200 },
  ],
  [
    'turns to the next target before it hides anything',
    [box(600, 200), box(100, 100)],
    [box(430, 0, 850, 720)],
    { side: 'below', left: 12, top: 162, tip: 138 },
  ],
  [
    'hides as little as it can when each side would hide something',
    [box(600, 200)],
    [box(0, 0, 1280, 100), box(0, 100, 1280, 200), box(0, 300, 1280, 20)],
    { side: 'below', left: 450, top: 262, tip: 200 },
  ],
  [
    'stands at the lower edge when no side has room',
    [box(0, 0, 1280, 720)],
    [],
    { side: 'over', left: 440, top: 576, tip: 0 },
  ],
])('%s', (_, targets, obstacles, place) => {
  expect(placeCoachCallout(targets, CALLOUT, VIEW, obstacles)).toEqual(place);
});
