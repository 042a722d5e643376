/*
 * Holds the art catalogue against the picture tables that the game's page uses. A generator walks
 * through the exported values and yields the pictures it meets, and the test looks each of them up
 * by url.
 */
import { expect, test } from 'vitest';
import * as assets from '../../game/src/ui/assets/index.ts';
import * as swordSheets from '../../game/src/ui/swords/sword-sheets.ts';
import { CATALOGUE, fileOf } from './catalogue.ts';

/** Everything that a table of the page holds: plain pictures and sheets with their measures. */
function* picturesIn(value: unknown): Generator<{ url: string; frame?: [number, number, number] }> {
  if (typeof value === 'string') {
    if (value.startsWith('assets/sprites/')) yield { url: value };
  } else if (value && typeof value === 'object') {
    // Tables name the frame size in one of two ways, so w and h step in where frameWidth and
    // frameHeight are absent. An object with a sheet is taken whole and not searched further.
    const { sheet, frames, frameWidth, frameHeight, w, h } = value as Record<string, unknown>;
    if (typeof sheet === 'string') {
      yield { url: sheet, frame: [Number(frameWidth ?? w), Number(frameHeight ?? h), Number(frames)] };
    } else for (const entry of Object.values(value)) yield* picturesIn(entry);
  }
}

test('every table of the page names pictures that exist, with their true size and frames', () => {
  const byUrl = new Map([...CATALOGUE].map(([key, size]) => [`assets/sprites/${fileOf(key)}`, size]));
  let count = 0;
  for (const { url, frame } of picturesIn({ ...assets, ...swordSheets })) {
    count++;
    const size = byUrl.get(url);
    expect(size, url).toBeDefined();
    // Plain pictures carry no measures, so for them only the entry's existence is checked.
    if (frame) expect([size!.width, size!.height, size!.frames], url).toEqual(frame);
  }
  // Guards against a walk that finds too little, since an empty loop would pass without checking
  // anything.
  expect(count).toBeGreaterThan(2000);
});
