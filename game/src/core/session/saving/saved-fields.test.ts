import { expect, it } from 'vitest';
import { SeededRng } from '../../rules/random.ts';
import type { GameSession } from '../game-session.ts';
import { startGame } from '../start-game.ts';

const TURNS = 12;

/** Fields that a loaded game has anew. Every other one has to be in the save. */
const NOT_SAVED = {
  session: [
    'berserkCustomerPenaltyDays', // a rule
    'heardMaterialsToday', // a limit for one sitting
    'heardMaterialsDay',
  ],
  workshop: [
    // Rules, and what the session sets when it is made.
    'mutationChance',
    'forgeUpgradeBaseCost',
    'materialOrderCancelForfeitRatio',
    'maxGallerySlots',
    // Follow from the facilities and from mastery.
    'maxConcurrentForges',
    'facilityDisplayCap',
    'facilityAppraiseBonus',
    'appraisalSystem',
    // Tell how the last call went.
    'lastError',
    'lastCancelForfeit',
    'materialReceiptSource',
  ],
};

const startShop = (): GameSession => startGame({ worldSeed: 3, warSeed: 3, rng: new SeededRng(3) });

/** A shop with a little of everything in its books. */
function playShop(): GameSession {
  const session = startShop();
  for (let turn = 0; turn < TURNS; turn++) {
    session.beginDay();
    while (session.serveCustomer() > 0) session.seeOffVisitor();
    session.endDay();
  }
  const [away, bringer, explorer] = session.craft.questSystem.getAvailableAdventurers();
  for (const { AdventurerID } of [away!, bringer!, explorer!])
    session.requests.adjustAffinity(AdventurerID, 50);
  session.craft.adjustPlayerGold(1000000);
  session.postMaterialCommission(away!.AdventurerID, 1, 1, 500);
  session.recordMagicStoneGift(bringer!.AdventurerID, 0, bringer!.Name, 'adventure', '');
  const isOut = session
    .getExpeditionMaterials()
    .some(({ materialId }) => session.postMaterialExpedition(explorer!.AdventurerID, materialId) > 0);
  expect([session.getMaterialCommissions().length, isOut]).toEqual([1, true]);
  return session;
}

/** Gives every number, flag and text a value that no new game has. */
function changePlainFields(owner: object): void {
  for (const [name, value] of Object.entries(owner)) {
    if (typeof value === 'number') Object.assign(owner, { [name]: value + 1 });
    if (typeof value === 'boolean') Object.assign(owner, { [name]: !value });
    if (typeof value === 'string') Object.assign(owner, { [name]: `${value}x` });
  }
}

const isBook = (value: unknown): value is object => 'toState' in Object(value) || 'save' in Object(value);

/** What stands in it. A book says so itself. */
function dataOf(value: unknown): string {
  const { toState, save } = Object(value) as { toState?: () => unknown; save?: () => unknown };
  const state = (toState ?? save)?.call(value) ?? value;
  return JSON.stringify(state, (_, part) => (part instanceof Map || part instanceof Set ? [...part] : part));
}

function lostFields(before: object, after: object, notSaved: readonly string[]): string[] {
  const loaded = new Map(Object.entries(after));
  return Object.entries(before).flatMap(([name, value]) =>
    notSaved.includes(name) || dataOf(loaded.get(name)) === dataOf(value) ? [] : [name],
  );
}

it('gives every field back, or says here why not', () => {
  const played = playShop();
  changePlainFields(played);
  changePlainFields(played.craft);
  const { craft, ...session } = played;
  // A book in which nothing was written looks the same when it is lost, but for its numbers.
  for (const book of Object.values(session).filter(isBook)) changePlainFields(book);
  const loaded = startShop();
  loaded.load(played.save());
  expect(lostFields(session, loaded, NOT_SAVED.session)).toEqual([]);
  expect(lostFields(craft, loaded.craft, NOT_SAVED.workshop)).toEqual([]);
});
