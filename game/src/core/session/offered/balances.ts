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

function setWtpDisclosure(this: GameSession, changes: Partial<WtpDisclosure>): void {
  this.wtpDisclosure = mergeBalance(this.wtpDisclosure, changes);
}

function setCustomerTraffic(this: GameSession, changes: Partial<Traffic>): void {
  this.traffic = mergeBalance(this.traffic, changes);
}

function getMaterialExpeditionBalance(this: GameSession): MaterialExpeditionBalance {
  return copyBalance(this.materialExpeditionBalance);
}

function setMaterialExpeditionBalance(this: GameSession, changes: Partial<MaterialExpeditionBalance>): void {
  this.materialExpeditionBalance = mergeBalance(this.materialExpeditionBalance, changes);
}

function getLoanBalance(this: GameSession): LoanBalance {
  return copyBalance(this.loanBalance);
}

function setLoanBalance(this: GameSession, changes: Partial<LoanBalance>): void {
  this.loanBalance = mergeBalance(this.loanBalance, changes);
}

function getSpontaneousGiftBalance(this: GameSession): SpontaneousGiftBalance {
  return copyBalance(this.spontaneousGiftBalance);
}

function setSpontaneousGiftBalance(this: GameSession, changes: Partial<SpontaneousGiftBalance>): void {
  this.spontaneousGiftBalance = mergeBalance(this.spontaneousGiftBalance, changes);
}

function getConversationBalance(this: GameSession): ConversationBalance {
  return copyBalance(this.conversationBalance);
}

function getLineageBalance(this: GameSession): LineageBalance {
  return copyBalance(this.lineageBalance);
}

function setLineageBalance(this: GameSession, changes: Partial<LineageBalance>): void {
  this.lineageBalance = mergeBalance(this.lineageBalance, changes);
}

function getAncientCommissionBalance(this: GameSession): AncientCommissionBalance {
  return copyBalance(this.ancientCommissionBalance);
}

function setAncientCommissionBalance(this: GameSession, changes: Partial<AncientCommissionBalance>): void {
  this.ancientCommissionBalance = mergeBalance(this.ancientCommissionBalance, changes);
}

function getCustomerWishBalance(this: GameSession): CustomerWishBalance {
  return copyBalance(this.customerWishBalance);
}

function setCustomerWishBalance(this: GameSession, changes: Partial<CustomerWishBalance>): void {
  this.customerWishBalance = mergeBalance(this.customerWishBalance, changes);
}

function setTrustBalance(this: GameSession, changes: Partial<TrustBalance>): void {
  this.trustBalance = mergeBalance(this.trustBalance, changes);
}

function setUpkeepBalance(this: GameSession, changes: Partial<UpkeepBalance>): void {
  this.upkeepBalance = mergeBalance(this.upkeepBalance, changes);
}

function getSalesLevyBalance(this: GameSession): SalesLevyBalance {
  return copyBalance(this.salesLevyBalance);
}

function setSalesLevyBalance(this: GameSession, changes: Partial<SalesLevyBalance>): void {
  this.salesLevyBalance = mergeBalance(this.salesLevyBalance, changes);
}

function getLifeBalance(this: GameSession): LifeBalance {
  return copyBalance(this.lifeBalance);
}

function setLifeBalance(this: GameSession, changes: Partial<LifeBalance>): void {
  this.lifeBalance = mergeBalance(this.lifeBalance, changes);
}

function setHaggleBalance(this: GameSession, changes: Partial<HaggleBalance>): void {
  this.haggleBalance = mergeBalance(this.haggleBalance, changes);
}

function getSwordDeedBalance(this: GameSession): DeedBalance {
  return copyBalance(this.deedBalance);
}

function setSwordDeedBalance(this: GameSession, changes: Partial<DeedBalance>): void {
  this.deedBalance = mergeBalance(this.deedBalance, changes);
}

function getShopRenownBalance(this: GameSession): RenownBalance {
  return copyBalance(this.renownBalance);
}

function setShopRenownBalance(this: GameSession, changes: Partial<RenownBalance>): void {
  this.renownBalance = mergeBalance(this.renownBalance, changes);
}

function getDeedTrophyBalance(this: GameSession): DeedTrophyBalance {
  return copyBalance(this.deedTrophyBalance);
}

function setDeedTrophyBalance(this: GameSession, changes: Partial<DeedTrophyBalance>): void {
  this.deedTrophyBalance = mergeBalance(this.deedTrophyBalance, changes);
}

function getTrophyBalance(this: GameSession): TrophyBalance {
  return copyBalance(this.trophyBalance);
}

function setTrophyBalance(this: GameSession, changes: Partial<TrophyBalance>): void {
  this.trophyBalance = mergeBalance(this.trophyBalance, changes);
}

function setOfferTierBalance(this: GameSession, changes: Partial<OfferTierBalance>): void {
  this.offerTierBalance = mergeBalance(this.offerTierBalance, changes);
}

function setCustomerPurseBalance(this: GameSession, changes: Partial<PurseBalance>): void {
  this.purseBalance = mergeBalance(this.purseBalance, changes);
}

/** The hearsay of deeds spreads at a pace that this table names. */
function setConversationBalance(this: GameSession, changes: Partial<ConversationBalance>): void {
  this.conversationBalance = mergeBalance(this.conversationBalance, changes);
  this.reputation.setSpreadInterval(this.conversationBalance.deedSpreadIntervalDays);
}

function getGradeBalance(this: GameSession): GradeBalance {
  return { ...this.gradeBalance, thresholds: { ...this.gradeBalance.thresholds } };
}

function setGradeBalance(this: GameSession, changes: Partial<GradeBalance>): void {
  this.gradeBalance = {
    ...mergeBalance(this.gradeBalance, changes),
    thresholds: { ...this.gradeBalance.thresholds, ...changes.thresholds },
  };
}

function setPurchaseBalance(this: GameSession, changes: Partial<PurchaseBalance>): void {
  this.purchase.setBalance(changes);
}

/** Getters give copies and setters replace the table, so nobody tunes another game by accident. */
export const offeredBalances = {
  setWtpDisclosure,
  setCustomerTraffic,
  getMaterialExpeditionBalance,
  setMaterialExpeditionBalance,
  getLoanBalance,
  setLoanBalance,
  getSpontaneousGiftBalance,
  setSpontaneousGiftBalance,
  getConversationBalance,
  getLineageBalance,
  setLineageBalance,
  getAncientCommissionBalance,
  setAncientCommissionBalance,
  getCustomerWishBalance,
  setCustomerWishBalance,
  setTrustBalance,
  setUpkeepBalance,
  getSalesLevyBalance,
  setSalesLevyBalance,
  getLifeBalance,
  setLifeBalance,
  setHaggleBalance,
  getSwordDeedBalance,
  setSwordDeedBalance,
  getShopRenownBalance,
  setShopRenownBalance,
  getDeedTrophyBalance,
  setDeedTrophyBalance,
  getTrophyBalance,
  setTrophyBalance,
  setOfferTierBalance,
  setCustomerPurseBalance,
  setConversationBalance,
  getGradeBalance,
  setGradeBalance,
  setPurchaseBalance,
};
