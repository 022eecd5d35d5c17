/*
 * Asks for the number of guests, the time and the way to choose the menu. The cards read the
 * shared booking state and hand their answers to goOn, which stores them before it opens the next
 * step. That order is needed, because reachedStep sends the guest back to the first question
 * without an answer. The number of guests is stored at each change, while a time stays in its card
 * until the guest continues.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { NIGHT_ENDS_AT } from '../../core/text/period';
import { AsyncView } from '../../ui/reading/AsyncView';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { longItalianDate, nightBefore, shortTime } from '../booking/bookingDays';
import { BookingCard } from '../booking/bookingParts';
import { availableSlotsQuery } from './tableBookingApi';
import type { TableBooking } from './useTableBooking';

/** The steps that only ask a short question. */

export function GuestsStep({ booking: { state, change, goOn } }: { booking: TableBooking }) {
  // The stepper writes straight to the booking state, so its button passes no answer along. The
  // lower limit is 1, and no upper limit is set here.
  return (
    <BookingCard title="Quante persone?" subtitle="Seleziona il numero di coperti per la tua prenotazione.">
      <div className="table-guests">
        <QuantityStepper
          value={state.guests}
          onChange={(guests) => change({ guests })}
          min={1}
          less="Un coperto in meno"
          more="Un coperto in più"
        />
        <span className="soft">coperti</span>
      </div>
      <button type="button" className="button button--main button--hot" onClick={() => goOn('day')}>
        Scegli la data →
      </button>
    </BookingCard>
  );
}

/** The time must be selected again on each visit, because it may have been taken in the meantime. */
export function TimeStep({ booking: { place, state, goOn, back } }: { booking: TableBooking }) {
  // Both are part of the query key, so another day or another number of guests reads its own list
  // of times and can't show the list of an earlier choice.
  const { selectedDate, guests } = state;
  // Starts empty and doesn't take over state.selectedSlot. An empty text isn't among the offered
  // times, so "Continua" is disabled at first. The button checks the current list and not just
  // whether something was pressed: if a refetch no longer contains the chosen time, it is disabled
  // again until the guest picks another one.
  const [chosen, choose] = useState('');
  const read = useQuery(availableSlotsQuery(place, selectedDate, guests));
  const day = longItalianDate(selectedDate);
  return (
    <BookingCard
      title="Scegli l'orario"
      subtitle={`${day} — ${guests} coperti`}
      back={{ label: day, onClick: back }}
    >
      <AsyncView
        query={read}
        loading="Caricamento..."
        failed="Impossibile caricare gli orari."
        empty="Nessun orario disponibile per questa data. Prova un altro giorno."
      >
        {(slots) => (
          <>
            {/* Guests who mean the end of the selected evening would book a day too early. */}
            {slots.some((slot) => slot < NIGHT_ENDS_AT) && (
              <p className="notice">
                Gli orari dopo mezzanotte sono della notte tra {nightBefore(selectedDate)}.
              </p>
            )}
            <div className="table-times">
              {slots.map((slot) => (
                <button
                  key={slot}
                  type="button"
                  className="table-option"
                  aria-pressed={slot === chosen}
                  onClick={() => choose(slot)}
                >
                  <b className="num">{shortTime(slot)}</b> <small>Disponibile</small>
                </button>
              ))}
            </div>
            <button
              type="button"
              className="button button--main button--hot booking-next"
              disabled={!slots.includes(chosen)}
              onClick={() => goOn('menu-mode', { selectedSlot: chosen })}
            >
              Continua →
            </button>
          </>
        )}
      </AsyncView>
    </BookingCard>
  );
}

/**
 * Each option is an answer and a move in one press. Ordering ahead keeps the dishes already
 * selected, so a guest who went back finds them again. Choosing at the restaurant empties dishQty,
 * because tableReservationBody sends whatever it holds, whatever the mode: with {} the request has
 * null for selectedLineItems. That mode also skips the dishes step, and previousStep relies on it
 * to lead from the contacts back to this question.
 */
export function MenuModeStep({ booking: { state, goOn, back } }: { booking: TableBooking }) {
  return (
    <BookingCard
      title="Come vuoi gestire il menu?"
      subtitle="Puoi indicare subito cosa ti piacerebbe ordinare, oppure decidere al ristorante quando arrivi."
      back={{ label: shortTime(state.selectedSlot), onClick: back }}
    >
      <button
        type="button"
        className="table-option"
        onClick={() => goOn('dishes', { menuMode: 'PRE_ORDER' })}
      >
        <b>Scegliere subito dal menu</b>{' '}
        <small>
          Passo successivo: sfogli il menu digitale e segnala voci o preferenze (facoltativo) prima di
          completare la prenotazione.
        </small>
      </button>
      <button
        type="button"
        className="table-option"
        onClick={() => goOn('contacts', { menuMode: 'AT_RESTAURANT', dishQty: {} })}
      >
        <b>Scegliere al ristorante</b>{' '}
        <small>
          Vai direttamente ai tuoi dati: deciderai cosa ordinare al tavolo. Potrai indicare allergie e note
          speciali.
        </small>
      </button>
    </BookingCard>
  );
}
