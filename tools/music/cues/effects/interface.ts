/*
 * Mixes the short sounds of the interface: knocks and ticks for presses, moving noise for panels
 * and pages, and a few notes for toasts and the skill unlock. Presses, panels and the price sound
 * take DRY as their room level; the others set a real one and so sound in a room.
 */
import { air } from '../../kit/foley.ts';
import { harp, lute } from '../../kit/instruments/plucked.ts';
import { celesta, glass } from '../../kit/instruments/struck.ts';
import { tick } from '../../kit/modal.ts';
import type { Composer } from '../index.ts';
import { effect, notes, steel, sweep, thud, wood } from './materials.ts';

/**
 * Goes to effect as the wet level, the value it takes for no room at all.
 */
const DRY = -99;
/** The bench under the player's hand: wood, short, and without a room. */
export const interfaceSounds: Record<string, Composer> = {
  se_ui_click: effect(DRY, (s) => {
    s.put(wood(780, 0.8), 0.001);
    s.put(tick(s.rng, 1900, 0.8, 1.5, 0.2), 0);
  }),
  se_ui_click_primary: effect(DRY, (s) => {
    // In wood, loudness also sets colour: overtones grow with its square. From 0.6 to 0.95 the
    // base goes from 0.36 to 0.57, but the next mode from 0.13 to 0.32.
    s.put(wood(620, 0.95, 60), 0.001);
    s.put(wood(930, 0.6, 50), 0.032, -4);
    s.put(tick(s.rng, 1700, 0.8, 1.8, 0.25), 0);
  }),
  se_ui_back: effect(DRY, (s) => {
    s.put(wood(540, 0.7), 0.001);
    s.put(tick(s.rng, 1200, 0.8, 2, 0.16), 0);
  }),
  se_ui_disabled: effect(DRY, (s) => {
    // Two dull knocks, the second a little lower, and no tick on top.
    s.put(wood(235, 0.8, 55), 0.001);
    s.put(wood(220, 0.5, 45), 0.055, -3);
  }),
  /** Heard all the time: a fingertip, hardly a tone. */
  se_ui_hover: effect(DRY, (s) => {
    // The clamp holds the sine at its end; without it the level would rise again past 0.06 s.
    s.put(
      air(
        s.rng,
        0.06,
        (t) => Math.sin(Math.min(1, t / 0.06) * Math.PI) ** 2,
        () => 650,
        0.7,
        0,
      ),
      0.002,
      -13,
    );
    s.put(wood(523, 0.5, 60), 0.012);
  }),
  se_ui_tab: effect(DRY, (s) => {
    s.put(wood(1040, 0.6, 30), 0.001);
    s.put(tick(s.rng, 2600, 0.8, 1.2, 0.22), 0.012, -3);
  }),
  se_ui_overlay_open: effect(
    DRY,
    (s) => {
      s.put(sweep(s.rng, 0.2, 700, 2600, 0.4), 0, -4);
      s.put(wood(430, 0.8, 70), 0.12);
      s.put(wood(650, 0.6, 60), 0.17, -3);
    },
    { press: 4 },
  ),
  se_ui_overlay_close: effect(
    DRY,
    (s) => {
      // Opening moves the noise upwards, closing moves it down, and the knock lands before the
      // noise is over.
      s.put(sweep(s.rng, 0.17, 2300, 700, 0.4), 0, -5);
      s.put(wood(400, 0.8, 70), 0.13);
    },
    { press: 4 },
  ),
  se_price_tune: effect(DRY, (s) => {
    s.put(wood(1180, 0.6, 30), 0.001);
    s.put(wood(1320, 0.55, 30), 0.05, -2);
    s.put(tick(s.rng, 3000, 0.8, 1, 0.2), 0.05, -4);
  }),

  se_toast_info: effect(-16, (s) => {
    notes(s, harp, [[0.004, 69, 0.5]]);
    s.put(wood(880, 0.4, 40), 0.004, -10);
  }),
  /** It often answers a press: the notes wait until the click is over. */
  se_toast_good: effect(
    -12,
    (s) => {
      // A plain click has died away by about 46 ms, so 55 ms clears it.
      notes(s, harp, [
        [0.055, 69, 0.6],
        [0.15, 74, 0.7],
      ]);
      // Doubles the harp an octave higher at the same times; shift both lists together.
      notes(
        s,
        celesta,
        [
          [0.055, 81, 0.5],
          [0.15, 86, 0.6],
        ],
        -5,
      );
    },
    { room: 'hall' },
  ),
  se_toast_bad: effect(-14, (s) => {
    notes(s, lute, [
      [0.004, 57, 0.55],
      [0.13, 53, 0.5],
    ]);
    s.put(wood(240, 0.6, 70), 0.13, -14);
  }),
  se_toast_magic: effect(
    -8,
    (s) => {
      notes(s, glass, [
        [0.004, 74, 0.5],
        [0.09, 81, 0.55],
        [0.18, 86, 0.5],
      ]);
      notes(s, harp, [[0.004, 62, 0.5]], -4);
    },
    { room: 'hall' },
  ),
  se_skill_unlock: effect(
    -8,
    (s) => {
      s.put(steel(s.rng, 0.9), 0.002, -3);
      // The sixth step of this run would fall at 0.45 s, where the celesta takes over.
      notes(
        s,
        harp,
        [62, 69, 74, 78, 81].map((m, i) => [0.1 + i * 0.07, m, 0.5 + i * 0.05]),
        -1,
      );
      notes(s, celesta, [[0.45, 86, 0.6]], -3);
    },
    { room: 'hall', press: 5 },
  ),

  se_ledger_open: effect(
    -18,
    (s) => {
      s.put(sweep(s.rng, 0.22, 500, 1900, 0.5), 0, -2);
      s.put(thud(150, 0.7), 0.2);
      s.put(sweep(s.rng, 0.26, 1200, 4200), 0.3, -5, 0.15);
    },
    { press: 6 },
  ),
  se_story_page: effect(-20, (s) => {
    // The page passes from left to right: the second sweep starts 50 ms before the first ends.
    s.put(sweep(s.rng, 0.24, 900, 3800), 0, 0, -0.2);
    s.put(sweep(s.rng, 0.24, 3000, 1300), 0.19, -5, 0.2);
    s.put(tick(s.rng, 330, 0.9, 7, 0.3), 0.4, -9, 0.2);
  }),
};
