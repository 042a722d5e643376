import type { Canvas, Point } from '../kit/canvas.ts';
import { EMISSIVE, SHADOW } from '../kit/light.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { masonry, nails, shade } from '../scenes/building.ts';
import { fire, sparks } from '../scenes/things.ts';

/** A soft shadow on the floor under a thing that stands there. */
export const floorShadow = (c: Canvas, cx: number, cy: number, rx: number, ry: number): void =>
  c.ellipse(cx, cy, rx, ry, 'ink', 2.6, { part: SHADOW });

/** What a better forge adds: bellows and pipes, then gilded bands and a rune in the keystone. */
export function forge(c: Canvas, frame: number, stage = 0): void {
  const rnd = new Random('forge');
  const hood: Point[] = path('36,8 75,8 99,48 12,48');
  const hm = c.inside(hood);
  masonry(c, 8, 8, 96, 41, 'stone', 3.2, rnd, { size: 7, inside: (x, y) => hm.has(x, y) });
  shade(c, path('69,8 75,8 99,48 85,48'), -0.8);
  shade(c, path('36,8 40,8 20,48 12,48'), 0.6);
  masonry(c, 7, 52, 97, 61, 'stone', 3.3, rnd, { size: 8 });
  const band = stage >= 2 ? 'brass' : 'darksteel';
  c.rect(5, 47, 100, 6, band, 3.4, { litEdge: 1.4, edge: -1.4 });
  nails(c, 10, 102, 49, 11);
  hearthMouth(c);
  coals(c, frame);
  fire(c, 55.5, 94, 25, 34 + stage * 2, frame, 8);
  sparks(c, 55.5, 76, 18, 34, 9, frame, 8);
  if (stage >= 1) bellowsPipe(c);
  if (stage >= 2) keyRune(c, frame);
}

function hearthMouth(c: Canvas): void {
  for (let y = 52; y < 100; y++) {
    for (let x = 14; x < 98; x++) {
      const dx = (x - 55.5) / 34;
      const dy = Math.min(0, y - 82) / 25;
      const d = Math.hypot(dx, dy);
      if (d < 0.82) c.set(x, y, 'flame', y > 88 ? 1.2 : d > 0.72 ? 0 : 0.6, EMISSIVE);
      else if (d < 1.04) {
        const a = Math.atan2(dy, dx) * 4.2;
        const gap = dy < 0 ? Math.abs(a - Math.round(a)) < 0.09 : y % 8 === 0;
        c.set(x, y, 'stone', gap ? 1.8 : d > 0.99 ? 2.4 : d < 0.87 ? 4.6 : 3.9);
      }
    }
  }
  c.rect(15, 98, 81, 7, 'stone', 3.8, { litEdge: 1, edge: -1.4 });
  shade(c, path('15,105 97,105 99,113 17,113'), -1);
  c.rect(22, 106, 66, 7, 'ink', 2);
  for (let x = 24; x < 86; x += 7) c.ellipse(x + 2, 110.4, 3.4, 2.6, 'wood', 3, { edge: -1, litEdge: 1 });
}
function coals(c: Canvas, frame: number): void {
  const rnd = new Random('coals');
  for (let k = 0; k < 46; k++) {
    const x = 29 + rnd.next() * 53;
    const y = 93 + rnd.next() * 4;
    const glow = 0.5 + 0.5 * Math.sin((frame / 8) * 6.283 + k * 1.7);
    c.ellipse(x, y, 2.4, 1.7, 'flame', 1 + glow * 2.6 * (1 - Math.abs(x - 55) / 50), {
      part: EMISSIVE,
      edge: -1,
    });
  }
}
function bellowsPipe(c: Canvas): void {
  c.rect(90, 56, 5, 40, 'copper', 3, { volume: 2, edge: -1 });
  for (const y of [60, 74, 88]) c.rect(89, y, 7, 3, 'brass', 4, { edge: -1 });
  c.poly(path('84,92 96,92 96,97 84,97'), 'copper', 4, { edge: -1 });
}
function keyRune(c: Canvas, frame: number): void {
  const glow = 4 + Math.sin((frame / 8) * Math.PI * 2);
  for (const [x, y] of path('55,52 55,53 55,54 55,55 54,53 56,54 53,54 57,53')) {
    c.set(x, y + 1, 'teal', glow, EMISSIVE);
  }
}

