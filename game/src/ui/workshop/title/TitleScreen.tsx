/*
 * Draws the title menu and leads its entries to the root operations, with a dialog in between
 * where a choice or a warning is due. A single state value holds the open dialog, so two can't
 * show at once. Quick save, carry-over, import and a new start pass through askIfUnsaved before
 * they go on, while a slot does so only after it has been chosen. Results of loading go to report,
 * which turns a failure into the alert lines under the menu.
 */
import { type ReactElement, useRef, useState } from 'react';
import { getUnsavedProgress } from '../../../app/journeys/continue-game.ts';
import type { SaveSlot } from '../../../app/saves/keys.ts';
import { takeSaveNotices } from '../../../app/saves/save-notices.ts';
import { keepsSaves } from '../../../app/saves/save-storage.ts';
import { getQuickSaveInfo, hasAutosave, listSaveSlots } from '../../../app/saves/slots.ts';
import { LanguageSelector } from '../../../i18n/LanguageSelector.tsx';
import type { RootOperations } from '../../../root/use-running-game.ts';
import { SPRITES } from '../../assets/index.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { CarryOverDialog } from './CarryOverDialog.tsx';
import { ContinuationImportDialog } from './ContinuationImportDialog.tsx';
import { OverwriteDialog } from './OverwriteDialog.tsx';
import { SlotChoiceDialog } from './SlotChoiceDialog.tsx';
import { UnsavedProgressDialog } from './UnsavedProgressDialog.tsx';
import '../../kit/language-selector.css';
import './TitleScreen.css';

/**
 * The places come from the index and not from chance, so they stay the same on each load. Index 2
 * gives left 34%, top 82% and a delay of 0.8s. The 14 left values all differ, which lets them
 * serve as React keys below.
 */
const FIREFLIES = Array.from({ length: 14 }, (_, index) => ({
  left: `${(index * 67) % 100}%`,
  top: `${((index * 37) % 80) + 8}%`,
  animationDelay: `${(index % 7) * 0.4}s`,
}));

const RESUME_FAILED = 'クイックセーブを復帰できなかった。保存領域を確認してください。';
const KEEPS_NO_SAVES = 'このブラウザにはセーブが残らない。サイトのデータの保存を許可してください。';
const LOAD_FAILED = 'このセーブを読み込めません。別の記録を選んでください。';

/**
 * The unsaved kind carries the step to go on with, so one question can serve all the menu entries
 * that need it.
 */
type TitleDialog =
  | { kind: 'choose' }
  | { kind: 'overwrite' }
  | { kind: 'carryOver' }
  | { kind: 'import' }
  /** Asks before the play that only the autosave holds is lost. */
  | { kind: 'unsaved'; then: () => void };

export interface TitleScreenProps {
  operations: RootOperations;
}

