import { Canvas, type Point } from '../kit/canvas.ts';
import { drawn } from '../kit/drawn.ts';
import { EMISSIVE, HAZE, litAsOne, type Mood, type Scene } from '../kit/light.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { archPoints, beam, boards, floor, masonry, shade } from '../scenes/building.ts';
import { ground, pine, ridge, type Season, smoke, tree } from '../scenes/nature.ts';
import { restArm, smithClose } from '../scenes/smith-close.ts';
import { plantedSword } from '../scenes/swords.ts';
import { barrel, sparks } from '../scenes/things.ts';
import { longHouse } from '../scenes/town.ts';
import { forge } from '../workshop/hearth.ts';

/** Embers light the face of a dying man, and the one who will stay. */
export function mastersEnd(c: Scene): Mood {
  const rnd = new Random('embers');
  boards(c, 0, 0, 320, 126, 'wood', 1.8, rnd, 15);
  floor(c, 124, 'wood', 3, 'end');
  masonry(c, 0, 0, 84, 180, 'stone', 2.4, rnd, { size: 10 });
  const mouth = c.inside(archPoints(-22, 66, 52, 116));
  for (let y = 52; y < 116; y++)
    for (let x = 0; x < 66; x++) if (mouth.has(x, y)) c.set(x, y, 'crimson', y > 100 ? 2 : 0.6, EMISSIVE);
  c.rect(0, 112, 74, 7, 'stone', 3, { edge: -1, litEdge: 1 });
  for (let k = 0; k < 44; k++) {
    const x = rnd.next() * 62;
    c.ellipse(x, 108 + rnd.next() * 4, 3.4, 2.4, 'flame', rnd.range(0.8, 4.6) * (1 - x / 110), {
      part: EMISSIVE,
      edge: -1,
    });
  }
  // a night window, the first snow
  beam(c, 270, 16, 40, 46, 'wood', 3);
  c.rect(273, 19, 34, 40, 'blue', (_, y) => 1.6 + y / 60, { part: EMISSIVE });
  c.rect(273, 37, 34, 2, 'wood', 1.6);
  for (const [x, y, size] of grid(
    '276,23,1 281,29,2 285,22,1 278,34,1 294,21,1 299,27,1 304,33,2 293,33,1 275,42,2 282,46,1 286,41,1 278,51,1 296,43,1 301,48,2 293,51,1 305,41,1',
  ))
    c.rect(x, y, size, size, 'white', 3 + size, { part: EMISSIVE });
  c.poly(path('273,59 273,57 280,55.5 289,57 291,56 300,55 307,57 307,59'), 'white', 4, { part: EMISSIVE });
  c.rect(289, 19, 2, 40, 'wood', 1.6);
  // his bed has a head-board and a large soft pillow
  c.poly(path('100,180 100,50 106,40 120,34 176,34 190,40 196,50 196,180'), 'wood', 2.8, {
    edge: -1.4,
    litEdge: 1,
    part: 110,
  });
  for (const x of [116, 132, 148, 164, 180]) c.rect(x, 40, 1, 60, 'wood', 1.6, { part: 110 });
  litAsOne(c, 110, 112, 50);
  c.blob(path('98,98 100,78 96,66 112,69 148,64 184,69 200,66 196,78 198,98 148,104'), 'cotton', 3.4, {
    volume: 2.4,
    round: 9,
    edge: -1,
    part: 101,
  });
  for (const crease of [
    path('104,72 114,80'),
    path('192,72 181,80'),
    path('108,92 118,86'),
    path('190,92 178,86'),
  ])
    c.line(crease, 'cotton', -1, { shift: true });
  litAsOne(c, 101, 150, 60);
  teacher(c);
  // blanket and sheet hang down on both sides of the bed
  c.blob(path('82,200 88,112 104,96 130,95 160,96 190,98 204,104 210,130 213,200'), 'crimson', 3, {
    volume: 2.4,
    round: 10,
    edge: -1,
    part: 102,
  });
  c.poly(
    path(
      '84,116 90,104 105,93 136,94 164,95 190,96 204,101 210,116 204,114 188,108 160,107 136,106 108,106 94,114',
    ),
    'parchment',
    4,
    {
      edge: -1,
      litEdge: 1,
      part: 103,
    },
  );
  for (const fold of ['124,108 118,178', '158,109 160,178', '190,110 197,178'])
    c.line(path(fold), 'crimson', -0.9, { shift: true });
  seatedSmith(c);
  c.strand(path('164,94 172,99 182,101'), (t) => 12 - t * 3, 'blue', 3.2, { edge: -1.4, part: 104 });
  c.strand(path('213,84 210,95 205,100 198,101'), (t) => 14 - t * 5, 'cotton', 4, { edge: -1.2, part: 105 });
  drawn(
    c,
    176,
    94,
    HANDS,
    {
      a: ['skinPale', 3],
      b: ['skinPale', 2],
      c: ['skinRuddy', 1],
      E: ['skinFair', 4],
      D: ['skinFair', 3],
      C: ['skinFair', 1],
    },
    108,
  );
  litAsOne(c, 102, 200, 96);
  litAsOne(c, 103, 172, 76);
  litAsOne(c, 104, 168, 76);
  litAsOne(c, 105, 206, 66);
  litAsOne(c, 108, 190, 66);
  return {
    ambient: [84, 74, 112],
    lamps: [
      { x: 20, y: 106, rx: 90, ry: 70, colour: [255, 120, 60], power: 1.5 },
      { x: 168, y: 66, rx: 96, ry: 62, colour: [255, 196, 140], power: 1 },
      { x: 290, y: 40, rx: 40, ry: 50, colour: [110, 140, 230], power: 0.6 },
    ],
  };
}
/** He looks into the embers, away from us: whoever speaks beside the picture has a face, and it is his. */
function teacher(c: Scene): void {
  const head = EMISSIVE;
  shade(c, path('118,104 113,84 118,70 150,68 180,69 184,84 178,104'), -1.6);
  // a nightshirt, its collar below the hair
  c.blob(path('118,112 126,98 142,90 150,84 160,82 169,84 178,91 184,100 184,112'), 'blue', 3.2, {
    volume: 2,
    round: 8,
    edge: -1,
    part: 104,
  });
  c.line(path('151,87 160,86 169,88'), 'blue', 1, { shift: true });
  litAsOne(c, 104, 168, 76);
  // the glow comes from below: it has left the crown, and stays longest on what stands out of the face
  const far = (x: number, y: number) => Math.hypot(x - 128, (y - 80) * 0.8);
  const glow = (x: number, y: number) => 4 - [9, 19, 99].findIndex((r) => far(x, y) < r);
  const grey = (x: number, y: number) => 5 - [17, 34, 99].findIndex((r) => far(x, y) < r);
  const skin = (outline: string) => c.poly(path(outline), 'skinFair', glow, { part: head });
  const hair = (outline: string) => c.poly(path(outline), 'steel', grey, { part: head, edge: -2 });
  // of the nose only the tip is seen behind the cheek
  skin('133,67 130,70 128,73 129,75.5 133,76');
  skin(
    '150,42 143,43 137,46 133.5,51 132.5,56 133,61 132,63 134,66 132.5,69 132,74 134,79 142,87 158,86 166,78 169,68 170,59 168,51 163,45 157,42.5',
  );
  c.line(path('133,69 132,73 133,76'), 'skinFair', 1, { part: head });
  for (const wrinkle of ['136,53 142,53', '135,57 142,57'])
    c.line(path(wrinkle), 'skinFair', -1, { shift: true });
  // what hair is left goes round the back of the head; the beard begins at the ear and hides the mouth
  hair('147,65 149,61 153,58 158,58 164,55 169,55 172,61 173,69 172,77 169,83 163,86 156,86 151,82 149,76');
  hair(
    '146,66 148,70 149,78 151,85 148,92 143,97 130,97 130,94 128,91 129.5,87 127,84 129,80 129,77.5 133,78 138,79 142,76 145,71',
  );
  c.poly(path('137,62.5 134,61 131,62.5 130.5,65 133,65.5 137,64.5'), 'steel', 4, { part: head });
  for (const lock of [
    '158,63 161,71 160,80',
    '165,60 167,69 165,79',
    '145,80 142,92',
    '139,82 137,93',
    '133,81 132,91',
  ])
    c.line(path(lock), 'steel', -1, { shift: true });
  c.blob(path('148,69 151,66 155,68 155,73 152,78 149.5,77'), 'skinFair', 2, { edge: -1, part: head });
  c.line(path('151,70 153,71 151,75'), 'skinFair', 1, { part: head });
  // the embers draw his outline
  for (let y = 60; y < 96; y++) {
    let x = 120;
    while (c.partAt(x, y) !== head) x++;
    c.set(x, y, 'flame', y < 64 ? 3 : 4, head);
  }
}
/** He sits beside him, as he will sit beside many. */
function seatedSmith(c: Scene): void {
  const part = 109;
  for (const [x, w] of path('208,5 256,5'))
    c.rect(x, 122, w, 46, 'wood', 2.8, { edge: -1, litEdge: 1, part });
  c.rect(204, 117, 61, 6, 'wood', 3.6, { edge: -1, litEdge: 1, part });
  const smith = smithClose('blink');
  for (let y = 92; y < smith.h; y++) for (let x = 0; x < smith.w; x++) smith.erase(x, y);
  c.stamp(smith, 200, 24, { litAt: [206, 66] });
  // the apron lies over his knees and hangs down from them
  c.blob(
    path('212,178 209,150 206,130 212,117 220,113 247,113 255,117 261,130 259,150 257,178'),
    'leather',
    3,
    {
      volume: 1.4,
      round: 6,
      edge: -1,
      part: 106,
    },
  );
  c.poly(path('206,131 208,124 216,113 249,113 258,124 260,131 258,134 208,134'), 'leather', 4, {
    edge: -1,
    litEdge: 0.8,
    part: 106,
  });
  for (const fold of ['222,136 220,178', '245,136 248,178'])
    c.line(path(fold), 'leather', -1, { shift: true });
  litAsOne(c, 106, 206, 66);
  litAsOne(c, 109, 206, 90);
}
/** An old hand that lies still, and a young one upon it. */
const HANDS = `
................CEEEEEEC..........
............CCCEEEEEEEEECC........
..........CEEEEEEEEEEEEEEEC.......
.ccc.....CEEEEECEEEEEEEEEEEC......
caaaaccccCCEEECEEEEEEEEEEEEEC.....
caaaaaaaaCEEECCEEEEEEEEEEEEEEC....
caaaaaaaaaCCCEEECEEEEEEEEEEEEC....
cbaaaaaaaaCEEEECEEEEEEEEEEEEDC....
.cbaaaaaaaaCCCCEEEEEEEEEEEDDC.....
..cbbaaaaaaCEEEEECEEEEEEDDDC......
...ccbbbaaaaCCCCCDDDDDDDCCC.......
.....cccbbbbaaacaabbcCCC..........
........cccccccccccc..............
`;

