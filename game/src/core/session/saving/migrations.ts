import type { ScheduledCustomer } from '../../counter/visit/visit-records.ts';
import type { SwordDeed } from '../../lives/deeds/deed-records.ts';
import { nonNegativeInt } from '../../rules/numbers.ts';
import { unpackRows } from '../../rules/packed-rows.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import { CHAPTER_TEXT } from '../../rules/story-tables.ts';
import type { GameSession } from '../game-session.ts';
import { nameTheNameless } from './name-repairs.ts';
import type { StoredGame } from './save-data.ts';

/*
 * All that saves of older versions need: what they lack, and what they hold differently.
 */

const CHAPTERS: readonly unknown[] = Object.keys(CHAPTER_TEXT).map(Number);

/** Plain defaults. All else that is absent stays as a new session has it. */
export function fillGaps(saved: StoredGame) {
  const stored = nameTheNameless(saved);
  const ancientCommissions = listOf(stored.ancientCommissions);
  const customerWishes = listOf(stored.customerWishes);
  const swordDeeds = unpackRows<SwordDeed>(stored.swordDeeds);
  return {
    ...stored,
    baseCustomerCount: Math.max(1, stored.baseCustomerCount ?? 3),
    timeSkipOptions: stored.timeSkipOptions ?? {},
    initialized: stored.initialized ?? true,
    everOpened: stored.everOpened ?? stored.craft.currentDay > 1,
    debt: nonNegativeInt(stored.debt),
    loanOutstanding: nonNegativeInt(stored.loanOutstanding),
    loanDueDay: nonNegativeInt(stored.loanDueDay),
    playTimeSeconds: nonNegativeInt(stored.playTimeSeconds),
    // Not the fresh seed of the new session: two loads of one save must give the same game.
    warSeed: stored.warSeed ?? stored.worldSeed ?? 0,
    worldRngStates: stored.worldRngStates ?? [],
    factionOrderLastDay: stored.factionOrderLastDay ?? [],
    donationLastDay: stored.donationLastDay ?? [],
    heraldedTiers: stored.heraldedTiers ?? [],
    customerNatures: stored.customerNatures ?? [],
    registeredCovetedSwords: stored.registeredCovetedSwords ?? [],
    todayCustomerQueue: stored.todayCustomerQueue ?? [],
    lastCustomerVisitDays: stored.lastCustomerVisitDays ?? [],
    scheduledCustomers: listOf(stored.scheduledCustomers).map(
      (visit): ScheduledCustomer => ({ ...visit, reason: visit.reason ?? 'Promise' }),
    ),
    campaignFlags: stored.campaignFlags ?? [],
    groundWork: stored.groundWork ?? [],
    trophyVisit: stored.trophyVisit ?? null,
    swordDeeds,
    deceasedCustomers: stored.deceasedCustomers ?? [],
    deedSchedule: stored.deedSchedule ?? [],
    nextDeedId: stored.nextDeedId ?? nextId(swordDeeds.map(({ deedId }) => deedId)),
    lastErrandGround: stored.lastErrandGround ?? [],
    shopRenown: stored.shopRenown ?? null,
    scriptedArrivals: listOf(stored.scriptedArrivals),
    legacyReturns: listOf(stored.legacyReturns),
    ancientCommissions,
    nextAncientCommissionId: stored.nextAncientCommissionId ?? nextId(ancientCommissions.map(({ id }) => id)),
    customerWishes,
    nextWishId: stored.nextWishId ?? nextId(customerWishes.map(({ wishId }) => wishId)),
  };
}

/** Whatever else stands there is damage, which only a coming turn would notice. */
function listOf<T>(stored: readonly T[] | undefined): T[] {
  return Array.isArray(stored) ? stored : [];
}

function nextId(ids: readonly number[]): number {
  return Math.max(0, ...ids) + 1;
}

