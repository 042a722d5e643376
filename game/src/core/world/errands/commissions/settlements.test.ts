import { expect, test } from 'vitest';
import { DELIVERY_CUSTOMER_BASE } from '../../../rules/people/person-ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import { UNNAMED_MATERIAL } from '../discovery/discovery.ts';
import { befriend, openErrandShop, passTurns, unitsOf } from '../test-errand-shop.ts';

const RIA = 30;
const IRON = 1;

function bringIron(session: GameSession): void {
  session.postMaterialCommission(RIA, IRON, 2, session.getCommissionFairReward(IRON, 2));
  passTurns(session, 30);
  session.tickMaterialCommissions();
}

function bringFind(session: GameSession): void {
  session.postDiscoveryCommission(RIA);
  passTurns(session, 30);
  session.tickMaterialCommissions();
}

const bringGift = (session: GameSession) => session.tickSpontaneousGifts();

test.each([
  ['an errand, refused', bringIron, [0, 99], null],
  ['an errand, paid as agreed', bringIron, [0, 99], 1],
  ['an errand, paid short', bringIron, [0, 99, 0], 0.8],
  ['an errand, paid too short', bringIron, [0, 99, 99], 0.8],
  ['a find, refused', bringFind, [0, 0, 0, 99, 0, 99, 0], null],
  ['a find, paid as asked', bringFind, [0, 0, 0, 99, 0, 99, 0, 0], 1],
  ['a find, paid too short', bringFind, [0, 0, 0, 99, 0, 99, 0, 99], 0.5],
  ['a gift, refused', bringGift, [7, 0, 97, 0, 0, 0, 8], null],
  ['a gift, taken', bringGift, [7, 0, 97, 0, 0, 0, 8], 0],
] as const)('%s: what is said of regard, gold and goods comes true, once', (_case, bring, errands, share) => {
  const { session } = openErrandShop({ errands: [...errands] });
  befriend(session, RIA);
  bring(session);
  const [delivery] = session.getPendingCommissionDeliveries();
  const { DeliveryID, MaterialID, MaterialName, Quantity, AgreedReward, Discovery, Gift } = delivery!;
  const memory = DELIVERY_CUSTOMER_BASE + RIA;
  const subject = Discovery ? UNNAMED_MATERIAL : MaterialName;
  session.conversation.remember(memory, { kind: 'promised', day: 1, subject });
  const standing = () => ({
    regard: session.getAdventurerAffinity(RIA),
    gold: session.getGold(),
    units: unitsOf(session, MaterialID),
  });
  const before = standing();
  const amount = share === null ? null : Math.round(AgreedReward * share);
  const { ok, affinityDelta, paid, received } = session.resolveCommissionDelivery(DeliveryID, amount);
  expect(ok).toBe(true);
  expect(standing()).toEqual({
    regard: before.regard + affinityDelta,
    gold: before.gold - paid,
    units: before.units + (received ? Quantity : 0),
  });
  expect(affinityDelta).not.toBe(0);
  expect(session.getPendingCommissionDeliveries()).toEqual([]);
  // A gift was never promised, so it keeps no promise either.
  expect(session.conversation.lastEventOf(memory, 'promised') === undefined).toBe(!Gift);
});
