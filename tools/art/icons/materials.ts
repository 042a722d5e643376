import { Canvas, type Point } from '../kit/canvas.ts';
import { Picture } from '../kit/image.ts';
import { type RampName, rgbOf } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import type { Painter } from '../painters.ts';
import { glyph } from './glyph.ts';

/** One object, two or three big areas of tone, one spark: that is all 16 pixels can hold. */
type Draw = (c: Canvas) => void;
const flat = (c: Canvas, r: RampName, tone: number, points: string) => c.poly(path(points), r, tone);
const dots = (c: Canvas, r: RampName, tone: number, points: string) => {
  for (const [x, y] of path(points)) c.set(x, y, r, tone);
};

/** A lump of rock with its metal showing. */
const ore =
  (vein: RampName): Draw =>
  (c) => {
    c.blob(path('2,11 3,6 6,3 10,2 14,6 14,11 11,14 5,14'), 'stone', 3.2, { volume: 2.4, edge: -1 });
    c.ellipse(6, 7, 2.4, 2, vein, 4, { volume: 2.4, edge: -1 });
    c.ellipse(11, 9.6, 2.2, 1.8, vein, 3.6, { volume: 2.4, edge: -1 });
    c.ellipse(7, 12, 1.5, 1.2, vein, 3.6);
    dots(c, vein, 6, '5,6 10,9');
  };
/** Two bars and one across. */
const ingot =
  (r: RampName, extra: Draw = () => {}): Draw =>
  (c) => {
    for (const [x, y] of path('1,9 8,9 4.5,4')) {
      c.poly(
        [
          [x + 1.5, y],
          [x + 5, y],
          [x + 6.5, y + 5],
          [x, y + 5],
        ],
        r,
        3,
        { edge: -1 },
      );
      c.poly(
        [
          [x + 1.5, y],
          [x + 5, y],
          [x + 5.5, y + 2],
          [x + 1, y + 2],
        ],
        r,
        5,
      );
      c.set(x + 2, y, r, 6);
    }
    extra(c);
  };
/** A single grown crystal with two companions. */
const cluster =
  (r: RampName): Draw =>
  (c) => {
    flat(c, r, 3, '7,0 11,5 10,14 5,14 4,5');
    flat(c, r, 5, '7,0 4,5 5,14 7,12');
    flat(c, r, 2, '8,3 11,5 10,14 7,14');
    flat(c, r, 4, '2,8 4,10 4,14 1,14 0,11');
    flat(c, r, 3, '12,7 15,11 13,14 10,14');
    flat(c, r, 5, '12,7 11,14 10,14');
    dots(c, r, 6, '6,4 6,5 2,10');
    dots(c, 'white', 6, '5,7');
  };
const shard =
  (r: RampName, gloss: RampName = r): Draw =>
  (c) => {
    flat(c, r, 2.6, '9,1 14,6 12,14 4,15 2,8');
    flat(c, r, 4.4, '9,1 2,8 7,9');
    flat(c, r, 3.4, '9,1 7,9 14,6');
    flat(c, r, 1.6, '7,9 14,6 12,14 7,13');
    dots(c, gloss, 6, '7,4 6,5 6,6 10,4');
  };
/** Cut for a setting: a table, a crown, a point. */
const gem =
  (r: RampName): Draw =>
  (c) => {
    flat(c, r, 3, '8,1 14,5 14,9 8,15 2,9 2,5');
    flat(c, r, 5, '8,1 2,5 5,6 8,4');
    flat(c, r, 4, '8,1 14,5 11,6 8,4');
    flat(c, r, 4, '2,5 5,6 5,9 2,9');
    flat(c, r, 2, '14,5 11,6 11,9 14,9');
    flat(c, r, 3, '2,9 5,9 8,12 8,15');
    flat(c, r, 1, '14,9 11,9 8,12 8,15');
    flat(c, r, 6, '5,6 7,5 7,7 5,8');
  };
const orb =
  (r: RampName, inside: Draw): Draw =>
  (c) => {
    c.ellipse(8, 8, 6.6, 6.6, r, 3, { volume: 3.4, edge: -1 });
    inside(c);
    dots(c, 'white', 6, '5,4 4,5');
  };
const drop =
  (r: RampName): Draw =>
  (c) => {
    c.blob(path('8,0 10,5 13,9 12,13 8,15 4,13 3,9 6,5'), r, 3.2, { volume: 3, edge: -1 });
    c.line(path('6,8 5,10 6,12'), r, 5);
    dots(c, 'white', 6, '6,7 5,8');
  };
