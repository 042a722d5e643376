import { expect, it } from 'vitest';
import { offerSword, openTestShop, receiveCustomer } from '../../../game/src/core/counter/test-counter.ts';
import { tellFamilyHistory } from './family-history.ts';

it('tells who bought a sword, what came of it, who died, and who came back with it', () => {
  const session = openTestShop();
  session.setLineageBalance({ heirChancePercent: 100 });
  session.beginDay();
  const founder = receiveCustomer(session);
  const { recordId } = session.sellSwordToCustomerEx(offerSword(session, { SwordName: '暁' }), founder, {
    force: true,
  });
  const owner = session.craft.observationSystem.getOwnerRecord(recordId)!;
  Object.assign(owner, { SoldDay: -40, LifespanDays: 9, Trust: 100 });
  session.deedSchedule.set(recordId, { next: 2, lastLevel: 0, count: 0 });
  session.beginDay();
  expect(session.resolveRetirement(founder, 'bequeath').ok).toBe(true);
  owner.LifespanDays = 1;
  session.beginDay();
  const { customerId: heir, relation } = session.lineage.getHeirOf(founder)!;
  session.registerCustomerArrival(heir);
  session.sellSwordToCustomerEx(offerSword(session, { SwordName: '宵' }), heir, { force: true });

  const [first, second] = [founder, heir].map((id) => session.customer.getCustomerName(id));
  const [deed] = session.getSwordDeeds();
  expect(tellFamilyHistory(session).split('\n')).toEqual([
    `1年 1月 前半  ${first} receives 「暁」 for 1,000 G`,
    `1年 1月 後半  ${deed!.message}`,
    `1年 2月 前半  ${first} dies. ${second} (${relation}) follows with 「暁」`,
    `1年 2月 前半  ${second} comes to the shop with 「暁」`,
    `1年 2月 前半  ${second} receives 「宵」 for 1,000 G`,
  ]);
});
