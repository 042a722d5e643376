import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { CAST } from './cast.ts';

it('has everybody who has a folder, each with an id of their own', () => {
  const folders = readdirSync(import.meta.dirname, { withFileTypes: true }).filter((entry) =>
    entry.isDirectory(),
  );
  const list = readFileSync(join(import.meta.dirname, 'cast.ts'), 'utf8');
  const forgotten = folders
    .map(({ name }) => name)
    .filter((name) => !list.includes(`'./${name}/${name}.ts'`));
  expect(forgotten).toEqual([]);
  const ids = CAST.map(({ id }) => id);
  expect(ids).toEqual([...new Set(ids)].sort((a, b) => a - b));
});
