import { galeon } from './1001-galeon.ts';
import { lumiel } from './1002-lumiel.ts';
import { valdo } from './1003-valdo.ts';
import { selena } from './1004-selena.ts';
import { kaiser } from './1005-kaiser.ts';
import { adelaide } from './1006-adelaide.ts';
import { jin } from './1007-jin.ts';
import { dwarkin } from './1008-dwarkin.ts';
import { felis } from './1009-felis.ts';
import { vargas } from './1010-vargas.ts';
import { rico } from './1011-rico.ts';
import { owen } from './1012-owen.ts';
import { noct } from './1013-noct.ts';
import { morgana } from './1014-morgana.ts';
import { sera } from './1015-sera.ts';
import { gufa } from './1016-gufa.ts';
import { hadis } from './1017-hadis.ts';
import { tim } from './1018-tim.ts';
import { lindwurm } from './1019-lindwurm.ts';
import { cardinal } from './1020-cardinal.ts';
import { nina } from './1021-nina.ts';
import { mia } from './1022-mia.ts';
import { filo } from './1023-filo.ts';
import { yuri } from './1024-yuri.ts';
import type { CustomerWords } from './customer-words.ts';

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
