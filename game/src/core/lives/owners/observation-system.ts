import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import { DEFAULT_OBSERVATION_CONFIG, type ObservationConfig } from '../../rules/balance/lives.ts';
import type { AdventurerId, CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { HistoryPacker } from '../../rules/packed-history.ts';
import { type PackedHistory, type PackedRows, unpackRows } from '../../rules/packed-rows.ts';
import { type Rng, SystemRng } from '../../rules/random.ts';
import { LifeLog } from './life-log.ts';
import { OwnerBook } from './owner-book.ts';
import type {
  Custody,
  ObservationEvent,
  ObservationEventType,
  OwnerRecord,
  OwnerSale,
  OwnerStatus,
  SwordHeir,
  SwordSwap,
} from './owner-record.ts';
import {
  corruptionMargin,
  erosionRate,
  isHolding,
  isInField,
  lossChance,
  MAX_SWORD_QUALITY,
  type NewOwner,
  newOwner,
  type OwnerBurden,
  type OwnerCharacter,
  type OwnerIdentity,
  type OwnerSkillTotals,
  personKey,
} from './owner-rules.ts';

export interface SkillEffectSource {
  aggregate(skills: readonly string[]): OwnerSkillTotals;
}

export interface OutcomeLean {
  /** 0 to 1: how near the sword is to deciding the owner's fate. */
  progress: number;
  /** 0 or more leans to berserk. */
  berserkMargin: number;
}

export interface ObservationState {
  /** Those who hold their sword; in older saves all of them. */
  owners: OwnerRecord[];
  pastOwners?: PackedHistory | OwnerRecord[];
  events: PackedRows | ObservationEvent[];
  nextRecordId: number;
  config: ObservationConfig;
}

/** What the shop knows of the swords that its customers carry. */
export interface SwordSource {
  nameOf(swordId: SwordId): string;
  /** Some swords stay with the family of their owner. */
  comesBack(swordId: SwordId): boolean;
}

const NO_SWORDS: SwordSource = { nameOf: () => '魔剣', comesBack: () => true };

const NO_SKILLS: SkillEffectSource = {
  aggregate: () => ({ erosionPerDayDelta: 0, berserkBias: 0, heroBias: 0 }),
};

/**
 * Follows the life of everybody who bought a sword: it erodes its bearer, who masters it or is swallowed by it,
 * loses it, or dies with it. Of the swords a person holds, exactly one is carried; only that one erodes.
 */
export class ObservationSystem {
  private readonly rng: Rng;
  private readonly book = new OwnerBook();
  private readonly pastOwners = new HistoryPacker<OwnerRecord>();
  private readonly log = new LifeLog();
  private nextRecordId = 1;
  private config: ObservationConfig;
  private skillEffects: SkillEffectSource;
  private swords = NO_SWORDS;

  constructor(
    rng: Rng = new SystemRng(),
    config: Partial<ObservationConfig> = {},
    skillEffects: SkillEffectSource = NO_SKILLS,
  ) {
    this.rng = rng;
    this.config = mergeBalance(DEFAULT_OBSERVATION_CONFIG, config);
    this.skillEffects = skillEffects;
  }

  setConfig(changes: Partial<ObservationConfig>): void {
    this.config = mergeBalance(this.config, changes);
  }

  getConfig(): ObservationConfig {
    return copyBalance(this.config);
  }

  setSkillEffects(table: SkillEffectSource): void {
    this.skillEffects = table;
  }

  setSwords(swords: Partial<SwordSource>): void {
    this.swords = { ...this.swords, ...swords };
  }

  registerSale(sale: OwnerSale): number {
    const record = newOwner(this.nextRecordId++, sale);
    this.continueLife(record);
    this.book.add(record);
    this.carryAlone(record);
    this.log.write(
      record,
      'Sold',
      sale.soldDay,
      `${record.OwnerName} が「${this.swords.nameOf(record.SwordID)}」を手にした。`,
    );
    return record.RecordID;
  }

  /** A person who holds a sword, or held one before, goes on with the same life. */
  private continueLife(record: NewOwner): void {
    record.LifespanDays = this.getLifeLeft(record, record.SoldDay, record.LifespanDays);
    const before = this.findBefore(record);
    if (!before) return;
    record.CurrentErosion = before.CurrentErosion;
    if (before.Status === 'Hero') record.Status = 'Hero';
  }

  /**
   * The turns that the person has left to live, of those that lay before them at first. Nobody dies without a sword of
   * the shop: whoever has lived on past the end that the last one knew of has one turn left.
   */
  getLifeLeft(person: OwnerIdentity, day: Turn, lifespan: Turn): Turn {
    const before = this.findBefore(person);
    if (!before) return lifespan;
    const turnsSince = isHolding(before) ? 0 : Math.max(0, day - before.OutcomeDay);
    return Math.max(1, Math.min(lifespan, before.LifespanDays - turnsSince));
  }

  /** The sword that the person carries, else the last one that was lost or given up. */
  private findBefore(person: OwnerIdentity): OwnerRecord | undefined {
    const earlier = this.recordsOfPerson(person).reverse();
    const held = earlier.filter(isInField);
    return (
      held.find((one) => !one.Stored) ??
      held[0] ??
      earlier.find((one) => !one.Custody && (one.Status === 'Lost' || one.Status === 'Retired'))
    );
  }

  /** An adventurer's age is counted elsewhere, for all the swords at once. */
  setLifeLeft(recordId: number, turns: Turn): void {
    const record = this.book.get(recordId);
    if (record && isHolding(record)) record.LifespanDays = turns;
  }

  /** In the order of `RecordID`. */
  private recordsOfPerson(person: OwnerIdentity): OwnerRecord[] {
    const key = personKey(person);
    const candidates =
      person.AdventurerID > 0
        ? this.book.ofAdventurer(person.AdventurerID)
        : this.book.ofCustomer(person.CustomerID);
    return candidates.filter((one) => personKey(one) === key);
  }

  /** The person's other swords go into reserve. */
  private carryAlone(record: OwnerRecord): void {
    for (const other of this.recordsOfPerson(record)) {
      if (other === record || !isInField(other)) continue;
      this.book.change(other, { Stored: true, LifespanDays: record.LifespanDays });
    }
  }

  /** The newest reserve sword of the person whose carried one has gone takes its place. */
  private carryNext(gone: OwnerRecord, status?: OwnerStatus): void {
    const next = this.recordsOfPerson(gone).findLast((one) => one !== gone && isInField(one) && one.Stored);
    if (!next) return;
    this.book.change(next, {
      Stored: false,
      CurrentErosion: gone.CurrentErosion,
      Status: status ?? next.Status,
    });
  }

  /** One turn of every life. */
  tick(day: Turn): ObservationEvent[] {
    const events: ObservationEvent[] = [];
    for (const swords of this.groupByPerson()) this.passTurn(swords, day, events);
    return events;
  }

  private groupByPerson(): OwnerRecord[][] {
    const groups = new Map<string, OwnerRecord[]>();
    for (const record of this.book.holding()) {
      if (record.Custody) continue;
      const key = personKey(record);
      const group = groups.get(key);
      if (group) group.push(record);
      else groups.set(key, [record]);
    }
    return [...groups.values()];
  }

  private passTurn(swords: OwnerRecord[], day: Turn, events: ObservationEvent[]): void {
    const acting = swords.find((one) => !one.Stored) ?? swords.at(-1)!;
    acting.LifespanDays--;
    if (!acting.Stored && acting.Status === 'Active') {
      acting.CurrentErosion = clamp(acting.CurrentErosion + this.getErosionRate(acting), 0, 100);
      if (acting.CurrentErosion >= this.config.corruptionThreshold) {
        this.resolveCorruption(acting, day, events);
        this.syncPerson(swords, acting, day, events);
        return;
      }
      const roll = this.rng.nextInt(100);
      if (roll < lossChance(acting.Trust, this.config)) {
        this.endOwnership(acting, 'Lost', day);
        this.emit(
          events,
          acting,
          'Lost',
          day,
          `${acting.OwnerName} は「${this.swords.nameOf(acting.SwordID)}」を失った。`,
        );
        this.syncPerson(swords, acting, day, events);
        this.carryNext(acting);
        return;
      }
    }
    if (acting.LifespanDays <= 0) {
      this.endOwnership(acting, 'Dead', day);
      this.emit(events, acting, 'Dead', day, `${acting.OwnerName} は天寿を全うした。`);
      this.emitLegacy(events, acting, day);
    }
    this.syncPerson(swords, acting, day, events);
  }

  /** Reserve swords share the person's remaining life, and the end of it. */
  private syncPerson(
    swords: OwnerRecord[],
    acting: OwnerRecord,
    day: Turn,
    events: ObservationEvent[],
  ): void {
    for (const other of swords) {
      if (other === acting) continue;
      other.LifespanDays = acting.LifespanDays;
      if (acting.Status !== 'Dead' && acting.Status !== 'Berserk') continue;
      this.endOwnership(other, acting.Status, day);
      this.emitLegacy(events, other, day);
    }
  }

  resolveCorruption(record: OwnerRecord, day: Turn, events: ObservationEvent[]): void {
    const name = record.OwnerName;
    if (this.getCorruptionMargin(record) < 0) {
      this.endOwnership(record, 'Hero', day);
      this.emit(events, record, 'Hero', day, `${name} は魔剣を御し、英雄となった。`);
      return;
    }
    this.endOwnership(record, 'Berserk', day);
    this.emit(events, record, 'Berserk', day, `${name} は魔剣に呑まれ暴走した……。`);
    const message = `暴走した${name}は討たれ、「${this.swords.nameOf(record.SwordID)}」が工房へ戻った。`;
    this.emitReturn(events, record, day, message, 'Berserk');
  }

  private endOwnership(record: OwnerRecord, status: OwnerStatus, day: Turn): void {
    this.book.change(record, { Status: status, OutcomeDay: day });
  }

  private emitLegacy(events: ObservationEvent[], record: OwnerRecord, day: Turn): void {
    const message = `${record.OwnerName}の遺した「${this.swords.nameOf(record.SwordID)}」が工房へ戻った。`;
    this.emitReturn(events, record, day, message, 'Dead');
  }

  private emitReturn(
    events: ObservationEvent[],
    record: OwnerRecord,
    day: Turn,
    message: string,
    cause: 'Berserk' | 'Dead',
  ): void {
    if (this.swords.comesBack(record.SwordID)) {
      this.emit(events, record, 'SwordReturned', day, message, cause);
    }
  }

  private emit(
    events: ObservationEvent[],
    record: OwnerRecord,
    type: ObservationEventType,
    day: Turn,
    message: string,
    returnCause?: 'Berserk' | 'Dead',
  ): void {
    events.push(this.log.write(record, type, day, message, returnCause));
  }

  getErosionRate(record: OwnerBurden & Pick<OwnerRecord, 'Skills'>): number {
    return erosionRate(record, this.skillEffects.aggregate(record.Skills), this.config);
  }

  getCorruptionMargin(record: OwnerCharacter & Pick<OwnerRecord, 'Skills'>): number {
    return corruptionMargin(record, this.skillEffects.aggregate(record.Skills));
  }

  getOutcomeLean(recordId: number): OutcomeLean | null {
    const record = this.book.get(recordId);
    if (!record) return null;
    return {
      progress: clamp(record.CurrentErosion / Math.max(1, this.config.corruptionThreshold), 0, 1),
      berserkMargin: this.getCorruptionMargin(record),
    };
  }

  personKey(record: OwnerRecord): string {
    return personKey(record);
  }

  /** The person's current record, else the newest one whose sword was lost or given up. */
  getPersonOwner(
    customerId: CustomerId,
    adventurerId: AdventurerId,
    ownerName: string,
    generation?: number,
  ): OwnerRecord | null {
    if (customerId <= 0 && adventurerId <= 0) return null;
    const records = this.recordsOfPerson({
      RecordID: 0,
      OwnerName: ownerName,
      CustomerID: customerId,
      AdventurerID: adventurerId,
      Generation: generation,
    }).filter((one) => !one.Custody);
    return (
      records.find((one) => isHolding(one) && !one.Stored) ??
      records.findLast((one) => one.Status === 'Lost' || one.Status === 'Retired') ??
      null
    );
  }

  /** The owner gives the sword up, or has died; a sword in reserve takes its place. Null when nobody holds it. */
  markRetired(swordId: SwordId, day: Turn, end: 'Retired' | 'Dead' = 'Retired'): OwnerRecord | null {
    const record = this.getActiveOwnerBySword(swordId);
    if (!record) return null;
    const { Status: status, Custody: custody, Stored: stored } = record;
    this.book.change(record, { Status: end, OutcomeDay: day, Custody: undefined });
    if (!custody && !stored) this.carryNext(record, status);
    return record;
  }

  /** The old sword's id, or -1 when the record holds none. */
  exchangeOwnedSword(recordId: number, swap: SwordSwap): SwordId {
    const record = this.book.get(recordId);
    if (!record || !isHolding(record)) return -1;
    const oldSwordId = record.SwordID;
    this.book.change(record, {
      SwordID: swap.swordId,
      SwordQuality: clamp(swap.swordQuality, 1, MAX_SWORD_QUALITY),
      SwordErosion: clamp(swap.swordErosion, 0, 100),
      Skills: [...swap.skills],
      CurrentErosion: Math.min(20, record.CurrentErosion),
    });
    const { nameOf } = this.swords;
    const message = `${record.OwnerName} は工房で「${nameOf(oldSwordId)}」を「${nameOf(swap.swordId)}」と交換した。`;
    this.log.write(record, 'Exchanged', swap.day, message);
    return oldSwordId;
  }

  /** The sword's newest record goes on under the heir. Null when the sword never had an owner. */
  passToHeir(swordId: SwordId, heir: SwordHeir): OwnerRecord | null {
    const record = this.book.ofSword(swordId).at(-1);
    if (!record) return null;
    this.book.change(record, {
      OwnerName: heir.name,
      CustomerID: heir.customerId ?? record.CustomerID,
      AdventurerID: heir.adventurerId,
      Generation: heir.generation,
      Status: 'Active',
      Stored: false,
      OutcomeDay: 0,
      LifespanDays: Math.max(1, heir.lifespanDays ?? record.LifespanDays),
    });
    this.carryAlone(record);
    return record;
  }

  /** Takes the sword out of the living world; the person carries the newest of the others again. */
  placeInCustody(recordId: number, custody: Custody): void {
    const record = this.book.get(recordId);
    if (!record) return;
    const wasCarried = isInField(record) && !record.Stored;
    this.book.change(record, { Custody: custody });
    if (wasCarried) this.carryNext(record);
  }

  /** The owner is dead, but without an event: the sword does not come back. */
  endOwner(recordId: number, day: Turn): void {
    const record = this.book.get(recordId);
    if (record && isHolding(record)) this.endOwnership(record, 'Dead', day);
  }

  getOwnerRecord(recordId: number): OwnerRecord | null {
    return this.book.get(recordId) ?? null;
  }

  getAllOwners(): OwnerRecord[] {
    return this.book.all();
  }

  /** Those who carry their sword in the field. */
  getActiveOwners(): OwnerRecord[] {
    return this.book.holding().filter((one) => !one.Stored && !one.Custody);
  }

  getOwnersByStatus(status: OwnerStatus): OwnerRecord[] {
    const candidates = isHolding({ Status: status }) ? this.book.holding() : this.book.all();
    return candidates.filter((one) => one.Status === status);
  }

  /** Whoever holds the sword, also in reserve or in custody. */
  getActiveOwnerBySword(swordId: SwordId): OwnerRecord | null {
    return this.book.ofSword(swordId).find(isHolding) ?? null;
  }

  /** Every record of the customer, past ones included, in the order of `RecordID`. So with the next two. */
  getOwnersOfCustomer(customerId: CustomerId): readonly OwnerRecord[] {
    return this.book.ofCustomer(customerId);
  }

  getOwnersOfAdventurer(adventurerId: AdventurerId): readonly OwnerRecord[] {
    return this.book.ofAdventurer(adventurerId);
  }

  getOwnersOfSword(swordId: SwordId): readonly OwnerRecord[] {
    return this.book.ofSword(swordId);
  }

  /** The last events, oldest first. */
  getEventLog(n = 50): ObservationEvent[] {
    return this.log.latest(n);
  }

  getEventsSince(day: Turn): ObservationEvent[] {
    return this.log.since(day);
  }

  /** The owner turned out to be this adventurer. */
  identifyAdventurer(recordId: number, adventurerId: AdventurerId, generation?: number): void {
    const record = this.book.get(recordId);
    if (record) this.book.change(record, { AdventurerID: adventurerId, Generation: generation });
  }

  /** Older saves know no reserve: they let every sword of a person run its own life. */
  normalizeOwnership(): void {
    for (const swords of this.groupByPerson()) {
      const kept = swords.findLast((one) => !one.Stored) ?? swords.at(-1)!;
      if (swords.some((one) => one.Stored === undefined)) {
        kept.LifespanDays = Math.min(...swords.map((one) => one.LifespanDays));
        kept.CurrentErosion = Math.max(...swords.map((one) => one.CurrentErosion));
        if (swords.some((one) => one.Status === 'Hero')) this.book.change(kept, { Status: 'Hero' });
      }
      for (const one of swords) {
        this.book.change(one, { Stored: one !== kept, LifespanDays: kept.LifespanDays });
      }
    }
  }

  toState(): ObservationState {
    const all = this.book.all();
    return {
      owners: all.filter(isHolding).map((record) => ({ ...record })),
      pastOwners: this.pastOwners.pack(
        all.filter((record) => !isHolding(record)),
        ({ RecordID }) => RecordID,
      ),
      events: this.log.toState(),
      nextRecordId: this.nextRecordId,
      config: copyBalance(this.config),
    };
  }

  loadState(state: ObservationState): void {
    this.clearAll();
    const records = [...state.owners, ...unpackRows<OwnerRecord>(state.pastOwners)];
    records.sort((a, b) => a.RecordID - b.RecordID);
    for (const record of records) this.book.add({ ...record });
    this.log.loadState(state.events, this.swords.nameOf);
    this.nextRecordId = state.nextRecordId;
    this.config = mergeBalance(this.config, state.config);
    this.normalizeOwnership();
  }

  clearAll(): void {
    this.book.clear();
    this.log.clear();
    this.nextRecordId = 1;
  }
}
