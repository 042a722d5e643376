/*
 * Checks how the lock rules, the stored guide marks and the screen catalogue act together on a
 * real test shop. Locks are read through getMenuLocks, while unlockIntroMenus writes the marks
 * that keep a menu open, so a test calls update after changing the game. The cases cover a game
 * without guide marks, a game led by the learning guide, and one where menus open one by one
 * without it.
 */
import { describe, expect, it } from 'vitest';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../core/counter/test-counter.ts';
import { summarizeShopStatus } from '../core/session/day/shop-status.ts';
import type { GameSession } from '../core/session/game-session.ts';
import { ALL_MENUS_OPEN_MARK, INTRO_MENUS_MARK, LEARNING_ENABLED_MARK } from './marks.ts';
import { getMenuLocks, type MenuLock, unlockIntroMenus } from './menu-locks.ts';
import { MENU_GROUPS, MENU_ORDER, type ScreenId } from './screen-catalogue.ts';

/**
 * The summary is taken anew at each call, so the locks reflect the game as it stands at that
 * moment.
 */
const locksOf = (game: GameSession) => getMenuLocks(game, summarizeShopStatus(game));
const update = (game: GameSession) => unlockIntroMenus(game, summarizeShopStatus(game));

/**
 * Open menus reach the test as null, which is why the callers use optional chaining. The ids come
 * in the order of SCREEN_IDS, and the exact lists below depend on it.
 */
function idsWhere(game: GameSession, test: (lock: MenuLock | null) => boolean): ScreenId[] {
  return Object.entries(locksOf(game)).flatMap(([id, lock]) => (test(lock) ? [id as ScreenId] : []));
}

/**
 * The marks go in before the first update, since that call reads them to decide which menus to
 * store as open.
 */
function startGuided(...marks: string[]): GameSession {
  const game = openTestShop();
  for (const mark of marks) game.setGuideMark(mark);
  update(game);
  return game;
}

/** A visitor comes and buys a sword. */
function sell(game: GameSession): void {
  const visitor = receiveCustomer(game);
  expect(game.sellSwordToCustomer(offerSword(game, {}, 1), visitor)).toBeGreaterThan(0);
  update(game);
}

it('opens everything but the broken crystal in saves from before the guide', () => {
  const game = openTestShop();
  // Without INTRO_MENUS_MARK the intro check passes for each menu, so what locks the ledger here
  // is its own need for an unlocked crystal.
  expect(idsWhere(game, (lock) => lock?.locked === true)).toEqual(['ledger']);
  expect(idsWhere(game, (lock) => lock?.locked === false)).toEqual([
    'board',
    'requests',
    'quests',
    'forecast',
  ]);
  game.setGuideMark(ALL_MENUS_OPEN_MARK);
  expect(idsWhere(game, (lock) => lock?.intro === true)).toEqual([]);
});

describe('the menus of a new game', () => {
  it('open one by one, and never close again', () => {
    const game = startGuided(INTRO_MENUS_MARK, LEARNING_ENABLED_MARK);
    const locked = () => idsWhere(game, (lock) => lock?.intro === true);
    expect(locked()).toEqual([
      'board',
      'requests',
      'forecast',
      'roster',
      'campaign',
      'ledger',
      'archive',
      'records',
      'skilltree',
      'workshop',
      'appraise',
      'showcase',
      'gallery',
      'world',
    ]);
    game.beginDay();
    update(game);
    expect(locked()).not.toContain('forecast');
    sell(game);
    expect(locked()).toEqual(expect.not.arrayContaining(['roster', 'showcase', 'records']));
    expect(locked()).toContain('campaign');

    game.skillTree.addPoints(1);
    // This second sale meets the campaign's learning condition of at least two sales.
    sell(game);
    expect(locked()).not.toContain('campaign');
    expect(locked()).not.toContain('skilltree');
    // The update inside sell has already stored the mark for the skill tree, so its condition is
    // no longer asked, whatever state is loaded.
    game.skillTree.loadState({});
    expect(locked()).not.toContain('skilltree');
  });

  it('all open with the first sale where the guide does not lead', () => {
    const game = startGuided(INTRO_MENUS_MARK);
    expect(locksOf(game).quests).toEqual({ locked: true, reason: '客と出会うと解禁', intro: true });
    expect(locksOf(game).forecast?.reason).toBe('店を開けると解禁');
    expect(locksOf(game).showcase?.reason).toBe('剣が完成すると解禁');
    meetCustomer(game);
    offerSword(game);
    expect(locksOf(game).showcase).toBeNull();
    expect(locksOf(game).campaign?.reason).toBe('最初の販売で解禁');
    // One sale is enough here: without the learning guide, a sales count above zero lifts each
    // intro lock.
    sell(game);
    expect(idsWhere(game, (lock) => lock?.intro === true)).toEqual([]);
  });
});

it('explains every entry of the menu in the guide book', () => {
  const explained = MENU_GROUPS.flatMap(({ screens }) => screens);
  expect(new Set(explained)).toEqual(new Set(MENU_ORDER));
});
