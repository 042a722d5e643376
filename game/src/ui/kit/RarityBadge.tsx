import type { ReactElement } from 'react';
import type { RarityKey } from '../swords/rarity.ts';
import { RARITY_KANJI, RARITY_PIPS } from './rarity.ts';
import './RarityBadge.css';

export interface RarityBadgeProps {
  rarity?: RarityKey;
  pips?: boolean;
  size?: 'sm' | 'md';
}

export function RarityBadge({ rarity = 'common', pips = true, size = 'md' }: RarityBadgeProps): ReactElement {
  return (
    <span className={`rarity-badge rarity-${rarity} rb-${size}`}>
      <span className="rarity-badge__kanji">{RARITY_KANJI[rarity]}</span>
      {pips &&
        [1, 2, 3, 4, 5].map((pip) => (
          <i key={pip} className={pip <= RARITY_PIPS[rarity] ? 'pip is-on' : 'pip'} />
        ))}
    </span>
  );
}
