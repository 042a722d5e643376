/*
 * Paints a head and its features in five expressions. A Head holds positions and proportions, a
 * Features the choice of eyes, nose, mouth and brows; small helpers turn both into pixel anchors
 * that eyes and brows share, which keeps them aligned. The skin has to be painted first, since the
 * blush looks for face pixels before colouring them. Eyes, nose and mouth then follow in one call,
 * while the brows are a separate, later step. Higher tones are lighter, and rows count downwards.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';

export type Expression = 'normal' | 'smile' | 'serious' | 'pained' | 'blink';
/**
 * The compiler rejects an unknown name here but not a missing one, so a new expression must be
 * added to both the union and this list.
 */
export const EXPRESSIONS: Expression[] = ['normal', 'smile', 'serious', 'pained', 'blink'];
/** Parts decide what throws a shadow onto what. */
export const PART = {
  backHair: 1,
  body: 2,
  neck: 3,
  face: 4,
  ear: 5,
  hair: 6,
  hat: 7,
  eye: 8,
  beard: 9,
  brow: 10,
} as const;

/** Heads look a little to the left: `far` and `near` are the x of the two cheeks. */
export interface Head {
  skin: RampName;
  far: number;
  near: number;
  top: number;
  eyeY: number;
  chinX: number;
  chinY: number;
  jaw: number; // 0 pointed .. 1 square
  cheek?: number; // fuller cheeks
}
/**
 * Walks once around the head: down the far side, across the chin and up the near side, so a new
 * point must be inserted in that order. With no cheek value, a jaw of 1 moves the corners beside
 * the chin from 4 columns out to 6 on the far side and 6.5 on the near side.
 */
const headOutline = (h: Head): Point[] => {
  const j = h.jaw,
    c = h.cheek ?? 0,
    y = h.eyeY,
    len = h.chinY - y;
  return [
    [h.far + 5, h.top],
    [h.far + 0.6, y - 9],
    [h.far + 0.5, y - 2],
    [h.far - 0.3 - c * 0.5, y + len * 0.3],
    [h.far + 1.2 - j * 0.8 - c, y + len * 0.6],
    [h.chinX - 4 - j * 2 - c * 0.5, h.chinY - 1.8 + j * 0.8],
    [h.chinX, h.chinY],
    [h.chinX + 4 + j * 2.5, h.chinY - 0.7],
    [h.near - 4.6 + j * 2.6 + c, y + len * 0.68],
    [h.near - 0.4 + c * 0.5, y + len * 0.25],
    [h.near + 0.4, y - 4],
    [h.near - 1, y - 12],
    [h.near - 8, h.top - 1],
  ];
};
/**
 * The base tone of 4 drops to 3.6 near the near cheek, from 4 rows above the eyes downwards, which
 * shades that side.
 */
export const paintHead = (c: Canvas, h: Head): void =>
  c.blob(headOutline(h), h.skin, (x, y) => 4 - (x > h.near - 5 && y > h.eyeY - 4 ? 0.4 : 0), {
    part: PART.face,
    volume: 2,
    round: 7,
    edge: -1,
    floor: 2,
  });

/** Lid curves per column, from the inner to the outer corner of the eye. */
export interface EyeShape {
  /**
   * Both lists hold one row per column, counted from the top of the eye. They need equal lengths,
   * because paintEye takes the column count from top and reads bottom with it.
   */
  top: readonly number[];
  bottom: readonly number[];
  irisW: number;
  irisFrom: number;
  flick?: number; // length of the outer lash
  /**
   * Also tested for truth, so 0 counts as not set.
   */
  thick?: number; // column from which the lashes are two rows thick
  tired?: boolean; // a line under the eye
  happy?: boolean; // closes the eyes when smiling
  droop?: number; // lids that always hang a little
}
/**
 * The largest bottom value picks the drawing style: up to 5 (old, merry, calm, narrow) gives a
 * small eye with weaker lid movement, above that (soft, sharp, bold, round) a detailed iris.
 */
