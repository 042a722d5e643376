import { highpass, shelf } from '../../kit/dsp.ts';
import type { Instrument } from '../../kit/instruments/base.ts';
import { choirOo, drone, fiddle, lowStrings, strings, viol } from '../../kit/instruments/ensemble.ts';
import { lowFlute, panpipe, whistle } from '../../kit/instruments/flute.ts';
import { marimba, shaker, tambourine, tines } from '../../kit/instruments/percussion.ts';
import { bassLute, cittern, dulcimer, harp, harpsichord, lute } from '../../kit/instruments/plucked.ts';
import { bell, celesta, frameDrum, glass, hammer, handbell, warDrum } from '../../kit/instruments/struck.ts';
import { duduk, horn, lowBrass, organ } from '../../kit/instruments/winds.ts';
import type { Score, Track } from '../../kit/piece.ts';
import { grid, line } from '../../kit/score.ts';
import type { Composer } from '../index.ts';

/**
 * A person is one instrument and one short figure, known within two bars: figure, answer, figure changed, rest.
 * Only 1 3 4 5 7 of D minor and no chords that change: it lies over any track at any offset.
 */
interface Person {
  on: Instrument;
  tonic: number;
  figure: string;
  room?: Score['room'];
  /** 0 a machine, 1 an ordinary player, 3 a dreamer */
  human?: number;
  /** brings instruments back to the middle that lean to one side in this register */
  pan?: number;
  eq?: Track['eq'];
  also?: Track[];
}
const minor = (text: string, tonic: number) => line(text, { mode: 'minor', tonic });
const taps = (text: string, keys: Record<string, [number, number]>) => grid(text, 0.5, keys);

const softer = [shelf('high', 2000, -4)];

