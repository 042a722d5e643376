import { describe, expect, test } from 'vitest';
import { befriend, openErrandShop, passTurns } from '../test-errand-shop.ts';

const RIA = 30;

describe('discoveries', () => {
  test('are promised as they happen: arrival, unknown or known, the pick, death, success, price', () => {
    const { session, errands } = openErrandShop({ errands: [0, 0, 0, 99, 0, 99, 0] });
    befriend(session, RIA);
    const preview = session.previewAdventurerDiscovery(RIA);
    expect(preview).toMatchObject({ ok: true, reason: '' });
    expect(preview.minUnknownFindChance).toBeLessThanOrEqual(preview.minFindChance);
    expect(session.postDiscoveryCommission(RIA)).toBe(1);
    expect(session.previewAdventurerDiscovery(RIA).reason).toBe('その相手には既に依頼中');
    passTurns(session, 30);
    const [delivery] = session.tickMaterialCommissions();
    expect(delivery).toMatchObject({
      Discovery: true,
      WasUnknown: true,
      SellerKnowsValue: false,
      Quantity: 1,
    });
    expect(session.craft.isMaterialKnown(delivery!.MaterialID)).toBe(false);
    expect(errands.left).toBe(0);
  });

  test('end when there is nothing left to find', () => {
    const { session } = openErrandShop();
    befriend(session, RIA);
    session.postDiscoveryCommission(RIA);
    for (const { MaterialID } of session.craft.materialManager.getAllMaterials()) {
      session.craft.discoverMaterial(MaterialID);
    }
    session.tickMaterialCommissions();
    expect(session.drainAbandonedCommissions()).toMatchObject([{ reason: 'no-unknown' }]);
    expect(session.previewAdventurerDiscovery(RIA).reason).toBe('この相手が探せる未知素材は、今はない');
  });

  test('are bargained over; a bought material is known from then on', () => {
    const { session } = openErrandShop({ errands: [0, 0, 0, 99, 0, 99, 0, 0] });
    befriend(session, RIA);
    session.postDiscoveryCommission(RIA);
    passTurns(session, 30);
    const { DeliveryID, AgreedReward, MaterialID } = session.tickMaterialCommissions()[0]!;
    expect(session.previewDiscoveryOfferChance(DeliveryID, AgreedReward)).toBe(100);
    expect(session.resolveCommissionDelivery(DeliveryID, 0).ok).toBe(false);
    const result = session.resolveCommissionDelivery(DeliveryID, AgreedReward);
    expect(result).toMatchObject({ received: true, paid: AgreedReward, affinityDelta: 2 });
    expect(session.craft.isMaterialKnown(MaterialID)).toBe(true);
    expect(session.drainDiscoveryNews().at(-1)).toMatchObject({
      materialId: MaterialID,
      source: 'talk',
      sourced: false,
    });
  });

  test.each([
    ['half the price, accepted', 0, 0, { received: true, fame: 10 }],
    ['less than half, accepted', 1, 0, { received: true, fame: 9 }],
    ['half the price, refused', 0, 99, { received: false, fame: 10 }],
  ])('cost regard for %s', (_offer, less, roll, expected) => {
    const { session, errands } = openErrandShop({ errands: [0, 0, 0, 99, 0, 99, 0, roll] });
    befriend(session, RIA);
    session.craft.addReputation(10);
    session.postDiscoveryCommission(RIA);
    passTurns(session, 30);
    const { DeliveryID, AgreedReward } = session.tickMaterialCommissions()[0]!;
    const result = session.resolveCommissionDelivery(DeliveryID, Math.ceil(AgreedReward / 2) - less);
    expect(result).toMatchObject({ ok: true, received: expected.received, affinityDelta: -2 });
    expect([session.getAdventurerAffinity(RIA), session.getReputation()]).toEqual([78, expected.fame]);
    expect(errands.left).toBe(0);
  });
});
