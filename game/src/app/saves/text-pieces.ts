import type { PackedRows } from '../../core/rules/packed-rows.ts';

/** Whole, or in pieces that follow one another. */
export type SaveText = string | readonly string[];

/** Volumes are never changed, only replaced. */
const volumeTexts = new WeakMap<PackedRows, string>();

/**
 * The JSON text of a save. In an old shop it has millions of letters, and few of them change from one save to the next:
 * so each volume of a long history is a piece for itself, and is written once.
 */
export function writeInPieces(data: object): readonly string[] {
  const pieces: string[] = [];
  let plain = '';

  function writeRecord(record: object): void {
    let before = '{';
    for (const [name, value] of Object.entries(record)) {
      if (value === undefined) continue;
      plain += `${before}${JSON.stringify(name)}:`;
      before = ',';
      if (name === 'volumes') writeVolumes(value);
      else if (typeof value === 'object' && value !== null && !Array.isArray(value)) writeRecord(value);
      else plain += JSON.stringify(value);
    }
    plain += before === '{' ? '{}' : '}';
  }

  function writeVolumes(volumes: readonly PackedRows[]): void {
    let before = '[';
    for (const volume of volumes) {
      let text = volumeTexts.get(volume);
      if (text === undefined) {
        text = JSON.stringify(volume);
        volumeTexts.set(volume, text);
      }
      pieces.push(plain + before, text);
      plain = '';
      before = ',';
    }
    plain += before === '[' ? '[]' : ']';
  }

  writeRecord(data);
  return [...pieces, plain];
}

export function wholeText(text: SaveText): string {
  return typeof text === 'string' ? text : text.join('');
}
