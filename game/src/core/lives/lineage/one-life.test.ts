/*
 * Plays the end of a life through a whole shop session and checks who stands under the same number
 * afterwards. Each test opens a session of its own, sells a sword by force to an adventurer or to
 * Yuri, ends the owner or calls reincarnate or succeedCustomer, and then reads the result back
 * through the session. Where the outcome hangs on an heir, the chance is set to 0 or 100
 * beforehand, so that no draw can change it. The last two tests use up the lists of names to see
 * what a successor is called when hardly any choice is left.
 */
import { expect, it } from 'vitest';
import { offerSword, openTestShop } from '../../counter/test-counter.ts';
import { CUSTOMER_POOLS, LATER_NAMES } from '../../rules/database/customers.ts';
import { INVITED_CUSTOMER_BASE, YURI_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import type { GameSession } from '../../session/game-session.ts';

const ADVENTURER = 40;
/**
 * The same man as a customer: his adventurer number added to the base for invited guests.
 */
const GUEST = INVITED_CUSTOMER_BASE + ADVENTURER;

/**
 * Makes him known as a customer, gives him a nature and sells him a sword. It can run more than
 * once in a session: a second call adds a second sword and a second owner record for the same man.
 */
function armAdventurer(session: GameSession): { swordId: number; recordId: number } {
  const adventurer = session.craft.questSystem.getAdventurer(ADVENTURER)!;
  session.registerAdventurerCustomer(GUEST, adventurer, 'Invited');
  session.setCustomerNature(GUEST, session.buildAdventurerNature(adventurer));
  const swordId = offerSword(session);
  return { swordId, recordId: session.sellSwordToCustomerEx(swordId, GUEST, { force: true }).recordId };
}

/** He promises, takes a sword, and may die. */
function enlistYuri(session: GameSession): number {
  session.conversation.setFlag(YURI_CUSTOMER_ID, 'yuri_promise');
  session.ensureYuriEnlisted();
  session.sellSwordToCustomerEx(offerSword(session), YURI_CUSTOMER_ID, { force: true });
  // The adventurer exists here because the promise was set before ensureYuriEnlisted ran. The test
  // of a Yuri who never set out skips both and works with his customer number alone.
  return session.getYuriAdventurer()!.AdventurerID;
}

it('lets an adventurer live his own life with a sword, and replaces him when the sword ends it', () => {
  const session = openTestShop();
  session.beginDay();
  const { recordId } = armAdventurer(session);
  const left = session.getAdventurerRemainingLifespan(ADVENTURER);
  const owner = session.craft.observationSystem.getOwnerRecord(recordId)!;
  // The owner record, the customer and the adventurer must all show the same number of days: he
  // has one life, however it is asked for.
  expect([owner.LifespanDays, session.getLifeLeft(GUEST)]).toEqual([left, left]);

  // Struck down on a journey, by the older of two swords: dead at once, replaced on the way home.
  const { questSystem, observationSystem } = session.craft;
  // Sells him a second sword and retires that one at once, so that the death below comes from the
  // first record and not from his latest.
  observationSystem.markRetired(armAdventurer(session).swordId, session.getDay());
  const name = questSystem.getAdventurer(ADVENTURER)!.Name;
  // While he is on a quest the next beginDay may only count him as dead. The replacement waits
  // until his status is Available again.
  questSystem.setAdventurerStatus(ADVENTURER, 'OnQuest');
  observationSystem.endOwner(recordId, session.getDay());
  session.beginDay();
  expect(session.isCustomerDeceased(GUEST)).toBe(true);
  // A dead customer cannot be put down as arriving; -1 is the refusal.
  expect(session.registerCustomerArrival(GUEST)).toBe(-1);
  questSystem.setAdventurerStatus(ADVENTURER, 'Available');
  // An array given to toMatchObject must agree in length too, so this also says that nobody else
  // was replaced that day.
  expect(session.beginDay().reincarnations).toMatchObject([
    { adventurerId: ADVENTURER, predecessorName: name },
  ]);
  expect(session.isCustomerDeceased(GUEST)).toBe(false);
  expect(questSystem.getAdventurer(ADVENTURER)!.Name).not.toBe(name);
});

it.each([
  { heirs: 100, lives: true },
  { heirs: 0, lives: false },
])('writes Yuri’s fate down once; with heirs in $heirs of 100 cases somebody goes on: $lives', (row) => {
  const session = openTestShop();
  session.setLineageBalance({ heirChancePercent: row.heirs });
  session.beginDay();
  const adventurerId = enlistYuri(session);
  const adventurer = session.craft.questSystem.getAdventurer(adventurerId)!;
  session.reincarnate(adventurer);
  expect(session.getYuriFate()).toBe('Dead');
  session.beginDay();
  // With no heir the customer number stays dead and loses its adventurer. With an heir, somebody
  // lives on under the same two numbers.
  expect(session.isCustomerDeceased(YURI_CUSTOMER_ID)).toBe(!row.lives);
  expect(session.getYuriAdventurer() !== null).toBe(row.lives);
  expect(session.getCurrentObjectives().find(({ id }) => id === 'yuri')).toMatchObject({ done: true });

  // His line may end otherwise: his own fate stays.
  session.sellSwordToCustomerEx(offerSword(session), YURI_CUSTOMER_ID, { force: true });
  // Whoever buys under Yuri's number by now, the fate written down at his death must not be opened
  // again.
  expect(session.getYuriFate()).toBe('Dead');
});

it('writes his fate down also when he never set out', () => {
  const session = openTestShop();
  session.beginDay();
  session.serveUniqueCustomer(YURI_CUSTOMER_ID);
  const sale = session.sellSwordToCustomerEx(offerSword(session), YURI_CUSTOMER_ID, { force: true });
  session.craft.observationSystem.endOwner(sale.recordId, session.getDay());
  // With no adventurer behind him his end goes through succeedCustomer instead of reincarnate.
  // That settles his fate before it looks for an heir, so the heir chance can stay as it is here.
  session.succeedCustomer(YURI_CUSTOMER_ID, 'died');
  expect(session.story.getCharacterFate(YURI_CUSTOMER_ID)?.fate).toBe('Dead');
});

it.each([
  { isOld: true, heirs: 0, scene: 'char_yuri_rest' },
  { isOld: false, heirs: 100, scene: 'char_yuri_lost' },
])('tells of the end that Yuri had (old: $isOld), then of what he had lived through', (row) => {
  const session = openTestShop();
  session.beginDay();
  const adventurerId = enlistYuri(session);
  session.beginDay();
  // Deeds set by hand instead of played; they are what the two chapters expected at the end have
  // to tell of.
  Object.assign(session.getYuriAdventurer()!, { Level: 9, TotalQuestsCompleted: 2 });
  // Uses up exactly the days he has left. Both rows call reincarnate with its default end, so the
  // choice of scene cannot come from that argument.
  if (row.isOld) session.training.incAge(adventurerId, session.getAdventurerRemainingLifespan(adventurerId)!);
  session.setLineageBalance({ heirChancePercent: row.heirs });
  session.reincarnate(session.getYuriAdventurer()!);
  // An heir's deeds are no chapters of his.
  Object.assign(session.getYuriAdventurer() ?? {}, { TotalQuestsCompleted: 40 });

  // Keeps the order of the pending scenes and drops those that are not about Yuri.
  const due = () =>
    session.getPendingStoryScenes().flatMap(({ id }) => (id.startsWith('char_yuri') ? id : []));
  // The scene of his end stands alone at first. The earlier chapters come up only once it has been
  // seen.
  expect(due()).toEqual([row.scene]);
  session.markStorySceneSeen(row.scene);
  expect(due()).toEqual(['char_yuri_depart', 'char_yuri_fledged']);
  expect(session.getStoryScene('char_yuri_depart')?.pages[0]?.textKey).toContain('帳面を繰る手が止まった');
});

it('does not take whoever comes under a dead man’s number for him', () => {
  const session = openTestShop();
  session.beginDay();
  const { recordId } = armAdventurer(session);
  session.craft.observationSystem.endOwner(recordId, session.getDay());
  expect(session.getCustomerArc(GUEST).stage).toBe(4);
  session.reincarnate(session.craft.questSystem.getAdventurer(ADVENTURER)!);
  // The newcomer begins at stage 1 with no records, although the sale was made under the same
  // customer number.
  expect([session.getOwnRecords(GUEST), session.getCustomerArc(GUEST).stage]).toEqual([[], 1]);
});

it('gives the successor to a unique name none that a living customer bears', () => {
  const session = openTestShop();
  // With every name of the first pool borne by a living customer, the successor's name has to come
  // from LATER_NAMES.
  for (const name of CUSTOMER_POOLS.Names) session.customer.addNewCustomer(name);
  const adventurer = session.craft.questSystem.getAllAdventurers().find(({ IsUnique }) => IsUnique)!;
  expect(LATER_NAMES).toContain(session.reincarnate(adventurer).successorName);
});

it('calls no heir like the dead, though the living bear every name', () => {
  const session = openTestShop();
  for (const name of [...CUSTOMER_POOLS.Names, ...LATER_NAMES]) session.customer.addNewCustomer(name);
  session.setLineageBalance({ heirChancePercent: 100 });
  const names: string[] = [];
  for (let customerId = 1; customerId <= 12; customerId++) {
    const notice = session.succeedCustomer(customerId, 'died');
    if (!notice) throw new Error(`${customerId} has no heir`);
    // The dead name goes into the list before the check, so each heir is compared with his own
    // predecessor as well as with the earlier ones.
    names.push(notice.predecessorName);
    expect(names).not.toContain(notice.heirName);
  }
  const adventurer = session.craft.questSystem.getAdventurer(ADVENTURER)!;
  const { predecessorName, successorName } = session.reincarnate(adventurer);
  // Looks at the twelve latest dead: customers 2 to 12 from the loop and this adventurer. The name
  // of customer 1 is left out.
  expect([...names.slice(-11), predecessorName]).not.toContain(successorName);
});
