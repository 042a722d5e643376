import type { Point } from '../kit/canvas.ts';
import { drawn, type Letters } from '../kit/drawn.ts';
import { grid, path } from '../kit/path.ts';
import { CLOTHES, PACK, rivet } from './clothes.ts';
import { EYES, type Head, PART, paintNose } from './face.ts';
import { BACK_HAIR, BEARDS, HAIR } from './hair.ts';
import { HATS } from './hats.ts';
import { hairOf, type Person, taper } from './person.ts';
import { burn, CHILD, ELDER, freckles, GIANT, lens, lines, MAN, person, scar, WOMAN } from './recipe.ts';

const tomas: Head = { ...MAN, skin: 'skinRuddy', chinY: 48.6, jaw: 0.8, cheek: 0.4 };
const dwarf: Head = {
  skin: 'skinRuddy',
  far: 15,
  near: 45,
  top: 14,
  eyeY: 29,
  chinX: 28,
  chinY: 48,
  jaw: 1,
  cheek: 0.8,
};
const dwarfFeatures: Person['features'] = {
  eye: EYES.merry,
  iris: 'blue',
  lash: 'brown',
  gap: 6,
  brow: 'white',
  browTone: 2,
  browThick: 3,
  browLen: 8,
  browY: 5,
  nose: 'red',
  noMouth: true,
};
const elf: Head = { ...MAN, far: 18, near: 42.4, chinY: 48.6, jaw: 0.55, cheek: -0.3 };
const vald: Head = { ...GIANT, skin: 'skinFair', chinY: 48, cheek: 1.6, jaw: 0.9 };
const jin: Head = { ...MAN, skin: 'skinPale', jaw: 0.3 };

/** White on a white veil: the leaves and the dark edge make it a flower. */
const LILY = `
.....oo.....
....owwo....
.oo.owwo.oo.
.owwowwowwo.
.oowwwwwwoo.
..oowyywoo..
.oowyyyywoo.
owwwwyywwwwo
owwoowwoowwo
.oo.owwo.ooG
gG...oo..Ggg
.gGg....Ggg.
`;
const LILY_COLOURS: Letters = {
  o: ['silver', 2],
  w: ['white', 5],
  y: ['brass', 4],
  g: ['green', 4],
  G: ['green', 3],
};

