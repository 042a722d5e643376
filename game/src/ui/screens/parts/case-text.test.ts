import { afterEach, expect, it } from 'vitest';
import { setLocale } from '../../../i18n/locale.ts';
import { caseText } from './case-text.ts';

afterEach(() => setLocale('ja'));

const DEPARTURE =
  '出発。支度費 {fee}G、往復 {turns}半月、荷を全量守る見込み {chance}%。素材代は帰還後に別途相談する。';
const TRUST = '{name}の信頼 {delta}。この関係は次の値付けにも残る。';

it("tells a plain text in the smith's words, in any language", () => {
  expect(caseText('連続相談')).toBe('工房への便り');
  setLocale('en');
  expect(caseText('連続相談')).toBe('Letters to the forge');
  expect(caseText('炉辺の手控え')).toBe('Notes by the hearth');
});

it('writes the length of a journey as a span of time', () => {
  expect(caseText(DEPARTURE, { fee: 300, turns: 4, chance: 80 })).toContain('往復 2ヶ月、');
  expect(caseText(DEPARTURE, { fee: 300, turns: '4', chance: 80 })).toContain('往復 4半月、');
});

it.each([
  [2, '+2'],
  [0, '0'],
  [-1, '-1'],
])('shows a trust change of %d as %s', (delta, shown) => {
  expect(caseText(TRUST, { name: 'ミナ', delta })).toContain(`：${shown}。`);
});
