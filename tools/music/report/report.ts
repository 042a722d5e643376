import { readFileSync, writeFileSync } from 'node:fs';
import { PNG } from 'pngjs';
import { volumeFor, WANTED_LOUDNESS } from '../loudness.ts';
import { onAllCores } from '../on-all-cores.ts';
import { type Look, PICTURES } from './look.ts';

const COLUMNS = 4;
const ROWS = 5;

/** Prints what the meters say of each cue, and puts their spectrograms side by side to look at. */
export async function writeReport(names: readonly string[], jobs?: number): Promise<void> {
  const looks = new Map<string, Look>();
  await onAllCores<Look>(names, 'look', jobs, (name, look) => looks.set(name, look));
  const number = (value: number | null, width: number) =>
    (value === null ? '' : value.toFixed(1)).padStart(width);
  console.log(
    `${'cue'.padEnd(34)}seconds  LUFS 400ms volume  peak  seam range | 20 80 200 500 1k2 3k 7k-16k Hz, share in dB`,
  );
  for (const name of names) {
    const look = looks.get(name)!;
    const bands = look.bands.map((band) => String(Math.round(band)).padStart(4)).join('');
    const numbers = [
      number(look.seconds, 7),
      number(look.lufs === -70 ? null : look.lufs, 6),
      number(look.loudest, 6),
      (WANTED_LOUDNESS.has(name) ? volumeFor(name, look.loudest).toFixed(2) : '').padStart(7),
      number(look.truePeak, 6),
      number(look.seam, 6),
      number(look.range, 6),
    ].join('');
    const marks = look.faults.length ? `  <- ${look.faults.join(', ')}` : '';
    console.log(`${name.padEnd(34)}${numbers} |${bands}${marks}`);
  }
  const faulty = names.filter((name) => looks.get(name)!.faults.length);
  console.log(`${names.length - faulty.length} of ${names.length} cues are within their limits.`);
  const clashes = names.flatMap((name) => looks.get(name)!.clashes.map((clash) => `${name} ${clash}`));
  writeFileSync(`${PICTURES}/clashes.txt`, `${clashes.join('\n')}\n`);
  writeSheets(names);
}

function writeSheets(names: readonly string[]): void {
  const perSheet = COLUMNS * ROWS;
  for (let first = 0; first < names.length; first += perSheet) {
    const shown = names.slice(first, first + perSheet);
    const pictures = shown.map((name) => PNG.sync.read(readFileSync(`${PICTURES}/${name}.png`)));
    const { width, height } = pictures[0];
    const sheet = new PNG({
      width: (width + 6) * COLUMNS,
      height: (height + 6) * Math.ceil(shown.length / COLUMNS),
    });
    pictures.forEach((picture, i) => {
      const x = (i % COLUMNS) * (width + 6);
      const y = Math.floor(i / COLUMNS) * (height + 6);
      PNG.bitblt(picture, sheet, 0, 0, width, height, x, y);
    });
    const file = `${PICTURES}/sheet-${first / perSheet + 1}.png`;
    writeFileSync(file, PNG.sync.write(sheet));
    console.log(`${file}: ${shown[0]} to ${shown.at(-1)}`);
  }
}
