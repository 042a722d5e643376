import type { GameSession } from '../../core/session/game-session.ts';
import { loadAutosave, writeAutosave } from '../saves/autosave.ts';
import type { SaveSlot } from '../saves/keys.ts';
import {
  type AutosaveInfo,
  getActiveSlot,
  getAutosaveInfo,
  listSaveSlots,
  loadQuickSave,
  loadSlot,
} from '../saves/slots.ts';

/** Without a slot: the autosave, unless the active slot was saved after it. Null when nothing can be loaded. */
export function continueGame(slot?: SaveSlot): GameSession | null {
  if (slot !== undefined) return loadSlot(slot);
  const autosave = getAutosaveInfo();
  const active = listSaveSlots().find((one) => one.slot === getActiveSlot());
  const isLatest = autosave.exists && isAtLeastAsNew(autosave.savedAt, active?.savedAt);
  return (isLatest ? loadAutosave() : null) ?? loadSlot();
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
  const isSaved = listSaveSlots().some(
    (slot) => slot.exists && isAtLeastAsNew(slot.savedAt, autosave.savedAt),
  );
  return autosave.exists && !isSaved ? autosave : null;
}

/** ISO times in UTC compare like texts. */
function isAtLeastAsNew(savedAt = '', other = ''): boolean {
  return savedAt >= other;
}
