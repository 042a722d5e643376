/*
 * Manages the slots of the smith's private room and ties them to whether a sword is for sale.
 * Placing a sword runs through a row of checks first, then fills the slot and takes the sword off
 * sale; removing it reverses both. A slot with SwordID 0 is empty.
 */
import type { SwordId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { GallerySlot } from '../records.ts';

const DEFAULT_POSITIONS = ['名匠の壁', '思い出の棚', '中央台座', '窓辺', '隠し棚', '師の遺品棚'];

export const galleryOperations = {
  initializePrivateGallery(this: CraftingFacade, positions: readonly string[] = DEFAULT_POSITIONS): void {
    // Slots are numbered from 1 by position, and a new call replaces the old ones with empty
    // slots.
    this.gallerySlots = new Map(
      positions.map((Position, index) => [
        index + 1,
        { SlotID: index + 1, SwordID: 0, Position, PlacedDay: 0 },
      ]),
    );
    this.maxGallerySlots = positions.length;
  },

  getPrivateGallery(this: CraftingFacade): GallerySlot[] {
    return Array.from(this.gallerySlots.values(), (slot) => ({ ...slot })).sort(
      (a, b) => a.SlotID - b.SlotID,
    );
  },

  getGalleryDisplayedSwords(this: CraftingFacade): GallerySlot[] {
    return this.getPrivateGallery().filter((slot) => slot.SwordID > 0);
  },

  isSwordInGallery(this: CraftingFacade, swordId: SwordId): boolean {
    // Empty slots hold 0, so without the test on the id a search for 0 would find one.
    return [...this.gallerySlots.values()].some((slot) => swordId > 0 && slot.SwordID === swordId);
  },

  /** What hangs in the smith's own room is not for sale. */
  displaySwordInRoom(this: CraftingFacade, slotId: number, swordId: SwordId): boolean {
    this.lastError = roomRefusal(this, slotId, swordId);
    if (this.lastError) return false;
    // The slot is sure to exist here, because `roomRefusal` has looked it up.
    Object.assign(this.gallerySlots.get(slotId)!, { SwordID: swordId, PlacedDay: this.currentDay });
    this.setForSale(swordId, false);
    return true;
  },

  removeFromRoom(this: CraftingFacade, slotId: number): boolean {
    const slot = this.gallerySlots.get(slotId);
    if (!slot?.SwordID) return false;
    // Comes before the slot is emptied, since it reads the id from there. A sword that has left
    // the stock is not put on sale.
    if (this.craftingSystem.getSword(slot.SwordID)?.Status === 'InStock') this.setForSale(slot.SwordID, true);
    Object.assign(slot, { SwordID: 0, PlacedDay: 0 });
    return true;
  },
};

function roomRefusal(workshop: CraftingFacade, slotId: number, swordId: SwordId): string {
  const slot = workshop.gallerySlots.get(slotId);
  if (!slot) return `私室スロット ${slotId} が見つかりません`;
  const sword = workshop.craftingSystem.getSword(swordId);
  if (!sword) return `SwordID ${swordId} が見つかりません`;
  if (sword.Status !== 'InStock') return '魔剣は在庫中ではありません';
  // A sword hangs in one place at a time; `arrangeDisplaySword` refuses gallery swords in turn.
  if (workshop.isSwordDisplayed(swordId)) return '魔剣は店頭に展示中です';
  if (workshop.isSwordInGallery(swordId)) return '魔剣は既に私室に展示中です';
  return slot.SwordID > 0 ? 'スロットは空ではありません' : '';
}
