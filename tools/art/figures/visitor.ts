/*
 * Draws a visitor from behind as a strip of eight frames, built from the choices in a Visitor.
 * drawVisitor turns the height into a Frame of shared places, and legs, body and head read their
 * positions from it, so they fit together at any size. They are called from back to front, with a
 * carried thing slipped in behind the body or onto the back. What tells people apart is the coat,
 * which picks the stance of the arms and the shapes in body, and the side the weight is on.
 */
import { Canvas, type Point } from '../kit/canvas.ts';
import { type Picture, strip } from '../kit/image.ts';
import type { RampName } from '../kit/palette.ts';
import { type Burden, CARRIED } from './carried.ts';
import { head } from './visitor-head.ts';
import { type Coat, type Frame, PART, type Visitor, X } from './visitor-parts.ts';

/** From behind, as they stand at the counter. */
function drawVisitor(v: Visitor, frame: number): Canvas {
  const c = new Canvas(48, 88);
  const a = (frame / 8) * Math.PI * 2;
  // One pixel down in frames 3 to 6. Only the upper body follows it, because foot is a fixed 87
  // and the soles must not leave the floor.
  const breath = frame > 2 && frame < 7 ? 1 : 0;
  const top = 87 - v.tall + breath;
  // A visitor 80 tall has the crown at 7, the shoulders at 27.4 and the waist at about 49.5, which
  // is 37 hundredths of the way down from the shoulders. The head takes the same 20.4 at every
  // height, so small people have proportionally larger heads.
  const f: Frame = {
    top,
    chin: top + 18,
    shoulder: top + 20.4,
    waist: top + 20.4 + (v.tall - 20.4) * 0.37,
    foot: 87,
    sway: Math.sin(a) * 1.3,
  };
  legs(c, v, f);
  const under: Burden | undefined = v.carried ? CARRIED[v.carried] : undefined;
  // Both hooks are optional. What is behind goes over the legs and under the body; what is on the
  // back goes over the coat but under hair and hat.
  under?.behind?.(c, f, v);
  body(c, v, f);
  under?.onBack?.(c, f, v);
  head(c, v, f);
  // Shadows need all parts in place, and the outline comes after them. Hair and hat shade the coat
  // but not the bare skin or the sleeves.
  c.castShadow([PART.hair, PART.hat], [PART.body, PART.over], 1, 3);
  c.castShadow([PART.body, PART.over], [PART.leg], 0, 3);
  c.outline();
  return c;
}
export const visitorSheet = (v: Visitor): Picture =>
  strip(Array.from({ length: 8 }, (_, frame) => drawVisitor(v, frame).render()));

/** How people wait, by what they wear: a hand on the hip, hands before the body, or hanging. */
type Hand = 'hang' | 'hip' | 'front';
/**
 * The first hand belongs to the left side of the picture and the second to the right; for a turned
 * visitor they change places. A plate wearer who is not turned has the left on the hip and lets
 * the right hang.
 */
const STANCES: Record<Coat, readonly [Hand, Hand]> = {
  plate: ['hip', 'hang'],
  cape: ['hang', 'front'],
  robe: ['front', 'front'],
  gown: ['front', 'front'],
  coat: ['hip', 'hip'],
  jerkin: ['front', 'hip'],
  fur: ['hang', 'hip'],
};
/** Every other person stands the other way round. */
const turned = (v: Visitor): boolean => Math.round(v.tall + v.broad) % 2 === 0;

/** The weight is on one leg, the other stands out. */
function legs(c: Canvas, v: Visitor, f: Frame): void {
  const ramp = v.legs ?? 'darkwood';
  const free = turned(v) ? -1 : 1;
  // Grows with the shoulders up to 5, which is reached at a breadth of about 12; broader people
  // stand no wider at the hip.
  const apart = Math.min(5, v.broad * 0.42);
  // The free leg comes first, so the one that bears the weight lies in front where they meet. The
  // free foot goes 2.6 outwards, the other 0.6 inwards, under the body.
  for (const side of [free, -free]) {
    const out = side === free ? 2.6 : -0.6;
    const hip = X + side * apart;
    const foot = hip + side * out;
    const knee = (f.waist + f.foot) / 2;
    c.strand(
      [
        [hip, f.waist + 4],
        [hip + side * (out * 0.6 + 0.4), knee],
        [foot, f.foot - 8],
      ],
      (t) => 8.4 - t * 2.4,
      ramp,
      side === free ? 3 : 3.5,
      { part: PART.leg },
    );
    // The boot is laid over the lower leg, from 15 above the floor line.
    c.strand(
      [
        [hip + side * out * 0.7, f.foot - 15],
        [foot, f.foot - 3],
      ],
      (t) => 7.4 - t,
      'leather',
      side === free ? 2.8 : 3.3,
      { part: PART.leg, round: 1.2 },
    );
    c.ellipse(
      foot + (side === free ? side : 0),
      f.foot - 2,
      4 + (side === free ? 0.5 : 0),
      2.8,
      'leather',
      2.6,
      {
        part: PART.leg,
        volume: 1.6,
        edge: -1,
      },
    );
  }
}

