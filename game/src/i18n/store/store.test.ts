import { expect, it } from 'vitest';
import { CUSTOMER_WORDS } from '../../content/people/cast.ts';
import { SPAN_TEXT_PATTERNS } from '../../core/rules/date-text.ts';
import { getDictionary, listFolders, readFolder } from '../lookup/dictionaries.ts';
import { ENGLISH_PATTERNS } from '../lookup/english-rules.ts';
import { GENERIC_LINE_MAP } from '../lookup/generic-lines.ts';
import { KOREAN_PARTICLES } from '../formats/korean.ts';
import { polishTranslation } from '../formats/polish.ts';
import { LOCALES, type Locale } from '../locale.ts';
import { rules as english } from './rules/en.ts';
import { texts as korean } from './rules/ko.ts';
import { texts as russian } from './rules/ru.ts';
import { texts as simplifiedChinese } from './rules/zh-Hans.ts';

interface Entry {
  where: string;
  locale: Locale;
  source: string;
  text: string;
}

const entries: Entry[] = LOCALES.filter((locale) => locale !== 'ja').flatMap((locale) =>
  listFolders(locale).flatMap((folder) =>
    Object.entries(readFolder(folder, locale)).map(([source, text]) => ({
      where: `${folder}${locale}: ${source}`,
      locale,
      source,
      text,
    })),
  ),
);

function findFaulty(isFaulty: (entry: Entry) => boolean): string[] {
  return entries.filter(isFaulty).map(({ where, text }) => `${where} → ${text}`);
}

it('finds the store', () => {
  expect(entries.length).toBeGreaterThan(6000);
});

it('has one translation for a text', () => {
  const first = new Map<string, Entry>();
  const others = entries.filter((entry) => {
    const key = `${entry.locale} ${entry.source}`;
    const known = first.get(key);
    if (!known) first.set(key, entry);
    return known && known.text !== entry.text;
  });
  expect(others.map(({ where }) => where)).toEqual([]);
});

it('gives every text the slots of its source', () => {
  const listSlots = (text: string) => new Set([...text.matchAll(/\{(\w+)(?:[:|][^{}]*)?\}/g)].map(([, name]) => name));
  expect(
    findFaulty(({ source, text }) => {
      const [needed, given] = [listSlots(source), listSlots(text)];
      return needed.size !== given.size || [...needed].some((name) => !given.has(name));
    }),
  ).toEqual([]);
});

it('marks bold words where its source does', () => {
  const countMarks = (text: string) => text.split('**').length;
  expect(findFaulty(({ source, text }) => countMarks(source) !== countMarks(text))).toEqual([]);
});

it('leaves no Japanese in a translation', () => {
  const leftovers: Partial<Record<Locale, RegExp>> = {
    'zh-Hans': /[ぁ-ゖァ-ヺ]/,
    'zh-Hant': /[ぁ-ゖァ-ヺ]/,
  };
  expect(
    findFaulty(({ locale, text }) => (leftovers[locale] ?? /[ぁ-ゖァ-ヺ\u3400-\u9fff、。]/).test(text)),
  ).toEqual([]);
});

it.each<[Locale, RegExp]>([
  [
    'de',
    /\b(Magic|Greatsword|Sword|Zauberschwert|Company|Guild|Codex|Ledger|Vault|Caravan|Trader|Scout|Archer|Abyss|Dawn|Saint|Mastery|Display|Quest|Adventurer|Forge|Smith|Workshop|Shop)s?\b/,
  ],
  ['zh-Hans', /魔法剑|刀片|刀锋|器量|来店|工房|锻冶|名鉴|未熟|试料/],
])('keeps to the words of %s', (locale, foreign) => {
  const texts = [...listFolders(locale), 'rules/'].flatMap((folder) => Object.values(readFolder(folder, locale)));
  expect(texts.filter((text) => foreign.test(text.replace(/\{\w+/g, '')))).toEqual([]);
});

it('writes Korean particles as one of the known pairs', () => {
  const markers = entries
    .filter(({ locale }) => locale === 'ko')
    .map(({ where, text }) => ({ where, text }))
    .concat(Object.entries(korean).map(([where, text]) => ({ where, text })));
  const faulty = markers.filter(
    ({ text }) =>
      text !== text.normalize('NFC') ||
      /[「」『』]/.test(text) ||
      [...text.matchAll(/\[\[([^\]]*)\]\]/g)].some(([, pair]) => !KOREAN_PARTICLES.has(pair!)),
  );
  expect(faulty).toEqual([]);
});

it('stores texts as they are shown', () => {
  expect(
    findFaulty(
      ({ locale, source, text }) => locale !== 'ko' && polishTranslation(text, locale, source) !== text,
    ),
  ).toEqual([]);
});

it('uses each capture of a rule once, in every language', () => {
  const countCaptures = (source: string) => new RegExp(`${source}|`).exec('')!.length - 1;
  const faulty = [english, korean, russian, simplifiedChinese].flatMap((rules) =>
    Object.entries(rules).filter(([source, text]) => {
      if (typeof text !== 'string') return false;
      // Numbers of swords are for logs.
      if (source.includes('ID:')) return false;
      const used = [...text.matchAll(/‹(\d)(?::\w+)?›/g)].map(([, number]) => Number(number)).sort();
      return used.length !== countCaptures(source) || used.some((number, index) => number !== index + 1);
    }),
  );
  // The adventurer's own words already stand in the answer.
  expect(faulty.map(([source]) => source)).toEqual(['^(.+?) (.+?) 早くて (.+?)$']);
});

it('names only rules that exist', () => {
  const sources = new Set(ENGLISH_PATTERNS.map(({ pattern }) => pattern.source));
  const named = [...Object.keys(korean), ...Object.keys(russian), ...Object.keys(simplifiedChinese), ...SPAN_TEXT_PATTERNS.keys()];
  expect(sources.size).toBeGreaterThan(400);
  expect(named.filter((source) => !sources.has(source))).toEqual([]);
});

it('has plain words for every line of a named customer', () => {
  expect(GENERIC_LINE_MAP.size).toBeGreaterThanOrEqual(CUSTOMER_WORDS.length * 48);
  const known = getDictionary('de');
  const listSlots = (text: string) => (text.match(/\{\w+\}/g) ?? []).sort().join();
  const faulty = [...GENERIC_LINE_MAP].filter(
    ([line, plain]) => !known.has(plain) || listSlots(line) !== listSlots(plain),
  );
  expect(faulty).toEqual([]);
});
