import { beforeEach, expect, it, vi } from 'vitest';
import { SmithWalk, stepByKeys, stepTo } from '../../stage/smith-walk.ts';
import { nearestHotspot, type PlaceId, WALK_TARGETS } from './places.ts';
import { clampToWalkArea, isInWalkArea, WORKSHOP_FLOOR } from './walk-area.ts';

const near = (x: number, y: number, isOffered = (_: PlaceId) => true) => nearestHotspot({ x, y }, isOffered);

it('keeps the smith on the floor, where some places can only be reached from', () => {
  expect([isInWalkArea(100, 111), isInWalkArea(100, 130), isInWalkArea(30, 130)]).toEqual([
    false,
    true,
    false,
  ]);
  const ends = (['world', 'records', 'ledger'] as const).map((id) => {
    const { x, y } = clampToWalkArea(WALK_TARGETS[id].x, WALK_TARGETS[id].y);
    return [x.toFixed(1), y.toFixed(1), near(x, y)].join(' ');
  });
  expect(ends).toEqual(['230.3 123.7 world', '265.1 140.4 showcase', '250.6 133.5 showcase']);
});

it('finds the place that can be used from here', () => {
  expect([near(48, 132), near(84, 142), near(158, 142)]).toEqual(['forge', null, 'appraise']);
  // Halfway between two places the later one counts.
  expect(near(247, 115)).toBe('ledger');
  expect(near(247, 115, (id) => id !== 'ledger')).toBe('world');
});

it('walks by keys and to a point at the same speed', () => {
  const start = new SmithWalk(WORKSHOP_FLOOR).getState();
  const diagonal = stepByKeys(start, new Set(['right', 'up']), 0.05, WORKSHOP_FLOOR);
  expect(Math.hypot(diagonal.x - start.x, diagonal.y - start.y)).toBeCloseTo(5.5);
  expect(diagonal).toMatchObject({ facing: 'side', mirror: 1 });
  expect(stepByKeys(start, new Set(['left', 'right']), 0.05, WORKSHOP_FLOOR)).toBe(start);

  const { x, y } = start;
  const step = stepTo(start, { x, y: y - 20 }, 0.05, WORKSHOP_FLOOR);
  expect(step).toMatchObject({ hasArrived: false, state: { x, y: y - 5.5, facing: 'back' } });
  expect(stepTo(step.state, { x, y: y - 6.5 }, 0.01, WORKSHOP_FLOOR)).toMatchObject({
    hasArrived: true,
    state: { y: y - 6.5 },
  });
});

let frames: FrameRequestCallback[] = [];
let now = 0;
beforeEach(() => {
  vi.useFakeTimers();
  frames = [];
  now = 0;
  vi.stubGlobal('requestAnimationFrame', (frame: FrameRequestCallback) => frames.push(frame));
  vi.stubGlobal('cancelAnimationFrame', () => {
    frames = [];
  });
  vi.stubGlobal('performance', { now: () => now });
});

function walkSeconds(seconds: number): void {
  for (let step = 0; step < seconds * 50; step++) {
    now += 20;
    for (const frame of frames.splice(0)) frame(now);
  }
  vi.runAllTimers();
}

it('opens a place on arrival, and not when the player has walked off meanwhile', () => {
  const walk = new SmithWalk(WORKSHOP_FLOOR);
  const open = vi.fn();
  walk.walkTo(WALK_TARGETS.counter, open);
  walkSeconds(0.1);
  expect([walk.getState().isWalking, open.mock.calls.length]).toEqual([true, 0]);
  walkSeconds(1);
  expect(walk.getState()).toMatchObject({ x: 120, y: 150, isWalking: false });
  expect(open).toHaveBeenCalledOnce();
  expect(frames).toEqual([]);

  walk.walkTo(WALK_TARGETS.showcase, open);
  walkSeconds(0.2);
  walk.hold('left');
  walkSeconds(0.2);
  walk.release('left');
  walkSeconds(2);
  expect(open).toHaveBeenCalledOnce();
  expect(walk.getState().isWalking).toBe(false);
});
