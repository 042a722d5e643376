/*
 * Checks what the sword views tell the player, by rendering them to static markup and searching it
 * for Japanese text. The wording of the rarity and the crop box of a displayed sword are plain
 * functions and are called directly.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { Sword } from '../../core/workshop/swords/sword.ts';
import { setLocale } from '../../i18n/locale.ts';
import { SAMPLE_SWORDS } from '../controls-page/sample-swords.ts';
import { AppraisedStats, rarityAndRank } from './AppraisedStats.tsx';
import { displayCropBox } from './display-crop.ts';
import { SwordRow } from './SwordRow.tsx';

// The locale is shared by the whole module. One test below switches to Russian, so it is set back
// on both sides of each test.
beforeEach(() => setLocale('ja'));
afterEach(() => setLocale('ja'));

/**
 * The tests rely on the order of the samples: without inheritance, with inheritance, not yet
 * appraised.
 */
const [plain, inherited, unappraised] = SAMPLE_SWORDS as [Sword, Sword, Sword];
/**
 * Drops the tags, so that a phrase spread over several elements can be matched as one string.
 */
const textOf = (markup: string) => markup.replaceAll(/<[^>]*>/g, '');

it('tells of an unappraised sword only what can be seen', () => {
  const row = renderToStaticMarkup(<SwordRow sword={unappraised} price={0} saleFacts />);
  expect(row).toContain('is-unappraised');
  expect(textOf(row)).toContain('未鑑定 — 素性は鑑定で0 G');
  expect(textOf(row)).not.toContain('品質');
});

it('names the inheritance and the title of a sword', () => {
  const row = textOf(renderToStaticMarkup(<SwordRow sword={inherited} />));
  expect(row).toContain('《灰の誓い》');
  expect(row).toContain('継承2');
  expect(row).toContain('品質 78・浸食 24・《炎帝の加護》');
  expect(textOf(renderToStaticMarkup(<SwordRow sword={plain} />))).not.toContain('継承');
});

it('counts each skill once', () => {
  // Two different names are given and 2 is expected; a skill counted twice would raise the number.
  const sword = { ...inherited, InheritedSkills: ['炎帝の加護', '会心強化'] };
  const stats = textOf(renderToStaticMarkup(<AppraisedStats sword={sword} />));
  expect(stats).toContain('技能 2 / 上限なし');
  expect(renderToStaticMarkup(<AppraisedStats sword={{ ...sword, AppraisalResult: undefined }} />)).toBe('');
});

it('adds the rank to the rarity where it says something else', () => {
  expect(rarityAndRank({ Rarity: 'Epic', RankName: '傑作' })).toBe('極（傑作）');
  expect(rarityAndRank({ Rarity: 'Epic', RankName: '極' })).toBe('極');
  // Russian puts a space and plain brackets around the translated rank. The pattern leaves the
  // word for the rarity open.
  setLocale('ru');
  expect(rarityAndRank({ Rarity: 'Epic', RankName: '傑作' })).toMatch(/ \(шедевр\)$/);
});

// On a wall the blade lies crosswise, so its length of 60 goes into the width of 76; leaning, it
// goes into the height of 76. A stand gives the same box as leaning, moved by 1 and 2 pixels.
it.each([
  ['wall', undefined, { x: 100, y: 50, width: 88, height: 72 }],
  ['lean', [28, 2, 8, 60], { x: 100, y: 50, width: 44, height: 76 }],
  ['stand', [28, 2, 8, 60], { x: 101, y: 52, width: 44, height: 76 }],
  ['wall', [28, 2, 8, 60], { x: 100, y: 50, width: 76, height: 40 }],
] as const)('crops the shop around a sword on a %s with the body %j', (mount, bounds, box) => {
  expect(displayCropBox(100, 50, mount, bounds)).toEqual(box);
});
