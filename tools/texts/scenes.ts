import type { ConversationScene } from '../../game/src/content/conversation/scene.ts';
import type { StoryScene } from '../../game/src/content/story/scene.ts';
import { allConversationScenes } from '../../game/src/core/counter/conversation/scenes/scene-list.ts';
import { STORY_SCENES } from '../../game/src/core/lives/story/story-scene-list.ts';
import type { Locale } from '../../game/src/i18n/locale.ts';
import { listQuotes } from './coverage.ts';
import { readStore } from './store-places.ts';

/** What is read in one go. */
interface Passage {
  title: string;
  lines: (readonly [who: string, key: string])[];
}

/** The letters of matters in several steps, and whatever else the game's people and books tell. */
const FILES_THAT_TELL = /^(content|core\/lives\/cases)\//;

/** Every talk, chapter and letter whole, in the order of play: each line with its place, who has it, and its source. */
export function writeScenes(locale: Locale): string {
  const store = readStore(locale);
  const told = new Set<string>();
  const write = ({ title, lines }: Passage): string[] => {
    const known = lines.filter(([, key]) => store.has(key));
    if (known.every(([, key]) => told.has(key))) return [];
    const rows = known.map(([who, key]) => {
      const { place, text } = store.get(key)!;
      const row = [told.has(key) ? '(again)' : place, who, text, key];
      told.add(key);
      return row.join('\t').replaceAll('\n', '\\n');
    });
    return [`== ${title}`, ...rows];
  };
  const scenes = [...allConversationScenes().map(readTalk), ...STORY_SCENES.map(readChapter)];
  const rows = scenes.flatMap(write);
  return [...rows, ...listOtherPassages(told).flatMap(write), ''].join('\n');
}

function readTalk({ id, rewords, titleKey, turns }: ConversationScene): Passage {
  const lines = turns.flatMap(({ pages, choices }) => [
    ...pages.map(({ speakerKey, textKey }) => [speakerKey ? 'visitor' : 'narration', textKey] as const),
    ...choices.flatMap(({ attitude, labelKey, replyKey }) => [
      [`smith (${attitude})`, labelKey] as const,
      ['  answer', replyKey ?? ''] as const,
    ]),
  ]);
  const title = rewords ? `talk ${id}, another wording of ${rewords}` : `talk ${id}`;
  return { title, lines: [['title', titleKey], ...lines] };
}

function readChapter({ id, titleKey, subtitleKey, pages, choices = [] }: StoryScene): Passage {
  return {
    title: `chapter ${id}`,
    lines: [
      ['title', titleKey],
      ['subtitle', subtitleKey],
      ...pages.map(({ speakerKey, textKey }) => [speakerKey ?? 'narration', textKey] as const),
      ...choices.map(({ labelKey }) => ['smith', labelKey] as const),
    ],
  };
}

/** In the order of their files. */
function listOtherPassages(told: ReadonlySet<string>): Passage[] {
  const files = new Map<string, Passage>();
  for (const { file, key } of listQuotes()) {
    if (!FILES_THAT_TELL.test(file) || told.has(key)) continue;
    const passage = files.get(file) ?? { title: file, lines: [] };
    files.set(file, passage);
    passage.lines.push(['', key]);
  }
  return [...files.values()];
}
