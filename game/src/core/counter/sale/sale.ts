/*
 * Carries out a sale at the counter, from the first objection to the sentence shown to the player.
 * Checks and the buyer's consent come first and may end the attempt; then everything still needed
 * later is gathered into one AgreedSale, the sword and gold change hands, and the remaining steps
 * enter the sale in the books. The helpers share the session and that gathered record, and they
 * lean on the order in which sellSwordToCustomerEx calls them. Gifts, loans and sealed relics take
 * the same path but skip the steps that make no sense for them.
 */
import type { ShopContract, TradeProposal } from '../../lives/contracts/ledger-records.ts';
import type { AdventurerRecord } from '../../rules/database/records.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { formatInt } from '../../rules/numbers.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import { titleOrName } from '../../rules/sword-title.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { Sword } from '../../workshop/swords/sword.ts';
import type { FactionTradeImpact, FactionTradeSnapshot } from '../../world/factions/faction-trade.ts';
import type { PurchasePreview } from '../purchase/purchase-rules.ts';
import type { CustomerNature } from '../visit/visit-records.ts';
import type { TradeTerms } from './trade-terms.ts';

export interface SaleOptions {
  /** Leaves out the buyer's consent, not the other conditions. */
  force?: boolean;
}

export interface SaleResult {
  /**
   * The field to test for success: a gift or a loan succeeds with a price of 0, the same price a
   * failed attempt reports.
   */
  sold: boolean;
  /** The new owner's record; -1 when there was no bargaining, 0 when the price was declined. */
  recordId: number;
  price: number;
  /**
   * Null when the attempt was refused before the preview, or when the preview had nothing to say.
   */
  decision: PurchasePreview | null;
  message: string;
  /** After a declined price. */
  refusals?: number;
  customerLeft?: boolean;
  trustLost?: number;
  /** After a sale. */
  levy?: number;
  /**
   * 0 for loans, for relics kept away and for buyers without a faction.
   */
  factionPowerGained?: number;
  factionImpact?: FactionTradeImpact;
  wishReaction?: string;
}

/** A sale that both sides agree on. Much of this could no longer be found out once the sword is gone. */
interface AgreedSale {
  sword: Sword;
  /** The sword's title, or its name. */
  label: string;
  customerId: CustomerId;
  customerName: string;
  /**
   * The live record, not a copy. handOver reads the trust from it before the sale itself changes
   * that trust.
   */
  nature: CustomerNature;
  adventurer: AdventurerRecord | null;
  /**
   * Read before the contract is written, because the book drops the proposal at that point.
   */
  proposal: TradeProposal | undefined;
  terms: TradeTerms;
  decision: PurchasePreview | null;
  materialCost: number;
  /** A relic that is sealed or collected: nobody will ever carry it. */
  isKeptAway: boolean;
  isLent: boolean;
  /**
   * Standing and power before the sale, needed at the end to show the difference. Undefined for a
   * buyer without a faction.
   */
  factionBefore: FactionTradeSnapshot | undefined;
}

const FULFILLED_REQUEST_STANDING = 2;
const MASTERY_PER_SALE = 2;
/**
 * The placeholders are filled from the vars of the same names in reportContract.
 */
const ENTRUSTED = '{name}に「{sword}」を託した。入金 {paid}G・未収 {unpaid}G。';

