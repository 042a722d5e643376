/*
 * Holds the words for the effects of an answer and the lines about the eye's next level, each in
 * seven languages. The tables are keyed by effect kind, magnitude and locale, so a new kind or
 * language does not compile until its words are filled in. The reveal lines are a plain list
 * instead: TalkChoices reads them by eye level minus one, so their order carries meaning and the
 * first must speak of Lv.2. The effect labels and magnitude words are put together by
 * formatTalkEffect.
 */
import type {
  EffectKind,
  EffectPreview,
} from '../../../../core/counter/conversation/answers/effect-preview.ts';
import type { Locale } from '../../../../i18n/locale.ts';

/*
 * Single words that mean something else elsewhere ("中" is also "inside"), so each language has its own table here.
 */

type Words = Readonly<Record<Locale, string>>;

/**
 * Used when an effect names no target. A target takes the label's place, so a faction effect aimed
 * at 騎士団 shows that name, and 勢力評価 appears only when no faction is given.
 */
export const TALK_EFFECT_LABELS: Readonly<Record<EffectKind, Words>> = {
  impression: {
    ja: '印象',
    en: 'Impression',
    de: 'Eindruck',
    'zh-Hans': '印象',
    'zh-Hant': '印象',
    ko: '인상',
    ru: 'Впечатление',
  },
  trust: {
    ja: '信頼',
    en: 'Trust',
    de: 'Vertrauen',
    'zh-Hans': '信任',
    'zh-Hant': '信任',
    ko: '신뢰',
    ru: 'Доверие',
  },
  disclosure: {
    ja: '相手理解',
    en: 'Knowing them',
    de: 'Menschenkenntnis',
    'zh-Hans': '了解对方',
    'zh-Hant': '了解對方',
    ko: '상대 이해',
    ru: 'Знание гостя',
  },
  fame: {
    ja: '名声',
    en: 'Fame',
    de: 'Ruhm',
    'zh-Hans': '名声',
    'zh-Hant': '名聲',
    ko: '명성',
    ru: 'Слава',
  },
  infamy: {
    ja: '悪名',
    en: 'Infamy',
    de: 'Verruf',
    'zh-Hans': '恶名',
    'zh-Hant': '惡名',
    ko: '악명',
    ru: 'Дурная слава',
  },
  faction: {
    ja: '勢力評価',
    en: 'Faction',
    de: 'Fraktion',
    'zh-Hans': '势力评价',
    'zh-Hant': '勢力評價',
    ko: '세력 평가',
    ru: 'Фракция',
  },
  gold: {
    ja: '資金',
    en: 'Gold',
    de: 'Gold',
    'zh-Hans': '资金',
    'zh-Hant': '資金',
    ko: '자금',
    ru: 'Золото',
  },
  affinity: {
    ja: '親密度',
    en: 'Affinity',
    de: 'Verbundenheit',
    'zh-Hans': '亲密度',
    'zh-Hant': '親密度',
    ko: '친밀도',
    ru: 'Близость',
  },
  bargaining: {
    ja: '値付け交渉',
    en: 'Price negotiation',
    de: 'Preisverhandlung',
    'zh-Hans': '议价',
    'zh-Hant': '議價',
    ko: '가격 흥정',
    ru: 'Торг',
  },
};

/**
 * Needed only while an effect has no exact delta: trust going down by a medium amount reads 信頼 ↓ 中
 * in Japanese, whereas a delta of 3 would read 信頼 +3 without arrow or word. The magnitude is
 * optional in an effect, and NonNullable strips the undefined so that the rest can serve as keys.
 */
export const MAGNITUDE_WORDS: Readonly<Record<NonNullable<EffectPreview['magnitude']>, Words>> = {
  small: { ja: '小', en: 'small', de: 'klein', 'zh-Hans': '小', 'zh-Hant': '小', ko: '작음', ru: 'мало' },
  medium: {
    ja: '中',
    en: 'medium',
    de: 'mittel',
    'zh-Hans': '中',
    'zh-Hant': '中',
    ko: '보통',
    ru: 'средне',
  },
  large: { ja: '大', en: 'large', de: 'groß', 'zh-Hans': '大', 'zh-Hant': '大', ko: '큼', ru: 'много' },
};

/** What the next level of the eye will show, from level 1 on. */
export const EYE_LEVEL_REVEAL_LINES: readonly Words[] = [
  {
    ja: '鑑定眼 Lv.2 で影響する項目が見えてくる。',
    en: 'Appraisal Eye Lv.2 reveals affected traits.',
    de: 'Ab Kennerblick Lv.2 siehst du, was sich ändert.',
    'zh-Hans': '鉴定眼 Lv.2 可看出会影响哪些项目。',
    'zh-Hant': '鑑定眼 Lv.2 可看出會影響哪些項目。',
    ko: '감정안 Lv.2부터 영향받는 항목이 보여요.',
    ru: 'Чутьё оценщика (Lv.2) покажет, что изменится.',
  },
  {
    ja: '鑑定眼 Lv.3 で増減の向きが見える。',
    en: 'Appraisal Eye Lv.3 reveals their direction.',
    de: 'Ab Kennerblick Lv.3 siehst du, ob es steigt oder fällt.',
    'zh-Hans': '鉴定眼 Lv.3 可看出增减方向。',
    'zh-Hant': '鑑定眼 Lv.3 可看出增減方向。',
    ko: '감정안 Lv.3부터 증감 방향이 보여요.',
    ru: 'Чутьё оценщика (Lv.3) покажет, вырастет оно или упадёт.',
  },
  {
    ja: '鑑定眼 Lv.4 で変化の大きさが見える。',
    en: 'Appraisal Eye Lv.4 reveals their rough size.',
    de: 'Ab Kennerblick Lv.4 siehst du, wie stark es sich ändert.',
    'zh-Hans': '鉴定眼 Lv.4 可看出变化的大小。',
    'zh-Hant': '鑑定眼 Lv.4 可看出變化的大小。',
    ko: '감정안 Lv.4부터 변화의 크기가 보여요.',
    ru: 'Чутьё оценщика (Lv.4) покажет, насколько сильно.',
  },
  {
    ja: '鑑定眼 Lv.5 で正確な値が見える。',
    en: 'Appraisal Eye Lv.5 reveals exact values.',
    de: 'Ab Kennerblick Lv.5 siehst du die genauen Werte.',
    'zh-Hans': '鉴定眼 Lv.5 可看出准确数值。',
    'zh-Hant': '鑑定眼 Lv.5 可看出準確數值。',
    ko: '감정안 Lv.5부터 정확한 값이 보여요.',
    ru: 'Чутьё оценщика (Lv.5) покажет точные значения.',
  },
];

/**
 * Shown under the choices when one of them touches impression and no reveal line is pending. This
 * is text only and computes nothing, so a change to the share of one third has to be made in all
 * seven wordings as well.
 */
export const IMPRESSION_TRUST_NOTE: Words = {
  ja: '印象の合計は、会話終了時に3分の1が信頼へ反映される。',
  en: 'One third of the total impression becomes trust when the conversation ends.',
  de: 'Am Ende des Gesprächs wird ein Drittel des gesamten Eindrucks zu Vertrauen.',
  'zh-Hans': '对话结束时，印象合计的三分之一会转为信任。',
  'zh-Hant': '對話結束時，印象合計的三分之一會轉為信任。',
  ko: '대화가 끝나면 인상 합계의 3분의 1이 신뢰로 반영돼요.',
  ru: 'В конце разговора треть общего впечатления станет доверием.',
};
