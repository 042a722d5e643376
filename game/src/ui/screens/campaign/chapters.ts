import type { StoryScene } from '../../../content/story/scene.ts';

const CHAPTER_LABELS: Readonly<Record<number, string>> = {
  0: '序章',
  1: '第一章',
  2: '第二章',
  3: '第三章',
  4: '終章',
  5: '結末',
};

export interface ChapterGroup {
  heading: string;
  scenes: StoryScene[];
}

/** The chapters of the workshop's own story, and those of the people behind them. */
export function groupByChapter(scenes: readonly StoryScene[]): ChapterGroup[] {
  const isOfPeople = ({ tags }: StoryScene) => tags.includes('character');
  const own = scenes.filter((scene) => !isOfPeople(scene));
  const chapters = [...new Set(own.map(({ chapter }) => chapter))].sort((a, b) => a - b);
  return [
    ...chapters.map((chapter) => ({
      heading: CHAPTER_LABELS[chapter] ?? `第${chapter}章`,
      scenes: own.filter((scene) => scene.chapter === chapter),
    })),
    { heading: '人物章', scenes: scenes.filter(isOfPeople) },
  ].filter(({ scenes: found }) => found.length > 0);
}
