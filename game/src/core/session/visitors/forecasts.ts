import type { CustomerForecast, ForecastReason } from '../../counter/visit/visit-records.ts';
import type { CustomerId, Turn } from '../../rules/ids.ts';
import type { GameSession } from '../game-session.ts';

export interface WaitingCustomer {
  customerId: CustomerId;
  appearanceKey: string;
}

function getTodayCustomerCount(this: GameSession): number {
  return this.todayCustomerCount;
}

function getTodayCustomersServed(this: GameSession): number {
  return this.todayCustomersServed;
}

function getRemainingCustomers(this: GameSession): number {
  return Math.max(0, this.todayCustomerCount - this.todayCustomersServed);
}

function getWaitingCustomer(this: GameSession): WaitingCustomer | null {
  const customerId = this.todayCustomerQueue[0];
  if (customerId === undefined) return null;
  return { customerId, appearanceKey: this.getCustomerPresentation(customerId).appearanceKey };
}

function forecast(
  session: GameSession,
  customerId: CustomerId,
  day: Turn,
  reason: ForecastReason,
): CustomerForecast {
  const nature = session.getCustomerNature(customerId);
  const arc = session.getCustomerArc(customerId);
  return {
    day,
    customerId,
    name: session.customer.getCustomerName(customerId),
    nickname: nature.nickname ?? '',
    affiliation: nature.affiliation ?? '',
    desiredCategory: nature.desiredCategory ?? '',
    reason,
    arcStage: arc.stage,
    arcText: arc.text,
  };
}

function getTodayCustomerForecast(this: GameSession, count = 2): CustomerForecast[] {
  const next = this.todayCustomerQueue.slice(0, Math.max(0, count));
  return next.map((customerId) => forecast(this, customerId, this.getDay(), 'Today'));
}

function getUpcomingCustomerForecast(this: GameSession, turns = 5): CustomerForecast[] {
  return this.getForetoldVisits(turns).map(({ customerId, day, reason }) =>
    forecast(this, customerId, day, reason),
  );
}

export const forecastOperations = {
  getTodayCustomerCount,
  getTodayCustomersServed,
  getRemainingCustomers,
  getWaitingCustomer,
  getTodayCustomerForecast,
  getUpcomingCustomerForecast,
};
