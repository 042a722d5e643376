/*
 * Runs expeditions through a whole game session and checks obstacles, prices, timing, outcomes and
 * the wear on blades and grounds. The numbers given as deaths are the dice in the order they are
 * thrown: first the one for death, then, for a survivor, the one for the search. A throw hits when
 * it is below the chance, so 0 stands for a hit and 99 for a miss. Tests post a run, pass turns
 * and then call tickExpeditions themselves to settle it.
 */
import { describe, expect, test } from 'vitest';
import { addSword, befriend, openErrandShop, passTurns, unitsOf } from '../test-errand-shop.ts';

const RIA = 30;
const IRON = 1;

describe('expeditions', () => {
  function withRareMaterial(deaths: number[] = []) {
    const shop = openErrandShop({ deaths });
    befriend(shop.session, RIA);
    // Picks an Epic material whose ground is open and needs one companion, so the prices below are
    // not multiplied by a larger party.
    const material = shop.session.getExpeditionMaterials().find(({ materialId, rarity }) => {
      const [option] = shop.session.getMaterialGroundOptions(materialId);
      return rarity === 'Epic' && option?.open && option.companions === 1;
    })!;
    return { ...shop, materialId: material.materialId };
  }

  test('tell what speaks against them, the first thing first', () => {
    const { session, materialId } = withRareMaterial();
    const message = (adventurer: number, material: number, reward?: number, prepared = false) =>
      session.previewExpedition(adventurer, material, 1, reward, prepared)?.message;
    expect(message(RIA, materialId)).toBe('');
    expect(message(RIA, materialId, 0)).toBe('命を賭す用を無報酬では受けない');
    expect(message(RIA, materialId, Number.NaN)).toBe('命を賭す用を無報酬では受けない');
    // Two obstacles hold here, no reward and no preparation rank; the missing rank is reported
    // because it is checked first.
    expect(message(RIA, materialId, 0, true)).toBe('追加支度には研鑽の「遠征の備え」が必要。');
    expect(message(RIA, IRON)).toBe('この素材は遠征の対象ではない（通常の依頼で足りる）');
    session.craft.adjustPlayerGold(-990000);
    expect(message(RIA, materialId)).toBe('支度金が足りない（25,000G 必要）');
    // A refused run gives -1, while an unknown material gives no preview at all, which is why the
    // next check expects null.
    expect(session.postMaterialExpedition(RIA, materialId)).toBe(-1);
    expect(session.previewExpedition(RIA, 99999)).toBeNull();
  });

  test('scale with the units asked for, up to five', () => {
    const { session, materialId } = withRareMaterial();
    const units = [0, 1, 3, 9].map((quantity) => session.previewExpedition(RIA, materialId, quantity)!);
    expect(units.map(({ quantity }) => quantity)).toEqual([1, 1, 3, 5]);
    // Each unit after the first adds 60 % of the base price: 3 units cost 25,000 × 2.2 = 55,000
    // and 5 cost 25,000 × 3.4 = 85,000. Asking for 9 is priced as 5.
    expect(units.map(({ outfitCost }) => outfitCost)).toEqual([25000, 25000, 55000, 85000]);
  });

  test('cost the outfit at once, and the reward only when they come back with the material', () => {
    // 99 misses the death chance and 0 hits the search, so she lives and finds the material.
    const { session, materialId, deaths } = withRareMaterial([99, 0]);
    const preview = session.previewExpedition(RIA, materialId, 2)!;
    const purse = session.getGold();
    expect(session.postMaterialExpedition(RIA, materialId, 2)).toBe(1);
    const gold = session.getGold();
    expect(gold).toBe(purse - preview.outfitCost);
    // One turn short of the return nothing may be settled; the next turn is the first on which the
    // run is due.
    passTurns(session, preview.days - 1);
    expect(session.tickExpeditions().outcomes).toEqual([]);
    passTurns(session, 1);
    const [outcome] = session.tickExpeditions().outcomes;
    expect(outcome).toMatchObject({ succeeded: true, rewardPaid: preview.reward, quantity: 2 });
    expect(session.getGold()).toBe(gold - preview.reward);
    expect(unitsOf(session, materialId)).toBe(2);
    expect(session.craft.questSystem.getAdventurer(RIA)?.Status).toBe('Available');
    expect(deaths.left).toBe(0);
  });

  // Both survivors' endings must reset the status and leave no run in the book, or the second
  // preview would name an obstacle.
  test.each([
    ['the material', 0],
    ['nothing', 99],
  ])('that brought %s leave the adventurer free for the next one', (_, search) => {
    const { session, materialId } = withRareMaterial([99, search]);
    session.postMaterialExpedition(RIA, materialId);
    passTurns(session, 30);
    session.tickExpeditions();
    expect(session.previewExpedition(RIA, materialId)?.message).toBe('');
  });

  test('may end in death, with one throw of the dice', () => {
    // A single throw is enough, since a death returns before the search is rolled.
    const { session, materialId, deaths } = withRareMaterial([0]);
    session.postMaterialExpedition(RIA, materialId);
    passTurns(session, 30);
    const turn = session.tickExpeditions();
    expect(turn.outcomes).toMatchObject([{ died: true, rewardPaid: 0 }]);
    expect(turn.reincarnations).toHaveLength(1);
    expect(deaths.left).toBe(0);
  });
});

test('hot ash dulls the blade that was taken there, whatever is found', () => {
  // She survives and finds nothing, yet the blade is worn, because the wear is applied before the
  // result of the search is looked at.
  const { session } = openErrandShop({ deaths: [99, 99] });
  befriend(session, RIA);
  const sword = addSword(session);
  session.craft.equipSwordToAdventurer(RIA, sword);
  const fromTheAsh = session
    .getExpeditionMaterials()
    .find(({ materialId }) => session.getMaterialGround(materialId)?.id === 'ashterrace')!;
  session.postMaterialExpedition(RIA, fromTheAsh.materialId);
  passTurns(session, 30);
  expect(session.tickExpeditions().outcomes).toMatchObject([{ died: false, succeeded: false }]);
  expect(session.craft.craftingSystem.getSword(sword)?.Quality).toBe(74);
});

test('a ground recovers with time, but the next run brings the old wear back', () => {
  const { session } = openErrandShop();
  for (let run = 0; run < 3; run++) session.noteGroundWorked('giant_bones');
  expect(session.getGroundYield('giant_bones')).toBeCloseTo(0.4);
  passTurns(session, 40);
  expect(session.getGroundYield('giant_bones')).toBeCloseTo(0.8);
  // Three runs leave 0.4 and 40 turns raise it to 0.8, but one more run drops it to 0.25, lower
  // than before the rest. Recovery therefore does not wipe out the earlier runs.
  session.noteGroundWorked('giant_bones');
  expect(session.getGroundYield('giant_bones')).toBe(0.25);
});
