import type { Expression } from '../conversation/scene.ts';
import { beside, say } from '../story/pages.ts';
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

/** Writes the scenes of one customer's life, as they reach the workshop. */
export function characterChapters(
  person: PersonFacts,
  { subtitleKey, chapter }: Chapters,
): {
  /** Told on the evening after the customer has first talked at the counter. */
  meeting: (scene: Chapter & Pick<Tone, 'background' | 'bgm'>) => StoryScene;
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
    meeting: ({ background, bgm, ...scene }) =>
      build({ kind: 'met', customerId: person.id }, { background, bgm, expression: 'normal' }, scene),
    milestone: (milestoneId, { bgm, ...scene }) =>
      build(reached(milestoneId), { background: 'story/letter_turn', bgm, expression: 'normal' }, scene),
    fate: (fate, scene) => build(reached(`ending_${fate.toLowerCase()}`), FATE_TONES[fate], scene),
  };
}
