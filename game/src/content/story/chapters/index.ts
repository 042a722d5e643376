import type { StoryScene } from '../scene.ts';
import { ADELAIDE_CHAPTERS } from './adelaide.ts';
import { CARDINAL_CHAPTERS } from './cardinal.ts';
import { DWARKIN_CHAPTERS } from './dwarkin.ts';
import { FELIS_CHAPTERS } from './felis.ts';
import { GUFA_CHAPTERS } from './gufa.ts';
import { HADIS_CHAPTERS } from './hadis.ts';
import { KAISER_CHAPTERS } from './kaiser.ts';
import { LINDWURM_CHAPTERS } from './lindwurm.ts';
import { MORGANA_CHAPTERS } from './morgana.ts';
import { NOCT_CHAPTERS } from './noct.ts';
import { RICO_CHAPTERS } from './rico.ts';
import { SELENA_CHAPTERS } from './selena.ts';
import { TIM_CHAPTERS } from './tim.ts';
import { VALDO_CHAPTERS } from './valdo.ts';
import { VARGAS_CHAPTERS } from './vargas.ts';

/** The lives of the customers of fate, past their first milestone. */
export const CHARACTER_CHAPTER_SCENES: readonly StoryScene[] = [
  ...VALDO_CHAPTERS,
  ...SELENA_CHAPTERS,
  ...KAISER_CHAPTERS,
  ...ADELAIDE_CHAPTERS,
  ...DWARKIN_CHAPTERS,
  ...FELIS_CHAPTERS,
  ...VARGAS_CHAPTERS,
  ...RICO_CHAPTERS,
  ...NOCT_CHAPTERS,
  ...MORGANA_CHAPTERS,
  ...GUFA_CHAPTERS,
  ...HADIS_CHAPTERS,
  ...TIM_CHAPTERS,
  ...LINDWURM_CHAPTERS,
  ...CARDINAL_CHAPTERS,
];
