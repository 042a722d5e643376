import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { useEscapeClose } from '../../kit/escape-stack.ts';

/** A part that opens on its heading. Escape folds it before it closes anything around it. */
export function Fold({ heading, children }: { heading: ReactNode; children: ReactNode }): ReactElement {
  const [isOpen, setOpen] = useState(false);
  const summary = useRef<HTMLElement>(null);
  useEscapeClose(() => {
    setOpen(false);
    summary.current?.focus();
  }, isOpen);
  return (
    <details open={isOpen} onToggle={(event) => setOpen(event.currentTarget.open)}>
      <summary ref={summary}>{heading}</summary>
      {children}
    </details>
  );
}
