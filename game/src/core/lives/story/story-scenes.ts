/*
 * Story operations of a game session, written as functions on `this` so that they reach its other
 * systems and each other. To find what is due, the triggers of unread scenes are checked against
 * the campaign status and a few statistics, and the matches are sorted. Reading a scene is written
 * to the story record, which takes it out of the next search. The same statistics also feed the
 * variables for the page texts.
 */
import type { EndingId, StoryCondition, StoryScene, StoryTrigger } from '../../../content/story/scene.ts';
import type { CustomerId, Turn } from '../../rules/ids.ts';
import { titleOrName } from '../../rules/sword-title.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { Sword } from '../../workshop/swords/sword.ts';
import { STORY_SCENES, storySceneById } from './story-scene-list.ts';
import type { StoryState } from './story-system.ts';
import { type CampaignProgress, isChapterSceneDue, type StoryStats, storyOrder } from './story-triggers.ts';

/** What the pages of the story may name in braces. */
export interface StoryVars extends StoryStats {
  day: Turn;
  fame: number;
  infamy: number;
  legends: number;
  topSword: string;
  topOwner: string;
  ending: string;
}

/**
 * Keeps the guide's marks apart from the flags set by choices. It is part of the saved flag, so
 * marks in existing saves would no longer be found if it changed.
 */
const GUIDE_PREFIX = 'guide:';
const RECENT_FIGURES = 100;
/** Heroes who leave a magic stone behind, once each. */
const REWARDED_SCENES: readonly string[] = ['char_dwarkin_hero', 'char_felis_hero', 'char_lindwurm_hero'];

