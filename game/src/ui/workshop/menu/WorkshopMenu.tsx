import type { ReactElement } from 'react';
import { useMenuLocks, useShopStatus } from '../../../app/use-game.ts';
import { MENU_ORDER, screenLabel } from '../../../guide/screen-catalogue.ts';
import { menuIcon, nodeStateIcon } from '../../assets/index.ts';
import { classNames } from '../../kit/class-names.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import type { OverlayId } from '../../screens/overlay-ids.ts';
import { menuBadge } from './menu-badges.ts';
import type { Descriptions } from './use-description.ts';
import './WorkshopMenu.css';

export interface WorkshopMenuProps {
  descriptions: Descriptions;
  onOpen: (id: OverlayId) => void;
}

export function WorkshopMenu({ descriptions, onOpen }: WorkshopMenuProps): ReactElement {
  const locks = useMenuLocks();
  const summary = useShopStatus();
  return (
    <div className="shop__entries">
      {MENU_ORDER.map((id) => {
        const lock = locks[id];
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
            <PixelImage src={menuIcon(id)} className="menu-btn__icon" />
            <span>{screenLabel(id)}</span>
            {lock?.locked && (
              <PixelImage src={nodeStateIcon('locked')} size={16} className="menu-btn__lock" />
            )}
            {badge && <i className={`badge-pip is-${badge.kind}`}>{badge.n}</i>}
          </button>
        );
      })}
    </div>
  );
}
