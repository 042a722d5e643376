/*
 * Paints eight story scenes, one per exported function, and returns for each the light it is to be
 * seen in. Within a scene the work goes from back to front: sky, ridges and ground first, then
 * buildings, things and people, so moving a call changes what hides what. Part numbers tell the
 * lighting what a pixel belongs to: those counted from HAZE mark distant scenery, EMISSIVE what is
 * to glow, and litAsOne treats a whole part together. Random choices come from fixed seeds, so a
 * scene does not depend on chance from one run to the next.
 */
import { smithFromBehind } from '../figures/smith.ts';
import { Canvas, OUTLINE, type Point } from '../kit/canvas.ts';
import { EMISSIVE, HAZE, litAsOne, type Mood, type Scene } from '../kit/light.ts';
import { RAMP_ID } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { floor, masonry, opening, shade } from '../scenes/building.ts';
import { folk } from '../scenes/folk.ts';
import { grass, ground, moon, paintSky, pine, ridge, smoke, stars, tree } from '../scenes/nature.ts';
import { foldArms, smithClose } from '../scenes/smith-close.ts';
import { plantedSword, sword, upended } from '../scenes/swords.ts';
import { books, fillShelf, fire, scrolls, sparks } from '../scenes/things.ts';
import { castleWall, house, tower } from '../scenes/town.ts';
import { column } from './indoors.ts';
import { road, snowfall } from './outdoors.ts';
import { forgeHouse } from './title.ts';

/** The one who took over the fire. Its sparks go up and stay there as stars. */
export function fireHeir(c: Scene): Mood {
  paintSky(c, { stops: ['ink0', 'ink1', 'p0', 'f0'], horizon: 112 });
  stars(c, 'heir', 70, 60);
  // The generator serves the sparks alone, and each spark takes two numbers from it: one for the
  // height, then one for the sideways spread.
  const rnd = new Random('rise');
  // low flames: the title of the chapter stands above them
  for (let k = 0; k < 90; k++) {
    // The height as a share: 0 is row 92 just above the fire, 1 would be row 4. The spread grows
    // with it, from 18 pixels to either side up to 108.
    const v = rnd.next();
    const x = 118 + Math.sin(v * 5 + k) * (18 + v * 90) * rnd.next();
    // Above v = 0.7, about row 30, a spark has turned into a white star. Below that it is a flame
    // that dims as it climbs: v = 0.5 gives row 48 and tone 4.
    c.set(x, 92 - v * 88, v > 0.7 ? 'white' : 'flame', v > 0.7 ? 5 : 5 - v * 2, EMISSIVE);
  }
  ground(c, (x) => 98 + Math.sin(x * 0.03) * 2, 'stone', 2, 'hearth');
  fire(c, 118, 104, 46, 44, 2, 8);
  fire(c, 104, 104, 22, 28, 5, 8);
  fire(c, 134, 104, 22, 24, 1, 8);
  for (const [x, y] of path('74,104 85,107 98,109 112,110 126,110 140,109 153,107 163,104'))
    c.ellipse(x, y, 8, 5, 'stone', 3, { volume: 2.6, edge: -1 });
  // The figure is a canvas of its own, and its arms have to be folded there before it is stamped
  // into the scene.
  const smith = smithClose();
  foldArms(smith);
  c.stamp(smith, 196, 46, { litAt: [162, 88] });
  return {
    ambient: [84, 76, 124],
    lamps: [{ x: 118, y: 92, rx: 90, ry: 70, colour: [255, 170, 96], power: 1.5 }],
  };
}

/** Three roads, and a blade that has not been taken yet. */
export function chosenFate(c: Scene): Mood {
  paintSky(c, {
    stops: ['n1', 'n3', 'p4', 'blush', 'b5'],
    horizon: 104,
    sun: { x: 160, y: 96, r: 13, colour: 'b5', glow: 90 },
    clouds: [
      [2, 30, 7, 'n4'],
      [6, 56, 6, 'p5'],
    ],
  });
  ridge(c, 108, 40, 'fate', 'violet', 3, HAZE + 6, { peaks: 8, spur: 0.4 });
  litAsOne(c, HAZE + 6, 20, 60);
  ground(c, (x) => 104 + Math.sin(x * 0.03) * 3, 'plum', 3, 'far', HAZE + 4);
  litAsOne(c, HAZE + 4, 20, 60);
  // a castle, a village, a field of war
  castleWall(c, 32, 110, 44, 14, { part: HAZE + 4 });
  for (const x of [30, 49, 68]) tower(c, x, 110, 10, 28, { part: HAZE + 4, roof: 'blue' });
  // The helper path serves here as a plain list of pairs, x and width. The height follows from the
  // width, so a house 20 wide is 12 high.
  for (const [x, w] of path('108,17 127,20 149,17'))
    house(c, { x, y: 112, w, h: w * 0.6, roof: 'crimson', part: HAZE + 2, lit: true, chimney: true });
  smoke(c, 142, 90, 26, 8, 0, 'white', HAZE + 1);
  battlefield(c, 257, 110);
  ground(c, (x) => 112 + Math.sin(x * 0.02 + 2) * 3, 'green', 3.4, 'mid');
  grass(c, 134, c.h, 130, 'green', 4, 'fate');
  // one road comes from here, and then it is three
  for (const [rim, tone] of [
    [1.4, 3],
    [0, 4],
  ]) {
    // The outer loop paints all the roads twice, first wider and darker as a rim, then narrower
    // and brighter. Doing the whole network per pass lets the second one wipe out the rims where
    // roads meet, so that the fork has no borders across it.
    for (let y = 164; y < c.h; y++) {
      // Half the width of the near road: 24 at row 164, growing ever faster to 58 at row 227, plus
      // the rim.
      const half = 24 + ((y - 164) / 63) ** 1.6 * 34 + rim;
      c.rect(142 - half, y, half * 2, 1, 'wood', tone, { part: 103 });
    }
    // The pairs are the far end of a road, x in `to` and y in `from`. At v = 0 the ellipse sits
    // there with radii of 1.8 and 0.8, and at v = 1 all three roads have reached (142, 175) with
    // 12.2 and 3.8.
    for (const [to, from] of path('54,113 137,109.5 256,114')) {
      for (let k = 0; k <= 160; k++) {
        const v = k / 160;
        // The factor v * (1 - v) makes the bend vanish at both ends, so the sine can be changed
        // without pulling a road off its goal or off the fork.
        const x = to + (142 - to) * v ** 0.8 + Math.sin(v * 6) * 14 * v * (1 - v);
        c.ellipse(
          x,
          from + v ** 1.3 * (175 - from),
          1.8 + v * 10.4 + rim,
          0.8 + v * 3 + rim * 0.5,
          'wood',
          tone,
          {
            part: 103,
          },
        );
      }
    }
  }
  // Near road and branches share part 103, so this has to wait until both passes are done.
  litAsOne(c, 103, 142, 136);
  const blade = upended(sword('holy', 'greatsword', 'legendary'));
  // Rows 47 to 63 of the blade are buried, and are removed before the stamp. The last row left,
  // 46, lands on row 150 of the scene, just inside the mound at 148.
  for (let y = 47; y < 64; y++) for (let x = 0; x < 64; x++) blade.erase(x, y);
  mound(c, 192, 148);
  c.stamp(blade, 161, 104, { litAt: [70, 90] });
  // The stones come after the blade and hide the place where it was cut off. They share part 101
  // with the mound, so both are lit together.
  for (const [x, y, r] of grid('184,149,4 200,150,5 192,152,4'))
    c.ellipse(x, y, r, r * 0.7, 'stone', 3.4, { volume: 2.4, edge: -1, part: 101 });
  litAsOne(c, 101, 160, 130);
  return {
    ambient: [188, 172, 186],
    haze: [224, 172, 180],
    lamps: [{ x: 160, y: 120, rx: 170, ry: 90, colour: [255, 214, 160], power: 0.8 }],
  };
}

