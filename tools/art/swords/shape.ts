export type Category = 'dagger' | 'one_hand' | 'two_hand' | 'greatsword';
export type Rarity = 'common' | 'rare' | 'epic' | 'legendary';
export const CATEGORIES: readonly Category[] = ['one_hand', 'two_hand', 'greatsword', 'dagger'];
export const RARITIES: readonly Rarity[] = ['common', 'rare', 'epic', 'legendary'];

/** Proportions in pixels of the 64 x 64 frame. */
export interface Shape {
  top: number;
  guardY: number;
  /** half widths of blade, guard and grip */
  half: number;
  guard: number;
  grip: number;
  foot?: number;
}
/** With the outline around them these give exactly the body rectangles that the idle table fixes. */
export const SHAPES: Record<Category, Shape> = {
  dagger: { top: 16, guardY: 48, half: 2.7, guard: 6.5, grip: 1.5 },
  one_hand: { top: 3, guardY: 47, half: 2.9, guard: 8.5, grip: 1.6 },
  two_hand: { top: 1, guardY: 43, half: 3.2, guard: 9.5, grip: 1.7 },
  greatsword: { top: 1, guardY: 45, half: 5.2, guard: 11.5, grip: 1.9 },
};
/** Poisoned blades are slim and short. */
export const POISON_SHAPES: Record<Category, Shape> = {
  dagger: { top: 21, guardY: 49, half: 2.3, guard: 4.5, grip: 1.4 },
  one_hand: { top: 8, guardY: 48, half: 2.5, guard: 5.5, grip: 1.5 },
  two_hand: { top: 3, guardY: 43, half: 2.8, guard: 8.5, grip: 1.6, foot: 62 },
  greatsword: { top: 1, guardY: 44, half: 4.4, guard: 10.5, grip: 1.8, foot: 61 },
};
