/*
 * Turns scene functions into painters, each keyed by the path of the image it yields. A table ties
 * names to scenes, and a loop makes a still from each entry; three scenes also get an animated
 * sheet. No scene is painted while the module loads, because each painter is a closure that waits
 * to be called.
 */
import type { Painter, PainterGroup } from '../painters.ts';
import { type Backdrop, moving, still } from './backdrop.ts';
import {
  carvedWorld,
  chosenFate,
  chronicler,
  eternal,
  fireHeir,
  guardian,
  tyrant,
  ulvenmark,
} from './chapters.ts';
import { appraisalVoid, court, gallery, scriptorium, vault } from './indoors.ts';
import { letterFall, letterLight, letterLoss, letterTurn } from './letters.ts';
import { dragonVale, marchGate, nightMarket, openRoad, smithRow, square, warCamp } from './outdoors.ts';
import { decades, emptyWorkshop, firstVisitor, ironCry, mastersEnd, reopen } from './stories.ts';
import { title } from './title.ts';

const SCENES: Record<string, Backdrop> = {
  title,
  gallery,
  void: appraisalVoid,
  story_masters_end: mastersEnd,
  story_empty_workshop: emptyWorkshop,
  story_decades: decades,
  story_iron_cry: ironCry,
  story_first_visitor: firstVisitor,
  story_reopen: reopen,
  story_letter_turn: letterTurn,
  story_letter_light: letterLight,
  story_letter_loss: letterLoss,
  story_letter_fall: letterFall,
  chapter_1: fireHeir,
  chapter_2: chosenFate,
  chapter_3: carvedWorld,
  chapter_4: ulvenmark,
  ending_guardian: guardian,
  ending_tyrant: tyrant,
  ending_chronicler: chronicler,
  ending_eternal: eternal,
  place_vault: vault,
  place_nightmarket: nightMarket,
  place_dragonvale: dragonVale,
  place_court: court,
  place_scriptorium: scriptorium,
  place_warcamp: warCamp,
  place_road: openRoad,
  place_marchgate: marchGate,
  place_square: square,
  place_smithrow: smithRow,
};
/**
 * Looked up by scene name when a still is painted. A scene without an entry, such as chapter_1,
 * passes undefined, and a key that SCENES lacks is never read.
 */
const RISE: Record<string, number> = {
  story_decades: 25,
  chapter_2: 47,
  chapter_4: 30,
  ending_guardian: 50,
  ending_tyrant: 38,
  ending_chronicler: 52,
  ending_eternal: 46,
  place_nightmarket: 40,
  place_scriptorium: 44,
  place_warcamp: 48,
  place_road: 46,
  place_marchgate: 28,
  place_square: 34,
  place_smithrow: 34,
};
/**
 * The number of frames must match the scene's own cycle: gallery divides its frame by 6 and
 * appraisalVoid by 8, so another count would break the loop.
 */
const painters: Record<string, Painter> = {
  'backgrounds/title.sheet': () => moving(title, 8),
  'backgrounds/gallery.sheet': () => moving(gallery, 6),
  'backgrounds/void.sheet': () => moving(appraisalVoid, 8),
};
for (const [name, scene] of Object.entries(SCENES)) {
  painters[`backgrounds/${name}`] = () => still(scene, 0, RISE[name]);
}

export const PLACES: PainterGroup = { source: 'places/index.ts', painters };
