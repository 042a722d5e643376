/*
 * Picks the words with which a visitor opens a talk about the past: a visible change since the
 * last visit, a remembered event, an heir's words about a predecessor, or a remark on the smith's
 * manner. The operations run with the session as `this` and share its conversation store, which
 * holds memories, the last seen looks and the marks of what was told. Noting the looks replaces
 * what the news line compares against, so the news has to be read first. Recalls and remarks set
 * their mark as they are fetched, so asking twice gives different answers.
 */
import {
  INHERITED_RECALL_LINES,
  type InheritedRecallLine,
} from '../../../content/conversation/inherited-recall-lines.ts';
import { PERSONAL_RECALL_LINES, UNIQUE_CUSTOMER_LINES } from '../../../content/conversation/line-sheets.ts';
import {
  APPEARANCE_NOTES,
  ATTITUDE_REMARKS,
  RECALL_LINES,
  type RecallLine,
} from '../../../content/conversation/recall-lines.ts';
import type { LineageRecord } from '../../lives/lineage/lineage-system.ts';
import { type AdventurerRecord, SWORD_CATEGORIES } from '../../rules/database/records.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { formatInt } from '../../rules/numbers.ts';
import {
  ATTITUDE_REMARK_MIN_TALKS,
  NEWS_ABSENCE_DAYS,
  NEWS_QUESTS_STEP,
} from '../../rules/people/arrivals.ts';
import { MEMORY_KIND_WEIGHTS } from '../../rules/people/memory-weights.ts';
import { pickWeighted } from '../../rules/random.ts';
import { titleOrName } from '../../rules/sword-title.ts';
import type { GameSession } from '../../session/game-session.ts';
import { isArmed } from '../customers/active-owners.ts';
import type { MemoryEvent } from './customer-memory.ts';
import { speaksAsWoman, withoutTitle } from './scenes/scene-context.ts';
import { isMansLine } from './scenes/scene-voices.ts';

/** A line with the values of its placeholders; an empty key says nothing. */
export interface Recall {
  key: string;
  /**
   * Filled per source: an heir's line gets predecessor and subject, a customer's own phrase only
   * subject, a common line subject and amount.
   */
  vars: Record<string, string>;
}

/**
 * Typed as a set of plain strings so that an event's subject, which may be any text, can be looked
 * up without a cast.
 */
const SWORD_KINDS: ReadonlySet<string> = new Set(SWORD_CATEGORIES);
/** Stands for whatever an event was about that names nothing. */
const SOMETHING = 'あれ';
/** Older events all count as equally old. */
const OLDEST_AGE = 60;

