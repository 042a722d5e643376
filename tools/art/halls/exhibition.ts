/*
 * Paints the pictures of the exhibition and registers them as painters in one record, keyed by
 * picture name. Two rooms are drawn as full sceneries; mounts, stands and covers are separate
 * layers in the same room coordinates, lit by the mood of their room, so they fit when laid over
 * it. Mounts and stands come as a back and a front layer, with the sword going between them. The
 * loops at the end run once while the module loads and only store functions; a picture is drawn
 * when its painter is called.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import type { Picture } from '../kit/image.ts';
import { EMISSIVE, illuminate, litAsOne, type Mood, Scene } from '../kit/light.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import type { Painter } from '../painters.ts';
import { archPoints, beam, boards, floor, masonry, nails, shade } from '../scenes/building.ts';
import { fillShelf } from '../scenes/things.ts';
import { house } from '../scenes/town.ts';
import { floorShadow } from '../workshop/hearth.ts';

/** The display room's places. Swords are drawn around these points, so the fittings must meet them there. */
const PLACES = {
  1: [160, 66],
  2: [53, 113],
  3: [267, 113],
  4: [64, 95],
  5: [256, 95],
  6: [112, 92],
} as const;
type Place = keyof typeof PLACES;
/** Where the points of leaning swords touch, and those of swords on a stand below their place. */
const LEDGE_Y = 136;
const STAND_FOOT = 30;

const wallMood: Mood = {
  ambient: [134, 122, 150],
  lamps: [
    { x: 160, y: 52, rx: 120, ry: 76, colour: [255, 222, 170], power: 0.6 },
    { x: 64, y: 80, rx: 80, ry: 80, colour: [255, 214, 160], power: 0.5 },
    { x: 256, y: 80, rx: 80, ry: 80, colour: [255, 214, 160], power: 0.5 },
    { x: 160, y: 160, rx: 170, ry: 30, colour: [255, 190, 120], power: 0.4 },
  ],
};
const shopMood: Mood = {
  ambient: [140, 130, 152],
  lamps: [
    { x: 112, y: 60, rx: 70, ry: 70, colour: [220, 232, 255], power: 0.9 },
    { x: 40, y: 80, rx: 80, ry: 80, colour: [255, 214, 160], power: 0.5 },
    { x: 262, y: 90, rx: 60, ry: 70, colour: [255, 224, 170], power: 0.8 },
  ],
};
/** The part of everything that got no part of its own. */
const PLAIN = 1;
/**
 * Each call starts with a new Scene of the default size, so layers share no pixels but do share
 * their coordinates. Lighting comes last because illuminate turns the painted scene into the
 * finished Picture.
 */
const layer = (mood: Mood, paint: (c: Scene) => void): Picture => {
  const c = new Scene();
  paint(c);
  return illuminate(c, mood);
};

function wallScenery(c: Canvas): void {
  // One seeded generator feeds the boards and then the masonry. The seed repeats the same wall on
  // each call, but a changed order or an extra draw in between can alter what follows.
  const rnd = new Random('display wall');
  boards(c, 0, 0, 320, LEDGE_Y, 'wood', 2.7, rnd, 15);
  beam(c, 0, 0, 320, 8, 'wood', 3);
  for (const x of [108, 206]) beam(c, x, 8, 7, LEDGE_Y - 8, 'wood', 3.2);
  for (const x of [0, 315]) beam(c, x, 8, 5, LEDGE_Y - 8, 'wood', 3.2);
  // Ledge, stone and floor join without a gap: with LEDGE_Y at 136 the ledge covers y 134 to 140,
  // the masonry 140 to 152, and the floor starts at 152.
  beam(c, 0, LEDGE_Y - 2, 320, 6, 'wood', 4.2);
  masonry(c, 0, LEDGE_Y + 4, 320, 12, 'stone', 2.8, rnd, { size: 6 });
  floor(c, LEDGE_Y + 16, 'wood', 3, 'display floor');
  // wall lamps between the places
  for (const x of [111, 209]) {
    c.line(
      [
        [x, 42],
        [x, 50],
      ],
      'brass',
      4,
    );
    c.ellipse(x + 0.5, 39, 4, 4.6, 'flame', 5, { part: EMISSIVE });
    c.ellipse(x + 0.5, 39, 2, 2.6, 'flame', 6, { part: EMISSIVE });
    c.rect(x - 3, 44, 7, 2, 'brass', 4, { edge: -1 });
  }
  painting(c, 40, 18, 48, 30, 'hills');
  painting(c, 232, 18, 48, 30, 'sea');
  // the master's hammer hangs by its head on two nails
  c.rect(159, 20, 4, 26, 'parchment', 2.6, { edge: -1 });
  c.rect(149, 14, 24, 10, 'steel', 3, { edge: -1.4, litEdge: 1 });
  for (const x of [155, 165]) c.rect(x, 23, 2, 3, 'ink', 1);
}

