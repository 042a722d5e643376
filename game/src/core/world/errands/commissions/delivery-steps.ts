import type { GameSession } from '../../../session/game-session.ts';
import type { CommissionDelivery } from '../commission-book.ts';

/* Steps that every settlement of a delivery is made of. */

export interface DeliverySettlement {
  /** False when nothing was settled and the delivery still waits. */
  ok: boolean;
  received: boolean;
  paid: number;
  affinityDelta: number;
  message: string;
}

export function failed(message: string): DeliverySettlement {
  return { ok: false, received: false, paid: 0, affinityDelta: 0, message };
}

export function settled(message: string, outcome: Partial<DeliverySettlement> = {}): DeliverySettlement {
  return { ok: true, received: false, paid: 0, affinityDelta: 0, message, ...outcome };
}

export const STORE_FULL = '倉庫が満杯で受け取れない（空きを作れば受け取れる）';

/** Story entries keep customers apart from adventurers by this offset. */
const CUSTOMER_CONTRIBUTOR_BASE = 1000000;

/** What the runner thinks of the shop, under each identity that the delivery names. */
export function adjustRunnerStanding(
  session: GameSession,
  { AdventurerID, CustomerID }: CommissionDelivery,
  change: number,
): void {
  if (AdventurerID > 0) session.requests.adjustAffinity(AdventurerID, change);
  if (CustomerID > 0) session.changeTrust(CustomerID, change);
}

export function storeDelivery(
  { craft }: GameSession,
  { MaterialID, Quantity, Quality }: CommissionDelivery,
  source: 'talk' | 'gift',
): boolean {
  return craft.withMaterialSource(source, () =>
    craft.materialManager.addMaterial(MaterialID, Quantity, Quality),
  );
}

/** Closes a delivery that was paid for: the money changes hands, and the promise is kept in memory as a trade. */
export function payRunner(session: GameSession, delivery: CommissionDelivery, amount: number): void {
  const { AdventurerID, CustomerID } = delivery;
  session.materialCommissions.resolveDelivery(delivery.DeliveryID);
  session.settleCommissionPromise(delivery, 'traded', amount);
  session.craft.adjustPlayerGold(-amount);
  session.creditPurseOfPerson(CustomerID, AdventurerID, amount);
  const contributor =
    AdventurerID > 0 ? (AdventurerID as number) : CUSTOMER_CONTRIBUTOR_BASE + (CustomerID as number);
  session.story.recordMaterialDelivery(session.getDay(), contributor);
}
