import { strFromU8, strToU8, unzlibSync, zlibSync } from 'fflate';

/** The desktop shell knows this mark too. No plain value begins like this: those are JSON texts and slot numbers. */
const PACKED = 'deflated:';
const WORTH_PACKING = 4000;

/** Makes a long text about five times shorter, for the way to the shell and for its file. */
export function packText(text: string): string {
  if (text.length < WORTH_PACKING) return text;
  return PACKED + btoa(strFromU8(zlibSync(strToU8(text), { level: 1 }), true));
}

export function unpackText(packed: string): string {
  if (!packed.startsWith(PACKED)) return packed;
  return strFromU8(unzlibSync(strToU8(atob(packed.slice(PACKED.length)), true)));
}
