/*
 * Asks for the type, description and amount of an extra charge and adds it to a stay's bill. Each
 * render builds one `charge` from the inputs, and the field checks, the request and the lookup on
 * the bill all use that same object. Once the charge is added, the stay's charges are refreshed
 * and the dialog closes.
 */
import { useState } from 'react';
import { eurosToCents } from '../../core/text/money';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { EuroField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { useAction } from '../../ui/writing/useAction';
import { addCharge, CHARGE_NOT_KNOWN, chargeOnBill, chargesQuery } from './chargesApi';
import {
  CHARGE_TYPE_LABELS,
  chargeProblems,
  CHARGE_TYPES,
  MAX_CHARGE_DESCRIPTION_LENGTH,
  type ChargeType,
} from './chargesModel';

export function AddChargeDialog({ stayId, onClose }: { stayId: number; onClose: () => void }) {
  const [chargeType, setChargeType] = useState<ChargeType>('EXTRA');
  const [description, setDescription] = useState('');
  // Undefined while the field is empty, so that it can show its placeholder instead of a zero.
  const [euros, setEuros] = useState<number>();
  // An empty amount is checked as 0 euros.
  const amountCents = eurosToCents(euros ?? 0);
  const charge = { chargeType, description: description.trim(), amountCents };
  // The description is already trimmed here, so one made of spaces is checked as empty.
  const { errors, check } = useFieldErrors(chargeProblems(charge));
  const sendOnce = useSendOnce();
  // The request and the lookup get the same stay and charge, so the lookup searches for exactly
  // what was sent.
  const add = () => sendOnce(() => addCharge(stayId, charge), chargeOnBill(stayId, charge));
  // The dialog closes only through `onDone`, so after a failure it stays open with everything that
  // was typed.
  const adding = useAction(add, {
    refresh: [chargesQuery(stayId).queryKey],
    done: 'Addebito aggiunto',
    failed: 'Errore durante il salvataggio',
    ifUnconfirmed: CHARGE_NOT_KNOWN,
    inPlace: true,
    onDone: onClose,
  });
  return (
    <FormDialog
      title="Aggiungi addebito"
      form={{ ...adding, save: () => check() && adding.run() }}
      saveLabel="Aggiungi addebito"
      onClose={onClose}
    >
      <DropdownField label="Tipo addebito" value={chargeType} onChange={setChargeType}>
        {CHARGE_TYPES.map((type) => (
          <option key={type} value={type}>
            {CHARGE_TYPE_LABELS[type]}
          </option>
        ))}
      </DropdownField>
      <TextField
        label="Descrizione *"
        placeholder="es. Minibar — acqua e snack"
        maxLength={MAX_CHARGE_DESCRIPTION_LENGTH}
        error={errors.description}
        value={description}
        onChange={setDescription}
      />
      <EuroField
        label="Importo (€) *"
        placeholder="0.00"
        error={errors.amount}
        value={euros}
        onChange={setEuros}
      />
    </FormDialog>
  );
}
