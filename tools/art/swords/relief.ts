import { Canvas, curve, ellipsePoints, LIGHT, type Mask, type Point, relief } from '../kit/canvas.ts';
import { RAMP_ID, type RampName } from '../kit/palette.ts';

/** Samples per pixel each way. */
const S = 4;
const N = 64 * S;
/** Swords stand on this line. */
export const AXIS = 32.5;

export interface SolidOptions {
  thick: number;
  profile?: 'round' | 'flat' | 'ridge';
  tone?: number;
  shine?: number;
  curved?: boolean;
  mirror?: boolean;
  /** part of the half width that is ground to the edge */
  bevel?: number;
  /** raises a small body above a thicker one (stones in their settings) */
  lift?: number;
  /** where the body is cut through: what remains on either side is a body of its own */
  cut?: (x: number, y: number) => boolean;
}

/** A sword is a relief: for each point of its front view a half thickness and a material.
 *  It is symmetric front to back, so any turn around the long axis can be drawn from it. */
export class Relief {
  readonly z = new Float32Array(N * N);
  readonly ramp = new Uint8Array(N * N);
  readonly bias = new Float32Array(N * N);
  readonly shine = new Float32Array(N * N);
  private pen = new Canvas(N, N);

  /** Adds a body with the given front outline; x counts from the axis. Where bodies overlap the thicker one shows. */
  solid(pts: readonly Point[], r: RampName, o: SolidOptions): void {
    if (o.mirror) {
      this.solid(pts, r, { ...o, mirror: false });
      this.solid(
        pts.map(([x, y]): Point => [-x, y]),
        r,
        { ...o, mirror: false },
      );
      return;
    }
    const smooth = o.curved === false ? pts : curve(pts, true, 8);
    const m = this.pen.inside(smooth.map(([x, y]): Point => [(x + AXIS) * S, y * S]));
    if (m.x1 < 0) return;
    if (o.cut) {
      for (let y = m.y0; y <= m.y1; y++)
        for (let x = m.x0; x <= m.x1; x++)
          if (o.cut(x / S - AXIS + 0.5 / S, y / S + 0.5 / S)) m.data[y * N + x] = 0;
    }
    const ridge = o.profile === 'ridge';
    const round = o.profile === 'round' || !o.profile ? relief(m, o.thick * S) : undefined;
    const widest = ridge ? widestRow(m) : 1;
    for (let y = m.y0; y <= m.y1; y++) {
      let a = 0;
      let b = -1;
      let slim = 1;
      for (let x = m.x0; x <= m.x1; x++) {
        if (!m.has(x, y)) continue;
        const i = y * N + x;
        if (ridge && x > b) {
          a = x;
          for (b = x; m.has(b + 1, y); ) b++;
          // a blade gets thinner where it gets narrower
          slim = Math.min(1, (1.4 * (b - a + 1)) / widest);
        }
        const u = ridge
          ? Math.min(1, Math.min(x - a + 0.5, b - x + 0.5) / ((b - a + 1) / 2) / (o.bevel ?? 1))
          : 1;
        const z = round ? Math.max(0.3, round(x, y) / S) + (o.lift ?? 0) : o.thick * u * (ridge ? slim : 1);
        if (z <= this.z[i]) continue;
        this.z[i] = z;
        this.ramp[i] = RAMP_ID[r];
        this.bias[i] = o.tone ?? 0;
        this.shine[i] = o.shine ?? 1;
      }
    }
  }
  disc(x: number, y: number, rx: number, ry: number, r: RampName, o: SolidOptions): void {
    this.solid(ellipsePoints(x, y, rx, ry, 24), r, { ...o, curved: false });
  }
  /** Changes what is already there (grooves, runes, notches). */
  carve(test: (x: number, y: number) => boolean, change: (i: number) => void): void {
    for (let y = 0; y < N; y++) {
      for (let x = 0; x < N; x++) {
        const i = y * N + x;
        if (this.z[i] > 0 && test(x / S - AXIS + 0.5 / S, y / S + 0.5 / S)) change(i);
      }
    }
  }

