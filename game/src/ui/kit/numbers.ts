const GROUPED = new Intl.NumberFormat('en-US', { maximumFractionDigits: 0 });

/** Grouped the English way; the page writes it with the marks of the language. Halves go up, also below zero. */
export const formatNumber = (value: number): string => GROUPED.format(Math.round(value) || 0);

export const formatGold = (amount: number): string => `${formatNumber(amount)} G`;
