/*
 * Checks the rules behind story reading without rendering anything: how many steps typing takes,
 * which place and mood hold on a page, and which music follows from a mood and a trigger.
 */
import { expect, it } from 'vitest';
import type { StoryMood, StoryScene, StoryTrigger } from '../../../content/story/scene.ts';
import { pageSetting, typeOn } from './story-pages.ts';
import { storyMusicCue } from './story-sounds.ts';

/**
 * Steps on from zero until the whole length is reached. In 'a炉b' the narrow 'a' carries the count
 * to 2, then 'b' would carry it to 4 but is capped at 3, hence two steps. An empty text never
 * enters the loop.
 */
const stepsToType = (text: string): number => {
  let steps = 0;
  for (let typed = 0; typed < text.length; typed = typeOn(text, typed)) steps++;
  return steps;
};

it.each([
  ['炉'.repeat(40), 40],
  ['a'.repeat(40), 20],
  ['a炉b', 2],
  ['', 0],
])('types %j in %d steps', (text, steps) => {
  expect(stepsToType(text)).toBe(steps);
});

it('keeps a place and its music until a later page changes them, and finds the way back', () => {
  const scene = {
    background: 'workshop',
    bgm: 'prologue',
    pages: [
      { textKey: '一' },
      { textKey: '二', background: 'void' },
      { textKey: '三', bgm: 'arcane' },
      { textKey: '四', background: 'title' },
    ],
  } as unknown as StoryScene;
  // Page 0 is asked for again at the end to show that the setting is worked out from the pages up
  // to the open one, not remembered from the last call.
  expect([0, 1, 2, 3, 0].map((page) => Object.values(pageSetting(scene, page)).join(' '))).toEqual([
    'workshop prologue',
    'void prologue',
    'void arcane',
    'title arcane',
    'workshop prologue',
  ]);
});

it.each<[StoryMood, StoryTrigger, string]>([
  ['chapter', { kind: 'chapter', chapter: 3, phase: 'start' }, 'bgm_chapter_card_3'],
  ['chapter', { kind: 'chapter', chapter: 3, phase: 'mid' }, 'bgm_chapter_reflect'],
  ['chapter', { kind: 'intro' }, 'bgm_chapter_card_1'],
  ['ending', { kind: 'ending', ending: 'Tyrant' }, 'bgm_ending_tyrant'],
  ['ending', { kind: 'manual' }, 'bgm_ending_eternal'],
  ['forge', { kind: 'ending', ending: 'Tyrant' }, 'bgm_workshop_day'],
])('plays "%s" in a scene that comes by %j as %s', (mood, trigger, cue) => {
  expect(storyMusicCue({ trigger }, mood)).toBe(cue);
});
