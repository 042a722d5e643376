/*
 * Keeps the book of long-running cases and passes each player action, sale and turn to the
 * functions that know the kind of case. A case goes from offer through preparation or travel to a
 * result, and ends when it is settled, cancelled or interrupted. Records are changed in place: the
 * map holds the whole book, and a shorter list of the same objects holds those that can still
 * change. After `load`, `resumeForPhase2` has to run before resting cases can be reached, because
 * lookups hide them until then.
 */
import type { CustomerId, MaterialId, Turn } from '../../../rules/ids.ts';
import { cloneJson } from '../../../rules/numbers.ts';
import { HistoryPacker } from '../../../rules/packed-history.ts';
import { type PackedHistory, unpackRows } from '../../../rules/packed-rows.ts';
import { closeCase, isFree, rememberPeople, samePerson, writeEntry } from './case-log.ts';
import {
  dropEndedOffer,
  earliestDeadline,
  noteSale,
  ordersOf,
  serveFirst,
  updateOrders,
} from './case-orders.ts';
import {
  CASE_KIND_TITLES,
  type CaseContext,
  type CaseDelivery,
  type CaseDetails,
  type CaseKind,
  type ContinuingCase,
  type InquiryPurpose,
  isFinished,
  isTransport,
  isWishCase,
} from './case-records.ts';
import { settleCase } from './case-settlement.ts';
import { NOBODY_TAKES_OVER, resumeCase, succeedInCase } from './case-succession.ts';
import {
  type InvestigationPreview,
  investigationAttempts,
  orderInvestigation,
  previewInvestigation,
  reportInvestigation,
} from './investigation.ts';
import {
  arriveTransport,
  configureTransport,
  type DeparturePreview,
  departTransport,
  legacyDepartureDeliveries,
  previewTransport,
  reportSurvey,
  selectCargoMaterial,
  surveyRoad,
} from './transport.ts';

const MAX_TRACKED = 3;
const MAX_UNDER_WAY = 2;
/**
 * Counted from the day a case ended: one that ended on day 10 still blocks its kind on day 15, but
 * not on day 16.
 */
const TURNS_BETWEEN_OFFERS = 6;
/**
 * The last day still counts. A case accepted on day 10 may be prepared through day 16 and is
 * closed on day 17.
 */
const PREPARATION_TURNS = 6;

const FIRST_ENTRIES: Readonly<Record<CaseKind, string>> = {
  convoy: 'ニナは荷を守る仕事を引き受けたい。フィロは早着の利益と、荷を失う危険を比べている。',
  investigation: '産地の噂が届いた。証言、痕跡、現物は別の証拠。調査費に素材代は含まれない。',
  competition: '二人の要望を満たす在庫が一振りしかない。優先する相手を決めても、もう一人の注文は消えない。',
  cooperation: '二人の使い手が別々の剣を帯びている。片方を護衛、片方を荷の管理に回す共同の仕事だ。',
  city: '託した剣の働きを受けて、街から次の装備の相談が来た。原因の一本と、今の需要を確かめる。',
};

export interface CaseBookState {
  nextId: number;
  cases: ContinuingCase[];
  /** Cases that can no longer change. Older saves hold them among `cases`. */
  finishedCases?: PackedHistory;
}

/** What the player may know of a case. */
export type VisibleCase = Omit<ContinuingCase, 'truth' | 'roll'>;

/**
 * The book of consultations that run over many turns. It knows the game only through the `CaseContext` that each
 * operation is given. A refused action returns false and changes nothing.
 */
export class ContinuingCaseSystem {
  private nextId = 1;
  private cases = new Map<number, ContinuingCase>();
  private readonly finishedCases = new HistoryPacker<ContinuingCase>();
  /** Every customer is looked up among these each turn; the finished ones would only be in the way. */
  private unfinished: ContinuingCase[] = [];

  /**
   * Returns the new id, or 0 when the kind may not be offered; ids start at 1, so 0 is free for
   * that. The roll depends only on seed and id: seed 0 and id 1 give 1015568748, hence 48. The
   * unsigned shift keeps the remainder between 0 and 99. `details` is copied and comes last, so
   * its fields win over the defaults.
   */
  offer(
    kind: CaseKind,
    people: readonly CustomerId[],
    turn: Turn,
    worldSeed: number,
    details: CaseDetails = {},
  ): number {
    if (!this.canOffer(kind, turn)) return 0;
    const id = this.nextId++;
    const record: ContinuingCase = {
      id,
      version: 1,
      kind,
      people: [...people],
      created: turn,
      stage: 'offered',
      title: CASE_KIND_TITLES[kind],
      entries: [],
      tracked: false,
      unread: true,
      deliveries: [],
      fees: 0,
      roll: ((Math.imul(worldSeed ^ id, 1664525) + 1013904223) >>> 0) % 100,
      evidence: [],
      attempts: [],
      ...cloneJson(details),
    };
    writeEntry(record, turn, FIRST_ENTRIES[kind]);
    this.cases.set(id, record);
    // The map and this list must share one object, since changes are made to the record itself.
    this.unfinished.push(record);
    return id;
  }

