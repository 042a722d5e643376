/*
 * Holds the music for the workshop's own events: finished blades, discoveries, appraisals, and the
 * start and close of a day. Most entries are functions that return a `Score`, a list of tracks
 * whose notes are written as scale degrees, chords or rolls. The three scores for finished blades
 * begin with the same hammer and anvil tracks and bring in their melody at 1, just before the
 * anvil rings. The losing day takes another road: it is made by `effect`, whose callback places
 * notes and a generated sound one after another.
 */
import { highpass, shelf } from '../../kit/dsp.ts';
import { choirAh, choirOh, lowStrings, strings } from '../../kit/instruments/ensemble.ts';
import { lowFlute, whistle } from '../../kit/instruments/flute.ts';
import { gong, tines, wave } from '../../kit/instruments/percussion.ts';
import { harp, lute } from '../../kit/instruments/plucked.ts';
import { anvil, bell, celesta, glass, hammer, handbell, warDrum } from '../../kit/instruments/struck.ts';
import { horn } from '../../kit/instruments/winds.ts';
import type { Score, Track } from '../../kit/piece.ts';
import { line, type Note } from '../../kit/score.ts';
import type { ModeName } from '../../kit/theory.ts';
import { effect, embers, notes } from '../effects/materials.ts';
import type { Composer } from '../index.ts';

/**
 * The mode is major unless told otherwise, so a minor tune must say so, as `fine` does.
 * `masterwork` relies on the difference: its horn asks for minor from 1 and fills 2 + 1 + 1, and
 * the strings continue at 5 in the default major. They take 2 + 1 + 1 again, so the raised third
 * arrives at 9, where the D major chord, the large choir and the bell are waiting. Leaving out the
 * horn's mode would keep its notes, which are common to both scales, but adding minor to the
 * strings would set 65 against the chord's 66.
 */
const say = (text: string, at = 0, mode: ModeName = 'major', tonic = 62): Note[] =>
  line(text, { mode, tonic, at, open: true });
/**
 * Start and length are given separately, so a held harmony has to be joined by hand: in
 * `dayProfit` the chords run from 0 for 2.5, from 2.5 for 1 and from 3.5 for 3.6, each beginning
 * where the one before it ends. Other parts lean on the same joins. The flute starts at 0.5 and
 * plays 1.5 + 0.5 + 1 before its last note at 3.5. With a single key this is also the way to write
 * one drum stroke or bell.
 */
const chord = (t: number, d: number, v: number, ...keys: number[]): Note[] =>
  keys.map((m) => ({ t, d, m, v }));
/**
 * Later keys start later but end with the first, and each is a little louder than the one before.
 * The appraisal of a legend packs nine keys into a gap of 0.035: the last starts at 0.8 + 8 ×
 * 0.035 = 1.08, lasts 2.72 and has loudness 0.8 × 1.25 = 1.0. More keys or a higher `v` would go
 * past 1. For a roll that should arrive on a beat, count backwards: in `masterwork` eight keys
 * with gap 0.1 start at 8.3, so the top one falls on 9.
 */
const roll = (t: number, d: number, v: number, gap: number, ...keys: number[]): Note[] =>
  keys.map((m, i) => ({ t: t + i * gap, d: d - i * gap, m, v: v * (0.85 + 0.05 * i) }));
/** Two blows on hot iron and a clear one beside it: every finished blade begins with them. */
const blows: Track[] = [
  {
    on: hammer,
    notes: [...chord(0.03, 1, 0.5, 62), ...chord(0.78, 1, 0.4, 62)],
    gain: 1,
    pan: -0.1,
    send: -6,
  },
  {
    on: anvil,
    notes: chord(1.03, 1, 0.45, 62),
    gain: -8,
    pan: 0.1,
    send: -2,
    eq: [shelf('high', 4000, -5)],
  },
];

