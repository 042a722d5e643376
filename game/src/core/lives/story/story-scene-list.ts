/*
 * Joins the scenes of the content files into one flat list, which lookup by id and the session's
 * story operations share.
 */
import { CAST_SCENES, CHARACTER_CHAPTER_SCENES } from '../../../content/story/cast-scenes.ts';
import { CHAPTER_SCENES } from '../../../content/story/chapters.ts';
import { ENDING_SCENES, EPILOGUE_SCENES } from '../../../content/story/endings.ts';
import { PROLOGUE_SCENE } from '../../../content/story/prologue.ts';
import type { StoryScene } from '../../../content/story/scene.ts';

/** Scenes that are due at the same time play in this order. */
const SCENE_LISTS: readonly (readonly StoryScene[])[] = [
  [PROLOGUE_SCENE],
  CHAPTER_SCENES,
  ENDING_SCENES,
  CAST_SCENES,
  CHARACTER_CHAPTER_SCENES,
  EPILOGUE_SCENES,
];

export const STORY_SCENES: readonly StoryScene[] = SCENE_LISTS.flat();

/**
 * Searches from the front, so the first match wins. An unknown id gives undefined, which callers
 * have to handle.
 */
export function storySceneById(id: string): StoryScene | undefined {
  return STORY_SCENES.find((scene) => scene.id === id);
}
