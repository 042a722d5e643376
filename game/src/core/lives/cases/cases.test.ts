/*
 * Plays continuing cases through from offer to settlement and checks stages, money, wishes and
 * journal on the way. A typical test first brings about the state that one proposal asks for, such
 * as sales made or wishes opened, then lets a turn pass and looks up the case that has appeared.
 * That order counts: what is set up after the turn comes too late for the offer. The records are
 * live, so a variable fetched once shows later stages, entries and fees without another lookup.
 * The last tests turn to who may take part, to news after loading and to wishes that rested in a
 * save.
 */
import { expect, test } from 'vitest';
import { meetCustomer, offerSword, openTestShop } from '../../counter/test-counter.ts';
import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { CaseKind, ContinuingCase } from './book/case-records.ts';
import { befriend, greet, passTurns, sell } from './test-cases.ts';

/**
 * These two ids are the ones the convoy proposal names. Both must be free at the same time, or no
 * convoy is offered.
 */
const NINA: CustomerId = 1021;
const FILO: CustomerId = 1023;

/** The live record: the copies for the screens leave out what the player must not know. */
function openCase(session: GameSession, kind: CaseKind): Readonly<ContinuingCase> {
  // Takes the first record of the kind, so a test that expects a second case of the same kind has
  // to count the records itself.
  const found = session.continuingCases.getRecords().find((record) => record.kind === kind);
  if (!found) throw new Error(`Nobody asks for a case of the kind "${kind}".`);
  return found;
}

function newsOfCase(session: GameSession, { id }: Readonly<ContinuingCase>): string[] {
  // The colon after the id keeps cases apart: without it the prefix of case 1 would also match the
  // news of case 12.
  return session
    .getShopNews()
    .filter((news) => news.id.startsWith(`case:${id}:`))
    .map(({ text }) => text);
}

test('a convoy: Nina carries a sword of the shop and guards what Filo brings', () => {
  const session = openTestShop();
  // The proposal passes over people the shop has not met, so both are greeted before the turn.
  for (const customerId of [NINA, FILO]) greet(session, session.customer.generateUniqueCustomer(customerId));
  // This sale gives the one transaction a convoy requires. The blade below stays unsold, because
  // the proposal also wants something in stock.
  sell(session, befriend(session), offerSword(session));
  const blade = offerSword(session, { Quality: 90 });
  passTurns(session);
  const convoy = openCase(session, 'convoy');
  expect(session.acceptContinuingCase(convoy.id)).toBe(true);
  session.configureContinuingCase(convoy.id, 'detour', 'selected');
  // The route and cargo are chosen, but Nina has no sword of the shop yet, and so the preview
  // refuses.
  expect(session.previewCaseDeparture(convoy.id).ok).toBe(false);

  sell(session, NINA, blade);
  // The list holds materials that the shop knows and that are within reach of the trader, here
  // Filo, the second of the case's people.
  const [material] = session.getCaseMaterials(convoy.id);
  expect(session.selectCaseMaterial(convoy.id, material!.id)).toBe(true);
  const { fee, turns } = session.previewCaseDeparture(convoy.id);
  const gold = session.getGold();
  expect(session.getCounterCustomerId()).toBe(NINA);
  // The count has to be taken now, as the live record grows with the departure.
  const told = convoy.entries.length;
  expect(session.departContinuingCase(convoy.id)).toBe(true);
  // Nina stood at the counter and is busy once she has left, so the action ends her visit too.
  expect(session.counterVisit).toBeNull();
  expect([session.getGold(), convoy.fees]).toEqual([gold - fee, fee]);
  expect(convoy.entries).toHaveLength(told + 1);
  expect(session.getSaleableItemsFor(NINA)).toEqual([]);

  passTurns(session, turns);
  expect(convoy.stage).toBe('result');
  const store = session.craft.materialManager;
  const before = store.getMaterialQuantity(material!.id);
  // Read before settling, together with the stock, so that the sum below does not depend on what
  // settling does to the record.
  const { quantity } = convoy;
  expect(session.settleContinuingCase(convoy.id, true)).toBe(true);
  expect(store.getMaterialQuantity(material!.id)).toBe(before + quantity!);
  expect(convoy.stage).toBe('closed');
  expect(newsOfCase(session, convoy)).toEqual(convoy.entries.map(({ text }) => text));
});