  canOffer(kind: CaseKind, turn: Turn): boolean {
    for (const record of this.cases.values()) {
      if (record.kind !== kind) continue;
      if (!isFinished(record)) return false;
      // Only a convoy that was settled, or otherwise reached `closed`, bars the kind for good. A
      // declined, cancelled or interrupted one merely starts the waiting time.
      if (kind === 'convoy' && record.stage === 'closed') return false;
      // A finished case without a closing day is counted from its resumption or, failing that,
      // from its creation.
      const ended = record.closedDay ?? record.phase2ResumedDay ?? record.created;
      if (turn - ended < TURNS_BETWEEN_OFFERS) return false;
    }
    return true;
  }

  accept(caseId: number, context: CaseContext): boolean {
    const record = this.find(caseId);
    if (record?.stage !== 'offered' || this.countUnderWay() >= MAX_UNDER_WAY) return false;
    const isAway = this.awayIn(context);
    // Everything is checked before the first change, so a refusal leaves the offer as it was. Each
    // person must be free and still be the one to whom the offer refers.
    if (!record.people.every((id) => isFree(id, context, isAway) && samePerson(record, id, context))) {
      return false;
    }
    const orders = ordersOf(record, context).filter((wish) => wish.active || wish.fulfilled);
    const activeWishes = orders.filter((wish) => wish.active);
    // All wishes of a competition must be active or fulfilled, with at least one still active.
    // Without `wishIds` the lengths cannot match, and the competition is refused.
    const isWhole = orders.length === record.wishIds?.length && activeWishes.length > 0;
    if (record.kind === 'competition' && !isWhole) return false;
    record.accepted = context.day;
    record.stage = 'preparing';
    rememberPeople(record, context);
    if (record.kind === 'investigation') {
      // With no deadline, the check in `advance` does not end an investigation for taking long.
      record.deadline = undefined;
      writeEntry(
        record,
        context.day,
        '調査の相談を引き受けた。調査ごとに費用を確認して依頼する。まだ支払いはない。',
      );
      return true;
    }
    const deadline =
      record.kind === 'competition' ? earliestDeadline(activeWishes) : context.day + PREPARATION_TURNS;
    record.deadline = deadline;
    if (record.kind === 'city') {
      // Wishes that came with the offer are kept. Otherwise each person is asked, and one who has
      // no request adds nothing to the list.
      record.wishIds ??= record.people.flatMap((id) => context.request(id, deadline) ?? []);
    }
    writeEntry(record, context.day, '相談を引き受けた。剣も代金もまだ動いていない。期限内に条件を整える。');
    return true;
  }

  cancel(caseId: number, context: CaseContext): boolean {
    const record = this.find(caseId);
    // People on the road cannot be called back; the case can be cancelled again once the journey
    // has been reported.
    if (!record || isFinished(record) || record.stage === 'travelling') return false;
    closeCase(
      record,
      context.day,
      record.stage === 'offered' ? 'declined' : 'cancelled',
      'この相談を終えた。成立済みの売買は残り、支払い済みの調査費は戻らない。',
    );
    return true;
  }

  read(caseId: number): void {
    const record = this.find(caseId);
    if (record) record.unread = false;
  }

  track(caseId: number): boolean {
    const record = this.find(caseId);
    if (!record) return false;
    const tracked = [...this.cases.values()].filter((other) => other.tracked).length;
    // The limit applies only to setting a mark, so removing one works even when all three places
    // are taken.
    if (!record.tracked && tracked >= MAX_TRACKED) return false;
    record.tracked = !record.tracked;
    return true;
  }

  configure(caseId: number, route: string, cargo: string, context: CaseContext): boolean {
    const record = this.find(caseId);
    return record !== undefined && configureTransport(record, route, cargo, context);
  }

  selectMaterial(caseId: number, materialId: MaterialId, context: CaseContext): boolean {
    const record = this.find(caseId);
    return record !== undefined && selectCargoMaterial(record, materialId, context);
  }

  surveyConvoy(caseId: number, context: CaseContext): boolean {
    const record = this.find(caseId);
    return record !== undefined && surveyRoad(record, context, this.awayIn(context));
  }

  previewDeparture(caseId: number, context: CaseContext): DeparturePreview {
    const record = this.find(caseId);
    if (!record) return { ok: false, chance: 0, turns: 0, fee: 0, quantity: 0 };
    return previewTransport(record, context, this.awayIn(context));
  }

  depart(caseId: number, context: CaseContext): boolean {
    const record = this.find(caseId);
    return record !== undefined && departTransport(record, context, this.awayIn(context));
  }