const log =
  (r: RampName, by = 0): Draw =>
  (c) => {
    c.poly(path('5,3 13,1 15,8 8,14'), r, 2.4 + by, { edge: -1 });
    c.line(path('6,3 13,2'), r, 3);
    c.line(path('9,6 14,4'), r, 1);
    c.line(path('10,10 14,7'), r, 1);
    c.ellipse(5.5, 9, 4.8, 5.2, r, 5 + by, { edge: -1 });
    c.ellipse(5.5, 9, 3.2, 3.6, r, 4 + by);
    c.ellipse(5.5, 9, 2.2, 2.5, r, 5 + by);
    c.ellipse(5.5, 9, 1, 1.2, r, 3 + by);
  };
const scales =
  (r: RampName, gloss: RampName): Draw =>
  (c) => {
    for (const [x, y] of path('8,5 4.5,9.5 11.5,9.5')) {
      c.blob(
        [
          [x - 3.6, y - 3.4],
          [x + 3.6, y - 3.4],
          [x + 3.4, y + 1.6],
          [x, y + 5.4],
          [x - 3.4, y + 1.6],
        ],
        r,
        3.4,
        { volume: 2, edge: -2 },
      );
      c.line(
        [
          [x, y - 2],
          [x, y + 3],
        ],
        gloss,
        5,
      );
      c.set(x - 2, y - 2, r, 6);
    }
  };
const bone =
  (r: RampName): Draw =>
  (c) => {
    c.strand(path('3,13 8,8 13,3'), () => 4.4, r, 4, { round: 1.4 });
    for (const [x, y] of path('2.4,10.6 5.4,13.6 10.6,2.4 13.6,5.4'))
      c.ellipse(x, y, 2.5, 2.5, r, 4, { volume: 2.4, edge: -1 });
    dots(c, r, 6, '6,9 7,8 10,2');
  };
const fang =
  (tooth: RampName, root: RampName): Draw =>
  (c) => {
    c.blob(path('3,2 8,1 12,3 13,8 11,15 9,11 6,7.5 2,6'), tooth, 4.4, { volume: 2.6, edge: -1.4 });
    c.blob(path('1.5,2 5,0.5 7,3 5,7.5 1.6,6.5'), root, 3, { volume: 2.4, edge: -1 });
    c.line(path('8,3 11,8 11,12'), tooth, 6);
  };
const vial =
  (r: RampName): Draw =>
  (c) => {
    c.rect(6, 1, 4, 2, 'wood', 4.4, { edge: -1 });
    c.rect(6, 3, 4, 3, 'ice', 4);
    c.ellipse(8, 10, 5.4, 5, 'ice', 3, { edge: 1 });
    c.ellipse(8, 10.6, 4.4, 3.8, r, 3, { volume: 2.6 });
    c.line(path('4,8 11,8'), r, 5);
    dots(c, 'white', 6, '5,9 5,10');
  };
/** A stone that burns, freezes or crackles: flame-shaped tongues of one colour. */
const flare =
  (r: RampName, heart: RampName): Draw =>
  (c) => {
    c.blob(path('8,0 10,4 13,6 14,10 11,15 5,15 2,11 3,7 6,5'), r, 3, { volume: 2.4, edge: -1 });
    c.blob(path('8,5 11,9 10,13 6,13 5,10'), heart, 5, {});
    dots(c, 'white', 6, '8,9 7,11');
  };

