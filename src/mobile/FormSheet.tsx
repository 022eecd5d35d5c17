import type { FormFrameProps } from '../ui/forms/FormDialog';
import { FailureLine } from '../ui/reading/FailureLine';
import { MobileButton } from './MobileButton';
import { MobileSheet } from './MobileSheet';

/** The phone's frame around the fields of a record. The desk's is `ui/forms/FormDialog`. */
export const FormSheet = ({
  title,
  form,
  saveLabel = 'Salva',
  busyLabel = 'Salvataggio…',
  isIncomplete,
  keepsText,
  onClose,
  children,
}: FormFrameProps) => (
  <MobileSheet
    open
    keepsText={keepsText}
    title={title}
    onClose={onClose}
    footer={
      <MobileButton size="hot" block disabled={form.busy || isIncomplete} onClick={() => void form.save()}>
        {form.busy ? busyLabel : saveLabel}
      </MobileButton>
    }
  >
    <FailureLine>{form.error}</FailureLine>
    <fieldset className="dialog__lock" disabled={form.busy}>
      {children}
    </fieldset>
  </MobileSheet>
);
