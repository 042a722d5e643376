/*
 * Pins the balance formulas to known numbers under the default tables, so that a change to a table
 * or a formula fails a named row. Each row pairs computed results with expected ones, and one
 * shared test body compares them. The results are worked out while the table is being built,
 * before a test runs, so a formula that throws there stops the whole file and not just its row.
 * Inputs cluster around thresholds and beyond both ends of a range, where clamping and early
 * returns decide. A last test checks that tuned copies and the shared defaults stay apart.
 */
import { expect, test } from 'vitest';
import { mergeBalance } from './balance-table.ts';
import {
  DEFAULT_PURSE_BALANCE,
  DEFAULT_TRAFFIC,
  expectedCustomersPerDay,
  purseForWealth,
  veteranPurseFor,
  wtpHalfWidthForEye,
} from './counter.ts';
import { guildBoardTierFor, reachableAdventurerFame } from './errands.ts';
import { chilledRivalStanding, rivalFactionOf } from './factions.ts';
import {
  categoryForUnitCount,
  combinationValueFactor,
  rarityDowngradeChance,
  rarityPricePremium,
  rarityUpgradeChance,
  shiftRarity,
} from './forging.ts';
import {
  appraisalXpPerTalk,
  estimateWidthForTier,
  knowledgeTier,
  lifespanBand,
  natureReadTier,
  provenanceVisibility,
  roughBand,
} from './insight.ts';
import {
  marketUnlockedRarityIndex,
  materialSalePrice,
  merchantRankFor,
  merchantRankHint,
  turnsPerSupplyArrival,
} from './market.ts';
import {
  concurrentForgesForLevel,
  forgeConditionQualityPenalty,
  forgeRepairCost,
  forgeWearForJob,
  masterForgeCost,
  masterForgeQualityBonus,
  salesLevy,
  swordMaterialCapacityForLevel,
} from './workshop.ts';

