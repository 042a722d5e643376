import { expect, it } from 'vitest';
import type { ShopNewsRecord } from './ledger-records.ts';
import { NewsBook } from './news-book.ts';

const tell = (number: number): ShopNewsRecord => ({
  id: `sale:${number}`,
  day: Math.ceil(number / 9),
  customerId: number % 70,
  title: '売れた剣',
  text: '{name}が買った',
  vars: { name: `客${number % 70}` },
  tone: 'good',
});

it('keeps decades of news in their order, and a loaded book goes on like the one that was saved', () => {
  const book = new NewsBook();
  for (let number = 1; number <= 9000; number++) book.add(tell(number));
  const loaded = new NewsBook();
  loaded.loadState(JSON.parse(JSON.stringify(book.toState())));
  for (const each of [book, loaded]) each.add(tell(9001));
  expect(loaded.all()).toEqual(Array.from({ length: 9001 }, (_, i) => tell(i + 1)));
  expect(JSON.stringify(loaded.toState())).toBe(JSON.stringify(book.toState()));
});
