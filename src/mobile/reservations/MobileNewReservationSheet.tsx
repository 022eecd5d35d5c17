/*
 * Shows the form for a new reservation in a sheet. `useNewReservation` supplies the fields and the
 * save; this component lays them out for the phone and adds vibration.
 */
import { MOST_COVERS } from '../../reservations/list/nuovaPrenotazione';
import { useNewReservation } from '../../reservations/list/useNewReservation';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { FormSheet } from '../FormSheet';
import { mobileErrorMessage } from '../mobileErrors';
import { MobileStepper } from '../MobileStepper';
import { withHaptics } from '../outcomes';

export function MobileNewReservationSheet({ onClose }: { onClose: () => void }) {
  const { fields, frame, form } = useNewReservation({
    failed: 'Non è stato possibile salvare la prenotazione.',
    describe: mobileErrorMessage,
    onDone: onClose,
  });
  // `save` has to come after `...form`, or the spread would put the plain one back. `withHaptics`
  // returns the same boolean, so the sheet still learns whether the save worked. The stepper keeps
  // the covers between 1 and `MOST_COVERS`.
  return (
    <FormSheet {...frame} form={{ ...form, save: () => withHaptics(form.save()) }} onClose={onClose}>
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
    </FormSheet>
  );
}
