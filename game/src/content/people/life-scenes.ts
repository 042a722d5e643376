import type { Expression } from '../conversation/scene.ts';
import { beside, say, tell } from '../story/pages.ts';
import type {
  CharacterFate,
  StoryBackground,
  StoryMood,
  StoryPage,
  StoryScene,
  StoryTrigger,
} from '../story/scene.ts';
import type { PersonFacts } from './person.ts';

interface Chapters {
  subtitleKey: string;
  chapter: 1 | 2 | 3;
}

interface Chapter {
  id: string;
  titleKey: string;
  subtitleKey?: string;
  /** Where the customer is. The first and the last page stay with the letter that tells of it. */
  place?: StoryBackground;
  /** A text in 「」 is said by the customer, any other is told. Whole pages are for all other voices. */
  pages: readonly (string | StoryPage)[];
}

interface Tone {
  background: StoryBackground;
  bgm: StoryMood;
  expression: Expression;
}

const FATE_TONES: Readonly<Record<CharacterFate, Tone>> = {
  Hero: { background: 'story/letter_light', bgm: 'light', expression: 'smile' },
  Berserk: { background: 'story/letter_fall', bgm: 'fall', expression: 'serious' },
  Dead: { background: 'story/letter_loss', bgm: 'loss', expression: 'pained' },
};

/** Meetings are told in the evening, after the talk at the counter: they remember how the customer came in. */
const MEMORIES = [
  '店を閉め、帳面を開く。初めて来た客のことは、扉をくぐったところから書くことにしている。',
  '炉のそばに、声がひとつ残っている。初めての客は、最初の一言を置いていくものだ。',
  '鎚を片づける手が止まる。初めて来た客が、まだ扉のところに立っている気がした。',
  '閂を下ろす。初めて来たときのことなら、扉の開き方まで思い出せる。',
];

/** Writes the scenes of one customer's life, as they reach the workshop. */
export function characterChapters(
  person: PersonFacts,
  { subtitleKey, chapter }: Chapters,
): {
  /** Told on the evening after the customer has first talked at the counter; some return for it themselves. */
  meeting: (scene: Chapter & Pick<Tone, 'background' | 'bgm'> & { returns?: boolean }) => StoryScene;
  milestone: (milestoneId: string, scene: Chapter & Pick<Tone, 'bgm'>) => StoryScene;
  fate: (fate: CharacterFate, scene: Chapter) => StoryScene;
} {
  function build(trigger: StoryTrigger, tone: Tone, { place, pages, ...scene }: Chapter): StoryScene {
    const { background, bgm, expression } = tone;
    const settings = new Map(
      place && [
        [1, place],
        [pages.length - 1, background],
      ],
    );
    return {
      subtitleKey,
      ...scene,
      chapter,
      background,
      bgm,
      trigger,
      tags: ['character'],
      pages: pages.map((text, index) => {
        const setting = settings.get(index);
        const page =
          typeof text !== 'string' ? text : (text.startsWith('「') ? say : beside)(person, text, expression);
        return setting ? { ...page, background: setting } : page;
      }),
    };
  }
  const reached = (milestoneId: string): StoryTrigger => ({
    kind: 'character',
    customerId: person.id,
    milestoneId,
  });
  return {
    meeting: ({ background, bgm, returns, pages, ...scene }) => {
      const memory = tell(MEMORIES[person.id % MEMORIES.length]!);
      return build(
        { kind: 'met', customerId: person.id },
        { background, bgm, expression: 'normal' },
        { ...scene, pages: returns ? pages : [memory, ...pages] },
      );
    },
    milestone: (milestoneId, { bgm, ...scene }) =>
      build(reached(milestoneId), { background: 'story/letter_turn', bgm, expression: 'normal' }, scene),
    fate: (fate, scene) => build(reached(`ending_${fate.toLowerCase()}`), FATE_TONES[fate], scene),
  };
}
