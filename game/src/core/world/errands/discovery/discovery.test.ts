import { describe, expect, test } from 'vitest';
import { befriend, openErrandShop, passTurns } from '../errand-shop.ts';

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
  });
});
