import { expect, it } from 'vitest';
import { createNewGame } from '../journeys/new-game.ts';
import { wholeText, writeInPieces } from './text-pieces.ts';

it('writes the same text as JSON does, in pieces without a line break', () => {
  const game = createNewGame({ worldSeed: 5 });
  game.beginDay();
  const odd = { none: {}, absent: undefined, empty: { volumes: [] }, text: '"\n', nothing: null };
  const data = { ...game.save(), odd };
  for (const pieces of [writeInPieces(data), writeInPieces(data)]) {
    expect(pieces.length).toBeGreaterThan(2);
    expect(wholeText(pieces)).toBe(JSON.stringify(data));
    // The shell reads one piece from each line.
    expect(pieces.join('')).not.toContain('\n');
  }
});
