/*
 * Reconstructs through whose hands a sword has passed and cuts the story down to what the current
 * appraisal eye can make out. Owner records supply the known hands, while the sword's own counters
 * reveal how many went unrecorded. The visibility is worked out once and then decides both whether
 * entries are listed and which fields each one carries. The owner counts are returned whatever the
 * visibility.
 */
import type { Custody, OwnerRecord, OwnerStatus } from '../../lives/owners/owner-record.ts';
import { type ProvenanceVisibility, provenanceVisibility } from '../../rules/balance/insight.ts';
import type { SwordId, Turn } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** One former or present owner, as far as the eye can tell. */
export interface ProvenanceEntry {
  order: number;
  ownerName?: string;
  nickname?: string;
  affiliation?: string;
  outcome?: OwnerStatus;
  custody?: Custody;
  soldDay?: Turn;
  outcomeDay?: Turn;
  qualityAtSale?: number;
  erosionAtSale?: number;
}

export interface SwordProvenance {
  swordId: SwordId;
  knownOwners: number;
  /** Hands of which the shop has no record. */
  lostOwners: number;
  entries: ProvenanceEntry[];
  visibility: ProvenanceVisibility;
  /**
   * True only if there is neither an owner record nor a counted change of hands.
   */
  neverLeft: boolean;
}

export const swordProvenanceOperations = {
  getSwordProvenance(this: GameSession, swordId: SwordId): SwordProvenance {
    const visibility = provenanceVisibility(this.craft.getEffectiveAppraisalEye());
    // Sorting works in place, so it is done on a copy. The oldest sale comes first, and the record
    // ID settles sales of the same day.
    const owners = [...this.craft.observationSystem.getOwnersOfSword(swordId)].sort(
      (a, b) => a.SoldDay - b.SoldDay || a.RecordID - b.RecordID,
    );
    const sword = this.craft.craftingSystem.getSword(swordId);
    // Reforging counts as an inheritance too, though the sword passes through no other hands.
    const hands = Math.max(0, (sword?.InheritanceCount ?? 0) - (sword?.ReforgeCount ?? 0));
    // With 5 inheritances, 1 reforging and 2 records there are 4 hands, so 2 are lost and the
    // known owners are numbered 3 and 4: unrecorded hands are placed before the recorded ones.
    const lostOwners = Math.max(0, hands - owners.length);
    return {
      swordId,
      knownOwners: owners.length,
      lostOwners,
      entries: visibility.count
        ? owners.map((owner, i) => describeOwner(owner, lostOwners + i + 1, visibility))
        : [],
      visibility,
      neverLeft: owners.length === 0 && hands === 0,
    };
  },
};

function describeOwner(owner: OwnerRecord, order: number, visible: ProvenanceVisibility): ProvenanceEntry {
  // Spreading a false condition adds nothing, so a hidden field is absent rather than undefined.
  return {
    order,
    ...(visible.name && { ownerName: owner.OwnerName, ...(owner.Nickname && { nickname: owner.Nickname }) }),
    ...(visible.outcome && { outcome: owner.Status, ...(owner.Custody && { custody: owner.Custody }) }),
    ...(visible.date && {
      soldDay: owner.SoldDay,
      ...(owner.OutcomeDay > 0 && { outcomeDay: owner.OutcomeDay }),
    }),
    ...(visible.detail && {
      ...(owner.Affiliation && { affiliation: owner.Affiliation }),
      qualityAtSale: owner.SwordQuality,
      erosionAtSale: owner.SwordErosion,
    }),
  };
}
