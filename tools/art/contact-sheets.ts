/*
 * Lays many pictures out on one png for each group, so that the art can be looked over together.
 * Each entry of SHEETS picks its pictures by a pattern on the catalogue key; writeContactSheets
 * loads them, cuts out frames and arranges them in columns. Pictures other than gifs are read from
 * the SPRITES folder, so their files must exist before this runs.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { CATALOGUE, fileOf } from './catalogue.ts';
import { contactSheet, Picture } from './kit/image.ts';
import { paint, SPRITES } from './paint-file.ts';

const FOLDER = '.cache/art/sheets';
interface Sheet {
  keys: RegExp;
  columns: number;
  scale: number;
  /** shows so many frames of each animated picture, one row for each */
  frames?: number;
}
/**
 * The ending (?<!\.sheet)$ keeps animated sheets out of the groups of stills. Groups may overlap:
 * exhibition_wall appears under both backgrounds and exhibition, because only names with a digit
 * after exhibition_ are barred from the first.
 */
const SHEETS: Record<string, Sheet> = {
  icons: { keys: /^(icons|skilltree)\/.*(?<!\.sheet)$/, columns: 16, scale: 4 },
  materials: { keys: /^materials/, columns: 12, scale: 6 },
  crests: { keys: /^crests/, columns: 16, scale: 4 },
  portraits: { keys: /^characters\/(?!smith_.*sheet|.*_back).*(?<!\.sheet)$/, columns: 10, scale: 3 },
  backs: { keys: /^characters\/.*_back/, columns: 10, scale: 3 },
  smith: { keys: /^characters\/smith_.*\.sheet/, columns: 8, scale: 3, frames: 8 },
  backgrounds: { keys: /^backgrounds\/(?!exhibition_\d).*(?<!\.sheet)$/, columns: 4, scale: 2 },
  exhibition: { keys: /^backgrounds\/exhibition/, columns: 4, scale: 2 },
  objects: { keys: /^objects\/(?!shelf|counter|displaycase).*(?<!\.sheet)$/, columns: 8, scale: 3 },
  effects: { keys: /^(fx|icons\/coin\.sheet)/, columns: 8, scale: 2, frames: 8 },
  'swords-recipes': { keys: /^swords\/swd_.*_true_64x64$/, columns: 25, scale: 2 },
  'swords-unappraised': { keys: /^swords\/swd_.*_unappraised_64x64$/, columns: 25, scale: 2 },
  'swords-shared': { keys: /^swords\/(?!swd_)[^.]*$/, columns: 16, scale: 2 },
  'swords-turning': {
    keys: /^swords\/(flame_epic|time_rare|void_legendary).*turn/,
    columns: 10,
    scale: 2,
    frames: 10,
  },
  'swords-idle': {
    keys: /^swords\/(ice|thunder|dragon|dark)_(rare|legendary)_greatsword\.sheet/,
    columns: 8,
    scale: 3,
    frames: 8,
  },
};

export function writeContactSheets(only: string): void {
  mkdirSync(FOLDER, { recursive: true });
  for (const [name, sheet] of Object.entries(SHEETS)) {
    // A part of a name is enough, so swords writes all five sword groups.
    if (!name.includes(only)) continue;
    const keys = [...CATALOGUE.keys()].filter((key) => sheet.keys.test(key));
    const pictures = keys.flatMap((key) => {
      const size = CATALOGUE.get(key)!;
      // A gif can't be read as a png, so its frames are painted afresh instead.
      const whole = size.gif ? paint(key) : Picture.fromPng(readFileSync(join(SPRITES, fileOf(key))));
      const shown = sheet.frames ?? 1;
      // Spreads the shown frames evenly over the animation. With 8 shown, the 48 frames of the
      // runes give 0, 6, 12 up to 42, while the coin's 4 frames each appear twice.
      return Array.from({ length: shown }, (_, i) =>
        whole.frame(Math.floor((i * size.frames) / shown), size.width),
      );
    });
    writeFileSync(join(FOLDER, `${name}.png`), contactSheet(pictures, sheet.columns, sheet.scale).toPng());
    console.log(`${join(FOLDER, name)}.png: ${keys.length} pictures`);
  }
}
