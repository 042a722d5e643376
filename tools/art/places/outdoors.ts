import type { Visitor } from '../figures/visitor-parts.ts';
import { CLASSES, GUARD } from '../figures/visitors.ts';
import type { Canvas } from '../kit/canvas.ts';
import { EMISSIVE, HAZE, type Lamp, litAsOne, type Mood, type Scene } from '../kit/light.ts';
import type { RampName } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { floor, masonry, opening } from '../scenes/building.ts';
import { stand, statue, townsfolk } from '../scenes/crowd.ts';
import { grass, ground, paintSky, pine, ridge, smoke, stars, tree } from '../scenes/nature.ts';
import { barrel, crate, fire, sparks } from '../scenes/things.ts';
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

const warm = (x: number, y: number, rx: number, ry: number, power: number): Lamp => ({
  x,
  y,
  rx,
  ry,
  colour: [255, 176, 96],
  power,
});
/** A road that comes towards the viewer and gets wider. */
export function road(c: Canvas, top: number, centre: number, bend: number, half: number): void {
  for (let y = top; y < c.h; y++) {
    const v = (y - top) / (c.h - top);
    const middle = centre + Math.sin(v * 2.6) * bend;
    const w = half * (0.12 + v * v * 0.88);
    for (let x = Math.round(middle - w); x < middle + w; x++) {
      const rut = Math.abs(Math.abs(x - middle) - w * 0.5) < 1 + v * 1.4;
      c.set(x, y, 'wood', 4.4 - (rut ? 0.9 : 0) - (Math.abs(x - middle) > w - 1.5 ? 0.8 : 0));
    }
  }
}

