import type { CustomerId, MaterialId } from '../core/rules/ids.ts';
import type { GameSession } from '../core/session/game-session.ts';
import type { Sword } from '../core/workshop/swords/sword.ts';
import type { CommissionDelivery } from '../core/world/errands/commission-book.ts';
import type { ExpeditionOutcome } from '../core/world/errands/expeditions/expeditions.ts';
import { needsExpansion } from './features.ts';
import { findFollowUpReport, REPORT_PREFIX } from './follow-up.ts';
import {
  hasLearningMark,
  isLearningEnabled,
  LEARNING_MARK_PREFIX,
  LEARNING_MARKS,
  type LearningStep,
  learningReturnSword,
  learningShortageMaterial,
  RETURNED_SWORD_PREFIX,
  SHORTAGE_MATERIAL_PREFIX,
} from './marks.ts';

function mark(game: GameSession, step: LearningStep): void {
  game.setGuideMark(LEARNING_MARKS[step]);
}

/** True for the first shortage of a play-through. */
export function markMaterialShortage(game: GameSession, materialId: MaterialId): boolean {
  if (!isLearningEnabled(game) || hasLearningMark(game, 'shortage')) return false;
  mark(game, 'shortage');
  game.setGuideMark(SHORTAGE_MATERIAL_PREFIX + materialId);
  return true;
}

/** To be called when the player has received a delivery. */
export function markDeliverySupplied(game: GameSession, delivery: CommissionDelivery): void {
  const { Gift, Discovery, MagicStone, MaterialID, CommissionID, AdventurerID, CustomerID } = delivery;
  if (!isLearningEnabled(game) || Gift || Discovery || MagicStone || CommissionID <= 0) return;
  if (MaterialID !== learningShortageMaterial(game)) return;
  mark(game, 'supplied');
  game.setGuideMark(
    `${LEARNING_MARK_PREFIX}supplier.${AdventurerID}.${Math.max(0, CustomerID)}.${CommissionID}`,
  );
}

/** To be called for each expedition that came to an end. */
export function markExpeditionSupplied(
  game: GameSession,
  { materialId, succeeded, died }: Pick<ExpeditionOutcome, 'materialId' | 'succeeded' | 'died'>,
): void {
  if (!isLearningEnabled(game) || !succeeded || died) return;
  if (materialId === learningShortageMaterial(game)) mark(game, 'supplied');
}

/** True when the player has just looked up the owner whom the guide follows. */
export function markOwnerFollowed(game: GameSession, customerId: CustomerId, recordId?: number): boolean {
  if (!isLearningEnabled(game) || hasLearningMark(game, 'followed')) return false;
  const report = findFollowUpReport(game);
  if (customerId !== report?.customerId) return false;
  if (recordId !== undefined && recordId !== report.recordId) return false;
  mark(game, 'followed');
  return true;
}

/** Sets the marks that follow from the state of the workshop. None is ever taken back. */
export function deriveLearningMarks(game: GameSession): void {
  if (!isLearningEnabled(game)) return;
  const { craft } = game;
  const usable = craft.getUsableDisplaySlots();
  const shown = craft.getDisplayedSwords().filter(({ SlotID }) => SlotID <= usable);
  if (shown.length > 0) mark(game, 'displayed');
  if (shown.some(({ SwordID }) => craft.getPriceInfo(SwordID).hasCustomPrice)) mark(game, 'priced');
  if (needsExpansion(game)) mark(game, 'equipment');

  const report = findFollowUpReport(game);
  if (report) game.setGuideMark(`${REPORT_PREFIX}${report.recordId}.${report.swordId}`);

  const returned = hasLearningMark(game, 'returned') ? undefined : findReturnedSword(game);
  if (returned) {
    mark(game, 'returned');
    game.setGuideMark(RETURNED_SWORD_PREFIX + returned.SwordID);
  }
  if (learningReturnSword(game)?.Appraised) mark(game, 'appraised');
}

/** One that is to be read anew: the world has changed it. */
function findReturnedSword({ craft }: GameSession): Sword | undefined {
  return craft.craftingSystem
    .getSwordsInStock()
    .find((sword) => !sword.Appraised && craft.observationSystem.getOwnersOfSword(sword.SwordID).length > 0);
}
