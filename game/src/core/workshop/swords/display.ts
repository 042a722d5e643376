import { displayMountFor } from '../../rules/exhibition.ts';
import type { SwordId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { DisplayMount, DisplaySlot } from '../records.ts';

const DEFAULT_POSITIONS = ['入口ショーケース', 'カウンター横', '奥の棚', '壁掛け', '特別展示台'];

export const displayOperations = {
  initializeDisplaySlots(this: CraftingFacade, positions: readonly string[] = DEFAULT_POSITIONS): void {
    this.displaySlots = new Map(
      positions.map((Position, index) => [
        index + 1,
        { SlotID: index + 1, SwordID: 0, Position, ViewCount: 0, DisplayedDay: 0 },
      ]),
    );
    this.maxDisplaySlots = positions.length;
  },

  /** The showcase decides how many of the slots stand ready. */
  getUsableDisplaySlots(this: CraftingFacade): number {
    return Math.min(this.maxDisplaySlots, this.facilityDisplayCap);
  },

  /** Copies, each with the way in which it shows its sword. */
  getAllDisplaySlots(this: CraftingFacade): (DisplaySlot & { Mount: DisplayMount })[] {
    return [...this.displaySlots.values()]
      .sort((a, b) => a.SlotID - b.SlotID)
      .map((slot) => ({ ...slot, Mount: displayMountFor(slot.SlotID, slot.Mount) }));
  },

  getDisplayedSwords(this: CraftingFacade): DisplaySlot[] {
    return this.getAllDisplaySlots().filter((slot) => slot.SwordID > 0);
  },

  /** The number of the slot that shows the sword; 0 for none. */
  isSwordDisplayed(this: CraftingFacade, swordId: SwordId): number {
    return slotOf(this, swordId)?.SlotID ?? 0;
  },

  /** Puts a sword into a slot, whatever stood there. A sword from another slot changes places with it. */
  arrangeDisplaySword(this: CraftingFacade, slotId: number, swordId: SwordId, mount: DisplayMount): boolean {
    const slot = usableSlot(this, slotId);
    const sword = this.craftingSystem.getSword(swordId);
    if (!slot || !isMount(mount) || sword?.Status !== 'InStock' || !sword.Appraised) return false;
    if (this.isSwordInGallery(swordId)) return false;
    slot.Mount = mount;
    if (slot.SwordID === swordId) return true;
    const from = slotOf(this, swordId);
    const arriving = from
      ? contentOf(from)
      : { SwordID: swordId, ViewCount: 0, DisplayedDay: this.currentDay };
    if (from) Object.assign(from, contentOf(slot));
    Object.assign(slot, arriving);
    return true;
  },

  setDisplayMount(this: CraftingFacade, slotId: number, mount: DisplayMount): boolean {
    const slot = usableSlot(this, slotId);
    if (!slot || !isMount(mount)) return false;
    slot.Mount = mount;
    return true;
  },

  removeFromDisplay(this: CraftingFacade, slotId: number): boolean {
    const slot = this.displaySlots.get(slotId);
    if (!slot?.SwordID) return false;
    emptySlot(slot);
    return true;
  },

  recordSwordView(this: CraftingFacade, slotId: number): void {
    const slot = this.displaySlots.get(slotId);
    if (slot?.SwordID) slot.ViewCount += 1;
  },

  clearDisplayData(this: CraftingFacade): void {
    for (const slot of this.displaySlots.values()) emptySlot(slot);
  },

  /** A sword that has left the stock hangs nowhere in the shop any more. Only the private gallery kept it from sale. */
  clearSwordPlaces(this: CraftingFacade, swordId: SwordId): void {
    for (const slot of this.displaySlots.values()) {
      if (slot.SwordID === swordId) emptySlot(slot);
    }
    for (const place of this.gallerySlots.values()) {
      if (place.SwordID !== swordId) continue;
      Object.assign(place, { SwordID: 0, PlacedDay: 0 });
      this.forSaleStatus.delete(swordId);
    }
  },
};

function slotOf(workshop: CraftingFacade, swordId: SwordId): DisplaySlot | undefined {
  return [...workshop.displaySlots.values()].find((slot) => swordId > 0 && slot.SwordID === swordId);
}

function usableSlot(workshop: CraftingFacade, slotId: number): DisplaySlot | undefined {
  return slotId <= workshop.getUsableDisplaySlots() ? workshop.displaySlots.get(slotId) : undefined;
}

function isMount(mount: string): boolean {
  return mount === 'wall' || mount === 'stand';
}

/** What moves with a sword from slot to slot. The mount belongs to the slot. */
function contentOf({ SwordID, ViewCount, DisplayedDay }: DisplaySlot) {
  return { SwordID, ViewCount, DisplayedDay };
}

function emptySlot(slot: DisplaySlot): void {
  Object.assign(slot, { SwordID: 0, ViewCount: 0, DisplayedDay: 0 });
}
