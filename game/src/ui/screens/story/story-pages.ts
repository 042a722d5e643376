import type { StoryBackground, StoryMood, StoryScene } from '../../../content/story/scene.ts';

/** What a page shows and plays holds until a later page says otherwise. */
export function pageSetting(
  scene: StoryScene,
  page: number,
): { background: StoryBackground; mood: StoryMood } {
  const read = scene.pages.slice(0, page + 1);
  return {
    background: read.findLast(({ background }) => background)?.background ?? scene.background,
    mood: read.findLast(({ bgm }) => bgm)?.bgm ?? scene.bgm,
  };
}

const WIDE_LETTER = /[\u3000-\u9fff\uf900-\ufaff\uff00-\uffef]/;

/** How much of the text stands there after one more step: wide letters come singly, others in pairs. */
export function typeOn(text: string, typed: number): number {
  return Math.min(text.length, typed + (WIDE_LETTER.test(text[typed] ?? '') ? 1 : 2));
}

/** How long a page stays before it turns by itself. */
export const readingMs = (text: string): number => 900 + 18 * text.length;
