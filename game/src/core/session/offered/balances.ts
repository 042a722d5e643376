import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import type {
  ConversationBalance,
  HaggleBalance,
  OfferTierBalance,
  PurchaseBalance,
  PurseBalance,
  Traffic,
  TrustBalance,
  WtpDisclosure,
} from '../../rules/balance/counter.ts';
import type {
  AncientCommissionBalance,
  GradeBalance,
  MaterialExpeditionBalance,
  SpontaneousGiftBalance,
} from '../../rules/balance/errands.ts';
import type {
  CustomerWishBalance,
  DeedBalance,
  DeedTrophyBalance,
  LifeBalance,
  LineageBalance,
  RenownBalance,
  TrophyBalance,
} from '../../rules/balance/lives.ts';
import type { LoanBalance, SalesLevyBalance, UpkeepBalance } from '../../rules/balance/workshop.ts';
import type { GameSession } from '../game-session.ts';

/** Getters give copies and setters replace the table, so nobody tunes another game by accident. */
export const offeredBalances = {
  setWtpDisclosure(this: GameSession, changes: Partial<WtpDisclosure>): void {
    this.wtpDisclosure = mergeBalance(this.wtpDisclosure, changes);
  },

  setCustomerTraffic(this: GameSession, changes: Partial<Traffic>): void {
    this.traffic = mergeBalance(this.traffic, changes);
  },

  getMaterialExpeditionBalance(this: GameSession): MaterialExpeditionBalance {
    return copyBalance(this.materialExpeditionBalance);
  },

  setMaterialExpeditionBalance(this: GameSession, changes: Partial<MaterialExpeditionBalance>): void {
    this.materialExpeditionBalance = mergeBalance(this.materialExpeditionBalance, changes);
  },

  getLoanBalance(this: GameSession): LoanBalance {
    return copyBalance(this.loanBalance);
  },

  setLoanBalance(this: GameSession, changes: Partial<LoanBalance>): void {
    this.loanBalance = mergeBalance(this.loanBalance, changes);
  },

  getSpontaneousGiftBalance(this: GameSession): SpontaneousGiftBalance {
    return copyBalance(this.spontaneousGiftBalance);
  },

  setSpontaneousGiftBalance(this: GameSession, changes: Partial<SpontaneousGiftBalance>): void {
    this.spontaneousGiftBalance = mergeBalance(this.spontaneousGiftBalance, changes);
  },

  getConversationBalance(this: GameSession): ConversationBalance {
    return copyBalance(this.conversationBalance);
  },

  getLineageBalance(this: GameSession): LineageBalance {
    return copyBalance(this.lineageBalance);
  },

  setLineageBalance(this: GameSession, changes: Partial<LineageBalance>): void {
    this.lineageBalance = mergeBalance(this.lineageBalance, changes);
  },

  getAncientCommissionBalance(this: GameSession): AncientCommissionBalance {
    return copyBalance(this.ancientCommissionBalance);
  },

  setAncientCommissionBalance(this: GameSession, changes: Partial<AncientCommissionBalance>): void {
    this.ancientCommissionBalance = mergeBalance(this.ancientCommissionBalance, changes);
  },

  getCustomerWishBalance(this: GameSession): CustomerWishBalance {
    return copyBalance(this.customerWishBalance);
  },

  setCustomerWishBalance(this: GameSession, changes: Partial<CustomerWishBalance>): void {
    this.customerWishBalance = mergeBalance(this.customerWishBalance, changes);
  },

  setTrustBalance(this: GameSession, changes: Partial<TrustBalance>): void {
    this.trustBalance = mergeBalance(this.trustBalance, changes);
  },

  setUpkeepBalance(this: GameSession, changes: Partial<UpkeepBalance>): void {
    this.upkeepBalance = mergeBalance(this.upkeepBalance, changes);
  },

  getSalesLevyBalance(this: GameSession): SalesLevyBalance {
    return copyBalance(this.salesLevyBalance);
  },

  setSalesLevyBalance(this: GameSession, changes: Partial<SalesLevyBalance>): void {
    this.salesLevyBalance = mergeBalance(this.salesLevyBalance, changes);
  },

  getLifeBalance(this: GameSession): LifeBalance {
    return copyBalance(this.lifeBalance);
  },

  setLifeBalance(this: GameSession, changes: Partial<LifeBalance>): void {
    this.lifeBalance = mergeBalance(this.lifeBalance, changes);
  },

  setHaggleBalance(this: GameSession, changes: Partial<HaggleBalance>): void {
    this.haggleBalance = mergeBalance(this.haggleBalance, changes);
  },

  getSwordDeedBalance(this: GameSession): DeedBalance {
    return copyBalance(this.deedBalance);
  },

  setSwordDeedBalance(this: GameSession, changes: Partial<DeedBalance>): void {
    this.deedBalance = mergeBalance(this.deedBalance, changes);
  },

  getShopRenownBalance(this: GameSession): RenownBalance {
    return copyBalance(this.renownBalance);
  },

  setShopRenownBalance(this: GameSession, changes: Partial<RenownBalance>): void {
    this.renownBalance = mergeBalance(this.renownBalance, changes);
  },

  getDeedTrophyBalance(this: GameSession): DeedTrophyBalance {
    return copyBalance(this.deedTrophyBalance);
  },

  setDeedTrophyBalance(this: GameSession, changes: Partial<DeedTrophyBalance>): void {
    this.deedTrophyBalance = mergeBalance(this.deedTrophyBalance, changes);
  },

  getTrophyBalance(this: GameSession): TrophyBalance {
    return copyBalance(this.trophyBalance);
  },

  setTrophyBalance(this: GameSession, changes: Partial<TrophyBalance>): void {
    this.trophyBalance = mergeBalance(this.trophyBalance, changes);
  },

  setOfferTierBalance(this: GameSession, changes: Partial<OfferTierBalance>): void {
    this.offerTierBalance = mergeBalance(this.offerTierBalance, changes);
  },

  setCustomerPurseBalance(this: GameSession, changes: Partial<PurseBalance>): void {
    this.purseBalance = mergeBalance(this.purseBalance, changes);
  },

  /** The hearsay of deeds spreads at a pace that this table names. */
  setConversationBalance(this: GameSession, changes: Partial<ConversationBalance>): void {
    this.conversationBalance = mergeBalance(this.conversationBalance, changes);
    this.reputation.setSpreadInterval(this.conversationBalance.deedSpreadIntervalDays);
  },

  getGradeBalance(this: GameSession): GradeBalance {
    return { ...this.gradeBalance, thresholds: { ...this.gradeBalance.thresholds } };
  },

  setGradeBalance(this: GameSession, changes: Partial<GradeBalance>): void {
    this.gradeBalance = {
      ...mergeBalance(this.gradeBalance, changes),
      thresholds: { ...this.gradeBalance.thresholds, ...changes.thresholds },
    };
  },

  setPurchaseBalance(this: GameSession, changes: Partial<PurchaseBalance>): void {
    this.purchase.setBalance(changes);
  },
};
