import { combineOperations } from '../combine-operations.ts';
import { choiceEffectOperations } from '../counter/conversation/answers/choice-effects.ts';
import { effectPreviewOperations } from '../counter/conversation/answers/effect-preview.ts';
import { arrivalReasonOperations } from '../counter/conversation/arrival-reasons.ts';
import { openingLineOperations } from '../counter/conversation/opening-lines.ts';
import { purposeOperations } from '../counter/conversation/purposes.ts';
import { sceneContextOperations } from '../counter/conversation/scenes/scene-context.ts';
import { talkOperations } from '../counter/conversation/talk.ts';
import { talkViewOperations } from '../counter/conversation/talk-view.ts';
import { customerNatureOperations } from '../counter/customers/customer-nature.ts';
import { customerPurseOperations } from '../counter/customers/customer-purses.ts';
import { swordProvenanceOperations } from '../counter/customers/sword-provenance.ts';
import { exhibitionPreviewOperations } from '../counter/exhibition/preview.ts';
import { exhibitionRequestOperations } from '../counter/exhibition/requests.ts';
import { deceitRevealOperations } from '../counter/offers/deceit-reveals.ts';
import { materialHearsayOperations } from '../counter/offers/material-hearsay.ts';
import { materialOfferOperations } from '../counter/offers/material-offers.ts';
import { swordBuybackOperations } from '../counter/offers/sword-buyback.ts';
import { swordExchangeOperations } from '../counter/offers/sword-exchange.ts';
import { purchaseBlockOperations } from '../counter/purchase/purchase-blocks.ts';
import { purchasePreviewOperations } from '../counter/purchase/purchase-preview.ts';
import { purchaseReadoutOperations } from '../counter/purchase/purchase-readout.ts';
import { materialSaleOperations } from '../counter/sale/material-sales.ts';
import { saleToCustomerOperations } from '../counter/sale/sale.ts';
import { shopContractOperations } from '../counter/sale/shop-contracts.ts';
import { tradeTermOperations } from '../counter/sale/trade-terms.ts';
import { trustOperations } from '../counter/sale/trust.ts';
import { leavingOperations } from '../counter/visit/leaving.ts';
import { reservationOperations } from '../counter/wishes/reservations.ts';
import { wishOperations } from '../counter/wishes/wishes.ts';
import { caseContextOperations } from '../lives/cases/case-context.ts';
import { caseOperations } from '../lives/cases/cases.ts';
import { renownOperations } from '../lives/deeds/renown.ts';
import { swordDeedOperations } from '../lives/deeds/sword-deeds.ts';
import { trophyOperations } from '../lives/deeds/trophies.ts';
import { trophyAnswerOperations } from '../lives/deeds/trophy-answers.ts';
import { aftermathOperations } from '../lives/hearsay/aftermath.ts';
import { hearsayOperations } from '../lives/hearsay/hearsay.ts';
import { customerDeathOperations } from '../lives/lineage/customer-deaths.ts';
import { lifespanOperations } from '../lives/lineage/lifespans.ts';
import { reincarnationOperations } from '../lives/lineage/reincarnation.ts';
import { retirementOperations } from '../lives/lineage/retirement.ts';
import { successionOperations } from '../lives/lineage/succession.ts';
import { customerArcOperations } from '../lives/people/customer-arc.ts';
import { personFateOperations } from '../lives/people/person-fate.ts';
import { progressOperations } from '../lives/people/progress.ts';
import { returnOperations } from '../lives/people/returns.ts';
import { threadOperations } from '../lives/people/threads.ts';
import { yuriCareerOperations } from '../lives/people/yuri-career.ts';
import { relicOperations } from '../lives/relics/relics.ts';
import { campaignOperations } from '../lives/story/campaign.ts';
import { chronicleConditionOperations } from '../lives/story/chronicles/chronicle-conditions.ts';
import { chronicleOperations } from '../lives/story/chronicles/chronicles.ts';
import { objectiveOperations } from '../lives/story/objectives.ts';
import { storySceneOperations } from '../lives/story/story-scenes.ts';
import { adventurerPowerOperations } from '../world/adventurers/adventurer-power.ts';
import { dispatchOperations } from '../world/adventurers/dispatches.ts';
import { commissionRunOperations } from '../world/errands/commissions/commission-runs.ts';
import { commissionOperations } from '../world/errands/commissions/commissions.ts';
import { counterErrandOperations } from '../world/errands/commissions/counter-errands.ts';
import { deliverySettlementOperations } from '../world/errands/commissions/delivery-settlement.ts';
import { guildBoardOperations } from '../world/errands/commissions/guild-board.ts';
import { discoveryOperations } from '../world/errands/discovery/discovery.ts';
import { expeditionOperations } from '../world/errands/expeditions/expeditions.ts';
import { runPreviewOperations } from '../world/errands/expeditions/run-previews.ts';
import { giftOperations } from '../world/errands/gifts/gifts.ts';
import { groundOperations } from '../world/errands/grounds.ts';
import { adventurerRequestOperations } from '../world/errands/requests/adventurer-requests.ts';
import { ancientCommissionOperations } from '../world/errands/requests/ancient-commissions.ts';
import { orderBoardOperations } from '../world/errands/requests/order-board.ts';
import { covetedSwordOperations } from '../world/factions/coveted-swords.ts';
import { donationOperations } from '../world/factions/donations.ts';
import { factionOrderOperations } from '../world/factions/faction-orders.ts';
import { factionPromiseOperations } from '../world/factions/faction-promises.ts';
import { factionTradeOperations } from '../world/factions/faction-trade.ts';
import { warOperations } from '../world/factions/wars.ts';
import { accessorOperations } from './accessors.ts';
import { closeShopOperations } from './day/close-shop.ts';
import { loanOperations } from './day/loans.ts';
import { morningNewsOperations } from './day/morning-news.ts';
import { openShopOperations } from './day/open-shop.ts';
import { relicOpeningOperations } from './day/relic-openings.ts';
import { identityOperations } from './identities.ts';
import { newGameOperations } from './new-game.ts';
import { offeredBalances } from './offered/balances.ts';
import { offeredOperations } from './offered/operations.ts';
import { loadOperations } from './saving/load-state.ts';
import { saveOperations } from './saving/save-state.ts';
import { timeSkipOperations } from './time-skip/time-skip.ts';
import { appointmentOperations } from './visitors/appointments.ts';
import { arrivalOperations } from './visitors/arrivals.ts';
import { awaitedVisitOperations } from './visitors/awaited-visits.ts';
import { forecastOperations } from './visitors/forecasts.ts';
import { trafficOperations } from './visitors/traffic.ts';

