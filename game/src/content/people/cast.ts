import { ADELAIDE } from './adelaide/adelaide.ts';
import { ADELAIDE_WORDS } from './adelaide/words.ts';
import { CARDINAL } from './cardinal/cardinal.ts';
import { CARDINAL_WORDS } from './cardinal/words.ts';
import type { CustomerWords } from './customer-words.ts';
import { DWARKIN } from './dwarkin/dwarkin.ts';
import { DWARKIN_WORDS } from './dwarkin/words.ts';
import { FELIS } from './felis/felis.ts';
import { FELIS_WORDS } from './felis/words.ts';
import { FILO } from './filo/filo.ts';
import { FILO_WORDS } from './filo/words.ts';
import { GALEON } from './galeon/galeon.ts';
import { GALEON_WORDS } from './galeon/words.ts';
import { GUFA } from './gufa/gufa.ts';
import { GUFA_WORDS } from './gufa/words.ts';
import { HADIS } from './hadis/hadis.ts';
import { HADIS_WORDS } from './hadis/words.ts';
import { JIN } from './jin/jin.ts';
import { JIN_WORDS } from './jin/words.ts';
import { KAISER } from './kaiser/kaiser.ts';
import { KAISER_WORDS } from './kaiser/words.ts';
import { LINDWURM } from './lindwurm/lindwurm.ts';
import { LINDWURM_WORDS } from './lindwurm/words.ts';
import { LUMIEL } from './lumiel/lumiel.ts';
import { LUMIEL_WORDS } from './lumiel/words.ts';
import { MIA } from './mia/mia.ts';
import { MIA_WORDS } from './mia/words.ts';
import { MORGANA } from './morgana/morgana.ts';
import { MORGANA_WORDS } from './morgana/words.ts';
import { NINA } from './nina/nina.ts';
import { NINA_WORDS } from './nina/words.ts';
import { NOCT } from './noct/noct.ts';
import { NOCT_WORDS } from './noct/words.ts';
import { OWEN } from './owen/owen.ts';
import { OWEN_WORDS } from './owen/words.ts';
import type { Person, PersonFacts } from './person.ts';
import { RICO } from './rico/rico.ts';
import { RICO_WORDS } from './rico/words.ts';
import { SELENA } from './selena/selena.ts';
import { SELENA_WORDS } from './selena/words.ts';
import { SERA } from './sera/sera.ts';
import { SERA_WORDS } from './sera/words.ts';
import { TIM } from './tim/tim.ts';
import { TIM_WORDS } from './tim/words.ts';
import { VALDO } from './valdo/valdo.ts';
import { VALDO_WORDS } from './valdo/words.ts';
import { VARGAS } from './vargas/vargas.ts';
import { VARGAS_WORDS } from './vargas/words.ts';
import { YURI_WORDS } from './yuri/words.ts';
import { YURI } from './yuri/yuri.ts';

/** Everybody whom the game knows by name from its first day, by id: their dice are drawn in this order. */
export const CAST: readonly Person[] = [
  { ...GALEON, words: GALEON_WORDS },
  { ...LUMIEL, words: LUMIEL_WORDS },
  { ...VALDO, words: VALDO_WORDS },
  { ...SELENA, words: SELENA_WORDS },
  { ...KAISER, words: KAISER_WORDS },
  { ...ADELAIDE, words: ADELAIDE_WORDS },
  { ...JIN, words: JIN_WORDS },
  { ...DWARKIN, words: DWARKIN_WORDS },
  { ...FELIS, words: FELIS_WORDS },
  { ...VARGAS, words: VARGAS_WORDS },
  { ...RICO, words: RICO_WORDS },
  { ...OWEN, words: OWEN_WORDS },
  { ...NOCT, words: NOCT_WORDS },
  { ...MORGANA, words: MORGANA_WORDS },
  { ...SERA, words: SERA_WORDS },
  { ...GUFA, words: GUFA_WORDS },
  { ...HADIS, words: HADIS_WORDS },
  { ...TIM, words: TIM_WORDS },
  { ...LINDWURM, words: LINDWURM_WORDS },
  { ...CARDINAL, words: CARDINAL_WORDS },
  { ...NINA, words: NINA_WORDS },
  { ...MIA, words: MIA_WORDS },
  { ...FILO, words: FILO_WORDS },
  { ...YURI, words: YURI_WORDS },
];

/** The cast with these people first. A list whose order is a rule names only those who come before the others. */
export function castAfter(...first: readonly PersonFacts[]): Person[] {
  const ids = first.map(({ id }) => id);
  const rankOf = ({ id }: Person) => (ids.includes(id) ? ids.indexOf(id) : ids.length);
  return CAST.toSorted((one, other) => rankOf(one) - rankOf(other));
}

/** Whoever is listed has scenes of their own, and never speaks the words of just anybody. */
export const CUSTOMER_WORDS: readonly CustomerWords[] = CAST.map(({ id, words }) => ({ id, ...words }));