export const openingLineOperations = {
  /** How the visitor looks, to be compared with the next visit. */
  noteCustomerAppearance(this: GameSession, customerId: CustomerId): void {
    // Null for a visitor with no adventurer record; level and quests are then passed as undefined,
    // and only the armed state says something.
    const adventurer = adventurerBehind(this, customerId);
    this.conversation.noteAppearance(customerId, {
      level: adventurer?.Level,
      armed: isArmed(this, customerId),
      quests: adventurer?.TotalQuestsCompleted,
    });
  },

  /** How the visitor has changed since the last talk; empty for nothing to see. */
  getNewsLine(this: GameSession, customerId: CustomerId): string {
    // hasMemory is asked first, so memory() is not called here for a customer without one. No
    // memory and no finished talk both end in no news.
    const memory = this.conversation.hasMemory(customerId) && this.conversation.memory(customerId);
    if (!memory || memory.talks === 0) return '';
    const { lastSeenArmed, lastSeenLevel, lastSeenQuests, lastVisitDay } = memory;
    const armed = isArmed(this, customerId);
    // The first change found wins: weapon, level, quests, absence. The strict comparisons with
    // false and true matter, since an undefined lastSeenArmed must match neither and give no news.
    if (lastSeenArmed === false && armed) return APPEARANCE_NOTES.armed;
    if (lastSeenArmed === true && !armed) return APPEARANCE_NOTES.disarmed;
    // Both fall back to 0 when there is no adventurer, so the comparisons below still work on
    // numbers.
    const { Level: level = 0, TotalQuestsCompleted: quests = 0 } = adventurerBehind(this, customerId) ?? {};
    if (lastSeenLevel !== undefined && level > lastSeenLevel) return APPEARANCE_NOTES.levelUp;
    // Reaching the step exactly is enough: with 10 quests seen last time, the count has to be at
    // least 10 plus the step.
    if (lastSeenQuests !== undefined && quests >= lastSeenQuests + NEWS_QUESTS_STEP) {
      return APPEARANCE_NOTES.worked;
    }
    // A lastVisitDay of 0 stands for no known visit. Without the first check, day 40 would count
    // as 40 days of absence.
    const isLongAgo = lastVisitDay > 0 && this.getDay() - lastVisitDay >= NEWS_ABSENCE_DAYS;
    return isLongAgo ? APPEARANCE_NOTES.longAbsence : '';
  },

  /** What the visitor brings up of the past. It counts as told from now on. */
  getRecallLine(this: GameSession, customerId: CustomerId): Recall {
    // An heir's words about the predecessor go first, and the other sources are not asked, or
    // marked, while one of those is left. A customer with a sheet never falls back to the common
    // lines: once the own phrases are used up, the result is the empty recall.
    const recall =
      this.getInheritedRecall(customerId) ??
      (sheetOf(this, customerId) ? ownRecall(this, customerId) : commonRecall(this, customerId));
    return recall ?? { key: '', vars: {} };
  },

  /** What an heir says of the predecessor. It counts as told from now on. */
  getInheritedRecall(this: GameSession, customerId: CustomerId): Recall | null {
    // Only customers with a lineage record are heirs; for others null lets getRecallLine go on to
    // the next source.
    const record = this.lineage.get(customerId);
    if (!record) return null;
    // A line has to be untold to this customer, fit the lineage record and suit the speaker's
    // voice.
    const fitting = INHERITED_RECALL_LINES.filter(
      (line) =>
        !this.conversation.hasToldRecall(customerId, line.id) &&
        suitsHeir(line, record) &&
        !(isMansLine(line.textKey) && speaksAsWoman(this, customerId)),
    );
    // Leaves before the draw, so no random number is used up and pickWeighted never gets an empty
    // list.
    if (fitting.length === 0) return null;

    // Built from the filtered list, so that each weight stands at the index of its line. A line
    // without a weight counts as 1.
    const weights = fitting.map(({ weight = 1 }) => weight);
    const line = pickWeighted(fitting, weights, this.conversationRng);
    this.conversation.markRecallTold(customerId, line.id);
    // Uses || and not ??, so that an empty name also falls through to the tale's subject and then
    // to the stand-by word.
    const subject = record.bequeathedSwordName || record.inheritedTale?.subject || SOMETHING;
    return { key: line.textKey, vars: { predecessor: withoutTitle(record.predecessorName), subject } };
  },

  /** On the manner that the smith usually takes; empty for nothing to say. It counts as told from now on. */
  getAttitudeRemark(this: GameSession, customerId: CustomerId): string {
    const attitude = this.conversation.dominantAttitude(customerId);
    // Too few talks return without a mark, so the remark is still there to be made later.
    if (!attitude || this.conversation.memory(customerId).talks < ATTITUDE_REMARK_MIN_TALKS) return '';
    // The mark names the attitude, so a customer can remark once on each: if the dominant one
    // changes later, the new one has its own mark.
    const mark = `attitude:${attitude}`;
    if (this.conversation.hasToldRecall(customerId, mark)) return '';
    this.conversation.markRecallTold(customerId, mark);
    // A sheet's own remark replaces the whole list, whichever attitude is dominant. It is wrapped
    // in an array so that the draw below works for both cases; with one entry the index can only
    // be 0.
    const own = sheetOf(this, customerId)?.attitude;
    const remarks = own ? [own] : ATTITUDE_REMARKS[attitude];
    return remarks[this.conversationRng.nextInt(remarks.length)]!;
  },
};

/**
 * Goes from customer to adventurer id to record. Callers have to handle null.
 */
function adventurerBehind({ craft }: GameSession, customerId: CustomerId): AdventurerRecord | null {
  return craft.questSystem.getAdventurer(craft.getAdventurerIDByCustomerID(customerId));
}

/** An heir speaks the lines of the role. */
function sheetOf(session: GameSession, customerId: CustomerId) {
  // The role is looked up before the customer's own id, so an heir finds the predecessor's sheet.
  // Undefined means that the customer has no words of their own.
  return UNIQUE_CUSTOMER_LINES.get(session.getInheritedRole(customerId) ?? customerId);
}

/**
 * A kind missing from the table weighs 0 instead of undefined, which would turn the sorting and
 * scoring into NaN.
 */
function weightOf({ kind }: MemoryEvent): number {
  return MEMORY_KIND_WEIGHTS[kind] ?? 0;
}

/** The weightiest matter that has not been remembered in each of the customer's phrases. */
function ownRecall(session: GameSession, customerId: CustomerId): Recall | undefined {
  // The second phrase is looked up by the customer's own id and left out for heirs, who have only
  // the one from the role's sheet.
  const isHeir = session.getInheritedRole(customerId) !== undefined;
  const second = isHeir ? undefined : PERSONAL_RECALL_LINES.get(customerId);
  // Relies on getRecallLine calling this only when sheetOf found a sheet. The position in this
  // array becomes part of the told marks, so the sheet's phrase has to stay first.
  const phrases = [sheetOf(session, customerId)!.recall, ...(second ? [second] : [])];
  // Heaviest first, and the later day first among equals: of two events of equal weight from days
  // 5 and 9, day 9 leads.
  const events = session.conversation
    .getEvents(customerId)
    .sort((a, b) => weightOf(b) - weightOf(a) || b.day - a.day);
  for (const { kind, subject } of events) {
    // The subject is the only value given to the phrase, so an event without one cannot be told.
    if (!subject) continue;
    // One mark for each phrase, kind and subject. The heaviest matter is thus told in phrase 0, on
    // a later call in phrase 1, and only then does the next matter get its turn. Two events with
    // the same kind and subject share their marks.
    const marks = phrases.map((_, slot) => `personal-recall:${slot}:${kind}:${subject}`);
    const slot = marks.findIndex((mark) => !session.conversation.hasToldRecall(customerId, mark));
    // When every phrase was used, findIndex gives -1, the lookup gives undefined, and the loop
    // moves on to the next event.
    const key = phrases[slot];
    if (key === undefined) continue;
    session.conversation.markRecallTold(customerId, marks[slot]!);
    return { key, vars: { subject } };
  }
  return undefined;
}

