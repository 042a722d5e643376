/*
 * Draws one sword of the exhibition picker as a toggle button with picture, name, facts, rarity,
 * price and state labels. It keeps no state of its own: the parent says whether the card is
 * selected, and a click only reports the sword's id back through onSelect. The same candidate
 * feeds both the visible text and the tooltip.
 */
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

/**
 * Gives two lines: the name, followed by the title if there is one, then the facts joined by dots.
 * The line break only works because the text goes into a title attribute.
 */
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
  const { sword, name, title, price, displayed, forSale, reserved } = candidate;
  const { SwordID, Quality, Category } = sword;
  // Each entry is its label or false, and the filter drops the false ones. A displayed sword that
  // is not for sale gives 展示中 and 非売品; a plain one gives an empty list, and then no state is
  // drawn.
  const states = [displayed && '展示中', reserved && '取り置き', !forSale && '非売品'].filter(
    (state) => state !== false,
  );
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
        // Browsers report detail 0 for a click made with the keyboard and count from 1 for the
        // mouse. `selected` is still the value from before this click, so the first key press
        // selects the card and only a second one goes on.
        const isByKey = detail === 0;
        if (selected && isByKey) goOnToMainAct(currentTarget);
      }}
    >
      <SwordPicture art={swordArt(sword)} />
      <span className="exhibition-candidate__text">
        <b>
          <RawText text={title ? `${name} — ${title}` : name} />
        </b>
        <span className="soft">
          #{SwordID}
          {' · '}
          品質 {Quality}
          {' · '}
          {Category}
        </span>
        <span className="exhibition-candidate__line">
          <RarityBadge rarity={displayedRarity(sword)} size="sm" pips={false} />
          <span className="num price">{formatGold(price)}</span>
          {states.length > 0 && (
            <span className="exhibition-candidate__state">
              <RawText text={states.map((state) => translate(state)).join(' · ')} />
            </span>
          )}
        </span>
      </span>
    </button>
  );
}
