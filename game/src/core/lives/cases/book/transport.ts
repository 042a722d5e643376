/*
 * Takes a cargo trip from its plan to its arrival. Route, cargo and material are put on the record
 * while it is being prepared or decided, and a convoy may have the road surveyed once for a better
 * chance. The preview works out chance, fee and duration from the carriers' strength; departure
 * pays and freezes these on the record together with the swords carried. Arrival compares those
 * swords with what the carriers hold by then and closes the case if they differ. Otherwise the
 * record's roll settles how much cargo is left and at what price.
 */
import type { CustomerId, MaterialId } from '../../../rules/ids.ts';
import { clamp } from '../../../rules/numbers.ts';
import {
  changeTrust,
  closeCase,
  isFree,
  nameOf,
  rememberPeople,
  samePerson,
  writeEntry,
} from './case-log.ts';
import { type CaseContext, type CaseDelivery, type ContinuingCase, isTransport } from './case-records.ts';

/*
 * Convoy and cooperation: a cargo travels under the guard of swords from the shop. The second person is the trader
 * whose material is carried and who is paid.
 */

export interface DeparturePreview {
  ok: boolean;
  /** Percent chance that the whole cargo arrives. */
  chance: number;
  turns: number;
  fee: number;
  quantity: number;
  /** Somebody of the company has gone, or has other work. */
  isSomebodyAway?: true;
}

const NO_DEPARTURE: DeparturePreview = { ok: false, chance: 0, turns: 0, fee: 0, quantity: 0 };
export const SURVEY_FEE = 120;

type IsAway = (id: CustomerId) => boolean;

/**
 * A convoy is guarded by its first person alone, while in a cooperation everybody listed carries a
 * sword, the trader included.
 */
function carriersOf(record: ContinuingCase): CustomerId[] {
  return record.kind === 'convoy' ? record.people.slice(0, 1) : record.people;
}

function traderOf(record: ContinuingCase): CustomerId {
  return record.people[1] ?? 0;
}

function canPrepare(record: ContinuingCase): boolean {
  return isTransport(record) && (record.stage === 'preparing' || record.stage === 'decision');
}

export function configureTransport(
  record: ContinuingCase,
  route: string,
  cargo: string,
  context: CaseContext,
): boolean {
  // A record without a deadline compares the day with itself and so never expires. The day of the
  // deadline itself still counts as in time.
  if (!canPrepare(record) || context.day > (record.deadline ?? context.day)) return false;
  record.route = route;
  record.cargo = cargo;
  // A survey leaves the record at the decision stage, and choosing a plan brings it back to
  // preparing. The surveyed mark stays, so its bonus survives a change of route.
  record.stage = 'preparing';
  return true;
}

/** 0 leaves the choice to the trader. */
export function selectCargoMaterial(
  record: ContinuingCase,
  materialId: MaterialId,
  context: CaseContext,
): boolean {
  if (!canPrepare(record)) return false;
  if (materialId === 0) {
    record.materialId = undefined;
    return true;
  }
  // Only what the trader can offer now may be chosen; departure looks it up again, since the
  // offers may have changed by then.
  if (!context.materials(traderOf(record)).some((offer) => offer.id === materialId)) return false;
  record.materialId = materialId;
  return true;
}

export function surveyRoad(record: ContinuingCase, context: CaseContext, isAway: IsAway): boolean {
  const trader = traderOf(record);
  if (record.kind !== 'convoy' || record.stage !== 'preparing' || record.surveyed) return false;
  // The survey takes one turn and must be back by the deadline: with deadline 12 it can start on
  // day 11 but not on day 12.
  if (record.deadline !== undefined && context.day >= record.deadline) return false;
  if (!isFree(trader, context, isAway) || !context.pay(trader, SURVEY_FEE)) return false;
  record.fees += SURVEY_FEE;
  record.stage = 'travelling';
  record.due = context.day + 1;
  // A record travelling for a survey carries an inquiry, while one travelling with cargo has none,
  // because departTransport clears it.
  record.inquiry = { person: trader, place: 'road', purpose: 'trace', thorough: false, stamp: 'road' };
  writeEntry(record, context.day, '{name}へ街道の確認を頼んだ。調査費120G、半月。', {
    name: nameOf(record, trader, context),
  });
  return true;
}

