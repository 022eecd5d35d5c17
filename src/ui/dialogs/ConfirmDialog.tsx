import type { ReactNode } from 'react';
import { Dialog } from './Dialog';

interface ConfirmDialogProps {
  title: ReactNode;
  children?: ReactNode;
  /** What will happen, as the button says it: "Elimina il piatto". */
  confirm: string;
  onConfirm: () => void;
  onClose: () => void;
  /** The way back, where "Annulla" could be taken for what is asked. */
  back?: string;
  /** Nothing is lost by it: the button is no warning. */
  harmless?: boolean;
  busy?: boolean;
  error?: string;
}

/** Asks before something big, or something that can't be taken back. */
export function ConfirmDialog({
  confirm,
  onConfirm,
  back = 'Annulla',
  harmless = false,
  children,
  ...dialog
}: ConfirmDialogProps) {
  return (
    <Dialog
      {...dialog}
      actions={
        <>
          <button type="button" className="button" onClick={dialog.onClose}>
            {back}
          </button>
          <button
            type="button"
            className={`button button--${harmless ? 'main' : 'danger'}`}
            onClick={onConfirm}
          >
            {confirm}
          </button>
        </>
      }
    >
      {children && <div className="soft">{children}</div>}
    </Dialog>
  );
}
