/*
 * Paints what stands or hangs on the walls: door, lantern, notice board, map, bookshelf and
 * crystal. Each painter works in stage coordinates and builds its object from back to front.
 * Movement comes from the frame, partly through sines and partly through short tables with a place
 * for each of eight frames. Pieces that belong to one surface carry a common part number, which
 * litAsOne is given once they are all drawn.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { EMISSIVE, litAsOne } from '../kit/light.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { archPoints, beam, boards } from '../scenes/building.ts';
import { books, fillShelf } from '../scenes/things.ts';

/** `open` runs from 0 (shut) to 1. */
export function door(c: Canvas, open = 0): void {
  c.poly(archPoints(108, 160, 28, 114), 'stone', 3.7, { edge: -1.4, litEdge: 1 });
  for (const y of [58, 70, 82, 94, 106]) {
    c.line(
      [
        [108, y],
        [112, y],
      ],
      'stone',
      2,
    );
    c.line(
      [
        [156, y],
        [159, y],
      ],
      'stone',
      1.6,
    );
  }
  // Seven joints, 22.5 degrees apart, run from radius 22 to 26 round (134, 54). That is the centre
  // of both arches, so they cross just the stone ring.
  for (let k = 1; k < 8; k++) {
    const a = (k / 8) * Math.PI;
    c.line(
      [
        [134 - Math.cos(a) * 22, 54 - Math.sin(a) * 22],
        [134 - Math.cos(a) * 26, 54 - Math.sin(a) * 26],
      ],
      'stone',
      1.8,
    );
  }
  const way = c.inside(archPoints(112, 156, 32, 114));
  // The view fills the whole doorway first and the leaf then covers its share. When the door is
  // shut, nothing of it is left to see.
  street(c, way);
  // The leaf looks narrower as it swings: 44 wide when shut, 33 at 0.35 and 12 when fully open.
  const width = Math.round(44 * (1 - open * 0.72));
  // the leaf swings towards us: its free edge gets taller
  const rise = open * 5;
  // Shut, the leaf has the shape of the doorway itself. Open, it is a four-sided shape whose free
  // edge at full swing runs from row 30 to 114, while the hinge side runs from 42 to 110.
  const leaf = open
    ? c.inside([
        [112, 50 - open * 8],
        [112 + width, 42 - open * 12],
        [112 + width, 114],
        [112, 112 - rise * 0.4],
      ])
    : way;
  // Planks narrow along with the leaf, from 7 when shut to 3 when fully open, and never go below
  // 3.
  const plank = Math.max(3, Math.round(7 * (1 - open * 0.6)));
  boards(c, 112, 28, width, 86, 'wood', open ? 3.4 : 3.8, new Random('door'), plank, (x, y) =>
    leaf.has(x + c.ox, y + c.oy),
  );
  if (open) c.rect(111 + width, 46 - open * 12, 2, 68 + open * 12, 'wood', 5);
  for (const y of [58, 96]) {
    c.rect(113, y, Math.round(30 * (1 - open * 0.7)), 3, 'darksteel', 3.8, { litEdge: 1, edge: -1 });
    // A stud is left out when it would come too near the free edge. At 0.8 the leaf is 19 wide and
    // only the stud at 116 stays; fully open, none does.
    for (const x of [116, 125, 134]) if (x < 112 + width - 8) c.set(x, y + 1, 'brass', 4);
  }
  if (!open) {
    // a small barred window lets the day in
    c.rect(127, 42, 14, 12, 'darksteel', 3.4, { edge: -1 });
    c.rect(129, 44, 10, 8, 'silver', 4, { part: EMISSIVE });
    for (const x of [132, 135]) c.rect(x, 43, 1, 10, 'darksteel', 3);
  }
  // The knob keeps 6 from the free edge, so it travels from x = 150 to 118 as the door opens.
  const knob = 112 + width - 6;
  c.ellipse(knob, 80, 2.8, 3, 'brass', 3.4, { volume: 2 });
  c.ellipse(knob, 80.4, 1.3, 1.4, 'wood', 2);
  // the bell over the door
  c.line(path('148,36 152,33'), 'darksteel', 4);
  c.poly(path('145,41 146,37 149,37 150,41'), 'brass', 4, { edge: -1 });
  c.set(147, 42, 'brass', 2);
}
/** What the open door shows: the road through the town and the peaks, the same in every season, in the light of a late hour. */
function street(c: Canvas, way: { has(x: number, y: number): boolean }): void {
  const o = { part: EMISSIVE, clip: (x: number, y: number) => way.has(x + c.ox, y + c.oy) };
  c.rect(112, 32, 44, 82, 'silver', (_, y) => (y > 58 ? 3 : y > 46 ? 2 : 1), o);
  c.poly(path('112,78 126,66 137,54 144,62 148,60 156,68 156,90 112,90'), 'blue', 2, o);
  c.poly(path('112,78 126,66 137,54 139,63 136,70 140,90 112,90'), 'blue', 3, o);
  c.poly(path('137,54 143,61 139,60 138,64 135,61 132,64 129,63'), 'silver', 4, o);
  c.rect(112, 85, 44, 29, 'stone', 2, o);
  c.poly(path('136,85 139,85 152,114 122,114'), 'stone', 3, o);
  for (const [x, y] of path('118,86 150,88')) {
    // The outline is given as offsets from the foot of the house, with negative numbers going up,
    // so one shape serves both places.
    c.poly(
      path('-9,0 -9,-13 0,-22 9,-13 9,0').map(([a, b]) => [x + a, y + b] as const),
      'blue',
      1,
      o,
    );
    c.line(
      path('-10,-12 0,-22 10,-12').map(([a, b]) => [x + a, y + b] as const),
      'silver',
      1,
      o,
    );
  }
  c.rect(145, 77, 3, 4, 'flame', 5, o);
}

