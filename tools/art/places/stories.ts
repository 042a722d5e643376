import { smithFrom } from '../figures/smith.ts';
import { CLASSES } from '../figures/visitors.ts';
import { Canvas } from '../kit/canvas.ts';
import { EMISSIVE, HAZE, type Mood, type Scene } from '../kit/light.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { CAST } from '../people/cast.ts';
import { personCanvas } from '../people/person.ts';
import { archPoints, beam, boards, floor, masonry, shade } from '../scenes/building.ts';
import { stand } from '../scenes/crowd.ts';
import { ground, ridge, type Season, smoke, tree } from '../scenes/nature.ts';
import { barrel, sparks } from '../scenes/things.ts';
import { longHouse } from '../scenes/town.ts';
import { anvil, floorShadow, forge } from '../workshop/hearth.ts';
import { room } from '../workshop/room.ts';
import { board, door, lantern, shelf } from '../workshop/wall.ts';

/** Embers light the face of a dying man, and the one who will stay. */
export function mastersEnd(c: Scene): Mood {
  const rnd = new Random('end');
  boards(c, 0, 0, 320, 122, 'wood', 2, rnd, 13);
  floor(c, 122, 'wood', 2.4, 'end');
  masonry(c, 0, 0, 86, 124, 'stone', 2.6, rnd, { size: 9 });
  const mouth = c.inside(archPoints(12, 72, 68, 118));
  for (let y = 68; y < 118; y++)
    for (let x = 12; x < 72; x++) if (mouth.has(x, y)) c.set(x, y, 'crimson', y > 108 ? 2 : 0.6, EMISSIVE);
  c.rect(8, 116, 68, 7, 'stone', 3.6, { edge: -1, litEdge: 1 });
  for (let k = 0; k < 40; k++) {
    const x = 18 + rnd.next() * 48;
    c.ellipse(x, 113 + rnd.next() * 3, 2.6, 1.8, 'flame', rnd.range(0.4, 3.4) * (1 - Math.abs(x - 42) / 60), {
      part: EMISSIVE,
      edge: -1,
    });
  }
  // a night window, the first snow
  beam(c, 212, 22, 44, 46, 'wood', 2.6);
  for (let y = 25; y < 65; y++)
    for (let x = 215; x < 253; x++)
      if (x !== 233 && x !== 234 && y !== 44) c.set(x, y, 'blue', 1.4 + (y - 25) / 40, EMISSIVE);
  for (let k = 0; k < 16; k++) c.set(216 + rnd.next() * 36, 26 + rnd.next() * 38, 'white', 5, EMISSIVE);
  // the smith sits by the bed, as he will sit by many
  const smith = personCanvas(CAST.smith, 'blink');
  c.stamp(smith, 206, 54);
  // his master lies with the face to the fire
  c.blob(path('88,150 92,118 108,106 132,104 150,112 156,150'), 'linen', 4.2, { volume: 3, edge: -1 });
  const master = personCanvas(CAST.master, 'blink');
  const lying = new Canvas();
  for (let y = 0; y < 64; y++) {
    for (let x = 0; x < 64; x++) {
      const to = (63 - x) * 64 + y;
      lying.ramp[to] = master.ramp[y * 64 + x];
      lying.tone[to] = master.tone[y * 64 + x];
    }
  }
  c.stamp(lying, 98, 96);
  c.blob(path('156,180 158,128 170,117 214,114 262,118 330,122 330,190 160,190'), 'crimson', 3, {
    volume: 3,
    round: 14,
    edge: -1,
  });
  c.blob(path('156,150 158,128 170,116 190,114 185,128 174,150 168,178 156,178'), 'linen', 4, {
    volume: 2.4,
    edge: -1,
  });
  for (const [a, b] of path('200,206 236,240 276,272'))
    c.line(
      [
        [a, 118],
        [b, 178],
      ],
      'crimson',
      -0.9,
      { shift: true },
    );
  // two hands
  c.blob(path('196,128 204,121 218,121 224,127 216,133 202,134'), 'skinRuddy', 4, { volume: 2.4, edge: -1 });
  c.blob(path('208,124 218,116 230,116 236,122 228,129 214,130'), 'skinFair', 4, { volume: 2.4, edge: -1 });
  return {
    ambient: [74, 70, 122],
    lamps: [
      { x: 42, y: 110, rx: 74, ry: 46, colour: [255, 124, 62], power: 1.9 },
      { x: 124, y: 120, rx: 62, ry: 44, colour: [255, 160, 96], power: 1.3 },
      { x: 236, y: 96, rx: 50, ry: 50, colour: [255, 170, 110], power: 0.6 },
      { x: 234, y: 60, rx: 50, ry: 50, colour: [110, 140, 230], power: 0.6 },
    ],
  };
}

