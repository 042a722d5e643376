import { pack, unpack } from './pack-text.ts';
import { packQuickly, unpackQuickly } from './quick-pack.ts';

/** The marks of packed texts. No plain value begins like these: those are JSON texts and slot numbers. */
const QUICK = 'quick:';
const SMALL = 'packed:';
const WORTH_PACKING = 4000;

/** What page storage keeps for a text: a long one is packed, fast enough for every autosave. */
export function quickRow(text: string): string {
  return text.length < WORTH_PACKING ? text : QUICK + packQuickly(text);
}

/** Takes half the room of a quick one, far less beside a text that is much like it, and five times as long to make. */
export function smallRow(text: string, beside: string): string {
  return SMALL + pack(text, beside);
}

export const isQuickRow = (row: string | null): boolean => row?.startsWith(QUICK) ?? false;
export const isSmallRow = (row: string | null): boolean => row?.startsWith(SMALL) ?? false;

/** Throws when a packed row is damaged, or gives a text that is none. */
export function textOfRow(row: string, beside = () => ''): string {
  if (isQuickRow(row)) return unpackQuickly(row.slice(QUICK.length));
  return isSmallRow(row) ? unpack(row.slice(SMALL.length), beside()) : row;
}
