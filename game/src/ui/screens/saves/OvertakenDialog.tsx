import { type ReactElement, useSyncExternalStore } from 'react';
import {
  getAutosaveState,
  loadAutosave,
  overtakeAutosave,
  watchAutosaveState,
} from '../../../app/saves/autosave.ts';
import { useGame } from '../../../app/use-game.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';

/** All tabs share one autosave. One that was left behind must not write over what was played since. */
export function OvertakenDialog(): ReactElement | null {
  const { game, restoreGame } = useGame();
  const state = useSyncExternalStore(watchAutosaveState, getAutosaveState, getAutosaveState);
  if (state !== 'overtaken') return null;
  const loadLater = () => {
    const later = loadAutosave();
    if (later) restoreGame?.(later);
  };
  return (
    <Dialog
      title="別のタブで先へ進んでいる"
      actions={
        <>
          <PixelButton first variant="gold" onClick={loadLater}>
            新しいほうを読み込む
          </PixelButton>
          <PixelButton variant="danger" onClick={() => overtakeAutosave(game)}>
            ここで続ける
          </PixelButton>
        </>
      }
    >
      <p>別のタブで、ここより先まで遊んでいる。ここで続けると、その続きは消える。</p>
    </Dialog>
  );
}
