/*
 * Lays out the form for a reservation that staff enter by hand, while useNewReservation holds the
 * values and saves them.
 */
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useNewReservation } from './useNewReservation';

export function NuovaPrenotazioneModal({ onClose }: { onClose: () => void }) {
  // onClose serves both exits: the dialog calls it when it is dismissed, and the hook receives it
  // as onDone. coversError is passed after the spread of fields.covers, so it replaces any error
  // contained there.
  const { fields, coversError, frame, form } = useNewReservation({
    failed: 'Non è stato possibile salvare la prenotazione. Riprova.',
    onDone: onClose,
  });
  return (
    <FormDialog wide {...frame} form={form} onClose={onClose}>
      <p className="help">
        Quella presa al telefono o al banco. Nasce già confermata: il tavolo lo assegna il sistema, come per
        le prenotazioni che arrivano dal sito.
      </p>
      <TextField {...fields.name} />
      <div className="reservations__fields">
        <TextField {...fields.day} />
        <TextField {...fields.time} />
        <NumberField {...fields.covers} error={coversError} />
      </div>
      <div className="reservations__fields">
        <TextField {...fields.phone} />
        <TextField {...fields.email} />
      </div>
      <TextAreaField {...fields.notes} />
      <CheckField {...fields.notify} />
    </FormDialog>
  );
}
