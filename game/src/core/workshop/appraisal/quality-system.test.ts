/*
 * Checks how a crafted quality is worked out and what a quality is worth. A generator with a fixed
 * swing makes the crafting results exact, while a seeded one shows how many draws are taken. The
 * other tests look at the edges of the ranks, the durability cap and the sharing of weights.
 */
import { describe, expect, it } from 'vitest';
import { SeededRng } from '../../rules/random.ts';
import { QualitySystem } from './quality-system.ts';

/** Always swings by the same amount. */
class LoadedDice extends SeededRng {
  readonly swing: number;
  constructor(swing: number) {
    super();
    this.swing = swing;
  }
  /**
   * Ignores the range it is asked for, so the variance setting has no influence on these cases.
   */
  override nextIntBetween(): number {
    return this.swing;
  }
}

const unit = (Quality: number, BaseQuality: number | undefined, Quantity = 1) => ({
  Quality,
  BaseQuality,
  Quantity,
});

// The plain blade: 50 * 0.2 + 50 * 0.5 + 1 * 0.3 = 35.3, so 35. With a swing of -10 it would be
// 25, but the floor of 17.5 + 15 + 0.05 rounds to 33. Units of quality 10 from a material of 60
// count as 39, which gives 30 + 7 = 37.
describe('the quality of a new blade', () => {
  it.each([
    { name: 'a plain blade', base: 50, inputs: [unit(50, 50)], skill: 1, swing: 0, quality: 35 },
    {
      name: 'bad luck stops at the floor',
      base: 50,
      inputs: [unit(50, 50)],
      skill: 1,
      swing: -10,
      quality: 33,
    },
    {
      name: 'poor units of a fine material',
      base: 50,
      inputs: [unit(10, 60)],
      skill: 1,
      swing: 7,
      quality: 37,
    },
    {
      name: 'units weigh by their number',
      base: 60,
      inputs: [unit(30, 80, 2), unit(70, 70)],
      skill: 40,
      swing: 5,
      quality: 58,
    },
    { name: 'no inputs count as 50', base: 50, inputs: [], skill: 1, swing: 0, quality: 35 },
  ])('$name', ({ base, inputs, skill, swing, quality }) => {
    const system = new QualitySystem(new LoadedDice(swing));
    expect(system.calculateCraftedQuality(base, inputs, skill)).toBe(quality);
  });

  it('takes one draw even when nothing may vary', () => {
    const rng = new SeededRng(5);
    const system = new QualitySystem(rng);
    system.setRandomVariance(0);
    system.calculateCraftedQuality(50, [], 1);
    // One raw step of a twin generator with the same seed is the expected state.
    const expected = new SeededRng(5);
    expected.nextUint32();
    expect(rng.getState()).toBe(expected.getState());
  });
});

it.each([
  [0, 0, 0.6, 0.71],
  [21, 1, 0.71, 0.87],
  [41, 2, 1, 1.03],
  [61, 3, 1.49, 1.19],
  [81, 4, 2.17, 1.35],
  [96, 5, 2.81, 1.47],
  [100, 5, 3, 1.5],
  [101, 6, 3.05, 1.51],
  [250, 6, 10.2, 2.3],
])('quality %i has rank %i, price x%f and stats x%f', (quality, rank, price, stats) => {
  // Out-of-range input is held at 1 and 200: quality 250 is priced as 0.6 + 2.4 * 4 = 10.2.
  const result = new QualitySystem().getQualityResult(quality);
  expect([result.Rank, result.PriceMultiplier, result.StatsMultiplier]).toEqual([rank, price, stats]);
});

it('makes no blade tougher above quality 100', () => {
  const system = new QualitySystem();
  expect(system.calculateDurability(100, 150)).toBe(system.calculateDurability(100, 100));
});

it('shares the influences out, and leaves all at 0 when none is given', () => {
  const system = new QualitySystem();
  // The 2 is first cut to 1, so three equal weights remain, a third each.
  system.setQualityInfluence(2, 1, 1);
  expect(system.toState().skillInfluence).toBeCloseTo(1 / 3);
  system.setQualityInfluence(0, 0, 0);
  expect(system.toState()).toMatchObject({ skillInfluence: 0, materialInfluence: 0, baseInfluence: 0 });
});