function coldForge(c: Scene): void {
  forge(c, 0);
  const mouth = c.inside(archPoints(27, 84, 58, 98));
  for (let y = 56; y < 99; y++)
    for (let x = 22; x < 90; x++)
      if (mouth.has(x, y) || (y > 88 && x > 27 && x < 84)) c.set(x, y, 'ink', y > 92 ? 3 : 1.4, 1);
  for (let y = 40; y < 100; y++)
    for (let x = 10; x < 100; x++) if (c.partAt(x, y) === EMISSIVE) c.set(x, y, 'ink', 1.4, 1);
}
/** A chair nobody sits in, an anvil that has gone cold. */
export function emptyWorkshop(c: Scene): Mood {
  room(c);
  coldForge(c);
  door(c);
  board(c, 0);
  shelf(c, 1);
  anvil(c, 0);
  for (let x = 30; x < 72; x++)
    for (const y of [97, 98, 99]) if (c.partAt(x, y) === EMISSIVE) c.set(x, y, 'darksteel', 3, 1);
  shade(c, path('196,116 250,116 206,180 128,180'), 0.9);
  chair(c);
  for (const [x, y] of path('0,0 319,0'))
    for (let k = 0; k < 26; k++)
      for (let a = 0; a < 26 - k; a++)
        if ((k + a) % 6 === 0 || k === a) c.set(Math.abs(x - a), y + k, 'silver', 2);
  return {
    ambient: [92, 102, 160],
    lamps: [{ x: 240, y: 60, rx: 130, ry: 100, colour: [150, 176, 250], power: 0.9 }],
  };
}
/** Ladder-backed, turned a little to the hearth. His hammer lies on the seat. */
function chair(c: Canvas): void {
  const leg = (x: number, y: number, h: number, tone = 5) =>
    c.rect(x, y, 4, h, 'wood', tone, { edge: -1.4, litEdge: 0.8 });
  floorShadow(c, 186, 166, 30, 4);
  leg(172, 134, 24, 3.6);
  leg(202, 132, 22, 3.6);
  leg(170, 86, 52);
  leg(202, 84, 50);
  for (const y of [90, 101, 112])
    c.poly(
      [
        [174, y + 1],
        [202, y - 1],
        [202, y + 5],
        [174, y + 7],
      ],
      'wood',
      5.4,
      { edge: -1.4 },
    );
  c.poly(path('162,138 202,132 212,143 168,150'), 'linen', 4, { edge: -1.4, litEdge: 0.8 });
  for (let k = 1; k < 6; k++)
    c.line(
      [
        [164 + k * 7, 149 - k],
        [160 + k * 7.4, 139 - k * 1.1],
      ],
      'linen',
      -1,
      { shift: true },
    );
  leg(163, 147, 24);
  leg(206, 142, 24);
  c.line(path('176,144 194,139'), 'leather', 5);
  c.line(path('176,145 194,140'), 'leather', 2);
  c.rect(191, 134, 7, 8, 'steel', 4, { edge: -1.4, litEdge: 1 });
}

