import { expect, it } from 'vitest';
import type { ConversationScene } from '../../../content/conversation/scene.ts';
import type { GameSession } from '../../session/game-session.ts';
import { offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

const YEAR = 24;
const SCENES: ConversationScene[] = [
  { id: 'chat', titleKey: '', when: {}, weight: 1, turns: [] },
  {
    id: 'ask',
    titleKey: '',
    when: { notFlags: ['named'] },
    topic: 'naming',
    priority: 1,
    weight: 1,
    turns: [],
  },
  { id: 'fame', titleKey: '', when: { minNamedTurns: YEAR }, priority: 3, weight: 1, turns: [] },
];

function hear(session: GameSession, customerId: number): string | undefined {
  session.registerCustomerArrival(customerId);
  const scene = session.beginConversation(customerId)?.sceneId;
  session.endConversation();
  return scene;
}

it('only one person in two years wants a name for a sword, and the name takes a year to get about', () => {
  const session = openTestShop({ scenes: SCENES });
  const [first, second] = [receiveCustomer(session), receiveCustomer(session)];
  for (const owner of [first, second]) {
    session.registerCustomerArrival(owner);
    session.sellSwordToCustomerEx(offerSword(session), owner, { force: true });
  }
  expect(hear(session, first)).toBe('ask');
  session.applyConversationEffects(first, { nameSword: true, setFlag: 'named' });
  expect(hear(session, second)).toBe('chat');

  session.load(session.save());
  session.conversation.setScenes(SCENES);
  session.craft.currentDay += YEAR;
  expect([first, second].map((owner) => hear(session, owner))).toEqual(['fame', 'chat']);
  session.craft.currentDay += YEAR;
  expect(hear(session, second)).toBe('ask');

  session.registerCustomerArrival(first);
  session.sellSwordToCustomerEx(offerSword(session, { Quality: 90 }), first, { force: true });
  expect(hear(session, first), 'it was the old sword that had a name').toBe('chat');
});
