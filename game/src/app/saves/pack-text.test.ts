import { expect, it } from 'vitest';
import { createNewGame } from '../journeys/new-game.ts';
import { pack, unpack } from './pack-text.ts';
import { packQuickly, unpackQuickly } from './quick-pack.ts';

const game = createNewGame({ worldSeed: 5 });
const before = JSON.stringify(game.save());
game.beginDay();
game.endDay();
const after = JSON.stringify(game.save());

/** Letters of one to four bytes, by a fixed rule without a pattern. */
function noise(length: number): string {
  let state = length + 1;
  return Array.from({ length }, () => {
    state = (Math.imul(state, 1103515245) + 12345) >>> 0;
    return ['a', 'é', '剣', '🗡', '\0', '"', '7', '\uffff'][state >>> 29];
  }).join('');
}

it('gives every text back as it was, from both ways to pack', () => {
  const texts = [before, after, '', 'a', '\ufeff剣', 'ab'.repeat(50_000), noise(50_000)];
  for (let length = 1; length < 300; length += 7) texts.push(noise(length));
  for (const text of texts) {
    const [small, quick] = [pack(text), packQuickly(text)];
    expect(unpack(small)).toBe(text);
    expect(unpackQuickly(quick)).toBe(text);
    // Some browsers change other characters when they store them.
    expect(/^[\u0020-\u801f]*$/.test(small + quick)).toBe(true);
    expect(unpack(pack(text, before), before)).toBe(text);
  }
});

it('makes a save five times shorter, and far more beside one of the same game', () => {
  expect(before.length / pack(before).length).toBeGreaterThan(5);
  expect(before.length / pack(before, after).length).toBeGreaterThan(50);
});

it('never hangs on a damaged text', () => {
  const readers = [[pack(before), unpack] as const, [packQuickly(before), unpackQuickly] as const];
  for (const [packed, read] of readers) {
    for (let at = 0; at < packed.length; at += 1 + Math.floor(packed.length / 50)) {
      const damaged = `${packed.slice(0, at)}~~${packed.slice(at + 2)}`;
      try {
        expect(read(damaged)).not.toBe(before);
      } catch {
        // A refusal is the better answer, but not every damage shows.
      }
    }
  }
});
