import { type ReactElement, useState } from 'react';
import { useGame } from '../../../../app/use-game.ts';
import { isTransport, isWishCase } from '../../../../core/lives/cases/book/case-records.ts';
import type { VisibleCase } from '../../../../core/lives/cases/book/continuing-cases.ts';
import { formatTurnDate } from '../../../../core/rules/date-text.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { CaseText } from '../../parts/CaseText.tsx';
import { CaseFacts } from './CaseFacts.tsx';
import { CaseLetter } from './CaseLetter.tsx';
import { CaseResult } from './CaseResult.tsx';
import type { CaseAction, CaseSectionProps } from './case-action.ts';
import { NOT_AGREED } from './case-labels.ts';
import { isClosed } from './case-list.ts';
import { InvestigationPlan } from './InvestigationPlan.tsx';
import { TransportPlan } from './TransportPlan.tsx';
import { WishOrders } from './WishOrders.tsx';

/** One matter from its first letter to the last account. */
export function ContinuingCaseDetail({ record }: { record: VisibleCase }): ReactElement {
  const { game, refresh } = useGame();
  const [isRefused, setRefused] = useState(false);
  const act: CaseAction = (operation) => {
    setRefused(!operation(game));
    refresh();
  };
  const { id, stage, entries, tracked, inherited } = record;
  const report = entries.at(-1);
  const hasReport = stage === 'decision' || (stage === 'offered' && inherited);
  return (
    <Panel variant="parch" className="case-detail">
      <header className="case-detail__head">
        <h3 className="case-detail__title">
          <CaseText text={record.title} />
        </h3>
        <button
          type="button"
          aria-pressed={tracked}
          className="chip"
          onClick={() => act(() => game.trackContinuingCase(id))}
        >
          <CaseText text={tracked ? '追跡を外す' : '追跡する'} />
        </button>
      </header>
      <CaseLetter record={record} />
      {stage !== 'offered' && <CaseFacts record={record} />}
      {hasReport && report && (
        <p className="note">
          <b>
            <CaseText text="今回届いた報告" />
          </b>
          <br />
          <CaseText text={report.text} values={report.vars} />
        </p>
      )}
      {stage === 'offered' && (
        <>
          <p>
            <CaseText text="受諾で準備を始める。同時に進められる相談は二件。読むだけでは期限も支払いも始まらない。" />
          </p>
          <div data-answers className="case-choice">
            <PixelButton onClick={() => act(() => game.acceptContinuingCase(id))}>
              <CaseText text="この相談を引き受ける" />
            </PixelButton>
          </div>
        </>
      )}
      {(stage === 'preparing' || stage === 'decision') && <CasePlan record={record} act={act} />}
      {stage === 'travelling' && (
        <p>
          <CaseText text="依頼は進行中。通常の営業を続け、報告の予定を待つ。既存の持ち主の運命も進む。" />
        </p>
      )}
      {stage === 'result' && <CaseResult record={record} act={act} />}
      {isRefused && (
        <p role="status" className="warn">
          <CaseText text={NOT_AGREED} />
        </p>
      )}
      <CaseLog record={record} />
      {!isClosed(record) && stage !== 'travelling' && stage !== 'result' && (
        <details>
          <summary>
            <CaseText text="この相談から離れる" />
          </summary>
          <p className="soft">
            <CaseText text="成立済みの売買と支払いは戻らない。通常の注文や取り置きは、それぞれの帳面で管理する。" />
          </p>
          <PixelButton
            once
            variant="danger"
            size="sm"
            onClick={() => act(() => game.cancelContinuingCase(id))}
          >
            <CaseText text={stage === 'offered' ? '相談を断る' : '相談を取りやめる'} />
          </PixelButton>
        </details>
      )}
    </Panel>
  );
}

function CasePlan({ record, act }: CaseSectionProps): ReactElement {
  if (isTransport(record)) return <TransportPlan record={record} act={act} />;
  if (isWishCase(record)) return <WishOrders record={record} act={act} />;
  return <InvestigationPlan record={record} act={act} />;
}

function CaseLog({ record: { entries } }: { record: VisibleCase }): ReactElement {
  return (
    <details>
      <summary>
        <span>
          <CaseText text="決めたことと、届いた報告" />
          {` (${entries.length})`}
        </span>
      </summary>
      <ol className="case-log">
        {entries.map(({ day, text, vars }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries are only ever added at the end
          <li key={index}>
            <span className="soft">
              <RawText text={formatTurnDate(day)} />
            </span>
            <br />
            <CaseText text={text} values={vars} />
          </li>
        ))}
      </ol>
    </details>
  );
}
