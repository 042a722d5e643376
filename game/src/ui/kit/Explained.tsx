import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { openNear, watchOutside } from './place-near.ts';

export interface ExplainedProps {
  explanation: string;
  /** Stands over the explanation. */
  heading?: string;
  children: ReactNode;
}

/** A word that explains itself when it is pressed, or pointed at. */
export function Explained({ explanation, heading, children }: ExplainedProps): ReactElement {
  const [isOpen, setOpen] = useState(false);
  const term = useRef<HTMLButtonElement>(null);
  const note = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (!isOpen || !term.current || !note.current) return;
    openNear(term.current, note.current);
    // Caught before all others, so that the window around the term stays open.
    const closeByKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.stopImmediatePropagation();
      event.preventDefault();
      setOpen(false);
    };
    const stopWatching = watchOutside([term.current, note.current], () => setOpen(false));
    window.addEventListener('keydown', closeByKey, true);
    return () => {
      stopWatching();
      window.removeEventListener('keydown', closeByKey, true);
    };
  }, [isOpen]);

  return (
    <>
      <button
        ref={term}
        type="button"
        className="term"
        title={isOpen ? undefined : explanation}
        aria-expanded={isOpen}
        onClick={(event) => {
          event.stopPropagation();
          setOpen(!isOpen);
        }}
      >
        {children}
      </button>
      {isOpen && (
        <div ref={note} role="note" popover="manual" className="tip term__note">
          {heading && <b>{heading}</b>}
          <p>{explanation}</p>
        </div>
      )}
    </>
  );
}