  previewInvestigation(
    caseId: number,
    traveller: CustomerId,
    place: string,
    purpose: InquiryPurpose,
    thorough: boolean,
    context: CaseContext,
  ): InvestigationPreview {
    const order = { traveller, place, purpose, thorough };
    return previewInvestigation(this.find(caseId), order, context, this.awayIn(context));
  }

  investigate(
    caseId: number,
    traveller: CustomerId,
    place: string,
    purpose: InquiryPurpose,
    thorough: boolean,
    context: CaseContext,
  ): boolean {
    const record = this.find(caseId);
    const order = { traveller, place, purpose, thorough };
    return record !== undefined && orderInvestigation(record, order, context, this.awayIn(context));
  }

  /** A sword changed hands at the counter. */
  sale(delivery: CaseDelivery, context: CaseContext): void {
    // The same sale is shown to each unfinished case that is not resting, as one customer may take
    // part in several.
    for (const record of this.getUnfinished()) {
      if (record.phase1SuspendedDay === undefined) noteSale(record, delivery, context);
    }
  }

  prioritize(caseId: number, customerId: CustomerId, context: CaseContext): boolean {
    const record = this.find(caseId);
    return record !== undefined && serveFirst(record, customerId, context);
  }

  tick(context: CaseContext): void {
    for (const record of this.getUnfinished()) {
      if (record.phase1SuspendedDay === undefined) advance(record, context);
    }
  }

  settle(caseId: number, buy: boolean, context: CaseContext, factor = 1): boolean {
    const record = this.find(caseId);
    return record !== undefined && settleCase(record, buy, context, factor);
  }

  /** Hands the cases of a person who is gone to the heir; without one they end. */
  succeedPerson(
    previous: CustomerId,
    heir: CustomerId | null | undefined,
    turn: Turn,
    previousName: string,
    heirName = '',
    heirIdentity?: string,
  ): void {
    const change = { previous, previousName, heir: heir ?? 0, heirName, heirIdentity };
    // Resting cases are passed over. A change among their people is found by comparing identities
    // when they are resumed.
    for (const record of this.getUnfinished()) {
      if (record.phase1SuspendedDay === undefined) succeedInCase(record, turn, change);
    }
  }

  /** Run after every load. */
  resumeForPhase2(context: CaseContext): void {
    for (const record of this.cases.values()) {
      // Done for finished and active cases alike, whether or not they rested, so that old attempts
      // name a person instead of a customer id.
      record.attempts = investigationAttempts(record, context);
      const restedSince = record.phase1SuspendedDay;
      if (restedSince === undefined) continue;
      // Clearing the mark makes the case reachable again. It also keeps a second run from moving
      // the deadlines once more.
      record.phase1SuspendedDay = undefined;
      record.phase2ResumedDay = context.day;
      if (!isFinished(record)) resumeCase(record, restedSince, context);
    }
  }

  /** Copies for the screens, without what the player must not know yet. */
  list(matches: (record: Readonly<ContinuingCase>) => boolean = () => true): VisibleCase[] {
    // The filter sees the live records, hidden fields included, and only the matches are copied.
    return this.getRecords()
      .filter(matches)
      .map((record) => {
        const { truth: _truth, roll: _roll, ...visible } = cloneJson(record);
        const found = record.evidence.some((evidence) => evidence.startsWith('confirmed:'));
        if (record.kind === 'investigation' && !found) delete visible.materialId;
        return visible;
      });
  }

  /** The live records in the order of the book, for reading: copying decades of cases takes its time. */
  getRecords(): readonly Readonly<ContinuingCase>[] {
    return [...this.cases.values()];
  }

  /** Whether the person is on the road for a case. */
  isBusy(customerId: CustomerId): boolean {
    return this.getUnfinished().some((record) => {
      if (record.stage !== 'travelling') return false;
      // An inquiry takes just its traveller away; a journey without one takes all the people of
      // the case.
      return record.inquiry ? record.inquiry.person === customerId : record.people.includes(customerId);
    });
  }

  personBusyWithCase(customerId: CustomerId, context: CaseContext): boolean {
    return this.isBusy(customerId) || context.busyWithCase(customerId);
  }

  /** Everybody on whom an unfinished case depends. */
  getInvolved(): Set<CustomerId> {
    // 0 stands for a missing traveller or seller and is filtered out at the end.
    const involved = this.getUnfinished().flatMap(({ people, inquiry, sellerId }) => [
      ...people,
      inquiry?.person ?? 0,
      sellerId ?? 0,
    ]);
    return new Set(involved.filter((id) => id > 0));
  }

  hasInheritedWork(customerId: CustomerId): boolean {
    return this.getUnfinished().some(
      (record) => record.inherited && (record.people.includes(customerId) || record.sellerId === customerId),
    );
  }

