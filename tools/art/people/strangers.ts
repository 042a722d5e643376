/*
 * Builds a table of finished figures while the module loads, one stranger call per entry, keyed by
 * class and number. Each call takes a head, a look, a garment, the worn pieces in paint order
 * (beard, then hair, then hat) and optional extras. Marks get a head of their own, from which only
 * the skin is used: it must name the same skin as the painted head, while a differing jaw or cheek
 * does no harm, as in mercenary_2. The numbers go on in the tables of townsmen and townswomen
 * without a key occurring twice, so a new figure needs a number free in all three if they are ever
 * to be joined.
 */
import { CLOTHES } from './clothes.ts';
import { EYES, type Head } from './face.ts';
import { BACK_HAIR, BEARDS, HAIR } from './hair.ts';
import { HATS } from './hats.ts';
import type { Person } from './person.ts';
import { ELDER, freckles, GIANT, lens, MAN, scar, WOMAN } from './recipe.ts';
import { HEAVY, STERN, stranger, wrinkles } from './stranger.ts';

/**
 * Being a const, this keeps the literal type 'skinTan'; declared with let it would widen to
 * string. The head and its marks can then name the skin through one constant and stay in step.
 */
const tan = 'skinTan';
const dark = 'skinDark';
const ruddy = 'skinRuddy';
/**
 * Named because merchant_3 needs it twice, as the painted head and as the source of skin for her
 * wrinkles. Skin, width, top and eye height still come from WOMAN, so a change there carries over;
 * the chin drops from 46 to 47.
 */
