import { cloneJson } from '../../rules/numbers.ts';
import { packRows } from '../../rules/packed-rows.ts';
import { rngStateOf } from '../../rules/random.ts';
import { SAVE_VERSION } from '../constants.ts';
import type { GameSession } from '../game-session.ts';
import type { SaveData, SavedRenown } from './save-data.ts';

export const saveOperations = {
  /** Changes with every roll of a named stream, and with everybody whose character is settled. */
  diceStates(this: GameSession): string {
    return [...worldDice(this), rngStateOf(this.warRng), this.customerNatures.size].join();
  },

  /** A pure function of the game: no clock, no dice. Two saves of one state are the same text. */
  save(this: GameSession): SaveData {
    const natures = this.earlierNatures.packEarlier(
      Array.from(this.customerNatures, ([customerId, nature]) => ({ customerId, ...nature })),
    );
    return {
      version: SAVE_VERSION,
      craft: this.craft.toState(),
      customer: {
        ...this.customer.toState(),
        ...(natures.earlier && { earlierNatures: natures.earlier }),
      },
      statistics: this.statistics.toState(),
      time: this.time.toState(),
      baseCustomerCount: this.baseCustomerCount,
      timeSkipOptions: { ...this.timeSkipOptions },
      pedlarRetryDay: this.pedlarRetryDay,
      alloutForged: this.alloutForged,
      longestSkip: this.longestSkip,
      todayCustomerCount: this.todayCustomerCount,
      todayCustomersServed: this.todayCustomersServed,
      todaySalesCount: this.todaySalesCount,
      todayRevenue: this.todayRevenue,
      todayLevy: this.todayLevy,
      customerPenaltyDays: this.customerPenaltyDays,
      initialized: this.initialized,
      dayOpen: this.dayOpen,
      everOpened: this.everOpened,
      debt: this.debt,
      loanOutstanding: this.loanOutstanding,
      loanDueDay: this.loanDueDay,
      gameOver: this.gameOver,
      gameOverReason: this.gameOverReason,
      playTimeSeconds: Math.round(this.playTimeSeconds),
      war: this.war.toState(),
      warSeed: this.warSeed,
      worldSeed: this.worldSeed,
      worldRngStates: worldDice(this),
      factionOrderLastDay: [...this.factionOrderLastDay],
      donationLastDay: [...this.donationLastDay],
      heraldedTiers: [...this.heraldedTiers],
      customerNatures: natures.newest.map(({ customerId, ...nature }) => [customerId, nature]),
      skillTree: this.skillTree.toState(),
      requests: this.requests.toState(),
      training: this.training.toState(),
      materialCommissions: this.materialCommissions.toState(),
      materialExpeditions: this.materialExpeditions.toState(),
      registeredCovetedSwords: [...this.registeredCovetedSwords],
      todayCustomerQueue: [...this.todayCustomerQueue],
      lastCustomerVisitDays: [...this.lastCustomerVisitDays],
      ...counterState(this),
      scheduledCustomers: copyRows(this.scheduledCustomers),
      campaignFlags: [...this.campaignFlags],
      chapterReached: this.chapterReached,
      story: this.story.toState(),
      conversation: this.conversation.toState(),
      groundWork: Array.from(this.groundWork, ([id, { worked, lastDay }]) => [id, worked, lastDay]),
      lineage: this.lineage.toState(),
      aftermath: this.aftermath.toState(),
      reputation: this.reputation.toState(),
      trophyVisit: this.trophyVisit && { ...this.trophyVisit },
      lastTrophyDay: this.lastTrophyDay,
      swordDeeds: packRows(this.swordDeeds),
      continuingCases: this.continuingCases.save(),
      shopStory: this.shopStory.save(),
      deceasedCustomers: [...this.deceasedCustomers],
      personProgress: this.personProgress.save(),
      deedSchedule: Array.from(this.deedSchedule, ([id, { next, lastLevel, count }]) => [
        id,
        next,
        lastLevel,
        count,
      ]),
      nextDeedId: this.nextDeedId,
      lastErrandGround: Array.from(this.lastErrandGround, ([key, { groundId, day }]) => [key, groundId, day]),
      trophyNamesLearned: this.trophyNamesLearned,
      shopRenown: renownState(this),
      lastDeedRenownDay: this.lastDeedRenownDay,
      lastDeedTrophyDay: this.lastDeedTrophyDay,
      scriptedArrivals: copyRows(this.scriptedArrivals),
      legacyReturns: copyRows(this.legacyReturns),
      ancientCommissions: cloneJson(this.ancientCommissions),
      nextAncientCommissionId: this.nextAncientCommissionId,
      lastAncientCommissionDay: this.lastAncientCommissionDay,
      customerWishes: cloneJson(this.customerWishes),
      nextWishId: this.nextWishId,
    };
  },
};

function worldDice(session: GameSession): (number | null)[] {
  const { customerRng, natureRng, requestRng, conversationRng, factionOrderRng } = session;
  const streams = [customerRng, natureRng, requestRng, conversationRng, factionOrderRng];
  return streams.map((stream) => rngStateOf(stream) ?? null);
}

function copyRows<T extends object>(rows: readonly T[]): T[] {
  return rows.map((row) => ({ ...row }));
}

/** Nothing while nobody is at the counter. */
function counterState(
  session: GameSession,
): Pick<SaveData, 'counterVisit' | 'counterOpening' | 'counterHeard'> {
  const { counterVisit, conversationOpening, conversationHeard } = session;
  if (!counterVisit) return {};
  return {
    counterVisit: cloneJson(counterVisit),
    ...(conversationOpening && { counterOpening: cloneJson(conversationOpening) }),
    ...(conversationHeard && { counterHeard: { ...conversationHeard } }),
  };
}

function renownState({ shopRenown, todayRenown: today }: GameSession): SavedRenown | null {
  if (!today) return shopRenown && { ...shopRenown };
  const running = shopRenown ?? {
    name: today.name,
    turns: 0,
    trafficPercent: 0,
    wtpPercent: 0,
    source: 'hero',
  };
  return { ...running, today: { ...today } };
}
