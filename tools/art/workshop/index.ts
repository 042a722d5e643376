/*
 * Gathers the workshop's pictures in one table, from a name to a function that paints it, and
 * hands the table on as a group. Filling the table paints nothing; a picture is made when its
 * function is called. Objects go through layer for a still or layerSheet for a strip of frames,
 * each cut from the stage by its box. The whole room is the exception: there every object is laid
 * uncut over the background.
 */
import type { Canvas } from '../kit/canvas.ts';
import type { Painter, PainterGroup } from '../painters.ts';
import { sword } from '../scenes/swords.ts';
import { appraisalTable, counter, displayCase, materials } from './furniture.ts';
import { anvil, broom, cat, forge, plant, quench, rug } from './hearth.ts';
import { room } from './room.ts';
import { type Box, layer, layerSheet, type Paint, WHOLE } from './stage.ts';
import { board, crystal, door, lantern, map, shelf } from './wall.ts';

function showcase(c: Canvas, frame: number): void {
  displayCase(c, frame, sword('holy', 'one_hand', 'legendary'));
}

/**
 * Variants of an object share its box, so a door that opens or a forge that grows lands on the
 * same spot as the picture it replaces.
 */
const DOOR: Box = [108, 28, 52, 86];
const FORGE: Box = [4, 8, 102, 105];
const MATERIALS: Box = [190, 96, 40, 36];
const CRYSTAL: Box = [258, 8, 30, 78];

/** Objects that have a still and a sheet. */
const ANIMATED: Record<string, readonly [Paint, Box]> = {
  shelf: [shelf, WHOLE],
  forge: [(c, f) => forge(c, f), FORGE],
  anvil: [anvil, [26, 93, 44, 47]],
  appraisal: [appraisalTable, [148, 88, 46, 50]],
  materials: [(c, f) => materials(c, f), MATERIALS],
  crystal: [(c, f) => crystal(c, f), CRYSTAL],
  quench: [quench, [59, 102, 19, 30]],
  lantern: [lantern, [163, 21, 18, 20]],
  counter: [counter, WHOLE],
  displaycase: [showcase, WHOLE],
  board: [board, [172, 14, 30, 50]],
  map: [map, [210, 14, 58, 96]],
};
/**
 * The door needs its wrappers: its second parameter is how far it stands open, so a frame number
 * passed straight through would swing it. Its sheet has four frames, one for each value in the
 * list.
 */
const painters: Record<string, Painter> = {
  'objects/door': () => layer((c) => door(c), DOOR),
  'objects/door_open': () => layer((c) => door(c, 1), DOOR),
  'objects/door_open.sheet': () => layerSheet((c, f) => door(c, [0.35, 0.8, 1, 0.6][f]), DOOR, 4),
  'objects/broom': () => layer(broom, [154, 99, 15, 34]),
  'objects/plant': () => layer(plant, [107, 110, 13, 25]),
  'objects/rug': () => layer(rug, [14, 112, 85, 30]),
  'objects/cat': () => layer(cat, [25, 112, 23, 16]),
  'objects/displaycase_empty': () => layer((c, f) => displayCase(c, f), WHOLE),
  'objects/crystal_broken': () => layer((c, f) => crystal(c, f, true), CRYSTAL),
};
// Each entry yields two pictures: a still of frame 0 and a sheet of eight frames.
for (const [name, [paint, box]] of Object.entries(ANIMATED)) {
  painters[`objects/${name}`] = () => layer(paint, box);
  painters[`objects/${name}.sheet`] = () => layerSheet(paint, box);
}
// The names count from 1 and the painter from 0. So forge_stage2 paints stage 1 with the bellows
// pipe, and forge_stage3 paints stage 2 with brass and rune; the plain forge is the first.
for (const stage of [2, 3]) {
  painters[`objects/forge_stage${stage}`] = () => layer((c, f) => forge(c, f, stage - 1), FORGE);
}
for (const stage of [2, 3, 4]) {
  painters[`objects/storage_stage${stage}`] = () => layer((c, f) => materials(c, f, stage - 1), MATERIALS);
}
painters['backgrounds/workshop.sheet'] = () => layerSheet(room, WHOLE);
/** Talks and story pages show the whole room at once, in any year: with nothing on display, and without the crystal. */
painters['backgrounds/workshop'] = () => {
  const whole = layer(room, WHOLE);
  const inOrder: Paint[] = [
    (c, f) => forge(c, f),
    lantern,
    (c) => door(c),
    board,
    broom,
    map,
    rug,
    shelf,
    cat,
    plant,
    (c, f) => materials(c, f),
    quench,
    anvil,
    appraisalTable,
    counter,
    (c, f) => displayCase(c, f),
  ];
  // Pasting goes from back to front, so the order of the list decides what covers what: the rug
  // must come before the cat, the bucket and the anvil. Each layer has the size of the stage,
  // hence the offset 0, 0.
  for (const paint of inOrder) whole.paste(layer(paint, WHOLE), 0, 0);
  return whole;
};

export const WORKSHOP: PainterGroup = { source: 'workshop/index.ts', painters };
