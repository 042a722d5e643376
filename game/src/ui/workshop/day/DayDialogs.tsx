import type { ReactElement } from 'react';
import { MAX_SKIP_TURNS } from '../../screens/settings/time-skip-tables.ts';
import { MorningReport } from '../news/MorningReport.tsx';
import { DayCloseSummary } from './DayCloseSummary.tsx';
import { TimeSkipPlanDialog } from './TimeSkipPlanDialog.tsx';
import { TimeSkipResultDialog } from './TimeSkipResultDialog.tsx';
import type { DayFlow } from './use-day-flow.ts';

/** The result of a skip lies over the news of its last morning. */
export function DayDialogs({ day }: { day: DayFlow }): ReactElement {
  const { morning, summary, isPlanningSkip, skipResult, closeDialog, skipTime } = day;
  return (
    <>
      {morning && (
        <MorningReport
          day={morning.day}
          news={morning.news.items}
          outlook={morning.news.outlook}
          onClose={() => closeDialog('morning')}
        />
      )}
      {summary && <DayCloseSummary summary={summary} onClose={() => closeDialog('summary')} />}
      {isPlanningSkip && (
        <TimeSkipPlanDialog maxTurns={MAX_SKIP_TURNS} onSkip={skipTime} onClose={() => closeDialog('plan')} />
      )}
      {skipResult && <TimeSkipResultDialog result={skipResult} onClose={() => closeDialog('result')} />}
    </>
  );
}