const MATERIALS: Record<number, Draw> = {
  1: ore('leather'),
  2: ore('silver'),
  3: ore('brass'),
  4: ore('ice'),
  5: ingot('flame', (c) => dots(c, 'white', 6, '8,1 8,2 8,3 7,2 9,2')),
  6: shard('black', 'violet'),
  7: ingot('steel'),
  8: ingot('steel', (c) => dots(c, 'ink', 2, '6,5 8,6 10,5 2,11 4,12 6,11 9,12 11,11 13,12 7,7 9,8')),
  9: orb('darksteel', (c) => {
    dots(c, 'ink', 1, '7,6 10,8 6,10 9,11');
    c.line(path('10,14 13,12 15,8'), 'flame', 4);
    c.line(path('12,15 15,12'), 'flame', 3);
  }),
  10: log('wood'),
  11: (c) => {
    c.strand(path('2,14 7,9 13,2'), (t) => 3.6 - t * 2, 'wood', 3.6);
    for (const [x, y] of path('5,8 9,11 8,4 12,7 13,2')) {
      c.ellipse(x, y, 2.3, 1.9, 'green', 4, { volume: 2.4, edge: -1 });
      c.set(x - 1, y - 1, 'holy', 5);
    }
  },
  12: log('darkwood', -1.8),
  13: ore('flame'),
  20: flare('flame', 'flame'),
  21: (c) => {
    for (const [a, b] of [
      ['8,1 8,15', 5],
      ['2,4 14,12', 4],
      ['2,12 14,4', 4],
    ] as const) {
      c.line(path(a), 'ice', b);
      c.line(
        path(a).map(([x, y]): Point => [x + 1, y]),
        'ice',
        b - 1.4,
      );
    }
    dots(c, 'ice', 5, '6,3 10,3 6,13 10,13 3,7 3,9 13,7 13,9 5,4 5,12');
    c.ellipse(8.4, 8, 2.4, 2.4, 'white', 5);
  },
  22: (c) => {
    flat(c, 'brass', 4, '9,0 3,8 7,8 5,15 13,6 9,6 12,0');
    flat(c, 'brass', 5, '9,0 3,8 6,8 11,0');
    c.line(path('7,8 5,14'), 'brass', 3);
    dots(c, 'white', 6, '8,2 7,3');
  },
  23: (c) => {
    gem('holy')(c);
    c.line(path('8,5 8,11'), 'white', 6);
    c.line(path('6,7 10,7'), 'white', 6);
  },
  24: cluster('plum'),
  25: orb('teal', (c) => {
    c.line(path('4,9 7,6 11,7 10,10 7,9'), 'white', 6);
    c.line(path('6,12 10,12 12,10'), 'teal', 5);
  }),
  26: (c) => {
    flat(c, 'wood', 5, '8,1 14,4 8,7 2,4');
    flat(c, 'wood', 3.6, '2,4 8,7 8,15 2,11');
    flat(c, 'wood', 2.4, '14,4 8,7 8,15 14,11');
    c.line(path('4,7 6,10 5,12'), 'green', 4);
    c.line(path('11,7 10,11 12,12'), 'green', 4);
    dots(c, 'white', 6, '7,3');
  },
  27: drop('blue'),
  28: (c) => {
    cluster('poison')(c);
    dots(c, 'ink', 1, '6,8 8,8 7,10');
  },
  29: orb('blue', (c) => {
    c.line(path('4,8 7,5 11,6 12,9 9,12 6,11'), 'teal', 5);
    c.line(path('9,6 7,9 9,9 7,12'), 'brass', 5);
  }),
  30: ingot('teal', (c) => dots(c, 'white', 6, '7,5 3,10 10,10')),
  31: (c) => {
    flat(c, 'green', 2, '8,1 14,4 14,11 8,15 2,11 2,4');
    flat(c, 'green', 4, '8,1 14,4 8,7 2,4');
    flat(c, 'green', 3, '2,4 8,7 8,15 2,11');
    dots(c, 'white', 6, '7,3 6,3 4,7');
  },
  32: ingot('violet', (c) => dots(c, 'teal', 5, '6,5 8,5 2,10 4,10 9,10 11,10')),
  33: flare('crimson', 'flame'),
  34: (c) => {
    flat(c, 'ice', 3, '8,0 12,6 11,15 5,15 4,6');
    flat(c, 'ice', 5, '8,0 4,6 5,15 8,13');
    flat(c, 'blue', 3, '8,4 12,6 11,15 8,15');
    dots(c, 'white', 6, '6,5 6,6 6,7 2,3 1,4 3,4 2,5 13,11 14,12 13,13');
  },
  35: orb('violet', (c) => {
    c.line(path('9,3 6,8 9,8 6,13'), 'brass', 5);
    c.line(path('10,3 7,7'), 'white', 6);
    c.line(path('3,10 5,11'), 'brass', 4);
    c.line(path('12,6 13,8'), 'brass', 4);
  }),
  36: cluster('holy'),
  37: orb('black', (c) => {
    c.ellipse(8, 8, 4.2, 4.2, 'violet', 3.4);
    c.ellipse(8, 8, 2.6, 2.6, 'ink', 0);
    dots(c, 'violet', 5, '8,8');
  }),
  38: orb('wood', (c) => {
    c.line(path('5,4 8,7 6,10 8,13'), 'green', 4.4);
    c.line(path('8,7 12,6'), 'green', 4);
    c.line(path('7,10 12,11'), 'green', 4);
  }),
  39: (c) => {
    drop('teal')(c);
    c.line(path('8,2 8,13'), 'white', 5, { clip: (_, y) => y % 3 === 0 });
  },
  40: scales('crimson', 'flame'),
  41: (c) => {
    c.blob(path('8,5 11,2 15,5 13,10 8,15 3,10 1,5 5,2'), 'ruby', 3, { volume: 3, edge: -1 });
    c.line(path('5,8 8,7 10,10 9,13'), 'flame', 5);
    c.line(path('8,7 9,3'), 'flame', 4);
    dots(c, 'white', 6, '4,5 5,4');
  },
  42: (c) => {
    c.blob(path('1,15 2,9 7,5 13,1 15,3 12,8 9,13 7,15'), 'crimson', 3, { volume: 3, edge: -1 });
    for (const [x, y] of path('4,8 6,6 9,4'))
      c.line(
        [
          [x, y],
          [x + 4, y + 4],
        ],
        'crimson',
        1,
      );
    c.line(path('3,12 4,9 8,6'), 'crimson', 5);
    dots(c, 'white', 6, '13,2');
  },
  43: (c) => {
    c.blob(path('8,15 2,8 3,2 8,4 13,2 14,8'), 'brass', 3.6, { volume: 2.6, edge: -1.4 });
    c.blob(path('8,12 5,8 6,5 8,6 10,5 11,8'), 'ruby', 3.4, { volume: 2 });
    dots(c, 'white', 6, '4,4 4,5');
  },
  44: bone('wood'),
  45: fang('parchment', 'poison'),
  46: (c) => {
    c.blob(path('14,0 13,7 9,12 4,14 3,11 5,6 9,2'), 'flame', 3.4, { volume: 2, edge: -1 });
    c.line(path('14,1 8,8 1,15'), 'brass', 5);
    for (const [a, b] of path('6,6 8,12'))
      c.line(
        [
          [a, b],
          [a + 3, b - 2],
        ],
        'crimson',
        3,
      );
    dots(c, 'flame', 6, '11,3 10,5 7,8');
  },
  50: (c) => {
    c.rect(3, 1, 10, 2, 'brass', 4, { edge: -1 });
    c.rect(3, 13, 10, 2, 'brass', 4, { edge: -1 });
    flat(c, 'ice', 3, '4,3 12,3 9,8 12,13 4,13 7,8');
    flat(c, 'brass', 5, '5,5 11,5 8,8');
    flat(c, 'brass', 5, '5,13 8,10 11,13');
    dots(c, 'brass', 5, '7,9 7,10');
  },
  51: (c) => {
    c.ellipse(8, 8, 7, 7, 'brass', 4, { volume: 2.4, edge: -1 });
    c.ellipse(8, 8, 5, 5, 'blue', 3, { volume: 1.4 });
    c.line(path('8,8 8,4'), 'white', 6);
    c.line(path('8,8 11,9'), 'white', 6);
    dots(c, 'white', 5, '4,5 5,4');
  },
  52: (c) => {
    flat(c, 'violet', 3, '8,0 14,8 8,15 2,8');
    flat(c, 'violet', 5, '8,0 2,8 5,8 8,4');
    flat(c, 'plum', 2, '14,8 8,15 8,12 11,8');
    for (let y = 5; y < 12; y++)
      for (let x = 4; x < 12; x++) if (Math.abs(x - 7.5) + Math.abs(y - 8) < 3.4) c.erase(x, y);
  },
  53: (c) => {
    c.ellipse(6, 6, 4.6, 4.6, 'ruby', 3, { volume: 3, edge: -1 });
    c.ellipse(10, 10.4, 4.6, 4.6, 'blue', 3, { volume: 3, edge: -1 });
    c.line(path('8,9 9,7'), 'ruby', 4);
    dots(c, 'white', 6, '4,4 8,8');
    c.line(path('12,1 14,4 12,6'), 'brass', 5);
    c.line(path('4,15 2,12 4,11'), 'brass', 5);
  },
  54: (c) => {
    for (const [x, y, s] of grid('5,5,3 11,9,3 5,12,2 12,3,1')) {
      for (let k = -s; k <= s; k++) {
        c.set(x + k, y, 'holy', 5 - Math.abs(k));
        c.set(x, y + k, 'holy', 5 - Math.abs(k));
      }
      c.set(x, y, 'white', 6);
    }
  },
  55: orb('night', (c) => {
    for (let k = -4; k <= 4; k++) {
      c.set(8 + k, 8, 'holy', 6 - Math.abs(k) * 0.7);
      c.set(8, 8 + k, 'holy', 6 - Math.abs(k) * 0.7);
    }
    dots(c, 'holy', 4, '7,7 9,7 7,9 9,9');
    dots(c, 'white', 6, '8,8');
  }),
  56: orb('violet', (c) => {
    c.line(path('3,9 5,5 9,4 12,7 10,11 7,10 8,8'), 'poison', 4);
    c.line(path('5,12 9,13 13,10'), 'copper', 4);
  }),
  57: (c) => {
    c.ellipse(8, 8.4, 6.4, 5.6, 'blood', 3.4, { volume: 3.6, edge: -1 });
    c.line(path('8,13 8,15'), 'blood', 3);
    dots(c, 'white', 6, '5,6 6,5 5,7');
  },
  59: ingot('silver', (c) => c.line(path('4,4 6,1 9,2 11,0'), 'teal', 5)),
  60: ingot('plum', (c) => dots(c, 'violet', 6, '7,5 3,10 10,10')),
  61: ingot('crimson', (c) => dots(c, 'flame', 5, '6,5 8,5 2,10 9,10 7,7 3,12 10,12')),
  62: cluster('violet'),
  63: (c) => {
    c.blob(path('1,9 4,4 8,2 12,4 15,9 8,8'), 'blushing', 4, { volume: 1.4, edge: -1 });
    for (const x of [4, 8, 12])
      c.line(
        [
          [x, 4 + Math.abs(x - 8) * 0.3],
          [8 + (x - 8) * 0.4, 8],
        ],
        'blushing',
        1,
      );
    c.blob(path('1,10 8,9 15,10 12,14 8,15 4,14'), 'blushing', 4.4, { volume: 1.6, edge: -1 });
    c.ellipse(8, 9.6, 3.2, 3, 'white', 3.8, { volume: 3, edge: -1 });
    dots(c, 'white', 6, '7,8');
  },
  64: (c) => {
    c.blob(path('8,8 3,1 1,4 3,8'), 'ice', 4, { volume: 1.6, edge: -1 });
    c.blob(path('8,8 13,1 15,4 13,8'), 'ice', 3.6, { volume: 1.6, edge: -1 });
    c.blob(path('8,8 4,9 4,14 7,13'), 'violet', 4, { edge: -1 });
    c.blob(path('8,8 12,9 12,14 9,13'), 'violet', 3.6, { edge: -1 });
    c.line(path('8,5 8,12'), 'ink', 2);
    dots(c, 'white', 6, '3,4 13,4 6,15 10,15 1,10 15,11');
  },
  65: bone('linen'),
  66: vial('blood'),
};

