/*
 * Paints one table by a window and varies it into four letters. Each exported scene hands letter
 * an object with sky, light, weather and things to lay beside the sheet; desk paints the common
 * picture from the window forwards and calls extra last. That painting uses rows 62 lower than the
 * finished picture and is moved up as a whole, whereas the sky function and the lamps are written
 * for the finished rows.
 */
import { EMISSIVE, litAsOne, type Mood, type Scene } from '../kit/light.ts';
import { type ColourName, type RGB, rgbOf } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { beam, boards, shade } from '../scenes/building.ts';
import { candle } from '../scenes/things.ts';

interface Letter {
  sky: readonly ColourName[];
  ambient: RGB;
  lamp: RGB;
  /** what lies beside the letter */
  extra: (c: Scene) => void;
  rain?: boolean;
  burning?: boolean;
}
/** Everything is painted as seen from a chair and then moved up, so that the letter lies above the text. */
const RISE = 62;
/** A letter on the counter, read by the window. The weather knows what it says. */
function letter(c: Scene, o: Letter): Mood {
  c.moved(0, -RISE, () => desk(c, o));
  litAsOne(c, PAPER, 176, 66);
  litAsOne(c, QUILL, 70, 48);
  return {
    ambient: o.ambient,
    lamps: [
      { x: 263, y: 116 - RISE, rx: 100, ry: 60, colour: [255, 206, 146], power: 0.25 },
      { x: 160, y: 10, rx: 130, ry: 80, colour: o.lamp, power: 0.9 },
    ],
  };
}
/**
 * Part numbers for litAsOne. An extra needs a number of its own, as the hourglass has with 103, or
 * it would share the light of the paper or the quill.
 */
