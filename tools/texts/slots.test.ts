import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type ESTree, parseSync, Visitor } from 'vite';
import { expect, it } from 'vitest';

const SOURCES = join(import.meta.dirname, '../../game/src');

/** Null when some values come from elsewhere and may have any name. */
function readObject({ properties }: ESTree.ObjectExpression): Map<string, ESTree.Node> | null {
  const values = new Map<string, ESTree.Node>();
  for (const one of properties) {
    if (one.type !== 'Property' || one.key.type !== 'Identifier') return null;
    values.set(one.key.name, one.value);
  }
  return values;
}

/** The slots of a text for which the object beside it holds no value. */
function findOpenSlots(text: ESTree.Node | undefined, values: ESTree.Node | undefined): string[] {
  if (text?.type !== 'Literal' || values?.type !== 'ObjectExpression') return [];
  const given = readObject(values);
  const slots = [...`${text.value}`.matchAll(/\{(\w+)/g)].map(([, name]) => name);
  return given ? slots.filter((name) => !given.has(name)).map((name) => `${name} in ${text.value}`) : [];
}

it('gives every slot of a text its value', () => {
  const open: string[] = [];
  const visitor = new Visitor({
    CallExpression({ arguments: [text, values] }) {
      open.push(...findOpenSlots(text, values));
    },
    // What goes into the books is put together when it is read.
    ObjectExpression(record) {
      const fields = readObject(record);
      open.push(...findOpenSlots(fields?.get('text'), fields?.get('vars')));
    },
  });
  for (const file of readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })) {
    if (!/(?<!\.test)\.tsx?$/.test(file)) continue;
    visitor.visit(parseSync(file, readFileSync(join(SOURCES, file), 'utf8')).program);
  }
  expect(open).toEqual([]);
});
