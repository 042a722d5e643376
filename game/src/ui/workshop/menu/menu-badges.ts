import type { ShopStatusSummary } from '../../../core/session/day/shop-status.ts';
import { SCREEN_CATALOGUE, type ScreenId } from '../../../guide/screen-catalogue.ts';
import type { MenuBadge } from '../../../guide/screens/screen.ts';

/** How much waits behind a menu entry; null for nothing. */
export function menuBadge(id: ScreenId, summary: ShopStatusSummary): MenuBadge | null {
  const badge = SCREEN_CATALOGUE[id].menu?.badge?.(summary);
  return badge && badge.n > 0 ? badge : null;
}
