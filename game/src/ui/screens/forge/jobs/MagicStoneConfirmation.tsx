/*
 * Asks once more before a magic stone is spent on a job, naming the time that is skipped and the
 * stones that will remain. Focus enters the box when it appears and goes back to the card's button
 * when the player leaves by button or Escape. Confirming calls onFinish alone, so closing the box
 * after that is up to the caller.
 */
import { type ReactElement, useEffect, useRef } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { formatSpan } from '../../../../core/rules/date-text.ts';
import type { ForgeView } from '../../../../core/workshop/records.ts';
import { translate } from '../../../../i18n/translate.ts';
import { HUD_ICONS } from '../../../assets/index.ts';
import { useEscapeClose } from '../../../kit/escape-stack.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { PixelImage } from '../../../kit/PixelImage.tsx';
import { namelessBlade } from './job-texts.ts';

export interface MagicStoneConfirmationProps {
  job: ForgeView;
  onClose: () => void;
  onFinish: () => void;
}

/**
 * The card's aria-controls and the id of the box both come from here and so match; job 7 gives
 * magic-stone-confirm-7.
 */
export const confirmationId = (jobId: number): string => `magic-stone-confirm-${jobId}`;

/** Stones are rare: the last word before one is spent. */
export function MagicStoneConfirmation({
  job,
  onClose,
  onFinish,
}: MagicStoneConfirmationProps): ReactElement {
  const { JobID, Revealed, SwordName, Category, RemainingDays } = job;
  const stones = useGameView(({ craft }) => craft.getMagicStoneCount());
  const box = useRef<HTMLDivElement>(null);
  // Runs once, after the box has appeared. The first button in it is the one that leaves, so
  // pressing Enter straight away spends no stone.
  useEffect(() => box.current?.querySelector('button')?.focus(), []);

  const leave = () => {
    // The button lies outside this box, and several cards may each have one, so the job id picks
    // the right card.
    const selector = `[data-magic-stone-job="${JobID}"] .magic-stone-trigger`;
    // Focus moves before onClose, because closing removes this box and the focused button with it.
    document.querySelector<HTMLElement>(selector)?.focus();
    onClose();
  };
  useEscapeClose(leave);

  return (
    // biome-ignore lint/a11y/useSemanticElements: a field set would bring a frame and a legend of its own
    <div
      ref={box}
      id={confirmationId(JobID)}
      role="group"
      aria-label="魔石で仕上げる"
      className="magic-stone-confirm on-arcane"
    >
      <PixelImage src={HUD_ICONS.magicStone} size={48} />
      <div>
        <b>{Revealed ? SwordName : namelessBlade(Category)}</b>
        <p>
          {translate('魔石1個を使い、残り{span}の鍛造を今すぐ終える。', { span: formatSpan(RemainingDays) })}
        </p>
        <p className="muted">
          残りの打ち込みと渾身の事故判定は通常どおり。すでに付いた疵は残り、炉も摩耗する。暦は進まない。
        </p>
        <p>{translate('使用後の魔石：{count}個', { count: Math.max(0, stones - 1) })}</p>
        <div className="magic-stone-confirm__acts">
          <PixelButton act="leave" onClick={leave}>
            まだ使わない
          </PixelButton>
          <PixelButton variant="magic" disabled={stones === 0} onClick={onFinish}>
            魔石1個で完成させる
          </PixelButton>
        </div>
      </div>
    </div>
  );
}
