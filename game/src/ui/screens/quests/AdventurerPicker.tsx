import { memo, type ReactElement, useMemo, useState } from 'react';
import { audio } from '../../../audio/bus.ts';
import type { AdventurerId } from '../../../core/rules/ids.ts';
import { getLocale } from '../../../i18n/locale.ts';
import { ChipFilter } from '../../kit/ChipFilter.tsx';
import { classNames } from '../../kit/class-names.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { GrowingList } from '../../kit/GrowingList.tsx';
import { pressProps } from '../../kit/press.ts';
import { AdventurerFace } from '../roster/Portraits.tsx';
import { type AdventurerPickEntry, activityText, groupByRelation } from './adventurer-entries.ts';
import { ADVENTURER_RANK_LABELS, ADVENTURER_RELATION_LABELS } from './adventurer-relation.ts';
import { TOO_LITTLE_TRUST } from './request-terms.ts';

export interface AdventurerPickerProps {
  entries: readonly AdventurerPickEntry[];
  selectedId: AdventurerId | null;
  onSelect: (id: AdventurerId) => void;
}

export function AdventurerPicker({ entries, selectedId, onSelect }: AdventurerPickerProps): ReactElement {
  const groups = useMemo(() => groupByRelation(entries), [entries]);
  const [chosenGroup, setGroup] = useState(
    () => entries.find(({ adventurer }) => adventurer.AdventurerID === selectedId)?.relation ?? 'known',
  );
  // The last one of a group may have left it.
  const [firstGroup] = groups.keys();
  const open = groups.has(chosenGroup) ? chosenGroup : firstGroup;
  if (!open) return <EmptyHint>冒険者がいない</EmptyHint>;
  return (
    <>
      {groups.size > 1 && (
        <ChipFilter
          label="誰に頼む？"
          options={Array.from(groups, ([id, members]) => ({
            id,
            label: (
              <>
                <span>{ADVENTURER_RELATION_LABELS[id]}</span>
                <b className="num">{members.length}</b>
              </>
            ),
          }))}
          value={open}
          onChange={setGroup}
        />
      )}
      <GrowingList key={open} items={groups.get(open)!} step={20} className="rows scroll matreq-people">
        {(entry) => {
          const { AdventurerID: id } = entry.adventurer;
          return (
            <AdventurerPickRow
              key={id}
              entry={entry}
              locale={getLocale()}
              selected={id === selectedId}
              onSelect={onSelect}
            />
          );
        }}
      </GrowingList>
    </>
  );
}

interface AdventurerPickRowProps {
  entry: AdventurerPickEntry;
  /** Another language draws the row anew. */
  locale: string;
  selected: boolean;
  onSelect: (id: AdventurerId) => void;
}

/** Remembered, because a press changes only two of them. */
const AdventurerPickRow = memo(function AdventurerPickRow({
  entry,
  selected,
  onSelect,
}: AdventurerPickRowProps): ReactElement {
  const { adventurer, reachable, condition, activity } = entry;
  const { AdventurerID, Name, Nickname, Level, Rank, EquippedSwordID } = adventurer;
  const choose = () => {
    audio.se('se_ui_click');
    onSelect(AdventurerID);
  };
  return (
    <div
      data-first={selected || undefined}
      className={classNames('row is-clickable', selected && 'is-selected', !reachable && 'is-dim')}
      title={Nickname ? `${Name}「${Nickname}」` : undefined}
      {...pressProps(choose, selected)}
    >
      <AdventurerFace adventurer={adventurer} size={40} />
      <div className="row__main">
        <span className="matreq-person__name">
          <span className="row__name">{Name}</span>
          <span className="soft">
            {`Lv.${Level}・`}
            {ADVENTURER_RANK_LABELS[Rank]}
          </span>
          {EquippedSwordID > 0 && <span className="tag tag--magic">⚔</span>}
        </span>
        {reachable ? (
          <span className="matreq-person__note">
            <span className={conditionTone(condition)}>{`調子 ${condition}`}</span>
            <span className="soft">{activityText(activity)}</span>
          </span>
        ) : (
          <span className="soft">{TOO_LITTLE_TRUST}</span>
        )}
      </div>
    </div>
  );
});

const conditionTone = (condition: number): string =>
  condition >= 60 ? 'ok' : condition >= 35 ? 'warn' : 'bad';
