import type { AdventurerId, CustomerId, SwordId, Turn } from '../../rules/ids.ts';

export type OwnerStatus = 'Active' | 'Hero' | 'Berserk' | 'Lost' | 'Dead' | 'Retired';

/** Sealed by the family, or kept in a collector's holdings. */
export type Custody = 'family' | 'collection';

/**
 * One owner of one sold sword; a person with several swords has a record for each. Records are handed out live.
 * The read-only fields are looked up by index: only `ObservationSystem` changes them.
 */
export interface OwnerRecord {
  readonly RecordID: number;
  OwnerName: string;
  Nickname?: string;
  Affiliation?: string;
  /** 0: none. */
  readonly CustomerID: CustomerId;
  /** 0: none. */
  readonly AdventurerID: AdventurerId;
  /** Absent for most customers. */
  Generation?: number;
  readonly SwordID: SwordId;
  SalePrice: number;
  SwordQuality: number;
  /** The sword's appraised erosion, 0 when it was not appraised. */
  SwordErosion: number;
  Skills: string[];
  Ambition: number;
  Ethics: number;
  Trust: number;
  /** How much sword quality the holder can bear. */
  SwordCompatibility: number;
  /** Turns left to live. All swords of one person share it. */
  LifespanDays: number;
  /** How far the sword has eaten into its bearer, 0 to 100. */
  CurrentErosion: number;
  readonly Status: OwnerStatus;
  /** Kept in reserve: the person carries another sword. */
  readonly Stored: boolean;
  SoldDay: Turn;
  /** 0: no outcome yet. */
  OutcomeDay: Turn;
  /** Out of the living world: the record never ticks and is never the person's current one. */
  readonly Custody?: Custody;
}

export type ObservationEventType =
  'Sold' | 'Exchanged' | 'Hero' | 'Berserk' | 'Lost' | 'Dead' | 'SwordReturned';

export interface ObservationEvent {
  Day: Turn;
  Type: ObservationEventType;
  RecordID: number;
  OwnerName: string;
  /** The new sword for "Exchanged". */
  SwordID: SwordId;
  /** The sword comes back to the workshop: true for "SwordReturned" alone. */
  SwordReturns: boolean;
  ReturnCause?: 'Berserk' | 'Dead';
  Message: string;
}

export interface OwnerSale {
  ownerName: string;
  nickname?: string;
  affiliation?: string;
  customerId?: CustomerId;
  adventurerId?: AdventurerId;
  generation?: number;
  swordId: SwordId;
  salePrice: number;
  swordQuality: number;
  swordErosion?: number;
  skills?: readonly string[];
  ambition?: number;
  ethics?: number;
  trust?: number;
  swordCompatibility?: number;
  lifespanDays: number;
  soldDay: Turn;
}

export interface SwordSwap {
  swordId: SwordId;
  swordQuality: number;
  swordErosion: number;
  skills: readonly string[];
  day: Turn;
}

/** Who takes over a sword whose owner has gone. */
export interface SwordHeir {
  name: string;
  customerId?: CustomerId;
  adventurerId: AdventurerId;
  generation?: number;
  /** Absent: what was left of the record's own. */
  lifespanDays?: number;
}
