/*
 * Builds a third table of figures at load time through stranger, with five head shapes derived
 * from WOMAN and a handful of small painters for necks, earrings and marks. The painters fall into
 * two kinds. Those for the face are held to spots the canvas reports as face, so they work only
 * after the face is there; earrings, lenses and the eye patch have no such limit and may lie
 * beyond its edge. Most positions are plain canvas coordinates that do not follow the head, so
 * reshaping a head means checking its extras by eye. Painters that use skin must be given the same
 * skin as the head, since nothing compares the two.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { CLOTHES } from './clothes.ts';
import { EYES, type Head, PART } from './face.ts';
import { FOLK_BACK_HAIR, FOLK_HAIR } from './folk-hair.ts';
import { BACK_HAIR, HAIR } from './hair.ts';
import { HATS } from './hats.ts';
import type { Person } from './person.ts';
import { freckles, lens, lines, scar, WOMAN } from './recipe.ts';
import { STERN, stranger, wrinkles } from './stranger.ts';
import { WORK_CLOTHES } from './work-clothes.ts';
import { WORK_HATS } from './work-hats.ts';

/**
 * Without as const the nose would widen to string. Entries spread this after the eye and add their
 * own keys behind it, as witch_6 does with browY 5.
 */
const PLAIN = { browLen: 6, nose: 'straight' } as const;
/**
 * The spread copies whatever thick EYES.calm has, and the undefined after it blanks that value
 * out. Leaving the key away would keep the copied one, so the line is not redundant.
 */
const SMALL_EYES = { ...EYES.calm, thick: undefined };
/**
 * Built like the constant of the same name in the townsmen table but separate from it, so a change
 * to one leaves the other as it is.
 */
const TIRED = { ...EYES.narrow, tired: true };

/**
 * The widest build here, 26.8 units from far to near against 23.5 for WOMAN. Each entry that uses
 * it also adds thickNeck, which widens the neck to suit.
 */
const stout: Head = { ...WOMAN, far: 16.8, near: 43.6, jaw: 0.5, cheek: 1.5, chinY: 47.6 };
/**
 * The narrowest, 21.6 units across, with the most hollow cheek and the lowest chin. Three entries
 * shorten the chin again, to 48 or 48.6.
 */
const gaunt: Head = { ...WOMAN, far: 19.4, near: 41, jaw: 0.1, cheek: -1.3, chinY: 49.4 };
/**
 * Its jaw of 0.8 is the highest of the five, against 0.05 for WOMAN; adventurer_12 and knight_10
 * soften it to 0.5 and 0.4.
 */
const square: Head = { ...WOMAN, far: 17.8, near: 42.8, jaw: 0.8, cheek: 0.2, chinY: 47.6 };
/**
 * Derived from WOMAN and not from ELDER, so width, top and eye height stay hers and only jaw,
 * cheek and chin show the years. The wrinkles are no part of it; each entry has to add them as
 * marks.
 */
const old: Head = { ...WOMAN, jaw: 0.25, cheek: -0.6, chinY: 47.6 };
/**
 * Wider than WOMAN by 1.9 units while the chin rises from 46 to 45.8, so the face gets broader
 * without getting longer.
 */
const round: Head = { ...WOMAN, far: 17.6, near: 43, jaw: 0.3, cheek: 1, chinY: 45.8 };

/**
 * The crease bottoms out at y 45.4, which is 2.2 above the chin of stout at 47.6. It has to stay
 * above the chin line, because lines drops whatever falls outside the face.
 */
const doubleChin = (c: Canvas, head: Head): void => lines(c, head, [path('21,43.6 25,45.4 31,45.4 36,43')]);
/**
 * The place is chosen per figure, from 0.4 to 3 units right of the head's near edge: merchant_9
 * has near 43.6 and wears hers at 45.6. There is no clip, since it hangs beside the face.
 */
const earring = (c: Canvas, x: number, y: number, ramp: RampName = 'brass'): void => {
  c.ellipse(x, y, 1.9, 2.3, ramp, 4, { volume: 2 });
};
/**
 * Takes the skin while the table is built and returns the painter that later gets the canvas. As
 * onClothes it runs after the garment, so it covers the collar from x 20.6 to 43.4 and y 42 to 54.
 * Beyond x 38 the tone drops from 4 to 3 for shade. The skin has to be repeated by hand:
 * merchant_13 passes skinFair because her head inherits it from WOMAN.
 */
