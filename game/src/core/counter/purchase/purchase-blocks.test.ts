/*
 * Sets down when a customer turns a sword down and which circumstances lift the objection. Most
 * cases start from an owner who already carries a sword of quality 60 and compare it with a new
 * one. The others deal with a visitor on another errand and with a unique customer whose story
 * asks for a certain sword. The reason is read directly, and in some cases a sale is tried as
 * well, with or without force.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { CHARACTER_CHRONICLES } from '../../../content/story/chronicle.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

/**
 * Compared with the reasons word for word, so a change of wording has to be made here too.
 */
const OUTGROWN = '今の剣より強くない';
const OTHER_ERRAND = '今日は剣を買いに来たのではない';
const IS_OVER = 'この来店の商談は終わっている。';
const KAISER = 1005;

describe('who carries a sword of this shop', () => {
  let session: GameSession;
  let owner: number;

  // A fresh shop for each case. The sale is forced so that the owner holds the sword of quality 60
  // whatever they think of it, and the qualities below are chosen around that number.
  beforeEach(() => {
    session = openTestShop({ customerRng: new ScriptedRng(0) });
    owner = meetCustomer(session);
    session.sellSwordToCustomerEx(offerSword(session, { Quality: 60 }), owner, { force: true });
  });

  // Equal quality is expected to count as outgrown, so 61 is the lowest that passes against 60.
  it.each([
    ['a weaker one', 59, OUTGROWN],
    ['one just as strong', 60, OUTGROWN],
    ['a stronger one', 61, null],
  ])('thinks of %s as it deserves, whatever the price', (_, Quality, reason) => {
    // Priced at 1, so that cost cannot be what puts the owner off.
    const sword = offerSword(session, { Quality }, 1);
    expect(session.getCustomerPurchaseBlockReason(sword, owner)).toBe(reason);
    expect(session.sellSwordToCustomerEx(sword, owner).message.includes(OUTGROWN)).toBe(reason !== null);
    // Somebody just met owns nothing to compare it with, so the same sword is expected to raise no
    // objection.
    expect(session.getCustomerPurchaseBlockReason(sword, meetCustomer(session))).toBeNull();
  });

  it('still takes a weaker one as a gift', () => {
    const sword = offerSword(session, { Quality: 20 });
    const proposal = {
      customerId: owner,
      day: 1,
      sceneId: '',
      title: '',
      choice: '',
      effects: {},
      reply: '',
    };
    // Selling at cost is still a sale and is expected to leave the objection standing. The
    // donation proposed next should lift it.
    session.shopStory.propose({ ...proposal, action: 'cost' });
    expect(session.getCustomerPurchaseBlockReason(sword, owner)).toBe(OUTGROWN);
    session.shopStory.propose({ ...proposal, action: 'donate' });
    expect(session.getCustomerPurchaseBlockReason(sword, owner)).toBeNull();
  });

  it('takes what was promised, and is promised nothing weaker', () => {
    const weaker = offerSword(session, { Quality: 55 });
    const better = offerSword(session, { Quality: 70 });
    session.craft.currentDay += 48;
    const wish = session.recordCustomerWish(owner)!;
    // One more than the quality of 60 that the owner carries, which leaves out the sword of 55 and
    // lets in the one of 70.
    expect(wish.minQuality).toBe(61);
    expect(session.getMatchingSwordsForWish(wish.wishId)).toEqual([better]);
    session.callBackWishCustomer(wish.wishId, better);
    // This sale hands the owner a sword of 90, so the promised one of 70 is now weaker than their
    // newest. It is expected to stay welcome because it was promised.
    session.sellSwordToCustomerEx(offerSword(session, { Quality: 90, Category: '大剣' }), owner, {
      force: true,
    });
    expect(session.getCustomerPurchaseBlockReason(better, owner)).toBeNull();
    expect(session.getCustomerPurchaseBlockReason(weaker, owner)).toBe(OUTGROWN);
    session.sellSwordToCustomerEx(better, owner, { force: true });
    expect(session.getCustomerWishes()).toMatchObject([{ status: 'Fulfilled' }]);
  });

  it('takes whatever is as good as the written wish says, also when their old sword has more power', () => {
    // The higher rarity gives the old sword more power at the same quality, so 61 against 60 is
    // expected not to be enough until a wish is written down.
    session.craft.craftingSystem.getSword(session.getCarriedSword(owner)!.SwordID)!.Rarity = 'Legendary';
    const sword = offerSword(session, { Quality: 61 });
    expect(session.getCustomerPurchaseBlockReason(sword, owner)).toBe(OUTGROWN);
    session.craft.currentDay += 48;
    const { wishId } = session.recordCustomerWish(owner)!;
    expect(session.getMatchingSwordsForWish(wishId)).toEqual([sword]);
    expect(session.getCustomerPurchaseBlockReason(sword, owner)).toBeNull();
  });

  it('takes the sword that was forged from a trophy', () => {
    const sword = offerSword(session, { Quality: 55 });
    session.craft.currentDay += 48;
    const wish = session.recordCustomerWish(owner)!;
    // The stored wish is rewritten to accept 50 and to name a deed. The sword of 55 then meets the
    // wish though it is weaker than the one carried.
    Object.assign(session.customerWishes[0]!, { ...wish, minQuality: 50, deedId: 3 });
    expect(session.getCustomerPurchaseBlockReason(sword, owner)).toBeNull();
  });
});