/** What a lost day leaves: torn banners, and a wagon that nobody will mend. */
function battlefield(c: Scene, x: number, y: number): void {
  const part = HAZE + 1;
  // Shapes are given relative to (x, y), so the whole field can be moved by changing the call.
  const at = (pts: string) => path(pts).map(([a, b]): Point => [x + a, y + b]);
  smoke(c, x - 4, y - 4, 38, 18, 3, 'plum', 2);
  for (const [pole, cloth] of [
    ['-22,2 -18,-26', '-18,-26 -6,-23 -9,-20 -5,-17 -11,-16 -13,-12 -20,-14'],
    ['16,2 20,-30', '20,-30 33,-28 30,-25 34,-20 28,-20 26,-15 18,-17'],
    ['30,2 26,-18', '26,-18 35,-15 32,-13 34,-9 27,-10'],
  ]) {
    // The cloth comes before its pole, so the pole stays visible along the torn edge.
    c.poly(at(cloth), 'crimson', 3, { part, edge: -1 });
    c.line(at(pole), 'ink', 2, { part });
  }
  // it lies on its side, one wheel in the air
  c.poly(at('-15,0 -11,-13 14,-7 12,2 -12,2'), 'wood', 2.6, { part, edge: -1, litEdge: 1 });
  for (const plank of ['-12,-8 12,-3', '-13,-4 11,0']) c.line(at(plank), 'wood', 1, { part });
  // The wheel is a wooden disc of radius 6 with a lighter disc of 4.2 on it, which leaves a rim of
  // 1.8. Two crossed spokes go over both.
  c.ellipse(x - 9, y - 11, 6, 6, 'wood', 1, { part });
  c.ellipse(x - 9, y - 11, 4.2, 4.2, 'stone', 3, { part });
  c.line(at('-14,-11 -4,-11'), 'wood', 1, { part });
  c.line(at('-9,-16 -9,-6'), 'wood', 1, { part });
}

/** Turf that has grown round a blade, lit from the left. */
function mound(c: Scene, x: number, y: number): void {
  const at = (pts: string) => path(pts).map(([a, b]): Point => [x + a, y + b]);
  c.blob(at('-21,11 -15,6 -7,0 7,0 18,6 32,11 17,16 -12,16'), 'green', 3.4, { part: 101, edge: -1 });
  // The dark side lies on the turf and uses the same part, so it has to follow the blob.
  c.poly(at('4,1 10,3 18,6 31,11 18,15 9,15 12,9'), 'green', 2, { part: 101 });
}

