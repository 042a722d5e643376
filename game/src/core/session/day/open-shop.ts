/*
 * Runs the opening of the shop for a turn, as methods that work on the session through `this`.
 * `beginDay` closes a day that is still open, moves time, empties the queues of the workshop and
 * then takes the world through its steps, and their results end up in a single report. The smaller
 * methods are steps of that sequence. They share the session's fields, such as debt, penalty days
 * and renown, so a later step finds what an earlier one wrote.
 */
import type { OwnerOutcome, TrophyVisit } from '../../lives/deeds/deed-records.ts';
import type { SuccessionNotice } from '../../lives/lineage/succession.ts';
import type { ObservationEvent } from '../../lives/owners/owner-record.ts';
import type { ForgeResult } from '../../workshop/records.ts';
import type { SpontaneousGift } from '../../world/errands/errand-records.ts';
import type { AdventurerRequest } from '../../world/errands/request-system.ts';
import type { GameSession } from '../game-session.ts';
import type { DayStartReport, MaterialDiscoveryNews, MerchantTierOpened } from './day-start-report.ts';

export const openShopOperations = {
  /**
   * Opens the shop for the next turn. Time moves only here, and the order of the steps is a rule: each sees what the
   * earlier ones did, and the saved dice are drawn in this order. The very first opening plays turn 1 itself.
   */
  beginDay(this: GameSession): DayStartReport {
    // Opening twice in a row is allowed: the day that is still open gets its closing first.
    if (this.dayOpen) this.endDay();
    // Read before `everOpened` is set on the next line; the other way round no opening would count
    // as the first, and turn 1 would be skipped.
    const isFirst = !this.everOpened;
    this.everOpened = true;
    this.dayOpen = true;
    const { craft } = this;

    // Time moves before the queues are drained, so that whatever the new turn puts into them is
    // told this morning and not a turn later.
    const forgeCompletions = isFirst ? [] : this.advanceTurn();
    const observationEvents = craft.drainObservationEvents();
    const ownerOutcomes: OwnerOutcome[] = craft.drainOutcomeEffects();
    const fates = this.noteFates(ownerOutcomes);
    const materialDeliveries = craft.drainMaterialDeliveries();
    const deferredDeliveries = craft.drainDeferredDeliveries();
    const recipeUnlocks = craft.drainRecipeUnlocks();

    // The debt takes its gold before the loan is looked at, so `tickLoan` finds only what is left.
    const debtPaid = this.payDebt();
    const loanInterest = this.tickLoan();

    const warEvents = [...this.tickCovetedArtifacts(), ...this.tickWar()];
    const factionOrders = [
      ...this.tickFactionHeralds(),
      ...this.tickFactionOrders(),
      ...this.tickArcaneLore(),
    ];
    const merchantTierOpened = this.tickMerchant();
    const supplyArrivals = craft.tickSupplyArrivals(this.getDay());

    // Purses, the growth of armed adventurers and sword deeds belong to a turn that has passed.
    // The first opening has none behind it, so it skips them and reports zeros and an empty list.
    if (!isFirst) this.tickCustomerPurses();
    const armedGrowth = isFirst
      ? { trained: 0, experience: 0, levelUps: 0 }
      : this.tickArmedAdventurerGrowth();
    const swordDeeds = isFirst ? [] : this.tickSwordDeeds();

    const { questOutcomes, restedAdventurers } = this.tickTraining();
    const reborn = this.ageAdventurers();
    const expeditions = this.tickExpeditions();
    const successions = this.succeedOwners(observationEvents);
    // Called here and again after the commissions: once so that the guild board comes after the
    // deaths of the steps above, and once more for any death in between.
    this.reconcileCustomerDeaths();
    this.tickGuildBoard();
    const commissionDeliveries = this.tickMaterialCommissions();
    this.reconcileCustomerDeaths();

    // Old requests are closed before the new one is rolled, so a request cannot be swept away in
    // the same opening that made it.
    const expiredRequests = this.closeOldRequests();
    const newRequests = this.rollNewRequest();
    const spontaneousGifts = this.receiveGifts();
    const deceitReveals = this.tickDeceitReveals();
    const retirementOffers = this.tickRetirementOffers();
    const trophyVisit = this.offerTrophy();
    const hearsay = this.tickReputation();
    const aftermaths = this.tickAftermath();
    this.expireAncientCommissions();
    const ancientCommission = this.maybeOfferAncientCommission();
    const expiredWishes = this.expireCustomerWishes();

    // Renown and penalty days must be settled before the visitors are counted below. This call
    // also writes into the entries of `ownerOutcomes`, and the report hands out that same array.
    this.feelOwnerOutcomes(observationEvents, ownerOutcomes);
    this.applyDeedRenown(swordDeeds);
    this.countVisitors();
    this.queueVisitors();

    const legacyReturns = this.receiveLegacies(observationEvents);
    this.openRelicConsultations();
    this.recordTurnNews({ swordDeeds, fates, commissionDeliveries, warEvents, legacyReturns });
    this.advanceRelicCase();
    this.advanceContinuingCases();
    this.advanceStory();
    this.recordAllPersonProgress('turn');

    // The drains inside this literal run last, so they also catch what the steps above added.
    // `debt` is likewise what remains after `debtPaid` was taken off.
    return {
      shopNews: this.getMorningNews(),
      day: this.getDay(),
      predictedCustomers: this.todayCustomerCount,
      forgeCompletions,
      observationEvents,
      materialDeliveries,
      recipeUnlocks,
      newRequests,
      expiredRequests,
      questOutcomes,
      restedAdventurers,
      reincarnations: [...reborn, ...expeditions.reincarnations],
      expeditionOutcomes: expeditions.outcomes,
      commissionDeliveries,
      customerForecast: this.getTodayCustomerForecast(2),
      legacyReturns,
      legendBirths: craft.drainLegendBirths(),
      spontaneousGifts,
      ancientCommission,
      expiredWishes,
      deferredDeliveries,
      abandonedCommissions: this.drainAbandonedCommissions(),
      commissionCasualties: this.drainCommissionCasualties(),
      debt: this.debt,
      debtPaid,
      loanInterest,
      loanOutstanding: this.loanOutstanding,
      loanDueDay: this.loanDueDay,
      gameOver: this.gameOver,
      warEvents,
      factionOrders,
      deceitReveals,
      retirementOffers,
      successions,
      aftermaths,
      hearsay,
      trophyVisit,
      supplyArrivals,
      merchantTierOpened,
      armedGrowth,
      swordDeeds,
      ownerOutcomes,
      materialDiscoveries: this.drainDiscoveryNews(),
    };
  },

  isDayOpen(this: GameSession): boolean {
    return this.dayOpen;
  },

  hasOpenedShop(this: GameSession): boolean {
    return this.everOpened;
  },

  /** Moves both calendars and returns the swords that are ready. */
  advanceTurn(this: GameSession): ForgeResult[] {
    this.time.advanceTime(1);
    const finished = this.craft.advanceDay(1);
    // Counted when a sword is finished, not when it is begun, and added to a total that runs on
    // from turn to turn.
    this.alloutForged += finished.filter((sword) => sword.effort === 'allout').length;
    return finished;
  },

  /** Unpaid upkeep comes first out of the gold. A shop that still owes some loses face. */
  payDebt(this: GameSession): number {
    // A shop that owes nothing leaves here, before the loss of reputation can be reached.
    if (this.debt <= 0) return 0;
    // With 50 owed and 30 gold, 30 is paid, 20 stays as debt and reputation falls by 1. With 80
    // gold the whole 50 is paid and reputation is untouched.
    const paid = Math.min(this.debt, this.getGold());
    this.craft.adjustPlayerGold(-paid);
    this.debt -= paid;
    if (this.debt > 0) this.craft.addReputation(-1);
    return paid;
  },

  tickMerchant(this: GameSession): MerchantTierOpened | null {
    const sales = this.statistics.getTotalTransactions();
    // The label below is read after this call, so it belongs to the tier that has just opened.
    // When nothing opened, the null is passed on.
    const opened = this.craft.tickMerchantTier(this.getReputation(), sales);
    return opened && { rarity: this.craft.getMerchantRarityLabel() ?? '', queued: opened.queued };
  },

  /** Customers alone: somebody has taken the place of a dead adventurer by now. */
  succeedOwners(this: GameSession, events: readonly ObservationEvent[]): SuccessionNotice[] {
    // An empty list drops the event from the result, so only successions that took place are
    // returned.
    return events.flatMap((event) => {
      if (event.Type !== 'Dead' && event.Type !== 'Berserk') return [];
      const owner = this.craft.observationSystem.getOwnerRecord(event.RecordID);
      const customerId = owner?.CustomerID ?? 0;
      // A missing owner record gives customer number 0 and is left out here. A record with an
      // adventurer's number is left out even if it names a customer too.
      if (customerId <= 0 || (owner?.AdventurerID ?? 0) > 0) return [];
      return this.succeedCustomer(customerId, event.Type === 'Dead' ? 'died' : 'fallen') ?? [];
    });
  },

  /** Invited adventurers whose visit was missed, then requests whose time is up. */
  closeOldRequests(this: GameSession): AdventurerRequest[] {
    // Scheduled customers without a request add nothing to the set, because `flatMap` swallows the
    // empty list.
    const booked = new Set(this.scheduledCustomers.flatMap(({ requestId }) => requestId ?? []));
    const stale = this.requests.sweepStaleInvites(booked);
    if (stale.length > 0) {
      // The penalty counts for each missed visit: at 2 points, three stale invitations cost 6.
      // Requests that merely expire cost nothing here.
      this.craft.addReputation(-this.requests.getBalance().disappointReputationPenalty * stale.length);
    }
    return [...stale, ...this.requests.expireDueRequests(this.getDay())];
  },

  rollNewRequest(this: GameSession): AdventurerRequest[] {
    // The die is drawn before the chance is compared, so the saved stream moves on even when no
    // request comes. At a chance of 30, a roll of 29 goes on and a roll of 30 ends here.
    const roll = this.requestRng.nextInt(100);
    if (roll >= this.requests.getBalance().generateChancePercent) return [];
    const request = this.generateAdventurerRequest();
    return request ? [request] : [];
  },

  receiveGifts(this: GameSession): SpontaneousGift[] {
    const gifts = this.tickSpontaneousGifts();
    const magicStone = this.tickMagicStoneGift();
    return magicStone ? [...gifts, magicStone] : gifts;
  },

  offerTrophy(this: GameSession): TrophyVisit | null {
    // The deed trophy is tried only when the first kind gives nothing, so one opening brings at
    // most one trophy visit.
    return this.maybeOfferTrophyVisit() ?? this.maybeOfferDeedTrophy();
  },

  /** Owners who became heroes or went berserk change who comes to the shop, and who trusts it. */
  feelOwnerOutcomes(
    this: GameSession,
    events: readonly ObservationEvent[],
    outcomes: readonly OwnerOutcome[],
  ): void {
    const penaltyTurns = this.berserkCustomerPenaltyDays;
    if (events.some((event) => event.Type === 'Berserk')) {
      // The longer time wins and nothing is added up: two berserk owners in one turn still mean 2
      // turns, and a longer penalty already running is kept.
      this.customerPenaltyDays = Math.max(this.customerPenaltyDays, penaltyTurns);
    }
    const { heroTurns, heroTrafficPercent, heroWtpPercent } = this.renownBalance;
    for (const outcome of outcomes) {
      if (outcome.type === 'Berserk') {
        outcome.trafficTurns = penaltyTurns;
        outcome.trafficChange = 'half';
        this.applyBerserkDistrust(outcome);
      } else if (outcome.type === 'Hero') {
        // Zero hero turns switch off the extra traffic and the renown, but the trust below is
        // still applied.
        if (heroTurns > 0) {
          outcome.trafficTurns = heroTurns;
          outcome.trafficChange = 'boost';
          // There is room for one renown only, so with several heroes in a turn the last in the
          // list gives the name.
          this.shopRenown = {
            name: outcome.ownerName,
            turns: heroTurns,
            trafficPercent: heroTrafficPercent,
            wtpPercent: heroWtpPercent,
            source: 'hero',
          };
        }
        this.applyHeroTrust(outcome);
      }
    }
  },

  drainDiscoveryNews(this: GameSession): MaterialDiscoveryNews[] {
    return this.craft.drainMaterialDiscoveries().map(({ materialId, source, sourced }) => {
      const material = this.craft.materialManager.getMaterialData(materialId);
      // A material that the manager does not know still gets its line in the news, with a
      // placeholder name and the lowest claim to rarity.
      return {
        materialId,
        name: material?.MaterialName ?? '？',
        rarity: material?.Rarity ?? 'Common',
        source,
        sourced,
      };
    });
  },
};
