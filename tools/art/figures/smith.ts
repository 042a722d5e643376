/*
 * Draws the smith's poses as strips of eight frames, and one still canvas of him from behind. A
 * pose function takes a blank canvas and a frame number from 0 to 7 and paints him part by part,
 * with what lies nearer coming later. The canvas then gets its shadows and outline in finish, and
 * sheet renders it over a floor shadow and joins the frames. Movement comes from eight-entry
 * tables or from a sine over frame / 8, so frame 7 leads back into frame 0.
 */
import { Canvas, type Point } from '../kit/canvas.ts';
import { Picture, strip } from '../kit/image.ts';
import { rgbOf } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { arm, H, MIDDLE, PART, standing, stepOf, striding, taper, torso, W } from './smith-body.ts';
import { forgingSheet } from './smith-forging.ts';
import { headBack, headBowed, headFront, headSide } from './smith-head.ts';

/**
 * Needs the whole figure on the canvas, since shadows fall between parts already painted and the
 * outline goes round the result. The far arm in walkSide has a part that is not listed here, so it
 * casts no shadow.
 */
function finish(c: Canvas): void {
  c.castShadow([PART.head, PART.hair], [PART.body, PART.skin, PART.apron], 0, 2);
  c.castShadow([PART.apron], [PART.leg], 0, 2);
  c.castShadow([PART.arm], [PART.body, PART.apron], 1, 1);
  c.outline();
}
type Draw = (c: Canvas, frame: number) => void;
const sheet = (draw: Draw): Picture =>
  strip(Array.from({ length: 8 }, (_, frame) => pose(draw, frame).render(shadow())));
/** He stands on the floor, wherever the page puts him. */
function shadow(): Picture {
  const p = new Picture(W, H);
  for (let y = H - 5; y < H; y++) {
    for (let x = 0; x < W; x++) {
      // Half a pixel is added to measure from pixel centres. The ellipse is 2.6 high either way
      // round H - 2.4, so the five rows of the loop hold all of it: row H - 5 lies at 0.81 of the
      // radius, and row H - 6 would lie at 1.19.
      const d = Math.hypot((x + 0.5 - MIDDLE) / 17, (y + 0.5 - H + 2.4) / 2.6);
      if (d < 1) p.set(x, y, rgbOf('ink0'), d < 0.7 ? 110 : 70);
    }
  }
  return p;
}
function pose(draw: Draw, frame: number): Canvas {
  const c = new Canvas(W, H);
  draw(c, frame);
  finish(c);
  return c;
}

/** At rest: one hand in the belt, the other hangs; he breathes, and his hair follows. */
function idle(c: Canvas, frame: number): void {
  // The movement travels upwards with a delay: the chest is low in frames 2 to 5, the head in 3 to
  // 6, and the hair swings from 4 to 7.
  const breath = [0, 0, 1, 1, 1, 1, 0, 0][frame];
  const nod = [0, 0, 0, 1, 1, 1, 1, 0][frame];
  standing(c);
  torso(c, 0, false, { low: breath });
  arm(c, [12, 29 + breath], [9.6, 40 + breath * 0.5], [11, 50 + (frame > 3 && frame < 7 ? 0.5 : 0)]);
  // The hand in the belt stays put while shoulder and elbow move with the breath.
  arm(c, [35, 29 + breath], [39, 39 + breath], [31, 45.4]);
  headFront(c, nod, { sway: [0, 0, 0, 0, 0.8, 1.4, 1.4, 0.8][frame] });
}
function walkFront(c: Canvas, frame: number): void {
  const s = stepOf(frame);
  const swing = s.legs[0];
  striding(c, s, false);
  torso(c, s.bob, false, { swing: swing * 1.2 });
  for (const side of [-1, 1]) {
    // the arm swings against the leg; in front of him it looks shorter
    const ahead = swing * side;
    // Only a forward swing shortens the arm. With ahead at 1 the hand moves in from 12.4 to 9.4
    // beside the middle and up by 5; a negative value keeps the full length, and below -0.3
    // darkens it.
    arm(
      c,
      [MIDDLE + side * 11.6, 29 + s.bob],
      [MIDDLE + side * (14 - Math.max(0, ahead)), 39.4 + s.bob - Math.max(0, ahead)],
      [MIDDLE + side * (12.4 - Math.max(0, ahead) * 3), 49.4 + s.bob - Math.max(0, ahead) * 5],
      { dark: ahead < -0.3 ? 0.5 : 0 },
    );
  }
  headFront(c, s.bob, { sway: -swing });
}
function walkBack(c: Canvas, frame: number): void {
  const s = stepOf(frame);
  const swing = s.legs[0];
  striding(c, s, true);
  // Seen from behind, the arms come before the torso, so the back covers their inner edge;
  // walkFront does it the other way round.
  for (const side of [-1, 1]) {
    const ahead = swing * side;
    arm(
      c,
      [MIDDLE + side * 11.6, 29 + s.bob],
      [MIDDLE + side * 13.8, 39.4 + s.bob - Math.max(0, ahead)],
      [MIDDLE + side * (12.8 - Math.max(0, ahead) * 2), 49.4 + s.bob - Math.max(0, ahead) * 4],
      { dark: 0.3 },
    );
  }
  torso(c, s.bob, true, { swing: swing * 1.2 });
  headBack(c, s.bob, Math.sin((frame / 8) * Math.PI * 2 - 0.8) * 2);
}

