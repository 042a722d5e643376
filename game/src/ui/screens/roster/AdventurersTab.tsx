import { type ReactElement, useMemo } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { AdventurerId } from '../../../core/rules/ids.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { Card } from '../../kit/Card.tsx';
import { ChoiceList } from '../../kit/ChoiceList.tsx';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { GrowingList } from '../../kit/GrowingList.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { bracketed } from '../parts/texts.ts';
import {
  ADVENTURER_SORTS,
  type AdventurerEntry,
  type AdventurerView,
  readAdventurers,
  selectAdventurers,
} from './adventurer-list.ts';
import { AdventurerFace } from './Portraits.tsx';
import { ROSTER_RANK_LABELS } from './roster-labels.ts';

export interface AdventurersTabProps {
  /** Outlives a look at another tab. */
  view: AdventurerView;
  onView: (view: AdventurerView) => void;
  faction: string;
  /** Chooses the faction. */
  factionChoice: ReactElement;
  onProgress: (adventurerId: AdventurerId) => void;
}

export function AdventurersTab(props: AdventurersTabProps): ReactElement {
  const { view, onView, faction, factionChoice, onProgress } = props;
  const { search, sort, novicesOnly } = view;
  const entries = useGameView(readAdventurers);
  const shown = useMemo(() => selectAdventurers(entries, { ...view, faction }), [entries, view, faction]);
  return (
    <>
      <div className="roster-filters">
        <input
          type="search"
          className="px-input"
          placeholder="名前・二つ名・所属で検索"
          aria-label="名前・二つ名・所属で検索"
          value={search}
          onChange={(event) => onView({ ...view, search: event.target.value })}
        />
        <ChoiceList
          label="並び"
          options={ADVENTURER_SORTS}
          value={sort}
          onChange={(id) => onView({ ...view, sort: id })}
        />
        {factionChoice}
        <label className="check">
          <input
            type="checkbox"
            checked={novicesOnly}
            onChange={(event) => onView({ ...view, novicesOnly: event.target.checked })}
          />
          新人のみ
        </label>
      </div>
      {shown.length === 0 && <EmptyHint>該当する冒険者がいない。</EmptyHint>}
      <GrowingList
        key={`${sort} ${faction} ${search} ${novicesOnly}`}
        items={shown}
        screenful={6}
        step={12}
        className="roster-cards"
      >
        {(entry) => (
          <AdventurerCard key={entry.adventurer.AdventurerID} entry={entry} onProgress={onProgress} />
        )}
      </GrowingList>
    </>
  );
}

interface AdventurerCardProps {
  entry: AdventurerEntry;
  onProgress: AdventurersTabProps['onProgress'];
}

function AdventurerCard({ entry, onProgress }: AdventurerCardProps): ReactElement {
  const { adventurer, grade, power, wantsSword } = entry;
  const {
    AdventurerID,
    Name,
    Nickname,
    Generation = 1,
    Rank,
    Affiliation,
    Bio,
    EquippedSwordID,
  } = adventurer;
  return (
    <Card className="roster-card">
      <AdventurerFace adventurer={adventurer} />
      <div className="roster-card__text">
        <header className="roster-card__head">
          <b className="roster-card__grade" title={`グレード${grade}（実戦総合力 ${power}）`}>
            {grade}
          </b>
          <b>{Name}</b>
          <span className="soft">{ROSTER_RANK_LABELS[Rank]}</span>
          {EquippedSwordID > 0 && <span className="tag tag--magic">魔剣装備中</span>}
          {wantsSword && <span className="tag tag--warn">剣を求めている</span>}
        </header>
        <p className="soft">
          {Nickname && (
            <>
              {'「'}
              {Nickname}
              {'」'}
            </>
          )}
          {Generation > 1 && ` ${Generation}代目`}
          {(Nickname || Generation > 1) && ' ・ '}
          {Affiliation || '無所属'}
        </p>
        <AdventurerFacts entry={entry} />
        {Bio && <p>{Bio}</p>}
        <footer className="roster-card__foot">
          <PixelButton variant="wood" size="sm" onClick={() => onProgress(AdventurerID)}>
            成長と所持金を見る
          </PixelButton>
        </footer>
      </div>
    </Card>
  );
}

function AdventurerFacts({ entry }: { entry: AdventurerEntry }): ReactElement {
  const { adventurer, power, swordPower, lifeLeft, lifeStage, affinity, affinityLabel } = entry;
  const { Level, Fame = 0, Strength, Luck, Endurance, TotalQuestsCompleted, TotalQuestsFailed } = adventurer;
  return (
    <dl className="roster-facts">
      <div>
        <dt>Lv.</dt>
        <dd>{Level}</dd>
      </div>
      <div>
        <dt>名声</dt>
        <dd>{Fame}</dd>
      </div>
      <div title={swordPower > 0 ? '品質・剣格・素材格・スキルを合わせた魔剣実効力' : undefined}>
        <dt>総合力</dt>
        <dd>
          {power}
          {swordPower > 0 && `＋剣${swordPower}`}
        </dd>
      </div>
      <div>
        <dt>評価</dt>
        <dd>
          {affinityLabel}
          <RawText text={bracketed(affinity)} />
        </dd>
      </div>
      <div>
        <dt>余命</dt>
        <dd>
          {lifeStage}
          {lifeLeft !== null && ` 約${formatSpan(lifeLeft)}`}
        </dd>
      </div>
      <div>
        <dt>討伐</dt>
        <dd>{`${TotalQuestsCompleted}／${TotalQuestsFailed} 失敗`}</dd>
      </div>
      <div className="soft">{`力 ${Strength}・運 ${Luck}・耐 ${Endurance}`}</div>
    </dl>
  );
}
