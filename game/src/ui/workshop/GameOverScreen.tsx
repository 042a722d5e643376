/*
 * Shows the end of a game with its reason, a way back to the title and a way back to the last
 * save. The reason arrives as a finished Japanese sentence. For an unpaid loan it is taken apart
 * and built again, so that the date can follow the player's language.
 */
import type { ReactElement } from 'react';
import { formatTurnDate } from '../../core/rules/date-text.ts';
import type { Turn } from '../../core/rules/ids.ts';
import { translate } from '../../i18n/translate.ts';
import { SCENE_BACKDROPS } from '../assets/index.ts';
import { Panel } from '../kit/Panel.tsx';
import { PixelButton } from '../kit/PixelButton.tsx';
import { PixelImage } from '../kit/PixelImage.tsx';
import './GameOverScreen.css';

const LOAN_DEFAULT_TEXT =
  '融資の返済期限（{date}）を過ぎても {debt}G を返済できなかった。工房は差し押さえられた。';
/**
 * Has to match the template above and the sentence that the game stores. If the wording differs,
 * the reason is translated as it stands.
 */
const FILLED_LOAN_DEFAULT =
  /^融資の返済期限（.*）を過ぎても ([\d,]+)G を返済できなかった。工房は差し押さえられた。$/;

/** The game keeps the reason with its Japanese date; the player's language has its own. */
export function gameOverReasonText(reason: string, dueDay: Turn): string {
  // Just the sum is taken from the sentence, with its commas, so 12,000 stays '12,000'. The date
  // is written anew from `dueDay`.
  const debt = FILLED_LOAN_DEFAULT.exec(reason)?.[1];
  // Other reasons have no sum, and a day of 0 or less gives no date to write, so both go through
  // translation whole.
  if (debt === undefined || dueDay <= 0) return translate(reason);
  return translate(LOAN_DEFAULT_TEXT, { date: formatTurnDate(dueDay), debt });
}

export interface GameOverScreenProps {
  reason: string;
  loanDueDay: Turn;
  /** This play has been saved by hand. */
  canReload: boolean;
  onReload: () => void;
  onTitle: () => void;
}

export function GameOverScreen(props: GameOverScreenProps): ReactElement {
  const { reason, loanDueDay, canReload, onReload, onTitle } = props;
  return (
    <main className="gameover">
      <PixelImage src={SCENE_BACKDROPS['story/empty_workshop']!} className="scene-backdrop gameover__back" />
      <Panel variant="wood">
        <h1 className="gameover__title">工房、閉ざされる</h1>
        <p>{gameOverReasonText(reason, loanDueDay)}</p>
        <p className="muted">炉の火は消えた。だが物語は、また新たな炉から始められる。</p>
        <div className="gameover__actions">
          <PixelButton act="leave" onClick={onTitle}>
            タイトルへ
          </PixelButton>
          <PixelButton variant="gold" disabled={!canReload} onClick={onReload}>
            最後のセーブからやり直す
          </PixelButton>
        </div>
      </Panel>
    </main>
  );
}
