/*
 * Plays gifts and magic stones through a whole session: a tick files a delivery, and the test
 * resolves it or looks at what still waits. The first group scripts the random draws, so a change
 * in the number or order of draws in tickSpontaneousGifts breaks it. The second group runs many
 * turns for one sword owner and counts the stones brought.
 */
import { describe, expect, test } from 'vitest';
import type { AdventurerRecord } from '../../../rules/database/records.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { Sword } from '../../../workshop/swords/sword.ts';
import { addSword, befriend, openErrandShop, passTurns, unitsOf } from '../test-errand-shop.ts';

const RIA = 30;

describe('gifts', () => {
  test('come from friends, and wait until they are taken or refused', () => {
    // The draws in order: 7 passes the chance, 0 picks the giver, 97 rolls Legendary, and three
    // zeros settle material, quantity and quality. The final 8 fails the chance of the second
    // tick.
    const { session, errands } = openErrandShop({ errands: [7, 0, 97, 0, 0, 0, 8] });
    befriend(session, RIA);
    const [gift] = session.tickSpontaneousGifts();
    expect(gift).toMatchObject({ adventurerId: RIA, rarity: 'Legendary', quantity: 1, quality: 90 });
    expect(gift?.message).toMatch(/^【伝説級】《/);
    expect(session.tickSpontaneousGifts()).toEqual([]);
    // The second tick must have used up the last draw, so it failed on chance and not for want of
    // friends.
    expect(errands.left).toBe(0);
    const [delivery] = session.getPendingCommissionDeliveries();
    // A price of 0 takes the gift, while null refuses it.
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
    // The first stone was refused, so only this one may raise the count.
    const other = session.recordMagicStoneGift(RIA, 0, 'リア', 'adventure', '試しの剣');
    session.resolveCommissionDelivery(other.DeliveryID, 0);
    expect(session.craft.getMagicStoneCount()).toBe(stones + 1);
  });
});

describe('the bearer of a sword from the shop', () => {
  /** Ria buys a sword, and two years pass. */
  function stonesFrom(
    change: (session: GameSession, ria: AdventurerRecord, sword: Sword) => void,
    price = 900,
  ) {
    const { session } = openErrandShop();
    const ria = session.craft.questSystem.getAdventurer(RIA)!;
    const swordId = addSword(session);
    session.craft.equipSwordToAdventurer(RIA, swordId);
    // Bringing a stone depends on a recorded owner, so equipping the sword is not enough. The
    // lifespan of 900 outlasts the 200 turns.
    session.craft.observationSystem.registerSale({
      ownerName: ria.Name,
      adventurerId: RIA,
      swordId,
      salePrice: price,
      swordQuality: 80,
      lifespanDays: 900,
      soldDay: 1,
    });
    // The change comes after equipping and selling, so that it overrides what those steps set up.
    change(session, ria, session.craft.craftingSystem.getSword(swordId)!);
    let gifts = 0;
    for (let turn = 0; turn < 200; turn++) {
      passTurns(session, 1);
      if (session.tickMagicStoneGift()) gifts++;
    }
    return { gifts, waiting: session.getPendingCommissionDeliveries() };
  }

  test('brings a magic stone some day, and no second one before the first is taken', () => {
    const { gifts, waiting } = stonesFrom(() => {});
    // Nothing in the loop takes the delivery, so the first stone blocks its giver for the
    // remaining turns.
    expect(gifts).toBe(1);
    expect(waiting).toMatchObject([
      { Gift: true, MagicStone: true, AdventurerID: RIA, MagicStoneSwordName: '試しの剣' },
    ]);
  });

  // Each row upsets one condition of mayBringStone or isBearerAtHome and leaves the rest of the
  // setup alone. Rows without a price fall back to 900, which counts as a paid sale.
  test.each<[string, Parameters<typeof stonesFrom>[0], number?]>([
    ['got the sword for nothing', () => {}, 0],
    ['is away', (_, ria) => Object.assign(ria, { Status: 'OnQuest' })],
    ['has died, and somebody else goes by the number', (_, ria) => Object.assign(ria, { Name: '新顔' })],
    ['carries another sword', (_, ria) => Object.assign(ria, { EquippedSwordID: 99 })],
    ['has given it back', (_, __, sword) => Object.assign(sword, { Status: 'InStock' })],
    ['rests', (session) => session.training.startRest(RIA, 900, 1)],
  ])('brings nothing who %s', (_why, change, price) => {
    expect(stonesFrom(change, price).gifts).toBe(0);
  });
});
