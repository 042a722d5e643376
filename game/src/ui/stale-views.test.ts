/*
 * Reads the source of every .tsx file under this folder and reports each useState value that a
 * useGameView reader uses but its input list leaves out. It matches text, not syntax, so only code
 * laid out as the two patterns expect is checked.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const SCREENS = import.meta.dirname;
const CHOICE = /\bconst \[(\w+), \w+\] = useState\b/g;
/** The function that reads a view, and the list of what it is read anew for. */
const VIEW = /\buseGameView\(\s*((?:\([^()]*\)|\w+) =>.*?),?\s*(?:\[([^[\]]*)\],?\s*)?\);\n/gs;

/**
 * Skips property names after a dot and words directly before a quote or colon, such as object
 * keys.
 */
const names = (text: string): string[] => text.match(/(?<![.\w])\w+\b(?!['":])/g) ?? [];

it('shows what the player has just chosen, and not what was chosen before', () => {
  const files = readdirSync(SCREENS, { recursive: true, encoding: 'utf8' });
  const stale = files
    .filter((file) => file.endsWith('.tsx'))
    .flatMap((file) => {
      const text = readFileSync(join(SCREENS, file), 'utf8');
      const choices = [...text.matchAll(CHOICE)].map(([, name]) => name!);
      return [...text.matchAll(VIEW)].flatMap(([, reader = '', inputs = '']) =>
        choices
          .filter((name) => names(reader).includes(name) && !names(inputs).includes(name))
          .map((name) => `${file}: a view does not follow "${name}"`),
      );
    });
  expect(stale).toEqual([]);
});