const draw = (paint: Draw): Canvas => {
  const c = new Canvas(16, 16);
  paint(c);
  c.outline();
  return c;
};
/** What a category looks like before anybody has told its name. */
const silhouette = (paint: Draw): Picture => {
  const c = draw(paint);
  const p = new Picture(16, 16);
  for (let y = 0; y < 16; y++) {
    for (let x = 0; x < 16; x++) {
      if (!c.has(x, y)) continue;
      const rim = c.partAt(x, y) === 255;
      p.set(x, y, rgbOf(rim ? 'l2' : (x + y) % 4 === 0 ? 'ink2' : 's1'));
    }
  }
  return p;
};
/** A horned skull, seen from the front. */
const DRAGON_SKULL = `
  A..........A
  aA........AA
  .aA.aaaa.AA.
  ..aaaaaaaA..
  ..akkaakkA..
  ..akkaakkA..
  ..aaaaaaaA..
  ...aakkaA...
  ...aaaaaA...
  ...aAaAaA...
  ...Ak.A.k...`;

export const MATERIAL_PICTURES: Record<string, Painter> = Object.fromEntries([
  ['materials/material_58', () => glyph(DRAGON_SKULL)],
  ...Object.entries(MATERIALS).map(([id, paint]) => [
    `materials/material_${id.padStart(2, '0')}`,
    () => draw(paint).render(),
  ]),
  ...(
    [
      ['metal', 7],
      ['gem', 23],
      ['stone', 62],
      ['wood', 10],
      ['dragon', 40],
      ['monster', 45],
    ] as const
  ).map(([name, id]) => [`icons/silhouette_${name}`, () => silhouette(MATERIALS[id])]),
]);
