import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { ChipFilter } from '../../kit/ChipFilter.tsx';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { GrowingList } from '../../kit/GrowingList.tsx';
import {
  OWNER_FILTERS,
  OWNER_SORTS,
  OWNER_STATUS_BADGES,
  type OwnerFilter,
  type OwnerSort,
} from './ledger-labels.ts';
import { type ExchangeOffer, OwnerRow } from './OwnerRow.tsx';
import { countByStatus, listOwners } from './owner-list.ts';

/** Talking somebody into a swap takes a trained eye. */
const EXCHANGE_EYE_LEVEL = 4;

function readExchangeSwords({ craft }: GameSession): ExchangeOffer['candidates'] {
  return craft
    .getSaleableItems()
    .map((id) => craft.craftingSystem.getSword(id))
    .filter((sword) => sword !== null)
    .filter(({ Appraised, Status }) => Appraised && Status === 'InStock')
    .map(({ SwordID, SwordName, Quality }) => ({ id: SwordID, name: SwordName, quality: Quality }));
}

/** Outlives a look at another tab. */
export interface OwnersView {
  filter: OwnerFilter;
  sort: OwnerSort;
  /** What is offered in exchange; the first sword until the smith has chosen. */
  chosen?: SwordId | null;
}
export const FIRST_OWNERS_VIEW: OwnersView = { filter: 'all', sort: 'recent' };

interface OwnersTabProps {
  view: OwnersView;
  onView: (view: OwnersView) => void;
}

export function OwnersTab({ view, onView }: OwnersTabProps): ReactElement {
  const { owners, candidates, eyeLevel } = useGameView((game) => ({
    owners: game.craft.getAllOwners(),
    candidates: readExchangeSwords(game),
    eyeLevel: game.craft.getAppraisalEyeLevel(),
  }));
  const { filter, sort } = view;
  const chosen = view.chosen === undefined ? (candidates[0]?.id ?? null) : view.chosen;
  const choose = (id: SwordId | null) => onView({ ...view, chosen: id });
  if (owners.length === 0) {
    return <EmptyHint>まだ誰にも売っていない。カウンターで魔剣を売ると観察が始まる。</EmptyHint>;
  }

  const counts = countByStatus(owners);
  const shown = listOwners(owners, filter, sort);
  const offer = eyeLevel >= EXCHANGE_EYE_LEVEL && candidates.length > 0 && { candidates, chosen, choose };
  return (
    <div className="ledger">
      <p className="ledger__summary">
        <span>{`託した剣 ${owners.length} 振り`}</span>
        {OWNER_FILTERS.map(
          ({ id, label }) =>
            id !== 'all' && (
              <span key={id} className={OWNER_STATUS_BADGES[id].tone}>
                {label} {counts[id] ?? 0}
              </span>
            ),
        )}
      </p>
      <div className="ledger__tools">
        <ChipFilter
          label="絞り込み"
          options={OWNER_FILTERS.map(({ id, label }) => ({
            id,
            label: id === 'all' ? label : <FilterLabel label={label} count={counts[id] ?? 0} />,
          }))}
          value={filter}
          onChange={(id) => onView({ ...view, filter: id })}
        />
        <ChipFilter
          label="並べ替え"
          options={OWNER_SORTS}
          value={sort}
          onChange={(id) => onView({ ...view, sort: id })}
        />
      </div>
      {shown.length === 0 && <EmptyHint>この絞り込みに当てはまる者はいない。</EmptyHint>}
      <GrowingList key={`${filter} ${sort}`} items={shown} screenful={8} step={12} className="ledger-cards">
        {(owner) => <OwnerRow key={owner.RecordID} owner={owner} offer={offer || undefined} />}
      </GrowingList>
    </div>
  );
}

const FilterLabel = ({ label, count }: { label: string; count: number }) => (
  <>
    {label} {count}
  </>
);
