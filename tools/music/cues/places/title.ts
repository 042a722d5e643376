/*
 * Composes a 32-bar piece in four-beat bars and hands it back as one `Score`. The chord row is
 * laid out first, the melodies are placed against it by bar number, and the inner voices are
 * worked out from both. Harp and choir then read those same voices, so a changed chord or tune
 * reaches them too. Track data counts in beats from zero, which makes bar 20 appear as 80.
 */
import { highpass, peak, shelf } from '../../kit/dsp.ts';
import { bass, pad, pick, voiceLead } from '../../kit/harmony.ts';
import { choirOh, choirOo, drone, lowStrings, strings } from '../../kit/instruments/ensemble.ts';
import { lowFlute } from '../../kit/instruments/flute.ts';
import { harp } from '../../kit/instruments/plucked.ts';
import { anvil, bell, celesta, warDrum } from '../../kit/instruments/struck.ts';
import { horn } from '../../kit/instruments/winds.ts';
import type { Score } from '../../kit/piece.ts';
import { line, type Note, shift, span, swell } from '../../kit/score.ts';
import type { Composer } from '../index.ts';
import { A, A_TO_F, B, HARMONY, harmony, tune } from '../theme.ts';

/** 4 bars of fire, A (flute), B (strings), A again with everyone, 4 bars in F. */
function title(): Score {
  // The sections have to fill bars 0-4, 4-12, 12-20, 20-28 and 28-32, because tunes, swells and
  // drum hits further down sit at fixed positions. A longer or shorter section would slide the
  // chords away from them.
  const row = harmony(
    'Dm | Dm | Dm | Am/D',
    HARMONY.minor.a,
    HARMONY.minor.b,
    HARMONY.toF.a,
    'F | C/E | Bb | A7sus4',
  );
  // The last number is the starting bar, so the second tune begins at beat 80, where a string
  // track doubles it.
  const flute = [...tune(A, 'minor', 4), ...tune(A_TO_F, 'minor', 20)];
  const bowed = tune(B, 'minor', 12);
  // Both melodies go in as `under`, so they must exist before the voicing. The three voices are
  // given the range from D below middle C (50) to the G above it (67).
  const voices = voiceLead(row, { voices: 3, low: 50, high: 67, under: [...flute, ...bowed] });
  const held = pad(row, voices, 0.5);
  // Bars count from zero: `bars(12, 20)` asks for beats 48 to 80, and the next choir's `bars(20,
  // 32)` takes over at 80.
  const bars = (from: number, to: number): Note[] => span(held, from * 4, to * 4);
  // Eight bars from beat 80. A degree without a length lasts one beat, so `5,:3~ 4,` fills a bar;
  // the closing rest leaves beat 111 empty.
  const under = line(
    `mp 3,:2~ 5,:2 | 4,:2~ 7,:2 | 5,:3~ 4, | 6,:2~ 1:2 |
     mf 3:2~ 1:2~ | 7,:4 | mp 6,:2~ 7,:2 | 5,:3 -`,
    { mode: 'minor', at: 80 },
  );
  // Both choirs spread this list into their `eq`, so one edit changes the two together.
  const soft = [peak(330, -3)];
  return {
    room: 'hall',
    sway: 16,
    tracks: [
      { on: lowFlute, notes: flute, level: 0, pan: -0.08, send: -8 },
      { on: strings, notes: bowed, level: 1, pan: -0.15, send: -8 },
      {
        on: strings,
        notes: swell(tune(A_TO_F, 'minor', 20), [
          [80, 0.8],
          [112, 0.95],
        ]),
        level: 1,
        pan: -0.2,
        send: -7,
      },
      { on: horn, notes: under, level: -3, pan: 0.3, send: -6 },
      {
        on: harp,
        notes: swell(pick(row, voices, 'b0121312', 0.5, 0.5), [
          [0, 0.7],
          [16, 0.9],
          [48, 1],
          [80, 1.05],
          [112, 0.95],
          [128, 0.65],
        ]),
        level: -5,
        send: -9,
        lag: 4,
      },
      { on: choirOo, notes: bars(12, 20), level: -10, send: -5, eq: [highpass(170), ...soft] },
      {
        on: choirOh,
        notes: swell(bars(20, 32), [
          [80, 0.95],
          [112, 1.05],
          [128, 0.5],
        ]),
        level: -8,
        send: -5,
        eq: [highpass(170), ...soft],
      },
      {
        on: lowStrings,
        notes: swell(
          bass(
            row.filter((c) => c.t >= 48),
            36,
            [[0, 9]],
            0.5,
          ),
          [
            [48, 0.7],
            [80, 1],
            [112, 1],
            [128, 0.6],
          ],
        ),
        level: -4,
        send: -13,
      },
      {
        on: drone,
        notes: [
          { t: 0, d: 16, m: 38, v: 0.4 },
          { t: 0, d: 16, m: 45, v: 0.34 },
          { t: 16, d: 4, m: 38, v: 0.3 },
          { t: 124, d: 4, m: 45, v: 0.25 },
        ],
        level: -8,
        send: -12,
      },
      {
        on: celesta,
        notes: [
          ...line('p 5:2 1 2 | 3:.5 2:3.5', { mode: 'minor', tonic: 74, at: 8 }),
          ...shift(line('p 7:2 3 5 | 4:4 | mp 4:2 3:2 | 2:4', { mode: 'minor', tonic: 74 }), 112),
        ],
        level: -5,
        pan: 0.35,
        send: -5,
      },
      {
        on: anvil,
        notes: line('p 5 -:2 pp 5:.5 5:.5 | -:4 | p 5 -:3 | -:4', { tonic: 55 }),
        gain: -12,
        pan: 0.4,
        send: 0,
        eq: [shelf('high', 3500, -6), highpass(300)],
      },
      {
        on: bell,
        notes: [
          { t: 0, d: 8, m: 62, v: 0.4 },
          { t: 80, d: 8, m: 62, v: 0.4 },
        ],
        gain: -7,
        pan: -0.35,
        send: -3,
        eq: [peak(1200, -3)],
      },
      {
        on: warDrum,
        notes: [80, 84, 88, 92, 96, 100, 104, 108].flatMap((t) => [
          { t, d: 1, m: 38, v: 0.4 },
          { t: t + 2.5, d: 1, m: 38, v: 0.22 },
        ]),
        gain: -4,
        send: -8,
      },
    ],
  };
}
export const titleMusic: Record<string, Composer> = { bgm_title: title };
