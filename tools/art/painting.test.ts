import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { ELEMENT_KEYS } from '../../game/src/ui/swords/element-keys.ts';
import { RECIPE_GEOMETRY } from '../../game/src/ui/swords/recipe-geometry.ts';
import { VARIATION_IDLE_SHEETS } from '../../game/src/ui/swords/sword-sheets.ts';
import { CATALOGUE } from './catalogue.ts';
import { GROUPS } from './groups.ts';
import { encodeGif } from './kit/gif.ts';
import { spriteKeySource } from './page-files.ts';
import { paint } from './paint-file.ts';
import { bodyBounds, stillPicture } from './swords/pictures.ts';
import { RECIPE_IDS, recipeDesign } from './swords/recipe-design.ts';
import { recipeGeometry } from './swords/recipes.ts';
import { CATEGORIES } from './swords/shape.ts';
import { sharedDesign } from './swords/sword.ts';

test('every picture of the catalogue has exactly one painter', () => {
  const painted = GROUPS.flatMap((group) => Object.keys(group.painters));
  expect(painted.toSorted()).toEqual([...CATALOGUE.keys()].toSorted());
});

test('the committed page files are those that the program writes', () => {
  expect(readFileSync('game/src/ui/assets/sprite-key.ts', 'utf8')).toBe(spriteKeySource());
  for (const id of [1, 9, 10, 13, 21, 84, 101, 225])
    expect(recipeGeometry(id)).toEqual(RECIPE_GEOMETRY[id - 1]);
});

test('a picture comes out the same whatever was painted before it', () => {
  const sample = [
    'characters/smith_walk_side.sheet',
    'characters/mia_smile',
    'objects/anvil.sheet',
    'swords/flame_epic_dagger.turn.sheet',
    'backgrounds/place_road',
    'icons/museum_kiwami',
    'fx/runes.sheet',
  ];
  const first = sample.map((key) => paint(key).toPng());
  for (const [i, key] of sample.toReversed().entries()) {
    expect(
      paint(key)
        .toPng()
        .equals(first[sample.length - 1 - i]),
      key,
    ).toBe(true);
  }
}, 60_000);

test('the bodies of shared swords keep the boxes that place them on their mounts', () => {
  for (const element of ELEMENT_KEYS) {
    for (const category of CATEGORIES) {
      for (const rarity of ['common', 'legendary'] as const) {
        const box = VARIATION_IDLE_SHEETS[element][rarity][category].bodyBounds;
        expect(
          bodyBounds(sharedDesign(element, category, rarity)),
          `${element} ${rarity} ${category}`,
        ).toEqual(box);
      }
    }
  }
}, 60_000);

test('no two recipe swords look alike', () => {
  const swords = RECIPE_IDS.map((id) => ({
    id,
    type: recipeDesign(id).category,
    data: stillPicture(recipeDesign(id)).data,
  }));
  const twins: string[] = [];
  for (const [i, a] of swords.entries()) {
    for (const b of swords.slice(i + 1)) {
      if (a.type !== b.type) continue;
      let body = 0;
      let differing = 0;
      for (let p = 0; p < a.data.length; p += 4) {
        if (a.data[p + 3] < 200 && b.data[p + 3] < 200) continue;
        body++;
        const distance = [0, 1, 2, 3].reduce((sum, k) => sum + Math.abs(a.data[p + k] - b.data[p + k]), 0);
        if (distance > 60) differing++;
      }
      if (differing / body < 0.25) twins.push(`${a.id} and ${b.id}`);
    }
  }
  expect(twins).toEqual([]);
}, 60_000);

test('an animated picture lasts exactly one second', () => {
  const sheet = paint('characters/class_witch_back');
  const gif = encodeGif(Array.from({ length: 8 }, (_, i) => sheet.frame(i, 48)));
  let centiseconds = 0;
  for (let i = 0; i < gif.length - 4; i++) {
    if (gif.readUInt32BE(i) >>> 8 === 0x21f904) centiseconds += gif.readUInt16LE(i + 4);
  }
  expect(centiseconds).toBe(100);
});
