/*
 * Builds short musical signs for factions, keyed by cue name. Each entry is a function that writes
 * its parts with small note helpers and passes them to `sign`, which adds the settings they have
 * in common. Melodies are written as scale degrees, chords as absolute key numbers and drums as
 * step patterns, and these three notations meet on one time axis. Nothing ties them together
 * automatically: when a rhythm changes in one part, the onsets in the others have to be moved by
 * hand.
 */
import { highpass, shelf } from '../../kit/dsp.ts';
import { choirOh, lowStrings, strings, viol } from '../../kit/instruments/ensemble.ts';
import { panpipe, whistle } from '../../kit/instruments/flute.ts';
import { shaker, tambourine, tines } from '../../kit/instruments/percussion.ts';
import { bassLute, cittern, dulcimer, harp, lute, pizzicato } from '../../kit/instruments/plucked.ts';
import { bell, celesta, frameDrum, glass, handbell, warDrum } from '../../kit/instruments/struck.ts';
import { duduk, horn, lowBrass, organ, squeezebox } from '../../kit/instruments/winds.ts';
import type { Score, Track } from '../../kit/piece.ts';
import { grid, line, type Note } from '../../kit/score.ts';
import type { Composer } from '../index.ts';

/**
 * The texts carry no bar lines and need not fill a bar, and `open` is set for all of them: `1:.5
 * 1:.25 1:.25 5:2` is three units long, with its last note starting at 1. `tonic` comes before
 * `at` here, so a delayed entry has to spell out the tonic as well, as in `minor('mp 5:1.6', 62,
 * 1)`.
 */
const minor = (text: string, tonic = 62, at = 0): Note[] =>
  line(text, { mode: 'minor', tonic, at, open: true });
/**
 * The same degrees over a major scale: on tonic 62 the third is 66 instead of 65. Chords beside
 * such a tune are written in absolute keys, so they must be spelled with 66 too, or the two thirds
 * clash.
 */
const major = (text: string, tonic = 62, at = 0): Note[] =>
  line(text, { mode: 'major', tonic, at, open: true });
/**
 * All keys share one start, length and loudness, and the result is a flat list, ready to be spread
 * beside other notes. `chord(1, 2, 0.6, 53, 57, 62)` gives three notes that start at 1 and end at
 * 3. With no keys it gives an empty list.
 */
const chord = (t: number, d: number, v: number, ...keys: number[]): Note[] =>
  keys.map((m) => ({ t, d, m, v }));
/**
 * One character is one step of 0.25, and a dot leaves the step empty. In `D.....D` the second
 * stroke is the seventh character, so it falls at 6 × 0.25 = 1.5, together with the long note that
 * `1:.5 3:.5 5:.5` leads up to. Dropping a single dot would make the drum arrive 0.25 early.
 */
const beats = (text: string, keys: Record<string, [number, number]>): Note[] => grid(text, 0.25, keys);
/**
 * Every entry below passes through here, so a new `drive` or `sway` alters the whole set at once.
 * The room is the one setting an entry may choose; without a second argument it is the hall.
 */
const sign = (tracks: Track[], room: Score['room'] = 'hall'): Score => ({ room, sway: 0, drive: 3, tracks });
/**
 * Pairs of key and loudness for the drum letters: `D` and `d` are the same key 38, hard and soft,
 * while `r` is the higher 45. `satisfies` makes the compiler keep each pair as a two-number tuple,
 * which `beats` requires; a plain object literal would widen them to `number[]` and be refused.
 */
const blow = { D: [38, 0.6], d: [38, 0.35], r: [45, 0.45] } satisfies Record<string, [number, number]>;