/** The weightiest event that any untold line fits; of equal ones the younger. */
function commonRecall(session: GameSession, customerId: CustomerId): Recall | undefined {
  let best: { line: RecallLine; event: MemoryEvent } | undefined;
  // Scores can be negative, as with weight 0 and age 10, which gives -10, so the start has to lie
  // below all of them.
  let highest = Number.NEGATIVE_INFINITY;
  for (const event of session.conversation.getEvents(customerId)) {
    const age = session.getDay() - event.day;
    // Age takes off at most 60, less than the 100 that one point of weight adds. Weight 3 at 90
    // days scores 240 and still beats weight 2 from today with 200.
    const score = weightOf(event) * 100 - Math.min(age, OLDEST_AGE);
    // Skips the search through the lines when the event could not win anyway. On an equal score
    // the event met first stays.
    if (score <= highest) continue;
    // The first fitting line is taken, so the order of RECALL_LINES decides between several.
    const line = RECALL_LINES.find((one) => recallFits(session, customerId, one, event, age));
    // The highest score is left alone here, so a heavy event without a line does not block a
    // lighter one that has one.
    if (!line) continue;
    best = { line, event };
    highest = score;
  }
  if (!best) return undefined;
  const { line, event } = best;
  // Marked only after the loop, since an earlier candidate may have been replaced. The mark is the
  // line's id, so this customer will not use the line again for another event either.
  session.conversation.markRecallTold(customerId, line.id);
  return {
    key: line.textKey,
    vars: { subject: event.subject || SOMETHING, amount: formatInt(event.amount ?? 0) },
  };
}

function recallFits(
  session: GameSession,
  customerId: CustomerId,
  line: RecallLine,
  event: MemoryEvent,
  age: number,
): boolean {
  const { trust } = session.getCustomerNature(customerId);
  // A missing limit is replaced by the value under test, so the comparison holds: without
  // withinDays an age of 12 is checked as 12 <= 12. Limits that are set include their own value.
  return (
    line.kind === event.kind &&
    isTheSmithsMatter(event) &&
    // Nobody names a price where nothing was paid.
    (!line.textKey.includes('{amount}') || (event.amount ?? 0) > 0) &&
    !(isMansLine(line.textKey) && speaksAsWoman(session, customerId)) &&
    !session.conversation.hasToldRecall(customerId, line.id) &&
    age <= (line.withinDays ?? age) &&
    age >= (line.afterDays ?? age) &&
    trust >= (line.minTrust ?? trust) &&
    trust <= (line.maxTrust ?? trust) &&
    (!line.requiresHeldSword || holdsSword(session, customerId, event.subject))
  );
}

/** Visitors promise materials, too, but only ask after what the smith has promised. */
function isTheSmithsMatter({ kind, subject = '' }: MemoryEvent): boolean {
  // A missing subject is treated as empty and passes. Only a promise about something other than a
  // sword category is turned down; other kinds are not restricted.
  return kind !== 'promised' || subject === '' || SWORD_KINDS.has(subject);
}

function holdsSword(session: GameSession, customerId: CustomerId, name: string | undefined): boolean {
  const { observationSystem, craftingSystem } = session.craft;
  return observationSystem.getOwnersOfCustomer(customerId).some(({ Status, SwordID }) => {
    // Compares the text that the sword goes by now with the one stored in the event, so a sword
    // renamed since then no longer matches.
    const sword = craftingSystem.getSword(SwordID);
    return (Status === 'Active' || Status === 'Hero') && titleOrName(sword) === name;
  });
}

function suitsHeir(line: InheritedRecallLine, record: LineageRecord): boolean {
  const { predecessorTrust: trust, inheritedFlags: flags } = record;
  // Conditions that a line leaves out let every heir pass; requireEnd and requireKin do so by
  // defaulting to the record's own value. A bequeathedSwordId of 0 means that no sword was handed
  // down.
  return (
    (line.requireFlag === undefined || flags.includes(line.requireFlag)) &&
    (line.forbidFlag === undefined || !flags.includes(line.forbidFlag)) &&
    trust >= (line.minTrust ?? trust) &&
    trust <= (line.maxTrust ?? trust) &&
    (!line.requireBequest || record.bequeathedSwordId > 0) &&
    (line.requireEnd ?? record.end) === record.end &&
    (line.requireKin ?? [record.kin]).includes(record.kin)
  );
}
