/*
 * Paints heraldic crests as pixel pictures and files them under names that carry their size. A
 * Crest wraps one canvas and lets a drawing be written on a grid of 24 units, whatever the real
 * size: its methods scale the coordinates, hand them to the canvas and return the crest, so a
 * drawing is one chain of calls. Later calls lie on top of earlier ones, which makes their order
 * part of the picture. Nothing is painted while the module loads; a painter builds its own crest,
 * draws, outlines and renders when it is called.
 */
import { Canvas, ellipsePoints, type Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import type { Painter } from '../painters.ts';

/** Crests are drawn once for a square of 24 and again, not shrunk, for 20 and 16. */
class Crest {
  readonly c: Canvas;
  /**
   * Pixels per grid unit: 1 at size 24, 0.833 at 20 and 0.667 at 16.
   */
  private k: number;
  constructor(size: number) {
    this.c = new Canvas(size, size);
    this.k = size / 24;
  }
  private at(points: string): Point[] {
    return path(points).map(([x, y]): Point => [x * this.k, y * this.k]);
  }
  /**
   * Only the points are scaled. The tone and the options in o go through as they are, so an edge
   * of -1.4 is passed as -1.4 at size 16 too.
   */
  poly(r: RampName, tone: number, points: string, o = {}): this {
    this.c.poly(this.at(points), r, tone, o);
    return this;
  }
  /**
   * Centre and radius are in grid units: the outer disc of a medal, radius 11 about 12,12, becomes
   * radius 9.17 about 10,10 at size 20.
   */
  disc(r: RampName, tone: number, x: number, y: number, size: number, o = {}): this {
    this.c.poly(ellipsePoints(x * this.k, y * this.k, size * this.k, size * this.k), r, tone, o);
    return this;
  }
  line(r: RampName, tone: number, points: string): this {
    this.c.line(this.at(points), r, tone);
    return this;
  }
  /** A shield with a metal rim, parted in two tones. */
  shield(field: RampName, rim: RampName): this {
    // The field is inset by 2 units, which leaves the rim showing: 2 pixels at size 24, about 1.3
    // at 16. The third shape repaints the right half, from x 12 on, one tone darker.
    return this.poly(rim, 3.8, '2,2 22,2 22,12 19,18 12,23 5,18 2,12', { edge: -1.4, litEdge: 1 })
      .poly(field, 3, '4,4 20,4 20,12 17.4,17 12,20.6 6.6,17 4,12', {})
      .poly(field, 2, '12,4 20,4 20,12 17.4,17 12,20.6', {});
  }
  medal(field: RampName, rim: RampName): this {
    return this.disc(rim, 3.8, 12, 12, 11, { edge: -1.4, litEdge: 1 }).disc(field, 2.6, 12, 12, 8.6, {
      volume: 1.6,
    });
  }
}

type Draw = (b: Crest) => void;
const CRESTS: Record<string, Draw> = {
  // The crossbar at y 13 to 15 goes down after the blade and covers its lower end; drawn first, it
  // would be cut in two by the white.
  knights: (b) =>
    b
      .shield('blue', 'steel')
      .poly('white', 5, '11,5 13,5 13,15 11,15')
      .poly('brass', 4.6, '7,13 17,13 17,15 7,15')
      .poly('brass', 3.6, '11,15 13,15 13,18.4 11,18.4'),
  army: (b) =>
    b
      .shield('red', 'brass')
      .poly('brass', 5, '5.6,10 12,5 18.4,10 18.4,13 12,8 5.6,13')
      .poly('brass', 4, '5.6,15 12,10 18.4,15 17,18 12,13.4 7,18'),
  dragoons: (b) =>
    b
      .shield('crimson', 'darksteel')
      .poly('brass', 4.6, '6,17 7,10 10,6 16,5 13,8 18,9 15,11 17,13 13,13 12,17')
      .poly('brass', 3, '10,6 8,4.6 9,8')
      .disc('ink', 0, 12, 8.6, 0.9),
  mercenaries: (b) =>
    b
      .shield('black', 'darksteel')
      .poly('wood', 5, '7,19 5.4,17.4 14,6.6 16,8.4')
      .poly('steel', 5, '10.6,5 18.6,4.4 19,13 14.4,11.6 14.6,8.4'),
  assassins: (b) =>
    b
      .shield('night', 'plum')
      .poly('steel', 5, '12,4.6 13.6,8 12.8,14 11.2,14 10.4,8')
      .poly('violet', 4, '8.4,14 15.6,14 15.6,15.6 8.4,15.6')
      .poly('violet', 3, '11.2,15.6 12.8,15.6 12.8,18.6 11.2,18.6'),
  mages: (b) =>
    b
      .shield('violet', 'teal')
      .poly('ice', 5, '12,4.6 13.4,9.6 18.6,11 13.4,12.4 12,18 10.6,12.4 5.4,11 10.6,9.6')
      .disc('white', 6, 12, 11, 1.6),
  adventurers: (b) =>
    b
      .shield('green', 'wood')
      .disc('parchment', 4.4, 12, 11.4, 5.6, { edge: -1 })
      .poly('red', 3, '12,6.6 13.6,11.4 10.4,11.4')
      .poly('steel', 2, '12,16.2 13.6,11.4 10.4,11.4'),
  frontier: (b) =>
    b
      .shield('stone', 'leather')
      .poly('linen', 5, '8,17 8,9 7,9 7,6 9,6 9,7.4 11,7.4 11,6 13,6 13,7.4 15,7.4 15,6 17,6 17,9 16,9 16,17')
      .poly('ink', 1, '11,17 11,13 13,13 13,17'),
  // The black disc lies inside the brass one and leaves a ring 2 units wide.
  thieves: (b) =>
    b
      .shield('black', 'brass')
      .disc('brass', 4.6, 12, 8.6, 3.6, { edge: -1.4 })
      .disc('black', 1, 12, 8.6, 1.6)
      .poly('brass', 4, '11.2,12 12.8,12 12.8,18 11.2,18')
      .poly('brass', 3.4, '12.8,15 15,15 15,17.6 12.8,17.6'),
  church: (b) =>
    b
      .shield('white', 'brass')
      .poly('brass', 3, '11,5 13,5 13,18 11,18')
      .poly('brass', 3, '7,9 17,9 17,11 7,11')
      .disc('holy', 4, 12, 10, 2.4),
  merchants: (b) =>
    b
      .shield('teal', 'brass')
      .poly('brass', 5, '8,4.6 16,4.6 14.4,8 9.6,8')
      .poly('brass', 4, '9.6,9 14.4,9 18,14 15.4,18 8.6,18 6,14', { edge: -1 })
      .disc('brass', 6, 11, 13, 1.6),
  shadows: (b) =>
    b
      .shield('night', 'crimson')
      .poly('brass', 4.6, '15.6,5.4 11,5 7.4,7.6 6.4,11.6 8,15.6 11.6,17.6 15.6,17 12.4,15 11,11.4 12.4,7.8')
      .disc('brass', 5.4, 15.2, 11.4, 1.9, { edge: -1.4 }),
  branch_eye: (b) =>
    b
      .medal('night', 'ice')
      .poly('white', 5, '5,12 8.4,8.6 12,7.6 15.6,8.6 19,12 15.6,15.4 12,16.4 8.4,15.4')
      .disc('teal', 3, 12, 12, 3.2)
      .disc('ink', 0, 12, 12, 1.5),
  branch_forge: (b) =>
    b
      .medal('crimson', 'darksteel')
      .poly('wood', 4.4, '11,9 13,9 13,19 11,19')
      .poly('steel', 4.4, '6,6 16,6 18.6,8 16,10.4 6,10.4', { edge: -1.4, litEdge: 1 }),
  branch_trade: (b) =>
    b
      .medal('green', 'brass')
      .disc('brass', 4, 12, 12, 6, { edge: -1.4, litEdge: 1 })
      .disc('brass', 3, 12, 12, 3.6)
      .poly('brass', 5.6, '11,9 13,9 13,15 11,15'),
  branch_nego: (b) =>
    b
      .medal('blue', 'silver')
      .poly('white', 5, '5.6,7 16,7 16,14 10.4,14 7.6,17 7.6,14 5.6,14')
      .poly('brass', 5, '9,11 18.6,11 18.6,16 17,16 17,18.4 14.6,16 9,16', { edge: -1.4 }),
  branch_mgmt: (b) =>
    b
      .medal('plum', 'copper')
      .poly('red', 4, '12,5 19,11 5,11')
      .poly('linen', 5, '7,11 17,11 17,18 7,18')
      .poly('wood', 2.4, '11,13 14,13 14,18 11,18'),
};

export const CREST_PICTURES: Record<string, Painter> = {};
for (const [name, draw] of Object.entries(CRESTS)) {
  // Names that begin with branch_ get a single picture of 20, the others one of 24 and one of 16:
  // crests/branch_eye_20, but crests/knights_24 and crests/knights_16. A new entry in CRESTS needs
  // no other step, and its prefix decides its sizes.
  for (const size of name.startsWith('branch_') ? [20] : [24, 16]) {
    CREST_PICTURES[`crests/${name}_${size}`] = () => {
      const b = new Crest(size);
      draw(b);
      // The outline follows the finished shape, so it has to come after the drawing.
      b.c.outline();
      return b.c.render();
    };
  }
}
