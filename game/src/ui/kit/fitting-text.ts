import { type RefObject, useEffect, useRef } from 'react';
import { hasMoreBelow, watchContent } from './more-below.ts';

/**
 * For a text of unknown length in a room of unknown size. While it does not fit, its box has `data-tight`, and the style
 * sheet sets it smaller; while some of it still lies below, the box has `data-more`, as panels do.
 */
export function useFittingText(): RefObject<HTMLDivElement | null> {
  const box = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const text = box.current!;
    const fit = () => {
      text.removeAttribute('data-tight');
      text.toggleAttribute('data-tight', hasMoreBelow(text) || text.scrollTop > 0);
      text.toggleAttribute('data-more', hasMoreBelow(text));
    };
    const stopWatching = watchContent(text, fit);
    const room = new ResizeObserver(fit);
    room.observe(text.parentElement!);
    return () => {
      stopWatching();
      room.disconnect();
    };
  }, []);
  return box;
}