export function lantern(c: Canvas, frame: number): void {
  // it hangs beside the notice board, clear of the board's frame
  c.line(path('162,22 170,22'), 'darksteel', 4);
  c.line(path('163,23 166,23'), 'darksteel', 2);
  c.line(path('167,22 167,25'), 'darksteel', 3);
  c.poly(path('163,28 167.5,24.6 172,28'), 'brass', 4, { edge: -1 });
  c.rect(164, 28, 7, 9, 'flame', 4, { part: EMISSIVE });
  c.rect(165, 30, 5, 7, 'flame', 5, { part: EMISSIVE });
  // One entry for each of the eight frames: the flame's tip moves a pixel right in frames 2 and 3
  // and a pixel left in 5 and 6.
  const lean = [0, 0, 1, 1, 0, -1, -1, 0][frame];
  c.rect(167 + (lean > 0 ? 1 : 0) - (lean < 0 ? 1 : 0), 31, 1, 2, 'flame', 6, { part: EMISSIVE });
  c.rect(166, 33, 3, 3, 'flame', 6, { part: EMISSIVE });
  for (const x of [163, 171]) c.rect(x, 28, 1, 9, 'brass', 3);
  c.rect(162, 37, 11, 2, 'brass', 3, { edge: -1 });
}

export function board(c: Canvas, frame: number): void {
  beam(c, 172, 15, 30, 48, 'wood', 3.4);
  c.rect(175, 18, 24, 42, 'leather', 3, { edge: 1, litEdge: -1 });
  // Specks in the cork without a random generator. The steps 17 and 29 share no factor with 24 and
  // 42, so a place would come again only after 168 specks, and these 60 all differ.
  for (let k = 0; k < 60; k++) c.shift(175 + ((k * 17) % 24), 18 + ((k * 29) % 42), -0.6);
  // Paints a sheet, its lines of writing and a pin at the middle of the upper edge. The last
  // argument is the number of slanting strokes at the lower right corner; with 0 the corner lies
  // flat.
  const note = (x: number, y: number, w: number, h: number, seal: 'red' | 'blue' | 'brass', lifted = 0) => {
    c.rect(x, y, w, h, 'parchment', 4.2, { edge: -1.4 });
    for (let line = 3; line < h - 2; line += 2)
      c.line(
        [
          [x + 1, y + line],
          [x + w - 3, y + line],
        ],
        'parchment',
        2,
      );
    c.set(x + (w >> 1), y, seal, 4);
    c.set(x + (w >> 1), y + 1, seal, 2);
    // one corner curls in the draught
    for (let k = 0; k < lifted; k++)
      c.line(
        [
          [x + w - 2 - k, y + h - 1],
          [x + w - 1, y + h - 2 - k],
        ],
        'parchment',
        6,
      );
  };
  note(176, 20, 10, 13, 'red');
  note(188, 19, 10, 10, 'blue');
  note(177, 36, 9, 11, 'brass', [0, 1, 2, 3, 2, 1, 0, 0][frame]);
  note(188, 32, 9, 14, 'red');
  // This corner lifts most in frame 4, one frame after the note above it, so the draught seems to
  // pass across the board.
  note(180, 49, 14, 9, 'blue', [0, 0, 0, 1, 2, 1, 0, 0][frame]);
}

