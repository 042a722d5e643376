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
import type { SpeechRegister } from '../../../content/conversation/scene.ts';
import type { LineageRecord } from '../../lives/lineage/lineage-system.ts';
import type { OwnerStatus } from '../../lives/owners/owner-record.ts';
import type { AdventurerRecord, SwordCategory } from '../../rules/database/records.ts';
import type { CustomerId, Turn } from '../../rules/ids.ts';
import { formatInt } from '../../rules/numbers.ts';
import {
  ATTITUDE_REMARK_MIN_TALKS,
  NEWS_ABSENCE_DAYS,
  NEWS_QUESTS_STEP,
} from '../../rules/people/arrivals.ts';
import { MEMORY_KIND_WEIGHTS } from '../../rules/people/memory-weights.ts';
import { customerVoice } from '../../rules/people/speech-registers.ts';
import type { GameSession } from '../../session/game-session.ts';
import { isArmed } from '../customers/active-owners.ts';
import { LONGEST_REST, type MemoryEvent } from './customer-memory.ts';
import { speaksAsWoman } from './scenes/scene-context.ts';
import { isMansLine, type Manner, suitsVoice } from './scenes/scene-voices.ts';

/** A line with the values of its placeholders; an empty key says nothing. */
export interface Recall {
  key: string;
  vars: Record<string, string>;
}

const SWORD_KINDS: ReadonlySet<string> = new Set<SwordCategory>(['短剣', '片手剣', '両手剣', '大剣']);
const GRIEVANCES: readonly string[] = ['deceived', 'deceit_revealed', 'grudge'];
/** Worth a word now and then; the others are told each time. */
const GRADUAL_CHANGES: ReadonlySet<keyof typeof APPEARANCE_NOTES> = new Set(['levelUp', 'worked']);
/** Stands for whatever an event was about that names nothing. */
const SOMETHING = 'あれ';
/** Two years, in which a customer does not use the same phrase again. */
const TURNS_TO_REST = 48;
const MOST_RECALLS_IN_ONE_PHRASE = 2;
/** What is left to live when the best years are over: nobody stands firmer from then on. */
const TURNS_AFTER_PRIME = 540;
/** Older events all count as equally old. */
const OLDEST_AGE = 60;

function adventurerBehind({ craft }: GameSession, customerId: CustomerId): AdventurerRecord | null {
  return craft.questSystem.getAdventurer(craft.getAdventurerIDByCustomerID(customerId));
}

/** How the visitor looks, to be compared with the next visit. */
function noteCustomerAppearance(this: GameSession, customerId: CustomerId): void {
  const adventurer = adventurerBehind(this, customerId);
  this.conversation.noteAppearance(customerId, {
    level: adventurer?.Level,
    armed: isArmed(this, customerId),
    quests: adventurer?.TotalQuestsCompleted,
  });
}

/** How the visitor has changed since the last talk; empty for nothing to see. */
function getNewsLine(this: GameSession, customerId: CustomerId): string {
  const change = changeSinceLastTalk(this, customerId);
  if (!change) return '';
  const notes: readonly string[] = APPEARANCE_NOTES[change];
  const note = leastLatelyTold(this, notes, (one) => one)!;
  const wasSaidLately = this.conversation.turnsSinceTold(note, this.getDay()) < LONGEST_REST;
  if (wasSaidLately && GRADUAL_CHANGES.has(change)) return '';
  this.conversation.noteTold(note, this.getDay());
  return note;
}

function changeSinceLastTalk(
  session: GameSession,
  customerId: CustomerId,
): keyof typeof APPEARANCE_NOTES | undefined {
  const memory = session.conversation.hasMemory(customerId)
    ? session.conversation.memory(customerId)
    : undefined;
  if (!memory || memory.talks === 0) return undefined;
  const { lastSeenArmed, lastSeenLevel, lastSeenQuests, lastVisitDay } = memory;
  const adventurer = adventurerBehind(session, customerId);
  const armed = isArmed(session, customerId);
  const loss = lossToTell(session, customerId, lastVisitDay);
  if (loss) return loss;
  if (lastSeenArmed === false && armed) return 'armed';
  if (lastSeenArmed === true && !armed) return 'disarmed';
  const hasLearned = adventurer && lastSeenLevel !== undefined && adventurer.Level > lastSeenLevel;
  if (hasLearned && session.getLifeLeft(customerId) > TURNS_AFTER_PRIME) return 'levelUp';
  const quests = adventurer?.TotalQuestsCompleted ?? 0;
  if (adventurer && lastSeenQuests !== undefined && quests >= lastSeenQuests + NEWS_QUESTS_STEP) {
    return 'worked';
  }
  const isLongAgo = lastVisitDay > 0 && session.getDay() - lastVisitDay >= NEWS_ABSENCE_DAYS;
  return isLongAgo ? 'longAbsence' : undefined;
}

