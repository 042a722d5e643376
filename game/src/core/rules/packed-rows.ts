/*
 * Long histories (sold swords, past owners, old news) fill most of a save. Packed, they stand field by field: a column
 * holds one field of all rows, since neighbours there are much alike. Each text stands once.
 */

import { type PackedColumn, packColumn, readColumn } from './packed-columns.ts';

/** Plain data for a save. */
export interface PackedRows {
  count: number;
  texts: string[];
  /** The field with which each row begins. */
  starts: PackedColumn;
  fields: PackedField[];
}

/** A long history, volume by volume. */
export interface PackedHistory {
  volumes: PackedRows[];
}

/**
 * Its kind and name ("#Quality", "$SwordName", "[$InheritedSkills"), the field that follows in each record, and its
 * values. Fields are counted from 1, and 0 ends the record.
 */
type PackedField = [label: string, following: PackedColumn, ...values: PackedColumn[]];
type PlainRecord = Record<string, unknown>;

/*
 * The kind of a value. A "[" before it stands for a list of such values, so lists may hold lists.
 * What fits no other kind (numbers, flags, null, empty and mixed lists) is kept as it is.
 */
const AS_IT_IS = '#';
const TEXT = '$';
/** A text with numbers in it, such as "fate:12:Hero": most are unique, but what stands around the numbers repeats. */
const NUMBERED_TEXT = '%';
const RECORD = '@';
const LIST = '[';

/** Without leading zeros, which a number would lose. */
const NUMBER = /(?<!\d)(?:0|[1-9]\d{0,8})(?!\d)/g;
/** Where a number was taken out of a text. */
const GAP = '#';
const END = 0;

/** Rows that agree in `sortBy` are likely to have more in common, so their fields stand apart. */
export function packRows<T extends object>(rows: readonly T[], sortBy?: keyof T & string): PackedRows {
  const packer = new Packer();
  const sorts = new Map<unknown, Crossing>();
  const starts = rows.map((row) => {
    const record = row as PlainRecord;
    return packer.add(record, getOrAdd(sorts, sortBy && record[sortBy], newCrossing));
  });
  return { count: rows.length, starts: packColumn(starts), ...packer.finish() };
}

