import type { ReactElement, ReactNode } from 'react';
import { Dialog } from './Dialog.tsx';
import { type ButtonVariant, PixelButton } from './PixelButton.tsx';

export interface ConfirmationProps {
  title: ReactNode;
  /** Names what will happen, never "OK". */
  confirm: ReactNode;
  cancel?: ReactNode;
  /** Destroying something is what it is asked for most. */
  variant?: ButtonVariant;
  /** Why it cannot be done at all. */
  blocked?: string;
  onConfirm: () => void;
  onCancel: () => void;
  /** What is lost or spent. */
  children: ReactNode;
}

/** One question before something that cannot be taken back. The focus starts at the way out. */
export function Confirmation(props: ConfirmationProps): ReactElement {
  const {
    title,
    confirm,
    cancel = 'やめる',
    variant = 'danger',
    blocked,
    onConfirm,
    onCancel,
    children,
  } = props;
  return (
    <Dialog
      title={title}
      onClose={onCancel}
      actions={
        <>
          <PixelButton first variant="ghost" onClick={onCancel}>
            {cancel}
          </PixelButton>
          <PixelButton variant={variant} disabled={blocked !== undefined} title={blocked} onClick={onConfirm}>
            {confirm}
          </PixelButton>
        </>
      }
    >
      {children}
    </Dialog>
  );
}