/** The blade is done. */
const done = (): Score => ({
  room: 'hall',
  sway: 0,
  tracks: [
    ...blows,
    {
      on: harp,
      notes: [...roll(1, 5, 0.6, 0.07, 50, 57, 62, 66, 69), ...say('mf 5:.5 6:.5 8:3', 2)],
      level: -3,
      send: -7,
    },
    { on: lowFlute, notes: say("mf 5:1~ 1':.5~ 2':.5~ 3':2.5", 1), level: 0, send: -5 },
    { on: celesta, notes: say('mp 8:3', 3, 'major', 74), level: -8, pan: 0.2, send: -3 },
    {
      on: strings,
      notes: [...chord(1, 2, 0.4, 62, 66, 69), ...chord(3, 2.4, 0.5, 62, 66, 69)],
      level: -7,
      send: -6,
    },
    { on: lowStrings, notes: chord(1, 4.4, 0.4, 38, 45), level: -7, send: -10 },
  ],
});
/** It is a good one: one looks along the edge and says nothing. */
const fine = (): Score => ({
  room: 'hall',
  sway: 0,
  tracks: [
    ...blows,
    { on: lowFlute, notes: say('mf 5:2~ 1~ 2~ 3:1.5~ 4:.5~ 5:3', 1, 'minor'), level: 0, pan: -0.1, send: -5 },
    {
      on: strings,
      notes: [...chord(1, 4, 0.4, 57, 62), ...chord(5, 2, 0.5, 58, 62, 65), ...chord(7, 4, 0.55, 57, 60, 65)],
      level: -5,
      send: -6,
    },
    {
      on: lowStrings,
      notes: [...chord(1, 4, 0.45, 38), ...chord(5, 2, 0.5, 46), ...chord(7, 4, 0.5, 41)],
      level: -5,
      send: -10,
    },
    {
      on: harp,
      notes: [
        ...roll(1, 4, 0.55, 0.08, 50, 57, 62),
        ...roll(5, 2, 0.55, 0.08, 46, 58, 62, 65),
        ...roll(7, 4, 0.65, 0.1, 53, 57, 60, 65, 69, 77),
      ],
      level: -4,
      pan: 0.15,
      send: -6,
    },
    { on: celesta, notes: say('mp 5:.5 7:.5 8:3', 7.5, 'minor', 74), level: -8, pan: 0.1, send: -4 },
  ],
});
/** Once in a few years: the whole motto, and the minor opens into the major at its last step. */
const masterwork = (): Score => ({
  room: 'hall',
  sway: 0,
  drive: 3,
  tracks: [
    ...blows,
    { on: horn, notes: say('mf 5:2~ 1~ 2', 1, 'minor'), level: -1, pan: -0.1, send: -4 },
    {
      on: strings,
      notes: say("f 5:2~ 1':1~ 2':1~ 3':6", 5),
      level: 0,
      pan: -0.1,
      send: -6,
      eq: [shelf('high', 1500, -4)],
    },
    {
      on: strings,
      notes: [
        ...chord(1, 4, 0.4, 57, 62),
        ...chord(5, 2, 0.5, 55, 58, 62),
        ...chord(7, 1, 0.55, 57, 62, 64),
        ...chord(8, 1, 0.6, 57, 61, 64),
        ...chord(9, 6, 0.7, 57, 62, 66, 69),
      ],
      level: -4,
      pan: 0.15,
      send: -6,
    },
    {
      on: lowStrings,
      notes: [
        ...chord(1, 4, 0.45, 38),
        ...chord(5, 2, 0.5, 43),
        ...chord(7, 2, 0.55, 45),
        ...chord(9, 6, 0.65, 38, 45),
      ],
      level: -3,
      send: -10,
    },
    { on: choirOh, notes: chord(5, 3, 0.5, 62, 67), level: -7, send: -3, eq: [highpass(170)] },
    { on: choirAh, notes: chord(9, 5.4, 0.65, 57, 62, 66, 74), level: -3, send: -3, eq: [highpass(170)] },
    {
      on: harp,
      notes: [
        ...roll(1, 4, 0.5, 0.08, 50, 57, 62),
        ...roll(8.3, 6, 0.7, 0.1, 50, 57, 62, 66, 69, 74, 78, 81),
      ],
      level: -5,
      send: -6,
    },
    { on: wave, notes: chord(7, 2, 0.6, 62), gain: -18, send: -5 },
    {
      on: warDrum,
      notes: [...chord(5, 1, 0.4, 38), ...chord(7, 1, 0.5, 38), ...chord(9, 1, 0.8, 38)],
      gain: -6,
      send: -7,
    },
    { on: anvil, notes: chord(9.02, 4, 0.4, 62), gain: -13, pan: 0.3, send: 0 },
    { on: bell, notes: chord(9, 5, 0.5, 62), level: -8, pan: -0.3, send: -3 },
  ],
});
/** Two things that lay on the bench for years belong together. */
const recipe = (): Score => ({
  room: 'hall',
  sway: 0,
  tracks: [
    { on: tines, notes: say('mf 1:.25 3:.25 5:.25 7:.25 8:1.5'), level: 0, pan: -0.15, send: -7 },
    { on: celesta, notes: say('mf 3:.25 5:.25 8:1.5', 0.75, 'major', 74), level: -2, pan: 0.1, send: -5 },
  ],
});
/** Something in the steel has turned its head. */
const awaken = (): Score => ({
  room: 'church',
  sway: 0,
  tracks: [
    {
      on: glass,
      notes: say("mp 1:.5 5:.5 2':.5 3':.5 mf 5':5", 0, 'major', 74 - 12),
      level: -1,
      pan: -0.2,
      send: -3,
    },
    {
      on: choirOh,
      notes: [...chord(0, 2, 0.35, 57, 62), ...chord(2, 5, 0.6, 57, 62, 66, 69)],
      level: -1,
      send: -2,
      eq: [highpass(170)],
    },
    { on: lowStrings, notes: chord(0, 7, 0.4, 38, 45), level: -6, send: -8 },
    { on: harp, notes: roll(1.5, 5, 0.6, 0.09, 50, 57, 62, 66, 69, 74, 78), level: -5, pan: 0.1, send: -5 },
    { on: wave, notes: chord(0, 2, 0.5, 62), gain: -21, send: -4 },
  ],
});

