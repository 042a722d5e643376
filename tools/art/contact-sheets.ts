import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { CATALOGUE, fileOf } from './catalogue.ts';
import { contactSheet, Picture } from './kit/image.ts';
import { paint, SPRITES } from './paint-file.ts';

const FOLDER = '.cache/art/sheets';
/** Sheet name, the keys on it, columns, enlargement. */
const SHEETS: readonly (readonly [string, RegExp, number, number])[] = [
  ['icons', /^(icons|skilltree)\/.*(?<!\.sheet)$/, 16, 5],
  ['materials', /^materials/, 12, 6],
  ['crests', /^crests/, 16, 4],
  ['portraits', /^characters\/(?!smith_.*sheet|.*_back).*(?<!\.sheet)$/, 10, 3],
  ['backs', /^characters\/.*_back/, 10, 3],
  ['smith', /^characters\/smith_.*\.sheet/, 1, 3],
  ['backgrounds', /^backgrounds\/(?!exhibition_\d).*(?<!\.sheet)$/, 4, 2],
  ['exhibition', /^backgrounds\/exhibition/, 4, 2],
  ['objects', /^objects\/.*(?<!\.sheet)$/, 8, 2],
  ['effects', /^fx/, 1, 2],
  ['swords-recipes', /^swords\/swd_.*_true_64x64$/, 25, 2],
  ['swords-unappraised', /^swords\/swd_.*_unappraised_64x64$/, 25, 2],
  ['swords-shared', /^swords\/(?!swd_)[^.]*$/, 16, 2],
];

export function writeContactSheets(only: string): void {
  mkdirSync(FOLDER, { recursive: true });
  for (const [name, pattern, columns, scale] of SHEETS) {
    if (!name.includes(only)) continue;
    const keys = [...CATALOGUE.keys()].filter((key) => pattern.test(key));
    const pictures = keys.map((key) => {
      const size = CATALOGUE.get(key)!;
      return size.gif
        ? paint(key).frame(0, size.width)
        : Picture.fromPng(readFileSync(join(SPRITES, fileOf(key))));
    });
    writeFileSync(join(FOLDER, `${name}.png`), contactSheet(pictures, columns, scale).toPng());
    console.log(`${join(FOLDER, name)}.png: ${keys.length} pictures`);
  }
}
