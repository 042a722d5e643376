import { Picture } from './image.ts';
import { colourAt, RAMP_ID, type RampName } from './palette.ts';

export type Point = readonly [number, number];
export type Shade = number | ((x: number, y: number) => number);
export interface FormOptions {
  part?: number;
  /** how round the form looks: tone steps between its lit and its dark side */
  volume?: number;
  /** depth in pixels over which the form curves (default: as deep as it is) */
  round?: number;
  /** tone change of the border pixels on the dark (right, lower) and on the lit side */
  edge?: number;
  litEdge?: number;
  /** no tone of the form gets darker than this */
  floor?: number;
  /** paint only where this holds */
  clip?: (x: number, y: number) => boolean;
}
export interface StrandOptions {
  part?: number;
  shine?: (x: number, y: number, t: number) => number;
  round?: number;
  edge?: number;
  clip?: (x: number, y: number) => boolean;
}

/** Light falls from the upper left, towards the viewer. */
export const LIGHT = [-0.52, -0.62, 0.59] as const;

/** Smooth curve through the points (Catmull-Rom). */
export function curve(pts: readonly Point[], closed = false, steps = 10): Point[] {
  const n = pts.length;
  const out: Point[] = [];
  const at = (i: number): Point => (closed ? pts[(i + n) % n] : pts[Math.max(0, Math.min(n - 1, i))]);
  for (let i = 0; i < (closed ? n : n - 1); i++) {
    const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    for (let s = 0; s < steps; s++) {
      const t = s / steps;
      const along = (k: 0 | 1) =>
        0.5 *
        (2 * b[k] +
          (c[k] - a[k]) * t +
          (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k]) * t * t +
          (3 * b[k] - a[k] - 3 * c[k] + d[k]) * t * t * t);
      out.push([along(0), along(1)]);
    }
  }
  if (!closed) out.push(pts[n - 1]);
  return out;
}

export const ellipsePoints = (cx: number, cy: number, rx: number, ry: number, steps = 40): Point[] =>
  Array.from({ length: steps }, (_, i) => {
    const a = (i * 2 * Math.PI) / steps;
    return [cx + rx * Math.cos(a), cy + ry * Math.sin(a)];
  });

/** A set of pixels with its bounds, so that small shapes on a large canvas stay cheap. */
export class Mask {
  readonly data: Uint8Array;
  x0 = 1e9;
  y0 = 1e9;
  x1 = -1;
  y1 = -1;
  readonly w: number;
  readonly h: number;
  constructor(w: number, h: number) {
    this.w = w;
    this.h = h;
    this.data = new Uint8Array(w * h);
  }
  add(x: number, y: number): void {
    this.data[y * this.w + x] = 1;
    if (x < this.x0) this.x0 = x;
    if (x > this.x1) this.x1 = x;
    if (y < this.y0) this.y0 = y;
    if (y > this.y1) this.y1 = y;
  }
  has(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.w && y < this.h && this.data[y * this.w + x] === 1;
  }
}

/** The painting surface: each pixel keeps a material ramp, a tone and the part it belongs to,
 *  so that light, shadow and outlines stay operations on tones until the very end. */
export class Canvas {
  readonly ramp: Uint8Array;
  readonly tone: Float32Array;
  readonly part: Uint8Array;
  /** All drawing is moved by this much: pieces drawn for one place fit others. */
  ox = 0;
  oy = 0;
  readonly w: number;
  readonly h: number;
  constructor(w = 64, h = 64) {
    this.w = w;
    this.h = h;
    this.ramp = new Uint8Array(w * h);
    this.tone = new Float32Array(w * h);
    this.part = new Uint8Array(w * h);
  }

