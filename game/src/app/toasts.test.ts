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

it('answers a press before it goes on with older news', () => {
  const { queue } = startQueue();
  const [first, second] = [{}, {}];
  queue.push('荷が届いた', 'info');
  queue.push('噂が届いた', 'info');
  queue.push('資金が足りない', 'bad', first);
  queue.push('炉は空いている', 'info', first);
  expect(queue.getToasts().map(({ id }) => id)).toEqual([3, 4, 1, 2]);
  queue.push('資金が足りない', 'bad', second);
  // The lesser answers to the press before are over with it.
  expect(queue.getToasts().map(({ id, count }) => [id, count])).toEqual([
    [3, 2],
    [1, 1],
    [2, 1],
  ]);
  queue.push('売れた', 'good', second);
  expect(queue.getToasts().map(({ id }) => id)).toEqual([3, 5, 1, 2]);
});

it('shows a notice that an answer has interrupted only for the rest of its time', () => {
  const { queue } = startQueue();
  queue.push('店が開いた', 'unlock');
  vi.advanceTimersByTime(7000);
  queue.push('資金が足りない', 'bad', {});
  queue.dismiss(2);
  vi.advanceTimersByTime(2000);
  expect(queue.getToasts()).toEqual([]);
});

it('does not repeat bad news that was all but read when the next answer came', () => {
  const { queue } = startQueue();
  queue.push('断られた', 'bad', {});
  vi.advanceTimersByTime(3000);
  queue.push('要望書が残された', 'info', {});
  expect(queue.getToasts().map(({ text }) => text)).toEqual(['要望書が残された']);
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

it('never lets more than five wait, and keeps the weightiest', () => {
  const { queue } = startQueue();
  const tones: ToastTone[] = ['info', 'good', 'bad', 'info', 'magic', 'good', 'unlock', 'bad', 'info'];
  for (const [index, tone] of tones.entries()) queue.push(`${index}`, tone);
  expect(queue.getToasts().map(({ text }) => text)).toEqual(['0', '2', '4', '6', '7']);
});

it('takes back what has been read in the report of the morning', () => {
  const { queue } = startQueue();
  const report = {};
  queue.push('雨の予報', 'info');
  queue.push('剣が失われた', 'bad', report);
  queue.push('伝説が生まれた', 'magic', report);
  queue.dismissAll(report);
  expect(queue.getToasts().map(({ text }) => text)).toEqual(['雨の予報']);
});

it('forgets the waiting news of the last half-month, but neither bad news nor what is being read', () => {
  const { queue } = startQueue();
  queue.push('荷が届いた', 'info');
  queue.push('雨の予報', 'info');
  queue.push('剣が失われた', 'bad');
  queue.push('噂が届いた', 'good');
  vi.advanceTimersByTime(2000);
  queue.dropOldNews();
  queue.push('晴れの予報', 'info');
  expect(queue.getToasts().map(({ text }) => text)).toEqual(['荷が届いた', '剣が失われた', '晴れの予報']);
  vi.advanceTimersByTime(1950);
  expect(queue.getToasts().map(({ text }) => text)).toEqual(['剣が失われた', '晴れの予報']);
  queue.push('雪の予報', 'info');
  queue.push('税が上がった', 'bad');
  queue.dropOldNews();
  expect(queue.getToasts().map(({ text }) => text)).toEqual(['剣が失われた', '税が上がった']);
});
