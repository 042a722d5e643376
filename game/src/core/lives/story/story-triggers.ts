import type { EndingId, StoryScene, StoryTrigger } from '../../../content/story/scene.ts';

export interface StoryStats {
  sales: number;
  /** World figures among the newest 100. */
  figures: number;
  casualties: number;
}

/** How far the campaign is, as far as the scenes care. */
export interface CampaignProgress {
  chapter: number;
  endingAvailable: boolean;
  ending?: EndingId;
}

type ChapterTrigger = Extract<StoryTrigger, { kind: 'chapter' }>;

const SALES_IN_CHAPTER_2 = 4;
const FIGURES_IN_CHAPTER_3 = 3;

/** The middle of a chapter waits for something to happen. */
export function isChapterSceneDue(
  { chapter, phase }: ChapterTrigger,
  campaign: CampaignProgress,
  stats: StoryStats,
): boolean {
  if (campaign.chapter < chapter) return false;
  if (phase === 'start') return true;
  if (phase === 'end' || chapter === 1) return campaign.chapter > chapter;
  if (chapter === 2) return stats.sales >= SALES_IN_CHAPTER_2;
  if (chapter === 3) return stats.figures >= FIGURES_IN_CHAPTER_3 || stats.casualties >= 1;
  return campaign.endingAvailable;
}

const CHAPTER_PHASES = { start: 0, mid: 1, end: 2 } as const;

/** A chapter opens, then its people have their say, then it goes on. */
export function storyOrder({ chapter, trigger }: Pick<StoryScene, 'chapter' | 'trigger'>): number {
  return chapter * 10 + phaseOf(trigger);
}

function phaseOf(trigger: StoryTrigger): number {
  switch (trigger.kind) {
    case 'chapter':
      return CHAPTER_PHASES[trigger.phase];
    case 'intro':
    case 'ending':
    case 'manual':
      return 0;
    default:
      return 0.5;
  }
}
