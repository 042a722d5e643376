import { expect, it } from 'vitest';
import { isMissing, listSourceTexts, TARGET_LOCALES } from './coverage.ts';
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

const sourceTexts = listSourceTexts();

it.each(TARGET_LOCALES)('has every text in %s', (locale) => {
  const missing = sourceTexts.filter((text) => isMissing(text, locale));
  expect(missing.map(({ file, line, key }) => `${file}:${line} ${key}`)).toEqual([]);
});
