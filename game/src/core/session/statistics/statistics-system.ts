/*
 * Keeps the shop's sales figures and answers questions about them. Each recorded sale goes two
 * ways: into a history of limited length, and into running tallies by item, category and turn.
 * Totals, item, category and single-turn getters read the tallies, while questions about times of
 * day, months, years and spans of turns scan the history and so lose sales that were trimmed. The
 * whole ledger can be turned into a plain state for saving and rebuilt from it.
 */
import { turnToDate } from '../../rules/calendar.ts';
import type { CustomerId, RecipeId, Turn } from '../../rules/ids.ts';
import { intDiv, truncInt } from '../../rules/numbers.ts';
import { HistoryPacker } from '../../rules/packed-history.ts';
import { type PackedHistory, unpackRows } from '../../rules/packed-rows.ts';
import { describeAllSales, describeItemSales, describeTurnSales } from './sales-reports.ts';

export interface SalesHistoryEntry {
  RecordId: number;
  Day: Turn;
  Hour: number;
  /** 0 for a free combination. */
  ItemId: RecipeId;
  Quantity: number;
  /** Price and cost of one unit. */
  Price: number;
  Cost: number;
  CustomerId: CustomerId;
}

export interface ItemStats {
  ItemId: RecipeId;
  ItemName: string;
  Category: string;
  TotalSold: number;
  TotalRevenue: number;
  TotalCost: number;
  TotalProfit: number;
  /**
   * Kept with its fraction; getItemAveragePrice cuts it to a whole number.
   */
  AveragePrice: number;
  /** Units sold in the morning, at noon, in the evening and at night. */
  SalesByTimeOfDay: number[];
  /** Units by month, 1 to 12. */
  SalesByMonth: Map<number, number>;
}

/**
 * The month tally is stored as pairs because JSON would turn a Map into an empty object.
 */
type SavedItemStats = Omit<ItemStats, 'SalesByMonth'> & { SalesByMonth: [number, number][] };

export interface StatisticsState {
  itemStats: SavedItemStats[];
  /**
   * Written packed by toState, but loadState also accepts a plain list of sales.
   */
  salesHistory: PackedHistory | SalesHistoryEntry[];
  nextRecordId: number;
  totalRevenue: number;
  totalProfit: number;
  totalTransactions: number;
  dailyRevenue: [Turn, number][];
  dailyTransactions: [Turn, number][];
  categoryRevenue: [string, number][];
  categorySales: [string, number][];
  maxSalesHistoryCount: number;
}

export interface YearRevenue {
  year: number;
  revenue: number;
}

/**
 * The lowest limit that setMaxSalesHistoryCount will set.
 */
const MIN_HISTORY = 100;

/** The shop's sales ledger. The running tallies count every sale; the history keeps the newest ones. */
export class StatisticsSystem {
  private itemStats = new Map<RecipeId, ItemStats>();
  private salesHistory: SalesHistoryEntry[] = [];
  private readonly packedSales = new HistoryPacker<SalesHistoryEntry>('stay');
  private nextRecordId = 1;
  private totalRevenue = 0;
  private totalProfit = 0;
  private totalTransactions = 0;
  private dailyRevenue = new Map<Turn, number>();
  private dailyTransactions = new Map<Turn, number>();
  private categoryRevenue = new Map<string, number>();
  private categorySales = new Map<string, number>();
  private maxSalesHistoryCount = 10000;

  /**
   * Forgets all sales and registered items and restarts record numbers at 1. The history limit is
   * a setting, not a figure, and stays as it was.
   */
  initializeStatistics(): void {
    this.itemStats.clear();
    this.salesHistory = [];
    this.nextRecordId = 1;
    this.totalRevenue = 0;
    this.totalProfit = 0;
    this.totalTransactions = 0;
    this.dailyRevenue.clear();
    this.dailyTransactions.clear();
    this.categoryRevenue.clear();
    this.categorySales.clear();
  }

  /**
   * A lower limit takes effect at once: the oldest sales beyond it are dropped here, not at the
   * next sale.
   */
  setMaxSalesHistoryCount(count: number): void {
    this.maxSalesHistoryCount = Math.max(MIN_HISTORY, count);
    this.trimHistory();
  }

  private trimHistory(): void {
    const excess = this.salesHistory.length - this.maxSalesHistoryCount;
    // New sales are pushed at the end, so cutting from the front removes the oldest. The array is
    // changed in place, which keeps the list handed out by getSalesHistory current.
    if (excess > 0) this.salesHistory.splice(0, excess);
  }

