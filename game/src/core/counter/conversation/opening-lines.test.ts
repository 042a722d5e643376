import { describe, expect, it, test } from 'vitest';
import { APPEARANCE_NOTES, RECALL_LINES } from '../../../content/conversation/recall-lines.ts';
import { OWEN } from '../../../content/people/owen/owen.ts';
import type { AdventurerRecord } from '../../rules/database/records.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';
import type { MemoryEvent } from './customer-memory.ts';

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
        { kind: 'exposed', day: TODAY - 70, amount: 300 },
      ],
      50,
      ['exposed_1', 'exposed_2', 'exposed_3', ''],
    ],
    ['a dear price only without trust', [{ kind: 'sold', day: TODAY - 12, amount: 900 }], 45, ['sold_4', '']],
    [
      'no price where nothing was paid',
      [{ kind: 'exposed', day: TODAY, amount: 0 }],
      50,
      ['exposed_1', 'exposed_3', ''],
    ],
    [
      'the smith’s promises, and not their own',
      [{ kind: 'promised', day: TODAY, subject: '鉄鉱石' }],
      50,
      [''],
    ],
    ['nothing that has no line', [{ kind: 'retired', day: TODAY - 1 }], 50, ['']],
  ])('%s', (_, events, trust, told) => {
    const session = openTestShop();
    const visitor = meetCustomer(session, { trust });
    rememberAll(session, visitor, events);
    expect(recalls(session, visitor, told.length)).toEqual(told);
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

test('the smith sees how a visitor has changed since the last talk', () => {
  const session = openTestShop();
  const visitor = receiveCustomer(session);
  expect(session.getNewsLine(visitor)).toBe('');
  session.getCustomerMemory(visitor).talks = 1;
  session.noteCustomerAppearance(visitor);
  session.sellSwordToCustomerEx(offerSword(session), visitor, { force: true });
  expect(session.getNewsLine(visitor)).toBe(APPEARANCE_NOTES.armed);
  session.noteCustomerAppearance(visitor);
  expect(session.getNewsLine(visitor)).toBe('');
  session.applyConversationEffects(visitor, { refundSword: true });
  expect(session.getNewsLine(visitor)).toBe(APPEARANCE_NOTES.disarmed);
});

test.each<[keyof typeof APPEARANCE_NOTES, changes: Partial<AdventurerRecord>, turns: number]>([
  ['levelUp', { Level: 6 }, 1],
  ['worked', { TotalQuestsCompleted: 13 }, 1],
  ['longAbsence', { TotalQuestsCompleted: 11 }, 100],
])('the smith sees of an adventurer: %s', (note, changes, turns) => {
  const session = openTestShop();
  const adventurer = session.craft.questSystem.getAllAdventurers().find(({ IsUnique }) => !IsUnique)!;
  Object.assign(adventurer, { Level: 5, TotalQuestsCompleted: 10, EquippedSwordID: 0 });
  const visitor = receiveCustomer(session);
  session.craft.personLinkManager.registerPerson(adventurer.Name, visitor, adventurer.AdventurerID);
  Object.assign(session.getCustomerMemory(visitor), { talks: 1, lastVisitDay: session.getDay() });
  session.noteCustomerAppearance(visitor);
  expect(session.getNewsLine(visitor)).toBe('');
  Object.assign(adventurer, changes);
  session.craft.currentDay += turns;
  expect(session.getNewsLine(visitor)).toBe(APPEARANCE_NOTES[note]);
});

test('an adventurer with a sword is seen with it, under whichever number the visit comes', () => {
  const session = openTestShop();
  const { AdventurerID } = session.craft.questSystem.getAllAdventurers().find(({ IsUnique }) => !IsUnique)!;
  const numbers = session.personMemoryIds(AdventurerID);
  const areArmed = () => numbers.map((id) => session.buildSceneContext(id).hasYourSword);
  expect(areArmed()).toEqual([false, false]);
  session.craft.questSystem.equipSword(AdventurerID, offerSword(session));
  expect(areArmed()).toEqual([true, true]);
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

test('a named customer remembers the weightiest matter in each of two phrases, and an heir in one', () => {
  const session = openTestShop();
  const owen = session.customer.generateUniqueCustomer(OWEN.id);
  const heir = meetHeirOfFallen(session);
  session.lineage.get(heir)!.roleCustomerId = OWEN.id;
  const [inherited] = [session.getRecallLine(heir)];
  expect(inherited.vars.predecessor).toBe('ガレス');
  for (const visitor of [owen, heir]) {
    rememberAll(session, visitor, [
      { kind: 'sold', day: TODAY, subject: '鉄の剣' },
      { kind: 'promised', day: TODAY - 9, subject: '片手剣' },
    ]);
  }
  const subjects = (visitor: number) =>
    Array.from({ length: 5 }, () => session.getRecallLine(visitor).vars.subject);
  expect(subjects(owen)).toEqual(['片手剣', '片手剣', '鉄の剣', '鉄の剣', undefined]);
  expect(subjects(heir).slice(0, 3)).toEqual(['片手剣', '鉄の剣', undefined]);
});
