/*
 * Checks the draft, the terms and the refusals against a real session of a test shop instead of
 * mocks. Most cases go through open, which befriends one adventurer and reads the terms once, then
 * vary a single field and read them again.
 */
import { expect, it } from 'vitest';
import { befriend, openErrandShop } from '../../../core/world/errands/test-errand-shop.ts';
import {
  discoveryRefusal,
  firstDraft,
  type RequestDraft,
  readTerms,
  requestRefusal,
} from './request-terms.ts';

const IRON = 1;
const SILVER = 2;
const WOOD = 10;
const FRIEND = 3;

function open(changes: Partial<RequestDraft> = {}) {
  const { session } = openErrandShop();
  befriend(session, FRIEND);
  // The changes are spread last, so they override the defaults of firstDraft.
  const draft = { ...firstDraft(session, undefined), ...changes };
  return { session, draft, terms: readTerms(session, draft) };
}

it('begins with somebody the shop knows and the cheapest material, unless sent for another', () => {
  const { session, draft } = open();
  expect(draft).toMatchObject({ adventurerId: FRIEND, materialId: WOOD, quantity: 2, reward: null });
  expect(firstDraft(session, SILVER).materialId).toBe(SILVER);
  // The last material in the full list is not among the requestable ones, so the draft falls back
  // to the cheapest.
  const unknown = session.craft.materialManager.getAllMaterials().at(-1)!.MaterialID;
  expect(firstDraft(session, unknown).materialId).toBe(WOOD);
});

it('sends nobody out for more than a few units that cost lives', () => {
  const { session, draft } = open({ quantity: 20 });
  expect(readTerms(session, draft).quantity).toBe(20);
  const rare = session.craft.materialManager.getAllMaterials().find(({ Rarity }) => Rarity === 'Epic')!;
  const expedition = readTerms(session, { ...draft, materialId: rare.MaterialID });
  expect(expedition).toMatchObject({ quantity: 5, mostUnits: 5, guild: null });
  expect(expedition.expedition?.preview?.quantity).toBe(5);
  // Compares by identity: the risk must be the preview object itself, not an equal copy.
  expect(expedition.risk).toBe(expedition.expedition?.preview);
});

it('changes the reward by a tenth of what is fair, but never by less than a hundred', () => {
  const { session, draft, terms } = open();
  // Below 1000 a tenth would be less than 100, so this case exercises the lower bound of the step.
  expect(terms.fairReward).toBeLessThan(1000);
  expect(terms.rewardStep).toBe(100);
  const large = readTerms(session, { ...draft, materialId: SILVER, quantity: 20 });
  expect(large.rewardStep).toBe(Math.round(large.fairReward / 10));
  expect(large.rewardStep).toBeGreaterThan(100);
});

it('names the first thing that stands in the way of a request', () => {
  const { session, draft, terms } = open({ adventurerId: FRIEND });
  expect(requestRefusal(terms)).toBe('');
  expect(requestRefusal(readTerms(session, { ...draft, reward: 0 }))).toBe('この報酬では誰も受けない');
  expect(requestRefusal(readTerms(session, { ...draft, adventurerId: 4 }))).toBe('受けてもらえない');
  // The flag is overridden in the terms because this session already has a friend.
  expect(requestRefusal({ ...terms, isAnyoneKnown: false })).toBe('まだ誰とも面識がない');
  expect(requestRefusal(readTerms(session, { ...draft, onBoard: true }))).toBe('冒険者ギルドとまだ縁がない');
});

it('says of nobody in particular what may happen to whoever takes a paper from the board', () => {
  // Without a named adventurer permission is not asked for, so its reason stays empty.
  const { terms } = open({ onBoard: true });
  expect(terms).toMatchObject({ adventurer: null, risk: null, permission: { reason: '' } });
});

it('says why somebody does not look for unknown materials', () => {
  const { session } = open();
  expect(discoveryRefusal(session, FRIEND)).toBe('');
  expect(discoveryRefusal(session, 4)).toBe('信頼度が足りないようだ');
  // Acquaintance alone is not enough; an affinity of at least 15 is needed too, and this step
  // still falls short of it.
  befriend(session, 4, 10);
  expect(discoveryRefusal(session, 4)).toBe('信頼度が足りないようだ');
  // An ordinary commission already running with the friend is enough to block a discovery.
  session.postMaterialCommission(FRIEND, IRON, 1, 5000);
  expect(discoveryRefusal(session, FRIEND)).toBe('その相手には既に依頼中');
});
