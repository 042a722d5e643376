import { hz } from '../../kit/dsp.ts';
import { air } from '../../kit/foley.ts';
import { choirOo, viol } from '../../kit/instruments/ensemble.ts';
import { gong } from '../../kit/instruments/percussion.ts';
import { harp } from '../../kit/instruments/plucked.ts';
import { bell, glass, iron } from '../../kit/instruments/struck.ts';
import type { Composer } from '../index.ts';
import { effect, embers, notes, sweep, thud, wood } from './materials.ts';

export const storySounds: Record<string, Composer> = {
  /** The iron answers from inside the fire: a beat, and its ring a moment later. */
  se_story_iron_pulse: effect(
    -5,
    (s) => {
      s.put(thud(62, 1), 0.004);
      s.put(thud(66, 0.7), 0.3, -3);
      s.put(iron(hz(50), 0.4, s.rng, 0.35), 0.01, -9);
      notes(s, glass, [
        [0.08, 62, 0.5],
        [0.35, 69, 0.4],
      ]);
      notes(s, gong, [[0.01, 38, 0.4]], -2);
    },
    { room: 'church', press: 11 },
  ),
  /** The last ember goes: a tick, a breath, and the cold wood. */
  se_story_ember_out: effect(-12, (s) => {
    s.put(
      embers(s.rng, 1.8, (t) => 60 * Math.exp(-t / 0.5)),
      0,
      2,
    );
    s.put(
      air(
        s.rng,
        1.9,
        (t) => Math.min(1, t / 0.15) * Math.exp(-t / 0.45),
        (t) => 1500 * Math.exp(-t / 0.6) + 260,
        0.8,
      ),
      0.1,
      -8,
    );
    s.put(wood(180, 0.6, 90), 1.25, -10, 0.2);
  }),
  /** A quill sets its point. */
  se_story_choice_decide: effect(
    -11,
    (s) => {
      s.put(sweep(s.rng, 0.18, 2600, 4200, 1.2), 0, -7);
      s.put(wood(360, 0.8, 70), 0.17, -4);
      notes(s, harp, [
        [0.17, 50, 0.6],
        [0.19, 62, 0.6],
        [0.29, 69, 0.55],
      ]);
    },
    { room: 'hall', press: 4 },
  ),
  /** A chapter: the heavy cover, and a bell in the next valley. */
  se_chapter_decide: effect(
    -7,
    (s) => {
      s.put(thud(82), 0.003);
      s.put(sweep(s.rng, 0.3, 700, 2200), 0.05, -8);
      notes(s, bell, [[0.06, 62, 0.5]], -2);
      notes(s, harp, [
        [0.08, 50, 0.6],
        [0.14, 57, 0.6],
        [0.2, 62, 0.6],
      ]);
    },
    { room: 'church', press: 11 },
  ),
  /** The book of the whole story is shut, sealed, and hummed to sleep. */
  se_ending_seal: effect(
    -5,
    (s) => {
      s.put(thud(74, 1), 0.004);
      s.put(sweep(s.rng, 0.4, 600, 1600), 0.02, -9);
      s.put(thud(96, 0.7), 0.85, -3);
      notes(s, bell, [[0.87, 50, 0.5]], -1);
      notes(s, viol, [[1, 57, 0.4]], -3, 1.3);
      notes(s, viol, [[2.3, 50, 0.4]], -3, 2);
      notes(
        s,
        choirOo,
        [
          [1, 62, 0.4],
          [1, 69, 0.35],
        ],
        -5,
        3.2,
      );
      notes(
        s,
        glass,
        [
          [2.3, 74, 0.4],
          [2.9, 81, 0.35],
        ],
        -6,
      );
    },
    { room: 'church', press: 11 },
  ),
};
