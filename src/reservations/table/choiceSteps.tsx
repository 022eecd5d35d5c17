import { useQuery } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { longItalianDate, shortTime } from '../booking/bookingDays';
import { BookingCard } from '../booking/bookingParts';
import { availableSlotsQuery } from './tableBookingApi';
import type { TableBooking } from './useTableBooking';

/** The steps that ask one short question. */

export function GuestsStep({ booking: { state, change } }: { booking: TableBooking }) {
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
      <button
        type="button"
        className="button button--main button--hot"
        onClick={() => change({ step: 'day' })}
      >
        Scegli la data →
      </button>
    </BookingCard>
  );
}

export function TimeStep({ booking: { place, state, change, back } }: { booking: TableBooking }) {
  const { selectedDate, selectedSlot, guests } = state;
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
            <div className="table-times">
              {slots.map((slot) => (
                <button
                  key={slot}
                  type="button"
                  className="table-option"
                  aria-pressed={slot === selectedSlot}
                  onClick={() => change({ selectedSlot: slot })}
                >
                  <b className="num">{shortTime(slot)}</b> <small>Disponibile</small>
                </button>
              ))}
            </div>
            <button
              type="button"
              className="button button--main button--hot booking-next"
              disabled={!slots.includes(selectedSlot)}
              onClick={() => change({ step: 'menu-mode' })}
            >
              Continua →
            </button>
          </>
        )}
      </AsyncView>
    </BookingCard>
  );
}

export function MenuModeStep({ booking: { state, change, back } }: { booking: TableBooking }) {
  return (
    <BookingCard
      title="Come vuoi gestire il menu?"
      subtitle="Puoi indicare subito cosa ti piacerebbe ordinare, oppure decidere al ristorante quando arrivi."
      back={{ label: shortTime(state.selectedSlot), onClick: back }}
    >
      <button
        type="button"
        className="table-option"
        onClick={() => change({ menuMode: 'PRE_ORDER', step: 'dishes' })}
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
        onClick={() => change({ menuMode: 'AT_RESTAURANT', dishQty: {}, step: 'contacts' })}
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
