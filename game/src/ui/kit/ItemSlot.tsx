import type { ReactElement, ReactNode } from 'react';
import { nodeStateIcon } from '../assets/crests.ts';
import { HUD_ICONS } from '../assets/icons.ts';
import type { RarityKey } from '../swords/rarity.ts';
import { classNames } from './class-names.ts';
import type { ButtonSize } from './PixelButton.tsx';
import { PixelImage } from './PixelImage.tsx';
import { pressProps } from './press.ts';
import './ItemSlot.css';

export interface ItemSlotProps {
  rarity?: RarityKey;
  /** Shown from two upwards. */
  count?: number;
  size?: ButtonSize;
  selected?: boolean;
  locked?: boolean;
  empty?: boolean;
  unappraised?: boolean;
  label?: ReactNode;
  glyph?: ReactNode;
  sub?: ReactNode;
  onClick?: () => void;
  title?: string;
}

function slotArt({ empty, glyph, unappraised }: ItemSlotProps): ReactNode {
  if (empty) return <PixelImage src={HUD_ICONS.markEmpty} className="slot-mark" />;
  if (glyph) return glyph;
  return unappraised ? <PixelImage src={HUD_ICONS.markUnappraised} className="slot-mark" /> : '⚔';
}

export function ItemSlot(props: ItemSlotProps): ReactElement {
  const { rarity = 'common', count = 1, size = 'md', selected, locked, label, sub, onClick, title } = props;
  return (
    <div
      title={title}
      className={classNames(
        'item-slot',
        `slot-${size}`,
        `rarity-${rarity}`,
        selected && 'is-selected',
        locked && 'is-locked',
        props.empty && 'is-empty',
        props.unappraised && 'is-unappraised',
        onClick && 'is-clickable',
      )}
      {...pressProps(onClick, selected)}
    >
      <span className="item-slot__art">{slotArt(props)}</span>
      {count > 1 && <span className="item-slot__count">×{count}</span>}
      {locked && <PixelImage src={nodeStateIcon('locked')} size={16} className="item-slot__lock" />}
      {sub && <span className="item-slot__sub">{sub}</span>}
      {label && <span className="item-slot__label">{label}</span>}
    </div>
  );
}