  /**
   * Registering a known item again changes its name and category but keeps its counts. Revenue
   * already booked under the old category stays there; only later sales go to the new one.
   */
  registerItem(id: RecipeId, name: string, category: string): void {
    const known = this.itemStats.get(id);
    if (known) {
      known.ItemName = name;
      known.Category = category;
    } else this.itemStats.set(id, newItemStats(id, name, category));
  }

  /**
   * Removes only the item's own figures. Totals, category tallies and history keep its sales, and
   * a later sale would start the item afresh under a placeholder name.
   */
  unregisterItem(id: RecipeId): void {
    this.itemStats.delete(id);
  }

  /**
   * Price and cost are for one unit, and a call counts as one transaction whatever the quantity.
   * Two units at 1000 with a cost of 333 add 2000 to revenue, 1334 to profit, 2 to the units sold
   * and 1 to the transactions.
   */
  recordSale(
    itemId: RecipeId,
    quantity: number,
    price: number,
    cost: number,
    customerId: CustomerId,
    day: Turn,
    hour: number,
  ): void {
    this.salesHistory.push({
      RecordId: this.nextRecordId++,
      Day: day,
      Hour: hour,
      ItemId: itemId,
      Quantity: quantity,
      Price: price,
      Cost: cost,
      CustomerId: customerId,
    });
    this.trimHistory();

    const revenue = price * quantity;
    const profit = (price - cost) * quantity;
    // An unregistered item gets its entry here, before the tallies below need its category.
    const item = this.itemOrNew(itemId);
    item.TotalSold += quantity;
    item.TotalRevenue += revenue;
    item.TotalCost += cost * quantity;
    item.TotalProfit += profit;
    // The check covers a first sale with quantity 0, where the division would give NaN.
    item.AveragePrice = item.TotalSold === 0 ? 0 : item.TotalRevenue / item.TotalSold;
    // timeSlot returns 0 to 3 and new items start with four slots, so the index exists.
    item.SalesByTimeOfDay[timeSlot(hour)]! += quantity;
    addTo(item.SalesByMonth, turnToDate(day).month, quantity);

    this.totalRevenue += revenue;
    this.totalProfit += profit;
    this.totalTransactions += 1;
    addTo(this.dailyRevenue, day, revenue);
    addTo(this.dailyTransactions, day, 1);
    addTo(this.categoryRevenue, item.Category, revenue);
    addTo(this.categorySales, item.Category, quantity);
  }

  /**
   * Sales of unregistered items are kept, not refused: item 8 becomes 商品8 in the category Unknown.
   * Registering it later gives it its proper name without losing the counts.
   */
  private itemOrNew(id: RecipeId): ItemStats {
    if (!this.itemStats.has(id)) this.registerItem(id, `商品${id}`, 'Unknown');
    return this.itemStats.get(id)!;
  }

  // Totals.

  getTotalRevenue(): number {
    return this.totalRevenue;
  }

  getTotalProfit(): number {
    return this.totalProfit;
  }

  getTotalTransactions(): number {
    return this.totalTransactions;
  }

  getRegisteredItemCount(): number {
    return this.itemStats.size;
  }

  /**
   * Counts the sales still in the history, so it can be lower than getTotalTransactions.
   */
  getTotalRecordCount(): number {
    return this.salesHistory.length;
  }

  getAverageTransactionValue(): number {
    return this.totalTransactions === 0 ? 0 : intDiv(this.totalRevenue, this.totalTransactions);
  }

  getAverageProfitMargin(): number {
    return marginPercent(this.totalProfit, this.totalRevenue);
  }

  // One item. An item that was never registered counts as never sold.

  getItem(id: RecipeId): Readonly<ItemStats> | undefined {
    return this.itemStats.get(id);
  }

  getItemSoldCount(id: RecipeId): number {
    return this.itemStats.get(id)?.TotalSold ?? 0;
  }

  getItemRevenue(id: RecipeId): number {
    return this.itemStats.get(id)?.TotalRevenue ?? 0;
  }

  getItemProfit(id: RecipeId): number {
    return this.itemStats.get(id)?.TotalProfit ?? 0;
  }

  getItemProfitMargin(id: RecipeId): number {
    return marginPercent(this.getItemProfit(id), this.getItemRevenue(id));
  }

  getItemAveragePrice(id: RecipeId): number {
    return truncInt(this.itemStats.get(id)?.AveragePrice ?? 0);
  }

