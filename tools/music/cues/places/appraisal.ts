/*
 * Composes the music of the appraisal as scores: a still bed of four bars, and a swell that
 * underlines the reveal of a blade. The swell is written once and takes a rank from 0 to 2, each
 * rank laying further tracks over the one below. Both pieces give start and length in beats, and
 * the swell relies on a beat being one second to meet the picture. The map at the end binds each
 * cue name to a function that makes its score only when called.
 */
import { highpass } from '../../kit/dsp.ts';
import { choirAh, choirOh, choirOo, lowStrings, strings } from '../../kit/instruments/ensemble.ts';
import { gong, wave } from '../../kit/instruments/percussion.ts';
import { harp } from '../../kit/instruments/plucked.ts';
import { celesta, glass } from '../../kit/instruments/struck.ts';
import { horn } from '../../kit/instruments/winds.ts';
import type { Score } from '../../kit/piece.ts';
import { line, type Note } from '../../kit/score.ts';
import type { Composer } from '../index.ts';

/**
 * Keys sounded together share start, length and strength; with no keys the result is an empty
 * list, which spreads away harmlessly.
 */
const chord = (t: number, d: number, v: number, ...keys: number[]): Note[] =>
  keys.map((m) => ({ t, d, m, v }));

/** A blade lies on the desk: nothing moves, and nothing is decided. No third in it, so it is neither sad nor glad. */
const bed = (): Score => ({
  room: 'church',
  sway: 10,
  tracks: [
    {
      on: choirOo,
      notes: [...chord(0, 8, 0.35, 57, 62, 64), ...chord(8, 8, 0.35, 55, 62, 69)],
      level: -3,
      send: -3,
      eq: [highpass(170)],
    },
    { on: lowStrings, notes: [...chord(0, 16, 0.4, 38), ...chord(0, 16, 0.32, 45)], level: -7, send: -9 },
    {
      on: glass,
      notes: line("mp 5:3 8 | p 4:2.5 5:1.5 | mp 8:2 2':2 | p 5:4", { tonic: 62 }),
      level: -4,
      pan: 0.2,
      send: -4,
      human: 2,
    },
    {
      on: harp,
      notes: line('p 1:1 5:3 | -:4 | 1:1 4:3 | -:4', { tonic: 50 }),
      level: -6,
      pan: -0.25,
      send: -6,
    },
  ],
});

/**
 * The reveal counts 0.16, 0.52, 0.94 and 1.32 s: silhouette, rarity, crest, the whole blade.
 * At 60 beats a minute a beat is a second, so the steps stand here as they are. The stinger enters at the second.
 */
const STEPS = [0.16, 0.52, 0.94, 1.32];
function swell(rank: 0 | 1 | 2): Score {
  const climb = [57, 62, 64, 69, 74, 76, 81].slice(0, 4 + rank);
  // Used in two ways: as a length for the chords that start at 1.32, which stop at 3.82 or 5.32,
  // and as a point in time for the steps below.
  const end = rank === 2 ? 4 : 2.5;
  // The length shrinks as the start moves on, so the four steps pile up and stop together at end +
  // 1.2. At rank 0 the first runs 3.54 from 0.16 and the last 2.38 from 1.32, both to 3.7.
  // Strength climbs from 0.3 to 0.6, and from rank 1 the octave above is added.
  const steps = STEPS.flatMap((t, i) =>
    chord(t, end - t + 1.2, 0.3 + i * 0.1, climb[i], ...(rank ? [climb[i] + 12] : [])),
  );
  // The 66 is the major third that the bed withholds; it arrives with the last step, so changing
  // 1.32 here means changing it in STEPS too.
  const full = chord(1.32, end, 0.55, 62, 66, 69, 74);
  // The opening strings last 1.5 and so overlap the full chord by 0.18, leaving no gap, while the
  // wave stops exactly where that chord begins.
  return {
    room: 'church',
    sway: 0,
    trim: -2,
    tracks: [
      { on: strings, notes: [...chord(0, 1.5, 0.35, 57, 62, 64), ...full], level: -3, send: -5 },
      { on: glass, notes: steps, level: -4, pan: 0.2, send: -3, human: 0 },
      { on: lowStrings, notes: chord(0, end + 1, 0.4, 38, 45), level: -7, send: -8 },
      { on: wave, notes: [{ t: 0, d: 1.32, m: 62, v: 0.5 }], gain: rank ? -14 : -20, send: -6 },
      ...(rank
        ? [
            {
              on: celesta,
              notes: line("mp 5:.2 8:.2 2':.2 5':2.4", { tonic: 74, at: 1.32, open: true }),
              level: -6,
              pan: -0.3,
              send: -3,
            },
          ]
        : []),
      ...(rank === 2
        ? [
            { on: choirOh, notes: chord(0, 1.5, 0.4, 57, 62), level: -6, send: -3, eq: [highpass(170)] },
            {
              on: choirAh,
              notes: chord(1.32, end, 0.6, 62, 66, 69, 74),
              level: -3,
              send: -2,
              eq: [highpass(170)],
            },
            { on: horn, notes: chord(1.32, end, 0.55, 50, 57, 62), level: -4, send: -4 },
            { on: gong, notes: [{ t: 1.32, d: 4, m: 50, v: 0.5 }], level: -8, send: -4 },
          ]
        : []),
    ],
  };
}

export const appraisal: Record<string, Composer> = {
  bgm_appraisal_bed: bed,
  // Wrapped in a function because a Composer is called with the plan first; passed bare, swell
  // would take the plan for its rank.
  bgm_appraisal_swell: () => swell(0),
  bgm_appraisal_swell_rare: () => swell(1),
  bgm_appraisal_swell_legend: () => swell(2),
};
