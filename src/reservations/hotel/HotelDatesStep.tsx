/*
 * Shows the first step of a room booking, where the guest picks the dates and the number of
 * guests. It holds no state: values, errors and the search itself come from `search`, and each
 * change goes straight back to it. While a search runs, the fields and the button are disabled, so
 * the dates and guests can't change under it.
 */
import type { ComponentProps } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { nextDayKey, tomorrowKey } from '../booking/bookingDays';
import { BookingCard, StepDots } from '../booking/bookingParts';
import { bandAgeText, bandMin, MAX_BOOKING_GUESTS_PER_BAND } from './guestBands';
import type { RoomSearch } from './useRoomSearch';

/**
 * The dots find a step by its position here, so "dates" reads as "Passo 1 di 3". A name that isn't
 * listed would get index -1 and read as "Passo 0 di 3".
 */
const STEPS = ['dates', 'rooms', 'guest'];

/**
 * The check-out field starts at the day after check-in, so the picker offers stays of at least one
 * night. Focusing the check-in field calls `rememberCheckout` before the date can change. Guests
 * are counted by age band if the venue has any, with 0 for a band that has no count yet. With an
 * empty list, adults and children are counted instead, with at least one adult. The search button
 * waits until the bands have been read, because until then it isn't known which counts apply.
 */
export function HotelDatesStep({ search }: { search: RoomSearch }) {
  const { dates, party, isSearching } = search;
  return (
    <BookingCard title="Prenota una camera" subtitle="Seleziona le date del soggiorno e il numero di ospiti">
      <StepDots steps={STEPS} step="dates" />
      <fieldset className="booking-fields" disabled={isSearching}>
        <div className="booking-pair">
          <TextField
            label="Check-in"
            type="date"
            min={tomorrowKey()}
            error={search.errors.checkin}
            value={dates.checkin}
            onFocus={search.rememberCheckout}
            onChange={search.setCheckin}
          />
          <TextField
            label="Check-out"
            type="date"
            min={nextDayKey(dates.checkin)}
            error={search.errors.checkout}
            value={dates.checkout}
            onChange={search.setCheckout}
          />
        </div>
        <AsyncView query={party.read} what="le fasce d'età degli ospiti">
          {(bands) =>
            bands.length > 0 ? (
              bands.map((band) => (
                <GuestCount
                  key={band.id}
                  label={band.label}
                  ages={bandAgeText(band)}
                  min={bandMin(band)}
                  value={party.counts[band.id] ?? 0}
                  onChange={(count) => search.setCount(band, count)}
                />
              ))
            ) : (
              <>
                <GuestCount
                  label="Adulti"
                  min={1}
                  value={party.adults}
                  onChange={(adults) => search.setPlain({ adults })}
                />
                <GuestCount
                  label="Bambini"
                  value={party.children}
                  onChange={(children) => search.setPlain({ children })}
                />
              </>
            )
          }
        </AsyncView>
      </fieldset>
      <FailureLine>{search.error}</FailureLine>
      <button
        type="button"
        className="button button--main button--hot booking-next"
        disabled={isSearching || !party.read.data}
        onClick={() => void search.searchRooms()}
      >
        {isSearching ? 'Ricerca disponibilità…' : 'Cerca disponibilità'}
      </button>
    </BookingCard>
  );
}

/**
 * The maximum comes before the spread, so a caller can replace it. The two button labels come
 * after it and are omitted from the props, so they always name the group of guests they change.
 */
const GuestCount = ({
  label,
  ages,
  ...stepper
}: Omit<ComponentProps<typeof QuantityStepper>, 'less' | 'more'> & { label: string; ages?: string }) => (
  <div className="room-booking__line" role="group" aria-label={label}>
    <span>
      {label} {ages && <span className="small soft">({ages})</span>}
    </span>
    <QuantityStepper
      max={MAX_BOOKING_GUESTS_PER_BAND}
      {...stepper}
      less={`Togli un ospite: ${label}`}
      more={`Aggiungi un ospite: ${label}`}
    />
  </div>
);