/**
 * Whoever has lost a sword says so once. Often it was bought after the last talk, so the smith never saw it worn. With
 * another sword at their side they speak only of what has happened since.
 */
function lossToTell(
  session: GameSession,
  customerId: CustomerId,
  lastVisitDay: Turn,
): 'lost' | 'lostOneOfTwo' | undefined {
  const lost = session.getOwnRecords(customerId).findLast(({ Status }) => Status === 'Lost');
  const isEmptyHanded = session.getPersonFate(customerId) === 'Lost';
  if (!lost || !(isEmptyHanded || (isArmed(session, customerId) && lost.OutcomeDay > lastVisitDay))) {
    return undefined;
  }
  const mark = `lost:${lost.RecordID}`;
  if (session.conversation.hasToldRecall(customerId, mark)) return undefined;
  session.conversation.markRecallTold(customerId, mark);
  return isEmptyHanded ? 'lost' : 'lostOneOfTwo';
}

/** What the visitor brings up of the past. It counts as told from now on. */
function getRecallLine(this: GameSession, customerId: CustomerId, hasGoodsToSell = false): Recall {
  const inherited = this.getInheritedRecall(customerId);
  if (inherited) return inherited;
  const events = this.conversation.getEvents(customerId);
  const role = this.getInheritedRole(customerId);
  const own = [UNIQUE_CUSTOMER_LINES.get(customerId)?.recall, PERSONAL_RECALL_LINES.get(customerId)];
  const recall =
    role === undefined && own[0]
      ? ownRecall(
          this,
          customerId,
          // These lines only name a thing. Before goods are laid out, a material would be taken for them.
          hasGoodsToSell ? events.filter((event) => !isMaterial(this, nameOfMatter(event))) : events,
          own.filter((line) => line !== undefined),
        )
      : commonRecall(this, customerId, events);
  return recall ?? { key: '', vars: {} };
}

/** Of a sword that has not come they remember what they gave for it. */
function nameOfMatter({ subject, trophy }: MemoryEvent): string | undefined {
  return trophy ?? subject;
}

function isMaterial({ craft }: GameSession, name: string | undefined): boolean {
  return craft.materialManager.getAllMaterials().some(({ MaterialName }) => MaterialName === name);
}

function weightOf({ kind }: MemoryEvent): number {
  return MEMORY_KIND_WEIGHTS[kind] ?? 0;
}

/** Unique customers have few words for the past: each is said once about a matter, and about two at most. */
function ownRecall(
  session: GameSession,
  customerId: CustomerId,
  events: readonly MemoryEvent[],
  lines: readonly string[],
): Recall | undefined {
  const told = session.conversation.memory(customerId).toldRecalls;
  const today = session.getDay();
  const rested = lines.map((_, slot) => {
    const prefix = `personal-recall:${slot}:`;
    const isWornOut = told.filter((mark) => mark.startsWith(prefix)).length >= MOST_RECALLS_IN_ONE_PHRASE;
    return !isWornOut && !isSaidLately(told, prefix, today);
  });
  const weightiestFirst = [...events].sort((a, b) => weightOf(b) - weightOf(a) || b.day - a.day);
  for (const event of weightiestFirst) {
    const { kind, trophy } = event;
    const subject = nameOfMatter(event);
    // They speak of what they have had in hand, or were denied. A wish is not a sword yet.
    const isMereWish =
      (kind === 'promised' && !trophy) || (kind !== 'broke' && SWORD_KINDS.has(subject ?? ''));
    if (!subject || isMereWish) continue;
    if (hasLostSword(session, customerId, subject)) continue;
    // The first line remembers, which nobody says of the sword at their side.
    const isAtTheirSide = holdsSword(session, customerId, subject);
    const slot = lines.findIndex(
      (_, index) =>
        rested[index] &&
        !(isAtTheirSide && index === 0) &&
        !isTold(told, `personal-recall:${index}:${kind}:`, subject),
    );
    const key = lines[slot];
    if (key === undefined) continue;
    session.conversation.markRecallTold(customerId, `personal-recall:${slot}:${kind}:${today}:${subject}`);
    return { key, vars: { subject } };
  }
  return undefined;
}

