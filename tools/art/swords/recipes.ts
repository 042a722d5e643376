/*
 * Registers four painters for each sword in RECIPE_SWORD_NAMES and measures how a finished blade
 * sits in its frame. The painters are closures, so a design is built only when a painter runs. Ids
 * follow the order of the list, so moving a name gives it another design.
 */
import { RECIPE_SWORD_NAMES } from '../../../game/src/ui/swords/recipe-sword-names.ts';
import type { Painter, PainterGroup } from '../painters.ts';
import { bodyBounds, idleSheet, stillPicture, turnSheet } from './pictures.ts';
import { recipeDesign, recipeIdleFrames } from './recipe-design.ts';
import { model } from './sword.ts';
import { unappraisedPicture } from './unappraised.ts';

const painters: Record<string, Painter> = {};
for (const [i, name] of RECIPE_SWORD_NAMES.entries()) {
  const id = i + 1;
  const file = `swords/${name}_true_64x64`;
  painters[file] = () => stillPicture(recipeDesign(id));
  painters[`${file}.turn.sheet`] = () => turnSheet(recipeDesign(id), 12);
  painters[`${file}.sheet`] = () => idleSheet(recipeDesign(id), recipeIdleFrames(id));
  painters[`swords/${name}_unappraised_64x64`] = () => unappraisedPicture(id);
}
export const RECIPE_SWORDS: PainterGroup = { source: 'swords/recipes.ts', painters };

/** Frames of the idle sheet, lean x, body rectangle. */
export type Geometry = readonly [frames: number, leanX: number, x: number, y: number, w: number, h: number];
/** A leaning blade stands on its point: a bent one has to move so that the point keeps the middle. */
export function recipeGeometry(recipeId: number): Geometry {
  const design = recipeDesign(recipeId);
  const c = model(design).draw(0);
  const bounds = bodyBounds(design);
  const columns: number[] = [];
  // The row just under the top of the body holds the tip. Without a filled pixel there the average
  // would be 0 / 0 and the lean NaN.
  for (let x = 0; x < 64; x++) if (c.has(x, bounds[1] + 1)) columns.push(x);
  const point = Math.floor(columns.reduce((sum, x) => sum + x, 0) / columns.length);
  // Columns 33, 34 and 35 average 34, a lean of 2.
  return [recipeIdleFrames(recipeId), point - 32, ...bounds];
}
