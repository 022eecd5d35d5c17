import { useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { TextField } from '../../ui/fields/Field';
import { selectOnFocus } from '../../ui/fields/selectOnFocus';
import { SaveOrCancel } from '../../ui/forms/SaveOrCancel';

interface OrderPinDialogProps {
  /** Says what the PIN is for. */
  hint?: string;
  onSubmit: (pin: string) => void;
  onClose: () => void;
  sending: boolean;
  /** Why the last attempt failed. The PIN stays, so that it can be corrected. */
  error?: string;
}

const PIN_LENGTH = 6;

/** Asks for the PIN that staff tell the guests at the table. */
export function OrderPinDialog({
  hint = "Chiedi il PIN a 6 cifre allo staff per confermare l'ordine.",
  onSubmit,
  onClose,
  sending,
  error,
}: OrderPinDialogProps) {
  const [pin, setPin] = useState('');
  const isTooShort = pin !== '' && pin.length < PIN_LENGTH;
  return (
    <Dialog
      title="Inserisci PIN"
      busy={sending}
      error={error}
      onClose={onClose}
      onSubmit={() => onSubmit(pin)}
      actions={<SaveOrCancel label={sending ? 'Invio...' : 'Conferma'} onCancel={onClose} />}
    >
      <TextField
        label={hint}
        className="input pin-input num"
        inputMode="numeric"
        autoComplete="off"
        placeholder="000000"
        required
        pattern={`.{${PIN_LENGTH}}`}
        // Screen readers read the title with the field, so there is none before something is typed.
        title={isTooShort ? `PIN non valido: ha ${PIN_LENGTH} cifre.` : undefined}
        data-autofocus
        // A full field takes no more digits, so the next PIN has to replace a wrong one.
        onFocus={(event) => isTooShort || selectOnFocus(event)}
        onKeyDown={({ key, currentTarget }) => key === 'Enter' && !isTooShort && currentTarget.select()}
        value={pin}
        onChange={(typed) => setPin(typed.replace(/\D/g, '').slice(0, PIN_LENGTH))}
      />
    </Dialog>
  );
}