/** Repairs that need the loaded game around them. On a save of this version they find nothing to do. */
export function repairLoadedGame(session: GameSession, stored: StoredGame): void {
  if (stored.lastCustomerVisitDays === undefined) declineStrayRequests(session);
  session.retireUniqueAdventurerRequests();
  settleArrival(session);
  if (stored.todayLevy === undefined) session.todayLevy = levyOfTurn(session);
  if (!CHAPTERS.includes(stored.chapterReached)) session.chapterReached = session.eligibleChapter();
  if (stored.story === undefined) recallStory(session);
  noteReforgesOfRelics(session);
  reuniteOwners(session);
  dropTurnsOfRecalls(session);
  session.settleYuriFate();
  for (const adventurer of session.craft.questSystem.getAllAdventurers()) {
    session.shareLifeWithSwords(adventurer);
  }
  session.resumePhase2Cases();
  if (stored.personProgress === undefined) session.recordAllPersonProgress('start');
}

/** A visit once did not keep its reason. Left open, the first look at the visitor would roll it. */
function settleArrival(session: GameSession): void {
  const visitor = session.getCounterCustomerId();
  if (visitor !== null) session.getArrivalReason(visitor);
}

/** What named customers had recalled once stood there with its turn. */
function dropTurnsOfRecalls({ conversation }: GameSession): void {
  for (const memory of conversation.getAllMemories()) {
    memory.toldRecalls = memory.toldRecalls.map((mark) =>
      mark.replace(/^(personal-recall:\d+:\w+:)\d+:/, '$1'),
    );
  }
}

/** Once any adventurer could ask for a sword, whether he knew the shop or not. */
function declineStrayRequests(session: GameSession): void {
  for (const request of session.requests.getOpenRequests()) {
    const adventurer = session.craft.questSystem.getAdventurer(request.AdventurerID);
    if (!adventurer || !session.canRequestFromAdventurer(adventurer)) {
      session.requests.decline(request.RequestID);
    }
  }
}

function levyOfTurn(session: GameSession): number {
  const today = session.getDay();
  const ofContracts = session.shopStory.contracts().filter((contract) => contract.day === today);
  const ofPayments = session.shopStory.newsOfDay(today).filter(({ id }) => id.startsWith('payment:'));
  return (
    ofContracts.reduce((sum, contract) => sum + contract.paidLevy, 0) +
    ofPayments.reduce((sum, { vars }) => sum + (typeof vars.levy === 'number' ? vars.levy : 0), 0)
  );
}

/** Before there was a story record, the campaign kept the flags, and the opening was always read before a sale. */
function recallStory(session: GameSession): void {
  session.story.migrateLegacyFlags([...session.campaignFlags]);
  if (session.statistics.getTotalTransactions() === 0) return;
  session.story.markIntroSeen();
  session.story.markSceneSeen('prologue');
}

function noteReforgesOfRelics(session: GameSession): void {
  for (const relic of session.shopStory.relics()) {
    if (relic.initialReforgeCount !== undefined) continue;
    const sword = session.craft.craftingSystem.getSword(relic.swordId);
    session.shopStory.setRelic({ ...relic, initialReforgeCount: sword?.ReforgeCount ?? 0 });
  }
}

/** Owners of older saves did not know which adventurer they are, and adventurers could stand there unarmed. */
function reuniteOwners(session: GameSession): void {
  const { observationSystem: owners, questSystem } = session.craft;
  for (const owner of owners.getAllOwners()) {
    const adventurerId = owner.AdventurerID || session.resolveAdventurerId(owner.CustomerID);
    const adventurer = questSystem.getAdventurer(adventurerId);
    if (!adventurer) continue;
    const isSamePerson = owner.OwnerName === adventurer.Name;
    const generation = isSamePerson
      ? (owner.Generation ?? adventurerGeneration(adventurer))
      : owner.Generation;
    if (owner.AdventurerID !== adventurerId || owner.Generation !== generation) {
      owners.identifyAdventurer(owner.RecordID, adventurerId, generation);
    }
  }
  owners.normalizeOwnership();
  for (const owner of owners.getActiveOwners()) {
    const adventurer = questSystem.getAdventurer(owner.AdventurerID);
    if (adventurer?.Name === owner.OwnerName) questSystem.equipSword(owner.AdventurerID, owner.SwordID);
  }
}
