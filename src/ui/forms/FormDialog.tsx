import type { ComponentType, ReactNode } from 'react';
import { Dialog } from '../dialogs/Dialog';
import { SaveOrCancel } from './SaveOrCancel';

export interface FormFrameProps {
  title: string;
  /** What `useRowForm` returns. */
  form: { save: () => unknown; busy: boolean; error?: string };
  saveLabel?: string;
  /** In its place while the form is being saved. */
  busyLabel?: string;
  /** The form can't be sent yet. Not needed where `useFieldErrors` marks what is missing. */
  isIncomplete?: boolean;
  /** Only the dialog has room for it. */
  wide?: boolean;
  /** What is typed is still there when the form is opened again: closing it needs no question. */
  keepsText?: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** For a form that is the same on desk and phone but for its frame: it takes `FormDialog` or `FormSheet` as a prop. */
export type FormFrame = ComponentType<FormFrameProps>;

/** The desk's frame around the fields of a record. The phone's is `mobile/FormSheet`. */
export const FormDialog = ({
  title,
  form,
  saveLabel = 'Salva',
  busyLabel = 'Salvataggio…',
  isIncomplete,
  wide,
  keepsText,
  onClose,
  children,
}: FormFrameProps) => (
  <Dialog
    startsInField
    wide={wide}
    keepsText={keepsText}
    title={title}
    busy={form.busy}
    error={form.error}
    onClose={onClose}
    onSubmit={() => void form.save()}
    actions={
      <SaveOrCancel label={form.busy ? busyLabel : saveLabel} disabled={isIncomplete} onCancel={onClose} />
    }
  >
    {children}
  </Dialog>
);
