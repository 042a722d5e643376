/*
 * Decides for each screen whether its menu entry is closed, open with a hint, or plainly open.
 * Reading and writing are kept apart: getMenuLocks only reads marks, conditions and the day's
 * summary, while unlockIntroMenus stores a mark for each menu that has earned its opening. That
 * mark is asked before the conditions, so a menu stays open even if its condition later fails.
 */
import type { ShopStatusSummary } from '../core/session/day/shop-status.ts';
import type { GameSession } from '../core/session/game-session.ts';
import { deriveLearningMarks } from './learning-marks.ts';
import {
  ALL_MENUS_OPEN_MARK,
  INTRO_MENUS_MARK,
  isLearningEnabled,
  isLearningGuided,
  MENU_UNLOCKED_PREFIX,
} from './marks.ts';
import { INTRO_MENUS, SCREEN_CATALOGUE, SCREEN_IDS, type ScreenId } from './screen-catalogue.ts';
import { sales } from './screens/conditions.ts';
import type { Condition } from './screens/screen.ts';

export interface MenuLock {
  /** False: the entry opens, and the reason is only a hint. */
  locked: boolean;
  reason: string;
  /** Closed only until the guide comes to it. */
  intro?: boolean;
}

export type MenuLocks = Readonly<Record<ScreenId, MenuLock | null>>;

/**
 * A missing condition counts as met, so a screen that declares none is not held back.
 */
function closedReason(
  condition: Condition | undefined,
  game: GameSession,
  summary: ShopStatusSummary,
): string | null {
  return condition && !condition.isMet(game, summary) ? condition.reason : null;
}

/** Null for an open menu. */
export function introMenuLockReason(
  menu: ScreenId,
  game: GameSession,
  summary: ShopStatusSummary,
): string | null {
  // Any one of these is enough: the game does not open menus one by one, all were opened at once,
  // or this menu was stored as open.
  const isOpen =
    !game.hasGuideMark(INTRO_MENUS_MARK) ||
    game.hasGuideMark(ALL_MENUS_OPEN_MARK) ||
    game.hasGuideMark(MENU_UNLOCKED_PREFIX + menu);
  if (isOpen) return null;
  if (isLearningEnabled(game)) return learningMenuLockReason(menu, game, summary);
  // The sales count comes first because FIRST_SALE is never met by its own test.
  return sales(game) > 0 ? null : closedReason(SCREEN_CATALOGUE[menu].opensWhen?.intro, game, summary);
}

export function learningMenuLockReason(
  menu: ScreenId,
  game: GameSession,
  summary: ShopStatusSummary,
): string | null {
  return isLearningGuided(game)
    ? closedReason(SCREEN_CATALOGUE[menu].opensWhen?.learning, game, summary)
    : null;
}

/** Null for a menu that is open and has something to show. */
export function getMenuLock(menu: ScreenId, game: GameSession, summary: ShopStatusSummary): MenuLock | null {
  // The order decides which reason is shown: the guide's lock hides an unmet need, and an unmet
  // need hides the hint.
  const introReason = introMenuLockReason(menu, game, summary);
  if (introReason !== null) return { locked: true, reason: introReason, intro: true };
  const { needs, emptyHint } = SCREEN_CATALOGUE[menu];
  const missing = closedReason(needs, game, summary);
  if (missing !== null) return { locked: true, reason: missing };
  const hint = closedReason(emptyHint, game, summary);
  return hint === null ? null : { locked: false, reason: hint };
}

export function getMenuLocks(game: GameSession, summary: ShopStatusSummary): MenuLocks {
  const locks = SCREEN_IDS.map((menu) => [menu, getMenuLock(menu, game, summary)]);
  return Object.fromEntries(locks) as MenuLocks;
}

/** Opens for good whatever has earned it. To be called after each action, and when a game is put in place. */
export function unlockIntroMenus(game: GameSession, summary: ShopStatusSummary): void {
  // This runs before the early return, so the learning marks are kept up in games without intro
  // menus too, and the conditions below see the fresh ones.
  deriveLearningMarks(game);
  if (!game.hasGuideMark(INTRO_MENUS_MARK) || game.hasGuideMark(ALL_MENUS_OPEN_MARK)) return;
  // The ledger has a learning condition but no opening position, so INTRO_MENUS leaves it out and
  // it has to be added to get its mark.
  const menus: readonly ScreenId[] = isLearningEnabled(game)
    ? [...INTRO_MENUS, 'appraise', 'ledger']
    : INTRO_MENUS;
  for (const menu of menus) {
    if (introMenuLockReason(menu, game, summary) === null) game.setGuideMark(MENU_UNLOCKED_PREFIX + menu);
  }
}
