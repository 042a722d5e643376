/*
 * Tests the shared frame loop against a fake browser. The stubs keep the one requested callback in
 * a variable, and drawFrame runs it with a chosen time, so each test decides when frames come and
 * whether the page is hidden. The scheduler keeps its state in the module, so each test ends its
 * subscription and the counters are emptied before the next.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { subscribeFrames, takeFrameStats } from './frame-scheduler.ts';

let frame: ((now: number) => void) | null = null;
const page = { hidden: false, changed: () => {} };

/** Lets the browser draw a frame at this time; false when nobody asked for one. */
function drawFrame(now: number): boolean {
  const run = frame;
  // Cleared before the callback runs, because the callback itself requests the next frame;
  // clearing afterwards would lose that request.
  frame = null;
  run?.(now);
  return run !== null;
}

beforeEach(() => {
  frame = null;
  page.hidden = false;
  // Called only for its side effect of setting the counters back to zero.
  takeFrameStats();
  vi.stubGlobal('requestAnimationFrame', (run: (now: number) => void) => {
    frame = run;
    return 1;
  });
  vi.stubGlobal('cancelAnimationFrame', () => {
    frame = null;
  });
  vi.stubGlobal('document', {
    get hidden() {
      return page.hidden;
    },
    addEventListener: (_: string, listener: () => void) => {
      page.changed = listener;
    },
    removeEventListener: () => {},
  });
});
afterEach(() => vi.unstubAllGlobals());

it('draws each loop at its own rate and skips what was missed', () => {
  const drawn: number[] = [];
  const end = subscribeFrames((now) => drawn.push(now), 10);
  for (const now of [1234, 1250, 1299, 1450, 1490, 1500]) drawFrame(now);
  // At 10 fps the interval is 100 ms. The frame at 1234 moves the due time to 1300, so 1250 and
  // 1299 are skipped; 1450 draws once and moves it to 1500, so 1490 is skipped too.
  expect(drawn).toEqual([1234, 1450, 1500]);
  end();
  expect(drawFrame(1600)).toBe(false);
});

it('rests while the page is hidden and starts anew afterwards', () => {
  const drawn: number[] = [];
  const end = subscribeFrames((now) => drawn.push(now), 1);
  drawFrame(100);
  page.hidden = true;
  page.changed();
  expect(drawFrame(200)).toBe(false);
  page.hidden = false;
  page.changed();
  drawFrame(300);
  end();
  // The draw at 100 put the next one at 1000. That 300 draws nonetheless shows that coming back
  // resets the due time.
  expect(drawn).toEqual([100, 300]);
  // Neither frame had a known predecessor, so no length was counted.
  expect(takeFrameStats()).toBeNull();
});

it('measures the frames between two looks', () => {
  const end = subscribeFrames(() => {}, 60);
  // The first frame has no length, and one of a second or more is a pause.
  for (const now of [1000, 1016.6, 1033.3, 1103.3, 2200]) drawFrame(now);
  end();
  // The lengths are 16.6, 16.7 and 70 ms: 103.3 over 3 frames gives 34.4, and only 70 is above the
  // slow limit of 50. The last gap of 1096.7 is left out.
  expect(takeFrameStats()).toEqual({ frames: 3, avgMs: 34.4, slow: 1, worstMs: 70 });
  expect(takeFrameStats()).toBeNull();
});
