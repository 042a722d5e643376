import type { VisibleCase } from '../../../../core/lives/cases/book/continuing-cases.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';

/** Does one thing in the game and tells whether it was refused. */
export type CaseAction = (operation: (game: GameSession) => boolean) => void;

export interface CaseSectionProps {
  record: VisibleCase;
  act: CaseAction;
}
