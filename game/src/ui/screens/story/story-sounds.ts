/*
 * Maps moods, endings and page sounds to audio cues. The tables are typed as full records, so a
 * new mood, ending or page sound does not compile until it has a cue. Music is chosen from mood
 * and trigger together, with the mood table as the fallback.
 */
import type { CueName } from '../../../audio/manifest.ts';
import type { EndingId, StoryMood, StoryPageSound, StoryScene } from '../../../content/story/scene.ts';

/**
 * The chapter and ending entries serve scenes whose trigger is of another kind: an 'intro' scene
 * in the chapter mood gets 'bgm_chapter_card_1'.
 */
export const STORY_MOODS: Readonly<Record<StoryMood, CueName>> = {
  prologue: 'bgm_story_prologue',
  arcane: 'bgm_story_iron_cry',
  forge: 'bgm_workshop_day',
  chapter: 'bgm_chapter_card_1',
  ending: 'bgm_ending_eternal',
  epilogue: 'bgm_epilogue',
  tension: 'bgm_counter_risk',
  turn: 'bgm_chronicle_turn',
  light: 'bgm_chronicle_light',
  loss: 'bgm_chronicle_loss',
  fall: 'bgm_chronicle_fall',
};

export const ENDING_MUSIC: Readonly<Record<EndingId, CueName>> = {
  Guardian: 'bgm_ending_guardian',
  Tyrant: 'bgm_ending_tyrant',
  Chronicler: 'bgm_ending_chronicler',
  Ulvenmark: 'bgm_ending_eternal',
};

export const STORY_PAGE_SOUNDS: Readonly<Record<StoryPageSound, CueName>> = {
  emberOut: 'se_story_ember_out',
  ironPulse: 'se_story_iron_pulse',
  doorbell: 'se_customer_enter',
  hammer: 'se_forge_hammer',
  chapter: 'se_chapter_decide',
  ending: 'se_ending_seal',
  eye: 'se_eye_levelup',
  appraise: 'se_appraise_reveal',
  choiceDecide: 'se_story_choice_decide',
};

/** Each chapter opens with a march of its own, and each ending has its own music. */
export function storyMusicCue({ trigger }: Pick<StoryScene, 'trigger'>, mood: StoryMood): CueName {
  // Chapter 3 at its start gives 'bgm_chapter_card_3'; its other phases share one reflective
  // piece.
  if (mood === 'chapter' && trigger.kind === 'chapter') {
    return trigger.phase === 'start' ? `bgm_chapter_card_${trigger.chapter}` : 'bgm_chapter_reflect';
  }
  // Both must agree: an ending scene in the forge mood still plays the forge music.
  return mood === 'ending' && trigger.kind === 'ending' ? ENDING_MUSIC[trigger.ending] : STORY_MOODS[mood];
}
