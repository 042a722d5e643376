import type { Locale } from '../../game/src/i18n/locale.ts';
import { countMissing, isMissing, listSourceTexts, TARGET_LOCALES } from './coverage.ts';

/** Counts untranslated texts by folder and language; with a language, lists them. */
export function reportTexts(locale?: string, folder = ''): void {
  const texts = listSourceTexts().filter(({ file }) => file.startsWith(folder));
  if (texts.length === 0) {
    console.log(`No texts stand in ${folder}.`);
    return;
  }
  if (locale) {
    const missing = texts.filter((found) => isMissing(found, locale as Locale));
    for (const { file, line, key } of missing) console.log(`${file}:${line}\t${key}`);
    console.log(`${missing.length} of ${texts.length} texts are missing.`);
    return;
  }
  const counts = countMissing(texts);
  const total = {
    topic: 'all',
    texts: texts.length,
    missing: Object.fromEntries(
      TARGET_LOCALES.map((code) => [code, counts.reduce((sum, { missing }) => sum + missing[code]!, 0)]),
    ),
  };
  console.log(formatRow('untranslated', 'texts', TARGET_LOCALES));
  for (const { topic, texts: count, missing } of [...counts, total]) {
    console.log(
      formatRow(
        topic,
        `${count}`,
        TARGET_LOCALES.map((code) => `${missing[code]}`),
      ),
    );
  }
}

function formatRow(topic: string, texts: string, cells: readonly string[]): string {
  return [topic.padEnd(24), texts.padStart(7), ...cells.map((cell) => cell.padStart(9))].join('');
}
