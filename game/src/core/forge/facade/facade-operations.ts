import { combineOperations } from '../../combine-operations.ts';
import { appraisalEyeOperations } from './appraisal-eye.ts';
import { coreOperations } from './core.ts';
import { facilityOperations } from './facilities.ts';
import { factionFavorOperations } from './faction-favor.ts';
import { knowledgeOperations } from './knowledge.ts';
import { legendOperations } from './legends.ts';
import { masterForgeOperations } from './master-forge.ts';
import { partsOperations } from './parts.ts';
import { swordPowerOperations } from './sword-power.ts';

/** Every operation that the workshop offers, one line a topic. */
export const facadeOperations = combineOperations(
  coreOperations,
  partsOperations,
  appraisalEyeOperations,
  swordPowerOperations,
  facilityOperations,
  knowledgeOperations,
  legendOperations,
  masterForgeOperations,
  factionFavorOperations,
);
