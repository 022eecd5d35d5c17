import type { ReactNode } from 'react';
import { Dialog } from '../dialogs/Dialog';
import { SaveOrCancel } from './SaveOrCancel';

export interface FormFrameProps {
  title: string;
  /** What `useRowForm` returns. */
  form: { save: () => unknown; busy: boolean; error?: string };
  saveLabel?: string;
  /** The form can't be sent yet. Not needed where `useFieldErrors` marks what is missing. */
  isIncomplete?: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** The desk's frame around the fields of a record. The phone's is `mobile/FormSheet`. */
export const FormDialog = ({
  title,
  form,
  saveLabel = 'Salva',
  isIncomplete,
  wide,
  onClose,
  children,
}: FormFrameProps & { wide?: boolean }) => (
  <Dialog
    wide={wide}
    title={title}
    busy={form.busy}
    error={form.error}
    onClose={onClose}
    onSubmit={() => void form.save()}
    actions={
      <SaveOrCancel
        label={form.busy ? 'Salvataggio…' : saveLabel}
        disabled={isIncomplete}
        onCancel={onClose}
      />
    }
  >
    {children}
  </Dialog>
);
