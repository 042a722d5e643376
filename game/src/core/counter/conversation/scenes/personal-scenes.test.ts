/*
 * Pins the ids and the order of the scenes built for each customer in CUSTOMER_WORDS and for that
 * customer's heir. A renamed, added or moved event makes it fail.
 */
import { expect, it } from 'vitest';
import { CUSTOMER_WORDS } from '../../../../content/people/cast.ts';
import { PERSONAL_SCENES } from './personal-scenes.ts';
import { SUCCESSOR_SCENES } from './successor-scenes.ts';

// Saves name these scenes, and the draw walks them in this order.
it('gives every customer, and every heir, the same events', () => {
  // Keeps the list's order and cuts off the prefix. The underscore that ends each prefix keeps
  // customer 1 apart from customer 12.
  const ids = (scenes: readonly { id: string }[], start: string) =>
    scenes.filter(({ id }) => id.startsWith(start)).map(({ id }) => id.slice(start.length));
  for (const { id } of CUSTOMER_WORDS) {
    const events = ids(PERSONAL_SCENES, `personal_${id}_`);
    expect(events.join(' ')).toBe(
      'visit visit_2 visit_3 visit_4 visit_5 visit_6 visit_7 name_blade named_blade_spread confront_deceit ' +
        'thanks_for_truth material reserved commission refund buyback trophy ' +
        'reprisal_deceived reprisal_broke retire_heir retire_alone',
    );
    // Heirs have an introduction in place of the numbered return visits, and no scenes about blade
    // names, finds or buying back.
    expect(ids(SUCCESSOR_SCENES, `successor_${id}_`).join(' ')).toBe(
      'introduction visit material reserved commission refund trophy ' +
        'reprisal_deceived reprisal_broke retire_heir retire_alone',
    );
  }
});
