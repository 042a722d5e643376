/*
 * Builds a second table of figures at load time through stranger, from the stock heads and two
 * builds of its own. In each look the order of keys matters: a preset such as HEAVY or STERN is
 * spread first and single values after it replace its fields, so mercenary_9 keeps the heavy brows
 * but has a broad nose. Beards come before hair and hair before hats, because the worn list is
 * painted from first to last. Marks on the face take a head only for its skin, which is why
 * knight_9 can pass plain MAN for his freckles although his own cheek, jaw and chin differ.
 * Lenses, chain and eye patch use fixed canvas coordinates and have to be moved by hand when a
 * head changes.
 */
import { path } from '../kit/path.ts';
import { CLOTHES } from './clothes.ts';
import { EYES, type Head } from './face.ts';
import { FOLK_HAIR } from './folk-hair.ts';
import { BACK_HAIR, BEARDS, HAIR } from './hair.ts';
import { HATS } from './hats.ts';
import type { Person } from './person.ts';
import { ELDER, freckles, GIANT, lens, lines, MAN, scar } from './recipe.ts';
import { HEAVY, STERN, stranger, wrinkles } from './stranger.ts';
import { WORK_CLOTHES } from './work-clothes.ts';
import { WORK_HATS } from './work-hats.ts';

/**
 * Against GIANT only three values really change: top goes from 11 to 12, eyeY from 28 to 30 and
 * cheek from 0.4 to 1.6. Far, near and chinY repeat what GIANT has, which pins them here if GIANT
 * is altered, while jaw 1 is inherited. The eye height matters to merchant_11, whose lens is
 * placed for it.
 */
const stout: Head = { ...GIANT, top: 12, eyeY: 30, far: 16.4, near: 44, cheek: 1.6, chinY: 49 };
/**
 * Narrower than MAN, 22.4 units from far to near instead of 24.6, with a hollow cheek and a chin
 * one unit lower. The skin stays skinFair unless an entry names another, and several entries also
 * pull the chin back to 48.
 */
const lean: Head = { ...MAN, far: 19, near: 41.4, jaw: 0.2, cheek: -1, chinY: 49 };

/**
 * A copy, so the entries that use EYES.narrow directly are not changed by the added flag.
 */
const TIRED = { ...EYES.narrow, tired: true };

