/*
 * Paints the open-air places, by and large from far to near: sky, ridges and ground, then
 * buildings, then people and goods, so moving a line can change what stands in front. Distant
 * things carry HAZE plus a number, larger the further off they are, and the haze colour goes back
 * in the Mood with the ambient light and lamps. Nearer things use numbers from 101 up where
 * litAsOne has to address them. Small pictures are spelled out in letters or built on canvases of
 * their own and then laid into the scene.
 */
import { Canvas } from '../kit/canvas.ts';
import { drawn, type Letters } from '../kit/drawn.ts';
import { EMISSIVE, HAZE, type Lamp, litAsOne, type Mood, type Scene } from '../kit/light.ts';
import type { RampName } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { floor, masonry, opening } from '../scenes/building.ts';
import { folk } from '../scenes/folk.ts';
import { grass, ground, paintSky, pine, ridge, stars, tree } from '../scenes/nature.ts';
import { fire, sparks } from '../scenes/things.ts';
import {
  banner,
  castleWall,
  house,
  longHouse,
  paperLantern,
  stall,
  tent,
  torch,
  tower,
  wagon,
} from '../scenes/town.ts';

/**
 * The fire colour shared by four scenes, so a change here warms or cools all of them.
 */
const warm = (x: number, y: number, rx: number, ry: number, power: number): Lamp => ({
  x,
  y,
  rx,
  ry,
  colour: [255, 176, 96],
  power,
});
/** A road that comes over the far hill towards the viewer and gets wider. */
export function road(c: Canvas, top: number, centre: number, bend: number, half: number): void {
  // v runs from 0 at the top to almost 1 at the bottom edge and drives bend and width alike. In
  // openRoad (top 104, half 52) row 142 of 180 has v 0.5: the middle lies near 191 and w is about
  // 19, so the road covers roughly 171 to 210. With top at or below the bottom edge nothing is
  // drawn.
  for (let y = top; y < c.h; y++) {
    const v = (y - top) / (c.h - top);
    const middle = centre + Math.sin(v * 2.6) * bend;
    const w = 2 + half * v ** 1.6;
    for (let x = Math.round(middle - w); x < middle + w; x++) {
      // Two ruts run halfway between the middle and the edges and thicken as they come closer.
      // They are left out while w is 6 or less, where they would crowd the road.
      const isRut = w > 6 && Math.abs(Math.abs(x - middle) - w * 0.5) < 0.5 + v * 2;
      c.set(x, y, 'wood', isRut ? 3 : 4);
    }
  }
}

