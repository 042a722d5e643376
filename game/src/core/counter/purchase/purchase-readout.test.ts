/*
 * Checks that the fate foretold before a sale comes true after it. Each case takes the preview,
 * sells the sword by force, and ticks the observation system turn by turn until the owner's status
 * should change.
 */
import { expect, it } from 'vitest';
import { offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';
import type { CustomerNature } from '../visit/visit-records.ts';

it.each<[string, Partial<CustomerNature>, 'Hero' | 'Berserk']>([
  ['hero', { ambition: 10, ethics: 90 }, 'Hero'],
  ['berserk', { ambition: 90, ethics: 10 }, 'Berserk'],
])('who leans to "%s" becomes so on the turn foretold', (leaning, traits, fate) => {
  const session = openTestShop();
  session.craft.appraisalEyeLevel = 4;
  const buyer = receiveCustomer(session, {
    trust: 100,
    swordCompatibility: 40,
    lifespanDays: 999,
    ...traits,
  });
  const sword = offerSword(session, { Quality: 90 });
  const foretold = session.previewSaleOutcome(sword, buyer)!;
  // The excess is the quality of 90 less the compatibility of 40. The quest figure is null because
  // this buyer is no adventurer.
  expect(foretold).toMatchObject({ known: true, leaning, excess: 50, questSuccessDelta: null });

  const { recordId } = session.sellSwordToCustomerEx(sword, buyer, { force: true });
  const { observationSystem } = session.craft;
  const statusAfter = (turns: number) => {
    for (let turn = 0; turn < turns; turn++) observationSystem.tick(1);
    return observationSystem.getOwnerRecord(recordId)?.Status;
  };
  // One turn early the owner must still be unchanged; the next call adds just the one missing
  // turn.
  expect(statusAfter(foretold.turnsToFate! - 1)).toBe('Active');
  expect(statusAfter(1)).toBe(fate);
});
