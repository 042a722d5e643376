import { type ReactElement, type ReactNode, useRef } from 'react';
import { classNames } from '../../kit/class-names.ts';
import { useHasMoreBelow } from '../../window/use-has-more-below.ts';

export interface ForgeBenchProps {
  className?: string;
  list?: ReactNode;
  /** Scrolls; what is decided stands below it. */
  detail: ReactNode;
  actions?: ReactNode;
  /** Stands beside the actions on every tab. */
  pouch?: ReactNode;
  /** Speaks about the actions. */
  note?: ReactNode;
}

/** Every tab of the forge: choose on the left, where there is a choice, and read and decide beside it. */
export function ForgeBench({ className, list, detail, actions, pouch, note }: ForgeBenchProps): ReactElement {
  const read = useRef<HTMLDivElement>(null);
  const hasMore = useHasMoreBelow(read);
  return (
    <div className={classNames('forge', !list && 'is-single', className)}>
      {list}
      <div className="forge-detail">
        <div ref={read} className="forge-detail__read scroll">
          {detail}
        </div>
        {hasMore && <div className="overlay__more" aria-hidden="true" />}
        {(actions || pouch) && (
          <div className="forge-actions">
            {pouch}
            {actions}
          </div>
        )}
        {note}
      </div>
    </div>
  );
}
