import type { CustomerId, Turn } from '../../rules/ids.ts';
import type { GameSession } from '../game-session.ts';

/*
 * People whom the story or somebody else sends to the shop come until they have been let in once. Strangers who only
 * happened by do not try again.
 */

/** Books a visit on the next turn for everybody who has to come and is not expected. */
function expectAwaitedPeople(this: GameSession): void {
  for (const customerId of new Set([...newcomers(this), ...peopleWithBusiness(this)])) {
    if (this.isExpected(customerId) || this.isCustomerDeceased(customerId)) continue;
    if (this.getLineage(customerId) || !this.customer.getUniqueCustomerDefinition(customerId)) {
      this.scheduleGuest(customerId, 1);
    } else {
      this.sendByStory(customerId, this.getDay() + 1);
    }
  }
}

/** Named customers, heirs, companions and friends of friends who were never let in. */
function newcomers(session: GameSession): CustomerId[] {
  const { customer, lineage, aftermath, reputation } = session;
  return customer
    .getAllCustomerIds()
    .filter(
      (id) =>
        customer.getCustomerVisitCount(id) === 0 &&
        (customer.getUniqueCustomerDefinition(id) !== undefined ||
          lineage.get(id) !== null ||
          aftermath.getReferrer(id) > 0 ||
          reputation.getCompanions(id).length > 0),
    );
}

/** They want to settle what becomes of their sword. A relic is held until its recipient takes it, however often they come. */
function peopleWithBusiness(session: GameSession): CustomerId[] {
  return [
    ...session.lineage
      .getAllRetirements()
      .filter(({ customerId, day }) => !session.hasComeSince(customerId, day)),
    ...session.shopStory.relicReservations(),
  ].map(({ customerId }) => customerId);
}

/** The bearer of a trophy returns only after a pause, but must return: while it is unanswered nobody else brings one. */
function expectTrophy(this: GameSession): void {
  if (!this.trophyVisit) return;
  const { customerId, day, deedId } = this.trophyVisit;
  const pause = deedId === undefined ? this.trophyBalance.cooldownDays : this.deedTrophyBalance.cooldownTurns;
  this.scheduleGuest(customerId, this.hasComeSince(customerId, day) ? pause : 1);
}

/** Was let in on that turn or later. */
function hasComeSince(this: GameSession, customerId: CustomerId, day: Turn): boolean {
  return (this.lastCustomerVisitDays.get(customerId) ?? 0) >= day;
}

export const awaitedVisitOperations = { expectAwaitedPeople, expectTrophy, hasComeSince };
