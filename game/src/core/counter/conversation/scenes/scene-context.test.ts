import { expect, test } from 'vitest';
import { DWARKIN } from '../../../../content/people/dwarkin/dwarkin.ts';
import { NINA } from '../../../../content/people/nina/nina.ts';
import { offerSword, openTestShop } from '../../test-counter.ts';

test.each([
  { who: DWARKIN, speaksOfIt: true },
  { who: NINA, speaksOfIt: false },
])('$who.speakerKey in the last months: speaks of old age $speaksOfIt', ({ who, speaksOfIt }) => {
  const session = openTestShop();
  session.customer.generateUniqueCustomer(who.id);
  session.sellSwordToCustomerEx(offerSword(session), who.id, { force: true });
  const [owner] = session.getOwnRecords(who.id);
  session.craft.observationSystem.setLifeLeft(owner!.RecordID, 10);
  expect(session.buildSceneContext(who.id).lifespanDays < 90).toBe(speaksOfIt);
});
