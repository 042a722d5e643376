/*
 * Lets the player pick older swords to be consumed by the new one, behind a heading that folds.
 * The picks and the fold both belong to the parent, and each press sends back a complete new list
 * without altering the old one. The heading counts the picks, or the swords on offer while nothing
 * is picked.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { translate } from '../../../../i18n/translate.ts';

export interface MeltChoiceProps {
  swordIds: readonly SwordId[];
  picks: readonly SwordId[];
  onPick: (picks: SwordId[]) => void;
  isOpen: boolean;
  onOpen: (isOpen: boolean) => void;
}

/** Old swords that go into the new one. */
export function MeltChoice({ swordIds, picks, onPick, isOpen, onOpen }: MeltChoiceProps): ReactElement {
  // Each id must name an existing sword, because the buttons take the result apart without a
  // check. RecipeBench meets this by passing ids that come from getReforgeableSwords.
  const swords = useGameView(
    ({ craft }) => swordIds.map((id) => craft.craftingSystem.getSword(id)!),
    [swordIds],
  );
  // Adds a sword that is not picked and removes one that is, keeping the order of picking: from 4
  // and 9, pressing 4 leaves 9, while pressing 6 gives 4, 9, 6.
  const toggle = (id: SwordId) => {
    audio.se('se_ui_click');
    onPick(picks.includes(id) ? picks.filter((pick) => pick !== id) : [...picks, id]);
  };
  return (
    <div className="forge-melt">
      <button
        type="button"
        className="forge-melt__fold"
        aria-expanded={isOpen}
        onClick={() => onOpen(!isOpen)}
      >
        <span className="forge-melt__caret">{isOpen ? '▾' : '▸'}</span>
        <b>継承の素材化（任意）</b>
        <span className="muted">
          {picks.length > 0
            ? translate('{n}振りを投入', { n: picks.length })
            : translate('在庫の魔剣 {n} 振りを素材にできる', { n: swords.length })}
        </span>
      </button>
      {isOpen && (
        <>
          <p>素材にした剣は消費される。継承技能を優先し、継承技能があれば製法固有の技能より先に付く。</p>
          <div className="segments">
            {swords.map(({ SwordID, SwordName, InheritanceCount }) => (
              <button
                key={SwordID}
                type="button"
                className="chip"
                aria-pressed={picks.includes(SwordID)}
                onClick={() => toggle(SwordID)}
              >
                {picks.includes(SwordID) && '✓ '}
                {SwordName}
                {InheritanceCount > 0 && translate('（継承{n}）', { n: InheritanceCount })}
              </button>
            ))}
          </div>
        </>
      )}
    </div>
  );
}
