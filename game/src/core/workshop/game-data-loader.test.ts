/*
 * Loads one small database into GameDataLoader and checks the look-ups, the copying and the error
 * reports. The loaded helper gives the tests a freshly filled loader, so a failed load in one
 * leaves the others alone.
 */
import { expect, it } from 'vitest';
import { type GameDataDocument, GameDataLoader } from './game-data-loader.ts';

const DATA: GameDataDocument = {
  SwordDatabase: { Skills: ['疾風', '剛地'], Qualities: ['良品'] },
  SwordRecipes: [
    { Material1: '鉄', Material2: '樫' },
    null,
    { Material1: '樫', Material2: ' ', Material3: '鉄' },
    { Material1: '鋼' },
  ],
  MaterialTypeMap: { 炎石: '炎' },
  MaterialBaseValues: { 炎石: '300G', 鉄: '?' },
  GenericSwordTable: [
    { Type: '炎', MinValue: '', MaxValue: '6000' },
    { Type: '炎', MinValue: '6000', MaxValue: '-1' },
  ].map((row) => ({ ...row, Name: '', ErosionLevel: '', UniqueSkill: '', Value: '' })),
};

function loaded(): GameDataLoader {
  const loader = new GameDataLoader();
  expect(loader.loadAllFromJson(DATA)).toBe(true);
  return loader;
}

it('looks materials, recipes and names up', () => {
  const loader = loaded();
  expect([loader.getMaterialType(' 炎石 '), loader.getMaterialType('')]).toEqual(['炎', '']);
  expect([loader.getMaterialBaseValue('炎石'), loader.getMaterialBaseValue('鉄')]).toEqual([300, 0]);
  // Rows 0 and 2 give the same key, because a blank slot is dropped and order is ignored; the
  // earlier row wins. A lone blank yields an empty key, which is never indexed.
  expect(['鉄, 樫', '鋼', '鉄', ' '].map((names) => loader.findRecipeByMaterials(names))).toEqual([
    0, 3, -1, -1,
  ]);
  // 6000 ends the first band and starts the second, so the first match wins. A maximum of -1
  // leaves the second band open for 99999.
  expect([100, 6000, 99999].map((value) => loader.findGenericSwordIndex('炎', value))).toEqual([0, 0, 1]);
  expect(loader.getDBArrayCount('魔剣DB配列_スキル')).toBe(2);
  // The null row counts too.
  expect(loader.getDBArrayCount('魔剣DB配列_必要素材3')).toBe(4);
});

it('shares nothing with the data it was given', () => {
  expect(loaded().getSwordDatabase()).toEqual(DATA.SwordDatabase);
  expect(loaded().getSwordDatabase()).not.toBe(DATA.SwordDatabase);
});

it('says why a load failed, and keeps what the failure did not touch', () => {
  const loader = loaded();
  expect(loader.loadAllFromJson('null')).toBe(false);
  expect(loader.getLastError()).toBe('JSONのパースに失敗しました（nullが返りました）');
  expect(loader.loadAllFromJson('{')).toBe(false);
  expect(loader.getLastError()).toMatch(/^JSON読み込みエラー: ./);
  expect(loader.isLoaded()).toBe(false);
  expect(loader.getMaterialType('炎石')).toBe('炎');
});