/** The known world, with pins where the swords have gone. */
export function map(c: Canvas, frame: number): void {
  beam(c, 211, 17, 46, 4, 'wood', 4);
  for (const x of [210, 256]) c.ellipse(x + 0.5, 19, 2.4, 2.6, 'brass', 4, { volume: 2, edge: -1 });
  c.rect(214, 20, 40, 62, 'parchment', 4, { edge: -1.4, litEdge: 1, part: 101 });
  // Everything drawn on the sheet must carry this number, the same as the sheet's own. A stroke
  // without it would be left out when litAsOne treats the map as one surface.
  const part = 101;
  // the sea lies in the west and has a ship
  c.poly(path('216,24 229,24 225,30 228,37 222,44 226,52 221,60 224,68 219,78 216,78'), 'teal', 3, { part });
  // The coast repeats the sea's right edge point for point; change one and the other has to
  // follow.
  c.line(path('229,24 225,30 228,37 222,44 226,52 221,60 224,68 219,78'), 'wood', 1, { part });
  c.poly(path('217,49 221,49 220,52 218,52'), 'wood', 1, { part });
  c.rect(219, 45, 1, 4, 'white', 4, { part });
  // mountains in the north, a wood in the south
  for (const [x, y] of path('236,38 244,34 243,43')) {
    // The tone depends on the column: left of the peak the slope is light, from the peak on it is
    // dark.
    c.poly(
      [
        [x - 5, y],
        [x, y - 8],
        [x + 5, y],
      ],
      'wood',
      (px) => (px < x ? 4 : 2),
      { part },
    );
    c.rect(x - 1, y - 8, 2, 2, 'white', 4, { part });
  }
  for (const [x, y] of path('240,68 245,71 236,73 242,75'))
    c.ellipse(x, y, 2.6, 2.6, 'green', 3, { part, edge: -1 });
  // one road joins the towns
  c.line(path('229,73 232,66 231,58 238,52 246,54 248,47'), 'red', 2, { part });
  // The same road moved by a pixel to make it thicker. It stops before the last stretch, which
  // stays thin.
  c.line(path('230,73 233,66 232,58 238,53 246,55'), 'red', 2, { part });
  const pins: readonly (readonly [number, number, 'red' | 'teal' | 'brass'])[] = [
    [228, 72, 'red'],
    [231, 57, 'teal'],
    [245, 53, 'brass'],
    [247, 46, 'red'],
  ];
  for (const [i, [x, y, r]] of pins.entries()) {
    // The pins light up one after another, in frames 0, 2, 4 and 6; in odd frames none does.
    c.rect(x, y, 2, 2, r, frame === i * 2 ? 5 : 3.4, { part });
    c.rect(x, y + 2, 1, 2, 'ink', 1, { part });
  }
  litAsOne(c, part, 186, 44);
  beam(c, 212, 81, 44, 3, 'wood', 3.6);
  // a shelf with rolled charts below
  beam(c, 210, 101, 46, 3, 'wood', 3.8);
  // Three rolls lie on the shelf, and the upper two come later because they rest in the gaps, half
  // a step across.
  for (const [x, y] of path('214,98 219,98 224,98 216.5,94.6 221.5,94.6')) {
    c.ellipse(x + 2, y, 2.5, 2.5, 'parchment', 4, { edge: -2 });
    c.set(x + 1, y - 0.5, 'parchment', 1);
  }
  c.ellipse(241, 94, 5.6, 5.6, 'blue', 3, { volume: 3, edge: -1 });
  c.line(path('237,92 241,90 243,93 240,96'), 'green', 4);
  c.line(path('235,89 246,99'), 'brass', 4);
  c.rect(238, 99, 7, 2, 'brass', 4);
}

