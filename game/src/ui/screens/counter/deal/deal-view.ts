/*
 * Gathers everything the deal screens show about selling one sword to one customer into a single
 * plain object. `readDeal` looks up the sword first, then the proposal and the terms, and derives
 * the rest from these and from previews asked of the game session. The result is a snapshot: after
 * a price change it has to be read again.
 */
import type { SwordComparison } from '../../../../core/counter/exhibition/preview.ts';
import type {
  PurchaseReadout,
  SaleOutcomePreview,
  SkillInsight,
} from '../../../../core/counter/purchase/purchase-readout.ts';
import type { TradeTerms } from '../../../../core/counter/sale/trade-terms.ts';
import type { SaleObjection, SaleRisk } from '../../../../core/counter/sale/trust.ts';
import type { TradeProposal } from '../../../../core/lives/contracts/ledger-records.ts';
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
  /**
   * Its presence changes much of the view: it lets a displayed sword be dealt with beyond its tag,
   * and it switches off the separate donation offer.
   */
  proposal: TradeProposal | undefined;
  terms: TradeTerms;
  /**
   * True for a displayed sword without a proposal, for an exhibition price already accepted, and
   * for proposals whose terms fix the price.
   */
  isPriceLocked: boolean;
  readout: PurchaseReadout | null;
  risk: SaleRisk | null;
  outcome: SaleOutcomePreview | null;
  comparison: SwordComparison | null;
  skills: SkillInsight[];
  desiredCategory: string | undefined;
  trustChange: number;
  objection: SaleObjection | null;
  /**
   * Patience less refusals, never negative: patience 3 with 4 refusals gives 0.
   */
  retriesLeft: number;
  /** The sword is handed over to be sealed away: nobody will carry it. */
  isForKeeping: boolean;
  /**
   * Previewed as a donation when the proposal itself is one, otherwise as a sale.
   */
  saleImpact: FactionTradeImpact | null;
  /**
   * Null while a proposal stands. It carries the permission even when that is refused, so a reader
   * must check `permission.ok` and not just that the object exists.
   */
  donation: (DonationPreview & { permission: DonationCheck }) | null;
  /**
   * Only filled when no proposal stands and donating is permitted.
   */
  donationImpact: FactionTradeImpact | null;
}

/** Terms under which the smith does not name the price. */
const FIXED_PRICE_TERMS: readonly string[] = ['cost', 'gift', 'loan', 'donate'];

/**
 * Returns null when the sword no longer exists, so callers must handle a deal that vanishes. The
 * value is the appraised one if there is an appraisal, and `FinalPrice` otherwise.
 */
export function readDeal(game: GameSession, customerId: CustomerId, swordId: SwordId): DealView | null {
  const { craft } = game;
  const sword = craft.craftingSystem.getSword(swordId);
  if (!sword) return null;
  const proposal = game.getTradeProposal(customerId);
  const terms = game.getTradeTerms(customerId, swordId);
  const isDisplayed = craft.isSwordDisplayed(swordId) !== 0;
  const permission = game.canDonateToFaction(customerId);
  const donation = proposal ? null : game.previewDonation(customerId, swordId);
  const isGift = proposal?.action === 'donate';
  // Judged at the price in the terms just read, so the readout and the price on screen belong
  // together; the terms must therefore be read before it.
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
    risk: game.assessSaleRisk(swordId, customerId),
    outcome: game.previewSaleOutcome(swordId, customerId),
    comparison: game.getCustomerSwordComparison(customerId, swordId),
    skills: game.getSwordSkillInsights(swordId),
    desiredCategory: game.getVisibleCustomerNature(customerId).desiredCategory,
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
