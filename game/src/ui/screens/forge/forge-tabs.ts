import type { GameSession } from '../../../core/session/game-session.ts';
import { isFeatureOpen } from '../../../guide/features.ts';
import { isLearningGuided } from '../../../guide/marks.ts';

export const FORGE_TABS = ['recipe', 'free', 'reforge', 'stock', 'running'] as const;
export type ForgeTab = (typeof FORGE_TABS)[number];

/** Shown when the tab is pointed at. */
export const FORGE_TAB_NOTES: Readonly<Record<ForgeTab, string>> = {
  recipe: '覚えた製法を再現する。必要な素材が分かっている。',
  free: '素材を組み合わせ、新しい製法や変異を探す。',
  reforge: '手元の剣を鍛え直す。',
  stock: '打ち上がった剣と、戻ってきた剣。売る前の一振りをここで確かめる。',
  running: '製作中の剣と、鑑定を待つ剣。',
};

const isForgeTab = (name: string | undefined): name is ForgeTab =>
  FORGE_TABS.some((candidate) => candidate === name);

/** The first sword of a guided game: the screen then leaves out what does not matter yet. */
export const isFirstSword = (game: GameSession): boolean =>
  isLearningGuided(game) && game.craft.craftingSystem.getAllSwords().length === 0;

/** With fewer recipes the smith is still looking for new ones. */
const RECIPES_FOR_A_BOOK = 3;

export function firstForgeTab(game: GameSession, wanted?: string): ForgeTab {
  const isClosed =
    (wanted === 'reforge' && !isFeatureOpen(game, 'reforge')) ||
    (wanted === 'free' && !isFeatureOpen(game, 'experiment'));
  if (isForgeTab(wanted) && !isClosed) return wanted;
  const hasBook = game.craft.recipeManager.getUnlockedRecipes().length >= RECIPES_FOR_A_BOOK;
  return hasBook || isFirstSword(game) ? 'recipe' : 'free';
}

/** The guide hides a tab until there is something in it. */
export function isTabOffered(game: GameSession, tab: ForgeTab): boolean {
  const { craft } = game;
  const hasStock = () => craft.craftingSystem.getSwordsInStock().length > 0;
  switch (tab) {
    case 'recipe':
      return true;
    case 'free':
      return isFeatureOpen(game, 'experiment');
    case 'reforge':
      return isFeatureOpen(game, 'reforge');
    case 'stock':
      return !isLearningGuided(game) || hasStock();
    case 'running':
      return (
        !isLearningGuided(game) ||
        craft.getActiveForgeCount() > 0 ||
        craft.craftingSystem.getSwordsInStock().some((sword) => !sword.Appraised)
      );
  }
}

/** The guide's tour of an empty tab waits until there is something to point at. */
export function isTabWorthShowing({ craft }: GameSession, tab: ForgeTab): boolean {
  if (tab === 'running') return craft.getActiveForgeCount() > 0;
  if (tab === 'stock') return craft.craftingSystem.getSwordsInStock().length > 0;
  return tab !== 'reforge' || craft.getReforgeTargets().length > 0;
}
