import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** What a maker of files noted about those that are done. Damaged notes count as none: then it makes all anew. */
export function readNotes<Note>(file: string): Record<string, Note> {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return {};
  }
}

/** Whole or not at all, since a maker may be ended at any moment. */
export function writeNotes(file: string, notes: object): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(`${file}.new`, JSON.stringify(notes));
  renameSync(`${file}.new`, file);
}
