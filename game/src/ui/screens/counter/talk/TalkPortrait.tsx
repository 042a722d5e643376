import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { CustomerId } from '../../../../core/rules/ids.ts';
import type { Expression } from '../../../assets/people.ts';
import { characterPortrait } from '../../../assets/portraits.ts';
import { BlinkingPortrait } from '../../../sprites/BlinkingPortrait.tsx';
import { threadPortrait } from '../../roster/Portraits.tsx';

export interface TalkPortraitProps {
  customerId: CustomerId;
  appearanceKey: string;
  name: string;
  expression: Expression;
  /** The visitor has said everything, and still stands there. */
  isSilent: boolean;
}

/** The face of a named character. The words of others take its place as long as there are any. */
export function TalkPortrait(props: TalkPortraitProps): ReactElement | null {
  const { customerId, appearanceKey, name, expression, isSilent } = props;
  const face = useGameView((game) => threadPortrait(game, { customerId }), [customerId]);
  const src = characterPortrait(appearanceKey, expression);
  if (!src && !isSilent) return null;
  return (
    <span className="talk-portrait" aria-hidden="true">
      <BlinkingPortrait {...face} src={src ?? face.src} alt={name} />
    </span>
  );
}
