import type { ReactElement, ReactNode } from 'react';
import { classNames } from './class-names.ts';
import { Layer } from './Layer.tsx';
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
  if (!open) return null;
  return (
    <Layer marker="dialog-scrim" aria-label={label} onClose={onClose} onPressBeside={onClose}>
      <div
        className={classNames('dialog', `dialog--${variant}`, wide && 'is-wide', className)}
        style={{ width }}
      >
        {speaker && <p className="dialog__speaker">{speaker}</p>}
        {title && <h2 className="dialog__title">{title}</h2>}
        <div className="dialog__body">{children}</div>
        {actions && <div className="dialog__actions">{actions}</div>}
      </div>
    </Layer>
  );
}
