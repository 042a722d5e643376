/*
 * Offers to begin or resume the first-work tutorial, or says why there is nothing to resume. The
 * done mark is asked first, then whether the tutorial is running; the button is left for the
 * remaining case.
 */
import type { ReactElement } from 'react';
import { logAction } from '../../../app/play-log.ts';
import { useGame } from '../../../app/use-game.ts';
import { isFirstWorkRunning } from '../../../guide/first-work/current-step.ts';
import { FIRST_WORK_MARKS, setTutorialEnabled } from '../../../guide/tutorial-marks.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { ActionRow } from '../../kit/SettingRow.tsx';

/** Takes the tutorial up again where it was closed. */
export function GuideBookFirstWorkSection({ onClose }: { onClose: () => void }): ReactElement {
  const { game, refresh } = useGame();
  const { started, declined, done } = FIRST_WORK_MARKS;
  // Serves a first start as well as a return; the declined mark changes just the label. The marks
  // are set before refresh, so that the redraw sees them, and the book closes last to uncover the
  // workshop.
  const resume = () => {
    game.setGuideMark(started);
    setTutorialEnabled(game, true);
    logAction('guide:firstWork:resume');
    refresh();
    onClose();
  };
  return (
    <Panel title="初仕事の手引き">
      {game.hasGuideMark(done) ? (
        <p>この周回の手引きは済んだ。新しい周回を始めると、また最初から出る。</p>
      ) : isFirstWorkRunning(game) ? (
        <p>手引きは進行中。店内の右下（畳んだときは小さな札）に、いまの段が出ている。</p>
      ) : (
        <>
          <p>
            最初の一振りを託すまでを、章と段で案内する。各段は、実際に操作が済んだのを確かめてから先へ進む。
          </p>
          <ActionRow label={game.hasGuideMark(declined) ? '閉じたところから続ける' : '手引きを始める'}>
            <PixelButton variant="gold" size="sm" onClick={resume}>
              開く
            </PixelButton>
          </ActionRow>
        </>
      )}
    </Panel>
  );
}