/** Two seconds for each guild: its own instrument, and the way its people enter a room. */
export const factionStingers: Record<string, Composer> = {
  /** In step, and announced. */
  stinger_faction_knights: () =>
    sign([
      { on: horn, notes: minor('f 1:.5 1:.25 1:.25 5:2'), level: 0, send: -5 },
      { on: horn, notes: minor('f 1:.5 1:.25 1:.25 1:2', 50), level: -3, pan: 0.3, send: -5 },
      { on: frameDrum, notes: beats('r.rrD...D', blow), gain: 0, send: -7 },
    ]),
  /** A proclamation that is read from a balcony. */
  stinger_faction_kingdom: () =>
    sign([
      { on: strings, notes: minor('f 5:.75~ 5:.25 8:2'), level: 0, send: -6, eq: [shelf('high', 1500, -4)] },
      {
        on: horn,
        notes: [...minor('f 5,:.75 5,:.25'), ...chord(1, 2, 0.6, 53, 57, 62)],
        level: -2,
        send: -5,
      },
      { on: warDrum, notes: beats('D..dD', blow), gain: -3, send: -7 },
    ]),
  /** Something large lands. */
  stinger_faction_dragoon: () =>
    sign([
      { on: lowBrass, notes: minor('f 1:.5~ 3:.5~ 5:1.7', 50), level: 0, send: -6 },
      { on: warDrum, notes: beats('D.d.D', blow), gain: -5, send: -6 },
      { on: strings, notes: chord(1, 1.7, 0.6, 57, 62, 65), level: -5, send: -5 },
    ]),
  /** Boots, steel, no flag. */
  stinger_faction_mercs: () =>
    sign(
      [
        {
          on: lute,
          notes: [0, 0.75, 1].flatMap((t) => chord(t, 0.9, 0.7, 38 + 12, 57, 62)),
          level: 0,
          send: -8,
        },
        { on: lowBrass, notes: minor('f 1:.75 7,:.25 1:1.3', 50), level: -3, send: -7 },
        { on: frameDrum, notes: beats('D..rD.rr', blow), gain: 1, send: -9 },
      ],
      'workshop',
    ),
  /** The lamp was lit a moment ago. */
  stinger_faction_assassins: () =>
    sign([
      { on: pizzicato, notes: minor('mf 5:.5 4:.25 3:.25 1:2', 50), level: 0, send: -6 },
      { on: panpipe, notes: minor('mp 5:1.6', 62, 1), level: -4, pan: 0.4, send: -2 },
      { on: viol, notes: minor('p b2:.9~ 1:1', 50, 0.9), level: -6, pan: -0.3, send: -4 },
    ]),
  /** A theory goes up in sparks, and holds. */
  stinger_faction_mages: () =>
    sign([
      { on: celesta, notes: minor('mf 1:.25 3:.25 5:.25 7:.25 8:2', 74), level: -1, pan: -0.15, send: -5 },
      { on: organ, notes: chord(1, 1.6, 0.5, 57, 62, 65), level: -4, send: -5 },
      { on: glass, notes: chord(1, 2, 0.5, 81, 86), level: -6, pan: -0.3, send: -4 },
    ]),
  /** Somebody at the long table lifts a mug. */
  stinger_faction_guild: () =>
    sign(
      [
        { on: squeezebox, notes: minor('f 5:.5 8:.25 7:.25 8:1.6'), level: 0, send: -8 },
        { on: whistle, notes: minor('f 5:.5 8:.25 7:.25 8:1.6', 74), level: -5, pan: 0.3, send: -6 },
        {
          on: lute,
          notes: [...chord(0, 0.9, 0.6, 50, 57, 62), ...chord(1, 1.6, 0.7, 50, 57, 62, 65)],
          level: -3,
          send: -9,
        },
        { on: frameDrum, notes: beats('D.r.D', blow), gain: 0, send: -10 },
      ],
      'workshop',
    ),
  /** A horn on the next hill, and an answer from ours. */
  stinger_faction_frontier: () =>
    sign([
      { on: horn, notes: minor('mf 5:1 4:2'), level: -3, pan: -0.5, send: 1 },
      { on: duduk, notes: minor('f 1:.5~ 5,:1.7', 62, 0.9), level: 0, pan: 0.15, send: -5 },
      { on: frameDrum, notes: beats('D...d.D', blow), gain: -1, send: -7 },
    ]),
  /** Your purse was lighter before the tune ended. */
  stinger_faction_thieves: () =>
    sign(
      [
        {
          on: tines,
          notes: minor('mf 8:.25 -:.25 7:.25 5:.5 4:.25 5:.25 -:.25 1:1'),
          level: 0,
          send: -8,
          eq: [shelf('high', 1000, 5)],
        },
        { on: pizzicato, notes: minor('mf 1:.5 -:.5 5,:.5 -:.5 1:.8', 50), level: -3, pan: -0.2, send: -9 },
        { on: shaker, notes: beats('x.xxx.x.x', { x: [60, 0.35] }), gain: -10, pan: 0.3, send: -10 },
      ],
      'workshop',
    ),
  /** Two bells and a held breath: the one sign in the major. */
  stinger_faction_church: () =>
    sign(
      [
        { on: handbell, notes: major('mf 5:.5 8:2', 74), level: -1, pan: -0.25, send: -3 },
        {
          on: choirOh,
          notes: chord(0.3, 2.4, 0.55, 57, 62, 66, 69),
          level: -1,
          send: -3,
          eq: [highpass(170)],
        },
        { on: bell, notes: chord(0.5, 3, 0.4, 62), level: -8, send: -4 },
      ],
      'church',
    ),
  /** Wire strings, quick fingers, and the purse that answers. */
  stinger_faction_merchants: () =>
    sign(
      [
        { on: dulcimer, notes: minor('mf 1:.25 3:.25 4:.25 5:.25 8:.5 7:.5 8:1'), level: 0, send: -7 },
        {
          on: cittern,
          notes: [...chord(0, 0.9, 0.5, 57, 62, 65), ...chord(1, 1.6, 0.6, 57, 62, 69)],
          level: -5,
          pan: -0.3,
          send: -8,
        },
        { on: bassLute, notes: minor('mf 1:1 5,:1 1:1', 38), level: -6, send: -14 },
        { on: tambourine, notes: beats('....x...x', { x: [60, 0.35] }), gain: -8, pan: 0.3, send: -9 },
      ],
      'workshop',
    ),
  /** Somebody's banner goes up. */
  stinger_faction_up: () =>
    sign([
      { on: horn, notes: major('mf 1:.5 3:.5 5:.5~ 8:3'), level: 0, send: -5 },
      {
        on: strings,
        notes: [...chord(0, 1.5, 0.45, 57, 62, 66), ...chord(1.5, 3, 0.6, 57, 62, 66, 69)],
        level: -5,
        send: -6,
      },
      {
        on: harp,
        notes: major("mf 1:.25 3:.25 5:.25 8:.25 3':.25 5':.25 8':2", 50),
        level: -5,
        pan: 0.2,
        send: -6,
      },
      { on: warDrum, notes: beats('D.....D', blow), gain: -5, send: -7 },
    ]),
  /** And somebody's comes down: the same steps back. */
  stinger_faction_down: () =>
    sign([
      { on: horn, notes: major('mf 8:.5 5:.5 3:.5~ 1:2.5'), level: 0, send: -4 },
      { on: lowStrings, notes: major('mf 1:1.5 5,:3', 50), level: -3, send: -8 },
      {
        on: strings,
        notes: [...chord(0, 1.5, 0.5, 57, 62, 66), ...chord(1.5, 2.6, 0.35, 54, 57, 62)],
        level: -6,
        send: -6,
      },
      { on: warDrum, notes: beats('d.....D', blow), gain: -6, send: -6 },
    ]),
};