/** Where no price tags hang: stalls under lanterns, faces under hoods. */
export function nightMarket(c: Scene): Mood {
  paintSky(c, { stops: ['ink0', 'ink1', 'p0', 'p1'], horizon: 96 });
  stars(c, 'market', 40, 50);
  for (const [x, w, h, part] of grid('0,44,52,101 38,40,66,102 250,42,60,103 286,44,50,104')) {
    house(c, { x, y: 116, w, h, roof: 'night', wall: 'stone', lit: true, part });
    litAsOne(c, part, x + w / 2, 100);
  }
  for (const [x, w] of path('96,34 132,30 168,34 206,32'))
    house(c, { x, y: 108, w, h: 34, roof: 'plum', wall: 'stone', part: HAZE + 4, lit: true });
  litAsOne(c, HAZE + 4, 140, 96);
  floor(c, 112, 'stone', 2.6, 'market', { stone: true, plank: 15 });
  folk(c, 'warming', 122, 121, { head: 'hood', wears: { c: 'plum', k: 'plum' } });
  folk(c, 'lighting', 208, 121, { head: 'beard', left: true, wears: { c: 'wood', h: 'black' } });
  stall(c, 8, 140, 66, 'violet', 'night', 'a', 105);
  stall(c, 254, 140, 68, 'crimson', 'night', 'b', 106);
  stall(c, 106, 124, 44, 'teal', 'night', 'c', 107);
  stall(c, 180, 124, 44, 'plum', 'brass', 'd', 108);
  // Pairs of part and x, not points: each stall takes the light found near its own middle, on row
  // 100.
  for (const [part, x] of path('105,40 106,288 107,128 108,202')) litAsOne(c, part, x, 100);
  for (let x = 0; x < 320; x++) {
    // The cord hangs in three swags: it touches row 30 at both ends and at about 107 and 213, and
    // sinks to 44 between them.
    const y = 30 + Math.abs(Math.sin((x / 320) * Math.PI * 3)) * 14;
    c.set(x, y, 'ink', 2);
  }
  const lanterns = grid('22,40,0 52,50,1 84,42,2 118,44,0 160,52,1 202,44,0 238,42,0 270,50,1 300,40,2');
  for (const [x, y] of lanterns) c.rect(x, 30, 1, y - 16, 'silver', 1, { part: EMISSIVE });
  // The third number chooses the colour here and again in the lamps below: 0 flame, 1 violet, 2
  // teal. The two must agree, or a lantern throws light of another colour.
  for (const [x, y, k] of lanterns) paperLantern(c, x, y + 20, (['flame', 'violet', 'teal'] as const)[k]);
  folk(c, 'offering', 128, 141, { head: 'hood', wears: { c: 'teal', k: 'teal', y: 'teal' } });
  folk(c, 'bargaining', 164, 142, { head: 'brim', left: true, wears: { c: 'green', k: 'leather' } });
  folk(c, 'lighting', 204, 146, { head: 'hood', wears: { c: 'plum', k: 'plum' } });
  folk(c, 'hauling', 244, 146, { head: 'hood', left: true, wears: { c: 'leather', k: 'blue', y: 'wood' } });
  return {
    ambient: [136, 124, 176],
    haze: [66, 44, 108],
    lamps: [
      ...lanterns.map(
        ([x, y, k]): Lamp => ({
          x,
          y: y + 28,
          rx: 30,
          ry: 44,
          colour: k === 0 ? [255, 170, 90] : k === 1 ? [206, 120, 255] : [110, 224, 230],
          power: 1.1,
        }),
      ),
      warm(160, 146, 120, 44, 0.9),
    ],
  };
}

