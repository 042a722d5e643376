/*
 * Lets the player go on from a record of the trial edition in two steps: choose the record, then
 * the slot to keep it in. The records are listed when the dialog mounts and again on request. A
 * chosen entry carries its continuation with it, and `start` imports that into the slot and hands
 * the game to the caller. The facts about where play resumes stay in view in both steps.
 */
import { type ReactElement, useState } from 'react';
import {
  type EarlierSaveEntry,
  importContinuation,
  listEarlierEditionSaves,
} from '../../../app/journeys/continuation.ts';
import type { SaveSlot } from '../../../app/saves/keys.ts';
import type { SaveSlotInfo } from '../../../app/saves/slots.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { classNames } from '../../kit/class-names.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { formatGold, formatNumber } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { SaveSlotList, savedTime } from '../../screens/saves/SaveSlotList.tsx';
import './CarryOverDialog.css';

export interface ContinuationImportDialogProps {
  slots: readonly SaveSlotInfo[];
  /**
   * Called with the imported game; this component does not call `onClose` as well.
   */
  onStart: (game: GameSession) => void;
  onClose: () => void;
}

export function ContinuationImportDialog({
  slots,
  onStart,
  onClose,
}: ContinuationImportDialogProps): ReactElement {
  // The function itself is passed, not its result, so React calls it for the first render and not
  // on each later one.
  const [entries, setEntries] = useState(listEarlierEditionSaves);
  // The entry itself is kept and not its place in the list. The list finds the marked record by
  // comparing `source`.
  const [chosen, setChosen] = useState<EarlierSaveEntry | null>(null);
  const [slot, setSlot] = useState<SaveSlot | null>(null);
  // Also decides the key of the Dialog, so changing the step mounts a fresh one while the choices
  // here stay.
  const [isAtDestination, setAtDestination] = useState(false);
  const [error, setError] = useState('');
  // No slot matches while none is chosen, so the warning waits for a slot that holds a record.
  const isTaken = slots.some((info) => info.slot === slot && info.exists);

  // Null takes the choice back. In either case the slot is cleared too, so a destination picked
  // for one record is not silently used for another.
  const choose = (entry: EarlierSaveEntry | null) => {
    setChosen(entry);
    setSlot(null);
    setError('');
  };
  const start = () => {
    // Compared with null, as the button does, and not tested for truth.
    if (!chosen || slot === null) return;
    const game = importContinuation(chosen.continuation, slot);
    // On success the caller takes over. Otherwise record and slot stay chosen, and the same button
    // can be pressed again after space has been made.
    if (game) return onStart(game);
    setError('開始できませんでした。保存先の空き容量を確認し、もう一度お試しください。');
  };

  return (
    <Dialog
      wide
      key={isAtDestination ? 'destination' : 'records'}
      title="体験版の続きから"
      onClose={onClose}
      className="carry-over"
      actions={
        isAtDestination ? (
          <>
            <PixelButton
              act="leave"
              onClick={() => {
                // Going back keeps record and slot. Only choosing a record, even the same one,
                // clears the slot.
                setAtDestination(false);
                setError('');
              }}
            >
              戻る
            </PixelButton>
            <PixelButton variant={isTaken ? 'danger' : 'primary'} disabled={slot === null} onClick={start}>
              {isTaken ? '保存先を上書きして再開' : 'この保存先で再開'}
            </PixelButton>
          </>
        ) : (
          <>
            <PixelButton act="leave" onClick={onClose}>
              やめる
            </PixelButton>
            <PixelButton variant="primary" disabled={!chosen} onClick={() => setAtDestination(true)}>
              保存先へ
            </PixelButton>
          </>
        )
      }
    >
      {error && (
        <p role="alert" className="bad">
          {error}
        </p>
      )}
      {!isAtDestination && (
        <>
          <p>引き継ぐ体験版の記録を選んでください。</p>
          {entries.length === 0 && (
            <p className="muted">
              引き継げる記録が見つかりません。同じPCの体験版で一年の営業を終え、保存してください。
            </p>
          )}
          <div className="save-slots">
            {entries.map((entry, index) => (
              <EarlierRecord
                key={entry.source}
                entry={entry}
                isFirst={index === 0}
                isChosen={entry.source === chosen?.source}
                onChoose={() => choose(entry)}
              />
            ))}
          </div>
          <PixelButton
            first={entries.length === 0}
            size="sm"
            variant="wood"
            onClick={() => {
              setEntries(listEarlierEditionSaves());
              // The chosen record may be missing from the new list or have changed, so it has to
              // be chosen again.
              choose(null);
            }}
          >
            記録を再確認
          </PixelButton>
        </>
      )}
      {chosen && <ResumePoint entry={chosen} />}
      {isAtDestination && (
        <>
          <p>続きの保存先を選んでください。</p>
          <SaveSlotList
            slots={slots}
            selected={slot}
            showEmpty
            onChoose={(next) => {
              setSlot(next);
              // A message about a failed start was about the slot used then, so it goes as soon as
              // a slot is picked.
              setError('');
            }}
          />
          {isTaken && (
            <p className="warn">
              選んだ保存先の記録を上書きします。直前の記録は1世代だけバックアップに残ります。
            </p>
          )}
        </>
      )}
    </Dialog>
  );
}

interface EarlierRecordProps {
  entry: EarlierSaveEntry;
  /**
   * Marks the first record of the list for `first` on its button. When there are no records, the
   * button that looks for them again gets it instead.
   */
  isFirst: boolean;
  isChosen: boolean;
  onChoose: () => void;
}

function EarlierRecord({ entry, isFirst, isChosen, onChoose }: EarlierRecordProps): ReactElement {
  // The source is either 'auto' or the number of a slot, and the heading is worded accordingly.
  const { source, savedAt, continuation } = entry;
  const { currentDay, playerGold } = continuation.state.craft;
  // Empty parts are filtered out before joining, so a missing time leaves no dangling separator.
  const meta = [translate('資金 {gold}G', { gold: formatNumber(playerGold) }), savedTime(savedAt)];
  return (
    <PixelButton
      block
      first={isFirst}
      aria-pressed={isChosen}
      variant={isChosen ? 'gold' : 'wood'}
      className={classNames('save-slot', isChosen && 'is-selected')}
      onClick={onChoose}
    >
      <span className="save-slot__head">
        <b>{source === 'auto' ? '自動セーブ' : translate('スロット{n}', { n: source })}</b>{' '}
        <span>{formatTurnDate(currentDay)}</span>
      </span>
      <span>
        <RawText text={meta.filter(Boolean).join(' · ')} />
      </span>
    </PixelButton>
  );
}

function ResumePoint({ entry: { continuation } }: { entry: EarlierSaveEntry }): ReactElement {
  // The record button gives the date of `currentDay` itself, while the next business day here is
  // one turn later: a record at 24 shows the date of turn 25.
  const { currentDay, playerGold } = continuation.state.craft;
  return (
    <div className="continuation__facts">
      <p>
        {continuation.resumePoint === 'after-witness'
          ? 'この旧版の記録には一年終了時点のセーブがありません。現在の人物・剣・資金を保ち、見届け後の状態から再開します。'
          : '見届けの時送り前に戻り、同じ人物・剣・資金で一年の営業の続きから再開します。'}
      </p>
      <dl className="facts">
        <dt>次の営業</dt>
        <dd>{formatTurnDate(currentDay + 1)}</dd>
        <dt>手元</dt>
        <dd className="num">{formatGold(playerGold)}</dd>
      </dl>
    </div>
  );
}
