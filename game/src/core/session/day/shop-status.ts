/*
 * Reduces the state of a session to the counts on the workshop's menu, without opening a day or
 * changing a field of the session itself. A few lists are fetched first because more than one
 * number may rest on them, and the other values are read one by one inside guards. The helpers
 * below answer the questions that take more than the length of a list.
 */
import { lengthOrZero, safeNumber } from '../../rules/numbers.ts';
import type { GameSession } from '../game-session.ts';

/** The numbers on the workshop's menu. */
export interface ShopStatusSummary {
  forging: number;
  /** Turns until the next sword is ready; null when nothing is in the forge. */
  forgeSoonest: number | null;
  /**
   * Held at zero when more jobs are running than there are places.
   */
  forgeFree: number;
  canForgeNow: boolean;
  reforgeable: number;
  unappraised: number;
  saleable: number;
  errands: number;
  incoming: number;
  deliveries: number;
  /**
   * Requests, customer wishes and ancient commissions together; `wantedReady` counts those of the
   * same three kinds that can be fulfilled.
   */
  wanted: number;
  wantedReady: number;
  orders: number;
  forecast: number;
  story: number;
  mastery: number;
  facilities: number;
  destined: number;
}

const LEADS_CHECKED = 24;
/**
 * Limits the waiting queue only; foretold visits are added on top of it.
 */
const QUEUE_SHOWN = 9;
const TURNS_SHOWN = 30;

/** Each number is read by itself, so that one faulty record cannot take the whole menu away. */
export function summarizeShopStatus(session: GameSession): ShopStatusSummary {
  const { craft } = session;
  const jobs = listOrNone(() => craft.getActiveForges());
  const wishes = listOrNone(() => session.getActiveCustomerWishes());
  const requests = listOrNone(() => session.getActiveRequests());
  const elders = listOrNone(() => session.getActiveAncientCommissions());
  // Takes a function and not a finished list, so that the reading itself happens inside the guard.
  const count = (read: () => readonly unknown[]) => safeNumber(() => lengthOrZero(read()));

  // `forgeSoonest` looks at the length first because `Math.min` of nothing is Infinity. Overdue
  // jobs count as 0, so -1 and 3 days give 0. `canForgeNow` is turned into a number and back to
  // pass through the same guard.
  return {
    forging: jobs.length,
    forgeSoonest: jobs.length > 0 ? Math.min(...jobs.map((job) => Math.max(0, job.RemainingDays))) : null,
    forgeFree: safeNumber(() => Math.max(0, craft.getMaxConcurrentForges() - jobs.length)),
    canForgeNow: safeNumber(() => Number(canForgeNow(session))) > 0,
    reforgeable: count(() => craft.getReforgeTargets()),
    unappraised: count(() => craft.craftingSystem.getSwordsInStock().filter((sword) => !sword.Appraised)),
    saleable: count(() => craft.getSaleableItems()),
    errands:
      count(() => session.getMaterialCommissions()) +
      count(() => session.getActiveExpeditions()) +
      count(() => adventurersOnQuest(session)),
    incoming: safeNumber(() => craft.getMaterialOrderCount()),
    deliveries: count(() => session.getPendingCommissionDeliveries()),
    wanted: requests.length + wishes.length + elders.length,
    wantedReady:
      count(() => session.getFulfillableRequests()) +
      count(() => session.getFulfillableCustomerWishes()) +
      count(() => elders.filter(({ id }) => session.getFulfillableAncientCommission(id).length > 0)),
    orders: count(() => craft.getOpenOrders()),
    forecast: safeNumber(() => expectedVisitors(session)),
    story: count(() => session.getPendingStoryScenes()),
    mastery: safeNumber(() => session.getMasteryPoints()),
    facilities: safeNumber(() => affordableFacilities(session)),
    destined: count(() => session.getPeopleThreads().filter(({ stage, fate }) => stage === 3 && !fate)),
  };
}

/**
 * Covers both a read that throws and one that returns nothing.
 */
function listOrNone<T>(read: () => T[]): T[] {
  try {
    return read() ?? [];
  } catch {
    return [];
  }
}

function canForgeNow({ craft }: GameSession): boolean {
  const known = craft.recipeManager.getUnlockedRecipes();
  // Null means that nothing is lacking. The combination leads are fetched only when no known
  // recipe passes.
  const hasAll = known.some((recipe) => craft.materialManager.findShortfall(recipe.Materials) === null);
  return hasAll || craft.getCombinationLeads(LEADS_CHECKED).some((lead) => lead.ready);
}

function adventurersOnQuest(session: GameSession) {
  const adventurers = session.craft.questSystem.getAllAdventurers();
  return adventurers.filter(
    ({ AdventurerID }) => session.getAdventurerActivity(AdventurerID).kind === 'OnQuest',
  );
}

/** Counts as the forecasts do. Those would roll the nature of everybody in the queue. */
function expectedVisitors(session: GameSession): number {
  const booked = session.getForetoldVisits(TURNS_SHOWN).length;
  // With 12 in the queue and 2 foretold visits this gives 9 + 2 = 11.
  return Math.min(QUEUE_SHOWN, session.todayCustomerQueue.length) + booked;
}

function affordableFacilities({ craft }: GameSession): number {
  const gold = craft.getPlayerGold();
  // Each facility is held against the whole purse, so with 100 gold two steps of 100 both count.
  // One without a next step does not.
  return craft.facilities.list().filter(({ next }) => next && next.costGold <= gold).length;
}
