/*
 * Turns small letter drawings into shaded people and stamps them into a scene. A drawing is spread
 * out on a grid of fixed width, a separate head is laid over it where the pose asks for one, and
 * each letter then becomes a material with a tone that depends on its place in its row. The
 * finished figure gets an outline on a canvas of its own before it goes into the scene. The
 * letters tie the tables together: a drawing may use only letters that the material table knows,
 * in small or capital form, and a dot for nothing.
 */
import { Canvas, OUTLINE } from '../kit/canvas.ts';
import { EMISSIVE } from '../kit/light.ts';
import type { RampName } from '../kit/palette.ts';

/** Materials by letter. A capital is a fold or a shadow of the same material. */
const STUFF = {
  s: 'skinFair',
  h: 'brown',
  k: 'linen',
  c: 'blue',
  d: 'wood',
  l: 'leather',
  y: 'parchment',
  w: 'wood',
  m: 'steel',
  g: 'brass',
  r: 'crimson',
  e: 'ink',
  f: 'flame',
} satisfies Record<string, RampName>;
/**
 * Taken from the table's keys, so a new material needs only a new entry there to be allowed in
 * `wears`.
 */
type Stuff = keyof typeof STUFF;

/** All look to the right. */
const HEADS = {
  short: `
..hhhhh..
.hhhhhhh.
hhhhhhhhh
hhhhhsssh
hhhssssss
hhssesses
.Sssesses
.Ssssssss
..sssSSs.
..Sssss..
...SSs...`,
  cap: `
..kkkkk..
.kkkkkkk.
kkkkkkkkk
kKKKKKKKKK
hhhssssss
hhssesses
.Sssesses
.Ssssssss
..sssSSs.
..Sssss..
...SSs...`,
  hood: `
..kkkkkk..
.kkkkkkkk.
kkkkkkkkkk
kkkKKKKKKk
kkKsssssKk
kkKsesseKk
kkKsesseKk
kkKsssssKk
.kkKsSSsKk
.kkkKssKk.
..kkkkkk..`,
  helm: `
....mm....
..mmmmmm..
.mmmmmmmm.
.mmmmmmmm.
mmmmmmmmmm
MMMMMMMMMM
.MssessesM
.MssessesM
.MsssssssM
..MssSSsM.
..mMsssMm.
..mmmmmmm.`,
  scarf: `
..kkkkk..
.kkkkkkk.
kkkkkkkkk
kkkkkhhhh
kkkhsssss
kkKsesses
kkKsesses
.kKssssss
.kksssSSs
.kkKssss.
kkkkKSs..
.kkk.....`,
  beard: `
..sssss..
.sssssss.
hsssssssss
hhsssssss
hhssshshh
hhssesses
.hSsesses
.hhssssss
.hhhhhhhh
..hhhSSh.
..hhhhhh.
...hhhh..`,
  long: `
..hhhhh..
.hhhhhhh.
hhhhhhhhh
hhhhhhssh
hhhhsssss
hhhsesses
hhhsesses
hhHssssss
hhHsssSSs
hhhSssss.
hhhhSSs..
hhhhh....
.hhh.....`,
  brim: `
...kkkk...
..kkkkkk..
..kkkkkk..
..rrrrrr..
kkkkkkkkkkk
.KKKKKKKKK.
.hhsesses.
.hSsesses.
..Ssssssss
...sssSSs.
...Sssss..
....SSs...`,
} as const;
/**
 * Heads are laid from the top down at the place the pose names, so a taller one reaches further
 * over the body: `short` has 11 rows and `long` 13, whose hair falls on the shoulders.
 */
type Head = keyof typeof HEADS;