  getItemPeakMonth(id: RecipeId): number {
    // The Map holds months in the order of their first sale. Sorting them first lets the earliest
    // month of the year win a tie: with 5 units each in months 3 and 1, the answer is 1.
    const months = [...(this.itemStats.get(id)?.SalesByMonth ?? [])].sort(([a], [b]) => a - b);
    return firstLargest(months, ([, units]) => units)?.[0] ?? 1;
  }

  getItemPeakTimeOfDay(id: RecipeId): number {
    // An unknown item gets a single empty slot, so the answer is 0. On a tie, indexOf picks the
    // earlier slot.
    const slots = this.itemStats.get(id)?.SalesByTimeOfDay ?? [0];
    return slots.indexOf(Math.max(...slots));
  }

  /**
   * Gives -1 only when no items are held. If items are registered but none has sold, the first
   * registered one is returned.
   */
  getBestSellingItem(): RecipeId {
    return firstLargest(this.itemStats.values(), (item) => item.TotalSold)?.ItemId ?? -1;
  }

  getMostProfitableItem(): RecipeId {
    return firstLargest(this.itemStats.values(), (item) => item.TotalProfit)?.ItemId ?? -1;
  }

  /** `place` counts from 1. */
  getTopSellingItem(place: number): RecipeId {
    return this.itemAtPlace(place, (item) => item.TotalSold);
  }

  getTopProfitItem(place: number): RecipeId {
    return this.itemAtPlace(place, (item) => item.TotalProfit);
  }

  /**
   * Ranks a copy, largest first. The sort is stable, so equal items keep their order in the Map
   * and place 1 agrees with firstLargest. A place outside the ranking gives -1.
   */
  private itemAtPlace(place: number, measure: (item: ItemStats) => number): RecipeId {
    const ranked = [...this.itemStats.values()].sort((a, b) => measure(b) - measure(a));
    return ranked[place - 1]?.ItemId ?? -1;
  }

  // Categories.

  getCategoryRevenue(category: string): number {
    return this.categoryRevenue.get(category) ?? 0;
  }

  getCategorySales(category: string): number {
    return this.categorySales.get(category) ?? 0;
  }

  getTopCategory(): string {
    return firstLargest(this.categoryRevenue, ([, revenue]) => revenue)?.[0] ?? 'Unknown';
  }

  getCategoriesByRevenue(): string[] {
    return [...this.categoryRevenue].sort(([, a], [, b]) => b - a).map(([category]) => category);
  }

  // One turn.

  getDailyRevenue(day: Turn): number {
    return this.dailyRevenue.get(day) ?? 0;
  }

  getDailyTransactions(day: Turn): number {
    return this.dailyTransactions.get(day) ?? 0;
  }

  // The history: what was trimmed from it no longer counts here.

  /** The live list, oldest sale first. */
  getSalesHistory(): readonly Readonly<SalesHistoryEntry>[] {
    return this.salesHistory;
  }

  getRevenueByTimeOfDay(slot: number): number {
    return sum(this.salesHistory, (sale) => (timeSlot(sale.Hour) === slot ? revenueOf(sale) : 0));
  }

  /**
   * Adds up the same month of every year in the history: a sale on turn 1 and one on turn 26 both
   * count for January.
   */
  getRevenueByMonth(month: number): number {
    return sum(this.salesHistory, (sale) => (turnToDate(sale.Day).month === month ? revenueOf(sale) : 0));
  }

  /**
   * Sorted by year; a year without sales in the history is left out, not listed with 0.
   */
  getRevenueByYear(): YearRevenue[] {
    const years = new Map<number, number>();
    for (const sale of this.salesHistory) addTo(years, turnToDate(sale.Day).year, revenueOf(sale));
    return Array.from(years, ([year, revenue]) => ({ year, revenue })).sort((a, b) => a.year - b.year);
  }

  getRevenueBetween(from: Turn, to: Turn): number {
    return sum(this.salesBetween(from, to), revenueOf);
  }

  getProfitBetween(from: Turn, to: Turn): number {
    return sum(this.salesBetween(from, to), (sale) => (sale.Price - sale.Cost) * sale.Quantity);
  }

  getTransactionsBetween(from: Turn, to: Turn): number {
    return this.salesBetween(from, to).length;
  }

