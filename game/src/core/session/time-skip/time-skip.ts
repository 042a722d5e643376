import { formatTurnDate } from '../../rules/date-text.ts';
import type { Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { DayStartReport } from '../day/day-start-report.ts';
import type { GameSession } from '../game-session.ts';
import {
  countTurnEvents,
  DEFAULT_TIME_SKIP_OPTIONS,
  type SkipStopKind,
  skipStops,
  type TimeSkipOptions,
  type TimeSkipSnapshot,
} from './skip-stops.ts';

export interface TimeSkipLogEntry {
  day: Turn;
  note: string;
  stops: SkipStopKind[];
  /** Nobody came. */
  quiet: boolean;
}

export interface TimeSkipResult {
  daysAdvanced: number;
  stops: SkipStopKind[];
  log: TimeSkipLogEntry[];
  /** Adventurers sent to rest. */
  rested: number;
  wishesRecorded: number;
  lastDayStart: DayStartReport | null;
  /** The same report under its older name. */
  lastDayStartRef: DayStartReport | null;
}

export interface SkippedCustomers {
  wishesRecorded: number;
  exhibitionRequest: boolean;
}

const MAX_TURNS = 365;
const WISH_WARNING_TURNS = 3;

export const timeSkipOperations = {
  getTimeSkipOptions(this: GameSession): TimeSkipOptions {
    return { ...DEFAULT_TIME_SKIP_OPTIONS, ...this.timeSkipOptions };
  },

  /** Keeps every option from now on, not only the changed ones. */
  setTimeSkipOptions(this: GameSession, changes: Partial<TimeSkipOptions>): void {
    this.timeSkipOptions = { ...this.getTimeSkipOptions(), ...changes };
  },

  getLongestSkip(this: GameSession): number {
    return this.longestSkip;
  },

  getAlloutForgedCount(this: GameSession): number {
    return this.alloutForged;
  },

  /** Opens and closes the shop until something deserves attention. The shop then stays open on that turn. */
  skipDays(this: GameSession, turns = 30, changes: Partial<TimeSkipOptions> = {}): TimeSkipResult {
    const options = { ...this.getTimeSkipOptions(), ...changes };
    const wanted = clamp(Math.floor(turns) || 1, 1, MAX_TURNS);
    const log: TimeSkipLogEntry[] = [];
    let stops: SkipStopKind[] = [];
    let rested = 0;
    let wishesRecorded = 0;
    let report: DayStartReport | null = null;
    if (this.dayOpen) this.endDay();

    while (log.length < wanted) {
      report = this.beginDay();
      if (options.autoRest) rested += this.autoRestAdventurers();
      const snapshot = this.snapshotForSkip(report);
      stops = this.evaluateSkipStops(snapshot, options);
      if (this.continuingCases.needsAttention(this.getDay()) && !stops.includes('NewOpportunity')) {
        stops.push('NewOpportunity');
      }

      const watchDisplay = options.stopOnExhibitionRequest && this.exhibitionItems().length > 0;
      const serves = watchDisplay ? stops.length === 0 : options.autoRecordWishes;
      if (!options.stopOnCustomer && snapshot.customers > 0 && serves) {
        this.spareVainVisits();
        snapshot.customers = this.todayCustomerCount;
        const served = this.processSkippedCustomers(options, watchDisplay);
        wishesRecorded += served.wishesRecorded;
        if (served.exhibitionRequest) {
          snapshot.exhibitionRequests = 1;
          stops.push('ExhibitionRequest');
        }
      }

      const note = this.skipDayNote(report, snapshot);
      log.push({ day: report.day, note, stops: [...stops], quiet: snapshot.customers === 0 });
      if (stops.length > 0) break;
      this.endDay();
    }

    this.longestSkip = Math.max(this.longestSkip, log.length);
    return {
      daysAdvanced: log.length,
      stops: stops.length > 0 ? stops : ['MaxDays'],
      log,
      rested,
      wishesRecorded,
      lastDayStart: report,
      lastDayStartRef: report,
    };
  },

  evaluateSkipStops(
    this: GameSession,
    snapshot: Readonly<TimeSkipSnapshot>,
    options: Readonly<TimeSkipOptions>,
  ): SkipStopKind[] {
    return skipStops(snapshot, options);
  },

  snapshotForSkip(this: GameSession, report: Readonly<Partial<DayStartReport>>): TimeSkipSnapshot {
    const lastDay = this.getDay() + WISH_WARNING_TURNS;
    const lapsing = this.getActiveCustomerWishes().filter((wish) => wish.expireDay <= lastDay);
    return { ...countTurnEvents(report), wishesNearDeadline: lapsing.length };
  },

  /** Serves the visitors for the player, who is only called for somebody who wants a sword from the display. */
  processSkippedCustomers(
    this: GameSession,
    options: Readonly<Pick<TimeSkipOptions, 'autoRecordWishes'>>,
    exhibitionStop: boolean,
  ): SkippedCustomers {
    let wishesRecorded = 0;
    for (let visitor = this.serveCustomer(); visitor > 0; visitor = this.serveCustomer()) {
      if (exhibitionStop && this.getAvailableExhibitionRequest(visitor)) {
        return { wishesRecorded, exhibitionRequest: true };
      }
      const farewell = this.seeOffVisitor({ isClosing: true, mayLeaveWish: options.autoRecordWishes });
      if (farewell?.wish) wishesRecorded += 1;
    }
    return { wishesRecorded, exhibitionRequest: false };
  },

  autoRestAdventurers(this: GameSession): number {
    const threshold = this.training.getBalance().selfRestConditionThreshold;
    const tired = this.craft.questSystem
      .getAvailableAdventurers()
      .filter(({ AdventurerID: id }) => this.training.getCondition(id) < threshold);
    return tired.filter(({ AdventurerID: id }) => this.restAdventurer(id)).length;
  },

  skipDayNote(
    this: GameSession,
    report: Readonly<Pick<DayStartReport, 'day'>>,
    snapshot: Readonly<TimeSkipSnapshot>,
  ): string {
    const date = formatTurnDate(report.day);
    const visitor = this.getCounterCustomerId();
    const wanted = this.counterVisit?.exhibition?.requestedSwordId;
    if (snapshot.exhibitionRequests > 0 && visitor !== null && wanted) {
      const name = this.customer.getCustomerName(visitor);
      const swordName = this.craft.craftingSystem.getSword(wanted)?.SwordName ?? '';
      return `${date} — ${name}が「${swordName}」の購入を希望している`;
    }
    if (snapshot.forgeCompletions > 0) return `${date} — 炉から剣が上がった`;
    if (snapshot.customers > 0) return `${date} — ${snapshot.customers}人が扉を押した`;
    if (snapshot.materialArrivals > 0) return `${date} — 頼んでいた荷が届いた`;
    if (snapshot.runsSettled > 0) return `${date} — 発った者が戻った`;
    if (snapshot.ownerEvents > 0) return `${date} — 剣を託した相手に動きがあった`;
    return `${date} — 誰も訪れなかった`;
  },
};
