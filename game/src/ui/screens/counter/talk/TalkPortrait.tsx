/*
 * Draws a visitor's blinking face in the given expression, or nothing when the appearance key has
 * no portrait.
 */
import type { ReactElement } from 'react';
import type { Expression } from '../../../assets/people.ts';
import { characterBlinkFrame, characterPortrait } from '../../../assets/portraits.ts';
import { BlinkingPortrait } from '../../../sprites/BlinkingPortrait.tsx';

export interface TalkPortraitProps {
  appearanceKey: string;
  name: string;
  expression: Expression;
}

/** The face of a named character. Other visitors have none here. */
export function TalkPortrait({ appearanceKey, name, expression }: TalkPortraitProps): ReactElement | null {
  // TalkStage makes up for the missing face: it draws the customer's back when characterPortrait
  // finds nothing for the key.
  const src = characterPortrait(appearanceKey, expression);
  if (!src) return null;
  // Hidden from screen readers; the bubble names the speaker in text.
  return (
    <span className="talk-portrait" aria-hidden="true">
      <BlinkingPortrait src={src} blink={characterBlinkFrame(appearanceKey)} alt={name} />
    </span>
  );
}