  copy(): Canvas {
    const c = new Canvas(this.w, this.h);
    c.ramp.set(this.ramp);
    c.tone.set(this.tone);
    c.part.set(this.part);
    return c;
  }
  /** Runs a piece of drawing moved by (dx, dy). */
  moved(dx: number, dy: number, draw: () => void): void {
    this.ox += dx;
    this.oy += dy;
    draw();
    this.ox -= dx;
    this.oy -= dy;
  }
  protected index(x: number, y: number): number {
    const px = x + this.ox;
    const py = y + this.oy;
    return px >= 0 && py >= 0 && px < this.w && py < this.h ? py * this.w + px : -1;
  }
  has(x: number, y: number): boolean {
    const i = this.index(x, y);
    return i >= 0 && this.ramp[i] > 0;
  }
  partAt(x: number, y: number): number {
    const i = this.index(x, y);
    return i >= 0 ? this.part[i] : 0;
  }
  set(x: number, y: number, r: RampName, t: number, part = 0): void {
    const i = this.index(Math.floor(x), Math.floor(y));
    if (i < 0) return;
    this.ramp[i] = RAMP_ID[r];
    this.tone[i] = t;
    if (part) this.part[i] = part;
  }
  shift(x: number, y: number, by: number): void {
    const i = this.index(Math.floor(x), Math.floor(y));
    if (i >= 0 && this.ramp[i]) this.tone[i] += by;
  }
  /** The pixel takes its light where (ax, ay) lies: a whole stone is lit as one. Only scenes have lamps. */
  litAt(_x: number, _y: number, _ax: number, _ay: number): void {}
  erase(x: number, y: number): void {
    const i = this.index(x, y);
    if (i < 0) return;
    this.ramp[i] = 0;
    this.part[i] = 0;
  }

  /** Pixels whose middle lies inside the outline. */
  inside(outline: readonly Point[]): Mask {
    const m = new Mask(this.w, this.h);
    const n = outline.length;
    let top = 1e9;
    let bottom = -1e9;
    for (const [, y] of outline) {
      top = Math.min(top, y);
      bottom = Math.max(bottom, y);
    }
    const from = Math.max(0, Math.floor(top + this.oy));
    const to = Math.min(this.h - 1, Math.ceil(bottom + this.oy));
    for (let y = from; y <= to; y++) {
      const xs: number[] = [];
      const py = y + 0.5 - this.oy;
      for (let i = 0; i < n; i++) {
        const [x0, y0] = outline[i];
        const [x1, y1] = outline[(i + 1) % n];
        if (y0 <= py !== y1 <= py) xs.push(this.ox + x0 + ((py - y0) / (y1 - y0)) * (x1 - x0));
      }
      xs.sort((a, b) => a - b);
      for (let k = 0; k + 1 < xs.length; k += 2) {
        for (let x = Math.max(0, Math.ceil(xs[k] - 0.5)); x < Math.min(this.w, xs[k + 1] - 0.5); x++)
          m.add(x, y);
      }
    }
    return m;
  }

