/*
 * Moves swords between owners, heirs, adventurers and the workshop's stock. The observation system
 * keeps the owner records and is asked first; if it refuses, nothing else is changed. After that
 * the registry, the quest system's equipped sword and the chronicle are brought into line. Returns
 * and inheritances end with checkLegend, since they can be what makes a sword a legend.
 */
import type { ObservationEvent, OwnerRecord } from '../../lives/owners/owner-record.ts';
import type { AdventurerId, CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { ChronicleType } from './sword.ts';

type ReclaimReason = 'retirement' | 'death' | 'refund' | 'buyback' | 'loan';

/**
 * Keyed by every ReclaimReason, so a new reason does not compile until it has a text.
 */
const RETURN_TEXTS: Readonly<Record<ReclaimReason, (owner: string) => string>> = {
  retirement: (owner) => `${owner}が退き、工房へ戻った`,
  death: (owner) => `${owner}の死後、工房へ戻った`,
  refund: (owner) => `${owner}へ代金を返し、工房へ引き取った`,
  buyback: (owner) => `${owner}から買い戻し、工房へ戻った`,
  loan: (owner) => `${owner}から貸し出した剣が戻った`,
};

export const transferOperations = {
  /** Gives an owner another sword for theirs. Returns the sword that comes back, or -1. */
  exchangeSwordWithOwner(this: CraftingFacade, recordId: number, offeredId: SwordId): SwordId {
    // Must be cleared first: a message left from an earlier call would make the test below refuse
    // a valid exchange.
    this.lastError = '';
    const owner = this.observationSystem.getOwnerRecord(recordId);
    const offered = this.craftingSystem.getSword(offeredId);
    // The first reason that holds is the one reported, with the owner tested before the offered
    // sword.
    if (owner?.Status !== 'Active' && owner?.Status !== 'Hero') {
      this.lastError = '交換できる所有者ではありません';
    } else if (this.isSwordReserved(offeredId)) {
      this.lastError = '取り置き中の魔剣は使えません（先に取り置きを解除してください）';
    } else if (offered?.Status !== 'InStock' || !offered.Appraised) {
      this.lastError = '交換品は在庫中の鑑定済み魔剣である必要があります';
    } else if (!this.isForSale(offeredId)) {
      this.lastError = '非売品の魔剣は交換に使えません';
    }
    if (!owner || !offered || this.lastError) return -1;

    // The owner's record is changed before the registry, because this step can still refuse, and
    // then both swords are where they were.
    const returnedId = this.observationSystem.exchangeOwnedSword(recordId, {
      swordId: offeredId,
      swordQuality: offered.Quality,
      swordErosion: offered.AppraisalResult?.ErosionLevel ?? 0,
      skills: this.getSwordSkills(offered),
      day: this.currentDay,
    });
    if (returnedId < 0) {
      this.lastError = '所有者の記録を更新できませんでした';
      return -1;
    }
    this.craftingSystem.markAsSold(offeredId);
    this.dropSalesData(offeredId);
    // An exchanged sword returns with no growth in quality.
    this.craftingSystem.returnSwordToStock(returnedId, 0);
    // Only the hand that held the returned sword gets the new one. If the adventurer carries
    // another sword, the new one stays in reserve.
    if (this.questSystem.getAdventurer(owner.AdventurerID)?.EquippedSwordID === returnedId) {
      this.questSystem.equipSword(owner.AdventurerID, offeredId);
    }
    chronicle(this, returnedId, 'Returned', `${owner.OwnerName}との交換交渉で工房へ戻った`);
    chronicle(this, offeredId, 'Sold', `${owner.OwnerName}へ交換品として渡った`);
    return returnedId;
  },

  /** Takes a sword back from whoever holds it. Only a sword that was laid down for good has grown. */
  reclaimSwordFromOwner(
    this: CraftingFacade,
    swordId: SwordId,
    reason: ReclaimReason = 'retirement',
  ): boolean {
    this.lastError = '';
    const isDead = reason === 'death';
    // Closes the owner's record and yields it. Without an owner the sword, its chronicle and the
    // adventurer stay untouched.
    const owner = this.observationSystem.markRetired(swordId, this.currentDay, isDead ? 'Dead' : 'Retired');
    if (!owner) return false;
    // Comes after the record is closed, since rearmAdventurer looks through active owners and
    // could otherwise pick the same sword again.
    if (owner.AdventurerID > 0) this.rearmAdventurer(owner.AdventurerID, swordId);
    chronicle(this, swordId, 'Returned', RETURN_TEXTS[reason](owner.OwnerName));
    const hasGrown = isDead || reason === 'retirement';
    // Retirement and death add inheritanceGrowth; refund, buyback and loan add 0.
    this.craftingSystem.returnSwordToStock(swordId, hasGrown ? this.inheritanceGrowth : 0);
    // Checked after the return, so that quality gained there already counts towards the minimum.
    this.checkLegend(swordId);
    return true;
  },

  // A customer heir carries adventurerId 0, so nothing is equipped. Returns false, with no
  // chronicle entry, when the record cannot be passed on.
  transferSwordToHeirCustomer(
    this: CraftingFacade,
    swordId: SwordId,
    customerId: CustomerId,
    name: string,
    lifespanDays: Turn,
  ): boolean {
    const heir = { name, customerId, adventurerId: 0, lifespanDays };
    if (!this.observationSystem.passToHeir(swordId, heir)) return false;
    chronicle(this, swordId, 'Inherited', `${name}へ受け継がれた`);
    this.checkLegend(swordId);
    return true;
  },

  transferSwordToHeir(
    this: CraftingFacade,
    swordId: SwordId,
    adventurerId: AdventurerId,
    name: string,
  ): boolean {
    const adventurer = this.questSystem.getAdventurer(adventurerId);
    // An adventurer who cannot be found counts as the first generation.
    const generation = adventurer ? adventurerGeneration(adventurer) : 1;
    if (!this.observationSystem.passToHeir(swordId, { name, adventurerId, generation })) return false;
    // Equipping is noted twice, on the sword in the registry and on the adventurer in the quest
    // system; the two must agree.
    this.craftingSystem.equipToAdventurer(swordId, adventurerId);
    this.questSystem.equipSword(adventurerId, swordId);
    chronicle(this, swordId, 'Inherited', `${name}へ受け継がれた`);
    this.checkLegend(swordId);
    return true;
  },

  /** An adventurer whose sword is gone takes up another one of this shop, if there is one to take up. */
  rearmAdventurer(this: CraftingFacade, adventurerId: AdventurerId, goneSwordId: SwordId): void {
    const adventurer = this.questSystem.getAdventurer(adventurerId);
    // Losing a reserve sword changes nothing, and neither does an unknown adventurer.
    if (adventurer?.EquippedSwordID !== goneSwordId) return;
    // The ID alone is not enough: the owner's name must also be the adventurer's present name. The
    // first match in the list is taken.
    const next = this.observationSystem
      .getActiveOwners()
      .find((owner) => owner.AdventurerID === adventurerId && owner.OwnerName === adventurer.Name);
    // 0 leaves the adventurer without a sword.
    this.questSystem.equipSword(adventurerId, next?.SwordID ?? 0);
  },

  /** Decides which swords come back from dead owners: some are buried with them. */
  setSwordReturnFilter(this: CraftingFacade, comesBack: (swordId: SwordId) => boolean): void {
    // The filter is handed to the observation system, which does the asking.
    this.observationSystem.setSwords({ comesBack });
  },

  getAllOwners(this: CraftingFacade): OwnerRecord[] {
    return this.observationSystem.getAllOwners();
  },

  getActiveOwners(this: CraftingFacade): OwnerRecord[] {
    return this.observationSystem.getActiveOwners();
  },

  getObservationLog(this: CraftingFacade, count = 50): ObservationEvent[] {
    return this.observationSystem.getEventLog(count);
  },
};

/**
 * Dates each entry with the workshop's current day, so callers supply only the type and the text.
 */
function chronicle(workshop: CraftingFacade, swordId: SwordId, type: ChronicleType, text: string): void {
  workshop.craftingSystem.addChronicle(swordId, { Day: workshop.currentDay, Type: type, Text: text });
}