it('sells what is held also to somebody who came for other reasons, unless the smith will not', () => {
  const session = openTestShop({ customerRng: new ScriptedRng(0) });
  const visitor = receiveCustomer(session);
  const [held, other] = [offerSword(session), offerSword(session)];
  session.callBackWishCustomer(session.recordCustomerWish(visitor)!.wishId, held);
  // A function, so that the reasons are read anew after each flag is set. Id 0 asks about the
  // visitor without naming a sword.
  const reasons = () => [0, held, other].map((id) => session.getCustomerPurchaseBlockReason(id, visitor));
  // The errand is expected to rule out the other sword, but not the held one or the question
  // without a sword.
  session.counterVisit!.buysNothing = true;
  expect(reasons()).toEqual([null, null, OTHER_ERRAND]);
  // Refusal outranks the errand and the held sword, so one reason is expected for the three ids.
  // Only a forced sale gets past it.
  session.counterVisit!.isRefused = true;
  expect(reasons()).toEqual([IS_OVER, IS_OVER, IS_OVER]);
  expect(session.sellSwordToCustomerEx(held, visitor)).toMatchObject({ sold: false, message: IS_OVER });
  expect(session.sellSwordToCustomerEx(held, visitor, { force: true })).toMatchObject({ sold: true });
});

it('lets somebody take the weaker sword that the next chapter waits for', () => {
  const session = openTestShop();
  const kaiser = session.serveUniqueCustomer(KAISER);
  // At 150 the carried sword outclasses both swords of 75 offered below, so quality cannot tell
  // them apart.
  session.sellSwordToCustomerEx(offerSword(session, { Quality: 150 }), kaiser, { force: true });
  const { RecipeID } = session.craft.recipeManager
    .getAllRecipes()
    .find(({ Element, Category }) => Element === '竜' && Category === '大剣')!;
  // Differs from the plain one in its recipe alone, which is what the chapter is expected to look
  // for.
  const dragon = offerSword(session, { Quality: 75, Category: '大剣', RecipeID });
  const plain = offerSword(session, { Quality: 75, Category: '大剣' });
  expect(session.getCustomerPurchaseBlockReason(dragon, kaiser)).toBe(OUTGROWN);
  // Seeing the intro scene is the one thing that changes between the two answers about the dragon
  // sword.
  session.markStorySceneSeen(CHARACTER_CHRONICLES.get(KAISER)!.introSceneId);
  expect(session.getCustomerPurchaseBlockReason(dragon, kaiser)).toBeNull();
  expect(session.getCustomerPurchaseBlockReason(plain, kaiser)).toBe(OUTGROWN);
});