function body(c: Canvas, v: Visitor, f: Frame): void {
  const { broad: b } = v;
  const { shoulder: s, waist: w, foot, sway } = f;
  const O = { part: PART.body, volume: 2.6, round: 7, edge: -1 };
  const stance = STANCES[v.coat];
  // Draws both arms with the hands the coat asks for. Whether they lie over or under the clothes
  // depends on when the caller runs it, before or after trunk or cloak.
  const arms = (ramp: RampName, tone = 3.4) => {
    for (const side of [-1, 1]) {
      // Without turning, the left side gives 0 and the right 1; turning swaps them, as legs does
      // with the free leg, so the whole person is mirrored.
      const hand = stance[side < 0 === turned(v) ? 1 : 0];
      const x = X + side * (b - 1);
      const elbow = (s + w) / 2 + 2;
      const limb = (pts: Point[], thin = 1.8) =>
        c.strand(pts, (t) => 7.6 - t * thin, ramp, side < 0 ? tone + 0.2 : tone - 0.3, {
          part: PART.arm,
          round: 1.2,
        });
      if (hand === 'front') {
        // the forearm lies before the body
        limb(
          [
            [x, s + 3],
            [x + side * 2.4, elbow - 2],
            [x + side * 1.2, w - 1],
          ],
          0.6,
        );
        // Seen from behind, a hand held in front is hidden, so no palm is drawn.
        continue;
      }
      // A hanging palm sits 3 below the end of the sleeve, at w + 7 against w + 4, so it shows. On
      // the hip the arm ends in the palm itself.
      const palm: Point = hand === 'hip' ? [x - side * 0.6, w + 1] : [x + side * 1.4, w + 7];
      if (hand === 'hip') limb([[x, s + 3], [x + side * 5.4, elbow], palm], 2.6);
      else
        limb(
          [
            [x, s + 3],
            [x + side * 2.2, elbow],
            [x + side * 1.4, w + 4],
          ],
          2.2,
        );
      c.ellipse(palm[0], palm[1], 2.2, 2.5, v.skin ?? 'skinFair', 3.8, { part: PART.skin, edge: -1 });
    }
  };
  const trunk = (ramp: RampName, tone = 3.2) =>
    c.blob(
      [
        [X - 4, s - 1.6],
        [X - b, s + 1],
        [X - b, s + 7],
        [X - b * 0.78, w],
        [X - b * 0.8, w + 8],
        [X + b * 0.8, w + 8],
        [X + b * 0.78, w],
        [X + b, s + 7],
        [X + b, s + 1],
        [X + 4, s - 1.6],
      ],
      ramp,
      tone,
      O,
    );
  // The x values count from the middle, but the y values are places on the canvas. The colour is
  // that of the cloth whatever ramp cloak is given, which fits as long as cloak is called with
  // v.cloth.
  const fold = (x0: number, y0: number, x1: number, y1: number, by = -1) =>
    c.line(
      [
        [X + x0, y0],
        [X + x1, y1],
      ],
      v.cloth,
      by,
      { shift: true },
    );
  // Only the hem sways; shoulders and waist stay in place. The flare is added on both sides, from
  // 0.8 for a coat to 5.4 for a gown.
  const cloak = (ramp: RampName, hem: number, flare: number, tone = 3.2) => {
    const left = X - b - flare + sway;
    const right = X + b + flare + sway;
    c.poly(
      [
        [X - 4, s - 2],
        [X - b - 0.6, s + 1.6],
        [X - b - 1.6, w],
        [left, hem],
        [left + 6, hem + 1.4],
        [X + sway, hem - 0.4],
        [right - 6, hem + 1.4],
        [right, hem],
        [X + b + 1.6, w],
        [X + b + 0.6, s + 1.6],
        [X + 4, s - 2],
      ],
      ramp,
      tone,
      { part: PART.over, volume: 2.6, round: 9, edge: -1, litEdge: 0.5 },
    );
    // Five dark folds and two light ones. Their lower ends take the same flare and sway as the
    // hem, so they keep their place in the cloth.
    for (const k of [-0.66, -0.3, 0.06, 0.42, 0.74])
      fold(k * b * 0.7, s + 8, k * (b + flare) + sway, hem - 1);
    for (const k of [-0.5, 0.24]) fold(k * b * 0.7, s + 12, k * (b + flare) + sway, hem - 1, 0.8);
  };
  if (v.coat === 'plate') {
    arms(v.cloth, 3);
    trunk(v.cloth, 3);
    c.line(
      [
        [X, s + 1],
        [X, w],
      ],
      v.cloth,
      1.4,
    );
    c.line(
      [
        [X - b * 0.7, w - 4],
        [X, w - 2],
        [X + b * 0.7, w - 4],
      ],
      v.cloth,
      1.4,
    );
    c.rect(X - b * 0.8, w, b * 1.6, 3, 'leather', 3.4, { part: PART.over, edge: -1 });
    // Three plates side by side, each 0.52 of b wide: from -0.8 to -0.28, on to 0.24, and from
    // 0.26 to 0.78.
    for (const k of [-0.8, -0.28, 0.26])
      c.rect(X + b * k, w + 3, b * 0.52, 9, v.cloth, 3, { part: PART.over, volume: 2, edge: -1.2 });
    for (const side of [-1, 1]) {
      // The larger piece in the trim colour goes first. The one over it is smaller and sits 1.2
      // higher, which leaves a rim of trim along the bottom.
      c.ellipse(X + side * (b + 0.6), s + 4, 5.2, 5, v.trim, 3, { part: PART.over, volume: 3, edge: -1 });
      c.ellipse(X + side * (b + 0.4), s + 2.8, 4.8, 4.2, v.cloth, 3.4, {
        part: PART.over,
        volume: 4,
        edge: -1,
      });
    }
    return;
  }
  if (v.coat === 'cape') {
    // Before the cloak, so that the cape falls over the arms; robe and coat have the sleeves on
    // top and call arms afterwards.
    arms(v.trim, 3);
    cloak(v.cloth, foot - 15, 2.4);
    c.line(
      [
        [X - b, s + 2],
        [X - 4, s + 0.6],
        [X + 4, s + 0.6],
        [X + b, s + 2],
      ],
      v.trim,
      4.6,
      { part: PART.over },
    );
    return;
  }
  if (v.coat === 'robe' || v.coat === 'gown') {
    const gown = v.coat === 'gown';
    cloak(v.cloth, foot - (gown ? 1 : 4), gown ? 5.4 : 1.6);
    arms(v.cloth, 3);
    if (gown) c.rect(X - b * 0.78, w - 1, b * 1.56, 2.4, v.trim, 4, { part: PART.over, edge: -1 });
    // The ends are set wide to span the swaying hem. The clip then keeps the band on the cloak,
    // off the arms and off the empty canvas.
    c.line(
      [
        [X - b - (gown ? 5 : 1) + sway, foot - (gown ? 3 : 6)],
        [X + b + (gown ? 5 : 1) + sway, foot - (gown ? 3 : 6)],
      ],
      v.trim,
      4,
      { clip: (x, y) => c.partAt(x, y) === PART.over },
    );
    return;
  }
  if (v.coat === 'coat') {
    cloak(v.cloth, foot - 18, 0.8);
    arms(v.cloth, 3.4);
    c.line(
      [
        [X, w],
        [X + sway, foot - 18],
      ],
      v.cloth,
      1,
      { part: PART.over },
    );
    c.rect(X - b * 0.8, w - 1, b * 1.6, 2.6, v.trim, 3.4, { part: PART.over, edge: -1 });
    return;
  }
  // Only jerkin and fur come this far, as the other coats have returned. The trunk covers the
  // inner edge of the arms.
  arms(v.coat === 'fur' ? v.trim : v.cloth, 3.2);
  trunk(v.cloth, 3.2);
  c.rect(X - b * 0.8, w + 2, b * 1.6, 3, 'leather', 3.6, { part: PART.over, edge: -1 });
  if (v.coat === 'jerkin') {
    c.line(
      [
        [X - b * 0.7, s + 2],
        [X + b * 0.6, w + 1],
      ],
      v.trim,
      4,
      { part: PART.over },
    );
    // The same strap a pixel lower and two tones darker, which gives it a shaded underside.
    c.line(
      [
        [X - b * 0.7, s + 3],
        [X + b * 0.6, w + 2],
      ],
      v.trim,
      2,
      { part: PART.over },
    );
  } else {
    // Seven tufts from one shoulder to the other, a third of b apart, so the last lies at +b.
    // Every second one hangs a pixel lower.
    for (let k = 0; k < 7; k++)
      c.ellipse(X - b + (k * b) / 3, s + 2 + (k % 2), 4.2, 4, 'wood', 4, {
        part: PART.over,
        volume: 2.6,
        edge: -1,
      });
  }
}
