import type { Locale } from './locale.ts';

const JAPANESE_SCRIPT = /[\u3040-\u30ff\u3400-\u9fff\uff66-\uff9f]/;
const KANA = /[ぁ-ゖァ-ヺ\uff66-\uff9f]/;
const KANA_OR_IDEOGRAPH = /[ぁ-ゖァ-ヺ\u3400-\u9fff\uff66-\uff9f]/;

export function hasJapaneseScript(text: string): boolean {
  return JAPANESE_SCRIPT.test(text);
}

/** Whether a translation still holds Japanese. Chinese is written with ideographs, so only kana tell there. */
export function hasJapanese(text: string, locale: Locale): boolean {
  return (isChinese(locale) ? KANA : KANA_OR_IDEOGRAPH).test(text);
}

export function isChinese(locale: Locale): boolean {
  return locale === 'zh-Hans' || locale === 'zh-Hant';
}
