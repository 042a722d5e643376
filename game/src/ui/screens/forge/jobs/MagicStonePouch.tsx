/*
 * Shows how many magic stones are held, with a foldable text on what they do and where they come
 * from. The browser's own details element does the folding, so no open state is kept here. The
 * count is read from the game, and the caller decides through onShowRunning whether a button leads
 * to the running jobs.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { translate } from '../../../../i18n/translate.ts';
import { HUD_ICONS } from '../../../assets/index.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { PixelImage } from '../../../kit/PixelImage.tsx';

/** Without `onShowRunning` the jobs are in sight already, or there are none. */
export function MagicStonePouch({ onShowRunning }: { onShowRunning?: () => void }): ReactElement {
  // Used in the summary and again for the closing line that appears at zero; the pouch itself is
  // drawn even when no stone is held.
  const stones = useGameView(({ craft }) => craft.getMagicStoneCount());
  return (
    <details className="magic-stone-pouch on-arcane">
      <summary>
        <PixelImage src={HUD_ICONS.magicStone} size={32} />
        <span className="magic-stone-pouch__head">
          <b>魔石</b>
          <span className="num">{translate('所持 {count}個', { count: stones })}</span>
          <span className="magic-stone-pouch__use muted">一振りを、今ここで仕上げる</span>
        </span>
      </summary>
      <div className="magic-stone-pouch__body">
        <p>エルフの技で魔力を注ぎ、製作中の一振りを即座に完成させる。暦は進まない。</p>
        <p className="muted">
          未知素材の探索の手土産、人物の物語の成就、売った魔剣を帯びる冒険者から届く。店では買えない。
        </p>
        {onShowRunning && (
          <PixelButton variant="magic" size="sm" onClick={onShowRunning}>
            炉の中を見る
          </PixelButton>
        )}
        {stones === 0 && <p>今は魔石がない。次の手土産を待とう。</p>}
      </div>
    </details>
  );
}
