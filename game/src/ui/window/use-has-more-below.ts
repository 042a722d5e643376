/*
 * Tells whether an element has content below its visible part. The watching starts after mounting,
 * once the ref is filled, and what `watchContent` returns serves as the effect's cleanup.
 */
import { type RefObject, useEffect, useState } from 'react';
import { hasMoreBelow, watchContent } from '../kit/more-below.ts';

export function useHasMoreBelow(content: RefObject<HTMLElement | null>): boolean {
  const [hasMore, setHasMore] = useState(false);
  useEffect(() => {
    const element = content.current;
    return element ? watchContent(element, () => setHasMore(hasMoreBelow(element))) : undefined;
  }, [content]);
  return hasMore;
}
