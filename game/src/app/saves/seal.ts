import type { SaveText } from './text-pieces.ts';

/** Built scripts carry their content's hash in the name: after an update of the game no seal holds any more. */
let seed = mix(0, import.meta.url);

// Nor does one that was given after something went wrong: the game may have been left half changed.
globalThis.addEventListener?.('error', () => {
  seed += 1;
});

/**
 * Shows that a text is still as this very version of the game wrote it. Such a save need not prove that it can be played,
 * which takes longer than loading it.
 */
export function sealOf(text: SaveText): number {
  return mix(seed, text) >>> 0;
}

function mix(start: number, text: SaveText): number {
  let sum = start;
  for (const piece of typeof text === 'string' ? [text] : text) {
    for (let i = 0; i < piece.length; i++) sum = Math.imul(sum ^ piece.charCodeAt(i), 0x01000193);
  }
  return sum;
}
