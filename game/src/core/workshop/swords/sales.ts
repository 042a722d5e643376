/*
 * Sells swords in three ways: at list price, at the tag price, or to a named buyer who gets an
 * owner's record. In each, the registry must accept markAsSold before any gold is added, so a
 * refused sale leaves the purse alone. Refusals mostly leave their reason in lastError, which is
 * cleared at the start of each sale. The reservation test is a callback set from outside.
 */
import type { AdventurerId, CustomerId, SwordId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';

/** What the owner's later life depends on. */
export interface SaleBuyer {
  name: string;
  nickname?: string;
  affiliation?: string;
  customerId?: CustomerId;
  adventurerId?: AdventurerId;
  generation?: number;
  ambition?: number;
  ethics?: number;
  trust?: number;
  swordCompatibility?: number;
  /** Turns left to live. */
  lifespanDays: number;
}

export interface SaleOptions {
  /** Gold that really changed hands; absent: the price on the tag. */
  paid?: number;
}

const RESERVED = '取り置き中の魔剣は使えません（先に取り置きを解除してください）';
const NOT_FOR_SALE = 'この魔剣はコレクション（非売品）です';

export const saleOperations = {
  /** Sells to nobody in particular, at the list price. */
  sellSword(this: CraftingFacade, swordId: SwordId): boolean {
    this.lastError = '';
    // The chain stops at the first refusal, and markAsSold sits last because calling it already
    // performs the sale.
    if (this.isSwordReserved(swordId)) this.lastError = RESERVED;
    else if (!this.craftingSystem.getSword(swordId)) this.lastError = `SwordID ${swordId} が見つかりません`;
    else if (!this.craftingSystem.markAsSold(swordId)) this.lastError = this.craftingSystem.getLastError();
    if (this.lastError) return false;
    // Takes FinalPrice even when the smith has set a custom price.
    this.playerGold += this.craftingSystem.getSword(swordId)!.FinalPrice;
    return true;
  },

  sellSwordWithCustomPrice(this: CraftingFacade, swordId: SwordId, useCustomPrice = true): boolean {
    this.lastError = '';
    const sword = this.craftingSystem.getSword(swordId);
    // Read before dropSalesData, which deletes the custom price. The -1 for a missing sword never
    // reaches the purse, as the chain below refuses first.
    const price = useCustomPrice ? this.getCurrentPrice(swordId) : (sword?.FinalPrice ?? 0);
    if (this.isSwordReserved(swordId)) this.lastError = RESERVED;
    else if (!sword) this.lastError = `SwordID ${swordId} が見つかりません`;
    else if (!this.isForSale(swordId)) this.lastError = NOT_FOR_SALE;
    else if (!this.craftingSystem.markAsSold(swordId)) this.lastError = this.craftingSystem.getLastError();
    if (this.lastError) return false;
    this.playerGold += price;
    this.dropSalesData(swordId);
    return true;
  },

  /** A sale at the counter. Returns the number of the new owner's record, or -1. */
  sellSwordToBuyer(
    this: CraftingFacade,
    swordId: SwordId,
    buyer: SaleBuyer,
    options: SaleOptions = {},
  ): number {
    this.lastError = '';
    const sword = this.craftingSystem.getSword(swordId);
    if (!sword) this.lastError = `SwordID ${swordId} が見つかりません`;
    else if (!this.isForSale(swordId)) this.lastError = NOT_FOR_SALE;
    if (!sword || this.lastError) return -1;
    // A paid amount of 0 is kept, since ?? falls back to the tag only when the amount is absent.
    const price = options.paid ?? this.getCurrentPrice(swordId);
    // Tested before markAsSold, so a negative or non-finite price leaves the sword in stock.
    if (!Number.isFinite(price) || price < 0) return -1;
    if (!this.craftingSystem.markAsSold(swordId)) {
      this.lastError = this.craftingSystem.getLastError();
      return -1;
    }
    this.playerGold += price;
    this.dropSalesData(swordId);
    // The record calls the name ownerName; the buyer's other fields pass through under their own
    // names.
    const { name, ...person } = buyer;
    const recordId = this.observationSystem.registerSale({
      ...person,
      ownerName: name,
      swordId,
      salePrice: price,
      swordQuality: sword.Quality,
      swordErosion: sword.AppraisalResult?.ErosionLevel ?? 0,
      skills: this.getSwordSkills(sword),
      soldDay: this.currentDay,
    });
    this.craftingSystem.addChronicle(swordId, {
      Day: this.currentDay,
      Type: 'Sold',
      Text: `${name}の手に渡った`,
    });
    // Fame follows the quality and not the price, so a gift earns as much as a sale.
    this.addReputationFromSwordQuality(sword.Quality);
    return recordId;
  },

  setSwordReservationCheck(this: CraftingFacade, isReserved: ((swordId: SwordId) => boolean) | null): void {
    this.swordReservationCheck = isReserved;
  },

  /** Promised to somebody: the sword may not be used for anything else. */
  isSwordReserved(this: CraftingFacade, swordId: SwordId): boolean {
    // With no check installed, no sword counts as reserved.
    return this.swordReservationCheck?.(swordId) ?? false;
  },
};
