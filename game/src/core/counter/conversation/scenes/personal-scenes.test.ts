import { expect, it } from 'vitest';
import { CUSTOMER_WORDS } from '../../../../content/people/cast.ts';
import { customerVoice } from '../../../rules/people/speech-registers.ts';
import { PERSONAL_SCENES } from './personal-scenes.ts';
import { SUCCESSOR_SCENES } from './successor-scenes.ts';

// Saves name these scenes, and the draw walks them in this order.
it('gives every customer, and every heir, the same events', () => {
  const ids = (scenes: readonly { id: string }[], start: string) =>
    scenes.filter(({ id }) => id.startsWith(start)).map(({ id }) => id.slice(start.length));
  for (const { id } of CUSTOMER_WORDS) {
    const events = ids(PERSONAL_SCENES, `personal_${id}_`).filter((event) => !/^reserved_[5-9]/.test(event));
    expect(events.join(' ')).toBe(
      'visit visit_2 visit_3 visit_4 visit_5 visit_6 visit_7 name_blade named_blade_spread confront_deceit ' +
        'thanks_for_truth material commission reserved reserved_2 reserved_3 reserved_4 refund buyback trophy ' +
        'reprisal_deceived reprisal_broke retire_heir retire_alone stage2 stage3Ambition stage3Ethics',
    );
    const matters =
      customerVoice(id) === 'rough'
        ? ''
        : ' refund trophy reprisal_deceived reprisal_broke retire_heir retire_alone';
    expect(ids(SUCCESSOR_SCENES, `successor_${id}_`).join(' ')).toBe(
      `introduction introduction_2 introduction_3 news news_2 news_3 visit_2 visit_3 visit_4${matters}`,
    );
  }
});
