import type { Expression } from '../conversation/scene.ts';
import { beside, say } from '../story/pages.ts';
import type { CharacterFate, StoryBackground, StoryMood, StoryPage, StoryScene } from '../story/scene.ts';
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

/** Told on the evening after a unique customer has first talked at the counter. */
export function meeting({ id }: PersonFacts, scene: Omit<StoryScene, 'trigger' | 'tags'>): StoryScene {
  return { ...scene, trigger: { kind: 'met', customerId: id }, tags: ['character'] };
}

/** Where the chronicle of a character begins to move. */
export function milestone(
  { id }: PersonFacts,
  milestoneId: string,
  scene: Omit<StoryScene, 'trigger' | 'tags' | 'background'>,
): StoryScene {
  return {
    ...scene,
    background: 'story/letter_turn',
    trigger: { kind: 'character', customerId: id, milestoneId },
    tags: ['character'],
  };
}

/** The chapters of one customer's life, as they reach the workshop. */
export function characterChapters(
  person: PersonFacts,
  { subtitleKey, chapter }: Chapters,
): {
  milestone: (milestoneId: string, scene: Chapter & { bgm: StoryMood }) => StoryScene;
  fate: (fate: CharacterFate, scene: Chapter) => StoryScene;
} {
  function build(milestoneId: string, tone: Tone, { place, pages, ...scene }: Chapter): StoryScene {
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
      trigger: { kind: 'character', customerId: person.id, milestoneId },
      tags: ['character'],
      pages: pages.map((text, index) => {
        const setting = settings.get(index);
        const page =
          typeof text !== 'string' ? text : (text.startsWith('「') ? say : beside)(person, text, expression);
        return setting ? { ...page, background: setting } : page;
      }),
    };
  }
  return {
    milestone: (milestoneId, { bgm, ...scene }) =>
      build(milestoneId, { background: 'story/letter_turn', bgm, expression: 'normal' }, scene),
    fate: (fate, scene) => build(`ending_${fate.toLowerCase()}`, FATE_TONES[fate], scene),
  };
}
