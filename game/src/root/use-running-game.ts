import { useRef, useState } from 'react';
import { continueGame, resumeQuickSave } from '../app/journeys/continue-game.ts';
import { startNewGame } from '../app/journeys/new-game.ts';
import { beginAutosaving, flushAutosave } from '../app/saves/autosave.ts';
import type { SaveSlot } from '../app/saves/keys.ts';
import { listSaveSlots, loadSlot, setActiveSlot } from '../app/saves/slots.ts';
import type { GameSession } from '../core/session/game-session.ts';

export interface RunningGame {
  game: GameSession;
  /** Grows with every game that is put in place, also when it is the same one again. */
  mount: number;
  /** To be told when the game appears. */
  notice?: string;
}

export interface RootOperations {
  /** Without a slot the first free one becomes the active slot. Nothing is written there until the player saves. */
  startNew: (slot?: SaveSlot) => void;
  /** False when no save could be loaded: the title stays. */
  resume: (slot?: SaveSlot) => boolean;
  resumeQuickSave: () => boolean;
  start: (game: GameSession, notice?: string) => void;
  /** Loads the active slot again. */
  reload: (notice?: string) => boolean;
  toTitle: () => void;
}

/** The one game that runs, or none while the title shows. */
export function useRunningGame(): [running: RunningGame | null, operations: RootOperations] {
  const mounts = useRef(0);
  const [running, setRunning] = useState<RunningGame | null>(null);

  const start = (game: GameSession, notice?: string) => {
    beginAutosaving();
    mounts.current += 1;
    setRunning({ game, mount: mounts.current, notice });
  };
  const startIfLoaded = (game: GameSession | null, notice?: string) => {
    if (game) start(game, notice);
    return game !== null;
  };
  const operations: RootOperations = {
    startNew(slot = listSaveSlots().find(({ exists }) => !exists)?.slot) {
      if (slot !== undefined) setActiveSlot(slot);
      start(startNewGame());
    },
    resume: (slot) => startIfLoaded(continueGame(slot)),
    resumeQuickSave: () => startIfLoaded(resumeQuickSave()),
    start,
    reload: (notice) => startIfLoaded(loadSlot(), notice),
    toTitle() {
      // The title reads the saves at once.
      flushAutosave();
      setRunning(null);
    },
  };
  return [running, operations];
}
