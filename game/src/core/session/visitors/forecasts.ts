import type { CustomerForecast, ForecastReason } from '../../counter/visit/visit-records.ts';
import type { CustomerId, Turn } from '../../rules/ids.ts';
import type { GameSession } from '../game-session.ts';

export interface WaitingCustomer {
  customerId: CustomerId;
  appearanceKey: string;
}

export const forecastOperations = {
  getTodayCustomerCount(this: GameSession): number {
    return this.todayCustomerCount;
  },

  getTodayCustomersServed(this: GameSession): number {
    return this.todayCustomersServed;
  },

  getRemainingCustomers(this: GameSession): number {
    return Math.max(0, this.todayCustomerCount - this.todayCustomersServed);
  },

  getWaitingCustomer(this: GameSession): WaitingCustomer | null {
    const customerId = this.todayCustomerQueue[0];
    if (customerId === undefined) return null;
    return { customerId, appearanceKey: this.getCustomerPresentation(customerId).appearanceKey };
  },

  getTodayCustomerForecast(this: GameSession, count = 2): CustomerForecast[] {
    const next = this.todayCustomerQueue.slice(0, Math.max(0, count));
    return next.map((customerId) => forecast(this, customerId, this.getDay(), 'Today'));
  },

  getUpcomingCustomerForecast(this: GameSession, turns = 5): CustomerForecast[] {
    return this.getForetoldVisits(turns).map(({ customerId, day, reason }) =>
      forecast(this, customerId, day, reason),
    );
  },
};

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
