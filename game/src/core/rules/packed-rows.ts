/*
 * Long histories (sold swords, past owners, old news) fill most of a save. Packed, each row is a list of values:
 * the names of its fields stand once for all rows of the same shape, and every text stands once.
 */

import { cloneJson } from './numbers.ts';

/** Plain data for a save. */
export interface PackedRows {
  texts: string[];
  /** Each field as its kind and its name: "#Quality", "$SwordName", "[$InheritedSkills". */
  shapes: string[][];
  /** The number of the shape, then the values in the order of its fields. */
  rows: PackedRow[];
}

type PackedRow = [shape: number, ...values: unknown[]];
type PlainRecord = Record<string, unknown>;

/*
 * The kind of a value. A "[" before it stands for a list of such values, so lists may hold lists.
 * What fits no other kind (numbers, flags, null, empty and mixed lists) is kept as it is.
 */
const AS_IT_IS = '#';
const TEXT = '$';
/** A text that ends in a number, such as "deed:12": most are unique, but their beginnings repeat. */
const NUMBERED_TEXT = '%';
const RECORD = '@';
const LIST = '[';

/** Without leading zeros, which a number would lose. */
const NUMBERED = /^(.*\D)([1-9]\d{0,8})$/s;

export function packRows<T extends object>(rows: readonly T[]): PackedRows {
  const packer = new Packer();
  return { rows: rows.map((row) => packer.packRecord(row as PlainRecord)), ...packer.tables() };
}

/** The newest rows of a list that only grows. They stay plain, as whoever looks into a young game's save expects. */
const NEWEST_ROWS = 200;

/** Packs all rows but the newest; absent when there are no others. */
export function packEarlierRows<T extends object>(
  rows: readonly T[],
): { earlier?: PackedRows; newest: readonly T[] } {
  const count = rows.length - NEWEST_ROWS;
  if (count <= 0) return { newest: rows };
  return { earlier: packRows(rows.slice(0, count)), newest: rows.slice(count) };
}

/** Reads packed rows, and the plain rows of older saves. Fields come back in their old order. */
export function unpackRows<T>(saved: PackedRows | readonly T[] | null | undefined): T[] {
  if (!saved) return [];
  if (!('shapes' in saved)) return [...saved];
  const { texts, rows } = saved;
  const shapes = saved.shapes.map((fields) => fields.map(parseField));

  function unpackRecord([shape, ...values]: PackedRow): PlainRecord {
    const record: PlainRecord = {};
    shapes[shape]!.forEach(({ kind, name }, i) => {
      record[name] = unpackValue(kind, values[i]);
    });
    return record;
  }

  function unpackValue(kind: string, value: unknown): unknown {
    if (kind === AS_IT_IS) return value;
    if (kind === TEXT) return texts[value as number];
    if (kind === NUMBERED_TEXT) {
      const [beginning, number] = value as [number, number];
      return `${texts[beginning]}${number}`;
    }
    if (kind === RECORD) return unpackRecord(value as PackedRow);
    const itemKind = kind.slice(1);
    return (value as unknown[]).map((item) => unpackValue(itemKind, item));
  }

  return rows.map((row) => unpackRecord(row) as T);
}

function parseField(field: string): { kind: string; name: string } {
  let kindLength = 1;
  while (field[kindLength - 1] === LIST) kindLength++;
  return { kind: field.slice(0, kindLength), name: field.slice(kindLength) };
}

class Packer {
  private readonly textNumbers = new Map<string, number>();
  private readonly shapeNumbers = new Map<string, number>();
  private readonly shapes: string[][] = [];

  tables(): Pick<PackedRows, 'texts' | 'shapes'> {
    return { texts: [...this.textNumbers.keys()], shapes: this.shapes };
  }

  packRecord(record: PlainRecord): PackedRow {
    const fields: string[] = [];
    const row: PackedRow = [0];
    for (const name in record) {
      const value = record[name];
      if (value === undefined) continue;
      const numbered = typeof value === 'string' && NUMBERED.exec(value);
      const kind = numbered ? NUMBERED_TEXT : kindOf(value);
      fields.push(kind + name);
      row.push(
        numbered ? [this.numberOfText(numbered[1]!), Number(numbered[2])] : this.packValue(kind, value),
      );
    }
    row[0] = this.numberOfShape(fields);
    return row;
  }

  private packValue(kind: string, value: unknown): unknown {
    if (kind === AS_IT_IS) return Array.isArray(value) ? cloneJson(value) : value;
    if (kind === TEXT) return this.numberOfText(value as string);
    if (kind === RECORD) return this.packRecord(value as PlainRecord);
    const itemKind = kind.slice(1);
    return (value as unknown[]).map((item) => this.packValue(itemKind, item));
  }

  private numberOfText(text: string): number {
    let number = this.textNumbers.get(text);
    if (number === undefined) {
      number = this.textNumbers.size;
      this.textNumbers.set(text, number);
    }
    return number;
  }

  private numberOfShape(fields: string[]): number {
    const key = fields.join('\n');
    let number = this.shapeNumbers.get(key);
    if (number === undefined) {
      number = this.shapes.push(fields) - 1;
      this.shapeNumbers.set(key, number);
    }
    return number;
  }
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
