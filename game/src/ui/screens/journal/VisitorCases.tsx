import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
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
          className="row is-clickable case-row"
          onClick={() => navigate?.('records', { tab: 'stories', caseId: `${id}` })}
        >
          <b>
            <CaseText text={title} />
          </b>
          <span className="soft">
            <CaseText text={CASE_STAGE_LABELS[stage]} />
            <span aria-hidden="true">{' →'}</span>
          </span>
        </button>
      ))}
    </div>
  );
}
