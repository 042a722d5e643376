/** Each character holds so many bits: the next ones up are not safe in every browser. */
const CHARACTER_BITS = 15;
/** The first characters are left out: they would be control characters. */
const FIRST_CHARACTER = 32;
/** No save comes near it. A damaged text may claim to be longer, and would keep the page busy for minutes. */
const LONGEST = 1 << 26;

/** Room for an unpacked text of so many bytes. */
export function newBytes(length: number): Uint8Array<ArrayBuffer> {
  if (length > LONGEST) throw new Error('The packed text is damaged.');
  return new Uint8Array(length);
}

export function toCharacters(bytes: Uint8Array): string {
  const characters = new Uint16Array(Math.ceil((bytes.length * 8) / CHARACTER_BITS));
  let held = 0;
  let bits = 0;
  let next = 0;
  for (const byte of bytes) {
    held = (held << 8) | byte;
    bits += 8;
    if (bits < CHARACTER_BITS) continue;
    bits -= CHARACTER_BITS;
    characters[next++] = (held >>> bits) + FIRST_CHARACTER;
    held &= (1 << bits) - 1;
  }
  if (bits > 0) characters[next] = (held << (CHARACTER_BITS - bits)) + FIRST_CHARACTER;
  const pieces: string[] = [];
  for (let i = 0; i < characters.length; i += 8192) {
    pieces.push(String.fromCharCode(...characters.subarray(i, i + 8192)));
  }
  return pieces.join('');
}

export function toBytes(characters: string): Uint8Array {
  const bytes = new Uint8Array(Math.floor((characters.length * CHARACTER_BITS) / 8));
  let held = 0;
  let bits = 0;
  let next = 0;
  for (let i = 0; i < characters.length; i++) {
    held = (held << CHARACTER_BITS) | (characters.charCodeAt(i) - FIRST_CHARACTER);
    bits += CHARACTER_BITS;
    while (bits >= 8) {
      bits -= 8;
      bytes[next++] = held >>> bits;
      held &= (1 << bits) - 1;
    }
  }
  return bytes;
}
