import { beforeEach, expect, it, vi } from 'vitest';
import { ToastQueue, type ToastTone } from './toasts.ts';

beforeEach(() => {
  vi.useFakeTimers();
});

function startQueue() {
  const sounds: ToastTone[] = [];
  return { queue: new ToastQueue((tone) => sounds.push(tone)), sounds };
}

it('joins equal toasts in a row, and plays one sound for a burst', () => {
  const { queue, sounds } = startQueue();
  for (const tone of ['info', 'info', 'info', 'good', 'info'] as const) queue.push('届いた', tone);
  expect(queue.getToasts().map(({ id, tone, count }) => [id, tone, count])).toEqual([
    [1, 'info', 3],
    [2, 'good', 1],
    [3, 'info', 1],
  ]);
  expect(sounds).toEqual(['info']);
  vi.advanceTimersByTime(300);
  queue.push('売れた', 'magic');
  expect(sounds).toEqual(['info', 'magic']);
});

it.each([
  { length: 10, tone: 'info', others: 0, shown: 4500 },
  { length: 100, tone: 'bad', others: 0, shown: 12000 },
  { length: 10, tone: 'unlock', others: 0, shown: 9000 },
] as const)('shows $length characters ($tone) for $shown ms', ({ length, tone, shown }) => {
  const { queue } = startQueue();
  queue.push('剣'.repeat(length), tone);
  vi.advanceTimersByTime(shown - 1);
  expect(queue.getToasts()).toHaveLength(1);
  vi.advanceTimersByTime(1);
  expect(queue.getToasts()).toEqual([]);
});

it('lets toasts leave one at a time, faster while four or more wait', () => {
  const { queue } = startQueue();
  for (const name of 'あいうえお') queue.push(name.repeat(10), 'info');
  const remaining = () => queue.getToasts().map(({ id }) => id);
  vi.advanceTimersByTime(4500);
  expect(remaining()).toEqual([2, 3, 4, 5]);
  vi.advanceTimersByTime(3150);
  expect(remaining()).toEqual([3, 4, 5]);
  queue.dismiss(3);
  vi.advanceTimersByTime(4499);
  expect(remaining()).toEqual([4, 5]);
});

it('answers a press before it goes on with older news, and drops neither', () => {
  const { queue } = startQueue();
  const [first, second] = [1000, 2000];
  const shown = () => queue.getToasts().map(({ id, count }) => [id, count]);
  queue.push('荷が届いた', 'info');
  queue.push('噂が届いた', 'info');
  queue.push('資金が足りない', 'bad', first);
  queue.push('炉は空いている', 'info', first);
  queue.push('資金が足りない', 'bad', second);
  queue.push('売れた', 'good', second);
  expect(shown()).toEqual([
    [3, 2],
    [5, 1],
    [4, 1],
    [1, 1],
    [2, 1],
  ]);
  for (const id of [3, 5, 4]) queue.dismiss(id);
  // What an answer has interrupted is shown for its whole time.
  vi.advanceTimersByTime(3900);
  expect(shown()).toHaveLength(2);
});

it('drops at the opening of the shop what has waited since the last one, and nothing else', () => {
  const { queue } = startQueue();
  const open = (...texts: string[]) =>
    queue.openWith(() => {
      for (const text of texts) queue.push(text, 'info');
    });
  const waiting = () => queue.getToasts().map(({ text }) => text);
  open('一月前半の噂', '火が落ちた');
  queue.push('売れた', 'good');
  // Told again, it is news again.
  open('火が落ちた', '一月後半の噂');
  expect(waiting()).toEqual(['売れた', '火が落ちた', '一月後半の噂']);
  open();
  expect(waiting()).toEqual([]);
});

it('waits with its notices while a story is told', () => {
  const { queue } = startQueue();
  queue.push('剣が失われた', 'bad');
  const release = queue.hold();
  vi.advanceTimersByTime(60_000);
  expect(queue.getToasts()).toEqual([]);
  release();
  expect(queue.getToasts()).toHaveLength(1);
  vi.advanceTimersByTime(4500);
  expect(queue.getToasts()).toEqual([]);
});
