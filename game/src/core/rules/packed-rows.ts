/*
 * Long histories (sold swords, past owners, old news) fill most of a save. Packed, each row is a list of values. What
 * repeats stands once: the names of the fields and the values that all rows of a shape have in common, and every text.
 * Numbers that grow from row to row are stored as their growth.
 */

import { cloneJson } from './numbers.ts';

/** Plain data for a save. */
export interface PackedRows {
  texts: string[];
  shapes: PackedField[][];
  /** The number of the shape, then the values in the order of its fields. */
  rows: PackedRow[];
}

/** Its kind and name: "#Quality", "$SwordName", "[$InheritedSkills". With a value it has that value in all rows. */
type PackedField = string | [field: string, common: unknown];
type PackedRow = [shape: number, ...values: unknown[]];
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
/** Before the kind: a number as its growth since the last row of the same shape. */
const GROWTH = '+';

/** Without leading zeros, which a number would lose. */
const NUMBER = /(?<!\d)(?:0|[1-9]\d{0,8})(?!\d)/g;
/** Where a number was taken out of a text. */
const GAP = '#';

/** Rows that agree in `sortBy` are likely to have more in common. */
export function packRows<T extends object>(rows: readonly T[], sortBy?: keyof T & string): PackedRows {
  const packer = new Packer();
  const packed = rows.map((row) => packer.packRecord(row as PlainRecord, 0, sortBy));
  return { rows: packed, ...packer.finish() };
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
  const grown = shapes.map((fields) => fields.map(() => 0));

  function unpackRecord([shape, ...values]: PackedRow): PlainRecord {
    const record: PlainRecord = {};
    let next = 0;
    for (const [i, { kind, name, common, grows }] of shapes[shape]!.entries()) {
      const isStored = common === undefined || kind === NUMBERED_TEXT;
      let value = isStored ? values[next++] : common;
      if (grows) value = grown[shape]![i]! += value as number;
      if (isStored && common !== undefined) value = [common, value].flat();
      record[name] = unpackValue(kind, value);
    }
    return record;
  }

  function unpackValue(kind: string, value: unknown): unknown {
    if (kind === AS_IT_IS) return value;
    if (kind === TEXT) return texts[value as number];
    if (kind === NUMBERED_TEXT) {
      const [text, ...numbers] = value as [number, ...number[]];
      return texts[text]!.replaceAll(GAP, () => String(numbers.shift()));
    }
    if (kind === RECORD) return unpackRecord(value as PackedRow);
    const itemKind = kind.slice(1);
    return (value as unknown[]).map((item) => unpackValue(itemKind, item));
  }

  return rows.map((row) => unpackRecord(row) as T);
}

interface Field {
  kind: string;
  name: string;
  common?: unknown;
  grows: boolean;
}

function parseField(packed: PackedField): Field {
  const [field, common] = typeof packed === 'string' ? [packed] : packed;
  const grows = field.startsWith(GROWTH);
  const start = grows ? 1 : 0;
  let end = start + 1;
  while (field[end - 1] === LIST) end++;
  return { kind: field.slice(start, end), name: field.slice(end), common, grows };
}

/** A shape grows field by field, so that records find theirs without a list of their fields. */
class Shape {
  readonly fields: readonly string[];
  /** In the order in which they will be read. */
  readonly rows: PackedRow[] = [];
  number = -1;
  private readonly longer = new Map<string, Map<string, Shape>>();
  /** The field by which it was last made longer: most records are like the one before. */
  private last = { kind: '', name: '', longer: this as Shape };

  constructor(fields: readonly string[]) {
    this.fields = fields;
  }

  with(kind: string, name: string): Shape {
    if (this.last.name === name && this.last.kind === kind) return this.last.longer;
    const ofName = getOrAdd(this.longer, name, () => new Map<string, Shape>());
    const longer = getOrAdd(ofName, kind, () => new Shape([...this.fields, kind + name]));
    this.last = { kind, name, longer };
    return longer;
  }
}

