import type { SwordComparison } from '../../../../core/counter/exhibition/preview.ts';
import type {
  PurchaseReadout,
  SaleOutcomePreview,
  SkillInsight,
} from '../../../../core/counter/purchase/purchase-readout.ts';
import type { TradeTerms } from '../../../../core/counter/sale/trade-terms.ts';
import type { SaleObjection, SaleRisk } from '../../../../core/counter/sale/trust.ts';
import type { TradeProposal } from '../../../../core/lives/ledger/ledger-records.ts';
import type { Band } from '../../../../core/rules/balance/insight.ts';
import type { CustomerId, SwordId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import type { DonationCheck, DonationPreview } from '../../../../core/world/factions/donations.ts';
import type { FactionTradeImpact } from '../../../../core/world/factions/faction-trade.ts';

/** All that the smith can tell of selling one sword to the customer at the counter. */
export interface DealView {
  sword: Sword;
  /** Its market value. */
  value: number;
  /** Empty for a blade that has no power yet. */
  power: number | null;
  isDisplayed: boolean;
  proposal: TradeProposal | undefined;
  terms: TradeTerms;
  isPriceLocked: boolean;
  readout: PurchaseReadout | null;
  /** Why it cannot be sold to the customer now. */
  blocked: string | undefined;
  risk: SaleRisk | null;
  /** How well the customer bears magic swords, as long as the eye reads it only roughly. */
  capacityBand: Band | undefined;
  outcome: SaleOutcomePreview | null;
  comparison: SwordComparison | null;
  skills: SkillInsight[];
  desiredCategory: string | undefined;
  trustChange: number;
  objection: SaleObjection | null;
  retriesLeft: number;
  /** The sword is handed over to be sealed away: nobody will carry it. */
  isForKeeping: boolean;
  saleImpact: FactionTradeImpact | null;
  donation: (DonationPreview & { permission: DonationCheck }) | null;
  donationImpact: FactionTradeImpact | null;
}

const ERRAND_FIRST = '先に素材の話をする約束だ（「素材を頼む」）。';

/** Terms under which the smith does not name the price. */
const FIXED_PRICE_TERMS: readonly string[] = ['cost', 'gift', 'loan', 'donate'];

export function readDeal(game: GameSession, customerId: CustomerId, swordId: SwordId): DealView | null {
  const { craft } = game;
  const sword = craft.craftingSystem.getSword(swordId);
  if (!sword) return null;
  const nature = game.getVisibleCustomerNature(customerId);
  const proposal = game.getTradeProposal(customerId);
  const terms = game.getTradeTerms(customerId, swordId);
  const isDisplayed = craft.isSwordDisplayed(swordId) !== 0;
  const permission = game.canDonateToFaction(customerId);
  const donation = proposal ? null : game.previewDonation(customerId, swordId);
  const isGift = proposal?.action === 'donate';
  const readout = game.getPurchaseReadout(swordId, customerId, terms.price);
  return {
    sword,
    value: sword.AppraisalResult?.AppraisedValue ?? sword.FinalPrice,
    power: craft.getSwordPowerBreakdown(swordId)?.total ?? null,
    isDisplayed,
    proposal,
    terms,
    isPriceLocked:
      (isDisplayed && !proposal) ||
      game.getAcceptedExhibitionPrice(customerId, swordId) !== null ||
      FIXED_PRICE_TERMS.includes(proposal?.action ?? ''),
    readout,
    blocked: proposal?.action === 'material' ? ERRAND_FIRST : readout?.blockedReason,
    risk: game.assessSaleRisk(swordId, customerId),
    capacityBand: nature.swordCompatibilityBand,
    outcome: game.previewSaleOutcome(swordId, customerId),
    comparison: game.getCustomerSwordComparison(customerId, swordId),
    skills: game.getSwordSkillInsights(swordId),
    desiredCategory: nature.desiredCategory,
    trustChange: game.previewTradeTrustChange(swordId, customerId),
    objection: game.getSaleObjection(swordId, customerId),
    retriesLeft: Math.max(0, game.getHaggleBalance().patience - game.getHaggleRefusals(customerId)),
    isForKeeping: game.getRelicCustody(swordId, customerId) !== undefined,
    saleImpact: game.previewFactionTrade(swordId, customerId, isGift ? 'donate' : 'sale'),
    donation: donation && { ...donation, permission },
    donationImpact:
      !proposal && permission.ok ? game.previewFactionTrade(swordId, customerId, 'donate') : null,
  };
}
