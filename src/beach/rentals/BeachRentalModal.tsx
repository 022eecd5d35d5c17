/*
 * Registers the rental of one umbrella through a form in a dialog. The form's state feeds the
 * validation, the suggested price and the request, so all three work on the same values. Saving
 * first checks the fields, then sends the rental through sendOnce, and closes the dialog when it
 * is done.
 */
import { useState } from 'react';
import { todayInRome } from '../../core/text/dates';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import type { BeachUmbrella, BeachRental } from '../beachModel';
import { PRICE_FIELD } from '../priceText';
import { createRental, RENTAL_READS, rentalsQuery } from './rentalsApi';
import {
  isRentalOf,
  newRentalForm,
  periodPrice,
  rentalPrice,
  rentalProblems,
  type RentalForm,
} from './rentalsModel';

export function BeachRentalModal({ umbrella, onClose }: { umbrella: BeachUmbrella; onClose: () => void }) {
  // Passes a function, so the starting form is built once and not on each render. The date is
  // today's in Rome, whatever the time zone of the device.
  const [form, setForm] = useState(() => newRentalForm(todayInRome()));
  const { errors, check } = useFieldErrors(rentalProblems(form));
  const sendOnce = useSendOnce();
  // Describes how to recognise this rental among the stored ones, by umbrella and form contents,
  // since a rental being created has no ID here yet.
  const isRented = {
    list: rentalsQuery(),
    matches: (rental: BeachRental) => isRentalOf(rental, umbrella.id, form),
  };
  const saving = useAction(() => sendOnce(() => createRental(umbrella, form), isRented), {
    failed: 'Errore nella registrazione del noleggio',
    done: 'Noleggio registrato',
    ifUnconfirmed: unknownWhether('il noleggio è stato registrato', "l'ombrellone"),
    inPlace: true,
    refresh: RENTAL_READS,
    onDone: onClose,
  });
  // Connects a text field to one entry of the form. The empty string keeps the input controlled
  // when the entry is undefined, and copying the form preserves the other entries.
  const field = (name: keyof RentalForm) => ({
    value: form[name] ?? '',
    onChange: (text: string) => setForm({ ...form, [name]: text }),
  });

  // The order of props matters for the price: `value` comes after the spread and replaces the raw
  // entry with the result of rentalPrice, while typing still updates `form.price`. Likewise,
  // `save` follows `...saving`, and nothing is sent if `check` returns false.
  return (
    <FormDialog
      wide
      title={`Affitta ombrellone ${umbrella.number}`}
      form={{ ...saving, save: () => check() && saving.run() }}
      saveLabel="Registra noleggio"
      onClose={onClose}
    >
      <TextField label="Nome cliente" placeholder="Mario Rossi" error={errors.name} {...field('name')} />
      <div className="form-grid">
        <TextField label="Email" type="email" placeholder="mario@esempio.it" {...field('email')} />
        <TextField label="Telefono" type="tel" placeholder="+39 333 1234567" {...field('phone')} />
      </div>
      <div className="beach-fields">
        <TextField label="Dal" type="date" error={errors.startDate} {...field('startDate')} />
        <TextField label="Al" type="date" error={errors.endDate} {...field('endDate')} />
        <NumberTextField
          {...PRICE_FIELD}
          {...field('price')}
          hint={periodPrice(umbrella, form)}
          value={rentalPrice(umbrella, form)}
        />
      </div>
      <TextAreaField label="Note (opzionale)" rows={2} {...field('notes')} />
    </FormDialog>
  );
}