export function dragonVale(c: Scene): Mood {
  // The place of the sun is repeated by hand: the lamp below has the same centre, and the dragon
  // is built round x 206 to stand before it. Move them together.
  paintSky(c, {
    stops: ['n2', 'p3', 'rose', 'f4', 'b5'],
    horizon: 104,
    sun: { x: 206, y: 74, r: 10, colour: 'b5', glow: 80 },
    clouds: [
      [3, 30, 7, 'p4'],
      [5, 56, 5, 'blush'],
    ],
  });
  ridge(c, 112, 66, 'vale1', 'violet', 3, HAZE + 6, { peaks: 5, spur: 0.5 });
  ridge(c, 120, 54, 'vale2', 'plum', 3, HAZE + 4, { peaks: 6, spur: 0.4 });
  ground(c, () => 117, 'plum', 2.6, 'foot of the vale', HAZE + 4);
  // Drawn between the second and the third ridge, so that the nearer one can cover its lower
  // parts.
  dragon(c);
  ridge(c, 134, 42, 'vale3', 'plum', 2.6, HAZE + 2, { peaks: 5, spur: 0.6 });
  ground(c, () => 131, 'plum', 3, 'vale floor', HAZE + 2);
  // a lake far below catches the sky
  c.blob(path('138,141 156,136 184,135 204,133 232,136 244,139 222,142 196,141 172,144'), 'flame', 4, {
    part: EMISSIVE,
  });
  c.blob(path('186,138 204,135 226,137 212,140'), 'flame', 5, { part: EMISSIVE });
  for (const [x, h] of path('10,40 24,52 40,36')) pine(c, x, 144, h, { tone: 1.6 });
  // The ledge is lowest near x 175 and climbs by about a pixel in ten to both sides, which leaves
  // the lake open to view.
  ground(c, (x) => 148 - Math.abs(x - 175) * 0.1 + Math.sin(x * 0.07) * 2, 'stone', 2.4, 'ledge');
  // somebody keeps watch on a crag
  for (const [x, h] of path('290,44 308,54')) pine(c, x, 114, h, { tone: 1.6 });
  const crag = path(
    '226,150 238,126 246,120 252,109 262,105 276,106 290,107 302,104 320,102 320,180 216,180',
  );
  c.poly(crag, 'stone', 2, { part: 101 });
  for (const face of [
    '238,126 246,120 252,109 262,105 264,120 256,140 258,156 232,180 216,180 226,150',
    '282,107 290,107 302,104 298,122 288,132',
  ])
    c.poly(path(face), 'stone', 3, { part: 101 });
  c.line(crag.slice(1, 9), 'stone', 4, { part: 101 });
  litAsOne(c, 101, 300, 150);
  folk(c, 'watching', 266, 106, { left: true, wears: { c: 'blue' } });
  return {
    ambient: [150, 124, 156],
    haze: [236, 150, 130],
    lamps: [{ x: 206, y: 74, rx: 170, ry: 90, colour: [255, 196, 130], power: 0.6 }],
  };
}
/** Wings spread before the sun, the neck between them, the head turned to whoever looks. */
function dragon(c: Canvas): void {
  const part = HAZE + 1;
  // Turns offsets into picture points round (206, 64). A side of -1 mirrors them, so one list
  // serves for both wings: 72,-25 becomes (278, 39) or (134, 39).
  const at = (pts: string, side = 1) => path(pts).map(([x, y]) => [206 + side * x, 64 + y] as const);
  const limb = (pts: string, from: number, to: number, tone: number) =>
    c.strand(at(pts), (t) => from + (to - from) * t, 'crimson', tone, { part, edge: -0.6, round: 0.5 });
  for (const side of [-1, 1]) {
    c.poly(
      at('5,-3 16,-17 30,-27 50,-31 72,-25 61,-20 56,-9 47,-13 41,2 32,-4 24,9 17,3 8,10', side),
      'crimson',
      side < 0 ? 1.6 : 1.2,
      { part },
    );
    for (const finger of ['30,-26 56,-10', '29,-25 41,1', '28,-24 24,8'])
      c.line(at(finger, side), 'crimson', 0, { part });
    c.strand(at('5,-2 17,-16 30,-26 50,-30 72,-25', side), (t) => 4 - t * 2.8, 'crimson', 3, {
      part,
      edge: 0,
      round: 0,
    });
  }
  limb('6,8 22,11 35,18 37,29 27,34', 10, 2, 2.9);
  c.poly(at('30,29 18,33 28,40'), 'crimson', 2.6, { part });
  c.blob(at('-9,-6 0,-11 10,-6 14,6 8,16 -3,17 -11,8'), 'crimson', 3, { part, volume: 0.9, edge: -1 });
  limb('-6,13 -12,20 -20,20', 6, 2.6, 2);
  limb('4,14 1,23 -6,27', 6, 2.6, 3);
  limb('0,-4 5,-16 2,-26 -7,-31', 12, 6, 2.8);
  for (const y of [-6, -2, 2, 6, 10]) c.line(at(`-7,${y} -2,${y + 1}`), 'flame', 3.4, { part });
  c.poly(at('0,-37 13,-42 4,-33'), 'parchment', 3, { part });
  c.poly(at('-3,-38 8,-47 1,-35'), 'parchment', 4, { part });
  c.poly(at('-27,-30 -25,-34 -14,-36 -9,-40 0,-38 3,-32 -2,-27 -10,-26 -14,-28'), 'crimson', 3, { part });
  c.poly(at('-24,-27 -13,-27 -6,-25 -10,-22 -20,-23'), 'crimson', 2, { part });
  c.line(at('-26,-29 -12,-28'), 'ink', 0, { part });
  // The eye is given in picture coordinates, not through at, so it has to be moved by hand if the
  // dragon moves. EMISSIVE makes it glow and keeps it out of the part that is lit as one below.
  c.rect(194, 28, 2, 2, 'flame', 5, { part: EMISSIVE });
  litAsOne(c, part, 150, 60);
}