/** What the smith has seen of the world. */
function painting(c: Canvas, x: number, y: number, w: number, h: number, view: 'hills' | 'sea'): void {
  c.line(
    [
      [x + w / 2, y - 6],
      [x + 6, y],
    ],
    'linen',
    3,
  );
  c.line(
    [
      [x + w / 2, y - 6],
      [x + w - 6, y],
    ],
    'linen',
    3,
  );
  c.rect(x, y, w, h, 'brass', 3.4, { edge: -1.4, litEdge: 1 });
  for (let py = y + 3; py < y + h - 3; py++) {
    for (let px = x + 3; px < x + w - 3; px++) {
      const u = px - x;
      const v = (py - y) / h;
      const hill = 0.46 + Math.sin(u * 0.2) * 0.09;
      if (view === 'hills') {
        // The near hills swing between 0.61 and 0.75 and the far ones between 0.37 and 0.55, so
        // the bands never cross. At u 0 they begin at 0.74 and 0.46: a pixel at v 0.5 there is far
        // hill, teal.
        const near = 0.68 + Math.sin(u * 0.13 + 2) * 0.07;
        if (v > near) c.set(px, py, 'green', 3.4);
        else if (v > hill) c.set(px, py, 'teal', 3);
        else c.set(px, py, 'flame', v < 0.3 ? 4 : 5);
      } else if (v > 0.56) c.set(px, py, 'blue', (py * 3 + px) % 9 === 0 ? 5 : 3.4);
      else c.set(px, py, 'ice', v < 0.3 ? 3 : 4.4);
    }
  }
  if (view === 'hills') c.ellipse(x + w * 0.66, y + h * 0.34, 3, 3, 'holy', 5);
  else {
    // The boat has fixed offsets while the horizon scales with the height. At a height of 30 the
    // sea begins 17 rows down, exactly where the hull starts; another height would need other
    // offsets.
    c.poly(
      [
        [x + 20, y + 8],
        [x + 20, y + 16],
        [x + 12, y + 16],
      ],
      'white',
      4.4,
    );
    c.poly(
      [
        [x + 21, y + 6],
        [x + 29, y + 16],
        [x + 21, y + 16],
      ],
      'white',
      5,
    );
    c.poly(
      [
        [x + 10, y + 17],
        [x + 32, y + 17],
        [x + 28, y + 21],
        [x + 14, y + 21],
      ],
      'wood',
      3,
    );
  }
}