export const saleToCustomerOperations = {
  /** Hands a sword over the counter on the terms agreed. Whatever follows from a sale follows from here. */
  sellSwordToCustomerEx(
    this: GameSession,
    swordId: SwordId,
    customerId: CustomerId,
    { force = false }: SaleOptions = {},
  ): SaleResult {
    // These objections hold even with force, and they come before the terms are worked out, so a
    // refused attempt uses up no roll.
    const reason = reasonAgainstSale(this, swordId, customerId);
    if (reason) return refuse(reason);
    const terms = this.getTradeTerms(customerId, swordId);
    const { price, paid, paidLevy } = terms;
    if (!Number.isFinite(price) || price < 0) return refuse('価格を確かめる');
    const decision = this.previewPurchase(swordId, customerId, price);
    if (!force && decision?.blockedReason) return refuse(decision.blockedReason, decision);
    // The buyer is asked only when there is a price and some doubt. Gifts, loans and a chance of
    // 100 go through without touching the random numbers.
    if (!force && price > 0 && decision && decision.chance < 100) {
      const isAccepted = this.purchase.roll(decision, this.rng);
      if (!isAccepted) return declinePrice(this, customerId, price, decision);
    }

    // An agreement wipes out earlier refusals, so they do not count against the next bargaining.
    this.haggleRefusals.delete(customerId);
    // Must come before handOver: custody, material cost and the faction's old standing are to be
    // read while the sword is still in the shop.
    const sale = agreeOn(this, swordId, customerId, terms, decision);
    const { sword, nature, adventurer, proposal, isKeptAway, isLent } = sale;
    const recordId = handOver(this, sale);
    // A failed hand-over stops here, before the levy, the purse and the contract are touched.
    if (recordId < 0) return refuse(this.craft.getLastError() || '販売に失敗した', decision);
    const visit = this.getVisitOf(customerId);
    if (visit) visit.tookSword = true;

    // The order is a rule: the later steps read what the earlier ones have written.
    const today = this.getDay();
    // handOver was given the gold paid, and the levy leaves separately: 2000 in and 240 out make
    // 1760.
    this.craft.adjustPlayerGold(-paidLevy);
    this.todayLevy += paidLevy;
    this.debitCustomerPurse(customerId, paid);
    // The purchase history takes the whole price, even when only a part has been paid.
    if (price > 0) this.customer.recordPurchase(customerId, swordId, price, sword.Category);
    this.conversation.remember(customerId, { kind: 'sold', day: today, subject: sale.label, amount: price });
    if (price > 0) countSale(this, sale);
    // Only gold received counts as revenue. On credit of 1000 that is 500 today, and
    // collectPayment adds the rest when it comes in.
    this.todayRevenue += paid;
    const factionPowerGained = isLent || isKeptAway ? 0 : strengthenFaction(this, sale);
    // A borrower carries the sword too, so a loan is equipped; but it does not answer a request,
    // which asks for a sword to keep.
    if (adventurer && !isKeptAway) this.craft.questSystem.equipSword(adventurer.AdventurerID, swordId);
    if (adventurer && !isLent) answerRequest(this, sale, adventurer);
    if (price > 0) this.updateTrustOnSale(customerId, nature, sword, price, decision);
    const wishReaction = isLent ? undefined : this.fulfillWishOnSale(customerId, sword);
    this.scheduleCustomerReturn(customerId);
    this.refreshCharacterSwordOnSale(customerId, swordId);
    if (!this.craft.personLinkManager.getPersonByCustomerID(customerId)) {
      this.craft.personLinkManager.registerPerson(sale.customerName, customerId);
    }
    const contract = writeContract(this, sale, recordId);
    // The effects come from the proposal held in the sale, since the contract just written has
    // replaced it in the book.
    if (proposal) this.applyTradePromise(customerId, proposal.effects);
    // Calls the customer back for the day the contract falls due: 12 turns ahead for credit, 2 for
    // a loan.
    if (contract.status === 'awaiting') this.scheduleGuest(customerId, contract.dueDay - today);
    closeRelicCase(this, sale, recordId);
    reportContract(this, contract);
    if (!isLent && !isKeptAway) {
      const delivery = { customerId, swordId, recordId, paid, day: today };
      this.recordCaseAction(() => this.continuingCases.sale(delivery, this.caseContext()));
    }
    this.recordCustomerProgress(customerId, 'handover');
    // Stays last, so the comparison includes the standing gained from the sale, an answered
    // request and a kept promise.
    const factionImpact = reportFactionTrade(this, sale, recordId);
    return {
      sold: true,
      recordId,
      price,
      levy: paidLevy,
      decision,
      factionPowerGained,
      ...(factionImpact && { factionImpact }),
      ...(wishReaction && { wishReaction }),
      message: messageOf(sale),
    };
  },
};

/**
 * Nothing was bargained, hence the -1 that sets it apart from a declined price.
 */
function refuse(message: string, decision: PurchasePreview | null = null): SaleResult {
  return { sold: false, recordId: -1, price: 0, decision, message };
}

/**
 * Returns the first objection found, or an empty text when the sale may go on. Later helpers rely
 * on these checks, such as agreeOn, which takes it for granted that the sword exists.
 */
function reasonAgainstSale(session: GameSession, swordId: SwordId, customerId: CustomerId): string {
  const { craft } = session;
  const blocked = session.getCustomerPurchaseBlockReason(swordId, customerId);
  if (blocked) return blocked;
  if (session.getVisitOf(customerId)?.exhibition?.left) return 'この来店の商談は終わっている。';
  if (session.isCustomerDeceased(customerId)) return 'この相手とは、もう取引できない。';
  const proposal = session.getTradeProposal(customerId);
  // A proposal that names no sword fits any of them, so only a named and different one is refused.
  if (proposal?.swordId !== undefined && proposal.swordId !== swordId) return '約束した剣を選ぶ';
  if (proposal?.action === 'donate' || proposal?.action === 'material') {
    return '会話で決めた用件を先に確かめる';
  }
  if (!session.getSaleableItemsFor(customerId).includes(swordId)) return 'その剣は今、手元にない';
  const sword = craft.craftingSystem.getSword(swordId);
  if (!sword) return '魔剣が見つかりません';
  if (!sword.Appraised) return '未鑑定の魔剣は販売できません（先に鑑定を）';
  return craft.isForSale(swordId) ? '' : 'この魔剣はコレクション（非売品）です';
}