export function warCamp(c: Scene): Mood {
  paintSky(c, {
    stops: ['ink2', 'p1', 'f1', 'o1', 'f4'],
    horizon: 106,
    clouds: [
      [2, 34, 8, 'p0'],
      [7, 62, 6, 'f0'],
    ],
  });
  ridge(c, 108, 26, 'camp', 'plum', 2, HAZE + 5, { peaks: 9 });
  ground(c, (x) => 104 + Math.sin(x * 0.03) * 3, 'darkwood', 3.4, 'camp');
  for (const [x, y, w, h, k] of grid(
    '18,116,34,26,0 64,112,28,22,1 214,112,30,24,0 262,116,36,27,1 120,110,24,18,0 160,110,26,20,1',
  )) {
    tent(c, x, y, w, h, k ? 'linen' : 'crimson', { part: HAZE + 2, lit: k === 0 });
  }
  tent(c, -14, 152, 88, 64, 'crimson', { lit: true, part: 101 });
  tent(c, 268, 148, 92, 66, 'linen', { part: 102 });
  litAsOne(c, 101, 60, 130);
  litAsOne(c, 102, 318, 50);
  // RACK and THINGS are declared further down, which works because warCamp is not called until the
  // module has loaded.
  drawn(c, 122, 130, RACK, THINGS, 2);
  // the fire where the pay of the dead is counted
  for (const [x, y] of path('180,152 186,155 196,156 206,155 212,152'))
    c.ellipse(x, y, 4, 3, 'stone', 3, { volume: 2, edge: -1 });
  c.line(path('182,152 208,146'), 'wood', 3);
  c.line(path('184,146 210,152'), 'wood', 2);
  // Stones and crossed logs are laid first so that the flames rise over them; the sparks start 28
  // rows higher.
  fire(c, 196, 150, 11, 30, 2, 8);
  sparks(c, 196, 122, 10, 50, 12, 3, 8);
  folk(c, 'warming', 166, 154, { head: 'short', wears: { c: 'blue', h: 'black' } });
  folk(c, 'sitting', 230, 157, { head: 'cap', left: true, wears: { c: 'green', k: 'leather' } });
  folk(c, 'guarding', 262, 152, { head: 'helm', left: true, wears: { c: 'crimson' } });
  return {
    ambient: [150, 122, 150],
    haze: [150, 74, 70],
    lamps: [warm(196, 144, 100, 50, 1), warm(30, 146, 40, 40, 0.7)],
  };
}
/**
 * One legend for RACK and WELL, so a new tone for a shared letter such as w or i changes both.
 * Where a letter has a capital, the capital is the same ramp in a darker tone. The dot has no
 * entry and marks empty space.
 */
const THINGS: Letters = {
  w: ['wood', 4],
  W: ['wood', 1],
  g: ['brass', 4],
  m: ['steel', 5],
  M: ['steel', 3],
  r: ['crimson', 4],
  R: ['crimson', 3],
  y: ['parchment', 4],
  i: ['ink', 1],
  s: ['stone', 5],
  S: ['stone', 3],
  l: ['leather', 5],
};
/** Swords in a rack, a shield leaning on it. */
const RACK = `
..i.....i.....i.....
.igi...igi...igi....
.iwi...iwi...iwi....
.iwi...iwi...iwi....
igggi.igggi.igggi...
.imMiiiimMiiimMiii..
wwmMwwwwmMwwwmMwwww.
WWmMWWWWmMWWWmMWWWW.
.imMi..imMi..imMi.i.
.imMi..iiiiiiiiiiiii
.imMi..irrrrriyyyyyi
.imMi..irrrrriyyyyyi
.imMi..irrrrriyyyyyi
wwmMwwwirrrrriyyyyyi
WWmMWWWiyyyyyiRRRRRi
.imMi..iyyyyyiRRRRRi
.iMi...iyyyyyiRRRRRi
..i....iiyyyyiRRRRii
.wWi....iyyyyiRRRRi.
.wWi....iiyyyiRRRii.
.wWi.....iiyyiRRii..
.iii......iiyiRii...
............iii.....
`;

