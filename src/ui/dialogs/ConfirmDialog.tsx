import type { ReactNode } from 'react';
import { Dialog } from './Dialog';

interface ConfirmDialogProps {
  title: ReactNode;
  children?: ReactNode;
  /** The label of the confirming button. It names the action: "Elimina il piatto". */
  confirm: string;
  onConfirm: () => void;
  onClose: () => void;
  /** The label of the other button, for cases where "Annulla" could be mistaken for the action itself. */
  back?: string;
  /** True if nothing can be lost, so that the button doesn't look like a warning. */
  harmless?: boolean;
  busy?: boolean;
  error?: string;
}

/** Asks before an action that is important or can't be undone. */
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