/** Seen from a mountain by night: a sword a hundred miles long has burnt itself into the land, over hill and dale. */
export function carvedWorld(c: Scene): Mood {
  paintSky(c, { stops: ['ink0', 'ink1', 'n1', 'n2', 'n3'], horizon: 62 });
  stars(c, 'carved', 60, 34);
  ridge(c, 58, 24, 'carved', 'blue', 2.6, HAZE + 3, { peaks: 9, snow: 44 });
  // From the furthest slope to the nearest. The value `shift` is how far the burnt sword is moved
  // sideways on that slope, and `y` is the mean row of the crest.
  const hills = [
    { y: 55, wave: 0.05, part: HAZE + 4, tone: 2.6, shift: 0 },
    { y: 65, wave: 0.031, part: HAZE + 2, tone: 3, shift: 3 },
    { y: 79, wave: 0.023, part: HAZE + 1, tone: 3.2, shift: -2 },
    { y: 95, wave: 0.017, part: 1, tone: 3, shift: 3 },
    { y: 118, wave: 0.012, part: 1, tone: 2.4, shift: 0 },
  ];
  // The crest of slope i as a function of x. The waves get higher towards the viewer, 1.5 rows for
  // the first and 5.1 for the last, and the phase i * 2.1 keeps the crests from running parallel.
  const crestOf = (i: number) => (x: number) =>
    hills[i].y + Math.sin(x * hills[i].wave + i * 2.1) * (1.5 + i * 0.9);
  // True above the crest of the nearest slope. Used as a clip, it lets the roads disappear behind
  // that slope.
  const behindTheLast = (x: number, y: number) => y < Math.floor(crestOf(4)(x));
  for (const [i, { part, tone, shift }] of hills.entries()) {
    const crest = crestOf(i);
    // Ground and burn have to alternate. A burn draws the whole sword below this crest, and the
    // ground of the next slope then covers all but the strip between the two crests. Painting all
    // the slopes first would lose those breaks.
    ground(c, crest, 'green', tone, `land${i}`, part);
    // on each slope it goes on a little beside where it was
    if (i < 4) burn(c, shift, (x, py) => py >= Math.floor(crest(x)));
  }
  // the roads go round it, and so do people
  const road = (pts: string, w: number) =>
    c.strand(path(pts), (t) => w * (1 - t * 0.7), 'wood', 4, { round: 0, edge: 0, clip: behindTheLast });
  // This calls the local helper, which hides the imported `road` inside this function. The width
  // shrinks by 70 per cent along the way, from 4 to 1.2, so the points have to run from near to
  // far.
  road('12,130 26,118 44,104 58,92 90,78 124,72 150,64 170,58', 4);
  road('204,136 218,123 232,108 248,96 270,84 286,72 282,62', 4);
  for (const [x, y, h] of grid(
    '14,98,20 24,101,24 36,99,17 300,104,24 311,108,28 288,101,18 202,104,12 211,106,15 220,104,12 176,108,13',
  ))
    pine(c, x, y, h, { tone: 1.8 });
  // The more distant trees are smaller and carry a haze part, unlike the group before them.
  for (const [x, y, h] of grid(
    '40,74,8 47,75,10 54,74,8 296,74,9 303,75,11 310,74,8 130,64,5 135,64,6 228,60,4 232,60,5',
  ))
    pine(c, x, y, h, { tone: 1.8, part: HAZE + 2 });
  const roofs = ['crimson', 'blue', 'copper', 'plum'] as const;
  // The triples are x, y and width. Roof colours repeat after four houses, so inserting one in the
  // middle changes the roofs of those after it.
  for (const [i, [x, y, w]] of grid(
    '52,101,11 66,104,13 81,102,10 262,101,12 276,103,10 84,79,7 93,80,8 254,77,7 263,78,8 272,77,6 142,67,5 148,67,4 214,63,4 219,63,3 30,66,4 36,66,5',
  ).entries())
    house(c, { x, y, w, h: w * 0.7, roof: roofs[i % 4], lit: true });
  tower(c, 100, 80, 4, 14, { part: HAZE + 1, roof: 'crimson' });
  return {
    ambient: [112, 122, 176],
    haze: [84, 100, 160],
    lamps: [
      { x: 106, y: 98, rx: 44, ry: 20, colour: [150, 240, 240], power: 1.5 },
      { x: 160, y: 84, rx: 54, ry: 18, colour: [150, 240, 240], power: 1.5 },
      { x: 220, y: 68, rx: 50, ry: 14, colour: [150, 240, 240], power: 1.2 },
    ],
  };
}
/** Its edges have broken off, and cracks run from it into the fields. */
function burn(c: Canvas, shift: number, clip: (x: number, y: number) => boolean): void {
  // The drawing is moved by `shift`, while the clip still thinks in scene coordinates. That is why
  // `inside` adds the shift again before asking it.
  c.moved(shift, 0, () => {
    const inside = (x: number, y: number) => clip(x + shift, y);
    // Seeded anew on every call, so the slopes show the same scorched ground and it fits together
    // across the crests.
    const ash = new Random('ash');
    for (let k = 0; k < 40; k++) {
      const t = ash.next();
      // The patches follow the sword from (90, 104) towards (260, 60), up to 3 rows off the line,
      // and shrink with distance: from radii of 9 and 3.4 to 4 and 1.8.
      const [x, y] = [90 + t * 170, 104 - t * 44 + ash.range(-3, 3)];
      c.ellipse(x, y, 9 - t * 5, 3.4 - t * 1.6, 'darkwood', 3, { clip: inside });
    }
    for (const crack of [
      '150,86 146,77 151,72 147,66',
      '188,78 196,85 194,90 204,95 202,100',
      '214,70 206,63',
      '126,100 132,109 127,114',
      '240,66 250,70 252,75',
      '104,86 96,80 97,74',
    ])
      c.line(path(crack), 'teal', 3, { part: EMISSIVE, clip: inside });
    // Four passes over the same shapes, from wide and dim to narrow and bright, make the glow. The
    // value `grow` is added to half the width, so the order must not be turned round, or the wide
    // teal would cover the core.
    for (const [grow, ramp, tone] of [
      [0.8, 'teal', 2],
      [0, 'teal', 4],
      [-1, 'ice', 5],
      [-2.2, 'ice', 6],
    ] as const) {
      const o = { part: EMISSIVE, clip: inside };
      const furrow = (from: Point, to: Point, half: (t: number) => number) =>
        c.poly(
          banks(from, to, (t) => half(t) + grow),
          ramp,
          tone,
          o,
        );
      furrow([98, 83], [156, 106], (t) => 2.4 + Math.sin(t * Math.PI) * 1.6);
      furrow([82, 107], [124, 94], () => 2.8);
      // The blade narrows from 5.4 to 2.2 at t = 0.8, and from there to a point. Both formulas
      // give 2.2 at that place, so there is no step in the edge; changing one means changing the
      // other.
      furrow([122, 94], [272, 57], (t) => (t > 0.8 ? (1 - t) * 11 : 5.4 - t * 4));
      c.ellipse(78, 108, 5.4 + grow, 3.2 + grow * 0.7, ramp, tone, o);
    }
  });
}
/** A furrow whose banks are worn. */
function banks([x0, y0]: Point, [x1, y1]: Point, half: (t: number) => number): Point[] {
  // The seed is the starting x, so the four passes over one furrow get the same wear and their
  // outlines lie inside one another. The number of draws depends on the two ends alone, not on the
  // width.
  const rnd = new Random(x0);
  const far: Point[] = [];
  const near: Point[] = [];
  // About one point every 3 pixels: from (82, 107) to (124, 94) is 44 pixels, which gives 15 steps
  // and 16 points on either bank. The ends must be far enough apart for one step, since t is
  // divided by this number.
  const steps = Math.round(Math.hypot(x1 - x0, y1 - y0) / 3);
  for (let k = 0; k <= steps; k++) {
    const t = k / steps;
    // In the narrow passes the half width drops below 0 near the tip. Clamping it lets the banks
    // meet there; otherwise they would swap sides.
    const h = Math.max(0, half(t));
    const [x, y] = [x0 + t * (x1 - x0), y0 + t * (y1 - y0)];
    far.push([x - h * 0.4, y - h * rnd.range(0.6, 1.15)]);
    near.push([x + h * 0.4, y + h * rnd.range(0.6, 1.15)]);
  }
  // Out along one bank and back along the other, so that the points form a single closed outline
  // which does not cross itself.
  return [...far, ...near.reverse()];
}