/** The anvil has gone cold, the hammer lies as he left it, and nobody sits in the chair. */
export function emptyWorkshop(c: Scene): Mood {
  const rnd = new Random('empty');
  boards(c, 0, 0, 320, 180, 'wood', 2, rnd, 15);
  masonry(c, 0, 0, 92, 180, 'stone', 2.4, rnd, { size: 10, warm: 0 });
  const mouth = c.inside(archPoints(-16, 74, 44, 104));
  for (let y = 44; y < 104; y++) for (let x = 0; x < 74; x++) if (mouth.has(x, y)) c.set(x, y, 'ink', 1);
  c.blob(path('-4,104 10,96 30,94 52,97 68,104'), 'stone', 2.4, { edge: -0.6 });
  c.rect(0, 103, 84, 8, 'stone', 3, { edge: -1, litEdge: 1 });
  floor(c, 110, 'wood', 2.4, 'empty');
  // a window nobody has cleaned, and the one beam that still comes through it
  beam(c, 104, 8, 46, 42, 'wood', 2.6);
  c.rect(108, 12, 38, 34, 'silver', 4, { part: EMISSIVE });
  c.poly(path('108,34 122,30 134,35 146,31 146,46 108,46'), 'silver', 3, { part: EMISSIVE });
  c.rect(126, 12, 2, 34, 'wood', 2);
  c.rect(108, 28, 38, 2, 'wood', 2);
  shade(c, path('150,26 150,50 236,112 282,112 282,98'), 1);
  shade(c, path('236,112 282,112 310,150 230,150'), 1);
  coldAnvil(c);
  chair(c, 222, 112);
  // spiders have had the time
  for (const [x, y] of path('12,0 24,0 36,0 0,12 0,24 0,36'))
    c.line(
      [
        [0, 0],
        [x * 0.9, y * 0.9],
      ],
      'silver',
      3,
    );
  for (const r of [10, 18, 27])
    c.line(
      [
        [r, 0],
        [r * 0.66, r * 0.66],
        [0, r],
      ],
      'silver',
      2.6,
    );
  return {
    ambient: [96, 104, 156],
    lamps: [{ x: 190, y: 76, rx: 110, ry: 76, colour: [196, 206, 236], power: 1 }],
  };
}
/** Horn, face, waist and foot in one piece; (x, y) is the middle of its face. */
function anvilAt(c: Scene, x: number, y: number, size: number, part: number, waist = 2): void {
  const at = (pts: string) => path(pts).map(([a, b]): Point => [x + a * size, y + b * size]);
  const whole =
    '-64,5 -44,0 44,0 44,10 30,14 19,20 15,27 19,33 34,37 36,46 -36,46 -34,37 -19,33 -15,27 -19,20 -32,15 -50,10';
  c.poly(at(whole), 'stone', (_, py) => (py > y + 20 * size && py < y + 33 * size ? waist : 2.6), {
    edge: -1.4,
    part,
  });
  c.poly(at('-44,0 44,0 44,3 -42,3'), 'stone', 3.4, { part });
  c.line(at('-63,4 -44,0 44,0'), 'stone', 5, { part });
  c.line(at('-33,37 33,37'), 'stone', 4, { part });
}
/** The hammer lies as he let go of it, its handle over the edge. */
function coldAnvil(c: Scene): void {
  const part = 101;
  c.poly(path('116,116 180,116 186,180 110,180'), 'wood', 3, { volume: 2, edge: -1, part });
  c.ellipse(148, 116, 32, 5, 'wood', 3.8, { edge: -1, part });
  anvilAt(c, 148, 70, 1, part);
  c.poly(path('142,62 207,71 206,75 141,67'), 'parchment', 3, { edge: -1, part });
  c.poly(path('120,55 141,58 140,71 119,68'), 'stone', 3.4, { edge: -1.4, part });
  c.poly(path('120,55 141,58 141,61 120,58'), 'stone', 4.6, { part });
  litAsOne(c, part, 156, 74);
}
/** A straight chair with a high back. */
function chair(c: Scene, x: number, y: number): void {
  const part = 102;
  const timber = (px: number, py: number, w: number, h: number, tone = 2.8) =>
    c.rect(x + px, y + py, w, h, 'wood', tone, { edge: -1.4, litEdge: 1, part });
  timber(4, -28, 4, 34, 1.8);
  timber(34, -28, 4, 34, 1.8);
  timber(4, -74, 4, 48);
  timber(34, -74, 4, 48);
  for (const py of [-71, -58, -45]) timber(8, py, 26, 6, 3);
  c.poly(
    path('2,-30 40,-30 44,-20 -2,-20').map(([a, b]) => [x + a, y + b] as const),
    'wood',
    3.6,
    { edge: -1, part },
  );
  timber(-2, -20, 46, 4, 2.4);
  timber(-2, -16, 5, 36);
  timber(39, -16, 5, 36);
  timber(3, 0, 36, 3, 2);
  litAsOne(c, part, x - 24, 80);
}

