import type { CueName } from '../../../audio/manifest.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';

/** The figure of music that belongs to a person. Some cues are spelled unlike the names. */
const CUSTOMER_MOTIFS: Readonly<Record<number, CueName>> = {
  1001: 'motif_galeon',
  1002: 'motif_lumiel',
  1003: 'motif_valdo',
  1004: 'motif_selena',
  1005: 'motif_kaiser',
  1006: 'motif_adelaide',
  1007: 'motif_jin',
  1008: 'motif_dwarkin',
  1009: 'motif_felis',
  1010: 'motif_vargas',
  1011: 'motif_rico',
  1012: 'motif_owen',
  1013: 'motif_noct',
  1014: 'motif_morgana',
  1015: 'motif_sera',
  1016: 'motif_gufa',
  1017: 'motif_hadis',
  1018: 'motif_tim',
  1019: 'motif_lindwurm',
  1020: 'motif_cardinal',
  1021: 'motif_nina',
  1022: 'motif_mia',
  1023: 'motif_filo',
  1024: 'motif_yuri',
};

/** Nothing for those who have none. */
export const customerMotif = (customerId: CustomerId): CueName | undefined => CUSTOMER_MOTIFS[customerId];
