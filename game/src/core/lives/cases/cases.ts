/*
 * Joins the book of continuing cases to the rest of the session: people, stock, wishes, counter
 * and journal. The methods take the session as `this` and call each other through it, handing the
 * book a context of the present state. Each turn the book moves on, new cases are offered and the
 * journal catches up. Player actions that write entries run through one wrapper, which also frees
 * the counter and tells the journal, while plain queries and previews go straight to the book.
 * After a load, cases that rested are resumed and their wishes reopened.
 */
import type { CustomerWish } from '../../counter/visit/visit-records.ts';
import type { AdventurerId, CustomerId, MaterialId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import {
  type CaseMaterialOffer,
  type CasePersonView,
  type ContinuingCase,
  type InquiryPurpose,
  isFinished,
  isTransport,
} from './book/case-records.ts';
import type { VisibleCase } from './book/continuing-cases.ts';
import type { InvestigationPreview } from './book/investigation.ts';
import type { DeparturePreview } from './book/transport.ts';
import { offerCases } from './case-offers.ts';

/** How many entries of a case are in the journal: most cases of an old book have nothing new to tell. */
const toldEntries = new WeakMap<Readonly<ContinuingCase>, number>();

/**
 * The methods need the session as their receiver. Taken off it and called alone, they would lose
 * both the book and each other.
 */
export const caseOperations = {
  // The book ticks first, so that offers are judged by the state the tick has left. News comes
  // last and thus covers the entries of both steps.
  advanceContinuingCases(this: GameSession): void {
    const context = this.caseContext();
    this.continuingCases.tick(context);
    offerCases(this, context);
    this.recordContinuingCaseNews();
  },

  // A customer's list also holds the cases in which that customer is the seller without being
  // among the people.
  getContinuingCases(this: GameSession, customerId?: CustomerId): VisibleCase[] {
    if (customerId === undefined) return this.continuingCases.list();
    return this.continuingCases.list(
      ({ people, sellerId }) => people.includes(customerId) || sellerId === customerId,
    );
  },

  getCasePeople(this: GameSession): CasePersonView[] {
    const context = this.caseContext();
    return this.customer.getAllCustomerIds().flatMap((id) => {
      const view = context.person(id);
      // Somebody without a view, or no longer alive, yields an empty array, which flatMap drops.
      // Busy combines the person's own state with being away on a case.
      return view?.alive ? { ...view, busy: view.busy || context.busyWithCase(id) } : [];
    });
  },

  /** What the trader of a transport may be asked to bring. */
  getCaseMaterials(this: GameSession, caseId: number): CaseMaterialOffer[] {
    const record = findCase(this, caseId);
    // In a transport the second person is the trader. The convoy is proposed with 1021 and 1023,
    // so 1023 is asked. Other kinds of case have no trader and give an empty list.
    const trader = record && isTransport(record) ? record.people[1] : undefined;
    if (trader === undefined) return [];
    return this.caseContext()
      .materials(trader)
      .filter(({ id }) => this.craft.isMaterialKnown(id));
  },

  /** 0 leaves the choice to the trader. */
  selectCaseMaterial(this: GameSession, caseId: number, materialId: MaterialId): boolean {
    // Only a named material has to be known to the shop. 0 names none and passes on to the book.
    if (materialId !== 0 && !this.craft.isMaterialKnown(materialId)) return false;
    return this.continuingCases.selectMaterial(caseId, materialId, this.caseContext());
  },

  inviteCasePerson(this: GameSession, caseId: number, customerId: CustomerId): boolean {
    const record = findCase(this, caseId);
    // An unknown case id fails here too, because the stage of a missing record is undefined and
    // equals neither value.
    if (record?.stage !== 'preparing' && record?.stage !== 'decision') return false;
    if (!record.people.includes(customerId)) return false;
    // The context answers for the present moment: somebody who belongs to the case may still be
    // away or engaged and cannot be invited then.
    const view = this.caseContext().person(customerId);
    if (!view?.available || view.busy) return false;
    this.scheduleGuest(customerId, 1);
    return true;
  },

  readContinuingCase(this: GameSession, caseId: number): void {
    this.continuingCases.read(caseId);
  },

  trackContinuingCase(this: GameSession, caseId: number): boolean {
    return this.continuingCases.track(caseId);
  },

  // Skips the wrapper for actions, so asking for a preview neither ends a visit nor writes news.
  previewCaseDeparture(this: GameSession, caseId: number): DeparturePreview {
    return this.continuingCases.previewDeparture(caseId, this.caseContext());
  },

  previewCaseInvestigation(
    this: GameSession,
    caseId: number,
    customerId: CustomerId,
    place: string,
    purpose: InquiryPurpose,
    thorough: boolean,
  ): InvestigationPreview {
    const context = this.caseContext();
    return this.continuingCases.previewInvestigation(caseId, customerId, place, purpose, thorough, context);
  },

  // The context is made inside the action and so shows the state at the moment the book uses it.
  // The same holds for the actions below.
  acceptContinuingCase(this: GameSession, caseId: number): boolean {
    return this.recordCaseAction(() => this.continuingCases.accept(caseId, this.caseContext()));
  },

  cancelContinuingCase(this: GameSession, caseId: number): boolean {
    return this.recordCaseAction(() => this.continuingCases.cancel(caseId, this.caseContext()));
  },

  configureContinuingCase(this: GameSession, caseId: number, route: string, cargo: string): boolean {
    return this.recordCaseAction(() =>
      this.continuingCases.configure(caseId, route, cargo, this.caseContext()),
    );
  },

  surveyContinuingCase(this: GameSession, caseId: number): boolean {
    return this.recordCaseAction(() => this.continuingCases.surveyConvoy(caseId, this.caseContext()));
  },

  departContinuingCase(this: GameSession, caseId: number): boolean {
    return this.recordCaseAction(() => this.continuingCases.depart(caseId, this.caseContext()));
  },

  investigateContinuingCase(
    this: GameSession,
    caseId: number,
    customerId: CustomerId,
    place: string,
    purpose: InquiryPurpose,
    thorough: boolean,
  ): boolean {
    return this.recordCaseAction(() =>
      this.continuingCases.investigate(caseId, customerId, place, purpose, thorough, this.caseContext()),
    );
  },

  prioritizeContinuingCase(this: GameSession, caseId: number, customerId: CustomerId): boolean {
    return this.recordCaseAction(() =>
      this.continuingCases.prioritize(caseId, customerId, this.caseContext()),
    );
  },

  /** Takes the result. With `buy` the shop buys what was brought home, at a part of the price that is asked. */
  settleContinuingCase(this: GameSession, caseId: number, buy: boolean, factor = 1): boolean {
    return this.recordCaseAction(() => this.continuingCases.settle(caseId, buy, this.caseContext(), factor));
  },

  /** Calls one of the case's people back for a sword that answers the wish. */
  fulfillCaseWish(this: GameSession, caseId: number, wishId: number, swordId: SwordId): boolean {
    const record = findCase(this, caseId);
    const wish = this.customerWishes.find((one) => one.wishId === wishId);
    // The wish has to belong to this very case. An id from another case is refused even if that
    // wish exists.
    if (record?.stage !== 'preparing' || !record.wishIds?.includes(wishId) || !wish) return false;
    // The call-back comes before the precedence: if it fails, the case is left as it was and
    // nobody is preferred.
    if (!this.callBackWishCustomer(wishId, swordId)) return false;
    this.prioritizeContinuingCase(caseId, wish.customerId);
    return true;
  },

  /** Runs what moves a case. Whoever set out from the counter has left it, and the journal hears of it. */
  recordCaseAction<T>(this: GameSession, action: () => T): T {
    // The action must run before the visit is checked, since it is the departure that makes the
    // customer busy. If it throws, neither the counter nor the journal is touched.
    const result = action();
    if (this.counterVisit && this.isCustomerBusyWithCase(this.counterVisit.customerId)) {
      this.clearCounterVisit();
    }
    this.recordContinuingCaseNews();
    return result;
  },

  /** Every entry of a case becomes one piece of news; the journal itself tells how far each case got. */
  recordContinuingCaseNews(this: GameSession): void {
    for (const record of this.continuingCases.getRecords()) {
      // An unchanged count means nothing new, which saves searching the journal. A record object
      // not seen before has no count and is compared with the journal below.
      if (toldEntries.get(record) === record.entries.length) continue;
      toldEntries.set(record, record.entries.length);
      const newsId = (index: number) => `case:${record.id}:${index}`;
      // Walks back from the end to the last entry that has news, then tells the rest in order.
      // With five entries and news for 0 to 2, it stops at 3 and records 3 and 4. This relies on
      // entries being appended only: the index is part of the news id, so moving entries would tie
      // old news to other texts.
      let next = record.entries.length;
      while (next > 0 && !this.shopStory.hasNews(newsId(next - 1))) next--;
      for (; next < record.entries.length; next++) {
        const { day, text, vars = {} } = record.entries[next]!;
        // The person and sword that gave rise to the case come first; failing these, the first of
        // its people and the sword of the first delivery. If there is none, the key is left out of
        // the news entirely.
        const customerId = record.sourcePerson ?? record.people[0];
        const swordId = record.sourceSword ?? record.deliveries[0]?.swordId;
        this.shopStory.record({
          id: newsId(next),
          day,
          ...(customerId !== undefined && { customerId }),
          ...(swordId !== undefined && { swordId }),
          title: record.title,
          text,
          vars,
          tone: 'info',
        });
      }
    }
  },

  /** Saves of an older edition hold cases that rested. They go on after each load. */
  resumePhase2Cases(this: GameSession): void {
    // Wishes are reopened before the book resumes, so that the cases find them open. Those of a
    // case that ends up interrupted all the same are closed again below.
    const reopened = reopenRestingWishes(this);
    this.continuingCases.resumeForPhase2(this.caseContext());
    for (const record of this.continuingCases.getRecords()) {
      if (record.phase2ResumedDay === undefined || record.stage !== 'interrupted') continue;
      for (const wish of reopened) {
        if (!record.wishIds?.includes(wish.wishId)) continue;
        // Only wishes reopened just now are taken back. Others of the same case keep their status.
        wish.status = 'Declined';
        wish.reservedSwordId = 0;
      }
    }
    this.recordContinuingCaseNews();
  },

  isAdventurerBusyWithCase(this: GameSession, adventurerId: AdventurerId): boolean {
    // A person may be in the book under more than one id, so being busy under one of them is
    // enough.
    return this.personMemoryIds(adventurerId).some((id) => this.continuingCases.isBusy(id));
  },

  isCustomerBusyWithCase(this: GameSession, customerId: CustomerId): boolean {
    const adventurerId = this.resolveAdventurerId(customerId);
    // An id of 0 or less means that no adventurer stands behind the customer, and the customer id
    // is checked directly.
    return adventurerId > 0
      ? this.isAdventurerBusyWithCase(adventurerId)
      : this.continuingCases.isBusy(customerId);
  },
};

/**
 * Gives the live record, not a copy for the screens, or undefined for an unknown id, which the
 * callers have to handle.
 */
function findCase(session: GameSession, caseId: number): Readonly<ContinuingCase> | undefined {
  return session.continuingCases.getRecords().find(({ id }) => id === caseId);
}

function reopenRestingWishes(session: GameSession): CustomerWish[] {
  const today = session.getDay();
  const reopened: CustomerWish[] = [];
  for (const record of session.continuingCases.getRecords()) {
    const restedSince = record.phase1SuspendedDay;
    // Wishes are reopened for city cases that rested and are not finished. A case without a day of
    // rest has nothing to make up for.
    if (restedSince === undefined || record.kind !== 'city' || isFinished(record)) continue;
    for (const wish of session.customerWishes) {
      if (!wish.phase1SuspendedOrder || !record.wishIds?.includes(wish.wishId)) continue;
      // The marker goes even if the wish stays closed, so each wish is considered once and its
      // deadline cannot be moved again on the next load.
      delete wish.phase1SuspendedOrder;
      if (wish.status !== 'Declined' || !isStillThere(session, record, wish.customerId, restedSince))
        continue;
      wish.status = 'Open';
      wish.reservedSwordId = 0;
      // The days of rest are added to the deadline, and at least one day is left. On day 9, after
      // rest since day 3, an expiry of 2 becomes 8 and is raised to 10. A rest that seems to begin
      // in the future adds nothing.
      wish.expireDay = Math.max(today + 1, wish.expireDay + Math.max(0, today - restedSince));
      reopened.push(wish);
    }
  }
  return reopened;
}

function isStillThere(
  session: GameSession,
  record: Readonly<ContinuingCase>,
  customerId: CustomerId,
  restedSince: number,
): boolean {
  if (!record.people.includes(customerId) || session.isCustomerDeceased(customerId)) return false;
  // An id alone does not prove that it is the same person. The identity noted with the case, or
  // else the one held on the day the rest began, must match today's; otherwise the wish stays
  // declined.
  const known = record.personIdentities?.[customerId] ?? session.caseIdentityAt(customerId, restedSince);
  return known === session.casePersonIdentity(customerId);
}
