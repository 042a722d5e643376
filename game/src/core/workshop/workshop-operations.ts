import { combineOperations } from '../combine-operations.ts';
import { questOperations } from '../world/adventurers/quests.ts';
import { factionFavorOperations } from '../world/factions/faction-favor.ts';
import { factionOperations } from '../world/factions/factions.ts';
import { swordOrderOperations } from '../world/factions/sword-orders.ts';
import { fameOperations } from '../world/fame/fame.ts';
import { worldFeedbackOperations } from '../world/fame/world-feedback.ts';
import { appraisalEyeOperations } from './appraisal/appraisal-eye.ts';
import { facilityOperations } from './facilities/facilities.ts';
import { masterForgeOperations } from './facilities/master-forge.ts';
import { chargeOperations } from './forging/charges.ts';
import { combinationLeadOperations } from './forging/combination-leads.ts';
import { combinationOperations } from './forging/combinations.ts';
import { completeCraftOperations } from './forging/complete-craft.ts';
import { craftRecordOperations } from './forging/craft-records.ts';
import { forgeConditionOperations } from './forging/forge-condition.ts';
import { forgeJobOperations } from './forging/forge-jobs.ts';
import { purificationOperations } from './forging/purification.ts';
import { reforgingOperations } from './forging/reforging.ts';
import { marketOperations } from './market/market-prices.ts';
import { materialOrderOperations } from './market/material-orders.ts';
import { supplyOperations } from './market/supply.ts';
import { knowledgeOperations } from './materials/knowledge.ts';
import { offeredBalances } from './offered/balances.ts';
import { offeredBrowsing } from './offered/browsing.ts';
import { offeredCommissionGoods } from './offered/commission-goods.ts';
import { offeredOperations } from './offered/operations.ts';
import { partsOperations } from './parts.ts';
import { stateOperations } from './saving/state.ts';
import { coreOperations } from './smith.ts';
import { displayOperations } from './swords/display.ts';
import { galleryOperations } from './swords/gallery.ts';
import { legendOperations } from './swords/legends.ts';
import { saleOperations } from './swords/sales.ts';
import { swordPowerOperations } from './swords/sword-power.ts';
import { swordPriceOperations } from './swords/sword-prices.ts';
import { transferOperations } from './swords/transfers.ts';

/** Every operation that the workshop offers, one line a topic. */
export const workshopOperations = combineOperations(
  coreOperations,
  partsOperations,
  appraisalEyeOperations,
  swordPowerOperations,
  facilityOperations,
  knowledgeOperations,
  legendOperations,
  masterForgeOperations,
  factionFavorOperations,
  forgeJobOperations,
  forgeConditionOperations,
  chargeOperations,
  completeCraftOperations,
  craftRecordOperations,
  combinationOperations,
  combinationLeadOperations,
  reforgingOperations,
  purificationOperations,
  marketOperations,
  materialOrderOperations,
  supplyOperations,
  fameOperations,
  factionOperations,
  swordOrderOperations,
  worldFeedbackOperations,
  displayOperations,
  galleryOperations,
  swordPriceOperations,
  saleOperations,
  transferOperations,
  questOperations,
  stateOperations,
  offeredOperations,
  offeredBalances,
  offeredBrowsing,
  offeredCommissionGoods,
);
