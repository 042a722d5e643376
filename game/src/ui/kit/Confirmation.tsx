import type { ReactElement, ReactNode } from 'react';
import { Dialog } from './Dialog.tsx';
import { PixelButton } from './PixelButton.tsx';

export interface ConfirmationProps {
  title: ReactNode;
  /** Names what will happen, never "OK". */
  confirm: ReactNode;
  onConfirm: () => void;
  onCancel: () => void;
  /** What is lost. */
  children: ReactNode;
}

/** One question before something that cannot be taken back. The focus starts at the way out. */
export function Confirmation(props: ConfirmationProps): ReactElement {
  const { title, confirm, onConfirm, onCancel, children } = props;
  return (
    <Dialog
      title={title}
      onClose={onCancel}
      actions={
        <>
          <PixelButton first act="leave" onClick={onCancel}>
            やめる
          </PixelButton>
          <PixelButton variant="danger" onClick={onConfirm}>
            {confirm}
          </PixelButton>
        </>
      }
    >
      {children}
    </Dialog>
  );
}
