import { describe, expect, it } from 'vitest';
import { DWARKIN } from '../../../content/people/dwarkin/dwarkin.ts';
import { NINA } from '../../../content/people/nina/nina.ts';
import { openTestShop, receiveCustomer } from '../test-counter.ts';
import { TEST_SCENES } from './scenes/test-scenes.ts';

describe('a visitor who is asked how things are', () => {
  it('tells nothing twice within years, and nothing that somebody else has told this season', () => {
    const session = openTestShop();
    for (const { id } of [NINA, DWARKIN]) session.customer.addCustomer(id, `${id}`, 'Unique');
    const told = Array.from({ length: 12 }, () => {
      session.craft.currentDay += 3;
      return [session.tellTidings(NINA.id), session.tellTidings(DWARKIN.id)];
    });
    for (const stories of [told.map(([nina]) => nina), told.slice(0, 4).flat()]) {
      expect(stories).not.toContain('');
      expect(new Set(stories).size).toBe(stories.length);
    }
  });

  it('speaks of the last fight, once', () => {
    const session = openTestShop({ scenes: TEST_SCENES });
    const visitor = receiveCustomer(session);
    session.beginConversation(visitor);
    const deed = {
      deedId: 1,
      customerId: visitor,
      day: session.getDay(),
      foeName: '牙猪',
      groundName: '霧の湿地',
    };
    session.swordDeeds.push(deed as (typeof session.swordDeeds)[0]);
    expect(session.tellTidings(visitor)).toContain('{foe}');
    expect(session.getConversationView()?.vars).toMatchObject({ foe: '牙猪', deedGround: '霧の湿地' });
    expect(session.tellTidings(visitor)).toMatch(/^[^{]+$/);
  });
});
