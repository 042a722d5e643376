import { writeMarks } from '../../game/src/i18n/formats/marks.ts';
import { type Locale, setLocale } from '../../game/src/i18n/locale.ts';
import { ENGLISH_PATTERNS } from '../../game/src/i18n/lookup/english-rules.ts';
import { getTemplatePatterns } from '../../game/src/i18n/lookup/templates.ts';
import { KEEPERS, type KeeperName } from '../play/keeper/habits.ts';
import { type KeptShop, overhearShop } from './overheard-shop.ts';
import { readStore, writtenLocale } from './store-places.ts';

const TWENTY_YEARS = 480;

/** Each is kept in its own way. */
export function shopOf(seed: number): KeptShop {
  const keepers = Object.keys(KEEPERS) as KeeperName[];
  return { seed, turns: TWENTY_YEARS, keeper: keepers[seed % keepers.length]! };
}

/** What kept shops tell their players, with all names filled in: each line once, with its place and its key there. */
export function writePlayed(locale: Locale, shops: readonly KeptShop[]): string {
  const store = readStore(locale);
  const told = new Set<string>();
  const rows: string[] = [];
  let lastMoment = '';
  for (const shop of shops) {
    overhearShop(shop, ({ moment, source, write }) => {
      const keys = findKeys(source, store);
      const key = keys.join(' + ');
      if (told.has(key)) return;
      told.add(key);
      if (moment !== lastMoment) rows.push(`== ${moment}`);
      lastMoment = moment;
      setLocale(locale);
      const shown = asRead(writeMarks(write(), locale));
      setLocale('ja');
      const place = store.get(keys[0]!)?.place ?? `rules/${writtenLocale(locale)}.ts`;
      rows.push([place, shown, key].join('\t').replaceAll('\n', '\\n'));
    });
  }
  return [...rows, ''].join('\n');
}

/** Where the game joins a speaker and a line, or finished sentences: each has an entry of its own. */
const JOINT = /(?<=^[^「」。]+)(?=「.+」$)|(?<=。) | (?=Lv\.)/;

/** The entries that know a text again once the game has filled it. */
function findKeys(text: string, store: ReadonlyMap<string, unknown>): string[] {
  const find = (part: string) =>
    store.has(part)
      ? part
      : (getTemplatePatterns('ja').find(({ match }) => match(part))?.key ??
        ENGLISH_PATTERNS.find(({ pattern }) => pattern.test(part))?.pattern.source);
  const whole = find(text);
  return whole ? [whole] : text.split(JOINT).map((part) => find(part) ?? part.replace(/[\d,]+/g, '{n}'));
}

/** Without the marks that only keep words in one line. */
const asRead = (text: string): string => text.replaceAll('\u2060', '').replaceAll('\u00a0', ' ');
