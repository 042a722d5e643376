/*
 * Composes four cues from one letter tune, changing its mode, its chords and who plays it. In
 * each, a 16-bar chord row and the tune run on the same 64 beats, and voiceLead turns the row into
 * three voices for harp, strings or choir. Row and tune must be in matching modes, since the tune
 * is written in scale degrees and takes its pitches from the mode alone. In three of the cues a
 * new instrument takes over the melody at beat 32; in the other a single viol carries it to the
 * end.
 */
import { highpass, shelf } from '../../kit/dsp.ts';
import { bass, pad, pick, voiceLead } from '../../kit/harmony.ts';
import { choirMm, choirOh, lowStrings, strings, viol } from '../../kit/instruments/ensemble.ts';
import { lowFlute } from '../../kit/instruments/flute.ts';
import { gong } from '../../kit/instruments/percussion.ts';
import { harp, lute } from '../../kit/instruments/plucked.ts';
import { bell, celesta, warDrum } from '../../kit/instruments/struck.ts';
import { duduk, horn } from '../../kit/instruments/winds.ts';
import type { Score } from '../../kit/piece.ts';
import { line, span, swell } from '../../kit/score.ts';
import type { Composer } from '../index.ts';
import { HARMONY, harmony, LETTER, tune } from '../theme.ts';

/**
 * One cue uses this for its strings, another for its viol.
 */
const mellow = [shelf('high', 2500, -5)];

/** One letter in four fates. Here a road bends, and nobody knows yet where to. */
function turn(): Score {
  const row = harmony(HARMONY.dorian.letter);
  // Lute and flute split this at beat 32, where the text itself starts a louder phrase.
  const letter = tune(LETTER, 'dorian');
  const voices = voiceLead(row, { voices: 3, low: 50, high: 67, under: letter });
  return {
    room: 'hall',
    sway: 16,
    arc: [
      [0, 0.7],
      [12, 0.9],
      [28, 0.8],
      [32, 0.9],
      [50, 1.1],
      [64, 0.65],
    ],
    tracks: [
      { on: lute, notes: span(letter, 0, 32), level: 0, pan: -0.15, send: -6 },
      { on: lowFlute, notes: span(letter, 32, 64), level: 0, pan: 0.12, send: -5 },
      {
        on: harp,
        notes: pick(row, voices, 'b.1.2...', 0.5, 0.45),
        level: -5,
        pan: 0.2,
        send: -7,
        human: 1.5,
      },
      { on: strings, notes: pad(row, voices, 0.4), level: -9, send: -6, eq: mellow },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.35), level: -9, send: -12 },
    ],
  };
}

/** The same letter with good news: its second page turns to the major. */
function light(): Score {
  // The first eight bars come from the minor row, the last eight from the major one. A bar with
  // two chords, "F C", stays whole because the split is on the bar sign, so the major ending
  // begins exactly at beat 32.
  const row = harmony(HARMONY.minor.letter.split(' | ').slice(0, 8).join(' | '), HARMONY.major.letterEnd);
  // Both versions are built in full from bar 0, so the major half already lies at beats 32 to 64
  // and needs no offset. The degrees are the same but the pitches change: degree 3 is F, 65, on
  // the first page and F sharp, 66, on the second. The cut must fall where the row changes, or F
  // would meet F sharp.
  const letter = [...span(tune(LETTER, 'minor'), 0, 32), ...span(tune(LETTER, 'major'), 32, 64)];
  // The range reaches 68 to serve both halves. Harp and choir share the result, the choir joining
  // only for chords that start at beat 32 or later.
  const voices = voiceLead(row, { voices: 3, low: 50, high: 68, under: letter });
  return {
    room: 'hall',
    sway: 14,
    tracks: [
      { on: lowFlute, notes: span(letter, 0, 32), level: 0, pan: -0.12, send: -5 },
      { on: strings, notes: span(letter, 32, 64), level: 1, pan: -0.1, send: -6 },
      {
        on: celesta,
        notes: span(letter, 32, 64).map((n) => ({ ...n, m: n.m + 12 })),
        level: -8,
        pan: 0.3,
        send: -4,
      },
      {
        on: harp,
        notes: swell(pick(row, voices, 'b0121021', 0.5, 0.48), [
          [0, 0.6],
          [28, 0.8],
          [34, 1.05],
          [64, 0.8],
        ]),
        level: -4,
        pan: 0.15,
        send: -7,
      },
      {
        on: horn,
        notes: line('mp 5:4 | 4:4 | 3:4 | 2:4 | 3:4 | 6:4 | 5:4 | 3:3 -', {
          mode: 'major',
          tonic: 50,
          at: 32,
        }),
        level: -6,
        pan: 0.3,
        send: -4,
      },
      {
        on: choirOh,
        notes: pad(row, voices, 0.4).filter((n) => n.t >= 32),
        level: -10,
        send: -4,
        eq: [highpass(170)],
      },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.4), level: -7, send: -12 },
    ],
  };
}

