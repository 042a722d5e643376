import { TRADITIONAL_CHARACTERS, TRADITIONAL_WORDS } from './traditional-characters.ts';

type Replacements = readonly (readonly [string, string])[];

/** One word for one thing, and the usual slips of a translation from Japanese. */
const SIMPLIFIED_TERMS: Replacements = [
  ['魔法剑', '魔剑'],
  ['刀片', '剑刃'],
  ['刀锋', '剑刃'],
  ['阿尔卡内学院', '魔导院'],
  ['福尔吉', '锻造炉'],
  ['一般事务人员', 'G'],
  ['器量', '资质'],
  ['來店', '到店'],
  ['来店', '到店'],
  ['工房', '工坊'],
  ['鍛冶', '锻造'],
  ['锻冶', '锻造'],
  ['鍔', '护手'],
  ['拵', '剑装'],
  ['名鑑', '名册'],
  ['名鉴', '名册'],
  ['啊啊', '啊'],
  ['未熟', '青涩'],
  ['试料', '实验品'],
  ['・', '·'],
  ['「', '“'],
  ['」', '”'],
  ['『', '‘'],
  ['』', '’'],
];

const TRADITIONAL_TERMS: Replacements = [
  ['魔法劍', '魔劍'],
  ['刀片', '劍刃'],
  ['刀鋒', '劍刃'],
  ['阿爾卡內學院', '魔導院'],
  ['福爾吉', '鍛造爐'],
  ['一般事務人員', 'G'],
  ['器量', '資質'],
  ['来店', '到店'],
  ['來店', '到店'],
  ['工房', '工坊'],
  ['锻冶', '鍛造'],
  ['鍛冶', '鍛造'],
  ['鍔', '護手'],
  ['拵', '劍裝'],
  ['名鉴', '名冊'],
  ['名鑑', '名冊'],
  ['啊啊', '啊'],
  ['未熟', '青澀'],
  ['試料', '實驗品'],
  ['・', '·'],
];

export function polishChinese(text: string, locale: 'zh-Hans' | 'zh-Hant', source: string): string {
  const terms = locale === 'zh-Hans' ? SIMPLIFIED_TERMS : TRADITIONAL_TERMS;
  const fixed = terms.reduce((result, [from, to]) => result.replaceAll(from, to), text);
  return rewrapQuotedKey(cjkPunctuation(fixed), source, locale);
}

const WIDE_MARKS: Readonly<Record<string, string>> = {
  ',': '，',
  '?': '？',
  '!': '！',
  ':': '：',
  ';': '；',
};

/** Full-width marks beside Chinese characters. */
export function cjkPunctuation(text: string): string {
  return text
    .replace(/(?:\s*\.){3,}/g, '……')
    .replace(/(?<=[\u3400-\u9fff\uf900-\ufaff])\s*([,?!:;])\s*/g, (_, mark) => WIDE_MARKS[mark]!)
    .replace(/(?<=[\u3400-\u9fff\uf900-\ufaff])\s*\.(?=\s|$)/g, '。')
    .replace(/\(\s*(?=[\u3400-\u9fff\uf900-\ufaff])/g, '（')
    .replace(/(?<=[\u3400-\u9fff\uf900-\ufaff])\s*\)/g, '）');
}

/** A spoken line stands in exactly one pair of marks, however many its translation has. */
export function rewrapQuotedKey(text: string, source: string, locale: 'zh-Hans' | 'zh-Hant'): string {
  if (!source.startsWith('「') || !source.endsWith('」')) return text;
  let spoken = text.replace(/^[「」"“”'\s]+|[「」"“”'\s]+$/g, '');
  const isOneQuotation = source.lastIndexOf('「') === 0 && source.indexOf('」') === source.length - 1;
  if (isOneQuotation) spoken = spoken.replace(/[「」“”]/g, '');
  if (!spoken) return text;
  return locale === 'zh-Hans' ? `“${spoken}”` : `「${spoken}」`;
}

let characters: ReadonlyMap<string, string> | undefined;
let words: RegExp | undefined;

/** Traditional Chinese is written from the simplified text; where that fails, the text store has its own. */
export function toTraditional(simplified: string): string {
  characters ??= readCharacterPairs();
  words ??= new RegExp(
    Object.keys(TRADITIONAL_WORDS)
      .sort((a, b) => b.length - a.length)
      .join('|')
      .concat('|[\\u3400-\\u9fff“”‘’]'),
    'g',
  );
  return simplified.replace(words, (found) => TRADITIONAL_WORDS[found] ?? characters!.get(found) ?? found);
}

function readCharacterPairs(): Map<string, string> {
  const pairs = new Map([
    ['“', '「'],
    ['”', '」'],
    ['‘', '『'],
    ['’', '』'],
  ]);
  for (let index = 0; index < TRADITIONAL_CHARACTERS.length; index += 2) {
    pairs.set(TRADITIONAL_CHARACTERS[index]!, TRADITIONAL_CHARACTERS[index + 1]!);
  }
  return pairs;
}