/** One hill, one tree, one chimney: four seasons side by side, and then again. */
export function decades(c: Scene): Mood {
  const seasons: Season[] = ['spring', 'summer', 'autumn', 'winter'];
  const skies = [
    grid('140,190,226 250,218,214'),
    grid('88,142,214 202,240,240'),
    grid('168,116,96 252,200,120'),
    grid('84,98,140 206,216,226'),
  ];
  c.sky = (x, y) => {
    const k = Math.min(3, Math.floor(x / 80));
    const v = Math.min(1, y / 112);
    const [top, low] = skies[k];
    return [top[0] + (low[0] - top[0]) * v, top[1] + (low[1] - top[1]) * v, top[2] + (low[2] - top[2]) * v];
  };
  ridge(c, 116, 42, 'decades', 'blue', 3, HAZE + 5, { peaks: 10, snow: 92 });
  const grassOf = { spring: 'poison', summer: 'green', autumn: 'brass', winter: 'white' } as const;
  seasons.forEach((season, k) => {
    const panel = new Canvas(320, 180);
    ground(
      panel,
      (x) => 122 + Math.sin((x % 80) * 0.078) * -9,
      grassOf[season],
      season === 'autumn' ? 2.4 : 3.2,
      season,
    );
    longHouse(panel, {
      x: k * 80 + 8,
      y: 128,
      w: 30,
      h: 12,
      roof: 'blue',
      wall: 'stone',
      chimney: true,
      lit: season === 'winter',
      snow: season === 'winter',
    });
    smoke(panel, k * 80 + 33, 98, 34, 8, k, 'white');
    tree(panel, k * 80 + 56, 132, 50 + k * 5, season, 'same tree');
    for (let y = 0; y < 180; y++) {
      for (let x = k * 80; x < k * 80 + 80; x++) {
        const i = y * 320 + x;
        if (!panel.ramp[i]) continue;
        c.ramp[i] = panel.ramp[i];
        c.tone[i] = panel.tone[i];
        c.part[i] = panel.part[i];
      }
    }
  });
  const leaf = new Random('leaves');
  for (let k = 0; k < 60; k++) {
    const x = leaf.next() * 320;
    const y = 30 + leaf.next() * 130;
    const season = Math.floor(x / 80);
    if (season === 1) continue;
    c.set(x, y, (['blushing', 'green', 'flame', 'white'] as const)[season], 4.6, EMISSIVE);
  }
  for (const x of [79, 159, 239]) for (let y = 0; y < 180; y++) c.set(x, y, 'ink', 2, EMISSIVE);
  return { ambient: [222, 214, 222], haze: [170, 190, 220], lamps: [] };
}

/** At night the iron on the anvil beats like a heart. */
export function ironCry(c: Scene): Mood {
  const rnd = new Random('cry');
  masonry(c, 0, 0, 320, 180, 'stone', 2.2, rnd, { size: 14, warm: 0.05 });
  // the anvil, close
  c.blob(path('92,148 90,180 230,180 228,148'), 'wood', 3, { volume: 3, edge: -1 });
  c.ellipse(160, 150, 70, 10, 'wood', 4.4, { edge: -1 });
  c.poly(path('112,150 128,134 126,118 194,118 192,134 208,150'), 'darksteel', 3.4, {
    volume: 3,
    edge: -1,
    litEdge: 1,
  });
  c.poly(path('54,96 92,92 236,92 236,112 206,121 118,121 84,110'), 'darksteel', 3.6, { edge: -1.4 });
  c.line(path('58,95 92,92 235,92'), 'steel', 5);
  c.poly(
    path('96,80 222,80 226,92 92,92'),
    'flame',
    (x, y) => 6 - Math.abs(x - 160) * 0.035 - (y > 87 ? 1 : 0),
    { part: EMISSIVE },
  );
  for (const x of [118, 138, 160, 181, 203])
    c.line(
      [
        [x, 82],
        [x + 4, 90],
      ],
      'flame',
      6,
      { part: EMISSIVE },
    );
  // its voice, in rings
  for (const [k, r] of [30, 50, 74, 102].entries()) {
    for (let a = 0; a < 900; a++) {
      const v = (a / 900) * Math.PI * 2;
      const x = Math.round(160 + Math.cos(v) * r * 1.5);
      const y = Math.round(85 + Math.sin(v) * r);
      if (y < 78 && (a + k) % (3 + k) < 2) c.set(x, y, 'flame', 4 - k * 0.9, EMISSIVE);
    }
  }
  sparks(c, 160, 78, 62, 70, 30, 3, 8);
  return {
    ambient: [62, 62, 118],
    lamps: [
      { x: 160, y: 86, rx: 100, ry: 66, colour: [255, 138, 66], power: 2.1 },
      { x: 160, y: 40, rx: 160, ry: 60, colour: [255, 120, 70], power: 0.5 },
    ],
  };
}

