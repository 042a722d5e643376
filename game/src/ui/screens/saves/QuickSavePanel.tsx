import { type ReactElement, useState } from 'react';
import { getUnsavedProgress } from '../../../app/journeys/continue-game.ts';
import { flushAutosave } from '../../../app/saves/autosave.ts';
import { getQuickSaveInfo } from '../../../app/saves/slots.ts';
import { useToasts } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Confirmation } from '../../kit/Confirmation.tsx';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { useQuickSave } from './use-quick-save.ts';

export function QuickSavePanel(): ReactElement {
  const quickSave = useQuickSave();
  // A quick save may also come by its key, while this panel is open. Its notice tells of it.
  useToasts();
  const { exists, day } = getQuickSaveInfo();
  const saved =
    exists && day
      ? translate('保存した時点：{date}', { date: formatTurnDate(day) })
      : 'クイックセーブはまだない。';
  const [isAsking, setAsking] = useState(false);
  /** The key is for those who mean it. A press here may be a slip, and must not lose what no slot holds. */
  const load = () => {
    flushAutosave();
    if (getUnsavedProgress()) setAsking(true);
    else quickSave.load();
  };
  return (
    <Panel title="クイックSL">
      <div className="settings-buttons">
        <PixelButton variant="gold" size="sm" onClick={quickSave.save}>
          クイックセーブ（F5）
        </PixelButton>
        <PixelButton once variant="wood" size="sm" disabled={!quickSave.canLoad} onClick={load}>
          クイックロード（F9）
        </PixelButton>
        <span>{saved}</span>
      </div>
      <p className="muted">専用の1枠へ保存。F9は確認なしで保存時点へ戻る。手動3枠は保持する。</p>
      {isAsking && (
        <Confirmation
          title={saved}
          confirm="クイックロード（F9）"
          onConfirm={quickSave.load}
          onCancel={() => setAsking(false)}
        >
          現在の進行状況は破棄され、セーブ時点まで巻き戻る。
        </Confirmation>
      )}
    </Panel>
  );
}
