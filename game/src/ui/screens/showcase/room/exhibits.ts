import type { TrialPlacement } from '../../../../core/counter/exhibition/preview.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { DisplayMount } from '../../../../core/workshop/records.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import type { Exhibit } from './ExhibitionPicture.tsx';
import { EXHIBITION_PLACES, mountKind } from './places.ts';

interface SlotContent {
  SlotID: number;
  SwordID: SwordId;
  Mount: DisplayMount;
}

/** The slots as a placement would leave them. Without a sword only the mount is tried. */
function tryPlacement(slots: readonly SlotContent[], trial: TrialPlacement): SlotContent[] {
  const { slotId, swordId, mount } = trial;
  const moved = slots.find(({ SlotID }) => SlotID === slotId)?.SwordID ?? 0;
  return slots.map((slot) => {
    if (slot.SlotID === slotId) return { ...slot, SwordID: swordId || slot.SwordID, Mount: mount };
    return swordId > 0 && slot.SwordID === swordId ? { ...slot, SwordID: moved } : slot;
  });
}

/** What the shop shows, or would show. A sword that has left the stock is not there any more. */
export function readExhibits({ craft }: GameSession, trial: TrialPlacement | null): Exhibit[] {
  const slots = craft.getAllDisplaySlots();
  const shown = trial ? tryPlacement(slots, trial) : slots;
  const usable = craft.getUsableDisplaySlots();
  const showable = (swordId: SwordId): Sword | null => {
    const sword = craft.craftingSystem.getSword(swordId);
    return sword?.Appraised && sword.Status === 'InStock' ? sword : null;
  };
  return EXHIBITION_PLACES.flatMap((place) => {
    const slot = shown.find(({ SlotID }) => SlotID === place.id);
    if (!slot) return [];
    const kind = mountKind(place, slot.Mount);
    return { place, kind, locked: place.id > usable, sword: showable(slot.SwordID) };
  });
}
