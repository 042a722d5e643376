/*
 * Draws one running forge job as a card with its name, remaining time, progress, slips and the
 * buttons that act on it. It keeps no state: whether the magic stone dialog is open comes in as
 * isOffered, and presses go out through the callbacks with the job's id. The dialog is drawn
 * inside the same article, and it uses the article's data-magic-stone-job attribute and the
 * button's magic-stone-trigger class to find its way back to that button, so these must stay in
 * step with MagicStoneConfirmation.
 */
import type { ReactElement } from 'react';
import { useGame } from '../../../../app/use-game.ts';
import { formatSpan } from '../../../../core/rules/date-text.ts';
import type { ForgeView } from '../../../../core/workshop/records.ts';
import { isFeatureOpen } from '../../../../guide/features.ts';
import { translate } from '../../../../i18n/translate.ts';
import { SPRITES } from '../../../assets/index.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { PixelLoop } from '../../../sprites/PixelLoop.tsx';
import { withPlusSign } from '../../parts/texts.ts';
import { namelessBlade } from './job-texts.ts';
import { confirmationId, MagicStoneConfirmation } from './MagicStoneConfirmation.tsx';

export interface ForgeJobCardProps {
  job: ForgeView;
  isOffered: boolean;
  /**
   * Opens the stone dialog of the given job; null closes it. The parent holds a single id, so
   * opening one card's dialog closes that of another.
   */
  onOffer: (jobId: number | null) => void;
  onFinish: (jobId: number) => void;
  onCancel: (jobId: number) => void;
}

const slipText = (count: number): string => translate('手が滑った {n} 回', { n: count });

export function ForgeJobCard({
  job,
  isOffered,
  onOffer,
  onFinish,
  onCancel,
}: ForgeJobCardProps): ReactElement {
  const { game } = useGame();
  const { JobID, SwordName, Category, Revealed, RemainingDays, TendBonus, Effort, Mishaps } = job;
  // Progress is read as a fraction, so 0.456 becomes 46. The same whole number feeds the ARIA
  // value and the width of the bar, which keeps what is read aloud and what is drawn in agreement.
  const percent = Math.round(job.Progress * 100);
  // Serves the tooltip and the label of the progress bar. Both would give the sword away before it
  // is revealed if they took SwordName directly.
  const name = Revealed ? SwordName : namelessBlade(Category);
  return (
    <article className="forge-job" data-magic-stone-job={JobID}>
      <PixelLoop animation={SPRITES.fx.forgeFire} className="forge-job__fire" />
      <div className="forge-job__about">
        <p data-first className="forge-job__head">
          <b title={name}>{Revealed ? SwordName : `？？？（${translate(Category)}）`}</b>
          {TendBonus !== 0 && (
            <span className={TendBonus > 0 ? 'good' : 'bad'}> 研ぎ {withPlusSign(TendBonus)}</span>
          )}
          <span className="forge-job__left">
            {translate('あと {span}', { span: formatSpan(RemainingDays) })}
          </span>
        </p>
        <div
          role="progressbar"
          aria-valuenow={percent}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-label={name}
          className="forge-job__bar"
        >
          <i style={{ width: `${percent}%` }} />
        </div>
        <div className="forge-job__foot">
          <span className="muted">{Effort === 'allout' ? '渾身で打っている' : '常の手で打っている'}</span>
          {Mishaps > 0 && <span className="bad">{slipText(Mishaps)}</span>}
          <span className="forge-job__acts">
            {isFeatureOpen(game, 'magicStone') && (
              <PixelButton
                variant="magic"
                size="sm"
                className="magic-stone-trigger"
                disabled={game.craft.getMagicStoneCount() === 0}
                aria-expanded={isOffered}
                aria-controls={confirmationId(JobID)}
                onClick={() => onOffer(isOffered ? null : JobID)}
              >
                魔石で仕上げる
              </PixelButton>
            )}
            <PixelButton once variant="danger" size="sm" onClick={() => onCancel(JobID)}>
              中止
            </PixelButton>
          </span>
        </div>
        {isOffered && (
          <MagicStoneConfirmation job={job} onClose={() => onOffer(null)} onFinish={() => onFinish(JobID)} />
        )}
      </div>
    </article>
  );
}