/** The buyer shakes the head: once more and the visit is over. */
function declinePrice(
  session: GameSession,
  customerId: CustomerId,
  price: number,
  decision: PurchasePreview,
): SaleResult {
  const name = session.customer.getCustomerName(customerId);
  const refusals = session.getHaggleRefusals(customerId) + 1;
  session.haggleRefusals.set(customerId, refusals);
  const trustLost = session.applyHaggleTrustLoss(customerId, price, decision);
  const why = decision.withinBudget ? '気が進まないようだ' : `${name}には高すぎた`;
  // With a patience of 2 the first refusal counts 1 and the buyer stays; the second counts 2 and
  // ends the visit. A patience of 1 or less ends it at once.
  const customerLeft = refusals >= Math.max(1, session.haggleBalance.patience);
  if (customerLeft) {
    session.haggleRefusals.delete(customerId);
    const exhibition = session.getVisitOf(customerId)?.exhibition;
    // reasonAgainstSale looks at this mark and refuses every further sale to the customer during
    // the visit.
    if (exhibition) exhibition.left = true;
  }
  return {
    sold: false,
    recordId: 0,
    price: 0,
    decision,
    refusals,
    customerLeft,
    trustLost,
    message: customerLeft
      ? `${name} は首を振り、店を出ていった。${why}`
      : `${name} は今回の取引を見送った。${why} — 言い直せるのはあと一度`,
  };
}

function agreeOn(
  session: GameSession,
  swordId: SwordId,
  customerId: CustomerId,
  terms: TradeTerms,
  decision: PurchasePreview | null,
): AgreedSale {
  const { craft } = session;
  const sword = craft.craftingSystem.getSword(swordId)!;
  const nature = session.getCustomerNature(customerId);
  const adventurerId = session.resolveAdventurerId(customerId);
  return {
    sword,
    label: titleOrName(sword),
    customerId,
    customerName: session.customer.getCustomerName(customerId),
    nature,
    adventurer: adventurerId > 0 ? craft.questSystem.getAdventurer(adventurerId) : null,
    proposal: session.getTradeProposal(customerId),
    terms,
    decision,
    materialCost: Math.max(0, craft.calculateMaterialCost(swordId)),
    isKeptAway: Boolean(session.getRelicCustody(swordId, customerId)),
    isLent: terms.action === 'loan',
    factionBefore: nature.affiliation ? session.factionTradeSnapshot(nature.affiliation) : undefined,
  };
}

/** Moves the sword and the gold. The new owner's life with the blade begins here. */
function handOver(session: GameSession, sale: AgreedSale): number {
  // Nickname, affiliation and adventurer add no key at all when they are empty, as spreading a
  // falsy value adds nothing. The result is the new owner's record number, negative if the
  // hand-over failed.
  const { customerId, nature, adventurer } = sale;
  const buyer = {
    name: sale.customerName,
    ...(nature.nickname && { nickname: nature.nickname }),
    ...(nature.affiliation && { affiliation: nature.affiliation }),
    customerId,
    ...(adventurer && {
      adventurerId: adventurer.AdventurerID,
      generation: adventurerGeneration(adventurer),
    }),
    ambition: nature.ambition,
    ethics: nature.ethics,
    trust: nature.trust,
    swordCompatibility: nature.swordCompatibility,
    lifespanDays: adventurer ? session.getLifeLeft(customerId) : nature.lifespanDays,
  };
  // Whatever an earlier owner arranged for the blade ended when it came back.
  session.lineage.unbury(sale.sword.SwordID);
  return session.craft.sellSwordToBuyer(sale.sword.SwordID, buyer, { paid: sale.terms.paid });
}

/**
 * Called only for a price above 0, so gifts and loans bring neither statistics nor mastery. The
 * full price is recorded, whatever was paid at once.
 */
function countSale(session: GameSession, { sword, customerId, terms, materialCost }: AgreedSale): void {
  const hour = session.time.getCurrentHour();
  session.statistics.recordSale(
    sword.RecipeID,
    1,
    terms.price,
    materialCost,
    customerId,
    session.getDay(),
    hour,
  );
  session.todaySalesCount += 1;
  session.awardMasteryPoints(MASTERY_PER_SALE);
}