/** A change of balance shows here, line by line. */
test.each<[name: string, results: unknown[], expected: unknown[]]>([
  [
    'customers a turn by fame',
    [-5, 0, 50, 100, 200, 400, 900].map((fame) => Number(expectedCustomersPerDay(fame, 0).toFixed(3))),
    [0.45, 0.45, 1.138, 1.568, 2.266, 3.4, 3.4],
  ],
  ['infamy counts half', [expectedCustomersPerDay(0, 100)], [expectedCustomersPerDay(50, 0)]],
  [
    'no fame needed',
    [expectedCustomersPerDay(0, 0, mergeBalance(DEFAULT_TRAFFIC, { fameForMax: 0 }))],
    [3.4],
  ],
  [
    'readout width by eye',
    [0, 1, 2.9, 5, 9].map((eye) => wtpHalfWidthForEye(eye)),
    [0.22, 0.22, 0.16, 0.03, 0.03],
  ],
  [
    'purse by means',
    [-9, 0, 50, 100, 120].map((means) => purseForWealth(means)),
    [1800, 1800, 99345, 450000, 450000],
  ],
  [
    'purse of the rich by level',
    [15, 20, 25, 40].map((level) => veteranPurseFor(100, level)),
    [450000, 2587500, 9000000, 9000000],
  ],
  [
    'sales levy',
    [-5, 10000, 15000, 15001, 95000, 900000].map((price) => salesLevy(price)),
    [0, 1200, 1800, 1800, 24700, 450000],
  ],
  ['master forge cost', [0, 1, 2, 10].map((level) => masterForgeCost(level)), [500000, 1100000, 2420000, 0]],
  ['master forge quality', [0, 3, 12].map((level) => masterForgeQualityBonus(level)), [0, 9, 30]],
  ['forges', [0, 1, 2.5, 3, 6].map(concurrentForgesForLevel), [2, 2, 2, 6, 12]],
  ['swords in one forging', [-1, 4.9, 5, 6, 9].map(swordMaterialCapacityForLevel), [1, 1, 2, 3, 3]],
  ['forge wear', [1, -3].map((difficulty) => forgeWearForJob(difficulty)), [2.2, 1]],
  [
    'worn forge',
    [-5, 0, 10, 22.5, 30, 44, 45].map((condition) => forgeConditionQualityPenalty(condition)),
    [-20, -20, -16, -10, -7, 0, 0],
  ],
  ['forge repair', [forgeRepairCost(10, 2), forgeRepairCost(-1, 2)], [2000, 0]],
  [
    'rarity premium',
    [
      rarityPricePremium('Rare', 200),
      rarityPricePremium('Legendary', 85),
      rarityPricePremium('Legendary', 200),
    ],
    [1, 1, 1.3],
  ],
  [
    'rarity shift',
    [
      shiftRarity('Uncommon', 1),
      shiftRarity('Legendary', 1),
      shiftRarity('Common', -1),
      shiftRarity('Rare', 1),
    ],
    ['Uncommon', 'Legendary', 'Common', 'Epic'],
  ],
  [
    'rarity rises',
    [
      rarityUpgradeChance(81, 100),
      rarityUpgradeChance(82, 0),
      rarityUpgradeChance(90, 40),
      rarityUpgradeChance(100, 100),
      rarityUpgradeChance(106, 100),
    ],
    [0, 6, 22, 43, 50],
  ],
  ['rarity falls', [31, 30, 10, 1].map((quality) => rarityDowngradeChance(quality)), [0, 8, 28, 37]],
  [
    'combination value',
    [0, 50, 100, 130].map((quality) => combinationValueFactor(quality)),
    [0.8, 1.2, 2.4, 2.4],
  ],
  [
    'category by units',
    [0, 2, 3, 4.9, 7].map(categoryForUnitCount),
    ['短剣', '短剣', '片手剣', '両手剣', '大剣'],
  ],
  ['investment', [0, 1, 2].map((level) => marketUnlockedRarityIndex(level)), [-1, 1, 1]],
  ['supply interval', [-3, 7, 8, 32, 100].map((known) => turnsPerSupplyArrival(known)), [2, 2, 3, 6, 6]],
  [
    'merchant rank',
    [merchantRankFor(20, 0), merchantRankFor(70, 24), merchantRankFor(0, 25), merchantRankFor(70, 25)],
    [1, 1, 1, 2],
  ],
  [
    'merchant hint names the next step',
    [merchantRankHint(2, 0, 0).slice(-15), merchantRankHint(2, 70, 25)],
    ['（名声20 または 取引5件）'.slice(-15), ''],
  ],
  ['material sale', [materialSalePrice(100, 50, 1), materialSalePrice(1, 1, 1)], [65, 0]],
  ['eye experience', [0, 1, 2, 4, 5].map((talks) => appraisalXpPerTalk(talks)), [25, 25, 12, 12, 5]],
  [
    'traits by eye',
    [
      natureReadTier(0, 'ambition'),
      natureReadTier(1.9, 'ambition'),
      natureReadTier(2, 'ambition'),
      natureReadTier(4, 'lifespan'),
    ],
    ['hidden', 'rough', 'exact', 'rough'],
  ],
  [
    'a sword’s past by eye',
    [provenanceVisibility(3.5)],
    [{ count: true, outcome: true, name: true, date: false, detail: false }],
  ],
  ['bands', [33, 34, 67].map((value) => roughBand(value)), ['low', 'mid', 'high']],
  ['bands of life', [59, 60, 120].map((turns) => lifespanBand(turns)), ['low', 'mid', 'high']],
  ['knowledge tiers', [19, 20, 50, 80].map((points) => knowledgeTier(points)), [0, 1, 2, 3]],
  ['estimates', [0, 1, 2, 3].map((tier) => estimateWidthForTier(tier)), [0.6, 0.35, 0.15, 0]],
  [
    'guild board',
    [0, 0.5, 1, 10, 60].map((standing) => guildBoardTierFor(standing)?.label),
    [undefined, undefined, '一見', '常連', '常設'],
  ],
  ['reach of fame', [-4, 29, 30, 500].map(reachableAdventurerFame), [20, 20, 34, 100]],
  ['rivals', ['魔導院', '王国軍', '冒険者ギルド'].map(rivalFactionOf), ['王国軍', '魔導院', '']],
  [
    'cooled rivals',
    [
      chilledRivalStanding(50, 70, 40),
      chilledRivalStanding(70, 74, 40),
      chilledRivalStanding(30, 55, 40),
      chilledRivalStanding(60, 100, 26),
    ],
    [37, 39, 40, 25],
  ],
])('%s', (_name, results, expected) => {
  // Compares whole arrays by position and length, so an undefined entry, as in the guild board
  // row, has to stand in its place. Numbers must match exactly, which is why the customer row
  // rounds to three decimals first. For example, an upgrade at quality 90 with skill 40 gives 6 +
  // 8 * 1.2 + 40 * 0.15 = 21.6, rounded to 22; at quality 81 the threshold of 82 returns 0 before
  // skill 100 can count. Formulas with an optional balance, such as rarityDowngradeChance, need
  // the arrow function in their row, because a bare map would pass the index as the balance.
  expect(results).toEqual(expected);
});

// The default tables are the default arguments of the formulas, so a write that reached one would
// change the results of every later call that passes no table of its own.
test('tuning a table leaves the shared defaults alone', () => {
  // Names a single field; the others have to come from the default table.
  const tuned = mergeBalance(DEFAULT_PURSE_BALANCE, { purseAtZero: 5 });
  // In order: the override took effect, a field left out kept its default, and the default itself
  // still holds 1800 after the merge.
  expect([tuned.purseAtZero, tuned.purseAtFull, DEFAULT_PURSE_BALANCE.purseAtZero]).toEqual([
    5, 450000, 1800,
  ]);
  // Aims at a nested table, since freezing only the outer object would let this write through.
  // Object.assign throws on a frozen target whether the key exists already or would be new. The
  // arrow function lets expect make the call and catch the error.
  expect(() => Object.assign(DEFAULT_PURSE_BALANCE.meansByAffiliation, { 教会: 99 })).toThrow();
});
