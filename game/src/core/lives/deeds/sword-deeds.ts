/*
 * Lets the holders of sold swords turn up in the news now and then. A tick gathers the bearers who
 * are due, sorts them, lets a limited number through and turns each into a deed with a ground, a
 * foe, a tone and a message, which goes to the session's log and the sword's chronicle. Dates and
 * counts live in the session's deedSchedule, which the tick creates, moves on and prunes. Choices
 * come from hashes of ids, counts and days instead of random draws, so equal state gives equal
 * deeds. Each tick has its own limit, so a second one on the same day would let waiting bearers
 * through.
 */
import { DEED_QUOTE_CUSTOMERS } from '../../../content/deeds/deed-lines.ts';
import {
  DEED_MESSAGE_TEMPLATE,
  DEED_REPORT_TEMPLATE,
  DEED_RUMOUR_TEXTS,
  LEVEL_CHANGE_TEMPLATE,
} from '../../../content/deeds/deed-texts.ts';
import type { DeedBalance } from '../../rules/balance/lives.ts';
import type { AdventurerId, CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import { customerVoice } from '../../rules/people/speech-registers.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { GroundOption } from '../../world/errands/grounds.ts';
import type { HuntingGround } from '../../world/errands/hunting-grounds.ts';
import type { OwnerRecord } from '../owners/owner-record.ts';
import { isHolding } from '../owners/owner-rules.ts';
import { deedQuotesFor, foesOfGround, normalizeDeedTone } from './deed-lookups.ts';
import type { DeedScheduleEntry, DeedTone, SwordDeed } from './deed-records.ts';
import { deedHash, deedPick, deedTone, fillDeed } from './deed-rules.ts';

/**
 * The conditions given must all hold, and a field left out does not restrict anything. The test is
 * for undefined, so an id of 0 is a real condition.
 */
export interface DeedFilter {
  swordId?: SwordId;
  recordId?: number;
  customerId?: CustomerId;
}

export interface DeedGround {
  ground: HuntingGround;
  /** Where the bearer's last errand led, or where the bearer is at home. */
  via: 'errand' | 'home';
}

/**
 * The schedule is the very entry held in deedSchedule, so what doDeed writes to it lasts. The
 * level is null when no adventurer stands behind the bearer.
 */
interface DueDeed {
  owner: OwnerRecord;
  schedule: DeedScheduleEntry;
  level: number | null;
}

/**
 * Used when the sword cannot be found and also when its name is empty.
 */
const UNKNOWN_SWORD = '魔剣';

export const swordDeedOperations = {
  /** Some of the unique customers carry their swords, but no word of deeds ever comes from them. */
  isDeedBearer(this: GameSession, owner: OwnerRecord): boolean {
    if (!isHolding(owner)) return false;
    // This has to come before the check of the ids: a unique customer without quotes has a valid
    // id too, and would otherwise pass.
    if (this.customer.getUniqueCustomerDefinition(owner.CustomerID)) {
      return DEED_QUOTE_CUSTOMERS.has(owner.CustomerID);
    }
    return owner.CustomerID > 0 || owner.AdventurerID > 0;
  },

  // The adventurer named in the record wins over one found through the customer. A negative result
  // is raised to 0, the value for nobody.
  ownerAdventurerId(this: GameSession, owner: OwnerRecord): AdventurerId {
    if (owner.AdventurerID > 0) return owner.AdventurerID;
    return owner.CustomerID > 0 ? Math.max(0, this.resolveAdventurerId(owner.CustomerID)) : 0;
  },

  ownerLevel(this: GameSession, owner: OwnerRecord): number | null {
    return this.craft.questSystem.getAdventurer(this.ownerAdventurerId(owner))?.Level ?? null;
  },

  // The count matters only when the home ground is shut: it then varies the replacement from one
  // deed to the next.
  deedGroundFor(this: GameSession, owner: OwnerRecord, count: number): DeedGround {
    const adventurerId = this.ownerAdventurerId(owner);
    const { CustomerID: customerId, RecordID: recordId } = owner;
    const grounds = this.getHuntingGroundStates();
    const errand = this.lastErrandGround.get(adventurerId > 0 ? `a${adventurerId}` : `c${customerId}`);
    // The last day of the window still counts: with 5 turns, an errand of 5 days ago is used and
    // one of 6 days ago is not.
    if (errand && this.getDay() - errand.day <= this.deedBalance.recentErrandTurns) {
      const visited = grounds.find(({ ground }) => ground.id === errand.groundId);
      // A ground without foes would leave doDeed with nothing to tell, so the bearer is then
      // placed near home instead.
      if (visited && foesOfGround(errand.groundId).length > 0)
        return { ground: visited.ground, via: 'errand' };
    }
    const profile = this.commissionProfile(adventurerId > 0 ? { adventurerId } : { customerId });
    const home = profile ? this.homeGroundOf(profile) : grounds[0]!.ground;
    return { ground: openGroundNear(home, grounds, recordId * 53 + count), via: 'home' };
  },

  deedToneFor(this: GameSession, owner: OwnerRecord): DeedTone {
    // Being a hero is settled by the status, whatever the lean of the outcome would say.
    if (owner.Status === 'Hero') return 'hero';
    return deedTone(this.craft.observationSystem.getOutcomeLean(owner.RecordID), this.deedBalance);
  },

  /** Now and then a sold sword is heard of again. */
  tickSwordDeeds(this: GameSession): SwordDeed[] {
    if (!this.initialized) return [];
    const { maxPerMorning, maxLog } = this.deedBalance;
    // Those cut off by the limit keep their old date and compete again on the next tick, until
    // they are stale. The cut comes before the deeds are done, so a bearer who finds no foe still
    // uses up a place. A negative limit is raised to 0 because slice would otherwise count from
    // the end and let bearers through.
    const deeds = collectDueDeeds(this)
      .sort(compareDueDeeds)
      .slice(0, Math.max(0, maxPerMorning))
      .flatMap((due) => doDeed(this, due) ?? []);
    this.swordDeeds.push(...deeds);
    // The oldest deeds are at the front and go first: 52 entries with a limit of 50 lose two.
    // Below the limit the number is negative, which splice takes as nothing to remove.
    this.swordDeeds.splice(0, this.swordDeeds.length - maxLog);
    return deeds.map((deed) => ({ ...deed }));
  },

  getSwordDeeds(this: GameSession, filter: DeedFilter = {}): SwordDeed[] {
    const { swordId, recordId, customerId } = filter;
    return this.swordDeeds
      .filter(
        (deed) =>
          (swordId === undefined || deed.swordId === swordId) &&
          (recordId === undefined || deed.recordId === recordId) &&
          (customerId === undefined || deed.customerId === customerId),
      )
      .map((deed) => ({ ...deed }));
  },
};

/** The ground itself unless it is shut, else an open one that is as hard, or at least not harder. */
function openGroundNear(home: HuntingGround, grounds: readonly GroundOption[], key: number): HuntingGround {
  const open = grounds.flatMap(({ ground, open: isOpen }) =>
    isOpen && ground.tier <= home.tier ? ground : [],
  );
  // When nothing open is easy enough, the home ground is returned even though it is shut, so the
  // caller always has a ground.
  if (open.length === 0 || open.some((ground) => ground.id === home.id)) return home;
  // With a shut home of tier 3 and open grounds of tiers 1, 2 and 3, only those of tier 3 are
  // drawn from. Without any of tier 3, tiers 1 and 2 are drawn from alike.
  const asHard = open.filter((ground) => ground.tier === home.tier);
  return deedPick(asHard.length > 0 ? asHard : open, key);
}

/**
 * More than a query: it makes missing entries, moves stale ones on and removes those of people who
 * are no longer bearers.
 */
function collectDueDeeds(session: GameSession): DueDeed[] {
  const today = session.getDay();
  const { deedSchedule, deedBalance } = session;
  const bearers = session.craft.observationSystem
    .getActiveOwners()
    .filter((owner) => session.isDeedBearer(owner));
  const due: DueDeed[] = [];
  for (const owner of bearers) {
    const { RecordID: recordId } = owner;
    let schedule = deedSchedule.get(recordId);
    if (!schedule) {
      schedule = firstSchedule(owner, session.ownerLevel(owner), deedBalance);
      deedSchedule.set(recordId, schedule);
    }
    if (today < schedule.next) continue;
    // Exactly staleAfterTurns late is still told, and one turn more is not. The count stays as it
    // was, so a first deed that was missed keeps its precedence.
    if (today - schedule.next > deedBalance.staleAfterTurns) {
      schedule.next = today + interval(recordId * 131 + schedule.count + today, deedBalance);
    } else {
      due.push({ owner, schedule, level: session.ownerLevel(owner) });
    }
  }
  // Whoever stops being a bearer loses the entry, and would start again with a count of 0.
  // Deleting the current key while walking through a Map is allowed.
  const present = new Set(bearers.map((owner) => owner.RecordID));
  for (const recordId of deedSchedule.keys()) if (!present.has(recordId)) deedSchedule.delete(recordId);
  return due;
}

/**
 * The delay runs from the day of the sale, not from today, so an owner first seen late can be due
 * or stale at once. An unknown level is stored as 0, which hasGrown does not take for growth.
 */
function firstSchedule(
  { RecordID, SoldDay }: OwnerRecord,
  level: number | null,
  { firstDelayTurns, firstDelaySpread }: DeedBalance,
): DeedScheduleEntry {
  const delay = firstDelayTurns + Math.floor(deedHash(RecordID * 7 + 1) * Math.max(1, firstDelaySpread));
  return { next: SoldDay + delay, lastLevel: level ?? 0, count: 0 };
}

/**
 * The hash 0.6496 of key 11 with a spread of 5 gives 3.248, so 3 turns are added. A spread of 0 or
 * less counts as 1, and a fraction below 1 then adds nothing.
 */
function interval(key: number, { intervalTurns, intervalSpread }: DeedBalance): Turn {
  return intervalTurns + Math.floor(deedHash(key) * Math.max(1, intervalSpread));
}

/** First deeds before all others, then the people with words of their own, then those who have grown. */
function compareDueDeeds(a: DueDeed, b: DueDeed): number {
  const isFirst = ({ schedule }: DueDeed) => Number(schedule.count === 0);
  const hasWords = ({ owner }: DueDeed) => Number(DEED_QUOTE_CUSTOMERS.has(owner.CustomerID));
  // Each difference is b minus a for the flags, which puts those who have them in front. The
  // earlier date and then the smaller record id settle ties, so the result does not hang on the
  // order in which owners were listed.
  return (
    isFirst(b) - isFirst(a) ||
    hasWords(b) - hasWords(a) ||
    Number(hasGrown(b)) - Number(hasGrown(a)) ||
    a.schedule.next - b.schedule.next ||
    a.owner.RecordID - b.owner.RecordID
  );
}

function hasGrown({ schedule, level }: DueDeed): boolean {
  return schedule.lastLevel > 0 && level !== null && level > schedule.lastLevel;
}

function doDeed(session: GameSession, due: DueDeed): SwordDeed | null {
  const { owner, schedule, level } = due;
  const { deedBalance } = session;
  const { RecordID: recordId, SwordID: swordId, OwnerName: ownerName, CustomerID: customerId } = owner;
  const day = session.getDay();
  // Taken before the entry is raised below, so the ground, foe and text of this deed use the old
  // count and the next date uses the new one.
  const { count } = schedule;
  const { ground, via } = session.deedGroundFor(owner, count);
  const foes = foesOfGround(ground.id);
  if (foes.length === 0) {
    // Without foes the bearer is tried again after a full interval. The count stays and nothing
    // reaches the chronicle.
    schedule.next = day + interval(recordId * 17 + day, deedBalance);
    return null;
  }

  const foe = deedPick(foes, recordId * 31 + count * 7 + day);
  const tone = session.deedToneFor(owner);
  const textKey = deedPick(DEED_RUMOUR_TEXTS[tone], recordId * 11 + count);
  // Bearers known only as adventurers have no customer id and so no quote. A tone without a line
  // gives undefined as well, and the message then goes without one.
  const quoteKey =
    customerId > 0
      ? deedQuotesFor(customerId, customerVoice(customerId))?.quotes?.[normalizeDeedTone(tone)]
      : undefined;
  const swordName = session.craft.craftingSystem.getSword(swordId)?.SwordName || UNKNOWN_SWORD;
  // This must be worked out before lastLevel is overwritten further down, or the growth would be
  // lost. Spreading null into the result adds no fields.
  const levels = hasGrown(due) && level !== null ? { levelFrom: schedule.lastLevel, levelTo: level } : null;

  const values = { name: ownerName, sword: swordName, ground: ground.name, foe: foe.name };
  const message = [fillDeed(textKey, values)];
  if (levels) message.push(fillDeed(LEVEL_CHANGE_TEMPLATE, { from: levels.levelFrom, to: levels.levelTo }));
  if (quoteKey) {
    // The quote is filled first because it has placeholders of its own, and then it is put into
    // the sentence around it.
    message.push(fillDeed(DEED_MESSAGE_TEMPLATE, { name: ownerName, quote: fillDeed(quoteKey, values) }));
  }

  session.craft.craftingSystem.addChronicle(swordId, {
    Day: day,
    Type: 'Deed',
    Text: fillDeed(DEED_REPORT_TEMPLATE, values),
  });
  schedule.count += 1;
  // A lower level is stored as well, so climbing back from it is later reported as growth.
  if (level !== null) schedule.lastLevel = level;
  schedule.next = day + interval(recordId * 131 + schedule.count, deedBalance);
  return {
    deedId: session.nextDeedId++,
    day,
    recordId,
    swordId,
    swordName,
    ownerName,
    customerId,
    adventurerId: session.ownerAdventurerId(owner),
    groundId: ground.id,
    groundName: ground.name,
    foeId: foe.id,
    foeName: foe.name,
    tone,
    via,
    ...levels,
    textKey,
    ...(quoteKey && { quoteKey }),
    message: message.join(' '),
  };
}
