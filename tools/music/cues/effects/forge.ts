/*
 * Mixes the sounds of forging, combining ore and appraisal, as tables from a sound name to a
 * Composer. Apart from the rune hum, which returns a score of tracks, an entry wraps a build
 * function in effect. When its Composer is called, the function lays buffers on a stage with put:
 * samples, start in seconds, gain in dB, place between left and right. Layers of one sound share
 * s.rng, so adding or reordering a layer that draws from it changes the noise of later ones.
 * Pitched layers go through notes, which seeds its own generator from instrument, time and pitch.
 */
import { highpass, hz, SR, shelf } from '../../kit/dsp.ts';
import { air, crackle } from '../../kit/foley.ts';
import { choirOo, drone } from '../../kit/instruments/ensemble.ts';
import { harp } from '../../kit/instruments/plucked.ts';
import { celesta, glass, iron, warDrum } from '../../kit/instruments/struck.ts';
import { tick } from '../../kit/modal.ts';
import { line } from '../../kit/score.ts';
import type { Composer } from '../index.ts';
import { blade, effect, embers, notes, steel, stone, thud, wood } from './materials.ts';

/** Steam: a hiss on each side, so that it stands in the room. */
const steam = (seconds: number) => (t: number) =>
  Math.min(1, t / 0.02) * (0.75 * Math.exp((-7 * t) / seconds) + 0.4 * Math.exp((-2.6 * t) / seconds));