export const EYES = {
  soft: {
    top: [2, 1, 0, 0, 0, 0, 1],
    bottom: [5, 6, 7, 7, 7, 6, 5],
    irisW: 4,
    irisFrom: 2,
    flick: 1,
    thick: 2,
  },
  sharp: {
    top: [2, 1, 1, 0, 0, 0, 0],
    bottom: [5, 6, 7, 7, 7, 5, 4],
    irisW: 4,
    irisFrom: 2,
    flick: 2,
    thick: 4,
  },
  bold: { top: [1, 0, 0, 0, 0, 0, 1], bottom: [5, 5, 6, 6, 6, 5, 4], irisW: 4, irisFrom: 1 },
  old: { top: [1, 0, 0, 0, 0, 1], bottom: [3, 4, 4, 4, 4, 3], irisW: 3, irisFrom: 1, tired: true },
  merry: { top: [1, 0, 0, 0, 0, 1], bottom: [4, 5, 5, 5, 5, 4], irisW: 3, irisFrom: 1, happy: true },
  calm: { top: [1, 0, 0, 0, 0, 0, 1], bottom: [4, 5, 5, 5, 5, 4, 3], irisW: 4, irisFrom: 1, thick: 4 },
  narrow: { top: [1, 0, 0, 0, 0, 0], bottom: [3, 4, 4, 4, 4, 2], irisW: 3, irisFrom: 1, thick: 3 },
  round: {
    top: [2, 1, 0, 0, 0, 0, 1, 2],
    bottom: [6, 7, 8, 8, 8, 8, 7, 6],
    irisW: 5,
    irisFrom: 1,
    thick: 2,
    happy: true,
  },
} satisfies Record<string, EyeShape>;

export interface Features {
  eye: EyeShape;
  iris: RampName;
  lash: RampName;
  lashTone?: number;
  gap: number;
  brow: RampName;
  browTone?: number;
  browThick?: number;
  browY?: number;
  browLen?: number;
  browSad?: number; // raises the inner ends: a gentle, melancholy look
  nose?: 'small' | 'straight' | 'hook' | 'bulb' | 'broad' | 'red';
  lips?: RampName;
  openSmile?: boolean;
  blush?: boolean;
  smirk?: boolean;
  mouthY?: number;
  noMouth?: boolean;
  /** darker than the mouths of others */
  firmMouth?: boolean;
}
/**
 * The point from which paintMouth counts its offsets. Without mouthY it lies 72 percent of the way
 * from eye to chin: eyeY 40 and chinY 60 give 54.4, so row 54.
 */
export const mouthOf = (h: Head, f: Features): [number, number] => [
  middle(h) - 1,
  f.mouthY ?? Math.round(h.eyeY + (h.chinY - h.eyeY) * 0.72),
];
const middle = (h: Head) => Math.round(h.chinX - 0.5);
/**
 * An odd gap puts its spare column on the near side. A middle of 30 and a gap of 5 give corners at
 * 34 and 27.
 */
const nearCorner = (h: Head, f: Features) => middle(h) + Math.ceil(f.gap / 2) + 1;
const farCorner = (h: Head, f: Features) => middle(h) - Math.floor(f.gap / 2) - 1;
const eyeTop = (h: Head, f: Features) => h.eyeY - Math.round(Math.max(...f.eye.bottom) / 2);