/** Where the blades stand that were not what he looked for. */
const FAILURES = path('34,125 18,121 50,129 64,121 8,131 26,134 72,132');
/** One hill, one tree, one chimney: four seasons side by side, and then again. More blades wait to be melted down. */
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
    const v = Math.min(1, Math.floor((y + Math.sin(x * 0.12 + k) * 1.4) / 16) / 5);
    const [top, low] = skies[k];
    return [top[0] + (low[0] - top[0]) * v, top[1] + (low[1] - top[1]) * v, top[2] + (low[2] - top[2]) * v];
  };
  c.rect(0, 86, 320, 24, 'blue', 3, { part: HAZE + 5 });
  ridge(c, 110, 56, 'decades', 'blue', 3, HAZE + 5, { peaks: 10, snow: 70 });
  const grassOf = { spring: 'poison', summer: 'green', autumn: 'brass', winter: 'white' } as const;
  seasons.forEach((season, k) => {
    const panel = new Canvas(c.w, c.h);
    ground(
      panel,
      (x) => 98 + Math.sin((x % 80) * 0.078) * -9,
      grassOf[season],
      season === 'autumn' ? 2.4 : 3.2,
      season,
    );
    longHouse(panel, {
      x: k * 80 + 8,
      y: 103,
      w: 30,
      h: 12,
      roof: 'blue',
      wall: 'stone',
      chimney: true,
      lit: season === 'winter',
      snow: season === 'winter',
    });
    smoke(panel, k * 80 + 33, 73, 34, 8, 0, 'white');
    tree(panel, k * 80 + 56, 107, 46 + k * 5, season, 'same tree');
    for (const [x, y] of FAILURES.slice(0, 1 + k * 2).toSorted((a, b) => a[1] - b[1]))
      plantedSword(panel, k * 80 + x, y, (y - 92) * 0.66, 'leather', {
        metal: 'darksteel',
        soil: grassOf[season],
      });
    for (let y = 0; y < c.h; y++) {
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
    const y = 55 + leaf.next() * 110;
    const season = Math.floor(x / 80);
    if (season === 1) continue;
    c.set(x, y, (['blossom', 'green', 'flame', 'white'] as const)[season], 4.6, EMISSIVE);
  }
  for (const x of [79, 159, 239]) for (let y = 0; y < c.h; y++) c.set(x, y, 'ink', 2, EMISSIVE);
  return { ambient: [222, 214, 222], haze: [170, 190, 220], lamps: [] };
}

/** The fire is out. In the dark a bar of iron glows, and a beat runs through it as through a heart. */
export function ironCry(c: Scene): Mood {
  const rnd = new Random('cry');
  masonry(c, 0, 0, 320, 180, 'stone', 2, rnd, { size: 14, warm: 0 });
  c.poly(path('104,180 110,140 210,140 216,180'), 'wood', 2.4, { volume: 2, edge: -1 });
  anvilAt(c, 160, 78, 1.36, 101, 2.6);
  litAsOne(c, 101, 150, 92);
  // nobody has struck it since, and yet it has begun to be a sword
  c.rect(176, 76, 38, 2, 'ink', 0, { part: EMISSIVE });
  const blade = c.inside(path('86,73.5 112,68 178,68 178,71 216,71 216,76 178,76 178,78 112,78'));
  for (let y = blade.y0; y <= blade.y1; y++)
    for (let x = blade.x0; x <= blade.x1; x++) {
      if (!blade.has(x, y)) continue;
      // the heart glows, and the warmth goes out from it to both sides
      const far = Math.abs(x - 144) + (y - 72.5) ** 2 * 0.5;
      const heat = [9, 19, 31].findIndex((r) => far < r);
      c.set(x, y, 'flame', (heat < 0 ? 2 : 5 - heat) - (y > 73 ? 1 : 0), EMISSIVE);
    }
  // what it sheds goes out before it has risen far
  for (const [x, y, t] of grid('146,50,4 152,42,3 138,46,3 149,33,2 160,51,2'))
    c.rect(x, y, 1, 2, 'flame', t, { part: EMISSIVE });
  return {
    ambient: [58, 56, 104],
    lamps: [{ x: 150, y: 68, rx: 62, ry: 40, colour: [255, 84, 36], power: 1.5 }],
  };
}

/** The door has not been opened for a lifetime. Morning stands in it, and somebody with a long bundle. */
export function firstVisitor(c: Scene): Mood {
  const rnd = new Random('visitor');
  boards(c, 0, 0, 320, 114, 'wood', 2.3, rnd, 15);
  floor(c, 110, 'wood', 2.8, 'visitor');
  c.poly(archPoints(118, 222, -8, 114), 'stone', 3.6, { edge: -1.4, litEdge: 1 });
  const way = c.inside(archPoints(126, 214, 0, 114));
  const sun: Point = [146, 40];
  for (let y = 0; y < 114; y++) {
    for (let x = 126; x < 214; x++) {
      if (!way.has(x, y)) continue;
      const far = 62 + Math.sin(x * 0.11) * 4 + Math.abs(((x + 6) % 44) - 22) * -0.5;
      const hill = 80 + Math.sin(x * 0.07 + 1) * 4;
      const isSun = Math.hypot(x - sun[0], y - sun[1]) < 9;
      const bend = 168 + 28 * (Math.max(0, 112 - y) / 30) ** 1.6;
      const fromPath = Math.abs(x - bend) - 1 - (y - 80) * 0.4;
      if (y > hill && fromPath < 0) c.set(x, y, 'wood', fromPath > -1.5 ? 4 : 5, EMISSIVE);
      else if (y > hill) c.set(x, y, 'green', y < hill + 1 ? 5 : 4, EMISSIVE);
      else if (y > far) c.set(x, y, 'skinFair', 4, EMISSIVE);
      else c.set(x, y, 'holy', isSun ? 6 : 4, EMISSIVE);
    }
  }
  for (const [x, y, h] of grid('209,88,17 203,86,12 133,81,11'))
    pine(c, x, y, h, { tone: 2.4, part: EMISSIVE });
  // the leaf stands open to the left
  c.poly(path('126,4 126,114 98,126 98,-12'), 'wood', 3.4, { edge: -1, litEdge: 1, part: 101 });
  for (const x of [105, 112, 119])
    c.line(
      [
        [x, 0],
        [x, 122],
      ],
      'wood',
      -1.1,
      { shift: true },
    );
  for (const y of [24, 92])
    c.poly(
      [
        [98, y],
        [124, y + 2],
        [124, y + 6],
        [98, y + 5],
      ],
      'darksteel',
      4,
      { part: 101 },
    );
  litAsOne(c, 101, 132, 60);
  // the bell that rang
  c.rect(169, 0, 1, 8, 'darksteel', 3);
  c.poly(path('163,16 165,8 174,8 176,16'), 'brass', 4, { edge: -1, part: 102 });
  c.rect(168, 16, 3, 2, 'brass', 2);
  shade(c, path('126,114 214,114 262,180 70,180'), 1.4);
  shade(c, path('160,114 178,114 214,180 178,180'), -1.6);
  visitor(c, 168, 115);
  barrel(c, 24, 124, 24, 34, undefined);
  c.line(path('268,40 262,112'), 'wood', 4.4);
  c.line(path('269,40 263,112'), 'wood', 2.4);
  c.poly(path('258,110 268,112 265,128 252,124'), 'brass', 2.6, { edge: -1 });
  return {
    ambient: [96, 88, 126],
    lamps: [{ x: 170, y: 70, rx: 100, ry: 80, colour: [255, 228, 180], power: 1.1 }],
  };
}
/** Somebody with a long bundle on the doorstep, dark against the morning: later visitors come this way, too. */
function visitor(c: Scene, x: number, y: number): void {
  const at = (pts: string) => path(pts).map(([a, b]): Point => [x + a, y + b]);
  const o = { part: EMISSIVE };
  c.strand(at('-17,-20 0,-43 18,-67'), (t) => 6 - Math.abs(t - 0.4) * 3, 'darkwood', 4, { ...o, edge: -1 });
  for (const tie of ['11,-61 14,-58', '-13,-28 -10,-26']) c.line(at(tie), 'darkwood', 1, o);
  const figure = new Canvas(c.w, c.h);
  for (const form of [
    '-5,-61 -3,-65 0,-64 2,-66 5,-63 6,-60 5,-54 3,-51 3,-48 -3,-48 -3,-51 -5,-54',
    '-4,-50 4,-50 9,-47 11,-42 12,-30 10,-27 8,-31 8,-21 -8,-21 -8,-31 -9,-26 -12,-26 -11,-42 -9,-47',
    '-8,-22 -1,-22 -2,-3 -2,0 -9,0 -9,-2 -6,-4',
    '1,-22 8,-22 6,-4 9,-2 9,0 2,0 2,-3',
  ])
    figure.poly(at(form), 'darkwood', 1);
  for (const seam of ['8,-40 8,-31', '-8,-40 -8,-31', '-7,-29 8,-29']) figure.line(at(seam), 'darkwood', 2);
  // the sun draws a bright edge along one side
  for (let i = 1; i < figure.ramp.length; i++)
    if (figure.ramp[i] && !figure.ramp[i - 1] && i % c.w < x + 6)
      figure.set(i % c.w, Math.floor(i / c.w), 'brass', 4);
  c.stamp(figure, 0, 0, o);
}

/** Fire again, after all this time. */
export function reopen(c: Scene): Mood {
  const rnd = new Random('reopen');
  boards(c, 0, 0, 320, 180, 'wood', 2.2, rnd, 14);
  floor(c, 112, 'wood', 2.8, 'reopen');
  c.moved(62, 0, () => {
    forge(c, 3, 0);
    sparks(c, 56, 60, 40, 56, 26, 2, 8);
  });
  for (const x of [40, 262]) c.rect(x, 0, 10, 112, 'wood', 2.4, { litEdge: 1, edge: -1, part: 104 });
  c.rect(0, 0, 320, 10, 'wood', 2.6, { litEdge: 1, edge: -1, part: 104 });
  litAsOne(c, 104, 180, 40);
  // he looks at the hammer as at somebody he has not seen for long
  const smith = smithClose();
  restArm(smith);
  c.stamp(smith, 182, 45, { litAt: [172, 74] });
  c.rect(161, 50, 5, 61, 'wood', 4, { edge: -1.6, litEdge: 1, part: 102 });
  c.rect(149, 36, 29, 16, 'steel', 3, { edge: -1.4, litEdge: 1.6, part: 102 });
  c.rect(149, 36, 6, 16, 'steel', 4, { edge: -1.4, litEdge: 1, part: 102 });
  c.strand(path('193,103 191,118 178,113 167,100'), (t) => 14 - t * 4, 'cotton', 4, {
    edge: -1.2,
    part: 101,
  });
  drawn(
    c,
    155,
    88,
    FIST,
    { e: ['skinFair', 4], f: ['skinFair', 5], d: ['skinFair', 3], b: ['skinFair', 1] },
    103,
  );
  litAsOne(c, 101, 172, 74);
  litAsOne(c, 102, 160, 70);
  litAsOne(c, 103, 172, 74);
  return {
    ambient: [108, 94, 130],
    lamps: [
      { x: 118, y: 90, rx: 110, ry: 84, colour: [255, 158, 82], power: 1.5 },
      { x: 160, y: 10, rx: 200, ry: 50, colour: [255, 160, 120], power: 0.5 },
    ],
  };
}
const FIST = `
...bbbbbbbb....
..bfffeeeeeb...
.bfeeeeeeeeeb..
.bbbbbbbbeeeeb.
.bfeeeeedbeeeb.
.bbbbbbbbeeeeb.
.bfeeeeedbeeeb.
.bbbbbbbbeeedb.
.bfeeeeedbeedb.
..bbbbbbbdddb..
...bddddddbb...
....bbbbbb.....
`;
