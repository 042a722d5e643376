/*
 * Composes three pieces for the world outside: a walk across the map, a bustling order board and a
 * war. Each is laid out as sections of four or eight bars joined into one row of chords, with
 * tunes placed by beat over them. Instruments then enter and leave at the section borders, by
 * filtering notes or by a curve of strength. Those borders are written as plain beat numbers, four
 * to a bar, so a change to the sections has to be carried through the tunes, the filters and the
 * drum repeats.
 */
import { highpass, shelf } from '../../kit/dsp.ts';
import { bass, pad, pick, voiceLead } from '../../kit/harmony.ts';
import { choirOh, fiddle, lowStrings, strings } from '../../kit/instruments/ensemble.ts';
import { lowFlute, whistle } from '../../kit/instruments/flute.ts';
import { shaker, tambourine } from '../../kit/instruments/percussion.ts';
import { bassLute, cittern, dulcimer, lute, pizzicato } from '../../kit/instruments/plucked.ts';
import { frameDrum } from '../../kit/instruments/struck.ts';
import { horn, squeezebox } from '../../kit/instruments/winds.ts';
import type { Score } from '../../kit/piece.ts';
import { grid, line, repeat, span, swell } from '../../kit/score.ts';
import type { Composer } from '../index.ts';
import { harmony } from '../theme.ts';

/** The map of the frontier: a far horizon, and somebody small who walks towards it. */
function worldMap(): Score {
  // The walk frames the piece. Sections of 4, 8, 8, 8 and 4 bars begin at beats 0, 16, 48, 80 and
  // 112 and end at 128; the numbers below are these borders.
  const walk = 'Dm | G/D | Dm | C/D';
  const first = 'Dm | G | Dm | C | F | C | G | Am';
  const second = 'Dm | G | F | C | Dm | G | C | Dm';
  const far = 'F | C/E | Dm | Am | F | C | G/B | Am';
  const row = harmony(walk, first, second, far, walk);
  // Sixteen bars from beat 16 reach to 80, exactly the first and second sections.
  const near = line(
    `mf 5:1.5~ 6:.5~ 5 1 | 4:1.5~ 3:.5~ 1:2 | 3:1.5~ 4:.5~ 5 8 | 7:3 - |
     8:1.5~ 7:.5~ 5 3 | 4:1.5~ 5:.5~ 4 2 | 4~ 6~ 5~ 4 | 5:3 - |
     5:1.5~ 6:.5~ 5 1 | 4:1.5~ 6:.5~ 8:2 | f 3':1.5~ 2':.5~ 1'~ 7 | 2':1.5~ 1':.5~ 7~ 5 |
     mf 8:1.5~ 7:.5~ 5:2 | 4~ 3~ 2~ 1 | 2:2~ 3~ 2 | 1:3 -`,
    { at: 16 },
  );
  // Takes over where the near tune stops, and its eight bars fill the far section up to 112.
  const horizon = line('mp 7:4~ | 5:2~ 4:2 | 3:4 | 2:3 - | 7:4~ | 8:2~ 7:2 | 6:4 | 5:3 -', { at: 80 });
  const voices = voiceLead(row, { voices: 3, low: 53, high: 70, under: near });
  // Sixteen slots of half a beat make two bars, or 8 beats, so the 16 copies below, 8 apart, cover
  // all 128.
  const steps = grid('D..t.dt.|D..t.d.t', 0.5, { D: [38, 0.5], d: [38, 0.3], t: [45, 0.25] });
  // The near tune changes hands at 48: a note is the whistle's below that beat and the fiddle's
  // from it on, so none is doubled or lost. Around the horn's entry at 80 the drum falls from 1 to
  // 0.5 between 78 and 82, while the strings reach their peak.
  return {
    room: 'hall',
    sway: 6,
    from: 14,
    tracks: [
      { on: whistle, notes: near.filter((n) => n.t < 48), level: 0, pan: -0.12, send: -6 },
      { on: fiddle, notes: near.filter((n) => n.t >= 48), level: 0, pan: 0.15, send: -6 },
      { on: horn, notes: horizon, level: -1, pan: -0.2, send: -2 },
      { on: lute, notes: pick(row, voices, 'b.120.21', 0.5, 0.5), level: -4, pan: 0.3, send: -9 },
      {
        on: dulcimer,
        notes: span(pick(row, voices, '..3...4.', 0.5, 0.4), 48, 112),
        level: -10,
        pan: -0.4,
        send: -6,
      },
      {
        on: bassLute,
        notes: bass(
          row,
          38,
          [
            [0, 1.5],
            [1.5, 0.5],
            [2, 1.8],
          ],
          0.55,
        ),
        level: -6,
        send: -15,
      },
      {
        on: strings,
        notes: swell(pad(row, voices, 0.45), [
          [0, 0.5],
          [48, 0.7],
          [80, 1.1],
          [112, 0.8],
          [128, 0.5],
        ]),
        level: -11,
        send: -6,
        eq: [shelf('high', 2500, -4)],
      },
      {
        on: frameDrum,
        notes: swell(repeat(steps, 16, 8), [
          [0, 0.6],
          [16, 0.9],
          [78, 1],
          [82, 0.5],
          [112, 0.8],
          [128, 0.6],
        ]),
        gain: -1,
        send: -10,
      },
    ],
  };
}

