import type { AdventurerId, CustomerId, SwordId } from '../../rules/ids.ts';
import { OwnerIndex } from './owner-index.ts';
import type { OwnerRecord } from './owner-record.ts';
import { isHolding } from './owner-rules.ts';

/**
 * All owner records with their indexes. Decades of sales pile up here, and most look-ups of a turn concern one
 * person, one sword or the few who still hold theirs.
 */
export class OwnerBook {
  private readonly records = new Map<number, OwnerRecord>();
  private readonly byCustomer = new OwnerIndex();
  private readonly byAdventurer = new OwnerIndex();
  private readonly bySword = new OwnerIndex();
  private holders = new Map<number, OwnerRecord>();

  get(recordId: number): OwnerRecord | undefined {
    return this.records.get(recordId);
  }

  all(): OwnerRecord[] {
    return [...this.records.values()];
  }

  /** "Active" and "Hero", in custody or not, in the order of `RecordID`. */
  holding(): OwnerRecord[] {
    return [...this.holders.values()];
  }

  ofCustomer(id: CustomerId): readonly OwnerRecord[] {
    return this.byCustomer.get(id);
  }

  ofAdventurer(id: AdventurerId): readonly OwnerRecord[] {
    return this.byAdventurer.get(id);
  }

  ofSword(id: SwordId): readonly OwnerRecord[] {
    return this.bySword.get(id);
  }

  add(record: OwnerRecord): void {
    this.records.set(record.RecordID, record);
    this.byCustomer.add(record.CustomerID, record);
    this.byAdventurer.add(record.AdventurerID, record);
    this.bySword.add(record.SwordID, record);
    if (isHolding(record)) this.holders.set(record.RecordID, record);
  }

  /** The only way to change a field by which records are looked up. */
  change(record: OwnerRecord, changes: Partial<OwnerRecord>): void {
    const { CustomerID, AdventurerID, SwordID } = record;
    const wasHolding = isHolding(record);
    Object.assign(record, changes);
    if (record.CustomerID !== CustomerID) this.byCustomer.move(record, CustomerID, record.CustomerID);
    if (record.AdventurerID !== AdventurerID) {
      this.byAdventurer.move(record, AdventurerID, record.AdventurerID);
    }
    if (record.SwordID !== SwordID) this.bySword.move(record, SwordID, record.SwordID);
    if (isHolding(record) === wasHolding) return;
    if (wasHolding) {
      this.holders.delete(record.RecordID);
      return;
    }
    // An heir brought an old record back to life: it returns to its place in the order.
    this.holders.set(record.RecordID, record);
    this.holders = new Map([...this.holders].sort(([a], [b]) => a - b));
  }

  clear(): void {
    this.records.clear();
    this.byCustomer.clear();
    this.byAdventurer.clear();
    this.bySword.clear();
    this.holders.clear();
  }
}
