import type { EffectPreview } from '../../../../core/counter/conversation/answers/effect-preview.ts';
import type { Locale } from '../../../../i18n/locale.ts';
import { translateText } from '../../../../i18n/translate.ts';
import { formatNumber } from '../../../kit/numbers.ts';
import { MAGNITUDE_WORDS, TALK_EFFECT_LABELS } from './effect-words.ts';

/** Infamy harms when it grows, everything else when it shrinks. */
export function isHarmfulEffect({ kind, direction, delta = 0 }: EffectPreview): boolean {
  const way = direction ?? (delta > 0 ? 'up' : delta < 0 ? 'down' : undefined);
  return way === (kind === 'infamy' ? 'up' : 'down');
}

const ARROWS = { up: ' ↑', down: ' ↓' } as const;
const UNITS: Partial<Record<EffectPreview['kind'], string>> = { gold: 'G', bargaining: '%' };

/** One change that an answer brings, as far as the effect tells it. The text is finished. */
export function formatTalkEffect(effect: EffectPreview, locale: Locale): string {
  const { kind, delta, direction, magnitude, target } = effect;
  const label = target ? translateText(target, locale) : TALK_EFFECT_LABELS[kind][locale];
  if (delta === undefined) {
    const size = magnitude ? ` ${MAGNITUDE_WORDS[magnitude][locale]}` : '';
    return `${label}${direction ? ARROWS[direction] : ''}${size}`;
  }
  return `${label} ${delta > 0 ? '+' : '−'}${formatNumber(Math.abs(delta))}${UNITS[kind] ?? ''}`;
}