  /** Paints a mask as a rounded, lit form. */
  form(m: Mask, r: RampName, base: Shade, o: FormOptions = {}): void {
    if (m.x1 < 0) return;
    const { ox, oy, h } = this;
    const height = o.volume ? relief(m, o.round) : undefined;
    for (let y = m.y0; y <= m.y1; y++) {
      for (let x = m.x0; x <= m.x1; x++) {
        if (!m.has(x, y) || (o.clip && !o.clip(x - ox, y - oy))) continue;
        const flat = typeof base === 'number' ? base : base(x - ox, y - oy);
        let t = flat;
        if (height && o.volume) {
          const at = (a: number, b: number) => (m.has(a, b) ? height(a, b) : b >= h ? height(x, y) : 0);
          const nx = (at(x - 1, y) - at(x + 1, y)) / 2;
          const ny = (at(x, y - 1) - at(x, y + 1)) / 2;
          const l = Math.hypot(nx, ny, 1);
          t += o.volume * ((nx * LIGHT[0] + ny * LIGHT[1] + LIGHT[2]) / l - LIGHT[2]);
        }
        if (o.edge && (!m.has(x + 1, y) || (!m.has(x, y + 1) && y + 1 < h))) t = Math.min(t, flat + o.edge);
        else if (o.litEdge && (!m.has(x - 1, y) || !m.has(x, y - 1))) t += o.litEdge;
        this.set(x - ox, y - oy, r, Math.max(t, o.floor ?? -9), o.part);
      }
    }
  }
  /** A soft closed shape through the points. */
  blob(pts: readonly Point[], r: RampName, base: Shade, o?: FormOptions): void {
    this.form(this.inside(curve(pts, true)), r, base, o);
  }
  poly(pts: readonly Point[], r: RampName, base: Shade, o?: FormOptions): void {
    this.form(this.inside(pts), r, base, o);
  }
  ellipse(cx: number, cy: number, rx: number, ry: number, r: RampName, base: Shade, o?: FormOptions): void {
    this.poly(ellipsePoints(cx, cy, rx, ry), r, base, o);
  }
  rect(x0: number, y0: number, w: number, h: number, r: RampName, base: Shade, o: FormOptions = {}): void {
    const corners: Point[] = [
      [x0, y0],
      [x0 + w, y0],
      [x0 + w, y0 + h],
      [x0, y0 + h],
    ];
    this.poly(corners, r, base, o);
  }
  /** One-pixel line; `t` may change along it. With `shift` it changes tones in place of painting. */
  line(
    pts: readonly Point[],
    r: RampName,
    t: number | ((k: number) => number),
    o: { part?: number; clip?: (x: number, y: number) => boolean; shift?: boolean } = {},
  ): void {
    let last = '';
    const total = pts.length - 1;
    for (let i = 0; i < total; i++) {
      const [x0, y0] = pts[i];
      const [x1, y1] = pts[i + 1];
      const n = Math.max(1, Math.ceil(Math.max(Math.abs(x1 - x0), Math.abs(y1 - y0)) * 2));
      for (let s = 0; s <= n; s++) {
        const x = Math.floor(x0 + ((x1 - x0) * s) / n);
        const y = Math.floor(y0 + ((y1 - y0) * s) / n);
        const here = `${x},${y}`;
        if (here === last || (o.clip && !o.clip(x, y))) continue;
        last = here;
        const v = typeof t === 'number' ? t : t((i + s / n) / total);
        if (o.shift) this.shift(x, y, v);
        else this.set(x, y, r, v, o.part);
      }
    }
  }
  /** A tapering strand (hair, ribbon, limb): shaded across its width, with a band of shine. */
  strand(
    pts: readonly Point[],
    width: (t: number) => number,
    r: RampName,
    base: number,
    o: StrandOptions = {},
  ): void {
    const c = curve(pts, false, 14);
    const n = c.length;
    const { ox, oy } = this;
    const round = o.round ?? 1;
    const edge = o.edge ?? -1.2;
    let widest = 0;
    for (let t = 0; t <= 10; t++) widest = Math.max(widest, width(t / 10) / 2 + 1);
    const xs = c.map((p) => p[0]);
    const ys = c.map((p) => p[1]);
    const left = Math.max(-ox, Math.floor(Math.min(...xs) - widest));
    const right = Math.min(this.w - ox, Math.ceil(Math.max(...xs) + widest));
    const top = Math.max(-oy, Math.floor(Math.min(...ys) - widest));
    const bottom = Math.min(this.h - oy, Math.ceil(Math.max(...ys) + widest));
    for (let y = top; y < bottom; y++) {
      for (let x = left; x < right; x++) {
        let best = 1e9;
        let k = 0;
        for (let i = 0; i < n; i++) {
          const d = (c[i][0] - x - 0.5) ** 2 + (c[i][1] - y - 0.5) ** 2;
          if (d < best) {
            best = d;
            k = i;
          }
        }
        const t = k / (n - 1);
        const half = width(t) / 2;
        const d = Math.sqrt(best);
        if (d > half || (o.clip && !o.clip(x, y))) continue;
        const dx = (x + 0.5 - c[k][0]) / (half + 0.01);
        const dy = (y + 0.5 - c[k][1]) / (half + 0.01);
        const lit = -(dx * 0.75 + dy * 0.5);
        let v = base + lit * round + (lit > -0.3 ? (o.shine?.(x, y, t) ?? 0) : 0);
        if (t > 0.1 && half - d < 0.85 && lit < -0.25) v += edge;
        this.set(x, y, r, v, o.part);
      }
    }
  }

