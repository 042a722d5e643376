import { focusReplacement } from './focus.ts';
import { FOCUSABLE_SELECTOR } from './layers.ts';

/**
 * Pressing a button often takes it away: the sale is done, the page is turned. The focus would be lost with it, and a
 * player without a mouse would start again at the top of the screen.
 */
export function keepFocus(): () => void {
  let place: { element: Element; box: DOMRectReadOnly; lineage: Element[] } | null = null;

  const remember = ({ target }: FocusEvent) => {
    const element = target as Element;
    // Focus that a mouse left behind is not missed.
    const isSeen = element.matches(`:focus-visible, [data-input-mode='gamepad'] :focus`);
    place = isSeen ? { element, box: element.getBoundingClientRect(), lineage: ancestorsOf(element) } : null;
  };
  const replace = () => {
    if (!place || (document.activeElement !== document.body && document.activeElement !== place.element))
      return;
    if (place.element.isConnected && place.element.matches(`${FOCUSABLE_SELECTOR}, [tabindex]`)) return;
    const { box, lineage } = place;
    place = null;
    focusReplacement(box, lineage);
  };

  const changes = new MutationObserver(replace);
  changes.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] });
  document.addEventListener('focusin', remember);
  return () => {
    changes.disconnect();
    document.removeEventListener('focusin', remember);
  };
}

function ancestorsOf(element: Element): Element[] {
  const parent = element.parentElement;
  return parent ? [parent, ...ancestorsOf(parent)] : [];
}
