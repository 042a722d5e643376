/*
 * Decides which guided features a screen may offer and whether the workshop has hit a limit. With
 * the learning guide off everything is open; with it on, some features are open at once and others
 * wait for a learning mark or for the live state of the game.
 */
import type { GameSession } from '../core/session/game-session.ts';
import { hasLearningMark, isLearningGuided, learningReturnSword } from './marks.ts';

/** Parts of a screen that the guide keeps back until they mean something. */
export type GuidedFeature = 'experiment' | 'materialRequest' | 'reforge' | 'magicStone' | 'expansion';

/**
 * The comparison is strict: a condition of 85 is not yet worn, 84 is.
 */
const WORN_FORGE_CONDITION = 85;

/** The workshop has reached a limit that money could move. */
export function needsExpansion(game: GameSession): boolean {
  const { craft } = game;
  const { materialManager } = craft;
  return (
    craft.getActiveForgeCount() >= craft.getMaxConcurrentForges() ||
    craft.getForgeCondition() < WORN_FORGE_CONDITION ||
    materialManager.getUsedStackSlots() >= materialManager.getCapacity() ||
    game.getGold() < 2 * game.getDailyUpkeep()
  );
}

export function isFeatureOpen(game: GameSession, feature: GuidedFeature): boolean {
  if (!isLearningGuided(game)) return true;
  switch (feature) {
    case 'experiment':
    case 'materialRequest':
      return true;
    case 'reforge':
      // The sword itself is asked as well, because the mark follows later, when
      // deriveLearningMarks runs.
      return hasLearningMark(game, 'appraised') || learningReturnSword(game)?.Appraised === true;
    case 'magicStone':
      return game.craft.craftingSystem.getAllSwords().length > 0;
    case 'expansion':
      // The mark keeps expansion open after the limit has passed, for example once gold is back
      // above twice the upkeep.
      return hasLearningMark(game, 'equipment') || needsExpansion(game);
  }
}
