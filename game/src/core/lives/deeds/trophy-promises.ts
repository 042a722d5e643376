import type { CustomerWish } from '../../counter/visit/visit-records.ts';
import type { MaterialId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** The wish of whoever brought one of these materials for a sword of their own. */
function getTrophyPromise(this: GameSession, materialIds: readonly MaterialId[]): CustomerWish | undefined {
  return this.getActiveCustomerWishes().find(
    ({ trophyId }) => trophyId !== undefined && materialIds.includes(trophyId),
  );
}

/** For whom the sword was forged, be it as they wished or not. */
function getPromiseOfSword(this: GameSession, swordId: SwordId): CustomerWish | undefined {
  const sword = this.craft.craftingSystem.getSword(swordId);
  const promise = this.getTrophyPromise(sword?.MaterialIDs ?? []);
  return promise && sword!.CraftedDay >= promise.createdDay ? promise : undefined;
}

export const trophyPromiseOperations = { getTrophyPromise, getPromiseOfSword };
