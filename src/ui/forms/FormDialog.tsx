import type { ComponentType, ReactNode } from 'react';
import { Dialog } from '../dialogs/Dialog';
import { SaveOrCancel } from './SaveOrCancel';

export interface FormFrameProps {
  title: string;
  /** The result of `useRowForm`. */
  form: { save: () => unknown; busy: boolean; error?: string };
  saveLabel?: string;
  /** Replaces `saveLabel` while the form is being saved. */
  busyLabel?: string;
  /** True if the form can't be sent yet. Not needed if `useFieldErrors` marks the missing fields. */
  isIncomplete?: boolean;
  /** Only affects the dialog, because the sheet has no room for it. */
  wide?: boolean;
  /** True if typed text is still there when the form is reopened, so that closing it needs no question. */
  keepsText?: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** For forms that only differ in their frame between desktop and phone. They get `FormDialog` or `FormSheet`. */
export type FormFrame = ComponentType<FormFrameProps>;

/** The desktop frame for the fields of a record. The phone's frame is `mobile/FormSheet`. */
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
