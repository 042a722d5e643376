/*
 * Shows the smith's face beside his words for a step of the first work; the step picks the face,
 * and the step with its facts picks the text.
 */
import type { ReactElement } from 'react';
import type { FirstWorkFacts } from '../../guide/first-work/facts.ts';
import { type FirstWorkStepId, smithThoughtText } from '../../guide/first-work/steps.ts';
import { SMITH_FACES } from '../assets/people.ts';
import { PixelImage } from '../kit/PixelImage.tsx';
import './SmithThought.css';

/** "display" is no step of its own: the exhibition shows the same face when a blade finds its place. */
export type ThoughtId = FirstWorkStepId | 'display';

/**
 * A step not named here gets the normal face, so a new one compiles without a change.
 */
export function coachSmithFace(id: ThoughtId): string {
  if (id === 'finish' || id === 'display') return SMITH_FACES.smile;
  return id === 'forge' ? SMITH_FACES.serious : SMITH_FACES.normal;
}

/**
 * Takes no "display", since smithThoughtText is asked with this id.
 */
export interface SmithThoughtProps {
  id: FirstWorkStepId;
  facts: FirstWorkFacts;
  size?: number;
}

export function SmithThought({ id, facts, size = 64 }: SmithThoughtProps): ReactElement {
  return (
    <div className="smith-thought">
      <PixelImage src={coachSmithFace(id)} size={size} alt="鍛冶師" />
      <p>{smithThoughtText(id, facts)}</p>
    </div>
  );
}
