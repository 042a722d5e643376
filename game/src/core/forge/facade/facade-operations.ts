import { combineOperations } from '../../combine-operations.ts';
import { appraisalEyeOperations } from './appraisal-eye.ts';
import { coreOperations } from './core.ts';
import { facilityOperations } from './facilities.ts';
import { chargeOperations } from './forging/charges.ts';
import { combinationLeadOperations } from './forging/combination-leads.ts';
import { combinationOperations } from './forging/combinations.ts';
import { completeCraftOperations } from './forging/complete-craft.ts';
import { craftRecordOperations } from './forging/craft-records.ts';
import { forgeConditionOperations } from './forging/forge-condition.ts';
import { forgeJobOperations } from './forging/forge-jobs.ts';
import { purificationOperations } from './forging/purification.ts';
import { reforgingOperations } from './forging/reforging.ts';
import { knowledgeOperations } from './knowledge.ts';
import { commissionGoodsOperations } from './market/commission-goods.ts';
import { marketOperations } from './market/market-prices.ts';
import { materialOrderOperations } from './market/material-orders.ts';
import { supplyOperations } from './market/supply.ts';
import { masterForgeOperations } from './master-forge.ts';
import { partsOperations } from './parts.ts';
import { questOperations } from './quests.ts';
import { factionFavorOperations } from './standing/faction-favor.ts';
import { factionOperations } from './standing/factions.ts';
import { fameOperations } from './standing/fame.ts';
import { swordOrderOperations } from './standing/sword-orders.ts';
import { worldFeedbackOperations } from './standing/world-feedback.ts';
import { stateOperations } from './state.ts';
import { swordPowerOperations } from './sword-power.ts';
import { browsingOperations } from './swords/browsing.ts';
import { displayOperations } from './swords/display.ts';
import { galleryOperations } from './swords/gallery.ts';
import { legendOperations } from './swords/legends.ts';
import { saleOperations } from './swords/sales.ts';
import { swordPriceOperations } from './swords/sword-prices.ts';
import { transferOperations } from './swords/transfers.ts';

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
  commissionGoodsOperations,
  fameOperations,
  factionOperations,
  swordOrderOperations,
  worldFeedbackOperations,
  displayOperations,
  galleryOperations,
  browsingOperations,
  swordPriceOperations,
  saleOperations,
  transferOperations,
  questOperations,
  stateOperations,
);