/** An appraised blade is plain: a nod, no more. */
const plainReveal = (): Score => ({
  room: 'hall',
  sway: 0,
  tracks: [
    { on: harp, notes: roll(0, 2, 0.4, 0.12, 57, 62, 66), level: -4, pan: -0.1, send: -7 },
    { on: strings, notes: chord(0, 2.2, 0.4, 57, 62, 66), level: 0, send: -6, eq: [shelf('high', 2500, -5)] },
    { on: celesta, notes: say('p 5:.5 8:1.5', 0.5, 'major', 74), level: -8, pan: 0.1, send: -4 },
  ],
});
/** It is precious: the light runs along the edge. */
const rareReveal = (): Score => ({
  room: 'hall',
  sway: 0,
  drive: 3,
  tracks: [
    { on: harp, notes: roll(0, 3, 0.6, 0.06, 50, 57, 62, 66, 69, 74, 78), level: -1, pan: -0.1, send: -6 },
    { on: strings, notes: chord(0.2, 2.2, 0.5, 57, 62, 66), level: -4, send: -5 },
    {
      on: celesta,
      notes: say("mf 5:.2 8:.2 3':.3 5':2", 0.3, 'major', 74),
      level: -4,
      pan: -0.05,
      send: -4,
    },
    { on: glass, notes: chord(0.4, 3, 0.5, 74, 81), level: -5, pan: -0.3, send: -3 },
  ],
});
/** The kind of which songs are made: everybody holds their breath until the whole blade is seen, 0.8 s later. */
const legendReveal = (): Score => ({
  room: 'church',
  sway: 0,
  drive: 3,
  tracks: [
    { on: glass, notes: chord(0, 0.8, 0.2, 81), level: -22, pan: -0.2, send: -3, human: 0 },
    { on: wave, notes: chord(0, 0.8, 0.5, 62), gain: -24, send: -6 },
    { on: gong, notes: chord(0.8, 3, 0.7, 50), level: -4, send: -5, human: 0 },
    { on: warDrum, notes: chord(0.8, 1, 0.9, 38), gain: -3, send: -6, human: 0 },
    {
      on: choirAh,
      notes: [...chord(0.8, 0.9, 0.9, 57, 62, 66, 74), ...chord(1.7, 2, 0.45, 57, 62, 66, 74)],
      level: 0,
      send: -3,
      eq: [highpass(170)],
    },
    {
      on: horn,
      notes: [...chord(0.8, 0.9, 0.85, 50, 57, 62, 66), ...chord(1.7, 2, 0.4, 57, 62)],
      level: -1,
      send: -5,
    },
    {
      on: harp,
      notes: roll(0.8, 3, 0.8, 0.035, 50, 57, 62, 66, 69, 74, 78, 81, 86),
      level: -1,
      pan: -0.1,
      send: -5,
    },
    { on: celesta, notes: say("f 8':.2 5':.2 8':2", 0.8, 'major', 74), level: -5, pan: 0.1, send: -4 },
    { on: bell, notes: chord(0.8, 3, 0.7, 62), level: -5, pan: 0.2, send: -4, human: 0 },
  ],
});