const PAPER = 101;
const QUILL = 102;
/** What the fire has eaten of a letter: places and sizes. */
const HOLES = grid('208,108,12 216,120,7 192,105,6 224,134,7');
function desk(c: Scene, o: Letter): void {
  const rnd = new Random('letter');
  boards(c, 0, 0, 320, 96, 'wood', 2.2, rnd, 14);
  c.rect(76, 6, 168, 82, 'wood', 3, { edge: -1.4, litEdge: 1 });
  const sky = o.sky;
  for (let y = 11; y < 83; y++) {
    for (let x = 81; x < 239; x++) {
      const frame = x % 53 < 2 || y === 46 || y === 47;
      // The hills rise to between about row 72 and 82, in points some 44 pixels apart with a small
      // wave on top. At x 100 the edge is near 76. Whatever is neither bar nor hill is erased,
      // which leaves it open to the sky function.
      const ridge = 82 - Math.abs(((x * 0.9) % 40) - 20) * 0.5 + Math.sin(x * 0.3);
      if (frame) c.set(x, y, 'wood', 2.6);
      else if (y > ridge) c.set(x, y, 'night', 2.4 + (y - ridge) * 0.02, EMISSIVE);
      else c.erase(x, y);
    }
  }
  c.sky = (x, y) => {
    // After the move the window ends at row 20, which is why 22 rows span the whole gradient. The
    // cap of 0.999 keeps i below the last colour. With four colours, row 9 gives a k of about 1.5:
    // halfway from the second to the third.
    const k = Math.min(0.999, Math.max(0, (y + 2) / 22 + Math.sin(x * 0.05) * 0.05)) * (sky.length - 1);
    const i = Math.floor(k);
    const [a, b] = [rgbOf(sky[i]), rgbOf(sky[Math.min(sky.length - 1, i + 1)])];
    return [0, 1, 2].map((n) => a[n] + (b[n] - a[n]) * (k - i)) as RGB;
  };
  if (o.rain)
    for (let k = 0; k < 110; k++) {
      const x = 82 + rnd.next() * 154;
      const y = 12 + rnd.next() * 64;
      // The clip lets a drop through on hills, open sky and earlier drops but not on the bars, so
      // the rain stays outside. The window must be painted first.
      c.line(
        [
          [x, y],
          [x - 2, y + 5],
        ],
        'ice',
        rnd.next() < 0.3 ? 5 : 3,
        { part: EMISSIVE, clip: (a, b) => c.partAt(a, b) === EMISSIVE || !c.has(a, b) },
      );
    }
  beam(c, 70, 86, 180, 6, 'wood', 4);
  // the table
  for (let y = 98; y < 180 + RISE; y++) {
    for (let x = 0; x < 320; x++) {
      // Boards widen towards the viewer: the seams fall about 7, 17, 36 and 77 rows below row 98.
      // The whole part counts boards, and the fraction tells how far into one the row lies.
      const at = ((y - 98) * 0.9) / (5 + (y - 98) * 0.16);
      const board = Math.floor(at);
      const grain = Math.sin(y * 0.7 + board * 2.1 + Math.sin(x * 0.026 + board) * 1.1);
      c.set(
        x,
        y,
        'wood',
        3.4 +
          (board % 2) * 0.3 -
          (at - board < 0.07 ? 1.4 : 0) -
          (grain > 0.93 ? 0.9 : grain < -0.95 ? -0.6 : 0),
      );
      // Pixels borrow their light from a shared spot, nine wide and near the upper edge of their
      // board, so light falls on the table in blocks and not as a smooth slope. On board 1, x 100
      // takes the light of 102.
      c.litAt(x, y, Math.floor(x / 9) * 9 + (board % 3) * 3, y - (at - board) * 5);
    }
  }
  beam(c, 0, 95, 320, 4, 'wood', 4.6);
  // envelope and sheet
  shade(c, path('94,152 230,146 236,158 100,166'), -1.4);
  c.poly(path('82,138 132,128 146,152 94,163'), 'parchment', 3.4, { edge: -1.2, part: PAPER });
  c.line(path('82,138 118,148 132,128'), 'parchment', 2, { part: PAPER });
  // Distance to the nearest burnt edge: below 0 inside a hole, and 99 when nothing burns, which
  // the tests below treat as whole paper. At (208, 120) the second hole is nearest and gives 1, so
  // the paper is charred there.
  const burnt = (x: number, y: number) =>
    o.burning ? Math.min(...HOLES.map(([hx, hy, r]) => Math.hypot(x - hx, (y - hy) * 1.2) - r)) : 99;
  c.poly(
    path('116,112 206,106 226,148 128,156'),
    'parchment',
    (x, y) => {
      const far = burnt(x, y);
      return far < 1.6 ? 0 : far < 3.4 ? 2 : 4.6;
    },
    { edge: -1.2, part: PAPER, clip: (x, y) => burnt(x, y) > 0 },
  );
  // the fold runs between two lines, from edge to edge
  c.line(path('122,130 213,124'), 'parchment', 4, { part: PAPER });
  for (let k = 0; k < 7; k++) {
    const y = 117 + k * 5;
    const from = 126 + k * 1.6;
    const long = k === 6 ? 34 : 70 + ((k * 17) % 12);
    // The slope of 0.07 follows the tilt of the sheet, and the last line is cut short at 34. Two
    // pixels in nine stay bare as gaps, and the ink keeps three pixels away from a burnt edge.
    c.line(
      [
        [from, y],
        [from + long, y - long * 0.07],
      ],
      'ink',
      4,
      { part: PAPER, clip: (x, py) => (x * 7 + k * 3) % 9 > 1 && burnt(x, py) > 3 },
    );
  }
  c.ellipse(206, 143, 5, 4.4, 'red', 3, { volume: 2.6, edge: -1 });
  if (o.burning) {
    // its edge still glows here and there
    for (let y = 104; y < 140; y++)
      for (let x = 186; x < 226; x++)
        if (c.partAt(x, y) === PAPER && burnt(x, y) < 1 && (x + y * 3) % 7 < 3)
          c.set(x, y, 'flame', 3 + (x % 2), EMISSIVE);
  }
  candle(c, 262, 142, 24, 2);
  // quill and ink
  c.ellipse(66, 128, 9, 4, 'ink', 3, { edge: -1 });
  c.rect(58, 114, 16, 14, 'darksteel', 3, { volume: 2, edge: -1 });
  c.strand(path('68,114 78,96 92,78'), (t) => 2 + Math.sin(t * 3.1) * 7, 'white', 4, {
    round: 1.2,
    part: QUILL,
  });
  c.line(path('68,115 92,78'), 'silver', 2, { part: QUILL });
  o.extra(c);
}
/** Something has begun to turn. */
export const letterTurn = (c: Scene): Mood =>
  letter(c, {
    sky: ['n1', 'p2', 'p3', 'f4'],
    ambient: [136, 114, 146],
    lamp: [240, 170, 220],
    extra: (s) => {
      // an hourglass, half run
      const part = 103;
      for (const y of [108, 146]) s.rect(22, y, 24, 4, 'brass', 4, { edge: -1, litEdge: 1, part });
      s.poly(path('25,112 43,112 35.6,129 43,146 25,146 32.4,129'), 'ice', 3.4, { edge: -1, part });
      s.poly(path('28,119 40,119 35,128 33,128'), 'parchment', 4, { part });
      s.poly(path('27,146 34,138 41,146'), 'parchment', 4, { part });
      for (const y of [130, 133, 136]) s.set(34, y, 'parchment', 4, part);
      litAsOne(s, part, 110, 40);
    },
  });