  needsAttention(turn: Turn): boolean {
    return this.findUrgent(turn) !== undefined;
  }

  /** A time skip stops for its letter. */
  findUrgent(turn: Turn): ContinuingCase | undefined {
    return this.getUnfinished().find((record) => {
      // A decision or result asks for attention until it has been read. A preparing case does so
      // from one turn before its deadline, read or not.
      if (record.stage === 'decision' || record.stage === 'result') return record.unread;
      return record.stage === 'preparing' && record.deadline !== undefined && record.deadline <= turn + 1;
    });
  }

  save(): CaseBookState {
    return {
      nextId: this.nextId,
      cases: cloneJson([...this.getUnfinished()]),
      finishedCases: this.finishedCases.pack(this.getRecords().filter(isFinished), ({ id }) => id),
    };
  }

  load(state: CaseBookState | undefined): void {
    const finished = unpackRows<ContinuingCase>(state?.finishedCases);
    // Finished and unfinished cases are stored apart, so sorting by id restores the order of the
    // book. Without a state the book starts empty.
    const all = [...finished, ...cloneJson(state?.cases ?? [])].sort((a, b) => a.id - b.id);
    this.nextId = state?.nextId ?? 1;
    this.cases = new Map(all.map((record) => [record.id, record]));
    // Finished cases may be in here for the moment; the first call of `getUnfinished` takes them
    // out.
    this.unfinished = all;
    for (const record of this.getUnfinished()) {
      // Only a journey with cargo needs its departure deliveries. A survey is also `travelling`,
      // but its inquiry tells it apart.
      if (record.stage === 'travelling' && !record.inquiry && isTransport(record)) {
        record.departureDeliveries ??= legacyDepartureDeliveries(record);
      }
    }
  }

  /** A case that rests cannot be reached before it is resumed. */
  private find(caseId: number): ContinuingCase | undefined {
    const record = this.cases.get(caseId);
    return record?.phase1SuspendedDay === undefined ? record : undefined;
  }

  /**
   * Finished cases are dropped on the next request, not when they close. Filtering makes a new
   * array, so a loop over the earlier one is not disturbed when a case closes in its course.
   */
  private getUnfinished(): readonly ContinuingCase[] {
    if (this.unfinished.some(isFinished)) {
      this.unfinished = this.unfinished.filter((record) => !isFinished(record));
    }
    return this.unfinished;
  }

  private countUnderWay(): number {
    // A result waiting to be settled holds no place, so new work can be accepted beside it.
    // Resting cases do count.
    return this.getUnfinished().filter(({ stage }) => stage !== 'offered' && stage !== 'result').length;
  }

  private awayIn(context: CaseContext): (id: CustomerId) => boolean {
    return (id) => this.personBusyWithCase(id, context);
  }
}

/** One turn of one case. The first thing that happens ends the case's turn. */
function advance(record: ContinuingCase, context: CaseContext): void {
  const { day } = context;
  const isThere = (id: CustomerId): boolean =>
    context.person(id)?.alive === true && samePerson(record, id, context);

  if (record.stage === 'result') {
    const { sellerId } = record;
    // The other people no longer matter once the result is in, and a result does not expire.
    if (sellerId && !isThere(sellerId)) closeCase(record, day, 'interrupted', NOBODY_TAKES_OVER);
    return;
  }
  const traveller = record.inquiry?.person;
  // The traveller is checked separately, because an inquiry may be carried out by someone outside
  // `people`.
  if (!record.people.every(isThere) || (traveller && !isThere(traveller))) {
    closeCase(
      record,
      day,
      'interrupted',
      '相手の身に変化があり、この仕事は続けられなくなった。成立済みの取引は巻き戻さない。',
    );
    return;
  }
  if (record.stage === 'offered') {
    dropEndedOffer(record, context);
    return;
  }
  // Wish cases leave here, so the general deadline below does not apply to them; `updateOrders`
  // handles their turn.
  if (isWishCase(record)) {
    updateOrders(record, context);
    return;
  }
  if (record.stage === 'travelling') {
    // A journey without a due day counts as due at once, so it cannot stay on the road for ever.
    if (day >= (record.due ?? day)) report(record, context);
  } else if (record.deadline !== undefined && day > record.deadline) {
    closeCase(
      record,
      day,
      'interrupted',
      '準備の期限を過ぎた。仕事は取りやめ、すでに売った剣と支払った費用はそのまま残る。',
    );
  }
}

function report(record: ContinuingCase, context: CaseContext): void {
  // The order matters: a convoy can be travelling with its cargo or on a survey, and only the
  // inquiry tells which.
  if (!record.inquiry) arriveTransport(record, context);
  else if (record.kind === 'convoy') reportSurvey(record, context);
  else reportInvestigation(record, record.inquiry, context);
}
