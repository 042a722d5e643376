/*
 * Connects the quest system to the rest of the workshop: it decides whether an adventurer may go,
 * looks up the sword, and books gold and materials into the shop. The functions take a
 * `CraftingFacade` as `this` and keep no state of their own. What they share lives on the facade,
 * chiefly the last error, the gold and the day of each adventurer's latest quest. Some operations
 * touch two systems and must keep both sides in step, such as the sword carried and the record of
 * its bearer.
 */
import type { AdventurerId, CustomerId, QuestId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../../workshop/crafting-facade.ts';
import { type QuestResult, unearnedResult } from './quest-system.ts';

export interface QuestSwordBonus {
  swordQuality: number;
  effectivePower: number;
}

export const questOperations = {
  /** An adventurer goes out and is back within the turn. Each can do that once a turn. */
  executeQuestDetailed(this: CraftingFacade, adventurerId: AdventurerId, questId: QuestId): QuestResult {
    // An empty refusal also clears the error left by an earlier call, so a run that goes ahead
    // starts with none.
    this.lastError = questRefusal(this, adventurerId);
    if (this.lastError) return unearnedResult(adventurerId, questId, this.lastError);
    const { swordQuality, effectivePower } = this.getQuestSwordBonus(adventurerId);
    const result = this.questSystem.executeQuest(adventurerId, questId, swordQuality, effectivePower);
    // Only a run with a known quest uses up the turn, since an unknown id leaves the name empty.
    // The name is set before the level check, so an attempt refused for a low level counts too.
    if (result.QuestName) this.immediateQuestDayByAdventurer.set(adventurerId, this.currentDay);
    // The quest system has already raised experience and rank on the record; only the shop's share
    // is booked here.
    if (result.Success) {
      this.playerGold += result.GoldGained;
      for (const drop of result.ObtainedMaterials) {
        this.materialManager.addMaterial(drop.MaterialID, drop.Quantity, drop.Quality);
      }
    }
    return result;
  },

  executeQuest(this: CraftingFacade, adventurerId: AdventurerId, questId: QuestId): boolean {
    return this.executeQuestDetailed(adventurerId, questId).Success;
  },

  /** What the sword at the adventurer's side is worth out there. */
  getQuestSwordBonus(this: CraftingFacade, adventurerId: AdventurerId): QuestSwordBonus {
    // 0 stands for no sword, for an unknown adventurer as well; the quality then falls back to 0
    // unless a sword is found under that id.
    const swordId = this.questSystem.getAdventurer(adventurerId)?.EquippedSwordID ?? 0;
    return {
      swordQuality: this.craftingSystem.getSword(swordId)?.Quality ?? 0,
      effectivePower: this.getSwordEffectivePower(swordId),
    };
  },

  /** A customer takes up the road. */
  registerCustomerAsAdventurer(
    this: CraftingFacade,
    customerId: CustomerId,
    level = 1,
    strength = 10,
    luck = 10,
    endurance = 10,
    hireCost = 100,
    options: { appearanceKey?: string; isUnique?: boolean } = {},
  ): AdventurerId {
    const person = this.personLinkManager.getPersonByCustomerID(customerId);
    // `||` rather than `??`, so that an empty name also falls back to the label with the
    // customer's number.
    const name = person?.Name || `顧客${customerId}`;
    const id = this.questSystem.addAdventurer(name, level, strength, luck, endurance, hireCost);
    // A known person only gets the new id attached. A stranger is registered with both ids at
    // once, so the lookups between customer and adventurer work either way.
    if (person) this.personLinkManager.linkAdventurer(person.PersonID, id);
    else this.personLinkManager.registerPerson(name, customerId, id);
    // The record was added a few lines above, hence the assertion. It is live, so the optional
    // fields can be set directly on it.
    const adventurer = this.questSystem.getAdventurer(id)!;
    if (options.appearanceKey !== undefined) adventurer.AppearanceKey = options.appearanceKey;
    // Compared with undefined so that an explicit false is still written.
    if (options.isUnique !== undefined) adventurer.IsUnique = options.isUnique;
    return id;
  },

  // The sword and the adventurer each hold their side of the link, and both are released. The
  // result speaks only for the adventurer: true even when nothing was carried, false when the id
  // is unknown.
  unequipAdventurer(this: CraftingFacade, adventurerId: AdventurerId): boolean {
    const carried = this.craftingSystem.getEquippedSword(adventurerId);
    if (carried) this.craftingSystem.unequipSword(carried.SwordID);
    return this.questSystem.unequipSword(adventurerId);
  },

  /** 0 when the customer is no adventurer. */
  getAdventurerIDByCustomerID(this: CraftingFacade, customerId: CustomerId): AdventurerId {
    return this.personLinkManager.getAdventurerIDFromCustomer(customerId);
  },

  /** 0 when the adventurer is no customer. */
  getCustomerIDByAdventurerID(this: CraftingFacade, adventurerId: AdventurerId): CustomerId {
    return this.personLinkManager.getCustomerIDFromAdventurer(adventurerId);
  },
};

/**
 * Gives the reason for a refusal, or an empty string when the way is free. Existence comes first
 * because the later checks read the record. Adventurers who are not hired may go as well.
 */
function questRefusal(workshop: CraftingFacade, adventurerId: AdventurerId): string {
  const adventurer = workshop.questSystem.getAdventurer(adventurerId);
  if (!adventurer) return `AdventurerID ${adventurerId} が見つかりません`;
  if (adventurer.Status !== 'Available' && adventurer.Status !== 'Hired') {
    return `冒険者は多忙です（現在: ${adventurer.Status}）`;
  }
  if (workshop.immediateQuestDayByAdventurer.get(adventurerId) === workshop.currentDay) {
    return 'この冒険者はこの半月すでにクエストへ出た（1人1ターン1件まで）';
  }
  return '';
}