function shopScenery(c: Canvas): void {
  const rnd = new Random('display shop');
  boards(c, 0, 0, 320, 104, 'wood', 2.7, rnd, 13);
  masonry(c, 0, 92, 320, 14, 'stone', 2.8, rnd, { size: 7 });
  beam(c, 0, 0, 320, 7, 'wood', 3);
  floor(c, 105, 'wood', 3, 'shop floor');
  // the window with its deep sill
  beam(c, 82, 18, 62, 50, 'wood', 3);
  // the houses over the way and the peak behind them look the same in every season
  const outside = { part: EMISSIVE };
  c.rect(86, 22, 54, 42, 'ice', (_, y) => (y > 38 ? 5 : 4), outside);
  // The peak is painted whole in one tone, then its left flank again in a lighter one, and the
  // snow last over both.
  c.poly(path('86,52 93,46 108,31 117,40 123,37 140,51 140,64 86,64'), 'blue', 3, outside);
  c.poly(path('86,52 93,46 108,31 111,40 108,46 113,64 86,64'), 'blue', 4, outside);
  c.poly(path('108,31 115,38 111,38 109,41 106,38 103,40 101,38'), 'white', 4, outside);
  for (const [x, w, h, roof] of [
    [91, 17, 9, 'copper'],
    [115, 20, 7, 'plum'],
  ] as const)
    house(c, { x, y: 64, w, h, roof, part: EMISSIVE });
  // The bars go over the finished view. They cut the opening of 54 by 42 pixels into four columns
  // 12 wide and, with the crossbar, two rows 20 high.
  for (const x of [98, 112, 126]) c.rect(x, 22, 2, 42, 'wood', 2.6, outside);
  c.rect(86, 42, 54, 2, 'wood', 2.6, outside);
  // the door to the street
  c.poly(archPoints(206, 250, 20, 106), 'stone', 3.8, { edge: -1.4, litEdge: 1 });
  // The inner arch as a set of pixels. It is handed to boards as a test, so the planks end at the
  // curve and four pixels of stone remain around them.
  const way = c.inside(archPoints(210, 246, 24, 106));
  boards(c, 210, 24, 36, 82, 'wood', 3.4, rnd, 7, (x, y) => way.has(x, y));
  for (const y of [48, 88]) c.rect(212, y, 26, 3, 'darksteel', 3.8, { litEdge: 1, edge: -1 });
  c.ellipse(239, 72, 2.6, 2.8, 'brass', 4, { volume: 2 });
  // shelves, and the counter at the left edge
  c.rect(160, 26, 38, 66, 'darkwood', 1.6);
  for (const y of [46, 68, 90]) {
    fillShelf(c, 163, 195, y, 16, rnd);
    beam(c, 158, y, 42, 3, 'wood', 4);
  }
  shade(c, path('88,106 140,106 196,180 96,180'), 0.6);
  coats(c);
}
/** What customers forgot: each coat on its own peg. */
function coats(c: Canvas): void {
  beam(c, 258, 50, 54, 5, 'wood', 3.8);
  for (const [x, cloth] of [
    [267, 'green'],
    [285, 'blue'],
    [303, 'crimson'],
  ] as const) {
    // Each coat is drawn around its own zero point and moved to its peg. The sleeves reach 9
    // pixels to either side and the pegs are 18 apart, so neighbours touch without overlapping.
    const at = (pts: string) => path(pts).map(([a, b]): Point => [x + a, 56 + b]);
    c.poly(at('-2,0 2,0 7,3 8,10 6,26 7,36 -7,36 -6,26 -8,10 -7,3'), cloth, 2.6, { volume: 1.4, edge: -1 });
    c.poly(at('-7,4 -4,6 -5,24 -8,24 -9,10'), cloth, 3.4, { edge: -1 });
    c.poly(at('7,4 4,6 5,24 8,24 9,10'), cloth, 2, { edge: -1 });
    c.line(at('0,4 0,35'), cloth, 1);
    c.poly(at('-3,0 0,4 3,0'), 'ink', 1);
    c.rect(x - 1, 53, 2, 4, 'brass', 4, { edge: -1 });
  }
}

