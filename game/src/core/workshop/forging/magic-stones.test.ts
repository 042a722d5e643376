/*
 * Checks the stock of magic stones, the gifts that add to it and the loading of a saved state.
 * Each case builds its own system, whose seed starts at 0, so the expected draws are fixed
 * numbers. Draws depend on seed and key alone, while the miss count, the last gift turn and the
 * paid stories are state that changes from call to call.
 */
import { describe, expect, it } from 'vitest';
import { MagicStoneSystem } from './magic-stones.ts';

it('spends what there is', () => {
  const stones = new MagicStoneSystem();
  expect([stones.consume(), stones.consume(), stones.consume()]).toEqual([true, true, false]);
  expect(stones.getCount()).toBe(0);
});

describe('gifts', () => {
  it('are decided by the world alone', () => {
    const stones = new MagicStoneSystem();
    expect([stones.draw('discovery:1'), stones.draw('discovery:2')]).toEqual([14, 91]);
    expect([stones.discoveryGift(1), stones.discoveryGift(2)]).toEqual([true, false]);
    stones.setSeed(77);
    expect(stones.draw('discovery:1')).not.toBe(14);
  });

  it('come with the fifth discovery at the latest', () => {
    const stones = new MagicStoneSystem();
    // These ids draw 20 or more, so chance never brings a stone and the miss counter alone
    // decides: four misses, then a gift at index 4 and again at index 9.
    const barren = Array.from({ length: 200 }, (_, id) => id).filter(
      (id) => stones.draw(`discovery:${id}`) >= 20,
    );
    const gifts = barren.slice(0, 10).map((id) => stones.discoveryGift(id));
    expect(gifts.flatMap((gift, i) => (gift ? [i] : []))).toEqual([4, 9]);
  });

  it('from bearers leave eight turns between them', () => {
    const stones = new MagicStoneSystem();
    expect(stones.adventureGift(1, 0)).toBeNull();
    const turns = Array.from({ length: 3000 }, (_, i) => i + 1).filter((turn) => {
      const bearer = stones.adventureGift(turn, 4);
      if (bearer !== null) expect([0, 1, 2, 3]).toContain(bearer);
      return bearer !== null;
    });
    expect(turns.length).toBeGreaterThan(40);
    // slice(1) shifts the list by one, so turns[i] is the gift turn just before turn.
    expect(Math.min(...turns.slice(1).map((turn, i) => turn - turns[i]!))).toBeGreaterThanOrEqual(8);
  });

  it('for a story are paid once', () => {
    const stones = new MagicStoneSystem();
    expect([stones.claimStory('hero'), stones.claimStory('hero')]).toEqual([true, false]);
  });
});

// Nine saved misses are cut to 4, which makes the next discovery bring a stone.
it.each([
  { name: 'no state', state: undefined, count: 2, misses: 0 },
  { name: 'a negative count', state: { count: -1, discoveryMisses: 9 }, count: 0, misses: 4 },
  { name: 'a broken count', state: { count: 2.5 }, count: 0, misses: 0 },
  { name: 'a good state', state: { count: 7, discoveryMisses: 3 }, count: 7, misses: 3 },
])('loads $name soundly', ({ state, count, misses }) => {
  const stones = new MagicStoneSystem();
  stones.load(state);
  expect(stones.toState()).toEqual({ count, discoveryMisses: misses, lastGiftDay: -8, storyRewards: [] });
});
