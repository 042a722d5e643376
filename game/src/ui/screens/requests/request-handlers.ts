import { logMoment } from '../../../app/moment.ts';
import type { GameContextValue } from '../../../app/use-game.ts';
import type { CustomerId, SwordId } from '../../../core/rules/ids.ts';
import type { TimedEvent } from '../parts/timeline.ts';

/** How the screen of wishes and requests acts on what stands in it. */
export interface RequestHandlers {
  invite: (requestId: number, swordId: SwordId) => void;
  callBack: (wishId: number, swordId: SwordId) => void;
  cancelReservation: (wishId: number) => void;
  fulfilAncient: (commissionId: number, swordId: SwordId) => void;
}

export function requestHandlers(
  { game, pushToast, refresh }: GameContextValue,
  customerId: CustomerId | null,
  play: (events: readonly TimedEvent[]) => void,
): RequestHandlers {
  return {
    invite(requestId, swordId) {
      const result = game.contactRequestedAdventurer(requestId, swordId, customerId ?? 0);
      logMoment(game, `request:contact:${result.state}`);
      pushToast(result.message, result.ok ? 'info' : 'bad');
      refresh();
    },
    callBack(wishId, swordId) {
      if (game.callBackWishCustomer(wishId, swordId)) {
        logMoment(game, 'wish:callback:scheduled');
        const name = game.craft.craftingSystem.getSword(swordId)?.SwordName ?? '剣';
        pushToast(`連絡した。後日、望みの「${name}」を求めて来店する（取り置き中）`, 'good');
      } else {
        logMoment(game, 'wish:callback:failed');
        pushToast('連絡できなかった', 'bad');
      }
      refresh();
    },
    cancelReservation(wishId) {
      if (!game.cancelWishReservation(wishId)) return;
      logMoment(game, 'wish:reservation-cancel');
      pushToast('取り置きをやめた。その剣は、また誰にでも売れる', 'info');
      refresh();
    },
    fulfilAncient(commissionId, swordId) {
      const { ok, message } = game.fulfillAncientCommission(commissionId, swordId);
      logMoment(game, ok ? 'ancient:fulfilled' : 'ancient:fulfill-failed');
      pushToast(message, ok ? 'magic' : 'bad');
      if (ok) play([{ at: 400, stinger: 'stinger_recipe_discovered' }]);
      refresh();
    },
  };
}
