/*
 * Composes four calm pieces for rooms where one reads, learns or looks. Each starts from a row of
 * chords, writes a sparse tune against it, and leads inner voices through the chords with that
 * tune in view where it would otherwise collide. Plucked figures, pads and basses are then all
 * drawn from the same row, so chords, tune and level curve must keep the same length in bars of
 * four beats.
 */
import { highpass, shelf } from '../../kit/dsp.ts';
import { bass, pad, pick, voiceLead } from '../../kit/harmony.ts';
import { choirMm, choirOo, lowStrings, strings, viol } from '../../kit/instruments/ensemble.ts';
import { lowFlute, ocarina } from '../../kit/instruments/flute.ts';
import { tines } from '../../kit/instruments/percussion.ts';
import { bassLute, harp, harpsichord, lute } from '../../kit/instruments/plucked.ts';
import { celesta, glass } from '../../kit/instruments/struck.ts';
import { organ } from '../../kit/instruments/winds.ts';
import type { Score } from '../../kit/piece.ts';
import { aside, line, stretch } from '../../kit/score.ts';
import type { Composer } from '../index.ts';
import { A, B, HARMONY, harmony, tune } from '../theme.ts';

/**
 * Both filters turn at 2500, one down and one up: mellow pushes accompaniment back, while clear
 * brings the flute and lute of the ledger music forward.
 */
const mellow = [shelf('high', 2500, -5)];
const clear = [shelf('high', 2500, 9)];

/** Ledgers and books: a finger follows the lines, and the theme is only what one hums while reading. */
function records(): Score {
  // Three strings of eight bars make 24 bars, or 96 beats, which is where the level curve ends.
  // The tune below has 24 bars as well; a bar added to one must be added to the other.
  const row = harmony(
    'Dm7 | G/D | Dm7 | G/D | F | C/E | Dm7 | Am',
    'F | C/E | Dm | G | F | C/E | G/B | Am',
    'Dm7 | G/D | Dm7 | G/D | F | G | Am | Dm',
  );
  // A look at the shelf is short: the tune is there at once, and comes home only at the very end.
  const hum = line(
    `mp 5:2~ 1~ 2 | 4:3 - | - 7~ 5~ 4 | 6:3 - | - 5~ 3~ 5 | 7:3 - | 5:2~ 4~ 3 | 2:3 - |
     7:2~ 3~ 5 | 4:3 - | -:4 | -:2 6~ 4 | 5:2~ 3:2 | 4~ 2:2 - | -:4 | -:4 |
     -:4 | - 4~ 6~ 4 | mf 5:2~ 1~ 2 | 4:3 - | 3:2~ 5~ 7 | mp 6:2~ 4:2 | 5:2~ 2:2 | 1:3 -`,
  );
  // The tune has to exist before the voices, since it is handed over as the line they go under.
  const voices = voiceLead(row, { voices: 3, low: 53, high: 69, under: hum });
  // The middle eight bars, beats 32 to 64, get their own colour: the harpsichord is cut to that
  // window and the celesta line is placed at 32 with eight bars of its own. The filter keeps a
  // note at 32 and drops one at 64, so the section does not spill into the next.
  return {
    room: 'workshop',
    sway: 10,
    drive: 4,
    arc: [
      [0, 0.75],
      [16, 0.9],
      [32, 1],
      [60, 0.85],
      [64, 0.7],
      [84, 0.9],
      [96, 0.7],
    ],
    tracks: [
      { on: lowFlute, notes: hum, level: 0, pan: -0.15, send: -6, eq: clear },
      {
        on: lute,
        notes: aside(pick(row, voices, 'b.1.2.1.', 0.5, 0.42), hum),
        level: -3,
        pan: 0.1,
        send: -8,
        eq: clear,
      },
      {
        on: harpsichord,
        notes: pick(row, voices, '..0...2.', 0.5, 0.4).filter((n) => n.t >= 32 && n.t < 64),
        level: -9,
        pan: 0.25,
        send: -8,
        eq: mellow,
      },
      { on: bassLute, notes: bass(row, 38, [[0, 3.5]], 0.5), level: -6, send: -14 },
      { on: organ, notes: pad(row, voices, 0.35), level: -14, send: -6, eq: [highpass(200), ...mellow] },
      {
        on: celesta,
        notes: line('-:4 | -:2 p 5 4 | -:4 | -:4 | -:4 | -:2 4 2 | -:4 | -:4', { tonic: 74, at: 32 }),
        level: -6,
        pan: 0.4,
        send: -5,
      },
    ],
  };
}

/** What the hands could still learn: lights that answer each other up a tree. */
function skillTree(): Score {
  const row = harmony(
    'Dm | Bbmaj7 | F | C | Dm | Bbmaj7 | Gm7 | Am',
    'Bb | C | Dm | F | Gm7 | Bb | F/C | C',
    'Dm | Bbmaj7 | F | C | Gm7 | Dm/F | Bbmaj7 | Am',
  );
  // Rests are written out in full because they keep the phrases over their chords. The phrase of
  // bars 3 and 4 comes back in bars 19 and 20, again over F and C.
  const call = line(
    `-:4 | -:4 | mp 5:3~ 4 | 2:3 - | -:4 | 5:2~ 3:2 | 4:3 - | -:4 |
     -:4 | 7:2~ 4:2 | 8:3~ 5 | 7:3 - | 6:2~ 4:2 | 3:3 - | -:4 | -:4 |
     -:4 | -:4 | 5:3~ 4 | 2:3 - | -:4 | 1:2~ 3:2 | 5:3 - | -:4`,
    { mode: 'minor', tonic: 74 },
  );
  // These four voices feed the tines and the glass; the strings get a separate, lower leading from
  // 52 to 67, so changing this range leaves the pad alone.
  const voices = voiceLead(row, { voices: 4, low: 58, high: 77 });
  // A pattern slot is half a beat. The tines' eight slots fill one bar, while the glass has
  // sixteen and so sounds once in two bars, on the third beat of the first.
  return {
    room: 'hall',
    sway: 8,
    from: 6,
    arc: [
      [0, 0.7],
      [24, 0.95],
      [32, 0.9],
      [48, 1.1],
      [64, 0.85],
      [80, 0.95],
      [96, 0.65],
    ],
    tracks: [
      { on: ocarina, notes: call, level: 0, pan: -0.1, send: -4 },
      { on: tines, notes: pick(row, voices, '0.2.1.3.', 0.5, 0.5), level: -3, pan: 0.25, send: -7 },
      { on: glass, notes: pick(row, voices, '....4...........', 0.5, 0.4), level: -8, pan: -0.4, send: -4 },
      { on: harp, notes: bass(row, 38, [[0, 4]], 0.5), level: -6, send: -9 },
      {
        on: strings,
        notes: pad(row, voiceLead(row, { low: 52, high: 67 }), 0.35),
        level: -12,
        send: -5,
        eq: mellow,
      },
    ],
  };
}

