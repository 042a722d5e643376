import type { StoryScene } from '../story/scene.ts';
import type { Chronicle } from './chronicle-rows.ts';

/** What becomes of one of the unique customers, as the smith learns of it. */
export interface Life {
  arc: CharacterArc;
  /** Told on the evening after the first talk at the counter. */
  meeting: StoryScene;
  /** Where the chronicle begins to move. */
  milestones: readonly StoryScene[];
  /** All that follows, up to the fates. */
  chapters: readonly StoryScene[];
  /** Null for those who set the shop no goals. */
  chronicle: Chronicle | null;
}

export type ArcStageKey = keyof CharacterArc;

/** How a unique customer's bond with the shop reads, from the first meeting to the fate of the sword. */
export interface CharacterArc {
  stage1: ArcStageText;
  stage2: ArcStageText;
  stage3Ambition: ArcStageText;
  stage3Ethics: ArcStageText;
  hero: ArcStageText;
  berserk: ArcStageText;
  dead: ArcStageText;
}

export interface ArcStageText {
  title: string;
  /** May name the customer as {name}. */
  text: string;
}
