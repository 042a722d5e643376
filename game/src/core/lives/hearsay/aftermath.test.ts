/*
 * Plays delayed events through a whole test session, from planting at the counter to their effect
 * on gold, fame, factions and visitors. A shared helper plants an event, moves the day on by one
 * and returns the outcomes, so a test can look at both the message and the changed session. The
 * last group checks what the queue accepts while events are still waiting.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { AftermathKind } from '../../../content/conversation/scene.ts';
import { HEARSAY_SCENES } from '../../../content/conversation/scenes/people/hearsay.ts';
import { meetCustomer, openTestShop } from '../../counter/test-counter.ts';
import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { AftermathOptions } from './aftermath.ts';

let session: GameSession;
let customerId: CustomerId;

beforeEach(() => {
  session = openTestShop();
  customerId = meetCustomer(session, { affiliation: '商人ギルド', trust: 60 });
});

/** Plants the event and lets it come to pass on the next turn. */
function comeToPass(kind: AftermathKind, options: AftermathOptions = {}) {
  // Zero days are raised to one when planting, which is why the tick on the same turn must yield
  // nothing and the next one delivers.
  session.plantAftermath(customerId, kind, { days: 0, ...options });
  expect(session.tickAftermath()).toEqual([]);
  session.craft.currentDay += 1;
  return session.tickAftermath();
}

describe('what a customer takes away from the counter', () => {
  it.each<[AftermathKind, string, RegExp]>([
    ['gift', 'good', /^客0から礼の品が届いた —「.+」（品質\d+）×[12]$/],
    ['referral', 'magic', /^客0が連れを寄越した — .+が近く工房を訪ねてくる$/],
    ['rumor', 'good', /^客0が商人ギルドであなたの話をしている — 名声 \+3$/],
    ['slander', 'bad', /^客0が商人ギルドであの店は買い叩くと漏らしている — 悪名 \+2$/],
    ['errand', 'magic', /^客0から言伝 —「.+」の在処を聞いた（手に入れる当てはまだない）$/],
    ['reprisal', 'bad', /^客0の連れだという.+が、話を聞いて訪ねてくる$/],
  ])('comes back as a %s', (kind, tone, message) => {
    expect(comeToPass(kind)).toMatchObject([
      { kind, customerId, tone, message: expect.stringMatching(message) },
    ]);
  });

  it('changes what people think', () => {
    comeToPass('rumor');
    comeToPass('slander');
    // A second slander is accepted because the first has already left the queue; two at once would
    // count as one.
    comeToPass('slander');
    const { craft } = session;
    // One rumor gives 3 fame and two slanders give 2 infamy each, so 4; the standing is the net of
    // all three events.
    expect([craft.getReputation(), craft.getInfamy(), craft.getFactionStanding('商人ギルド')]).toEqual([
      3, 4, -2,
    ]);
  });

  it('may be money, written like all money', () => {
    const gold = session.getGold();
    expect(comeToPass('repay', { amount: 12500, subject: '借り' })[0]!.message).toBe(
      '客0が約束どおり 12,500G を届けてきた',
    );
    expect(session.getGold()).toBe(gold + 12500);
    // Without an amount the repayment counts as 0, yet the promise is still remembered as kept.
    expect(comeToPass('repay')[0]!.message).toBe('客0が約束どおり 0G を届けてきた');
    expect(session.conversation.memory(customerId).events).toMatchObject([
      { kind: 'kept', subject: '借り', amount: 12500 },
      { kind: 'kept', amount: 0 },
    ]);
  });

  it('may be a friend, who comes soon and knows who sent them', () => {
    const friend = comeToPass('referral')[0]!.referredCustomerId!;
    expect(session.getReferrerName(friend)).toBe('客0');
    // The guest is scheduled one day after the event comes to pass.
    expect(session.scheduledCustomers).toMatchObject([{ customerId: friend, day: session.getDay() + 1 }]);
  });

  it('may be an angry companion of much the same kind', () => {
    const companion = comeToPass('reprisal')[0]!.referredCustomerId!;
    expect(session.reputation.areCompanions(customerId, companion)).toBe(true);
    const { trust, affiliation, lifespanDays } = session.getCustomerNature(companion);
    // A third of the customer's trust of 60 is 20, which lies under the companion's cap of 40; the
    // faction is taken over unchanged.
    expect([trust, affiliation]).toEqual([20, '商人ギルド']);
    expect(lifespanDays).toBeGreaterThanOrEqual(120);
    expect(lifespanDays).toBeLessThanOrEqual(360);
    // The companion's nature must be an object of its own, or lowering its trust would lower the
    // wronged customer's too.
    session.getCustomerNature(companion).trust = 5;
    expect(session.getCustomerNature(customerId).trust).toBe(60);
  });

  it.each([false, true])(
    'brings a companion who has something to say, with a broken promise: %s',
    (isBroken) => {
      // The hastened deed already serves as the companion's reason. Without it a 'wronged' deed is
      // recorded on the way, and the other scene opens.
      if (isBroken) session.reputation.hasten(session.recordDeed('broke', customerId, '大剣')!.id, 1);
      session.conversation.setScenes(HEARSAY_SCENES);
      const companion = comeToPass('reprisal')[0]!.referredCustomerId!;
      session.registerCustomerArrival(companion);
      expect(session.getArrivalReason(companion)).toBe('Reprisal');
      const sceneId = session.beginConversation(companion)?.sceneId;
      expect(sceneId).toMatch(isBroken ? /^reprisal_broke/ : /^reprisal_wronged$/);
    },
  );

  it('brings the companion again when the shop closes too early', () => {
    const companion = comeToPass('reprisal')[0]!.referredCustomerId!;
    session.customer.recordVisit(companion);
    // No arrival is registered in the loop, so the companion must turn up in the queue again after
    // each pair of days.
    for (let turn = 0; turn < 3; turn++) {
      session.beginDay();
      session.beginDay();
      expect(session.todayCustomerQueue).toContain(companion);
    }
  });

  it('is forgotten with the customer’s death', () => {
    // Death is looked at when the event falls due, so it is enough to die before that.
    session.deceasedCustomers.add(customerId);
    expect(comeToPass('rumor')).toEqual([]);
    expect(session.getReputation()).toBe(0);
  });
});

describe('waiting events', () => {
  it('are one of a kind for a customer, and two referrals in all', () => {
    session.plantAftermath(customerId, 'rumor', { days: 5 });
    // The later rumor is dropped although it would come sooner: the first keeps its due day, 1 + 5
    // = 6.
    session.plantAftermath(customerId, 'rumor', { days: 1 });
    // Three different customers each offer a friend, but the limit on waiting referrals counts
    // across the shop and turns the third away.
    for (let friend = 0; friend < 3; friend++) session.plantAftermath(meetCustomer(session), 'referral');
    const pending = session.getAftermathSystem().getPending();
    expect(pending.map(({ kind }) => kind)).toEqual(['rumor', 'referral', 'referral']);
    expect(pending[0]!.dueDay).toBe(6);
    expect(pending.every(({ dueDay }) => dueDay >= 4 && dueDay <= 10)).toBe(true);
  });
});
