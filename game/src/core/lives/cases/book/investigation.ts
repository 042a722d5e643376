/*
 * Sends a person to a place after a rumoured material and turns what comes back into evidence on
 * the case record. An order is checked and priced by the preview, paid for, and kept on the record
 * as an inquiry with a due day; the report later uses that inquiry up. The report leaves the
 * record at the decision stage, or at the result stage once a sample has been brought home. A
 * sample can only be ordered where a trace is already on record. The list of attempts bars a
 * repeat of the same trip and also shifts the roll for samples.
 */
import type { CustomerId } from '../../../rules/ids.ts';
import { isFree, nameOf, rememberPerson, samePerson, writeEntry } from './case-log.ts';
import {
  type CaseContext,
  type CaseInquiry,
  type ContinuingCase,
  INVESTIGATION_FEE_NOTE,
  type InquiryPurpose,
} from './case-records.ts';

/* A rumour tells of a material. People are sent out until one of them brings the real thing home. */

export interface InvestigationPreview {
  ok: boolean;
  /** Empty when ok. */
  reason: string;
  fee: number;
  turns: number;
  /** Only for a sample that may be ordered. */
  chance?: number;
  familiarity: number;
}

export interface InvestigationOrder {
  traveller: CustomerId;
  place: string;
  purpose: InquiryPurpose;
  thorough: boolean;
}

/**
 * Two orders are the same trip only when all five parts agree. A quick trace trip by c:7 in season
 * 1 becomes "c:7:1:<place>:trace:false", so a change of person, season, place, purpose or size
 * makes a new key.
 */
function attemptKey(traveller: string | number, season: number, order: InvestigationOrder): string {
  return `${traveller}:${season}:${order.place}:${order.purpose}:${order.thorough}`;
}

/**
 * The trips ordered so far. Older saves name the traveller by customer id alone, which a successor would share; here
 * each such key names who that person was on the turn of the order.
 */
export function investigationAttempts(record: ContinuingCase, context?: CaseContext): string[] {
  if (record.kind !== 'investigation') return record.attempts;
  const orders = record.entries.filter((entry) => entry.text === INVESTIGATION_FEE_NOTE);
  // Each order writes one fee note, so the first note dates the first attempt, and so on. When the
  // counts differ, the pairing is lost and no date is used.
  const datesKnown = orders.length === record.attempts.length;
  return record.attempts.map((key, i) => {
    // Identities such as c:7 start with a letter, so keys that were converted before pass through
    // unchanged.
    const digits = /^\d+(?=:)/.exec(key)?.[0];
    if (!digits) return key;
    const id: CustomerId = Number(digits);
    const then = datesKnown ? context?.identityAt(id, orders[i]!.day) : undefined;
    const identity = then ?? record.personIdentities?.[id];
    return identity ? identity + key.slice(digits.length) : key;
  });
}

/**
 * A thorough trip with familiarity 20 gives 50 + 25 + 20 = 95, just at the cap; a quick one with
 * familiarity -20 gives 30.
 */
function sampleChance(thorough: boolean, familiarity: number): number {
  return Math.min(95, 50 + (thorough ? 25 : 0) + familiarity);
}

/** The first reason that speaks against the trip; empty when nothing does. */
function refusalOf(
  record: ContinuingCase | undefined,
  order: InvestigationOrder,
  fee: number,
  context: CaseContext,
  isAway: (id: CustomerId) => boolean,
): string {
  const open =
    record?.kind === 'investigation' &&
    (record.stage === 'preparing' || record.stage === 'decision') &&
    record.locations?.includes(order.place);
  if (!open) return 'いまは調査を追加できない';
  const { traveller } = order;
  if (!isFree(traveller, context, isAway) || !samePerson(record, traveller, context)) {
    return 'この相手はいま手が空いていない';
  }
  if (!context.materials(traveller).some((offer) => offer.id === record.materialId)) {
    return 'この相手では現在の調査範囲へ届かない';
  }
  // The report adds a trace only for the true place, so a trace trip has to succeed there first.
  if (order.purpose === 'sample' && !record.evidence.includes(`trace:${order.place}`)) {
    return '先にこの場所の痕跡を確認する';
  }
  const attempts = investigationAttempts(record, context);
  const identity = context.person(traveller)?.identity ?? traveller;
  // An old key whose person could not be identified still begins with the bare number, so both
  // forms are looked for.
  const repeated = [identity, traveller].some((who) =>
    attempts.includes(attemptKey(who, context.season, order)),
  );
  if (repeated) return '同じ条件では調査済み。相手・規模・季節を変える';
  // Gold is checked last, so a trip that is barred for another reason names that reason and not
  // the missing money.
  return context.gold < fee ? '調査費が足りない' : '';
}