/** The same letter, written by somebody else: the sentences stop where the sender did. */
function loss(): Score {
  const row = harmony(HARMONY.minor.letter);
  // The last argument lowers the tune an octave, to tonic 50. The lone flute that enters at beat
  // 48 plays two short bars and then rests, while the viol goes on to the end.
  const letter = tune(LETTER, 'minor', 0, -1);
  // With the melody low, the voices sit higher, from 53 to 69, and the tune is given as beside.
  // This cue has no low strings track, so the harp pattern and the viol are left to suggest the
  // ground.
  const voices = voiceLead(row, { voices: 3, low: 53, high: 69, beside: letter });
  return {
    room: 'church',
    sway: 22,
    arc: [
      [0, 0.75],
      [20, 1],
      [30, 0.75],
      [36, 0.9],
      [52, 1.1],
      [64, 0.6],
    ],
    tracks: [
      { on: viol, notes: letter, level: 0, pan: -0.1, send: -4, eq: mellow },
      { on: harp, notes: pick(row, voices, 'b...2...', 0.5, 0.42), level: -5, pan: 0.2, send: -5, human: 2 },
      { on: choirMm, notes: pad(row, voices, 0.35), level: -8, send: -4, eq: [highpass(170)] },
      { on: bell, notes: [0, 32].map((t) => ({ t, d: 8, m: 50, v: 0.3 })), gain: -10, pan: -0.35, send: -2 },
      {
        on: lowFlute,
        notes: line('p 5:3~ 3 | 1:3 - | -:4 | -:4', { mode: 'minor', at: 48 }),
        level: -4,
        pan: 0.3,
        send: -1,
      },
    ],
  };
}

/** The same letter in a hand that no longer shakes: the second step has sunk, and the floor with it. */
function fall(): Score {
  // The row has to follow the lowered second degree. Bar 4 of the tune rests on degree 2: in the
  // minor that is E over Am, while here it is E flat, 63, over an Eb chord. Bar 12 does the same.
  const row = harmony(HARMONY.phrygian.letter);
  const letter = tune(LETTER, 'phrygian');
  // The choir swells on these voices towards beat 52, where the arc also peaks. Under them the war
  // drum strikes twice in each bar, at 0 and 0.5, then 4 and 4.5, up to 60.5, and the single gong
  // marks beat 32 as the strings take over.
  const voices = voiceLead(row, { voices: 3, low: 50, high: 66, under: letter });
  return {
    room: 'church',
    sway: 10,
    drive: 4,
    arc: [
      [0, 0.65],
      [16, 0.85],
      [32, 0.95],
      [52, 1.15],
      [64, 0.7],
    ],
    tracks: [
      { on: duduk, notes: span(letter, 0, 32), level: 0, pan: -0.12, send: -4 },
      { on: strings, notes: span(letter, 32, 64), level: 1, pan: 0.12, send: -6 },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.5), level: -4, send: -10 },
      {
        on: choirOh,
        notes: swell(pad(row, voices, 0.45), [
          [0, 0.5],
          [32, 0.8],
          [52, 1.1],
          [64, 0.6],
        ]),
        level: -7,
        send: -3,
        eq: [highpass(170)],
      },
      {
        on: warDrum,
        notes: Array.from({ length: 16 }, (_, i) => [
          { t: i * 4, d: 1, m: 38, v: 0.42 },
          { t: i * 4 + 0.5, d: 1, m: 38, v: 0.25 },
        ]).flat(),
        gain: -5,
        send: -6,
      },
      { on: gong, notes: [{ t: 32, d: 8, m: 38, v: 0.4 }], level: -6, send: -5 },
    ],
  };
}

/**
 * Each entry is a composer to be called, not a finished score.
 */
export const letters: Record<string, Composer> = {
  bgm_chronicle_turn: turn,
  bgm_chronicle_light: light,
  bgm_chronicle_loss: loss,
  bgm_chronicle_fall: fall,
};
