import { describe, expect, it } from 'vitest';
import { MATERIAL_DATA } from '../../rules/database/index.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { IRON, OAK, openTestWorkshop } from '../test-workshop.ts';
import { parseCombinationSignature } from './combination-leads.ts';

const SILVER = 2;
const DAMASCUS = 8;
const EBONY = 12;
const pick = (MaterialID: number, Quantity: number, MinQuality?: number) => ({
  MaterialID,
  Quantity,
  MinQuality,
});

/** A store of 5 units, at quality 40 and 80, of each of the given materials. */
function stocked(ids: number[], ...rolls: number[]) {
  const workshop = openTestWorkshop(new ScriptedRng(...rolls));
  for (const id of ids) {
    workshop.materialManager.addMaterial(id, 2, 40);
    workshop.materialManager.addMaterial(id, 3, 80);
  }
  return workshop;
}

describe('choosing materials', () => {
  it.each([
    { picks: [], main: undefined, reason: '素材が選ばれていません' },
    { picks: [pick(IRON, 0)], main: undefined, reason: '素材が選ばれていません' },
    { picks: [pick(IRON, 3), pick(OAK, 3)], main: IRON, reason: '素材は合計5個まで選べます' },
    { picks: [pick(IRON, 1)], main: OAK, reason: 'メイン素材が投入素材に含まれていません' },
    {
      picks: [IRON, OAK, SILVER, EBONY].map((id) => pick(id, 1)),
      main: IRON,
      reason: 'サブ素材は最大2種類まで選べます',
    },
    { picks: [pick(IRON, 4, 80.9)], main: IRON, reason: '素材不足: 鉄鉱石（品質80以上）' },
    { picks: [pick(DAMASCUS, 1)], main: DAMASCUS, reason: '素材不足: ダマスカス鋼' },
    // Each line alone could be served.
    { picks: [pick(IRON, 2, 80), pick(IRON, 2, 80)], main: IRON, reason: '素材不足: 鉄鉱石（品質80以上）' },
  ])('$reason', ({ picks, main, reason }) => {
    const workshop = stocked([IRON, OAK, SILVER, EBONY]);
    const before = workshop.materialManager.getInventoryStacks();
    expect(workshop.startForgingFromMaterials(picks, [], main)).toBe(-1);
    expect(workshop.getLastError()).toBe(reason);
    expect(workshop.materialManager.getInventoryStacks()).toEqual(before);
    const isChoiceAllowed = reason.startsWith('素材不足');
    if (picks.some(({ Quantity }) => Quantity > 0)) {
      expect(workshop.previewCombination(picks, main)?.canCraft).toBe(isChoiceAllowed);
    }
  });

  it('takes nothing when the materials give no design', () => {
    const workshop = stocked([IRON]);
    workshop.materialManager.clearMaterialMaster();
    expect(workshop.startForgingFromMaterials([pick(IRON, 4)])).toBe(-1);
    expect(workshop.getLastError()).toBe('配合に失敗しました');
    expect(workshop.materialManager.getMaterialQuantity(IRON)).toBe(5);
  });
});

describe('finding a recipe', () => {
  it('foretells that something new will come, and learns it when the blade is forged', () => {
    const workshop = stocked([DAMASCUS, 7], 0, 99);
    // ストロングエッジ, a Rare one-handed sword.
    const picks = [pick(DAMASCUS, 2), pick(7, 1)];
    const preview = workshop.previewCombination(picks, DAMASCUS);
    expect(preview).toMatchObject({
      matched: true,
      isNewRecipe: true,
      recipeKnown: false,
      alreadyTried: null,
    });
    expect(preview).toMatchObject({ resultName: 'ストロングエッジ', materialCost: 11100, forgeDays: 3 });

    workshop.startForgingFromMaterials(picks, [], DAMASCUS);
    expect(workshop.getForgeJob(1)).toMatchObject({ Revealed: false, TotalDays: preview?.forgeDays });
    const [result] = workshop.tickForging(3);
    expect(workshop.isRecipeUnlocked(7)).toBe(true);
    expect(workshop.wasRecipeDiscoveredBy(result!.swordId)).toBe(true);
    expect(workshop.previewCombination(picks, DAMASCUS)).toMatchObject({
      recipeKnown: true,
      isNewRecipe: false,
      alreadyTried: { times: 1, bestQuality: result!.quality, name: 'ストロングエッジ', firstCraftedDay: 1 },
    });
  });

  it('makes the variation that was foretold where no recipe fits', () => {
    const workshop = stocked([IRON, SILVER], 0, 99, 0, 99);
    const picks = [pick(SILVER, 1), pick(IRON, 3)];
    const preview = workshop.previewCombination(picks, SILVER)!;
    expect(preview).toMatchObject({ matched: false, isVariation: true, mainMaterialName: '銀鉱石' });
    const swordId = workshop.craftFromMaterials(picks, [], SILVER);
    expect(workshop.craftingSystem.getSword(swordId)).toMatchObject({
      RecipeID: 0,
      SwordName: preview.resultName,
      BasePrice: preview.baseValue,
      Category: '両手剣',
      AppearanceKey: preview.appearanceKey,
    });
    workshop.materialManager.addMaterial(IRON, 3, 50);
    workshop.craftFromMaterials(picks, [], SILVER);
    expect(workshop.getDiscoveredCombinations()).toMatchObject([
      {
        signature: '1x3+2x1',
        name: preview.resultName,
        recipeId: 0,
        times: 2,
        ready: false,
        category: '両手剣',
      },
    ]);
    const [discovery] = workshop.getDiscoveredCombinations();
    expect(discovery!.materials.map(({ materialId }) => materialId)).toEqual([SILVER, IRON]);
    expect(workshop.previewCombination(picks, SILVER)?.alreadyTried?.name).toBe(preview.resultName);
    expect(workshop.previewCombination(picks, IRON)?.alreadyTried?.name).toBeUndefined();
  });

  it('promises more of better units', () => {
    const workshop = stocked([IRON, SILVER]);
    const valueFrom = (floor: number) =>
      workshop.previewCombination([pick(SILVER, 1), pick(IRON, 3, floor)])!.baseValue;
    expect(valueFrom(80)).toBeGreaterThan(valueFrom(0));
  });

  it('names the dearest material when none leads', () => {
    const workshop = stocked([]);
    expect(workshop.previewCombination([pick(IRON, 3), pick(SILVER, 1)])?.mainMaterialName).toBe('鉄鉱石');
    expect(workshop.previewCombination([pick(IRON, 2), pick(SILVER, 1)])?.mainMaterialName).toBe('銀鉱石');
  });
});

