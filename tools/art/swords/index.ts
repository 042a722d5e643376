import { ELEMENT_KEYS } from '../../../game/src/ui/swords/element-keys.ts';
import type { Painter, PainterGroup } from '../painters.ts';
import { idleSheet, stillPicture, turnSheet } from './pictures.ts';
import { CATEGORIES, RARITIES } from './shape.ts';
import { sharedDesign } from './sword.ts';

const painters: Record<string, Painter> = {};
for (const element of ELEMENT_KEYS) {
  const turning = element === 'earth' || element === 'time' ? 10 : 12;
  const idling = element === 'poison' ? 8 : element === 'thunder' || element === 'wind' ? 12 : 10;
  for (const category of CATEGORIES) {
    for (const rarity of RARITIES) {
      const name = `swords/${element}_${rarity}_${category}`;
      const design = () => sharedDesign(element, category, rarity);
      painters[name] = () => stillPicture(design());
      painters[`${name}.turn.sheet`] = () => turnSheet(design(), turning);
      painters[`${name}.sheet`] = () => idleSheet(design(), idling);
    }
  }
}
export const SHARED_SWORDS: PainterGroup = { source: 'swords/index.ts', painters };
