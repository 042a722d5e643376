import type { StoryScene } from '../scene.ts';
import { CARDINAL_CHAPTERS } from './cardinal.ts';
import { DWARKIN_CHAPTERS } from './dwarkin.ts';
import { GUFA_CHAPTERS } from './gufa.ts';
import { MORGANA_CHAPTERS } from './morgana.ts';
import { RICO_CHAPTERS } from './rico.ts';
import { SELENA_CHAPTERS } from './selena.ts';

/** The lives of the customers of fate, past their first milestone. */
export const CHARACTER_CHAPTER_SCENES: readonly StoryScene[] = [
  ...SELENA_CHAPTERS,
  ...DWARKIN_CHAPTERS,
  ...RICO_CHAPTERS,
  ...MORGANA_CHAPTERS,
  ...GUFA_CHAPTERS,
  ...CARDINAL_CHAPTERS,
];