export function anvil(c: Canvas, frame: number): void {
  floorShadow(c, 50, 137, 17, 3);
  c.blob(path('40,118 38,134 50,138.6 63,134 61,118'), 'wood', 3.2, { volume: 3, edge: -1 });
  c.ellipse(50.5, 118, 10.8, 2.6, 'wood', 4.8, { edge: -1 });
  for (const y of [123, 132]) {
    c.line(
      [
        [39, y],
        [45, y + 1.6],
        [56, y + 1.6],
        [61, y],
      ],
      'darksteel',
      4,
    );
    c.line(
      [
        [39, y + 1],
        [45, y + 2.6],
        [56, y + 2.6],
        [61, y + 1],
      ],
      'darksteel',
      2,
    );
  }
  c.poly(path('41,118 45,113 44,108 58,108 57,113 61,118'), 'darksteel', 3, {
    volume: 2,
    edge: -1,
    litEdge: 1,
  });
  c.poly(path('27,101.6 36,100 67,100 67,106 59,109 42,109 35,106'), 'darksteel', 3, { edge: -1.4 });
  c.line(path('28,101 36,100 66,100'), 'steel', 4.4);
  c.line(path('60,102 60,107'), 'ink', 1);
  // a blade on its way: white-hot in the middle, cooling towards the tang
  const glow = Math.sin((frame / 8) * Math.PI * 2) * 0.6;
  for (let x = 33; x < 66; x++) {
    const heat = 6.2 - Math.abs(x - 43) * 0.18 + glow;
    const hot = x < 58;
    c.set(x, 98, hot ? 'flame' : 'darksteel', hot ? heat : 4, hot ? EMISSIVE : 1);
    c.set(x, 99, hot ? 'flame' : 'darksteel', hot ? heat - 1.4 : 3, hot ? EMISSIVE : 1);
  }
  c.rect(62, 97, 7, 3, 'leather', 4, { edge: -1 });
  // the hammer rests where the hand finds it
  c.rect(45, 94, 6, 4, 'darksteel', 3.6, { edge: -1, litEdge: 1.4 });
  c.line(path('51,95 57,95'), 'wood', 4);
  c.line(path('51,96 57,96'), 'wood', 2);
}

export function quench(c: Canvas, frame: number): void {
  floorShadow(c, 69, 129.5, 10, 2.4);
  c.blob(path('61,105 60,117 62,128 68.5,130.4 75,128 77,117 76,105'), 'wood', 3.2, { volume: 4, edge: -1 });
  for (const x of [65, 69, 73])
    c.line(
      [
        [x, 106],
        [x, 128],
      ],
      'wood',
      -0.8,
      { shift: true },
    );
  for (const y of [110, 123]) {
    c.line(
      [
        [60, y],
        [64, y + 1.4],
        [73, y + 1.4],
        [76, y],
      ],
      'darksteel',
      4.4,
    );
    c.line(
      [
        [60, y + 1],
        [64, y + 2.4],
        [73, y + 2.4],
        [76, y + 1],
      ],
      'darksteel',
      2,
    );
  }
  c.ellipse(68.5, 105, 8.4, 2.7, 'wood', 4.6, { edge: -1 });
  c.ellipse(68.5, 105.2, 6.6, 1.8, 'teal', 2.6);
  const ripple = frame % 8;
  c.line(
    [
      [65 + (ripple > 3 ? 1 : 0), 105],
      [69 + (ripple > 3 ? 1 : 0), 105],
    ],
    'teal',
    5,
  );
  // thin steam
  for (let k = 0; k < 3; k++) {
    const life = ((frame + k * 2.7) % 8) / 8;
    if (life < 0.8)
      c.set(67 + k * 2 + Math.sin(life * 5 + k) * 1.3, 104.5 - life * 2.4, 'white', 3.6 - life * 2);
  }
}

