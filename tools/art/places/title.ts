/*
 * Composes a night picture of a smithy on a small canvas, working from the sky forward to the
 * house and a tree, since later paint covers earlier paint. Every painter writes into the same
 * canvas, so the order of calls matters: the path is laid before the house because the doorway
 * afterwards brightens the stones already lying there. The house painter is exported by itself and
 * needs only a canvas and a frame number. The scene returns its ambient colour, haze and lamps,
 * and the lamp positions repeat by hand the coordinates of door, windows, chimney and moon, so
 * both have to move together.
 */
import { drawn } from '../kit/drawn.ts';
import { EMISSIVE, HAZE, litAsOne, type Mood, type Scene } from '../kit/light.ts';
import { RAMP_ID } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { archPoints, beam, boards, masonry, shade } from '../scenes/building.ts';
import { grass, ground, moon, paintSky, pine, ridge, smoke, stars, tree } from '../scenes/nature.ts';
import { barrel, sparks } from '../scenes/things.ts';
import { house } from '../scenes/town.ts';

/** The forge at night, from outside: its light leaks through the door. The right half stays calm for the menu. */
export function title(c: Scene, frame: number): Mood {
  paintSky(c, {
    stops: ['ink0', 'ink1', 'n1', 'n1', 'p1', 'p2'],
    horizon: 128,
    clouds: [
      [1, 62, 5, 'ink2'],
      [4, 84, 7, 'p1'],
    ],
  });
  // in colours of its own: by the lamps one side of each mountain would be as dark as the sky
  ridge(c, 124, 62, 'far', 'blue', 2.3, EMISSIVE, { peaks: 5, snow: 96, spur: 0.4 });
  // Lowers every white pixel painted so far, over the whole canvas. White that is painted after
  // this line keeps its full tone, so the loop must stay ahead of the stars and the moon.
  for (let i = 0; i < c.ramp.length; i++) if (c.ramp[i] === RAMP_ID.white) c.tone[i] -= 1.8;
  stars(c, 'title', 90, 96, frame);
  moon(c, 178, 30, 14);
  ridge(c, 130, 34, 'near', 'blue', 1, HAZE + 3, { peaks: 9, spur: 0.5 });
  // the frontier town sleeps under the mountains
  for (const [i, [x, w]] of path('206,14 218,11 227,15 244,12 254,15 270,13 281,14').entries()) {
    // The three roofs take turns, so the seven houses run night, plum, crimson, night, plum,
    // crimson, night. Houses with an odd index also stand one pixel higher, at 135 instead of 136,
    // which breaks up the row.
    const roof = (['night', 'plum', 'crimson'] as const)[i % 3];
    house(c, {
      x,
      y: 136 - (i % 2),
      w,
      h: w * 0.6,
      roof,
      wall: 'stone',
      part: HAZE + 1,
    });
  }
  ground(c, (x) => 131 + Math.sin(x * 0.03) * 3, 'green', 1.6, 'field', HAZE + 1);
  for (const [x, h] of path('186,30 196,38 206,26 312,46 300,34 288,28'))
    pine(c, x, 139, h, { tone: 1.4, part: HAZE + 1 });
  ground(c, (x) => 142 + Math.sin(x * 0.021 + 1) * 4, 'green', 2, 'meadow');
  grass(c, 150, 180, 110, 'green', 2.6, 'grass');
  footpath(c);
  forgeHouse(c, frame);
  tree(c, -6, 160, 84, 'summer', 'oak');
  // The two waves last 8 and 4 frames, so the flicker repeats exactly after 8 frames and stays
  // between 0.9 and 1.1. At frame 0 it is about 1.03. The lamps of the fire share this one value
  // and pulse together, while windows and moon stay steady.
  const flicker =
    1 + 0.06 * Math.sin((frame / 8) * Math.PI * 2) + 0.04 * Math.sin((frame / 4) * Math.PI * 2 + 1);
  return {
    ambient: [98, 106, 166],
    haze: [64, 62, 116],
    lamps: [
      { x: 96, y: 136, rx: 66, ry: 48, colour: [255, 164, 88], power: 2 * flicker },
      { x: 106, y: 166, rx: 56, ry: 20, colour: [255, 150, 74], power: 1.2 * flicker },
      { x: 52, y: 118, rx: 26, ry: 24, colour: [255, 190, 110], power: 1.1 },
      { x: 142, y: 116, rx: 22, ry: 22, colour: [255, 196, 120], power: 1.2 },
      { x: 62, y: 24, rx: 22, ry: 22, colour: [255, 130, 70], power: 0.7 * flicker },
      { x: 178, y: 30, rx: 150, ry: 110, colour: [150, 180, 250], power: 0.5 },
    ],
  };
}

