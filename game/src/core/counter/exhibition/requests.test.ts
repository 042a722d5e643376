/*
 * Follows a visitor's request for a displayed sword through the session: asking, selecting,
 * selling, refusing and the better offer after a refusal. Most cases start from hearRequest, which
 * puts the visit straight into the state where the request is due. The later ones cover who asks
 * for weaker swords, the trial placement, and that looking at any of this leaves the saved game
 * unchanged.
 */
import { expect, it, test } from 'vitest';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import { offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';
import type { CustomerNature } from '../visit/visit-records.ts';

const VALDO = 1003;
const KAISER = 1005;

/** A visitor who has talked and now asks for the sword in the first display slot. */
function hearRequest(
  price: number,
  traits: Partial<CustomerNature> = {},
): { session: GameSession; visitor: CustomerId; sword: SwordId } {
  const session = openTestShop();
  const sword = offerSword(session, { Quality: 150, Rarity: 'Epic', BasePrice: 10000 }, price);
  session.craft.displaySword(1, sword);
  const visitor = receiveCustomer(session, traits);
  const visit = session.counterVisit!;
  visit.talkFinished = true;
  // Set by hand, so the cases do not depend on whether the visitor would have chosen this sword.
  visit.exhibition!.requestedSwordId = sword;
  return { session, visitor, sword };
}

it('sells with certainty at the price agreed before the display', () => {
  const { session, visitor, sword } = hearRequest(3000);
  expect(session.getExhibitionRequestConversation(visitor)).toMatchObject({
    swordId: sword,
    postedPrice: 3000,
    line: '展示の「{sword}」を、譲っていただけませんか。',
  });
  expect(session.selectExhibitionRequest(visitor, sword)).toBe(true);
  // The tag changes after the selection, yet the terms, the chance and the sale keep to the 3000
  // agreed on.
  session.craft.setCustomPrice(sword, 9999);
  expect(session.getTradeTerms(visitor, sword).price).toBe(3000);
  expect(session.previewPurchase(sword, visitor)?.chance).toBe(100);
  expect(session.sellSwordToCustomerEx(sword, visitor)).toMatchObject({ sold: true, price: 3000 });
});

it('sells a sword that is off display again only once the smith has gone back on the price', () => {
  const { session, visitor, sword } = hearRequest(3000);
  session.selectExhibitionRequest(visitor, sword);
  session.craft.removeFromDisplay(1);
  session.craft.setCustomPrice(sword, 3500);
  // The agreed price still stands, but the sale fails because the sword has left the display.
  expect(session.getTradeTerms(visitor, sword).price).toBe(3000);
  expect(session.sellSwordToCustomerEx(sword, visitor)).toMatchObject({
    sold: false,
    message: '提示後に条件が変わったため、この金額では取引できない。',
  });
  expect(session.declineSelectedExhibitionRequest(visitor, sword)).toBe(true);
  expect(session.getExhibitionVisit(visitor)).toMatchObject({ declined: true });
  // Declining drops the agreement, so the new tag of 3500 applies and the chance is that of an
  // ordinary sale, 99 instead of the certain 100.
  expect(session.getTradeTerms(visitor, sword).price).toBe(3500);
  expect(session.previewPurchase(sword, visitor)).toMatchObject({ chance: 99 });
});

it('meets the first refusal with a better price, and takes the second for an answer', () => {
  const { session, visitor, sword } = hearRequest(3000);
  session.selectExhibitionRequest(visitor, sword);
  expect(session.declineSelectedExhibitionRequest(visitor, sword)).toBe(true);
  const offer = session.getExhibitionRequestConversation(visitor)?.counteroffer;
  // A quarter more than the 3000 on the tag.
  expect(offer).toEqual({ price: 3750, motive: 'power', available: true });
  // The second selection takes up the raised offer, so the terms move from 3000 to 3750. Declining
  // after that leaves no request at all.
  session.selectExhibitionRequest(visitor, sword);
  expect(session.getAcceptedExhibitionCounteroffer(visitor, sword)).toBe(3750);
  expect(session.getTradeTerms(visitor, sword).price).toBe(3750);
  session.declineSelectedExhibitionRequest(visitor, sword);
  expect(session.getExhibitionRequest(visitor)).toBeNull();
  expect(session.getExhibitionVisit(visitor)?.counteroffer?.status).toBe('declined');
});

it('is not spoken of when the visitor cannot pay the tag', () => {
  // One coin short of the tag: the request itself exists, only the conversation about it is
  // withheld.
  const { session, visitor } = hearRequest(3000, { purse: 2999 });
  expect(session.getExhibitionRequest(visitor)).not.toBeNull();
  expect(session.getExhibitionRequestConversation(visitor)).toBeNull();
});

test('who carries a sword asks for none that is weaker', () => {
  const { session, visitor, sword } = hearRequest(3000);
  // The forced sale puts the sword of quality 150 at the visitor's side, which makes the next one,
  // of quality 20, the weaker.
  session.sellSwordToCustomerEx(sword, visitor, { force: true });
  const weaker = offerSword(session, { Quality: 20 });
  session.craft.displaySword(1, weaker);
  session.counterVisit!.exhibition!.requestedSwordId = weaker;
  expect(session.getExhibitionRequest(visitor)).toBeNull();
});

test('a trial placement changes places with the sword that stood there', () => {
  const { session, sword } = hearRequest(3000);
  const other = offerSword(session);
  session.craft.displaySword(2, other);
  const trial = { slotId: 1, swordId: other, mount: 'stand' } as const;
  const places = session.getShopExhibition(undefined, undefined, trial).items;
  // The tried sword comes last in the list. The one it displaced goes to slot 2, where the tried
  // sword stood.
  expect(places.map(({ slotId, swordId }) => [slotId, swordId])).toEqual([
    [2, sword],
    [1, other],
  ]);
  expect(session.craft.getDisplayedSwordID(1)).toBe(sword);
});

it('draws no dice and tells nothing while a screen looks at it', () => {
  const { session, visitor, sword } = hearRequest(3000);
  // The whole saved state is compared as text, so a getter that drew a random number or noted
  // something in the save would show up here.
  const before = JSON.stringify(session.save());
  session.getExhibitionRequestConversation(visitor);
  session.getExhibitionChoice(visitor);
  session.getAvailableExhibitionRequest(visitor);
  session.getShopExhibition(visitor, sword);
  session.previewFactionTrade(sword, visitor);
  session.getTradeTerms(visitor, sword);
  session.getFulfillableCustomerWishes();
  session.previewDonation(visitor, sword);
  expect(JSON.stringify(session.save())).toBe(before);
});

it('who looks for power asks for no weaker sword but on a rare visit; who collects asks for any', () => {
  // Sells the customer a sword of quality 60, then counts on how many of 300 visits they would ask
  // for another one. Each round needs a new day and a new arrival, since the answer is fixed
  // within a visit.
  const ask = (customerId: number, quality: number) => {
    const session = openTestShop();
    session.customer.recordVisit(customerId);
    session.sellSwordToCustomerEx(offerSword(session, { Quality: 60 }), customerId, { force: true });
    const sword = offerSword(session, { Quality: quality });
    const isBought = session.getCustomerPurchaseBlockReason(sword, customerId) === null;
    const visits = Array.from({ length: 300 }, () => {
      session.craft.currentDay += 1;
      session.registerCustomerArrival(customerId);
      return session.exhibitionAsksAbove(sword, customerId);
    });
    return { isBought, asks: visits.filter(Boolean).length };
  };
  // Here the motive lets every visit through although the sword is weaker; in the next case a
  // single point of quality does, because the power gain is above 0.
  expect(ask(VALDO, 20)).toEqual({ isBought: true, asks: 300 });
  expect(ask(KAISER, 61)).toEqual({ isBought: true, asks: 300 });
  // Equal quality gives no gain, so only the rare visits remain. The purchase itself is not
  // blocked, which shows that the asking alone holds the customer back.
  const { isBought, asks } = ask(KAISER, 60);
  expect(isBought).toBe(true);
  // One digit of precision allows a difference below 0.05, so anything under 24 visits passes; the
  // next line rules out none at all.
  expect(asks / 300).toBeCloseTo(0.03, 1);
  expect(asks).toBeGreaterThan(0);
});
