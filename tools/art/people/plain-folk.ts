/*
 * Puts together the unarmed people of each class from shared parts. Each `stranger` call takes a
 * head, the features, clothes with their colour, a list of hair, beards and hats with theirs, and
 * sometimes extras such as back hair or something held in front. The calls run when the module
 * loads, but painting waits: `index.ts` merges the table and registers `knight_plain_1` as
 * `characters/class_knight_plain_1`. Changing a key therefore renames a picture.
 */
import type { Canvas } from '../kit/canvas.ts';
import { path } from '../kit/path.ts';
import { CLOTHES } from './clothes.ts';
import { EYES, type Head, PART } from './face.ts';
import { FOLK_HAIR } from './folk-hair.ts';
import { BACK_HAIR, BEARDS, HAIR } from './hair.ts';
import { HATS } from './hats.ts';
import type { Person } from './person.ts';
import { freckles, GIANT, lens, MAN, WOMAN } from './recipe.ts';
import { stranger } from './stranger.ts';
import { WORK_CLOTHES } from './work-clothes.ts';
import { WORK_HATS } from './work-hats.ts';

/**
 * `thick` has to come after the spread to override what `EYES.calm` may set. The copy leaves
 * `EYES.calm` itself alone, which is still used below.
 */
const OPEN = { ...EYES.calm, thick: undefined };
/**
 * The far cheek also decides where fitted pieces land: 17.4 - 18.5 rounds to -1, so hair and hats
 * move one pixel left. They are not widened for the larger face.
 */
const broad: Head = { ...WOMAN, far: 17.4, near: 43.2, jaw: 0.5, cheek: 0.8, chinY: 47.4 };
/**
 * Here 19 - 18.5 = 0.5 rounds up to 1 and pieces move one pixel right. A `far` of 18.9 would leave
 * them in place.
 */
const lean: Head = { ...MAN, far: 19, near: 41.4, jaw: 0.25, cheek: -0.8, chinY: 48.6 };

/** Behind the ear, picked on the way here. */
const sprig = (c: Canvas): void => {
  // Tagged as hat, so `tuck` never takes it for hair. The function gets only the canvas, so
  // nothing in it adapts to another head or colour.
  c.line(path('42,31 46,24 49,17'), 'green', 3, { part: PART.hat });
  // The leaves follow the stem and partly cover it.
  for (const [x, y] of path('44.4,22 50,21 46,16.6 52,16 49.4,12.6'))
    c.ellipse(x, y, 2.2, 1.6, 'green', 4, { part: PART.hat, volume: 2, edge: -1.2 });
};
const quill = (c: Canvas): void => {
  // The sine makes the vane bulge: 1.4 wide at the root, about 4.8 just past the middle and 1.9 at
  // the tip. `t * 3` ends at 3, just short of pi, so the sine does not turn negative and the width
  // stays above 1.4.
  c.strand(path('41,32 47,22 54,12'), (t) => 1.4 + Math.sin(t * 3) * 3.4, 'white', 3.6, { part: PART.hat });
  // The shaft starts a little before the vane, at 40,33 instead of 41,32, which leaves a bare end
  // to the quill. It is dark on the light vane and has to come after it.
  c.line(path('40,33 47,22 53,13'), 'white', 1, { part: PART.hat });
};

