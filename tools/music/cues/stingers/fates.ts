/*
 * Scores eight turning points of a story as short pieces, each made by a function that returns a
 * complete `Score`. The parts of a piece are independent lists of notes on a common clock, and
 * they meet only because their lengths add up to the same moments. The louder scenes set `drive`,
 * up to 6 for the berserk one, while the quiet ones leave it out. No score states its own length,
 * so the last notes to end are what show how long a piece runs.
 */
import { highpass, shelf } from '../../kit/dsp.ts';
import { choirAh, choirMm, choirOh, lowStrings, strings, viol } from '../../kit/instruments/ensemble.ts';
import { lowFlute } from '../../kit/instruments/flute.ts';
import { gong, wave } from '../../kit/instruments/percussion.ts';
import { harp, lute, pizzicato } from '../../kit/instruments/plucked.ts';
import { anvil, bell, celesta, frameDrum, handbell, warDrum } from '../../kit/instruments/struck.ts';
import { duduk, horn, lowBrass } from '../../kit/instruments/winds.ts';
import type { Score } from '../../kit/piece.ts';
import { line, type Note } from '../../kit/score.ts';
import type { ModeName } from '../../kit/theory.ts';
import type { Composer } from '../index.ts';

/**
 * Here `at` comes second, then the mode, then the tonic, so a low part that starts at once still
 * needs the 0 and the mode in front of its 50. The lengths have to be added up to find where a
 * note falls, and a degree or rest without a length counts as 1. The hero's tune runs 2 + 1 + 1 +
 * 1.5 + 0.5 + 1 + 1 = 8, so its top note starts at 8, where the final chord, the choir and the
 * bell come in. Lengthening an early note delays everything after it in that part alone.
 */
const say = (text: string, at = 0, mode: ModeName = 'minor', tonic = 62): Note[] =>
  line(text, { mode, tonic, at, open: true });
/**
 * Keys are absolute and know nothing of the mode given to `say`, so a scene that changes mode
 * needs its chords respelled: 57, 62, 66 is D major and 57, 62, 65 is D minor. Starts are absolute
 * as well. In `declared` the brass enters at 1.6 and plays 0.4 + 0.2 + 0.2 before its high note at
 * 2.4, which it holds for 1.2; that is why the string chords stand at 2.4 and 3.6. If the entry
 * moves, both chords and the drum hits at those times must move with it.
 */
const chord = (t: number, d: number, v: number, ...keys: number[]): Note[] =>
  keys.map((m) => ({ t, d, m, v }));
/**
 * A chord spread from the first key to the last: each note starts `gap` later and is shortened by
 * as much, so all of them end together at `t + d`. Loudness climbs from 0.85 of `v` by 0.05 a
 * note, reaching `v` at the fourth and passing it beyond. In `hero` the seven keys from 7.4 with
 * gap 0.1 put the last one at 8.0, right on the final chord, with length 3.4 and loudness 0.7 ×
 * 1.15 = 0.805. Keep `gap` times the number of keys minus one below `d`, or the last notes get no
 * length.
 */
const roll = (t: number, d: number, v: number, gap: number, ...keys: number[]): Note[] =>
  keys.map((m, i) => ({ t: t + i * gap, d: d - i * gap, m, v: v * (0.85 + 0.05 * i) }));
/**
 * Hits are listed at their plain times and come out 0.02 later, so the hero's blow at 8 sounds at
 * 8.02, exactly where the anvil is written by hand. Don't add the offset in a list, or it counts
 * twice. Each hit has length 1 even when the next one comes sooner, as with 3.4 and 3.6 in
 * `declared`, so notes on the same key may overlap. The key is 38 for the whole list unless a
 * second argument replaces it.
 */
const drums = (hits: [t: number, v: number][], m = 38): Note[] =>
  hits.map(([t, v]) => ({ t: t + 0.02, d: 1, m, v }));