/** Every operation that a running game offers, one line a topic. */
export const sessionOperations = combineOperations(
  accessorOperations,
  identityOperations,
  newGameOperations,
  openShopOperations,
  morningNewsOperations,
  relicOpeningOperations,
  trafficOperations,
  appointmentOperations,
  arrivalOperations,
  awaitedVisitOperations,
  forecastOperations,
  closeShopOperations,
  loanOperations,
  timeSkipOperations,
  saveOperations,
  loadOperations,
  customerNatureOperations,
  customerPurseOperations,
  swordProvenanceOperations,
  purchaseBlockOperations,
  purchasePreviewOperations,
  purchaseReadoutOperations,
  trustOperations,
  swordExchangeOperations,
  talkOperations,
  talkViewOperations,
  sceneContextOperations,
  effectPreviewOperations,
  choiceEffectOperations,
  arrivalReasonOperations,
  purposeOperations,
  openingLineOperations,
  materialOfferOperations,
  materialHearsayOperations,
  deceitRevealOperations,
  swordBuybackOperations,
  leavingOperations,
  reservationOperations,
  wishOperations,
  tradeTermOperations,
  shopContractOperations,
  saleToCustomerOperations,
  materialSaleOperations,
  exhibitionPreviewOperations,
  exhibitionRequestOperations,
  groundOperations,
  adventurerRequestOperations,
  orderBoardOperations,
  commissionOperations,
  counterErrandOperations,
  runPreviewOperations,
  commissionRunOperations,
  deliverySettlementOperations,
  guildBoardOperations,
  discoveryOperations,
  expeditionOperations,
  giftOperations,
  ancientCommissionOperations,
  adventurerPowerOperations,
  dispatchOperations,
  warOperations,
  covetedSwordOperations,
  factionTradeOperations,
  factionPromiseOperations,
  donationOperations,
  factionOrderOperations,
  lifespanOperations,
  customerDeathOperations,
  reincarnationOperations,
  progressOperations,
  successionOperations,
  retirementOperations,
  customerArcOperations,
  personFateOperations,
  threadOperations,
  yuriCareerOperations,
  returnOperations,
  swordDeedOperations,
  renownOperations,
  hearsayOperations,
  trophyOperations,
  trophyAnswerOperations,
  aftermathOperations,
  relicOperations,
  caseContextOperations,
  caseOperations,
  storySceneOperations,
  campaignOperations,
  objectiveOperations,
  chronicleConditionOperations,
  chronicleOperations,
  offeredOperations,
  offeredBalances,
);
