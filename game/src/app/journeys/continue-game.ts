import type { GameSession } from '../../core/session/game-session.ts';
import { loadAutosave, writeAutosave } from '../saves/autosave.ts';
import type { SaveSlot } from '../saves/keys.ts';
import { giveSaveNotice } from '../saves/save-notices.ts';
import { isAtLeastAsNew } from '../saves/save-record.ts';
import {
  type AutosaveInfo,
  getActiveSlot,
  getAutosaveInfo,
  listSaveSlots,
  loadQuickSave,
  loadSlot,
} from '../saves/slots.ts';

/**
 * Without a slot: the newer of autosave and active slot, or the other one when that cannot be read. Null when nothing
 * can be loaded.
 */
export function continueGame(slot?: SaveSlot): GameSession | null {
  if (slot !== undefined) return loadSlot(slot);
  const autosave = getAutosaveInfo();
  const active = listSaveSlots().find((one) => one.slot === getActiveSlot());
  if (!autosave.exists) return loadSlot();
  const [newest, other] = isAtLeastAsNew(autosave, active ?? {})
    ? [loadAutosave, loadSlot]
    : [loadSlot, loadAutosave];
  const game = newest();
  if (game) return game;
  const earlier = other();
  if (earlier) giveSaveNotice('最新のセーブを読み込めなかった。その前のセーブから再開する。');
  return earlier;
}

/** Also writes the game as the autosave, so that "continue" goes on from there. Null, and nothing lost, on failure. */
export function resumeQuickSave(): GameSession | null {
  const game = loadQuickSave();
  return game && writeAutosave(game) ? game : null;
}

/**
 * The play that only the autosave holds, or null. The first action of any other game overwrites it, so whoever starts
 * another one from the title has to be asked.
 */
export function getUnsavedProgress(): AutosaveInfo | null {
  const autosave = getAutosaveInfo();
  const isSaved = listSaveSlots().some((slot) => slot.exists && isAtLeastAsNew(slot, autosave));
  return autosave.exists && !isSaved ? autosave : null;
}