/**
 * Winds from the doorstep to the lower right and widens as it comes nearer. `v` runs from 0 at y
 * 144 to almost 1 at y 179: the first row covers x 87 to 104, the last about 134 to 194.
 */
function footpath(c: Scene): void {
  for (let y = 144; y < 180; y++) {
    const v = (y - 144) / 36;
    const middle = 96 + v * v * 70 + Math.sin(v * 3) * 8;
    const half = 9 + v * 22;
    for (let x = Math.round(middle - half); x < middle + half; x++) {
      // Picks a number from 0 to 10 for each cell without any random state, so the stones lie
      // still from frame to frame. 0 is a dark stone and 4 a light one. At x 96, y 144 it is (24 *
      // 7 + 72 * 13) % 11 = 4, which gives tone 3.2 + 0.6 = 3.8.
      const stone = (Math.floor(x / (4 + v * 5)) * 7 + Math.floor(y / (2 + v * 3)) * 13) % 11;
      c.set(
        x,
        y,
        'stone',
        stone === 0 ? 2 : 3.2 - (Math.abs(x - middle) > half - 2 ? 1 : 0) + (stone === 4 ? 0.6 : 0),
      );
    }
  }
}

/** `snow` lies on the roof when the story ends in winter. */
export function forgeHouse(c: Scene, frame: number, snow = false): void {
  // Chimney, stone wall and boards draw from this one generator in turn. Changing the size or the
  // order of one of them lays out everything after it anew.
  const rnd = new Random('forge house');
  // chimney with the fire's breath
  smoke(c, 62, 16, 34, 26, frame, 'silver', HAZE);
  // Reaches down to y 78, well below the ridge at 50, so that the roof painted later covers its
  // foot and leaves no gap.
  masonry(c, 50, 18, 24, 60, 'stone', 3, rnd, { size: 6 });
  shade(c, path('67,18 74,18 74,78 67,78'), -0.9);
  beam(c, 47, 15, 30, 5, 'stone', 3.8);
  sparks(c, 62, 16, 7, 18, 6, frame, 8);
  // walls: stone below, timber above
  masonry(c, 22, 118, 136, 34, 'stone', 3, rnd, { size: 7, warm: 0.14 });
  boards(c, 22, 94, 136, 25, 'wood', 3.2, rnd, 9);
  beam(c, 20, 116, 140, 4, 'wood', 2.6);
  for (const x of [20, 64, 122, 155]) beam(c, x, 92, 5, 60, 'wood', 2.6);
  // Has to follow the walls: the roof reaches down to y 98 and covers the top of the boards, which
  // begin at 94.
  roof(c, snow);
  door(c);
  for (const [x, w] of path('40,18 134,16')) {
    beam(c, x - 2, 102, w + 4, 20, 'wood', 2.4);
    // Two panes one over the other: the inner one is brighter and 3 pixels narrower on each side,
    // so the glow fades towards the frame. The bars come afterwards, as they would vanish under
    // the panes.
    c.rect(x, 104, w, 16, 'flame', 4.4, { part: EMISSIVE });
    c.rect(x + 3, 108, w - 6, 12, 'flame', 5, { part: EMISSIVE });
    c.line(
      [
        [x + w / 2, 104],
        [x + w / 2, 119],
      ],
      'wood',
      1,
    );
    c.line(
      [
        [x, 111],
        [x + w - 1, 111],
      ],
      'wood',
      1,
    );
    beam(c, x - 3, 121, w + 6, 3, 'wood', 4);
  }
  // somebody small keeps watch on the sill
  drawn(c, 44, 107, CAT, { a: ['ink', 1.6] }, 102);
  // the sign: a sword on a shield
  c.line(path('118,100 132,99'), 'darksteel', 4);
  c.poly(path('120,103 130,103 130,112 125,117 120,112'), 'brass', 3, { edge: -1, litEdge: 1 });
  // Blade from y 104 to 114 with the guard across it at 107, so the sword hangs point down. Both
  // lines must come after the shield.
  c.line(path('125,104 125,114'), 'steel', 5);
  c.line(path('123,107 127,107'), 'wood', 2);
  barrel(c, 28, 154, 13, 17, 'teal');
  // Six log ends stacked three, two, one. The centres in a row are 6 apart and the radius is 3.2,
  // so neighbours just overlap.
  for (const [x, y] of path('140,151 146,151 152,151 143,146.6 149,146.6 146,142.4')) {
    c.ellipse(x, y, 3.2, 2.8, 'wood', 4.6, { edge: -1.6 });
    c.ellipse(x, y, 1.4, 1.2, 'wood', 3);
  }
}
/**
 * The last five rows hold nothing but the tail, which hangs below the body.
 */
