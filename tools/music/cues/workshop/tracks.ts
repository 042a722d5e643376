import { highpass, shelf } from '../../kit/dsp.ts';
import { bass, pad, pick, voiceLead } from '../../kit/harmony.ts';
import { choirMm, lowStrings, strings, viol } from '../../kit/instruments/ensemble.ts';
import { lowFlute } from '../../kit/instruments/flute.ts';
import { bassLute, cittern, harp, lute, pizzicato } from '../../kit/instruments/plucked.ts';
import { anvil, celesta, frameDrum, warDrum } from '../../kit/instruments/struck.ts';
import { duduk } from '../../kit/instruments/winds.ts';
import type { Score, Track } from '../../kit/piece.ts';
import { aside, grid, line, type Note, repeat, span, swell } from '../../kit/score.ts';
import type { Composer } from '../index.ts';
import { A, B, HARMONY, harmony, tune } from '../theme.ts';
import { BASS, FLUTE, HELD, LUTE, ROW, VIOL, VOICES } from './family.ts';

const mellow = [shelf('high', 2500, -5)];
/** For the voices heard for hours: without it the workshop sounds as if behind a curtain beside the other rooms. */
const clear = [shelf('high', 2500, 9)];
const drum = grid('D...t.d.|D..tt...|D...t.d.|D..t.dt.', 0.5, {
  D: [38, 0.42],
  d: [38, 0.26],
  t: [45, 0.24],
});
/** The smith's own hammer, far at the back of the room. */
const tap = grid('........|....X...|........|........|........|....X.x.|........|........', 0.5, {
  X: [57, 0.3],
  x: [57, 0.18],
});
const beat: Track = {
  on: frameDrum,
  notes: swell(repeat(drum, 6, 16), [
    [0, 0.7],
    [32, 0.9],
    [64, 1.05],
    [96, 0.75],
  ]),
  gain: -2,
  pan: -0.12,
  send: -10,
};
const ground: Track = { on: bassLute, notes: BASS, level: -6, send: -15 };
const cushion: Track = {
  on: strings,
  notes: swell(HELD, [
    [0, 0.5],
    [32, 0.6],
    [52, 0.95],
    [64, 0.7],
    [88, 0.8],
    [96, 0.5],
  ]),
  level: -13,
  send: -7,
  eq: mellow,
};
const riff = line(`p 1:.5 5:.5 4:.5 5:.5 3 1 | 2:1.5 4:.5 2:2 | 1:.5 5:.5 4:.5 5:.5 7 5 | -:4`, { at: 64 });

const teller: Track = { on: lowFlute, notes: FLUTE, level: -1, pan: -0.15, send: -6, eq: clear };
const hands: Track = { on: lute, notes: LUTE, level: -4, pan: 0.25, send: -9, eq: clear };

const day = (): Score => ({
  room: 'workshop',
  sway: 8,
  tracks: [
    teller,
    { on: viol, notes: VIOL, level: -3, pan: 0.2, send: -7 },
    hands,
    { on: cittern, notes: riff, level: -9, pan: -0.4, send: -8 },
    ground,
    cushion,
    beat,
    {
      on: anvil,
      notes: repeat(tap, 3, 32),
      gain: -14,
      pan: 0.45,
      send: -3,
      eq: [shelf('high', 3200, -8), highpass(350)],
    },
  ],
});

/** The same bars by low fire: half the notes, no beat, the tune left for the player to end. */
const embers = pick(ROW, VOICES, 'b.0.2.1.', 0.5, 0.46);
const eveFlute: Note[] = [
  ...tune(A, 'dorian').filter((note) => note.t < 15),
  ...line('p 5:2~ 1~ 2~ | 4:3 - | -:4 | -:4 | - 6:2~ 4 | 2:3 -', { at: 72 }),
];
const fire: Track = { on: harp, notes: embers, level: -3, send: -7, human: 1.6, eq: clear };
const answer: Track = {
  on: viol,
  notes: span(tune(B, 'dorian', 8, -1), 48, 64),
  level: -2,
  pan: 0.2,
  send: -6,
};
const eve = (): Score => ({
  room: 'hall',
  sway: 18,
  tracks: [
    { on: lowFlute, notes: eveFlute, level: -1, pan: -0.12, send: -5, eq: clear },
    answer,
    fire,
    {
      on: choirMm,
      notes: swell(HELD, [
        [0, 0.7],
        [32, 0.8],
        [48, 1.05],
        [64, 0.85],
        [96, 0.7],
      ]),
      level: -12,
      send: -5,
      eq: [highpass(160)],
    },
    { on: lowStrings, notes: bass(ROW, 38, [[0, 9]], 0.36), level: -10, send: -12 },
    {
      on: celesta,
      notes: line(
        '-:4 | p -:2 5 8 | -:4 | -:2 4 7 | -:4 | -:4 | -:4 | -:4 | -:4 | - pp 5 8 - | -:4 | -:2 5 4',
        { tonic: 74, at: 32 },
      ),
      level: -7,
      pan: 0.4,
      send: -4,
    },
  ],
});