export const forgeSounds: Record<string, Composer> = {
  /** The arm's whole weight goes through the iron into the stump; then the hammer hops once on the bare face. */
  se_forge_hammer: effect(
    -13,
    (s) => {
      s.put(iron(hz(62), 0.75, s.rng, 0.6), 0.004, -2);
      s.put(thud(88, 1), 0.003, 2);
      s.put(thud(148, 1), 0.005, 1);
      // The gain given to notes is not the final one: it adds 8 dB, so -3 reaches the stage as +5.
      notes(s, warDrum, [[0.002, 45, 0.8]], -3);
      s.put(wood(290, 0.9, 110), 0.005, 1);
      // The hop is the same iron pitch at 0.235 s, struck at 0.3 instead of 0.75 and laid 13 dB
      // lower.
      s.put(iron(hz(62), 0.3, s.rng, 0.2), 0.235, -15, 0.1);
      // The rate falls so fast that about 160 * 0.07 = 11 sparks are expected in all, nearly all
      // of them in the first 0.2 s.
      const sparks = crackle(
        s.rng,
        0.3,
        (t) => 160 * Math.exp(-t / 0.07),
        () => tick(s.rng, s.rng.range(4000, 8500), 2, 0.7, 0.1),
      );
      s.put(sparks, 0.01, -8, 0.1);
    },
    { press: 20 },
  ),
  se_forge_quench: effect(-14, (s) => {
    // The decay scales with the length given: the envelope peaks near 1.1 and is down to about
    // 0.03 at the end, be it 2.4 s here or 0.6 s in the cancel sound.
    const hiss = steam(2.4);
    // Left and right draw their noise in separate calls. One buffer used for both sides would
    // merge into a single hiss near the middle. This side falls from 3000 Hz towards 1100, the
    // other from 1800 towards 700.
    s.put(
      air(s.rng, 2.4, hiss, (t) => 1100 + 1900 * Math.exp(-t / 0.5), 0.7),
      0.05,
      -7,
      -0.25,
    );
    s.put(
      air(
        s.rng,
        2.4,
        (t) => hiss(t) * 0.8,
        (t) => 700 + 1100 * Math.exp(-t / 0.4),
        0.8,
      ),
      0.05,
      -6,
      0.25,
    );
    s.put(thud(105, 0.6), 0.04, -7);
    // Bubbles: each a short tone that rises as it reaches the surface.
    const bubbles = crackle(
      s.rng,
      2.1,
      (t) => 22 + 120 * Math.exp(-t / 0.5),
      (t) => {
        // Later bubbles start higher: at t = 2 s the drawn pitch is multiplied by 1.3.
        const f = s.rng.range(260, 900) * (1 + t * 0.15);
        const n = Math.round(0.045 * SR);
        let phase = 0;
        return Float32Array.from({ length: n }, (_, i) => {
          // The phase is summed sample by sample because the pitch moves, from f to 1.7 f: a 400
          // Hz bubble ends near 680. The squared sine below opens and closes at zero, so that no
          // bubble clicks.
          phase += (2 * Math.PI * f * (1 + (0.7 * i) / n)) / SR;
          return 0.22 * Math.sin(phase) * Math.sin((Math.PI * i) / n) ** 2;
        });
      },
    );
    s.put(bubbles, 0.1, -9);
  }),
  /** The bellows breathe twice, and the coals answer. */
  se_forge_stoke: effect(
    -16,
    (s) => {
      // Outside its span the sine can go negative, and a negative number to the power 1.4 is NaN,
      // so the zero branch must stay.
      const breath = (at: number, seconds: number) => (t: number) =>
        t < at || t > at + seconds ? 0 : Math.sin((Math.PI * (t - at)) / seconds) ** 1.4;
      // The breaths run from 0.02 to 0.52 s and from 0.72 to 1.32 s. They do not overlap, so their
      // sum stays within 1 and the noise below tops out at 420 + 700 = 1120 Hz.
      const [first, second] = [breath(0.02, 0.5), breath(0.72, 0.6)];
      s.put(
        air(
          s.rng,
          1.5,
          (t) => first(t) + second(t) * 0.9,
          (t) => 420 + 700 * (first(t) + second(t)),
          0.8,
        ),
        0,
      );
      // A low body follows each breath by 0.08 s; the last one ends at 1.4 s, inside the 1.5 s
      // buffer.
      s.put(
        air(
          s.rng,
          1.5,
          (t) => first(t - 0.08) * 0.5 + second(t - 0.08) * 0.6,
          () => 190,
          0.7,
          0,
        ),
        0,
        2,
      );
      s.put(wood(170, 0.8, 80), 0.01, -6);
      // The coals lag by 0.1 s and crackle most, at 190 a second, around 0.37 and 1.12 s.
      s.put(
        embers(s.rng, 1.5, (t) => 20 + 170 * (first(t - 0.1) + second(t - 0.1))),
        0,
        1,
        0.15,
      );
    },
    { press: 4 },
  ),
  /** Out of the fire: one clear blow and the steel's first long tone. */
  se_forge_complete: effect(
    -9,
    (s) => {
      s.put(iron(hz(62), 0.7, s.rng, 0.2), 0.003, -4);
      s.put(thud(98, 0.7), 0.003, -6);
      notes(
        s,
        harp,
        [
          [0.05, 50, 0.5],
          [0.12, 62, 0.6],
          [0.19, 69, 0.6],
          [0.26, 74, 0.6],
        ],
        0,
      );
      notes(s, glass, [[0.3, 86, 0.45]], -5);
    },
    { room: 'hall', press: 8 },
  ),
  /** Tongs put down, and the fire sinks. */
  se_forge_cancel: effect(
    -16,
    (s) => {
      s.put(steel(s.rng, 0.6), 0.003);
      s.put(thud(120, 0.6), 0.02, -2);
      s.put(steel(s.rng, 0.75), 0.13, -6);
      s.put(
        air(s.rng, 0.6, steam(0.6), (t) => 1500 * Math.exp(-t / 0.4) + 400, 0.8),
        0.15,
        -2,
      );
    },
    { press: 9 },
  ),
  /** Stone, beam, beam, and a tap to see whether it holds. */
  se_forge_upgrade: effect(
    -12,
    (s) => {
      s.put(thud(88), 0.004);
      // The size is a factor on frequency, so a smaller number sounds bigger: 0.7 puts the lowest
      // mode at about 434 Hz instead of 620.
      s.put(stone(s.rng, 0.7), 0.006, -2);
      // Thud and knock share time and place, so that they are heard as one beam. Move them
      // together; the second beam does the same on the other side.
      s.put(thud(112, 0.7), 0.32, -2, -0.2);
      s.put(wood(260, 0.9, 90), 0.32, -3, -0.2);
      s.put(thud(132, 0.7), 0.6, -2, 0.2);
      s.put(wood(310, 0.9, 90), 0.6, -3, 0.2);
      s.put(iron(hz(62), 0.5, s.rng, 0.3), 0.92, -7);
      notes(
        s,
        harp,
        [
          [0.95, 62, 0.55],
          [0.98, 69, 0.5],
          [1.01, 74, 0.5],
        ],
        -2,
      );
    },
    { press: 9 },
  ),
  /** The stone gives all its heat at once. */
  se_magic_stone_use: effect(
    -8,
    (s) => {
      s.put(stone(s.rng, 1.3), 0.002, -4);
      // Swells as a square until 0.3 s, then closes in a straight line to reach zero at 0.4 s,
      // where the buffer ends. Laid at 0.02, its peak falls within 20 ms of the last glass note
      // and the harp.
      s.put(
        air(
          s.rng,
          0.4,
          (t) => (t / 0.3) ** 2 * (t < 0.3 ? 1 : Math.max(0, 1 - (t - 0.3) / 0.1)),
          (t) => 900 + 5000 * (t / 0.4),
          2,
        ),
        0.02,
        -14,
      );
      notes(s, glass, [
        [0.06, 74, 0.5],
        [0.14, 81, 0.5],
        [0.3, 86, 0.6],
      ]);
      notes(s, harp, [[0.3, 62, 0.6]], -2);
    },
    { room: 'hall', press: 4 },
  ),
};

