import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';

/** Of the window for which rows are counted. A higher one shows more of them. */
const WINDOW_PX = 720;
/** How near the end of the rows comes before there are more: at first only as the reader reaches them. */
const FIRST_AHEAD = '60px';
const AHEAD = '600px';

export interface Growth {
  /** Rows that fill a window of 720 px. It opens with no more of them. */
  screenful?: number;
  /** Rows that are made at a time. */
  step?: number;
}

/** How many rows of a long list are made so far, and the mark to put behind them, which makes more as it comes near. */
export function useGrowingCount(
  length: number,
  { step = 40, screenful = step }: Growth,
): [count: number, mark: ReactElement | false] {
  const [first] = useState(() =>
    Math.ceil(screenful * Math.max(1, (globalThis.innerHeight ?? WINDOW_PX) / WINDOW_PX)),
  );
  const [count, setCount] = useState(first);
  const ahead = count === first ? FIRST_AHEAD : AHEAD;
  const end = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (!end.current) return;
    // Told again after each growth, since a mark that stays in view is not reported twice. A busy page hears of several
    // changes at once.
    const grow = (changes: readonly IntersectionObserverEntry[]) =>
      changes.at(-1)!.isIntersecting && setCount(count + step);
    const watcher = new IntersectionObserver(grow, { rootMargin: ahead, scrollMargin: ahead });
    watcher.observe(end.current);
    return () => watcher.disconnect();
  }, [count, step, ahead]);
  return [count, count < length && <div ref={end} />];
}

/** As many rows as are asked for, each group under its own heading. The groups hold their rows by the same name. */
export function firstRows<Name extends string, Group extends Readonly<Record<Name, readonly unknown[]>>>(
  groups: readonly Group[],
  name: Name,
  count: number,
): Group[] {
  let left = count;
  return groups
    .map((group) => {
      const rows = group[name].slice(0, left);
      left -= rows.length;
      return { ...group, [name]: rows };
    })
    .filter((group) => group[name].length > 0);
}

export interface GrowingListProps<Item> extends Growth {
  items: readonly Item[];
  className?: string;
  children: (item: Item) => ReactNode;
}

/** Makes the rows of a long list as the reader comes to them. Give it a key that changes with the order. */
export function GrowingList<Item>({
  items,
  className,
  children,
  ...growth
}: GrowingListProps<Item>): ReactElement {
  const [count, end] = useGrowingCount(items.length, growth);
  return (
    <div className={className}>
      {items.slice(0, count).map(children)}
      {end}
    </div>
  );
}
