import { castAfter } from '../../../people/cast.ts';
import { DWARKIN } from '../../../people/dwarkin/dwarkin.ts';
import { FILO } from '../../../people/filo/filo.ts';
import { MIA } from '../../../people/mia/mia.ts';
import { NINA } from '../../../people/nina/nina.ts';
import { SELENA } from '../../../people/selena/selena.ts';
import { YURI } from '../../../people/yuri/yuri.ts';
import type { ConversationScene } from '../../scene.ts';

const OPENING_CAST = [FILO, YURI, NINA, MIA, DWARKIN, SELENA];
const CAST = castAfter(...OPENING_CAST);
/** Filo's deal and Yuri's promise come back until they are made: the game needs both. */
const FIRST_TALKS = CAST.map(
  ({ words: { talks } }): ConversationScene =>
    talks[0].when.notFlags ? talks[0] : { ...talks[0], isToldOnce: true },
);

export const OPENING_CAST_SCENES: readonly ConversationScene[] = [
  ...FIRST_TALKS.slice(0, OPENING_CAST.length),
  ...CAST.flatMap(({ words: { talks } }) => talks.slice(1)),
];

export const CHARACTER_ENCOUNTER_SCENES: readonly ConversationScene[] = FIRST_TALKS.slice(
  OPENING_CAST.length,
);