/** Some saves hold no turn between the kind and the subject. */
function isTold(told: readonly string[], prefix: string, subject: string): boolean {
  return told.some(
    (mark) => mark.startsWith(prefix) && mark.slice(prefix.length).replace(/^\d+:/, '') === subject,
  );
}

function isSaidLately(told: readonly string[], prefix: string, today: Turn): boolean {
  return told.some((mark) => {
    const day = mark.startsWith(prefix) && /^[^:]*:(\d+):/.exec(mark.slice(prefix.length))?.[1];
    return day ? today - Number(day) < TURNS_TO_REST : false;
  });
}

/** The weightiest event that any untold line fits; of equal ones the younger. */
function commonRecall(
  session: GameSession,
  customerId: CustomerId,
  events: readonly MemoryEvent[],
): Recall | undefined {
  if (!talksLikeAnybody(session, customerId)) return undefined;
  let best: { line: RecallLine; event: MemoryEvent } | undefined;
  let highest = Number.NEGATIVE_INFINITY;
  for (const event of events) {
    const age = session.getDay() - event.day;
    const score = weightOf(event) * 100 - Math.min(age, OLDEST_AGE);
    if (score <= highest) continue;
    const line = leastLatelyTold(
      session,
      RECALL_LINES.filter((one) => recallFits(session, customerId, one, event, age)),
      commonMark,
    );
    if (!line) continue;
    best = { line, event };
    highest = score;
  }
  if (!best) return undefined;
  const { line, event } = best;
  session.conversation.markRecallTold(customerId, line.id);
  session.conversation.noteTold(commonMark(line), session.getDay());
  return {
    key: line.textKey,
    vars: { subject: event.subject || SOMETHING, amount: formatInt(event.amount ?? 0) },
  };
}

/** Of lines that nobody has said for years, the first. */
function leastLatelyTold<T>(
  session: GameSession,
  lines: readonly T[],
  markOf: (line: T) => string,
): T | undefined {
  const sinceTold = (line: T) => session.conversation.turnsSinceTold(markOf(line), session.getDay());
  const longest = Math.max(...lines.map(sinceTold));
  return lines.find((line) => sinceTold(line) === longest);
}

/** Under this the shop remembers that it heard the line from somebody. */
function commonMark({ id }: RecallLine): string {
  return `recall:${id}`;
}

function recallFits(
  session: GameSession,
  customerId: CustomerId,
  line: RecallLine,
  event: MemoryEvent,
  age: number,
): boolean {
  const { trust } = session.getCustomerNature(customerId);
  return (
    line.kind === event.kind &&
    isTheSmithsMatter(event) &&
    !(isMansLine(line.textKey) && speaksAsWoman(session, customerId)) &&
    !session.conversation.hasToldRecall(customerId, line.id) &&
    !session.conversation.wasToldLately(commonMark(line), session.getDay()) &&
    age <= (line.withinDays ?? age) &&
    age >= (line.afterDays ?? age) &&
    trust >= (line.minTrust ?? trust) &&
    trust <= (line.maxTrust ?? trust) &&
    // Nobody speaks of the price of a gift.
    (event.amount !== 0 || !line.textKey.includes('{amount}')) &&
    (!line.requiresHeldSword || holdsSword(session, customerId, event.subject))
  );
}

/** Visitors promise materials and leave swords behind, too, but have no lines for that. */
function isTheSmithsMatter({ kind, subject = '' }: MemoryEvent): boolean {
  if (kind === 'promised') return subject === '' || SWORD_KINDS.has(subject);
  return kind !== 'declined' || !SWORD_KINDS.has(subject);
}

/** An heir in a role does not repeat the one before, and only plain speakers talk like just anybody. */
function talksLikeAnybody(session: GameSession, customerId: CustomerId): boolean {
  const role = session.getInheritedRole(customerId);
  return role === undefined ? !session.conversation.isCourteous(customerId) : customerVoice(role) === 'rough';
}

function holdsSword(session: GameSession, customerId: CustomerId, name: string | undefined): boolean {
  return fatesOfSword(session, customerId, name).some((status) => status === 'Active' || status === 'Hero');
}

function hasLostSword(session: GameSession, customerId: CustomerId, name: string): boolean {
  return fatesOfSword(session, customerId, name).at(-1) === 'Lost';
}

/** Of each sword of this name that the customer has bought. */
function fatesOfSword(session: GameSession, customerId: CustomerId, name: string | undefined): OwnerStatus[] {
  const { observationSystem, craftingSystem } = session.craft;
  return observationSystem.getOwnersOfCustomer(customerId).flatMap(({ Status, SwordID }) => {
    const sword = craftingSystem.getSword(SwordID);
    return sword?.SwordName === name || sword?.Title === name ? Status : [];
  });
}

