import type { EndingId } from '../../../content/story/scene.ts';
import { CHAPTER_TEXT, type Chapter } from '../../rules/story-tables.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { LegacyReturn } from '../deeds/deed-records.ts';
import { chapterFor, ENDING_TITLES, endingFor, isEndingAvailable } from './campaign-rules.ts';

export interface ResolvedEnding {
  ending: EndingId;
  endingTitle: string;
}

export interface CampaignStatus extends Partial<ResolvedEnding> {
  chapter: Chapter;
  chapterTitle: string;
  nextMilestone: string;
  endingAvailable: boolean;
}

const LAST_CHAPTER = 4;

export const campaignOperations = {
  /** The chapter that the shop has earned. The story may be behind it. */
  eligibleChapter(this: GameSession): Chapter {
    const { craft, statistics } = this;
    return chapterFor({
      sales: statistics.getTotalTransactions(),
      worldFigures: craft.getWorldFigureCount(),
      legends: craft.getLegendarySwords().length,
      hasInheritedSword: craft.craftingSystem.getAllSwords().some((sword) => sword.InheritanceCount > 0),
    });
  },

  /**
   * Opens the next chapter when it is earned and the opening of the present one has been read. Whoever only looks takes
   * `describeCampaign`.
   */
  getCampaignStatus(this: GameSession): CampaignStatus {
    if (this.chapterReached < LAST_CHAPTER) {
      const eligible = this.eligibleChapter();
      while (this.chapterReached < eligible && this.isStorySceneSeen(`ch${this.chapterReached}_start`)) {
        this.chapterReached += 1;
      }
    }
    return this.describeCampaign();
  },

  describeCampaign(this: GameSession): CampaignStatus {
    const chapter = this.chapterReached as Chapter;
    const sales = this.statistics.getTotalTransactions();
    const endingAvailable = isEndingAvailable(chapter, this.getDay(), sales);
    return {
      chapter,
      chapterTitle: CHAPTER_TEXT[chapter].title,
      nextMilestone: CHAPTER_TEXT[chapter].milestone,
      endingAvailable,
      ...(endingAvailable && this.resolveEnding(sales)),
    };
  },

  /** Can change until its scene is read. */
  resolveEnding(this: GameSession, sales: number): ResolvedEnding {
    const ending = endingFor({
      sales,
      worldFigures: this.craft.getWorldFigureCount(),
      casualties: this.craft.getCasualtyCount(),
      fame: this.getReputation(),
      infamy: this.craft.getInfamy(),
    });
    return { ending, endingTitle: ENDING_TITLES[ending] };
  },

  /** Chapters and people's stories go on with every turn, whichever screens are looked at. */
  advanceStory(this: GameSession): void {
    this.getPendingStoryScenes();
  },

  /** The latest returns, oldest first. */
  getLegacyReturns(this: GameSession, count = 30): LegacyReturn[] {
    return count <= 0 ? [] : this.legacyReturns.slice(-count).map((entry) => ({ ...entry }));
  },
};
