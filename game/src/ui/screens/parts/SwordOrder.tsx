import type { ReactElement } from 'react';
import type { SwordOrder } from '../../../core/workshop/records.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { formatGold } from '../../kit/numbers.ts';

/** What a faction would pay for the sword. */
export const OrderTag = ({ order }: { order: SwordOrder }): ReactElement => (
  <span className="tag">
    <RawText text={translate('注文 {reward}', { reward: formatGold(order.RewardGold) })} />
  </span>
);
