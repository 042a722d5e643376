/*
 * Leads through three steps to a new journey that takes things over from an old save: choose the
 * source, choose the items, choose the destination. Choosing a source reads its state once, and
 * the later steps work on that snapshot. The items step edits the selection, and `start` hands
 * source, target, selection and snapshot to the journey. All of this state lives in the dialog
 * component itself, so going back a step loses none of it.
 */
import { type ReactElement, useState } from 'react';
import { startCarryoverJourney } from '../../../app/journeys/carryover.ts';
import {
  type CarryoverSelection,
  getFullCarryoverSelection,
} from '../../../app/journeys/carryover-candidates.ts';
import type { SaveSlot } from '../../../app/saves/keys.ts';
import { readSlotGame, type SaveSlotInfo } from '../../../app/saves/slots.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { SaveData } from '../../../core/session/saving/save-data.ts';
import { translate } from '../../../i18n/translate.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { formatNumber } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { SaveSlotList } from '../../screens/saves/SaveSlotList.tsx';
import { CarryoverItems } from './CarryoverItems.tsx';
import { isValidGold } from './carryover-choice.ts';
import './CarryOverDialog.css';

/**
 * Shown in the summary when no gold is carried over. A carried amount of 0 is shown as 0, since
 * `??` gives way only to null or undefined.
 */
const STARTING_GOLD = 28000;

type Step = 'source' | 'items' | 'destination';
const TITLES: Readonly<Record<Step, string>> = {
  source: '引継ぎ元のセーブを選ぶ',
  items: '引き継ぐものを選ぶ',
  destination: '新しい旅の保存先を選ぶ',
};

/** What the player saw when choosing the source: the journey starts only from exactly this. */
interface Source {
  slot: SaveSlot;
  state: SaveData;
}

export interface CarryOverDialogProps {
  /**
   * Serves as the list of sources and, without the chosen source, as the list of destinations.
   */
  slots: readonly SaveSlotInfo[];
  /**
   * Called with the new game once the journey has started; this component does not call `onClose`
   * as well.
   */
  onStart: (game: GameSession) => void;
  onClose: () => void;
}

export function CarryOverDialog({ slots, onStart, onClose }: CarryOverDialogProps): ReactElement {
  // The step is also the key of the Dialog, so each change mounts a fresh one. What has to outlast
  // a step is kept out here.
  const [step, setStep] = useState<Step>('source');
  const [source, setSource] = useState<Source | null>(null);
  // Null until a source is chosen. The two later steps show their content only when both source
  // and selection are set.
  const [selection, setSelection] = useState<CarryoverSelection | null>(null);
  const [target, setTarget] = useState<SaveSlot | null>(null);
  const [error, setError] = useState('');
  // A message belongs to the step it arose in, so it goes when the step changes.
  const goTo = (next: Step) => {
    setError('');
    setStep(next);
  };

  const chooseSource = (slot: SaveSlot) => {
    const state = readSlotGame(slot)?.save();
    // The step and an earlier source stay as they were, and the player can pick another record at
    // once.
    if (!state) return setError('このセーブを読み込めません。別の記録を選んでください。');
    setSource({ slot, state });
    // Each choice of a source starts again from the full selection, even if the same slot is
    // picked twice: facilities, skills and swords are named by ids found in that save.
    setSelection(getFullCarryoverSelection(state));
    // The old target could be the new source. With source 1 and target 2, going back and choosing
    // 2 as source would otherwise leave 2 as its own destination, although the list there no
    // longer shows it.
    setTarget(null);
    goTo('items');
  };
  const start = () => {
    // The button is disabled without a target; this check also narrows the types for the call
    // below.
    if (!source || !selection || target === null) return;
    const game = startCarryoverJourney(source.slot, target, selection, source.state);
    // When no game comes back, the dialog stays at its last step with every choice kept, so the
    // player can try another slot.
    if (game) return onStart(game);
    setError('開始できませんでした。元の記録を選び直すか、保存先の空き容量を確認してください。');
  };

  // True only for a chosen slot that already holds a record. It turns the button into a warning
  // and shows the note about overwriting. While no target is chosen, no slot matches.
  const isTaken = slots.some(({ slot, exists }) => slot === target && exists);
  return (
    <Dialog
      wide
      key={step}
      title={TITLES[step]}
      onClose={onClose}
      className="carry-over"
      actions={
        <>
          {step === 'source' && (
            <PixelButton act="leave" onClick={onClose}>
              やめる
            </PixelButton>
          )}
          {step === 'items' && (
            <>
              <PixelButton act="leave" onClick={() => goTo('source')}>
                戻る
              </PixelButton>
              <PixelButton
                variant="primary"
                disabled={!source || !selection || !isValidGold(selection, source.state)}
                onClick={() => goTo('destination')}
              >
                保存先へ
              </PixelButton>
            </>
          )}
          {step === 'destination' && (
            <>
              <PixelButton act="leave" onClick={() => goTo('items')}>
                戻る
              </PixelButton>
              <PixelButton
                variant={isTaken ? 'danger' : 'primary'}
                disabled={target === null}
                onClick={start}
              >
                {isTaken ? '保存先を上書きして引継ぎ開始' : '引き継いで始める'}
              </PixelButton>
            </>
          )}
        </>
      }
    >
      {error && (
        <p role="alert" className="bad">
          {error}
        </p>
      )}
      {step === 'source' && (
        <>
          <p>選んだ手動セーブは残し、別のスロットで最初から始めます。</p>
          <SaveSlotList slots={slots} onChoose={chooseSource} />
        </>
      )}
      {step === 'items' && source && selection && (
        <CarryoverItems
          slot={source.slot}
          source={source.state}
          selection={selection}
          onChange={setSelection}
        />
      )}
      {step === 'destination' && source && selection && (
        <>
          <p>{translate('引継ぎ元のスロット{n}は変更しません。', { n: source.slot })}</p>
          <p>1年目の初月から、新しい人物と物語を始めます。名声と悪名は0です。</p>
          <p>
            <b>
              {translate('資金 {gold}G・施設 {facilities}件・スキル {skills}件・魔剣 {swords}本', {
                gold: formatNumber(selection.gold ?? STARTING_GOLD),
                facilities: selection.facilities.length,
                skills: selection.skills.length,
                swords: selection.swords.length,
              })}
            </b>
          </p>
          <SaveSlotList
            slots={slots.filter(({ slot }) => slot !== source.slot)}
            selected={target}
            showEmpty
            onChoose={setTarget}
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
