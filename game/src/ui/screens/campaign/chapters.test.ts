import { expect, it } from 'vitest';
import type { StoryScene } from '../../../content/story/scene.ts';
import { groupByChapter } from './chapters.ts';

it('files scenes by chapter in the order of the story, and those of people last', () => {
  const scene = (id: string, chapter: number, tag = 'chapter') =>
    ({ id, chapter, tags: [tag] }) as unknown as StoryScene;
  const groups = groupByChapter([
    scene('end', 5, 'ending'),
    scene('b', 1),
    scene('person', 1, 'character'),
    scene('a', 1),
    scene('late', 7),
  ]);
  expect(groups.map(({ heading, scenes }) => [heading, ...scenes.map(({ id }) => id)])).toEqual([
    ['第一章', 'b', 'a'],
    ['結末', 'end'],
    ['第7章', 'late'],
    ['人物章', 'person'],
  ]);
  expect(groupByChapter([])).toEqual([]);
});