/** The people who have a name in the story. One thing on each of them belongs to nobody else. */
export const CAST: Record<string, Person> = {
  // he has seen so many of them come and go
  smith: person({
    head: elf,
    ears: 'elf',
    features: {
      eye: { ...EYES.calm, droop: 1 },
      iris: 'teal',
      lash: 'plum',
      gap: 4,
      brow: 'silver',
      browTone: 0,
      browLen: 7,
      browY: 3,
      nose: 'straight',
      blush: false,
      firmMouth: true,
    },
    back: [
      [BACK_HAIR.short, 'silver'],
      [BACK_HAIR.tail, 'silver'],
    ],
    clothes: [CLOTHES.apron, 'linen'],
    worn: [[HAIR.open, 'silver']],
    onClothes: (c) => {
      burn(c, 25, 60);
      burn(c, 38, 59);
    },
    over: (c) => {
      for (const [x, y, t] of grid('55,20,5 56,21,4 54,20,3 55,21,2 56,20,4')) c.set(x, y, 'brass', t);
    },
  }),
  master: person({
    head: tomas,
    features: {
      eye: EYES.old,
      iris: 'wood',
      lash: 'brown',
      gap: 4,
      brow: 'white',
      browTone: 2,
      browThick: 3,
      browLen: 7,
      browY: 4,
      browSad: 0.4,
      nose: 'bulb',
      blush: false,
      mouthY: 45,
    },
    clothes: [CLOTHES.apron, 'wood'],
    worn: [
      [BEARDS.full, 'white'],
      [HAIR.crown, 'white'],
    ],
    onClothes: (c) => {
      burn(c, 22, 61);
      burn(c, 40, 60);
    },
    marks: (c) =>
      lines(c, tomas, [path('24,22 34,21'), path('25,19 34,18'), path('40,31 42,33'), path('20,35 22,38')]),
  }),
  heir: person({
    head: { ...MAN, chinY: 47, jaw: 0.25 },
    features: {
      eye: EYES.bold,
      iris: 'green',
      lash: 'brown',
      gap: 4,
      brow: 'brown',
      browTone: 2,
      browThick: 2,
      browSad: 0.3,
      nose: 'small',
      blush: false,
    },
    back: [
      [
        (c) => {
          // his grandfather's sword, wrapped in cloth
          c.strand(path('47,60 56,34 60,18'), () => 7, 'linen', 3.6, { part: PART.backHair, round: 1.6 });
          for (const y of [26, 34, 42, 50])
            c.line(
              [
                [50 + (50 - y) * 0.24, y],
                [60 + (40 - y) * 0.24, y + 3],
              ],
              'wood',
              3,
              { clip: (x, yy) => c.partAt(x, yy) === PART.backHair },
            );
          c.ellipse(60.6, 13, 3, 3.2, 'brass', 3.6, { part: PART.backHair, volume: 3, edge: -1 });
        },
        'linen',
      ],
    ],
    clothes: [CLOTHES.cloak, 'wood'],
    worn: [[HAIR.side, 'brown']],
  }),
  galeon: person({
    head: { ...MAN, skin: 'skinPale', chinY: 48.4, jaw: 0.6 },
    features: {
      eye: { ...EYES.narrow, tired: true },
      iris: 'crimson',
      lash: 'ink',
      gap: 4,
      brow: 'black',
      browTone: 2,
      browThick: 3,
      browLen: 7,
      browY: 3,
      nose: 'straight',
      blush: false,
    },
    back: [[BACK_HAIR.short, 'black']],
    clothes: [CLOTHES.plate, 'darksteel'],
    worn: [[HAIR.tousled, 'black']],
    marks: (c) => scar(c, { ...MAN, skin: 'skinPale' }, [36, 34], [40, 43]),
    onClothes: (c) => {
      for (const [x, y] of path('8,58 12,62 52,57 57,62'))
        c.line(
          [
            [x, y],
            [x + 3, y + 2],
          ],
          'steel',
          4,
        );
    },
  }),
  lumiel: person({
    head: WOMAN,
    features: {
      eye: { ...EYES.soft, droop: 2 },
      iris: 'blue',
      lash: 'brown',
      gap: 4,
      brow: 'blond',
      browTone: 2,
      browSad: 1,
      lips: 'blushing',
    },
    back: [[BACK_HAIR.long, 'blond']],
    clothes: [CLOTHES.vestment, 'white'],
    worn: [
      [HAIR.parted, 'blond'],
      [HATS.veil, 'white'],
      [HATS.circlet, 'brass'],
    ],
    over: (c) => {
      drawn(c, 44, 38, LILY, LILY_COLOURS, PART.hat);
    },
  }),
  vald: person({
    head: vald,
    features: {
      eye: EYES.merry,
      iris: 'wood',
      lash: 'brown',
      gap: 5,
      brow: 'brown',
      browTone: 2,
      browThick: 2,
      browLen: 6,
      nose: 'bulb',
      smirk: true,
      mouthY: 43,
    },
    clothes: [CLOTHES.coat, 'plum'],
    worn: [
      [BEARDS.goatee, 'brown'],
      [HAIR.side, 'brown'],
    ],
    over: (c, e) => {
      const isGlad = e !== 'serious' && e !== 'pained';
      (isGlad ? BEARDS.moustache : BEARDS.sagging)(c, vald, 'brown');
      lens(c, 34.4, 27.6, 5);
      c.line(path('39,30 42,37 40,46 36,54'), 'brass', (k) => (Math.floor(k * 24) % 2 ? 5 : 3));
    },
  }),
  serena: person({
    head: { ...WOMAN, skin: 'skinPale' },
    features: {
      eye: { ...EYES.sharp, droop: 1 },
      iris: 'violet',
      lash: 'ink',
      gap: 4,
      brow: 'black',
      browTone: 2,
      browY: 3,
      lips: 'red',
      blush: false,
      smirk: true,
    },
    back: [[BACK_HAIR.short, 'black']],
    clothes: [CLOTHES.gown, 'night'],
    worn: [[HAIR.updo, 'black']],
    marks: (c) => c.set(36, 41, 'skinPale', 0),
    over: (c) => {
      c.line(path('38,9 52,-1'), 'brass', 5, { part: PART.hat });
      c.ellipse(52, 1.6, 2, 2, 'violet', 4, { volume: 2, part: PART.hat });
      c.line(path('46,36 46,40'), 'silver', 5);
      c.ellipse(46.4, 42, 1.5, 1.9, 'violet', 4, { volume: 2 });
    },
  }),
  kaiser: person({
    head: { ...MAN, skin: 'skinTan', far: 17.4, near: 43, top: 12, eyeY: 29, chinY: 48.4, jaw: 0.7 },
    features: {
      eye: EYES.narrow,
      iris: 'brass',
      lash: 'ink',
      gap: 4,
      brow: 'crimson',
      browTone: 2,
      browThick: 3,
      browLen: 7,
      browY: 3,
      nose: 'hook',
      blush: false,
    },
    back: [[BACK_HAIR.tail, 'crimson']],
    clothes: [CLOTHES.scale, 'crimson'],
    worn: [[HAIR.cropped, 'crimson']],
    marks: (c) => {
      for (const d of [0, 3]) scar(c, { ...MAN, skin: 'skinTan' }, [35 + d, 33], [32 + d, 42]);
    },
  }),
  adelaide: person({
    head: WOMAN,
    features: {
      eye: EYES.soft,
      iris: 'blue',
      lash: 'brown',
      gap: 4,
      brow: 'blond',
      browTone: 1,
      browLen: 7,
      lips: 'blushing',
    },
    back: [[BACK_HAIR.short, 'blond']],
    clothes: [CLOTHES.cloak, 'green'],
    worn: [[HAIR.updo, 'blond']],
    over: (c) => {
      // a plait worn like a crown that she would rather not wear
      for (let i = 0; i < 9; i++)
        c.ellipse(19.4 + i * 3.1, 13.6 - Math.sin((i / 8) * Math.PI) * 5, 2.4, 2.1, 'blond', 4.2 - i * 0.14, {
          part: PART.hair,
          volume: 2.4,
          edge: -1.4,
        });
      c.ellipse(47, 39, 1.3, 1.6, 'white', 5, { edge: -1 });
    },
  }),
  jin: person({
    head: jin,
    features: {
      eye: EYES.narrow,
      iris: 'steel',
      lash: 'ink',
      gap: 4,
      brow: 'black',
      browTone: 2,
      browThick: 2,
      browLen: 7,
      browY: 3,
      nose: 'small',
      blush: false,
      noMouth: true,
    },
    clothes: [CLOTHES.cloak, 'night'],
    worn: [
      [HAIR.side, 'black'],
      [HATS.hood, 'night'],
    ],
    over: (c) => {
      // a cloth hides the mouth
      c.blob(path('19,36.6 27,34.6 36,35 44,33.6 43,44 37,50 28,52 21,47'), 'darksteel', 3.4, {
        part: PART.hat,
        volume: 2,
        edge: -1,
        litEdge: 1,
        clip: (x, y) => c.partAt(x, y) !== PART.hat,
      });
      c.line(path('21,41 28,42 38,40'), 'darksteel', -0.9, { shift: true });
      c.line(path('22,45 29,47 37,45'), 'darksteel', -0.9, { shift: true });
    },
  }),
  dwalkin: person({
    head: dwarf,
    features: dwarfFeatures,
    clothes: [CLOTHES.apron, 'linen'],
    worn: [
      [
        (c) => {
          const s = hairOf(c, 'white', 3.4, () => 0),
            b = hairOf(c, 'white', 3.4, () => 0, PART.beard);
          s(path('46,20 50,28 48,42'), taper(6, 8, 6), -0.5);
          s(path('15,21 12,28 14,42'), taper(5, 7, 5));
          s(path('18,22 16.5,28 18,38'), taper(3, 4, 3), 0.4);
          for (let i = 0; i < 11; i++) {
            const a = i / 10;
            b(
              [
                [13 + a * 34, 37 + Math.sin(a * 3.1) * 3],
                [13 + a * 34, 49],
                [19 + a * 22, 60],
                [24 + a * 10, 68],
              ],
              taper(5, 6, 4),
              (0.5 - a) * 0.9 + (i % 2 ? 0.4 : -0.4),
            );
          }
          b(path('28,38 34,39 41,44 48,42'), taper(5, 6, 1), 0.5);
          b(path('27,38 21,39 15,44 9,42'), taper(5, 6, 1), 0.9);
        },
        'white',
      ],
    ],
    marks: (c) => lines(c, dwarf, [path('22,19 36,18'), path('23,16 35,15'), path('41,29 43,31')]),
    over: (c, e) => {
      paintNose(c, dwarf, dwarfFeatures);
      c.line(path('24,14 30,12'), 'skinRuddy', 6, { clip: (x, y) => c.partAt(x, y) === PART.face });
      if (e === 'smile') {
        // dark corners: white teeth would be lost in the white beard
        for (let i = -4; i <= 4; i++) c.set(27 + i, Math.abs(i) > 3 ? 42 : 43, 'blood', 1);
        for (let i = -2; i <= 2; i++) c.set(27 + i, 43, 'white', 5);
        for (let i = -2; i <= 2; i++) c.set(27 + i, 44, 'blood', Math.abs(i) > 1 ? 1 : 3);
        for (let i = -1; i <= 1; i++) c.set(27 + i, 45, 'blood', 1);
      } else
        for (let i = -2; i <= 2; i++)
          c.set(
            27 + i,
            43 + (e === 'pained' && Math.abs(i) < 2 ? -1 : 0),
            'blood',
            e === 'normal' || e === 'blink' ? 2 : 1,
          );
      for (const x of [24, 33])
        c.rect(x - 2, 57, 5, 3, 'brass', (xx) => 5 - (xx - x + 2) * 0.7, { part: PART.beard });
    },
  }),
  feris: person({
    head: ELDER,
    features: {
      eye: { ...EYES.old, tired: false },
      iris: 'teal',
      lash: 'ink',
      gap: 4,
      brow: 'white',
      browTone: 2,
      browThick: 2,
      browLen: 8,
      browY: 4,
      nose: 'hook',
      blush: false,
      mouthY: 44,
    },
    back: [[BACK_HAIR.long, 'white']],
    clothes: [CLOTHES.cloak, 'stone'],
    worn: [
      [BEARDS.long, 'white'],
      [HAIR.open, 'white'],
    ],
    marks: (c) => lines(c, ELDER, [path('24,23 34,22'), path('25,20 34,19'), path('40,32 42,35')]),
    over: (c) => {
      // ash on the shoulders, and a grey gem that glows when he thinks
      for (const [x, y] of path('14,58 18,56 11,61 50,57 54,60 46,55')) c.set(x, y, 'linen', 5);
    },
  }),
  bargas: person({
    head: { ...GIANT, skin: 'skinTan' },
    features: {
      eye: EYES.merry,
      iris: 'green',
      lash: 'ink',
      gap: 5,
      brow: 'brown',
      browTone: 1,
      browThick: 3,
      browLen: 8,
      browY: 4,
      nose: 'bulb',
      blush: false,
      openSmile: true,
      mouthY: 42,
    },
    back: [
      [
        (c) => {
          // the blade that has no name
          c.poly(path('48,50 58,4 64,6 64,44 58,60'), 'steel', 2.6, {
            part: PART.backHair,
            volume: 2,
            edge: -1,
            litEdge: 1,
          });
          for (const [x, y] of path('57,18 60,30 55,38'))
            c.line(
              [
                [x, y],
                [x + 3, y + 2],
              ],
              'steel',
              1,
            );
        },
        'steel',
      ],
    ],
    clothes: [CLOTHES.fur, 'leather'],
    worn: [
      [BEARDS.full, 'brown'],
      [HAIR.mane, 'brown'],
    ],
    marks: (c) => scar(c, { ...GIANT, skin: 'skinTan' }, [20, 21], [25, 34]),
  }),
  rico: person({
    head: { ...CHILD, skin: 'skinTan', eyeY: 33, chinY: 48, jaw: 0.1, cheek: 0 },
    features: {
      eye: EYES.sharp,
      iris: 'brass',
      lash: 'brown',
      gap: 4,
      brow: 'blond',
      browTone: 1,
      browThick: 2,
      smirk: true,
      blush: false,
    },
    clothes: [CLOTHES.tunic, 'crimson'],
    worn: [
      [HAIR.tousled, 'blond'],
      [HATS.bandana, 'red'],
    ],
    over: (c) => {
      // the coin never falls
      c.ellipse(55, 40, 4.6, 4.8, 'brass', 4, { part: PART.hat, volume: 2, edge: -1.4, litEdge: 1 });
      c.ellipse(55, 40, 2.4, 2.6, 'brass', 3, { part: PART.hat });
      c.set(53, 37, 'white', 6);
      c.set(54, 36, 'white', 6);
      c.line(path('55,47 55,62'), 'skinTan', 4, { part: PART.ear });
      for (const k of [1, 2, 3])
        c.line(
          [
            [55 + k, 47 + k * 2],
            [55 + k, 64],
          ],
          'skinTan',
          4 - k * 0.6,
          { part: PART.ear },
        );
      c.strand(path('54,66 57,58 59,66'), () => 7, 'skinTan', 3.6, { part: PART.ear });
    },
  }),
  owen: person({
    head: { ...GIANT, top: 10, eyeY: 27, chinY: 48.4, jaw: 0.9 },
    features: {
      eye: { ...EYES.calm, droop: 1 },
      iris: 'blue',
      lash: 'brown',
      gap: 5,
      brow: 'silver',
      browTone: 1,
      browThick: 3,
      browLen: 8,
      browSad: 0.2,
      nose: 'straight',
      blush: false,
    },
    clothes: [CLOTHES.plate, 'steel'],
    worn: [
      [BEARDS.stubble, 'silver'],
      [HAIR.cropped, 'silver'],
    ],
    onClothes: (c) => {
      c.rect(29, 58, 8, 8, 'brass', 3.6, { part: PART.body, edge: -1 });
      c.line(path('33,59 33,65'), 'white', 6);
      c.line(path('30,61 36,61'), 'white', 6);
    },
  }),
  noct: person({
    head: { ...MAN, chinY: 47, jaw: 0.15 },
    features: {
      eye: { ...EYES.soft, flick: 0 },
      iris: 'green',
      lash: 'brown',
      gap: 4,
      brow: 'brown',
      browTone: 1,
      browThick: 2,
      browLen: 7,
      nose: 'straight',
      smirk: true,
      blush: false,
    },
    back: [[BACK_HAIR.long, 'wood']],
    clothes: [CLOTHES.cloak, 'teal'],
    worn: [
      [HAIR.open, 'wood'],
      [HATS.feather, 'crimson'],
    ],
    onClothes: (c) => {
      // the shoulder of a harp
      c.poly(path('51,66 54,36 57,36 55,66'), 'wood', 4, { part: PART.body, edge: -1 });
      c.strand(path('54,36 59,41 64,38'), () => 4, 'brass', 4, { part: PART.body });
      for (const x of [58, 60, 62])
        c.line(
          [
            [x, 42],
            [x, 64],
          ],
          'white',
          5,
          { part: PART.body },
        );
    },
  }),
  morgana: person({
    head: { ...WOMAN, skin: 'skinPale', chinY: 46.6, cheek: -0.6 },
    features: {
      eye: { ...EYES.sharp, droop: 2 },
      iris: 'red',
      lash: 'ink',
      gap: 4,
      brow: 'black',
      browTone: 2,
      browY: 3,
      lips: 'red',
      blush: false,
    },
    back: [[BACK_HAIR.long, 'black']],
    clothes: [CLOTHES.gown, 'black'],
    worn: [
      [HAIR.straight, 'black'],
      [HATS.veil, 'night'],
      [HATS.tiara, 'silver'],
    ],
  }),
  sera: person({
    head: { ...CHILD, eyeY: 32, top: 14, chinY: 46.6, cheek: 0.4 },
    features: {
      eye: { ...EYES.round, droop: 2, happy: false },
      iris: 'blue',
      lash: 'plum',
      gap: 4,
      brow: 'silver',
      browTone: 2,
      browSad: 0.8,
      lips: 'blushing',
    },
    back: [
      [BACK_HAIR.long, 'silver'],
      [
        (c) => {
          // the case with her star charts
          c.strand(path('52,66 57,44 61,26'), () => 9, 'night', 4, { part: PART.backHair, round: 1.8 });
          for (const y of [31, 47, 60])
            c.line(
              [
                [50 + (60 - y) * 0.2, y],
                [62, y + 3],
              ],
              'brass',
              4.4,
              { clip: (x, yy) => c.partAt(x, yy) === PART.backHair },
            );
        },
        'night',
      ],
    ],
    clothes: [CLOTHES.vestment, 'blue'],
    worn: [[HAIR.straight, 'silver']],
    over: (c) => {
      for (const [x, y, s] of grid('44,14,2 47,20,1')) {
        for (let k = -s; k <= s; k++) {
          c.set(x + k, y, 'brass', 5, PART.hat);
          c.set(x, y + k, 'brass', 5, PART.hat);
        }
        c.set(x, y, 'white', 6);
      }
    },
  }),
  gufa: person({
    head: { ...GIANT, skin: 'skinRuddy', chinY: 48.6, cheek: 0 },
    features: {
      eye: { ...EYES.narrow, tired: true },
      iris: 'red',
      lash: 'ink',
      gap: 5,
      brow: 'crimson',
      browTone: 1,
      browThick: 3,
      browLen: 8,
      browY: 3,
      nose: 'bulb',
      blush: false,
    },
    clothes: [CLOTHES.bare, 'darkwood'],
    worn: [
      [BEARDS.stubble, 'crimson'],
      [HAIR.mane, 'crimson'],
    ],
    marks: (c) => {
      const h = { ...GIANT, skin: 'skinRuddy' as const };
      scar(c, h, [33, 20], [39, 36]);
    },
    onClothes: (c) => {
      for (let k = 0; k < 8; k++) {
        const x = k < 4 ? 5 + k * 2.6 : 47 + (k - 4) * 3.4;
        c.line(
          [
            [x, 57 + (k % 2)],
            [x + 2, 63 + (k % 2)],
          ],
          'skinRuddy',
          0.6,
        );
        c.line(
          [
            [x - 1, 57 + (k % 2)],
            [x + 1, 63 + (k % 2)],
          ],
          'skinRuddy',
          5,
        );
      }
    },
  }),
  hadis: person({
    head: { ...MAN, skin: 'skinDark', chinY: 48.4, jaw: 0.5 },
    features: {
      eye: EYES.merry,
      iris: 'green',
      lash: 'ink',
      gap: 4,
      brow: 'black',
      browTone: 1,
      browThick: 2,
      browLen: 7,
      nose: 'hook',
      blush: false,
      mouthY: 44,
    },
    clothes: [CLOTHES.wrap, 'brass'],
    worn: [
      [HAIR.cropped, 'black'],
      [BEARDS.goatee, 'black'],
      [BEARDS.moustache, 'black'],
      [HATS.turban, 'linen'],
    ],
    marks: (c) =>
      lines(c, { ...MAN, skin: 'skinDark' }, [path('39,32 42,34'), path('39,34 41,37'), path('20,35 21,37')]),
    onClothes: (c) => {
      for (const [x, y] of path('10,62 15,59 22,62 45,60 52,62 57,65')) c.set(x, y, 'parchment', 5);
    },
  }),
  tim: person({
    head: CHILD,
    features: {
      eye: EYES.round,
      iris: 'blue',
      lash: 'brown',
      gap: 4,
      brow: 'ginger',
      browTone: 1,
      browThick: 2,
      browLen: 6,
      browSad: 0.5,
      openSmile: true,
    },
    clothes: [CLOTHES.plate, 'steel'],
    worn: [[HAIR.mop, 'ginger']],
    marks: (c) => freckles(c, CHILD, 42),
    over: (c) => {
      // the price tag is still on the armour
      c.line(path('42,52 44,55'), 'red', 4);
      c.poly(path('40,55 48,54 50,63 42,64'), 'parchment', 4.8, { edge: -1.4, part: PART.hat });
      c.line(path('43,58 46,58'), 'parchment', 1);
      c.line(path('44,60 47,60'), 'red', 3);
    },
  }),
  lindwurm: person({
    head: { ...WOMAN, skin: 'skinTan' },
    features: {
      eye: EYES.sharp,
      iris: 'flame',
      lash: 'ink',
      gap: 4,
      brow: 'teal',
      browTone: 1,
      lips: 'red',
      blush: false,
    },
    back: [[BACK_HAIR.long, 'teal']],
    clothes: [CLOTHES.gown, 'crimson'],
    worn: [
      [HAIR.waves, 'teal'],
      [HATS.horns, 'parchment'],
    ],
    marks: (c) => {
      for (const [x, y] of path('21,34 23,35 22,36 38,34 40,34 39,36')) c.set(x, y, 'teal', 3, PART.face);
    },
    over: (c) => {
      // one scale, given and not taken
      c.blob(path('24.6,15 30.6,15 30,20 27.6,23 25,20'), 'crimson', 3.6, {
        part: PART.hat,
        volume: 2.4,
        edge: -1,
      });
      c.line(path('27.4,16 27.4,21'), 'flame', 5);
      c.line(path('18,15 24,16'), 'brass', 4);
      c.line(path('31,16 42,14'), 'brass', 3);
    },
  }),
  cardinal: person({
    head: { ...ELDER, far: 19, near: 41, eyeY: 31, chinX: 27.6, chinY: 50 },
    features: {
      eye: EYES.old,
      iris: 'blue',
      lash: 'brown',
      gap: 4,
      brow: 'silver',
      browTone: 2,
      browThick: 2,
      browLen: 7,
      browY: 3,
      nose: 'hook',
      blush: false,
      mouthY: 44,
    },
    clothes: [CLOTHES.robe, 'red'],
    worn: [
      [HAIR.crown, 'white'],
      [HATS.biretta, 'red'],
    ],
    onClothes: (c) => {
      c.line(path('24,54 28,59 33,61 40,59 45,53'), 'darksteel', (k) => 4 + ((k * 18) % 2), {
        part: PART.body,
      });
    },
    marks: (c) =>
      lines(c, ELDER, [
        path('22,38 22,41 23,44'),
        path('33,38 35,41 34,45'),
        path('38,36 37,41 34,46'),
        path('24,23 33,23'),
        path('41,30 40,33'),
      ]),
    over: (c) => {
      // a hand on the chest, the black iron ring on it
      c.blob(path('14,66 18,59 25,56.6 30,59 29,63 24,66'), 'skinFair', 3.8, {
        part: PART.ear,
        volume: 2,
        edge: -1,
      });
      for (const [a, b] of [path('22,58 29,60'), path('22,61 28,63')] as Point[][])
        c.line([a, b], 'skinFair', 2);
      c.rect(25, 58, 3, 3, 'ink', 3, { part: PART.ear, edge: -1 });
      c.set(25, 58, 'steel', 5);
    },
  }),
  nina: person({
    head: { ...WOMAN, cheek: 0.6 },
    features: {
      eye: EYES.round,
      iris: 'green',
      lash: 'brown',
      gap: 4,
      brow: 'ginger',
      browTone: 1,
      browLen: 6,
      openSmile: true,
    },
    back: [[BACK_HAIR.tail, 'ginger']],
    clothes: [CLOTHES.tunic, 'green'],
    worn: [
      [HAIR.pixie, 'ginger'],
      [HATS.headband, 'green'],
    ],
    marks: (c) => freckles(c, WOMAN, 38),
  }),
  mia: person({
    head: { ...CHILD, eyeY: 35, top: 17, chinY: 49 },
    features: {
      eye: EYES.round,
      iris: 'violet',
      lash: 'plum',
      gap: 5,
      brow: 'violet',
      browTone: 1,
      browSad: 1,
      browLen: 6,
    },
    back: [[BACK_HAIR.short, 'violet']],
    clothes: [CLOTHES.robe, 'blue'],
    worn: [
      [HAIR.bob, 'violet'],
      [HATS.witch, 'blue'],
    ],
    over: (c) => {
      lens(c, 21.4, 36, 5.6, 'silver');
      lens(c, 35.4, 36, 5.8, 'silver');
      c.line(path('27,35 29,35'), 'silver', 4);
    },
  }),
  filo: person({
    head: { ...CHILD, skin: 'skinTan', eyeY: 35, top: 17, chinY: 49.4, cheek: 1.2 },
    features: {
      eye: EYES.round,
      iris: 'brass',
      lash: 'brown',
      gap: 4,
      brow: 'brown',
      browTone: 2,
      browLen: 6,
      openSmile: true,
    },
    back: [[PACK, 'linen']],
    clothes: [CLOTHES.pack, 'crimson'],
    worn: [
      [HAIR.twins, 'brown'],
      [HATS.bandana, 'crimson'],
    ],
    marks: (c) => freckles(c, { ...CHILD, skin: 'skinTan' }, 43),
    onClothes: (c) => {
      rivet(c, 25, 58);
      rivet(c, 42, 58);
    },
  }),
};
