import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { CATALOGUE, fileOf } from './catalogue.ts';
import { GROUPS } from './groups.ts';
import { encodeGif } from './kit/gif.ts';
import type { Picture } from './kit/image.ts';
import type { Painter } from './painters.ts';

/** Where the page finds the pictures; never committed. */
export const SPRITES = 'app/game/assets/sprites';

const owners = new Map<string, { source: string; paint: Painter }>();
for (const group of GROUPS) {
  for (const [key, paint] of Object.entries(group.painters)) owners.set(key, { source: group.source, paint });
}

export function paint(key: string): Picture {
  const size = CATALOGUE.get(key);
  const owner = owners.get(key);
  if (!size || !owner) throw new Error(`Nobody paints ${key}.`);
  const picture = owner.paint();
  if (picture.w !== size.width * size.frames || picture.h !== size.height) {
    throw new Error(
      `${key} is ${picture.w} x ${picture.h}, not ${size.width * size.frames} x ${size.height}.`,
    );
  }
  return picture;
}

export function paintFile(key: string): void {
  const size = CATALOGUE.get(key)!;
  const picture = paint(key);
  const file = join(SPRITES, fileOf(key));
  mkdirSync(dirname(file), { recursive: true });
  const frames = () => Array.from({ length: size.frames }, (_, i) => picture.frame(i, size.width));
  writeFileSync(file, size.gif ? encodeGif(frames()) : picture.toPng());
  if (!key.startsWith('swords/swd_') || size.frames === 1) return;
  // beside each sheet of a named sword: its measures, and the same loop as an animated picture
  const { width, height, frames: count } = size;
  writeFileSync(file.replace(/png$/, 'json'), JSON.stringify({ width, height, frames: count, fps: count }));
  writeFileSync(file.replace(/\.sheet\.png$/, '.gif'), encodeGif(frames()));
}

/** A picture is painted anew when its painter's source, or anything that it imports, has changed. */
export const versionOf = (key: string): string => hashOf(owners.get(key)!.source);
const hashes = new Map<string, string>();
function hashOf(source: string): string {
  const known = hashes.get(source);
  if (known) return known;
  const files = new Set<string>();
  const visit = (file: string) => {
    if (files.has(file)) return;
    files.add(file);
    for (const [, from] of readFileSync(file, 'utf8').matchAll(
      /^(?:import (?!type)|export |\} )[^;]*?from '(\.[^']+)'/gm,
    )) {
      visit(resolve(dirname(file), from));
    }
  };
  visit(resolve('tools/art', source));
  visit(resolve('tools/art/kit/gif.ts'));
  const hash = createHash('sha1');
  for (const file of [...files].sort()) hash.update(readFileSync(file));
  const version = hash.digest('hex').slice(0, 12);
  hashes.set(source, version);
  return version;
}
