/*
 * Paints the museum. The hall and the niche are backdrops: they draw on the canvas they are given
 * and return the mood, leaving the lighting to the caller. The case and the door build their own
 * scene and return a finished picture, already lit except for the glass layer. Movement comes only
 * from the frame number or the opening passed in: random generators are seeded anew in each call,
 * so whatever does not use the frame stays still.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { type Picture, strip } from '../kit/image.ts';
import { EMISSIVE, illuminate, litAsOne, type Mood, Scene } from '../kit/light.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import type { Backdrop } from '../places/backdrop.ts';
import { archPoints, floor, masonry, shade } from '../scenes/building.ts';
import { banner } from '../scenes/town.ts';

/** The floor between the cases: half its width at a height of the picture. */
const halfWidth = (y: number): number => 150 - 116 * Math.min(1, Math.max(0, (158 - y) / 74));

/** A long vault. The cases stand along the walls, so the middle stays free to walk. */
export const museumHall: Backdrop = (c, frame) => {
  const rnd = new Random('museum');
  // Drawn from the same seed for each frame, so the slabs keep their tones and the floor does not
  // flicker.
  const slabs = Array.from({ length: 200 }, () => rnd.range(-0.35, 0.35));
  for (let y = 0; y < 180; y++) {
    for (let x = 0; x < 320; x++) {
      const dx = Math.abs(x - 160);
      const edge = halfWidth(Math.max(84, y));
      const far = 34;
      // Past y 158 halfWidth stays at 150, so the floor goes on by 1.57 per row here, the slope it
      // had above: 116 / 74. From y 165 it fills the full width.
      if (y >= 84 && dx < (y > 158 ? 150 + (y - 158) * 1.57 : edge)) {
        // the floor: slabs in perspective
        const depth = (y > 158 ? 150 + (y - 158) * 1.57 : edge) / 150;
        // Depth scales a row, from 0.23 at y 84 to 1 at y 158, so slabs are about 6 pixels wide at
        // the far end and 25 near. The 50 keeps u, and with it the index into the 200 tones, from
        // going negative. At x 160, y 158 u is 50 and v is 9: (350 + 117) % 200 picks tone 67.
        const u = (x - 160) / (depth * 25) + 50;
        const v = (1 / depth) * 9;
        const gap = u - Math.floor(u) < 0.05 || v - Math.floor(v) < 0.07 / depth;
        c.set(
          x,
          y,
          'blue',
          2.5 + slabs[(Math.floor(u) * 7 + Math.floor(v) * 13) % 200] - (gap ? 1 : 0) - (1 - depth) * 0.3,
        );
      } else if (dx < far && y < 84) c.set(x, y, 'stone', 2.4);
      else {
        // the side walls rush towards the far end: bays between ribs with a lit and a dark side
        const depth = Math.max(0.2, dx / 150);
        // k grows towards the far end, from 3.2 at 150 pixels off the middle to 14.1 at 34. Its
        // whole part numbers the bays and its fraction is the position within one.
        const k = (1 / depth) * 3.2;
        const bay = k - Math.floor(k);
        const height = (y - 62) / depth;
        const course = Math.floor(height / 17);
        const joint = height / 17 - course < 0.08;
        const vault = height < -70;
        const rib = bay < 0.12 ? 4.2 : bay < 0.26 ? 3.2 : bay < 0.36 ? 1 : 0;
        c.set(x, y, vault ? 'plum' : 'stone', rib || (joint ? 1.2 : 2.2) - (vault ? 0.4 : 0));
        // Finds the distance at which k has the fraction 0.66, about the middle of the open wall,
        // and lights the bay from there. At distance 100 k is 4.8 and the point lies at 480 /
        // 4.66, or 103. Sideways the light thus changes from bay to bay, not from pixel to pixel.
        const middle = (150 * 3.2) / (Math.floor(k) + 0.66);
        c.litAt(x, y, 160 + Math.sign(x - 160) * Math.min(158, middle), y);
      }
    }
  }
  farEnd(c);
  carpet(c);
  for (const side of [-1, 1]) {
    for (const [d, w, h] of grid('62,9,26 96,13,36'))
      banner(c, 160 + side * d - w / 2, 44 - h * 0.5, w, h, side < 0 ? 'crimson' : 'blue', 'brass');
  }
  // lanterns on the nearest ribs
  for (const x of [24, 289]) {
    // an iron arm on the rib carries it
    const arm = x < 160 ? 1 : -1;
    c.line(path(`${x + 3 - arm * 13},64 ${x + 3 - arm * 13},54 ${x + 3},54 ${x + 3},59`), 'steel', 3);
    c.line(path(`${x + 3 - arm * 13},62 ${x + 3 - arm * 5},55`), 'steel', 2);
    lantern(c, x, 64);
  }
  const dust = new Random('museum dust');
  for (let k = 0; k < 34; k++) {
    // Each speck draws twice in a fixed order, first its phase, then its column, from a generator
    // seeded alike for each frame. Only the frame moves it, and after 8 frames life is back where
    // it began.
    const life = (frame / 8 + dust.next()) % 1;
    c.set(
      110 + dust.next() * 110 + Math.sin(life * 6 + k) * 2,
      168 - life * 130,
      'holy',
      4.4,
      life > 0.1 && life < 0.85 ? EMISSIVE : 1,
    );
  }
  const pulse = 1 + 0.05 * Math.sin((frame / 8) * Math.PI * 2);
  return {
    ambient: [116, 110, 156],
    lamps: [
      { x: 160, y: 50, rx: 70, ry: 60, colour: [230, 216, 255], power: 1.1 * pulse },
      { x: 160, y: 150, rx: 150, ry: 40, colour: [255, 220, 180], power: 0.45 },
      { x: 28, y: 72, rx: 60, ry: 70, colour: [255, 196, 120], power: 0.8 },
      { x: 292, y: 72, rx: 60, ry: 70, colour: [255, 196, 120], power: 0.8 },
    ],
  };
};
function lantern(c: Canvas, x: number, y: number): void {
  c.poly(
    [
      [x, y],
      [x + 3.5, y - 5],
      [x + 7, y],
    ],
    'brass',
    4,
    { edge: -1 },
  );
  c.rect(x, y, 7, 11, 'flame', 4, { part: EMISSIVE });
  c.rect(x + 2, y + 3, 3, 7, 'flame', 6, { part: EMISSIVE });
  c.rect(x - 1, y + 11, 9, 2, 'brass', 3, { edge: -1 });
}
/** A round window over the smith's mark. */
function farEnd(c: Canvas): void {
  masonry(c, 126, 0, 68, 84, 'stone', 2.8, new Random('far end'), { size: 6, warm: 0 });
  c.poly(archPoints(134, 186, 8, 84), 'stone', 4, { edge: -1, litEdge: 1 });
  c.poly(archPoints(138, 182, 12, 84), 'night', 1.6);
  for (let y = 14; y < 56; y++) {
    for (let x = 139; x < 181; x++) {
      const d = Math.hypot(x - 159.5, y - 34.5);
      if (d > 19) continue;
      const a = Math.atan2(y - 34.5, x - 159.5);
      // Adding 12 keeps the value positive: it runs from 6 to 18 in twelfths of a turn. The whole
      // part chooses the colour and the fraction is the place in the petal. At 45 degrees the
      // value is 13.5, odd, so violet.
      const petal = ((a / (Math.PI * 2)) * 12 + 12) % 1;
      const lead = (d > 8 && petal < 0.1) || Math.abs(d - 8) < 0.8 || d > 18;
      c.set(
        x,
        y,
        lead ? 'ink' : d < 8 ? 'brass' : Math.floor((a / (Math.PI * 2)) * 12 + 12) % 2 ? 'violet' : 'teal',
        lead ? 1 : d < 8 ? (d < 4 ? 5 : 4) : 4.4,
        EMISSIVE,
      );
    }
  }
  c.rect(143, 64, 34, 20, 'stone', 2.8);
  // the master's anvil
  c.poly(path('148,66 152,64 172,64 172,68 166,70 155,70 151,68'), 'darksteel', 4, {
    edge: -1,
  });
  c.poly(path('156,70 165,70 168,78 153,78'), 'darksteel', 3, { edge: -1 });
}
function carpet(c: Canvas): void {
  for (let y = 86; y < 180; y++) {
    // A fixed share of the floor's half width, so the carpet narrows in the same perspective: 36
    // pixels at y 158 and about 9 at y 86.
    const half = (y > 158 ? 150 + (y - 158) * 1.57 : halfWidth(y)) * 0.24;
    for (let x = Math.round(160 - half); x < 160 + half; x++) {
      const rim = half - Math.abs(x - 160 + 0.5);
      c.set(
        x,
        y,
        rim < half * 0.08 + 0.8 ? 'brass' : 'crimson',
        rim < half * 0.08 + 0.8 ? 3.6 : 2.8 + (rim < half * 0.2 ? -0.6 : 0),
      );
      c.litAt(x, y, 160, 140);
    }
  }
}

