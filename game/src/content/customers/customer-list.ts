import { galeon } from './1001-galeon.ts';
import { noct } from './1013-noct.ts';
import { morgana } from './1014-morgana.ts';
import { sera } from './1015-sera.ts';
import { gufa } from './1016-gufa.ts';
import { hadis } from './1017-hadis.ts';
import type { CustomerWords } from './customer-words.ts';

/** Whoever is listed has scenes of their own, and never speaks the words of just anybody. */
export const CUSTOMER_WORDS: readonly CustomerWords[] = [galeon, noct, morgana, sera, gufa, hadis];
