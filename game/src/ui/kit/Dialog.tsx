import type { ReactElement, ReactNode } from 'react';
import { classNames } from './class-names.ts';
import { useEscapeClose } from './escape-stack.ts';
import { useLayerFocus } from './layer-focus.ts';
import type { PanelVariant } from './Panel.tsx';
import './Dialog.css';

export interface DialogProps {
  open?: boolean;
  title?: ReactNode;
  /** Its name for those who do not see it, where the title says something else. */
  label?: string;
  speaker?: ReactNode;
  variant?: PanelVariant;
  /** Without it neither Escape nor a click beside the dialog closes anything. */
  onClose?: () => void;
  actions?: ReactNode;
  width?: number;
  wide?: boolean;
  className?: string;
  children?: ReactNode;
}

export function Dialog({
  open = true,
  title,
  label,
  speaker,
  variant = 'parch',
  onClose,
  actions,
  width,
  wide,
  className,
  children,
}: DialogProps): ReactElement | null {
  useEscapeClose(onClose, open);
  const box = useLayerFocus(open);
  if (!open) return null;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a shortcut for the pointer; Escape does the same
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div className="dialog-scrim" onClick={onClose}>
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: keeps clicks from reaching the scrim */}
      <div
        ref={box}
        role="dialog"
        aria-modal="true"
        aria-label={label}
        tabIndex={-1}
        className={classNames('dialog', `dialog--${variant}`, wide && 'is-wide', className)}
        style={{ width }}
        onClick={(event) => event.stopPropagation()}
      >
        {speaker && <p className="dialog__speaker">{speaker}</p>}
        {title && <h2 className="dialog__title">{title}</h2>}
        <div className="dialog__body">{children}</div>
        {actions && <div className="dialog__actions">{actions}</div>}
      </div>
    </div>
  );
}
