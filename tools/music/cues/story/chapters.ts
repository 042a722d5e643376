/*
 * Composes the chapter cues as Score data: a call lays out tracks and settings, and plays nothing
 * itself. The usual path is a chord row from HARMONY, a tune on the same beat clock, then
 * voiceLead, whose three voices feed both the plucked patterns and the held pads. Four beats make
 * a bar, so row and tune must cover the same bars or the accompaniment slips away from the melody.
 * One function serves the four chapter cards and adds tracks by number, while the iron cue has no
 * chord row and is written out part by part.
 */
import { highpass, shelf } from '../../kit/dsp.ts';
import { bass, pad, pick, voiceLead } from '../../kit/harmony.ts';
import { choirOh, choirOo, drone, lowStrings, strings, viol } from '../../kit/instruments/ensemble.ts';
import { lowFlute, whistle } from '../../kit/instruments/flute.ts';
import { gong } from '../../kit/instruments/percussion.ts';
import { bassLute, harp, lute } from '../../kit/instruments/plucked.ts';
import { anvil, bell, frameDrum, glass, hammer, handbell, warDrum } from '../../kit/instruments/struck.ts';
import { duduk, horn, lowBrass, squeezebox } from '../../kit/instruments/winds.ts';
import type { Score, Track } from '../../kit/piece.ts';
import { grid, line, type Note, repeat, span, swell } from '../../kit/score.ts';
import type { Composer } from '../index.ts';
import { A, HARMONY, harmony, MARCH, tune } from '../theme.ts';

/**
 * Shared by the strings of two cues and the viol of a third, so a change here darkens or brightens
 * all three.
 */
const mellow = [shelf('high', 2500, -5)];

/** One march for four chapters: each brings more people along. */
function card(chapter: 1 | 2 | 3 | 4): Score {
  // Sixteen bars, 64 beats; a bar such as "Am C" holds two chords but still counts once. The drum
  // loops are counted out to the same length, eight passes of eight beats, so a longer row needs
  // more passes too.
  const row = harmony(HARMONY.dorian.march);
  const march = tune(MARCH, 'dorian');
  // Lute, strings and choir all draw on this one voicing, so they agree on the chord tones
  // whichever chapter is playing. Voicing them separately could give each its own spacing.
  const voices = voiceLead(row, { voices: 3, low: 53, high: 69, under: march });
  // Cut at beat 32, after bar 8, so that two players can share the tune. The second half has to
  // keep its own start times, since its track adds no offset.
  const [first, second] = [span(march, 0, 32), span(march, 32, 64)];
  // Spreading the result into the track list adds nothing when the chapter is too low. Chapter 3
  // therefore gets the groups marked 2 and 3 but not 4, and each card contains everything the
  // lower groups add.
  const from = (least: number, ...tracks: Track[]): Track[] => (chapter >= least ? tracks : []);
  // Sixteen half-beat cells make two bars, which is why the loop below repeats every 8 beats. D
  // falls on beats 0 and 2 of each bar, and the second bar differs only by the extra t in its last
  // cell.
  const steps = grid('D..tD.t.|D..tD.tt', 0.5, { D: [38, 0.55], t: [45, 0.3] });
  // Chapter 1 gives the first half to the lute and saves the whistle for the second. Chapter 2 has
  // the squeezebox in both halves, and chapters 3 and 4 start on the horn and hand over to
  // strings.
  const lead = [whistle, squeezebox, horn, horn][chapter - 1];
  return {
    room: chapter < 3 ? 'workshop' : 'hall',
    sway: 4,
    drive: 1 + chapter,
    arc: [
      [0, 0.62],
      [16, 0.8],
      [30, 0.85],
      [32, 1],
      [48, 1.12],
      [64, 0.75],
    ],
    tracks: [
      { on: chapter === 1 ? lute : lead, notes: first, level: 0, pan: -0.12, send: -6 },
      { on: chapter < 3 ? lead : strings, notes: second, level: 0, pan: 0.12, send: -6 },
      { on: lute, notes: pick(row, voices, 'b.12b.21', 0.5, 0.5), level: -5, pan: 0.3, send: -9 },
      {
        on: bassLute,
        notes: bass(
          row,
          38,
          [
            [0, 1.8],
            [2, 1.8],
          ],
          0.55,
        ),
        level: -5,
        send: -15,
      },
      { on: frameDrum, notes: repeat(steps, 8, 8), gain: -1, pan: -0.1, send: -10 },
      ...from(2, { on: strings, notes: pad(row, voices, 0.45), level: -10, send: -6, eq: mellow }),
      ...from(
        3,
        {
          on: lowStrings,
          notes: bass(
            row,
            38,
            [
              [0, 1],
              [1, 1],
              [2, 1],
              [3, 1],
            ],
            0.5,
          ),
          level: -5,
          send: -12,
        },
        {
          on: warDrum,
          notes: repeat(grid('D...d.D.', 1, { D: [38, 0.45], d: [38, 0.3] }), 8, 8),
          gain: -4,
          send: -8,
        },
      ),
      ...from(
        4,
        {
          on: choirOh,
          notes: pad(row, voices, 0.5).filter((n) => n.t >= 32),
          level: -7,
          send: -4,
          eq: [highpass(170)],
        },
        { on: lowBrass, notes: bass(row, 38, [[0, 4]], 0.5).filter((n) => n.t >= 32), level: -6, send: -7 },
        { on: bell, notes: [0, 32].map((t) => ({ t, d: 8, m: 50, v: 0.5 })), gain: -6, send: -4 },
        {
          on: handbell,
          notes: line('mp 8:2 7:2 | 5:4 | 8:2 7:2 | 5:4', { tonic: 74, at: 32 }),
          level: -9,
          pan: 0.4,
          send: -5,
        },
      ),
    ],
  };
}

