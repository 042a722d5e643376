/*
 * Lookup tables that turn the game's graded judgements into the words, tones and pips shown to the
 * player.
 */
import type { Outlook } from '../../../../core/counter/purchase/purchase-outlook.ts';
import type { SaleRisk } from '../../../../core/counter/sale/trust.ts';
import type { Band } from '../../../../core/rules/balance/insight.ts';
import type { Tone } from '../../parts/tones.ts';

export interface ToneWord {
  label: string;
  /**
   * 'muted' is added to the shared tones for a judgement that is neither good nor bad because it
   * is not known.
   */
  tone: Tone | 'muted';
}
export type BandWords = Readonly<Record<Band, string>>;

/**
 * The `Record` type demands an entry for each tendency, so a new one will not compile until it is
 * worded here. `SwordMatch` takes only the tone from this table.
 */
export const SALE_RISK_LABELS: Readonly<Record<SaleRisk['tendency'], ToneWord>> = {
  Safe: { label: '安全', tone: 'ok' },
  Risky: { label: '危険含み', tone: 'warn' },
  Dangerous: { label: '危険', tone: 'bad' },
  Unknown: { label: '不明（鑑定眼が足りない）', tone: 'muted' },
};

/**
 * Kept apart from the sale risks although both have a `Risky` key: there it is a warning, here it
 * is bad.
 */
export const ACCEPTANCE_LABELS: Readonly<Record<Outlook, ToneWord>> = {
  Sure: { label: 'まず断られない', tone: 'ok' },
  Likely: { label: '乗ってきそうだ', tone: 'ok' },
  Even: { label: '五分と見た', tone: 'warn' },
  Risky: { label: '渋い顔をしている', tone: 'bad' },
  Hopeless: { label: '話にならない', tone: 'bad' },
};

/**
 * Band words carry no tone, since they describe a customer's traits without grading them by
 * colour.
 */
export const AMBITION_BAND_WORDS: BandWords = { low: '穏やか', mid: '人並み', high: '野心的' };
export const ETHICS_BAND_WORDS: BandWords = { low: '危うい', mid: '人並み', high: '篤い' };
export const COMPATIBILITY_BAND_WORDS: BandWords = { low: '剣に負ける', mid: 'まずまず', high: 'よく合う' };
export const LIFESPAN_BAND_WORDS: BandWords = { low: '長くない', mid: '人並み', high: 'まだ長い' };
export const PURSE_BAND_WORDS: BandWords = { low: '心もとない', mid: '人並みには', high: '厚い' };

/** Lit pips of three. */
export const BAND_PIPS: Readonly<Record<Band, number>> = { low: 1, mid: 2, high: 3 };