/** x0 is the inner corner; dir +1 for the near eye (outer corner to the right), -1 for the far one. */
const paintEye = (
  c: Canvas,
  x0: number,
  y0: number,
  f: Features,
  e: Expression,
  dir: 1 | -1,
  skin: RampName,
): void => {
  // The far eye is foreshortened: a shape of more than 5 columns loses one, so soft is 7 wide near
  // and 6 far.
  const s = f.eye,
    far = dir < 0,
    cut = far && s.top.length > 5,
    n = s.top.length - (cut ? 1 : 0),
    lt = f.lashTone ?? 1,
    low = Math.max(...s.bottom);
  const px = (i: number) => x0 + dir * i,
    put = (x: number, y: number, r: RampName, t: number) => c.set(x, y0 + y, r, t, PART.eye);
  if (e === 'blink' || (e === 'smile' && s.happy)) {
    const y = Math.round(low * 0.6),
      up = e === 'smile' ? -1 : 1;
    // A closed eye is one curved line. For the near merry eye y is 3: a blink gives rows 2, 3, 3,
    // 3, 3, 2 and a smile the arch 4, 3, 2, 2, 3, 4.
    for (let i = 0; i < n; i++) {
      const d = Math.min(i, n - 1 - i);
      put(px(i), y - up * (d === 0 ? 1 : 0) + (e === 'smile' && d > 1 ? -1 : 0), f.lash, lt);
    }
    if (s.thick) {
      put(px(n), y - up, f.lash, lt);
      if (up > 0) for (let i = 2; i < n - 1; i++) put(px(i), y + 1, skin, 3);
    }
    return;
  }
  const small = low <= 5;
  for (let i = 0; i < n; i++) {
    // The iris keeps its full width: bold has it in columns 1 to 4, so its far eye skips column 5
    // and ends with column 6.
    const k = cut && i >= s.irisFrom + s.irisW ? i + 1 : i; // the far eye loses an outer column
    // Serious presses the inner half of the lid down further, pained the outer half; smile and
    // pained also raise the lower lid. Small eyes have too few rows for this, so their drop is
    // capped at 1 and the rise left out.
    const half = i < n / 2,
      drop =
        e === 'serious'
          ? half
            ? 2
            : 1
          : e === 'pained'
            ? half
              ? 1
              : 2
            : e === 'normal'
              ? (s.droop ?? 0)
              : 0,
      rise = (e === 'smile' || e === 'pained') && !small ? 1 : 0;
    // The lower lid stays at least one row below the lash. In the outer column of a pained bold
    // near eye, top is 1 + 2 = 3 and bottom 4 - 1 = 3, so bottom becomes 4.
    const top = s.top[k] + (small ? Math.min(1, drop) : drop),
      bottom = Math.max(top + 1, s.bottom[k] - rise),
      ik = k - s.irisFrom,
      rim = ik === 0 || ik === s.irisW - 1;
    // Tones depend on the distance to both lids: the row under the lash is darkened, and the iris
    // brightens again toward the bottom.
    for (let y = top + 1; y < bottom; y++) {
      const d = y - top,
        up = bottom - y;
      if (ik < 0 || ik >= s.irisW) put(px(i), y, 'white', d === 1 ? 3 : 5);
      else if (small)
        put(
          px(i),
          y,
          f.iris,
          ik === s.irisW >> 1 ? (up === 1 && d > 2 ? 2 : 0) : d === 1 ? 1 : up === 1 ? 4 : 3,
        );
      else
        put(
          px(i),
          y,
          f.iris,
          d === 1 ? 1 : up === 1 ? (rim ? 3 : 5) : up === 2 ? (rim ? 3 : 4) : rim ? 2 : 0,
        );
    }
    put(px(i), top, f.lash, lt);
    if (s.thick && i >= s.thick) put(px(i), top - 1, f.lash, lt + (i === s.thick ? 1 : 0));
    if (drop && !s.thick) put(px(i), top - 1, skin, 3);
    put(px(i), bottom, i === 0 && small ? skin : i === n - 1 ? f.lash : skin, i === n - 1 ? lt + 1 : 2);
  }
  // the catch light sits towards the upper left in both eyes
  const left = Math.min(px(s.irisFrom), px(s.irisFrom + s.irisW - 1)),
    lid = e === 'serious' || e === 'pained' ? 2 : e === 'normal' ? (s.droop ?? 0) : 0,
    hy = Math.min(...s.top) + lid + (small ? 1 : 2);
  // left is the leftmost iris column in either eye, although far columns count leftwards. The
  // lights replace iris pixels, so they follow the loop, and a lowered lid pushes them down with
  // it.
  if (small) put(left, hy, 'white', 6);
  else {
    put(left + 1, hy, 'white', 6);
    if (!lid) {
      put(left + 1, hy + 1, 'white', 6);
      if (s.irisW > 4) put(left + 2, hy, 'white', 6);
    }
    put(left + s.irisW - 1, low - 2 - (e === 'smile' ? 1 : 0), 'white', 3);
  }
  // Starts one column beyond the outer corner and climbs a row per step: an undropped sharp eye
  // gets columns 7 and 8 at rows 0 and -1.
  if (s.flick && !far)
    for (let k = 0; k < s.flick; k++) put(px(n + k), s.top[s.top.length - 1] - k + (lid ? 1 : 0), f.lash, lt);
  if (s.tired) for (let i = 1; i < n; i++) put(px(i), low + 2 - (i === 1 ? 1 : 0), skin, 3);
};