/** Thanks for a sale: a hand on the heart, down, a moment of rest, up again. */
function bow(c: Canvas, frame: number): void {
  const depth = [0, 0.35, 0.8, 1, 1, 1, 0.7, 0.25][frame];
  // In whole pixels this gives 0, 2, 6, 7, 7, 7, 5, 2. The legs do not get it, so he bends above
  // feet that stand still.
  const low = Math.round(depth * 7);
  standing(c);
  torso(c, 0, false, { low });
  arm(c, [35 + depth, 29 + low], [38, 39 + low * 0.7], [36, 50]);
  if (depth > 0.6) headBowed(c, low);
  else headFront(c, low, { bowed: depth * 4, smile: true });
  // Comes after the head, so that the hand on the chest lies on top of everything else.
  arm(c, [12 - depth, 29 + low], [10.4, 39 + low * 0.5], [21, 40 + low * 0.6]);
}

/** In profile, walking to the right: both legs swing from the hip. */
function walkSide(c: Canvas, frame: number): void {
  const a = (frame / 8) * Math.PI * 2;
  // Gives 1, 0, -1, 0 and the same again: the body sinks and rises twice in a cycle, once for each
  // step.
  const bob = Math.round(Math.abs(Math.cos(a)) * 1.5 - 0.6);
  const leg = (phase: number, dark: number) => {
    const swing = Math.sin(a + phase);
    // Positive just while swing grows, so the foot is off the floor on its way forward and down on
    // its way back. At a + phase = 0 the knee is at x 26.4 and the ankle at 20.8, which bends the
    // leg. The ankle ignores bob, or the standing foot would bounce.
    const lifted = Math.max(0, Math.cos(a + phase));
    const hip: Point = [23, 50 + bob];
    const knee: Point = [23 + swing * 5.4 + lifted * 3.4, 67 - lifted * 1.6 + bob * 0.4];
    const ankle: Point = [23 + swing * 9.6 - lifted * 2.2, 80.6 - lifted * 4.6];
    const toe = lifted * 0.5 * (swing < 0 ? 1 : -0.6);
    c.strand([hip, knee, ankle], taper(8.6, 5.6), 'night', 4 - dark, { part: PART.leg, round: 1 });
    const shin: Point = [(knee[0] + ankle[0] * 2) / 3, (knee[1] + ankle[1] * 2) / 3];
    c.strand([shin, ankle], taper(7.4, 6.2), 'darkwood', 3.2 - dark, { part: PART.leg, round: 1 });
    c.blob(
      [
        [ankle[0] - 3.4, ankle[1]],
        [ankle[0] + 2, ankle[1] - 1],
        [ankle[0] + 7, ankle[1] + 3 + toe * 3],
        [ankle[0] + 6, ankle[1] + 5.6 + toe * 2],
        [ankle[0] - 3.4, ankle[1] + 5.4 - toe],
      ],
      'darkwood',
      3.6 - dark,
      { part: PART.leg, volume: 1.6, edge: -1 },
    );
  };
  const sideArm = (phase: number, dark: number, part: number) => {
    const swing = Math.sin(a + phase);
    const shoulder: Point = [23, 30 + bob];
    const elbow: Point = [22 + swing * 4.6, 40 + bob];
    const hand: Point = [24.6 + swing * 9, 48.4 + bob - Math.abs(swing) * 1.4];
    arm(c, shoulder, elbow, hand, { dark, part });
  };
  // The order runs from the far side to the near one, with the far limbs a tone darker. Each arm
  // is half a turn away from the leg on its own side.
  sideArm(0, 1, PART.far);
  leg(Math.PI, 1);
  leg(0, 0);
  const at = (pts: Point[]) => pts.map(([x, y]): Point => [x, y + bob]);
  c.blob(at(path('19,25 26,25 30,32 29,42 28.6,53 17.4,53 17,42 16.4,31')), 'linen', 4, {
    part: PART.body,
    volume: 2.4,
    round: 6,
    edge: -1,
  });
  const swirl = Math.sin(a) * 1.4;
  c.poly(
    at([
      [26, 32],
      [30.4, 33],
      [30.4, 44],
      [32 + swirl, 60],
      [23 + swirl, 61],
      [21, 46],
      [25, 43],
    ]),
    'leather',
    3.8,
    { part: PART.apron, volume: 1.6, edge: -1, litEdge: 0.6 },
  );
  c.rect(16.6, 44.6 + bob, 13.4, 2.6, 'teal', 2.4, { part: PART.apron, edge: -1 });
  c.line(at(path('24,26 27,33')), 'leather', 4.4, { part: PART.apron });
  c.poly(
    at([
      [16, 45],
      [18, 45],
      [15 - swirl, 53],
      [13.6 - swirl, 50],
    ]),
    'leather',
    3,
    { part: PART.apron },
  );
  sideArm(Math.PI, 0, PART.arm);
  headSide(c, bob, Math.sin(a - 0.9) * 2);
}

const POSES = { idle, bow, walk_front: walkFront, walk_back: walkBack, walk_side: walkSide };
/**
 * Each entry is a function, so a sheet is drawn when it is called for, and drawn anew on each
 * call.
 */
export const SMITH_POSES: Record<string, () => Picture> = {
  ...Object.fromEntries(Object.entries(POSES).map(([name, draw]) => [name, () => sheet(draw)])),
  forge: forgingSheet,
};
/** The smith in a scene, who looks at what we look at. */
export const smithFromBehind = (): Canvas =>
  pose((c) => {
    standing(c);
    arm(c, [12, 29], [9.4, 39.6], [10.6, 50], { dark: 0.3 });
    arm(c, [35, 29], [37.6, 39.6], [36.4, 50], { dark: 0.3 });
    torso(c, 0, true);
    headBack(c, 0, 0);
  }, 0);
