/*
 * Turns the figures of a StatisticsSystem into plain Japanese text, for the whole shop, one item
 * or one turn. The functions only read the ledger through its getters and return lines joined by
 * newlines. StatisticsSystem calls them from its own report methods, passing itself.
 */
import type { RecipeId, Turn } from '../../rules/ids.ts';
import { formatInt, intDiv } from '../../rules/numbers.ts';
import type { StatisticsSystem } from './statistics-system.ts';

const TOP_ITEMS = 3;

export function describeAllSales(ledger: StatisticsSystem): string {
  const lines = [
    '===',
    '         売上統計レポート',
    '===',
    '',
    '【全体統計】',
    `総売上: ${formatInt(ledger.getTotalRevenue())}G`,
    `総利益: ${formatInt(ledger.getTotalProfit())}G`,
    `取引数: ${ledger.getTotalTransactions()}件`,
    `平均客単価: ${formatInt(ledger.getAverageTransactionValue())}G`,
    `平均利益率: ${ledger.getAverageProfitMargin()}%`,
    '',
  ];
  // Capping the places at the number of registered items keeps the lookup below from missing: with
  // two items only places 1 and 2 are asked for. A registered item without sales can still take a
  // place.
  const places = Math.min(TOP_ITEMS, ledger.getRegisteredItemCount());
  if (places > 0) lines.push('【人気商品TOP3】');
  for (let place = 1; place <= places; place++) {
    const item = ledger.getItem(ledger.getTopSellingItem(place))!;
    lines.push(
      `  ${place}位: ${item.ItemName}`,
      `       販売数 ${item.TotalSold}個 / 売上 ${formatInt(item.TotalRevenue)}G`,
    );
  }
  const categories = ledger.getCategoriesByRevenue();
  if (categories.length > 0) lines.push('【カテゴリ別売上】');
  for (const category of categories) {
    const revenue = formatInt(ledger.getCategoryRevenue(category));
    lines.push(`  ${category}: ${revenue}G (${ledger.getCategorySales(category)}個)`);
  }
  return [...lines, '==='].join('\n');
}

export function describeItemSales(ledger: StatisticsSystem, itemId: RecipeId): string {
  const item = ledger.getItem(itemId);
  // Only an unknown item ends here. One that is registered but unsold gets a full report, with a
  // margin of 0% and month 1 as its peak.
  if (!item) return '商品データが見つかりません';
  return [
    '===',
    `  ${item.ItemName} - 詳細レポート`,
    '===',
    '【基本情報】',
    `商品ID: ${itemId}`,
    `カテゴリ: ${item.Category}`,
    '【販売実績】',
    `総販売数: ${item.TotalSold}個`,
    `総売上: ${formatInt(item.TotalRevenue)}G`,
    `総利益: ${formatInt(item.TotalProfit)}G`,
    `利益率: ${ledger.getItemProfitMargin(itemId)}%`,
    `平均価格: ${formatInt(item.AveragePrice)}G`,
    '【販売傾向】',
    `最も売れる月: ${ledger.getItemPeakMonth(itemId)}月`,
    '===',
  ].join('\n');
}

export function describeTurnSales(ledger: StatisticsSystem, day: Turn): string {
  const title = `=== Day ${day} 営業レポート ===`;
  const count = ledger.getDailyTransactions(day);
  // Returning early also keeps the average below from dividing by zero.
  if (count === 0) return `${title}\n営業記録なし`;
  const revenue = ledger.getDailyRevenue(day);
  return [
    title,
    `売上: ${formatInt(revenue)}G`,
    `取引数: ${count}件`,
    `平均客単価: ${formatInt(intDiv(revenue, count))}G`,
  ].join('\n');
}
