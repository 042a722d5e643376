import { bass, pad, pick, voiceLead } from '../../kit/harmony.ts';
import { line, type Note, span } from '../../kit/score.ts';
import { A, B, HARMONY, harmony, tune } from '../theme.ts';

/** Twelve cues share these 24 bars: the theme's two halves, and eight bars of hands at work. */
const WORK = 'Dm | G/D | Dm | G/D | F | C/E | G/B | Am';
export const ROW = harmony(HARMONY.dorian.a, HARMONY.dorian.b, WORK);

/** The flute tells the theme, then only looks up from the work now and then. */
export const FLUTE: Note[] = [
  ...tune(A, 'dorian'),
  ...line(
    `-:4 | - mp 5~ 1~ 2 | 3:3 - | -:4 |
     -:4 | - mp 8~ 7~ 5 | 4:2~ 1:1 - | -:4`,
    { at: 64 },
  ),
];
/** The second half lies low, on the viol: it is heard for hours and must not call. */
export const VIOL: Note[] = tune(B, 'dorian', 8, -1);

export const VOICES = voiceLead(ROW, { voices: 3, low: 53, high: 70, under: FLUTE, beside: VIOL });
export const HELD = pad(ROW, VOICES, 0.45);
export const BASS = bass(
  ROW,
  38,
  [
    [0, 1.8],
    [2.5, 1.2],
  ],
  0.5,
);
/** The lute changes its hand with every eight bars, as a player would. */
export const LUTE: Note[] = ['b1023120', 'b.213.21', 'b2102b12'].flatMap((hand, i) =>
  span(pick(ROW, VOICES, hand, 0.5, 0.5), i * 32, i * 32 + 32),
);
