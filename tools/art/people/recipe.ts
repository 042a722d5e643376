/*
 * Turns a flat description of a figure into a Person whose painting hooks are closures over that
 * description, and supplies base heads and small strokes to lay on top. No piece draws while
 * person runs; each draws once a canvas reaches its hook, with the one shared head and its own
 * ramp. Wrinkles, scars and freckles ask the canvas which part a spot belongs to, so they leave no
 * trace unless the face is already painted.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import { type Head, PART } from './face.ts';
import type { Person } from './person.ts';
import type { Piece } from './piece.ts';

export interface Recipe {
  head: Head;
  features: Person['features'];
  ears?: Person['ears'];
  back?: [Piece, RampName][];
  clothes: [Piece, RampName];
  worn: [Piece, RampName][];
  marks?: Person['skinMarks'];
  onClothes?: (c: Canvas) => void;
  over?: Person['over'];
}
/** Puts together a person from pieces. */
export const person = (r: Recipe): Person => ({
  head: r.head,
  features: r.features,
  ears: r.ears,
  skinMarks: r.marks,
  over: r.over,
  behind: (c) => {
    for (const [piece, ramp] of r.back ?? []) piece(c, r.head, ramp);
  },
  clothes: (c) => {
    r.clothes[0](c, r.head, r.clothes[1]);
    // Runs after the garment, so what it paints lands on top of the cloth.
    r.onClothes?.(c);
  },
  hair: (c) => {
    // List order is paint order, so a hat has to come after the hair it covers.
    for (const [piece, ramp] of r.worn) piece(c, r.head, ramp);
  },
});

/**
 * The tables share these heads, so a variation spreads one into a new object instead of changing
 * it.
 */
export const WOMAN: Head = {
  skin: 'skinFair',
  far: 18.5,
  near: 42,
  top: 12,
  eyeY: 30,
  chinX: 28,
  chinY: 46,
  jaw: 0.05,
};
export const MAN: Head = {
  skin: 'skinFair',
  far: 18,
  near: 42.6,
  top: 12,
  eyeY: 30,
  chinX: 27.4,
  chinY: 48,
  jaw: 0.5,
};
export const CHILD: Head = {
  skin: 'skinFair',
  far: 17.8,
  near: 42.8,
  top: 16,
  eyeY: 34,
  chinX: 28.2,
  chinY: 48.4,
  jaw: 0.15,
  cheek: 0.9,
};
export const GIANT: Head = {
  skin: 'skinFair',
  far: 16.4,
  near: 44,
  top: 11,
  eyeY: 28,
  chinX: 27,
  chinY: 49,
  jaw: 1,
  cheek: 0.4,
};
export const ELDER: Head = {
  skin: 'skinFair',
  far: 18.6,
  near: 41.6,
  top: 13,
  eyeY: 30,
  chinX: 27.4,
  chinY: 49,
  jaw: 0.3,
  cheek: -0.8,
};

/** Changes tones along lines, on the face alone: wrinkles, scars. */
export const lines = (c: Canvas, h: Head, list: readonly (readonly Point[])[], by = -1): void => {
  for (const p of list) c.line(p, h.skin, by, { shift: true, clip: (x, y) => c.partAt(x, y) === PART.face });
};
/** A scar: a pale line with a dark lower edge. */
export const scar = (c: Canvas, h: Head, from: Point, to: Point): void => {
  const clip = (x: number, y: number) => c.partAt(x, y) === PART.face;
  c.line([from, to], h.skin, 2, { clip });
  // The second stroke lies one unit to the left, and where both touch a spot its tone 5 replaces
  // tone 2.
  c.line(
    [
      [from[0] - 1, from[1]],
      [to[0] - 1, to[1]],
    ],
    h.skin,
    5,
    { clip },
  );
};
export const freckles = (c: Canvas, h: Head, y: number): void => {
  // Of the head only the skin ramp is read; y 37 puts the spots on rows 37 and 38.
  for (const [x, dy] of path('20,0 22,1 24,0 33,0 35,1 37,0 39,1'))
    if (c.partAt(x, y + dy) === PART.face) c.set(x, y + dy, h.skin, 2.6, PART.face);
};
/** A scorched spot: a dark hole with a pale, curled rim. */
export const burn = (c: Canvas, x: number, y: number): void => {
  for (const [a, b, t] of grid('0,0,5 1,0,5 2,0,3 -1,1,5 0,1,0 1,1,0 2,1,1 3,1,3 0,2,1 1,2,0 2,2,3'))
    c.set(x + a, y + b, 'leather', t);
};
/** Round lenses in a wire frame; one lens alone is a monocle on its chain. */
export const lens = (c: Canvas, cx: number, cy: number, r: number, ramp: RampName = 'brass'): void => {
  // At r 4 the ring is about 25.1 long, so forty steps of 0.63 leave no gaps; past a radius of
  // about 6.4 they would.
  for (let i = 0; i < 40; i++) {
    const a = (i / 40) * Math.PI * 2;
    c.set(cx + Math.cos(a) * r, cy + Math.sin(a) * r, ramp, Math.sin(a) < -0.2 ? 5 : 3, PART.eye);
  }
  c.set(cx - r * 0.4, cy - r * 0.5, 'white', 6);
};
