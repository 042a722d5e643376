/*
 * Composes the four ending cues and the long epilogue as Score data, mostly from the same two tune
 * halves, A and B, set in different modes. Each cue joins its chord rows end to end, places the
 * tunes at matching bars, and derives three shared voices for harp, lute and choir. The four
 * endings run 16 bars, 64 beats, with the turn at beat 32. The epilogue chains ten sections over
 * 68 bars, and its melodies, drums, bells and volume curve are all placed by absolute beat, so the
 * section order and lengths in its row are the map for everything else.
 */
import { highpass, shelf } from '../../kit/dsp.ts';
import { bass, pad, pick, voiceLead } from '../../kit/harmony.ts';
import {
  choirAh,
  choirMm,
  choirOh,
  choirOo,
  lowStrings,
  strings,
  viol,
} from '../../kit/instruments/ensemble.ts';
import { lowFlute } from '../../kit/instruments/flute.ts';
import { gong } from '../../kit/instruments/percussion.ts';
import { harp, lute } from '../../kit/instruments/plucked.ts';
import { anvil, bell, celesta, frameDrum, hammer, warDrum } from '../../kit/instruments/struck.ts';
import { horn, lowBrass, organ } from '../../kit/instruments/winds.ts';
import type { Score } from '../../kit/piece.ts';
import { grid, line, type Note, repeat, span, swell } from '../../kit/score.ts';
import type { Composer } from '../index.ts';
import { A, B, HARMONY, harmony, LETTER, MARCH, tune } from '../theme.ts';

/**
 * Used for the organ and viol of one ending and the strings of another, so adjusting it touches
 * both cues.
 */
const mellow = [shelf('high', 2500, -5)];

/** The swords became the shield of the weak: the theme in full day. */
function guardian(): Score {
  const row = harmony(HARMONY.major.a, HARMONY.major.b);
  // A fills bars 0 to 7 and B is shifted to bar 8, beat 32, matching the two halves of the row.
  // The horn takes the first half and the strings the second, with the flute doubling the horn
  // from beat 16.
  const theme = [...tune(A, 'major'), ...tune(B, 'major', 8)];
  const voices = voiceLead(row, { voices: 3, low: 50, high: 68, under: theme });
  return {
    room: 'hall',
    sway: 12,
    drive: 3,
    arc: [
      [0, 0.7],
      [16, 0.9],
      [30, 0.85],
      [34, 1],
      [54, 1.12],
      [64, 0.7],
    ],
    tracks: [
      { on: horn, notes: span(theme, 0, 32), level: 0, pan: -0.1, send: -5 },
      { on: strings, notes: span(theme, 32, 64), level: 1, pan: 0.1, send: -7 },
      { on: lowFlute, notes: span(theme, 16, 32), level: -4, pan: 0.3, send: -5 },
      { on: harp, notes: pick(row, voices, 'b0121312', 0.5, 0.5), level: -5, send: -8 },
      {
        on: choirOh,
        notes: swell(pad(row, voices, 0.45), [
          [0, 0.5],
          [32, 0.9],
          [48, 1.1],
          [64, 0.7],
        ]),
        level: -7,
        send: -4,
        eq: [highpass(170)],
      },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.5), level: -5, send: -12 },
      { on: bell, notes: [0, 32].map((t) => ({ t, d: 8, m: 62, v: 0.4 })), gain: -8, pan: -0.35, send: -3 },
      {
        on: frameDrum,
        notes: repeat(grid('D...d.D.', 0.5, { D: [38, 0.45], d: [38, 0.25] }), 16, 4).filter(
          (n) => n.t >= 32,
        ),
        gain: -2,
        send: -8,
      },
    ],
  };
}

