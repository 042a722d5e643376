import { beforeEach, expect, it, vi } from 'vitest';
import { countPlayTime } from './play-time.ts';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const page = { hidden: false };
let seconds: number;
let stop: () => void;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('document', page);
  page.hidden = false;
  seconds = 0;
  stop = countPlayTime({
    addPlayTime(more) {
      seconds += more;
    },
  });
});

it('counts until nobody has touched the game for three minutes', () => {
  vi.advanceTimersByTime(10 * MINUTE);
  expect(seconds).toBe(180);
  window.dispatchEvent(new Event('pointermove'));
  vi.advanceTimersByTime(5 * SECOND);
  expect(seconds).toBe(185);
  stop();
  vi.advanceTimersByTime(MINUTE);
  expect(seconds).toBe(185);
});

it('leaves out the time in which the page was hidden or the machine slept', () => {
  page.hidden = true;
  vi.advanceTimersByTime(MINUTE);
  expect(seconds).toBe(0);
  page.hidden = false;
  vi.setSystemTime(Date.now() + MINUTE);
  vi.advanceTimersByTime(SECOND);
  expect(seconds).toBe(5);
});
