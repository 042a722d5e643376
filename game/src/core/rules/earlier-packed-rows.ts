/*
 * How saves held long histories before their fields stood in columns: each row is a list of values, and what repeats
 * stands once.
 */

export interface EarlierPackedRows {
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

/** Where a number was taken out of a text. */
const GAP = '#';

/** Fields come back in their old order. */
export function unpackEarlierRows<T>(saved: EarlierPackedRows): T[] {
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