  /** Parts in `from` throw a shadow onto parts in `onto`. */
  castShadow(from: readonly number[], onto: readonly number[], dx: number, dy: number, by = -1): void {
    const src = this.part.slice();
    const reach = Math.max(Math.abs(dx), Math.abs(dy));
    for (let y = 0; y < this.h; y++) {
      for (let x = 0; x < this.w; x++) {
        const i = y * this.w + x;
        if (!onto.includes(src[i])) continue;
        for (let k = 1; k <= reach; k++) {
          const fx = x - Math.round((dx * k) / reach);
          const fy = y - Math.round((dy * k) / reach);
          if (fx < 0 || fy < 0 || fx >= this.w || fy >= this.h || !from.includes(src[fy * this.w + fx]))
            continue;
          this.tone[i] = Math.min(this.tone[i], Math.max(2, this.tone[i] + by));
          break;
        }
      }
    }
  }
  /** Outline around everything, in the darkest tone of the neighbouring material; lighter towards the light. */
  outline(o: { lit?: number; dark?: number } = {}): void {
    const add: [number, number, number][] = [];
    for (let y = 0; y < this.h; y++) {
      for (let x = 0; x < this.w; x++) {
        if (this.ramp[y * this.w + x]) continue;
        for (const [dx, dy] of NEIGHBOURS) {
          const nx = x + dx;
          const ny = y + dy;
          if (nx < 0 || ny < 0 || nx >= this.w || ny >= this.h) continue;
          const near = this.ramp[ny * this.w + nx];
          if (!near) continue;
          add.push([y * this.w + x, near, dx > 0 || dy > 0 ? (o.lit ?? 0) : (o.dark ?? 0)]);
          break;
        }
      }
    }
    for (const [i, r, t] of add) {
      this.ramp[i] = r;
      this.tone[i] = t;
      this.part[i] = OUTLINE;
    }
  }
  /** Pastes another canvas; it takes part in the lighting of this one. A whole figure is lit as one. */
  stamp(
    s: Canvas,
    x0: number,
    y0: number,
    o: { darker?: number; mirror?: boolean; part?: number; litAt?: Point } = {},
  ): void {
    const [lx, ly] = o.litAt ?? [x0 + s.w / 2, y0 + s.h / 2];
    for (let y = 0; y < s.h; y++) {
      for (let x = 0; x < s.w; x++) {
        const i = y * s.w + (o.mirror ? s.w - 1 - x : x);
        const to = this.index(x0 + x, y0 + y);
        if (!s.ramp[i] || to < 0) continue;
        this.ramp[to] = s.ramp[i];
        this.tone[to] = s.tone[i] - (o.darker ?? 0);
        this.part[to] = o.part ?? (s.part[i] || 1);
        this.litAt(x0 + x, y0 + y, lx, ly);
      }
    }
  }
  /** Tones to colours, in clean steps. */
  render(into = new Picture(this.w, this.h)): Picture {
    for (let y = 0; y < this.h; y++) {
      for (let x = 0; x < this.w; x++) {
        const i = y * this.w + x;
        if (!this.ramp[i]) continue;
        into.set(x, y, colourAt(this.ramp[i], Math.round(this.tone[i])));
      }
    }
    return into;
  }
}

const NEIGHBOURS = [
  [0, -1],
  [-1, 0],
  [1, 0],
  [0, 1],
] as const;
/** Part number of outline pixels. */
export const OUTLINE = 255;

/** Height of a mask as if blown up to a rounded body. What the lower picture border cuts off goes on below it. */
export function relief(m: Mask, round = 99): (x: number, y: number) => number {
  const w = m.x1 - m.x0 + 1;
  const h = m.y1 - m.y0 + 1;
  const cut = m.y1 === m.h - 1;
  const on = (x: number, y: number) => m.data[(y + m.y0) * m.w + x + m.x0] === 1;
  const d = new Float32Array(w * h);
  const at = (x: number, y: number) =>
    x < 0 || x >= w || y < 0 ? 0 : y >= h ? (cut ? 99 : 0) : d[y * w + x];
  for (let y = 0; y < h; y++) {
    for (let x = 0; x < w; x++) {
      if (!on(x, y)) continue;
      d[y * w + x] = Math.min(
        at(x - 1, y) + 1,
        at(x, y - 1) + 1,
        at(x - 1, y - 1) + 1.41,
        at(x + 1, y - 1) + 1.41,
      );
    }
  }
  let deepest = 0;
  for (let y = h - 1; y >= 0; y--) {
    for (let x = w - 1; x >= 0; x--) {
      if (!on(x, y)) continue;
      const i = y * w + x;
      d[i] = Math.min(
        d[i],
        at(x + 1, y) + 1,
        at(x, y + 1) + 1,
        at(x + 1, y + 1) + 1.41,
        at(x - 1, y + 1) + 1.41,
      );
      deepest = Math.max(deepest, d[i]);
    }
  }
  const r = Math.min(deepest, round);
  let soft = d.map((v) => {
    const k = 1 - Math.min(v, r) / r;
    return Math.sqrt(1 - k * k) * r;
  });
  // smoothing keeps the bands of tone clean
  for (let pass = 0; pass < 3; pass++) {
    const src = soft;
    soft = src.slice();
    for (let y = 0; y < h; y++) {
      for (let x = 0; x < w; x++) {
        if (!on(x, y)) continue;
        let sum = 0;
        let n = 0;
        for (let b = -1; b <= 1; b++) {
          const ny = cut ? Math.min(h - 1, y + b) : y + b;
          for (let a = -1; a <= 1; a++) {
            const nx = x + a;
            n++;
            if (nx >= 0 && nx < w && ny >= 0 && ny < h) sum += src[ny * w + nx];
          }
        }
        soft[y * w + x] = sum / n;
      }
    }
  }
  return (x, y) => soft[(y - m.y0) * w + x - m.x0];
}