/** Mightier than kings. The blow falls as before, but the arm no longer climbs: it presses. */
function tyrant(): Score {
  // Besides the pads, the low strings read this row directly, one stroke per beat of each chord,
  // the first at 0.6 and the rest at 0.4. Adding 10 before the modulo counts the bass upwards from
  // D, so pitches stay within 38 to 49: D gives 38, Eb 39, and C wraps up to 48 instead of
  // dropping below D. A bar such as "Eb:1 Dm:3" gives one stroke and then three, so the accent
  // marks each chord change.
  const row = harmony(HARMONY.phrygian.a, HARMONY.phrygian.b);
  // The brass has both halves an octave down, tonic 50. From beat 32 the strings play B at tonic
  // 62, so the second half is heard in octaves.
  const theme = [...tune(A, 'phrygian', 0, -1), ...tune(B, 'phrygian', 8, -1)];
  // The window starts at 55, higher than in the other endings, because the melody is low here.
  // That is also why the theme goes in as beside and not under.
  const voices = voiceLead(row, { voices: 3, low: 55, high: 70, beside: theme });
  return {
    room: 'church',
    sway: 0,
    drive: 5,
    arc: [
      [0, 0.7],
      [28, 0.9],
      [32, 1],
      [56, 1.1],
      [64, 0.75],
    ],
    tracks: [
      { on: lowBrass, notes: theme, level: 1, pan: -0.08, send: -6 },
      { on: strings, notes: tune(B, 'phrygian', 8), level: -3, pan: 0.2, send: -6 },
      {
        on: choirAh,
        notes: swell(pad(row, voices, 0.5), [
          [0, 0.4],
          [28, 0.7],
          [34, 1],
          [64, 0.9],
        ]),
        level: -6,
        send: -3,
        eq: [highpass(190)],
      },
      {
        on: lowStrings,
        notes: row.flatMap((c) =>
          Array.from(
            { length: Math.round(c.d) },
            (_, i): Note => ({ t: c.t + i, d: 0.8, m: 38 + ((c.bass + 10) % 12), v: i ? 0.4 : 0.6 }),
          ),
        ),
        level: -4,
        send: -11,
      },
      {
        on: warDrum,
        notes: repeat(grid('D..dD...', 0.5, { D: [38, 0.6], d: [38, 0.35] }), 16, 4),
        gain: -3,
        send: -7,
      },
      {
        on: hammer,
        notes: repeat(grid('....X...', 0.5, { X: [55, 0.5] }), 16, 4),
        gain: -9,
        pan: 0.3,
        send: -3,
      },
      { on: gong, notes: [0, 32].map((t) => ({ t, d: 8, m: 38, v: 0.55 })), level: -4, send: -5 },
    ],
  };
}

/** The forge is an archive now: letters are read aloud under a high roof, and the theme is one of them. */
function chronicler(): Score {
  // Splitting on the bar sign keeps "F C" together as one bar, so the slice is exactly the
  // letter's first eight bars. With all sixteen, the theme entering at bar 8 would sound over the
  // letter's chords instead of its own.
  const row = harmony(HARMONY.minor.letter.split(' | ').slice(0, 8).join(' | '), HARMONY.minor.a);
  // The letter's text runs 16 bars, but only the first half is read; beat 32 belongs to the theme.
  const reading = span(tune(LETTER, 'minor'), 0, 32);
  const theme = tune(A, 'minor', 8);
  // Copies the notes an octave down for the viol and leaves theme at its written pitch. The
  // celesta needs that original: it raises the notes before beat 48 by 12, two octaves above the
  // viol, and drops out halfway through the tune.
  const low = theme.map((n) => ({ ...n, m: n.m - 12 }));
  const voices = voiceLead(row, { voices: 3, low: 50, high: 67, under: reading, beside: low });
  return {
    room: 'church',
    sway: 14,
    arc: [
      [0, 0.75],
      [20, 0.95],
      [30, 0.75],
      [36, 0.9],
      [52, 1.05],
      [64, 0.65],
    ],
    tracks: [
      { on: organ, notes: reading, level: 0, pan: -0.1, send: -5, eq: mellow },
      {
        on: viol,
        notes: low,
        level: 0,
        pan: 0.12,
        send: -5,
        eq: mellow,
      },
      {
        on: celesta,
        notes: theme.filter((n) => n.t < 48).map((n) => ({ ...n, m: n.m + 12 })),
        level: -8,
        pan: 0.35,
        send: -3,
      },
      { on: harp, notes: pick(row, voices, 'b.1.2.1.', 0.5, 0.42), level: -4, send: -6, human: 1.6 },
      { on: choirMm, notes: pad(row, voices, 0.35), level: -10, send: -4, eq: [highpass(170)] },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.35), level: -9, send: -11 },
    ],
  };
}

