/*
 * Lets the player pick the save slot that a new game will take over. The pick lives in this
 * component's state: the list sets it, the danger button reads it, and the caller hears of it only
 * when that button calls onConfirm. Leaving calls onClose and reports no slot.
 */
import { type ReactElement, useState } from 'react';
import type { SaveSlot } from '../../../app/saves/keys.ts';
import type { SaveSlotInfo } from '../../../app/saves/slots.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { MarkedText } from '../../kit/MarkedText.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { SaveSlotList } from '../../screens/saves/SaveSlotList.tsx';

export interface OverwriteDialogProps {
  slots: readonly SaveSlotInfo[];
  onConfirm: (slot: SaveSlot) => void;
  onClose: () => void;
}

/** A new game needs a slot of its own, and all three are taken. */
export function OverwriteDialog({ slots, onConfirm, onClose }: OverwriteDialogProps): ReactElement {
  // Null means that nothing is picked yet, which keeps the danger button disabled and its label
  // general. After a pick the label names the slot, so the player sees once more which record will
  // go.
  const [picked, setPicked] = useState<SaveSlot | null>(null);
  return (
    <Dialog
      wide
      title="どのスロットを上書きして始める？"
      onClose={onClose}
      actions={
        <>
          <PixelButton act="leave" onClick={onClose}>
            やめる
          </PixelButton>
          <PixelButton
            variant="danger"
            disabled={picked === null}
            onClick={() => picked !== null && onConfirm(picked)}
          >
            {picked === null ? '上書きして始める' : `スロット${picked}を上書きして始める`}
          </PixelButton>
        </>
      }
    >
      <p className="title__ask">
        <MarkedText text="セーブスロットに空きがない。選んだスロットの記録は**上書きされて消える**（直前の1世代だけバックアップが残る）。" />
      </p>
      <SaveSlotList slots={slots} selected={picked} onChoose={setPicked} />
    </Dialog>
  );
}
