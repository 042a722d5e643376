import type { ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { beforeEach, expect, it } from 'vitest';
import { setLocale } from '../../i18n/locale.ts';
import { firstRows } from './GrowingList.tsx';
import { ItemSlot } from './ItemSlot.tsx';
import { materialIcon } from './material-icon.tsx';
import { formatGold } from './numbers.ts';
import { PixelButton } from './PixelButton.tsx';
import { StatMeter } from './StatMeter.tsx';

beforeEach(() => setLocale('ja'));
const draw = (element: ReactElement) => renderToStaticMarkup(element);

it.each([
  [1234.5, '1,235 G'],
  [-1234.5, '-1,234 G'],
  [-0.4, '0 G'],
])('writes %d as %s', (amount, text) => {
  expect(formatGold(amount)).toBe(text);
});

it.each([
  [45, 100, 5, '45/100'],
  [130, 100, 10, '130/100'],
  [-20, 100, 0, '-20/100'],
  [63, 0, 0, '63/0'],
])('shows %d of %d on a meter as %d lit cells', (value, max, lit, text) => {
  const meter = draw(<StatMeter value={value} max={max} />);
  expect(meter.match(/seg is-on/g)?.length ?? 0).toBe(lit);
  expect(meter).toContain(text);
});

it('marks a button for its look and for the coach', () => {
  const button = draw(
    <PixelButton variant="gold" size="lg" block coach="forge-light" disabled>
      閉じる
    </PixelButton>,
  );
  expect(button).toContain('class="px-btn px-btn--gold px-btn--lg is-block"');
  expect(button).toContain('data-coach="forge-light"');
  expect(button).toMatch(/^<button type="button" disabled=""/);
});

it('shows an empty slot as empty, and counts from two upwards', () => {
  expect(draw(<ItemSlot empty glyph="剣" />)).toMatch(/mark_empty/);
  expect(draw(<ItemSlot glyph="剣" count={1} />)).not.toContain('×');
  expect(draw(<ItemSlot glyph="剣" count={2} />)).toContain('×2');
  expect(draw(<ItemSlot glyph="剣" />)).not.toContain('tabindex');
  expect(draw(<ItemSlot glyph="剣" selected onClick={() => {}} />)).toContain('aria-pressed="true"');
});

it('stands in for a material without a picture by the first character of its name', () => {
  expect(draw(materialIcon(999, '  ミスリル'))).toContain('>ミ</span>');
  const unnamed = draw(materialIcon(999));
  expect(unnamed).toContain('aria-label="素材999（仮画像）"');
  expect(unnamed).toContain('>?</span>');
});

it('begins a long list of groups with the first rows, and no heading without any', () => {
  const groups = ['ab', 'c', 'd'].map((letters) => ({ letters: [...letters], size: letters.length }));
  expect(firstRows(groups, 'letters', 1)).toEqual([{ letters: ['a'], size: 2 }]);
  expect(firstRows(groups, 'letters', 3)).toEqual(groups.slice(0, 2));
});