export const paintFeatures = (c: Canvas, h: Head, f: Features, e: Expression): void => {
  const top = eyeTop(h, f),
    nx0 = nearCorner(h, f),
    fx0 = farCorner(h, f),
    low = Math.max(...f.eye.bottom);
  // Left unset, the blush is painted. Pixels outside the face part are skipped, so the colour
  // cannot spill past the outline. It precedes the eyes because the line under a tired eye crosses
  // the same row.
  if (f.blush !== false)
    for (const [bx, w] of [
      [nx0 + 2, 5],
      [fx0 - 5, 4],
    ])
      for (let i = 0; i < w; i++)
        for (let j = 0; j < 2; j++)
          if ((i > 0 && i < w - 1) || j === 0)
            if (c.partAt(bx + i, top + low + 2 + j) === PART.face)
              c.set(
                bx + i,
                top + low + 2 + j,
                'blushing',
                e === 'smile' && j === 0 && i > 0 && i < w - 1 ? 2 : 3,
                PART.face,
              );
  paintEye(c, nx0, top, f, e, 1, h.skin);
  paintEye(c, fx0, top, f, e, -1, h.skin);
  paintNose(c, h, f);
  if (!f.noMouth) paintMouth(c, ...mouthOf(h, f), h.skin, f, e);
};

/**
 * One group per row, one character per column: a digit is a tone, a dot leaves the pixel alone.
 * The third column of the fourth row falls on the nose anchor.
 */
const NOSES = { bulb: '...3.. .4543. 455433 344433 .2222.', broad: '...3. ...3. .5543 34443 .222.' };
export const paintNose = (c: Canvas, h: Head, f: Features): void => {
  const ny = Math.round(h.eyeY + (h.chinY - h.eyeY) * 0.42),
    nx = middle(h) - 1;
  const skin = (x: number, y: number, t: number) => c.set(x, y, h.skin, t, PART.face);
  if (f.nose === 'red') {
    c.ellipse(nx + 0.5, ny, 4.4, 3.4, h.skin, 3.6, { part: PART.eye, volume: 2.6, edge: -1.2 });
    skin(nx - 1, ny - 2, 6);
    skin(nx - 2, ny - 1, 5);
    for (const x of [-1, 0, 1]) c.set(nx + x + 1, ny + 1, 'blushing', 2, PART.eye);
  } else if (f.nose === 'bulb' || f.nose === 'broad') {
    // one light, one shadow below it: more would be a scribble
    for (const [dy, row] of NOSES[f.nose].split(' ').entries())
      for (const [dx, tone] of [...row].entries())
        if (tone !== '.') skin(nx + dx - 2, ny + dy - 3, Number(tone));
  } else if (f.nose === 'hook' || f.nose === 'straight') {
    for (let i = 1; i < (f.nose === 'hook' ? 7 : 4); i++) {
      skin(nx + 1, ny - i, 3);
      skin(nx, ny - i, 5);
    }
    skin(nx - 1, ny, 5);
    skin(nx, ny, 5);
    skin(nx + 1, ny, 3);
    skin(nx, ny + 1, 2);
    skin(nx + 1, ny + 1, 2);
    if (f.nose === 'hook') {
      skin(nx - 1, ny + 1, 2);
      skin(nx - 2, ny, 3);
      skin(nx + 2, ny, 2);
    }
  } else {
    skin(nx, ny, 2);
    skin(nx + 1, ny, 3);
    skin(nx - 1, ny - 1, 5);
    skin(nx, ny - 1, 5);
  }
};

