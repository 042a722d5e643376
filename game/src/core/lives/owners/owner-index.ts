import type { OwnerRecord } from './owner-record.ts';

const NONE: readonly OwnerRecord[] = [];

/** Owner records by one of their ids, each list in the order of `RecordID`. */
export class OwnerIndex {
  private readonly lists = new Map<number, OwnerRecord[]>();

  get(id: number): readonly OwnerRecord[] {
    return this.lists.get(id) ?? NONE;
  }

  add(id: number, record: OwnerRecord): void {
    if (id <= 0) return;
    const list = this.lists.get(id);
    if (!list) {
      this.lists.set(id, [record]);
      return;
    }
    const isNewest = list.at(-1)!.RecordID < record.RecordID;
    list.push(record);
    if (!isNewest) list.sort((a, b) => a.RecordID - b.RecordID);
  }

  move(record: OwnerRecord, from: number, to: number): void {
    const rest = this.get(from).filter((one) => one !== record);
    if (rest.length > 0) this.lists.set(from, rest);
    else this.lists.delete(from);
    this.add(to, record);
  }

  clear(): void {
    this.lists.clear();
  }
}