/** A board with two iron hooks; the front layer is their upturned ends, over the blade. */
function wallMount(c: Canvas, x: number, y: number, front: boolean): void {
  if (front) {
    for (const dx of [-20, 16]) {
      c.rect(x + dx, y + 1, 5, 5, 'darksteel', 3, { edge: -1 });
      c.rect(x + dx, y + 1, 5, 1, 'darksteel', 4.4);
    }
    return;
  }
  c.poly(
    [
      [x - 40, y - 13],
      [x + 40, y - 13],
      [x + 43, y],
      [x + 40, y + 13],
      [x - 40, y + 13],
      [x - 43, y],
    ],
    'wood',
    3.8,
    { edge: -1.4, litEdge: 1 },
  );
  c.poly(
    [
      [x - 37, y - 10],
      [x + 37, y - 10],
      [x + 39, y],
      [x + 37, y + 10],
      [x - 37, y + 10],
      [x - 39, y],
    ],
    'crimson',
    2.2,
    { edge: 0.8 },
  );
  nails(c, x - 39, x + 40, y - 12, 76);
  for (const dx of [-19, 17]) c.rect(x + dx, y - 8, 3, 13, 'darksteel', 2.6, { edge: -1, litEdge: 1 });
}
/** A felt strip on the wall, and a lip on the ledge that keeps the point from slipping. */
function leanMount(c: Canvas, x: number, front: boolean): void {
  if (front) {
    // The point rests at LEDGE_Y, 136; the lip spans 134 to 138 and so hides its last two pixels.
    c.rect(x - 12, LEDGE_Y - 2, 25, 4, 'brass', 3.4, { edge: -1, litEdge: 1 });
    return;
  }
  c.poly(
    [
      [x - 17, 74],
      [x + 18, 74],
      [x + 18, LEDGE_Y],
      [x - 17, LEDGE_Y],
    ],
    'wood',
    3.8,
    { edge: -1.4, litEdge: 1 },
  );
  c.rect(x - 14, 77, 29, LEDGE_Y - 79, 'blue', 1.8, { edge: 0.8 });
  c.rect(x - 10, 92, 21, 3, 'brass', 3, { edge: -1 });
  c.ellipse(x + 0.5, LEDGE_Y - 1, 15, 2.6, 'wood', 2, {});
}
/** A foot with a socket and a fork at the height of the guard. */
function standMount(c: Canvas, x: number, y: number, front: boolean): void {
  const foot = y + STAND_FOOT;
  if (front) {
    // Starts at foot - 3, the middle of the socket, so this layer covers the near half of the hole
    // and the point seems to stand in it.
    c.poly(
      [
        [x - 11, foot - 3],
        [x + 12, foot - 3],
        [x + 15, foot + 6],
        [x - 14, foot + 6],
      ],
      'wood',
      3.8,
      { edge: -1, litEdge: 1 },
    );
    c.rect(x - 4, foot, 9, 3, 'brass', 4, { edge: -1 });
    return;
  }
  floorShadow(c, x + 1, foot + 6, 19, 3);
  c.ellipse(x + 0.5, foot - 3, 13, 3.4, 'wood', 4.6, { edge: -1 });
  c.ellipse(x + 0.5, foot - 3, 5, 1.6, 'ink', 1);
  // From y - 6 the posts are 34 long and end at foot - 2, inside the ellipse of the foot, so no
  // gap shows.
  c.rect(x + 9, y - 6, 3, STAND_FOOT + 4, 'wood', 3, { edge: -1, litEdge: 1 });
  c.rect(x - 11, y - 6, 3, STAND_FOOT + 4, 'wood', 3.6, { edge: -1, litEdge: 1 });
  c.line(
    [
      [x - 10, y - 6],
      [x - 6, y - 2],
      [x + 7, y - 2],
      [x + 11, y - 6],
    ],
    'brass',
    4.4,
  );
  c.line(
    [
      [x - 10, y - 5],
      [x - 6, y - 1],
      [x + 7, y - 1],
      [x + 11, y - 5],
    ],
    'brass',
    2.6,
  );
}
/** Not yet part of the shop: a stand under a grey sheet, in shadow. The corners press through the cloth. */
function cover(c: Canvas, x: number, top: number, bottom: number, half: number): void {
  floorShadow(c, x, bottom, half + 4, 3);
  const at = (k: number, y: number): Point => [x + half * k, y];
  c.poly(
    [
      at(-0.72, top + 4),
      at(-0.6, top),
      at(0.6, top),
      at(0.72, top + 4),
      at(0.84, bottom - 8),
      at(1, bottom),
      at(0.5, bottom - 2),
      at(0, bottom + 1),
      at(-0.5, bottom - 2),
      at(-1, bottom),
      at(-0.84, bottom - 8),
    ],
    'stone',
    (px) => (px > x + half * 0.4 ? 1.6 : 2.4),
    { edge: -1, litEdge: 0.7 },
  );
  c.line([at(-0.6, top + 4), at(0.6, top + 4)], 'stone', 1.4);
  // The lower ends are spread by 1.3, so the folds fan out with the widening sheet: -0.5 above
  // becomes -0.65 at the hem.
  for (const k of [-0.5, -0.1, 0.36]) c.line([at(k, top + 6), at(k * 1.3, bottom - 3)], 'stone', 1.4);
  const tie = (top + bottom) / 2 + 4;
  c.line(
    [
      [x - half * 0.92, tie],
      [x, tie + 2.6],
      [x + half * 0.92, tie],
    ],
    'wood',
    3,
  );
  c.line(
    [
      [x - half * 0.92, tie + 1],
      [x, tie + 3.6],
      [x + half * 0.92, tie + 1],
    ],
    'wood',
    1.6,
  );
  c.ellipse(x + 2, tie + 3, 2.4, 2, 'wood', 4, { edge: -1 });
}

