import { CHARACTER_CHRONICLES } from '../../content/story/chronicle.ts';
import type { EndingId } from '../../content/story/scene.ts';
import { MID_RECIPE_GOAL } from '../../core/rules/balance/factions.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import { desktopBridge } from '../saves/desktop-bridge.ts';

export interface ProgressReport {
  /** Of everything earned at this moment, not of what is new. */
  achievements: AchievementId[];
  stats: Record<string, number>;
}

/** Seeing any of them completes one person's chronicle. */
export const CHRONICLE_SCENES: readonly string[] = [
  'char_yuri_hero',
  'char_yuri_fallen',
  'char_yuri_lost',
  'char_yuri_rest',
  ...[...CHARACTER_CHRONICLES.values()].flatMap(({ endings }) => Object.values(endings)),
];

const LONG_WATCH_TURNS = 20;
const TURNS_OF_A_YEAR = 24;
const KNOWN_TIER = 3;
const ENDINGS: readonly EndingId[] = ['Ulvenmark', 'Guardian', 'Chronicler', 'Tyrant'];

type Rule = (game: GameSession) => boolean;

const crafted = ({ craft }: GameSession): number => craft.craftingSystem.getTotalCraftedCount();
const sold = ({ statistics }: GameSession): number => statistics.getTotalTransactions();
const swords = ({ craft }: GameSession) => craft.craftingSystem.getAllSwords();
const recipesFound = ({ craft }: GameSession): number =>
  craft.getDiscoveredRecipes().filter(({ IsVariation }) => !IsVariation).length;
const hasSeen =
  (ending: EndingId): Rule =>
  (game) =>
    game.getSeenStoryEndings().includes(ending);

const RULES = {
  ACH_FIRST_BLADE: (game) => crafted(game) >= 1,
  ACH_FIRST_SALE: (game) => sold(game) >= 1,
  ACH_TEN_BLADES: (game) => crafted(game) >= 10,
  ACH_TWENTY_SALES: (game) => sold(game) >= 20,
  ACH_LEGENDARY_SMITH: ({ craft }) => craft.getLegendarySwords().length > 0,
  ACH_LEGACY_BLADE: (game) =>
    swords(game).some(({ Chronicle }) => Chronicle?.some(({ Type }) => Type === 'Inherited')),
  ACH_DAY_THIRTY: (game) => game.getDay() >= TURNS_OF_A_YEAR,
  ACH_RENOWN: (game) => game.getReputation() >= 100,
  ACH_ALLOUT_FORGE: (game) => game.getAlloutForgedCount() >= 1,
  ACH_LONG_WATCH: (game) => game.getLongestSkip() >= LONG_WATCH_TURNS,
  ACH_REFORGED: (game) => swords(game).some(({ ReforgeCount = 0 }) => ReforgeCount > 0),
  ACH_PROMISE_KEPT: (game) =>
    game.requests.getAllRequests().some(({ Status }) => Status === 'Fulfilled') ||
    game.getCustomerWishes().some(({ status }) => status === 'Fulfilled'),
  ACH_FACTION_ALLY: ({ craft }) => craft.getAllFactionTiers().some(({ tier }) => tier.name === '盟友'),
  ACH_CHRONICLE_COMPLETE: (game) => CHRONICLE_SCENES.some((scene) => game.isStorySceneSeen(scene)),
  ACH_ENDING_ULVENMARK: hasSeen('Ulvenmark'),
  ACH_ENDING_GUARDIAN: hasSeen('Guardian'),
  ACH_ENDING_CHRONICLER: hasSeen('Chronicler'),
  ACH_ENDING_TYRANT: hasSeen('Tyrant'),
  ACH_ALL_ENDINGS: (game) => ENDINGS.every((ending) => hasSeen(ending)(game)),
  ACH_CODEX_HALF: (game) => recipesFound(game) >= MID_RECIPE_GOAL,
  ACH_MATERIAL_MASTER: ({ craft }) => {
    const codex = craft.getMaterialCodex();
    return codex.length > 0 && codex.every(({ tier }) => tier >= KNOWN_TIER);
  },
  ACH_FORGE_MASTER: ({ craft }) =>
    craft
      .getFacilities()
      .some(({ facilityId, level, maxLevel }) => facilityId === 'forge' && level >= maxLevel),
  ACH_DIVINE_FORGE: ({ craft }) => craft.getMasterForgeInfo().level >= 1,
  ACH_EXTREME_BLADE: (game) => swords(game).some(({ Quality }) => Quality > 100),
  ACH_COVETED: (game) => game.getCovetedRegisteredCount() >= 1,
  ACH_MUSEUM: ({ craft }) => {
    const places = craft.getPrivateGallery();
    return places.length > 0 && places.every(({ SwordID }) => SwordID > 0);
  },
  ACH_HERO_MAKER: ({ craft }) => craft.getWorldFigureCount() >= 10,
} satisfies Record<string, Rule>;

export type AchievementId = keyof typeof RULES;
export const ACHIEVEMENT_IDS = Object.keys(RULES) as readonly AchievementId[];

export function collectProgress(game: GameSession): ProgressReport {
  const { craft, statistics } = game;
  return {
    achievements: ACHIEVEMENT_IDS.filter((id) => RULES[id](game)),
    stats: {
      STAT_SWORDS_CRAFTED: crafted(game),
      STAT_SWORDS_SOLD: sold(game),
      STAT_TOTAL_REVENUE: statistics.getTotalRevenue(),
      STAT_DAYS_SURVIVED: game.getDay(),
      STAT_LEGENDARY_SWORDS: craft.getLegendarySwords().length,
      STAT_PLAYTIME_SECONDS: game.getPlayTimeSeconds(),
      STAT_RENOWN: game.getReputation(),
      STAT_ALLOUT_FORGED: game.getAlloutForgedCount(),
      STAT_RECIPES_DISCOVERED: recipesFound(game),
      STAT_MATERIALS_MASTERED: craft.getMaterialCodex().filter(({ tier }) => tier >= KNOWN_TIER).length,
      STAT_COVETED_BLADES: game.getCovetedRegisteredCount(),
    },
  };
}

/** Tells the store platform what was earned; false where there is none. */
export function syncPlatformProgress(game: GameSession): unknown {
  if (!desktopBridge?.steam) return false;
  try {
    return desktopBridge.steam.syncProgress(collectProgress(game));
  } catch (error) {
    console.error('[progress]', error);
    return false;
  }
}
