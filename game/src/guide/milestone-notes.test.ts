/*
 * Checks which notes are written, which are withheld, and which ways a note offers in which order.
 * Most cases go through a helper that overlays a new game's summary with the few figures under
 * test, so a situation can be set up without playing towards it.
 */
import { expect, it } from 'vitest';
import { type ShopStatusSummary, summarizeShopStatus } from '../core/session/day/shop-status.ts';
import { startGame } from '../core/session/start-game.ts';
import { buildMilestoneNote, type MilestoneTrigger } from './milestone-notes.ts';

/**
 * Reduces each action to its destination, or to 'tour' for the walk round the workshop. A withheld
 * note stays null.
 */
function write(trigger: MilestoneTrigger, change: Partial<ShopStatusSummary> = {}) {
  const game = startGame({ worldSeed: 3 });
  const note = buildMilestoneNote(trigger, game, { ...summarizeShopStatus(game), ...change });
  return note && { ...note, ways: note.actions.map((action) => ('dest' in action ? action.dest : 'tour')) };
}

it('speaks of a shortage only while nothing can be forged in a free place', () => {
  const bare = { canForgeNow: false, forgeFree: 1 };
  expect(write({ id: 'shortage' }, { ...bare, canForgeNow: true })).toBeNull();
  expect(write({ id: 'shortage' }, { ...bare, forgeFree: 0 })).toBeNull();
  expect(write({ id: 'shortage' }, bare)?.how).toContain('市場で発注する');
  // Goods under way put the orders tab first, the inventory follows for buying, and the running
  // errand adds the quests. Two entries therefore name the same screen.
  const waiting = write({ id: 'shortage' }, { ...bare, incoming: 2, errands: 1 });
  expect(waiting?.ways).toEqual(['inventory', 'inventory', 'quests']);
  expect(waiting?.how).toContain('頼んだ荷は道中にある');
});

it('leads from the first sale to the buyer, and to the works while the crystal is cracked', () => {
  expect(write({ id: 'firstSale', customerId: 1002, name: 'ルミエル' })?.ways).toEqual([
    'roster',
    'workshop',
    'records',
  ]);
  expect(write({ id: 'firstSale' })?.story[0]?.text).toBe('この一本が、誰かの人生に入った。');
});

it('tells of a job only while it lasts, and of when it ends', () => {
  expect(write({ id: 'firstForge' }, { forging: 0 })).toBeNull();
  // The span is counted in half-months, so 2 reads as one month.
  const note = write({ id: 'firstForge' }, { forging: 1, forgeSoonest: 2 });
  expect(note?.story[0]?.values).toEqual({ span: '1ヶ月' });
});

// The order's source is person 8. Only the first row has both an open stage and the matching hero,
// so only there does the way to the records appear.
it.each([
  ['offered', 8, ['records', 'roster', 'workshop']],
  ['closed', 8, ['roster', 'workshop']],
  ['offered', 9, ['roster', 'workshop']],
] as const)(
  'leads from a first deed to an order that is %s, if the hero %d is its cause',
  (stage, id, ways) => {
    const game = startGame({ worldSeed: 3 });
    const order = { id: 5, kind: 'city', stage, sourcePerson: 8 };
    // Replaces the method on this one game, so the order need not come about through play.
    Object.assign(game, { getContinuingCases: () => [order] });
    const trigger = { id: 'firstDeed', customerId: id, name: 'ハンナ' } as const;
    const note = buildMilestoneNote(trigger, game, summarizeShopStatus(game))!;
    expect(note.actions.map((action) => 'dest' in action && action.dest)).toEqual(ways);
    expect(note.actions).toContainEqual(expect.objectContaining({ focus: { customerId: id } }));
  },
);
