/*
 * Lists the running forge jobs and the swords in stock that still wait for appraisal, or a hint
 * when there are neither. Cancelling a job is carried out here, while finishing one with a stone
 * and appraising are passed on to the parent. Which job has its stone dialog open is the parent's
 * state as well, read from offered and changed through onOffer.
 */
import type { ReactElement, ReactNode } from 'react';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { Panel } from '../../../kit/Panel.tsx';
import { SwordRow } from '../../../swords/SwordRow.tsx';
import { AppraiseButton } from '../../appraise/AppraisalDesk.tsx';
import { ForgeBench } from '../ForgeBench.tsx';
import { ForgeJobCard } from './ForgeJobCard.tsx';

export interface JobsBenchProps {
  /** The job for which a magic stone is offered. */
  offered: number | null;
  /**
   * Null means that no job's dialog is to be open.
   */
  onOffer: (jobId: number | null) => void;
  onFinish: (jobId: number) => void;
  /**
   * Without it the waiting swords are still listed, but their rows carry no appraise button.
   */
  onAppraise?: (id: SwordId) => void;
  pouch: ReactNode;
}

/** What lies in the fire, and what waits to be read. */
export function JobsBench({ offered, onOffer, onFinish, onAppraise, pouch }: JobsBenchProps): ReactElement {
  const { game, refresh, pushToast } = useGame();
  const { craft } = game;
  const jobs = useGameView(() => craft.getActiveForges());
  const waiting = useGameView(() =>
    craft.craftingSystem.getSwordsInStock().filter((sword) => !sword.Appraised),
  );

  const cancel = (jobId: number) => {
    // A refused cancellation ends here, so no sound or message claims a success and an open dialog
    // stays as it is.
    if (!craft.cancelForging(jobId, true)) return;
    // Closes the dialog only if it belongs to the cancelled job, since offered would otherwise go
    // on naming a job that has ended. With offered at 3, cancelling job 5 leaves the dialog of job
    // 3 open.
    if (offered === jobId) onOffer(null);
    audio.se('se_forge_cancel');
    pushToast('鍛冶を中止した（素材を一部返却）');
    refresh();
  };

  return (
    <ForgeBench
      pouch={pouch}
      detail={
        <>
          {jobs.length === 0 && waiting.length === 0 && (
            <EmptyHint>
              いま炉は空いている。「レシピから打つ」か「配合して掘り当てる」で火を入れよう。
            </EmptyHint>
          )}
          {jobs.length > 0 && (
            <Panel title="進行中の鍛冶">
              <div className="forge-jobs__list">
                {jobs.map((job) => (
                  <ForgeJobCard
                    key={job.JobID}
                    job={job}
                    isOffered={offered === job.JobID}
                    onOffer={onOffer}
                    onFinish={onFinish}
                    onCancel={cancel}
                  />
                ))}
              </div>
            </Panel>
          )}
          {waiting.length > 0 && (
            <Panel title="世界から戻った魔剣（鑑定待ち）">
              <div className="rows">
                {waiting.map((sword) => (
                  <SwordRow
                    key={sword.SwordID}
                    sword={sword}
                    right={onAppraise && <AppraiseButton onClick={() => onAppraise(sword.SwordID)} />}
                  />
                ))}
              </div>
            </Panel>
          )}
        </>
      }
    />
  );
}
