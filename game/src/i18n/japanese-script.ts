import type { Locale } from './locale.ts';

const JAPANESE_SCRIPT = /[\u3040-\u30ff\u3400-\u9fff\uff66-\uff9f]/;
const KANA = /[ぁ-ゖァ-ヺ\uff66-\uff9f]/;
const KANA_OR_IDEOGRAPH = /[ぁ-ゖァ-ヺ\u3400-\u9fff\uff66-\uff9f]/;

/** Ideographs as only Japanese writes them. */
const JAPANESE_FORMS =
  /[両乗仮伝価値働剣剰労効勧勲匂単厳収営団囲図圧塩増壊売変実対専峠巌巣帯帰広廃弾従徴応恵悩悪懐戦戸戻払抜択拝拠拡挙掲掻揺撃斉斎暦栄検楽様権歓歩歯歳歴殻毎気沢浜涙渇済渉渋満焼犠猟獣産畑畳発砕稲穏窓竜経絵絶継続総緑縁縄縦臓舎芸蔵薬覇覚観訳説読譲賛転軽辺込遅郷酔釈鉄鉱銭鋭録関闘険隠隣雑霊頼顔駄駅駆騒験髪鶏黒黙]/;

export function hasJapaneseScript(text: string): boolean {
  return JAPANESE_SCRIPT.test(text);
}

/** Whether a translation still holds Japanese. Chinese is written with ideographs too, though not with all. */
export function hasJapanese(text: string, locale: Locale): boolean {
  return isChinese(locale) ? KANA.test(text) || JAPANESE_FORMS.test(text) : KANA_OR_IDEOGRAPH.test(text);
}

export function isChinese(locale: Locale): boolean {
  return locale === 'zh-Hans' || locale === 'zh-Hant';
}
