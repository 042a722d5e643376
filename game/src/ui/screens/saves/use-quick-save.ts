import { writeAutosave } from '../../../app/saves/autosave.ts';
import { getQuickSaveInfo, loadQuickSave, writeQuickSave } from '../../../app/saves/slots.ts';
import { useGame } from '../../../app/use-game.ts';

export interface QuickSave {
  save: () => void;
  /** Goes back to the quick save without a question. */
  load: () => void;
  canLoad: boolean;
}

export function useQuickSave(): QuickSave {
  const { game, pushToast, restoreGame } = useGame();
  return {
    save() {
      if (writeQuickSave(game)) pushToast('クイックセーブした', 'good');
      else pushToast('クイックセーブに失敗した', 'bad');
    },
    load() {
      if (!restoreGame) return;
      const saved = loadQuickSave();
      if (!saved) return pushToast('読み込めるクイックセーブがない', 'bad');
      // "Continue" on the title has to lead to where the player now is.
      if (!writeAutosave(saved)) {
        return pushToast('復帰先を自動保存できなかった。現在のプレイを保持した。', 'bad');
      }
      restoreGame(saved);
    },
    get canLoad() {
      return restoreGame !== undefined && getQuickSaveInfo().exists;
    },
  };
}
