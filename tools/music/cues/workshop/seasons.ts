import { highpass, lowpass } from '../../kit/dsp.ts';
import { choirOo, drone, strings, viol } from '../../kit/instruments/ensemble.ts';
import { ocarina, panpipe, whistle } from '../../kit/instruments/flute.ts';
import { harp } from '../../kit/instruments/plucked.ts';
import { glass, handbell } from '../../kit/instruments/struck.ts';
import type { Score } from '../../kit/piece.ts';
import { line, type Note } from '../../kit/score.ts';
import type { Composer } from '../index.ts';

/**
 * Seasons lie over four tracks at any offset: free time, long rests, no chord of their own,
 * and only 1 3 4 5 7 of D minor, so that no harmony below can quarrel with them.
 * Each figure starts a gap after the last one; the gaps are never whole bars.
 */
function scattered(text: string, gaps: number[], tonic = 74, from = 1.5): Note[] {
  let t = from;
  return text.split('|').flatMap((figure, i) => {
    const notes = line(figure, { mode: 'minor', tonic, at: t, open: true });
    t += gaps[i % gaps.length];
    return notes;
  });
}
const held = (notes: [t: number, d: number, m: number][], v = 0.2): Note[] =>
  notes.map(([t, d, m]) => ({ t, d, m, v }));

/** Bells on a gate, and a bird that has two notes and is proud of both. */
const spring = (): Score => ({
  room: 'hall',
  sway: 0,
  trim: -7,
  tracks: [
    {
      on: handbell,
      notes: scattered(
        `p 5:.5 8:2 | pp 4:.7 5:2 | p 8:.5 7:.5 5:2 | pp 1:.6 5:2 | p 3:.5 4:.5 5:2 | pp 8:2 |
         p 5:.6 7:.6 8:2 | pp 5:.5 4:2 | p 8:.6 5:2 | pp 1:2 | p 4:.5 5:.5 8:2 | pp 7:.6 5:2 |
         p 3:.6 5:2 | pp 8:.5 7:2 | p 5:.5 4:.5 1:2 | pp 5:2`,
        [6.3, 5.1, 6.7, 5.6],
      ),
      level: 0,
      pan: -0.3,
      send: -3,
      human: 3,
    },
    {
      on: whistle,
      notes: scattered(
        'pp 8:.3~ 5:.5 -:.6 8:.3~ 5:.5 | pp 5:.25 5:.25 8:.7 | pp 8:.3~ 5:.5 | pp 5:.25 5:.25 5:.25 8:.6',
        [23.3, 26.1, 19.7],
        86,
        6.2,
      ),
      level: -5,
      pan: 0.5,
      send: 0,
      human: 2,
      eq: [lowpass(5000)],
    },
  ],
});

/** Air that stands over a field; somebody blows on a reed and forgets why. */
const summer = (): Score => ({
  room: 'hall',
  sway: 0,
  trim: -11,
  tracks: [
    {
      on: panpipe,
      notes: scattered(
        `p 5:2.4 | pp 4:1.2~ 5:2.6 | p 1:1~ 3:.7~ 4:2.2 | pp 5:3 | p 8:1.4~ 7:2.4 | pp 5:1.1~ 4:2.5 | p 1:3`,
        [14.3, 12.7, 15.1],
      ),
      level: 0,
      pan: -0.3,
      send: -2,
      human: 2,
    },
    {
      on: ocarina,
      notes: scattered('pp 5:1.2~ 8:2.5 | pp 7:1~ 5:2.4 | pp 4:3', [31.7, 28.3], 74, 9.1),
      level: -6,
      pan: 0.45,
      send: 0,
    },
    {
      on: strings,
      notes: held([
        [3, 19, 81],
        [38, 17, 86],
        [70, 18, 81],
      ]),
      level: -9,
      send: -2,
      eq: [highpass(500), lowpass(3500)],
    },
  ],
});

/** Long bows and leaves that fall one at a time. */
const autumn = (): Score => ({
  room: 'hall',
  sway: 0,
  trim: -9,
  tracks: [
    {
      on: viol,
      notes: scattered(
        'p 5:2~ 4:3 | pp 1:4 | p 8:1.6~ 7:1.4~ 5:3 | pp 4:1.2~ 5:4 | p 3:1.5~ 1:4',
        [19.3, 17.1, 20.3],
        62,
      ),
      level: 0,
      pan: -0.2,
      send: -3,
      human: 2,
    },
    {
      on: harp,
      notes: scattered(
        'p 8:.7 7:.7 5:2 | pp 5:.8 4:2 | p 8:.9 5:.7 4:.8 1:2 | pp 7:.8 5:2 | p 5:.7 4:.8 3:2',
        [16.7, 18.9, 15.3],
        74,
        8.4,
      ),
      level: -3,
      pan: 0.35,
      send: -3,
      human: 3,
    },
  ],
});

/** Ice on the window, and a wind that has no breath left. */
const winter = (): Score => ({
  room: 'church',
  sway: 0,
  trim: -6.4,
  tracks: [
    {
      on: glass,
      notes: scattered(
        `p 5:1.3 8:3 | pp 4:.9 5:3 | p 8:1.1 7:.9 5:3 | pp 1:3 | p 5:.7 4:1.2 1:3 | pp 8:3 | p 7:1.4 8:3 |
         pp 5:1 4:3 | p 1:1.2 5:1 8:3 | pp 7:3`,
        [9.9, 8.3, 10.9, 7.7],
      ),
      level: 0,
      pan: -0.35,
      send: -3,
      human: 3,
    },
    {
      on: choirOo,
      notes: held([
        [4, 14, 81],
        [30, 15, 86],
        [56, 13, 81],
        [78, 12, 79],
      ]),
      level: -9,
      send: 0,
      eq: [highpass(500)],
    },
    {
      on: drone,
      notes: held([
        [16, 20, 69],
        [60, 22, 74],
      ]),
      level: -14,
      send: -1,
      eq: [highpass(400)],
    },
  ],
});

export const seasons: Record<string, Composer> = {
  bgm_season_stem_spring: spring,
  bgm_season_stem_summer: summer,
  bgm_season_stem_autumn: autumn,
  bgm_season_stem_winter: winter,
};
