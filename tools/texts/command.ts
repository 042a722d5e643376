import { mkdirSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { LOCALES, type Locale } from '../../game/src/i18n/locale.ts';
import { shopOf, writePlayed } from './played.ts';
import { reportTexts } from './report.ts';
import { writeScenes } from './scenes.ts';

const FOLDER = join(import.meta.dirname, '../../.cache/texts');
const SHOPS = [4, 7];

const isLocale = (word: string): word is Locale => (LOCALES as readonly string[]).includes(word);

/** Does what the words behind `npm run texts --` ask for, or returns the sentence that says why not. */
export function runCommand([first, ...others]: readonly string[]): string | undefined {
  if (first === undefined || isLocale(first)) {
    reportTexts(first, others[0]);
    return;
  }
  const [locale = '', ...seeds] = others;
  if (first !== 'scenes' && first !== 'played')
    return `There is no language or command "${first}": write scenes or played and a language, or a language alone (${LOCALES.join(', ')}).`;
  if (!isLocale(locale)) return `Write one of these languages behind "${first}": ${LOCALES.join(', ')}.`;
  const shops = seeds.length > 0 ? seeds.map(Number) : SHOPS;
  if (!shops.every(Number.isSafeInteger)) return 'Shops are chosen by whole numbers.';
  const text = first === 'scenes' ? writeScenes(locale) : writePlayed(locale, shops.map(shopOf));
  mkdirSync(FOLDER, { recursive: true });
  const file = join(FOLDER, `${first}-${locale}.tsv`);
  writeFileSync(file, text);
  console.log(`Written to ${relative(process.cwd(), file)}`);
}
