/*
 * Paints the furnishings of a workshop onto the canvas that the caller passes in: stores,
 * appraisal table, counter and display case. Later strokes cover earlier ones, so the calls within
 * a function run from back to front and cannot be swapped freely. The frame number drives the
 * movement; the pulses, the sparks and the scales repeat after eight frames, while single glints
 * are tied to fixed frames.
 */
import { Canvas, type Point } from '../kit/canvas.ts';
import { EMISSIVE, litAsOne } from '../kit/light.ts';
import type { RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { beam, boards, shade } from '../scenes/building.ts';
import { candle } from '../scenes/things.ts';
import { floorShadow } from './hearth.ts';

/** What has been brought in: ore, timber and a few stones that glow. A bigger store has more of it. */
export function materials(c: Canvas, frame: number, stage = 0): void {
  floorShadow(c, 210, 130.4, 19, 2.4);
  // x, y is the lower left corner of a lump 7.6 wide and 5.4 high at scale 1.
  const ore = (x: number, y: number, r: RampName, s = 1) => {
    c.poly(
      [
        [x, y],
        [x + 1 * s, y - 4 * s],
        [x + 4 * s, y - 5.4 * s],
        [x + 7 * s, y - 3 * s],
        [x + 7.6 * s, y],
      ],
      r,
      3,
      { volume: 2.4, edge: -1 },
    );
    c.set(x + 3 * s, y - 4 * s, r, 5.4);
  };
  // a basket of ore
  ore(192, 116, 'steel', 1.1);
  ore(200, 116, 'copper', 1.1);
  ore(196, 112, 'brass', 1.1);
  // Drawn after the ore, so the basket covers whatever reaches below its edge.
  c.poly(path('191,116 208,116 206,131 193,131'), 'wood', 4.4, { volume: 2, edge: -1 });
  for (let y = 118; y < 131; y += 3)
    c.line(
      [
        [192, y],
        [206, y],
      ],
      'leather',
      -1.2,
      { shift: true },
    );
  for (let x = 194; x < 207; x += 4)
    c.line(
      [
        [x, 117],
        [x, 130],
      ],
      'leather',
      -0.8,
      { shift: true },
    );
  // The rim covers rows 115 and 116, where the ore would otherwise meet the basket in a bare line.
  c.rect(190, 115, 19, 2, 'wood', 5, { edge: -1 });
  // a box with magic stones
  const glow = Math.sin((frame / 8) * Math.PI * 2) * 0.7;
  // k sets the strength and direction of the pulse: a stone with -1 dims while those with 1
  // brighten.
  const stone = (x: number, y: number, r: RampName, k: number) => {
    c.poly(
      [
        [x, y],
        [x + 0.6, y - 5],
        [x + 2.4, y - 8],
        [x + 4.6, y - 4.6],
        [x + 5, y],
      ],
      r,
      3,
      { part: EMISSIVE },
    );
    // A second shape over the left part makes a lit face, whose tone swings between 3.9 and 5.3.
    c.poly(
      [
        [x, y],
        [x + 0.6, y - 5],
        [x + 2.4, y - 8],
        [x + 2.4, y],
      ],
      r,
      4.6 + glow * k,
      { part: EMISSIVE },
    );
    c.set(x + 2, y - 5, 'white', 6, EMISSIVE);
  };
  stone(212, 120, 'violet', 1);
  stone(217, 121, 'ice', -1);
  stone(222, 120, 'flame', 1);
  // The stones stand at 120 and 121 and the box begins at 119, so its front hides their lower
  // ends.
  c.rect(210, 119, 19, 12, 'wood', 3.2, { edge: -1, litEdge: 1 });
  c.line(path('211,125 227,125'), 'wood', 1.6);
  c.rect(218, 121, 3, 4, 'brass', 4, { edge: -1 });
  // Stages add up: stage 3 also shows what stages 1 and 2 brought.
  if (stage >= 1) {
    for (const [x, y] of path('196,108 201,107 198.6,104'))
      c.ellipse(x, y, 2.8, 2.8, 'wood', 4.6, { edge: -2 });
  }
  if (stage >= 2) stone(207, 114, 'teal', 1);
  if (stage >= 3) {
    c.poly(path('212,112 215,103 219,100 221,104 224,112'), 'crimson', 3, { volume: 2.4, edge: -1 });
    c.line(path('216,104 219,110'), 'crimson', 5);
  }
}

export function appraisalTable(c: Canvas, frame: number): void {
  floorShadow(c, 171, 134.6, 21, 2.6);
  for (const x of [152, 188]) beam(c, x, 112, 3, 24, 'wood', 4);
  // a cloth the colour of the night, with a silver hem
  c.poly(path('150,107 192,107 194,131 148,131'), 'night', 3.6, { edge: -1 });
  // The folds spread away from x = 171: the one at 189 ends 1.26 pixels further right, the one at
  // 154 about 1.2 further left.
  for (const x of [154, 161, 168, 175, 182, 189])
    c.line(
      [
        [x, 110],
        [x + (x - 171) * 0.07, 130],
      ],
      'night',
      -1,
      { shift: true },
    );
  c.line(path('148,129 193,129'), 'silver', (k) => (Math.floor(k * 22) % 2 ? 3 : 2));
  for (const [x, y] of path('157,114 172,117 185,113 165,120 180,121')) c.set(x, y, 'brass', 4);
  // The table top follows the hanging cloth and covers its upper edge.
  c.poly(path('152,103 190,103 193,108 149,108'), 'night', 4.6, { edge: -1 });
  // an open book
  c.poly(path('153,106 156,102 163,103.4 163,106.6'), 'parchment', 4.4, { edge: -1 });
  c.poly(path('163,106.6 163,103.4 169,102 171,106'), 'parchment', 3.8, { edge: -1 });
  c.line(path('156,104 161,105'), 'parchment', 2);
  // the lens on its stand looks at a glowing stone
  const glow = Math.sin((frame / 8) * Math.PI * 2 + 2) * 0.6;
  c.rect(177, 104, 9, 2, 'brass', 3.4, { edge: -1 });
  c.rect(184, 91, 2, 14, 'brass', 4);
  c.ellipse(178.5, 93, 5, 5, 'brass', 4, { edge: -1 });
  // Lens and stone share one glow and brighten together. The offset of 2 in its sine keeps them
  // out of step with the stones in materials.
  c.ellipse(178.5, 93, 3.6, 3.6, 'ice', 4.6 + glow, { part: EMISSIVE });
  c.set(177, 91, 'white', 6, EMISSIVE);
  c.poly(path('176,104 177,100.6 179,99.4 181,101 181.6,104'), 'violet', 4.4 + glow, { part: EMISSIVE });
  c.set(178, 101, 'white', 6, EMISSIVE);
  for (let k = 0; k < 3; k++) {
    // Age of a spark from 0 to just under 1. The three are 2.7 frames apart, so they do not rise
    // as one: in frame 4 the last has (4 + 5.4) % 8 / 8 = 0.175 and stands at y = 97.25.
    const life = ((frame + k * 2.7) % 8) / 8;
    c.set(173 + k * 5 + Math.sin(life * 6) * 1.4, 99 - life * 10, 'violet', life < 0.6 ? 5 : 3, EMISSIVE);
  }
}

export function counter(c: Canvas, frame: number): void {
  // A fixed seed for each call, so the boards do not change from frame to frame.
  const rnd = new Random('counter');
  boards(c, 0, 160, 212, 20, 'wood', 2.9, rnd, 17);
  for (let x = 8; x < 200; x += 51) {
    c.rect(x, 165, 42, 15, 'wood', 2.2, { edge: 0.9, litEdge: -1.2 });
  }
  for (let y = 151; y < 159; y++) {
    for (let x = 0; x < 214; x++) {
      // Grain without random numbers: y >> 1 gives two rows the same pattern, and a remainder
      // below 9 darkens. At y = 152 columns 2 and 3 give 1 and 6 and turn dark. Row 151 is the
      // bright back edge.
      c.set(x, y, 'wood', 4.3 - ((x * 5 + (y >> 1) * 31) % 43 < 9 ? 0.8 : 0) + (y === 151 ? 0.8 : 0));
      // All pixels of a block 18 wide pass the same point, so the light changes in steps: x = 20
      // passes 27.
      c.litAt(x, y, Math.floor(x / 18) * 18 + 9, 155);
    }
  }
  c.rect(0, 158, 214, 3, 'brass', 2.6, { litEdge: 1.4, edge: -1 });
  shade(c, path('0,161 214,161 214,163 0,163'), -1);
  candle(c, 48, 154, 9, frame);
  // the ledger lies open, a ribbon between its pages
  const paper = { edge: -1, part: 101 };
  c.poly(path('58,156 63,147 83,149 84,157'), 'parchment', 4.4, paper);
  c.poly(path('84,157 83,149 103,147 108,156'), 'parchment', 4, paper);
  c.poly(path('58,156 84,157 108,156 108,158 58,158'), 'leather', 3, paper);
  for (const y of [150, 152, 154]) {
    c.rect(66, y, 13, 1, 'parchment', 1, paper);
    // Uneven line ends: 11, 13 and 11 pixels, against a steady 13 on the left page.
    c.rect(88, y, 13 - (y % 4), 1, 'parchment', 1, paper);
  }
  c.rect(83, 150, 1, 8, 'red', 3, paper);
  // Has to follow the last stroke with part 101, so that the whole ledger is taken in. The pen
  // drawn next has no such part and stays out.
  litAsOne(c, 101, 128, 150);
  c.line(path('109,153 114,142'), 'white', 5);
  c.line(path('110,153 115,143'), 'white', 3);
  c.rect(107, 152, 5, 4, 'ink', 4, { litEdge: 1 });
  // These pairs are not points: the second number is how many coins lie in the stack.
  for (const [x, n] of path('126,3 132,5 138,2')) {
    for (let k = 0; k < n; k++) c.ellipse(x, 155 - k * 1.7, 3, 1.3, 'brass', 4, { edge: -1.6 });
  }
  // Just above the tallest stack, whose fifth coin lies at 155 - 4 * 1.7 = 148.2.
  if (frame === 3) c.set(131, 147, 'white', 6);
  scales(c, 176, frame);
}
function scales(c: Canvas, x: number, frame: number): void {
  // Added on the left and subtracted on the right, so one pan sinks by as much as the other rises,
  // 0.7 pixels at most.
  const tilt = Math.sin((frame / 8) * Math.PI * 2) * 0.7;
  c.rect(x, 138, 2, 16, 'brass', 4, { edge: -1 });
  c.ellipse(x + 1, 155, 6, 1.8, 'brass', 3, { litEdge: 1 });
  c.line(
    [
      [x - 11, 140 + tilt],
      [x + 1, 139],
      [x + 13, 140 - tilt],
    ],
    'brass',
    5,
  );
  // The same end points as the beam above; if they differed, the pans would come away from it.
  for (const [px, py] of [
    [x - 11, 140 + tilt],
    [x + 13, 140 - tilt],
  ]) {
    c.line(
      [
        [px, py],
        [px - 4, py + 8],
      ],
      'brass',
      2,
    );
    c.line(
      [
        [px, py],
        [px + 4, py + 8],
      ],
      'brass',
      2,
    );
    c.ellipse(px + 0.5, py + 9, 5, 1.6, 'brass', 4, { edge: -1 });
  }
}

/** `sword` lies on the velvet, turned a quarter; an empty case shows the hollow where it was. */
export function displayCase(c: Canvas, frame: number, sword?: Canvas): void {
  c.rect(212, 162, 108, 18, 'wood', 3.2, { litEdge: 1, edge: -1 });
  c.rect(218, 166, 44, 11, 'darkwood', 3.4, { edge: 1, litEdge: -1 });
  c.rect(270, 166, 44, 11, 'darkwood', 3.4, { edge: 1, litEdge: -1 });
  for (const x of [239, 291]) c.ellipse(x + 1, 171, 1.8, 1.8, 'brass', 4, { volume: 2 });
  c.rect(215, 139, 102, 21, 'crimson', 1.6);
  c.rect(215, 154, 102, 6, 'crimson', 2.6);
  for (let x = 222; x < 316; x += 12)
    c.line(
      [
        [x, 140],
        [x - 4, 153],
      ],
      'crimson',
      -0.6,
      { shift: true },
    );
  if (sword) {
    // The turned sword gets a canvas of its own, so the one passed in is left unchanged.
    const lying = new Canvas();
    for (let y = 0; y < 64; y++) {
      for (let x = 0; x < 64; x++) {
        const from = y * 64 + x;
        // A quarter turn clockwise: column x becomes the row, and row y becomes column 63 - y. A
        // tip at column 32, row 3 lands at column 60, row 32, so the blade points right.
        const to = x * 64 + 63 - y;
        lying.ramp[to] = sword.ramp[from];
        lying.tone[to] = sword.tone[from];
      }
    }
    // Row 32, the middle of the turned picture, comes to lie at y = 148 on the velvet.
    c.stamp(lying, 234, 116);
  } else {
    c.poly(path('240,147.6 286,147.6 290,149 286,150.4 240,150.4'), 'crimson', 1);
  }
  // reflections lie on the glass, and once a second the blade catches the light
  for (let y = 139; y < 160; y++) {
    for (let x = 215; x < 317; x++) {
      // Equal sums of x and y lie on a slanting line. Each 46 columns bring a streak four pixels
      // wide and, after a gap, a thin one; shift lightens what is there, so the sword has to be
      // drawn before.
      const d = (x + y) % 46;
      if (d < 4 || d === 7) c.shift(x, y, 0.9);
    }
  }
  // Size of the glint: 1, 2, 1 in frames 3, 4 and 5. Other frames read 0 or fall outside the list
  // as undefined, and both skip the drawing.
  const glint = sword ? [0, 1, 2, 1][frame - 2] : 0;
  if (glint) {
    // Size 2 makes a cross five pixels wide and high.
    for (let k = -glint; k <= glint; k++) {
      c.set(276 + k, 146, 'white', 6, EMISSIVE);
      c.set(276, 146 + k, 'white', 6, EMISSIVE);
    }
  }
  // The brass frame comes after the glass, because the reflections run into row 159, which the
  // lower bar covers.
  c.rect(211, 135, 109, 4, 'brass', 3.4, { litEdge: 1.4, edge: -1 });
  c.rect(211, 159, 109, 4, 'brass', 3, { litEdge: 1.4, edge: -1 });
  for (const x of [211, 317]) c.rect(x, 136, 3, 25, 'brass', 3.4, { litEdge: 1, edge: -1 });
  const corners: Point[] = path('212,133 315,133');
  for (const [x, y] of corners) c.ellipse(x + 1.5, y + 1, 2, 2, 'brass', 4, { volume: 2 });
}
