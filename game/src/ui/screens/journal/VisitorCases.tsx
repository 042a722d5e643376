import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
import { classNames } from '../../kit/class-names.ts';
import { useNavigation } from '../../window/navigation-context.ts';
import { CaseText } from '../parts/CaseText.tsx';
import { CASE_STAGE_LABELS } from './cases/case-labels.ts';
import { isClosed } from './cases/case-list.ts';
import './cases/cases.css';

/** What the shop has under way with somebody at the counter. */
export function VisitorCases({ customerId }: { customerId: CustomerId }): ReactElement | null {
  const cases = useGameView(
    (game) => game.getContinuingCases(customerId).filter((record) => !isClosed(record)),
    [customerId],
  );
  const navigate = useNavigation();
  if (cases.length === 0) return null;
  return (
    <div className="visitor-cases">
      <b>
        <CaseText text="続いている相談" />
      </b>
      {cases.map(({ id, title, stage }) => (
        <button
          key={id}
          type="button"
          className={classNames('row case-row', navigate && 'is-clickable')}
          disabled={!navigate}
          onClick={() => navigate?.('records', { tab: 'stories', caseId: `${id}` })}
        >
          <b>
            <CaseText text={title} />
          </b>
          <span className="soft">
            <CaseText text={CASE_STAGE_LABELS[stage]} />
            {navigate && <span aria-hidden="true">{' →'}</span>}
          </span>
        </button>
      ))}
    </div>
  );
}
