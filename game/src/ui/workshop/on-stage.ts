import type { SwordId } from '../../core/rules/ids.ts';
import type { OverlayId } from '../screens/overlay-ids.ts';

/** All that wants the player's attention at this moment. */
export interface StageMoment {
  /** A sword that the player has chosen to look at. */
  appraised: SwordId | null;
  /** A morning, a closing or a skip is told, or planned. */
  hasDialog: boolean;
  isSweeping: boolean;
  overlay: OverlayId | null;
  isServing: boolean;
  isShopOpen: boolean;
  /** A sword from the forge that nobody has seen yet. */
  nextReveal: SwordId | null;
  nextStory: string | null;
  /** The guide asks whether it may lead. */
  isAsked: boolean;
  isTouring: boolean;
}

export type OnStage =
  | { kind: 'workshop' }
  | { kind: 'dialog' }
  | { kind: 'sweep' }
  | { kind: 'question' }
  | { kind: 'tour' }
  | { kind: 'screen'; id: OverlayId }
  | { kind: 'reveal'; swordId: SwordId }
  | { kind: 'story'; sceneId: string };

/** What has the stage. New swords and the story wait until nobody stands at the counter, and nothing waits for them. */
export function onStage(moment: StageMoment): OnStage {
  const { appraised, overlay, nextReveal, nextStory } = moment;
  if (appraised !== null) return { kind: 'reveal', swordId: appraised };
  if (moment.hasDialog) return { kind: 'dialog' };
  if (moment.isSweeping) return { kind: 'sweep' };
  if (overlay) return { kind: 'screen', id: overlay };
  if (!moment.isServing) {
    if (nextReveal !== null) return { kind: 'reveal', swordId: nextReveal };
    if (nextStory !== null && !moment.isShopOpen) return { kind: 'story', sceneId: nextStory };
  }
  if (moment.isAsked) return { kind: 'question' };
  return { kind: moment.isTouring ? 'tour' : 'workshop' };
}
