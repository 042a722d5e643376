import { writeMarks } from '../../game/src/i18n/formats/marks.ts';
import { type Locale, setLocale } from '../../game/src/i18n/locale.ts';
import { ENGLISH_PATTERNS } from '../../game/src/i18n/lookup/english-rules.ts';
import { getTemplatePatterns } from '../../game/src/i18n/lookup/templates.ts';
import { KEEPERS, type KeeperName } from '../play/keeper/habits.ts';
import { type KeptShop, overhearShop } from './overheard-shop.ts';
import { readPlaces, rulesPlace } from './store-places.ts';

const TWENTY_YEARS = 480;

/** Each is kept in its own way. */
export function shopOf(seed: number): KeptShop {
  const keepers = Object.keys(KEEPERS) as KeeperName[];
  return { seed, turns: TWENTY_YEARS, keeper: keepers[seed % keepers.length]! };
}

/** What kept shops tell their players, with all names filled in: each line once, with its place and its key there. */
export function writePlayed(locale: Locale, shops: readonly KeptShop[]): string {
  const places = readPlaces(locale);
  const told = new Set<string>();
  const rows: string[] = [];
  for (const shop of shops) {
    let lastMoment = '';
    overhearShop(shop, ({ moment, source, write }) => {
      const keys = findKeys(source, places);
      if (keys.every((key) => told.has(key))) return;
      for (const key of keys) told.add(key);
      if (moment !== lastMoment) rows.push(`== shop ${shop.seed}, ${moment}`);
      lastMoment = moment;
      setLocale(locale);
      const shown = asRead(writeMarks(write(), locale));
      setLocale('ja');
      const place = keys.map((key) => places.get(key) ?? rulesPlace(locale)).join(' + ');
      rows.push([place, shown, keys.join(' + ')].join('\t').replaceAll('\n', '\\n'));
    });
  }
  return [...rows, ''].join('\n');
}

/** Where the game puts finished texts beside each other. Names and levels before or between them say nothing new. */
const JOINT = /^[^「」。]+?(?: — |(?=「[^」]+」$))| Lv\.\d+ → \d+| — | (?=\S+：)/;

/** The entries that a text was made from. */
function findKeys(text: string, places: ReadonlyMap<string, string>): string[] {
  if (places.has(text)) return [text];
  const findAll = (parts: readonly string[]) => parts.flatMap((part) => findKeys(part, places));
  for (const { key, match } of getTemplatePatterns('ja')) {
    const values = match(text);
    // Within a message, somebody's words have an entry of their own.
    if (values) return [key, ...findAll(values.filter((value) => value.startsWith('「')))];
  }
  const rule = ENGLISH_PATTERNS.find(({ pattern }) => pattern.test(text));
  if (rule) return [rule.pattern.source];
  const parts = text.split(JOINT).filter(Boolean);
  return parts[0] === text ? [text] : findAll(parts);
}

/** Without the marks that only keep words in one line. */
const asRead = (text: string): string => text.replaceAll('\u2060', '').replaceAll('\u00a0', ' ');
