import { TRADITIONAL_CHARACTERS, TRADITIONAL_WORDS } from './traditional-characters.ts';

export function polishChinese(text: string, locale: 'zh-Hans' | 'zh-Hant', source: string): string {
  return rewrapQuotedKey(cjkPunctuation(text), source, locale);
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
