import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useDropOnClose } from '../../ui/forms/useDropOnClose';
import { useSessionState } from '../../ui/forms/useSessionState';
import { toast } from '../../ui/notices';
import { useKeptDoubts, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { longItalianDate, shortTime } from '../booking/bookingDays';
import { reservationsQuery, type Reservation } from '../records/reservationRecords';
import { createReservation } from '../reservationsApi';
import {
  nuovaPrenotazioneVuota,
  validaNuovaPrenotazione,
  type NuovaPrenotazioneForm,
} from './nuovaPrenotazione';

type TypedField = Exclude<keyof NuovaPrenotazioneForm, 'guestsCount' | 'notifyGuest'>;

const NOTHING: Partial<NuovaPrenotazioneForm> = {};

const isBookingOf = (row: Reservation, form: NuovaPrenotazioneForm) =>
  row.guestName === form.guestName.trim() &&
  row.reservationDate === form.reservationDate &&
  shortTime(row.reservationTime) === form.reservationTime &&
  row.guestsCount === form.guestsCount;

const hasDetailsOf = (row: Reservation, form: NuovaPrenotazioneForm) =>
  (['guestPhone', 'guestEmail', 'notes'] as const).every((name) => (row[name] ?? '') === form[name].trim());

/** The form for a new booking, in a dialog on the desktop and in a sheet on the phone. */
export function useNewReservation({
  onDone,
  ...telling
}: Pick<ActionOptions<[], unknown>, 'failed' | 'describe'> & { onDone: () => void }) {
  const client = useQueryClient();
  const [empty] = useState(() => nuovaPrenotazioneVuota());
  // A tap on a notification leaves the form without a question, so the text is kept for the way back.
  const [typed, setTyped] = useSessionState('new-reservation', NOTHING);
  const form = { ...empty, ...typed };
  const change = (fields: Partial<NuovaPrenotazioneForm>) => setTyped((before) => ({ ...before, ...fields }));
  const doubts = useKeptDoubts('new-reservation');
  function reset(): void {
    setTyped(() => NOTHING);
    doubts.clear();
  }
  useDropOnClose(reset);
  const { errors, check } = useFieldErrors(validaNuovaPrenotazione(form));
  const sendOnce = useSendOnce(doubts);
  const isStored = { list: reservationsQuery, matches: (row: Reservation) => isBookingOf(row, form) };
  const saving = useAction(() => sendOnce(async () => void (await createReservation(form)), isStored), {
    ...telling,
    ifUnconfirmed: unknownWhether('la prenotazione è stata salvata'),
    refresh: [reservationsQuery.queryKey],
    inPlace: true,
    onDone(earlier) {
      const stored = client
        .getQueryData(reservationsQuery.queryKey)
        ?.findLast((row) => isBookingOf(row, form));
      // The server accepts bookings even if no table is free. Tell the staff while the guest is still on the phone.
      const table = stored?.tableId === null ? ', ancora senza tavolo' : '';
      // Name the date, because the list may be showing another day.
      const text = `Prenotazione registrata per ${longItalianDate(form.reservationDate)} alle ${form.reservationTime}${table}.`;
      // A booking can't be changed, so it lacks what was typed after a lost answer.
      toast.success(
        earlier && !hasDetailsOf(earlier, form)
          ? `${text} Telefono, email e note sono però quelli del primo tentativo.`
          : text,
      );
      reset();
      onDone();
    },
  });

  // Otherwise, the browser would suggest the member's own name and number.
  const textOf = (name: TypedField, label: string) => ({
    label,
    value: form[name],
    error: errors[name],
    autoComplete: 'off',
    onChange: (text: string) => change({ [name]: text }),
  });

  return {
    fields: {
      name: textOf('guestName', 'Nome di chi prenota'),
      day: { ...textOf('reservationDate', 'Giorno'), type: 'date' },
      time: { ...textOf('reservationTime', 'Ora'), type: 'time' },
      covers: {
        label: 'Coperti',
        value: form.guestsCount,
        onChange: (guestsCount = 0) => change({ guestsCount }),
      },
      phone: { ...textOf('guestPhone', 'Telefono (facoltativo)'), type: 'tel' },
      email: {
        ...textOf('guestEmail', 'Email (facoltativa)'),
        inputMode: 'email' as const,
        autoCapitalize: 'none',
      },
      notes: { ...textOf('notes', 'Note di sala (facoltativo)'), rows: 2 },
      notify: {
        label: "Manda la conferma per email all'ospite",
        hint: "Lasciata spenta non parte nessun messaggio: chi ha prenotato al telefono non l'ha chiesto.",
        checked: form.notifyGuest,
        onChange: (notifyGuest: boolean) => change({ notifyGuest }),
      },
    },
    coversError: errors.guestsCount,
    frame: { title: 'Nuova prenotazione', saveLabel: 'Salva prenotazione', busyLabel: 'Salvo…' },
    form: { ...saving, save: async () => check() && saving.run() },
  };
}
