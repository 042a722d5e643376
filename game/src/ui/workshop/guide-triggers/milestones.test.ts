import { expect, it } from 'vitest';
import { milestonesBetween, type ShopMoment } from './milestones.ts';

const NEW: ShopMoment = { hasTalked: false, forging: 0, sales: 0, swords: 0, isShort: false };

it.each<[Partial<ShopMoment>, Partial<ShopMoment>, string[]]>([
  [{}, {}, []],
  [{}, { hasTalked: true, forging: 1 }, ['firstTalk', 'firstForge']],
  [{ hasTalked: true, forging: 1 }, { hasTalked: true, forging: 2 }, []],
  [{ swords: 1 }, { swords: 1, forging: 1 }, []],
  [{ swords: 1 }, { swords: 1, sales: 1, isShort: true }, ['firstSale', 'shortage']],
  [{}, { isShort: true }, []],
  [{ sales: 3, isShort: true }, { sales: 4, isShort: true }, ['shortage']],
])('from %j to %j the guide has to say %j', (before, now, notes) => {
  expect(milestonesBetween({ ...NEW, ...before }, { ...NEW, ...now })).toEqual(notes);
});
