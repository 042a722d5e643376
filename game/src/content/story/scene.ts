import type { CustomerId, Turn } from '../../core/rules/ids.ts';
import type { SpriteKey } from '../../ui/assets/sprite-key.ts';
import type { Expression } from '../conversation/scene.ts';

/** A part of the story that is read while the shop is closed. */
export interface StoryScene {
  /** Unique among the story scenes, and kept in saves. */
  id: string;
  /** 0 the prologue, 1 to 4 the chapters, 5 endings and epilogue. Scenes that are due play in this order. */
  chapter: 0 | 1 | 2 | 3 | 4 | 5;
  titleKey: string;
  subtitleKey: string;
  /** Holds until a page sets another; so does the music. */
  background: StoryBackground;
  bgm: StoryMood;
  titleCard?: boolean;
  trigger: StoryTrigger;
  tags: readonly StoryTag[];
  pages: readonly StoryPage[];
  /** Offered after the last page. */
  choices?: readonly StoryChoice[];
}

export type StoryTag = 'prologue' | 'chapter' | 'ending' | 'character';

export interface StoryPage {
  /** May name story variables in braces. */
  textKey: string;
  /** Absent for narration. */
  speakerKey?: string;
  portrait?: StoryPortrait;
  expression?: Expression;
  slot?: 'left' | 'right' | 'center';
  background?: StoryBackground;
  bgm?: StoryMood;
  se?: StoryPageSound;
  fx?: StoryEffect;
  /** Left out of the scene where it would not be true. */
  onlyIf?: StoryCondition;
}

/** Whether the shop's swords have cost lives, and whether Yuri can still come by. */
export type StoryCondition = 'somebodyDied' | 'nobodyDied' | 'yuriIsGone';

export interface StoryChoice {
  id: string;
  labelKey: string;
  /** Story flag that the choice sets. */
  flag?: string;
}

export type EndingId = 'Guardian' | 'Chronicler' | 'Tyrant' | 'Ulvenmark';
/** The ends that a character's chronicle can reach. */
export type CharacterFate = 'Hero' | 'Berserk' | 'Dead';
export type PersonFate = CharacterFate | 'Lost' | 'Retired';

/** When a scene becomes due. */
export type StoryTrigger =
  | { kind: 'intro' }
  | { kind: 'chapter'; chapter: 1 | 2 | 3 | 4; phase: 'start' | 'mid' | 'end' }
  | { kind: 'ending'; ending: EndingId }
  | { kind: 'day'; day: Turn }
  | { kind: 'met'; customerId: CustomerId }
  | { kind: 'arc'; customerId: CustomerId; step: number }
  | { kind: 'character'; customerId: CustomerId; milestoneId: string }
  /** `isEarly`: the person did not come back from an errand, and so never grew old. */
  | { kind: 'fate'; customerId: CustomerId; fate: PersonFate; isEarly?: true }
  /** Never due: read only from the list of scenes. */
  | { kind: 'manual' };

export type StoryBackground =
  | 'workshop'
  | 'gallery'
  | 'void'
  | 'title'
  | `story/${'masters_end' | 'empty_workshop' | 'decades' | 'iron_cry' | 'first_visitor' | 'reopen'}`
  | `story/letter_${'turn' | 'light' | 'loss' | 'fall'}`
  | `chapter/${1 | 2 | 3 | 4}`
  | `ending/${'guardian' | 'tyrant' | 'chronicler' | 'eternal'}`
  | `place/${'vault' | 'nightmarket' | 'dragonvale' | 'court' | 'scriptorium'}`
  | `place/${'warcamp' | 'road' | 'marchgate' | 'square' | 'smithrow'}`;

export type StoryMood =
  | 'prologue'
  | 'arcane'
  | 'forge'
  | 'chapter'
  | 'ending'
  | 'epilogue'
  | 'tension'
  | 'turn'
  | 'light'
  | 'loss'
  | 'fall';

export type StoryPageSound =
  | 'emberOut'
  | 'ironPulse'
  | 'doorbell'
  | 'hammer'
  | 'chapter'
  | 'ending'
  | 'eye'
  | 'appraise'
  | 'choiceDecide';

export type StoryEffect = 'fade' | 'emberOut' | 'ironPulse' | 'chapterCard';

type FaceOf<Key> = Key extends `characters/${infer Name}_blink` ? Name : never;
/** Whoever has been drawn with all expressions. */
export type Face = FaceOf<SpriteKey>;
export type StoryPortrait = 'smith' | Face;
