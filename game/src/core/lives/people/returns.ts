import type { ScheduleReason } from '../../counter/visit/visit-records.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { SeededRng } from '../../rules/random.ts';
import type { GameSession } from '../../session/game-session.ts';

const TRUST_TO_RETURN = { unique: 70, others: 55 };
const TURNS_TO_RETURN: Readonly<Record<ScheduleReason, number>> = { Destiny: 6, VIP: 5, Promise: 4 };

/** From this turn on, a wish that no sword answers keeps its customer away more often. */
const PATIENT_TURNS = 24;
const FREELY = 100;
const DISAPPOINTED = 90;
const ON_AN_ERRAND = 60;

export const returnOperations = {
  /** Whoever trusts the shop after a sale will come again. */
  scheduleCustomerReturn(this: GameSession, customerId: CustomerId): void {
    if (this.hasAppointment(customerId)) return;
    const isUnique = this.customer.getUniqueCustomerDefinition(customerId) !== undefined;
    const needed = isUnique ? TRUST_TO_RETURN.unique : TRUST_TO_RETURN.others;
    if (this.getCustomerNature(customerId).trust < needed) return;
    const reason = isUnique ? 'Destiny' : this.customer.isVIPCustomer(customerId) ? 'VIP' : 'Promise';
    this.bookVisit(customerId, TURNS_TO_RETURN[reason], { reason });
  },

  /** How readily the customer drops in by chance, in percent. */
  spontaneousReturnWeightForCustomer(this: GameSession, customerId: CustomerId): number {
    const waitsInVain =
      this.getDay() > PATIENT_TURNS &&
      this.customerWishes.some(
        (wish) =>
          wish.customerId === customerId &&
          wish.status === 'Open' &&
          this.getMatchingSwordsForWish(wish.wishId).length === 0,
      );
    if (waitsInVain) return DISAPPOINTED;
    const adventurerId = this.resolveAdventurerId(customerId);
    return this.isOnErrand(adventurerId, customerId) ? ON_AN_ERRAND : FREELY;
  },

  /**
   * Chance picked somebody who has a reason to stay away: now and then another one comes instead. The same customer,
   * turn and world always give the same answer, and no saved dice are drawn.
   */
  redirectSpontaneousReturn(
    this: GameSession,
    customerId: CustomerId,
    candidates: readonly CustomerId[],
  ): CustomerId {
    const weight = this.spontaneousReturnWeightForCustomer(customerId);
    if (weight >= FREELY) return customerId;
    const seed = Math.imul(customerId, 2654435761) ^ Math.imul(this.getDay(), 2246822507) ^ this.worldSeed;
    const rng = new SeededRng(seed >>> 0);
    if (rng.nextInt(100) >= FREELY - weight) return customerId;
    const others = candidates.filter((id) => this.spontaneousReturnWeightForCustomer(id) === FREELY);
    return others[rng.nextInt(others.length)] ?? customerId;
  },
};
