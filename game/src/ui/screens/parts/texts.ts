import { getLocale } from '../../../i18n/locale.ts';
import { translate } from '../../../i18n/translate.ts';
import { formatNumber } from '../../kit/numbers.ts';

// These texts are finished and not to be translated again.

/** Several texts in one line, divided as the language does it. */
export function joinTranslated(texts: readonly string[]): string {
  const locale = getLocale();
  const divider = locale === 'ja' ? '・' : locale.startsWith('zh') ? '·' : ' · ';
  return texts.map((text) => translate(text)).join(divider);
}

export const formatOptionalNumber = (value: number | null | undefined): string =>
  value === null || value === undefined ? '—' : formatNumber(value);

/** A remark behind a word. */
export function bracketed(remark: string | number): string {
  const locale = getLocale();
  return locale === 'ja' || locale.startsWith('zh') ? `（${remark}）` : ` (${remark})`;
}

export const withPlusSign = (value: number): string => `${value > 0 ? '+' : ''}${value}`;

/** So much of a material, as "鉄鉱石×2". */
export const unitsOf = (name: string, count: number): string => translate('{name}×{count}', { name, count });