describe('leads', () => {
  /** Knows these materials well, and no others. */
  function knowing(...ids: number[]) {
    const workshop = openTestWorkshop();
    workshop.materialKnowledge.loadState({
      gated: true,
      known: ids,
      knowledge: ids.map((id) => [id, 50]),
    });
    return workshop;
  }

  it('come from materials that the smith knows well', () => {
    const leads = knowing(7, DAMASCUS).getCombinationLeads(200);
    const ids = leads.flatMap(({ materials }) => materials.map(({ materialId }) => materialId));
    expect(new Set(ids)).toEqual(new Set([7, DAMASCUS]));
  });

  it('show first what can be forged at once, and end when the recipe is learned', () => {
    const all = MATERIAL_DATA.Materials.map(({ MaterialID }) => MaterialID);
    const workshop = knowing(...all);
    const { recipeId, materials } = workshop.getCombinationLeads(200).at(-1)!;
    for (const { materialId, need } of materials) workshop.materialManager.addMaterial(materialId, need, 1);
    const leads = workshop.getCombinationLeads(200);
    const ready = leads.filter((lead) => lead.ready);
    expect(ready.map((lead) => lead.recipeId)).toContain(recipeId);
    expect(leads.slice(0, ready.length)).toEqual(ready);
    const hasLead = () => workshop.getCombinationLeads(200).some((lead) => lead.recipeId === recipeId);
    workshop.startForgingFromMaterials(materials.map(({ materialId, need }) => pick(materialId, need)));
    expect(hasLead()).toBe(true);
    workshop.recipeManager.unlockRecipe(recipeId);
    expect(hasLead()).toBe(false);
    expect([workshop.getCombinationLeads().length, workshop.getCombinationLeads(-1).length]).toEqual([6, 0]);
  });

  it('reach an epic blade only with one of its materials at hand', () => {
    // ヴァリアント: mithril and Damascus steel.
    const workshop = knowing(30, DAMASCUS);
    const hasLead = () => workshop.getCombinationLeads(200).some(({ recipeId }) => recipeId === 8);
    expect(hasLead()).toBe(false);
    workshop.materialManager.addMaterial(30, 1, 1);
    expect(hasLead()).toBe(true);
  });

  it('can be ordered as far as the market goes', () => {
    const workshop = openTestWorkshop();
    workshop.playerGold = 100000;
    workshop.materialManager.addMaterial(DAMASCUS, 1, 50);
    // ストロングエッジ: two Damascus steel and one steel.
    const order = workshop.orderShortfallForLead(7);
    expect(order).toMatchObject({ ok: true, ordered: 2, skipped: [], cost: 5900 });
    expect([workshop.getPlayerGold(), workshop.getMaterialOrderCount()]).toEqual([94100, 2]);
    // フレイムエッジ: a fire stone that only adventurers bring, and silver.
    expect(workshop.orderShortfallForLead(2)).toMatchObject({ ok: true, ordered: 1, skipped: ['火炎石'] });
    workshop.materialManager.addMaterial(SILVER, 1, 50);
    expect(workshop.orderShortfallForLead(2)).toMatchObject({ ok: false, ordered: 0, cost: 0 });
    workshop.playerGold = 0;
    expect(workshop.orderShortfallForLead(7).message).toBe('資金不足（5,900G 要る）');
  });
});

it('reads signatures back, and leaves out what makes no sense', () => {
  expect(parseCombinationSignature('3x1+?+7x2')).toEqual([
    { MaterialID: 3, Quantity: 1 },
    { MaterialID: 7, Quantity: 2 },
  ]);
  expect(parseCombinationSignature('')).toEqual([]);
});