const thickNeck =
  (skin: RampName) =>
  (c: Canvas): void =>
    c.ellipse(32, 48, 11.4, 6, skin, (x) => (x > 38 ? 3 : 4), { part: PART.neck });
/** Wiped off with the back of a hand, as far as it went. */
const soot = (c: Canvas): void => {
  // Keeps the smears off hair and background where their outline runs past the face.
  const clip = (x: number, y: number) => c.partAt(x, y) === PART.face;
  // One smear lies low on the near cheek, the other on the brow above the eyes at 30. Both name
  // PART.face as their part, so sooty spots go on counting as face.
  for (const smear of [path('34,36 39,34 41,36 38,39 35,39'), path('24,21 30,20 32,22 26,24')])
    c.blob(smear, 'stone', 3.4, { clip, part: PART.face });
};
/**
 * Needs no head, because it paints in teal and not in a skin ramp, so the entry can hand the
 * function over directly as its marks.
 */
const paint = (c: Canvas): void => {
  const clip = (x: number, y: number) => c.partAt(x, y) === PART.face;
  // The upper stroke is the longer and lighter one, from x 36 to 40 in tone 4.
  c.line(path('36,37 40,36'), 'teal', 4, { clip });
  // One row lower, shorter at both ends and a tone darker, which gives the smudge a shaded
  // underside.
  c.line(path('37,38 39,38'), 'teal', 3, { clip });
};
/**
 * Two short strokes that fan out from x 40, one rising from 30 to 29 and one falling from 32 to
 * 33. They end at x 42, which is the near edge of WOMAN, and lines clips off anything past the
 * face.
 */
const crowsFeet: Point[][] = [path('40,30 42,29'), path('40,32 42,33')];