/** Ore on the bench: each piece adds a note, and pieces that belong together make a fifth. */
export const combinationSounds: Record<string, Composer> = {
  se_combo_add: effect(
    -15,
    (s) => {
      s.put(stone(s.rng, 1), 0.002, -5);
      notes(s, harp, [[0.02, 69, 0.5]], 3);
    },
    { press: 5 },
  ),
  se_combo_remove: effect(
    -15,
    (s) => {
      // The counterpart of adding: a lower stone, and a note seven semitones down, 62 instead of
      // 69.
      s.put(stone(s.rng, 0.75), 0.002, -5);
      notes(s, harp, [[0.02, 62, 0.4]], 2);
    },
    { press: 5 },
  ),
  se_combo_match: effect(
    -10,
    (s) => {
      s.put(stone(s.rng, 1), 0.002, -3);
      s.put(stone(s.rng, 1.25), 0.07, -4);
      // Here 62 and 69 are the fifth, and 74 closes the octave. The variation below has 67 and 76
      // instead, a fourth and a ninth above 62.
      notes(s, harp, [
        [0.09, 62, 0.6],
        [0.11, 69, 0.6],
        [0.2, 74, 0.6],
      ]);
      notes(s, celesta, [[0.2, 86, 0.5]], -5);
    },
    { room: 'hall', press: 6 },
  ),
  /** It fits, but not as it was written. */
  se_combo_variation: effect(
    -10,
    (s) => {
      s.put(stone(s.rng, 1), 0.002, -3);
      s.put(stone(s.rng, 0.85), 0.08, -4);
      notes(s, harp, [
        [0.09, 62, 0.6],
        [0.12, 67, 0.6],
        [0.24, 76, 0.55],
      ]);
      notes(s, glass, [[0.24, 81, 0.4]], -6);
    },
    { room: 'hall', press: 6 },
  ),
};

/** Runes hum in the void behind the blade: a loop without a beat, as quiet as one's own ears. */
const runeHum: Composer = () => ({
  room: 'church',
  sway: 0,
  trim: -14,
  tracks: [
    {
      on: drone,
      notes: [
        { t: 0, d: 16, m: 50, v: 0.35 },
        { t: 0, d: 16, m: 57, v: 0.3 },
      ],
      level: 0,
      send: -5,
    },
    {
      on: choirOo,
      notes: [
        { t: 0, d: 8, m: 69, v: 0.3 },
        { t: 8, d: 8, m: 67, v: 0.3 },
      ],
      level: -4,
      send: -2,
      eq: [highpass(200)],
    },
    {
      on: glass,
      notes: line('- p 5:3 | -:2 8:2 | - 4:3 | -:4', { mode: 'minor', tonic: 74 }),
      level: -6,
      pan: -0.25,
      send: -2,
      eq: [shelf('high', 3000, -4)],
    },
  ],
});

