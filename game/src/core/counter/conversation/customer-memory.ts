import type { Attitude } from '../../../content/conversation/scene.ts';
import type { CustomerId, MaterialId, Turn } from '../../rules/ids.ts';

export type MemoryEventKind =
  | 'exposed'
  | 'retired'
  | 'bequeathed'
  | 'broke'
  | 'deceived'
  | 'kept'
  | 'bought_back'
  | 'taught'
  | 'promised'
  | 'sold'
  | 'supplied'
  | 'tended'
  | 'haggled'
  | 'traded'
  | 'advised'
  | 'declined'
  | 'dismissed'
  | 'inherited';

export interface MemoryEvent {
  kind: MemoryEventKind;
  day: Turn;
  /** A material, category, sword or deed. */
  subject?: string;
  /** Gold. */
  amount?: number;
}

/** What passed between the smith and one person. Handed out live and changed in place. */
export interface CustomerMemory {
  customerId: CustomerId;
  /** How well the shop knows the person: 0 nameless, 1 name, 2 purpose, 3 purse, 4 secrets. */
  disclosure: number;
  flags: string[];
  tradedMaterials: MaterialId[];
  /** Turn on which the last talk began; 0 for never. */
  lastVisitDay: Turn;
  talks: number;
  seenScenes: string[];
  /** Oldest first, at most `MAX_EVENTS`. */
  events: MemoryEvent[];
  /** Recalls and remarks that were said already. */
  toldRecalls: string[];
  /** In order of first use. */
  attitudeCounts: Partial<Record<Attitude, number>>;
  lastAttitude?: Attitude;
  lastSeenLevel?: number;
  lastSeenArmed?: boolean;
  lastSeenQuests?: number;
  /** The trust with which an heir started. */
  inheritedTrust?: number;
}

export interface PromiseSettlement {
  /** Only promises about this. */
  subject?: string;
  /** What the promises turn into; null drops them. Absent: "kept". */
  becomes?: MemoryEventKind | null;
  day?: Turn;
  amount?: number;
}

export const MAX_EVENTS = 14;
export const MAX_DISCLOSURE = 4;

export const INHERITABLE_MEMORY_FLAGS: ReadonlySet<string> = new Set([
  'deceived',
  'deceit_revealed',
  'taught',
  'trusted_supplier',
  'grudge',
  'atoned',
  'merchant',
  'credit',
  'credit_settled',
  'held_for_child',
]);

export function newMemory(customerId: CustomerId): CustomerMemory {
  return {
    customerId,
    disclosure: 0,
    flags: [],
    tradedMaterials: [],
    lastVisitDay: 0,
    talks: 0,
    seenScenes: [],
    events: [],
    toldRecalls: [],
    attitudeCounts: {},
  };
}

export function copyMemory(memory: CustomerMemory): CustomerMemory {
  return {
    ...memory,
    flags: [...memory.flags],
    tradedMaterials: [...memory.tradedMaterials],
    seenScenes: [...memory.seenScenes],
    events: memory.events.map((event) => ({ ...event })),
    toldRecalls: [...memory.toldRecalls],
    attitudeCounts: { ...memory.attitudeCounts },
  };
}

export function addOnce<T>(list: T[], value: T): void {
  if (!list.includes(value)) list.push(value);
}

/** The attitude of more than half of at least three answers. */
export function dominantAttitudeOf(memory: CustomerMemory): Attitude | undefined {
  const counts = Object.entries(memory.attitudeCounts) as [Attitude, number][];
  const total = counts.reduce((sum, [, count]) => sum + count, 0);
  if (total < 3) return undefined;
  return counts.find(([, count]) => count * 2 > total)?.[0];
}

/** Returns how many promises were settled. */
export function settlePromisesIn(memory: CustomerMemory, settlement: PromiseSettlement): number {
  const { subject, becomes = 'kept', day, amount } = settlement;
  let settled = 0;
  memory.events = memory.events.flatMap((event) => {
    if (event.kind !== 'promised' || (subject !== undefined && event.subject !== subject)) return [event];
    settled++;
    if (becomes === null) return [];
    return [
      {
        ...event,
        kind: becomes,
        ...(day !== undefined && { day }),
        ...(amount !== undefined && { amount }),
      },
    ];
  });
  return settled;
}

/** Turns a person's memory into the heir's: a stranger, but for what the family tells of the shop. */
export function passMemoryToHeir(memory: CustomerMemory, trust: number): void {
  const { customerId, lastVisitDay } = memory;
  // A flag that was itself inherited already bears the prefix, so it is not handed on a second time.
  const flags = memory.flags
    .filter((flag) => INHERITABLE_MEMORY_FLAGS.has(flag))
    .map((flag) => `heir:${flag}`);
  delete memory.lastAttitude;
  delete memory.lastSeenLevel;
  delete memory.lastSeenArmed;
  delete memory.lastSeenQuests;
  Object.assign(memory, newMemory(customerId), { lastVisitDay, flags, inheritedTrust: trust });
}
