/*
 * Carries a case past a change in its people, and wakes cases that were resting. Succession puts
 * the heir's id in place of the predecessor's; goods that have arrived stay as they are, while a
 * case at an earlier stage goes back to being an offer that needs a new answer. Waking first
 * compares the people with who they were when the rest began, and only then moves the dates. Both
 * paths work directly on the record and close the case when it cannot go on.
 */
import type { CustomerId, Turn } from '../../../rules/ids.ts';
import { closeCase, writeEntry } from './case-log.ts';
import type { CaseContext, ContinuingCase } from './case-records.ts';
import { investigationAttempts } from './investigation.ts';
import { transportIntact } from './transport.ts';

/* A case outlives its people: an heir may take it on. */

export interface CaseSuccession {
  previous: CustomerId;
  previousName: string;
  /** 0 when nobody follows. */
  heir: CustomerId;
  heirName: string;
  heirIdentity?: string;
}

export const NOBODY_TAKES_OVER =
  '便りの主は帰らなかった。この仕事を継ぐ人はなく、帳面を閉じた。支払った金は戻らない。';

/**
 * Once the result is in, only the seller matters, because settling deals with nobody else.
 */
function concerns(record: ContinuingCase, id: CustomerId): boolean {
  if (record.stage === 'result') return record.sellerId === id;
  return record.people.includes(id) || record.inquiry?.person === id || record.sellerId === id;
}

export function succeedInCase(record: ContinuingCase, turn: Turn, change: CaseSuccession): void {
  const { previous, heir, heirName, heirIdentity } = change;
  if (!concerns(record, previous)) return;
  // An heir may have the predecessor's own id. Another participant may not inherit, since one
  // person would then fill two places.
  if (heir <= 0 || (heir !== previous && record.people.includes(heir))) {
    closeCase(record, turn, 'interrupted', NOBODY_TAKES_OVER);
    return;
  }
  // Comes before the ids and identities below change, so the attempts are worked out from the
  // record as the predecessor left it.
  record.attempts = investigationAttempts(record);
  record.people = record.people.map((id) => (id === previous ? heir : id));
  if (record.sellerId === previous) record.sellerId = heir;
  // Both entries go, so that no old identity is taken for the heir's when `heirIdentity` is
  // missing.
  if (record.personIdentities) {
    delete record.personIdentities[previous];
    delete record.personIdentities[heir];
  }
  if (heirIdentity) record.personIdentities = { ...record.personIdentities, [heir]: heirIdentity };
  if (record.personNames) record.personNames[heir] = heirName;
  if (record.chosenPerson === previous) record.chosenPerson = undefined;
  record.inherited = true;
  if (record.kind === 'convoy') record.title = '受け継がれた荷';

  const goodsAreHere = record.stage === 'result';
  if (!goodsAreHere) offerAgain(record);
  writeEntry(record, turn, '{heir}が、{previous}の仕事の続きを申し出た。これまでの取引は先代の記録に残す。', {
    heir: heirName,
    previous: change.previousName,
  });
  writeEntry(
    record,
    turn,
    goodsAreHere
      ? '届いている品は引き継がれた。新たな荷や代金は増えていない。'
      : '続けるかは、改めて返事を出そう。旅の途中だった荷は届かず、次の出発には支度が要る。',
  );
}

const UNSETTLED = [
  'deadline',
  'due',
  'departureDeliveries',
  'inquiry',
  'quantity',
  'cargoChance',
  'rejectedPurchasePrices',
  'purchaseReply',
] as const;

/** Takes the fields away altogether, as loading does: a loaded game must write the same save. */
function offerAgain(record: ContinuingCase): void {
  record.stage = 'offered';
  for (const field of UNSETTLED) delete record[field];
}

/** Wakes a case that an older edition put to rest, or closes it when its people have changed meanwhile. */
export function resumeCase(record: ContinuingCase, restedSince: Turn, context: CaseContext): void {
  const people = peopleToCheck(record);
  const identities: Record<number, string> = {};
  for (const id of people) {
    const identity = unchangedIdentity(record, id, restedSince, context);
    if (identity) identities[id] = identity;
  }
  // An inquiry carries no cargo, so the transport is checked only for journeys without one.
  const onTheRoad = record.stage === 'travelling' && !record.inquiry;
  const changed = people.some((id) => !identities[id]) || (onTheRoad && !transportIntact(record, context));
  if (changed) {
    closeCase(
      record,
      context.day,
      'interrupted',
      '休止中に人物や剣の状態が変わったため、この相談を閉じた。過去の取引・支払済み費用・荷の記録は残る。追加の支払いや返金はない。',
    );
    return;
  }
  record.personIdentities = identities;
  record.personNames ??= {};
  for (const id of people) record.personNames[id] ??= context.person(id)?.name ?? '';
  // The rest does not use up time: resting from day 12 to day 40 moves a deadline of 16 by 28 to
  // 44.
  const rested = Math.max(0, context.day - restedSince);
  if (record.deadline !== undefined) record.deadline += rested;
  if (record.stage === 'travelling' && record.due !== undefined) record.due += rested;
  writeEntry(
    record,
    context.day,
    '休止していた相談を再開した。残りの期間と届いている品を引き継ぎ、支払済み費用は再請求しない。',
  );
}

function peopleToCheck(record: ContinuingCase): CustomerId[] {
  if (record.stage === 'result') return record.sellerId ? [record.sellerId] : [];
  const traveller = record.inquiry?.person;
  return [...new Set(traveller ? [...record.people, traveller] : record.people)];
}

/** The person's identity when they are still the one who took part, and ready to go on. */
function unchangedIdentity(
  record: ContinuingCase,
  id: CustomerId,
  restedSince: Turn,
  context: CaseContext,
): string | undefined {
  const view = context.person(id);
  // A case without a recorded identity is judged by who held the id when the rest began. If that
  // is unknown too, the person counts as changed and the case closes.
  const known = record.personIdentities?.[id] ?? context.identityAt(id, restedSince);
  if (!view?.alive || view.identity !== known) return undefined;
  if (record.stage === 'travelling' && (!view.available || view.busy)) return undefined;
  return known;
}
