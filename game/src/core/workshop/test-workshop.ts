import {
  ADVENTURER_DATA,
  GAME_DATA,
  MATERIAL_DATA,
  QUEST_DATA,
  RECIPE_DATA,
} from '../rules/database/index.ts';
import type { Rng } from '../rules/random.ts';
import { SeededRng } from '../rules/random.ts';
import { CraftingFacade } from './crafting-facade.ts';
import type { Sword } from './swords/sword.ts';

/** The first recipe, 鉄の魔剣, takes two iron and one oak. */
export const IRON = 1;
export const OAK = 10;

/** For tests: a workshop of the real game database, on its first day. */
export function openTestWorkshop(rng: Rng = new SeededRng(1), varianceRng?: Rng): CraftingFacade {
  const workshop = new CraftingFacade({ rng, varianceRng });
  workshop.initializeAllSystems({
    recipes: RECIPE_DATA,
    materials: MATERIAL_DATA,
    adventurers: ADVENTURER_DATA,
    quests: QUEST_DATA,
  });
  workshop.gameDataLoader.loadAllFromJson(GAME_DATA);
  workshop.configureGenericSwordNaming();
  workshop.configureUniqueSkillPool();
  return workshop;
}

/** For tests: an appraised sword in stock that no craft has made. */
export function stockTestSword(workshop: CraftingFacade, fields: Partial<Sword> = {}): Sword {
  const id = workshop.craftingSystem.registerCraftedSword({
    recipeId: 0,
    swordName: '古い剣',
    quality: 50,
    qualityRank: '良品',
    basePrice: 1000,
    finalPrice: 1000,
    currentDay: 1,
    crafterSkill: 1,
    category: '片手剣',
    rarity: 'Common',
    materialGrade: 50,
  });
  const sword = workshop.craftingSystem.getSword(id)!;
  Object.assign(sword, fields);
  workshop.appraisalSystem.appraise(sword, 1, { preserveSkill: '' });
  return sword;
}
