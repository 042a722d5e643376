import type { FacilityId } from '../../../game/src/core/rules/balance/workshop.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';
import type { Habits } from './habits.ts';

/** Sets out the finest swords, calls back whoever waits for one, and grows the workshop. */
export function minTheShop(session: GameSession, habits: Habits): void {
  appraiseReturns(session);
  arrangeDisplay(session);
  keepPromises(session);
  invest(session, habits);
  payLoan(session, habits);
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

function invest(session: GameSession, { reserveTurns, investShare }: Habits): void {
  const { craft, skillTree } = session;
  const canSpend = (cost: number) =>
    cost <= (craft.getPlayerGold() - reserveTurns * session.getDailyUpkeep()) * investShare;
  for (const { facilityId, next } of craft.getFacilities()) {
    if (next && canSpend(next.costGold)) craft.upgradeFacility(facilityId as FacilityId);
  }
  const { next } = craft.getMarketInvestmentInfo();
  if (next && canSpend(next.costGold)) craft.investInMarket();
  const { nextCost } = craft.getMasterForgeInfo();
  if (nextCost !== null && canSpend(nextCost)) craft.investMasterForge();
  for (const { id } of skillTree.getNodes()) if (skillTree.canUnlock(id)) session.unlockSkillNode(id);
  for (const { id } of skillTree.getLateSkills()) if (skillTree.canTrainLate(id)) session.trainLateSkill(id);
}

function payLoan(session: GameSession, { loan, paysEarly }: Habits): void {
  const { outstanding, daysLeft } = session.getLoanInfo();
  const canSpareIt = paysEarly && session.getGold() > outstanding * 1.5;
  if (outstanding > 0 && (canSpareIt || daysLeft === 0)) session.repayLoan();
  if (outstanding === 0 && session.getGold() < session.getDailyUpkeep()) session.takeLoan(loan);
}
