/*
 * Answers how much the shop's board can hold and who may find their way to it. The limits on
 * requests and orders come from tables indexed by the level of the board facility, with a fallback
 * while the facilities are not set up. The arrival check compares the session's current figures
 * with a customer's requirements. Nothing here changes the session.
 */
import { reachableAdventurerFame } from '../../../rules/balance/errands.ts';
import { MAX_ORDERS_BY_BOARD_LEVEL, MAX_REQUESTS_BY_BOARD_LEVEL } from '../../../rules/balance/workshop.ts';
import type { CustomerId } from '../../../rules/ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import { UNIQUE_ARRIVAL_REQUIREMENTS } from './unique-arrivals.ts';

/** The tier "精通" of the material codex. */
const MASTERED_TIER = 3;

export const orderBoardOperations = {
  /** The fame of the most famous adventurer who has heard of the shop. */
  getAdventurerReachMaxFame(this: GameSession): number {
    return reachableAdventurerFame(this.craft.getReputation());
  },

  getEffectiveMaxRequests(this: GameSession): number {
    if (!this.craft.facilities.isInitialized()) return this.requests.getBalance().maxActiveRequests;
    return atBoardLevel(MAX_REQUESTS_BY_BOARD_LEVEL, this.craft.getFacilityLevel('board'));
  },

  getEffectiveMaxOrders(this: GameSession): number {
    // Without facilities the level is larger than any table, so the clamp in atBoardLevel picks
    // the last entry.
    const level = this.craft.facilities.isInitialized()
      ? this.craft.getFacilityLevel('board')
      : Number.MAX_VALUE;
    return atBoardLevel(MAX_ORDERS_BY_BOARD_LEVEL, level);
  },

  hasOrderBoardRoom(this: GameSession): boolean {
    return this.craft.getOpenOrders().length < this.getEffectiveMaxOrders();
  },

  /** Whether a named character may come by chance for the first time. */
  isUniqueArrivalUnlocked(this: GameSession, customerId: CustomerId): boolean {
    const required = UNIQUE_ARRIVAL_REQUIREMENTS.get(customerId);
    // A customer without an entry is free to come, whereas 'never' rules out a chance arrival
    // whatever the shop has achieved.
    if (!required) return true;
    if (required === 'never') return false;
    const { craft } = this;
    // Requirements left out count as zero or are skipped, and those given must all hold together.
    // A zero here also spares the walk through every material.
    const { faction, minMasteredMaterials = 0 } = required;
    return (
      craft.getReputation() >= (required.minReputation ?? 0) &&
      this.statistics.getTotalTransactions() >= (required.minSales ?? 0) &&
      craft.getInfamy() >= (required.minInfamy ?? 0) &&
      craft.getWorldFigureCount() >= (required.minWorldFigures ?? 0) &&
      (!faction || craft.getFactionStanding(faction.name) >= faction.minStanding) &&
      (minMasteredMaterials === 0 || countMasteredMaterials(this) >= minMasteredMaterials)
    );
  },
};

function atBoardLevel(limits: readonly number[], level: number): number {
  // A level past the end takes the last limit: level 7 with four entries reads index 3. The table
  // must not be empty and the level must not be negative.
  return limits[Math.min(level, limits.length - 1)]!;
}

function countMasteredMaterials({ craft }: GameSession): number {
  const materials = craft.materialManager.getAllMaterials();
  return materials.filter(({ MaterialID }) => craft.getMaterialKnowledgeTier(MaterialID) >= MASTERED_TIER)
    .length;
}
