import { logTurn, type TurnSnapshot } from '../../../app/play-log.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { getLocale } from '../../../i18n/locale.ts';
import { takeFrameStats } from '../../sprites/frame-scheduler.ts';

const MASTERED_TIER = 3;
const RUNNING_STAGES: readonly string[] = ['preparing', 'travelling', 'decision', 'result'];

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

function heapSize(): Record<string, number> {
  const { memory } = performance as Performance & { memory?: { usedJSHeapSize: number } };
  return memory ? { heapMB: Math.round(memory.usedJSHeapSize / 1048576) } : {};
}

function frameTimes(): Record<string, number> {
  const stats = takeFrameStats();
  return stats ? { frameAvgMs: stats.avgMs, frameSlow: stats.slow, frameWorstMs: stats.worstMs } : {};
}

function describeTurn(game: GameSession): TurnSnapshot {
  const { craft } = game;
  const requests = game.getActiveRequests();
  const cases = game.getContinuingCases();
  const armed = craft.questSystem.getAllAdventurers().filter(({ EquippedSwordID }) => EquippedSwordID > 0);
  const levels = armed.map(({ Level }) => Level);
  const materialSales = game.getMaterialSales();
  return {
    t: game.getDay(),
    gold: game.getGold(),
    sales: game.statistics.getTotalTransactions(),
    recipes: craft.recipeManager.getUnlockedCount(),
    codex: craft.getMaterialCodex().filter(({ tier }) => tier >= MASTERED_TIER).length,
    known: craft.getKnownMaterials().length,
    facilities: sum(craft.getFacilities().map(({ level }) => level)),
    eye: craft.getAppraisalEyeLevel(),
    skill: craft.getCraftingSkill(),
    fame: craft.getReputation(),
    owners: craft.observationSystem.getAllOwners().length,
    legends: craft.getLegendarySwords().length,
    chapter: game.getCampaignStatus().chapter,
    sec: game.getPlayTimeSeconds(),
    stock: craft.craftingSystem.getSwordsInStock().length,
    requestsOpen: requests.filter(({ Status }) => Status === 'Open').length,
    requestsInvited: requests.filter(({ Status }) => Status === 'Invited').length,
    wishes: game.getActiveCustomerWishes().length,
    ancients: game.getActiveAncientCommissions().length,
    materialCommissions: game.getMaterialCommissions().length,
    expeditions: game.getActiveExpeditions().length,
    casesOffered: cases.length,
    casesActive: cases.filter(({ stage }) => RUNNING_STAGES.includes(stage)).length,
    casesClosed: cases.filter(({ stage }) => stage === 'closed').length,
    materialSales: materialSales.length,
    materialRevenue: sum(materialSales.map(({ price }) => price)),
    armed: armed.length,
    armedLevelSum: sum(levels),
    armedXpTotal: sum(armed.map(({ Experience }) => Experience)),
    armedMaxLevel: Math.max(0, ...levels),
    lang: getLocale(),
    ...frameTimes(),
    ...heapSize(),
  };
}

/** Puts the closed turn into the play log. A log that cannot be written is no reason to stop the game. */
export function recordTurnSnapshot(game: GameSession): void {
  try {
    logTurn(describeTurn(game));
  } catch (error) {
    console.error('[play log]', error);
  }
}
