import { type ReactElement, useState } from 'react';
import { isOvertaken, requestAutosave } from '../../../app/saves/autosave.ts';
import { getPlatformStatus } from '../../../app/saves/desktop-bridge.ts';
import {
  deleteSlot,
  getActiveSlot,
  listSaveSlots,
  readSlotGame,
  restoreSlotBackup,
  type SaveSlotInfo,
  saveToSlot,
  setActiveSlot,
} from '../../../app/saves/slots.ts';
import { useGame } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { goOnToMainAct } from '../../input/focus.ts';
import { classNames } from '../../kit/class-names.ts';
import { formatGold } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PlayTimeClock, playTimeText } from '../../window/PlayTimeClock.tsx';
import { QuickSavePanel } from '../saves/QuickSavePanel.tsx';
import { type SaveAct, SaveConfirmation } from './SaveConfirmation.tsx';

/** Three cards stand side by side: the year has no room. */
function formatSavedAt(savedAt = ''): string {
  const time = new Date(savedAt);
  if (Number.isNaN(time.getTime())) return '';
  const twoDigits = (value: number) => `${value}`.padStart(2, '0');
  return `${time.getMonth() + 1}/${time.getDate()} ${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`;
}

function storageLine(): string {
  const { steamSupported, desktop } = getPlatformStatus();
  if (steamSupported) return '保存形式: Steam Cloud対応ファイル';
  return desktop ? '保存形式: ローカルセーブファイル' : '保存形式: ブラウザ内ストレージ';
}

export function SaveTab({ onTitle }: { onTitle: () => void }): ReactElement {
  const { game, pushToast, restoreGame } = useGame();
  const [selected, setSelected] = useState(getActiveSlot);
  const [slots, setSlots] = useState(listSaveSlots);
  const [asked, setAsked] = useState<SaveAct | null>(null);
  const current = slots.find(({ slot }) => slot === selected)!;
  const readAgain = () => setSlots(listSaveSlots());

  const acts: Record<SaveAct, () => void> = {
    save() {
      if (saveToSlot(game, selected)) pushToast(`スロット${selected}へセーブした`, 'good');
      else pushToast('セーブに失敗した', 'bad');
    },
    load() {
      const saved = readSlotGame(selected);
      if (saved) restoreGame?.(saved, `スロット${selected}をロードした`);
      else pushToast('セーブデータがない', 'bad');
    },
    delete() {
      if (deleteSlot(selected)) pushToast(`スロット${selected}を削除した`, 'info');
      else pushToast('セーブデータを削除できなかった', 'bad');
    },
    backup() {
      if (restoreSlotBackup(selected)) pushToast('上書き前の状態へ戻した', 'good');
      else pushToast('バックアップを復元できなかった', 'bad');
    },
  };
  const carryOut = (act: SaveAct) => {
    setAsked(null);
    // A save would hide what another tab has played since, and a loaded one would take its place.
    if (!isOvertaken()) {
      // Without an action since it was loaded, the running play is in its slot alone.
      if (act === 'delete' || act === 'backup') requestAutosave(game, true);
      acts[act]();
    }
    readAgain();
  };

  return (
    <div className="settings-save">
      <Panel title="いまの進行" variant="parch">
        <dl className="facts settings-progress">
          <dt>今の暦</dt>
          <dd>{formatTurnDate(game.getDay())}</dd>
          <dt>資金</dt>
          <dd className="num">{formatGold(game.getGold())}</dd>
          <dt>プレイ時間</dt>
          <dd className="num">
            <PlayTimeClock game={game} />
          </dd>
        </dl>
      </Panel>
      <Panel title="セーブスロット">
        <div className="slot-grid">
          {slots.map((info) => (
            <SlotButton
              key={info.slot}
              info={info}
              isSelected={info.slot === selected}
              onChoose={() => {
                setSelected(info.slot);
                setActiveSlot(info.slot);
              }}
            />
          ))}
        </div>
        <div className="settings-buttons">
          <PixelButton
            variant="success"
            onClick={() => (current.exists ? setAsked('save') : carryOut('save'))}
          >
            {current.exists ? 'セーブ（上書き）' : 'セーブ'}
          </PixelButton>
          <PixelButton variant="wood" disabled={!current.exists} onClick={() => setAsked('load')}>
            このスロットをロード
          </PixelButton>
          <PixelButton variant="danger" disabled={!current.exists} onClick={() => setAsked('delete')}>
            このスロットを削除
          </PixelButton>
          <PixelButton act="leave" className="settings-title" onClick={onTitle}>
            タイトルへ戻る
          </PixelButton>
        </div>
      </Panel>
      <QuickSavePanel />
      {current.hasBackup && (
        <div className="settings-buttons">
          <PixelButton variant="wood" onClick={() => setAsked('backup')}>
            上書き前のバックアップを復元
          </PixelButton>
        </div>
      )}
      <p className="muted settings-note">
        <span>
          自動セーブは専用枠。タイトルの「続きから」で再開できる。手動セーブは選択スロットへ保存する。
        </span>{' '}
        <span>上書き前データは1世代だけ保持されます。</span>{' '}
        <span title={getPlatformStatus().saveFile}>{storageLine()}</span>
      </p>
      {asked && (
        <SaveConfirmation
          act={asked}
          slot={current}
          onConfirm={() => carryOut(asked)}
          onCancel={() => setAsked(null)}
        />
      )}
    </div>
  );
}

interface SlotButtonProps {
  info: SaveSlotInfo;
  isSelected: boolean;
  onChoose: () => void;
}

function SlotButton({ info, isSelected, onChoose }: SlotButtonProps): ReactElement {
  const { slot, exists, day, gold, playTime, savedAt } = info;
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      className={classNames('slot-card', isSelected && 'is-selected', !exists && 'is-empty')}
      onClick={({ currentTarget, detail }) => {
        onChoose();
        const isByKey = detail === 0;
        if (isSelected && isByKey) goOnToMainAct(currentTarget);
      }}
    >
      <span className="slot-card__head">
        <b>{`スロット${slot}`}</b>
        <span className="num muted">
          <RawText text={formatSavedAt(savedAt)} />
        </span>
      </span>
      {exists ? (
        <>
          <span>{day ? formatTurnDate(day) : '?'}</span>
          <span className="num">{gold === undefined ? '—' : formatGold(gold)}</span>
          <span className="num muted">
            <RawText text={playTime === undefined ? '—' : playTimeText(playTime)} />
          </span>
        </>
      ) : (
        <span className="slot-card__empty">空き</span>
      )}
    </button>
  );
}