/** A bright edge on the side where the windows are. */
function byTownLight(figure: Canvas): Canvas {
  for (let i = 0; i < figure.ramp.length; i++) {
    // Only outline pixels are recoloured. They get an ordinary part afterwards, so they no longer
    // count as outline. The canvas passed in is changed in place and returned.
    if (figure.part[i] !== OUTLINE) continue;
    // An outline pixel faces the town if the pixel to its left is empty, that is, has ramp 0. At i
    // = 0 there is no such pixel, and undefined counts as empty too.
    const isTowardsTown = !figure.ramp[i - 1];
    figure.ramp[i] = isTowardsTown ? RAMP_ID.brass : RAMP_ID.ink;
    figure.tone[i] = isTowardsTown ? 4 : 0;
    figure.part[i] = 2;
  }
  return figure;
}

/** The town under its own constellation. */
export function ulvenmark(c: Scene): Mood {
  paintSky(c, { stops: ['ink0', 'ink1', 'n1', 'n1', 'n2', 'p2'], horizon: 144 });
  stars(c, 'ulven', 130, 110);
  // The loops below cut a ragged V out of this ridge: down to about row 124 at x = 161, but only
  // to about row 97 at its outer edges. They have to run before the constellation is drawn, or
  // they would erase it.
  ridge(c, 124, 44, 'u1', 'darksteel', 2.2, EMISSIVE, { peaks: 8, spur: 0.5 });
  // the valley between them: its slopes run out where the stars begin
  for (let x = 118; x < 205; x++)
    for (let y = 70; y < 124 - Math.abs(x - 161) * 0.62 + Math.sin(x * 0.9) * 1.2; y++) c.erase(x, y);
  // between the mountains swords have become stars, and stand there as one
  const marks = path('161,73 161,83 161,93 161,103 147,103 175,103 137,99 185,99 161,111 161,118');
  // The pairs are not points but indices into `marks`: 0,3 joins the first mark to the fourth. The
  // clip drops the pixels where x + y is divisible by 3, which leaves a dotted line.
  for (const [a, b] of path('0,3 3,8 8,9 6,4 4,5 5,7'))
    c.line([marks[a], marks[b]], 'ice', 2, { part: EMISSIVE, clip: (x, y) => (x + y) % 3 > 0 });
  for (const [x, y] of marks) {
    c.set(x, y, 'white', 6, EMISSIVE);
    // One of dx and dy is 0, so the absolute sum is the distance from the centre: 5 for the pixels
    // beside it, 2.6 for those two away. The stars come after the lines and lie on top of them.
    for (const [dx, dy] of path('1,0 -1,0 0,1 0,-1 2,0 -2,0 0,2 0,-2'))
      c.set(x + dx, y + dy, 'ice', Math.abs(dx + dy) > 1 ? 2.6 : 5, EMISSIVE);
  }
  ground(c, (x) => 118 + Math.sin(x * 0.02) * 4, 'green', 1.6, 'u2', HAZE + 1);
  const roofs = ['crimson', 'blue', 'night', 'plum'] as const;
  // The order in these triples is x, width, y. The first five houses form the further row and get
  // a haze part, the other five stand nearer, and every second house has a chimney.
  for (const [i, [x, w, y]] of grid(
    '34,20,126 56,18,128 76,22,127 206,22,127 230,18,128 44,24,138 72,20,140 96,22,139 194,22,139 218,24,140',
  ).entries()) {
    house(c, {
      x,
      y,
      w,
      h: w * 0.7,
      roof: roofs[i % 4],
      wall: 'stone',
      lit: true,
      chimney: i % 2 === 0,
      part: i < 5 ? HAZE + 1 : 1,
    });
  }
  tower(c, 104, 134, 13, 42, { roof: 'crimson' });
  smoke(c, 50, 97, 40, 14, 0, 'white');
  smoke(c, 211, 108, 50, 12, 0, 'white');
  ground(c, (x) => 152 + Math.abs(x - 250) * -0.04 + Math.sin(x * 0.05) * 2, 'green', 2, 'u3');
  grass(c, 156, c.h, 140, 'green', 2.8, 'u4');
  // The edge has to be recoloured on the separate figure, because the pixels to its left are still
  // empty there. Once stamped, they would hold scenery.
  c.stamp(byTownLight(smithFromBehind()), 236, 94, { litAt: [214, 136] });
  return {
    ambient: [110, 118, 178],
    haze: [70, 74, 130],
    lamps: [{ x: 150, y: 132, rx: 110, ry: 26, colour: [255, 184, 110], power: 1.1 }],
  };
}

