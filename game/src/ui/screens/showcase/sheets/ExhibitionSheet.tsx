import { type ReactElement, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { classNames } from '../../../kit/class-names.ts';
import { enterLayer } from '../../../kit/layer-focus.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';

export interface ExhibitionSheetProps {
  /** Its name for those who do not see it, where the heading says something else. */
  label?: string;
  title: string;
  backLabel: string;
  onBack: () => void;
  /** On the left, when the place in question lies on the right. */
  isLeft: boolean;
  /** Receives the part of the window that the sheet leaves to the picture. */
  viewRef: Ref<HTMLDivElement>;
  /** Stands under the picture. */
  aside?: ReactNode;
  footer?: ReactNode;
  className?: string;
  ref?: Ref<HTMLDivElement>;
  children: ReactNode;
}

/** What is done in the display room, with the picture still in sight. */
export function ExhibitionSheet(props: ExhibitionSheetProps): ReactElement {
  const { label, title, backLabel, onBack, isLeft, viewRef, aside, footer, className, ref, children } = props;
  const sheet = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => sheet.current!);
  useEffect(() => enterLayer(sheet.current!), []);
  return (
    <div
      ref={sheet}
      role="dialog"
      aria-modal="true"
      aria-label={label ?? title}
      tabIndex={-1}
      className={classNames('exhibition-sheet', isLeft && 'is-left', className)}
    >
      <div ref={viewRef} className="exhibition-sheet__view" />
      {aside && <div className="exhibition-sheet__aside px-panel px-panel--parch">{aside}</div>}
      <section className="exhibition-sheet__panel on-wood">
        <header className="overlay__head">
          <h2 className="overlay__title">{title}</h2>
          <div className="overlay__actions">
            <PixelButton act="leave" size="sm" onClick={onBack}>
              {backLabel}
            </PixelButton>
          </div>
        </header>
        <div className="exhibition-sheet__body">{children}</div>
        {footer && <footer className="overlay__footer">{footer}</footer>}
      </section>
    </div>
  );
}
