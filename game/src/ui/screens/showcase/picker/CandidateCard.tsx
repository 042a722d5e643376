import type { ReactElement } from 'react';
import { audio } from '../../../../audio/bus.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { goOnToMainAct } from '../../../input/focus.ts';
import { classNames } from '../../../kit/class-names.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { displayedRarity } from '../../../swords/rarity.ts';
import { SwordPicture } from '../../../swords/SwordPicture.tsx';
import { swordArt } from '../../../swords/sword-art.ts';
import type { PickerCandidate } from './picker-filter.ts';

function describe({ sword, name, title, price }: PickerCandidate): string {
  const facts = [
    `#${sword.SwordID}`,
    translate(sword.Category),
    `${translate('品質')} ${sword.Quality}`,
    formatGold(price),
  ];
  return `${title ? `${name} / ${title}` : name}\n${facts.join(' · ')}`;
}

export interface CandidateCardProps {
  candidate: PickerCandidate;
  selected: boolean;
  /** Here the player begins. */
  isFirst: boolean;
  onSelect: (id: SwordId) => void;
}

export function CandidateCard({ candidate, selected, isFirst, onSelect }: CandidateCardProps): ReactElement {
  const { sword, name, title, price, displayed, forSale } = candidate;
  const { SwordID, Quality, Category } = sword;
  return (
    <button
      type="button"
      data-first={isFirst || undefined}
      aria-pressed={selected}
      title={describe(candidate)}
      className={classNames('exhibition-candidate', selected && 'is-selected')}
      onClick={({ currentTarget, detail }) => {
        audio.se('se_ui_click');
        onSelect(SwordID);
        const isByKey = detail === 0;
        if (selected && isByKey) goOnToMainAct(currentTarget);
      }}
    >
      <SwordPicture art={swordArt(sword)} />
      <b>
        <RawText text={name} />
      </b>
      <span className="exhibition-candidate__facts soft">
        #{SwordID}
        {' · '}
        品質 {Quality}
      </span>
      <span className="num price">{formatGold(price)}</span>
      {title && <RawText text={` · ${title}`} />}{' '}
      <RarityBadge rarity={displayedRarity(sword)} size="sm" pips={false} />{' '}
      <span className="exhibition-candidate__kind">{Category}</span>{' '}
      {displayed && <span className="exhibition-candidate__state">展示中</span>}
      {!forSale && (
        <span className="soft">
          {' · '}
          非売品
        </span>
      )}
    </button>
  );
}
