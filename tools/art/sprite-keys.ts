import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { CATALOGUE } from './catalogue.ts';

const FILE = 'game/src/ui/assets/sprite-key.ts';

/** The page's list of pictures, as a type: a table that names a picture that does not exist fails to compile.
 *  Swords are thousands of regular names; their tables build them. */
export function spriteKeySource(): string {
  const keys = [...CATALOGUE.keys()].filter((key) => !key.startsWith('swords/'));
  const union = (name: string, list: string[]) =>
    `export type ${name} =\n${list.map((k) => `  | '${k}'`).join('\n')};\n`;
  const animated = (key: string) => CATALOGUE.get(key)!.gif === true;
  return [
    '// Written by `npm run art`.',
    union(
      'SpriteKey',
      keys.filter((key) => !animated(key)),
    ),
    '/** Animated pictures, with one second a loop. */',
    union('LoopKey', keys.filter(animated)),
  ]
    .join('\n')
    .replace('*/\n\n', '*/\n');
}
export function writeSpriteKeys(): void {
  const source = spriteKeySource();
  if (!existsSync(FILE) || readFileSync(FILE, 'utf8') !== source) writeFileSync(FILE, source);
}