export function reportSurvey(record: ContinuingCase, context: CaseContext): void {
  record.surveyed = true;
  record.stage = 'decision';
  record.inquiry = undefined;
  writeEntry(
    record,
    context.day,
    '街道の報告：渡し場に荷車の跡がある。全量を守る見込み +10ポイント。安全の保証ではない。',
  );
}

/** The strength that each carrier brings to the road; nothing when somebody is not ready. */
function carrierStrengths(record: ContinuingCase, context: CaseContext): number[] | undefined {
  const strengths: number[] = [];
  // Collecting the sword numbers in a set keeps two carriers from counting the same sword twice.
  const swords = new Set<number>();
  for (const id of carriersOf(record)) {
    const view = context.person(id);
    if (!view?.available || view.busy || !samePerson(record, id, context)) return undefined;
    // A convoy's guard must carry the very sword that the shop sold for this job.
    const sale = record.kind === 'convoy' ? lastDeliveryTo(record, id) : undefined;
    const swordId = record.kind === 'convoy' ? sale?.swordId : view.swordId;
    // A cooperation has no sale to point to, so it passes record number 0, which accepts any owner
    // record for the sword.
    if (!swordId || !context.owns(id, swordId, sale?.recordId ?? 0)) return undefined;
    swords.add(swordId);
    // The weaker of person and sword sets the limit: power 80 with a sword of 50 brings 50. A
    // sword that cannot be viewed counts as 0.
    strengths.push(Math.min(view.power, context.blade(swordId)?.power ?? 0));
  }
  const needed = record.kind === 'convoy' ? 1 : 2;
  return strengths.length === needed && swords.size === needed ? strengths : undefined;
}

export function previewTransport(
  record: ContinuingCase,
  context: CaseContext,
  isAway: IsAway,
): DeparturePreview {
  const { route, cargo } = record;
  if (!canPrepare(record) || !route || !cargo) return NO_DEPARTURE;
  const strengths = carrierStrengths(record, context);
  // In a convoy this also covers the trader, whom carrierStrengths does not look at. It is tested
  // before the strengths, so that an absent person is reported as such and not as a plain refusal.
  const everybodyReady = record.people.every(
    (id) => isFree(id, context, isAway) && samePerson(record, id, context),
  );
  if (!everybodyReady) return { ...NO_DEPARTURE, isSomebodyAway: true };
  if (!strengths) return NO_DEPARTURE;

  // The weaker carrier counts in full and the stronger adds 35 percent. Strengths 60 and 40 give
  // 40 + 21 = 61, so a normal cargo on the detour has 45 + 18.3 + 25 = 88.3, rounded to 88. A lone
  // guard leaves the second value 0 and counts in full.
  const [weaker = 0, stronger = 0] = strengths.sort((a, b) => a - b);
  const strength = weaker + 0.35 * stronger;
  const chance =
    45 +
    0.3 * strength +
    (route === 'detour' ? 25 : 0) +
    (record.surveyed ? 10 : 0) +
    (cargo === 'selected' ? 10 : 0) -
    (cargo === 'extra' ? 20 : 0);
  const convoyFee = cargo === 'extra' ? 80 : 20;
  const fee = record.kind === 'cooperation' ? 180 : convoyFee;
  // Chance, fee and duration are returned even when gold or time rules the trip out, so only ok
  // tells whether it may start. The deadline limits the day of departure, not that of return.
  return {
    ok: context.gold >= fee && context.day <= (record.deadline ?? context.day),
    chance: clamp(Math.round(chance), 20, 95),
    turns: route === 'direct' ? 2 : 4,
    fee,
    quantity: cargo === 'extra' ? 4 : cargo === 'selected' ? 1 : 2,
  };
}

export function departTransport(record: ContinuingCase, context: CaseContext, isAway: IsAway): boolean {
  const preview = previewTransport(record, context, isAway);
  if (!preview.ok) return false;
  const trader = traderOf(record);
  const offers = context.materials(trader);
  // When no material was chosen, the trader's first offer is taken, so the order of the offers
  // decides the cargo.
  const offer = record.materialId ? offers.find(({ id }) => id === record.materialId) : offers[0];
  if (!offer || !context.pay(trader, preview.fee)) return false;

  record.fees += preview.fee;
  record.sellerId = trader;
  record.materialId = offer.id;
  record.quality = offer.quality;
  record.price = offer.price;
  record.quantity = preview.quantity;
  // The roll on arrival is held against this stored chance, so later changes in power do not alter
  // the odds.
  record.cargoChance = preview.chance;
  record.stage = 'travelling';
  record.due = context.day + preview.turns;
  record.inquiry = undefined;
  rememberPeople(record, context);
  record.departureDeliveries =
    record.kind === 'convoy' ? legacyDepartureDeliveries(record) : carriedSwords(record, context);
  writeEntry(
    record,
    context.day,
    '出発。支度費 {fee}G、往復 {turns}半月、荷を全量守る見込み {chance}%。素材代は帰還後に別途相談する。',
    { fee: preview.fee, turns: preview.turns, chance: preview.chance },
  );
  return true;
}

