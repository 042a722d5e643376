import type { CustomerId, Turn } from '../../rules/ids.ts';
import { type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';
import type { ReputationDeedKind } from '../../rules/people/deed-kinds.ts';

export type DeedTie = 'companion' | 'faction' | 'town';

/** Something that the shop did to a customer and that people talk about. */
export interface ReputationDeed {
  id: number;
  kind: ReputationDeedKind;
  aboutCustomerId: CustomerId;
  aboutCustomerName: string;
  faction?: string;
  /** A material or a kind of sword. */
  subject: string;
  /** Turn of the latest occurrence. */
  day: Turn;
  /** 0 nobody, 1 the customer's companions, 2 the circle of the faction, 3 the town. */
  reach: number;
  nextSpreadDay: Turn;
  /** Atoned for at the counter: it spreads no more, and nobody brings it up. */
  settled: boolean;
  /** Who has brought it up already. */
  toldTo: CustomerId[];
}

export interface NewReputationDeed {
  kind: ReputationDeedKind;
  aboutCustomerId: CustomerId;
  aboutCustomerName: string;
  faction?: string;
  subject?: string;
  day: Turn;
}

export interface HeardDeed {
  deed: ReputationDeed;
  tie: DeedTie;
}

export interface ReputationState {
  /** Those still talked about; in older saves all of them. */
  deeds: ReputationDeed[];
  settledDeeds?: PackedRows | ReputationDeed[];
  nextId?: number;
  companions: [CustomerId, CustomerId[]][];
}

/** Only a price beaten down reaches the whole town; "wronged" is for the ears of one companion. */
const MAX_REACH: Record<ReputationDeedKind, number> = {
  deceived: 3,
  broke: 2,
  wronged: 1,
  taught: 2,
  honored: 2,
};

export const HEARSAY_DEED_WEIGHTS: Record<ReputationDeedKind, number> = {
  deceived: 100,
  wronged: 90,
  broke: 80,
  honored: 60,
  taught: 50,
};

const TIE_WEIGHTS: Record<DeedTie, number> = { companion: 30, faction: 15, town: 0 };

/** What people tell each other about the shop, and who keeps company with whom. */
export class ReputationSystem {
  private readonly deeds = new Map<number, ReputationDeed>();
  private nextId = 1;
  private readonly companions = new Map<CustomerId, Set<CustomerId>>();
  private spreadIntervalDays = 4;

  setSpreadInterval(days: number): void {
    this.spreadIntervalDays = Math.max(1, days);
  }

  /** The same doing to the same customer stays one story; a repeat never delays its spread. */
  record(deed: NewReputationDeed): ReputationDeed {
    const nextSpreadDay = deed.day + this.spreadIntervalDays;
    const known = this.unsettled().find(
      (one) => one.kind === deed.kind && one.aboutCustomerId === deed.aboutCustomerId,
    );
    if (known) {
      known.day = deed.day;
      if (deed.subject) known.subject = deed.subject;
      known.nextSpreadDay = Math.min(known.nextSpreadDay, nextSpreadDay);
      return known;
    }
    const created: ReputationDeed = {
      id: this.nextId++,
      kind: deed.kind,
      aboutCustomerId: deed.aboutCustomerId,
      aboutCustomerName: deed.aboutCustomerName || '名も知らぬ客',
      ...(deed.faction && { faction: deed.faction }),
      subject: deed.subject ?? '',
      day: deed.day,
      reach: 0,
      nextSpreadDay,
      settled: false,
      toldTo: [],
    };
    this.deeds.set(created.id, created);
    return created;
  }

  private unsettled(): ReputationDeed[] {
    return [...this.deeds.values()].filter((deed) => !deed.settled);
  }

  /** The deeds that reach further this turn. */
  spread(day: Turn): ReputationDeed[] {
    const spreading = this.unsettled().filter(
      (deed) => deed.nextSpreadDay <= day && deed.reach < MAX_REACH[deed.kind],
    );
    for (const deed of spreading) {
      deed.reach++;
      deed.nextSpreadDay = day + this.spreadIntervalDays;
    }
    return spreading;
  }

  hasten(id: number, day: Turn): ReputationDeed | null {
    const deed = this.deeds.get(id);
    if (!deed || deed.settled) return null;
    deed.reach = Math.min(MAX_REACH[deed.kind], deed.reach + 1);
    deed.nextSpreadDay = day + 1;
    return deed;
  }

  settle(id: number): ReputationDeed | null {
    const deed = this.deeds.get(id);
    if (!deed) return null;
    deed.settled = true;
    return deed;
  }

  /** The weightiest deed that this customer knows of and has not brought up; the earlier one of equals. */
  heardBy(
    customerId: CustomerId,
    faction?: string,
    isAboutDead: (deed: ReputationDeed) => boolean = () => false,
  ): HeardDeed | null {
    let heaviest: HeardDeed | null = null;
    let most = 0;
    for (const deed of this.unsettled()) {
      if (deed.aboutCustomerId === customerId || deed.toldTo.includes(customerId)) continue;
      const tie = this.tieTo(deed, customerId, faction);
      if (!tie) continue;
      const weight = HEARSAY_DEED_WEIGHTS[deed.kind] + TIE_WEIGHTS[tie];
      if (weight <= most || isAboutDead(deed)) continue;
      heaviest = { deed, tie };
      most = weight;
    }
    return heaviest;
  }

  private tieTo(deed: ReputationDeed, customerId: CustomerId, faction?: string): DeedTie | null {
    if (deed.reach >= 1 && this.areCompanions(customerId, deed.aboutCustomerId)) return 'companion';
    if (deed.reach >= 2 && deed.faction && deed.faction === faction) return 'faction';
    return deed.reach >= 3 ? 'town' : null;
  }

  markTold(id: number, customerId: CustomerId): void {
    const deed = this.deeds.get(id);
    if (!deed) return;
    if (!deed.toldTo.includes(customerId)) deed.toldTo.push(customerId);
    // It was for this companion only. Whatever angers them next is another matter.
    if (deed.kind === 'wronged') deed.settled = true;
  }

  linkCompanions(a: CustomerId, b: CustomerId): void {
    if (a <= 0 || b <= 0 || a === b) return;
    for (const [one, other] of [
      [a, b],
      [b, a],
    ] as const) {
      const known = this.companions.get(one);
      if (known) known.add(other);
      else this.companions.set(one, new Set([other]));
    }
  }

  getCompanions(customerId: CustomerId): CustomerId[] {
    return [...(this.companions.get(customerId) ?? [])];
  }

  areCompanions(a: CustomerId, b: CustomerId): boolean {
    return this.companions.get(a)?.has(b) ?? false;
  }

  /** Unsettled deeds that go round in the faction. */
  countInFaction(faction: string, kind?: ReputationDeedKind): number {
    return this.unsettled().filter(
      (deed) => deed.faction === faction && deed.reach >= 2 && (!kind || deed.kind === kind),
    ).length;
  }

  getDeedsAbout(customerId: CustomerId): ReputationDeed[] {
    return this.unsettled().filter((deed) => deed.aboutCustomerId === customerId);
  }

  getDeeds(): ReputationDeed[] {
    return Array.from(this.deeds.values(), copyDeed);
  }

  clear(): void {
    this.deeds.clear();
    this.nextId = 1;
    this.companions.clear();
  }

  toState(): ReputationState {
    return {
      deeds: this.unsettled().map(copyDeed),
      settledDeeds: packRows([...this.deeds.values()].filter((deed) => deed.settled)),
      nextId: this.nextId,
      companions: Array.from(this.companions, ([id, others]) => [id, [...others]]),
    };
  }

  loadState(state: ReputationState | null | undefined): void {
    this.clear();
    if (!state) return;
    const deeds = [...state.deeds, ...unpackRows<ReputationDeed>(state.settledDeeds)];
    for (const deed of deeds.sort((a, b) => a.id - b.id)) this.deeds.set(deed.id, copyDeed(deed));
    this.nextId = state.nextId ?? Math.max(0, ...this.deeds.keys()) + 1;
    for (const [id, others] of state.companions ?? []) this.companions.set(id, new Set(others));
  }
}

function copyDeed(deed: ReputationDeed): ReputationDeed {
  return { ...deed, toldTo: [...(deed.toldTo ?? [])] };
}