test('an investigation: hearsay, then a trace, then the real thing', () => {
  const session = openTestShop();
  const traveller = befriend(session, { swordCompatibility: 100, ambition: 100 });
  // Three sales reach the threshold below which no investigation is proposed. The person is picked
  // by the world seed modulo the number of free people, so with a single free person the index is
  // 0 whatever the seed.
  for (let sale = 0; sale < 3; sale++) sell(session, meetCustomer(session), offerSword(session));
  passTurns(session);
  const inquiry = openCase(session, 'investigation');
  expect(session.getContinuingCases(traveller)[0]).not.toHaveProperty('truth');
  expect(session.acceptContinuingCase(inquiry.id)).toBe(true);
  const { id, truth } = inquiry;
  const lookFor = (purpose: 'testimony' | 'trace' | 'sample', thorough = false) => {
    // Counted before the order, so that a refused one can be shown to leave no entry behind.
    const told = inquiry.entries.length;
    const sent = session.investigateContinuingCase(id, traveller, truth!, purpose, thorough);
    // A thorough search is given two turns to come back, a plain one a single turn. A refused
    // order lets no time pass.
    if (sent) passTurns(session, thorough ? 2 : 1);
    // The book tells of the order and of what came of it.
    expect(inquiry.entries).toHaveLength(told + (sent ? 2 : 0));
    return sent;
  };
  // A sample cannot be looked for straight away: testimony and trace have to come first.
  expect(lookFor('sample')).toBe(false);
  expect([lookFor('testimony'), lookFor('trace')]).toEqual([true, true]);
  // One thorough search need not bring the sample home, so the order is repeated up to nine times.
  // If the result never comes, the check of the evidence below fails instead of the loop running
  // on.
  for (let season = 0; season < 9 && inquiry.stage !== 'result'; season++) {
    expect(lookFor('sample', true)).toBe(true);
    passTurns(session, 6);
  }
  expect(inquiry.evidence).toContain(`confirmed:${truth}`);

  const purse = session.getCustomerPurse(traveller);
  // The old amount is kept first, then the purse is emptied. Whatever is in it after settling is
  // therefore the payment, and it can be compared with the price directly.
  session.getCustomerNature(traveller).purse = 0;
  expect(session.settleContinuingCase(id, true)).toBe(true);
  expect(purse).toBeGreaterThan(0);
  expect(session.getCustomerPurse(traveller)).toBe(inquiry.price);
  expect(session.craft.isMaterialKnown(inquiry.materialId!)).toBe(true);
});

test('a rumour tells of the first material within reach that the shop has not heard of', () => {
  const session = openTestShop();
  const person = befriend(session);
  for (let sale = 0; sale < 3; sale++) sell(session, meetCustomer(session), offerSword(session));
  // Taken before the turn, while the material is still unheard of. The test also relies on the
  // ground of that material being among the first three distinct ones, since the proposal looks no
  // further.
  const within = session.caseContext().materials(person);
  const unknown = within.find(({ id }) => !session.craft.isMaterialKnown(id))!;
  passTurns(session);
  const first = openCase(session, 'investigation');
  expect(first).toMatchObject({ materialId: unknown.id, truth: unknown.ground });
  // Repeated grounds count once and the order stays: A, B, A, C, D would give A, B, C.
  expect(first.locations).toEqual([...new Set(within.map(({ ground }) => ground))].slice(0, 3));
});

test('a competition: two people wait for the same sword', () => {
  const session = openTestShop();
  const rivals = [befriend(session), befriend(session)];
  for (const rival of rivals) session.caseContext().request(rival, 12);
  // The only sword on offer, and it must satisfy both wishes. With wishes for quality 40 and 60, a
  // single sword of 70 is contested, but a second one of 50 would already serve the lower wish and
  // prevent the case.
  const blade = offerSword(session);
  passTurns(session);
  const contest = openCase(session, 'competition');
  expect(contest).toMatchObject({ people: rivals, sourceSword: blade });
  session.acceptContinuingCase(contest.id);

  const [wishId, otherWish] = contest.wishIds!;
  expect(session.fulfillCaseWish(contest.id, wishId!, blade)).toBe(true);
  // The blade is already promised to the first rival, so the same blade cannot answer the other
  // wish.
  expect(session.fulfillCaseWish(contest.id, otherWish!, blade)).toBe(false);
  expect(contest.chosenPerson).toBe(rivals[0]);
  passTurns(session);
  sell(session, rivals[0]!, blade);
  // One wish is still open after the sale, which keeps the case going until that wish is declined
  // and a turn has passed.
  expect(contest.stage).toBe('preparing');
  session.declineCustomerWish(otherWish!);
  passTurns(session);
  expect(contest.outcome).toContain('一人へ剣を渡した');
  expect(session.settleContinuingCase(contest.id, false)).toBe(true);
  expect(contest.stage).toBe('closed');
});

test('a cooperation: two owners travel with their own swords', () => {
  const session = openTestShop();
  const owners = [befriend(session), befriend(session)];
  // Each owner gets a sword of their own, as the proposal drops a pair that shares one sword.
  for (const owner of owners) sell(session, owner, offerSword(session));
  passTurns(session);
  const journey = openCase(session, 'cooperation');
  expect(journey.people).toEqual(owners);
  session.acceptContinuingCase(journey.id);
  session.configureContinuingCase(journey.id, 'direct', 'plain');
  expect(session.departContinuingCase(journey.id)).toBe(true);
  expect(session.getCasePeople().filter(({ busy }) => busy)).toHaveLength(2);

  passTurns(session, 2);
  expect(journey.stage).toBe('result');
  // Settling without buying must leave the shop's gold as it was.
  const gold = session.getGold();
  expect(session.settleContinuingCase(journey.id, false)).toBe(true);
  expect(session.getGold()).toBe(gold);
});

