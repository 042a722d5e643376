import type { SwordId } from '../../../../core/rules/ids.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';

/** A sword that could be sold to the customer. */
export interface StockSword {
  sword: Sword;
  price: number;
  isDisplayed: boolean;
}

export type StockTab = 'all' | 'display' | 'stock';
export type PriceOrder = 'stock' | 'asc' | 'desc';

export interface StockFilter {
  tab: StockTab;
  /** Empty for all. */
  category: string;
  order: PriceOrder;
}

export const ALL_STOCK: StockFilter = { tab: 'all', category: '', order: 'stock' };

const byDisplay = (a: StockSword, b: StockSword): number => Number(a.isDisplayed) - Number(b.isDisplayed);

/** What hangs in the shop stands behind the rest: it is sold at its tag, and seldom by the smith's own choice. */
export const inBaseOrder = (stock: readonly StockSword[]): StockSword[] => stock.toSorted(byDisplay);

export const isInTab = ({ isDisplayed }: StockSword, tab: StockTab): boolean =>
  tab === 'all' || isDisplayed === (tab === 'display');

/** From the base order. The swords in `kept` stay in sight whatever their category. */
export function filterStock(
  stock: readonly StockSword[],
  { tab, category, order }: StockFilter,
  kept: readonly SwordId[] = [],
): StockSword[] {
  const shown = stock.filter(
    (one) =>
      isInTab(one, tab) && (!category || one.sword.Category === category || kept.includes(one.sword.SwordID)),
  );
  if (order === 'stock') return shown;
  const direction = order === 'asc' ? 1 : -1;
  return shown.toSorted((a, b) => direction * (a.price - b.price) || byDisplay(a, b));
}

/** The selection after a change of tab: it stays where it still belongs, or where nothing could take its place. */
export function selectInTab(
  stock: readonly StockSword[],
  { tab, category }: StockFilter,
  selected: SwordId | null,
): SwordId | null {
  const current = stock.find(({ sword }) => sword.SwordID === selected);
  if (current && isInTab(current, tab)) return selected;
  const first = filterStock(stock, { tab, category, order: 'stock' })[0];
  return first?.sword.SwordID ?? selected;
}