/** A long peace. The swords stand where they were needed, and nobody draws them. */
export function guardian(c: Scene): Mood {
  paintSky(c, {
    stops: ['n4', 'n5', 'k6', 'b5', 'f4'],
    horizon: 98,
    sun: { x: 160, y: 82, r: 16, colour: 'white', glow: 100 },
    clouds: [
      [3, 22, 7, 'white'],
      [7, 44, 6, 'k5'],
    ],
  });
  ridge(c, 100, 34, 'g1', 'blue', 3.6, HAZE + 7, { peaks: 7, spur: 0.4 });
  // Two mirrored strokes from one point make a bird: up 3 to the side and 2 rows higher, then down
  // again towards the tip of the wing.
  for (const [x, y] of path('139,78 150,82 163,77 176,83 188,79'))
    for (const side of [-1, 1])
      c.line(path(`${x},${y} ${x + side * 3},${y - 2} ${x + side * 5},${y - 1}`), 'blue', 2, {
        part: EMISSIVE,
      });
  ground(c, (x) => 96 + Math.sin(x * 0.025) * 4, 'green', 3.4, 'g2', HAZE + 2);
  for (const [x, w] of path('88,20 112,18 196,22 222,20 246,24'))
    house(c, { x, y: 106, w, h: w * 0.6, roof: 'copper', chimney: true, part: HAZE + 3 });
  ground(c, (x) => 108 + Math.sin(x * 0.02 + 1) * 4, 'green', 3.6, 'g3');
  ground(c, (x) => 130 + Math.sin(x * 0.03 + 2) * 5, 'green', 4, 'meadow');
  road(c, 93, 162, -4, 62);
  tree(c, 49, 137, 66, 'spring', 'peace');
  for (const side of [-1, 1]) {
    for (let k = 0; k < 5; k++) {
      // The depth, from 0.12 for the furthest pair to 0.92 for the nearest. It drives all three
      // values: the swords go from about 22 to 125 pixels off the middle, from row 115 to row 162,
      // and from 15 to 38 in height. Nearer ones are painted later and overlap those behind.
      const v = (k + 0.6) / 5;
      const x = 160 + side * (14 + v ** 1.3 * 124);
      const y = 112 + v ** 1.4 * 56;
      const h = 12 + v * 28;
      plantedSword(c, x, y, h, (['crimson', 'blue', 'leather'] as const)[k % 3]);
      // This leaves out the furthest pair alone: at k = 0 the height is 15.4, at k = 1 already
      // about 21.
      if (h > 20) ribbon(c, x, y, h);
    }
  }
  flowers(c);
  folk(c, 'playing', 128, 146, { wears: { c: 'brass' } });
  folk(c, 'carrying', 186, 150, {
    head: 'scarf',
    left: true,
    wears: { c: 'blue', d: 'crimson', k: 'violet' },
  });
  folk(c, 'strolling', 160, 122, { wears: { c: 'green' } });
  return {
    ambient: [238, 226, 212],
    haze: [250, 226, 196],
    lamps: [{ x: 160, y: 90, rx: 190, ry: 100, colour: [255, 226, 160], power: 0.2 }],
  };
}
/** In clumps beside the road, larger towards us. */
function flowers(c: Canvas): void {
  const rnd = new Random('flowers');
  for (let k = 0; k < 74; k++) {
    const y = Math.round(118 + rnd.next() * 60);
    const x = Math.round(rnd.next() * 320);
    // The colour is drawn before the test that may skip the flower. Every round thus takes three
    // draws, and changing the width of the clearing leaves the other flowers where they are.
    const petals = rnd.pick(['red', 'white', 'brass', 'violet'] as const);
    // Keeps the road clear, and more of it the nearer it comes: 23 pixels to either side at row
    // 118, 77 at row 178.
    if (Math.abs(x - 160) < 14 + (y - 108) * 0.9) continue;
    c.rect(x, y, 1, 3, 'green', 2, { part: 2 });
    for (const [dx, dy] of path('-1,0 1,0 0,-1 0,1')) c.set(x + dx, y + dy - 1, petals, 4, 2);
    // Brass petals get a copper middle, since a brass one would not show on them. The middle sits
    // at y - 1, on the upper end of the stem.
    c.set(x, y - 1, petals === 'brass' ? 'copper' : 'brass', 4, 2);
  }
}
/**
 * Everything is a share of the height of the sword, so the ribbon keeps its place at any size: for
 * h = 30 it hangs from about 19 to 10 rows above the ground. The lower bound of 1 keeps the start
 * off the centre line of a small sword.
 */
function ribbon(c: Canvas, x: number, y: number, h: number): void {
  c.strand(
    [
      [x + Math.max(1, h * 0.05), y - h * 0.64],
      [x + h * 0.18, y - h * 0.5],
      [x + h * 0.14, y - h * 0.34],
    ],
    () => h * 0.08,
    'red',
    3.4,
    { round: 1.4 },
  );
}

