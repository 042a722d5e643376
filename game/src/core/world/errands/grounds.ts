/*
 * Applies the ground rules to the running session. Questions about where a material comes from or
 * what is open first gather season, war, fame and standings into a context, then hand it to the
 * pure functions. Two maps on the session hold what errands leave behind: `lastErrandGround` per
 * person and `groundWork` per ground. Work noted in the second lowers the yield read later.
 */
import type { AdventurerId, CustomerId, MaterialId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import {
  GROUND_FAMILIARITY_LABELS,
  type GroundContext,
  type GroundFamiliarity,
  groundFamiliarity,
  groundOptionsFor,
  groundYield,
  homeGroundFor,
  huntingGroundState,
  materialGroundFor,
  recoveredWork,
} from './ground-rules.ts';
import { GROUNDS_BY_ID, HUNTING_GROUNDS, type HuntingGround } from './hunting-grounds.ts';
import type { CommissionProfile } from './runner-profile.ts';

export interface GroundOption {
  ground: HuntingGround;
  open: boolean;
  reason: string;
  companions: number;
}

/** How a runner stands to the ground of a material. */
export interface GroundRelation {
  ground: HuntingGround;
  home: HuntingGround;
  familiarity: GroundFamiliarity;
  label: string;
}

/** Customers and adventurers overlap in their numbers; this keeps their home grounds apart. */
const CUSTOMER_KEY_OFFSET = 10000;

export const groundOperations = {
  // Built anew at each call, so an answer follows the season, the war and the standings of that
  // moment and may differ later.
  groundContext(this: GameSession): GroundContext {
    return {
      season: this.time.getSeasonAsInt(),
      atWar: this.war.isAtWar(),
      fame: this.craft.getReputation(),
      factionStanding: Object.fromEntries(this.craft.getAllFactionStandings()),
    };
  },

  getMaterialGround(this: GameSession, materialId: MaterialId): HuntingGround | null {
    const material = this.craft.materialManager.getMaterialData(materialId);
    if (!material) return null;
    return materialGroundFor(materialId, material.Rarity, material.Category, this.groundContext());
  },

  // One context serves the whole list, which keeps the order of the table.
  getHuntingGroundStates(this: GameSession): GroundOption[] {
    const context = this.groundContext();
    return HUNTING_GROUNDS.map((ground) => ({ ground, ...huntingGroundState(ground, context) }));
  },

  homeGroundOf(this: GameSession, profile: CommissionProfile): HuntingGround {
    const { adventurerId, customerId, level } = profile;
    // Adventurer 5 has the key 5 and customer 5 the key 10005. A profile with both numbers counts
    // as the adventurer. Changing the offset would move the customers' home grounds.
    const key = adventurerId > 0 ? (adventurerId as number) : (customerId as number) + CUSTOMER_KEY_OFFSET;
    return homeGroundFor(key, level);
  },

  groundFamiliarityOf(
    this: GameSession,
    profile: CommissionProfile | null,
    materialId: MaterialId,
  ): GroundRelation | null {
    // A missing profile and an unknown material both end in null.
    const ground = profile && this.getMaterialGround(materialId);
    if (!ground) return null;
    const home = this.homeGroundOf(profile);
    // The level counts twice: it helps to choose the home ground and it sets the tier that the
    // material's ground is measured against.
    const familiarity = groundFamiliarity(home, ground, profile.level);
    return { ground, home, familiarity, label: GROUND_FAMILIARITY_LABELS[familiarity] };
  },

  getCustomerGroundFamiliarity(
    this: GameSession,
    customerId: CustomerId,
    materialId: MaterialId,
  ): GroundRelation | null {
    return this.groundFamiliarityOf(this.commissionProfileFor(customerId), materialId);
  },

  noteErrandGround(
    this: GameSession,
    adventurerId: AdventurerId,
    customerId: CustomerId,
    groundId: string,
  ): void {
    // Somebody without a positive number cannot be told apart from others, so nothing is noted.
    if (adventurerId <= 0 && customerId <= 0) return;
    // The letter keeps adventurer 5 and customer 5 apart. A later errand replaces the entry, so
    // only the last ground is known.
    const key = adventurerId > 0 ? `a${adventurerId}` : `c${customerId}`;
    this.lastErrandGround.set(key, { groundId, day: this.getDay() });
  },

  /** The share of its riches that a ground has left, from 0.25 to 1. */
  getGroundYield(this: GameSession, groundId: string): number {
    // An unknown id has no depletion and yields 1. With 3 runs on the giants' bones and 20 turns
    // gone by, 2 still count and the yield is 0.6.
    const ground = GROUNDS_BY_ID.get(groundId);
    return groundYield(ground, recoveredWork(ground, this.groundWork.get(groundId), this.getDay()));
  },

  /** Every run counts for good: one more brings back those that the ground had recovered from. */
  noteGroundWorked(this: GameSession, groundId: string): void {
    // Adds to the stored total, not to the recovered one: 3 runs that have faded to 1 become 4
    // with the next run, and recovery starts over from today.
    const worked = (this.groundWork.get(groundId)?.worked ?? 0) + 1;
    this.groundWork.set(groundId, { worked, lastDay: this.getDay() });
  },

  // Lists the shut grounds too, after the open ones, and gives an empty list for an unknown
  // material.
  getMaterialGroundOptions(this: GameSession, materialId: MaterialId): GroundOption[] {
    const material = this.craft.materialManager.getMaterialData(materialId);
    if (!material) return [];
    const { Rarity, Category } = material;
    return groundOptionsFor(materialId, Rarity, Category, this.groundContext()).map(({ ground, state }) => ({
      ground,
      ...state,
    }));
  },
};
