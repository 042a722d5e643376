/*
 * Sets out what can happen to a retiring owner's sword, with the time left and the price to buy it
 * back. It only informs: the lines carry no buttons, and without an offer nothing is drawn.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { formatSpan } from '../../../../core/rules/date-text.ts';
import type { CustomerId } from '../../../../core/rules/ids.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { formatGold } from '../../../kit/numbers.ts';

/** What can become of the sword of an owner who feels the end coming. The scene's answers decide it. */
export function RetirementNote({ customerId }: { customerId: CustomerId }): ReactElement | null {
  // The selector closes over customerId, so the id is listed as a dependency and another customer
  // brings their own offer.
  const offer = useGameView((game) => game.getRetirementOffer(customerId), [customerId]);
  if (!offer) return null;
  // Formatted first, because translate puts it into the sentence as finished text.
  const price = formatGold(offer.buybackPrice);
  return (
    <section className="retirement-note">
      <p>
        <b>{offer.swordName}</b>{' '}
        <span className="soft">
          <RawText text={translate('あと {span}', { span: formatSpan(offer.remainingDays) })} />
        </span>
      </p>
      <Path name="買い戻す" text={translate('{price}を払い、剣は店へ戻る。また誰かへ託せる', { price })} />
      {offer.hasHeir && (
        <Path name="継がせる" text={translate('店には戻らない。いずれ、その子が帯びて現れる')} />
      )}
      <Path name="持たせる" text={translate('最後までその手に。二度と戻らない')} />
    </section>
  );
}

/**
 * text arrives translated with its values filled in and goes through RawText, while name is a
 * plain child.
 */
function Path({ name, text }: { name: string; text: string }): ReactElement {
  return (
    <p>
      <b>{name}</b>
      {' — '}
      <RawText text={text} />
    </p>
  );
}