/** A new half-month: shutters, cold air, the first two steps of the motto. */
const dayNew = (): Score => ({
  room: 'hall',
  sway: 0,
  tracks: [
    {
      on: lute,
      notes: [...roll(0, 2, 0.55, 0.07, 50, 57, 62, 66), ...roll(2, 4, 0.6, 0.07, 50, 57, 62, 69)],
      level: -3,
      pan: 0.15,
      send: -7,
    },
    { on: whistle, notes: say("mf 5:1~ 1':.5~ 2':.5~ 3':3", 0, 'major', 62), level: 0, pan: -0.1, send: -5 },
    { on: handbell, notes: say('mp 5:1 8:2', 2, 'major', 74), level: -7, pan: -0.3, send: -4 },
    {
      on: strings,
      notes: [...chord(0, 2, 0.35, 57, 62, 66), ...chord(2, 3, 0.4, 57, 62, 69)],
      level: -8,
      send: -6,
    },
  ],
});
/** The till is counted: the motto sits down, contented. */
const dayProfit = (): Score => ({
  room: 'workshop',
  sway: 0,
  tracks: [
    { on: lowFlute, notes: say('mf 5:1.5~ 1:.5~ 2~ 3:3', 0.5), level: 0, pan: -0.1, send: -5 },
    {
      on: harp,
      notes: [
        ...roll(0, 3, 0.5, 0.08, 50, 57, 62, 66),
        ...roll(2.5, 1.5, 0.5, 0.08, 45, 57, 61, 64),
        ...roll(3.5, 4, 0.5, 0.1, 50, 57, 62, 66, 69, 74),
      ],
      level: -3,
      pan: 0.15,
      send: -6,
    },
    {
      on: strings,
      notes: [
        ...chord(0, 2.5, 0.35, 57, 62),
        ...chord(2.5, 1, 0.4, 57, 61, 64),
        ...chord(3.5, 3.6, 0.4, 57, 62, 66),
      ],
      level: -8,
      send: -6,
    },
    {
      on: lowStrings,
      notes: [...chord(0, 2.5, 0.35, 38), ...chord(2.5, 1, 0.35, 45), ...chord(3.5, 3.6, 0.35, 38)],
      level: -9,
      send: -10,
    },
  ],
});
/** Nobody bought: a slow way down, and the embers. It comes often; grief is for the day the money runs out. */
const dayLoss = effect(-10, (s) => {
  // Each triple is a time, a key and a loudness. The keys 57, 53 and 50 step down the D minor
  // chord, with the waits growing from 0.9 to 1.1. The low strings below use the same three times,
  // so a changed onset has to be changed in both lists, or plucked and bowed notes come apart.
  notes(
    s,
    lute,
    [
      [0.2, 57, 0.45],
      [1.1, 53, 0.4],
      [2.2, 50, 0.45],
    ],
    0,
    3,
  );
  // The music stays low for four seconds: something must hold them.
  notes(
    s,
    lowStrings,
    [
      [0.2, 50, 0.4],
      [1.1, 45, 0.4],
      [2.2, 50, 0.45],
    ],
    1,
    3.4,
  );
  // The curve starts at 4 + 16 = 20 and sinks towards 4 without reaching it: about 9.9 at 1.6, and
  // about 4.5 at 5.4, the length given beside it. The 4 keeps a little activity to the end, and
  // 1.6 sets how quickly the first burst dies down. The random numbers come from the generator on
  // `s`, so the embers draw on the source that belongs to this effect.
  s.put(
    embers(s.rng, 5.4, (t) => 4 + 16 * Math.exp(-t / 1.6)),
    0.1,
    -2,
    0.15,
  );
});

/**
 * Two kinds of value share this table. The scores are plain functions, run when their cue is asked
 * for, whereas `dayLoss` is what `effect` returned while the module was loading, so it is entered
 * just as it is, with no wrapper. The first three scores put the very same `blows` tracks into
 * their lists; a caller that altered one of those track objects would alter it for the other two
 * as well. Tracks written inside a function are made anew on each call and don't have that tie.
 */
export const forgeStingers: Record<string, Composer> = {
  stinger_forge_done: done,
  stinger_forge_fine: fine,
  stinger_forge_masterwork: masterwork,
  stinger_recipe_discovered: recipe,
  stinger_skill_awaken: awaken,
  stinger_appraisal_reveal_common: plainReveal,
  stinger_appraisal_reveal_rare: rareReveal,
  stinger_appraisal_reveal_legend: legendReveal,
  stinger_day_new: dayNew,
  stinger_day_close_profit: dayProfit,
  stinger_day_close_loss: dayLoss,
};