/** The march an evening later, when one thinks of who did not come along. */
function reflect(): Score {
  const row = harmony(HARMONY.minor.march);
  // The replacement matches the text exactly and hits two places, bars 1 and 3, where degree 1 is
  // struck twice; there it adds the ~ mark. If MARCH is respaced or its rhythm respelled, nothing
  // matches and the tune passes through unchanged without an error.
  const march = tune(MARCH.replaceAll('1.5 1:.5', '1.5~ 1:.5'), 'minor');
  const low = span(march, 0, 32);
  const high = span(march, 32, 64);
  const voices = voiceLead(row, { voices: 3, low: 50, high: 67, under: march });
  return {
    room: 'hall',
    sway: 20,
    arc: [
      [0, 0.65],
      [16, 0.9],
      [30, 0.75],
      [34, 1],
      [48, 1.05],
      [64, 0.6],
    ],
    tracks: [
      { on: duduk, notes: low, level: 0, pan: -0.12, send: -4 },
      { on: lowFlute, notes: high, level: 0, pan: 0.12, send: -5 },
      { on: harp, notes: pick(row, voices, 'b.1.2.1.', 0.5, 0.45), level: -4, send: -7, human: 1.5 },
      {
        on: strings,
        notes: swell(pad(row, voices, 0.4), [
          [0, 0.6],
          [32, 0.9],
          [48, 1],
          [64, 0.6],
        ]),
        level: -9,
        send: -5,
        eq: mellow,
      },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.35), level: -9, send: -12 },
    ],
  };
}

