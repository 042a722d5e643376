import { castAfter } from '../people/cast.ts';
import { FILO } from '../people/filo/filo.ts';
import { GALEON } from '../people/galeon/galeon.ts';
import { JIN } from '../people/jin/jin.ts';
import { LUMIEL } from '../people/lumiel/lumiel.ts';
import { MIA } from '../people/mia/mia.ts';
import { NINA } from '../people/nina/nina.ts';
import { OWEN } from '../people/owen/owen.ts';
import { SERA } from '../people/sera/sera.ts';
import { YURI } from '../people/yuri/yuri.ts';
import { INTERLUDE_SCENES } from './interludes.ts';
import type { StoryScene } from './scene.ts';

/** The first client's story goes before all others. */
const [yuri, ...others] = castAfter(YURI, LUMIEL, SERA, NINA, MIA, FILO, GALEON, JIN, OWEN);

/** The scenes of the game's people, in the order in which they are told when several are due. */
export const CAST_SCENES: readonly StoryScene[] = [
  yuri!.life.meeting,
  ...yuri!.life.chapters,
  ...others.map(({ life }) => life.meeting),
  ...others.flatMap(({ life }) => life.milestones),
  ...INTERLUDE_SCENES,
];

/** The lives of the customers of fate, past their first milestone. */
export const CHARACTER_CHAPTER_SCENES: readonly StoryScene[] = others.flatMap(({ life }) => life.chapters);
