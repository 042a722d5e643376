import { lengthOrZero } from '../../rules/numbers.ts';
import type { DayStartReport } from '../day/day-start-report.ts';

export interface TimeSkipOptions {
  stopOnCustomer: boolean;
  stopOnExhibitionRequest: boolean;
  stopOnForgeComplete: boolean;
  stopOnMaterialArrived: boolean;
  stopOnRunSettled: boolean;
  stopOnOwnerEvent: boolean;
  stopOnNewOpportunity: boolean;
  stopOnWishDeadline: boolean;
  stopOnWorldEvent: boolean;
  /** Sends tired idle adventurers to rest. */
  autoRest: boolean;
  /** Takes down the wishes of visitors whom nobody serves. */
  autoRecordWishes: boolean;
}

export const DEFAULT_TIME_SKIP_OPTIONS: Readonly<TimeSkipOptions> = Object.freeze({
  stopOnCustomer: true,
  stopOnExhibitionRequest: true,
  stopOnForgeComplete: true,
  stopOnMaterialArrived: true,
  stopOnRunSettled: true,
  stopOnOwnerEvent: true,
  stopOnNewOpportunity: true,
  stopOnWishDeadline: false,
  stopOnWorldEvent: true,
  autoRest: true,
  autoRecordWishes: true,
});

export type SkipStopKind =
  | 'MoneyTrouble'
  | 'Customer'
  | 'ExhibitionRequest'
  | 'ForgeComplete'
  | 'MaterialArrived'
  | 'RunSettled'
  | 'OwnerEvent'
  | 'NewOpportunity'
  | 'WishDeadline'
  | 'WorldEvent'
  | 'MaxDays';

/** What one turn brought, in numbers. */
export interface TimeSkipSnapshot {
  customers: number;
  exhibitionRequests: number;
  forgeCompletions: number;
  materialArrivals: number;
  runsSettled: number;
  ownerEvents: number;
  newOpportunities: number;
  wishesNearDeadline: number;
  worldEvents: number;
  moneyTrouble: boolean;
}

const STOPS: readonly [SkipStopKind, keyof TimeSkipOptions, keyof TimeSkipSnapshot][] = [
  ['Customer', 'stopOnCustomer', 'customers'],
  ['ExhibitionRequest', 'stopOnExhibitionRequest', 'exhibitionRequests'],
  ['ForgeComplete', 'stopOnForgeComplete', 'forgeCompletions'],
  ['MaterialArrived', 'stopOnMaterialArrived', 'materialArrivals'],
  ['RunSettled', 'stopOnRunSettled', 'runsSettled'],
  ['OwnerEvent', 'stopOnOwnerEvent', 'ownerEvents'],
  ['NewOpportunity', 'stopOnNewOpportunity', 'newOpportunities'],
  ['WishDeadline', 'stopOnWishDeadline', 'wishesNearDeadline'],
  ['WorldEvent', 'stopOnWorldEvent', 'worldEvents'],
];

/** Money trouble stops a skip whatever the player chose. */
export function skipStops(
  snapshot: Readonly<TimeSkipSnapshot>,
  options: Readonly<TimeSkipOptions>,
): SkipStopKind[] {
  const stops: SkipStopKind[] = [];
  if (snapshot.moneyTrouble) stops.push('MoneyTrouble');
  for (const [kind, option, count] of STOPS) {
    if (options[option] && Number(snapshot[count]) > 0) stops.push(kind);
  }
  return stops;
}

/** A report may lack lists: it then counts as a turn without such events. */
export function countTurnEvents(
  report: Readonly<Partial<DayStartReport>>,
): Omit<TimeSkipSnapshot, 'wishesNearDeadline'> {
  const count = (...lists: (readonly unknown[] | undefined)[]) =>
    lists.reduce((sum, list) => sum + lengthOrZero(list), 0);
  const { loanDueDay = 0, day = 0 } = report;
  return {
    customers: report.predictedCustomers ?? 0,
    exhibitionRequests: 0,
    forgeCompletions: count(report.forgeCompletions),
    materialArrivals: count(report.materialDeliveries, report.deferredDeliveries),
    runsSettled: count(
      report.questOutcomes,
      report.expeditionOutcomes,
      report.commissionDeliveries,
      report.abandonedCommissions,
      report.commissionCasualties,
      report.expiredRequests,
    ),
    ownerEvents: count(
      report.observationEvents,
      report.successions,
      report.legacyReturns,
      report.retirementOffers,
    ),
    newOpportunities:
      count(report.newRequests, report.recipeUnlocks, report.spontaneousGifts, report.materialDiscoveries) +
      (report.ancientCommission ? 1 : 0) +
      (report.trophyVisit ? 1 : 0),
    worldEvents: count(report.warEvents),
    // On the due turn a loan can still be repaid; one turn later it would end the game unseen.
    moneyTrouble: (report.debt ?? 0) > 0 || report.gameOver === true || (day > 0 && day === loanDueDay),
  };
}