/** No great deeds: one honest sword after another, and the hammer that never stopped. */
function eternal(): Score {
  const row = harmony(HARMONY.minor.a, HARMONY.minor.b);
  // Flute and strings divide this at beat 32. Hammer and anvil loop one bar sixteen times beneath
  // it, the hammer on beat 0 and the anvil answering on beat 2.
  const theme = [...tune(A, 'minor'), ...tune(B, 'minor', 8)];
  const voices = voiceLead(row, { voices: 3, low: 50, high: 67, under: theme });
  return {
    room: 'hall',
    sway: 6,
    arc: [
      [0, 0.65],
      [16, 0.85],
      [32, 0.8],
      [52, 1.1],
      [64, 0.65],
    ],
    tracks: [
      { on: lowFlute, notes: span(theme, 0, 32), level: 0, pan: -0.12, send: -5 },
      { on: strings, notes: span(theme, 32, 64), level: 0, pan: 0.12, send: -6, eq: mellow },
      { on: lute, notes: pick(row, voices, 'b0121012', 0.5, 0.48), level: -4, pan: 0.2, send: -8 },
      {
        on: choirOo,
        notes: pad(row, voices, 0.35).filter((n) => n.t >= 24),
        level: -10,
        send: -4,
        eq: [highpass(170)],
      },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.4), level: -7, send: -12 },
      {
        on: hammer,
        notes: repeat(grid('X.......', 0.5, { X: [57, 0.35] }), 16, 4),
        gain: -11,
        pan: -0.3,
        send: -4,
      },
      {
        on: anvil,
        notes: repeat(grid('....x...', 0.5, { x: [57, 0.2] }), 16, 4),
        gain: -15,
        pan: 0.35,
        send: -1,
        eq: [shelf('high', 3500, -8), highpass(300)],
      },
    ],
  };
}

/**
 * The last pages. 68 bars: embers, the theme alone, its answer, the letter, the march as a memory, hands at work,
 * the theme with everyone who came, and the turn to the major, after which the fire goes on.
 */
