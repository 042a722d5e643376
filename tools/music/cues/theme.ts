import { line, type Note } from '../kit/score.ts';
import { type Chord, chords, type ModeName } from '../kit/theory.ts';

/**
 * The main theme, "the hammer": it falls a fifth (the blow) and climbs back by steps (the arm).
 * A: the motto, the same a third higher, then a slow way down that stays open on the second degree.
 * B: wider and sadder; its one great leap, up to the high F, is the heart of the game's music;
 *    the motto comes back and sighs home.
 */
export const A = `
  mp 5:2~ 1~ 2~        | 3:1.5~ 4:.5~ 2:2 |
  mf 7:2~ 3~ 4~        | ^5:1.5~ 6:.5~ 4:2 |
  ^8:1.5~ 7:.5~ 5:2~   | 7:1.5~ 5:.5~ 4:2 |
  mp 5:1.5~ 4:.5~ 3~ 1~ | 2:3 -`;
export const B = `
  mp 7:3~ 5~           | 8~ 7~ 4:2 |
  ^5:3~ 3~             | 4~ 5~ 2:2 |
  < 1~ 5~ mf 3':2~      | 2':1.5~ 1':.5~ 7:2 |
  mp > 5:2~ 1~ 3~      | p 2~ 1:2 -`;
/** The way A ends when a piece turns to F major. */
export const A_TO_F = A.replace('5:1.5~ 4:.5~ 3~ 1~ | 2:3 -', '5:1.5~ 4:.5~ 3~ 4~ | 3:3 -');

/** The road taken: the blow turned round, in marching step. It opens each chapter. */
export const MARCH = `
  mf 1:1.5 1:.5 5:1.5 4:.5 | 2:1.5 3:.5 4 2 |
  1:1.5 1:.5 5:1.5 6:.5    | 7 6:.5 5:.5 5:2 |
  7:1.5 8:.5 7 5           | 4:1.5 5:.5 4 2 |
  1:1.5 2:.5 4 6           | 5:3 - |
  f 7:1.5 8:.5 3' 2'       | 7:1.5 5:.5 4:2 |
  8:1.5 7:.5 5 3           | 5:1.5 4:.5 2:2 |
  mf 3:1.5 4:.5 5 7        | 6:1.5 5:.5 4 1 |
  2:1.5 3:.5 4 2           | 1:3 -`;

/** A letter arrives: it takes a breath before each sentence. Its mode says how the sender fares. */
export const LETTER = `
  mp - 5~ 6:.5~ 5:.5~ 3 | 4:2~ 2 - | - 3~ 4:.5~ 3:.5~ 1 | 2:3 - |
  - 5~ 8:1.5~ 7:.5      | 6:2~ 4 - | 5:1.5~ 4:.5~ 3~ 2~ | 1:3 - |
  mf 7:2~ 8~ 7          | 5~ 4:2 - | 5:2~ 6~ 5          | 3~ 2:2 - |
  < 1~ 2~ 3~ 5~         | mf 6:2~ 4:2~ | > 1:2~ 2:2~    | p 1:3 -`;

/** Chords of each tune by mode. Dorian is the workshop at work, minor the memory, major the blessing. */
export const HARMONY = {
  dorian: {
    a: 'Dm | C5 C | F | G | Dm/F | C | F G7/B | Am',
    b: 'F | C/E | Dm | Am/C | Dm | C | F G | Am:1 Dm:3',
    march: 'Dm | C | Dm | Am | F | C | G | Am | F | C | Dm | Am | F | G | Am C | Dm',
    letter: 'Dm | C | F | Am | Dm | G | F C | Dm | F | C | Dm | Am | Dm | G | Am | Dm',
  },
  minor: {
    a: 'Dm | C5 C | F | Gm | Bbmaj7 | F/A | Gm7 Bb | A7sus4 A',
    b: 'F | C/E | Dm | Am/C | Bbmaj7 | C | Bbmaj7 Gm7 | A:1 Dm:3',
    march: 'Dm | C | Dm | Am | F | C | Gm | Am | F | C | Dm | Am | F | Gm | Am C | Dm',
    letter: 'Dm | C | Bb | Am | Dm | Gm | F C | Dm | F | C | Bbmaj7 | Am | Dm | Gm | A7sus4 A | Dm',
  },
  phrygian: {
    a: 'Dm | Dm Eb | F | Gm | Dm | F Cm | Dm | Eb',
    b: 'F | Cm | Dm | Cm | Dm | Cm | Dm | Eb:1 Dm:3',
    letter: 'Dm | Cm | Bb | Eb | Dm | Gm | F Cm | Dm | F | Cm | Bbmaj7 | Eb | Dm | Gm | Eb | Dm',
  },
  toF: { a: 'Dm | C5 C | F | Gm | Bbmaj7 | F/A | Gm7:2 C7sus4:1 C:1 | F' },
  major: {
    a: 'D | A/C# | F#m:3 Em7:1 | G | Bm7 | A7 | D Bm7 | A7sus4 A',
    b: 'F#m | A7sus4:1 A7:3 | Bm7 | A/C# | Gmaj7 | A | D/F# Gmaj7 | A:1 D:3',
    letterEnd: 'F#m | Em7 | D | A | Bm7 | G | A7sus4 A | D',
  },
} as const;

export const harmony = (...parts: string[]): Chord[] => chords(parts.join(' | '));
/** A tune in a mode, from a bar on; the octave counts from middle D. */
export const tune = (text: string, mode: ModeName, bar = 0, octave = 0): Note[] =>
  line(text, { mode, tonic: 62 + 12 * octave, at: bar * 4 });
