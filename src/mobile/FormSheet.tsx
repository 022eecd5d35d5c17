import { useId } from 'react';
import type { FormFrameProps } from '../ui/forms/FormDialog';
import { FailureLine } from '../ui/reading/FailureLine';
import { MobileButton } from './MobileButton';
import { MobileSheet } from './MobileSheet';

/** The phone's frame around the fields of a record. The desk's is `ui/forms/FormDialog`. */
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
            // React hands events through portals: the form of the page behind must not get this one's.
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
