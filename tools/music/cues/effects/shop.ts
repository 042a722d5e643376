/*
 * Mixes the sounds of the shop: the door, coins, deals, the turn of the day, quests, the gallery
 * and news from outside. Struck things go straight onto the stage, pitched ones through notes.
 * Where strikes repeat, a small table holds their times and strengths and a loop lays them down.
 * One call of notes gives all its notes the same length, so horn phrases with unequal notes are
 * split into several calls.
 */
import { harp, lute } from '../../kit/instruments/plucked.ts';
import { celesta, frameDrum, handbell } from '../../kit/instruments/struck.ts';
import { horn } from '../../kit/instruments/winds.ts';
import { tick } from '../../kit/modal.ts';
import type { Composer } from '../index.ts';
import {
  blade,
  coin,
  doorBell,
  effect,
  embers,
  notes,
  steel,
  stone,
  sweep,
  thud,
  wood,
} from './materials.ts';

export const shopSounds: Record<string, Composer> = {
  /** The door, and the bell that some people never ring. */
  se_customer_enter: effect(-12, (s) => {
    s.put(thud(118, 0.7), 0.004, -1);
    const swings: [t: number, v: number][] = [
      [0.09, 0.8],
      [0.2, 0.5],
      [0.3, 0.65],
      [0.46, 0.34],
      [0.6, 0.22],
      [0.78, 0.12],
    ];
    // Each strike is a full ring of 1.4 s, so the strikes overlap and add up; the last one, at
    // 0.78 s, needs until 2.18 s to fade. Odd and even strikes lean to opposite sides, as the bell
    // swings.
    swings.forEach(([t, v], i) => {
      s.put(doorBell(v), t, -9, i % 2 ? 0.12 : -0.08);
    });
  }),

  se_coin_single: effect(-18, (s) => s.put(coin(s.rng, 1.02), 0.003), { press: 5 }),
  se_coin_gain: effect(
    -17,
    (s) => {
      const fall: [t: number, size: number, gain: number][] = [
        [0, 1, 0],
        [0.07, 1.07, -3],
        [0.125, 0.94, -2],
        [0.215, 1.02, -6],
        [0.33, 1.11, -11],
      ];
      // Coins are drawn one by one from s.rng, so even equal sizes would differ slightly. The size
      // multiplies the frequencies: 1.11 moves the 4700 Hz mode to about 5217.
      fall.forEach(([t, size, gain], i) => {
        s.put(coin(s.rng, size), 0.006 + t, gain, i % 2 ? 0.25 : -0.2);
      });
      s.put(thud(210, 0.4), 0.01);
    },
    { press: 8 },
  ),
  /** Coins pushed over the table: they slide before they ring, and they are gone. */
  se_coin_upkeep: effect(
    -18,
    (s) => {
      // The noise starts 50 ms before the first coin. The coins then get lower, from 0.86 to 0.75,
      // and wander from right to left until the thud at 0.3 s, just as the slide ends.
      s.put(sweep(s.rng, 0.3, 2600, 1100, 0.3), 0, -9);
      s.put(coin(s.rng, 0.86), 0.05, -5, 0.15);
      s.put(coin(s.rng, 0.8), 0.15, -4, 0.05);
      s.put(coin(s.rng, 0.75), 0.27, -5, -0.1);
      s.put(thud(150, 0.6), 0.3);
    },
    { press: 8 },
  ),

  /** A hand on the counter, and the sword changes its owner. */
  se_deal_seal: effect(
    -13,
    (s) => {
      s.put(thud(128), 0.003);
      s.put(wood(330, 0.9, 80), 0.004, -3);
      s.put(coin(s.rng, 1), 0.16, -9, 0.2);
      notes(s, harp, [
        [0.13, 62, 0.6],
        [0.15, 69, 0.6],
        [0.26, 78, 0.6],
      ]);
    },
    { press: 8 },
  ),
  se_deal_decline: effect(
    -15,
    (s) => {
      // Knock and thud come in while the noise is still falling, and no note follows, unlike the
      // sealed deal.
      s.put(sweep(s.rng, 0.2, 1500, 700, 0.2), 0, -6);
      s.put(wood(250, 0.8, 80), 0.13);
      s.put(thud(110, 0.6), 0.14, -4);
    },
    { press: 5 },
  ),
  se_material_buy: effect(
    -15,
    (s) => {
      s.put(stone(s.rng, 0.8), 0.003);
      s.put(stone(s.rng, 1.05), 0.07, -4, 0.2);
      s.put(thud(140, 0.5), 0.004);
      s.put(coin(s.rng, 1), 0.2, -7, -0.2);
      s.put(coin(s.rng, 1.08), 0.28, -10, -0.1);
    },
    { press: 8 },
  ),

  /** The broom takes two strokes, and the second one finds the threshold. */
  se_day_sweep: effect(-18, (s) => {
    // The last argument is the share of crackling fibres, 1.4 against the usual 0.8, which makes
    // bristles out of cloth. The second stroke lasts until 0.98 s, so the tick at 0.93 on the same
    // side sits at its very end.
    s.put(sweep(s.rng, 0.42, 1300, 3400, 1.4), 0.01, 0, -0.35);
    s.put(sweep(s.rng, 0.46, 1200, 3000, 1.4), 0.52, -1, 0.3);
    s.put(tick(s.rng, 420, 0.9, 6, 0.3), 0.93, -4, 0.3);
  }),
  /** Bolt, hinge, the bell by itself. */
  se_day_open: effect(
    -12,
    (s) => {
      s.put(steel(s.rng, 0.7), 0.003);
      s.put(wood(210, 0.9, 90), 0.07, -2);
      s.put(thud(95, 0.7), 0.3, -3);
      s.put(doorBell(0.6), 0.36, -8);
      s.put(doorBell(0.35), 0.52, -9, 0.1);
    },
    { press: 6 },
  ),
  se_day_close: effect(
    -12,
    (s) => {
      s.put(thud(84), 0.003);
      s.put(wood(190, 0.9, 100), 0.005, -3);
      s.put(steel(s.rng, 0.65), 0.28, -4);
      s.put(thud(120, 0.5), 0.3, -5);
      // At this rate about 15 crackles are expected over the 0.9 s.
      s.put(
        embers(s.rng, 0.9, (t) => 26 * Math.exp(-t)),
        0.4,
        -6,
        -0.3,
      );
    },
    { press: 12 },
  ),

  se_quest_equip: effect(
    -15,
    (s) => {
      s.put(sweep(s.rng, 0.24, 500, 1400, 0.6), 0, -2);
      s.put(steel(s.rng, 0.9), 0.2, -2);
      // Blade is built quietly, with a noise envelope of at most 0.25 and modes of at most 0.14,
      // hence the large positive gain.
      s.put(blade(s.rng, 0.35), 0.3, 8);
    },
    { press: 5 },
  ),
  /** Boots, the door, a horn that is not yet far away. */
  se_quest_send: effect(
    -9,
    (s) => {
      s.put(thud(105, 0.7), 0.004);
      s.put(thud(112, 0.5), 0.2, -3, 0.15);
      // The first note lasts 0.18 s and so stops just as the second begins at 0.46. If either
      // start moves, this length has to change with it.
      notes(s, horn, [[0.28, 62, 0.5]], 7, 0.18);
      notes(s, horn, [[0.46, 69, 0.55]], 7, 0.45);
    },
    { room: 'hall', press: 4 },
  ),
  se_quest_win: effect(
    -8,
    (s) => {
      // Ends at 0.14 s and leaves a gap of 20 ms before the long note, which harp and drum join at
      // 0.16.
      notes(s, horn, [[0.01, 69, 0.55]], 2, 0.13);
      notes(s, horn, [[0.16, 74, 0.6]], 2, 0.6);
      notes(s, harp, [
        [0.16, 62, 0.6],
        [0.2, 66, 0.6],
        [0.24, 69, 0.6],
        [0.28, 78, 0.6],
      ]);
      notes(s, frameDrum, [[0.16, 38, 0.6]], 4);
    },
    { room: 'hall' },
  ),
  se_quest_fail: effect(
    -9,
    (s) => {
      notes(s, lute, [
        [0.004, 62, 0.6],
        [0.16, 60, 0.55],
        [0.34, 53, 0.6],
      ]);
      s.put(thud(92, 0.7), 0.34, -2);
    },
    { room: 'hall' },
  ),

  se_gallery_place: effect(
    -11,
    (s) => {
      s.put(wood(280, 0.8, 80), 0.003);
      // The size 0.9 lowers the ringing modes, 2210 Hz to about 1989, but not the noise, which
      // still climbs from 3200 to 7000.
      s.put(blade(s.rng, 0.4, 0.9), 0.06, 5);
      notes(s, celesta, [
        [0.3, 74, 0.5],
        [0.33, 81, 0.5],
      ]);
    },
    { room: 'hall', press: 5 },
  ),
  /** A rolled order with the state's seal lands on the board. */
  se_war_order_arrive: effect(
    -10,
    (s) => {
      s.put(sweep(s.rng, 0.2, 800, 2600), 0, -4);
      // The paper noise is 0.2 s long, so thud and knock land exactly where it ends.
      s.put(thud(96), 0.2);
      s.put(wood(240, 0.9, 80), 0.2, -3);
      notes(
        s,
        frameDrum,
        [
          [0.45, 45, 0.5],
          [0.57, 45, 0.4],
          [0.66, 38, 0.8],
        ],
        5,
      );
      // The horn enters with the third and loudest drum beat; keep both at 0.66.
      notes(s, horn, [[0.66, 57, 0.5]], 5, 0.5);
    },
    { room: 'hall', press: 7 },
  ),
  se_faction_power_up: effect(
    -9,
    (s) => {
      notes(s, frameDrum, [[0.003, 38, 0.7]], -1);
      notes(s, horn, [[0.01, 57, 0.5]], 5, 0.16);
      // The two notes can share a call because they start together and last equally long, 0.42 s.
      // The pickup above stops at 0.17, just before them.
      notes(
        s,
        horn,
        [
          [0.19, 62, 0.6],
          [0.19, 69, 0.5],
        ],
        5,
        0.42,
      );
      notes(s, handbell, [[0.2, 74, 0.4]], -8);
    },
    { room: 'hall' },
  ),
};
