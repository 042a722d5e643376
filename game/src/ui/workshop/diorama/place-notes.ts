import { type FactReader, readShopStatus } from '../../../app/game-facts.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { ShopStatusSummary } from '../../../core/session/day/shop-status.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { PLACE_IDS, type PlaceId } from './places.ts';

/** What goes on at a place, under its name; null when there is nothing to tell. */
export function hotspotStateNote(id: PlaceId, summary: ShopStatusSummary): string | null {
  switch (id) {
    case 'forge':
      return forgeNote(summary);
    case 'appraise':
      return summary.unappraised > 0 ? `鑑定待ち ${summary.unappraised}` : null;
    case 'board':
      return summary.orders > 0 ? `受注 ${summary.orders}` : null;
    case 'inventory':
      return summary.deliveries > 0 ? `持ち込み ${summary.deliveries}` : null;
    default:
      return null;
  }
}

function forgeNote({ forging, forgeFree, forgeSoonest, canForgeNow }: ShopStatusSummary): string {
  if (forging === 0) return canForgeNow ? '炉が空いている' : '炉が冷えている — 素材が要る';
  const free = forgeFree > 0 && canForgeNow ? `・空き ${forgeFree}` : '';
  const soonest = forgeSoonest === null ? '' : `・早くて ${formatSpan(forgeSoonest)}`;
  return `打っている ${forging}${free}${soonest}`;
}

/** Why there is nothing to do at a place yet. */
export function dormantPlaceNote(id: PlaceId, game: GameSession): string | null {
  const { craft } = game;
  const stock = craft.craftingSystem.getSwordsInStock();
  switch (id) {
    case 'ledger':
      return craft.getFacilityLevel('crystal') > 0 ? null : '罅割れている — 普請で修復する';
    case 'world':
      return craft.observationSystem.getAllOwners().length > 0
        ? null
        : 'まだどの勢力とも縁がない — 剣を世に出せば見えてくる';
    case 'gallery':
      return craft.getGalleryDisplayedSwords().length > 0
        ? null
        : 'まだ何も飾っていない — 売らずに遺す剣を選べる';
    case 'appraise':
      return stock.some(({ Appraised }) => !Appraised)
        ? null
        : '鑑定を待つ剣はない — 世界から戻った剣がここへ並ぶ';
    case 'board':
      return craft.getOpenOrders().length > 0 ? null : '受注はまだない — 名が知られ、世が動けば届く';
    case 'showcase':
      return stock.length > 0 ? null : '並べる魔剣がない — 炉で打ち上げてから';
    case 'inventory':
      return game.hasMerchant() ? null : 'まだ卸してくれる相手がいない — 人と縁を結ぶ';
    default:
      return null;
  }
}

export interface PlaceNotes {
  state: string | null;
  dormant: string | null;
}

export const readPlaceNotes: FactReader<Readonly<Record<PlaceId, PlaceNotes>>> = (game, facts) => {
  const summary = facts.read(readShopStatus);
  const notes = PLACE_IDS.map((id) => [
    id,
    { state: hotspotStateNote(id, summary), dormant: dormantPlaceNote(id, game) },
  ]);
  return Object.fromEntries(notes) as Record<PlaceId, PlaceNotes>;
};
