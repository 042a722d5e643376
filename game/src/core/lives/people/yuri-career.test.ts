import { expect, it } from 'vitest';
import { offerSword, openTestShop } from '../../counter/test-counter.ts';
import { YURI_CUSTOMER_ID } from '../../rules/people/person-ids.ts';

it('Yuri does not take his first sword for the one that he was promised', () => {
  const session = openTestShop();
  session.serveUniqueCustomer(YURI_CUSTOMER_ID);
  session.conversation.setFlag(YURI_CUSTOMER_ID, 'yuri_promise');
  const said = [50, 100].map((Quality) => {
    const swordId = offerSword(session, { Quality });
    return session.sellSwordToCustomerEx(swordId, YURI_CUSTOMER_ID, { force: true });
  });
  expect(said.map(({ sold, wishReaction }) => [sold, wishReaction?.includes('まだ待ちます')])).toEqual([
    [true, true],
    [true, undefined],
  ]);
});
