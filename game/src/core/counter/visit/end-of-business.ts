import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { ReclaimReason } from '../../workshop/swords/transfers.ts';

/** Why the visitor at the counter takes no sword home today, but for one that is held. Null for everybody else. */
export function reasonToBuyNothing(
  session: GameSession,
  customerId: CustomerId,
  isHeld = false,
): string | null {
  const visit = session.getCounterCustomerId() === customerId ? session.counterVisit : null;
  if (visit?.isRefused) return 'この来店の商談は終わっている。';
  return visit?.buysNothing && !isHeld ? '今日は剣を買いに来たのではない' : null;
}

/** Takes a sword back at the counter. Whoever has just given one up does not buy the next in the same breath. */
export function takeSwordBack(
  session: GameSession,
  customerId: CustomerId,
  swordId: SwordId,
  reason: ReclaimReason,
): boolean {
  if (!session.craft.reclaimSwordFromOwner(swordId, reason)) return false;
  if (session.counterVisit?.customerId === customerId) session.counterVisit.buysNothing = true;
  return true;
}

/** The smith will not sell to this visitor today. */
export function refuseToSell(session: GameSession, customerId: CustomerId): void {
  if (session.counterVisit?.customerId === customerId) session.counterVisit.isRefused = true;
}
