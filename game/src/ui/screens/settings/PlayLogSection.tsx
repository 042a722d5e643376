import { type ReactElement, useReducer } from 'react';
import { exportPlayLog, resetPlayLog, summarizePlayLog } from '../../../app/play-log.ts';
import { useGame } from '../../../app/use-game.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { ActionRow } from '../../kit/SettingRow.tsx';

const RELEASE_MS = 1000;

/** Throws where the page may not offer files. */
function offerDownload(text: string): void {
  const address = URL.createObjectURL(new Blob([text], { type: 'application/json' }));
  const link = document.createElement('a');
  link.href = address;
  link.download = `playlog-${new Date().toISOString().slice(0, 10)}.json`;
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), RELEASE_MS);
}

export function PlayLogSection(): ReactElement {
  const { pushToast } = useGame();
  const [, readAgain] = useReducer((count: number) => count + 1, 0);
  const { turns, actions, events, screens, hours } = summarizePlayLog();

  const write = async () => {
    const text = exportPlayLog();
    try {
      offerDownload(text);
      pushToast('遊んだ記録を書き出した', 'good');
    } catch {
      const copied = await navigator.clipboard?.writeText(text).then(
        () => true,
        () => false,
      );
      if (copied) pushToast('遊んだ記録をクリップボードへ写した', 'good');
      else pushToast('記録を書き出せなかった', 'bad');
    }
  };
  const reset = () => {
    resetPlayLog();
    pushToast('遊んだ記録を消した');
    readAgain();
  };

  return (
    <Panel title="遊んだ記録">
      <p>
        {`${turns} ターン・${actions} 手・詳細記録 ${events} 件・${screens} 種の画面・${hours.toFixed(1)} 時間`}
      </p>
      <p className="muted">
        どのターンで何が解禁され、どの画面を開き、何をしたか。端末の中だけに残ります。
        送信はしません。バランス調整の相談に使うときだけ書き出してください。
      </p>
      <ActionRow label="記録を書き出す" note={<span className="muted">（JSON）</span>}>
        <PixelButton size="sm" variant="wood" onClick={() => void write()}>
          書き出す
        </PixelButton>
      </ActionRow>
      <ActionRow label="記録を消す" note={<span className="muted">（新しい周回を測り直す）</span>}>
        <PixelButton once size="sm" variant="danger" onClick={reset}>
          消す
        </PixelButton>
      </ActionRow>
    </Panel>
  );
}
