/*
 * Offers to clean a sword's erosion for gold. The preview decides whether the button works and
 * which cost and reason are shown, while the purchase itself is left to the workshop, whose result
 * is reported in a toast. The screen is refreshed after a success so that the preview is read
 * again.
 */
import type { ReactElement } from 'react';
import { momentOf } from '../../../../app/moment.ts';
import { logAction } from '../../../../app/play-log.ts';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { translate } from '../../../../i18n/translate.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';

/** The sword as it is, without what it does to its owner. */
export function PaidPurification({ swordId }: { swordId: SwordId }): ReactElement {
  const { game, refresh, pushToast } = useGame();
  const preview = useGameView(({ craft }) => craft.previewPurification(swordId), [swordId]);
  const { ok, reason, removed, before, after, cost } = preview;
  // The outcome is taken from the result and not from the preview, so a refusal at this point
  // still reaches the player.
  const purify = () => {
    const result = game.craft.purifySword(swordId);
    pushToast(result.message, result.ok ? 'good' : 'bad');
    // A refusal ends here, so the play log records just the purifications that took place, with
    // the cost from the result.
    if (!result.ok) return;
    logAction('purify', 1, { ...momentOf(game), value: result.cost });
    refresh();
  };
  return (
    <Panel title="剣の有料浄化" className="paid-purification">
      <p className="muted">品質・技能はそのまま。剣の浸食のみを清める。</p>
      <div className="paid-purification__act">
        <div>
          {removed > 0 && (
            <p>
              {translate('浸食 {before} → {after}・費用 {cost}', { before, after, cost: formatGold(cost) })}
            </p>
          )}
          {reason && <p className="muted">{reason}</p>}
        </div>
        <PixelButton once variant="gold" disabled={!ok} onClick={purify}>
          この剣を清める
        </PixelButton>
      </div>
    </Panel>
  );
}