  /**
   * Both ends are included, so 1 to 24 covers a full first year.
   */
  private salesBetween(from: Turn, to: Turn): SalesHistoryEntry[] {
    return this.salesHistory.filter(({ Day }) => Day >= from && Day <= to);
  }

  // Reports in plain text.

  generateOverallReport(): string {
    return describeAllSales(this);
  }

  generateItemReport(itemId: RecipeId): string {
    return describeItemSales(this, itemId);
  }

  generateDailyReport(day: Turn): string {
    return describeTurnSales(this, day);
  }

  // Saving.

  toState(): StatisticsState {
    return {
      itemStats: Array.from(this.itemStats.values(), (item) => ({
        ...item,
        SalesByTimeOfDay: [...item.SalesByTimeOfDay],
        SalesByMonth: [...item.SalesByMonth],
      })),
      salesHistory: this.packedSales.pack(this.salesHistory, ({ RecordId }) => RecordId),
      nextRecordId: this.nextRecordId,
      totalRevenue: this.totalRevenue,
      totalProfit: this.totalProfit,
      totalTransactions: this.totalTransactions,
      dailyRevenue: [...this.dailyRevenue],
      dailyTransactions: [...this.dailyTransactions],
      categoryRevenue: [...this.categoryRevenue],
      categorySales: [...this.categorySales],
      maxSalesHistoryCount: this.maxSalesHistoryCount,
    };
  }

  /**
   * Replaces everything the ledger holds with copies from the state, so later sales leave the
   * given object unchanged.
   */
  loadState(state: Readonly<StatisticsState>): void {
    this.itemStats = new Map(
      state.itemStats.map((item) => [
        item.ItemId,
        {
          ...item,
          SalesByTimeOfDay: [...item.SalesByTimeOfDay],
          SalesByMonth: new Map(item.SalesByMonth),
        },
      ]),
    );
    this.salesHistory = unpackRows<SalesHistoryEntry>(state.salesHistory).map((sale) => ({ ...sale }));
    // Continues the saved numbering, so new sales do not reuse the ids of loaded ones.
    this.nextRecordId = state.nextRecordId;
    this.totalRevenue = state.totalRevenue;
    this.totalProfit = state.totalProfit;
    this.totalTransactions = state.totalTransactions;
    this.dailyRevenue = new Map(state.dailyRevenue);
    this.dailyTransactions = new Map(state.dailyTransactions);
    this.categoryRevenue = new Map(state.categoryRevenue);
    this.categorySales = new Map(state.categorySales);
    this.maxSalesHistoryCount = state.maxSalesHistoryCount;
  }
}

function newItemStats(id: RecipeId, name: string, category: string): ItemStats {
  return {
    ItemId: id,
    ItemName: name,
    Category: category,
    TotalSold: 0,
    TotalRevenue: 0,
    TotalCost: 0,
    TotalProfit: 0,
    AveragePrice: 0,
    SalesByTimeOfDay: [0, 0, 0, 0],
    SalesByMonth: new Map(),
  };
}

/**
 * Hours 6 to 11 are morning, 12 to 17 noon and 18 to 20 evening. All others are night, on both
 * sides of midnight: 21 and 5 give 3.
 */
function timeSlot(hour: number): 0 | 1 | 2 | 3 {
  if (hour >= 6 && hour <= 11) return 0;
  if (hour >= 12 && hour <= 17) return 1;
  return hour >= 18 && hour <= 20 ? 2 : 3;
}

/**
 * A whole percentage with the fraction dropped: a profit of 10735 on 11501 is 93.3 and gives 93.
 * No revenue gives 0 instead of a division by zero.
 */
function marginPercent(profit: number, revenue: number): number {
  return revenue === 0 ? 0 : truncInt((profit * 100) / revenue);
}

function revenueOf(sale: SalesHistoryEntry): number {
  return sale.Price * sale.Quantity;
}

function sum<T>(items: readonly T[], measure: (item: T) => number): number {
  return items.reduce((total, item) => total + measure(item), 0);
}

function addTo<K>(tally: Map<K, number>, key: K, amount: number): void {
  tally.set(key, (tally.get(key) ?? 0) + amount);
}

/**
 * Only a strictly larger value replaces the current one, so the first of equals wins. An empty
 * input gives undefined, which callers turn into their own fallback.
 */
function firstLargest<T>(items: Iterable<T>, measure: (item: T) => number): T | undefined {
  let largest: T | undefined;
  for (const item of items) if (largest === undefined || measure(item) > measure(largest)) largest = item;
  return largest;
}
