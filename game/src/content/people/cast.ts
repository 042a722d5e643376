import { adelaide } from './adelaide/words.ts';
import { cardinal } from './cardinal/words.ts';
import type { CustomerWords } from './customer-words.ts';
import { dwarkin } from './dwarkin/words.ts';
import { felis } from './felis/words.ts';
import { filo } from './filo/words.ts';
import { galeon } from './galeon/words.ts';
import { gufa } from './gufa/words.ts';
import { hadis } from './hadis/words.ts';
import { jin } from './jin/words.ts';
import { kaiser } from './kaiser/words.ts';
import { lindwurm } from './lindwurm/words.ts';
import { lumiel } from './lumiel/words.ts';
import { mia } from './mia/words.ts';
import { morgana } from './morgana/words.ts';
import { nina } from './nina/words.ts';
import { noct } from './noct/words.ts';
import { owen } from './owen/words.ts';
import { rico } from './rico/words.ts';
import { selena } from './selena/words.ts';
import { sera } from './sera/words.ts';
import { tim } from './tim/words.ts';
import { valdo } from './valdo/words.ts';
import { vargas } from './vargas/words.ts';
import { yuri } from './yuri/words.ts';

/** Whoever is listed has scenes of their own, and never speaks the words of just anybody. */
export const CUSTOMER_WORDS: readonly CustomerWords[] = [
  galeon,
  lumiel,
  valdo,
  selena,
  kaiser,
  adelaide,
  jin,
  dwarkin,
  felis,
  vargas,
  rico,
  owen,
  noct,
  morgana,
  sera,
  gufa,
  hadis,
  tim,
  lindwurm,
  cardinal,
  nina,
  mia,
  filo,
  yuri,
];
