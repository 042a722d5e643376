import { type PackedHistory, type PackedRows, packRows } from './packed-rows.ts';

/** So many rows share a volume. Larger ones pack better, smaller ones more often stay as they are. */
const VOLUME = 1024;

/** The newest rows of a list that only grows. They stay plain, as whoever looks into a young game's save expects. */
const NEWEST_ROWS = 200;

interface Volume {
  memory: Memory;
  packed: PackedRows;
}

/**
 * Packs one history again and again. Of decades little changes from one save to the next, so a volume is packed anew
 * only when something in it has changed. The same rows always give the same volumes, whatever was packed before.
 */
export class HistoryPacker<T extends object> {
  private known = new Map<number, Volume>();
  private readonly remember: (rows: readonly T[]) => Memory;
  private readonly volume: number;

  /** Rows that are only ever replaced, never changed, need not be looked through. */
  constructor(rows: 'change' | 'stay' = 'change', volume = VOLUME) {
    this.remember =
      rows === 'stay' ? (content) => new ListMemory(content) : (content) => new RowMemory(content);
    this.volume = volume;
  }

  /**
   * Where rows leave the middle of the list or come into it, `numberOf` gives each a number that it keeps and that grows
   * along the list: otherwise all later rows would change their volume.
   */
  pack(
    rows: readonly T[],
    numberOf: (row: T, place: number) => number = (_, place) => place,
    sortBy?: keyof T & string,
  ): PackedHistory {
    const former = this.known;
    this.known = new Map();
    const volumes: PackedRows[] = [];
    const volumeOf = (place: number) => Math.floor(numberOf(rows[place]!, place) / this.volume);
    for (let start = 0, end = 0; start < rows.length; start = end) {
      const number = volumeOf(start);
      while (end < rows.length && volumeOf(end) === number) end++;
      const content = rows.slice(start, end);
      const known = former.get(number);
      const volume = known?.memory.isOf(content)
        ? known
        : { memory: this.remember(content), packed: packRows(content, sortBy) };
      this.known.set(number, volume);
      volumes.push(volume.packed);
    }
    return { volumes };
  }

  /** All rows but the newest; absent when there are no others. */
  packEarlier(rows: readonly T[]): { earlier?: PackedHistory; newest: readonly T[] } {
    const count = rows.length - NEWEST_ROWS;
    if (count <= 0) return { newest: rows };
    return { earlier: this.pack(rows.slice(0, count)), newest: rows.slice(count) };
  }
}

interface Memory {
  isOf(rows: readonly object[]): boolean;
}

class ListMemory implements Memory {
  private readonly rows: readonly object[];

  constructor(rows: readonly object[]) {
    this.rows = rows;
  }

  isOf(rows: readonly object[]): boolean {
    return rows.length === this.rows.length && rows.every((row, i) => row === this.rows[i]);
  }
}

const LIST = Symbol('list');
const END = Symbol('end');

/** What stood in some rows: names and values, one after the other. To look through them is far quicker than to pack. */
class RowMemory implements Memory {
  private readonly parts: unknown[] = [];
  private next = 0;

  constructor(rows: readonly object[]) {
    this.learn(rows);
  }

  isOf(rows: readonly object[]): boolean {
    this.next = 0;
    return this.recognizes(rows) && this.next === this.parts.length;
  }

  private learn(value: unknown): void {
    const { parts } = this;
    if (typeof value !== 'object' || value === null) {
      parts.push(value);
      return;
    }
    if (Array.isArray(value)) {
      parts.push(LIST);
      for (const item of value) this.learn(item);
    } else {
      for (const name in value) {
        parts.push(name);
        this.learn((value as Record<string, unknown>)[name]);
      }
    }
    parts.push(END);
  }

  private recognizes(value: unknown): boolean {
    const { parts } = this;
    if (typeof value !== 'object' || value === null) return parts[this.next++] === value;
    if (Array.isArray(value)) {
      if (parts[this.next++] !== LIST) return false;
      for (const item of value) if (!this.recognizes(item)) return false;
    } else {
      for (const name in value) {
        if (parts[this.next++] !== name) return false;
        const part = (value as Record<string, unknown>)[name];
        if (typeof part !== 'object') {
          if (parts[this.next++] !== part) return false;
        } else if (!this.recognizes(part)) return false;
      }
    }
    return parts[this.next++] === END;
  }
}
