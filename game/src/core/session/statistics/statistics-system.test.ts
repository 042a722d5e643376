/*
 * Checks the sales ledger through its public methods: tallies, answers when empty, trimming of the
 * history, saving and loading, and the text report. Most tests share one small ledger of three
 * sales, and their expected numbers follow from its prices, days and hours.
 */
import { expect, test } from 'vitest';
import { StatisticsSystem } from './statistics-system.ts';

const DAGGER = 3;
const UNNAMED = 8;

/**
 * Day 26 falls in January of year 2, as a year has 24 turns. The hours 21 and 5 both count as
 * night, and the last item is sold without being registered.
 */
function openLedger(): StatisticsSystem {
  const ledger = new StatisticsSystem();
  ledger.registerItem(DAGGER, '鉄の短剣', '短剣');
  ledger.recordSale(DAGGER, 1, 1000, 333, 5, 1, 9);
  ledger.recordSale(DAGGER, 1, 1501, 333, 6, 2, 21);
  ledger.recordSale(UNNAMED, 1, 9000, 100, 5, 26, 5);
  return ledger;
}

// Fractions are dropped: the daggers average 2501 / 2 = 1250.5, shown as 1250, and their margin is
// 1835 / 2501, shown as 73. Night revenue is 1501 + 9000 = 10501.
test('sales are counted for items, categories, months and times of day', () => {
  const ledger = openLedger();
  expect({
    revenue: ledger.getTotalRevenue(),
    profit: ledger.getTotalProfit(),
    average: ledger.getAverageTransactionValue(),
    margin: ledger.getAverageProfitMargin(),
    daggers: [
      ledger.getItemSoldCount(DAGGER),
      ledger.getItemAveragePrice(DAGGER),
      ledger.getItemPeakMonth(DAGGER),
    ],
    daggerMargin: ledger.getItemProfitMargin(DAGGER),
    unnamed: [ledger.getItem(UNNAMED)?.ItemName, ledger.getItem(UNNAMED)?.Category],
    night: ledger.getRevenueByTimeOfDay(3),
    january: ledger.getRevenueByMonth(1),
    years: ledger.getRevenueByYear(),
    firstYear: [
      ledger.getRevenueBetween(1, 24),
      ledger.getProfitBetween(1, 24),
      ledger.getTransactionsBetween(1, 24),
    ],
    best: [ledger.getBestSellingItem(), ledger.getMostProfitableItem(), ledger.getTopProfitItem(2)],
    topCategory: ledger.getTopCategory(),
  }).toEqual({
    revenue: 11501,
    profit: 10735,
    average: 3833,
    margin: 93,
    daggers: [2, 1250, 1],
    daggerMargin: 73,
    unnamed: ['商品8', 'Unknown'],
    night: 10501,
    january: 11501,
    years: [
      { year: 1, revenue: 2501 },
      { year: 2, revenue: 9000 },
    ],
    firstYear: [2501, 1835, 2],
    best: [DAGGER, UNNAMED, DAGGER],
    topCategory: 'Unknown',
  });
});

test('an empty ledger answers every question', () => {
  const ledger = new StatisticsSystem();
  expect([
    ledger.getAverageTransactionValue(),
    ledger.getAverageProfitMargin(),
    ledger.getBestSellingItem(),
    ledger.getTopSellingItem(1),
    ledger.getTopCategory(),
    ledger.getItemPeakMonth(1),
    ledger.getItemPeakTimeOfDay(1),
    ledger.generateItemReport(1),
    ledger.generateDailyReport(4),
  ]).toEqual([
    0,
    0,
    -1,
    -1,
    'Unknown',
    1,
    0,
    '商品データが見つかりません',
    '=== Day 4 営業レポート ===\n営業記録なし',
  ]);
});

// The requested limit of 1 is raised to 100, so the 101st sale pushes out record 1 and record 2
// becomes the oldest.
test('the history forgets the oldest sales, the totals do not', () => {
  const ledger = new StatisticsSystem();
  ledger.setMaxSalesHistoryCount(1);
  for (let day = 1; day <= 101; day++) ledger.recordSale(1, 1, 10, 4, 1, day, 9);
  expect([ledger.getTotalRecordCount(), ledger.getSalesHistory()[0]?.RecordId]).toEqual([100, 2]);
  expect([ledger.getTotalTransactions(), ledger.getTotalRevenue()]).toEqual([101, 1010]);
});

test('a loaded ledger is the same, also from plain rows', () => {
  const ledger = openLedger();
  const state = JSON.parse(JSON.stringify(ledger.toState()));
  const loaded = new StatisticsSystem();
  loaded.loadState(state);
  expect(loaded.toState()).toEqual(state);
  // The history may also come as an unpacked list of sales; saving it again must give the same
  // text, down to the order of keys.
  loaded.loadState({ ...state, salesHistory: ledger.getSalesHistory().map((sale) => ({ ...sale })) });
  expect(JSON.stringify(loaded.toState())).toBe(JSON.stringify(state));
  // Three sales were loaded, so the next one must continue the numbering with 4.
  loaded.recordSale(DAGGER, 1, 1, 1, 5, 27, 9);
  expect(loaded.getSalesHistory().at(-1)?.RecordId).toBe(4);
});

// Items rank by units sold but categories by revenue, which is why the dagger leads one list and
// Unknown the other.
test('the report names the best sellers', () => {
  expect(openLedger().generateOverallReport()).toBe(
    [
      '===',
      '         売上統計レポート',
      '===',
      '',
      '【全体統計】',
      '総売上: 11,501G',
      '総利益: 10,735G',
      '取引数: 3件',
      '平均客単価: 3,833G',
      '平均利益率: 93%',
      '',
      '【人気商品TOP3】',
      '  1位: 鉄の短剣',
      '       販売数 2個 / 売上 2,501G',
      '  2位: 商品8',
      '       販売数 1個 / 売上 9,000G',
      '【カテゴリ別売上】',
      '  Unknown: 9,000G (1個)',
      '  短剣: 2,501G (2個)',
      '===',
    ].join('\n'),
  );
});
