/*
 * Packs a list of owners, changes it, packs it again with the same packer, and checks that the
 * rows come back and that at most one volume was made anew. With 1024 numbers to a volume, the
 * 2000 rows fill two: ids 0 to 1023 and 1024 to 1999.
 */
import { expect, it } from 'vitest';
import { HistoryPacker } from './packed-history.ts';
import { unpackRows } from './packed-rows.ts';

interface Owner {
  id: number;
  name: string;
  swords: { id: number; traits: string[] }[];
  end?: string | undefined;
}

const owners = (): Owner[] =>
  Array.from({ length: 2000 }, (_, id) => ({
    id,
    name: `客${id % 70}`,
    swords: [{ id: id * 3, traits: id % 2 ? ['鋭い'] : [] }],
  }));
/**
 * An id stays with its row, so when row 700 leaves, row 1024 does not slip into the first volume.
 */
const byId = ({ id }: Owner) => id;
const saved = (value: unknown) => JSON.parse(JSON.stringify(value));

it.each<[string, (rows: Owner[]) => void]>([
  ['nothing', () => {}],
  ['a field', (rows) => Object.assign(rows[700]!, { name: '別人' })],
  ['a new field', (rows) => Object.assign(rows[700]!, { end: '病' })],
  ['a value deep inside', (rows) => rows[700]!.swords[0]!.traits.push('重い')],
  ['the order of values', (rows) => Object.assign(rows[701]!, { swords: [{ traits: ['鋭い'], id: 2103 }] })],
  ['a row that left', (rows) => rows.splice(700, 1)],
  ['the last row', (rows) => rows.push({ id: 2000, name: '新客', swords: [] })],
  ['all rows', (rows) => rows.splice(0)],
])('packs what changed since the last time: %s', (_, change) => {
  const packer = new HistoryPacker<Owner>();
  const rows = owners();
  const before = packer.pack(rows, byId);
  change(rows);
  const after = packer.pack(rows, byId);
  expect(unpackRows(saved(after))).toEqual(rows);
  // Whoever has just loaded the game writes the same save.
  expect(saved(after)).toEqual(saved(new HistoryPacker<Owner>().pack(rows, byId)));
  // A volume that was kept is the same object as before, so includes finds it by identity; an
  // equal copy would count as new.
  const anew = after.volumes.filter((volume) => !before.volumes.includes(volume));
  expect(anew.length).toBeLessThanOrEqual(1);
});