/** What somebody does. Where a head is missing, its place comes first. The last ones are far away. */
const POSES = {
  guarding: [
    `
..............m.
.............mm.
.............mmm
.............mmm
.............mmM
..............M.
..............w.
..............w.
..............w.
..............w.
..............w.
..............w.
..............w.
..............w.
..............w.
..............w.
...mmmmmmmmm..w.
..mmmccccccmm.w.
.mmmMccccccMmmw.
.mmMccccccccMmmm
.mmMccccccccCMss
.mmMcccccccc.sss
.mmMcccccccc..w.
.mmMllllglll..w.
.MmMccccccccc.w.
.ss.ccccCcccc.w.
.ss.ccccCcccc.w.
....ccccCcccc.w.
....cccCCcccc.w.
....cccC.cccc.w.
.....mmm.mmm..w.
.....mmm.mmm..w.
.....mmM.mmM..w.
.....lll.lll..w.
.....lll.lll..w.
.....llll.lll.w.
.....LLLL.LLL.w.`,
    3,
    5,
  ],
  warming: [
    `
...cccccccc.......
..cccccccccc......
.ccccccccccc......
.cccCccccccccc.s..
.ccccCccccccccsss.
.ccccCCCCCCCCCCs..
.cccccccccccCccss.
.ccccccccccCCCsss.
.cccccccccc.......
.llllllllll.......
.cccccccccc.......
.cccccccccc.......
.cccccccccc.......
..ccccccccc.......
..CcccccccCc......
..ddddDdddd.......
..dddd.dddd.......
..ddd..dddd.......
..ddd...ddd.......
..lll...lll.......
..lll...lll.......
..llll..llll......
..LLLL..LLLL......`,
    3,
    -10,
  ],
  offering: [
    `
................m.
................m.
...............mm.
...............mm.
...............mm.
...............mm.
...cccccccc....mm.
..cccccccccc..gggg
.ccccccccccc...ww.
.cccCcccccccc..ss.
.ccccCccccccccsss.
.ccccCCccccccCss..
.ccccccCCCCCCC....
.cccyyyyyyc.......
.Cccyyyyyyc.......
..llllllllll......
..cyyyyyyyc.......
..cyyyyyyyc.......
..cyyyyyyyc.......
..cyyyyyyyc.......
..cyyyyYyyc.......
..ddyyyYyyd.......
..dddd.dddd.......
..dddd.dddd.......
..ddd...ddd.......
..lll...lll.......
..lll...lll.......
..llll..llll......
..LLLL..LLLL......`,
    3,
    -4,
  ],
  bargaining: [
    `
...............s.s.
...............s.s.
...............sss.
...............sss.
....cccccccc...ccc.
...cccccccccc.cccc.
..cccccccccccccccc.
..cccCcccccCccccc..
.cccCccccccccccc...
.cccCcccccccCCC....
.ccC.cccccccc......
.ccc.cccccccc......
.Ccccccccccc.......
..ssslllglll.......
..sScccccccc.......
...ccccccccc.......
...cccccCccc.......
...cccccCccc.......
...ccccCCccc.......
...Cccc.cccc.......
...dddd.dddd.......
...dddd.dddd.......
...ddd...ddd.......
...lll...lll.......
...lll...lll.......
...llll..llll......
...LLLL..LLLL......`,
    4,
    -6,
  ],
  carrying: [
    `
.............hhh..
............hhhhh.
............hhsss.
............hseses
............Hsssss
............HssSs.
..cccccccc..Csss..
.cccccccccc.yyyyy.
cccccccccccYyyyyyy
cccCcccccccYyyyyyy
cccCccccccCYyyyyss
cccCccccccccCYyyy.
cccCccccccccccccss
.cccCCCCcccccccss.
.ccccccccCCCCyyy..
..ccccccccc..yyy..
..ddddddddd..ll...
..ddddddddd.......
..dddDddddDd......
..dddDdddDdd......
.ddddDdddDdd......
.dddDddddDdd......
.dddDdddddDdd.....
.dddDdddddDdd.....
.dddDdddddDdd.....
.DDDDDDDDDDDD.....
...lll..lll.......
...LLL..LLL.......`,
    2,
    -4,
  ],
  mending: [
    `
..............wwwwww........
..............wwwwww........
..............WWWWWW........
................w...........
................w...........
...............ss...........
...cccccccc...sss...........
..cccccccccc.ccc...wwwww....
.ccccccccccccccC.wwwWWWwww..
.cccCccccccccCC.wwW..w..Www.
.ccccCcccccCC...wW...w...Ww.
.ccccCcccccc...ww.w..w..w.ww
.cccccCcccccc..wW..w.w.w..Ww
.cccccCCccccccss...wgggw..Ww
.cccccccCCCCCssswwwwggGwwwww
.lllllllllll...wW..wGGGw..Ww
.cccccddddddd..wW..w.w.w..Ww
.ccccddddddddd.ww.w..w..w.ww
.ccddddddDdddd..wW...w...Ww.
.ddddddDD.dddd..wwW..w..Www.
dddddddd..lll....wwwWWWwww..
llLLLLL...llll.....wwwww....
LL........LLLL..............`,
    3,
    -4,
  ],
  sweeping: [
    `
...cccccccc.w...........
..ccccccccccws..........
.ccccccccccccss.........
.cccCccccccCCw..........
.cccCcccccc..w..........
.ccccCcccccc..w.........
.CccccCccccccsws........
..ccccccCCCCCsss........
..yyyyyyyy....w.........
..yyyyyyyy.....w........
..yyyyyyyyy....w........
..yyyYyyyyy.....w.......
..yyyYyyyYy.....w.......
.yyyyYyyyYyy.....w......
.yyyyYyyyYyy.....w......
.yyyYyyyyyYyy....wgg....
.yyyYyyyyyYyy...ggggg...
.YYYYYYYYYYYY..gggggg...
...lll..lll....gGggGgg..
...lll..lll...ggGggGggg.
...llll.llll..gGggGggGg.
...LLLL.LLLL..gGggGggGgg`,
    3,
    -10,
  ],
  hauling: [
    `
.....yyyyy............
...yyyyyyyyy..........
..yyyyyyyyyyy.........
.yyyyyyyyyyyyy........
.yyyyyyyyyyyyy........
yyyyyyyyyyyyyy........
yyyyyyyyyyyyyy........
yyyyyYyyyyyyy.........
yyyyYyyyyyYyy.........
.yyyYyyyyYyyc.........
.YyyyyyyYyyccccc....w.
..YyyyyyYyycccccccc.w.
...YYyyYYylcccccccccw.
.....YYYLlccCccccccsws
......cccccCccccccCsss
......cccccCCccCCCC.w.
.....ccccccccccc....w.
.....lllllllllll....w.
.....ccccccccccc....w.
.....ccccccccccc....w.
.....CcccccCcccc....w.
.....dddddDddddd....w.
....ddddd..dddd.....w.
....dddd....dddd....w.
...dddd.....ddd.....w.
...lll......lll.....w.
...lll......lll.....w.
...llll.....llll....w.
...LLLL.....LLLL....w.`,
    11,
    0,
  ],
  fetching: [
    `
...cccccccc......
..cccccccccc.....
.ccccccccccCc....
.cccCcccccCccc...
.cccCccccccCccc..
.ccC.cccccccCcc..
.ccc.ccccccc.ccc.
.Ccc.ccccccc..ss.
..ss.llllllll.ss.
..ss.dddddddd.ww.
.....ddddddddw..w
....dddDdddddw..w
....dddDddddwwwww
....dddDdddWWWWWW
...ddddDdddwwwwww
...dddDddddDwwwww
...dddDddddDmmmmm
...dddDddddDwwwww
...dddDddddDWWWWW
...DDDDDDDDDDD...
....lll..lll.....
....LLL..LLL.....`,
    3,
    -10,
  ],
  hammering: [
    `
.............mmmmmm.........
.............mmmmmm.........
.............mmmmmm.........
.............MMMMMM.........
................w...........
................w...........
................w...........
...............sss..........
...............sss..........
..............sss...........
...yyyyyyyy..yyy............
..yyyyyyyyyyyyyy............
.yyyyllllllyyyY.............
.yyyYllllllYYY..............
.yyyYlllllll................
.yyyyLlllllll...............
.YyyyyLllllll....fffff......
..YyyssssMMMMMMMMfffff......
..lllsSs....mmmmmmmmmmmmmm..
..llllllll..mmmmmmmmmmmmm...
..llllllll....MMmmmmmMM.....
..llllllll......mmmm........
..lllLllll......mmmm........
..ddllLldd.....mmmmmm.......
..dddd.dddd...wwwwwwww......
..dddd.dddd...wwwwwwww......
..ddd...ddd...wwwwwwww......
..lll...lll...WWWWWWWW......
..lll...lll...wwwwwwww......
..llll..llll..wwwwwwww......
..LLLL..LLLL..WWWWWWWW......`,
    3,
    0,
  ],
  sitting: [
    `
...cccccccc......
..cccccccccc.....
.ccccccccccc.....
.cccCccccccc.....
.ccccCccccccc....
.ccccCCCccccss.gg
.cccccccCCCCsssgg
.lllllllllll..ggg
.ccccddddddddd...
.cccddddddddddd..
.cccDDDDDDDdddd..
wwwwwwwwwww.ddd..
wwwwwwwwwww.ddd..
WWWWWWWWWWW.lll..
wwwwwwwwwww.lll..
.WWWWWWWWW..llll.
............LLLL.`,
    3,
    -10,
  ],
  lighting: [
    `
...cccccccc....s...
..cccccccccc..sss..
.cccccccccccc.cMM..
.ccccCccccccccccM..
.ccccCccccccccCMMM.
.ccccCccccCCCC.fff.
.ccccCcccccc..fffff
.ccccCcccccc..fffff
.ccccCcccccc...fff.
.ccccCcccccc...MMM.
.ccccCcccccc.......
.ccccCcccCcc.......
.ccccCcccCccc......
.ccccCcccCccc......
.cccCccccCccc......
.cccCccccCccc......
.cccCccccCccc......
.cccCccccCccc......
.cccCccccCcccc.....
.CCCCCCCCCCCCC.....
...lll..lll........
...LLL..LLL........`,
    3,
    -10,
  ],
  playing: [
    `
.......................
...hhhhhh..............
..hhhhhhhh.............
.hhhhhhhhh.............
.hhhhssssss............
.hhhssesses............
.hhSssesses............
..hSsssssss....wwwww...
...SsssSSs....ww...ww..
....Sssss....ww.....ww.
...cccccc....w.......w.
..cccccccc...w.......w.
..ccCcccccccswsss....w.
..ccCccccCCCCw.......w.
..ccCcccc....w.......w.
..sscccccc...ww.....ww.
...ccccccc....ww...ww..
...cccccccc....wwwww...
...dddd.ddd............
...sss...sss...........
..lll....lll...........
..LLL....LLL...........`,
  ],
  strolling: [
    `
...hhhh...
..hhhhhh..
..hhssss..
..hseses..
..Ssssss..
...sSSs...
..ccccc...
.ccccccc..
.cCccccCc.
.cCccccCc.
.sccccccs.
..llllll..
..cccccc..
..dddddd..
..dd..dd..
..dd..dd..
.lll..lll.
.LLL..LLL.`,
  ],
  trudging: [
    `
..wwww.......
.wwwwwwkkkk..
.wWwwwkkkkkk.
wwwwwWhhssss.
wwwWwwhseses.
wwwwwWSsssss.
.wWwwwcsSSs..
.wwwwcccccc..
..WWccCccccss
...cccCCCCcw.
...cccccccsw.
...lllllll.w.
...ccccccc.w.
..ddddddd..w.
..ddd.ddd..w.
..dd...dd..w.
.lll...lll.w.
.LLL...LLL.w.`,
  ],
  watching: [
    `
..........m.
.........mmm
.........mmm
..........w.
...mmmm...w.
..mmmmmm..w.
..MMMMMM..w.
..MsesesM.w.
..MssssMM.w.
...MsSsM..w.
..mccccccmw.
.mmccccccmm.
.mMccccccMss
.mMcccccc.w.
.mmllllll.w.
.s.cccccc.w.
...ccCccc.w.
...ccCccc.w.
...mm.mmm.w.
...mm..mm.w.
..lll..lll..
..LLL..LLL..`,
  ],
} as const satisfies Record<string, readonly [body: string, headX?: number, headY?: number]>;
/**
 * A pose with numbers after its drawing waits for a head. One with the drawing alone has its head
 * drawn in.
 */