/** Those of each class who carry no weapon and pray to no book: they gather, write, collect and dig. */
export const PLAIN_FOLK: Record<string, Person> = {
  // has hung up her armour, not her back
  knight_plain_1: stranger(
    { ...WOMAN, skin: 'skinTan', jaw: 0.45, chinY: 47 },
    { eye: OPEN, iris: 'green', hair: 'brown', browLen: 6, nose: 'straight', lips: 'blushing' },
    [WORK_CLOTHES.shawl, 'teal'],
    [
      [HAIR.parted, 'brown'],
      [HAIR.braid, 'brown'],
    ],
    { back: [[BACK_HAIR.short, 'brown']] },
  ),
  knight_plain_2: stranger(
    { ...MAN, skin: 'skinRuddy', jaw: 0.7 },
    { eye: OPEN, iris: 'blue', hair: 'ginger', browThick: 2, browLen: 7, nose: 'straight' },
    [CLOTHES.tunic, 'linen'],
    [
      [BEARDS.full, 'ginger'],
      [HAIR.side, 'ginger'],
    ],
  ),
  mercenary_plain_1: stranger(
    { ...broad, skin: 'skinDark' },
    { eye: EYES.merry, iris: 'wood', hair: 'black', browLen: 6, nose: 'broad', lips: 'red' },
    [CLOTHES.apron, 'teal'],
    [[WORK_HATS.kerchief, 'crimson']],
  ),
  mercenary_plain_2: stranger(
    { ...GIANT, skin: 'skinTan', top: 12, eyeY: 30 },
    { eye: OPEN, iris: 'wood', hair: 'brown', browThick: 2, browLen: 7, nose: 'broad', mouthY: 43 },
    [CLOTHES.scarf, 'blue'],
    [
      [BEARDS.stubble, 'brown'],
      [HAIR.cropped, 'brown'],
      [WORK_HATS.knitted, 'stone'],
    ],
  ),
  // knows where it grows, and does not say
  witch_plain_1: stranger(
    { ...WOMAN, jaw: 0.15 },
    { eye: EYES.soft, iris: 'green', hair: 'brown', browLen: 6, lips: 'blushing' },
    [CLOTHES.apron, 'green'],
    [
      [HAIR.open, 'wood'],
      [HAIR.braid, 'wood'],
    ],
    { marks: (c) => freckles(c, WOMAN, 37), over: sprig },
  ),
  witch_plain_2: stranger(
    { ...lean, skin: 'skinTan' },
    { eye: OPEN, iris: 'green', hair: 'brown', browLen: 7, nose: 'hook' },
    [CLOTHES.cloak, 'wood'],
    [
      [BEARDS.goatee, 'brown'],
      [HAIR.side, 'brown'],
      [WORK_HATS.straw, 'parchment'],
    ],
  ),
  adventurer_plain_1: stranger(
    { ...broad, skin: 'skinRuddy', jaw: 0.3 },
    { eye: OPEN, iris: 'teal', hair: 'wood', browLen: 6, nose: 'small', smirk: true },
    [CLOTHES.pack, 'violet'],
    [
      [HAIR.twins, 'ginger'],
      [HATS.headband, 'green'],
    ],
  ),
  // reads every map but the road
  adventurer_plain_2: stranger(
    lean,
    { eye: EYES.round, iris: 'wood', hair: 'wood', browLen: 6, nose: 'small', smirk: true },
    [CLOTHES.pack, 'green'],
    [[HAIR.tousled, 'wood']],
    {
      // Row 19 is well above row 30, where fitted pieces expect the eyes, so the lenses sit pushed
      // up and not in front of them.
      over: (c) => {
        lens(c, 24, 19, 4);
        lens(c, 35, 19, 4);
      },
    },
  ),
  paladin_plain_1: stranger(
    { ...WOMAN, skin: 'skinDark', jaw: 0.2 },
    { eye: EYES.calm, iris: 'wood', hair: 'black', browLen: 6, nose: 'broad', lips: 'blushing' },
    [WORK_CLOTHES.shawl, 'white'],
    [[FOLK_HAIR.wreath, 'black']],
  ),
  paladin_plain_2: stranger(
    { ...MAN, jaw: 0.4, cheek: 0.4 },
    { eye: OPEN, iris: 'green', hair: 'stone', browLen: 7, nose: 'straight', browSad: 0.5 },
    [CLOTHES.robe, 'leather'],
    [
      [BEARDS.moustache, 'stone'],
      [HAIR.receding, 'stone'],
    ],
  ),
  merchant_plain_1: stranger(
    { ...broad, skin: 'skinFair', cheek: 1 },
    { eye: EYES.merry, iris: 'blue', hair: 'wood', browLen: 6, blush: true, smirk: true },
    [WORK_CLOTHES.bodice, 'blue'],
    [
      [HAIR.parted, 'blond'],
      [WORK_HATS.coif, 'linen'],
    ],
  ),
  // keeps other people's books
  merchant_plain_2: stranger(
    { ...lean, skin: 'skinDark' },
    { eye: OPEN, iris: 'wood', hair: 'black', browLen: 7, nose: 'broad' },
    [CLOTHES.tunic, 'crimson'],
    [[HAIR.curls, 'black']],
    { over: quill },
  ),
};
