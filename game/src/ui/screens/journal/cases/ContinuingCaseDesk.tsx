import { type ReactElement, useEffect, useState } from 'react';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import { classNames } from '../../../kit/class-names.ts';
import { GrowingList } from '../../../kit/GrowingList.tsx';
import { pressProps } from '../../../kit/press.ts';
import { CaseText } from '../../parts/CaseText.tsx';
import { caseText } from '../../parts/case-text.ts';
import { ContinuingCaseDetail } from './ContinuingCaseDetail.tsx';
import { CASE_STAGE_LABELS, casePersonName } from './case-labels.ts';
import { isClosed, listCases } from './case-list.ts';
import './cases.css';

/** The letters of people who ask the shop for more than a sword, and the answers to them. */
export function ContinuingCaseDesk({ initialCaseId }: { initialCaseId?: number }): ReactElement {
  const { game, refresh } = useGame();
  const cases = useGameView((current) => current.getContinuingCases());
  const isFinished = (id: number | undefined) => cases.some((record) => record.id === id && isClosed(record));
  const [selectedId, select] = useState(initialCaseId);
  const [showsAll, setShowsAll] = useState(isFinished(initialCaseId));
  const [askedId, setAskedId] = useState(initialCaseId);
  if (askedId !== initialCaseId) {
    setAskedId(initialCaseId);
    select(initialCaseId);
    setShowsAll(isFinished(initialCaseId));
  }
  const listed = listCases(cases, showsAll);
  const shown = listed.find(({ id }) => id === selectedId) ?? listed[0];
  const unreadId = shown?.unread ? shown.id : undefined;
  useEffect(() => {
    if (unreadId === undefined) return;
    game.readContinuingCase(unreadId);
    refresh();
  }, [unreadId, game, refresh]);

  return (
    <section aria-label={caseText('連続相談')} className="case-desk">
      <header className="case-desk__head">
        <h3 className="journal__heading">
          <CaseText text="連続相談" />
        </h3>
        <button
          type="button"
          aria-pressed={showsAll}
          className={classNames('chip', showsAll && 'is-active')}
          onClick={() => setShowsAll(!showsAll)}
        >
          <CaseText text={showsAll ? '進行中へ戻る' : '終えた相談も読む'} />
        </button>
      </header>
      {shown ? (
        <div className="case-desk__open">
          <nav data-detailed aria-label={caseText('相談を選ぶ')}>
            <GrowingList key={`${showsAll}`} items={listed} className="case-list">
              {(record) => (
                <button
                  key={record.id}
                  type="button"
                  className={classNames('row', 'is-clickable', 'case-row', record === shown && 'is-selected')}
                  {...pressProps(() => select(record.id), record === shown)}
                >
                  <span className="soft">
                    {record.tracked && '◆ '}
                    <CaseText text={CASE_STAGE_LABELS[record.stage]} />
                    {record.unread && ' •'}
                  </span>
                  <b>
                    <CaseText text={record.title} />
                  </b>
                  <span>
                    <CaseText
                      text={record.people.map((id) => casePersonName(game, record, id)).join(' · ')}
                    />
                  </span>
                </button>
              )}
            </GrowingList>
          </nav>
          <ContinuingCaseDetail key={shown.id} record={shown} />
        </div>
      ) : (
        <p className="soft">
          <CaseText text="面識のある人、実際の在庫、託した剣の行く末から相談が届く。通常の営業を続けてよい。" />
        </p>
      )}
    </section>
  );
}