const PEOPLE: Record<string, Person> = {
  /** The avenger in black armour: one cold clause, and a weight set down after it. */
  galeon: {
    on: viol,
    tonic: 50,
    figure: 'f 5:1.5 1:2.5 | -:4 | 5:1.5 4:.5 1:2 | -:4 | f 5:1.5 1:2.5 | mf 7,:3 - | 1:3 - | -:4',
    also: [
      {
        on: warDrum,
        notes: taps('...D....|........|....D...|........|...D....|........|D.......|........', {
          D: [38, 0.4],
        }),
        gain: -6,
        send: -8,
      },
    ],
  },
  /** The saint: small bells that kneel: up a fourth, and down by the way they came. */
  lumiel: {
    on: handbell,
    tonic: 74,
    pan: -0.25,
    room: 'church',
    human: 1.5,
    figure:
      'mp 5:1.5 8:1.5 7 | 5:3 - | p 4:1.5 5:1.5 4 | 1:3 - | mp 5:1.5 8:1.5 7 | 8:2 p 5:2 | 4 5 1:2 | -:4',
  },
  /** The collector bows twice before he speaks, with lace on every note. */
  valdo: {
    on: harpsichord,
    tonic: 62,
    eq: softer,
    figure:
      'mf ^5 5:.5 4:.5 ^3 1 | ^4:1.5 3:.5 1:2 | ^5 5:.5 7:.5 ^8 5 | ^4:3 - | ^8 8:.5 7:.5 ^5 3 | ^4:1.5 3:.5 1:2 | -:2 1 5, | 1:2 -:2',
  },
  /** The woman whom the bell did not announce: low plucked steps between two lamps. */
  selena: {
    on: bassLute,
    tonic: 50,
    eq: [shelf('high', 900, 5)],
    human: 0.7,
    figure:
      'mf 1 -:.5 5:.5 - 4:.5 3:.5 | 1 -:3 | 1 -:.5 7:.5 - 5:.5 4:.5 | 5 -:3 | 1 -:.5 5:.5 - 4:.5 3:.5 | 1 - 7,:.5 1:.5 - | -:4 | -:4',
    also: [
      {
        on: frameDrum,
        notes: taps('..b...b.|..b...b.|..b...b.|..b...b.|..b...b.|..b...b.|........|........', {
          b: [50, 0.4],
        }),
        gain: -6,
        pan: 0.3,
        send: -8,
      },
    ],
  },
  /** The dragoon reports: three times the same call, and the number at the end. */
  kaiser: {
    on: horn,
    tonic: 62,
    room: 'hall',
    figure:
      'mf 1:.5 1:.5 5:3 | -:4 | 1:.5 1:.5 5:1.5 7:1.5 | 5:2 -:2 | f 1:.5 1:.5 5 8:2 | mf 7 5:3 | -:4 | -:4',
  },
  /** The princess without her crown: she opens the door herself and asks for less than her due. */
  adelaide: {
    on: strings,
    tonic: 62,
    room: 'hall',
    figure: 'mp 1:1.5~ 5:1.5~ 4 | 5:3 - | 8:1.5~ 7:1.5~ 5 | 4:3 - | 3:1.5~ 5:1.5~ 4 | 1:3 - | -:4 | -:4',
  },
  /** The guild master: two breaths beyond the anvil. Most of him is silence. */
  jin: {
    on: panpipe,
    tonic: 62,
    room: 'hall',
    figure: 'mp 5:.5 4:1.5 -:2 | -:4 | -:4 | 5:.5 1:2 -:1.5 | -:4 | -:4 | mp 5:.5 4:1.5 -:2 | -:4',
  },
  /** The old smith: low strings, a limp, and a blow on the table at the end of the joke. */
  dwarkin: {
    on: lute,
    tonic: 50,
    room: 'workshop',
    figure:
      'mf 1:.75 1:.25 5:.5 4:1 3:.5 1:1 | 7,:.75 1:.25 1:2 - | 1:.75 1:.25 5:.5 7:1 5:.5 4:1 | 5:2 -:2 | f 8:.75 7:.25 5:.5 4:1 3:.5 1:1 | mf 7,:.75 1:.25 1:2 - | -:2 mp 1:.5 3:.5 4:1 | 1:2 -:2',
    also: [
      {
        on: bassLute,
        notes: minor('mf 1:2 -:2 | -:4 | 1:2 -:2 | 5,:2 -:2 | 1:2 -:2 | -:4 | -:4 | 1:2 -:2', 38),
        level: -5,
        send: -12,
      },
      { on: hammer, notes: [6, 22].map((t) => ({ t, d: 1, m: 57, v: 0.3 })), gain: -10, pan: 0.3, send: -5 },
    ],
  },
  /** The sage states his hypothesis on small pipes; the doubt follows, a step lower. */
  felis: {
    on: organ,
    tonic: 62,
    room: 'hall',
    figure:
      'mp 1~ 3~ 4~ 5 | 7:1.5~ 5:1.5 - | 5,~ 7,~ 1~ 3 | 4:2 -:2 | 1~ 3~ 4~ 5 | 8:1.5~ 7:1.5 - | - 5~ 4:2 | -:4',
  },
  /** The mercenary king shouts across the camp, then says the other half to himself. */
  vargas: {
    on: lowBrass,
    tonic: 50,
    room: 'workshop',
    figure:
      'f 5:.5 5:.5 8:2 - | f 7:.5 5:.5 4:1 1:2 | -:4 | -:4 | f 5:.5 5:.5 8:2 - | f 8:.5 7:.5 5:3 | -:4 | -:4',
    also: [
      {
        on: lute,
        notes: minor('-:4 | -:4 | p 1:.5 3:.5 4:1 3:2 | 1:3 - | -:4 | -:4 | p 1:.5 3:.5 4:1 5:2 | -:4', 62),
        level: -5,
        pan: 0.2,
        send: -7,
      },
    ],
  },
  /** The thief chief flips a coin: it spins, it lands beside the beat, it is gone. */
  rico: {
    on: tines,
    tonic: 62,
    room: 'workshop',
    figure:
      'mf 5:.5 8:.5 - 7:.5 5:.5 - | 4:.5 5:.5 -:.5 1:1.5 - | 5:.5 8:.5 - 7:.5 8:.5 - | -:4 | 5:.5 8:.5 - 7:.5 5:.5 - | 4:.5 3:.5 -:.5 1:1.5 - | -:2.5 5:.25 5:.25 8 | -:4',
  },
  /** The mountain: it takes a bar for every step, and it does not turn round. */
  owen: {
    on: lowStrings,
    tonic: 38,
    room: 'church',
    figure: 'mf 1:4~ | 4:4 | 4:4~ | 1:3 - | mf 1:4~ | 4:4 | 1:3 - | -:4',
    also: [
      {
        on: lowStrings,
        notes: minor('mp 8:4~ | 8:4 | 8:4~ | 1:3 - | 8:4~ | 8:4 | 1:3 - | -:4', 50),
        level: -5,
        pan: 0.2,
        send: -5,
      },
    ],
  },
  /** The bard hears a beat in everything and cannot help rolling it into a song. */
  noct: {
    on: harp,
    tonic: 50,
    room: 'hall',
    human: 1.3,
    figure:
      "mf 1:.5 5:.5 8:.5 3':.5 5':2 | 4':.5 3':.5 8:3 | 1:.5 5:.5 8:.5 3':.5 7':2 | 5':3 - | 1:.5 4:.5 8:.5 4':.5 5':2 | 4':.5 3':.5 8:3 | 5 1:3 | -:4",
  },
  /** The countess of the march: a bell over snow, once for each village. */
  morgana: {
    on: bell,
    tonic: 62,
    room: 'church',
    human: 0.5,
    figure: 'mf 5:4 | 3:4 | 1:4 | -:4 | 5:4 | 4:4 | 1:4 | -:4',
    also: [
      {
        on: drone,
        notes: [
          { t: 2, d: 10, m: 50, v: 0.25 },
          { t: 18, d: 10, m: 50, v: 0.25 },
        ],
        level: -10,
        send: -5,
      },
    ],
  },
  /** The pilgrim begins in the middle of a thought; the stars put in the rests. */
  sera: {
    on: celesta,
    tonic: 74,
    pan: -0.2,
    room: 'church',
    human: 2,
    figure:
      '- mp 7:.75 5:1.25 8 | -:1.5 4:2.5 | -:.5 5:.75 7:.75 8:2 | -:4 | - 7:.75 5:1.25 8 | -:1.5 3:.5 4:2 | -:2 5:2 | -:4',
  },
  /** Five cuts on an arm, and then the next. */
  gufa: {
    on: fiddle,
    tonic: 38 + 12,
    figure:
      'ff 1:.5 1:.5 1:.5 1:.5 3:2 | -:4 | 1:.5 1:.5 1:.5 1:.5 4:2 | -:4 | 1:.5 1:.5 1:.5 1:.5 3 1 | mf 7,:3 - | -:4 | -:4',
    also: [
      {
        on: warDrum,
        notes: taps('DDDDX...|........|DDDDX...|........|DDDDX.X.|........|........|........', {
          D: [45, 0.35],
          X: [38, 0.6],
        }),
        gain: -3,
        send: -7,
      },
    ],
  },
  /** The caravan: one camel is lame, the load is worth it. */
  hadis: {
    on: dulcimer,
    tonic: 62,
    room: 'workshop',
    figure:
      'mf 1:1.5 5,:.5 1 3 | 4:1.5 3:.5 1:2 | 1:1.5 5,:.5 1 3 | 5:3 - | 7:1.5 5:.5 4 3 | 4:1.5 3:.5 1:2 | 5, 7, 1:2 | -:4',
    also: [
      {
        on: shaker,
        notes: taps('x..x..x.|x..x..x.|x..x..x.|x..x..x.|x..x..x.|x..x..x.|x..x....|........', {
          x: [60, 0.25],
        }),
        gain: -13,
        pan: -0.3,
        send: -10,
      },
    ],
  },
  /** The young shield: he starts, corrects himself, starts again, and means it. */
  tim: {
    on: whistle,
    tonic: 62,
    room: 'workshop',
    figure:
      'mp 5 8:.5 -:2.5 | mp 5 8:.5 7:.5 8:2 | -:4 | mf 5 8 7:.5 5:1.5 | 4:3 - | mp 5 8:.5 -:2.5 | 5 7 8:2 | -:4',
  },
  /** The dragon's priestess: one shore asks, the other may refuse. */
  lindwurm: {
    on: duduk,
    tonic: 62,
    room: 'hall',
    figure: 'mp 5:2~ 7~ 5 | 4:3 - | -:4 | -:4 | 5:2~ 8~ 7 | 5:3 - | -:4 | -:4',
    also: [
      {
        on: lowFlute,
        notes: minor('-:4 | -:4 | mp 1:2~ 3~ 1 | 5,:3 - | -:4 | -:4 | 1:2~ 3~ 4 | 5:3 -', 62),
        level: 0,
        pan: 0.3,
        send: -3,
      },
    ],
  },
  /** Nobody came here. Low voices behind a door, and a cadence that is withdrawn. */
  cardinal: {
    on: choirOo,
    tonic: 62,
    room: 'church',
    figure: 'mf 1:2~ 3:2~ | 4:3 - | 4:2~ 3:2~ | 1:3 - | 1:2~ 3:2~ | 5:3 - | -:4 | -:4',
    also: [
      {
        on: organ,
        notes: minor('mp 1:4~ | 1:3 - | 1:4~ | 1:3 - | 1:4~ | 1:3 - | -:4 | -:4', 50),
        level: -6,
        send: -6,
        eq: [shelf('high', 2000, -5)],
      },
    ],
  },
  /** The beginner counts her coins in questions. */
  nina: {
    on: marimba,
    tonic: 74,
    pan: -0.3,
    room: 'workshop',
    figure:
      'mf 1:.5 3:.5 5 -:.5 5:.5 8 | -:4 | 1:.5 3:.5 5 -:.5 5:.5 7 | -:2 7:.5 8:1.5 | 1:.5 3:.5 4 -:.5 4:.5 5 | -:4 | 5:.5 5:.5 5:.5 5:.5 8:2 | -:4',
  },
  /** The apprentice stumbles into the sentence, is fluent as soon as it is magic, and says sorry. */
  mia: {
    on: glass,
    tonic: 74,
    pan: -0.35,
    room: 'hall',
    human: 1.5,
    figure: 'p 5 -:3 | 5 - 4:2 | mp 5:.5 7:.5 8:.5 7:.5 5:.5 4:.5 5 | 8:3 - | -:4 | p 4 1:3 | -:4 | -:4',
  },
  /** The pedlar's patter, with the pack jingling behind her. */
  filo: {
    on: cittern,
    tonic: 62,
    eq: softer,
    room: 'workshop',
    figure:
      'mf 5:.5 5:.5 7:.5 5:.5 4:.5 3:.5 4 | 5:.5 5:.5 7:.5 5:.5 8:2 | 5:.5 5:.5 7:.5 5:.5 4:.5 3:.5 1 | -:4 | 8:.5 8:.5 7:.5 5:.5 4:.5 3:.5 4 | 5:.5 4:.5 3:.5 4:.5 1:2 | -:4 | -:4',
    also: [
      {
        on: tambourine,
        notes: taps('x.x.x.x.|x.x.x...|x.x.x.x.|........|x.x.x.x.|x.x.x...|........|........', {
          x: [62, 0.22],
        }),
        gain: -12,
        pan: 0.35,
        send: -9,
      },
    ],
  },
  /** The heir: the smith's own motto, in hands that do not know it by heart yet. */
  yuri: {
    on: lowFlute,
    tonic: 62,
    room: 'hall',
    figure: 'mp 5:2~ 1~ 3 | 4:3 - | 5:2~ 1~ 3 | 5:3 - | mf 7:2~ 5~ 4 | 5:2~ 3:2 | mp 1:3 - | -:4',
  },
};

const motif = ({
  on,
  tonic,
  figure,
  room = 'hall',
  human = 1,
  pan = 0,
  eq = [],
  also = [],
}: Person): Score => ({
  room,
  sway: 6,
  drive: 5,
  tracks: [
    { on, notes: minor(figure, tonic), level: 0, pan, send: -5, human, eq: [highpass(70), ...eq] },
    ...also,
  ],
});
export const motifs: Record<string, Composer> = Object.fromEntries(
  Object.entries(PEOPLE).map(([name, person]) => [`motif_${name}`, () => motif(person)]),
);