/** Reads packed rows, and the plain rows of older saves. Fields come back in their old order. */
export function unpackRows<T>(saved: PackedHistory | PackedRows | readonly T[] | null | undefined): T[] {
  if (!saved) return [];
  if ('volumes' in saved) return saved.volumes.flatMap((volume) => unpackRows<T>(volume));
  if (!('fields' in saved)) return [...saved];
  const { count, texts } = saved;
  const fields = saved.fields.map(([label, following, ...columns]) => {
    const nameStart = label.search(/[^[]/) + 1;
    return {
      kind: label.slice(0, nameStart),
      name: label.slice(nameStart),
      follow: readColumn(following) as () => number,
      columns: columns.map(readColumn) as (() => number)[],
    };
  });

  function readRecord(start: number): PlainRecord {
    const record: PlainRecord = {};
    for (let next = start; next !== END; ) {
      const { kind, name, columns, follow } = fields[next - 1]!;
      record[name] = readValue(kind, columns, 0);
      next = follow();
    }
    return record;
  }

  function readValue(kind: string, columns: readonly (() => number)[], depth: number): unknown {
    const value = columns[depth]!();
    switch (kind[depth]) {
      case TEXT:
        return texts[value];
      case NUMBERED_TEXT: {
        let gap = depth;
        return texts[value]!.replaceAll(GAP, () => String(columns[++gap]!()));
      }
      case RECORD:
        return readRecord(value);
      case LIST:
        return Array.from({ length: value }, () => readValue(kind, columns, depth + 1));
      default:
        return value;
    }
  }

  const nextStart = readColumn(saved.starts) as () => number;
  return Array.from({ length: count }, () => readRecord(nextStart()) as T);
}

/** Where a record goes on in one of several ways: the fields that have followed so far. */
interface Crossing {
  ways: Map<string, Field>;
  /** Most records go the way of the one before. */
  last: Field | undefined;
}

interface Field {
  number: number;
  kind: string;
  name: string;
  following: number[];
  crossing: Crossing;
  /** One for the value itself, and more for what is in it. */
  columns: unknown[][];
  /** Where the records in this field begin. */
  inner: Crossing;
}

function newCrossing(): Crossing {
  return { ways: new Map(), last: undefined };
}

class Packer {
  private readonly textNumbers = new Map<string, number>();
  private readonly fields: Field[] = [];

  /** To be called once, after the last row. */
  finish(): Pick<PackedRows, 'texts' | 'fields'> {
    return {
      texts: [...this.textNumbers.keys()],
      fields: this.fields.map(({ kind, name, following, columns }) => [
        kind + name,
        packColumn(following),
        ...columns.map(packColumn),
      ]),
    };
  }

  /** Returns the number of its first field. */
  add(record: PlainRecord, start: Crossing): number {
    let first = END;
    let before: Field | undefined;
    for (const name in record) {
      const value = record[name];
      if (value === undefined) continue;
      const numbered = typeof value === 'string' ? this.takeNumbers(value) : null;
      const kind = numbered ? NUMBERED_TEXT : kindOf(value);
      const field = this.enter(before ? before.crossing : start, kind, name);
      if (before) before.following.push(field.number);
      else first = field.number;
      if (numbered) for (const [i, number] of numbered.entries()) columnOf(field, i).push(number);
      else this.addValue(field, kind, value, 0);
      before = field;
    }
    before?.following.push(END);
    return first;
  }

  private enter(crossing: Crossing, kind: string, name: string): Field {
    const { last } = crossing;
    if (last?.name === name && last.kind === kind) return last;
    crossing.last = getOrAdd(crossing.ways, kind + name, () => {
      const number = this.fields.length + 1;
      const field = { number, kind, name, following: [], columns: [] };
      this.fields.push({ ...field, crossing: newCrossing(), inner: newCrossing() });
      return this.fields.at(-1)!;
    });
    return crossing.last;
  }

  private addValue(field: Field, kind: string, value: unknown, depth: number): void {
    const column = columnOf(field, depth);
    if (kind[depth] === TEXT) column.push(this.numberOfText(value as string));
    else if (kind[depth] === RECORD) column.push(this.add(value as PlainRecord, field.inner));
    else if (kind[depth] === LIST) {
      const items = value as unknown[];
      column.push(items.length);
      for (const item of items) this.addValue(field, kind, item, depth + 1);
    } else column.push(value);
  }

  private numberOfText(text: string): number {
    return getOrAdd(this.textNumbers, text, () => this.textNumbers.size);
  }

  /** The text's number, then those that stood in it. Null for a text without any. */
  private takeNumbers(full: string): number[] | null {
    // Most texts are known and have none.
    if (this.textNumbers.has(full) || full.includes(GAP)) return null;
    const numbers: number[] = [];
    const text = full.replace(NUMBER, (digits) => {
      numbers.push(Number(digits));
      return GAP;
    });
    return numbers.length > 0 ? [this.numberOfText(text), ...numbers] : null;
  }
}

function columnOf({ columns }: Field, index: number): unknown[] {
  columns[index] ??= [];
  return columns[index];
}

function getOrAdd<K, V>(map: Map<K, V>, key: K, make: () => V): V {
  let value = map.get(key);
  if (value === undefined) {
    value = make();
    map.set(key, value);
  }
  return value;
}

function kindOf(value: unknown): string {
  if (typeof value === 'string') return TEXT;
  if (typeof value !== 'object' || value === null) return AS_IT_IS;
  if (!Array.isArray(value)) return RECORD;
  if (value.length === 0) return AS_IT_IS;
  const itemKind = kindOf(value[0]);
  const uniform = itemKind !== AS_IT_IS && value.every((item) => kindOf(item) === itemKind);
  return uniform ? LIST + itemKind : AS_IT_IS;
}
