/*
 * Prepares the faction data that the world map shows. readFactions joins each faction of the world
 * with its power, war, orders, people and promise from the session; arrangeFactions then filters
 * and sorts such entries for a view. The gauge functions turn a power into a percentage on one
 * common scale.
 */
import { clamp } from '../../../core/rules/numbers.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { FactionPromise } from '../../../core/world/factions/faction-promises.ts';
import type { WorldFaction } from '../../../core/world/factions/factions.ts';
import type { PowerGain } from '../../../core/world/factions/war-system.ts';
import { byShownName } from '../parts/names.ts';

export type FactionSort = 'standing' | 'name';

export interface FactionView {
  /** Only this one; empty for all. */
  faction: string;
  sort: FactionSort;
  /** Leaves out those that the shop knows from hearsay. */
  contactedOnly: boolean;
}

/**
 * Generic, so that full entries come out as full entries while plain factions are accepted too.
 */
export function arrangeFactions<Entry extends WorldFaction>(
  factions: readonly Entry[],
  { faction, sort, contactedOnly }: FactionView,
): Entry[] {
  const byName = byShownName();
  // filter makes a new array, so the sort leaves the caller's list in its order. Highest standing
  // comes first; a difference of 0, or sorting by name, is falsy and falls through to the name.
  return factions
    .filter((entry) => (!faction || entry.faction === faction) && (!contactedOnly || entry.contacted))
    .sort((a, b) => (sort === 'standing' && b.standing - a.standing) || byName(a.faction, b.faction));
}

/**
 * The power at which the gauge is full: 100 gives 25%, and 1000 is held at 100%.
 */
const FULL_POWER = 400;
const LEAST_FILL = 4;

/** In percent of the gauge. Even a faction without power shows a little. */
export const powerFill = (power: number): number =>
  clamp(Math.round((power / FULL_POWER) * 100), LEAST_FILL, 100);
/**
 * Has no minimum like the fill, since a mark raised above its true place would misstate the base.
 */
export const powerMark = (basePower: number): number =>
  clamp(Math.round((basePower / FULL_POWER) * 100), 0, 100);

export interface FactionEntry extends WorldFaction {
  power: number;
  /**
   * Asked for without naming a faction, so all entries of one reading carry the same value.
   */
  basePower: number;
  isAtWar: boolean;
  /** The next tier, and how much standing it still takes. */
  next: { tier: string; missing: number } | null;
  people: number;
  orders: number;
  gains: PowerGain[];
  promise: FactionPromise;
}

const GAINS_SHOWN = 2;

export function readFactions(game: GameSession): FactionEntry[] {
  const { craft } = game;
  // Fetched once, ahead of the loop, and then counted for each faction.
  const orders = craft.getOpenOrders();
  return craft.getWorldFactions().map((entry) => {
    const { faction, standing } = entry;
    // When there is no next tier, next stays null. Otherwise a tier that begins at 20 is 15 away
    // from a standing of 5.
    const nextTier = craft.getNextFactionTier(standing);
    return {
      ...entry,
      power: game.getFactionPower(faction),
      basePower: game.getFactionBasePower(),
      isAtWar: game.isFactionAtWar(faction),
      next: nextTier && { tier: nextTier.name, missing: nextTier.min - standing },
      people: game.getMetCustomerCount(faction),
      orders: orders.filter((order) => order.Faction === faction).length,
      gains: game.getFactionPowerGains(faction, GAINS_SHOWN),
      promise: game.getFactionPromise(faction),
    };
  });
}
