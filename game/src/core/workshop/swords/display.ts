import { displayMountFor } from '../../rules/exhibition.ts';
import type { SwordId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { DisplayMount, DisplaySlot } from '../records.ts';

const DEFAULT_POSITIONS = ['入口ショーケース', 'カウンター横', '奥の棚', '壁掛け', '特別展示台'];

function initializeDisplaySlots(
  this: CraftingFacade,
  positions: readonly string[] = DEFAULT_POSITIONS,
): void {
  this.displaySlots = new Map(
    positions.map((Position, index) => [
      index + 1,
      { SlotID: index + 1, SwordID: 0, Position, ViewCount: 0, DisplayedDay: 0 },
    ]),
  );
  this.maxDisplaySlots = positions.length;
}

/** The showcase decides how many of the slots stand ready. */
function getUsableDisplaySlots(this: CraftingFacade): number {
  return Math.min(this.maxDisplaySlots, this.facilityDisplayCap);
}

function getMaxDisplaySlots(this: CraftingFacade): number {
  return this.maxDisplaySlots;
}

/** Copies, each with the way in which it shows its sword. */
function getAllDisplaySlots(this: CraftingFacade): (DisplaySlot & { Mount: DisplayMount })[] {
  return [...this.displaySlots.values()]
    .sort((a, b) => a.SlotID - b.SlotID)
    .map((slot) => ({ ...slot, Mount: displayMountFor(slot.SlotID, slot.Mount) }));
}

function getEmptyDisplaySlots(this: CraftingFacade): number[] {
  const usable = this.getUsableDisplaySlots();
  return this.getAllDisplaySlots()
    .filter((slot) => slot.SwordID === 0 && slot.SlotID <= usable)
    .map((slot) => slot.SlotID);
}

function getDisplayedSwords(this: CraftingFacade): DisplaySlot[] {
  return this.getAllDisplaySlots().filter((slot) => slot.SwordID > 0);
}

/** 0 for an empty or missing slot. */
function getDisplayedSwordID(this: CraftingFacade, slotId: number): SwordId {
  return this.displaySlots.get(slotId)?.SwordID ?? 0;
}

/** The number of the slot that shows the sword; 0 for none. */
function isSwordDisplayed(this: CraftingFacade, swordId: SwordId): number {
  return slotOf(this, swordId)?.SlotID ?? 0;
}

function displaySword(this: CraftingFacade, slotId: number, swordId: SwordId): boolean {
  this.lastError = displayRefusal(this, slotId, swordId);
  if (this.lastError) return false;
  const shown = { SwordID: swordId, ViewCount: 0, DisplayedDay: this.currentDay };
  Object.assign(this.displaySlots.get(slotId)!, shown);
  return true;
}

/** Puts a sword into a slot, whatever stood there. A sword from another slot changes places with it. */
function arrangeDisplaySword(
  this: CraftingFacade,
  slotId: number,
  swordId: SwordId,
  mount: DisplayMount,
): boolean {
  const slot = usableSlot(this, slotId);
  const sword = this.craftingSystem.getSword(swordId);
  if (!slot || !isMount(mount) || sword?.Status !== 'InStock' || !sword.Appraised) return false;
  if (this.isSwordInGallery(swordId)) return false;
  slot.Mount = mount;
  if (slot.SwordID === swordId) return true;
  const from = slotOf(this, swordId);
  const arriving = from ? contentOf(from) : { SwordID: swordId, ViewCount: 0, DisplayedDay: this.currentDay };
  if (from) Object.assign(from, contentOf(slot));
  Object.assign(slot, arriving);
  return true;
}

function setDisplayMount(this: CraftingFacade, slotId: number, mount: DisplayMount): boolean {
  const slot = usableSlot(this, slotId);
  if (!slot || !isMount(mount)) return false;
  slot.Mount = mount;
  return true;
}

function removeFromDisplay(this: CraftingFacade, slotId: number): boolean {
  const slot = this.displaySlots.get(slotId);
  if (!slot?.SwordID) return false;
  emptySlot(slot);
  return true;
}

function recordSwordView(this: CraftingFacade, slotId: number): void {
  const slot = this.displaySlots.get(slotId);
  if (slot?.SwordID) slot.ViewCount += 1;
}

function clearDisplayData(this: CraftingFacade): void {
  for (const slot of this.displaySlots.values()) emptySlot(slot);
}

/** A sword that has left the stock hangs nowhere in the shop any more. Only the private gallery kept it from sale. */
function clearSwordPlaces(this: CraftingFacade, swordId: SwordId): void {
  for (const slot of this.displaySlots.values()) {
    if (slot.SwordID === swordId) emptySlot(slot);
  }
  for (const place of this.gallerySlots.values()) {
    if (place.SwordID !== swordId) continue;
    Object.assign(place, { SwordID: 0, PlacedDay: 0 });
    this.forSaleStatus.delete(swordId);
  }
}

function displayRefusal(workshop: CraftingFacade, slotId: number, swordId: SwordId): string {
  const slot = workshop.displaySlots.get(slotId);
  if (!slot) return `SlotID ${slotId} が見つかりません`;
  if (slotId > workshop.getUsableDisplaySlots())
    return 'この展示枠はまだ使えない（展示棚を普請すると増える）';
  const sword = workshop.craftingSystem.getSword(swordId);
  if (!sword) return `SwordID ${swordId} が見つかりません`;
  if (sword.Status !== 'InStock') return '魔剣は在庫中ではありません';
  if (!sword.Appraised || workshop.isSwordDisplayed(swordId)) {
    return '鑑定済みで、まだ店頭に展示していない剣を選ぶ';
  }
  if (workshop.isSwordInGallery(swordId)) return '魔剣は私室ギャラリーに展示中です';
  return slot.SwordID > 0 ? 'スロットは空ではありません' : '';
}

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

export const displayOperations = {
  initializeDisplaySlots,
  getUsableDisplaySlots,
  getMaxDisplaySlots,
  getAllDisplaySlots,
  getEmptyDisplaySlots,
  getDisplayedSwords,
  getDisplayedSwordID,
  isSwordDisplayed,
  displaySword,
  arrangeDisplaySword,
  setDisplayMount,
  removeFromDisplay,
  recordSwordView,
  clearDisplayData,
  clearSwordPlaces,
};