/** The scrying crystal: somebody far away carries the sword, and does not know that you look. */
function observation(): Score {
  // Twenty bars, 80 beats; the last four chords repeat the first four, and the viol is silent for
  // the whole of the opening four.
  const row = harmony(
    'Dm | Bbmaj7 | Gm7 | A7sus4',
    'Dm | Bbmaj7 | F/A | C',
    'Gm7 | Dm/F | Bbmaj7 | C',
    'F | C/E | Bbmaj7 | Gm7',
    'Dm | Bbmaj7 | Gm7 | A7sus4',
  );
  const far = line(
    `-:4 | -:4 | -:4 | -:4 | mp 5:2~ 1~ 2~ | 3:4 | -:4 | 2:2~ 4:2 |
     4:3~ 3 | 1:4 | -:4 | -:4 | 7:2~ 3~ 5~ | 4:4 | -:2 5~ 3 | 4:4 |
     5:2~ 1~ 2~ | 3:4 | -:4 | -:4`,
    { mode: 'minor', tonic: 50 },
  );
  // The tune lies low, between 50 and 60, at or beneath the bottom of the 57 to 72 range, so it is
  // passed as a line beside the voices and not as one above them.
  const voices = voiceLead(row, { voices: 3, low: 57, high: 72, beside: far });
  // The celesta line starts at 44 but opens with rests: its two pairs of notes fall at 50 and 66,
  // while the viol is singing.
  return {
    room: 'church',
    sway: 20,
    from: 14,
    tracks: [
      { on: viol, notes: far, level: -1, pan: -0.2, send: -4 },
      {
        on: glass,
        notes: pick(row, voices, '0...2...1.......', 0.5, 0.45),
        level: -4,
        pan: 0.25,
        send: -5,
        human: 2,
      },
      { on: choirOo, notes: pad(row, voices, 0.35), level: -9, send: -4, eq: [highpass(180)] },
      { on: harp, notes: pick(row, voices, 'b.......', 0.5, 0.45), level: -5, send: -7 },
      {
        on: celesta,
        notes: line('-:4 | -:2 pp 8 5 | -:4 | -:4 | -:4 | -:2 7 5 | -:4 | -:4', {
          mode: 'minor',
          tonic: 74,
          at: 44,
        }),
        level: -8,
        pan: 0.45,
        send: -3,
      },
    ],
  };
}

/** The museum of swords: the theme as a music box remembers it, at half its pace in the second half. */
function gallery(): Score {
  // The last bar is split, one beat of A and three of Dm, to fit the close of the tune.
  const row = harmony(HARMONY.minor.a, 'F | F/C | C/E | C | Bbmaj7 | Gm7 | A7sus4 | A:1 Dm:3');
  const box = tune(A, 'minor', 0, 1);
  // Five notes are slowed first and moved to the second half afterwards. A note at beat 3 lands on
  // 3 x 2 + 32 = 38; moved before slowing, it would land on 70.
  const tail = stretch(tune(B, 'minor').slice(0, 5), 2).map((n) => ({ ...n, t: n.t + 32 }));
  // Four bars from 48 end at 64, the end of the level curve. The 2 sounds at 60 over A and the 1
  // at 61, just as Dm arrives.
  const close = line('mp 5:2~ 3:2 | 4:3 - | p 5:2~ 1~ 3~ | 2~ 1:2 -', { mode: 'minor', at: 48 });
  // Only the flute's lines of the second half are given as the tune above; the celesta's statement
  // of the theme is not taken into account.
  const voices = voiceLead(row, { voices: 3, low: 50, high: 67, under: [...tail, ...close] });
  return {
    room: 'hall',
    sway: 16,
    arc: [
      [0, 0.8],
      [16, 1],
      [30, 0.85],
      [48, 1],
      [64, 0.7],
    ],
    tracks: [
      { on: celesta, notes: box, level: 0, pan: 0.12, send: -4 },
      { on: lowFlute, notes: [...tail, ...close], level: 0, pan: -0.15, send: -5 },
      { on: harp, notes: pick(row, voices, 'b.1.2.1.', 0.5, 0.45), level: -4, send: -7, human: 1.5 },
      { on: choirMm, notes: pad(row, voices, 0.35), level: -12, send: -4, eq: [highpass(170)] },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.35), level: -10, send: -12 },
    ],
  };
}

/**
 * None of these takes the plan or the name, so they can be listed as they are.
 */
export const quietRooms: Record<string, Composer> = {
  bgm_records: records,
  bgm_skilltree: skillTree,
  bgm_observation: observation,
  bgm_gallery: gallery,
};