export function previewInvestigation(
  record: ContinuingCase | undefined,
  order: InvestigationOrder,
  context: CaseContext,
  isAway: (id: CustomerId) => boolean,
): InvestigationPreview {
  const fee = order.thorough ? 160 : 80;
  const turns = order.thorough ? 2 : 1;
  const reason = refusalOf(record, order, fee, context, isAway);
  // Fee and turns are filled in even for a refusal, but familiarity is then 0 whatever the person
  // knows.
  if (reason) return { ok: false, reason, fee, turns, familiarity: 0 };
  const familiarity = context.familiarity(order.traveller, record?.materialId ?? 0);
  const preview: InvestigationPreview = { ok: true, reason, fee, turns, familiarity };
  if (order.purpose === 'sample') preview.chance = sampleChance(order.thorough, familiarity);
  return preview;
}

export function orderInvestigation(
  record: ContinuingCase,
  order: InvestigationOrder,
  context: CaseContext,
  isAway: (id: CustomerId) => boolean,
): boolean {
  const preview = previewInvestigation(record, order, context, isAway);
  const { traveller, place, purpose, thorough } = order;
  // Payment is the last step that can fail. The record is untouched until then, so a refused order
  // leaves no mark on it.
  if (!preview.ok || !context.pay(traveller, preview.fee)) return false;

  const view = context.person(traveller);
  const stamp = attemptKey(view?.identity ?? traveller, context.season, order);
  // This must come before the fee note is written below. With the new note already there, notes
  // would outnumber attempts and the old keys would lose their dates.
  record.attempts = [...investigationAttempts(record, context), stamp];
  record.fees += preview.fee;
  record.stage = 'travelling';
  record.due = context.day + preview.turns;
  // The quoted chance is kept, so the report judges a sample by what the order promised even if
  // familiarity has changed since.
  record.inquiry = { person: traveller, place, purpose, thorough, stamp, chance: preview.chance };
  record.sellerId = traveller;
  rememberPerson(record, view);
  writeEntry(record, context.day, INVESTIGATION_FEE_NOTE, {
    name: nameOf(record, traveller, context),
    fee: preview.fee,
  });
  return true;
}

export function reportInvestigation(
  record: ContinuingCase,
  inquiry: CaseInquiry,
  context: CaseContext,
): void {
  const { person, place, purpose } = inquiry;
  // The inquiry is cleared and the stage set back on every path; only a sample that was found
  // moves the stage on to the result.
  record.inquiry = undefined;
  record.stage = 'decision';
  const offer = context.materials(person).find(({ id }) => id === record.materialId);
  // Somebody who is no longer available, or no longer reaches the material, brings no evidence.
  // The fee stays spent and the attempt still counts.
  if (!context.person(person)?.available || !offer) {
    writeEntry(
      record,
      context.day,
      '今回は調査条件が変わり、確認できなかった。素材も確定した産地も得ていない。',
    );
  } else if (purpose === 'testimony') {
    // People talk about the true place wherever one asks.
    const truth = record.truth ?? '';
    addEvidence(record, `testimony:${truth}`);
    writeEntry(
      record,
      context.day,
      '証言：「{place}で見た」という話を聞いた。発言は記録したが、現物は未確認。',
      { place: truth },
    );
  } else if (place !== record.truth) {
    // The stamp holds person, season and size, so the failure is tied to this one trip and does
    // not rule out the place.
    record.evidence.push(`negative:${inquiry.stamp}`);
    writeEntry(
      record,
      context.day,
      '{place}では今回、対応する痕跡が見つからなかった。この土地に永久に無いとまでは言えない。',
      { place },
    );
  } else if (purpose === 'trace') {
    addEvidence(record, `trace:${place}`);
    writeEntry(
      record,
      context.day,
      '{place}で噂に合う痕跡を確認した。現物回収を頼める。まだ素材は工房にない。',
      { place },
    );
  } else if (findsSample(record, inquiry, context)) {
    // The piece is only on offer here: price and quality come from the person's offer at the time
    // of return, and no gold moves.
    record.quantity = 1;
    record.price = offer.price;
    record.quality = offer.quality;
    record.stage = 'result';
    addEvidence(record, `confirmed:${place}`);
    writeEntry(
      record,
      context.day,
      '{name}が現物を持ち帰った。今回の産地は{place}。買い取るまでは本人の品だ。',
      { name: nameOf(record, person, context), place },
    );
  } else {
    writeEntry(
      record,
      context.day,
      '痕跡はあったが、持ち帰れる現物は得られなかった。証拠は残る。別の規模・相手・季節で再調査できる。',
    );
  }
}

/**
 * There is no fresh random number: the record's roll is shifted by 17 for each attempt, this one
 * included. With roll 40 and three attempts, 40 + 51 = 91 fails against a chance of 75; with four,
 * 108 wraps to 8 and succeeds. Trips for testimony and traces shift it too.
 */
function findsSample(record: ContinuingCase, inquiry: CaseInquiry, context: CaseContext): boolean {
  const familiarity = context.familiarity(inquiry.person, record.materialId ?? 0);
  const chance = inquiry.chance ?? sampleChance(inquiry.thorough, familiarity);
  return (record.roll + 17 * record.attempts.length) % 100 < chance;
}

function addEvidence(record: ContinuingCase, evidence: string): void {
  if (!record.evidence.includes(evidence)) record.evidence.push(evidence);
}
