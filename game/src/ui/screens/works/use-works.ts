import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { CueName } from '../../../audio/manifest.ts';

/** Tells how a work went. A refusal has changed nothing. */
export function useWorks(): (result: { ok: boolean; message: string }, cue?: CueName) => void {
  const { pushToast, refresh } = useGame();
  return ({ ok, message }, cue) => {
    pushToast(message, ok ? 'good' : 'bad');
    if (!ok) return;
    if (cue) audio.se(cue);
    refresh();
  };
}