class Packer {
  private readonly textNumbers = new Map<string, number>();
  private readonly beginnings = new Map<string, Shape>();
  private readonly shapes: Shape[] = [];

  /** To be called once, after the last row. */
  finish(): Pick<PackedRows, 'texts' | 'shapes'> {
    return { texts: [...this.textNumbers.keys()], shapes: this.shapes.map(shrinkShape) };
  }

  packRecord(record: PlainRecord, depth: number, sortBy?: string): PackedRow {
    const row: PackedRow = [0];
    // A record with another of its own shape inside would upset the order of the rows, so each depth has its own.
    const place = sortBy === undefined ? String(depth) : `${depth} ${String(record[sortBy])}`;
    let shape = getOrAdd(this.beginnings, place, () => new Shape([]));
    for (const name in record) {
      const value = record[name];
      if (value === undefined) continue;
      const numbered = typeof value === 'string' ? this.takeNumbers(value) : null;
      const kind = numbered ? NUMBERED_TEXT : kindOf(value);
      shape = shape.with(kind, name);
      row.push(numbered ?? this.packValue(kind, value, depth + 1));
    }
    if (shape.number < 0) shape.number = this.shapes.push(shape) - 1;
    row[0] = shape.number;
    shape.rows.push(row);
    return row;
  }

  private packValue(kind: string, value: unknown, depth: number): unknown {
    if (kind === AS_IT_IS) return Array.isArray(value) ? cloneJson(value) : value;
    if (kind === TEXT) return this.numberOfText(value as string);
    if (kind === RECORD) return this.packRecord(value as PlainRecord, depth);
    const itemKind = kind.slice(1);
    return (value as unknown[]).map((item) => this.packValue(itemKind, item, depth));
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

function getOrAdd<K, V>(map: Map<K, V>, key: K, make: () => V): V {
  let value = map.get(key);
  if (value === undefined) {
    value = make();
    map.set(key, value);
  }
  return value;
}

/** Takes out of the rows what they have in common, and writes growing numbers as growth. */
function shrinkShape({ fields, rows }: Shape): PackedField[] {
  if (rows.length < 2) return [...fields];
  const columns = fields.map((field, i) =>
    shrinkColumn(
      field,
      rows.map((row) => row[i + 1]),
    ),
  );
  const stored = columns.flatMap(({ values }) => (values ? [values] : []));
  for (const [index, row] of rows.entries()) {
    row.length = 1 + stored.length;
    for (let i = 0; i < stored.length; i++) row[i + 1] = stored[i]![index];
  }
  return columns.map(({ field }) => field);
}

function shrinkColumn(
  field: string,
  values: readonly unknown[],
): { field: PackedField; values?: readonly unknown[] } {
  if (field.startsWith(NUMBERED_TEXT)) {
    const texts = values as readonly (readonly number[])[];
    const common = texts[0]![0];
    if (texts.some(([text]) => text !== common)) return { field, values };
    const numbers = texts.map(([, ...rest]) => (rest.length === 1 ? rest[0]! : rest));
    const growth = growthOf(numbers);
    return growth
      ? { field: [GROWTH + field, common], values: growth }
      : { field: [field, common], values: numbers };
  }
  const common = values[0];
  if (typeof common !== 'object' && values.every((value) => value === common))
    return { field: [field, common] };
  const growth = field.startsWith(AS_IT_IS) && growthOf(values);
  return growth ? { field: GROWTH + field, values: growth } : { field, values };
}

/** Null unless these are whole numbers whose growth is clearly smaller, and so shorter. */
function growthOf(values: readonly unknown[]): number[] | null {
  if (!values.every((value): value is number => Number.isSafeInteger(value))) return null;
  const growth = values.map((value, i) => value - (i === 0 ? 0 : values[i - 1]!));
  return sizeOf(growth) * 4 < sizeOf(values) ? growth : null;
}

function sizeOf(numbers: readonly number[]): number {
  return numbers.reduce((size, number) => size + Math.abs(number), 0);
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