/** The order board: boots on the stairs, a bargain, and off they go. */
function quest(): Score {
  const stairs = 'Dm | Dm | G/D | Dm';
  // The two eight-bar sections differ in their last chord alone: Am leaves the first open, Dm
  // closes the second. The tune does the same, resting on 2 and then on 1.
  const first = 'Dm | Dm | C | G | Dm | F | C | Am';
  const again = 'Dm | Dm | C | G | Dm | F | C | Dm';
  const off = 'F | G | Am | Dm | F | G | C | Am';
  const row = harmony(stairs, first, again, off, stairs);
  // Four bars that open both statements of the tune; an edit here changes both.
  const call = 'mf 1 3:.5 4:.5 5:1.5 4:.5 | 5 7 5:2 | 4 2:.5 3:.5 4:1.5 5:.5 | 6 4 1:2';
  const tune = line(
    `${call} | 1 3:.5 4:.5 5:1.5 7:.5 | 8 7 5:2 | 4 5:.5 4:.5 2 7, | 2:3 - |
     ${call} | 1 3:.5 4:.5 5:1.5 7:.5 | 8 7 5:2 | 4 5:.5 4:.5 2 3 | 1:3 - |
     f 7:1.5 7:.5 7 8 | 6:3 4 | 5:1.5 5:.5 5 7 | 8:3 - |
     3':1.5 2':.5 1' 7 | 8:1.5 7:.5 6:2 | mf 7 5 4 2 | 5:3 -`,
    { at: 16 },
  );
  const voices = voiceLead(row, { voices: 3, low: 53, high: 70, under: tune });
  // Counts bars from 0 at the start of the piece, not of the tune: bars(4, 12) gives beats 16 to
  // 48. The three calls below share out the 24 bars of the tune without overlap.
  const bars = (from: number, to: number) => span(tune, from * 4, to * 4);
  // The horn is held to 80 to 112, the fiddle's section. The shaker is written on the beats and
  // moved by half a beat, so it falls between them, the last time at 127.5, still inside the
  // piece.
  return {
    room: 'workshop',
    sway: 3,
    from: 14,
    tracks: [
      { on: cittern, notes: bars(4, 12), level: 0, pan: -0.15, send: -7 },
      { on: squeezebox, notes: bars(12, 20), level: 0, pan: 0.15, send: -7 },
      { on: fiddle, notes: bars(20, 28), level: 1, pan: -0.1, send: -6 },
      { on: horn, notes: pad(row, voices, 0.5).filter((n) => n.t >= 80 && n.t < 112), level: -8, send: -5 },
      { on: pizzicato, notes: pick(row, voices, '..1.2.1.', 0.5, 0.5), level: -6, pan: 0.3, send: -9 },
      { on: lute, notes: pick(row, voices, 'b.0.b012', 0.5, 0.5), level: -6, pan: -0.35, send: -9 },
      {
        on: bassLute,
        notes: bass(
          row,
          38,
          [
            [0, 1.2],
            [2, 0.8],
            [3, 0.8],
          ],
          0.6,
        ),
        level: -5,
        send: -15,
      },
      {
        on: frameDrum,
        notes: repeat(grid('D..tD.t.|D..tD.tt', 0.5, { D: [38, 0.5], t: [45, 0.32] }), 16, 8),
        gain: 0,
        send: -11,
      },
      {
        on: tambourine,
        notes: span(repeat(grid('..x...x.', 0.5, { x: [60, 0.3] }), 32, 4), 48, 112),
        gain: -12,
        pan: 0.4,
        send: -9,
      },
      {
        on: shaker,
        notes: repeat(grid('xxxx', 1, { x: [60, 0.18] }), 32, 4).map((n) => ({ ...n, t: n.t + 0.5 })),
        gain: -16,
        pan: -0.4,
        send: -12,
      },
    ],
  };
}

/**
 * War: 7 x 8 bars. The blow falls, but the arm climbs by the dark second. It stands for the workshop's music for months,
 * so it begins with its tune; the drum is alone only in the last bars, where the piece takes breath.
 */
