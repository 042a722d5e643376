import type { ArmedGrowth } from '../../counter/customers/customer-purses.ts';
import type { DeceitReveal } from '../../counter/offers/deceit-reveals.ts';
import type { CustomerForecast, CustomerWish } from '../../counter/visit/visit-records.ts';
import type { ShopNewsRecord } from '../../lives/contracts/ledger-records.ts';
import type { LegacyReturn, OwnerOutcome, SwordDeed, TrophyVisit } from '../../lives/deeds/deed-records.ts';
import type { AftermathOutcome } from '../../lives/hearsay/aftermath.ts';
import type { HearsayNotice } from '../../lives/hearsay/hearsay.ts';
import type { RetirementOffer } from '../../lives/lineage/lineage-system.ts';
import type { ReincarnationNote } from '../../lives/lineage/reincarnation.ts';
import type { SuccessionNotice } from '../../lives/lineage/succession.ts';
import type { ObservationEvent } from '../../lives/owners/owner-record.ts';
import type { AdventurerId, MaterialId, RecipeId, Turn } from '../../rules/ids.ts';
import type {
  DeferredDelivery,
  ForgeResult,
  LegendBirth,
  MaterialDelivery,
  SupplyArrival,
} from '../../workshop/records.ts';
import type { DispatchOutcome } from '../../world/adventurers/dispatches.ts';
import type { CommissionDelivery } from '../../world/errands/commission-book.ts';
import type {
  AbandonedCommission,
  AncientCommission,
  CommissionCasualty,
  SpontaneousGift,
} from '../../world/errands/errand-records.ts';
import type { ExpeditionOutcome } from '../../world/errands/expeditions/expeditions.ts';
import type { AdventurerRequest } from '../../world/errands/request-system.ts';
import type { WarEvent } from '../../world/factions/war-system.ts';

export interface MerchantTierOpened {
  /** Empty: none. */
  rarity: string;
  queued: number;
}

export interface MaterialDiscoveryNews {
  materialId: MaterialId;
  name: string;
  rarity: string;
  source: string;
  sourced: boolean;
}

/** All that happened since the shop was last open. */
export interface DayStartReport {
  /** Of broken promises, relics and consultations only. */
  shopNews: ShopNewsRecord[];
  day: Turn;
  predictedCustomers: number;
  forgeCompletions: ForgeResult[];
  observationEvents: ObservationEvent[];
  materialDeliveries: MaterialDelivery[];
  recipeUnlocks: RecipeId[];
  newRequests: AdventurerRequest[];
  expiredRequests: AdventurerRequest[];
  questOutcomes: DispatchOutcome[];
  restedAdventurers: AdventurerId[];
  reincarnations: ReincarnationNote[];
  expeditionOutcomes: ExpeditionOutcome[];
  commissionDeliveries: CommissionDelivery[];
  customerForecast: CustomerForecast[];
  legacyReturns: LegacyReturn[];
  legendBirths: LegendBirth[];
  spontaneousGifts: SpontaneousGift[];
  ancientCommission: AncientCommission | null;
  expiredWishes: CustomerWish[];
  /** The store was full. */
  deferredDeliveries: DeferredDelivery[];
  abandonedCommissions: AbandonedCommission[];
  commissionCasualties: CommissionCasualty[];
  /** What is still owed after today's payment. */
  debt: number;
  debtPaid: number;
  loanInterest: number;
  loanOutstanding: number;
  loanDueDay: Turn;
  gameOver: boolean;
  warEvents: WarEvent[];
  factionOrders: string[];
  deceitReveals: DeceitReveal[];
  retirementOffers: RetirementOffer[];
  successions: SuccessionNotice[];
  aftermaths: AftermathOutcome[];
  hearsay: HearsayNotice[];
  trophyVisit: TrophyVisit | null;
  supplyArrivals: SupplyArrival[];
  merchantTierOpened: MerchantTierOpened | null;
  armedGrowth: ArmedGrowth;
  swordDeeds: SwordDeed[];
  ownerOutcomes: OwnerOutcome[];
  materialDiscoveries: MaterialDiscoveryNews[];
}
