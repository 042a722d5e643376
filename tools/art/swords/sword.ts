/*
 * Builds a sword as a relief from a Design, the record of its proportions, materials and
 * ornaments. sharedDesign derives such a record from element, category and rarity; model then lays
 * blade, groove, stars and hilt into one Relief, in that order. The order matters because carving
 * changes whatever is already there, while a body added later shows only where it is thicker. x
 * counts from the long axis, and y grows downwards from the tip to the foot.
 */
import type { ElementKey } from '../../../game/src/ui/swords/element-keys.ts';
import type { Point } from '../kit/canvas.ts';
import { RAMP_ID, type RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { STYLES, type Style } from './elements.ts';
import { CAPS, GUARDS, type GuardName, LUGS, POMMELS, type Pommel } from './fittings.ts';
import { Relief } from './relief.ts';
import { type Category, POISON_SHAPES, RARITIES, type Rarity, SHAPES, type Shape } from './shape.ts';

/** What runs along the middle of the blade. */
export type Groove = 'none' | 'fuller' | 'inlay' | 'twin' | 'runes' | 'chain' | 'core' | 'holes' | 'scales';

/** Everything that decides how one sword looks. */
export interface Design {
  element: ElementKey;
  category: Category;
  rarity: Rarity;
  style: Style;
  shape: Shape;
  guard: GuardName;
  pommel: Pommel;
  groove: Groove;
  /**
   * Seeds the choice of runes and, with a suffix, the places of the stars.
   */
  seed: string;
  /** sideways way of the tip in pixels: claws and fangs */
  bend?: number;
  /** cuts the blade through: u runs from -1 to 1 across it, t from the guard to the tip */
  cut?: (u: number, t: number) => boolean;
  /** a slit of nothing along the middle */
  hollow?: boolean;
  /** a curl on the right side of the guard */
  tail?: boolean;
}

const GROOVE_BY_RARITY: Record<Rarity, Groove> = {
  common: 'none',
  rare: 'inlay',
  epic: 'runes',
  legendary: 'runes',
};

/** The sword that a free combination gives. */
export function sharedDesign(element: ElementKey, category: Category, rarity: Rarity): Design {
  // The rows of these tables are shared, so the wider guard of a holy sword goes into a copy.
  const shape = (element === 'poison' ? POISON_SHAPES : SHAPES)[category];
  const style = STYLES[element];
  return {
    element,
    category,
    rarity,
    style,
    shape: element === 'holy' ? { ...shape, guard: shape.guard + 1 } : shape,
    guard: style.guard,
    pommel: rarity === 'common' ? 'ball' : 'gem',
    groove: GROOVE_BY_RARITY[rarity],
    seed: `${element}${category}${rarity}`,
    hollow: element === 'void',
  };
}

/**
 * Three rows of three cells, read from the top left: '010111010' is a plus sign.
 */
const RUNES = ['101010101', '010101111', '111010010', '100111001', '011110011', '010111010'];

export function model(d: Design): Relief {
  const r = new Relief();
  blade(r, d);
  groove(r, d);
  if (d.element === 'stellar' || d.element === 'void') stars(r, d);
  hilt(r, d);
  return r;
}

/**
 * Samples both edges every half pixel from guard to tip and joins them into one outline. The right
 * edge is reversed so that the points run around the blade.
 */
function blade(r: Relief, d: Design): void {
  const { shape: s, style } = d;
  const length = s.guardY - s.top;
  // Left and right edge at height y. t is 0 at the guard and 1 at the tip: with guardY 47 and top
  // 3, y = 25 gives 0.5.
  const at = (y: number) => {
    const t = (s.guardY - y) / length;
    const [left, right, shift] = style.edge(t);
    // Only the last style.tip of the length tapers. The carve below also asks for heights above
    // the tip, where 1 - t is negative and its power would be NaN without Math.max.
    const close = t > 1 - style.tip ? Math.max(0, (1 - t) / style.tip) ** 0.85 : 1;
    // The floor leaves the tip 1.24 pixels before the edge factors apply; with no width the cut
    // below would divide by zero.
    const width = Math.max(0.62, s.half * close);
    // Both offsets are zero at the guard. The style's shift reaches full strength after a fifth of
    // the length, while the bend grows slowly: at half length it is about 31 percent of d.bend.
    const bend = shift * (s.half / 3) * Math.min(1, t * 5) + (d.bend ?? 0) * t ** 1.7;
    return [-left * width + bend, right * width + bend] as const;
  };
  const left: Point[] = [];
  const right: Point[] = [];
  for (let y = s.guardY; y >= s.top; y -= 0.5) {
    const [a, b] = at(y);
    left.push([a, y]);
    right.push([b, y]);
  }
  // With 0.6 the slope takes the outer 60 percent of each half and leaves a flat middle; with 1 it
  // climbs to the middle line.
  const bevel = d.category === 'greatsword' ? 0.6 : 1;
  const { cut } = d;
  r.solid([...left, ...right.reverse()], style.blade, {
    thick: s.half * 0.5,
    profile: 'ridge',
    curved: false,
    bevel,
    shine: 1.2,
    tone: style.lift,
    cut:
      cut &&
      ((x, y) => {
        // Maps x between the edges to -1 to 1: for edges at -3 and 3, x = 1.5 gives 4.5 / 6 * 2 -
        // 1 = 0.5.
        const [a, b] = at(y);
        return y < s.guardY && cut(((x - a) / (b - a)) * 2 - 1, (s.guardY - y) / length);
      }),
  });
  // the ground edge of a broad blade catches a thin light on the dark side
  if (s.half > 4)
    r.carve(
      (x, y) => y < s.guardY && x > at(y)[1] - 1.25,
      (i) => {
        // The test needs no outer limit, since carve visits only cells that hold a body, and the
        // hilt is not there yet.
        r.bias[i] += 1.3;
      },
    );
}

/**
 * Decorates the middle of the blade. dig darkens and dulls the metal, glow swaps in the glowing
 * material, and both keep between the guard and top.
 */
function groove(r: Relief, d: Design): void {
  const { shape: s, style } = d;
  const level = RARITIES.indexOf(d.rarity);
  const length = s.guardY - s.top;
  const wide = d.category === 'greatsword';
  // Rarer swords are marked further up: half of the blade for common, 74 percent for legendary.
  const top = s.guardY - length * (0.5 + level * 0.08);
  const middle = (y: number) => {
    // This has to match the offset in blade, or the marks would leave the middle of a curved
    // blade.
    const t = (s.guardY - y) / length;
    return style.edge(t)[2] * (s.half / 3) * Math.min(1, t * 5) + (d.bend ?? 0) * t ** 1.7;
  };
  // Whole columns from the middle line: offsets from -0.5 up to just under 0.5 give 0.
  const column = (x: number, y: number) => Math.floor(x - middle(y) + 0.5);
  const inside = (y: number) => y < s.guardY && y > top;
  const dig = (test: (x: number, y: number) => boolean) =>
    r.carve(
      (x, y) => inside(y) && test(x, y),
      (i) => {
        r.bias[i] -= 1.3;
        r.shine[i] = 0.3;
      },
    );
  const glow = (test: (x: number, y: number) => boolean, tone = 1.6) =>
    r.carve(
      (x, y) => inside(y) && test(x, y),
      (i) => {
        r.ramp[i] = RAMP_ID[style.glow];
        // Set and not added, because the same cells may have been dug first and would keep that
        // darkness.
        r.bias[i] = tone;
        r.shine[i] = 0;
      },
    );
  const half = wide ? 1 : 0;
  if (d.groove === 'fuller' || d.groove === 'runes' || (d.groove === 'none' && wide)) {
    dig((x, y) => Math.abs(column(x, y)) <= half);
  }
  if (d.groove === 'inlay') {
    if (wide) dig((x, y) => Math.abs(column(x, y)) === 1);
    glow((x, y) => column(x, y) === 0, 1);
  }
  if (d.groove === 'twin') dig((x, y) => Math.abs(column(x, y)) === (wide ? 2 : 1));
  if (d.groove === 'core')
    glow((x, y) => Math.abs(column(x, y)) <= half && (y - top) / (s.guardY - top) > 0.12, 1.2);
  if (d.groove === 'chain') {
    dig((x, y) => column(x, y) === 0);
    // Of each four rows the first two light the middle and the other two light both sides, the
    // latter only on a greatsword.
    glow((x, y) => (Math.floor(y) % 4 < 2 ? column(x, y) === 0 : wide && Math.abs(column(x, y)) === 1));
  }
  if (d.groove === 'scales') {
    // Counting the distance from the middle as rows bends the dark lines into a V: row 8 is hit in
    // the middle, row 7 one column out.
    dig((x, y) => (Math.floor(y) + Math.abs(column(x, y))) % 4 === 0 && Math.abs(column(x, y)) <= half + 1);
  }
  if (d.groove === 'holes') {
    r.carve(
      (x, y) => inside(y) && Math.floor(y) % 6 < 3 && y < s.guardY - 5 && Math.abs(column(x, y)) <= half,
      (i) => {
        // Zero height means no body: draw skips the cell, and so does any later carve.
        r.z[i] = 0;
      },
    );
  }
  if (d.groove === 'runes') runes(r, d, top, column, glow);
  // With a half width of 2.9 the slit reaches 0.87 pixels to either side of the axis.
  if (d.hollow) {
    r.carve(
      (x, y) => y < s.guardY - 5 && y > s.top + length * 0.3 && Math.abs(x) < s.half * 0.3,
      (i) => {
        r.z[i] = 0;
      },
    );
  }
}

function runes(
  r: Relief,
  d: Design,
  top: number,
  column: (x: number, y: number) => number,
  glow: (test: (x: number, y: number) => boolean) => void,
): void {
  const rnd = new Random(d.seed);
  const wide = d.category === 'greatsword';
  // Works upwards from the guard. A greatsword has glyphs of three rows with two dark rows
  // between, other blades two lit rows and two dark ones.
  for (let from = d.shape.guardY - 8; from > top; from -= wide ? 5 : 4) {
    const glyph = rnd.pick(RUNES);
    glow((x, y) => {
      const row = Math.floor(y) - Math.floor(from);
      const c = column(x, y);
      if (row < 0 || row > 2) return false;
      // Row 1 and column -1 read glyph[3], the left cell of the second row. A narrow blade has no
      // room for the pattern and gets a plain dash.
      return wide ? Math.abs(c) <= 1 && glyph[row * 3 + c + 1] === '1' : c === 0 && row < 2;
    });
  }
  if (!wide && d.rarity === 'legendary')
    r.carve(
      (x, y) => y > top && y < d.shape.guardY && column(x, y) === 0,
      (i) => {
        // Lit cells are spared, so the runes have to be set before this pass.
        if (r.ramp[i] !== RAMP_ID[d.style.glow]) r.bias[i] -= 0.4;
      },
    );
}

function stars(r: Relief, d: Design): void {
  const rnd = new Random(`${d.seed}stars`);
  const { shape: s, style } = d;
  // From 7 for common to 13 for legendary.
  const count = 7 + RARITIES.indexOf(d.rarity) * 2;
  for (let k = 0; k < count; k++) {
    const sx = rnd.int(-2, 2);
    const sy = rnd.int(s.top + 4, s.guardY - 3);
    // A star whose place holds no metal leaves no mark, so fewer than count may show.
    r.carve(
      (x, y) => Math.floor(x + 0.5) === sx && Math.floor(y) === sy,
      (i) => {
        r.ramp[i] = RAMP_ID[k % 3 ? 'white' : style.glow];
        r.bias[i] = 1.4;
      },
    );
  }
}

/**
 * Adds the fittings from the collar down to the pommel. Rarity sets how many there are, and their
 * thickness decides which one shows where they overlap.
 */
function hilt(r: Relief, d: Design): void {
  const { shape: s, style } = d;
  const level = RARITIES.indexOf(d.rarity);
  const foot = s.foot ?? 64;
  // Only legendary swords get the noble metal, and a common one has copper in place of brass.
  const metal: RampName =
    level === 3 ? style.noble : level === 0 && style.metal === 'brass' ? 'copper' : style.metal;
  if (level >= 1) {
    // the collar where blade and guard meet
    const rise = 3 + level;
    const collar: Point[] = [
      [-0.9, 0],
      [-0.75, -rise],
      [0, -5 - level * 1.4],
      [0.75, -rise],
      [0.9, 0],
    ];
    // Half a pixel more than the blade's own thickness brings the middle of the collar to the
    // front.
    r.solid(
      collar.map(([x, y]): Point => [x * s.half, s.guardY + y]),
      metal,
      { thick: s.half * 0.5 + 0.5, profile: 'ridge', curved: false },
    );
  }
  const lug = LUGS[d.guard];
  if (level >= 2 && lug && d.category !== 'dagger') {
    // one pair of ornaments at the root: more would hide the outline, and a dagger has no room for any
    const up = s.guardY - 1;
    const root = s.half * 0.75;
    // Ornaments end at most 2.6 pixels beyond the blade and never beyond the guard: half 2.9 and
    // guard 8.5 give 5.5.
    const out = Math.min(s.guard, s.half + 2.6);
    r.solid(
      lug.map(([x, y]): Point => [root + x * (out - root), up + y]),
      metal,
      { thick: 1.3, curved: false, mirror: true },
    );
  }
  if (d.tail) tail(r, s, metal);
  const grow = 0.75 + level * 0.13;
  const half = GUARDS[d.guard].map(([x, y]): Point => [x * s.guard, s.guardY + 1 + y * grow]);
  // The first and last points serve both halves, so the mirrored copy leaves them out; reversed,
  // it continues the outline back to its start.
  const other = half
    .slice(1, -1)
    .reverse()
    .map(([x, y]): Point => [-x, y]);
  r.solid([...half, ...other], metal, { thick: 2, curved: false });
  if (level >= 2) {
    const tip: Point[] = [
      [s.guard - 1.6, s.guardY + 0.6],
      [s.guard, s.guardY - 0.4],
      [s.guard, s.guardY + 2.4],
    ];
    // Asks for more than the guard's thickness of 2, or the tips would be lost inside it.
    r.solid(tip, style.glow, { thick: 2.2, mirror: true, tone: 0.6, curved: false });
  }
  const ends = CAPS[d.guard];
  // cap recolours existing cells, so the guard has to be in place by now.
  if (level === 3 && ends) cap(r, s, metal, ends);
  grip(r, d, metal, foot, level);
}

/** The arms of a legend's guard end in another material. */
function cap(r: Relief, s: Shape, metal: RampName, ends: RampName): void {
  // The arms begin halfway along the guard, but at least 1.2 pixels outside the blade's half
  // width: half 2.9 and guard 8.5 give 4.25.
  const joint = Math.max(s.half + 1.2, s.guard * 0.5);
  r.carve(
    (x, y) => Math.abs(x) > joint && Math.abs(y - s.guardY) < 9,
    (i) => {
      r.ramp[i] = RAMP_ID[ends];
      r.bias[i] = 0.4;
    },
  );
  // Runs second to take back the first pixel of each arm as a dark seam in the guard's own metal.
  r.carve(
    (x, y) => Math.abs(x) > joint && Math.abs(x) < joint + 1 && Math.abs(y - s.guardY) < 9,
    (i) => {
      r.ramp[i] = RAMP_ID[metal];
      r.bias[i] = -1.6;
    },
  );
}

function tail(r: Relief, s: Shape, metal: RampName): void {
  const curl: Point[] = path('2,1 4,2.4 6,0.6 6,-3 4.6,-5.6 4,-3 4.4,-0.8 3,0.4').map(([x, y]) => [
    x,
    s.guardY + y,
  ]);
  // Without curved: false the corners are rounded, and without mirror the curl stays on one side.
  r.solid(curl, metal, { thick: 1.4 });
}

function grip(r: Relief, d: Design, metal: RampName, foot: number, level: number): void {
  const { shape: s, style } = d;
  const radius = Math.min(2.3 + level * 0.25, s.guard);
  // Height of the pommel's centre: a common sword with foot 64 has radius 2.3 and gets 61.7.
  const py = foot - radius;
  const outline: Point[] = [
    [-s.grip, s.guardY + 2],
    [s.grip, s.guardY + 2],
    [s.grip * 0.9, py],
    [-s.grip * 0.9, py],
  ];
  r.solid(outline, style.grip, { thick: 1.6, curved: false, shine: 0.2, tone: 0.5 });
  // One row in three belongs to the binding, and the share of x makes its turns slant.
  const wound = (x: number, y: number) =>
    y > s.guardY + 3 && y < py - 1 && Math.abs(x) < s.grip + 1 && Math.floor(y + x * 0.6) % 3 === 0;
  r.carve(wound, (i) => {
    // Other bodies can lie over the grip here, and their material stays untouched.
    if (r.ramp[i] !== RAMP_ID[style.grip]) return;
    r.bias[i] -= 1;
    if (level < 2) return;
    r.ramp[i] = RAMP_ID[metal];
    // From epic on the turns are metal wire: 0.5 from the grip, less 1, plus 0.6 leaves a bias of
    // 0.1.
    r.bias[i] += 0.6;
  });
  r.solid(
    POMMELS[d.pommel].map(([x, y]): Point => [x * radius, py + y * radius]),
    metal,
    { thick: 2.1, curved: false },
  );
  if (level >= 1) {
    // a dark setting makes the stone readable on any metal
    const q = level === 3 ? 2.5 : level === 2 ? 1.8 : 1.4;
    r.disc(0, s.guardY + 0.5, q + 1, q + 1, 'darksteel', { thick: 1, lift: 1.6 });
    // One pixel smaller than its setting, which stays visible as a rim. The lift counts for the
    // whole disc, so even its edge is at least 0.3 + 2.4 = 2.7 thick.
    r.disc(0, s.guardY + 0.5, q, q, style.glow, { thick: 2, lift: 2.4, tone: 0.9, shine: 2 });
  }
  if (level >= 3) r.disc(0, py, 1.5, 1.5, style.glow, { thick: 2, lift: 2, tone: 0.9, shine: 2 });
}
