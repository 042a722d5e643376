import type { ReactElement } from 'react';
import { getQuickSaveInfo } from '../../../app/saves/slots.ts';
import { useToasts } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { AskingButton } from '../../kit/AskingButton.tsx';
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
  return (
    <Panel title="クイックSL">
      <div className="settings-buttons">
        <PixelButton variant="gold" size="sm" onClick={quickSave.save}>
          クイックセーブ（F5）
        </PixelButton>
        {/* The key is for those who mean it. */}
        <AskingButton
          variant="wood"
          size="sm"
          disabled={!quickSave.canLoad}
          subject={saved}
          question="現在の進行状況は破棄され、セーブ時点まで巻き戻る。"
          answerVariant="danger"
          onClick={quickSave.load}
        >
          クイックロード（F9）
        </AskingButton>
        <span>{saved}</span>
      </div>
      <p className="muted">専用の1枠へ保存。F9は確認なしで保存時点へ戻る。手動3枠は保持する。</p>
    </Panel>
  );
}