/** Brows are painted after the hair, so that they can be read through the fringe. Their inner ends carry the feeling. */
export const paintBrows = (c: Canvas, h: Head, f: Features, e: Expression): void => {
  // Offsets in rows, positive meaning lower. browSad takes effect only when the expression is
  // normal or blink.
  const inner = e === 'serious' ? 1.6 : e === 'pained' ? -1.6 : e === 'smile' ? -1 : -(f.browSad ?? 0),
    outer = e === 'serious' ? -1 : e === 'pained' ? 1.4 : e === 'smile' ? -0.6 : (f.browSad ?? 0) * 0.7;
  const by = eyeTop(h, f) - (f.browY ?? 4),
    len = f.browLen ?? f.eye.top.length - 1,
    bt = f.browTone ?? 1,
    th = f.browThick ?? 1;
  for (const dir of [1, -1]) {
    let last = NaN;
    // The far brow is a column shorter. At least two columns must remain, because the position
    // along the brow divides by n - 1.
    const n = len - (dir < 0 ? 1 : 0);
    for (let i = 0; i < n; i++) {
      // Blends the two end offsets and subtracts a shallow arch. On a serious face with by 30 and
      // no browSad, the inner end is 30 + 1.6 + 0.4 = 32 and the outer about 29.1, so row 29.
      const u = i / (n - 1),
        x = (dir > 0 ? nearCorner(h, f) : farCorner(h, f)) + dir * i,
        y = Math.round(
          by + inner * (1 - u) + outer * u - Math.sin(u * 2.8) * 0.9 * (1 - (f.browSad ?? 0)) + 0.4,
        );
      // Thinner at the inner end and over the last quarter, but at least one row: a thickness of 3
      // gives 2, then 3, then 2.
      const k1 = Math.max(1, Math.round(th * (u > 0.75 ? 0.5 : u < 0.1 ? 0.7 : 1)));
      for (let k = 0; k < k1; k++) c.set(x, y + k, f.brow, bt + (k === 0 && k1 > 1 ? 1 : 0), PART.brow);
      // A jump of two rows would leave a hole, so one pixel fills the row between. The NaN start
      // makes this test false for the first column.
      if (Math.abs(y - last) > 1) c.set(x, y + (last > y ? 1 : -1), f.brow, bt, PART.brow);
      last = y;
    }
  }
};

export const paintMouth = (
  c: Canvas,
  x: number,
  y: number,
  skin: RampName,
  f: Features,
  e: Expression,
): void => {
  const put = (a: number, b: number, t: number, r: RampName = skin) => c.set(x + a, y + b, r, t, PART.eye);
  if (e === 'smile' && f.openSmile) {
    for (let i = -3; i <= 3; i++) put(i, 0, 0);
    for (let i = -2; i <= 2; i++) {
      put(i, 1, i < 2 ? 5 : 3, 'white');
      put(i, 2, Math.abs(i) < 2 ? 4 : 1, 'blood');
    }
    for (let i = -1; i <= 1; i++) put(i, 3, 2);
    put(-4, -1, 2);
    put(4, -1, 2);
    put(-3, 1, 2);
    put(3, 1, 2);
  } else if (e === 'smile') {
    // the corners go up into the cheeks
    put(-4, -1, 2);
    put(-3, 0, 1);
    for (let i = -2; i <= 2; i++) put(i, 1, 1);
    put(3, 0, 1);
    put(4, -1, 1);
    put(5, -2, 3);
    if (f.lips) for (let i = -1; i <= 1; i++) put(i, 2, 2, f.lips);
    else for (let i = -1; i <= 1; i++) put(i, 2, 3);
  } else if (e === 'pained') {
    // a dark opening, its corners drawn down
    for (let i = -1; i <= 1; i++) put(i, 0, 1);
    for (let i = -2; i <= 2; i++) put(i, 1, 1, 'blood');
    put(-3, 2, 1);
    put(3, 2, 1);
    for (let i = -1; i <= 1; i++) put(i, 2, 2);
  } else {
    // Reached by normal, serious and blink. Serious is tested before smirk, so a smirk shows only
    // in the other two.
    for (let i = -2; i <= 1; i++) put(i, 0, f.firmMouth ? 0 : 1);
    if (e === 'serious') {
      put(2, 1, 2);
      put(-3, 1, 2);
    } else if (f.smirk) {
      put(2, 0, 1);
      put(3, -1, 1);
      put(4, -1, 3);
    } else put(2, 0, 2);
    // Coloured lips touch the mouth line; without them a faint shadow sits one row lower, leaving
    // skin between.
    if (f.lips) {
      put(-1, 1, 2, f.lips);
      put(0, 1, 2, f.lips);
    } else {
      put(-1, 2, 3);
      put(0, 2, 3);
    }
  }
};