/** More men than the first of each class: of any age, build and trade. */
export const TOWNSMEN: Record<string, Person> = {
  // keeps the north gate
  knight_7: stranger(
    { ...MAN, skin: 'skinRuddy', jaw: 0.8, cheek: 0.4 },
    { eye: EYES.narrow, iris: 'blue', hair: 'wood', ...HEAVY },
    [WORK_CLOTHES.quilted, 'blue'],
    [
      [BEARDS.moustache, 'wood'],
      [HAIR.cropped, 'wood'],
      [WORK_HATS.kettle, 'darksteel'],
    ],
  ),
  knight_8: stranger(
    { ...MAN, skin: 'skinDark', jaw: 0.7 },
    { eye: EYES.calm, iris: 'wood', hair: 'silver', nose: 'broad', browThick: 2, browLen: 7 },
    [CLOTHES.plate, 'steel'],
    [
      [BEARDS.goatee, 'silver'],
      [HAIR.cropped, 'silver'],
    ],
  ),
  mercenary_6: stranger(
    { ...GIANT, skin: 'skinRuddy' },
    { eye: EYES.narrow, iris: 'green', hair: 'ginger', ...HEAVY, mouthY: 42 },
    [CLOTHES.bare, 'leather'],
    [[BEARDS.full, 'ginger']],
    { marks: (c) => lines(c, { ...GIANT, skin: 'skinRuddy' }, [path('24,12 22,20'), path('38,11 39,19')]) },
  ),
  // from beyond the passes
  mercenary_7: stranger(
    { ...MAN, skin: 'skinTan', cheek: 0.5, jaw: 0.4 },
    { eye: { ...EYES.narrow, thick: 1 }, iris: 'wood', hair: 'black', ...STERN, nose: 'small' },
    [WORK_CLOTHES.quilted, 'wood'],
    [
      [BEARDS.goatee, 'black'],
      [FOLK_HAIR.topknot, 'black'],
    ],
  ),
  witch_8: stranger(
    lean,
    { eye: EYES.bold, iris: 'brass', hair: 'stone', nose: 'hook', browThick: 2, browLen: 6 },
    [CLOTHES.apron, 'teal'],
    [[HAIR.mane, 'stone']],
    { marks: wrinkles(lean) },
  ),
  adventurer_10: stranger(
    { ...ELDER, skin: 'skinTan', jaw: 0.7, cheek: 0 },
    { eye: EYES.old, iris: 'blue', hair: 'white', ...HEAVY },
    [CLOTHES.scarf, 'blue'],
    [
      [BEARDS.full, 'white'],
      [HAIR.cropped, 'white'],
      [WORK_HATS.knitted, 'crimson'],
    ],
    { marks: wrinkles({ ...ELDER, skin: 'skinTan' }) },
  ),
  adventurer_11: stranger(
    { ...MAN, jaw: 0.7, skin: 'skinFair' },
    { eye: EYES.calm, iris: 'ice', hair: 'blond', ...STERN },
    [CLOTHES.fur, 'night'],
    [
      [BEARDS.full, 'blond'],
      [HAIR.open, 'blond'],
    ],
    { back: [[BACK_HAIR.long, 'blond']] },
  ),
  paladin_8: stranger(
    { ...stout, skin: 'skinRuddy' },
    { eye: EYES.merry, iris: 'wood', hair: 'brown', nose: 'bulb', smirk: true, browLen: 6 },
    [CLOTHES.robe, 'wood'],
    [[FOLK_HAIR.tonsure, 'brown']],
  ),
  merchant_11: stranger(
    stout,
    { eye: EYES.narrow, iris: 'steel', hair: 'stone', nose: 'straight', browLen: 6 },
    [CLOTHES.coat, 'crimson'],
    [[HAIR.crown, 'stone']],
    {
      // Both strokes lack a clip to the face, so the chain may run on below the chin and over the
      // coat.
      over: (c) => {
        // A single ring from x 30.4 to 39.6 and y 26.4 to 35.6, set around the eye height of 30
        // that stout fixes. With no ramp given it is brass, and the chain below names the same
        // ramp to match.
        lens(c, 35, 31, 4.6);
        // Starts at 39,34, which is 5 units from the centre of the lens and so just outside its
        // radius of 4.6, and ends at 40,50, below the chin at 49.
        c.line(path('39,34 42,42 40,50'), 'brass', 4);
      },
    },
  ),
  // walks from fair to fair
  merchant_12: stranger(
    { ...lean, skin: 'skinTan' },
    { eye: EYES.merry, iris: 'green', hair: 'brown', nose: 'hook', smirk: true, browLen: 6 },
    [CLOTHES.pack, 'green'],
    [
      [BEARDS.stubble, 'brown'],
      [HAIR.tousled, 'brown'],
      [WORK_HATS.straw, 'parchment'],
    ],
  ),
  knight_9: stranger(
    { ...MAN, cheek: 0.8, jaw: 0.2, chinY: 47 },
    { eye: EYES.bold, iris: 'blue', hair: 'ginger', nose: 'bulb', browLen: 5, blush: true },
    [WORK_CLOTHES.quilted, 'green'],
    [[HAIR.curls, 'ginger']],
    { marks: (c) => freckles(c, MAN, 37) },
  ),
  mercenary_9: stranger(
    { ...MAN, skin: 'skinDark', jaw: 0.9 },
    { eye: EYES.narrow, iris: 'wood', hair: 'steel', ...HEAVY, nose: 'broad' },
    [CLOTHES.bare, 'crimson'],
    [
      [BEARDS.full, 'steel'],
      [HAIR.cropped, 'steel'],
    ],
  ),
  // has given his eye, and no account of it
  mercenary_10: stranger(
    { ...MAN, skin: 'skinTan', jaw: 0.7, cheek: -0.4 },
    { eye: EYES.old, iris: 'steel', hair: 'steel', ...STERN },
    [CLOTHES.cloak, 'darksteel'],
    [
      [BEARDS.stubble, 'steel'],
      [HAIR.side, 'steel'],
    ],
    {
      // The band is drawn before the patch, so the patch covers it wherever the two meet.
      over: (c) => {
        // Runs the full width of the head, from x 18 to 46, and is not held to the face, so it can
        // cross the hair as well.
        c.line(path('18,25 27,24 38,20 46,17'), 'ink', 0);
        // Covers x 18 to 26 and y 26.2 to 34.6, around the eye height of 30 that the head takes
        // from MAN. His left edge is at 18, so the patch reaches right to it.
        c.ellipse(22, 30.4, 4, 4.2, 'black', 2.6, { volume: 2, edge: -1 });
      },
    },
  ),
  // copies deeds all day
  witch_10: stranger(
    { ...lean, chinY: 48 },
    { eye: TIRED, iris: 'wood', hair: 'wood', nose: 'hook', browLen: 6, browSad: 0.7 },
    [CLOTHES.robe, 'stone'],
    [
      [BEARDS.moustache, 'wood'],
      [HAIR.receding, 'wood'],
    ],
    {
      // The head here is lean, whose far edge is at 19, and the first ring reaches exactly that
      // far.
      over: (c) => {
        // Spans x 19 to 27; steel is named because the default would be brass.
        lens(c, 23, 31, 4, 'steel');
        // Spans x 30 to 38, leaving the same bridge of 3 units as the rings of witch_4, though the
        // pair sits two units further left and one higher.
        lens(c, 34, 31, 4, 'steel');
      },
    },
  ),
  adventurer_14: stranger(
    { ...lean, skin: 'skinDark', cheek: -0.4 },
    { eye: EYES.calm, iris: 'wood', hair: 'black', ...STERN },
    [CLOTHES.wrap, 'linen'],
    [
      [BEARDS.full, 'black'],
      [HATS.hood, 'linen'],
    ],
    { back: [[BACK_HAIR.short, 'black']] },
  ),
  merchant_14: stranger(
    { ...ELDER, skin: 'skinTan' },
    { eye: EYES.merry, iris: 'wood', hair: 'white', nose: 'hook', browThick: 2, browLen: 7 },
    [CLOTHES.coat, 'green'],
    [
      [BEARDS.long, 'white'],
      [WORK_HATS.fur, 'darkwood'],
    ],
    { marks: wrinkles({ ...ELDER, skin: 'skinTan' }) },
  ),
  merchant_16: stranger(
    { ...stout, skin: 'skinRuddy', cheek: 1 },
    { eye: EYES.narrow, iris: 'blue', hair: 'white', ...HEAVY },
    [CLOTHES.apron, 'white'],
    [[BEARDS.moustache, 'white']],
  ),
  witch_11: stranger(
    { ...lean, skin: 'skinDark', chinY: 48 },
    { eye: EYES.sharp, iris: 'brass', hair: 'black', nose: 'straight', browLen: 6 },
    [CLOTHES.robe, 'green'],
    [[HATS.turban, 'white']],
  ),
  // asks what the lock on the door is worth
  adventurer_16: stranger(
    { ...MAN, jaw: 0.3, cheek: -0.6 },
    { eye: EYES.narrow, iris: 'green', hair: 'brown', browThick: 2, browLen: 7, nose: 'hook', smirk: true },
    [CLOTHES.cloak, 'green'],
    [
      [BEARDS.stubble, 'brown'],
      [HAIR.tousled, 'brown'],
      [HATS.hood, 'green'],
    ],
    { back: [[BACK_HAIR.short, 'brown']] },
  ),
  mercenary_12: stranger(
    { ...MAN, skin: 'skinTan', jaw: 0.3 },
    { eye: EYES.sharp, iris: 'wood', hair: 'black', nose: 'straight', browThick: 2, browLen: 6, smirk: true },
    [CLOTHES.coat, 'night'],
    [
      [BEARDS.goatee, 'black'],
      [HAIR.waves, 'black'],
      [HATS.bandana, 'night'],
    ],
  ),
  adventurer_17: stranger(
    { ...GIANT, skin: 'skinTan' },
    { eye: EYES.bold, iris: 'green', hair: 'black', ...HEAVY, mouthY: 42 },
    [CLOTHES.fur, 'darkwood'],
    [
      [BEARDS.long, 'black'],
      [HAIR.curls, 'black'],
    ],
  ),
  paladin_10: stranger(
    { ...MAN, cheek: 1, jaw: 0.1, chinY: 46.6 },
    { eye: EYES.bold, iris: 'wood', hair: 'black', nose: 'small', browLen: 5, blush: true },
    [CLOTHES.robe, 'wood'],
    [[HAIR.mop, 'black']],
    { marks: (c) => freckles(c, MAN, 37) },
  ),
  // sleeps in his mail
  knight_11: stranger(
    { ...MAN, skin: 'skinTan', jaw: 0.9 },
    { eye: TIRED, iris: 'green', hair: 'black', ...STERN, nose: 'hook' },
    [CLOTHES.cloak, 'crimson'],
    [
      [BEARDS.stubble, 'black'],
      [WORK_HATS.mail, 'steel'],
    ],
    { marks: (c) => scar(c, { ...MAN, skin: 'skinTan' }, [35, 36], [39, 43]) },
  ),
};