/** What an heir says of the predecessor. It counts as told from now on. */
function getInheritedRecall(this: GameSession, customerId: CustomerId): Recall | null {
  const record = this.lineage.get(customerId);
  if (!record) return null;
  const voice = customerVoice(this.getInheritedRole(customerId) ?? 0);
  const register = voice ?? registerOf(this.conversation.getManner(customerId));
  const hasToldOfFall = this.conversation
    .memory(customerId)
    .seenScenes.some((id) => this.conversation.getScene(id)?.when.predecessorFell);
  const fitting = INHERITED_RECALL_LINES.filter(
    (line) =>
      !this.conversation.hasToldRecall(customerId, line.id) &&
      !(hasToldOfFall && line.requireEnd === 'fallen') &&
      suitsHeir(line, record) &&
      (voice === 'noble'
        ? line.isNoble
        : !line.isNoble && (!register || suitsVoice(line.textKey, register))) &&
      !(isMansLine(line.textKey) && speaksAsWoman(this, customerId)),
  );
  if (fitting.length === 0) return null;

  let rest = this.conversationRng.nextInt(fitting.reduce((sum, { weight = 1 }) => sum + weight, 0));
  const line = fitting.find(({ weight = 1 }) => {
    rest -= weight;
    return rest < 0;
  })!;
  this.conversation.markRecallTold(customerId, line.id);
  const subject = record.bequeathedSwordName || record.inheritedTale?.subject || SOMETHING;
  return { key: line.textKey, vars: { predecessor: record.predecessorName, subject } };
}

/** Of just anybody, who has no more than two ways to speak of the family. */
function registerOf(manner: Manner | undefined): SpeechRegister | undefined {
  if (manner === undefined) return undefined;
  return manner === 'plain' ? 'rough' : 'polite';
}

function suitsHeir(line: InheritedRecallLine, record: LineageRecord): boolean {
  const { predecessorTrust: trust, inheritedFlags: flags } = record;
  return (
    suitsTheEnd(line, flags) &&
    (line.requireFlag === undefined || flags.includes(line.requireFlag)) &&
    (line.forbidFlag === undefined || !flags.includes(line.forbidFlag)) &&
    trust >= (line.minTrust ?? trust) &&
    trust <= (line.maxTrust ?? trust) &&
    (!line.requireBequest || record.bequeathedSwordId > 0) &&
    (line.requireEnd ?? record.end) === record.end &&
    (line.requireRelation ?? [record.relation]).includes(record.relation) &&
    (line.requireKin ?? [record.kin]).includes(record.kin)
  );
}

/** Whoever never forgave the smith left no good word behind, and whoever did left no bad one. */
function suitsTheEnd({ requireFlag = '', minTrust }: InheritedRecallLine, flags: readonly string[]): boolean {
  const wasBitter = !flags.includes('atoned') && flags.some((flag) => GRIEVANCES.includes(flag));
  if (GRIEVANCES.includes(requireFlag)) return wasBitter;
  return !wasBitter || (minTrust === undefined && requireFlag !== 'taught');
}

/** On the manner that the smith usually takes; empty for nothing to say. It counts as told from now on. */
function getAttitudeRemark(this: GameSession, customerId: CustomerId): string {
  const attitude = this.conversation.dominantAttitude(customerId);
  if (!attitude || this.conversation.memory(customerId).talks < ATTITUDE_REMARK_MIN_TALKS) return '';
  const mark = `attitude:${attitude}`;
  const isHeir = this.getInheritedRole(customerId) !== undefined;
  const sheet = isHeir ? undefined : UNIQUE_CUSTOMER_LINES.get(customerId);
  const { toldRecalls } = this.conversation.memory(customerId);
  // Unique customers have one remark for all manners.
  if (toldRecalls.some((told) => told === mark || (sheet && told.startsWith('attitude:')))) return '';
  if (!sheet && !talksLikeAnybody(this, customerId)) return '';
  const remarks = (sheet ? [sheet.attitude] : ATTITUDE_REMARKS[attitude]).filter(
    (remark) => !this.conversation.wasToldLately(remark, this.getDay()),
  );
  const remark = remarks[this.conversationRng.nextInt(remarks.length)];
  if (!remark) return '';
  this.conversation.markRecallTold(customerId, mark);
  this.conversation.noteTold(remark, this.getDay());
  return remark;
}

export const openingLineOperations = {
  noteCustomerAppearance,
  getNewsLine,
  getRecallLine,
  getInheritedRecall,
  getAttitudeRemark,
};