export function openRoad(c: Scene): Mood {
  paintSky(c, {
    stops: ['n3', 'n4', 'n5', 'i5', 'k6'],
    horizon: 100,
    clouds: [
      [1, 26, 9, 'white'],
      [6, 50, 7, 'white'],
      [9, 72, 4, 'k6'],
    ],
  });
  ridge(c, 102, 46, 'road1', 'blue', 3.4, HAZE + 6, { peaks: 6, snow: 74 });
  ground(c, (x) => 96 + Math.sin(x * 0.02 + 1) * 6, 'green', 3.2, 'r1', HAZE + 4);
  ground(c, (x) => 106 + Math.sin(x * 0.028) * 5, 'parchment', 2.4, 'r2', HAZE + 2);
  for (const [x, h] of path('20,22 34,28 48,20 232,24 246,30 300,26'))
    pine(c, x, 110, h, { tone: 2.8, part: HAZE + 2 });
  ground(c, (x) => 118 + Math.sin(x * 0.018 + 2) * 4, 'parchment', 2.4, 'r3');
  grass(c, 126, c.h, 90, 'green', 4, 'roadside');
  // Painted over the grass, which would otherwise grow on it. The road starts at row 104, above
  // the nearest ground, and so also crosses the fields behind.
  road(c, 104, 206, -16, 52);
  tree(c, 88, 120, 34, 'autumn', 'wayside');
  folk(c, 'trudging', 189, 123, { wears: { c: 'plum' } });
  const cart = new Canvas(56, 44);
  wagon(cart, 5, 42, 0.9);
  cart.outline();
  c.stamp(cart, 104, 100, { part: 2 });
  folk(c, 'mending', 174, 148, { head: 'cap', left: true, wears: { c: 'green', k: 'crimson', d: 'blue' } });
  drawn(c, 212, 121, WELL, THINGS, 2);
  camel(c, 250, 150);
  folk(c, 'fetching', 240, 155, {
    head: 'scarf',
    left: true,
    wears: { c: 'crimson', k: 'white', d: 'blue' },
  });
  return {
    ambient: [250, 244, 230],
    haze: [176, 206, 232],
    lamps: [],
  };
}
/**
 * Read by the legend in THINGS: the roof in r and R, posts in w and W, a bucket of w and m on the
 * cord l, and the stonework in s and S. Keep each row at 22 characters; one added in the middle
 * shifts the rest of that row.
 */
const WELL = `
.........iiii.........
......iiirrrriii......
...iiirrrrrrrrrriii...
.iirrrrrrrrrrrrrrrrii.
irrrrrrrrrrrrrrrrrrrRi
iRRRRRRRRRRRRRRRRRRRRi
.iiiwWiiiiiiiiiiwWiii.
...iwWi..ili...iwWi...
...iwWiiiiliiiiiwWi...
...iwwwwwwlwwwwwwWi...
...iwWiiiiliiiiiwWi...
...iwWi..ili...iwWi...
...iwWi.iwwWi..iwWi...
...iwWi.imMMi..iwWi...
...iwWi.iwwWi..iwWi...
.iiiwWiiiiiiiiiiwWiii.
isssssssssssssssssssSi
iSSSSSSSSSSSSSSSSSSSSi
.issssSissssSissssSii.
.isssSSisssSSisssSSii.
.iiiiiiiiiiiiiiiiiiii.
.isSissssSissssSissSi.
.isSisssSSisssSSisSSi.
.iiiiiiiiiiiiiiiiiiii.
.issssSissssSissssSii.
.isssSSisssSSisssSSii.
..iiiiiiiiiiiiiiiiii..
`;

/** Laden, its head down; (x, y) is the ground under its hind feet. */
function camel(c: Scene, x: number, y: number): void {
  const beast = new Canvas(56, 50);
  const limb = (pts: string, from: number, to: number, tone: number, ramp: RampName = 'brown') =>
    beast.strand(path(pts), (t) => from + (to - from) * t, ramp, tone, { edge: -0.8, round: 0.6 });
  // The two far legs come before the body and are darker and thinner. The near ones follow it at
  // tone 5, which gives the animal its depth.
  limb('12,28 15,36 13,47', 5, 2.6, 3.6);
  limb('31,28 30,36 31,47', 4, 2.6, 3);
  beast.blob(path('4,22 9,17 14,15 20,8 26,15 33,18 37,23 33,30 22,31 11,30 5,28'), 'brown', 5, {
    volume: 1.2,
    edge: -1,
  });
  limb('8,25 6,35 8,47', 6, 2.8, 5);
  limb('34,25 36,35 35,47', 5, 2.8, 5);
  limb('33,23 41,27 44,20 45,11', 8, 5, 5);
  beast.blob(path('42,8 46,6 51,8 54,11 53,14 48,14 43,13'), 'brown', 5, { edge: -1 });
  beast.rect(43, 4, 2, 4, 'brown', 4);
  beast.rect(47, 9, 2, 1, 'ink', 0);
  beast.rect(48, 8, 1, 7, 'crimson', 4);
  // a bale on each side, and the cloth below them
  beast.poly(path('10,15 31,16 32,31 9,30'), 'crimson', 3.4, { edge: -1, litEdge: 0.8 });
  beast.rect(10, 27, 22, 1, 'brass', 4);
  beast.blob(path('11,14 14,10 27,10 31,14 30,23 26,26 14,26 11,22'), 'parchment', 3.4, {
    volume: 1.6,
    edge: -1,
  });
  for (const x of [16, 25]) beast.rect(x, 10, 1, 16, 'leather', 3);
  beast.outline();
  // Places the sketch so that its point (8, 48), just below the near hind foot, lands on the given
  // x and y.
  c.stamp(beast, x - 8, y - 48, { part: 2 });
}

