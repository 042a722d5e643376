import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';

export interface GrowingListProps<Item> {
  items: readonly Item[];
  /** Rows that are made at a time. */
  step?: number;
  className?: string;
  children: (item: Item) => ReactNode;
}

/** Makes the rows of a long list as the reader comes to them. Give it a key that changes with the order. */
export function GrowingList<Item>({
  items,
  step = 40,
  className,
  children,
}: GrowingListProps<Item>): ReactElement {
  const [count, setCount] = useState(step);
  const end = useRef<HTMLDivElement>(null);
  const hasMore = count < items.length;
  useEffect(() => {
    if (!end.current) return;
    // Told again after each growth, since a mark that stays in view is not reported twice.
    const watcher = new IntersectionObserver(([mark]) => mark?.isIntersecting && setCount(count + step), {
      rootMargin: '600px',
    });
    watcher.observe(end.current);
    return () => watcher.disconnect();
  }, [count, step]);
  return (
    <div className={className}>
      {items.slice(0, count).map(children)}
      {hasMore && <div ref={end} />}
    </div>
  );
}
