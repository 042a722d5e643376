import { expect, it } from 'vitest';
import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { newMemory } from '../customer-memory.ts';
import { narrowScenes, narrowToManner } from './scene-choice.ts';
import type { SceneContext } from './scene-matching.ts';
import type { Manner } from './scene-voices.ts';

const scene = (id: string, rest: Partial<ConversationScene> = {}): ConversationScene => ({
  id,
  titleKey: id,
  when: {},
  weight: 1,
  turns: [],
  ...rest,
});

const SCENES = [
  scene('meeting', { priority: 2, isToldOnce: true }),
  scene('chat'),
  scene('buyback', { priority: 1 }),
  scene('retire', { priority: 4, when: { arrival: ['Retirement'], retiring: true } }),
  scene('heir', { priority: 3, when: { isHeir: true } }),
  scene('prey', { priority: 6, when: { arrival: ['Trophy'] } }),
  scene('spoils', { priority: 5, when: { arrival: ['Trophy'] } }),
  scene('widow', { priority: 3, when: { arrival: ['Reprisal', 'Infamy'] } }),
  scene('revenge', { priority: 5, when: { arrival: ['Reprisal'] } }),
];
const ordinary = SCENES.slice(0, 3);
const OFFER = scene('offer', { priority: 3 });
const QUIET = [scene('news', { isToldOnce: true }), scene('silence', { priority: -1 })];
const ids = (scenes: readonly ConversationScene[]) => scenes.map(({ id }) => id);

it.each([
  { title: 'a stranger', seen: [], visitor: {}, told: [], says: ['meeting'] },
  { title: 'a friend who has all to tell', seen: ['meeting'], visitor: {}, told: [], says: ['buyback'] },
  {
    title: 'a friend who has told all',
    seen: ids(ordinary),
    visitor: {},
    told: [],
    says: ['chat', 'buyback'],
  },
  { title: 'the second one to say it', seen: ['meeting'], visitor: {}, told: ['buyback'], says: ['chat'] },
  {
    title: 'somebody with an offer',
    seen: ids(ordinary),
    visitor: {},
    told: ['offer'],
    says: ['offer'],
    from: [...ordinary, OFFER],
  },
  {
    title: 'a friend whose offer was declined long ago',
    seen: [...ids(ordinary), 'offer'],
    visitor: {},
    told: [],
    says: ['chat', 'buyback', 'offer'],
    from: [...ordinary, OFFER],
  },
  {
    title: 'an owner who asked before',
    seen: ['retire'],
    visitor: { arrival: 'Retirement' },
    told: ['retire'],
    says: ['retire'],
  },
  { title: 'a hunter', seen: [], visitor: { arrival: 'Trophy' }, told: [], says: ['prey'] },
  {
    title: 'a hunter with another trophy',
    seen: ['prey'],
    visitor: { arrival: 'Trophy' },
    told: [],
    says: ['spoils'],
  },
  {
    title: 'a friend of the wronged who got no answer',
    seen: ['revenge'],
    visitor: { arrival: 'Reprisal' },
    told: [],
    says: ['revenge'],
  },
  {
    title: 'a new heir who has come to retire',
    seen: [],
    visitor: { arrival: 'Retirement', isHeir: true },
    told: [],
    says: ['heir'],
  },
  {
    title: 'a friend with nothing new',
    seen: ids(QUIET.slice(0, 1)),
    visitor: {},
    told: [],
    says: ['silence'],
    from: QUIET,
  },
  {
    title: 'a friend of many years',
    seen: ids(QUIET),
    visitor: {},
    told: [],
    says: ['silence'],
    from: QUIET,
  },
])('$title says $says', ({ seen, visitor, told, says, from }) => {
  const isBusiness = Object.keys(visitor).length > 0;
  const memory = { ...newMemory(1), seenScenes: seen };
  const fitting = from ?? (isBusiness ? SCENES : ordinary);
  const turnsSinceTold = (id: string) => ((told as string[]).includes(id) ? 1 : 100);
  expect(ids(narrowScenes(fitting, visitor as SceneContext, memory, turnsSinceTold))).toEqual(says);
});

it.each([
  { title: 'new to both', seen: [], says: ['last'] },
  { title: 'known to the visitor', seen: ['last'], says: ['older'] },
  { title: 'known in all its words', seen: ['late', 'older', 'last'], says: ['last'] },
])('a sword is fetched in the words least lately heard, when they are $title', ({ seen, says }) => {
  const fetched = ['late', 'older', 'last'].map((id) =>
    scene(id, { priority: 5, when: { hasReservation: true } }),
  );
  const heard: Readonly<Record<string, number>> = { late: 25, older: 30, last: 35 };
  const told = narrowScenes(
    fetched,
    {} as SceneContext,
    { ...newMemory(1), seenScenes: seen },
    (id) => heard[id]!,
  );
  expect(ids(told)).toEqual(says);
});

const said = (id: string, textKey: string, rest: Partial<ConversationScene> = {}): ConversationScene =>
  scene(id, { turns: [{ id, pages: [{ speakerKey: 'visitor', textKey }], choices: [] }], ...rest });
const POLITE = said('polite', '「お願いします」', { when: { voice: ['polite', 'noble'] } });
const PLAIN = said('plain', '「頼む」', { priority: 1 });
const OWED = said('owed', '「取りに来た」', { priority: 2, when: { hasReservation: true } });

it.each<{
  title: string;
  manner: Manner | undefined;
  from: ConversationScene[];
  says: string[];
  isWoman?: true;
}>([
  { title: 'goes on as politely as before', manner: 'polite', from: [PLAIN, POLITE], says: ['polite'] },
  { title: 'goes on as plainly as before', manner: 'plain', from: [PLAIN, POLITE], says: ['plain'] },
  { title: 'would rather say nothing', manner: 'polite', from: [PLAIN, scene('silence')], says: ['silence'] },
  {
    title: 'does not speak as a man, being a woman',
    manner: undefined,
    from: [said('man', '「俺だ」', { priority: 2 }), PLAIN],
    says: ['plain'],
    isWoman: true,
  },
  { title: 'may begin in any way', manner: undefined, from: [PLAIN, POLITE], says: ['plain'] },
  { title: 'talks of what is owed all the same', manner: 'polite', from: [OWED, POLITE], says: ['owed'] },
])('a stranger $title', ({ manner, from, says, isWoman }) => {
  const visitor = { arrival: 'Regular', isWoman } as SceneContext;
  const drawn = narrowToManner(from, manner, visitor, (scenes) =>
    narrowScenes(scenes, visitor, newMemory(1)),
  );
  expect(ids(drawn)).toEqual(says);
});
