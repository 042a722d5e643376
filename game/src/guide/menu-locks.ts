import type { ShopStatusSummary } from '../core/session/day/shop-status.ts';
import type { GameSession } from '../core/session/game-session.ts';
import { isFeatureOpen } from './features.ts';
import { findFollowUpReport } from './follow-up.ts';
import { deriveLearningMarks } from './learning-marks.ts';
import {
  ALL_MENUS_OPEN_MARK,
  hasLearningMark,
  INTRO_MENUS_MARK,
  isLearningEnabled,
  isLearningGuided,
  MENU_UNLOCKED_PREFIX,
} from './marks.ts';
import { SCREEN_IDS, type ScreenId } from './screen-catalogue.ts';

export interface MenuLock {
  /** False: the entry opens, and the reason is only a hint. */
  locked: boolean;
  reason: string;
  /** Closed only until the guide comes to it. */
  intro?: boolean;
}

export type MenuLocks = Readonly<Record<ScreenId, MenuLock | null>>;

/** The menus that open one by one in a new game. */
export const INTRO_MENUS: readonly ScreenId[] = [
  'roster',
  'world',
  'quests',
  'forecast',
  'archive',
  'workshop',
  'showcase',
  'gallery',
  'board',
  'requests',
  'records',
  'skilltree',
  'campaign',
];

interface LockRule {
  isOpen(game: GameSession, summary: ShopStatusSummary): boolean;
  reason: string;
}

type LockRules = Partial<Record<ScreenId, LockRule>>;

const hasOrders = (_: GameSession, { orders }: ShopStatusSummary): boolean => orders > 0;
const isWanted = (_: GameSession, { wanted }: ShopStatusSummary): boolean => wanted > 0;
const sales = (game: GameSession): number => game.statistics.getTotalTransactions();
const hasMetSomebody = (game: GameSession): boolean => game.getMetCustomerCount() > 0;
const isReturned = (game: GameSession): boolean => hasLearningMark(game, 'returned');
const hasNewsOfSword = (game: GameSession): boolean => isReturned(game) || findFollowUpReport(game) !== null;

/** What opens a menu while the guide leads. */
const LEARNING_RULES: LockRules = {
  roster: { isOpen: hasMetSomebody, reason: '客と出会うと解禁' },
  world: {
    isOpen: (game) => hasLearningMark(game, 'followed') || hasLearningMark(game, 'supplied'),
    reason: '剣の働きか、素材の届け物を確かめると解禁',
  },
  forecast: { isOpen: (game) => game.hasOpenedShop(), reason: '店を開けると解禁' },
  showcase: { isOpen: (game) => sales(game) > 0, reason: '最初の販売で解禁' },
  archive: {
    isOpen: (game) =>
      hasLearningMark(game, 'priced') || hasLearningMark(game, 'shortage') || isReturned(game),
    reason: '展示の値札を準備すると解禁',
  },
  workshop: {
    isOpen: (game) => isFeatureOpen(game, 'expansion') || hasNewsOfSword(game),
    reason: '製作枠が埋まるか、剣の働きが届くと解禁',
  },
  gallery: {
    isOpen: (game) => sales(game) >= 3 && game.craft.craftingSystem.getSwordsInStock().length >= 2,
    reason: '三度の取引を経て、手元に二振り残ると解禁',
  },
  appraise: { isOpen: isReturned, reason: '託した剣が工房へ戻ると解禁' },
  ledger: { isOpen: hasNewsOfSword, reason: '託した剣の働きが届くと解禁' },
  board: { isOpen: hasOrders, reason: '工房に剣の注文が届くと解禁' },
  requests: { isOpen: isWanted, reason: '客から要望が届くと解禁' },
  records: {
    isOpen: (game) =>
      sales(game) > 0 || game.getMaterialCommissions().length > 0 || game.getContinuingCases().length > 0,
    reason: '販売か、依頼の仕事が始まると解禁',
  },
  skilltree: {
    isOpen: (game) => sales(game) >= 2 && game.getMasteryPoints() > 0,
    reason: '二度の取引と熟練点で解禁',
  },
  campaign: { isOpen: (game) => sales(game) >= 2, reason: '二度目の取引で解禁' },
};

const MEETING: LockRule = {
  isOpen: (game, { errands }) => hasMetSomebody(game) || errands > 0,
  reason: '客と出会うと解禁',
};
const FIRST_SWORD: LockRule = {
  isOpen: ({ craft }, { unappraised }) => unappraised > 0 || craft.craftingSystem.getAllSwords().length > 0,
  reason: '剣が完成すると解禁',
};
const FIRST_SALE: LockRule = { isOpen: () => false, reason: '最初の販売で解禁' };

