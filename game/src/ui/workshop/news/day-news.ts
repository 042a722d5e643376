/*
 * Turns the report of a new day into one bundle of news for the interface: texts, timed sounds,
 * log entries and guide notes. The caller takes a snapshot with `readProgress` before the turn
 * begins and hands it to `tellDayStart` afterwards, which compares it with the game as it stands
 * now. A single `NewsSheet` is passed through the tellers, and each appends to it. `morningToasts`
 * then derives the short form from the finished bundle.
 */
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { DayStartReport } from '../../../core/session/day/day-start-report.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { MaterialInsight } from '../../../core/workshop/materials/material-knowledge.ts';
import { chooseDayStinger } from './day-stinger.ts';
import type { NewsItem } from './news-sheet.ts';
import { NewsSheet } from './news-sheet.ts';
import {
  tellAdventurers,
  tellChapter,
  tellErrands,
  tellGifts,
  tellOwners,
  tellWishes,
} from './people-news.ts';
import { tellDebts, tellForge, tellGoods, tellSupplies, tellWorld } from './workshop-news.ts';

/** More items than this are told in a report of their own. */
export const MORNING_REPORT_THRESHOLD = 3;

/** What was known before the turn began. */
export interface ProgressBefore {
  chapter: number;
  recipes: number;
}

/**
 * Copies plain numbers, so the snapshot stays as it was while the game moves on. Taken after the
 * turn has begun, it would equal the later reading and hide a new chapter or recipe.
 */
export const readProgress = (game: GameSession): ProgressBefore => ({
  chapter: game.getCampaignStatus().chapter,
  recipes: game.craft.getDiscoveredRecipes().length,
});

export interface DayNews extends Pick<NewsSheet, 'items' | 'timed' | 'logged' | 'guideNotes'> {
  outlook: string;
}

/** All that a new turn has to tell, in its order, with its sounds. Changes nothing in the game. */
export function tellDayStart(
  game: GameSession,
  report: DayStartReport,
  before: ProgressBefore,
  insights: readonly MaterialInsight[],
): DayNews {
  const sheet = new NewsSheet();
  const now = readProgress(game);
  logCounts(sheet, report);
  // The log entry is written here, while the sentence for the player comes later from
  // `tellChapter`, under the same condition.
  if (now.chapter > before.chapter) sheet.log('chapter:advanced', { value: now.chapter });
  sheet.sound('se_day_sweep');
  sheet.sound('se_day_open', 900);

  // The order of these calls is the order in which the player reads the items, so moving one
  // changes the report.
  tellForge(sheet, game, report, now.recipes > before.recipes, insights);
  tellGoods(sheet, report);
  tellDebts(sheet, report);
  tellWorld(sheet, report);
  tellGifts(sheet, report);
  tellWishes(sheet, game, report);
  tellAdventurers(sheet, game, report);
  if (now.chapter > before.chapter) tellChapter(sheet, game);
  tellOwners(sheet, game, report);
  tellErrands(sheet, report);
  tellSupplies(sheet, report);
  // Pushed after the tellers' own sounds, though its time of 750 may lie before theirs.
  sheet.stinger(chooseDayStinger(report.observationEvents, report.forgeCompletions), 750);
  return {
    items: sheet.items,
    timed: sheet.timed,
    logged: sheet.logged,
    guideNotes: sheet.guideNotes,
    outlook: `この半月に訪れそうな客はおよそ ${report.predictedCustomers} 人`,
  };
}

function logCounts(sheet: NewsSheet, report: DayStartReport): void {
  sheet.logCount('forge:completed', report.forgeCompletions.length);
  sheet.logCount('request:generated', report.newRequests.length);
  sheet.logCount('request:expired', report.expiredRequests.length);
  sheet.logCount('material:discovered', report.materialDiscoveries.length);
  sheet.logCount('supply:arrived', report.supplyArrivals.length);
  sheet.logCount('legend:born', report.legendBirths.length);
  if (report.ancientCommission) sheet.log('ancient:offered');
  // Growth is logged as one summary with the experience as its value, and only if somebody
  // trained.
  const { trained, levelUps, experience } = report.armedGrowth;
  if (trained > 0) {
    sheet.log('owner:passive-growth', {
      outcome: `trained=${trained};levelUps=${levelUps}`,
      value: experience,
    });
  }
}

/** What a short morning shows as notices; what was told at once is not repeated. */
export function morningToasts({ items, outlook }: DayNews, day: number): NewsItem[] {
  // Alerts are matched by text, not by item, so an ordinary item with the same words as an alert
  // is left out as well.
  const told = new Set(items.filter(({ isAlert }) => isAlert).map(({ text }) => text));
  return [
    ...items.filter(({ text }) => !told.has(text)),
    { text: `${formatTurnDate(day)} — ${outlook}`, tone: 'info', group: 'world' },
  ];
}