/** Behind one sword, close: a niche of the same hall. The page shows the middle of it, above all its lower part. */
export const detailBackdrop: Backdrop = (c) => {
  const rnd = new Random('niche');
  masonry(c, 0, 0, 320, 146, 'stone', 2.4, rnd, { size: 11, warm: 0 });
  floor(c, 146, 'blue', 2.8, 'niche', { stone: true, plank: 22 });
  for (const [x, cloth] of [
    [40, 'crimson'],
    [252, 'blue'],
  ] as const)
    banner(c, x, 34, 28, 70, cloth, 'brass');
  // BACK is declared further down; this works because the function runs only after the module has
  // loaded.
  c.poly(archPoints(115, 205, 12, 146), 'stone', 4, { edge: -1.4, litEdge: 1, part: BACK });
  litAsOne(c, BACK, 118, 120);
  const niche = c.inside(archPoints(121, 199, 18, 142));
  for (let y = 18; y < 142; y++) {
    for (let x = 121; x < 199; x++) {
      // one calm surface behind the blade, and the light that falls on it in two clean tones
      const off = Math.abs(x - 159.5) - y * 0.14;
      // The light widens downwards by 0.14 per row: at y 100 the brightest tone reaches 18 pixels
      // from the middle, the next one 30, and the rest gets tone 0.
      if (niche.has(x, y)) c.set(x, y, 'blue', off < 4 ? 2 : off < 16 ? 1 : 0, EMISSIVE);
    }
  }
  for (const x of [96, 212]) {
    masonry(c, x, 0, 13, 146, 'stone', 3.4, rnd, { size: 16, warm: 0 });
    c.rect(x - 2, 138, 17, 8, 'stone', 4, { edge: -1, litEdge: 1 });
    lantern(c, x + 3, 82);
  }
  c.poly(path('134,146 186,146 202,180 118,180'), 'crimson', 3);
  for (const [from, to] of path('134,118 185,201'))
    c.strand(path(`${from},147 ${to},180`), () => 2, 'brass', 4, { round: 0, edge: 0 });
  c.poly(path('136,156 184,156 189,163 131,163'), 'stone', 5, { edge: -1, part: 102 });
  c.rect(131, 163, 58, 17, 'stone', 3.6, { edge: -1, litEdge: 1, part: 102 });
  litAsOne(c, 102, 134, 150);
  c.rect(150, 168, 20, 6, 'brass', 4, { edge: -1, litEdge: 1 });
  return {
    ambient: [116, 110, 156],
    lamps: [
      { x: 160, y: 150, rx: 60, ry: 40, colour: [230, 216, 255], power: 0.8 },
      { x: 102, y: 86, rx: 34, ry: 50, colour: [255, 196, 120], power: 0.9 },
      { x: 218, y: 86, rx: 34, ry: 50, colour: [255, 196, 120], power: 0.9 },
    ],
  };
};

