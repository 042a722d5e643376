import type { RelicConsultation } from '../../../../core/lives/contracts/ledger-records.ts';
import type { RelicClaim } from '../../../../core/lives/relics/relics.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { COLLECTOR_CUSTOMER_ID } from '../../../../core/rules/people/person-ids.ts';
import { titleOrName } from '../../../../core/rules/sword-title.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';

export interface RelicView {
  relic: RelicConsultation;
  swordName: string;
  price: number;
  /** In the shop, and not in the museum. */
  isAtHand: boolean;
  /** A blade has changed with its owner's life, and nobody is given one that the smith has not looked at. */
  isAppraised: boolean;
  /** Who would be called to the counter. */
  names: Readonly<Record<RelicClaim, string>>;
}

export function readRelic(game: GameSession, swordId: SwordId): RelicView | null {
  const relic = game.getRelicConsultation(swordId);
  if (!relic) return null;
  const { craft, customer } = game;
  const sword = craft.craftingSystem.getSword(swordId);
  return {
    relic,
    swordName: titleOrName(sword) || '記録なし',
    price: sword ? craft.getCurrentPrice(swordId) : 0,
    isAtHand: sword?.Status === 'InStock' && !craft.isSwordInGallery(swordId),
    isAppraised: sword?.Appraised === true,
    names: {
      heir: customer.getCustomerName(relic.heirId),
      family: relic.familyId ? customer.getCustomerName(relic.familyId) : '家族の代理人',
      // He may never have been at the shop.
      collector: customer.getUniqueCustomerDefinition(COLLECTOR_CUSTOMER_ID)?.Name ?? '',
    },
  };
}

/** How often the shop heard of the sword's deeds and of its owners' fates. */
export const countNews = (game: GameSession, swordId: SwordId): number =>
  game.shopStory.viewNews().filter((news) => news.swordId === swordId && (news.deed || news.outcome)).length;