/** A faction thanks the shop for its members' swords, and fights better with them. */
function strengthenFaction(session: GameSession, { sword, nature, terms }: AgreedSale): number {
  const faction = nature.affiliation;
  if (!faction) return 0;
  const rapport = session.craft.getMasteryBundle().saleFactionRapportBonus;
  session.craft.addFactionStanding(faction, session.saleStandingGain(sword) + rapport);
  // The appraised value counts, so a sword sold cheaply strengthens the faction no less. The price
  // stands in only when there is no appraisal.
  const value = sword.AppraisalResult?.AppraisedValue ?? terms.price;
  return session.war.amplifyPower(faction, value, sword.Quality, sword.SwordName, session.getDay());
}

function answerRequest(
  session: GameSession,
  { sword, nature, customerId }: AgreedSale,
  { AdventurerID: adventurerId }: AdventurerRecord,
): void {
  const { requests, craft } = session;
  const request = requests.getActiveRequestFor(adventurerId);
  // A request that is still open without an invitation stays open, even if this sword would have
  // met it.
  if (request?.Status !== 'Invited' || !session.swordSatisfiesRequest(request, sword)) return;
  requests.fulfill(request.RequestID);
  const visit = session.getVisitOf(customerId);
  if (visit) visit.keptRequestId = request.RequestID;
  craft.addReputation(requests.getBalance().fulfillReputationGain);
  if (nature.affiliation) craft.addFactionStanding(nature.affiliation, FULFILLED_REQUEST_STANDING);
}

function writeContract(session: GameSession, sale: AgreedSale, recordId: number): ShopContract {
  // A contract waits as long as gold or the sword itself is owed. A gift has 0 paid of 0 and is
  // complete at once; a loan has the same figures, so isLent must keep it waiting.
  const { terms, proposal } = sale;
  return session.shopStory.commit({
    customerId: sale.customerId,
    customerName: sale.customerName,
    swordId: sale.sword.SwordID,
    swordName: sale.label,
    recordId,
    title: proposal?.title ?? '剣の取引',
    choice: proposal?.choice ?? '',
    action: terms.action,
    day: session.getDay(),
    dueDay: terms.dueDay,
    price: terms.price,
    paid: terms.paid,
    levy: terms.levy,
    paidLevy: terms.paidLevy,
    status: sale.isLent || terms.paid < terms.price ? 'awaiting' : 'complete',
  });
}

function closeRelicCase(session: GameSession, { sword, customerId }: AgreedSale, recordId: number): void {
  const swordId = sword.SwordID;
  const relic = session.shopStory.relic(swordId);
  if (!relic || relic.resolved) return;
  const isRecipient = session.shopStory.relicRecipient(swordId) === customerId;
  // The decision stands only if the sword reached the person it was meant for; with another buyer
  // the case closes as 'other'.
  const decision = (isRecipient && relic.decision) || 'other';
  session.finishRelicCase(decision, customerId, recordId, swordId);
}

function reportContract(session: GameSession, contract: ShopContract): void {
  session.shopStory.record({
    id: `contract:${contract.id}`,
    day: session.getDay(),
    customerId: contract.customerId,
    swordId: contract.swordId,
    title: contract.title,
    text: ENTRUSTED,
    vars: {
      name: contract.customerName,
      sword: contract.swordName,
      paid: contract.paid,
      unpaid: contract.price - contract.paid,
    },
    tone: 'info',
  });
}

function reportFactionTrade(
  session: GameSession,
  { customerId, customerName, sword, label, nature, factionBefore }: AgreedSale,
  recordId: number,
): FactionTradeImpact | undefined {
  if (!nature.affiliation || !factionBefore) return undefined;
  const impact = session.resolvedFactionTrade(nature.affiliation, factionBefore);
  const { faction, before, after, powerBefore, powerAfter } = impact;
  session.shopStory.record({
    id: `faction-sale:${recordId}`,
    day: session.getDay(),
    customerId,
    swordId: sword.SwordID,
    title: '取引が勢力へ残したもの',
    text: '「{sword}」を{name}へ託した。{faction}との縁 {before} → {after}。軍事力 {powerBefore} → {powerAfter}。',
    vars: { sword: label, name: customerName, faction, before, after, powerBefore, powerAfter },
    tone: 'info',
  });
  return impact;
}

function messageOf({ sword, label, customerName, proposal, terms }: AgreedSale): string {
  // Without a proposal the terms are a plain sale, paid in full, so price less levy is what the
  // shop keeps. With one, the text names what is paid and what is still owed, and leaves the levy
  // out.
  const { price, paid, paidLevy } = terms;
  if (proposal) {
    return `${customerName}に「${label}」を託した。入金 ${formatInt(paid)}G・未収 ${formatInt(price - paid)}G。`;
  }
  const net = formatInt(price - paidLevy);
  const levyNote = paidLevy > 0 ? `（上納 ${formatInt(paidLevy)}G を引いた手取り ${net}G）` : '';
  return `「${sword.SwordName}」を ${customerName} に ${formatInt(price)}G で売った。${levyNote}`;
}
