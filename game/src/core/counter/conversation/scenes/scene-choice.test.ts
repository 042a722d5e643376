import { expect, it } from 'vitest';
import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { newMemory } from '../customer-memory.ts';
import { narrowScenes } from './scene-choice.ts';

const scene = (id: string, rest: Partial<ConversationScene> = {}): ConversationScene => ({
  id,
  titleKey: id,
  when: {},
  weight: 1,
  turns: [],
  ...rest,
});

const MEETING = scene('meeting', { priority: 2, isToldOnce: true });
const CHAT = scene('chat');
const OFFER = scene('offer', { priority: 1 });
const PREY = scene('prey', { priority: 6, when: { arrival: ['Trophy'] } });
const SPOILS = scene('spoils', { priority: 5, when: { arrival: ['Trophy'] } });
const OMEN = scene('omen', { priority: 3, when: { arrival: ['Reprisal', 'Infamy'] } });
const HEIRLOOM = scene('heirloom', { priority: 4, when: { isHeir: true } });
const REVENGE = scene('revenge', { priority: 5, when: { arrival: ['Reprisal'] } });

it.each([
  { who: 'a stranger', from: [CHAT, MEETING, OFFER], seen: [], says: 'meeting' },
  { who: 'a friend', from: [CHAT, MEETING, OFFER], seen: ['meeting'], says: 'offer' },
  { who: 'a friend who has made an offer', from: [CHAT, OFFER], seen: ['offer'], says: 'chat' },
  {
    who: 'a friend who has told all',
    from: [CHAT, MEETING, OFFER],
    seen: ['chat', 'meeting', 'offer'],
    says: 'offer',
  },
  { who: 'somebody with nothing else to say', from: [MEETING], seen: ['meeting'], says: 'meeting' },
  { who: 'a hunter', from: [CHAT, PREY, SPOILS], seen: [], says: 'prey' },
  { who: 'a hunter with a second trophy', from: [CHAT, PREY, SPOILS], seen: ['prey'], says: 'spoils' },
  { who: 'a hunter with a third', from: [CHAT, PREY, SPOILS], seen: ['prey', 'spoils'], says: 'prey' },
  { who: 'an heir with a second trophy', from: [HEIRLOOM, PREY], seen: ['prey'], says: 'prey' },
  {
    who: 'a friend of the wronged without an answer',
    from: [OMEN, REVENGE],
    seen: ['revenge'],
    says: 'revenge',
  },
])('$who says $says', ({ from, seen, says }) => {
  const memory = { ...newMemory(1), seenScenes: seen };
  expect(narrowScenes(from, memory).map(({ id }) => id)).toEqual([says]);
});
