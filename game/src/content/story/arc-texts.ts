import type { CustomerId } from '../../core/rules/ids.ts';

export interface ArcStageText {
  title: string;
  /** May name the customer as {name}. */
  text: string;
}

/** How a unique customer's bond with the shop reads, from the first meeting to the fate of the sword. */
export interface CharacterArcTexts {
  /** The customer's own scene of the story. */
  storySceneId: string;
  stage1: ArcStageText;
  stage2: ArcStageText;
  stage3Ambition: ArcStageText;
  stage3Ethics: ArcStageText;
  hero: ArcStageText;
  berserk: ArcStageText;
  dead: ArcStageText;
}

export const CHARACTER_ARC_TEXTS: ReadonlyMap<CustomerId, CharacterArcTexts> = new Map();
