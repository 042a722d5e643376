import type { FateLeaning } from '../../../core/rules/people/fate-leaning.ts';

import type { Tone } from './tones.ts';

/** Where the sword will take its owner, as far as the smith can tell. */
export const FATE_LEANINGS: Readonly<Record<FateLeaning | 'unknown', { text: string; tone: Tone }>> = {
  hero: { text: '御して英雄となる側へ傾く', tone: 'ok' },
  berserk: { text: '呑まれて暴走する側へ傾く', tone: 'bad' },
  even: { text: 'どちらに転ぶか読み切れない', tone: 'warn' },
  unknown: { text: 'どちらに転ぶか読み切れない', tone: 'warn' },
};
