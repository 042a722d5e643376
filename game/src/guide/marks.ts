import type { MaterialId } from '../core/rules/ids.ts';
import type { GameSession } from '../core/session/game-session.ts';
import type { Sword } from '../core/workshop/swords/sword.ts';

/** Menus open one by one. */
export const INTRO_MENUS_MARK = 'introMenus.enabled.v1';
/** Every menu is open from the start. */
export const ALL_MENUS_OPEN_MARK = 'introMenus.allOpen.v1';
/** With a menu's id behind it: that menu is open for good. */
export const MENU_UNLOCKED_PREFIX = 'introMenus.unlocked.v1.';

/** The guide leads this play-through from the first sword on display to the first one that returns. */
export const LEARNING_ENABLED_MARK = 'workshopLearning.enabled.v1';
export const LEARNING_MARK_PREFIX = 'workshopLearning.';

export const LEARNING_MARKS = {
  displayed: 'workshopLearning.displayed',
  priced: 'workshopLearning.priced',
  answered: 'workshopLearning.answered',
  shortage: 'workshopLearning.shortage',
  supplied: 'workshopLearning.supplied',
  followed: 'workshopLearning.followed',
  returned: 'workshopLearning.returned',
  appraised: 'workshopLearning.appraised',
  equipment: 'workshopLearning.equipment',
} as const;

export type LearningStep = keyof typeof LEARNING_MARKS;

/** Marks that name what their step is about; the number follows. */
export const SHORTAGE_MATERIAL_PREFIX = `${LEARNING_MARK_PREFIX}material.`;
export const RETURNED_SWORD_PREFIX = `${LEARNING_MARK_PREFIX}return.`;

export function isLearningEnabled(game: GameSession): boolean {
  return game.hasGuideMark(LEARNING_ENABLED_MARK);
}

export function isLearningGuided(game: GameSession): boolean {
  return isLearningEnabled(game) && !game.hasGuideMark(ALL_MENUS_OPEN_MARK);
}

export function hasLearningMark(game: GameSession, step: LearningStep): boolean {
  return game.hasGuideMark(LEARNING_MARKS[step]);
}

/** The material that the smith lacked first; later shortages are no lesson any more. */
export function learningShortageMaterial(game: GameSession): MaterialId | null {
  const [id] = game.findGuideMarks(SHORTAGE_MATERIAL_PREFIX);
  return id === undefined ? null : Number(id);
}

/** The first sword that came back from the world. */
export function learningReturnSword(game: GameSession): Sword | null {
  const [id] = game.findGuideMarks(RETURNED_SWORD_PREFIX);
  return id === undefined ? null : game.craft.craftingSystem.getSword(Number(id));
}
