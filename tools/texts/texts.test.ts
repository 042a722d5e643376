import { expect, it } from 'vitest';
import { LOCALES } from '../../game/src/i18n/locale.ts';
import { listFolders, readFolder } from '../../game/src/i18n/lookup/dictionaries.ts';
import { isMissing, listQuotes, listSourceTexts, TARGET_LOCALES } from './coverage.ts';
import { readTexts } from './source-texts.ts';

it('reads the texts of a file as the player gets them', () => {
  const code = `
    // 見えない
    const tail = isNew ? '（新）' : '';
    type Kind = '種類';
    if (kind === '種類') say(\`\${customer.name}が\${formatInt(gold)}Gを払った\${tail}\`);
    const row = { '鍵': '値', label: <b title="題">一行目
      二行目</b> };
    const word = { ja: '中', en: 'medium', 'zh-Hans': '中' };
  `;
  expect(readTexts(code, 'a.tsx').map(({ key }) => key)).toEqual([
    '{name}が{gold}Gを払った（新）',
    '{name}が{gold}Gを払った',
    '値',
    '題',
    '一行目 二行目',
  ]);
});

const quotes = listQuotes();
const sourceTexts = listSourceTexts(quotes);

it('translates a text in the folder of its source or in one above', () => {
  const withoutNames = (text: string) => text.replace(/\{\w+\}/g, '{}');
  const sources = new Map<string, string[]>();
  for (const { key, file } of quotes) {
    const text = withoutNames(key);
    sources.set(text, [...(sources.get(text) ?? []), file]);
  }
  const deepestFirst = listFolders('en').sort((a, b) => b.length - a.length);
  const misplaced = LOCALES.flatMap((locale) =>
    listFolders(locale).flatMap((folder) =>
      Object.keys(readFolder(folder, locale)).flatMap((text) => {
        const files = sources.get(withoutNames(text));
        if (!files || files.some((file) => file.startsWith(folder))) return [];
        const home = deepestFirst.find((other) => files.every((file) => file.startsWith(other)));
        return `${text}: move it from ${folder}${locale}.ts to ${home}${locale}.ts`;
      }),
    ),
  );
  expect(misplaced).toEqual([]);
});

it.each(TARGET_LOCALES)('has every text in %s', (locale) => {
  const missing = sourceTexts.filter((text) => isMissing(text, locale));
  expect(missing.map(({ file, line, key }) => `${file}:${line} ${key}`)).toEqual([]);
});