const oldWoman: Head = { ...WOMAN, jaw: 0.2, cheek: -0.4, chinY: 47 };
/** Further faces of each class, by the name of the class and their number. */
export const STRANGERS: Record<string, Person> = {
  knight_2: stranger(
    { ...WOMAN, skin: tan, jaw: 0.2 },
    { eye: EYES.sharp, iris: 'wood', hair: 'black', lips: 'blushing' },
    [CLOTHES.plate, 'steel'],
    [[HAIR.swept, 'black']],
    { back: [[BACK_HAIR.tail, 'black']] },
  ),
  knight_3: stranger(
    { ...GIANT, skin: ruddy },
    { eye: EYES.old, iris: 'blue', hair: 'silver', ...HEAVY, mouthY: 42 },
    [CLOTHES.plate, 'darksteel'],
    [
      [BEARDS.full, 'silver'],
      [HAIR.receding, 'silver'],
    ],
  ),
  mercenary_2: stranger(
    { ...WOMAN, skin: ruddy, jaw: 0.3 },
    { eye: EYES.bold, iris: 'green', hair: 'ginger', smirk: true },
    [CLOTHES.fur, 'darkwood'],
    [[HAIR.mane, 'ginger']],
    { marks: (c) => scar(c, { ...WOMAN, skin: ruddy }, [36, 24], [40, 38]) },
  ),
  mercenary_3: stranger(
    { ...MAN, skin: dark, jaw: 0.9 },
    { eye: EYES.calm, iris: 'wood', hair: 'black', ...HEAVY },
    [CLOTHES.scale, 'darksteel'],
    [
      [BEARDS.goatee, 'black'],
      [HAIR.cropped, 'black'],
    ],
  ),
  witch_2: stranger(
    ELDER,
    { eye: EYES.old, iris: 'teal', hair: 'white', nose: 'hook' },
    [CLOTHES.robe, 'blue'],
    [
      [BEARDS.long, 'white'],
      [HAIR.receding, 'white'],
    ],
    { marks: wrinkles(ELDER) },
  ),
  witch_3: stranger(
    { ...WOMAN, skin: dark },
    { eye: EYES.calm, iris: 'brass', hair: 'black', lips: 'red' },
    [CLOTHES.robe, 'teal'],
    [
      [HAIR.straight, 'black'],
      [HATS.circlet, 'brass'],
    ],
    { back: [[BACK_HAIR.long, 'black']] },
  ),
  witch_4: stranger(
    { ...MAN, skin: 'skinPale', jaw: 0.1 },
    { eye: EYES.narrow, iris: 'violet', hair: 'plum', nose: 'straight' },
    [CLOTHES.cloak, 'night'],
    [[HAIR.side, 'plum']],
    {
      // The rings go on through a closure because lens needs a canvas, which exists only when the
      // figure is painted.
      over: (c) => {
        // Radius 4 around 25 spans x 21 to 29 and y 28 to 36, and the white glint falls at 23.4,
        // 30.
        lens(c, 25, 32, 4);
        // Spans x 32 to 40, which leaves a bridge of 3 units between the rings. Larger radii would
        // close it, and at 5.5 the rings would touch.
        lens(c, 36, 32, 4);
      },
    },
  ),
  adventurer_2: stranger(
    WOMAN,
    { eye: EYES.round, iris: 'teal', hair: 'ginger', openSmile: true, blush: true },
    [CLOTHES.scarf, 'green'],
    [
      [HAIR.parted, 'ginger'],
      [HAIR.braid, 'ginger'],
    ],
    { marks: (c) => freckles(c, WOMAN, 38), back: [[BACK_HAIR.short, 'ginger']] },
  ),
  adventurer_3: stranger(
    { ...ELDER, skin: tan },
    { eye: EYES.old, iris: 'green', hair: 'steel', ...STERN },
    [CLOTHES.cloak, 'leather'],
    [
      [BEARDS.full, 'steel'],
      [HAIR.side, 'steel'],
      [HATS.cap, 'green'],
    ],
    { marks: wrinkles({ ...ELDER, skin: tan }) },
  ),
  adventurer_4: stranger(
    { ...WOMAN, skin: tan, jaw: 0.1 },
    { eye: EYES.bold, iris: 'wood', hair: 'black', smirk: true },
    [CLOTHES.tunic, 'crimson'],
    [
      [HAIR.bob, 'black'],
      [HATS.bandana, 'linen'],
    ],
  ),
  adventurer_5: stranger(
    { ...MAN, skin: dark, jaw: 0.4 },
    { eye: EYES.merry, iris: 'wood', hair: 'black', browThick: 2, browLen: 7, openSmile: true },
    [CLOTHES.wrap, 'copper'],
    [[HAIR.curls, 'black']],
  ),
  paladin_2: stranger(
    { ...MAN, jaw: 0.35 },
    { eye: EYES.soft, iris: 'blue', hair: 'brown', nose: 'straight', browLen: 6 },
    [CLOTHES.vestment, 'white'],
    [[HAIR.cropped, 'wood']],
  ),
  paladin_3: stranger(
    { ...WOMAN, skin: tan },
    { eye: EYES.calm, iris: 'wood', hair: 'brown', lips: 'blushing' },
    [CLOTHES.vestment, 'blue'],
    [
      [HAIR.parted, 'brown'],
      [HATS.veil, 'white'],
    ],
  ),
  paladin_4: stranger(
    { ...ELDER, skin: ruddy },
    { eye: EYES.merry, iris: 'blue', hair: 'white', nose: 'bulb' },
    [CLOTHES.robe, 'linen'],
    [
      [BEARDS.goatee, 'white'],
      [HAIR.receding, 'white'],
    ],
    { marks: wrinkles({ ...ELDER, skin: ruddy }) },
  ),
  merchant_2: stranger(
    { ...WOMAN, skin: ruddy, cheek: 0.9 },
    { eye: EYES.merry, iris: 'wood', hair: 'ginger', lips: 'red', blush: true },
    [CLOTHES.coat, 'plum'],
    [
      [HAIR.updo, 'ginger'],
      [HATS.circlet, 'brass'],
    ],
  ),
  merchant_3: stranger(
    oldWoman,
    { eye: EYES.old, iris: 'blue', hair: 'silver' },
    [CLOTHES.wrap, 'violet'],
    [[HAIR.updo, 'silver']],
    { marks: wrinkles(oldWoman) },
  ),
  merchant_4: stranger(
    { ...MAN, skin: dark, cheek: 0.6 },
    { eye: EYES.calm, iris: 'wood', hair: 'black', ...STERN, smirk: true },
    [CLOTHES.coat, 'brass'],
    [
      [BEARDS.full, 'black'],
      [HATS.turban, 'violet'],
    ],
  ),
  merchant_5: stranger(
    { ...MAN, jaw: 0.2, chinY: 47 },
    { eye: EYES.narrow, iris: 'green', hair: 'blond', browLen: 6, nose: 'small', smirk: true },
    [CLOTHES.coat, 'blue'],
    [[HAIR.parted, 'blond']],
  ),
};