export function TitleScreen({ operations }: TitleScreenProps): ReactElement {
  const [dialog, setDialog] = useState<TitleDialog | null>(null);
  // This has to stay above the failure state, whose initialiser takes the waiting notices once,
  // during the first render.
  const slots = listSaveSlots();
  // The list has read the saves, and so knows of those that cannot be read.
  const [failure, setFailure] = useState<readonly string[]>(() => [
    ...(keepsSaves() ? [] : [KEEPS_NO_SAVES]),
    ...takeSaveNotices(),
  ]);
  // Holds the element that had the focus before the first dialog opened, and null while no dialog
  // chain is running.
  const opener = useRef<Element | null>(null);
  const hasSlot = slots.some(({ exists }) => exists);
  const canContinue = hasAutosave();

  // Only the first dialog of a chain records the opener. When the unsaved question leads on to the
  // overwrite dialog, the focus is on a button of the question, which will soon be gone, so the
  // menu button recorded earlier is kept.
  const open = (next: TitleDialog) => {
    opener.current ??= document.activeElement;
    setDialog(next);
  };
  // The opener is copied before the ref is cleared, because the callback runs only in the next
  // frame. Waiting for that frame gives React time to remove the dialog before the focus moves
  // back. With no recorded opener the focus stays where it is.
  const close = () => {
    const before = opener.current;
    opener.current = null;
    setDialog(null);
    requestAnimationFrame(() => before instanceof HTMLElement && before.focus());
  };
  // Gets the result of a load that has already run. A failure replaces the earlier lines with its
  // own text, followed by any notices the attempt left behind, and closes what is open.
  const report = (hasLoaded: boolean, text: string) => {
    if (hasLoaded) return;
    setFailure([text, ...takeSaveNotices()]);
    close();
  };
  // Runs the step at once when nothing would be lost; otherwise the step waits in the dialog state
  // until the player confirms, and is dropped on close.
  const askIfUnsaved = (then: () => void) => {
    if (getUnsavedProgress()) open({ kind: 'unsaved', then });
    else then();
  };

  // With at least one empty slot the game starts without a question and without naming a slot.
  // When all are taken, the overwrite dialog supplies the slot to startNew.
  const beginAnew = () => {
    if (slots.some(({ exists }) => !exists)) operations.startNew();
    else open({ kind: 'overwrite' });
  };
  // Clears the slot list without close(), so the recorded opener survives and a failed load can
  // still return the focus to the menu. If the unsaved question follows, its later state update
  // wins over this null.
  const load = (slot: SaveSlot) => {
    setDialog(null);
    askIfUnsaved(() => report(operations.resume(slot), LOAD_FAILED));
  };

  // The first menu button resumes without a slot and skips askIfUnsaved, as it goes on with the
  // autosaved play and doesn't replace it.
  return (
    <main className="title">
      <div className="scene-backdrop title__back">
        <PixelLoop animation={SPRITES.bg.title} />
      </div>
      {FIREFLIES.map((place) => (
        <i key={place.left} className="firefly" style={place} />
      ))}
      <div className="title__column">
        <p className="wordmark">ULVENMARK</p>
        <h1 className="title__name">Ulvenmark</h1>
        <p className="title__tag">
          永い時を生きるエルフの鍛冶師。剣を打ち、託す相手を選び、その行く末を見届ける。
        </p>
        <nav className="title__menu">
          {canContinue && (
            <PixelButton
              first
              block
              size="lg"
              variant="gold"
              onClick={() => report(operations.resume(), LOAD_FAILED)}
            >
              続きから
            </PixelButton>
          )}
          {hasSlot && (
            <PixelButton first block size="lg" variant="gold" onClick={() => open({ kind: 'choose' })}>
              保存データを選ぶ
            </PixelButton>
          )}
          {getQuickSaveInfo().exists && (
            <PixelButton
              block
              size="lg"
              variant="wood"
              onClick={() => askIfUnsaved(() => report(operations.resumeQuickSave(), RESUME_FAILED))}
            >
              クイックセーブから再開
            </PixelButton>
          )}
          <PixelButton
            block
            size="lg"
            variant="wood"
            disabled={!hasSlot}
            onClick={() => askIfUnsaved(() => open({ kind: 'carryOver' }))}
          >
            引き継いで始める
          </PixelButton>
          <PixelButton
            block
            size="lg"
            variant="wood"
            onClick={() => askIfUnsaved(() => open({ kind: 'import' }))}
          >
            体験版の続きから
          </PixelButton>
          <PixelButton first block size="lg" variant="primary" onClick={() => askIfUnsaved(beginAnew)}>
            {hasSlot || canContinue ? '最初から' : 'はじめる'}
          </PixelButton>
        </nav>
        <div role="alert">
          {failure.map((line) => (
            <p key={line} className="title__notice warn">
              {line}
            </p>
          ))}
        </div>
        {canContinue && !hasSlot && (
          <p className="title__notice">
            引継ぎ元は手動セーブです。続きから再開し、設定でスロットへ保存してください。
          </p>
        )}
        <p className="title__foot">炉の灯りが扉の隙間から漏れている。</p>
      </div>
      <LanguageSelector compact />
      {dialog?.kind === 'choose' && <SlotChoiceDialog slots={slots} onChoose={load} onClose={close} />}
      {dialog?.kind === 'overwrite' && (
        <OverwriteDialog slots={slots} onConfirm={operations.startNew} onClose={close} />
      )}
      {dialog?.kind === 'carryOver' && (
        <CarryOverDialog slots={slots} onStart={operations.start} onClose={close} />
      )}
      {dialog?.kind === 'import' && (
        <ContinuationImportDialog slots={slots} onStart={operations.start} onClose={close} />
      )}
      {dialog?.kind === 'unsaved' && (
        <UnsavedProgressDialog
          onConfirm={() => {
            // Cleared before the step runs, since the step may open a dialog of its own. In the
            // other order this null would win and shut that dialog at once.
            setDialog(null);
            dialog.then();
          }}
          onClose={close}
        />
      )}
    </main>
  );
}
