import type { Rng } from './random.ts';

/**
 * Dice for tests: each draw gives the next number of the list as it stands. A draw too many throws, and `left` shows
 * one too few, so a test also pins when dice are thrown at all.
 */
export class ScriptedRng implements Rng {
  private readonly rolls: number[];

  constructor(...rolls: number[]) {
    this.rolls = rolls;
  }

  get left(): number {
    return this.rolls.length;
  }

  nextInt(n: number): number {
    return n <= 0 ? 0 : this.draw(0, n);
  }

  nextIntBetween(lo: number, hi: number): number {
    return hi <= lo ? lo : this.draw(lo, hi);
  }

  nextDouble(): number {
    return this.draw(0, 1);
  }

  nextKey(): number {
    return this.draw(0, 2147483647);
  }

  private draw(lo: number, hi: number): number {
    const roll = this.rolls.shift();
    if (roll === undefined) throw new Error(`No roll is left for a draw of ${lo} up to ${hi}.`);
    if (roll < lo || roll >= hi) throw new Error(`The roll ${roll} is outside ${lo} up to ${hi}.`);
    return roll;
  }
}
