/*
 * Plain data shapes for the errands around the shop: wear on hunting grounds, ancient commissions,
 * gifts, and the notes on claimed, fatal or abandoned commissions. There is no behaviour here and
 * the one import is types only, so the module adds nothing at run time. Names are stored beside
 * ids, so a record can be shown without a lookup.
 */
import type { AdventurerId, MaterialId, RecipeId, SwordId, Turn } from '../../rules/ids.ts';

export interface GroundWork {
  worked: number;
  lastDay: Turn;
}

export interface ErrandGround {
  groundId: string;
  day: Turn;
}

export interface AncientMaterial {
  materialId: MaterialId;
  name: string;
  quantity: number;
}

export interface AncientCommission {
  id: number;
  recipeId: RecipeId;
  swordName: string;
  category: string;
  requiredRarity: string;
  minQuality: number;
  rewardGold: number;
  rewardReputation: number;
  createdDay: Turn;
  deadlineDay: Turn;
  status: 'Open' | 'Fulfilled' | 'Declined' | 'Expired';
  grantedMaterials: AncientMaterial[];
  /**
   * Same shape as a granted material, plus a source text that granted ones do not carry.
   */
  requiredMaterials: (AncientMaterial & { source: string })[];
  fulfilledSwordId: SwordId;
  note: string;
}

export interface SpontaneousGift {
  adventurerId: AdventurerId;
  adventurerName: string;
  nickname: string;
  materialId: MaterialId;
  materialName: string;
  rarity: string;
  quantity: number;
  quality: number;
  stored: boolean;
  message: string;
}

export interface GuildBoardClaim {
  adventurerName: string;
  materialName: string;
}

export interface CommissionCasualty {
  adventurerName: string;
  materialName: string;
}

export interface AbandonedCommission {
  adventurerName: string;
  materialName: string;
  /** Absent: the runner gave up. */
  reason?: 'no-unknown' | 'empty-handed';
}