export const storySceneOperations = {
  /** With the pages that are true of this shop. */
  getStoryScene(this: GameSession, id: string): StoryScene | undefined {
    const scene = storySceneById(id);
    // A scene without conditional pages is returned as it is, shared with the list, so callers
    // must not modify it. An unknown id gives undefined.
    if (!scene?.pages.some(({ onlyIf }) => onlyIf)) return scene;
    // The first two conditions exclude each other, so of two pages marked with them exactly one is
    // shown. The `Record` type demands an entry here for each condition.
    const truths: Readonly<Record<StoryCondition, boolean>> = {
      somebodyDied: this.craft.getCasualtyCount() > 0,
      nobodyDied: this.craft.getCasualtyCount() === 0,
      yuriIsGone: this.getYuriFate() !== undefined,
    };
    // Filters into a new object; the shared scene keeps its full set of pages for the next call.
    return { ...scene, pages: scene.pages.filter(({ onlyIf }) => !onlyIf || truths[onlyIf]) };
  },

  getAllStoryScenes(this: GameSession): StoryScene[] {
    // A copy, so that sorting or cutting it leaves the playing order alone. The scenes inside are
    // still shared.
    return [...STORY_SCENES];
  },

  getStoryProgress(this: GameSession): StoryState {
    return this.story.toState();
  },

  isStorySceneSeen(this: GameSession, id: string): boolean {
    return this.story.isSceneSeen(id);
  },

  getSeenStoryEndings(this: GameSession): EndingId[] {
    return this.story.getSeenEndings();
  },

  isIntroSeen(this: GameSession): boolean {
    return this.story.isIntroSeen();
  },

  markIntroSeen(this: GameSession): void {
    this.story.markIntroSeen();
  },

  /** The marks of the guide are saved with the story. */
  hasGuideMark(this: GameSession, key: string): boolean {
    return this.story.hasFlag(GUIDE_PREFIX + key);
  },

  setGuideMark(this: GameSession, key: string, on = true): void {
    if (on) this.story.setFlag(GUIDE_PREFIX + key);
    else this.story.clearFlag(GUIDE_PREFIX + key);
  },

  /** What follows this beginning in each mark that has it. */
  findGuideMarks(this: GameSession, beginning: string): string[] {
    // With marks `tip:a` and `tip:b`, the beginning `tip:` gives `a` and `b`.
    const start = GUIDE_PREFIX + beginning;
    return this.story
      .getFlags()
      .flatMap((flag) => (flag.startsWith(start) ? [flag.slice(start.length)] : []));
  },

  /** To be called before any choice of the scene is recorded. */
  markStorySceneSeen(this: GameSession, id: string): void {
    // Has to come before the scene is marked as seen below, or this test would always fail and no
    // stone would be given.
    if (!this.story.isSceneSeen(id) && REWARDED_SCENES.includes(id)) {
      const { magicStones } = this.craft;
      // The claim is a second guard besides the seen mark: a stone is received only if the claim
      // succeeds.
      if (magicStones.claimStory(id)) magicStones.receive();
    }
    this.story.markSceneSeenAt(id, this.getDay());
    // An id that is not in the list is still marked as seen, but has no trigger and so touches
    // neither endings nor intro.
    const trigger = storySceneById(id)?.trigger;
    if (trigger?.kind === 'ending') this.story.markEndingSeen(trigger.ending);
    if (trigger?.kind === 'intro') this.story.markIntroSeen();
  },

  recordStoryChoice(this: GameSession, sceneId: string, choiceId: string, flag?: string): void {
    // A later choice in the same scene replaces the earlier one, but a flag that the earlier one
    // set stays.
    this.story.recordChoice(sceneId, choiceId);
    if (flag) this.story.setFlag(flag);
  },

  /**
   * The scenes that are due, in the order in which they play. Looking for them moves the characters' chronicles on, so
   * ask once after an event, never while drawing: screens find them in the game's facts.
   */
  getPendingStoryScenes(this: GameSession): StoryScene[] {
    // Taken once, so that all triggers are judged by the same status and numbers.
    const campaign = this.getCampaignStatus();
    const stats = this.computeStoryStats();
    // `filter` makes a new array, so the sort does not disturb the shared list. The sort is
    // stable: scenes with equal order numbers keep their order in the list.
    return STORY_SCENES.filter(
      ({ id, trigger }) =>
        !this.story.isSceneSeen(id) && this.isStoryTriggerSatisfied(trigger, campaign, stats),
    ).sort((a, b) => storyOrder(a) - storyOrder(b));
  },

  // Looks at the condition alone; whether the scene was already read is for the callers to ask.
  isStoryTriggerSatisfied(
    this: GameSession,
    trigger: StoryTrigger,
    campaign: CampaignProgress,
    stats: StoryStats,
  ): boolean {
    switch (trigger.kind) {
      case 'intro':
        return true;
      case 'chapter':
        return isChapterSceneDue(trigger, campaign, stats);
      case 'ending':
        return campaign.endingAvailable && campaign.ending === trigger.ending;
      case 'day':
        return this.getDay() >= trigger.day;
      case 'met':
        return this.hasMet(trigger.customerId);
      // While Yuri has no fate, reaching the step is enough. Afterwards a fate scene of this
      // customer must have been read as well.
      case 'arc':
        // What his life left untold is remembered, after his end.
        return (
          this.getPersonArcStep(trigger.customerId) >= trigger.step &&
          (!this.getYuriFate() || isEndTold(this, trigger.customerId))
        );
      case 'character':
        return this.isCharacterMilestoneSatisfied(trigger.customerId, trigger.milestoneId);
      case 'fate':
        // The record leaves `isEarly` out unless it is true, so an ordinary end compares undefined
        // with undefined. A trigger saying `false` would not match.
        return (
          this.getYuriFate() === trigger.fate &&
          this.story.getCharacterFate(trigger.customerId)?.isEarly === trigger.isEarly
        );
      case 'manual':
        return false;
    }
  },

  /** Whether the scene may be read again, or for the first time, from the list of scenes. */
  isStorySceneUnlocked(this: GameSession, id: string): boolean {
    const trigger = storySceneById(id)?.trigger;
    if (!trigger) return false;
    // The seen mark is asked first, so a scene once read stays open even if its condition no
    // longer holds.
    return (
      this.isStorySceneSeen(id) ||
      trigger.kind === 'manual' ||
      this.isStoryTriggerSatisfied(trigger, this.getCampaignStatus(), this.computeStoryStats())
    );
  },

  computeStoryStats(this: GameSession): StoryStats {
    return {
      sales: this.statistics.getTotalTransactions(),
      figures: this.craft.getWorldFigures(RECENT_FIGURES).length,
      casualties: this.craft.getCasualtyCount(),
    };
  },

  getStoryVars(this: GameSession): StoryVars {
    const { craft } = this;
    const legends = craft.getLegendarySwords();
    const topSword = legends[0] ?? dearestSword(craft.craftingSystem.getAllSwords());
    // `||` replaces an empty sword title too, whereas `??` steps in only when there is no figure
    // or name.
    return {
      day: this.getDay(),
      ...this.computeStoryStats(),
      fame: this.getReputation(),
      infamy: craft.getInfamy(),
      legends: legends.length,
      topSword: titleOrName(topSword) || '名も無き一振り',
      topOwner: craft.getWorldFigures(RECENT_FIGURES)[0]?.Name ?? 'とある冒険者',
      ending: this.describeCampaign().endingTitle ?? '',
    };
  },

  /** Somebody who has come to the shop and talked there. */
  hasMet(this: GameSession, customerId: CustomerId): boolean {
    // The order matters: a memory is asked for only after `hasMemory` has confirmed that there is
    // one.
    return (
      this.customer.getCustomerVisitCount(customerId) > 0 &&
      this.conversation.hasMemory(customerId) &&
      this.conversation.memory(customerId).talks > 0
    );
  },
};

function isEndTold({ story }: GameSession, customerId: CustomerId): boolean {
  return STORY_SCENES.some(
    ({ id, trigger }) =>
      trigger.kind === 'fate' && trigger.customerId === customerId && story.isSceneSeen(id),
  );
}

/**
 * On equal prices the earlier sword stays: of 300, 500 and 500 the second wins. The initial
 * undefined makes an empty list give undefined, where `reduce` would otherwise throw.
 */
function dearestSword(swords: readonly Sword[]): Sword | undefined {
  return swords.reduce<Sword | undefined>(
    (best, sword) => (best && best.FinalPrice >= sword.FinalPrice ? best : sword),
    undefined,
  );
}
