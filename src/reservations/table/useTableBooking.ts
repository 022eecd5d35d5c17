import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { getRecaptchaToken, isRecaptchaConfigured } from '../../core/page/recaptcha';
import { useAction } from '../../ui/writing/useAction';
import { BOOKING_NOT_KNOWN } from '../booking/bookingWording';
import { bookingEventQuery, submitTableReservation, type BookingPlace } from './tableBookingApi';
import {
  NEW_TABLE_BOOKING,
  previousStep,
  tableReservationBody,
  type ConfirmedReservation,
  type TableBookingState,
} from './tableBookingModel';

const NO_RECAPTCHA = new Error('Verifica reCAPTCHA non disponibile. Ricarica la pagina e riprova.');

const proveHuman = async () =>
  isRecaptchaConfigured() ? getRecaptchaToken('reserve').catch(() => Promise.reject(NO_RECAPTCHA)) : '';

/** The table booking's entries and moves. It lives above the tabs, so a look at another tab loses nothing. */
export function useTableBooking(place: BookingPlace, onPrenotata: () => void) {
  const [state, setState] = useState(NEW_TABLE_BOOKING);
  const [confirmed, setConfirmed] = useState<ConfirmedReservation>();
  const event = useQuery(bookingEventQuery(place.eventId));
  const change = (fields: Partial<TableBookingState>) => setState((before) => ({ ...before, ...fields }));

  const sending = useAction(
    async () =>
      submitTableReservation(place.slug, tableReservationBody(state, place.eventId), await proveHuman()),
    {
      failed: 'Errore durante la prenotazione. Riprova.',
      ifLost: BOOKING_NOT_KNOWN,
      describe: (error, fallback) =>
        error === NO_RECAPTCHA ? NO_RECAPTCHA.message : serverMessage(error, fallback),
      onDone(reservation) {
        setConfirmed(reservation);
        onPrenotata();
      },
    },
  );

  function back(): void {
    if (sending.busy) return;
    sending.clearError();
    change(previousStep(state));
  }

  return { place, state, change, back, event, sending, confirmed };
}

export type TableBooking = ReturnType<typeof useTableBooking>;
