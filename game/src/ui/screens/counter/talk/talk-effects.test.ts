/*
 * Checks the text and the good or bad colouring of an effect at each degree of knowledge, from the
 * bare kind to the exact number.
 */
import { expect, it } from 'vitest';
import type { EffectPreview } from '../../../../core/counter/conversation/answers/effect-preview.ts';
import { formatTalkEffect, isHarmfulEffect } from './talk-effects.ts';

// Each row gives the effect, its Japanese text and whether it harms. Infamy turns the rule round:
// it harms going up, not at −2, and without a direction it counts as harmless.
it.each<[EffectPreview, string, boolean]>([
  [{ kind: 'impression' }, '印象', false],
  [{ kind: 'trust', direction: 'up' }, '信頼 ↑', false],
  [{ kind: 'trust', direction: 'down', magnitude: 'medium' }, '信頼 ↓ 中', true],
  [{ kind: 'infamy' }, '悪名', false],
  [{ kind: 'infamy', direction: 'up' }, '悪名 ↑', true],
  [{ kind: 'infamy', delta: -2 }, '悪名 −2', false],
  [{ kind: 'gold', delta: -1200 }, '資金 −1,200G', true],
  [{ kind: 'bargaining', delta: 8 }, '値付け交渉 +8%', false],
  [{ kind: 'faction', target: '騎士団', delta: 3 }, '騎士団 +3', false],
])('tells %o as "%s"', (effect, text, isHarmful) => {
  expect(formatTalkEffect(effect, 'ja')).toBe(text);
  expect(isHarmfulEffect(effect)).toBe(isHarmful);
});

it('names the faction in the language of the other words', () => {
  // None of the three characters may remain, so an untranslated name fails.
  expect(formatTalkEffect({ kind: 'faction', target: '騎士団', direction: 'up' }, 'en')).not.toMatch(
    /[騎士団]/,
  );
});