/** Kings come here, and wait. */
export function tyrant(c: Scene): Mood {
  paintSky(c, {
    stops: ['ink0', 'w0', 'f0', 'f1', 'f2', 'f3'],
    horizon: 132,
    clouds: [
      [2, 26, 11, 'ink0'],
      [5, 56, 9, 'w0'],
      [8, 82, 6, 'f0'],
    ],
  });
  ridge(c, 138, 44, 't1', 'crimson', 1.4, HAZE + 3, { peaks: 9, spur: 0.4 });
  ground(c, (x) => 136 + Math.sin(x * 0.05) * 2, 'darkwood', 2, 'ash');
  // a crag, and the forge that has grown into a fortress
  // its slopes glow, so that whoever waits there is a black shape
  c.poly(
    path('0,240 0,178 40,156 76,146 104,130 132,118 192,116 214,128 246,146 284,156 320,178 320,240'),
    'crimson',
    2,
    {
      part: EMISSIVE,
    },
  );
  // The shaded side repeats the outer points of the crag from (192, 116) to (320, 240). If one
  // list is changed, the other has to follow, or the edges come apart.
  c.poly(
    path('192,116 214,128 246,146 284,156 320,178 320,240 250,240 236,200 262,176 226,158 232,146 206,134'),
    'crimson',
    1,
    {
      part: EMISSIVE,
    },
  );
  const stone = { r: 'darksteel' as const, tone: 2.6 };
  castleWall(c, 108, 130, 110, 28, { ...stone, seed: 'ty' });
  tower(c, 102, 132, 17, 50, stone);
  tower(c, 206, 132, 17, 54, stone);
  // The smoke goes in before the chimney, whose top then covers the place where it begins.
  smoke(c, 175, 64, 34, 24, 3, 'ink', 1);
  c.rect(171, 66, 9, 12, 'darksteel', 3, { edge: -1, litEdge: 1 });
  c.rect(169, 64, 13, 4, 'darksteel', 4, { edge: -1, litEdge: 1 });
  tower(c, 140, 120, 44, 42, { ...stone, lit: false });
  // The callback colours the inside of the gate: tone 5.4 at (162, 118), fading by 0.12 per pixel
  // of distance. Rows count only 0.8, so at the top, 30 rows up, about 2.5 is left.
  opening(
    c,
    149,
    175,
    88,
    120,
    'darksteel',
    (x, y) => ['flame', 5.4 - Math.hypot(x - 162, (y - 118) * 0.8) * 0.12],
    3,
  );
  fire(c, 162, 118, 10, 20, 4, 8);
  for (const x of [143, 178]) c.rect(x, 84, 3, 7, 'flame', 4.4, { part: EMISSIVE });
  // Comes last, so that the path and those who wait on it lie over the crag.
  queue(c);
  return {
    ambient: [104, 66, 90],
    haze: [150, 40, 44],
    lamps: [{ x: 162, y: 110, rx: 90, ry: 60, colour: [255, 96, 50], power: 1.6 }],
  };
}
/** It winds down from the gate, in the glow that comes out of it. */
function queue(c: Scene): void {
  // The course of the path. At v = 0 it is at the gate, (162, 121), and it sinks 52 rows for each
  // whole v. The swing to the sides grows from 8, so the bends widen towards the viewer.
  const at = (v: number): Point => [162 + Math.sin(v * 7.2) * (8 + v * 112), 121 + v * 52];
  for (const [rim, tone] of [
    [1.5, 2],
    [0, 3],
  ]) {
    // Overlapping ellipses make the path, first with a darker rim and then without. The step is
    // 1/120, so v reaches about 1.53, slightly beyond the last place where someone can stand.
    // Close to the gate the second pass is one tone brighter.
    for (let k = 0; k <= 184; k++) {
      const v = k / 120;
      c.ellipse(
        ...at(v),
        5 + v * 16 + rim,
        1.6 + v * 5 + rim * 0.6,
        'crimson',
        tone + (v < 0.12 && !rim ? 1 : 0),
        {
          part: EMISSIVE,
        },
      );
    }
  }
  // each stands a step behind the next, and the steps get smaller towards the gate
  let k = 0;
  // What is left of the distance to the next figure, measured in body heights. It starts at 0, so
  // the first one is placed at once.
  let gap = 0;
  for (let v = 0.03; v < 1.45; v += 0.002) {
    const [x, y] = at(v);
    const [nextX, nextY] = at(v + 0.002);
    // From about 10 near the gate up to 21, which is reached at v = 0.5 and then kept.
    const h = Math.min(21, 9 + v * 24);
    // Dividing by the height makes a pixel count for more among the small figures, so they stand
    // closer together there. Two thirds of a height have to be used up before the next one is due.
    gap -= Math.hypot(nextX - x, nextY - y) / h;
    if (gap > 0) continue;
    // The line is painted from the gate outwards, so that nearer figures overlap those behind. The
    // running number k decides what they wear.
    fromBehind(c, Math.round(x), Math.round(y), h, k++);
    gap = 0.66;
  }
}
/** They look at the gate and have their backs to us. */
function fromBehind(c: Scene, x: number, y: number, h: number, k: number): void {
  // The figure is drawn on a small canvas of its own, with its feet at (20, 38), because its
  // outline must follow the figure alone and not the scenery behind it.
  const figure = new Canvas(40, 40);
  // Shapes are given as shares of the height h, with negative values going up from the feet.
  const at = (pts: string) => path(pts).map(([a, b]): Point => [20 + a * h, 38 + b * h]);
  // Clothes repeat after five figures and heads after six, so the same pair comes back only after
  // thirty. Where the head takes the colour of the cloth, it is a hood, and gets the tone of the
  // cloth as well.
  const cloth = (['crimson', 'blue', 'leather', 'violet', 'teal'] as const)[k % 5];
  const head = (['brown', 'steel', cloth, 'brown', cloth, 'darksteel'] as const)[k % 6];
  const lit = { edge: -1, litEdge: 1 };
  for (const leg of ['-0.15,-0.2 -0.03,-0.2 -0.03,0 -0.15,0', '0.03,-0.2 0.15,-0.2 0.15,0 0.03,0'])
    figure.poly(at(leg), 'leather', 1);
  figure.poly(at('-0.12,-0.72 0.12,-0.72 0.2,-0.64 0.25,-0.14 -0.25,-0.14 -0.2,-0.64'), cloth, 2, lit);
  // The two folds are left to the larger figures: on the small ones they would lie within a pixel
  // or two of each other.
  if (h > 15)
    for (const fold of ['-0.06,-0.5 -0.1,-0.16', '0.09,-0.5 0.12,-0.16']) figure.line(at(fold), cloth, 1);
  figure.ellipse(20, 38 - h * 0.82, h * 0.15, h * 0.17, head, head === cloth ? 2 : 3, lit);
  if (k % 6 === 5) figure.rect(20 + h * 0.3, 38 - h * 1.1, 1, h * 1.05, 'wood', 4);
  if (k % 3 === 0) {
    // Half the width of the crown, 1 or 2 for the heights the queue uses. It is also the step of
    // the loop over the points, so h has to be at least 5: a w of 0 would keep that loop from
    // ending.
    const w = Math.round(h * 0.1);
    figure.rect(20 - w, 39 - h, w * 2 + 1, 1, 'brass', 4);
    for (let px = -w; px <= w; px += w) figure.rect(20 + px, 38 - h, 1, 1, 'brass', 5);
  }
  figure.outline();
  // Subtracting 20 and 38 puts the feet on (x, y). The part is set for the whole figure, outline
  // included, as for the crag and the path it stands on.
  c.stamp(figure, x - 20, y - 38, { part: EMISSIVE });
}

