import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { errorStatus } from '../../core/http/errors';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction, type ActionOptions } from '../../ui/useAction';
import { shortTime } from '../booking/bookingDays';
import { createReservation, isListed, reservationsQuery } from '../reservationsApi';
import {
  nuovaPrenotazioneVuota,
  validaNuovaPrenotazione,
  type NuovaPrenotazioneForm,
} from './nuovaPrenotazione';

type TypedField = Exclude<keyof NuovaPrenotazioneForm, 'guestsCount' | 'notifyGuest'>;

/** The call carries no request id, so after a lost answer the booking is looked for before it is sent again. */
function useCreateOnce() {
  const client = useQueryClient();
  const idsBeforeLoss = useRef<number[]>(undefined);

  const hasArrived = (form: NuovaPrenotazioneForm) =>
    isListed(
      (row) =>
        !idsBeforeLoss.current?.includes(row.id) &&
        row.guestName === form.guestName.trim() &&
        row.reservationDate === form.reservationDate &&
        shortTime(row.reservationTime) === form.reservationTime &&
        row.guestsCount === form.guestsCount,
    );

  return async (form: NuovaPrenotazioneForm) => {
    if (idsBeforeLoss.current && (await hasArrived(form))) return;
    const ids = client.getQueryData(reservationsQuery.queryKey)?.map(({ id }) => id) ?? [];
    try {
      await createReservation(form);
    } catch (failure) {
      if (errorStatus(failure) !== undefined) throw failure;
      idsBeforeLoss.current ??= ids;
      if (!(await hasArrived(form).catch(() => false))) throw failure;
    }
  };
}

/** The form of a new booking, for the desk's dialog and the phone's sheet. */
export function useNewReservation(
  telling: Pick<ActionOptions<[], unknown>, 'failed' | 'done' | 'describe' | 'onDone'>,
) {
  const [form, setForm] = useState(() => nuovaPrenotazioneVuota());
  const change = (fields: Partial<NuovaPrenotazioneForm>) => setForm((before) => ({ ...before, ...fields }));
  const { errors, check } = useFieldErrors(validaNuovaPrenotazione(form));
  const create = useCreateOnce();
  const saving = useAction(() => create(form), {
    ...telling,
    refresh: [reservationsQuery.queryKey],
    inPlace: true,
  });

  // The browser would offer the member's own name and number.
  const typed = (name: TypedField, label: string) => ({
    label,
    value: form[name],
    error: errors[name],
    autoComplete: 'off',
    onChange: (text: string) => change({ [name]: text }),
  });

  return {
    fields: {
      name: typed('guestName', 'Nome di chi prenota'),
      day: { ...typed('reservationDate', 'Giorno'), type: 'date' },
      time: { ...typed('reservationTime', 'Ora'), type: 'time' },
      covers: {
        label: 'Coperti',
        value: form.guestsCount,
        onChange: (guestsCount = 0) => change({ guestsCount }),
      },
      phone: { ...typed('guestPhone', 'Telefono (facoltativo)'), type: 'tel' },
      email: {
        ...typed('guestEmail', 'Email (facoltativa)'),
        inputMode: 'email' as const,
        autoCapitalize: 'none',
      },
      notes: { ...typed('notes', 'Note di sala (facoltativo)'), rows: 2 },
      notify: {
        label: "Manda la conferma per email all'ospite",
        hint: "Lasciata spenta non parte nessun messaggio: chi ha prenotato al telefono non l'ha chiesto.",
        checked: form.notifyGuest,
        onChange: (notifyGuest: boolean) => change({ notifyGuest }),
      },
    },
    coversError: errors.guestsCount,
    busy: saving.busy,
    error: saving.error,
    saveLabel: saving.busy ? 'Salvo…' : 'Salva prenotazione',
    save: async () => check() && saving.run(),
  };
}
