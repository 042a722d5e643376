/*
 * Pure rules that turn the shop's totals into a chapter, into whether the story may end, and into
 * which ending it gets. They hold no state, so the caller gathers the figures and decides when to
 * apply the answer.
 */
import type { EndingId } from '../../../content/story/scene.ts';
import {
  CHAPTER3_MIN_SALES,
  CHAPTER4_MIN_SALES,
  ENDING_MIN_DAY,
  ENDING_MIN_SALES,
  ENDING_THRESHOLDS,
} from '../../rules/balance/factions.ts';
import type { Turn } from '../../rules/ids.ts';
import type { Chapter } from '../../rules/story-tables.ts';

/** What the shop has done so far, as far as the chapters care. */
export interface ShopRecord {
  sales: number;
  worldFigures: number;
  legends: number;
  hasInheritedSword: boolean;
}

/** What the shop leaves behind in the world. */
export interface ShopImpact {
  sales: number;
  worldFigures: number;
  casualties: number;
  fame: number;
  infamy: number;
}

export const ENDING_TITLES: Readonly<Record<EndingId, string>> = {
  Tyrant: '魔剣王の工房',
  Chronicler: '世界を記す刃',
  Guardian: '守護剣の時代',
  Ulvenmark: '悠久の炉火',
};

const FIGURES_FOR_CHAPTER_4 = 3;

/**
 * Tested from the last chapter down. Sales alone do not lead past chapter 2: the later ones also
 * ask for a notable sword or owner.
 */
export function chapterFor({ sales, worldFigures, legends, hasInheritedSword }: ShopRecord): Chapter {
  if (sales >= CHAPTER4_MIN_SALES && (legends > 0 || worldFigures >= FIGURES_FOR_CHAPTER_4)) return 4;
  if (sales >= CHAPTER3_MIN_SALES && (worldFigures > 0 || hasInheritedSword || legends > 0)) return 3;
  return sales >= 1 ? 2 : 1;
}

export function isEndingAvailable(chapter: Chapter, day: Turn, sales: number): boolean {
  return chapter === 4 && (day >= ENDING_MIN_DAY || sales >= ENDING_MIN_SALES);
}

/** The worst that can be said of the shop is said first. */
export function endingFor({ sales, worldFigures, casualties, fame, infamy }: ShopImpact): EndingId {
  // Counts no sales as one to avoid dividing by zero, so a single casualty without sales gives a
  // rate of 1.
  const sold = Math.max(1, sales);
  const casualtyRate = casualties / sold;
  // Infamy 90 beside fame 110 gives 90 / 200 = 0.45. Zero infamy skips the division, which would
  // be 0 / 0 without fame.
  const infamyShare = infamy > 0 ? infamy / (infamy + fame) : 0;
  const {
    tyrantCasualtyRate,
    tyrantInfamyShare,
    chroniclerFigureRate,
    guardianCasualtyRate,
    guardianMinFame,
  } = ENDING_THRESHOLDS;
  if (casualtyRate >= tyrantCasualtyRate || infamyShare >= tyrantInfamyShare) return 'Tyrant';
  if (worldFigures / sold >= chroniclerFigureRate) return 'Chronicler';
  return casualtyRate <= guardianCasualtyRate && fame >= guardianMinFame ? 'Guardian' : 'Ulvenmark';
}