export const appraisalSounds: Record<string, Composer> = {
  /** Rises for 0.56 s: then the veil lifts. */
  se_appraise_charge: effect(
    -12,
    (s) => {
      // Both layers use this envelope. It reaches 1 at 0.56 s and 0 at 0.61 s, where the tone's
      // buffer ends; if one of these times moves, the others must follow.
      const rise = (t: number) => (t < 0.56 ? (t / 0.56) ** 1.8 : Math.max(0, 1 - (t - 0.56) / 0.05));
      s.put(
        air(s.rng, 0.62, rise, (t) => 500 + 4200 * (t / 0.56) ** 2, 3),
        0,
        -8,
      );
      let phase = 0;
      const tone = Float32Array.from({ length: Math.round(0.61 * SR) }, (_, i) => {
        const t = i / SR;
        // The pitch climbs one octave, from 293.7 Hz (note 62) to 587.4 at 0.56 s. As it moves all
        // the time, the phase is summed rather than computed from t.
        phase += (2 * Math.PI * 293.7 * 2 ** (t / 0.56)) / SR;
        return (Math.sin(phase) + 0.3 * Math.sin(2 * phase) + 0.15 * Math.sin(3 * phase)) * rise(t) * 0.4;
      });
      s.put(tone, 0);
    },
    { room: 'hall' },
  ),
  se_appraise_reveal: effect(
    -7,
    (s) => {
      s.put(
        air(
          s.rng,
          0.5,
          (t) => (t / 0.42) ** 2 * (t < 0.42 ? 1 : Math.max(0, 1 - (t - 0.42) / 0.08)),
          (t) => 1500 + 6500 * (t / 0.5),
          2,
        ),
        0,
        -12,
      );
      // Six notes from 0.05 to 0.36 s, growing from 0.4 to 0.6. The glass enters at 0.43, about
      // where a seventh step would fall and just after the noise has peaked at 0.42.
      notes(
        s,
        harp,
        [62, 66, 69, 74, 78, 81].map((m, i) => [0.05 + i * 0.062, m, 0.4 + i * 0.04]),
        -3,
      );
      notes(s, glass, [
        [0.43, 86, 0.6],
        [0.43, 81, 0.45],
        [0.45, 90, 0.4],
      ]);
    },
    { room: 'hall' },
  ),
  se_appraise_rarity_up: effect(
    -8,
    (s) => {
      s.put(blade(s.rng, 0.5), 0, 5);
      notes(
        s,
        celesta,
        [74, 81, 86, 90].map((m, i) => [0.02 + i * 0.055, m, 0.55 + i * 0.08]),
      );
      notes(s, glass, [[0.2, 93, 0.5]], -4);
    },
    { room: 'hall' },
  ),
  /** The eye opens a little wider: the picture comes into focus. */
  se_eye_levelup: effect(
    -7,
    (s) => {
      // The steps are 0.13 s apart, so a seventh would come at 0.8 s: that is where the harp chord
      // starts. Change the spacing and the chord has to move too.
      notes(
        s,
        glass,
        [62, 69, 74, 76, 78, 81].map((m, i) => [0.02 + i * 0.13, m, 0.35 + i * 0.06]),
      );
      notes(s, harp, [
        [0.8, 62, 0.6],
        [0.83, 69, 0.6],
        [0.86, 78, 0.6],
      ]);
      // Starts at 0.1 s and is brightest in loudness at 0.55 s, under the last glass notes, while
      // its colour keeps rising.
      const shine = air(
        s.rng,
        0.9,
        (t) => Math.sin((Math.PI * t) / 0.9) ** 3,
        (t) => 2500 + 4500 * t,
        4,
      );
      s.put(shine, 0.1, -10);
    },
    { room: 'church' },
  ),
  se_rune_hum: runeHum,
};
