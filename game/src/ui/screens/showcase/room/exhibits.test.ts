/*
 * Checks readExhibits on a test shop, both for the shop as it is and for a placement that is only
 * tried out.
 */
import { expect, it } from 'vitest';
import { offerSword, openTestShop } from '../../../../core/counter/test-counter.ts';
import { readExhibits } from './exhibits.ts';

it('shows the shop as a placement would leave it, without placing anything', () => {
  const game = openTestShop();
  // The first two swords are put on display; the third stays in stock for the trial with a
  // newcomer.
  const [first, second, third] = [1, 2, 3].map(() => offerSword(game));
  game.craft.displaySword(1, first!);
  game.craft.displaySword(2, second!);
  // Called without an argument, trial[0] is undefined and becomes null, which means no trial.
  const show = (...trial: Parameters<typeof readExhibits>[1][]) =>
    readExhibits(game, trial[0] ?? null)
      .filter(({ locked }) => !locked)
      .map(({ place, kind, sword }) => [place.id, kind, sword?.SwordID]);

  expect(show()).toEqual([
    [1, 'wall', first],
    [2, 'stand', second],
  ]);
  // The second sword already stands in slot 2, so the two change places. 'stand' on a wall place
  // reads as 'lean', while slot 2 is on the shop side and stays 'stand'.
  expect(show({ slotId: 1, swordId: second!, mount: 'stand' })).toEqual([
    [1, 'lean', second],
    [2, 'stand', first],
  ]);
  expect(show({ slotId: 1, swordId: third!, mount: 'wall' })).toEqual([
    [1, 'wall', third],
    [2, 'stand', second],
  ]);
  // Nothing chosen yet: only the mount is tried.
  expect(show({ slotId: 1, swordId: 0, mount: 'stand' })[0]).toEqual([1, 'lean', first]);
  // The trials above must have left the real slots alone. Of six places two are usable, so four
  // are locked.
  expect(show()[0]).toEqual([1, 'wall', first]);
  expect(readExhibits(game, null).filter(({ locked }) => locked)).toHaveLength(4);
});

it('shows a place empty whose sword has left the stock', () => {
  const game = openTestShop();
  const sword = offerSword(game);
  game.craft.displaySword(1, sword);
  game.craft.craftingSystem.getSword(sword)!.Status = 'Consumed';
  expect(readExhibits(game, null)[0]?.sword).toBeNull();
});
