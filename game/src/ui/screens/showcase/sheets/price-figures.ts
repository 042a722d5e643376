/** Above this share of the market value a price tag keeps buyers away. */
const HIGH_PERCENT = 130;

export interface PriceFigures {
  /** Nothing while the typed text is no price. */
  typed: number | null;
  /** The typed price, else the one on the tag. */
  price: number;
  percentOfMarket: number;
  isHigh: boolean;
  /** Nothing when nobody wrote down what the sword cost. */
  profit: number | null;
}

export const isPrice = (value: number): boolean => Number.isSafeInteger(value) && value >= 1;

export function priceFigures(
  text: string,
  currentPrice: number,
  marketValue: number,
  materialCost: number | null,
): PriceFigures {
  const value = text.trim() === '' ? Number.NaN : Number(text);
  const typed = isPrice(value) ? value : null;
  const price = typed ?? currentPrice;
  const percentOfMarket = marketValue > 0 ? Math.round((price / marketValue) * 100) : 0;
  return {
    typed,
    price,
    percentOfMarket,
    isHigh: percentOfMarket > HIGH_PERCENT,
    profit: materialCost === null ? null : price - materialCost,
  };
}

export const changePrice = (price: number, factor: number): number => Math.max(1, Math.round(price * factor));