/** Somebody talks at the counter: the theme speaks in halves of sentences and waits. */
const chat = line(
  `mp 5:2~ 1~ 2 | 3:1.5~ 4:.5~ 2 - | -:4 | -:4 | 8:1.5~ 7:.5~ 5:2 | 4:3 - | -:4 | -:4 |
   7:3~ 5 | 2:3 - | -:4 | -:4 | - 5~ 7~ 8 | 7:3 - | -:4 | -:4 |
   5:2~ 1~ 2 | 6:2 4 - | -:4 | -:4 | - 3~ 5~ 7 | 7,:3 - | -:4 | 2:3 -`,
);
const nod = line(
  `-:4 | -:4 | -:2 p 5 7 | 6:2 -:2 | -:4 | -:4 | -:2 4:.5 5:.5 6 | 5:2 -:2 |
   -:4 | -:4 | -:2 5 7 | 5:2 -:2 | -:4 | -:4 | -:2 6 4 | - 3 -:2 |
   -:4 | -:4 | -:2 5 8 | 6:2 -:2 | -:4 | -:4 | -:2 4 6 | -:4`,
  { tonic: 74 },
);
/** The accompaniment walks, stands, and walks again. */
const feet = ['b.1.2.1.', 'b...2...', 'b.1...2.'].flatMap((step, i) =>
  span(aside(pick(ROW, VOICES, step, 0.5, 0.42), chat), i * 32, i * 32 + 32),
);
const answers = aside(pick(ROW, VOICES, '........0.1.2...', 0.5, 0.4), [...chat, ...feet]);
const calm = (): Score => ({
  room: 'workshop',
  sway: 10,
  drive: 4,
  tracks: [
    { on: lute, notes: chat, level: 0, pan: -0.18, send: -7, eq: clear },
    { on: celesta, notes: nod, level: -7, pan: 0.35, send: -5 },
    { on: pizzicato, notes: feet, level: -5, pan: 0.12, send: -9 },
    { on: harp, notes: answers, level: -7, pan: -0.3, send: -6, eq: clear },
    cushion,
    {
      on: frameDrum,
      notes: repeat(grid('....b...|....b.b.', 0.5, { b: [50, 0.35] }), 12, 8),
      gain: -8,
      send: -9,
    },
  ],
});

/** The same bars darkened: a heart under the floor, and the theme with its head down. */
const RISK = harmony(HARMONY.minor.a, HARMONY.minor.b, 'Dm | Gm/D | Dm | Bb | Gm | Dm/F | Bbmaj7 | A7sus4');
const wary = line(
  `-:4 | -:4 | mp 5:2~ 1~ 2~ | 4:3 - | -:4 | -:4 | 4:2~ 3~ 1~ | 2:3 - |
   -:4 | -:4 | 5:3~ 3 | 2:3 - | -:4 | -:4 | 5:2~ 1~ 3~ | 2~ 1:2 - |
   5:2~ 1~ 2~ | 4:2~ 1:2 | 3:3 - | -:4 | 4:2~ 3:2 | 1:3 - | -:4 | -:4`,
  { mode: 'minor' },
);
const pulse = RISK.flatMap((chord): Note[] =>
  Array.from({ length: Math.round(chord.d * 2) }, (_, i) => ({
    t: chord.t + i / 2,
    d: 0.45,
    m: 38 + ((chord.bass + 10) % 12),
    v: i % 4 === 0 ? 0.5 : 0.34,
  })),
);
const risk = (): Score => {
  const voices = voiceLead(RISK, { voices: 3, low: 50, high: 67, under: wary });
  return {
    room: 'hall',
    sway: 4,
    tracks: [
      { on: duduk, notes: wary, level: -1, pan: -0.15, send: -5 },
      { on: lowStrings, notes: pulse, level: -4, pan: 0.1, send: -12, human: 0.7 },
      { on: strings, notes: pad(RISK, voices, 0.4), level: -9, send: -6, eq: mellow },
      { on: harp, notes: pick(RISK, voices, 'b...2...1.......', 0.5, 0.45), level: -6, pan: 0.3, send: -6 },
      {
        on: warDrum,
        notes: repeat(grid('D.d.....|........', 0.5, { D: [38, 0.4], d: [38, 0.26] }), 12, 8),
        gain: -5,
        send: -8,
      },
    ],
  };
};

/** Parts of the same piece alone, at the level that they have in it. */
const stem = (tracks: Track[], trim: number): Score => ({ room: 'workshop', sway: 8, trim, tracks });

export const workshopTracks: Record<string, Composer> = {
  bgm_workshop_day: day,
  bgm_workshop_eve: eve,
  bgm_counter_calm: calm,
  bgm_counter_risk: risk,
  bgm_workshop_base: () => stem([ground, cushion, beat], -5),
  bgm_workshop_stem_day: () => stem([teller, hands], -5),
  bgm_workshop_stem_eve: () => stem([fire, answer], -7),
  bgm_workshop_stem_counter: () => stem([{ on: celesta, notes: nod, level: -7, pan: -0.1, send: -5 }], -5),
};
