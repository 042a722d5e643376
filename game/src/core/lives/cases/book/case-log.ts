import type { CustomerId, Turn } from '../../../rules/ids.ts';
import type { CaseContext, CaseEntry, CasePersonView, CaseStage, ContinuingCase } from './case-records.ts';

export function writeEntry(
  record: ContinuingCase,
  turn: Turn,
  text: string,
  vars?: Record<string, string | number>,
): CaseEntry {
  const entry: CaseEntry = vars ? { day: turn, text, vars } : { day: turn, text };
  record.entries.push(entry);
  record.unread = true;
  return entry;
}

export function closeCase(record: ContinuingCase, turn: Turn, stage: CaseStage, text: string): void {
  record.stage = stage;
  record.closedDay = turn;
  record.outcome = text;
  writeEntry(record, turn, text);
}

/** Notes who the case's people are now. */
export function rememberPeople(record: ContinuingCase, context: CaseContext): void {
  for (const id of record.people) rememberPerson(record, context.person(id));
}

export function rememberPerson(record: ContinuingCase, view: CasePersonView | undefined): void {
  record.personIdentities ??= {};
  record.personNames ??= {};
  if (!view) return;
  record.personNames[view.id] = view.name;
  if (view.identity) record.personIdentities[view.id] = view.identity;
}

/** Whether the person is still who they were when the case began. */
export function samePerson(record: ContinuingCase, id: CustomerId, context: CaseContext): boolean {
  const known = record.personIdentities?.[id];
  return known === undefined || known === context.person(id)?.identity;
}

/** Free to set out: here, without another errand, and on no other case. */
export function isFree(id: CustomerId, context: CaseContext, isAway: (id: CustomerId) => boolean): boolean {
  const view = context.person(id);
  return view?.available === true && !view.busy && !isAway(id);
}

/** Changes a person's trust and writes down what it came to. */
export function changeTrust(
  record: ContinuingCase,
  id: CustomerId,
  change: number,
  context: CaseContext,
): void {
  const delta = context.trust(id, change);
  writeEntry(record, context.day, '{name}の信頼 {delta}。この関係は次の値付けにも残る。', {
    name: nameOf(record, id, context),
    delta,
  });
}

export function nameOf(record: ContinuingCase, id: CustomerId, context: CaseContext): string {
  return context.person(id)?.name ?? record.personNames?.[id] ?? '';
}