/** What opens a menu before the first sale, in saves that have the gate but not the guide. */
const INTRO_RULES: LockRules = {
  roster: MEETING,
  world: MEETING,
  quests: MEETING,
  forecast: {
    isOpen: (game) => hasMetSomebody(game) || game.hasOpenedShop(),
    reason: '店を開けると解禁',
  },
  archive: FIRST_SWORD,
  workshop: FIRST_SWORD,
  showcase: FIRST_SWORD,
  gallery: FIRST_SWORD,
  board: { isOpen: hasOrders, reason: FIRST_SALE.reason },
  requests: { isOpen: isWanted, reason: '要望か初売で解禁' },
  records: {
    isOpen: (game, { errands }) => errands > 0 || game.getContinuingCases().length > 0,
    reason: FIRST_SALE.reason,
  },
  skilltree: FIRST_SALE,
  campaign: FIRST_SALE,
};

function closedReason(
  rule: LockRule | undefined,
  game: GameSession,
  summary: ShopStatusSummary,
): string | null {
  return rule && !rule.isOpen(game, summary) ? rule.reason : null;
}

/** Null for an open menu. */
export function introMenuLockReason(
  menu: ScreenId,
  game: GameSession,
  summary: ShopStatusSummary,
): string | null {
  const isOpen =
    !game.hasGuideMark(INTRO_MENUS_MARK) ||
    game.hasGuideMark(ALL_MENUS_OPEN_MARK) ||
    game.hasGuideMark(MENU_UNLOCKED_PREFIX + menu);
  if (isOpen) return null;
  if (isLearningEnabled(game)) return learningMenuLockReason(menu, game, summary);
  return sales(game) > 0 ? null : closedReason(INTRO_RULES[menu], game, summary);
}

export function learningMenuLockReason(
  menu: ScreenId,
  game: GameSession,
  summary: ShopStatusSummary,
): string | null {
  return isLearningGuided(game) ? closedReason(LEARNING_RULES[menu], game, summary) : null;
}

const CRYSTAL_REASON = '観察の水晶が罅割れている — 「普請」で修復すると開く';

/** Menus that open although there is nothing in them yet. */
const HINTS: LockRules = {
  forecast: {
    isOpen: (_, { forecast }) => forecast > 0,
    reason: 'まだ確かな噂はない — 店を開ければ、この半月の先頭客が分かる',
  },
  board: { isOpen: hasOrders, reason: '受注はまだない — 名が知られ、世が動けば届く' },
  requests: {
    isOpen: isWanted,
    reason: '求められている剣はまだない — 話し、売れば、望みが集まる',
  },
  quests: {
    isOpen: (game, { errands }) =>
      errands > 0 || game.isCommissionBoardUnlocked() || game.getCommissionCandidates().length > 0,
    reason: 'まだ誰とも面識がなく、冒険者ギルドとも縁がない — いまは、店に来た相手に直に頼むこと',
  },
};

/** Null for a menu that is open and has something to show. */
export function getMenuLock(menu: ScreenId, game: GameSession, summary: ShopStatusSummary): MenuLock | null {
  const introReason = introMenuLockReason(menu, game, summary);
  if (introReason !== null) return { locked: true, reason: introReason, intro: true };
  if (menu === 'ledger' && !game.craft.isObservationUnlocked()) {
    return { locked: true, reason: CRYSTAL_REASON };
  }
  const hint = closedReason(HINTS[menu], game, summary);
  return hint === null ? null : { locked: false, reason: hint };
}

export function getMenuLocks(game: GameSession, summary: ShopStatusSummary): MenuLocks {
  const locks = SCREEN_IDS.map((menu) => [menu, getMenuLock(menu, game, summary)]);
  return Object.fromEntries(locks) as MenuLocks;
}

/** Opens for good whatever has earned it. To be called after each action, and when a game is put in place. */
export function unlockIntroMenus(game: GameSession, summary: ShopStatusSummary): void {
  deriveLearningMarks(game);
  if (!game.hasGuideMark(INTRO_MENUS_MARK) || game.hasGuideMark(ALL_MENUS_OPEN_MARK)) return;
  const menus: readonly ScreenId[] = isLearningEnabled(game)
    ? [...INTRO_MENUS, 'appraise', 'ledger']
    : INTRO_MENUS;
  for (const menu of menus) {
    if (introMenuLockReason(menu, game, summary) === null) game.setGuideMark(MENU_UNLOCKED_PREFIX + menu);
  }
}
