import type { FacilityId } from '../../../game/src/core/rules/balance/workshop.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';

/** Turns of upkeep that stay in the purse whatever is for sale. */
const RESERVE_TURNS = 10;
const LOAN = 5000;

/** Sets out the finest swords, calls back whoever waits for one, and grows the workshop. */
export function minTheShop(session: GameSession): void {
  appraiseReturns(session);
  arrangeDisplay(session);
  keepPromises(session);
  invest(session);
  payLoan(session);
}

function appraiseReturns({ craft }: GameSession): void {
  for (const sword of craft.craftingSystem.getSwordsInStock()) {
    if (!sword.Appraised) craft.appraiseSword(sword.SwordID);
  }
}

function arrangeDisplay({ craft }: GameSession): void {
  const finest = craft
    .getSaleableItems()
    .map((id) => craft.craftingSystem.getSword(id)!)
    .filter((sword) => sword.Appraised && craft.isSwordDisplayed(sword.SwordID) === 0)
    .sort((a, b) => b.Quality - a.Quality);
  for (const slot of craft.getEmptyDisplaySlots()) {
    const sword = finest.shift();
    if (sword) craft.displaySword(slot, sword.SwordID);
  }
}

function keepPromises(session: GameSession): void {
  for (const { wish, swordIds } of session.getFulfillableCustomerWishes()) {
    session.callBackWishCustomer(wish.wishId, swordIds[0]!);
  }
  for (const { request } of session.getFulfillableRequests()) {
    const swordId = session.getMatchingSwordsForRequest(request.RequestID)[0];
    if (swordId) session.contactRequestedAdventurer(request.RequestID, swordId);
  }
  for (const order of session.craft.getOpenOrders()) {
    const fitting = session.craft
      .getSaleableItems()
      .find((id) => session.craft.swordMeetsOrder(order.OrderID, id));
    if (fitting) session.craft.fulfillOrder(order.OrderID, fitting);
  }
}

function invest(session: GameSession): void {
  const { craft, skillTree } = session;
  const spare = () => craft.getPlayerGold() - RESERVE_TURNS * session.getDailyUpkeep();
  for (const { facilityId, next } of craft.getFacilities()) {
    if (next && next.costGold * 2 <= spare()) craft.upgradeFacility(facilityId as FacilityId);
  }
  const { next } = craft.getMarketInvestmentInfo();
  if (next && next.costGold * 2 <= spare()) craft.investInMarket();
  const { nextCost } = craft.getMasterForgeInfo();
  if (nextCost !== null && nextCost * 2 <= spare()) craft.investMasterForge();
  for (const { id } of skillTree.getNodes()) if (skillTree.canUnlock(id)) session.unlockSkillNode(id);
  for (const { id } of skillTree.getLateSkills()) if (skillTree.canTrainLate(id)) session.trainLateSkill(id);
}

function payLoan(session: GameSession): void {
  const { outstanding } = session.getLoanInfo();
  if (outstanding > 0 && session.getGold() > outstanding * 1.5) session.repayLoan();
  const isBroke = session.getGold() < session.getDailyUpkeep() && outstanding === 0;
  if (isBroke) session.takeLoan(LOAN);
}
