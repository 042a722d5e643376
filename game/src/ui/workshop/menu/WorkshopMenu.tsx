import type { ReactElement } from 'react';
import { useShopStatus } from '../../../app/use-game.ts';
import { MENU_ORDER, type ScreenId, screenLabel } from '../../../guide/screen-catalogue.ts';
import { MENU_ICONS, nodeStateIcon } from '../../assets/index.ts';
import { classNames } from '../../kit/class-names.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import type { OverlayId } from '../routing/overlay-ids.ts';
import { useScreenLocks } from '../routing/screen-locks.ts';
import { menuBadge } from './menu-badges.ts';
import type { Descriptions } from './use-description.ts';
import './WorkshopMenu.css';

const MENUS = MENU_ORDER as readonly (OverlayId & keyof typeof MENU_ICONS)[];

export interface WorkshopMenuProps {
  descriptions: Descriptions;
  onOpen: (id: OverlayId) => void;
}

export function WorkshopMenu({ descriptions, onOpen }: WorkshopMenuProps): ReactElement {
  const locks = useScreenLocks();
  const summary = useShopStatus();
  return (
    <div className="shop__entries">
      {MENUS.map((id) => {
        const lock = locks[id as ScreenId];
        const badge = lock ? null : menuBadge(id, summary);
        return (
          <button
            key={id}
            type="button"
            data-coach={id}
            aria-disabled={lock?.locked}
            className={classNames(
              'menu-btn',
              lock?.locked && 'is-locked',
              lock && !lock.locked && 'is-idle',
              lock?.intro && 'is-intro',
            )}
            onClick={() => onOpen(id)}
            {...descriptions.bind({ place: id })}
          >
            <PixelImage src={MENU_ICONS[id]} className="menu-btn__icon" />
            <span>{screenLabel(id)}</span>
            {lock?.locked && <PixelImage src={nodeStateIcon('locked')} size={16} />}
            {badge && <i className={`badge-pip is-${badge.kind}`}>{badge.n}</i>}
          </button>
        );
      })}
    </div>
  );
}
