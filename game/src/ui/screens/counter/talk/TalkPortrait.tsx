import type { ReactElement } from 'react';
import type { Expression } from '../../../assets/people.ts';
import { characterBlinkFrame, characterPortrait } from '../../../assets/portraits.ts';
import { BlinkingPortrait } from '../../../sprites/BlinkingPortrait.tsx';

export interface TalkPortraitProps {
  appearanceKey: string;
  name: string;
  expression: Expression;
}

/** The face of a named character; others have none in a talk. */
export function TalkPortrait({ appearanceKey, name, expression }: TalkPortraitProps): ReactElement | null {
  const face = characterPortrait(appearanceKey, expression);
  if (!face) return null;
  return (
    <span className="talk-portrait" aria-hidden="true">
      <BlinkingPortrait src={face} blink={characterBlinkFrame(appearanceKey)} alt={name} />
    </span>
  );
}