/** What lies behind a sword or in a door frame is one plain surface. */
const BACK = 101;
type Part = 'empty' | 'glass' | 'lit';
/** A case on a plinth. The sword floats in the upper two thirds. */
export function museumCase(w: number, h: number, kind: Part, frame = 0): Picture {
  const c = new Scene(w, h);
  // The measures follow from the size: a case of 44 by 90 has top 7, floorY 63 and inset 5.
  const top = Math.round(h * 0.08);
  const floorY = Math.round(h * 0.7);
  const inset = Math.max(3, Math.round(w * 0.12));
  const pulse = Math.sin((frame / 8) * Math.PI * 2) * 0.5;
  if (kind === 'glass') {
    const p = c.render();
    for (let y = top + 3; y < floorY; y++) {
      for (let x = inset; x < w - inset; x++) {
        const band = (x + y * 0.6) % (w * 0.8);
        const rim = x === inset || x === w - inset - 1;
        if (rim) p.set(x, y, [202, 246, 236], 130);
        else if (band < w * 0.1 || (band > w * 0.14 && band < w * 0.17)) p.set(x, y, [253, 254, 244], 46);
      }
    }
    return p;
  }
  // the back of the case: night blue, or the light of the sword
  c.rect(inset, top, w - inset * 2, floorY - top, 'night', 3, { part: BACK });
  if (kind === 'lit') {
    for (let y = top; y < floorY; y++) {
      for (let x = inset; x < w - inset; x++) {
        // Falls from 1 in the middle to 0 at the border of the light, which for a width of 44 lies
        // 7 pixels out at the top and 20 at the floor. The pulse is scaled by it, so the border
        // stays still.
        const beam = 1 - Math.abs(x + 0.5 - w / 2) / (w * (0.16 + ((y - top) / (floorY - top)) * 0.3));
        if (beam > 0) c.set(x, y, 'blue', 2.4 + beam * 1.8 + pulse * beam, EMISSIVE);
      }
    }
  }
  const frameRamp = kind === 'lit' ? 'brass' : 'darksteel';
  const tone = kind === 'lit' ? 3.6 : 4;
  c.poly(
    [
      [inset - 2, top + 2],
      [inset + 1, top - 3],
      [w - inset - 1, top - 3],
      [w - inset + 2, top + 2],
    ],
    frameRamp,
    tone + 0.4,
    { edge: -1, litEdge: 1 },
  );
  c.rect(inset - 2, top + 2, w - inset * 2 + 4, 2, frameRamp, tone - 1);
  for (const x of [inset - 1, w - inset - 1])
    c.rect(x, top, 2, floorY - top, frameRamp, x < w / 2 ? tone + 0.6 : tone - 0.6);
  c.ellipse(w / 2, floorY - 1, w * 0.34, Math.max(1.6, h * 0.024), 'crimson', kind === 'lit' ? 3.6 : 2.6);
  // the plinth
  const P = (pts: Point[], t: number) => c.poly(pts, 'stone', t, { edge: -1, litEdge: 0.8 });
  P(
    [
      [1, floorY],
      [w - 1, floorY],
      [w - 1, floorY + h * 0.05],
      [1, floorY + h * 0.05],
    ],
    4.4,
  );
  P(
    [
      [inset, floorY + h * 0.05],
      [w - inset, floorY + h * 0.05],
      [w - inset, h - h * 0.06],
      [inset, h - h * 0.06],
    ],
    3.4,
  );
  P(
    [
      [2, h - h * 0.06],
      [w - 2, h - h * 0.06],
      [w, h],
      [0, h],
    ],
    4,
  );
  shade(
    c,
    [
      [w * 0.66, floorY + h * 0.05],
      [w - inset, floorY + h * 0.05],
      [w - inset, h - h * 0.06],
      [w * 0.66, h - h * 0.06],
    ],
    -0.7,
  );
  c.rect(
    w / 2 - w * 0.17,
    floorY + h * 0.11,
    w * 0.34,
    Math.max(3, h * 0.06),
    'brass',
    kind === 'lit' ? 4.4 : 2.6,
    { edge: -1 },
  );
  if (kind === 'lit') {
    // Seeded by the width and not the frame, so a speck keeps its column and phase; its rise ends
    // 3 pixels below the top.
    const dust = new Random(`case${w}`);
    for (let k = 0; k < 7; k++) {
      const life = (frame / 8 + dust.next()) % 1;
      c.set(
        inset + 3 + dust.next() * (w - inset * 2 - 6),
        floorY - 3 - life * (floorY - top - 6),
        'holy',
        life < 0.8 ? 5 : 3,
        EMISSIVE,
      );
    }
  }
  litAsOne(c, BACK, w / 2, h * 0.5);
  return illuminate(c, {
    ambient: [150, 142, 182],
    lamps: [
      {
        x: w / 2,
        y: h * 0.3,
        rx: w,
        ry: h * 0.6,
        colour: kind === 'lit' ? [255, 226, 170] : [170, 170, 220],
        power: kind === 'lit' ? 1 : 0.4,
      },
    ],
  });
}

