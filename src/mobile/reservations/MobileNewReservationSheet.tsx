import { MOST_COVERS } from '../../reservations/list/nuovaPrenotazione';
import { useNewReservation } from '../../reservations/list/useNewReservation';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { MobileSheet } from '../MobileSheet';
import { MobileStepper } from '../MobileStepper';
import { withHaptics } from '../outcomes';

export function MobileNewReservationSheet({ onClose }: { onClose: () => void }) {
  const { fields, busy, error, saveLabel, save } = useNewReservation({
    failed: 'Non è stato possibile salvare la prenotazione.',
    describe: mobileErrorMessage,
    onDone: onClose,
  });
  return (
    <MobileSheet
      open
      title="Nuova prenotazione"
      onClose={onClose}
      footer={
        <>
          <FailureLine>{error}</FailureLine>
          <MobileButton block disabled={busy} onClick={() => void withHaptics(save())}>
            {saveLabel}
          </MobileButton>
        </>
      }
    >
      <TextField {...fields.name} />
      <TextField {...fields.phone} />
      <div className="m-pair">
        <TextField {...fields.day} />
        <TextField {...fields.time} />
      </div>
      <div className="field">
        <span className="field__label">{fields.covers.label}</span>
        <MobileStepper {...fields.covers} min={1} max={MOST_COVERS} />
      </div>
      <TextAreaField {...fields.notes} />
      <TextField {...fields.email} />
      <CheckField {...fields.notify} />
    </MobileSheet>
  );
}
