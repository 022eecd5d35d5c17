import { useId } from 'react';
import type { FormFrameProps } from '../ui/forms/FormDialog';
import { FailureLine } from '../ui/reading/FailureLine';
import { MobileButton } from './MobileButton';
import { MobileSheet } from './MobileSheet';

/** The phone's frame for the fields of a record. The web administration uses `ui/forms/FormDialog`. */
export function FormSheet({
  title,
  form,
  saveLabel = 'Salva',
  busyLabel = 'Salvataggio…',
  isIncomplete,
  keepsText,
  onClose,
  children,
}: FormFrameProps) {
  const id = useId();
  return (
    <MobileSheet
      open
      keepsText={keepsText}
      title={title}
      busy={form.busy}
      onClose={onClose}
      footer={
        <MobileButton type="submit" form={id} size="hot" block disabled={form.busy || isIncomplete}>
          {form.busy ? busyLabel : saveLabel}
        </MobileButton>
      }
    >
      <FailureLine>{form.error}</FailureLine>
      <fieldset className="dialog__lock" disabled={form.busy}>
        <form
          id={id}
          onSubmit={(event) => {
            event.preventDefault();
            // React events bubble through portals, so this would also submit the form of the page behind.
            event.stopPropagation();
            void form.save();
          }}
        >
          {children}
        </form>
      </fieldset>
    </MobileSheet>
  );
}