function war(): Score {
  // The second half of bar 2 and the whole of bar 7 carry Eb over D, where the dark tune touches
  // its lowered second. The reply has Gm/D in both places, so that tune is set over call sections
  // only.
  const call = 'Dm | Dm:2 Eb/D:2 | Dm | Dm | Gm/D | Dm | Eb/D | A7sus4/D';
  const reply = 'Dm | Dm:2 Gm/D:2 | Dm | Gm/D | Dm | Dm | Gm/D | A7sus4/D';
  const row = harmony(call, reply, call, reply, call, call, reply);
  const dark = `
    mf 5:2~ 1~ b2~ | 3:1.5~ 4:.5~ b2:2 | 5:2~ 1~ b2~ | 3:3 1 |
    f 7:2~ 3~ 4~ | 5:1.5~ 6:.5~ 5:2 | 4~ 3~ b2:2~ | 1:3 -`;
  const answer = 'mf 8:4~ | 7:2~ 6:2~ | 5:4 | b2:2~ 1:2 | 8:4~ | 7:2~ 5:2~ | 6:2~ 4:2~ | 5:4';
  // Bars count from 0 and the octave moves the tonic from 62: bar 40 with octave -1 starts at beat
  // 160 on 50.
  const say = (text: string, bar: number, octave: number) =>
    line(text, { mode: 'minor', tonic: 62 + 12 * octave, at: bar * 4 });
  // Together with the next line this sets the meeting of the two tunes: both lists hold bar 32, so
  // answer and dark tune sound at once from beat 128 to 160.
  const high = [8, 24, 32].flatMap((bar) => say(answer, bar, 0));
  const bowed = [16, 32].flatMap((bar) => say(dark, bar, 0));
  // The dark tune in the low strings is left out here, as it is played an octave down, under these
  // voices.
  const voices = voiceLead(row, { voices: 3, low: 53, high: 69, under: [...high, ...bowed] });
  const hammering = line('mf 1:.5 1:.5 1 mp 1:.5 1:.5 b2:.5 1:.5 | mf 1:.5 1:.5 3 mp 1:.5 1:.5 b2:.5 1:.5', {
    mode: 'minor',
    tonic: 38,
  });
  // Sixteen slots of a quarter beat fill one bar. The repeat counts below decide who falls silent
  // first: the rim after 23 x 8 = 184 beats, the hammering strings after 208, while the drum goes
  // on to 224.
  const beat = grid('D.....d.D..d....|D.....d.D.d.d.d.', 0.25, { D: [38, 0.75], d: [38, 0.45] });
  const rim = grid('....r..r..r.r...|....r..r..r.rrrr', 0.25, { r: [45, 0.35] });
  // One curve for nearly all the layers keeps their balance while the whole rises and falls:
  // strongest from 128 to 160, weakest at 192, and back at the end to the 1 it began with.
  const grow = (notes: ReturnType<typeof line>) =>
    swell(notes, [
      [0, 1],
      [64, 1],
      [128, 1.1],
      [160, 1.1],
      [192, 0.85],
      [224, 1],
    ]);
  // The choir waits for the second section and leaves at 192. The flute's two bars, from 212 to
  // 220, stay outside the common curve and sound over the drum alone.
  return {
    room: 'hall',
    sway: 0,
    drive: 4,
    tracks: [
      { on: frameDrum, notes: grow(repeat(beat, 28, 8)), gain: 1, send: -8 },
      { on: frameDrum, notes: grow(repeat(rim, 23, 8)), gain: -4, pan: 0.4, send: -7 },
      { on: lowStrings, notes: grow(repeat(hammering, 26, 8)), level: -5, pan: 0.1, send: -12 },
      {
        on: lowStrings,
        notes: grow([...say(dark, 0, -1), ...say(dark, 40, -1)]),
        level: 1,
        pan: -0.25,
        send: -8,
      },
      {
        on: horn,
        notes: grow(high),
        level: -1,
        pan: 0.2,
        send: -6,
      },
      {
        on: strings,
        notes: grow(bowed),
        level: 0,
        pan: -0.15,
        send: -8,
      },
      { on: lowFlute, notes: say('mp 5:2~ 1~ b2~ | 3:4', 53, 0), level: -3, pan: -0.3, send: -2 },
      {
        on: choirOh,
        notes: grow(pad(row, voices, 0.5).filter((n) => n.t >= 32 && n.t < 192)),
        level: -9,
        send: -5,
        eq: [highpass(170)],
      },
    ],
  };
}

export const roadMusic: Record<string, Composer> = {
  bgm_world_map: worldMap,
  bgm_quest: quest,
  bgm_war: war,
};