/** The master's door opens again. The theme is only half remembered: each try goes one step further. */
function prologue(): Score {
  const dark = 'Dm | Dm | Bb/D | Gm/D | Dm | F | Bbmaj7 | A7sus4';
  const light = 'Dm | C5 C | F | Gm | F | Dm | Gm7 Bb | A7sus4';
  // Eight bars each from dark, light and the minor theme, 24 bars or 96 beats. The full tune
  // starts at bar 16 below, so adding a bar to either opening row would put it over the wrong
  // chords.
  const row = harmony(dark, light, HARMONY.minor.a);
  // Each line fills eight bars with its rests, the second starting at beat 32. The attempts begin
  // at beats 4, 16, 32 and 48: first 5 1, then 5 1 2 3, then the first two bars of A complete,
  // then its third bar with a plain 5 to end on. The anvil strokes at 16 and 48 land on the second
  // and fourth.
  const tries: Note[] = [
    ...line('-:4 | p 5:2~ 1:2 | -:4 | -:4 | 5:2~ 1~ 2 | 3:3 - | -:4 | -:4', { mode: 'minor', tonic: 50 }),
    ...line('mp 5:2~ 1~ 2~ | 3:1.5~ 4:.5~ 2:2 | -:4 | -:4 | 7:2~ 3~ 4~ | 5:3 - | -:4 | -:4', {
      mode: 'minor',
      tonic: 50,
      at: 32,
    }),
  ];
  // Bar 16 is beat 64, just after the last attempt has ended in rests. It sits an octave above the
  // tries, tonic 62 against 50.
  const whole = tune(A, 'minor', 16);
  const voices = voiceLead(row, { voices: 3, low: 50, high: 67, under: whole, beside: tries });
  // The choir takes only chords that start at beat 24 or later, the moment the 24-beat drone ends,
  // and the low strings follow a bar later at 28.
  const held = pad(row, voices, 0.4);
  return {
    room: 'hall',
    sway: 22,
    tracks: [
      { on: viol, notes: tries, level: -1, pan: -0.15, send: -4, eq: mellow },
      { on: lowFlute, notes: whole, level: 1, pan: 0.1, send: -5 },
      {
        on: drone,
        notes: [
          { t: 0, d: 24, m: 38, v: 0.4 },
          { t: 0, d: 24, m: 50, v: 0.25 },
        ],
        level: -7,
        send: -10,
      },
      {
        on: harp,
        notes: swell(pick(row, voices, 'b...1.2.', 0.5, 0.45), [
          [0, 0.5],
          [32, 0.8],
          [64, 1],
          [96, 0.7],
        ]),
        level: -4,
        send: -6,
        human: 1.6,
      },
      { on: choirOo, notes: held.filter((n) => n.t >= 24), level: -10, send: -4, eq: [highpass(170)] },
      { on: lowStrings, notes: bass(row, 38, [[0, 9]], 0.4).filter((n) => n.t >= 28), level: -8, send: -11 },
      {
        on: anvil,
        notes: [16, 48].map((t) => ({ t, d: 2, m: 57, v: 0.25 })),
        gain: -13,
        pan: 0.4,
        send: 2,
        eq: [shelf('high', 3500, -8), highpass(300)],
      },
    ],
  };
}

/** Iron cries in the fire: a pulse, a ring, and a fifth that will not say what it is. */
function ironCry(): Score {
  // Cry and glass touch only degrees 4, 5 and 8, and the strings only 1, so no third is ever heard
  // and the key stays neither major nor minor. Adding a 3 to a line would settle it. The parts
  // share a length of 32 beats: hammer eight times four, strings four times eight.
  const cry = line('mp 5:4~ | 8:4 | -:4 | -:4 | p 5:2~ 4:2~ | 5:4 | -:4 | -:4', { mode: 'minor', tonic: 62 });
  return {
    room: 'church',
    sway: 0,
    tracks: [
      {
        on: hammer,
        notes: repeat(grid('X.x.....', 0.5, { X: [55, 0.4], x: [55, 0.2] }), 8, 4),
        gain: -9,
        send: -3,
      },
      {
        on: anvil,
        notes: [6, 14, 22, 30].map((t) => ({ t, d: 2, m: 62, v: 0.25 })),
        gain: -14,
        pan: 0.35,
        send: 2,
        eq: [shelf('high', 4000, -8)],
      },
      {
        on: gong,
        notes: [
          { t: 0, d: 8, m: 38, v: 0.4 },
          { t: 16, d: 8, m: 45, v: 0.3 },
        ],
        level: -4,
        send: -5,
      },
      { on: choirOo, notes: cry, level: -2, pan: -0.1, send: -1, eq: [highpass(200)] },
      {
        on: glass,
        notes: line('-:2 p 5 8 | 4:3 - | -:4 | -:2 5:2 | -:4 | - 8 5:2 | -:4 | -:4', { tonic: 74 }),
        level: -5,
        pan: -0.3,
        send: -2,
        human: 2,
      },
      {
        on: lowStrings,
        notes: repeat(line('mp 1:3.5 -:.5 | p 1:3.5 -:.5', { tonic: 38 }), 4, 8),
        level: -5,
        send: -10,
      },
    ],
  };
}

/**
 * The cards need an arrow function to carry their number; writing card(1) directly would store a
 * finished Score where a Composer is expected.
 */
export const chapters: Record<string, Composer> = {
  bgm_chapter_card_1: () => card(1),
  bgm_chapter_card_2: () => card(2),
  bgm_chapter_card_3: () => card(3),
  bgm_chapter_card_4: () => card(4),
  bgm_chapter_reflect: reflect,
  bgm_story_prologue: prologue,
  bgm_story_iron_cry: ironCry,
};