/** The motto in D major, answered from above: someone has become a hero with your sword. */
const hero = (): Score => ({
  room: 'hall',
  sway: 0,
  drive: 3,
  tracks: [
    {
      on: warDrum,
      notes: drums([
        [0, 0.6],
        [1.5, 0.35],
        [2, 0.5],
        [4, 0.7],
        [6, 0.5],
        [7.5, 0.4],
        [8, 0.85],
      ]),
      gain: -7,
      send: -7,
    },
    {
      on: strings,
      notes: say('mf 5:2~ 1~ 2~ < 3:1.5~ 4:.5~ 5~ 6~ f 8:3.6', 0, 'major'),
      level: 0,
      pan: -0.15,
      send: -7,
    },
    {
      on: horn,
      notes: say('mf 5,:2 5, 5, 1:1.5 2:.5 3 4 f 5:3.6', 0, 'major'),
      level: -2,
      pan: 0.2,
      send: -5,
    },
    {
      on: strings,
      notes: [
        ...chord(0, 3, 0.5, 57, 62, 66),
        ...chord(3, 1, 0.5, 57, 61, 64),
        ...chord(4, 2, 0.55, 54, 59, 62),
        ...chord(6, 2, 0.62, 57, 61, 64),
        ...chord(8, 3.6, 0.7, 57, 62, 66, 69),
      ],
      level: -6,
      pan: 0.2,
      send: -7,
    },
    { on: lowStrings, notes: say('mf 1:3 5:1 6:2 5:2 f 1:3.6', 0, 'major', 38), level: -3, send: -10 },
    {
      on: choirOh,
      notes: [...chord(4, 2, 0.5, 59, 62, 66), ...chord(6, 2, 0.6, 57, 64, 69)],
      level: -6,
      send: -3,
      eq: [highpass(170)],
    },
    { on: choirAh, notes: chord(8, 3.4, 0.7, 57, 62, 66, 74), level: -4, send: -3, eq: [highpass(170)] },
    {
      on: harp,
      notes: [
        ...roll(0, 3, 0.6, 0.06, 50, 57, 62, 66),
        ...roll(7.4, 4, 0.7, 0.1, 57, 62, 66, 69, 74, 78, 81),
      ],
      level: -6,
      send: -7,
    },
    { on: bell, notes: chord(8, 4, 0.5, 62), level: -9, pan: -0.3, send: -3 },
    { on: anvil, notes: chord(8.02, 4, 0.35, 62), gain: -14, pan: 0.3, send: 0 },
  ],
});
/** A blade has a name of its own now: bells first, then the people who repeat it. */
const legendBorn = (): Score => ({
  room: 'church',
  sway: 0,
  drive: 3,
  tracks: [
    {
      on: handbell,
      notes: say('mf 5:2 1 2 3:1.5 4:.5 5:2 8:4', 0, 'major', 74),
      level: -4,
      pan: -0.2,
      send: -4,
    },
    {
      on: choirOh,
      notes: [
        ...chord(0, 4, 0.4, 57, 62, 66),
        ...chord(4, 2, 0.5, 59, 62, 66),
        ...chord(6, 2, 0.55, 57, 61, 64),
      ],
      level: -3,
      send: -3,
      eq: [highpass(170)],
    },
    { on: choirAh, notes: chord(8, 5, 0.7, 57, 62, 66, 69, 74), level: 0, send: -3, eq: [highpass(170)] },
    {
      on: horn,
      notes: say('mf 5:2~ 1~ 2~ 3:1.5~ 4:.5~ 5:2~ 5:4.5', 0, 'major', 50),
      level: -3,
      pan: 0.2,
      send: -4,
    },
    {
      on: strings,
      notes: [...chord(4, 2, 0.5, 62, 66), ...chord(6, 2, 0.5, 61, 64), ...chord(8, 5, 0.65, 62, 66, 69, 74)],
      level: -4,
      send: -6,
    },
    { on: lowStrings, notes: say('mf 1:4 4:2 5:2 f 1:5', 0, 'major', 38), level: -4, send: -9 },
    { on: harp, notes: roll(7.2, 6, 0.7, 0.1, 50, 57, 62, 66, 69, 74, 78, 81), level: -6, send: -6 },
    { on: gong, notes: chord(8, 5, 0.5, 38), level: -8, send: -4 },
    { on: wave, notes: chord(6, 2, 0.6, 62), gain: -18, send: -5 },
  ],
});
/** The blade has taken over: the motto is torn off at its second step, and each answer is lower and wrong. */
const berserk = (): Score => ({
  room: 'church',
  sway: 0,
  drive: 6,
  tracks: [
    { on: gong, notes: [...chord(0, 8, 0.7, 38), ...chord(6, 6, 0.5, 39)], level: -6, send: -5 },
    {
      on: lowBrass,
      notes: say('f 5:1~ 1:.5 b2:2 - 4:.5~ b2:2 - 3:.5~ 1:3', 0.5, 'minor', 50),
      level: 1,
      pan: -0.1,
      send: -5,
    },
    {
      on: strings,
      notes: [
        ...chord(1, 3, 0.55, 63, 69, 74),
        ...chord(4.5, 3, 0.65, 62, 68, 75),
        ...chord(8, 3.4, 0.5, 57, 62, 63),
      ],
      level: -2,
      pan: 0.15,
      send: -5,
    },
    {
      on: lowStrings,
      notes: [0, 0.5, 1, 1.5, 2, 2.5, 3, 3.5, 4, 4.5, 5, 5.5, 6, 6.5, 7, 7.5].map((t, i) => ({
        t,
        d: 0.42,
        m: i % 4 === 3 ? 39 : 38,
        v: 0.75 - i * 0.02,
      })),
      level: -3,
      send: -9,
    },
    {
      on: warDrum,
      notes: drums([
        [0, 0.9],
        [0.75, 0.5],
        [1, 0.7],
        [2.5, 0.8],
        [3, 0.5],
        [4.5, 0.9],
        [5.25, 0.5],
        [5.5, 0.7],
        [8, 0.7],
        [9, 0.35],
        [10, 0.2],
      ]),
      gain: -6,
      send: -6,
    },
    {
      on: choirAh,
      notes: [...chord(4.5, 3, 0.6, 57, 63), ...chord(8, 3, 0.4, 57, 62)],
      level: -4,
      send: -2,
      eq: [highpass(170)],
    },
    { on: viol, notes: say('mp 5:1~ 1:2', 9, 'minor', 50), level: -6, pan: 0.3, send: -2 },
  ],
});
/** A bearer has died. The theme's last line, once, and a bell that does not insist. */
const memorial = (): Score => ({
  room: 'church',
  sway: 0,
  tracks: [
    { on: bell, notes: [...chord(0, 5, 0.45, 50), ...chord(7, 4, 0.25, 50)], level: -5, pan: -0.2, send: -3 },
    { on: viol, notes: say('mp 5:2~ 1~ 3~ 2~ 1:3.5', 1, 'minor'), level: 0, pan: 0.08, send: -4 },
    {
      on: choirMm,
      notes: [
        ...chord(1, 3, 0.4, 57, 62, 65),
        ...chord(4, 1, 0.4, 58, 62, 65),
        ...chord(5, 1, 0.4, 57, 61, 64),
        ...chord(6, 4, 0.35, 57, 62, 65),
      ],
      level: -6,
      send: -3,
      eq: [highpass(170)],
    },
    {
      on: harp,
      notes: [...roll(1, 3, 0.45, 0.12, 38, 50, 57, 62), ...roll(6, 4.5, 0.4, 0.15, 38, 50, 57, 65)],
      level: -5,
      pan: 0.2,
      send: -5,
    },
  ],
});
/** A sword comes home without its bearer: the motto walks backwards into the workshop. */
const returned = (): Score => ({
  room: 'hall',
  sway: 0,
  tracks: [
    {
      on: lute,
      notes: [...say('mf 3:1.5 2:.5 1:2 5,:3', 0.5), ...roll(7.2, 3, 0.4, 0.14, 38, 50, 57, 62)],
      level: 0,
      pan: -0.1,
      send: -5,
    },
    { on: duduk, notes: say('mp 3:1.5~ 2:.5~ 1:3', 4), level: -2, pan: 0.15, send: -3 },
    {
      on: strings,
      notes: [...chord(2, 3, 0.3, 57, 62), ...chord(5, 4, 0.35, 57, 62, 65)],
      level: -7,
      send: -4,
    },
    {
      on: anvil,
      notes: chord(0.02, 3, 0.25, 60),
      gain: -12,
      pan: 0.2,
      send: 2,
      eq: [shelf('high', 3000, -8), highpass(300)],
    },
    { on: lowStrings, notes: chord(4, 5, 0.35, 38), level: -9, send: -9 },
  ],
});
/** The till is nearly empty: steps that go down a cellar, and nobody there. */
const bankrupt = (): Score => ({
  room: 'workshop',
  sway: 0,
  tracks: [
    {
      on: pizzicato,
      notes: say('mf 5:.75 4:.75 3:.75 b2:.75 1:2', 0.1, 'minor', 50),
      level: 0,
      pan: -0.1,
      send: -7,
    },
    { on: viol, notes: say('mp b2:1.5~ 1:2', 1.6, 'minor', 50), level: -2, pan: 0.15, send: -5 },
    {
      on: frameDrum,
      notes: drums([
        [0, 0.5],
        [0.35, 0.3],
        [1.5, 0.5],
        [1.85, 0.3],
        [3, 0.55],
        [3.35, 0.3],
      ]),
      gain: 0,
      send: -8,
    },
    { on: lowStrings, notes: chord(3, 2, 0.4, 38), level: -5, send: -9 },
  ],
});
/** Horns from two sides, a hall that falls silent, drums that have been waiting. */
const declared = (): Score => ({
  room: 'hall',
  sway: 0,
  drive: 5,
  tracks: [
    { on: horn, notes: say('f 5:.4 5:.2 5:.2 8:1.6', 0, 'minor', 50), level: 0, pan: -0.35, send: -3 },
    {
      on: lowBrass,
      notes: say("f 5:.4 5:.2 5:.2 b2':1.2~ 1':1.8", 1.6, 'minor', 50),
      level: 0,
      pan: 0.35,
      send: -3,
    },
    {
      on: lowStrings,
      notes: [...chord(0, 3, 0.5, 38), ...chord(3.4, 2.5, 0.65, 38, 45)],
      level: -3,
      send: -9,
    },
    {
      on: strings,
      notes: [...chord(2.4, 1.2, 0.55, 58, 63), ...chord(3.6, 2.3, 0.6, 57, 62, 65)],
      level: -4,
      send: -5,
    },
    {
      on: warDrum,
      notes: drums([
        [0, 0.7],
        [1.6, 0.6],
        [2.4, 0.6],
        [3.2, 0.35],
        [3.4, 0.45],
        [3.6, 0.9],
        [4.4, 0.4],
        [4.6, 0.6],
      ]),
      gain: -3,
      send: -6,
    },
  ],
});
/** It is over. The same call, once, without an answer; then somebody opens a window. */
const resolved = (): Score => ({
  room: 'hall',
  sway: 0,
  tracks: [
    { on: horn, notes: say('mf 8:.4 7:.2 7:.2 5:2', 0, 'minor', 50), level: -2, pan: -0.25, send: -1 },
    {
      on: warDrum,
      notes: drums([
        [0, 0.5],
        [1, 0.3],
        [2, 0.18],
      ]),
      gain: -5,
      send: -5,
    },
    { on: lowFlute, notes: say('mp 5:1~ 1:.5~ 2:.5~ 3:2.2', 2.2), level: 0, pan: 0.1, send: -4 },
    {
      on: strings,
      notes: [
        ...chord(0.8, 1.6, 0.4, 57, 62),
        ...chord(2.4, 1.8, 0.4, 57, 62, 65),
        ...chord(4.2, 2.4, 0.4, 57, 60, 65),
      ],
      level: -5,
      send: -5,
    },
    {
      on: lowStrings,
      notes: [...chord(0, 2.4, 0.4, 38), ...chord(2.4, 1.8, 0.4, 38), ...chord(4.2, 2.4, 0.4, 41)],
      level: -6,
      send: -9,
    },
    { on: celesta, notes: say('p 5:.5 8:2', 4.6, 'minor', 74), level: -8, pan: 0.1, send: -3 },
  ],
});

/**
 * The functions are stored without being called, so a score is built when its cue is asked for,
 * and each call makes new note lists that a caller can change without touching the next one. The
 * keys are the names by which a cue is found, and some differ from the function beside them:
 * `returned` is filed under `stinger_sword_returned` and `bankrupt` under `stinger_bankrupt_warn`.
 * Renaming a function is a local matter, but renaming a key changes what has to be looked up. A
 * new scene stays out of reach until it has a line here.
 */
export const fateStingers: Record<string, Composer> = {
  stinger_hero: hero,
  stinger_legend_born: legendBorn,
  stinger_berserk: berserk,
  stinger_memorial: memorial,
  stinger_sword_returned: returned,
  stinger_bankrupt_warn: bankrupt,
  stinger_war_declared: declared,
  stinger_war_resolved: resolved,
};