export type Doing = keyof typeof POSES;

/**
 * Everything may be left out. Where several fields name a material, `of` wins over `wears`, and
 * `wears` over the table.
 */
export interface Look {
  /**
   * `short` when left out. It has no effect on `playing`, `strolling`, `trudging` and `watching`,
   * which bring their own.
   */
  head?: Head;
  /** looks to the left */
  left?: boolean;
  /**
   * Handed on to `stamp` as it is, so it applies to the finished figure, outline included.
   */
  darker?: number;
  /** materials in place of those that the drawing has */
  wears?: Partial<Record<Stuff, RampName>>;
  /** a statue, or a shape against the light: all of one material */
  of?: RampName;
}

/** One of the people in a scene, the feet at (x, y). */
export function folk(c: Canvas, doing: Doing, x: number, y: number, look: Look = {}): void {
  const [body, headX = 0, headY = 0]: readonly [string, number?, number?] = POSES[doing];
  // Empty rows to add on top, because most heads start above the body's first row. A `headY` of
  // -10 adds 10 rows, the 5 of `guarding` adds none since the spear already reaches higher than
  // the head.
  const above = Math.max(0, -headY);
  // `trim` removes the line break that opens each drawing, which would otherwise count as a row.
  // Padding to one width gives the head room and makes the mirrored drawing turn about a fixed
  // middle, so no drawing may be wider than `WIDTH`.
  const rows = [...Array<string>(above).fill(''), ...body.trim().split('\n')].map((row) => [
    ...row.padEnd(WIDTH, '.'),
  ]);
  // The number of entries decides, not the values, since 0 is a valid place. Dots in the head are
  // skipped, so whatever the body has there stays visible. For `warming` the head starts in row 10
  // - 10 = 0 and the last of the 11 rows of `short` overlaps the shoulders.
  if (POSES[doing].length > 1)
    for (const [dy, row] of HEADS[look.head ?? 'short'].trim().split('\n').entries())
      for (const [dx, letter] of [...row].entries())
        if (letter !== '.') rows[above + headY + dy][headX + dx] = letter;
  // One spare pixel on each side leaves room for the outline, which is why letters are set at `dx
  // + 1` and `dy + 1`.
  const figure = new Canvas(WIDTH + 2, rows.length + 2);
  for (const [dy, row] of rows.entries()) {
    // Turned before the shading is worked out. Mirroring the finished figure would move the light
    // to the other side.
    if (look.left) row.reverse();
    for (const [dx, letter] of row.entries()) {
      if (letter === '.') continue;
      // Small and capital letters share one material; the capital counts only for the light below.
      const stuff = letter.toLowerCase() as Stuff;
      // round and lit from the left, whichever way somebody looks
      let from = dx;
      // Both ends widen over equal letters in this row. Capitals don't equal small letters, so a
      // fold ends the run and the cloth on each side of it is rounded by itself. Past the ends of
      // the row the lookup gives undefined, which stops the loops.
      let to = dx;
      while (row[from - 1] === letter) from--;
      while (row[to + 1] === letter) to++;
      // The middle of the pixel as a share of the run, between 0 and 1. In a run of 8 the first is
      // 0.06 and the last 0.94.
      const across = (dx - from + 0.5) / (to - from + 1);
      // Skin, ink and flame aren't rounded, nor are runs of one or two pixels, which are too
      // narrow to show a light and a dark side.
      const isFlat = 'sef'.includes(stuff) || to - from < 2;
      // A capital is darker wherever it stands. Otherwise a run of 8 cloth pixels gets two light
      // ones, four plain and two dark: 4.3, 3.4 and 2.4.
      const light = letter !== stuff ? -1.2 : isFlat ? 0 : across < 0.25 ? 0.9 : across > 0.7 ? -1 : 0;
      // The fallback must be `??`, because the 0 for ink is a real tone that `||` would replace
      // with 3.4. The tone goes by the letter drawn, even when `wears` or `of` changes the
      // material.
      const tone = { e: 0, f: 5, s: 3 }[stuff as string] ?? 3.4;
      // Flames shine by themselves, except in a figure of one material, where they are as dead as
      // the rest. The others get 2, as parts above 1 may have single pixels and eyes or spear
      // shafts are that thin.
      const part = stuff === 'f' && !look.of ? EMISSIVE : 2;
      // `wears` is looked up by the small letter, so folds change along with their cloth.
      figure.set(dx + 1, dy + 1, look.of ?? look.wears?.[stuff] ?? STUFF[stuff], tone + light, part);
    }
  }
  // Needs the complete figure, so it comes after the loop over all rows and before the stamp.
  figure.outline();
  // Gives the outline the same part as the body, so the figure reaches the scene with no pixel
  // still marked as `OUTLINE`.
  for (let i = 0; i < figure.part.length; i++) if (figure.part[i] === OUTLINE) figure.part[i] = 2;
  c.stamp(figure, x - (look.left ? WIDTH - FEET : FEET), y - figure.h + 1, { darker: look.darker });
}
/** Room for a body and what it holds, and the column between the feet. */
const WIDTH = 30;
/**
 * Facing right, column 7 of the drawing lands on x; facing left, the offset is 30 - 8 = 22 and
 * column 8 does. Turning somebody round thus keeps the feet in place to within a pixel. In height,
 * the bottom margin row lands on y and the soles one above it.
 */
const FEET = 8;