/** Returned swords, each above the book of the one who bore it. */
export function chronicler(c: Scene): Mood {
  // Wall and shelves draw from this one generator in turn, so a change to the masonry also
  // rearranges the books.
  const rnd = new Random('archive');
  masonry(c, 0, 0, 320, 152, 'stone', 2.6, rnd, { size: 9, warm: 0.03 });
  floor(c, 150, 'wood', 3, 'archive');
  // The callback draws the window. A bar stands where the remainder is 11, at x = 147, 159, 171
  // and 183, and crossbars lie on rows divisible by 13, such as 65 and 78. The panes between them
  // are a tone brighter above row 84.
  opening(
    c,
    136,
    184,
    62,
    140,
    'stone',
    (x, y) => ((x - 136) % 12 > 10 || y % 13 === 0 ? ['wood', 2] : ['holy', y < 84 ? 4 : 3]),
    5,
  );
  const blades = [
    ['water', 'epic', 'teal'],
    ['flame', 'legendary', 'crimson'],
    ['steel', 'legendary', 'blue'],
    ['dark', 'epic', 'plum'],
  ] as const;
  // The index joins a place on the wall to the blade and the cover of the same number, so the two
  // lists need the same length.
  for (const [i, x] of [39, 85, 235, 281].entries()) {
    const [element, rarity, cover] = blades[i];
    c.rect(x - 19, 0, 38, 148, 'darkwood', 2, { part: 102 });
    fillShelf(c, x - 17, x + 18, 80, 16, rnd, [books, books, scrolls]);
    c.rect(x - 19, 80, 38, 2, 'wood', 4, { part: 103 });
    // Moving it 32 to the left centres the sword in its niche.
    c.stamp(upended(sword(element, 'dagger', rarity)), x - 32, 90);
    c.rect(x - 14, 138, 28, 7, cover, 3.4, { edge: -1, litEdge: 1, part: 104 });
    c.rect(x - 12, 143, 26, 2, 'parchment', 4, { part: 104 });
    c.rect(x - 10, 138, 2, 5, 'brass', 4, { part: 104 });
    c.rect(x - 19, 145, 38, 4, 'wood', 4, { edge: -1, part: 103 });
  }
  // The niches share their part numbers, so this is done once for all four, after the last has
  // been filled.
  litAsOne(c, 102, 40, 60);
  litAsOne(c, 103, 100, 100);
  litAsOne(c, 104, 110, 100);
  for (const x of [11, 58, 104, 207, 254, 300]) column(c, x, 0, 154, 9);
  // The light on the floor starts as wide as the window, from 136 to 184, and spreads to three
  // times that. It follows the floor and comes before the stand, which is painted over it.
  shade(c, path('136,150 184,150 232,232 88,232'), 0.7);
  greatBook(c);
  const dust = new Random('gold');
  for (let k = 0; k < 50; k++) c.set(120 + dust.next() * 80, 64 + dust.next() * 46, 'holy', 5, EMISSIVE);
  return {
    ambient: [124, 116, 146],
    lamps: [{ x: 160, y: 110, rx: 130, ry: 90, colour: [255, 232, 180], power: 1.2 }],
  };
}
/** Open on its stand: there are pages left. */
function greatBook(c: Scene): void {
  // The points are shrunk to 0.74 around (160, 140), and that centre is moved up to row 132. The
  // corner (88, 156) thus lands at about (107, 144).
  const at = (pts: string) =>
    path(pts).map(([x, y]): Point => [160 + (x - 160) * 0.74, 132 + (y - 140) * 0.74]);
  const part = 101;
  c.poly(at('146,158 174,158 171,232 180,248 196,260 124,260 140,248 149,232'), 'wood', 2.8, {
    volume: 2,
    round: 7,
    edge: -1,
    part,
  });
  c.poly(at('98,154 222,154 214,172 106,172'), 'wood', 3, { edge: -1, litEdge: 1, part });
  c.poly(at('88,156 105,114 160,121 215,114 232,156 160,167'), 'crimson', 3, { edge: -1, part });
  c.poly(at('94,151 109,117 134,114 160,123 160,160 130,149'), 'parchment', 5, { edge: -1, part });
  c.poly(at('160,160 160,123 186,114 211,117 226,151 190,149'), 'parchment', 4, { edge: -1, part });
  for (let k = 0; k < 5; k++) {
    for (const side of [-1, 1]) {
      // These points do not pass through `at`: they are scene pixels already, with lines of
      // writing 4 rows apart. If the book is moved or scaled, they have to be adjusted by hand.
      // The factor `side` mirrors them onto the other page.
      const line = (x: number, dy: number): Point => [160 + side * x, 117 + k * 4 + dy];
      c.line([line(5, 5), line(19, k * 0.4), line(34 + k * 1.6, 1 + k * 0.3)], 'ink', 4, {
        part,
        // Two pixels out of nine are left out, which breaks the line into words. The offset k * 5
        // keeps the gaps from lining up below one another.
        clip: (x) => (x + k * 5) % 9 > 1,
      });
    }
  }
  c.line(at('160,123 160,166'), 'crimson', 4, { part });
  litAsOne(c, part, 160, 100);
}