export function rug(c: Canvas): void {
  const outline: Point[] = path('34,114 97,114 93,139 17,139');
  const m = c.inside(outline);
  for (let y = m.y0; y <= m.y1; y++) {
    for (let x = m.x0; x <= m.x1; x++) {
      if (!m.has(x, y)) continue;
      const v = (y - 114) / 25;
      const left = 34 - 17 * v;
      const u = (x - left) / (97 - 4 * v - left);
      const rim = Math.min(u * 76, (1 - u) * 76, v * 25, (1 - v) * 25);
      const diamond = (Math.abs(((u * 8) % 1) - 0.5) + Math.abs(((v * 3) % 1) - 0.5)) * 2;
      if (rim < 1.6) c.set(x, y, 'wood', 2);
      else if (rim < 4) c.set(x, y, 'brass', (x + y) % 3 === 0 ? 2.4 : 1.6);
      else c.set(x, y, diamond < 0.5 ? 'brass' : 'crimson', diamond < 0.5 ? 2.4 : diamond < 0.72 ? 1.4 : 3);
    }
  }
  for (let x = 18; x < 93; x += 3) c.set(x, 139, 'linen', 3);
}

export function cat(c: Canvas): void {
  floorShadow(c, 35, 127, 10, 2);
  // curled up, the head on the paws, one ear always awake
  c.blob(path('28,126.4 26,121 30,116.4 38,115.6 44.6,118.6 46,124 43,127.2'), 'silver', 3.2, {
    volume: 2.6,
    edge: -1,
  });
  for (const x of [35, 38, 41])
    c.line(
      [
        [x, 117],
        [x + 1.4, 120],
      ],
      'silver',
      1.6,
    );
  c.line(path('45.6,124 42,126.6 33,126.8'), 'silver', 4.4);
  c.line(path('44,125.6 34,125.8'), 'silver', 2);
  c.poly(path('26,119.4 26.4,114.4 30,117.4'), 'silver', 3);
  c.poly(path('31.4,117.4 34.6,114.6 35,120'), 'silver', 3.4);
  c.set(27, 117, 'blushing', 3);
  c.set(33, 117, 'blushing', 3);
  c.ellipse(30.6, 121.4, 4.9, 4.2, 'silver', 4, { volume: 1.6, edge: -1 });
  for (const x of [27, 31]) {
    c.set(x, 121, 'silver', 0);
    c.set(x + 1, 122, 'silver', 0);
    c.set(x + 2, 121, 'silver', 0);
  }
  c.set(30, 123, 'blushing', 2);
}

export function plant(c: Canvas): void {
  floorShadow(c, 113.5, 133.4, 6, 1.6);
  c.poly(path('109,124 118,124 116.6,134 110.4,134'), 'copper', 2.4, { volume: 2, edge: -1 });
  c.rect(108, 123, 11, 3, 'copper', 3.2, { edge: -1, litEdge: 1 });
  const rnd = new Random('fern');
  for (let k = 0; k < 11; k++) {
    const lean = (k - 5) / 5;
    const h = 13 - Math.abs(lean) * 5;
    const tip: Point = [113.4 + lean * 6, 123 - h + Math.abs(lean) * 3];
    c.line([[113.4 + lean * 2, 123], [113.4 + lean * 5, 123 - h * 0.7], tip], 'green', rnd.range(2.4, 4.4));
  }
}

export function broom(c: Canvas): void {
  c.line(path('166,100 160,120'), 'wood', 4.6);
  c.line(path('167,100 161,120'), 'wood', 2.4);
  c.poly(path('158,119 163.6,120.6 162,132 154.4,130.4'), 'brass', 2, { edge: -1, litEdge: 1 });
  for (const x of [156, 158, 160])
    c.line(
      [
        [x + 2.4, 121],
        [x, 131],
      ],
      'brass',
      1,
    );
  c.line(path('158,121 163,122.4'), 'crimson', 3);
}