/** Full of books; the lower boards fill with the shop's records. */
export function shelf(c: Canvas, frame: number): void {
  // All the boards draw from this generator from top to bottom, so a change to an upper one also
  // rearranges those below. It starts afresh in each call, which keeps the books still while the
  // frames run.
  const rnd = new Random('shelf');
  // it leaves the wall behind the crystal free
  c.rect(290, 10, 28, 115, 'darkwood', 1.4);
  for (const y of [31, 52, 73, 94, 116]) {
    // Only the board at row 73 is not held to books.
    fillShelf(c, 292, 315, y, 16, rnd, y === 73 ? undefined : [books]);
    beam(c, 290, y, 28, 3, 'wood', 3);
  }
  for (const x of [287, 316]) beam(c, x, 8, 4, 118, 'wood', 2.8);
  beam(c, 285, 7, 35, 4, 'wood', 3.4);
  beam(c, 287, 119, 33, 8, 'wood', 2.6);
  // now and then a title catches the light
  const glint: Point = path('299,26 306,47 296,68 304,89')[frame >> 1] as unknown as Point;
  // Halving the frame picks one of four titles, and only even frames show it, so each gleams for
  // one frame in eight. The frame must stay below 8, since there is no fifth point to read.
  if (frame % 2 === 0) c.set(glint[0], glint[1], 'brass', 6);
}

/** The eye of the workshop: it hangs from an iron arm and shows far places. Broken, it is a dead stone. */
export function crystal(c: Canvas, frame: number, broken = false): void {
  beam(c, 259, 9, 26, 3, 'darksteel', 4);
  c.line(path('262,12 268,17'), 'darksteel', 4);
  for (let y = 12; y < 26; y += 4) {
    c.rect(272, y, 3, 3, 'steel', 4);
    c.rect(273, y + 1, 1, 1, 'ink', 1);
    c.rect(273, y + 3, 1, 1, 'steel', 3);
  }
  c.poly(path('266,30 270,26 277,26 281,30'), 'brass', 3.4, { edge: -1, litEdge: 1 });
  // Rounding leaves a small bob: one pixel down in frame 2, one up in frame 6, and none in the
  // others.
  const bob = broken ? 0 : Math.round(Math.sin((frame / 8) * Math.PI * 2) * 0.6);
  // This has the same period and phase as the crystal's lamp in stage.ts, so stone and light
  // brighten together. A broken crystal gets a fixed dark tone instead.
  const glow = broken ? -1.4 : Math.sin((frame / 8) * Math.PI * 2 + 2) * 0.4;
  const r = broken ? 'steel' : 'ice';
  // Whole, the crystal counts as a source of light; broken, it becomes an ordinary surface that
  // litAsOne handles.
  const part = broken ? 101 : EMISSIVE;
  const facet = (tone: number, pts: Point[]) =>
    c.poly(
      pts.map(([x, y]) => [x, y + bob] as Point),
      r,
      tone + glow,
      { part },
    );
  // The full outline goes down first, so no gap can show between the seven facets laid over it.
  facet(2.4, path('273.5,30 284,44 280,64 273.5,80 267,64 263,44'));
  facet(4.6, path('273.5,30 263,44 269,46'));
  facet(4, path('273.5,30 269,46 278,46'));
  facet(3, path('273.5,30 278,46 284,44'));
  facet(3.6, path('263,44 269,46 271,68 267,64'));
  facet(4.9, path('269,46 278,46 275,70 271,68'));
  facet(2.4, path('278,46 284,44 280,64 275,70'));
  facet(2, path('271,68 275,70 273.5,80'));
  if (broken) {
    // the lower half has broken off along a jagged edge
    const gone = c.inside(path('260,66 266,60 269,65 274,57 277,62 281,54 286,58 286,84 260,84'));
    // The mask's bounds include the canvas origin, and erase wants coordinates without it, so the
    // origin is taken off again. The fixed outline fits because a broken crystal doesn't bob.
    for (let y = gone.y0; y <= gone.y1; y++)
      for (let x = gone.x0; x <= gone.x1; x++) if (gone.has(x, y)) c.erase(x - c.ox, y - c.oy);
    c.line(path('267,33 270,40 267,46 272,53 269,63'), 'ink', 1, { part });
    c.line(path('270,40 277,44 276,50 281,54'), 'ink', 1, { part });
    litAsOne(c, part, 236, 84);
    // The highlights and the drifting image belong only to the living crystal.
    return;
  }
  c.rect(269, 47 + bob, 2, 12, 'white', 5, { part });
  c.rect(267, 39 + bob, 2, 2, 'white', 6, { part });
  // the image of a far place drifts inside
  for (let k = 0; k < 3; k++) {
    // The three specks are 2.7 frames apart. Each climbs 22 rows from row 68 and dims for the last
    // part of its way.
    const life = ((frame + k * 2.7) % 8) / 8;
    c.rect(272 + ((k * 3) % 5), 68 - life * 22 + bob, 1, 2, 'white', life < 0.7 ? 5 : 3, { part });
  }
}