/** Where no price tags hang: stalls under lanterns, faces under hoods. */
export function nightMarket(c: Scene): Mood {
  paintSky(c, { stops: ['ink0', 'ink1', 'p0', 'p1'], horizon: 96 });
  stars(c, 'market', 40, 50);
  for (const [x, w, h] of grid('0,44,52 38,40,66 250,42,60 286,44,50'))
    house(c, { x, y: 116, w, h, roof: 'night', wall: 'stone', lit: true, part: 1 });
  for (const [x, w] of path('96,34 132,30 168,34 206,32'))
    house(c, { x, y: 108, w, h: 34, roof: 'plum', wall: 'stone', part: HAZE + 4, lit: true });
  floor(c, 112, 'stone', 2.6, 'market', { stone: true, plank: 15 });
  stall(c, 8, 140, 66, 'violet', 'night', 'a');
  stall(c, 244, 140, 68, 'crimson', 'night', 'b');
  stall(c, 106, 124, 44, 'teal', 'night', 'c');
  stall(c, 172, 124, 44, 'plum', 'brass', 'd');
  for (let x = 0; x < 320; x++) {
    const y = 30 + Math.abs(Math.sin((x / 320) * Math.PI * 3)) * 14;
    c.set(x, y, 'ink', 2);
  }
  const lanterns = grid('22,40,0 52,50,1 84,42,2 118,44,0 160,52,1 202,44,2 238,42,0 270,50,1 300,40,2');
  for (const [x, y] of lanterns) c.rect(x, 30, 1, y - 28, 'silver', 1, { part: EMISSIVE });
  for (const [x, y, k] of lanterns) paperLantern(c, x, y + 8, (['flame', 'violet', 'teal'] as const)[k]);
  townsfolk(
    c,
    'witch,88,148,0.6,1 merchant_8,126,140,0.52 witch_7,150,143,0.55,1 adventurer_13,196,141,0.52 adventurer_16,228,150,0.62,1',
  );
  return {
    ambient: [116, 98, 168],
    haze: [66, 44, 108],
    lamps: [
      ...lanterns.map(
        ([x, y, k]): Lamp => ({
          x,
          y: y + 16,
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
  dragon(c);
  ridge(c, 134, 42, 'vale3', 'plum', 2.6, HAZE + 2, { peaks: 5, spur: 0.6 });
  ground(c, () => 131, 'plum', 3, 'vale floor', HAZE + 2);
  // a lake far below catches the sky
  c.blob(path('138,141 156,136 184,135 204,133 232,136 244,139 222,142 196,141 172,144'), 'flame', 4, {
    part: EMISSIVE,
  });
  c.blob(path('186,138 204,135 226,137 212,140'), 'flame', 5, { part: EMISSIVE });
  ground(c, (x) => 148 - Math.abs(x - 175) * 0.1 + Math.sin(x * 0.07) * 2, 'stone', 2.4, 'ledge');
  for (const [x, h] of path('10,40 24,52 40,36 292,48 308,58 280,34')) pine(c, x, 152, h, { tone: 1.6 });
  return {
    ambient: [150, 124, 156],
    haze: [236, 150, 130],
    lamps: [{ x: 206, y: 74, rx: 170, ry: 90, colour: [255, 196, 130], power: 0.6 }],
  };
}
/** Wings spread before the sun, the neck between them, the head turned to whoever looks. */
function dragon(c: Canvas): void {
  const part = HAZE + 1;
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
  ground(c, (x) => 104 + Math.sin(x * 0.03) * 3, 'wood', 2.2, 'camp');
  for (const [x, y, w, h, k] of grid(
    '18,116,34,26,0 64,112,28,22,1 214,112,30,24,0 262,116,36,27,1 120,110,24,18,0 160,110,26,20,1',
  )) {
    tent(c, x, y, w, h, k ? 'linen' : 'crimson', { part: HAZE + 2, lit: k === 0 });
  }
  tent(c, -14, 156, 88, 66, 'leather', { lit: true });
  tent(c, 250, 158, 92, 68, 'linen', { lit: false });
  // swords and shields leaning in a row
  for (const x of [96, 106, 116]) {
    c.line(
      [
        [x, 150],
        [x + 5, 118],
      ],
      'steel',
      4,
    );
    c.line(
      [
        [x + 1, 150],
        [x + 6, 118],
      ],
      'steel',
      2.4,
    );
    c.line(
      [
        [x + 1, 124],
        [x + 8, 126],
      ],
      'wood',
      4,
    );
  }
  c.ellipse(92, 146, 8, 9, 'crimson', 3, { volume: 2.6, edge: -1 });
  c.ellipse(92, 146, 2.6, 2.8, 'brass', 4, { volume: 2 });
  // the fire where the pay of the dead is counted
  for (const [x, y] of path('146,160 152,163 162,164 172,163 178,160'))
    c.ellipse(x, y, 4, 3, 'stone', 3, { volume: 2, edge: -1 });
  c.line(path('148,160 174,154'), 'wood', 3);
  c.line(path('150,154 176,160'), 'wood', 2);
  fire(c, 162, 158, 11, 30, 2, 8);
  sparks(c, 162, 130, 10, 50, 12, 3, 8);
  townsfolk(
    c,
    'mercenary,126,152,0.62,1 mercenary_4,190,150,0.6,1 mercenary_7,208,154,0.64 guard,232,146,0.5',
    0.4,
  );
  return {
    ambient: [116, 92, 122],
    haze: [150, 74, 70],
    lamps: [warm(162, 150, 90, 46, 1.8), warm(30, 150, 40, 40, 0.7)],
  };
}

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
  ground(c, (x) => 106 + Math.sin(x * 0.028) * 5, 'green', 3.4, 'r2', HAZE + 2);
  for (const [x, h] of path('20,22 34,28 48,20 232,24 246,30 300,26'))
    pine(c, x, 110, h, { tone: 2.8, part: HAZE + 2 });
  ground(c, (x) => 118 + Math.sin(x * 0.018 + 2) * 4, 'green', 3.4, 'r3');
  grass(c, 126, c.h, 90, 'green', 3.6, 'roadside');
  road(c, 115, 176, -34, 74);
  tree(c, 282, 146, 70, 'summer', 'wayside');
  wagon(c, 104, 146, 0.9);
  horse(c, 164, 147);
  townsfolk(c, 'merchant_11,218,143,0.52,1 adventurer_5,235,146,0.55');
  // a milestone
  c.blob(path('44,166 43,150 48,144 56,145 59,152 58,166'), 'stone', 3.6, { volume: 2.6, edge: -1 });
  for (const y of [152, 156])
    c.line(
      [
        [47, y],
        [54, y],
      ],
      'stone',
      1.6,
    );
  return {
    ambient: [250, 244, 230],
    haze: [176, 206, 232],
    lamps: [],
  };
}

/** In harness before a wagon; (x, y) is the ground under its hind hooves. */
function horse(c: Scene, x: number, y: number): void {
  const part = 101;
  const at = (pts: string) => path(pts).map(([a, b]) => [x + a, y + b] as const);
  const limb = (pts: string, from: number, to: number, ramp: RampName, tone: number) =>
    c.strand(at(pts), (t) => from + (to - from) * t, ramp, tone, { part, edge: -0.8, round: 0.6 });
  limb('6,-13 9,-8 7,-1', 4.4, 2.2, 'stone', 2);
  limb('20,-13 18,-7 18,-1', 3.4, 2.2, 'stone', 2);
  limb('1,-21 -3,-17 -4,-7', 3.4, 2, 'ink', 5);
  c.blob(at('0,-20 4,-23 12,-22 20,-24 26,-20 26,-15 20,-12 11,-12 4,-11 -1,-15'), 'stone', 3.8, {
    part,
    volume: 1.2,
    edge: -1,
  });
  limb('3,-15 -1,-8 1,-1', 5.6, 2.2, 'stone', 3.6);
  limb('23,-15 24,-8 23,-1', 4.4, 2.2, 'stone', 3.6);
  limb('22,-19 27,-26 30,-32', 10, 6, 'stone', 4);
  c.poly(at('27,-36 32,-36 39,-29 39,-26 35,-25 29,-29'), 'stone', 4, { part, edge: -1 });
  c.poly(at('28,-35 29,-40 32,-36'), 'stone', 4, { part });
  limb('20,-25 24,-31 29,-37', 3, 2.6, 'ink', 5);
  for (const [a, b] of path('0,-1 6,-1 17,-1 22,-1')) c.rect(x + a, y + b, 3, 1, 'ink', 1, { part });
  c.set(x + 32, y - 33, 'ink', 1, part);
  limb('21,-26 25,-20 25,-14', 3, 3, 'crimson', 3.4);
  c.line(at('-14,-12 24,-16'), 'wood', 5, { part });
  c.line(at('-14,-11 24,-15'), 'wood', 2, { part });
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
  ridge(c, 110, 64, 'march', 'steel', 3, HAZE + 6, { peaks: 6, snow: 90 });
  castleWall(c, -4, 128, 110, 62, { tone: 2.8, seed: 'w1' });
  castleWall(c, 214, 128, 110, 62, { tone: 2.8, seed: 'w2' });
  tower(c, 92, 130, 34, 92, { tone: 3 });
  tower(c, 194, 130, 34, 92, { tone: 3 });
  masonry(c, 126, 44, 68, 86, 'stone', 3, new Random('gate'), { size: 6, warm: 0.03 });
  for (let x = 126; x < 192; x += 11) c.rect(x, 38, 7, 7, 'stone', 3.6, { edge: -1, litEdge: 0.8 });
  opening(
    c,
    138,
    182,
    66,
    130,
    'stone',
    (x, y) => (x % 7 < 2 || y % 9 < 2 ? ['darksteel', 3] : y > 112 ? ['white', 3] : ['steel', 3.6]),
    5,
  );
  banner(c, 104, 52, 10, 30, 'black', 'silver');
  banner(c, 206, 52, 10, 30, 'black', 'silver');
  ground(c, (x) => 128 + Math.sin(x * 0.04) * 2, 'white', 3.6, 'snow');
  for (let y = 130; y < c.h; y++) {
    const w = 16 + (y - 130) * 0.9;
    for (let x = Math.round(160 - w); x < 160 + w; x++) {
      const trodden =
        Math.sin(x * 0.4 + y * 0.9) + Math.sin(x * 0.13 - y * 0.5) + (1 - Math.abs(x - 160) / w) * 1.6;
      if (trodden > 0.7) c.set(x, y, 'stone', trodden > 1.5 ? 3.6 : 4.6);
    }
  }
  for (const x of [132, 186]) torch(c, x, 92);
  for (const [x, h] of path('14,58 34,44 300,62 282,46')) pine(c, x, 164, h, { snow: true, tone: 2 });
  townsfolk(c, 'guard,114,143,0.55 guard,206,143,0.55', 0.4);
  snowfall(c, 150);
  return {
    ambient: [168, 176, 214],
    haze: [178, 188, 206],
    lamps: [warm(133, 96, 28, 36, 1.2), warm(187, 96, 28, 36, 1.2), warm(160, 138, 50, 20, 0.4)],
  };
}
export function snowfall(c: Canvas, count: number, frame = 0): void {
  const rnd = new Random('snow');
  for (let k = 0; k < count; k++) {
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
  tower(c, 150, 109, 24, 85, { roof: 'crimson', part: HAZE + 2, lit: false, r: 'linen' });
  for (const [x, w, h, k] of grid('70,36,40,0 106,38,46,1 178,36,44,2 214,36,40,0')) {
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
  house(c, { x: -10, y: 122, w: 62, h: 66, roof: 'copper', chimney: true, door: true });
  house(c, { x: 266, y: 122, w: 64, h: 68, roof: 'blue', chimney: true, door: true });
  floor(c, 108, 'linen', 3.1, 'square', { stone: true, plank: 16 });
  // the fountain: a knight in stone
  c.ellipse(160, 138, 42, 11, 'stone', 3.4, { edge: -1.4, litEdge: 1 });
  c.ellipse(160, 136, 37, 8.4, 'teal', 3.6);
  for (const [x, y, w] of grid('140,134,9 172,138,11 152,141,8'))
    c.line(
      [
        [x, y],
        [x + w, y],
      ],
      'teal',
      5,
    );
  c.rect(149, 112, 22, 24, 'stone', 3.6, { edge: -1, litEdge: 1, volume: 1 });
  stand(c, statue(GUARD), 160, 114, 0.6);
  stall(c, 62, 142, 42, 'red', 'white', 'sq1');
  stall(c, 222, 142, 42, 'green', 'white', 'sq2');
  townsfolk(
    c,
    'merchant_9,62,150,0.56,1 adventurer_2,110,146,0.54,1 witch,126,148,0.54 paladin_7,200,150,0.58,1 guard,218,148,0.56 merchant_5,250,152,0.6,1',
  );
  for (const [x, y] of path('140,154 146,157 176,156')) {
    c.ellipse(x, y, 1.8, 1.2, 'steel', 4);
    c.set(x + 2, y - 1, 'steel', 3);
  }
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
      y: 110,
      w,
      h,
      roof: k ? 'blue' : 'night',
      wall: 'stone',
      part: HAZE + 3,
      chimney: true,
      lit: true,
    });
  }
  for (const x of [110, 152, 190, 230]) smoke(c, x, 48, 40, 16, 2, 'silver', HAZE + 1);
  longHouse(c, { x: -6, y: 132, w: 96, h: 46, roof: 'blue', wall: 'stone', chimney: true });
  longHouse(c, { x: 204, y: 132, w: 124, h: 52, roof: 'crimson', wall: 'stone', chimney: true });
  floor(c, 110, 'stone', 2.9, 'row', { stone: true, plank: 14 });
  for (const [x, w] of path('20,34 250,44')) {
    opening(
      c,
      x,
      x + w,
      130 - w,
      132,
      'stone',
      (px, py) => ['flame', 4.4 - Math.hypot(px - x - w / 2, py - 124) * 0.1],
      3,
    );
    fire(c, x + w / 2, 129, w * 0.3, w * 0.5, x % 8, 8);
  }
  crate(c, 118, 132, 14, 12);
  barrel(c, 306, 140, 13, 17, 'blue');
  townsfolk(c, 'adventurer_10,134,138,0.5,1 adventurer_12,152,140,0.5', 0.3);
  atTheAnvil(c, 214, 144);
  return {
    ambient: [134, 118, 164],
    haze: [120, 76, 120],
    lamps: [warm(38, 126, 60, 40, 1.4), warm(262, 118, 84, 50, 1.5)],
  };
}
const ROW_SMITH: Visitor = {
  ...CLASSES.mercenary_plain_2,
  hat: 'none',
  hair: 'short',
  coat: 'jerkin',
  cloth: 'linen',
  trim: 'linen',
  carried: undefined,
  isArmBusy: true,
};
/** One of the row's smiths, the hammer up, in front of his fire. */
function atTheAnvil(c: Scene, x: number, y: number): void {
  const part = 101;
  stand(c, ROW_SMITH, x, y, 0.72, { front: true, part });
  c.poly(
    path('-6,-40 5,-40 8,-33 9,-14 -9,-14 -8,-33').map(([a, b]) => [x + a, y + b] as const),
    'leather',
    3.4,
    { edge: -1, litEdge: 1, part },
  );
  c.rect(x + 18, y - 72, 2, 18, 'wood', 4, { part });
  c.poly(
    path('12,-79 25,-76 24,-69 11,-72').map(([a, b]) => [x + a, y + b] as const),
    'steel',
    4,
    { edge: -1.4, litEdge: 1, part },
  );
  const limb = (pts: string, from: number, to: number, ramp: RampName) =>
    c.strand(
      path(pts).map(([a, b]) => [x + a, y + b] as const),
      (t) => from + (to - from) * t,
      ramp,
      4,
      { part },
    );
  limb('9,-41 14,-41 18,-44', 8, 6, 'linen');
  limb('18,-44 20,-49 19,-56', 6, 5, 'skinTan');
  c.ellipse(x + 19, y - 57, 3, 2.8, 'skinTan', 4, { edge: -1, part });
  const at = (pts: string) => path(pts).map(([a, b]) => [x + a, y + b] as const);
  c.poly(at('20,-10 38,-10 42,6 16,6'), 'wood', 3.4, { edge: -1, volume: 1.6, part });
  c.poly(at('10,-24 18,-26 46,-26 46,-20 38,-16 36,-10 22,-10 20,-16'), 'steel', 2.4, { edge: -1.4, part });
  c.rect(x + 18, y - 26, 28, 1, 'steel', 5, { part });
  c.rect(x + 22, y - 29, 20, 3, 'flame', 5, { part: EMISSIVE });
  litAsOne(c, part, x - 8, y - 30);
}
