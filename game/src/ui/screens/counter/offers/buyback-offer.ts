import { clamp } from '../../../../core/rules/numbers.ts';

/** Tens below 1,000 G, hundreds below 10,000 and so on. */
export const offerStep = (askingPrice: number): number =>
  10 ** Math.max(1, Math.floor(Math.log10(askingPrice)) - 1);

/** What the typed text offers; nothing unless it is a whole number of gold that the smith has. */
export function readOffer(text: string, gold: number): number | null {
  const offer = Number(text);
  return Number.isSafeInteger(offer) && offer >= 1 && offer <= gold ? offer : null;
}

/** The offer after a press of a step button; a text that is no number counts as the estimate. */
export function stepOffer(text: string, change: number, estimate: number, gold: number): string {
  const offer = text.trim() === '' ? Number.NaN : Number(text);
  return `${clamp((Number.isSafeInteger(offer) ? offer : estimate) + change, 1, Math.max(1, gold))}`;
}
