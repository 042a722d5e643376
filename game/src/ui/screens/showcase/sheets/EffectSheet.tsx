/*
 * Shows how the display works on people in general or on the visitor at the counter. The
 * evaluation is not worked out here: a choice goes out through onCustomer, and the owner passes
 * the matching effect and customerId back in. Only the customer's name and one balance figure are
 * read directly.
 */
import type { ReactElement } from 'react';
import { useGame } from '../../../../app/use-game.ts';
import type { ExhibitionEvaluation } from '../../../../core/counter/exhibition/appeal.ts';
import { DISPLAY_ATTRACTION_BALANCE } from '../../../../core/rules/balance/lives.ts';
import type { CustomerId } from '../../../../core/rules/ids.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { ChipFilter } from '../../../kit/ChipFilter.tsx';
import { StatMeter } from '../../../kit/StatMeter.tsx';
import { EffectRows } from './EffectRows.tsx';
import { ExhibitionSheet, type ExhibitionSheetProps } from './ExhibitionSheet.tsx';

export interface EffectSheetProps extends Pick<ExhibitionSheetProps, 'onBack' | 'viewRef'> {
  /**
   * Has to belong to customerId, because the sheet shows the two together without comparing them.
   */
  effect: ExhibitionEvaluation;
  /** Who stands at the counter. */
  visitor: CustomerId | null;
  /** Whose reaction is shown; 0: people in general. */
  customerId: CustomerId;
  onCustomer: (id: CustomerId) => void;
}

/** What the display does to those who see it. */
export function EffectSheet(props: EffectSheetProps): ReactElement {
  const { effect, visitor, customerId, onCustomer, onBack, viewRef } = props;
  const { game } = useGame();
  // Id 0 is the same value that customerId uses for people in general, so this chip is the
  // selected one then.
  const general = { id: 0, label: '店全体' };
  // Without a visitor there is only the general choice. The caller should then pass customerId 0,
  // as no other chip could be selected.
  const choices = visitor
    ? [general, { id: visitor, label: game.customer.getCustomerName(visitor) }]
    : [general];
  // No single place is in question here, so the sheet doesn't change sides as the one for a
  // placement can.
  return (
    <ExhibitionSheet
      title="展示の効果"
      backLabel="展示に戻る"
      onBack={onBack}
      isLeft={false}
      viewRef={viewRef}
      className="is-effect"
    >
      <StatMeter kind="fame" label="店の見栄え" value={effect.score} unit=" / 100" />
      <div className="exhibition-reaction">
        <span className="soft">反応を確かめる客</span>
        <ChipFilter label="反応を確かめる客" value={customerId} options={choices} onChange={onCustomer} />
      </div>
      <EffectRows effect={effect} />
      <p>
        看板を見て、ほかの剣の性能にも期待している。価格を上げても成立しやすくなるが、財布の上限は変わらない。
      </p>
      <p>
        展示品自身を売る場合は、その剣の看板効果を除いて判定する。値上げは手動、財布を超える支払いはできない。
      </p>
      <p>
        <RawText
          text={translate('逆指名された剣の支払い意欲 +{value}%', {
            value: DISPLAY_ATTRACTION_BALANCE.requestBonusPercent,
          })}
        />
      </p>
    </ExhibitionSheet>
  );
}
