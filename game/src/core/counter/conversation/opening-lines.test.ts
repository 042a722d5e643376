import { describe, expect, it, test } from 'vitest';
import { APPEARANCE_NOTES, RECALL_LINES } from '../../../content/conversation/recall-lines.ts';
import { HEIRS_OF_THE_FALLEN } from '../../../content/conversation/scenes/people/heirs/heirs-of-the-fallen.ts';
import { DWARKIN } from '../../../content/people/dwarkin/dwarkin.ts';
import { NINA } from '../../../content/people/nina/nina.ts';
import { YURI_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';
import type { MemoryEvent } from './customer-memory.ts';
import { allConversationScenes } from './scenes/scene-list.ts';

const TODAY = 100;

function rememberAll(session: GameSession, customerId: number, events: readonly MemoryEvent[]): void {
  session.craft.currentDay = TODAY;
  for (const event of events) session.conversation.remember(customerId, event);
}

/** The ids of the recalls of so many visits. */
function recalls(session: GameSession, customerId: number, visits: number): string[] {
  return Array.from({ length: visits }, () => {
    const { key } = session.getRecallLine(customerId);
    return RECALL_LINES.find(({ textKey }) => textKey === key)?.id ?? key;
  });
}

describe('a visitor recalls', () => {
  it.each<[string, MemoryEvent[], number, string[]]>([
    ['nothing, with nothing behind them', [], 50, ['']],
    [
      'what weighs most, be it long ago',
      [
        { kind: 'sold', day: TODAY - 5 },
        { kind: 'exposed', day: TODAY - 70 },
      ],
      50,
      ['exposed_1', 'exposed_2', 'exposed_3', ''],
    ],
    ['a dear price only without trust', [{ kind: 'sold', day: TODAY - 12 }], 45, ['sold_4', '']],
    ['no price of a gift', [{ kind: 'sold', day: TODAY - 12, amount: 0 }], 45, ['']],
    ['nothing that has no line', [{ kind: 'retired', day: TODAY - 1 }], 50, ['']],
  ])('%s', (_, events, trust, told) => {
    const session = openTestShop();
    const visitor = meetCustomer(session, { trust });
    rememberAll(session, visitor, events);
    expect(recalls(session, visitor, told.length)).toEqual(told);
  });

  it('nothing in the words that somebody else has used lately', () => {
    const session = openTestShop();
    const [first, second] = [meetCustomer(session), meetCustomer(session)];
    for (const visitor of [first, second]) rememberAll(session, visitor, [{ kind: 'declined', day: TODAY }]);
    expect([recalls(session, first, 1), recalls(session, second, 2)]).toEqual([
      ['declined_1'],
      ['declined_2', ''],
    ]);
    session.craft.currentDay += 24;
    expect(recalls(session, first, 1)).toEqual(['declined_2']);
  });

  it('no other material before laying out goods, when the words would only name it', () => {
    const session = openTestShop();
    const nina = session.serveUniqueCustomer(NINA.id);
    const { MaterialName } = session.craft.materialManager.getAllMaterials()[0]!;
    rememberAll(session, nina, [{ kind: 'advised', day: TODAY - 9, subject: MaterialName }]);
    expect(session.getRecallLine(nina, true).key).toBe('');
    expect(session.getRecallLine(nina).vars).toEqual({ subject: MaterialName });
  });

  it('no sword that was only wished for, unless it was promised and never came', () => {
    const session = openTestShop();
    session.customer.addCustomer(NINA.id, 'ニナ', 'Unique');
    rememberAll(session, NINA.id, [{ kind: 'promised', day: TODAY, subject: '片手剣' }]);
    expect(session.getRecallLine(NINA.id).key).toBe('');
    rememberAll(session, NINA.id, [{ kind: 'sold', day: TODAY, subject: '鉄の剣' }]);
    expect(session.getRecallLine(NINA.id).vars).toEqual({ subject: '鉄の剣' });
    rememberAll(session, NINA.id, [{ kind: 'broke', day: TODAY, subject: '片手剣' }]);
    expect(session.getRecallLine(NINA.id).vars).toEqual({ subject: '片手剣' });
  });

  it('the sword at their side by the name it had when they bought it', () => {
    const session = openTestShop();
    const visitor = receiveCustomer(session);
    const sword = offerSword(session);
    session.sellSwordToCustomerEx(sword, visitor, { force: true });
    session.craft.currentDay += 24;
    const other = meetCustomer(session);
    session.conversation.remember(other, session.conversation.getEvents(visitor)[0]!);
    expect([recalls(session, visitor, 1), recalls(session, other, 1)]).toEqual([['kept_3'], ['']]);
  });
});

function meetHeirOfFallen(session: GameSession): number {
  const heir = meetCustomer(session);
  session.lineage.set({
    customerId: heir,
    adventurerId: 0,
    generation: 2,
    predecessorName: 'ガレス',
    predecessorNickname: '',
    predecessorCustomerId: 77,
    relation: 'successor',
    kin: 'predecessor',
    end: 'fallen',
    endDay: 1,
    bequeathedSwordId: 0,
    predecessorTrust: 50,
    inheritedFlags: [],
    taleUntold: false,
  });
  return heir;
}

test('an heir speaks of the predecessor first', () => {
  const session = openTestShop({ conversationRng: new ScriptedRng(0) });
  const heir = meetHeirOfFallen(session);
  expect(session.getRecallLine(heir)).toEqual({
    key: '「……{predecessor}が最後にどうなったかは、聞いてます。それでも、来ました」',
    vars: { predecessor: 'ガレス', subject: 'あれ' },
  });
  expect(session.getRecallLine(heir).key).toBe('');
});

test.each([
  { scene: 'retire_with_heir', strange: /です|ます|ません/ },
  { scene: 'retire_with_heir_polite', strange: /あんた|俺/ },
])('an heir who talks as in $scene speaks of the family in the same way', ({ scene, strange }) => {
  const session = openTestShop();
  const previous = meetCustomer(session);
  const heir = meetCustomer(session);
  session.buildLineage({
    predecessorCustomerId: previous,
    heirCustomerId: heir,
    predecessorName: 'ガレス',
    predecessorNickname: '',
    end: 'died',
    bequeathedSwordId: 0,
  });
  Object.assign(session.lineage.get(heir)!, { predecessorTrust: 80, relation: 'child', kin: 'father' });
  session.conversation.setScenes(allConversationScenes());
  session.getCustomerMemory(heir).seenScenes.push(scene);
  const said = Array.from({ length: 9 }, () => session.getInheritedRecall(heir)?.key ?? '');
  expect(said.filter((line) => strange.test(line))).toEqual([]);
  expect(said[0]).not.toBe('');
});

test('only the young stand firmer from one visit to the next, and it is said every four years at most', () => {
  const session = openTestShop();
  session.serveUniqueCustomer(YURI_CUSTOMER_ID);
  session.conversation.setFlag(YURI_CUSTOMER_ID, 'yuri_promise');
  session.ensureYuriEnlisted();
  session.beginDay();
  const yuri = session.getYuriAdventurer()!;
  session.getCustomerMemory(YURI_CUSTOMER_ID).talks = 1;
  session.noteCustomerAppearance(YURI_CUSTOMER_ID);
  yuri.Level = 4;
  const newsAfter = (turns: number) => {
    session.craft.currentDay += turns;
    return session.getNewsLine(YURI_CUSTOMER_ID);
  };
  const [note] = APPEARANCE_NOTES.levelUp;
  expect([newsAfter(0), newsAfter(95), newsAfter(1)]).toEqual([note, '', note]);
  session.training.incAge(yuri.AdventurerID, session.getLifeLeft(YURI_CUSTOMER_ID) - 100);
  expect(newsAfter(96)).toBe('');
});

test('an heir who was there that day has not just heard of it', () => {
  const session = openTestShop();
  const heir = meetHeirOfFallen(session);
  session.conversation.setScenes([HEIRS_OF_THE_FALLEN[0]!]);
  session.getCustomerMemory(heir).seenScenes.push(HEIRS_OF_THE_FALLEN[0]!.id);
  expect(session.getRecallLine(heir).key).toBe('');
});

test('the smith sees how a visitor has changed since the last talk', () => {
  const session = openTestShop();
  const visitor = receiveCustomer(session);
  expect(session.getNewsLine(visitor)).toBe('');
  session.getCustomerMemory(visitor).talks = 1;
  session.noteCustomerAppearance(visitor);
  session.sellSwordToCustomerEx(offerSword(session), visitor, { force: true });
  expect(session.getNewsLine(visitor)).toBe(APPEARANCE_NOTES.armed[0]);
  session.noteCustomerAppearance(visitor);
  expect(session.getNewsLine(visitor)).toBe('');
  session.applyConversationEffects(visitor, { refundSword: true });
  expect(session.getNewsLine(visitor)).toBe(APPEARANCE_NOTES.disarmed[0]);
});

test('whoever has lost the sword says so once, and speaks of it no more', () => {
  const session = openTestShop();
  const dwarkin = session.registerCustomerArrival(session.customer.generateUniqueCustomer(DWARKIN.id));
  session.getCustomerMemory(dwarkin).talks = 1;
  session.noteCustomerAppearance(dwarkin);
  session.sellSwordToCustomerEx(offerSword(session), dwarkin, { force: true });
  Object.assign(session.getOwnRecords(dwarkin)[0]!, { Status: 'Lost' });
  expect(session.getNewsLine(dwarkin)).toBe(APPEARANCE_NOTES.lost[0]);
  expect([session.getNewsLine(dwarkin), session.getRecallLine(dwarkin).key]).toEqual(['', '']);
});

test('whoever still has another sword also says that one is lost', () => {
  const session = openTestShop();
  const visitor = receiveCustomer(session);
  for (let i = 0; i < 2; i++) session.sellSwordToCustomerEx(offerSword(session), visitor, { force: true });
  session.getCustomerMemory(visitor).talks = 1;
  session.noteCustomerAppearance(visitor);
  const [first, second] = session.getOwnRecords(visitor);
  Object.assign(first!, { Status: 'Lost', OutcomeDay: session.getDay() + 1 });
  Object.assign(second!, { Stored: false });
  const said = [session.getNewsLine(visitor), session.getNewsLine(visitor)];
  expect(said).toEqual([APPEARANCE_NOTES.lostOneOfTwo[0], '']);
});

test('a habit of the smith is remarked on once, after three talks', () => {
  const session = openTestShop({ conversationRng: new ScriptedRng(1) });
  const visitor = meetCustomer(session);
  for (let i = 0; i < 3; i++) session.conversation.countAttitude(visitor, 'flatter');
  const memory = session.getCustomerMemory(visitor);
  memory.talks = 2;
  expect(session.getAttitudeRemark(visitor)).toBe('');
  memory.talks = 3;
  expect(session.getAttitudeRemark(visitor)).toBe('「調子のいいことばかり言う。……本音はどこにある」');
  expect(session.getAttitudeRemark(visitor)).toBe('');
});

test('a named customer has one remark for all the smith’s manners', () => {
  const session = openTestShop();
  const owen = session.customer.generateUniqueCustomer(1012);
  session.getCustomerMemory(owen).talks = 9;
  const remarks = (['honest', 'business'] as const).map((attitude, index) => {
    for (let i = 0; i < 4 + index * 5; i++) session.conversation.countAttitude(owen, attitude);
    return session.getAttitudeRemark(owen);
  });
  expect(remarks).toEqual([expect.stringContaining('揺れがない'), '']);
});

test('a named customer has two phrases for the past, and uses each twice in a life', () => {
  const session = openTestShop();
  const adelaide = session.customer.generateUniqueCustomer(1006);
  const said = Array.from({ length: 12 }, (_, year) => {
    session.craft.currentDay = TODAY + 24 * year;
    session.conversation.remember(adelaide, { kind: 'sold', day: TODAY + 24 * year, subject: `剣${year}` });
    return session.getRecallLine(adelaide).key;
  });
  const phrases = new Set(said.filter((key) => key !== ''));
  expect([...phrases].map((phrase) => said.filter((key) => key === phrase).length)).toEqual([2, 2]);
});
