/*
 * Paints the material icons on squares of 16 and, from six of the same drawings, the dark shapes
 * that stand for a category. A drawing is a function that works on a given canvas; some are
 * written out in the table, others come from makers such as bar, gem or orb, which take a colour
 * ramp and return the drawing. Areas go down from back to front and the white sparks mostly last,
 * so the order of calls matters. A painter runs its drawing on a fresh canvas, outlines it, and
 * then renders it or reduces it to a silhouette.
 */
import { Canvas, type Point } from '../kit/canvas.ts';
import { drawn } from '../kit/drawn.ts';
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

/** A rock with an outline of its own, and its metal showing. */
const ore =
  (outline: string, rock: RampName, show: Draw): Draw =>
  (c) => {
    // The rock goes down first, so that whatever show paints lies on its surface.
    c.blob(path(outline), rock, 3.2, { volume: 2.4, edge: -1 });
    show(c);
  };
const nugget = (c: Canvas, r: RampName, spots: string) => {
  // Each spot is x, y and size; the nugget is a fifth flatter than wide, so size 2 gives radii 2
  // and 1.6.
  for (const [x, y, s] of grid(spots)) c.ellipse(x, y, s, s * 0.8, r, 4, { volume: 2.4, edge: -1 });
};
/** One bar, seen from above: what is drawn on it tells the metal. */
const bar =
  (r: RampName, mark: Draw = () => {}): Draw =>
  (c) => {
    // Three faces that share their corners: the top at tone 5, the long side at 3 and the end at
    // 2, as if lit from above. The lower corners are the upper ones moved down by 4. The mark
    // comes last and, without a clip, has to keep to the top face by its own coordinates.
    flat(c, r, 5, '1,7 9,2 15,6 7,11');
    flat(c, r, 3, '1,7 7,11 7,15 1,11');
    flat(c, r, 2, '7,11 15,6 15,10 7,15');
    c.line(path('2,7 9,3'), r, 6);
    mark(c);
  };
/** A single grown crystal with two companions. */
const cluster =
  (r: RampName): Draw =>
  (c) => {
    // For the middle crystal the whole shape is laid in tone 3, then a light left side and a dark
    // right side over it.
    flat(c, r, 3, '7,0 11,5 10,14 5,14 4,5');
    flat(c, r, 5, '7,0 4,5 5,14 7,12');
    flat(c, r, 2, '8,3 11,5 10,14 7,14');
    flat(c, r, 4, '2,8 4,10 4,14 1,14 0,11');
    flat(c, r, 3, '12,7 15,11 13,14 10,14');
    flat(c, r, 5, '12,7 11,14 10,14');
    dots(c, r, 6, '6,4 6,5 2,10');
    dots(c, 'white', 6, '5,7');
  };
/**
 * Without a second ramp the glints have the colour of the stone. Obsidian passes violet, so black
 * glass shines violet.
 */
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
    // The full outline in tone 3 comes first and the facets around it after; the table in the
    // middle is never painted again, so it keeps that tone but for the glint at its corner.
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
    // What is inside goes between the ball and its white glint, so the glint stays on top like a
    // reflection on glass.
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
const DRUSE = `
.....v....
....vwV...
.v..vvV.v.
vwV.vvVvVP
vvV.vvVvVP
vvVPvvVvVP
.vVPvvVvP.
..VPvVPP..
`;
const log =
  (r: RampName, by = 0): Draw =>
  (c) => {
    // The shift in by applies to the bark and the cut end but not to the grain lines. Ebony, at
    // -1.8, takes the bark from 2.4 to 0.6, while the lines stay at 3, 1 and 1 and so show up
    // lighter than the bark. A shift below -2.4 would push the bark under zero.
    c.poly(path('5,3 13,1 15,8 8,14'), r, 2.4 + by, { edge: -1 });
    c.line(path('6,3 13,2'), r, 3);
    c.line(path('9,6 14,4'), r, 1);
    c.line(path('10,10 14,7'), r, 1);
    // The rings of the cut end are four ellipses from large to small, tones 5, 4, 5 and 3; in any
    // other order the large ones would hide the small.
    c.ellipse(5.5, 9, 4.8, 5.2, r, 5 + by, { edge: -1 });
    c.ellipse(5.5, 9, 3.2, 3.6, r, 4 + by);
    c.ellipse(5.5, 9, 2.2, 2.5, r, 5 + by);
    c.ellipse(5.5, 9, 1, 1.2, r, 3 + by);
  };
