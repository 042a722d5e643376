/*
 * Picks out of a list of faction events at most one faction to announce, and finds the cue for it.
 * Between calls the poller keeps the key of the newest event instead of a position, because
 * positions shift when old events drop out of the list. The first call only sets this mark.
 */
import type { CueName } from '../../../audio/manifest.ts';
import type { FactionEvent } from '../../../core/workshop/records.ts';

const FACTION_STINGERS: Readonly<Record<string, CueName>> = {
  騎士団: 'stinger_faction_knights',
  王国軍: 'stinger_faction_kingdom',
  竜騎士団: 'stinger_faction_dragoon',
  傭兵団: 'stinger_faction_mercs',
  暗殺者ギルド: 'stinger_faction_assassins',
  魔導院: 'stinger_faction_mages',
  冒険者ギルド: 'stinger_faction_guild',
  辺境自警団: 'stinger_faction_frontier',
  盗賊団: 'stinger_faction_thieves',
  教会: 'stinger_faction_church',
  商人ギルド: 'stinger_faction_merchants',
};
export const factionRiseStinger = (faction: string): CueName =>
  FACTION_STINGERS[faction] ?? 'stinger_faction_up';

type RiseEvent = Pick<FactionEvent, 'Day' | 'Faction' | 'ToTier' | 'Direction'>;

export const factionEventKey = ({ Day, Faction, ToTier, Direction }: RiseEvent): string =>
  `${Day}|${Faction}|${ToTier}|${Direction}`;

/** Finds the faction that has just risen. What had happened before the first look is old news. */
export class FactionRisePoller {
  private seen: string | null = null;
  private isPrimed = false;

  /** The events from the oldest to the newest. */
  poll(events: readonly RiseEvent[]): string | null {
    const keys = events.map(factionEventKey);
    const newest = keys.at(-1) ?? null;
    const lastSeen = this.seen;
    const isFirstLook = !this.isPrimed;
    // The mark moves on before any return, so the first look and lists with nothing but falls
    // count as seen too.
    this.seen = newest;
    this.isPrimed = true;
    if (isFirstLook || newest === null || newest === lastSeen) return null;

    // With keys a, b, c and b last seen, known is 1 and the slice from 2 leaves c. If the last
    // list was empty, known is -1 and the whole list is fresh.
    const known = lastSeen === null ? -1 : keys.lastIndexOf(lastSeen);
    // Once the mark has dropped out, nothing tells how many events are new, so just the newest is
    // looked at.
    const isForgotten = lastSeen !== null && known === -1;
    const fresh = isForgotten ? events.slice(-1) : events.slice(known + 1);
    return fresh.findLast(({ Direction }) => Direction === 'up')?.Faction ?? null;
  }
}