const CAT = `
a...a....
aa.aa....
aaaaa....
aaaaa....
.aaa.....
.aaa.....
.aaaa....
aaaaaa...
aaaaaaa..
aaaaaaa..
aaaaaaa..
aaaaaaa..
aaaaaaaa.
.......aa
........a
........a
.......aa
.......a.
`;
function roof(c: Scene, snow: boolean): void {
  const m = c.inside(path('8,98 34,50 148,50 172,98'));
  const rnd = new Random('tiles');
  // Drawn from a seed of its own, so the tiles stay the same whatever happens to the walls.
  const tones = Array.from({ length: 300 }, () => rnd.range(-0.4, 0.4));
  for (let y = m.y0; y <= m.y1; y++) {
    const row = Math.floor((y - 50) / 4);
    for (let x = m.x0; x <= m.x1; x++) {
      if (!m.has(x, y)) continue;
      // Every odd row is shifted by 4, half of a tile's 8 pixels, so the upright joints don't line
      // up from row to row.
      const k = Math.floor((x + (row % 2) * 4) / 8);
      const low = (y - 50) % 4 === 3;
      // How many pixels are left down to the wavy lower edge of the snow, which lies near y 90.
      // The last two are darker, and below them the tiles show again.
      const snowLeft = 90 + Math.sin(x * 0.09) * 2.4 + Math.sin(x * 0.23 + 1) * 1.8 - y;
      if (snow && snowLeft > 0) {
        c.set(x, y, 'white', snowLeft < 2 || Math.sin(y * 0.42 + Math.sin(x * 0.07) * 1.6) > 0.94 ? 3 : 4);
        continue;
      }
      // The moonlit limit moves 2 pixels right for each row of 4, the same slant as the right
      // gable, which goes from 148 to 172 over 48 pixels.
      c.set(
        x,
        y,
        'crimson',
        3 +
          (snow ? 0.8 : 0) +
          // the moon touches the tiles along the right gable
          (k * 8 > 130 + (row * 4) / 2 ? 0.8 : 0) +
          tones[(k * 17 + row * 31) % 300] -
          (low || (x + (row % 2) * 4) % 8 === 0 ? 1 : 0),
      );
    }
  }
  beam(c, 32, 47, 118, 4, 'wood', 3);
  beam(c, 6, 96, 168, 4, 'wood', 2.6);
}
/** Ajar: the fire inside paints a wedge of light on the stones. */
function door(c: Scene): void {
  c.poly(archPoints(78, 116, 100, 153), 'stone', 4, { edge: -1.4, litEdge: 1 });
  // The opening is 4 pixels smaller than the stone arch at the sides and the top. What is left of
  // the arch is the frame.
  const way = c.inside(archPoints(82, 112, 104, 153));
  for (let y = 104; y < 153; y++) {
    for (let x = 82; x < 112; x++) {
      if (!way.has(x, y)) continue;
      // The leaf fills x 82 to 100, with gaps at 86, 91 and 96 and a bright edge at 100 beside the
      // fire. The rest of the opening is flame, strongest at y 134.
      if (x < 101) {
        const gap = (x - 82) % 5 === 4;
        c.set(x, y, 'wood', gap ? 1.4 : x === 100 ? 5 : 3, 101);
      } else c.set(x, y, 'flame', 5.6 - Math.abs(y - 134) * 0.05 - (x > 109 ? 0.8 : 0), EMISSIVE);
    }
  }
  // 101 is the part number that the loop gave the leaf, so this call has to follow it and the two
  // numbers must agree.
  litAsOne(c, 101, 88, 128);
  for (const y of [114, 140]) c.rect(83, y, 13, 2, 'darksteel', 4);
  c.ellipse(97.5, 130, 1.8, 1.8, 'brass', 4);
  // A positive amount brightens. The wedge starts as wide as the gap, x 101 to 112, and spreads to
  // the bottom of the picture over what is already painted.
  shade(c, path('101,153 112,153 138,180 96,180'), 1);
}
