import type { EffectPreview } from '../../../../core/counter/conversation/answers/effect-preview.ts';

/** Infamy harms when it grows, everything else when it shrinks. */
export function isHarmfulEffect({ kind, direction, delta = 0 }: EffectPreview): boolean {
  const goesUp = direction ? direction === 'up' : delta > 0;
  return goesUp === (kind === 'infamy');
}