/** Good news, early. */
export const letterLight = (c: Scene): Mood =>
  letter(c, {
    sky: ['n5', 'i5', 'b5', 'f4'],
    ambient: [182, 168, 164],
    lamp: [255, 230, 170],
    extra: (s) => {
      // flowers from somebody's garden
      s.poly(path('24,126 44,126 41,150 27,150'), 'teal', 3.4, { volume: 2.4, edge: -1 });
      // The third number picks red, white or brass, so it must stay below 3. Stems and blossoms
      // are drawn in turn, and a later stem may cross an earlier flower.
      for (const [x, y, k] of grid('24,112,0 34,104,1 44,112,2 29,108,2 40,106,0 34,114,1')) {
        s.line(
          [
            [34, 128],
            [x, y],
          ],
          'green',
          3,
        );
        s.ellipse(x, y, 4.4, 4, (['red', 'white', 'brass'] as const)[k], 4, { volume: 2.4, edge: -1.4 });
        s.set(x, y, 'brass', 5);
      }
    },
  });
/** Somebody is not coming back. */
export const letterLoss = (c: Scene): Mood =>
  letter(c, {
    sky: ['s1', 's2', 's3'],
    ambient: [104, 112, 150],
    lamp: [140, 160, 210],
    rain: true,
    extra: (s) => {
      // a name tag on a broken cord, and a lily
      s.line(path('16,140 26,132 40,136 46,146'), 'leather', 4);
      s.poly(path('40,144 54,142 56,152 42,154'), 'steel', 4.4, { edge: -1, litEdge: 1 });
      s.line(path('44,148 52,147'), 'steel', 1);
      s.line(path('16,166 58,158'), 'green', 3);
      for (const [x, y] of path('60,154 64,158 61,162 66,154'))
        s.ellipse(x, y, 4, 2.4, 'white', 4.4, { volume: 2, edge: -1.2 });
    },
  });
/** The blade has won. */
export const letterFall = (c: Scene): Mood =>
  letter(c, {
    sky: ['ink1', 'f0', 'f1', 'f2'],
    ambient: [140, 102, 120],
    lamp: [220, 110, 100],
    burning: true,
    extra: (s) => {
      // the point of the sword came with it
      shade(s, path('238,168 286,158 300,150 296,156 288,162 240,172'), -1.4);
      // The whole shape in a dark tone, then the upper face lighter over it, then a white line
      // along the jagged break. EMISSIVE lets the steel keep these tones in the dim room.
      s.poly(path('240,157 284,148 298,147 287,156 237,166 240,163 236,161 241,160'), 'steel', 2, {
        part: EMISSIVE,
      });
      s.poly(path('240,157 284,148 298,147 240,161 241,160'), 'steel', 4, { part: EMISSIVE });
      s.line(path('240,157 241,160 237,161 240,163 238,165'), 'white', 5, { part: EMISSIVE });
    },
  });