const bone =
  (r: RampName): Draw =>
  (c) => {
    // A shaft of even width, then two knobs at either end that cover its blunt tips.
    c.strand(path('3,13 8,8 13,3'), () => 4.4, r, 4, { round: 1.4 });
    for (const [x, y] of path('2.4,10.6 5.4,13.6 10.6,2.4 13.6,5.4'))
      c.ellipse(x, y, 2.5, 2.5, r, 4, { volume: 2.4, edge: -1 });
    dots(c, r, 6, '6,9 7,8 10,2');
  };
const fang =
  (tooth: RampName, root: RampName): Draw =>
  (c) => {
    c.blob(path('3,2 8,1 12,3 13,8 11,15 9,11 6,7.5 2,6'), tooth, 4.4, { volume: 2.6, edge: -1.4 });
    // The root is painted over the thick end of the tooth, so the tooth seems to grow out of it.
    c.blob(path('1.5,2 5,0.5 7,3 5,7.5 1.6,6.5'), root, 3, { volume: 2.4, edge: -1 });
    c.line(path('8,3 11,8 11,12'), tooth, 6);
  };
const vial =
  (r: RampName): Draw =>
  (c) => {
    c.rect(6, 1, 4, 2, 'wood', 4.4, { edge: -1 });
    c.rect(6, 3, 4, 3, 'ice', 4);
    // The glass is a little larger than the liquid and sits higher: its top is at 5, that of the
    // liquid at 6.8. Glass therefore shows mainly above the filling, whose surface is the lighter
    // line at y 8.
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

/**
 * The number is the id that ends up in the picture's name. Gaps in the numbering do no harm, and
 * 58 is absent because its picture is made from letters further down.
 */
const MATERIALS: Record<number, Draw> = {
  1: ore('1,12 2,6 7,3 13,5 15,11 11,14 4,14', 'stone', (c) => {
    // iron ore: rust, where the iron is
    flat(c, 'copper', 2, '3,7 7,5 9,8 7,11 4,11');
    flat(c, 'copper', 3, '3,7 7,5 8,7 5,9');
    flat(c, 'copper', 2, '10,9 13,8 13,12 10,13');
    dots(c, 'stone', 5, '9,4 10,5');
  }),
  2: ore('4,15 3,8 6,1 10,2 13,8 12,15', 'stone', (c) => {
    // silver ore
    c.line(path('6,3 8,6 6,9 9,12 8,14'), 'silver', 5);
    c.line(path('7,3 9,6 7,9 10,12'), 'silver', 4);
    c.line(path('9,7 12,9'), 'silver', 4);
  }),
  3: ore('1,11 3,5 8,3 12,4 15,9 13,13 5,14', 'brass', (c) => {
    // gold ore
    c.blob(path('9,13 11,8 15,8 15,13 12,14'), 'stone', 4, { edge: -1 });
    dots(c, 'white', 6, '5,6 6,6 5,7');
    // The nugget comes after the grey stone, whose edge it would otherwise lie under.
    nugget(c, 'brass', '7,10,2');
  }),
  4: (c) => {
    // platinum ore: it grows in cubes
    for (const [x, y, s] of grid('5,1,7 1,7,7 8,6,7')) {
      // Each cube is a square of tone 3 with a lit strip on top and another down the left side.
      // Both stop one pixel short, so for a cube of 7 the last column and the last row keep the
      // base tone as shade. The cubes are listed from back to front: the two lower ones cover the
      // foot of the first.
      c.rect(x, y, s, s, 'silver', 3, { edge: -1 });
      c.rect(x, y, s - 1, 2, 'silver', 5);
      c.rect(x, y + 2, 2, s - 3, 'silver', 4);
    }
    dots(c, 'white', 6, '6,2 2,8 9,7');
  },
  5: (c) => {
    // orichalcum: a plate with the sun on it
    flat(c, 'flame', 4, '4,1 12,1 15,8 12,15 4,15 1,8');
    flat(c, 'flame', 5, '4,1 12,1 10,4 6,4 4,8 1,8');
    flat(c, 'flame', 3, '12,15 4,15 6,12 10,12 12,8 15,8');
    c.line(path('8,4 8,11'), 'white', 6);
    c.line(path('4,8 11,8'), 'white', 6);
    c.ellipse(8.4, 8.4, 2, 2, 'holy', 5);
  },
  6: shard('black', 'violet'), // obsidian
  7: bar('steel', (c) => c.line(path('6,7 10,5'), 'steel', 2)), // steel
  8: bar('steel', (c) => {
    // damascus steel
    for (const wave of [
      '3,7 5,7 6,5 8,6 9,4 12,5',
      '5,9 7,8 8,9 10,7 11,8 13,6',
      '2,9 4,11 6,11',
      '8,13 10,11 12,11 14,8',
    ])
      c.line(path(wave), 'steel', 1);
  }),
  9: orb('darksteel', (c) => {
    // meteoric iron
    dots(c, 'ink', 1, '7,6 10,8 6,10 9,11');
    // The two streaks are not clipped to the ball, which ends at x 14.6, so they reach x 15 and
    // trail out behind it.
    c.line(path('10,14 13,12 15,8'), 'flame', 4);
    c.line(path('12,15 15,12'), 'flame', 3);
  }),
  10: log('wood'), // wood
  // The width of the branch depends on t: 3.6 at t 0 and 1.6 at t 1. The leaves follow, each with
  // a spark up and to the left of its centre.
  11: (c) => {
    // branch of the world tree
    c.strand(path('2,14 7,9 13,2'), (t) => 3.6 - t * 2, 'wood', 3.6);
    for (const [x, y] of path('5,8 9,11 8,4 12,7 13,2')) {
      c.ellipse(x, y, 2.3, 1.9, 'green', 4, { volume: 2.4, edge: -1 });
      c.set(x - 1, y - 1, 'holy', 5);
    }
  },
  12: log('darkwood', -1.8), // ebony
  13: ore('2,13 1,7 5,3 9,5 14,3 15,9 12,14 6,14', 'copper', (c) => {
    // copper ore
    c.blob(path('1,9 4,5 7,8 5,12 2,12'), 'stone', 3, { edge: -1 });
    nugget(c, 'teal', '10,6,1.6 12,10,2 8,11,1.4');
    dots(c, 'copper', 6, '8,6 9,8');
  }),
  20: flare('flame', 'flame'), // fire stone
  21: (c) => {
    // ice crystal
    for (const [a, b] of [
      ['8,1 8,15', 5],
      ['2,4 14,12', 4],
      ['2,12 14,4', 4],
    ] as const) {
      // Each of the three axes is drawn twice, the second time one pixel to the right and 1.4
      // darker, so the first axis has tones 5 and 3.6. That gives the thin arms some body.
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
    // thunder crystal
    flat(c, 'brass', 4, '9,0 3,8 7,8 5,15 13,6 9,6 12,0');
    flat(c, 'brass', 5, '9,0 3,8 6,8 11,0');
    c.line(path('7,8 5,14'), 'brass', 3);
    dots(c, 'white', 6, '8,2 7,3');
  },
  23: (c) => {
    // holy jewel
    gem('holy')(c);
    c.line(path('8,5 8,11'), 'white', 6);
    c.line(path('6,7 10,7'), 'white', 6);
  },
  24: (c) => {
    // dark crystal: a black splinter, its edge the only thing one sees of it
    flat(c, 'violet', 4, '10,0 14,6 11,15 5,15 2,9');
    // The black shape is set inside the violet one, which is left showing as a narrow rim.
    flat(c, 'black', 1, '10,2 12,6 10,14 6,14 4,9');
    flat(c, 'black', 3, '10,2 4,9 6,14 8,8');
    dots(c, 'white', 6, '9,3 3,9');
  },
  25: (c) => {
    // wind spirit stone: it has never lain still
    for (let y = 0; y < 16; y++) {
      for (let x = 0; x < 16; x++) {
        const d = Math.hypot(x - 7.5, y - 7.5);
        // Three arms wound into a spiral. The angle, as a share of a turn, is tripled, the
        // distance adds the twist, and only the fraction counts, stretched to 0 to 10. The 6 keeps
        // the sum above zero, since % would pass on a minus sign. At 13,8 the sum is 0.04 + 1.10 +
        // 6 = 7.15, so arm is about 1.5.
        const arm = (((Math.atan2(y - 7.5, x - 7.5) / (Math.PI * 2)) * 3 + d * 0.2 + 6) % 1) * 10;
        // Arm values from 6 up are left empty, which makes the gaps between the arms. Within an
        // arm the tone goes from 6 through 4 to 3, and the heart, closer than 2, is solid. So 13,8
        // is painted at tone 6, while 12,8, with an arm of 9.6, stays open.
        if (d < 7.8 && (arm < 6 || d < 2)) c.set(x, y, 'teal', d < 2 ? 6 : arm < 1.6 ? 6 : arm < 4 ? 4 : 3);
      }
    }
  },
  26: (c) => {
    // earth crystal: each layer took a thousand years
    const block = c.inside(path('8,0 14,3 15,10 9,16 2,13 1,5'));
    const layers = ['parchment', 'wood', 'blond', 'wood', 'parchment', 'wood'] as const;
    for (let y = 0; y < 16; y++) {
      for (let x = 0; x < 16; x++) {
        // A layer is 3.4 rows deep and climbs half a row for each column towards the middle, so
        // the layers bend at the front edge of the block. The largest value is at 8,15: 19 / 3.4
        // gives 5, the last layer, so the remainder never has to wrap.
        const layer = layers[Math.floor((y + (x < 8 ? x : 16 - x) * 0.5) / 3.4) % 6];
        // The block is only a mask here: the loop visits the whole square and paints what lies
        // inside. The right half is darker, as a second face.
        if (block.has(x, y)) c.set(x, y, layer, x < 8 ? 4 : 2.6);
      }
    }
    dots(c, 'white', 6, '5,4 4,5');
  },
  27: drop('blue'), // water spirit stone
  28: (c) => {
    // poison crystal: thorns on all sides
    for (const thorn of ['5,12 0,5 8,9', '5,12 5,0 10,10', '7,12 13,2 11,12', '8,10 16,8 10,14'])
      flat(c, 'poison', 3, thorn);
    for (const lit of ['5,11 1,6 6,9', '6,11 5,2 7,9', '9,11 12,4 10,10']) flat(c, 'poison', 5, lit);
    // This mound goes over the feet of the thorns and joins them into one piece.
    c.ellipse(8, 12.6, 5, 2.8, 'poison', 2, { edge: -1 });
    dots(c, 'white', 6, '5,4 12,5');
  },
  29: (c) => {
    // storm core: a cloud no larger than a fist
    c.blob(path('0,7 3,3 6,3 8,0 13,2 15,6 14,9 2,9.6'), 'steel', 3, { volume: 2.6, edge: -1 });
    flat(c, 'brass', 4.6, '8,8 12,8 9,11 12,11 5,16 7,12 4,12');
    dots(c, 'white', 6, '5,4 8,2');
  },
  // The rings are drawn from the lowest to the highest, so each one overlaps the one below like a
  // wound coil. The dark ellipse after them is the opening in the topmost ring.
  30: (c) => {
    // mithril: wire, wound to a coil
    for (const y of [11.5, 8.5, 5.5]) c.ellipse(8, y, 7, 3.6, 'ice', 4, { edge: -2, litEdge: 1 });
    c.ellipse(8, 5.2, 4, 1.5, 'ice', 0);
    c.line(path('13,12 15,14'), 'ice', 5);
    dots(c, 'white', 6, '3,4 3,8 3,11');
  },
  31: (c) => {
    // adamantite
    flat(c, 'green', 2, '8,1 14,4 14,11 8,15 2,11 2,4');
    flat(c, 'green', 4, '8,1 14,4 8,7 2,4');
    flat(c, 'green', 3, '2,4 8,7 8,15 2,11');
    dots(c, 'white', 6, '7,3 6,3 4,7');
  },
  32: (c) => {
    // mystic metal: a ring that will not keep one colour
    const turns = ['violet', 'teal', 'copper', 'violet', 'poison', 'teal'] as const;
    for (let y = 0; y < 16; y++) {
      for (let x = 0; x < 16; x++) {
        const d = Math.hypot(x - 7.5, y - 7.5);
        // Splits the ring into six parts of 60 degrees, one for each entry in turns. Adding 1
        // keeps the number positive before the remainder is taken. The distance moves the borders
        // on by 0.16 radians a pixel, about 40 degrees from the inner to the outer edge, so the
        // colours run in a spiral.
        const k = Math.floor(((Math.atan2(y - 7.5, x - 7.5) + d * 0.16) / (Math.PI * 2) + 1) * 6) % 6;
        // Pixels within 2.8 of the centre are never set, which leaves the hole of the ring; the
        // tone is highest midway between the two edges, so the band looks round.
        if (d > 2.8 && d < 7.2) c.set(x, y, turns[k], d > 6 ? 2 : d < 4 ? 3 : 4);
      }
    }
    dots(c, 'white', 6, '4,3 3,4');
  },
  33: flare('crimson', 'flame'), // hellfire stone
  34: (c) => {
    // everlasting ice
    flat(c, 'ice', 3, '8,0 12,6 11,15 5,15 4,6');
    flat(c, 'ice', 5, '8,0 4,6 5,15 8,13');
    flat(c, 'blue', 3, '8,4 12,6 11,15 8,15');
    dots(c, 'white', 6, '6,5 6,6 6,7 2,3 1,4 3,4 2,5 13,11 14,12 13,13');
  },
  35: orb('violet', (c) => {
    // thunder core
    c.line(path('9,3 6,8 9,8 6,13'), 'brass', 5);
    c.line(path('10,3 7,7'), 'white', 6);
    c.line(path('3,10 5,11'), 'brass', 4);
    c.line(path('12,6 13,8'), 'brass', 4);
  }),
  36: cluster('holy'), // sacred crystal
  37: orb('black', (c) => {
    // abyss core
    c.ellipse(8, 8, 4.2, 4.2, 'violet', 3.4);
    c.ellipse(8, 8, 2.6, 2.6, 'ink', 0);
    dots(c, 'violet', 5, '8,8');
  }),
  38: (c) => {
    // earth core: a broken clod, and what keeps it warm
    c.blob(path('1,6 5,1 11,1 15,5 15,11 11,15 4,15 1,11'), 'wood', 2.6, { volume: 2.4, edge: -1 });
    flat(c, 'green', 3, '7,1 10,5 8,8 13,12 9,14 4,9 6,6');
    flat(c, 'green', 5, '8,4 7,8 11,12 9,13 5,9 7,6');
    dots(c, 'white', 6, '7,8 4,4');
  },
  39: (c) => {
    // tear of the deep, on the shell it was found in
    c.blob(path('0,9 4,8 8,9.4 12,8 16,9 13,14 8,16 3,14'), 'black', 4, { volume: 2, edge: -1 });
    for (const rib of ['3,10 6,14', '8,11 8,15', '13,10 10,14']) c.line(path(rib), 'black', 1);
    c.blob(path('8,0 10,4 11,7 10,10 8,11 6,10 5,7 6,4'), 'teal', 4, { volume: 2.4, edge: -1 });
    dots(c, 'white', 6, '7,5 7,6 6,7');
  },
  40: (c) => {
    // dragon scale: one scale, with a ring for each century
    c.blob(path('8,0 13,3 14,9 8,16 2,9 3,3'), 'crimson', 3.4, { volume: 2.4, edge: -1 });
    c.line(path('3,8 8,13 12,8'), 'crimson', 1);
    c.line(path('4,5 8,9 12,5'), 'crimson', 1);
    c.line(path('8,1 8,14'), 'flame', 5);
    dots(c, 'white', 6, '5,3 4,4');
  },
  41: (c) => {
    // heart of an ancient dragon
    c.blob(path('8,5 11,2 15,5 13,10 8,15 3,10 1,5 5,2'), 'ruby', 3, { volume: 3, edge: -1 });
    c.line(path('5,8 8,7 10,10 9,13'), 'flame', 5);
    c.line(path('8,7 9,3'), 'flame', 4);
    dots(c, 'white', 6, '4,5 5,4');
  },
  // The width of the horn goes from 7.6 at t 0 to 1.2 at t 1. The ridges are laid across it, and
  // the pale ellipse with the dark one inside closes the thick end as a cut.
  42: (c) => {
    // demon horn
    c.strand(path('4,12 10,12 13,7 11,1'), (t) => 7.6 - t * 6.4, 'plum', 4, { round: 1.6 });
    for (const ridge of ['6,9 7,14', '9,8 12,13', '10,7 14,9', '11,5 14,5']) c.line(path(ridge), 'plum', 2);
    c.ellipse(3, 12, 2.2, 3.6, 'parchment', 4, { edge: -1 });
    c.ellipse(3, 12, 1, 1.8, 'blood', 3);
  },
  43: (c) => {
    // dragon's reverse scale
    c.blob(path('8,15 2,8 3,2 8,4 13,2 14,8'), 'brass', 3.6, { volume: 2.6, edge: -1.4 });
    c.blob(path('8,12 5,8 6,5 8,6 10,5 11,8'), 'ruby', 3.4, { volume: 2 });
    dots(c, 'white', 6, '4,4 4,5');
  },
  44: bone('wood'), // earth dragon bone
  45: fang('parchment', 'poison'), // poison dragon fang
  46: (c) => {
    // phoenix feather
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
    // sand of time
    c.rect(3, 1, 10, 2, 'brass', 4, { edge: -1 });
    c.rect(3, 13, 10, 2, 'brass', 4, { edge: -1 });
    flat(c, 'ice', 3, '4,3 12,3 9,8 12,13 4,13 7,8');
    flat(c, 'brass', 5, '5,5 11,5 8,8');
    flat(c, 'brass', 5, '5,13 8,10 11,13');
    dots(c, 'brass', 5, '7,9 7,10');
  },
  51: (c) => {
    // chronocite
    c.ellipse(8, 8, 7, 7, 'brass', 4, { volume: 2.4, edge: -1 });
    c.ellipse(8, 8, 5, 5, 'blue', 3, { volume: 1.4 });
    c.line(path('8,8 8,4'), 'white', 6);
    c.line(path('8,8 11,9'), 'white', 6);
    dots(c, 'white', 5, '4,5 5,4');
  },
  52: (c) => {
    // void crystal
    flat(c, 'violet', 3, '8,0 14,8 8,15 2,8');
    flat(c, 'violet', 5, '8,0 2,8 5,8 8,4');
    flat(c, 'plum', 2, '14,8 8,15 8,12 11,8');
    // Takes pixels out again instead of painting them dark, so the hole is truly empty. It is a
    // diamond: rows 6 to 10 lose 2, 4, 6, 4 and 2 pixels.
    for (let y = 5; y < 12; y++)
      for (let x = 4; x < 12; x++) if (Math.abs(x - 7.5) + Math.abs(y - 8) < 3.4) c.erase(x, y);
  },
  53: (c) => {
    // causality stone
    c.ellipse(6, 6, 4.6, 4.6, 'ruby', 3, { volume: 3, edge: -1 });
    c.ellipse(10, 10.4, 4.6, 4.6, 'blue', 3, { volume: 3, edge: -1 });
    // The blue ball was painted over the red one; this short red line comes back over the blue and
    // makes the two look linked.
    c.line(path('8,9 9,7'), 'ruby', 4);
    dots(c, 'white', 6, '4,4 8,8');
    c.line(path('12,1 14,4 12,6'), 'brass', 5);
    c.line(path('4,15 2,12 4,11'), 'brass', 5);
  },
  54: (c) => {
    // stardust
    for (const [x, y, s] of grid('5,5,3 11,9,3 5,12,2 12,3,1')) {
      // The third number is the length of the arms, which fade by one tone a pixel: 5, 4, 3, 2 for
      // a star of 3. Both arms pass through the centre, so its white has to be set after the loop.
      for (let k = -s; k <= s; k++) {
        c.set(x + k, y, 'holy', 5 - Math.abs(k));
        c.set(x, y + k, 'holy', 5 - Math.abs(k));
      }
      c.set(x, y, 'white', 6);
    }
  },
  55: orb('night', (c) => {
    // star core
    for (let k = -4; k <= 4; k++) {
      // The rays fade from 6 at the centre to 3.2 at four pixels out, and so end inside the ball.
      c.set(8 + k, 8, 'holy', 6 - Math.abs(k) * 0.7);
      c.set(8, 8 + k, 'holy', 6 - Math.abs(k) * 0.7);
    }
    dots(c, 'holy', 4, '7,7 9,7 7,9 9,9');
    dots(c, 'white', 6, '8,8');
  }),
  56: (c) => {
    // chaos core
    c.ellipse(8, 8, 6.8, 6.8, 'violet', 3, { volume: 3, edge: -1 });
    c.poly(path('9,1 7,5 10,7 6,10 9,15 14,12 15,7 12,2'), 'poison', 3, { edge: -1 });
    c.line(path('8,1 6,5 9,7 5,10 8,14'), 'white', 6);
    dots(c, 'white', 6, '4,5');
  },
  57: (c) => {
    // blood stone
    flat(c, 'blood', 3, '5,2 11,2 14,5 14,11 11,14 5,14 2,11 2,5');
    flat(c, 'blood', 4, '5,2 11,2 10,5 6,5 5,6 2,5');
    flat(c, 'blood', 1, '14,11 11,14 5,14 6,11 10,11 11,10');
    flat(c, 'blood', 5, '6,5 10,5 11,6 5,10 5,6');
    dots(c, 'white', 6, '6,6 7,6 6,7');
  },
  59: (c) => {
    // spirit silver
    c.blob(path('4,1 10,1 15,7 13,13 6,15 10,11 10,7 8,4'), 'silver', 4, { volume: 2.2, edge: -1 });
    c.line(path('6,2 11,4 13,8'), 'white', 6);
    c.line(path('2,6 4,8 2,10'), 'teal', 5);
    c.line(path('5,6 7,8 5,10'), 'teal', 4);
  },
  60: bar('plum', (c) => {
    // magic steel
    c.line(path('6,7 9,5 10,7 7,8'), 'violet', 6);
    c.line(path('3,10 5,12'), 'violet', 5);
  }),
  61: (c) => {
    // dragon iron
    flat(c, 'darksteel', 3, '1,11 3,5 6,6 8,1 11,5 15,4 14,11 10,15 4,14');
    flat(c, 'darksteel', 4, '1,11 3,5 6,6 8,1 8,8 4,11');
    c.line(path('4,12 7,9 8,5'), 'flame', 5);
    c.line(path('7,9 11,11 13,7'), 'flame', 4);
    c.line(path('11,11 10,13'), 'flame', 3);
  },
  62: (c) => {
    // amethyst: a druse in its split stone
    c.blob(path('1,8 3,3 8,1 13,2 15,7 14,12 9,15 3,13'), 'stone', 3.4, { volume: 2, edge: -1 });
    c.blob(path('2,8 4,4 8,2.6 12,4 14,8 12,12 8,13.6 4,12'), 'violet', 0);
    // The letters of the druse are explained by the small key given here, not by the key in glyph,
    // where the same letters stand for other colours.
    drawn(c, 3, 4, DRUSE, { v: ['violet', 5], V: ['violet', 3], P: ['violet', 2], w: ['white', 6] }, 1);
  },
  63: (c) => {
    // deep-sea pearl: the pearl between the two halves of its shell
    c.blob(path('1,9 1,4 5,1 8,0.6 11,1 15,4 15,9 8,12'), 'blue', 2, { volume: 1, edge: -1 });
    for (const rib of ['8,1 8,10', '4,2 7,10', '12,2 9,10', '1,6 6,10', '14,6 10,10'])
      c.line(path(rib), 'blue', 4);
    c.blob(path('0,10 4,12 8,12.6 12,12 16,10 13,15 8,16 3,15'), 'blue', 3.6, { volume: 2, edge: -1 });
    // The pearl needs both shells beneath it. The dark disc is 0.8 larger all round and is left as
    // a ring that separates the white from the blue.
    c.ellipse(8, 8.6, 4.4, 4.4, 'ink', 1);
    c.ellipse(8, 8.6, 3.6, 3.6, 'white', 3.6, { volume: 2.6 });
    dots(c, 'white', 6, '6,7 7,7 6,8');
  },
  64: (c) => {
    // fairy dust
    c.blob(path('8,8 3,1 1,4 3,8'), 'ice', 4, { volume: 1.6, edge: -1 });
    c.blob(path('8,8 13,1 15,4 13,8'), 'ice', 3.6, { volume: 1.6, edge: -1 });
    c.blob(path('8,8 4,9 4,14 7,13'), 'violet', 4, { edge: -1 });
    c.blob(path('8,8 12,9 12,14 9,13'), 'violet', 3.6, { edge: -1 });
    c.line(path('8,5 8,12'), 'ink', 2);
    dots(c, 'white', 6, '3,4 13,4 6,15 10,15 1,10 15,11');
  },
  65: (c) => {
    // giant bone: a whole thigh, thick as a beam
    c.strand(path('5,5 8,8 11,11'), () => 4.8, 'parchment', 3.6, { round: 1.4 });
    for (const [x, y, s] of grid('3.4,5.8,2.4 5.8,3.4,2.4 10.2,12.6,2.4 12.6,10.2,2.4'))
      c.ellipse(x, y, s, s, 'parchment', 3.6, { volume: 2.4, edge: -1 });
    c.line(path('6,5 10,9'), 'parchment', 5);
  },
  66: vial('blood'), // blood of a night fiend
};

const draw = (paint: Draw): Canvas => {
  const c = new Canvas(16, 16);
  paint(c);
  c.outline();
  return c;
};
/** What a category looks like before anybody has told its name. */
const silhouette = (paint: Draw): Picture => {
  // The material is painted in full and then only its shape is used: painted pixels get one of two
  // dark colours and empty ones stay empty. Whoever changes a drawing that a category borrows
  // changes the silhouette with it.
  const c = draw(paint);
  const p = new Picture(16, 16);
  for (let y = 0; y < 16; y++) {
    for (let x = 0; x < 16; x++) {
      if (!c.has(x, y)) continue;
      // Part 255 is taken as the rim, so this relies on draw having outlined the canvas already.
      const rim = c.partAt(x, y) === 255;
      p.set(x, y, rgbOf(rim ? 'l2' : 's1'));
    }
  }
  return p;
};
/** A dragon's skull from the side: horns behind, teeth in front. */
const DRAGON_SKULL = `
  ...........AAA
  .........AAA..
  ....aaa.AAA.AA
  ..aaaaaaaaAAA.
  .aaaakkaaaaA..
  aaaaakkaaaaa..
  akaaaaaaaaaA..
  aaaaaaaaAAa...
  aAaAaAaA..aA..
  .k.k.k...aaA..
  aaaaaaaaaaA...
  .AAAAAAAAA....`;

/**
 * Object.entries gives the ids as strings, and padding makes 1 into material_01. When a name
 * occurs twice, the later entry wins, so a 58 added to MATERIALS would replace the skull. The
 * silhouettes borrow existing drawings by id, metal from 7 and dragon from 40 for example, and an
 * id chosen there must exist in the table, since it is looked up only when the picture is painted.
 */
export const MATERIAL_PICTURES: Record<string, Painter> = Object.fromEntries([
  // dragon bone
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
