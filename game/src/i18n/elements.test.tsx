import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, it } from 'vitest';
import { setLocale } from './locale.ts';
import { RawText } from './raw-text.ts';

afterEach(() => setLocale('ja'));

function Framed({ label, children }: { label: string; children: ReactNode }): ReactNode {
  return (
    <p title="閉じる" className="設定">
      {label}
      {children}
    </p>
  );
}

it('translates the texts of every element, and nothing else', () => {
  setLocale('en');
  const shown = renderToStaticMarkup(
    <Framed label="素材">
      {3}
      <input placeholder="素材" defaultValue="素材" />
      {['設定', [<b key="0">戻る</b>]]}
      <RawText text="戻る" />
    </Framed>,
  );
  expect(shown).toBe(
    '<p title="Close" class="設定">Materials3<input placeholder="Materials" value="素材"/>Settings<b>Back</b>戻る</p>',
  );
});

it('writes numbers and dashes with the marks of the language', () => {
  const show = () =>
    renderToStaticMarkup(
      <p title="28,000 G">
        {'1,234,567'}
        <RawText text=" — 12000G ×1.5 (31.12., 9:05) -8%" />
      </p>,
    );
  setLocale('de');
  expect(show()).toBe('<p title="28,000\u00a0G">1,234,567 – 12,000\u00a0G ×1.5 (31.12., 9:05) −8%</p>');
  setLocale('ru');
  expect(show()).toBe('<p title="28,000\u00a0G">1,234,567 — 12,000\u00a0G ×1.5 (31.12., 9:05) −8%</p>');
  setLocale('ko');
  expect(show()).toBe('<p title="28,000\u00a0G">1,234,567 — 12,000\u00a0G ×1.5 (31.12., 9:05) −8%</p>');
});

it('sets an epithet apart from the name beside it', () => {
  setLocale('ru');
  const name = (
    <b>
      ユーリ<i>《{'黎明の盾'}》</i>
    </b>
  );
  expect(renderToStaticMarkup(name)).toMatch(/^<b>Юри<i> «[^»]+» <\/i><\/b>$/);
});
