import type { CustomerWish } from '../../../core/counter/visit/visit-records.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { AncientCommission } from '../../../core/world/errands/errand-records.ts';
import type { AdventurerRequest } from '../../../core/world/errands/request-system.ts';

/** A sword at hand that answers somebody's wish. */
export interface FittingSword {
  id: SwordId;
  name: string;
  quality: number;
}

export interface AncientEntry {
  commission: AncientCommission;
  turnsLeft: number;
  swords: FittingSword[];
}

export interface RequestEntry {
  request: AdventurerRequest;
  affinity: number;
  affinityLabel: string;
  /** Null for a request without a deadline. */
  turnsLeft: number | null;
  isScheduled: boolean;
  swords: FittingSword[];
}

export interface WishEntry {
  wish: CustomerWish;
  turnsLeft: number;
  /** The customer can be asked to come, also once more. */
  canCall: boolean;
  /** The sword that is held for the customer. */
  reserved: string | null;
  swords: FittingSword[];
}

export interface RequestBook {
  ancients: AncientEntry[];
  requests: RequestEntry[];
  wishes: WishEntry[];
  /** The latest that came to an end, newest first. */
  closed: CustomerWish[];
}

const CLOSED_SHOWN = 12;
const CLOSED: readonly CustomerWish['status'][] = ['Fulfilled', 'Declined', 'Expired'];

export function readRequestBook(game: GameSession): RequestBook {
  const { craftingSystem } = game.craft;
  const today = game.getDay();
  const turnsUntil = (turn: number) => Math.max(0, turn - today);
  const describe = (swordIds: readonly SwordId[]): FittingSword[] =>
    swordIds.flatMap((id) => {
      const sword = craftingSystem.getSword(id);
      return sword ? [{ id, name: sword.SwordName, quality: sword.Quality }] : [];
    });

  return {
    ancients: game.getActiveAncientCommissions().map((commission) => ({
      commission,
      turnsLeft: turnsUntil(commission.deadlineDay),
      swords: describe(game.getFulfillableAncientCommission(commission.id)),
    })),
    requests: game.getActiveRequests().map((request) => ({
      request,
      affinity: game.getAdventurerAffinity(request.AdventurerID),
      affinityLabel: game.getAdventurerAffinityLabel(request.AdventurerID),
      turnsLeft: request.ExpireDay > 0 ? turnsUntil(request.ExpireDay) : null,
      isScheduled:
        request.Status === 'Invited' && game.getRequestVisitState(request.RequestID) === 'scheduled',
      swords: request.Status === 'Open' ? describe(game.getMatchingSwordsForRequest(request.RequestID)) : [],
    })),
    wishes: game.getActiveCustomerWishes().map((wish) => {
      const canCall = game.canCallBackWishId(wish.wishId);
      return {
        wish,
        turnsLeft: turnsUntil(wish.expireDay),
        canCall,
        reserved: craftingSystem.getSword(wish.reservedSwordId)?.SwordName ?? null,
        swords: canCall ? describe(game.getMatchingSwordsForWish(wish.wishId)) : [],
      };
    }),
    closed: game
      .getCustomerWishes()
      .filter(({ status }) => CLOSED.includes(status))
      .slice(-CLOSED_SHOWN)
      .reverse(),
  };
}
