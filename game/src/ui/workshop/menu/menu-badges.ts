import type { ShopStatusSummary } from '../../../core/session/day/shop-status.ts';
import type { ScreenId } from '../../../guide/screen-catalogue.ts';

export interface MenuBadge {
  n: number;
  kind: 'unread' | 'info' | 'ready' | 'wait';
  title: string;
}

type BadgeRule = (summary: ShopStatusSummary) => MenuBadge;

const MENU_BADGES: Partial<Record<ScreenId, BadgeRule>> = {
  campaign: ({ story }) => ({ n: story, kind: 'unread', title: 'まだ読んでいない節' }),
  forecast: ({ forecast }) => ({ n: forecast, kind: 'info', title: '訪れる約束' }),
  board: ({ orders }) => ({ n: orders, kind: 'info', title: '受けられる注文' }),
  requests: ({ wanted, wantedReady }) =>
    wantedReady > 0
      ? { n: wanted, kind: 'ready', title: `いま応えられる ${wantedReady} 件` }
      : { n: wanted, kind: 'info', title: '応えを待っている望み' },
  quests: ({ errands }) => ({ n: errands, kind: 'wait', title: '出ている頼みごと' }),
  roster: ({ destined }) => ({ n: destined, kind: 'info', title: '次の一振りで行く末が決まる人' }),
  inventory: ({ incoming }) => ({ n: incoming, kind: 'wait', title: '入荷を待っている荷' }),
  skilltree: ({ mastery }) => ({ n: mastery, kind: 'info', title: '使っていない熟練点' }),
};

/** How much waits behind a menu entry; null for nothing. */
export function menuBadge(id: ScreenId, summary: ShopStatusSummary): MenuBadge | null {
  const badge = MENU_BADGES[id]?.(summary);
  return badge && badge.n > 0 ? badge : null;
}
