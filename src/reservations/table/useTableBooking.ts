import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { WordedError } from '../../core/http/errors';
import { getRecaptchaToken, isRecaptchaConfigured } from '../../core/page/recaptcha';
import { todayInRome } from '../../core/text/dates';
import { useLatestRef } from '../../core/useLatestRef';
import { useDraft } from '../../ui/forms/useDraft';
import { useAction } from '../../ui/writing/useAction';
import { BOOKING_NOT_KNOWN, useRepeatedBooking } from '../booking/bookingDoubt';
import { useBookingStep } from '../booking/useBookingStep';
import { rememberPrepay } from './startedPrepay';
import {
  bookingEventQuery,
  bookingMenuQuery,
  submitTableReservation,
  type BookingPlace,
} from './tableBookingApi';
import {
  NEW_TABLE_BOOKING,
  previousStep,
  reachedStep,
  TABLE_BOOKING_STEPS,
  tableReservationBody,
  type ConfirmedReservation,
  type TableBookingState,
  type TableBookingStep,
} from './tableBookingModel';

const NO_RECAPTCHA = new WordedError('Verifica reCAPTCHA non disponibile. Ricarica la pagina e riprova.');

const proveHuman = async () =>
  isRecaptchaConfigured() ? getRecaptchaToken('reserve').catch(() => Promise.reject(NO_RECAPTCHA)) : '';

const isAhead = ({ selectedDate }: Partial<TableBookingState>) =>
  !selectedDate || selectedDate >= todayInRome();

/** Holds the data and the steps of a table booking. It is used above the tabs, so that switching tabs loses nothing. */
export function useTableBooking(place: BookingPlace, onPrenotata: () => void) {
  const [state, change] = useDraft(
    `table-booking:${place.slug}:${place.eventId ?? ''}`,
    () => NEW_TABLE_BOOKING,
    isAhead,
  );
  const steps = useBookingStep(TABLE_BOOKING_STEPS, 'guests', 'tavolo');
  const step = reachedStep(steps.step, state);
  const [confirmed, setConfirmed] = useState<ConfirmedReservation>();
  const eventQuery = bookingEventQuery(place.eventId);
  const event = useQuery(eventQuery);

  const client = useQueryClient();
  // The guest may go back and change the selection while the menu is loading.
  const latest = useLatestRef(state);
  /** Removes selected dishes that have left the menu, because the guest can't: there is no card for them any more. */
  async function dropGoneDishes(): Promise<void> {
    const menu = await fetchNow(client, bookingMenuQuery(place));
    const offered = new Set(menu.flatMap(({ dishes }) => (dishes ?? []).map(({ id }) => String(id))));
    const left = Object.entries(latest.current.dishQty).filter(([id]) => offered.has(id));
    change({ dishQty: Object.fromEntries(left) });
  }

  const repeated = useRepeatedBooking(state.isInDoubt, change);
  const sending = useAction(
    async () => {
      const proof = await proveHuman();
      return repeated.noting(() =>
        submitTableReservation(place.slug, tableReservationBody(state, place.eventId), proof),
      );
    },
    {
      failed: 'Errore durante la prenotazione. Riprova.',
      ...repeated.telling,
      inPlace: true,
      onFailed: () => {
        if (state.menuMode === 'PRE_ORDER') void dropGoneDishes().catch(() => undefined);
      },
      // The booking may have been refused because the event was cancelled.
      refresh: place.eventId === undefined ? [] : [eventQuery.queryKey],
      onDone(reservation) {
        setConfirmed(reservation);
        // A phone may unload the page while guests look for their card. After the reload, they must not book again.
        if (reservation.prepay) rememberPrepay(reservation, place.slug, reservation.prepay);
        change(NEW_TABLE_BOOKING);
        steps.leaveSteps();
        onPrenotata();
      },
    },
  );

  return {
    place,
    state,
    change,
    step,
    /** Stores the answer to this step, and goes to the next one. */
    goOn(next: TableBookingStep, answer: Partial<TableBookingState> = {}): void {
      sending.clearError();
      change(answer);
      steps.goTo(next);
    },
    back(): void {
      if (sending.busy) return;
      sending.clearError();
      steps.backTo(previousStep(step, state));
    },
    event,
    sending,
    submit: () => repeated.sendOrAsk(sending.run),
    repeatQuestion: repeated.question,
    /** Why the table isn't booked yet. */
    problem: sending.error ?? (state.isInDoubt && !sending.busy ? BOOKING_NOT_KNOWN : undefined),
    confirmed,
  };
}

export type TableBooking = ReturnType<typeof useTableBooking>;
