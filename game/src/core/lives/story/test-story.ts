/*
 * Builds a small story for tests: one customer's chronicle and a flat list of scenes for it and
 * for the main plot. The milestone scenes are derived from the chronicle, so their ids and
 * milestone ids follow it by themselves. The ids of the meeting and of the three fates are written
 * in both places and must be changed together. Everything is built once, when the module loads,
 * and lookups by id search that one list.
 */
import type { CharacterChronicle } from '../../../content/people/chronicle-rows.ts';
import type { EndingId, StoryScene, StoryTrigger } from '../../../content/story/scene.ts';
import type { CustomerId } from '../../rules/ids.ts';

/**
 * Scenes differ only in id, chapter and trigger; the texts are the same in all, so a test has to
 * tell scenes apart by id.
 */
function scene(id: string, chapter: StoryScene['chapter'], trigger: StoryTrigger): StoryScene {
  return {
    id,
    chapter,
    trigger,
    titleKey: '試しの章',
    subtitleKey: '',
    background: 'workshop',
    bgm: 'chapter',
    tags: [],
    pages: [{ textKey: '炉に火が入った。' }],
  };
}

/** The dragon knight wants a great blade, then comes to know it, and may see it on the wall. */
const KAISER: CharacterChronicle = {
  customerId: 1005,
  introSceneId: 'kaiser_met',
  required: [
    {
      milestoneId: 'blade',
      sceneId: 'kaiser_blade',
      objectiveTitle: '大剣を待つ',
      completedTitle: '大剣を手に',
      objectiveHint: '品質50以上の大剣を託す（期限なし）',
      conditions: { kind: 'sceneSeen', sceneId: 'kaiser_met' },
      bindSword: {
        key: 'main',
        source: { kind: 'customer', customerId: 1005 },
        criteria: { category: '大剣', minQuality: 50 },
      },
    },
    {
      milestoneId: 'years',
      sceneId: 'kaiser_years',
      objectiveTitle: '空を見張る',
      completedTitle: '空を守る誓い',
      objectiveHint: '託した大剣を三度の半月、見守る（期限なし）',
      conditions: {
        kind: 'sword',
        source: { kind: 'bound', key: 'main' },
        criteria: { minOwnedTurns: 3, notLost: true },
      },
    },
  ],
  optional: [
    {
      milestoneId: 'wall',
      sceneId: 'kaiser_wall',
      objectiveTitle: '壁の一振り',
      completedTitle: '壁の一振り',
      objectiveHint: '奥の間に大剣を飾る（傍章・期限なし）',
      conditions: { kind: 'sword', source: { kind: 'gallery' }, criteria: { category: '大剣' } },
    },
  ],
  endings: { Hero: 'kaiser_hero', Berserk: 'kaiser_berserk', Dead: 'kaiser_dead' },
};

/** For tests: stands in for the same list of `content/story/chronicle.ts`. */
export const CHARACTER_CHRONICLES: ReadonlyMap<CustomerId, CharacterChronicle> = new Map([[1005, KAISER]]);

/**
 * The customer is fixed and has to match the chronicle's. Fates use this trigger too:
 * `ending_hero` is no milestone of the chronicle, which lists that scene under `Hero` in
 * `endings`.
 */
const chapterOf = (milestoneId: string): StoryTrigger => ({
  kind: 'character',
  customerId: 1005,
  milestoneId,
});

/**
 * `as const` keeps the literal types 1 to 4, where a plain array would widen them to `number`.
 */
const CHAPTERS = [1, 2, 3, 4] as const;
/**
 * Scene ids take the lower-case form: `Tyrant` gives `ending_tyrant`.
 */
const ENDINGS: readonly EndingId[] = ['Tyrant', 'Chronicler', 'Guardian', 'Ulvenmark'];

/** For tests: the scenes on which the story itself hangs. Takes the place of `story-scene-list.ts`. */
export const STORY_SCENES: readonly StoryScene[] = [
  scene('prologue', 0, { kind: 'intro' }),
  ...CHAPTERS.map((chapter) =>
    scene(`ch${chapter}_start`, chapter, { kind: 'chapter', chapter, phase: 'start' }),
  ),
  scene('kaiser_met', 1, { kind: 'met', customerId: 1005 }),
  ...[...KAISER.required, ...KAISER.optional!].map(({ sceneId, milestoneId }) =>
    scene(sceneId, 2, chapterOf(milestoneId)),
  ),
  scene('kaiser_hero', 3, chapterOf('ending_hero')),
  scene('kaiser_berserk', 3, chapterOf('ending_berserk')),
  scene('kaiser_dead', 3, chapterOf('ending_dead')),
  ...ENDINGS.map((ending) => scene(`ending_${ending.toLowerCase()}`, 5, { kind: 'ending', ending })),
];

/**
 * The match is exact and case-sensitive; an unknown id gives undefined, and of two equal ids the
 * earlier scene wins.
 */
export function storySceneById(id: string): StoryScene | undefined {
  return STORY_SCENES.find((one) => one.id === id);
}