function epilogue(): Score {
  const { minor, major } = HARMONY;
  // Picks eight bars from a longer row. A start later than bar 8 of a 16-bar row would return
  // fewer without complaint and pull every following section forward.
  const half = (text: string, from: number) =>
    text
      .split(' | ')
      .slice(from, from + 8)
      .join(' | ');
  // The sections start at bars 0, 4, 12, 20, 28, 36, 40, 48, 56 and 64, which in beats is 0, 16,
  // 48, 80, 112, 144, 160, 192, 224 and 256. Changing a section's length means moving every later
  // number below: the tune bars, the arc, the choir spans, the war drum's offset of 160, and the
  // bell and anvil lists.
  const row = harmony(
    'Dm | Dm | Bbmaj7 | A7sus4',
    minor.a,
    minor.b,
    half(minor.letter, 0),
    half(minor.march, 0),
    'Dm | C | Bbmaj7 | A7sus4',
    minor.a,
    major.a,
    major.b,
    'D | Bm7 | G | A7sus4',
  );
  // The tune is built from beat 0, cut to its first eight bars, and only then moved. Shifting
  // first would break the cut: at bar 20 the notes start at 80 or later and none would pass the
  // test. A and B are eight bars long and go through whole; LETTER and MARCH lose their second
  // half, and both have a rest just before the cut.
  const bars = (text: string, mode: 'minor' | 'major', at: number, octave = 0) =>
    tune(text, mode, 0, octave)
      .filter((n) => n.t < 32)
      .map((n) => ({ ...n, t: n.t + at * 4 }));
  const flute = [...bars(A, 'minor', 4), ...bars(LETTER, 'minor', 20)];
  // The strings answer at beat 48, carry the returning theme at 160, and close the major section
  // at 224. Between those entries other instruments hold the melody.
  const bowed = [...bars(B, 'minor', 12), ...bars(A, 'minor', 40), ...bars(B, 'major', 56)];
  const horns = bars(A, 'major', 48);
  const memory = bars(MARCH, 'minor', 28);
  // Grouped by player and not by time, so start times jump back where one group follows another.
  // The embers, the hands at work and the last four bars contribute nothing, as no main tune
  // sounds there.
  const under = [...flute, ...bowed, ...horns, ...memory];
  const voices = voiceLead(row, { voices: 3, low: 50, high: 67, under });
  // Two choirs cut their parts from these chords: one from beat 48 to 144, the other from 160 to
  // 256. The gap is the four bars of hands at work, and the final four bars have no choir either.
  const held = pad(row, voices, 0.45);
  // Passed to swell for harp, choirs and low strings, while the melody strings have a curve of
  // their own. It dips to 0.7 at beat 144, peaks at 1.1 where the major B begins at 224, and ends
  // on beat 272, the close of bar 68. The type annotation keeps the points as pairs; inferred,
  // they would be plain number arrays.
  const arc: [number, number][] = [
    [0, 0.5],
    [48, 0.75],
    [80, 0.8],
    [144, 0.7],
    [160, 0.95],
    [224, 1.1],
    [248, 1],
    [272, 0.5],
  ];
  return {
    room: 'hall',
    sway: 16,
    drive: 3,
    tracks: [
      { on: lowFlute, notes: flute, level: -1, pan: -0.1, send: -6 },
      {
        on: strings,
        notes: swell(bowed, [
          [0, 0.8],
          [100, 0.85],
          [160, 1],
          [256, 1.1],
        ]),
        level: 1,
        pan: 0.12,
        send: -7,
      },
      { on: lute, notes: memory, level: -1, pan: -0.15, send: -5 },
      { on: horn, notes: horns, level: 0, pan: -0.1, send: -5 },
      {
        on: horn,
        notes: line('mf 5:4 | 5:4 | 6:4 | 5:4 | 6:4 | 5:4 | 3:2 6:2 | 2:1 1:3', {
          mode: 'major',
          tonic: 50,
          at: 224,
        }),
        level: -4,
        pan: 0.3,
        send: -5,
      },
      { on: harp, notes: swell(pick(row, voices, 'b0121312', 0.5, 0.5), arc), level: -5, send: -8 },
      { on: choirOo, notes: swell(span(held, 48, 144), arc), level: -10, send: -4, eq: [highpass(170)] },
      { on: choirOh, notes: swell(span(held, 160, 256), arc), level: -6, send: -4, eq: [highpass(170)] },
      { on: lowStrings, notes: swell(bass(row, 38, [[0, 9]], 0.5), arc), level: -5, send: -12 },
      {
        on: celesta,
        notes: [
          ...line('p 5:2 1 2 | 3:1.5 4:.5 2:2 | -:4 | -:4', { mode: 'minor', tonic: 74, at: 144 }),
          ...line('mp 5:2 1 2 | 3:4 | p 4:2 3:2 | 2:4', { mode: 'major', tonic: 74, at: 256 }),
        ],
        level: -4,
        pan: 0.3,
        send: -4,
      },
      {
        on: warDrum,
        notes: repeat(grid('D....d..', 0.5, { D: [38, 0.42], d: [38, 0.24] }), 24, 4).map((n) => ({
          ...n,
          t: n.t + 160,
        })),
        gain: -4,
        send: -8,
      },
      {
        on: anvil,
        notes: [0, 4, 8, 12, 144, 148, 152, 156, 256, 260, 264, 268].map((t) => ({
          t,
          d: 2,
          m: 57,
          v: 0.25,
        })),
        gain: -14,
        pan: 0.4,
        send: 0,
        eq: [shelf('high', 3500, -8), highpass(300)],
      },
      {
        on: bell,
        notes: [16, 160, 192, 224].map((t) => ({ t, d: 8, m: 62, v: 0.4 })),
        gain: -8,
        pan: -0.35,
        send: -3,
      },
    ],
  };
}

/**
 * The functions are stored uncalled, so loading the table composes nothing.
 */
export const endings: Record<string, Composer> = {
  bgm_ending_guardian: guardian,
  bgm_ending_tyrant: tyrant,
  bgm_ending_chronicler: chronicler,
  bgm_ending_eternal: eternal,
  bgm_epilogue: epilogue,
};
