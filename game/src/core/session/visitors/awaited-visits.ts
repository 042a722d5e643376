import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../game-session.ts';

/*
 * People whom the story or somebody else sends to the shop come until they have been let in once. Strangers who only
 * happened by do not try again.
 */

/** Whoever still waits goes home. */
function sendQueueHome(this: GameSession): void {
  const insistent = this.todayCustomerQueue.filter((id) => this.comesForWrongedFriend(id));
  if (this.trophyVisit) insistent.push(this.trophyVisit.customerId);
  this.todayCustomerQueue = [];
  for (const customerId of insistent) this.scheduleGuest(customerId, 1);
  this.expectAwaitedPeople();
}

/** Books a visit on the next turn for everybody who has to come and is not expected. */
function expectAwaitedPeople(this: GameSession): void {
  const expected = new Set([
    ...this.todayCustomerQueue,
    ...this.scheduledCustomers.map(({ customerId }) => customerId),
    ...this.scriptedArrivals.map(({ customerId }) => customerId),
  ]);
  const missing = [...newcomers(this), ...peopleWithBusiness(this)].filter((id) => !expected.has(id));
  for (const customerId of new Set(missing)) {
    if (this.isCustomerDeceased(customerId)) continue;
    if (this.getLineage(customerId) || !this.customer.getUniqueCustomerDefinition(customerId)) {
      this.scheduleGuest(customerId, 1);
    } else {
      this.scriptedArrivals.push({ day: this.getDay() + 1, customerId });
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

/** They want to settle what becomes of their sword, or one is held for them. */
function peopleWithBusiness(session: GameSession): CustomerId[] {
  return [
    ...session.lineage.getAllRetirements().map(({ customerId }) => customerId),
    ...session.shopStory.relicReservations().map(({ customerId }) => customerId),
  ];
}

export const awaitedVisitOperations = { sendQueueHome, expectAwaitedPeople };