export function marchGate(c: Scene): Mood {
  paintSky(c, {
    stops: ['s1', 's2', 's3', 's4', 's5'],
    horizon: 100,
    clouds: [
      [2, 24, 12, 's3'],
      [5, 58, 8, 's4'],
    ],
  });
  // The watchers are drawn before the walls, which then hide whatever of them lies behind the
  // stone.
  folk(c, 'watching', 88, 74, { wears: { c: 'blue' } });
  folk(c, 'watching', 268, 74, { left: true, wears: { c: 'blue' } });
  castleWall(c, -4, 122, 116, 56, { tone: 2.8, seed: 'w1' });
  castleWall(c, 232, 122, 110, 56, { tone: 2.8, seed: 'w2' });
  tower(c, 110, 124, 34, 84, { tone: 3 });
  tower(c, 212, 124, 34, 84, { tone: 3 });
  masonry(c, 144, 46, 68, 78, 'stone', 3, new Random('gate'), { size: 6, warm: 0.03 });
  // Six merlons, 7 wide with gaps of 4, the last at 199. They reach one row into the wall, so no
  // seam opens.
  for (let x = 144; x < 210; x += 11) c.rect(x, 40, 7, 7, 'stone', 3.6, { edge: -1, litEdge: 0.8 });
  // half raised: whoever sees it may still come in, or be the last
  opening(
    c,
    156,
    200,
    64,
    124,
    'stone',
    (x, y) => {
      // Bars are three pixels wide and repeat after seven; their points go on for five rows and
      // narrow from two pixels to one. At x 159 the remainder is 1, so the bar reaches row 92; at
      // x 158 it is 0, and the bar ends at row 87.
      const isTooth = y >= 88 && y < 93 && (x + 3) % 7 >= 1 && (x + 3) % 7 < 3 - (y > 90 ? 1 : 0);
      if ((y < 88 && ((x + 3) % 7 < 3 || y % 9 < 2)) || isTooth) return ['darksteel', 2];
      // What is seen past the bars: steel, a darker strip from row 105, and snow from row 113.
      return y > 112 ? ['white', 3] : y > 104 ? ['steel', 2] : ['steel', 4];
    },
    5,
  );
  banner(c, 122, 52, 10, 30, 'black', 'silver');
  banner(c, 224, 52, 10, 30, 'black', 'silver');
  ground(c, (x) => 122 + Math.sin(x * 0.04) * 2, 'white', 3.6, 'snow', 102);
  litAsOne(c, 102, 40, 170);
  // trodden to a path
  c.poly(
    path('158,123 200,123 204,134 214,150 236,180 250,209 110,209 130,180 146,150 154,134'),
    'white',
    2.8,
    { part: 101 },
  );
  for (let k = 0; k < 26; k++) {
    const y = 128 + k * 2.6;
    // Prints alternate to the left and right of x 178. Stride, sway and size grow with k, which
    // brings them nearer to the viewer; the last ones fall below row 180 and off the picture.
    const x = 178 + (k % 2 ? 1 : -1) * (3 + k * 0.5) + Math.sin(k * 1.9) * (8 + k);
    c.rect(Math.round(x), Math.round(y), 2 + k * 0.1, 1 + k * 0.06, 'white', 1.6, { part: 101 });
  }
  litAsOne(c, 101, 178, 160);
  for (const x of [151, 202]) torch(c, x, 92);
  for (const [x, h] of path('14,58 34,44 306,62 290,46')) pine(c, x, 158, h, { snow: true, tone: 2 });
  folk(c, 'guarding', 142, 134, { head: 'helm', left: true, wears: { c: 'blue' } });
  folk(c, 'guarding', 214, 134, { head: 'helm', wears: { c: 'blue' } });
  folk(c, 'hauling', 250, 138, {
    head: 'hood',
    left: true,
    wears: { c: 'leather', k: 'crimson', y: 'wood' },
  });
  folk(c, 'carrying', 176, 138, { head: 'scarf', wears: { c: 'green', k: 'crimson' } });
  snowfall(c, 150);
  return {
    ambient: [176, 182, 216],
    haze: [178, 188, 206],
    lamps: [warm(152, 96, 28, 36, 1.2), warm(203, 96, 28, 36, 1.2)],
  };
}
export function snowfall(c: Canvas, count: number, frame = 0): void {
  const rnd = new Random('snow');
  for (let k = 0; k < count; k++) {
    // Each flake takes three draws in an order that does not depend on the frame, so it keeps its
    // identity from one frame to the next. Per frame it sinks 22.5 rows, a full height of 180 in
    // eight, and drifts 2 columns; the remainder brings it back in at the opposite edge.
    const x = (rnd.next() * 320 + frame * 2) % 320;
    const y = (rnd.next() * 180 + frame * 22.5) % 180;
    c.set(x, y, 'white', rnd.next() < 0.4 ? 6 : 4, EMISSIVE);
  }
}