/** The door has not been opened for a lifetime. Morning stands in it, and somebody. */
export function firstVisitor(c: Scene): Mood {
  const rnd = new Random('visitor');
  boards(c, 0, 0, 320, 124, 'wood', 2.4, rnd, 14);
  masonry(c, 0, 100, 320, 24, 'stone', 2.6, rnd, { size: 8 });
  floor(c, 124, 'wood', 2.8, 'visitor');
  c.poly(archPoints(110, 210, 8, 126), 'stone', 3.8, { edge: -1.4, litEdge: 1 });
  const way = c.inside(archPoints(118, 202, 16, 126));
  for (let y = 16; y < 126; y++) {
    for (let x = 118; x < 202; x++) {
      if (!way.has(x, y)) continue;
      const hill = 92 + Math.sin(x * 0.09) * 5;
      c.set(
        x,
        y,
        y > 112 ? 'linen' : y > hill ? 'poison' : 'holy',
        y > 112 ? 5 : y > hill ? 4.6 : 5.4 - Math.abs(x - 160) * 0.02 - y * 0.008,
        EMISSIVE,
      );
    }
  }
  // the leaf stands open to the left
  c.poly(path('118,20 118,126 92,140 92,12'), 'wood', 3.4, { edge: -1, litEdge: 1 });
  for (const x of [98, 104, 111])
    c.line(
      [
        [x, 14],
        [x, 136],
      ],
      'wood',
      -1.1,
      { shift: true },
    );
  for (const y of [40, 104])
    c.poly(
      [
        [92, y],
        [116, y + 2],
        [116, y + 5],
        [92, y + 4],
      ],
      'darksteel',
      4,
    );
  c.line(path('160,8 160,18'), 'darksteel', 3);
  c.poly(path('154,26 156,18 165,18 167,26'), 'brass', 4.6, { edge: -1 });
  c.set(160, 27, 'brass', 3);
  stand(c, CLASSES.adventurer, 160, 134, 0.98, { darker: 3.6, mirror: true });
  shade(c, path('122,126 198,126 262,180 58,180'), 1.5);
  shade(c, path('150,128 170,128 192,180 128,180'), -2);
  barrel(c, 30, 142, 20, 28, undefined);
  c.line(path('246,60 240,136'), 'wood', 4.4);
  c.poly(path('236,134 245,136 242,150 230,147'), 'brass', 2.6, { edge: -1 });
  const dust = new Random('motes');
  for (let k = 0; k < 40; k++) c.set(90 + dust.next() * 140, 30 + dust.next() * 130, 'holy', 5, EMISSIVE);
  return {
    ambient: [98, 92, 132],
    lamps: [{ x: 160, y: 90, rx: 110, ry: 90, colour: [255, 232, 180], power: 1.3 }],
  };
}

/** Fire again, after all this time. */
export function reopen(c: Scene): Mood {
  room(c);
  forge(c, 3, 0);
  lantern(c, 0);
  door(c);
  board(c, 0);
  shelf(c, 1);
  sparks(c, 56, 70, 34, 60, 26, 2, 8);
  anvil(c, 3);
  stand(c, smithFrom('walk_back', 0), 96, 152, 1.06);
  shade(c, path('20,114 100,114 170,180 0,180'), 0.7);
  return {
    ambient: [116, 104, 140],
    lamps: [
      { x: 56, y: 92, rx: 150, ry: 90, colour: [255, 158, 82], power: 1.9 },
      { x: 168, y: 33, rx: 46, ry: 44, colour: [255, 196, 116], power: 0.9 },
      { x: 250, y: 90, rx: 90, ry: 80, colour: [255, 196, 140], power: 0.5 },
    ],
  };
}