/**
 * Notes what each person carries at departure. These are no sales, so nothing is paid, and
 * somebody without a sword gets number 0.
 */
function carriedSwords(record: ContinuingCase, context: CaseContext): CaseDelivery[] {
  return record.people.map((id) => {
    const view = context.person(id);
    return {
      customerId: id,
      swordId: view?.swordId ?? 0,
      recordId: view?.ownerRecordId ?? 0,
      paid: 0,
      day: context.day,
    };
  });
}

/**
 * When somebody bought more than one sword in this case, only the latest counts.
 */
function lastDeliveryTo(record: ContinuingCase, id: CustomerId): CaseDelivery | undefined {
  return record.deliveries.findLast((delivery) => delivery.customerId === id);
}

/** The last sword sold to each carrier: what a convoy leaves with, and what cases of older saves left with. */
export function legacyDepartureDeliveries(record: ContinuingCase): CaseDelivery[] {
  return carriersOf(record).flatMap((id) => {
    const delivery = lastDeliveryTo(record, id);
    // A copy keeps the note of the departure as it was if the delivery is changed later.
    return delivery ? [{ ...delivery }] : [];
  });
}

/** Whether every carrier still holds the sword that they left with. */
export function transportIntact(record: ContinuingCase, context: CaseContext): boolean {
  const carriers = carriersOf(record);
  const departed = record.departureDeliveries ?? [];
  const needed = record.kind === 'convoy' ? 1 : 2;
  if (carriers.length !== needed || departed.length !== needed) return false;
  // Each carrier needs a sword of their own, so two entries that name the same sword do not pass.
  if (new Set(departed.map((delivery) => delivery.swordId)).size !== needed) return false;
  return carriers.every((id) => {
    const delivery = departed.find(({ customerId }) => customerId === id);
    return delivery !== undefined && context.owns(id, delivery.swordId, delivery.recordId);
  });
}

export function arriveTransport(record: ContinuingCase, context: CaseContext): void {
  const everybodyBack = record.people.every((id) => context.person(id)?.available);
  if (!everybodyBack || !transportIntact(record, context)) {
    closeCase(
      record,
      context.day,
      'interrupted',
      '持ち主や装備の状態が変わり、輸送は中断した。荷は届かず、支度費も戻らなかった。',
    );
    return;
  }
  // A roll of 87 against a chance of 88 brings everything home; a roll of 88 does not.
  const whole = record.roll < (record.cargoChance ?? 0);
  const early = whole && record.route === 'direct';
  // A failed trip loses two pieces: 4 become 2, while 2 or 1 leave nothing.
  if (!whole) record.quantity = Math.max(0, (record.quantity ?? 0) - 2);
  // Only a whole cargo on the direct route is a tenth cheaper, rounded up: 305 becomes 274.5 and
  // then 275.
  record.price = Math.ceil((record.price ?? 0) * (early ? 0.9 : 1));
  record.stage = 'result';
  record.outcome = arrivalText(whole, early, record.quantity ?? 0);
  writeEntry(record, context.day, record.outcome);
  for (const id of record.people) changeTrust(record, id, whole ? 2 : -1, context);
}

function arrivalText(whole: boolean, early: boolean, quantity: number): string {
  // An early arrival is always a whole one, so it has to be told apart before the general case.
  if (early) return '荷は早く全量届いた。早着の余裕で、今回の素材買値は一割下がった。';
  if (whole) return '遠回りで荷は全量届いた。早着の値引きはないが、品はここにある。';
  if (quantity === 0) return '輸送中に荷をすべて失った。買い取れる品はない。';
  return '輸送中に荷の一部を失った。戻った数量だけを買い取れる。';
}