const DOOR_MOOD: Mood = {
  ambient: [136, 128, 168],
  lamps: [{ x: 26, y: 40, rx: 40, ry: 60, colour: [255, 214, 150], power: 0.7 }],
};
/** The museum's own door: iron-bound, with a blade for a lock. `open` from 0 to 1. */
export function museumDoor(open: number): Picture {
  const c = new Scene(52, 86);
  c.poly(archPoints(0, 52, 0, 86), 'stone', 3.8, { edge: -1.4, litEdge: 1 });
  const way = c.inside(archPoints(5, 47, 5, 86));
  for (let y = 5; y < 86; y++) {
    for (let x = 5; x < 47; x++) {
      if (!way.has(x, y)) continue;
      // Two leaves slide apart from the middle. Closed, even the innermost pixels at 0.5 count as
      // leaf; at 1 none do, since the outermost lie at 20.5 and the limit is 21.
      const leaf = Math.abs(x - 25.5) > 21 * open;
      if (leaf) {
        // Measures from the inner edge of the leaf and stretches what is left back to full width,
        // so the boards look narrower as the door opens.
        const k = (Math.abs(x - 25.5) - 21 * open) / Math.max(0.1, 1 - open);
        const band = y % 22 < 3;
        c.set(
          x,
          y,
          band ? 'darksteel' : 'violet',
          band ? 4 : 2.6 - (Math.floor(k) % 7 === 6 ? 1 : 0) + (x < 26 ? 0.4 : 0),
          BACK,
        );
      } else c.set(x, y, 'holy', 5 - Math.abs(x - 25.5) * 0.06 - (y > 78 ? 1 : 0), EMISSIVE);
    }
  }
  // The lock spans both leaves, so it appears only on the closed door; in the opening strip that
  // is the first frame alone, as the next is at 0.18.
  if (open < 0.05) {
    c.line(path('25,20 25,66'), 'steel', 5);
    c.line(path('26,20 26,66'), 'steel', 3);
    c.poly(path('17,56 34,56 34,59 17,59'), 'brass', 4, { edge: -1 });
    c.ellipse(26, 70, 2.6, 2.6, 'brass', 4, { volume: 2 });
    c.ellipse(26, 57.5, 2, 2, 'teal', 4, { volume: 2 });
  }
  litAsOne(c, BACK, 26, 60);
  return illuminate(c, DOOR_MOOD);
}
/**
 * map also passes the index, which museumDoor ignores with its one parameter; a second parameter
 * would receive it.
 */
export const museumDoorOpening = (): Picture => strip([0, 0.18, 0.42, 0.66, 0.86, 1].map(museumDoor));
