/*
 * Shows the save slots in a dialog and passes a chosen one straight to the caller. It holds no
 * pick and asks for no second confirmation; TitleScreen's load, which receives the choice, asks
 * about unsaved progress where that is needed.
 */
import type { ReactElement } from 'react';
import type { SaveSlot } from '../../../app/saves/keys.ts';
import type { SaveSlotInfo } from '../../../app/saves/slots.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { SaveSlotList } from '../../screens/saves/SaveSlotList.tsx';

export interface SlotChoiceDialogProps {
  slots: readonly SaveSlotInfo[];
  onChoose: (slot: SaveSlot) => void;
  onClose: () => void;
}

export function SlotChoiceDialog({ slots, onChoose, onClose }: SlotChoiceDialogProps): ReactElement {
  return (
    <Dialog
      wide
      title="保存データを選ぶ"
      onClose={onClose}
      actions={
        <PixelButton act="leave" onClick={onClose}>
          やめる
        </PixelButton>
      }
    >
      <SaveSlotList slots={slots} onChoose={onChoose} />
    </Dialog>
  );
}
