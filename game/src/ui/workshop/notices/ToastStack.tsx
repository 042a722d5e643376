/*
 * Shows the first waiting notice as a button and tells how many more stand behind it. A click
 * dismisses it by its id, and the next one moves up.
 */
import type { ReactElement } from 'react';
import { useGame, useToasts } from '../../../app/use-game.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import './ToastStack.css';

/** Only the oldest notice is shown; a click makes room for the next. */
export function ToastStack(): ReactElement | null {
  const { dismissToast } = useGame();
  const [toast, ...others] = useToasts();
  // Without a notice the whole corner is absent, not just empty.
  if (!toast) return null;
  // `count` above 1 is appended to the text, so a notice counted three times ends in `×3`.
  const { id, text, tone, count } = toast;
  return (
    <div className="toast-corner" role="status">
      <button key={id} type="button" className={`toast toast--${tone}`} onClick={() => dismissToast(id)}>
        <span>
          <RawText text={count > 1 ? `${text} ×${count}` : text} />
        </span>
        {others.length > 0 && (
          <span className="toast__more">
            {`ほか ${others.length} 件`}
            {' ▸'}
          </span>
        )}
      </button>
    </div>
  );
}