  /** The picture of the sword turned by an angle around its long axis. */
  draw(angle: number): Canvas {
    const depth = new Float32Array(N * N).fill(-1e9);
    const ramp = new Uint8Array(N * N);
    const tone = new Float32Array(N * N);
    const co = Math.cos(angle);
    const si = Math.sin(angle);
    const axis = AXIS * S;
    const half = [LIGHT[0], LIGHT[1], LIGHT[2] + 1];
    const hl = Math.hypot(...half);
    const put = (x: number, y: number, z: number, nx: number, ny: number, nz: number, i: number): void => {
      const px = Math.floor(axis + x * co + z * si);
      const d = z * co - x * si;
      const o = y * N + px;
      if (px < 0 || px >= N || d <= depth[o]) return;
      const rx = nx * co + nz * si;
      const rz = nz * co - nx * si;
      const lit = rx * LIGHT[0] + ny * LIGHT[1] + rz * LIGHT[2];
      const spec = Math.max(0, (rx * half[0] + ny * half[1] + rz * half[2]) / hl) ** 14;
      depth[o] = d;
      ramp[o] = this.ramp[i];
      tone[o] = 1.7 + this.bias[i] + 2.5 * lit + 1.4 * spec * this.shine[i];
    };
    const at = (x: number, y: number) => (x < 0 || y < 0 || x >= N || y >= N ? 0 : this.z[y * N + x] * S);
    for (let y = 0; y < N; y++) {
      for (let x = 0; x < N; x++) {
        const i = y * N + x;
        const z = this.z[i] * S;
        if (!z) continue;
        const l = at(x - 1, y);
        const r = at(x + 1, y);
        const nx = -(Math.max(r, z - 3) - Math.max(l, z - 3)) / 2;
        const ny = -(Math.max(at(x, y + 1), z - 3) - Math.max(at(x, y - 1), z - 3)) / 2;
        const len = Math.hypot(nx, ny, 1);
        const px = x - axis + 0.5;
        for (const s of [-0.25, 0.25]) {
          put(px + s, y, z, nx / len, ny / len, 1 / len, i);
          put(px + s, y, -z, nx / len, ny / len, -1 / len, i);
        }
        // the sides of the body
        for (const [side, n] of [
          [l, -1],
          [r, 1],
        ]) {
          for (let k = side; k < z; k += 0.7) {
            put(px + n * 0.5, y, k, n, 0, 0, i);
            put(px + n * 0.5, y, -k, n, 0, 0, i);
          }
        }
      }
    }
    return shrink(ramp, tone);
  }
}

function widestRow(m: Mask): number {
  let widest = 1;
  for (let y = m.y0; y <= m.y1; y++) {
    let count = 0;
    for (let x = m.x0; x <= m.x1; x++) if (m.has(x, y)) count++;
    widest = Math.max(widest, count);
  }
  return widest;
}

/** Each pixel takes its most frequent material. */
function shrink(ramp: Uint8Array, tone: Float32Array): Canvas {
  const out = new Canvas();
  const count = new Uint8Array(64);
  const sum = new Float32Array(64);
  for (let y = 0; y < 64; y++) {
    for (let x = 0; x < 64; x++) {
      count.fill(0);
      sum.fill(0);
      let filled = 0;
      let best = 0;
      for (let b = 0; b < S; b++) {
        for (let a = 0; a < S; a++) {
          const i = (y * S + b) * N + x * S + a;
          const r = ramp[i];
          if (!r) continue;
          filled++;
          count[r]++;
          sum[r] += tone[i];
          if (!best || count[r] > count[best]) best = r;
        }
      }
      if (filled < S * S * 0.45) continue;
      const o = y * 64 + x;
      out.ramp[o] = best;
      out.tone[o] = Math.max(1, Math.min(6, sum[best] / count[best]));
      out.part[o] = 1;
    }
  }
  return out;
}