export function square(c: Scene): Mood {
  paintSky(c, {
    stops: ['n3', 'n4', 'i5', 'k6'],
    horizon: 92,
    clouds: [
      [4, 24, 8, 'white'],
      [8, 46, 6, 'white'],
    ],
  });
  ground(c, (x) => 92 + Math.sin(x * 0.05) * 2, 'green', 3.4, 'beyond the wall', HAZE + 6);
  tower(c, 150, 109, 13, 34, { roof: 'crimson', part: HAZE + 5, lit: false, r: 'linen' });
  castleWall(c, 140, 109, 80, 12, { part: HAZE + 4, r: 'linen' });
  for (const [x, w, h, k] of grid('58,36,40,0 110,38,40,1 210,36,42,2 246,36,38,0')) {
    house(c, {
      x,
      y: 108,
      w,
      h,
      roof: (['copper', 'blue', 'crimson'] as const)[k],
      part: HAZE + 2,
      chimney: true,
    });
  }
  floor(c, 108, 'linen', 3.1, 'square', { stone: true, plank: 16 });
  house(c, { x: -10, y: 118, w: 62, h: 62, roof: 'copper', chimney: true, door: true });
  house(c, { x: 286, y: 118, w: 64, h: 64, roof: 'blue', chimney: true, door: true });
  folk(c, 'strolling', 206, 117, { wears: { c: 'crimson' } });
  folk(c, 'strolling', 160, 115, { left: true, wears: { c: 'blue', h: 'silver' } });
  // the fountain: a guard in stone
  c.ellipse(182, 128, 36, 9, 'stone', 3.4, { edge: -1.4, litEdge: 1 });
  // The water is smaller than the basin and sits 1.6 higher, so the stone rim shows about four
  // pixels in front and less than one at the back.
  c.ellipse(182, 126.4, 32, 6.6, 'teal', 3.6);
  for (const [x, y, w] of grid('164,125,9 192,128,11 176,130,8'))
    c.line(
      [
        [x, y],
        [x + w, y],
      ],
      'teal',
      5,
    );
  c.rect(173, 106, 18, 20, 'stone', 3.6, { edge: -1, litEdge: 1, volume: 1 });
  c.rect(171, 103, 22, 4, 'stone', 4, { edge: -1, litEdge: 1 });
  folk(c, 'guarding', 181, 104, { head: 'helm', of: 'stone' });
  folk(c, 'offering', 122, 138, { head: 'beard', wears: { c: 'crimson', h: 'brown' } });
  stall(c, 92, 140, 46, 'red', 'white', 'sq1');
  folk(c, 'bargaining', 152, 142, {
    head: 'long',
    left: true,
    wears: { c: 'green', h: 'blond', d: 'green' },
  });
  folk(c, 'carrying', 222, 136, { head: 'scarf', wears: { c: 'plum', k: 'white', d: 'blue' } });
  folk(c, 'playing', 194, 146, { wears: { c: 'blue', h: 'black' } });
  folk(c, 'sweeping', 262, 140, { head: 'cap', left: true, wears: { c: 'leather', k: 'green', y: 'wood' } });
  return {
    ambient: [250, 240, 224],
    haze: [188, 206, 226],
    lamps: [],
  };
}

