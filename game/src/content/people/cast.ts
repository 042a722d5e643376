import { ADELAIDE } from './adelaide/adelaide.ts';
import { ADELAIDE_LIFE } from './adelaide/life.ts';
import { ADELAIDE_WORDS } from './adelaide/words.ts';
import { CARDINAL } from './cardinal/cardinal.ts';
import { CARDINAL_LIFE } from './cardinal/life.ts';
import { CARDINAL_WORDS } from './cardinal/words.ts';
import type { CustomerWords } from './customer-words.ts';
import { DWARKIN } from './dwarkin/dwarkin.ts';
import { DWARKIN_LIFE } from './dwarkin/life.ts';
import { DWARKIN_WORDS } from './dwarkin/words.ts';
import { FELIS } from './felis/felis.ts';
import { FELIS_LIFE } from './felis/life.ts';
import { FELIS_WORDS } from './felis/words.ts';
import { FILO } from './filo/filo.ts';
import { FILO_LIFE } from './filo/life.ts';
import { FILO_WORDS } from './filo/words.ts';
import { GALEON } from './galeon/galeon.ts';
import { GALEON_LIFE } from './galeon/life.ts';
import { GALEON_WORDS } from './galeon/words.ts';
import { GUFA } from './gufa/gufa.ts';
import { GUFA_LIFE } from './gufa/life.ts';
import { GUFA_WORDS } from './gufa/words.ts';
import { HADIS } from './hadis/hadis.ts';
import { HADIS_LIFE } from './hadis/life.ts';
import { HADIS_WORDS } from './hadis/words.ts';
import { JIN } from './jin/jin.ts';
import { JIN_LIFE } from './jin/life.ts';
import { JIN_WORDS } from './jin/words.ts';
import { KAISER } from './kaiser/kaiser.ts';
import { KAISER_LIFE } from './kaiser/life.ts';
import { KAISER_WORDS } from './kaiser/words.ts';
import { LINDWURM_LIFE } from './lindwurm/life.ts';
import { LINDWURM } from './lindwurm/lindwurm.ts';
import { LINDWURM_WORDS } from './lindwurm/words.ts';
import { LUMIEL_LIFE } from './lumiel/life.ts';
import { LUMIEL } from './lumiel/lumiel.ts';
import { LUMIEL_WORDS } from './lumiel/words.ts';
import { MIA_LIFE } from './mia/life.ts';
import { MIA } from './mia/mia.ts';
import { MIA_WORDS } from './mia/words.ts';
import { MORGANA_LIFE } from './morgana/life.ts';
import { MORGANA } from './morgana/morgana.ts';
import { MORGANA_WORDS } from './morgana/words.ts';
import { NINA_LIFE } from './nina/life.ts';
import { NINA } from './nina/nina.ts';
import { NINA_WORDS } from './nina/words.ts';
import { NOCT_LIFE } from './noct/life.ts';
import { NOCT } from './noct/noct.ts';
import { NOCT_WORDS } from './noct/words.ts';
import { OWEN_LIFE } from './owen/life.ts';
import { OWEN } from './owen/owen.ts';
import { OWEN_WORDS } from './owen/words.ts';
import type { Person, PersonFacts } from './person.ts';
import { RICO_LIFE } from './rico/life.ts';
import { RICO } from './rico/rico.ts';
import { RICO_WORDS } from './rico/words.ts';
import { SELENA_LIFE } from './selena/life.ts';
import { SELENA } from './selena/selena.ts';
import { SELENA_WORDS } from './selena/words.ts';
import { SERA_LIFE } from './sera/life.ts';
import { SERA } from './sera/sera.ts';
import { SERA_WORDS } from './sera/words.ts';
import { TIM_LIFE } from './tim/life.ts';
import { TIM } from './tim/tim.ts';
import { TIM_WORDS } from './tim/words.ts';
import { VALDO_LIFE } from './valdo/life.ts';
import { VALDO } from './valdo/valdo.ts';
import { VALDO_WORDS } from './valdo/words.ts';
import { VARGAS_LIFE } from './vargas/life.ts';
import { VARGAS } from './vargas/vargas.ts';
import { VARGAS_WORDS } from './vargas/words.ts';
import { YURI_LIFE } from './yuri/life.ts';
import { YURI_WORDS } from './yuri/words.ts';
import { YURI } from './yuri/yuri.ts';

/** Everybody whom the game knows by name from its first day, by id: their dice are drawn in this order. */
export const CAST: readonly Person[] = [
  { ...GALEON, words: GALEON_WORDS, life: GALEON_LIFE },
  { ...LUMIEL, words: LUMIEL_WORDS, life: LUMIEL_LIFE },
  { ...VALDO, words: VALDO_WORDS, life: VALDO_LIFE },
  { ...SELENA, words: SELENA_WORDS, life: SELENA_LIFE },
  { ...KAISER, words: KAISER_WORDS, life: KAISER_LIFE },
  { ...ADELAIDE, words: ADELAIDE_WORDS, life: ADELAIDE_LIFE },
  { ...JIN, words: JIN_WORDS, life: JIN_LIFE },
  { ...DWARKIN, words: DWARKIN_WORDS, life: DWARKIN_LIFE },
  { ...FELIS, words: FELIS_WORDS, life: FELIS_LIFE },
  { ...VARGAS, words: VARGAS_WORDS, life: VARGAS_LIFE },
  { ...RICO, words: RICO_WORDS, life: RICO_LIFE },
  { ...OWEN, words: OWEN_WORDS, life: OWEN_LIFE },
  { ...NOCT, words: NOCT_WORDS, life: NOCT_LIFE },
  { ...MORGANA, words: MORGANA_WORDS, life: MORGANA_LIFE },
  { ...SERA, words: SERA_WORDS, life: SERA_LIFE },
  { ...GUFA, words: GUFA_WORDS, life: GUFA_LIFE },
  { ...HADIS, words: HADIS_WORDS, life: HADIS_LIFE },
  { ...TIM, words: TIM_WORDS, life: TIM_LIFE },
  { ...LINDWURM, words: LINDWURM_WORDS, life: LINDWURM_LIFE },
  { ...CARDINAL, words: CARDINAL_WORDS, life: CARDINAL_LIFE },
  { ...NINA, words: NINA_WORDS, life: NINA_LIFE },
  { ...MIA, words: MIA_WORDS, life: MIA_LIFE },
  { ...FILO, words: FILO_WORDS, life: FILO_LIFE },
  { ...YURI, words: YURI_WORDS, life: YURI_LIFE },
];

/** The cast with these people first. A list whose order is a rule names only those who come before the others. */
export function castAfter(...first: readonly PersonFacts[]): Person[] {
  const ids = first.map(({ id }) => id);
  const rankOf = ({ id }: Person) => (ids.includes(id) ? ids.indexOf(id) : ids.length);
  return CAST.toSorted((one, other) => rankOf(one) - rankOf(other));
}

/** Whoever is listed has scenes of their own, and never speaks the words of just anybody. */
export const CUSTOMER_WORDS: readonly CustomerWords[] = CAST.map(({ id, words }) => ({ id, ...words }));
