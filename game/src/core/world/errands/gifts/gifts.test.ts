import { describe, expect, test } from 'vitest';
import { befriend, openErrandShop, unitsOf } from '../errand-shop.ts';

const RIA = 30;

describe('gifts', () => {
  test('come from friends, and wait until they are taken or refused', () => {
    const { session, errands } = openErrandShop({ errands: [7, 0, 97, 0, 0, 0, 8] });
    befriend(session, RIA);
    const [gift] = session.tickSpontaneousGifts();
    expect(gift).toMatchObject({ adventurerId: RIA, rarity: 'Legendary', quantity: 1, quality: 90 });
    expect(gift?.message).toMatch(/^【伝説級】《/);
    expect(session.tickSpontaneousGifts()).toEqual([]);
    expect(errands.left).toBe(0);
    const [delivery] = session.getPendingCommissionDeliveries();
    expect(session.resolveCommissionDelivery(delivery!.DeliveryID, 0)).toMatchObject({
      received: true,
      paid: 0,
    });
    expect(unitsOf(session, gift!.materialId)).toBe(1);
    expect(session.getAdventurerAffinity(RIA)).toBe(82);
  });

  test('refusing one hurts, but not a magic stone', () => {
    const { session } = openErrandShop();
    befriend(session, RIA);
    const stones = session.craft.getMagicStoneCount();
    const stone = session.recordMagicStoneGift(RIA, 0, 'リア', 'adventure', '試しの剣');
    expect(session.resolveCommissionDelivery(stone.DeliveryID, null)).toMatchObject({ affinityDelta: 0 });
    const other = session.recordMagicStoneGift(RIA, 0, 'リア', 'adventure', '試しの剣');
    session.resolveCommissionDelivery(other.DeliveryID, 0);
    expect(session.craft.getMagicStoneCount()).toBe(stones + 1);
  });
});