test('a city case: a famous sword brings orders from two factions', () => {
  const session = openTestShop();
  const hero = befriend(session, { affiliation: '王国軍' });
  // Kin shares the hero's faction and the rival has another. The hero is passed over as the first
  // person by id and as the second by faction.
  const kin = befriend(session, { affiliation: '王国軍' });
  const rival = befriend(session, { affiliation: '傭兵団' });
  const famous = offerSword(session);
  sell(session, hero, famous);
  // The outcome makes this news an owner's fate, which the proposal looks for before any mere
  // deed. It must name both a customer and a sword to count.
  session.shopStory.record({
    id: 'fate:1:Hero',
    day: session.getDay(),
    customerId: hero,
    swordId: famous,
    title: '',
    text: '',
    vars: {},
    tone: 'good',
    outcome: {
      recordId: 1,
      type: 'Hero',
      ownerName: '',
      fame: 0,
      infamy: 0,
      gold: 0,
      victims: 0,
      factionDelta: 0,
    },
  });
  passTurns(session);
  const city = openCase(session, 'city');
  expect(city).toMatchObject({ people: [kin, rival], sourceNews: 'fate:1:Hero', sourcePerson: hero });
  session.acceptContinuingCase(city.id);
  // The proposal itself carries no wishes, yet an accepted city case has one for each of its two
  // people.
  expect(city.wishIds).toHaveLength(2);
  for (const customerId of [kin, rival]) sell(session, customerId, offerSword(session));
  expect(city.outcome).toContain('二人の注文が成立した');
  session.settleContinuingCase(city.id, false);

  // The same news never brings a second case.
  passTurns(session, 12);
  // The news is still the latest fate, but an earlier city case already names it as its source.
  expect(session.continuingCases.getRecords().filter(({ kind }) => kind === 'city')).toHaveLength(1);
});

test('whom the shop has never talked to takes part in nothing, but for an heir who takes over', () => {
  const session = openTestShop();
  const stranger = meetCustomer(session);
  expect(session.caseContext().person(stranger)).toBeUndefined();
  // Neither a meeting nor a counted visit makes somebody available for cases. The first talk does.
  session.customer.recordVisit(stranger);
  expect(session.caseContext().person(stranger)).toBeUndefined();
  session.conversation.memory(stranger).talks = 1;
  expect(session.caseContext().person(stranger)).toMatchObject({ available: true, busy: false });
});

test('every entry becomes one piece of news, also after loading', () => {
  const session = openTestShop();
  for (const owner of [befriend(session), befriend(session)]) sell(session, owner, offerSword(session));
  passTurns(session);
  const { id } = openCase(session, 'cooperation');
  session.acceptContinuingCase(id);
  const news = newsOfCase(session, openCase(session, 'cooperation'));
  expect(news).toHaveLength(2);
  // Resuming runs the news step again. Entries that already have their news must not be told
  // twice.
  session.resumePhase2Cases();
  expect(newsOfCase(session, openCase(session, 'cooperation'))).toEqual(news);
});

test('the wishes of a case that rested in an older save are open again', () => {
  const session = openTestShop();
  const [kin, rival] = [befriend(session), befriend(session)];
  const context = session.caseContext();
  const wishIds = [context.request(kin, 5)!, context.request(rival, 5)!];
  // The case goes straight into the book with its wishes, past the proposals and their conditions.
  const caseId = session.continuingCases.offer('city', [kin, rival], 1, 4, { wishIds });
  session.acceptContinuingCase(caseId);
  const saved = session.continuingCases.save();
  saved.cases[0]!.phase1SuspendedDay = 3;
  session.continuingCases.load(saved);
  for (const wish of session.customerWishes) {
    wish.status = 'Declined';
    // Together with the status this imitates a wish that was set aside with its case. The marker
    // tells it from a wish that was really declined.
    wish.phase1SuspendedOrder = { status: 'Open', reservedSwordId: 0 };
  }
  // The case rested from day 3 to day 9, so six days are added to the expiry: 5 + 6 = 11.
  session.craft.currentDay = 9;

  expect(session.getSuspendedContinuingCaseCount()).toBe(1);
  session.resumePhase2Cases();
  expect(session.getSuspendedContinuingCaseCount()).toBe(0);
  expect(session.customerWishes).toMatchObject([
    { status: 'Open', expireDay: 11 },
    { status: 'Open', expireDay: 11 },
  ]);
  // With the marker gone, a further resume leaves the deadline alone.
  expect(session.customerWishes[0]).not.toHaveProperty('phase1SuspendedOrder');
});
