import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { CATALOGUE } from './catalogue.ts';
import { RECIPE_IDS } from './swords/recipe-design.ts';
import { recipeGeometry } from './swords/recipes.ts';

/** The two files that the page reads about its pictures. They are committed, so that it compiles without them. */
const KEYS = 'game/src/ui/assets/sprite-key.ts';
const GEOMETRY = 'game/src/ui/swords/recipe-geometry.ts';

/** The list of pictures as a type: a table that names a picture that does not exist fails to compile.
 *  Swords are thousands of regular names; their tables build them. */
export function spriteKeySource(): string {
  const keys = [...CATALOGUE.keys()].filter((key) => !key.startsWith('swords/'));
  const union = (name: string, list: string[]) =>
    `export type ${name} =\n${list.map((k) => `  | '${k}'`).join('\n')};\n`;
  const animated = (key: string) => CATALOGUE.get(key)!.gif === true;
  const still = keys.filter((key) => !animated(key));
  const loops = keys.filter(animated);
  return `// Written by \`npm run art\`.
${union('SpriteKey', still)}
/** Animated pictures, with one second a loop. */
${union('LoopKey', loops)}`;
}
function recipeGeometrySource(): string {
  const rows = RECIPE_IDS.map((id) => `  [${recipeGeometry(id).join(', ')}],\n`);
  return `/** Idle art of the recipe swords, by RecipeID - 1: frames, lean x, and the body's x, y, width and height.
 *  Measured on the pictures by \`npm run art\`. */
export const RECIPE_GEOMETRY: readonly (readonly [number, number, number, number, number, number])[] = [
${rows.join('')}];
`;
}
const write = (file: string, source: string): void => {
  if (!existsSync(file) || readFileSync(file, 'utf8') !== source) writeFileSync(file, source);
};
export const writeSpriteKeys = (): void => write(KEYS, spriteKeySource());
export const writeRecipeGeometry = (): void => write(GEOMETRY, recipeGeometrySource());
