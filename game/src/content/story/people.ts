import type { StoryPerson } from './pages.ts';

export { ADELAIDE } from '../people/adelaide/adelaide.ts';
export { CARDINAL } from '../people/cardinal/cardinal.ts';
export { DWARKIN } from '../people/dwarkin/dwarkin.ts';
export { FELIS } from '../people/felis/felis.ts';
export { FILO } from '../people/filo/filo.ts';
export { GALEON } from '../people/galeon/galeon.ts';
export { GUFA } from '../people/gufa/gufa.ts';
export { HADIS } from '../people/hadis/hadis.ts';
export { JIN } from '../people/jin/jin.ts';
export { KAISER } from '../people/kaiser/kaiser.ts';
export { LINDWURM } from '../people/lindwurm/lindwurm.ts';
export { LUMIEL } from '../people/lumiel/lumiel.ts';
export { MIA } from '../people/mia/mia.ts';
export { MORGANA } from '../people/morgana/morgana.ts';
export { NINA } from '../people/nina/nina.ts';
export { NOCT } from '../people/noct/noct.ts';
export { OWEN } from '../people/owen/owen.ts';
export { RICO } from '../people/rico/rico.ts';
export { SELENA } from '../people/selena/selena.ts';
export { SERA } from '../people/sera/sera.ts';
export { TIM } from '../people/tim/tim.ts';
export { VALDO } from '../people/valdo/valdo.ts';
export { VARGAS } from '../people/vargas/vargas.ts';
export { YURI as HEIR } from '../people/yuri/yuri.ts';

export const IRON_VOICE_NAME = '鉄の声';

/** The smith's teacher, dead for decades. */
export const MASTER: StoryPerson = { speakerKey: 'トマス', portrait: 'master' };
