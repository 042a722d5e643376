/*
 * Ends an adventurer's life and puts somebody else into the same record, under the same number.
 * reincarnate leads: it settles what the dead person held, has reincarnateUnique or respawnMob
 * overwrite the record in place, and then either ties the heir to the predecessor or lets a
 * stranger begin afresh. Because the record object stays the same, whatever is needed of the old
 * person has to be read before the overwriting, and whatever needs the new name has to come after
 * it. The operations run with the GameSession as this, while the helpers below take it as an
 * argument.
 */
import type { AdventurerRecord } from '../../rules/database/records.ts';
import type { AdventurerId, CustomerId, SwordId } from '../../rules/ids.ts';
import { isOpenWish } from '../../rules/open-wish.ts';
import { DELIVERY_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import { isWomansName } from '../../rules/people/womens-names.ts';
import { titleOrName } from '../../rules/sword-title.ts';
import type { GameSession } from '../../session/game-session.ts';
import { adventurerLifespan, NAME_COUNT, newcomer, reborn } from './life-rules.ts';
import type { LineageEnd } from './lineage-system.ts';
import { closeWish, passWishOn } from './open-wishes.ts';

export interface ReincarnationNote {
  adventurerId: AdventurerId;
  nickname: string;
  affiliation: string;
  predecessorName: string;
  successorName: string;
  /** 1 for a newcomer who has nothing to do with the predecessor's name. */
  generation: number;
  /**
   * Present only when true; a stranger's note lacks it.
   */
  isHeir?: boolean;
  /**
   * Present only when an heir took over a bequeathed sword.
   */
  inheritedSwordName?: string;
}

export const reincarnationOperations = {
  /** An adventurer's life is over; somebody else goes on under the same number. */
  reincarnate(this: GameSession, adventurer: AdventurerRecord, end: LineageEnd = 'died'): ReincarnationNote {
    const id = adventurer.AdventurerID;
    const day = this.getDay();
    // No customer becomes 0, and for 0 neither partFromCustomer nor buildLineage does anything.
    const customerId = Math.max(0, this.craft.getCustomerIDByAdventurerID(id));
    // Name and nickname are copied now, since the record will soon carry the successor's.
    const predecessorName = adventurer.Name;
    const predecessorNickname = adventurer.Nickname ?? '';
    // Comes before the successor's name is picked, so that the name just freed is not handed
    // straight on.
    this.customer.layNameToRest(predecessorName);

    // Has to be known before layDownSwords, which would otherwise take the promised sword back
    // with the rest.
    const bequest = takeBequest(this, id, customerId);
    this.keepYuriFate(id, end);
    layDownSwords(this, adventurer, customerId, bequest);
    const isHeir = this.hasHeirFor(id, bequest > 0);
    if (!isHeir) partFromCustomer(this, customerId);
    const note = adventurer.IsUnique
      ? this.reincarnateUnique(adventurer, predecessorName)
      : this.respawnMob(adventurer, predecessorName);

    closeErrands(this, adventurer, isHeir);
    // By now adventurer.Name is the successor's, and that is the name closeAccount passes on.
    for (const number of this.personMemoryIds(id)) closeAccount(this, number, adventurer, isHeir);

    if (isHeir) {
      note.isHeir = true;
      // The rewriting may have given a nickname of its own. An heir keeps the family's, in the
      // note as well as in the record.
      note.nickname = predecessorNickname;
      adventurer.Nickname = predecessorNickname;
      if (customerId > 0) {
        // Here the heir keeps the predecessor's customer number, so both numbers are the same.
        this.buildLineage({
          predecessorCustomerId: customerId,
          heirCustomerId: customerId,
          heirAdventurerId: id,
          predecessorName,
          predecessorNickname,
          end,
          bequeathedSwordId: bequest,
        });
      }
      // respawnMob reports generation 1 even for an heir. If the lineage record just built says 2,
      // the note becomes 2; a unique adventurer already at 3 stays at 3. Without a lineage record
      // 2 is the least.
      note.generation = Math.max(note.generation, this.lineage.get(customerId)?.generation ?? 2);
      if (bequest > 0) {
        // The sword changes hands first, so that the heir's lifespan can then be shared with it
        // too.
        this.craft.transferSwordToHeir(bequest, id, adventurer.Name);
        this.shareLifeWithSwords(adventurer);
        this.lineage.reopenForHeir(bequest);
        const sword = this.craft.craftingSystem.getSword(bequest);
        note.inheritedSwordName = titleOrName(sword);
      }
    } else if (bequest > 0) {
      // layDownSwords passed this sword over because it was promised. With no heir to take it, it
      // is retired and goes back into stock here.
      this.craft.observationSystem.markRetired(bequest, day);
      this.craft.craftingSystem.returnSwordToStock(bequest, 0);
      this.lineage.unbury(bequest);
    }
    forgetPerson(this, adventurer, predecessorName, isHeir);
    const heirTrust = this.conversation.hasMemory(customerId)
      ? this.conversation.memory(customerId).inheritedTrust
      : undefined;
    // buildLineage has already set the trust, but forgetPerson then deleted the nature that held
    // it. It is therefore taken from the conversation memory and written into the new nature.
    if (isHeir && heirTrust !== undefined) this.getCustomerNature(customerId).trust = heirTrust;
    return note;
  },

  reincarnateUnique(
    this: GameSession,
    adventurer: AdventurerRecord,
    predecessorName: string,
  ): ReincarnationNote {
    const id = adventurer.AdventurerID;
    // The face stays.
    const isWoman = isWomansName(adventurer.Name);
    // isWoman was settled from the old name, before the record is overwritten. respawnMob makes no
    // such condition.
    const nameFor = (draw: number) => this.customer.pickUnusedName(draw * NAME_COUNT, isWoman);
    Object.assign(adventurer, reborn(adventurer, nameFor, this.lifeBalance));
    const generation = adventurer.Generation ?? 1;
    this.training.reincarnateReset(id, adventurerLifespan(id, generation, this.lifeBalance));
    return describe(adventurer, predecessorName, generation);
  },

  respawnMob(this: GameSession, adventurer: AdventurerRecord, predecessorName: string): ReincarnationNote {
    const id = adventurer.AdventurerID;
    // Collected before the overwriting, so the predecessor's own nickname still counts as taken.
    const takenNicknames = new Set(this.craft.questSystem.getAllAdventurers().map((one) => one.Nickname));
    const { Affiliation = [], Nicknames = [] } = this.craft.gameDataLoader.getCustomerDatabase() ?? {};
    const nameFor = (draw: number) => this.customer.pickUnusedName(draw * NAME_COUNT);
    Object.assign(adventurer, newcomer(adventurer, { Affiliation, Nicknames }, nameFor, takenNicknames));
    this.craft.questSystem.normalizeExperienceForLevel(adventurer);
    const lifespan = adventurerLifespan(id, adventurer.RespawnCount ?? 1, this.lifeBalance);
    this.training.reincarnateReset(id, lifespan);
    // Everyone starts as generation 1 here; reincarnate raises the number if it turns out to be an
    // heir.
    return describe(adventurer, predecessorName, 1);
  },
};

/** The dead can only hand down what they still held at the end. */
function takeBequest(session: GameSession, id: AdventurerId, customerId: CustomerId): SwordId {
  // A promise made as a customer counts only if there is none under the adventurer number.
  const swordId =
    session.lineage.takeBequestOfAdventurer(id) || session.lineage.takeBequestOfCustomer(customerId);
  // The latest owner record decides. Without any record, or if that owner lost the sword, retired
  // or is somebody else, the answer is 0, meaning no bequest.
  const owner = session.craft.observationSystem.getOwnersOfSword(swordId).at(-1);
  if (!owner || owner.Status === 'Lost' || owner.Status === 'Retired') return 0;
  const isTheirs = owner.AdventurerID === id || session.resolveAdventurerId(owner.CustomerID) === id;
  return isTheirs ? swordId : 0;
}

/** Nobody goes on as this customer: the newcomer in the adventurer's place is a stranger to the shop. */
function partFromCustomer(session: GameSession, customerId: CustomerId): void {
  if (customerId <= 0) return;
  session.craft.personLinkManager.unlinkAdventurer(customerId);
  // forgetPerson lifts this mark again if the number is still among personMemoryIds after the link
  // has been cut.
  session.deceasedCustomers.add(customerId);
}

/** The swords come back to the shop, but for those that the family keeps. */
function layDownSwords(
  session: GameSession,
  adventurer: AdventurerRecord,
  customerId: CustomerId,
  bequest: SwordId,
): void {
  const { observationSystem, questSystem } = session.craft;
  const id = adventurer.AdventurerID;
  // A sale can be found under both the adventurer and the customer number. The set handles such a
  // record once, as long as both lookups return the same object.
  const owned = new Set([
    ...observationSystem.getOwnersOfAdventurer(id),
    ...observationSystem.getOwnersOfCustomer(customerId),
  ]);
  for (const owner of owned) {
    if (owner.Custody || (owner.Status !== 'Active' && owner.Status !== 'Hero')) continue;
    if (owner.SwordID === bequest) continue;
    // A buried sword was left with its owner by agreement: its record ends, but it does not come
    // back to the shop. The others are reclaimed.
    if (session.lineage.isBuried(owner.SwordID)) {
      observationSystem.endOwner(owner.RecordID, session.getDay());
      if (adventurer.EquippedSwordID === owner.SwordID) questSystem.unequipSword(id);
    } else {
      session.craft.reclaimSwordFromOwner(owner.SwordID, 'death');
    }
  }
  // Catches a sword that is still equipped though no record in the loop released it. The bequest
  // stays in hand for the heir.
  if (adventurer.EquippedSwordID > 0 && adventurer.EquippedSwordID !== bequest) {
    session.craft.unequipAdventurer(id);
  }
}

/** An heir still brings what was found; nobody asks the heir for anything that was agreed before. */
function closeErrands(session: GameSession, adventurer: AdventurerRecord, isHeir: boolean): void {
  const id = adventurer.AdventurerID;
  for (const request of session.requests.getActiveRequests()) {
    if (request.AdventurerID === id) session.declineAdventurerRequest(request.RequestID);
  }
  for (const commission of session.materialCommissions.getAllCommissions()) {
    if (commission.AdventurerID === id) session.removeMaterialCommission(commission.CommissionID);
  }
  // What was found is still owed to the shop: an heir brings it under the new name, while a
  // stranger's arrival settles it at once.
  for (const delivery of session.materialCommissions.getPendingDeliveries()) {
    if (delivery.AdventurerID !== id) continue;
    if (isHeir) delivery.AdventurerName = adventurer.Name;
    else session.materialCommissions.resolveDelivery(delivery.DeliveryID);
  }
  const deliveryId = DELIVERY_CUSTOMER_BASE + (id as number);
  // Cancels the expected visits under all numbers of this person. With an heir to adventurer 40,
  // only the visit under DELIVERY_CUSTOMER_BASE + 40 is kept.
  session.expectNoMore(
    (customerId) => session.resolveAdventurerId(customerId) === id && !(isHeir && customerId === deliveryId),
  );
}

/** What waited under this number ends. An heir may still want the sword that was wished for. */
function closeAccount(
  session: GameSession,
  customerId: CustomerId,
  successor: AdventurerRecord,
  isHeir: boolean,
): void {
  session.customer.startNextGeneration(customerId, successor.Name);
  session.aftermath.cancelFor(customerId);
  session.shopStory.cancel(customerId);
  for (const wish of session.customerWishes) {
    // Wishes already settled stay as they were. An open one passed on day 10 to an heir runs until
    // day 16.
    if (wish.customerId !== customerId || !isOpenWish(wish)) continue;
    if (isHeir) passWishOn(wish, { customerId, name: successor.Name }, session.getDay());
    else closeWish(wish);
  }
}

/** The shop starts over with whoever comes under the old numbers. */
function forgetPerson(
  session: GameSession,
  adventurer: AdventurerRecord,
  predecessorName: string,
  isHeir: boolean,
): void {
  const id = adventurer.AdventurerID;
  for (const customerId of session.personMemoryIds(id)) {
    // An offer to retire was the predecessor's own affair, so it goes even if the number belongs
    // to no known customer.
    session.lineage.resolveRetirement(customerId);
    if (!session.customer.getCustomer(customerId)) continue;
    session.deceasedCustomers.delete(customerId);
    session.continuingCases.succeedPerson(
      customerId,
      isHeir ? customerId : null,
      session.getDay(),
      predecessorName,
      adventurer.Name,
      isHeir ? session.casePersonIdentity(customerId) : undefined,
    );
    // Under these numbers the person is known through requests, so the trust handed on is the
    // affinity earned there.
    if (customerId >= DELIVERY_CUSTOMER_BASE) {
      session.conversation.inheritFrom(customerId, session.requests.getAffinity(id));
    }
    session.customerNatures.delete(customerId);
  }
}

/**
 * To be called after the record is overwritten, since it takes the successor's name from it.
 */
function describe(
  adventurer: AdventurerRecord,
  predecessorName: string,
  generation: number,
): ReincarnationNote {
  return {
    adventurerId: adventurer.AdventurerID,
    nickname: adventurer.Nickname ?? '',
    affiliation: adventurer.Affiliation ?? '',
    predecessorName,
    successorName: adventurer.Name,
    generation,
  };
}
