import type { AdventurerId, CustomerId, MaterialId, SwordId, Turn } from '../../rules/ids.ts';
import type { OutcomeEffect } from '../../workshop/records.ts';

export type DeedTone = 'steady' | 'valiant' | 'reckless' | 'dire' | 'hero';

export interface SwordDeed {
  deedId: number;
  day: Turn;
  recordId: number;
  swordId: SwordId;
  swordName: string;
  ownerName: string;
  customerId: CustomerId;
  adventurerId: AdventurerId;
  groundId: string;
  groundName: string;
  foeId: string;
  foeName: string;
  tone: DeedTone;
  via: 'errand' | 'home';
  levelFrom?: number;
  levelTo?: number;
  textKey: string;
  quoteKey?: string;
  message: string;
  fameGain?: number;
  renownTurns?: number;
  /** Already considered for a trophy. */
  trophyClaimed?: boolean;
}

export interface DeedScheduleEntry {
  next: Turn;
  lastLevel: number;
  count: number;
}

export interface ShopRenown {
  name: string;
  turns: number;
  trafficPercent: number;
  wtpPercent: number;
  source: 'hero' | 'deed';
}

export interface TrophyVisit {
  customerId: CustomerId;
  customerName: string;
  adventurerId: AdventurerId;
  foeName: string;
  materialId: MaterialId;
  materialName: string;
  rarity: string;
  quantity: number;
  quality: number;
  trueValue: number;
  desiredCategory: string;
  day: Turn;
  /** When the bearer last spoke of it at the counter. */
  heardDay?: Turn;
  deedId?: number;
  deedSword?: string;
  deedGround?: string;
}

/** The sword of a dead owner, brought back by the family. */
export interface LegacyReturn {
  day: Turn;
  ownerName: string;
  swordId: SwordId;
  message: string;
}

/** An owner's fate, with what it means for the shop's visitors and their trust. */
export interface OwnerOutcome extends OutcomeEffect {
  trafficTurns?: number;
  trafficChange?: 'half' | 'boost';
  /** The hero, whose own trust changed. */
  trustOf?: string;
  trustDelta?: number;
  /** The faction in which a berserk owner's people lost trust. */
  circle?: string;
  circleTrustDelta?: number;
}
