/*
 * Checks the commissions from offer to close on a real session. Each test builds its own shop with
 * scripted dice, moves the day counter by hand and calls the operations directly, so no turn logic
 * runs in between. The shared helper prepares a shop that qualifies and takes the first offer.
 */
import { describe, expect, test } from 'vitest';
import { addSword, openErrandShop, passTurns, unitsOf } from '../test-errand-shop.ts';

describe('an elder’s commission', () => {
  function withElder() {
    // Two rolls: the first passes the offer chance, the second picks the first legendary recipe
    // not yet asked for.
    const shop = openErrandShop({ errands: [0, 0] });
    shop.session.craft.addReputation(25);
    shop.session.craft.setCraftingSkill(25);
    passTurns(shop.session, 14);
    const commission = shop.session.maybeOfferAncientCommission()!;
    return { ...shop, commission };
  }

  test('comes to a shop of some name only, and one at a time', () => {
    const { session, errands } = openErrandShop({ errands: [25] });
    passTurns(session, 14);
    expect(session.maybeOfferAncientCommission()).toBeNull();
    // The scripted 25 is still unused, because a shop without enough fame is turned down before
    // the dice are touched.
    expect(errands.left).toBe(1);
    const { session: renowned, commission } = withElder();
    expect(commission).toMatchObject({ createdDay: 15, deadlineDay: 39, status: 'Open' });
    expect(renowned.craft.isRecipeUnlocked(commission.recipeId)).toBe(true);
    expect(renowned.maybeOfferAncientCommission()).toBeNull();
  });

  test('expires the turn after its deadline', () => {
    const { session } = withElder();
    passTurns(session, 24);
    session.expireAncientCommissions();
    // Day 15 plus 24 turns is day 39, the deadline itself, which still counts as in time.
    expect(session.getActiveAncientCommissions()).toHaveLength(1);
    passTurns(session, 1);
    session.expireAncientCommissions();
    expect(session.getActiveAncientCommissions()).toEqual([]);
    expect(session.getReputation()).toBe(20);
  });

  test('takes the sword itself or another legend of its kind', () => {
    const { session, commission } = withElder();
    const { id, recipeId, category } = commission;
    const legend = { Category: category, Rarity: 'Legendary', RecipeID: 0 };
    const unappraised = addSword(session, { ...legend, Appraised: false });
    // RecipeID 0 keeps these three from matching by recipe, so each fails on one point alone:
    // appraisal, quality or rarity.
    const poor = addSword(session, { ...legend, Quality: 44 });
    const common = addSword(session, { ...legend, Rarity: 'Epic' });
    expect(session.getFulfillableAncientCommission(id)).toEqual([]);
    for (const sword of [unappraised, poor, common]) {
      expect(session.fulfillAncientCommission(id, sword).ok).toBe(false);
    }
    // Epic is enough here, since a matching recipe is accepted before rarity is looked at.
    const itself = addSword(session, { RecipeID: recipeId, Rarity: 'Epic' });
    const gold = session.getGold();
    const fame = session.getReputation();
    expect(session.fulfillAncientCommission(id, itself)).toMatchObject({
      ok: true,
      reward: commission.rewardGold,
    });
    expect(session.getGold()).toBe(gold + commission.rewardGold);
    expect(session.getReputation()).toBe(fame + commission.rewardReputation);
    expect(session.craft.isLegendarySword(itself)).toBe(true);
    expect(session.fulfillAncientCommission(id, itself).message).toBe('その依頼は進行中ではない');
  });

  test('is declined with all that was entrusted, or with nothing', () => {
    for (const used of [false, true]) {
      const { session, commission } = withElder();
      const [granted] = commission.grantedMaterials;
      expect(granted).toBeDefined();
      // One missing unit stops the whole return, so the rest stays in the store.
      if (used) session.craft.materialManager.consumeMaterial(granted!.materialId, 1);
      expect(session.declineAncientCommission(commission.id).ok).toBe(true);
      expect(unitsOf(session, granted!.materialId)).toBe(used ? granted!.quantity - 1 : 0);
    }
  });
});
