/*
 * Asks what shall become of swords that are back in stock after their last owner left an heir. It
 * walks from each lineage to the owner records of the predecessor, tests each sword, and writes an
 * unresolved relic into the shop's story. That relic is also what keeps the same heir from being
 * asked about the same sword again at the next opening.
 */
import { CHARACTER_CHRONICLES } from '../../../content/story/chronicle.ts';
import type { LineageRecord } from '../../lives/lineage/lineage-system.ts';
import type { OwnerRecord } from '../../lives/owners/owner-record.ts';
import type { SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../game-session.ts';

export const relicOpeningOperations = {
  /** A sword that came back from somebody with an heir: what is to become of it? */
  openRelicConsultations(this: GameSession): void {
    const owners = this.craft.observationSystem;
    const withheld = new Set([...this.getReservedSwordIds(), ...swordsOfOpenChapters(this)]);
    // Most swords that the dead once had are long with somebody else.
    const lastOwners = new Set(
      this.craft.craftingSystem
        .getSwordsInStock()
        .map(({ SwordID }) => owners.getOwnersOfSword(SwordID).at(-1)?.CustomerID),
    );
    for (const lineage of this.lineage.getAllLineages()) {
      // A cheap first sieve: a predecessor who is not the last owner of any sword in stock needs
      // no search through the records. `needsConsultation` still tests each sword.
      if (!lastOwners.has(lineage.predecessorCustomerId)) continue;
      for (const owner of owners.getOwnersOfCustomer(lineage.predecessorCustomerId)) {
        if (!withheld.has(owner.SwordID) && needsConsultation(this, lineage, owner)) {
          openConsultation(this, lineage, owner);
        }
      }
    }
  },
};

function needsConsultation(session: GameSession, lineage: LineageRecord, owner: OwnerRecord): boolean {
  const { SwordID: swordId } = owner;
  const { craft } = session;
  if (craft.craftingSystem.getSword(swordId)?.Status !== 'InStock' || craft.isSwordInGallery(swordId))
    return false;
  // Compares the objects themselves, so both lookups must hand out the same record and not copies.
  // A predecessor whose sword went to somebody else later fails here.
  if (craft.observationSystem.getOwnersOfSword(swordId).at(-1) !== owner) return false;
  const former = session.shopStory.relic(swordId);
  // A sword without a relic qualifies at once. One with a relic qualifies again only for a
  // different heir, and only when the earlier matter is resolved and has its aftermath day.
  return (
    !former || (former.heirId !== lineage.customerId && former.resolved && former.aftermathDay !== undefined)
  );
}

function openConsultation(session: GameSession, lineage: LineageRecord, owner: OwnerRecord): void {
  const sword = session.craft.craftingSystem.getSword(owner.SwordID);
  session.shopStory.setRelic({
    swordId: owner.SwordID,
    heirId: lineage.customerId,
    predecessorName: owner.OwnerName,
    predecessorRecordId: owner.RecordID,
    returnCause: lineage.end,
    initialReforgeCount: sword?.ReforgeCount ?? 0,
    resolved: false,
  });
}

/** The sword that a character's chronicle follows stays out of this while its chapters are unread. */
function swordsOfOpenChapters(session: GameSession): SwordId[] {
  return [...CHARACTER_CHRONICLES.values()].flatMap((chronicle) =>
    session.isChronicleOpen(chronicle) ? (session.getCharacterSwordBinding(chronicle.customerId) ?? []) : [],
  );
}