/** No great deeds. The fire never went out. */
export function eternal(c: Scene): Mood {
  paintSky(c, { stops: ['n1', 'n2', 'p3', 'rose', 'k5'], horizon: 132, clouds: [[4, 50, 6, 'p4']] });
  stars(c, 'eternal', 40, 50);
  moon(c, 268, 28, 8);
  ridge(c, 128, 56, 'e1', 'blue', 3, HAZE + 5, { peaks: 6, snow: 116 });
  ground(c, (x) => 130 + Math.sin(x * 0.03) * 3, 'white', 2.6, 'e2', HAZE + 1);
  for (const [x, h] of path('186,34 200,44 214,30 290,52 306,40'))
    pine(c, x, 142, h, { snow: true, tone: 2 });
  ground(c, (x) => 142 + Math.sin(x * 0.02 + 1) * 4, 'white', 3.4, 'e3');
  forgeHouse(c, 2, true);
  // the chimney on the roof lies above the picture: the forge has one of its own
  masonry(c, 160, 95, 16, 58, 'stone', 3, new Random('forge chimney'), { size: 6, warm: 0.14 });
  // Darkens the right 5 of the 16 columns. It comes before the cap and the snow, which keep their
  // own tones.
  shade(c, path('171,95 176,95 176,153 171,153'), -0.9);
  c.rect(158, 92, 20, 4, 'stone', 3.8, { edge: -1 });
  c.rect(158, 90, 20, 2, 'white', 4);
  // the wind lays the smoke down, so that it can be seen below the bar of the page
  const puffs = grid('168,90,3 172,88,5 179,86,6 190,87,9 202,88,6 209,86,7 219,88,5 226,87,4 232,86,3');
  for (let x = 165; x < 236; x++) {
    // The smoke is built column by column. For each puff that reaches this column, the pair holds
    // the row of its centre and half the height of the circle there. At x = 190 only the puff of
    // radius 9 counts, which gives 87 and 9.
    const cut = puffs.flatMap(([px, y, r]) =>
      Math.abs(x - px) < r ? [[y, Math.sqrt(r * r - (x - px) ** 2)]] : [],
    );
    // If no puff reaches the column, as at x = 165, this is Infinity and the end is -Infinity, so
    // the loop below does not run.
    const top = Math.min(...cut.map(([y, half]) => y - half));
    // Only half of the lower part is used, which flattens the puffs underneath: at x = 190 the
    // smoke goes from row 78 to 91.5.
    const end = Math.max(...cut.map(([y, half]) => y + half * 0.5));
    for (let y = Math.round(top); y < end; y++) {
      // Shading follows the depth within the column instead of the single puffs, so they merge
      // into one cloud, bright on top and dark below.
      const depth = (y - top) / (end - top);
      c.set(x, y, 'silver', depth < 0.25 ? 4 : depth < 0.6 ? 3 : 2, EMISSIVE);
    }
  }
  sparks(c, 171, 88, 5, 12, 7, 2, 8);
  // what the door lets out lies on the snow, and is used up after a few steps
  for (let y = 153; y < 184; y++) {
    const far = (y - 153) / 31;
    // Shifting y by one bit gives two rows at a time the same sway, so the edge is jagged in steps
    // of two. It starts at 0 by the door and grows to about 5 pixels.
    const streak = Math.sin((y >> 1) * 2.4) * far * 5;
    for (let x = Math.round(101 - far * 14 + streak); x < 112 + far * 40 + streak; x++) {
      // The distance to the nearer edge. The border that gets less light widens from 2 pixels at
      // the door to almost 9.
      const rim = Math.min(x - (101 - far * 14 + streak), 112 + far * 40 + streak - x);
      // Decides between bright, dim and snow. Halfway down 0.6 is left, which is dim, and at the
      // border 0.25, which is snow. In the first row even the border has 0.75 and stays bright.
      const strength = 1.1 - far + (rim < 2 + far * 7 ? -0.35 : 0);
      if (strength > 0.62) c.set(x, y, 'skinFair', 5, EMISSIVE);
      else if (strength > 0.3) c.set(x, y, 'skinFair', 4, EMISSIVE);
      else c.set(x, y, 'white', 2, EMISSIVE);
    }
  }
  tree(c, 236, 162, 78, 'winter', 'oak');
  // footprints come and go
  for (let k = 0; k < 12; k++)
    c.ellipse(112 + k * 9 + Math.sin(k) * 3, 156 + k * 1.9, 2.4, 1.2, 'silver', 2.4);
  // Comes after all the rest, so that the flakes also fall in front of the tree and the house.
  snowfall(c, 110);
  return {
    ambient: [150, 148, 196],
    haze: [178, 158, 196],
    lamps: [{ x: 142, y: 116, rx: 22, ry: 22, colour: [255, 196, 120], power: 0.9 }],
  };
}
