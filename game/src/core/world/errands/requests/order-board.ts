import { reachableAdventurerFame } from '../../../rules/balance/errands.ts';
import { MAX_ORDERS_BY_BOARD_LEVEL, MAX_REQUESTS_BY_BOARD_LEVEL } from '../../../rules/balance/workshop.ts';
import type { CustomerId } from '../../../rules/ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import { UNIQUE_ARRIVAL_REQUIREMENTS } from './unique-arrivals.ts';

/** The tier "精通" of the material codex. */
const MASTERED_TIER = 3;

/** The fame of the most famous adventurer who has heard of the shop. */
function getAdventurerReachMaxFame(this: GameSession): number {
  return reachableAdventurerFame(this.craft.getReputation());
}

function atBoardLevel(limits: readonly number[], level: number): number {
  return limits[Math.min(level, limits.length - 1)]!;
}

function getEffectiveMaxRequests(this: GameSession): number {
  if (!this.craft.facilities.isInitialized()) return this.requests.getBalance().maxActiveRequests;
  return atBoardLevel(MAX_REQUESTS_BY_BOARD_LEVEL, this.craft.getFacilityLevel('board'));
}

function getEffectiveMaxOrders(this: GameSession): number {
  const level = this.craft.facilities.isInitialized()
    ? this.craft.getFacilityLevel('board')
    : Number.MAX_VALUE;
  return atBoardLevel(MAX_ORDERS_BY_BOARD_LEVEL, level);
}

function hasOrderBoardRoom(this: GameSession): boolean {
  return this.craft.getOpenOrders().length < this.getEffectiveMaxOrders();
}

/** Whether a named character may come by chance for the first time. */
function isUniqueArrivalUnlocked(this: GameSession, customerId: CustomerId): boolean {
  const required = UNIQUE_ARRIVAL_REQUIREMENTS.get(customerId);
  if (!required) return true;
  if (required === 'never') return false;
  const { craft } = this;
  const { faction, minMasteredMaterials = 0 } = required;
  return (
    craft.getReputation() >= (required.minReputation ?? 0) &&
    this.statistics.getTotalTransactions() >= (required.minSales ?? 0) &&
    craft.getInfamy() >= (required.minInfamy ?? 0) &&
    craft.getWorldFigureCount() >= (required.minWorldFigures ?? 0) &&
    (!faction || craft.getFactionStanding(faction.name) >= faction.minStanding) &&
    (minMasteredMaterials === 0 || countMasteredMaterials(this) >= minMasteredMaterials)
  );
}

function countMasteredMaterials({ craft }: GameSession): number {
  const materials = craft.materialManager.getAllMaterials();
  return materials.filter(({ MaterialID }) => craft.getMaterialKnowledgeTier(MaterialID) >= MASTERED_TIER)
    .length;
}

export const orderBoardOperations = {
  getAdventurerReachMaxFame,
  getEffectiveMaxRequests,
  getEffectiveMaxOrders,
  hasOrderBoardRoom,
  isUniqueArrivalUnlocked,
};
