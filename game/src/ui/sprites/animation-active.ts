import { createContext, useContext } from 'react';
import { prefersReducedMotion } from '../../app/preferences/story-preferences.ts';

/** Off while something covers a scene: its loops then show their first frame and cost nothing. */
export const AnimationActiveContext = createContext(true);

export const useAnimationActive = (): boolean =>
  useContext(AnimationActiveContext) && !prefersReducedMotion();
