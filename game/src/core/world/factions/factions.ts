/*
 * Keeps the shop's standing with each faction and derives tiers, price factors and news from it.
 * Every change goes through `standingChanges`, which also works out how the rival cools;
 * `addFactionStanding` writes its result to the live map, while the preview plays it through on a
 * copy. Sharing that one function is what keeps preview and reality alike. The tier lookups depend
 * on `factionTiers` being sorted from the highest `min` to the lowest.
 */
import {
  chilledRivalStanding,
  type FactionTier,
  type RivalryBalance,
  rivalFactionOf,
} from '../../rules/balance/factions.ts';
import type { CraftingFacade } from '../../workshop/crafting-facade.ts';
import type { FactionEvent } from '../../workshop/records.ts';

export interface FactionStandingChange {
  faction: string;
  before: number;
  after: number;
}

export interface WorldFaction {
  faction: string;
  standing: number;
  tier: FactionTier;
  /** The shop has had dealings with it. */
  contacted: boolean;
}

/**
 * Oldest events are dropped beyond this.
 */
const MAX_FACTION_EVENTS = 200;

export const factionOperations = {
  getFactionStanding(this: CraftingFacade, faction: string): number {
    // A faction without an entry is neutral at 0; reading doesn't create one, which `contacted`
    // relies on.
    return this.factionStanding.get(faction) ?? 0;
  },

  /** A faction that is already close resents new warmth toward its rival. */
  addFactionStanding(this: CraftingFacade, faction: string, amount: number): void {
    // The whole list is computed before the first write, so the rival's loss is measured against
    // the standing from before the gain.
    for (const change of standingChanges(this.factionStanding, faction, amount, this.rivalryBalance)) {
      this.factionStanding.set(change.faction, change.after);
      logTierChange(this, change);
    }
  },

  /** What `addFactionStanding` would do with these amounts, one after another. */
  previewFactionStandingChanges(
    this: CraftingFacade,
    faction: string,
    amounts: readonly number[],
  ): FactionStandingChange[] {
    // Works on a copy that carries over from one amount to the next, so a later amount sees a
    // rival already cooled.
    const standings = new Map(this.factionStanding);
    for (const amount of amounts) {
      for (const change of standingChanges(standings, faction, amount, this.rivalryBalance)) {
        standings.set(change.faction, change.after);
      }
    }
    // Compares the end with the live standing, so amounts that cancel out, such as 2 and -2, leave
    // no entry for the faction itself.
    return Array.from(standings, ([name, after]) => ({
      faction: name,
      before: this.getFactionStanding(name),
      after,
    })).filter(({ before, after }) => before !== after);
  },

  getFactionTierByScore(this: CraftingFacade, standing: number): FactionTier {
    // The first match is the best tier reached, given the sort order. A standing below every `min`
    // falls into the last tier.
    return this.factionTiers.find((tier) => standing >= tier.min) ?? this.factionTiers.at(-1)!;
  },

  getFactionTier(this: CraftingFacade, faction: string): FactionTier {
    return this.getFactionTierByScore(this.getFactionStanding(faction));
  },

  /** Null at the best tier. */
  getNextFactionTier(this: CraftingFacade, standing: number): FactionTier | null {
    // Searching from the low end finds the nearest tier above: from 25 that is the one for allies,
    // not a later one.
    const next = this.factionTiers.findLast((tier) => tier.min > standing);
    // A copy, so a caller can't change the shared tier table through it.
    return next ? { ...next } : null;
  },

  canFactionOrder(this: CraftingFacade, faction: string): boolean {
    return this.getFactionTier(faction).ordersAvailable;
  },

  getFactionPriceFactorForCustomer(this: CraftingFacade, faction: string | undefined): number {
    // A customer of no faction pays the plain price.
    return faction ? this.getFactionTier(faction).priceFactor : 1;
  },

  getAllFactionStandings(this: CraftingFacade): [string, number][] {
    return [...this.factionStanding];
  },

  getAllFactionTiers(this: CraftingFacade): { faction: string; standing: number; tier: FactionTier }[] {
    return Array.from(this.factionStanding, ([faction, standing]) => ({
      faction,
      standing,
      tier: this.getFactionTierByScore(standing),
    }));
  },

  getWorldFactions(this: CraftingFacade): WorldFaction[] {
    const named = this.gameDataLoader.getCustomerDatabase()?.Affiliation ?? [];
    // Named factions come first, then those known only by a standing; the set drops duplicates,
    // and blank names are filtered out.
    const factions = new Set([...named.filter(Boolean), ...this.factionStanding.keys()]);
    return Array.from(factions, (faction) => ({
      faction,
      standing: this.getFactionStanding(faction),
      tier: this.getFactionTier(faction),
      contacted: this.factionStanding.has(faction),
    }));
  },

  /** The latest events, oldest first. */
  getFactionEvents(this: CraftingFacade, count = 50): FactionEvent[] {
    // Zero needs its own case, as `slice(-0)` would return the whole list.
    return count <= 0 ? [] : this.factionEvents.slice(-count);
  },
};

/** The rival's change, if there is one, comes first. */
function standingChanges(
  standings: ReadonlyMap<string, number>,
  faction: string,
  amount: number,
  rivalry: Readonly<RivalryBalance>,
): FactionStandingChange[] {
  const before = standings.get(faction) ?? 0;
  const own = { faction, before, after: before + amount };
  const rival = rivalFactionOf(faction);
  if (!rival) return [own];
  const rivalBefore = standings.get(rival) ?? 0;
  // Needs the faction's standing both before and after the gain. With 59 + 2 the rival falls from
  // 40 to 39, while 30 + 20 leaves it at 40.
  const rivalAfter = chilledRivalStanding(before, own.after, rivalBefore, rivalry);
  if (rivalAfter === rivalBefore) return [own];
  return [{ faction: rival, before: rivalBefore, after: rivalAfter }, own];
}

function logTierChange(workshop: CraftingFacade, { faction, before, after }: FactionStandingChange): void {
  const from = workshop.getFactionTierByScore(before).name;
  const to = workshop.getFactionTierByScore(after).name;
  // Moves within a tier, such as 60 to 65, make no news.
  if (from === to) return;
  const warmer = after > before;
  workshop.factionEvents.push({
    Day: workshop.currentDay,
    Faction: faction,
    FromTier: from,
    ToTier: to,
    Direction: warmer ? 'up' : 'down',
    Message: warmer
      ? `${faction} との関係が「${to}」へ深まった。`
      : `${faction} との関係が「${to}」へ冷え込んだ。`,
  });
  // One removal is enough, since each call adds at most one event.
  if (workshop.factionEvents.length > MAX_FACTION_EVENTS) workshop.factionEvents.shift();
}