/** A cloth nailed over a mount on the wall: its corners hold, its lower edge sags. */
function nailedCloth(c: Canvas, x: number, y: number): void {
  const at = (pts: string) => path(pts).map(([a, b]): Point => [x + a, y + b]);
  // The outline has to stay larger than the board of wallMount, which reaches 43 to the sides and
  // 13 up and down, or the board would show around the cloth.
  c.poly(
    at('-45,-16 -20,-14 0,-13.4 20,-14 45,-16 47,0 46,17 30,20 14,18 0,21 -16,18 -31,20 -46,17 -47,0'),
    'stone',
    2.4,
    { edge: -1, litEdge: 0.7 },
  );
  c.poly(at('20,-13 44,-15 46,0 45,16 30,19 26,4'), 'stone', 1.8);
  for (const fold of ['-43,-13 -30,2 -31,18', '-42,-14 -10,-6 14,-5', '43,-13 30,0 30,18', '0,-11 -3,6 0,19'])
    c.line(at(fold), 'stone', 1.2);
  for (const [a, b] of path('-44,-14 0,-12 43,-14')) c.rect(x + a, y + b, 2, 2, 'brass', 4);
}

const key = (name: string) => `backgrounds/exhibition_${name}`;
/**
 * The index of the halls copies these entries when it loads, so the loops below have to add theirs
 * while this module loads; anything added later would not reach that copy.
 */
export const EXHIBITION: Record<string, Painter> = {
  [key('wall')]: () => layer(wallMood, wallScenery),
  [key('shop')]: () => layer(shopMood, shopScenery),
};
/**
 * Nine fixtures: a wall mount and a lean mount for places 1, 4 and 5, and a stand for 2, 3 and 6.
 * leanMount takes no y, so it is wrapped to fit the common signature.
 */
const fixtures: readonly (readonly [
  Place,
  string,
  (c: Canvas, x: number, y: number, front: boolean) => void,
])[] = [
  ...([1, 4, 5] as const).flatMap((place) => [
    [place, 'wall', wallMount] as const,
    [place, 'lean', (c: Canvas, x: number, _y: number, front: boolean) => leanMount(c, x, front)] as const,
  ]),
  ...([2, 3, 6] as const).map((place) => [place, 'stand', standMount] as const),
];
for (const [place, kind, draw] of fixtures) {
  const mood = kind === 'stand' ? shopMood : wallMood;
  const [x, y] = PLACES[place];
  // Returns a painter instead of a picture, so nothing is drawn yet. The constants belong to one
  // turn of the loop, so each painter keeps its own place, mood and draw function.
  const fixture = (front: boolean) => () =>
    layer(mood, (c) => {
      draw(c, x, y, front);
      litAsOne(c, PLAIN, x, y);
    });
  // Place 1 with kind wall gives backgrounds/exhibition_1_wall, and its front layer adds _front;
  // nine fixtures make 18 entries.
  EXHIBITION[key(`${place}_${kind}`)] = fixture(false);
  EXHIBITION[key(`${place}_${kind}_front`)] = fixture(true);
}
for (const place of [3, 4, 5, 6] as const) {
  const [x, y] = PLACES[place];
  const onWall = place === 4 || place === 5;
  const mood = onWall ? wallMood : shopMood;
  EXHIBITION[key(`${place}_cover`)] = () =>
    layer(mood, (c) => {
      // The sheet is measured from the place like the stand itself: at place 6, y 92, it hangs
      // from y 70 to 126 and reaches 19 pixels to each side.
      if (onWall) nailedCloth(c, x, y);
      else cover(c, x, y - 22, y + STAND_FOOT + 4, 19);
      litAsOne(c, PLAIN, x, y);
    });
}
