import { expect, it } from 'vitest';
import { TEST_SCENES } from '../../game/src/core/counter/conversation/scenes/test-scenes.ts';
import { meetCustomer, offerSword, receiveCustomer } from '../../game/src/core/counter/test-counter.ts';
import { SeededRng } from '../../game/src/core/rules/random.ts';
import { ScriptedRng } from '../../game/src/core/rules/test-scripted-rng.ts';
import type { GameSession } from '../../game/src/core/session/game-session.ts';
import { startGame } from '../../game/src/core/session/start-game.ts';

const [WRITES_WISH, TAKES_PRICE, SHAKES_HEAD] = [0, 0, 99];

/** Talks to the end with these answers, and buys whatever is put on the table. Returns the scene. */
function talk(session: GameSession, visitor: number, ...answers: string[]): string | undefined {
  const scene = session.beginConversation(visitor)?.sceneId;
  for (const answer of answers) {
    const { view } = session.chooseConversation(answer);
    if (view?.offer) expect(session.resolveMaterialOffer('accept')).toMatchObject({ received: true });
  }
  expect(session.getConversationView()?.done).toBe(true);
  session.endConversation();
  return scene;
}

function passTurn(session: GameSession): void {
  session.endDay();
  session.beginDay();
}

it('plays a customer from the first visit to the sword at their side', () => {
  const dice = new ScriptedRng(SHAKES_HEAD, TAKES_PRICE);
  const scenesOf = (...ids: string[]) => TEST_SCENES.filter(({ id }) => ids.includes(id));
  const session = startGame({
    worldSeed: 4,
    warSeed: 4,
    rng: new SeededRng(4),
    scenes: scenesOf('material'),
  });
  session.beginDay();

  // A stranger comes to sell.
  const customer = receiveCustomer(session);
  expect(session.counterVisit?.arrival).toBe('FirstWalkIn');
  expect(talk(session, customer, 'look', 'thanks')).toBe('material');
  expect(session.getCustomerMemory(customer).tradedMaterials).toHaveLength(1);

  // The next visit leaves a wish behind.
  session.seeOffVisitor({ mayLeaveWish: false });
  passTurn(session);
  session.conversation.setScenes(scenesOf('wish', 'reserved'));
  session.registerCustomerArrival(customer);
  expect(session.counterVisit?.arrival).toBe('Returning');
  Object.assign(session, { customerRng: new ScriptedRng(WRITES_WISH) });
  expect(talk(session, customer, 'promise')).toBe('wish');
  Object.assign(session, { customerRng: new SeededRng(4) });

  // The sword is forged, and the customer is sent for.
  const sword = offerSword(session, { Quality: 70, SwordName: '暁' }, 400000);
  const [wish] = session.getFulfillableCustomerWishes();
  expect(session.callBackWishCustomer(wish!.wish.wishId, sword)).toBe(true);
  passTurn(session);
  let visitor = session.serveCustomer();
  while (visitor > 0 && visitor !== customer) visitor = session.serveCustomer();
  expect(visitor).toBe(customer);
  expect(session.beginConversation(customer)?.vars.reservedSword).toBe('暁');
  expect(talk(session, customer, 'show')).toBe('reserved');

  // The price is haggled over.
  Object.assign(session, { rng: dice });
  expect(session.sellSwordToCustomerEx(sword, customer)).toMatchObject({ sold: false, refusals: 1 });
  session.craft.setCustomPrice(sword, session.getRecommendedPriceFor(sword, customer));
  expect(session.sellSwordToCustomerEx(sword, customer)).toMatchObject({ sold: true });
  expect(session.getCustomerWishes()).toMatchObject([{ status: 'Fulfilled' }]);
  expect(session.conversation.getEvents(customer).map(({ kind }) => kind)).toEqual([
    'traded',
    'advised',
    'promised',
    'sold',
    'kept',
  ]);
});

it('lets somebody ask for a sword on display, and buy it at the posted price', () => {
  const session = startGame({ worldSeed: 4, warSeed: 4, rng: new SeededRng(4), scenes: TEST_SCENES });
  session.beginDay();
  const sword = offerSword(session, { Quality: 150, Rarity: 'Epic' }, 3000);
  session.craft.displaySword(1, sword);
  const guests = Array.from({ length: 20 }, () => meetCustomer(session));
  const asking = guests.find((guest) => {
    session.registerCustomerArrival(guest);
    expect(session.getExhibitionRequestConversation(guest)).toBeNull();
    session.beginConversation(guest);
    session.endConversation();
    return session.getExhibitionRequestConversation(guest) !== null;
  });
  expect(asking).toBeDefined();
  expect(session.selectExhibitionRequest(asking!, sword)).toBe(true);
  expect(session.sellSwordToCustomerEx(sword, asking!)).toMatchObject({ sold: true, price: 3000 });
});
