import { LAYER_SELECTOR } from '../markers.ts';
import {
  focusFirstOfLayer,
  focusReplacement,
  forgetBeneath,
  type LostFocus,
  noteBeneath,
  placeOf,
} from './focus.ts';
import { FOCUSABLE_SELECTOR, topLayer } from './layers.ts';

/**
 * Pressing a button often takes it away: the sale is done, the page is turned. The focus would be lost with it, and a
 * player without a mouse would start again at the top of the screen.
 */
export function keepFocus(): () => void {
  let place: LostFocus | null = null;

  const remember = ({ target }: FocusEvent) => {
    const element = target as Element;
    const isSeen = element.matches(`:focus-visible, [data-input-mode='gamepad'] :focus`);
    place = placeOf(element, isSeen);
    if (isSeen && topLayer() === document.body) noteBeneath(place);
  };
  /** Only the player leaves a control alone: one that is taken away is still on the page when it loses the focus. */
  const forget = ({ target, relatedTarget }: FocusEvent) => {
    const element = target as Element;
    if (relatedTarget || !document.hasFocus()) return;
    queueMicrotask(() => {
      if (element.isConnected && !element.matches(':disabled')) forgetBeneath(element);
    });
  };
  const replace = () => {
    focusFirstOfLayer();
    if (!place || (document.activeElement !== document.body && document.activeElement !== place.element))
      return;
    if (place.element.isConnected && place.element.matches(`${FOCUSABLE_SELECTOR}, [tabindex]`)) return;
    const lost = place;
    place = null;
    // A layer that has closed gives the focus back itself, though perhaps a moment later.
    const isLayerGone = lost.lineage.some((part) => !part.isConnected && part.matches(LAYER_SELECTOR));
    if (!isLayerGone) focusReplacement(lost);
  };

  const changes = new MutationObserver(replace);
  changes.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] });
  document.addEventListener('focusin', remember);
  document.addEventListener('focusout', forget);
  return () => {
    changes.disconnect();
    document.removeEventListener('focusin', remember);
    document.removeEventListener('focusout', forget);
  };
}