export function smithRow(c: Scene): Mood {
  paintSky(c, { stops: ['ink2', 'n1', 'p2', 'rose', 'f4'], horizon: 100, clouds: [[3, 40, 6, 'p1']] });
  for (const [x, w, h, k] of grid('84,40,36,0 126,34,40,1 162,36,38,0 200,38,36,1')) {
    house(c, {
      x,
      y: 112,
      w,
      h,
      roof: k ? 'blue' : 'night',
      wall: 'stone',
      part: HAZE + 3,
      chimney: true,
      lit: true,
    });
  }
  floor(c, 110, 'stone', 2.9, 'row', { stone: true, plank: 14 });
  longHouse(c, { x: -6, y: 132, w: 104, h: 46, roof: 'blue', wall: 'stone', chimney: true });
  longHouse(c, { x: 204, y: 132, w: 124, h: 52, roof: 'crimson', wall: 'stone', chimney: true });
  // Each smithy is cut into the front of a long house and has to follow it. The part numbers
  // differ so that each takes its own light.
  smithy(c, 34, 36, 132, 101);
  smithy(c, 250, 42, 132, 102);
  folk(c, 'strolling', 194, 117, { wears: { c: 'plum', h: 'silver' } });
  folk(c, 'offering', 110, 138, { head: 'cap', wears: { c: 'green', k: 'leather' } });
  folk(c, 'bargaining', 146, 139, { head: 'long', left: true, wears: { c: 'crimson', h: 'black' } });
  folk(c, 'hauling', 170, 146, { head: 'short', wears: { c: 'blue', y: 'leather', h: 'blond' } });
  folk(c, 'hammering', 222, 143, { head: 'short', wears: { h: 'black', d: 'blue' } });
  return {
    ambient: [150, 134, 178],
    haze: [120, 76, 120],
    lamps: [warm(52, 122, 70, 44, 1.4), warm(262, 122, 84, 50, 1.5)],
  };
}
/** An open front: behind it the hearth, and tools on the wall. */
function smithy(c: Scene, x: number, w: number, y: number, part: number): void {
  const middle = x + w / 2;
  // The opening is two pixels higher than it is wide. Its back wall glows within 0.36 of the width
  // from a point 14 rows above the ground, about 13 pixels for a width of 36.
  opening(
    c,
    x,
    x + w,
    y - w - 2,
    y,
    'stone',
    (px, py) => ['crimson', Math.hypot(px - middle, (py - y + 14) * 1.1) < w * 0.36 ? 3 : 2],
    3,
    part,
  );
  // Positions are shares of the width, counted from the middle, so the tools spread with the
  // forge. With w at 36 and y at 132 the handles start near row 106 and the heads eight rows
  // lower.
  for (const k of [-0.3, -0.18, 0.2, 0.32]) {
    c.rect(middle + w * k, y - w * 0.72, 1, 9, 'ink', 1, { part: EMISSIVE });
    c.rect(middle + w * k - 1, y - w * 0.72 + 8, 3, 2, 'ink', 1, { part: EMISSIVE });
  }
  c.rect(x + 3, y - 12, w - 6, 12, 'stone', 2, { edge: -1, litEdge: 0.8, part });
  // Follows the hearth block, which belongs to the same part and should share its light. The fire
  // comes after both and burns on top of the block.
  litAsOne(c, part, x - 12, y - 20);
  fire(c, middle, y - 12, w * 0.3, w * 0.5, 2, 8);
}