/** More women than the first of each class: of any age, build and trade. */
export const TOWNSWOMEN: Record<string, Person> = {
  // a captain who has led longer than her men have lived
  knight_4: stranger(
    { ...old, skin: 'skinTan', jaw: 0.45 },
    { eye: TIRED, iris: 'blue', hair: 'steel', nose: 'straight', browLen: 6, browY: 3, lips: 'blushing' },
    [CLOTHES.plate, 'darksteel'],
    [[FOLK_HAIR.wreath, 'silver']],
    {
      // A figure has a single marks hook, so two kinds of marks have to share one closure.
      marks: (c, e) => {
        // The exclamation mark is needed because marks is optional in Recipe, so the declared
        // return type includes undefined although wrinkles always returns a function.
        wrinkles({ ...old, skin: 'skinTan' })!(c, e);
        // Drawn second on purpose of overlap: at y 39 the scar passes x 38.1, right where the near
        // wrinkle begins at 38,39, and the later stroke stays on top.
        scar(c, { ...old, skin: 'skinTan' }, [36, 36], [41, 43]);
      },
    },
  ),
  // on guard since this morning
  knight_5: stranger(
    { ...round, skin: 'skinRuddy' },
    { eye: EYES.merry, iris: 'green', hair: 'ginger', nose: 'bulb', browLen: 5, lips: 'red' },
    [WORK_CLOTHES.quilted, 'crimson'],
    [
      [HAIR.parted, 'ginger'],
      [WORK_HATS.kettle, 'steel'],
    ],
    { marks: (c) => freckles(c, { ...round, skin: 'skinRuddy' }, 37) },
  ),
  knight_6: stranger(
    { ...WOMAN, skin: 'skinDark', jaw: 0.4, chinY: 47 },
    { eye: SMALL_EYES, iris: 'wood', hair: 'black', nose: 'broad', browThick: 2, browLen: 6, lips: 'red' },
    [WORK_CLOTHES.quilted, 'teal'],
    [[FOLK_HAIR.cloud, 'black']],
    { back: [[FOLK_BACK_HAIR.cloud, 'black']] },
  ),
  // as broad as the door
  mercenary_4: stranger(
    { ...square, skin: 'skinRuddy', far: 17, near: 43.8, chinY: 48.4 },
    { eye: SMALL_EYES, iris: 'green', hair: 'ginger', browLen: 6, nose: 'broad', lips: 'red' },
    [CLOTHES.fur, 'steel'],
    [[HAIR.twins, 'ginger']],
    {
      onClothes: thickNeck('skinRuddy'),
      // The head here leaves out the entry's own far, near and chin, which is harmless because
      // scar reads only the skin. Its tone 5 stroke runs from 33,36 to 38,43.
      marks: (c) => scar(c, { ...square, skin: 'skinRuddy' }, [34, 36], [39, 43]),
    },
  ),
  mercenary_5: stranger(
    { ...WOMAN, skin: 'skinDark', jaw: 0.5, cheek: -0.4, chinY: 47.6 },
    { eye: EYES.narrow, iris: 'green', hair: 'black', ...STERN, lips: 'red' },
    [WORK_CLOTHES.bodice, 'crimson'],
    [[FOLK_HAIR.ropes, 'black']],
    {
      // The band comes first so that the patch hides the stretch behind it.
      over: (c) => {
        // At x 35.6 the band is at about y 29.7, close to the middle of the patch, so it appears
        // to come out from under it on both sides.
        c.line(path('18,22 27,25 38,31 46,36'), 'ink', 0);
        // Covers x 31 to 40.2 and y 25.8 to 34.2, around the eye height of 30; this is the near
        // eye, while mercenary_10 has the far one covered.
        c.ellipse(35.6, 30, 4.6, 4.2, 'black', 2.6, { volume: 2, edge: -1 });
      },
    },
  ),
  // knows what grows where
  witch_5: stranger(
    { ...old, skin: 'skinRuddy' },
    { eye: EYES.old, iris: 'green', hair: 'white', nose: 'hook', browLen: 6 },
    [WORK_CLOTHES.shawl, 'leather'],
    [
      [HAIR.parted, 'silver'],
      [WORK_HATS.kerchief, 'green'],
    ],
    { marks: wrinkles({ ...old, skin: 'skinRuddy' }) },
  ),
  witch_6: stranger(
    gaunt,
    { eye: EYES.narrow, iris: 'steel', hair: 'brown', ...PLAIN, browY: 5 },
    [CLOTHES.gown, 'night'],
    [[FOLK_HAIR.knot, 'brown']],
    {
      over: (c) => {
        // Reaches x 19, slightly past the far edge of gaunt at 19.4, and is drawn in full because
        // lens does not clip.
        lens(c, 23, 31, 4, 'wood');
        lens(c, 34, 31, 4, 'wood');
      },
    },
  ),
  witch_7: stranger(
    round,
    { eye: EYES.bold, iris: 'teal', hair: 'ginger', browLen: 5 },
    [CLOTHES.robe, 'violet'],
    [[FOLK_HAIR.cloud, 'ginger']],
    { back: [[FOLK_BACK_HAIR.cloud, 'ginger']], marks: (c) => freckles(c, round, 37) },
  ),
  // has slept outdoors more often than in a bed
  adventurer_6: stranger(
    { ...WOMAN, skin: 'skinTan', jaw: 0.4, cheek: -0.5, chinY: 47.6 },
    { eye: TIRED, iris: 'green', hair: 'wood', ...PLAIN },
    [CLOTHES.fur, 'green'],
    [
      [HAIR.open, 'stone'],
      [HAIR.braid, 'stone'],
    ],
    { marks: (c) => lines(c, { ...WOMAN, skin: 'skinTan' }, crowsFeet) },
  ),
  adventurer_7: stranger(
    { ...WOMAN, skin: 'skinDark', jaw: 0.3, cheek: 0.5 },
    { eye: EYES.merry, iris: 'wood', hair: 'black', nose: 'broad', smirk: true, browLen: 6 },
    [CLOTHES.tunic, 'teal'],
    [
      [HAIR.curls, 'black'],
      [HATS.bandana, 'crimson'],
    ],
    { over: (c) => earring(c, 45, 37) },
  ),
  adventurer_8: stranger(
    { ...round, skin: 'skinTan' },
    { eye: EYES.merry, iris: 'blue', hair: 'wood', browLen: 5, smirk: true },
    [WORK_CLOTHES.bodice, 'green'],
    [
      [HAIR.twins, 'blond'],
      [WORK_HATS.straw, 'blond'],
    ],
    { marks: (c) => freckles(c, { ...round, skin: 'skinTan' }, 38) },
  ),
  adventurer_9: stranger(
    { ...WOMAN, far: 18, jaw: 0.4, cheek: 0.6 },
    { eye: EYES.narrow, iris: 'teal', hair: 'brown', nose: 'small', blush: true, browLen: 6 },
    [CLOTHES.scarf, 'crimson'],
    [
      [HAIR.waves, 'wood'],
      [WORK_HATS.knitted, 'green'],
    ],
  ),
  paladin_5: stranger(
    { ...round, skin: 'skinRuddy', chinY: 46.8 },
    { eye: EYES.old, iris: 'blue', hair: 'white', nose: 'bulb', smirk: true },
    [CLOTHES.robe, 'black'],
    [[WORK_HATS.wimple, 'black']],
    { marks: wrinkles({ ...round, skin: 'skinRuddy' }) },
  ),
  // washes wounds, and no longer asks whose
  paladin_6: stranger(
    { ...gaunt, skin: 'skinTan', chinY: 48 },
    { eye: TIRED, iris: 'wood', hair: 'brown', browSad: 0.8, nose: 'straight' },
    [CLOTHES.apron, 'blue'],
    [[WORK_HATS.kerchief, 'white']],
  ),
  paladin_7: stranger(
    { ...WOMAN, skin: 'skinRuddy', jaw: 0.6, cheek: 0.2, chinY: 47 },
    {
      eye: SMALL_EYES,
      iris: 'green',
      hair: 'brown',
      nose: 'straight',
      browLen: 6,
      browSad: 0.5,
      lips: 'blushing',
    },
    [CLOTHES.vestment, 'crimson'],
    [[FOLK_HAIR.wreath, 'brown']],
  ),
  // keeps an inn
  merchant_6: stranger(
    { ...stout, skin: 'skinRuddy' },
    { eye: EYES.merry, iris: 'wood', hair: 'brown', nose: 'bulb', blush: true, smirk: true, browLen: 6 },
    [CLOTHES.apron, 'linen'],
    [
      [HAIR.parted, 'brown'],
      [WORK_HATS.coif, 'white'],
    ],
    { onClothes: thickNeck('skinRuddy'), marks: (c) => doubleChin(c, { ...stout, skin: 'skinRuddy' }) },
  ),
  merchant_7: stranger(
    gaunt,
    {
      eye: { ...EYES.narrow, droop: 1 },
      iris: 'violet',
      hair: 'silver',
      nose: 'hook',
      browY: 5,
      lips: 'red',
      mouthY: 42,
    },
    [CLOTHES.gown, 'black'],
    [[FOLK_HAIR.ringlets, 'silver']],
    { over: (c) => earring(c, 44, 40, 'white') },
  ),
  // from beyond the passes
  merchant_8: stranger(
    { ...WOMAN, skin: 'skinTan', far: 17.4, near: 43, jaw: 0.2, cheek: 0.8 },
    { eye: { ...EYES.narrow, thick: 1 }, iris: 'wood', hair: 'black', nose: 'small', blush: true },
    [CLOTHES.coat, 'blue'],
    [
      [HAIR.twins, 'black'],
      [WORK_HATS.fur, 'wood'],
    ],
  ),
  merchant_9: stranger(
    { ...stout, skin: 'skinDark', cheek: 0.8, jaw: 0.3 },
    { eye: SMALL_EYES, iris: 'wood', hair: 'black', nose: 'broad', lips: 'red', browLen: 6, mouthY: 41 },
    [WORK_CLOTHES.shawl, 'brass'],
    [[WORK_HATS.wrap, 'copper']],
    { onClothes: thickNeck('skinDark'), over: (c) => earring(c, 45.6, 39) },
  ),
  merchant_10: stranger(
    { ...old, skin: 'skinRuddy', cheek: -1 },
    { eye: EYES.old, iris: 'steel', hair: 'white', nose: 'hook', browLen: 6, browSad: 0.6 },
    [WORK_CLOTHES.shawl, 'blue'],
    [[FOLK_HAIR.wisps, 'white']],
    { marks: wrinkles({ ...old, skin: 'skinRuddy' }) },
  ),
  mercenary_8: stranger(
    { ...WOMAN, skin: 'skinTan', jaw: 0.2 },
    {
      eye: EYES.narrow,
      iris: 'green',
      hair: 'black',
      browLen: 6,
      nose: 'straight',
      lips: 'red',
      smirk: true,
    },
    [CLOTHES.cloak, 'plum'],
    [[FOLK_HAIR.shaved, 'plum']],
    { over: (c) => earring(c, 44, 37, 'silver') },
  ),
  // has written more books than she has read aloud
  witch_9: stranger(
    { ...old, skin: 'skinDark' },
    { eye: EYES.old, iris: 'wood', hair: 'white', browLen: 6, nose: 'broad' },
    [CLOTHES.vestment, 'blue'],
    [[FOLK_HAIR.cloud, 'silver']],
    {
      marks: wrinkles({ ...old, skin: 'skinDark' }),
      // One ring from x 31 to 39 in the default brass. Unlike merchant_11 she gets no chain, since
      // lens draws only the ring and its glint.
      over: (c) => lens(c, 35, 31, 4),
    },
  ),
  // comes straight from the pit
  adventurer_12: stranger(
    { ...square, skin: 'skinRuddy', jaw: 0.5 },
    { eye: EYES.bold, iris: 'steel', hair: 'brown', browLen: 6, nose: 'bulb' },
    [CLOTHES.tunic, 'stone'],
    [
      [HAIR.swept, 'brown'],
      [HATS.headband, 'linen'],
    ],
    { back: [[BACK_HAIR.tail, 'brown']], marks: soot },
  ),
  adventurer_13: stranger(
    { ...gaunt, skin: 'skinTan', chinY: 48 },
    { eye: EYES.old, iris: 'wood', hair: 'steel', browLen: 6, nose: 'hook', lips: 'blushing' },
    [CLOTHES.wrap, 'crimson'],
    [
      [HAIR.parted, 'silver'],
      [HAIR.braid, 'silver'],
      [HATS.headband, 'teal'],
    ],
    {
      back: [[BACK_HAIR.long, 'silver']],
      marks: wrinkles({ ...gaunt, skin: 'skinTan' }),
    },
  ),
  merchant_13: stranger(
    { ...stout, cheek: 1.2, chinY: 47 },
    {
      eye: { ...EYES.narrow, droop: 1 },
      iris: 'blue',
      hair: 'wood',
      browLen: 6,
      browY: 5,
      nose: 'straight',
      lips: 'red',
    },
    [CLOTHES.gown, 'crimson'],
    [[FOLK_HAIR.ringlets, 'blond']],
    { onClothes: thickNeck('skinFair'), over: (c) => earring(c, 44, 38, 'white') },
  ),
  // hears the deer before the dogs do
  adventurer_15: stranger(
    { ...WOMAN, skin: 'skinRuddy', jaw: 0.2 },
    { eye: EYES.narrow, iris: 'green', hair: 'brown', browLen: 6, nose: 'straight', lips: 'red' },
    [CLOTHES.scarf, 'blue'],
    [[HAIR.pixie, 'wood']],
    {
      // Rows 37 and 38, in the ruddy skin of her head; plain WOMAN would bring in skinFair.
      marks: (c) => freckles(c, { ...WOMAN, skin: 'skinRuddy' }, 37),
      // Two units right of the near edge at 42, in the default brass.
      over: (c) => earring(c, 44, 37),
    },
  ),
  knight_10: stranger(
    { ...square, skin: 'skinDark', jaw: 0.4 },
    { eye: SMALL_EYES, iris: 'wood', hair: 'black', browLen: 6, nose: 'broad', lips: 'red' },
    [CLOTHES.plate, 'brass'],
    [[FOLK_HAIR.knot, 'black']],
    { over: (c) => earring(c, 45, 38) },
  ),
  // paints signs for inns
  merchant_15: stranger(
    { ...round, skin: 'skinTan' },
    { eye: EYES.merry, iris: 'green', hair: 'black', browLen: 6, nose: 'small', smirk: true },
    [CLOTHES.apron, 'violet'],
    [
      [HAIR.waves, 'black'],
      [HATS.cap, 'violet'],
    ],
    { marks: paint },
  ),
  paladin_9: stranger(
    { ...gaunt, chinY: 48.6 },
    { eye: EYES.old, iris: 'ice', hair: 'silver', browLen: 6, nose: 'hook' },
    [CLOTHES.vestment, 'white'],
    [
      [HAIR.parted, 'white'],
      [HATS.hood, 'stone'],
    ],
    { back: [[BACK_HAIR.short, 'silver']], marks: wrinkles(gaunt) },
  ),
  mercenary_11: stranger(
    { ...stout, skin: 'skinTan', cheek: 0.8, jaw: 0.7 },
    {
      eye: EYES.narrow,
      iris: 'wood',
      hair: 'black',
      browLen: 7,
      browThick: 2,
      nose: 'broad',
      lips: 'blushing',
    },
    [CLOTHES.scale, 'leather'],
    [[HAIR.bob, 'brown']],
    { onClothes: thickNeck('skinTan'), over: (c) => earring(c, 45.6, 38, 'silver') },
  ),
};
