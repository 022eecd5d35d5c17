/*
 * Lets the guest pick the day of a table booking, from a month calendar or, for an event, from the
 * list of the event's days. Both ask the server which days are free for the current number of
 * guests and build their buttons with `dayButton`, so choosing a day works the same in either. The
 * month shown lives in the booking state, not in the calendar. A choice is stored and leads to the
 * time step in one call.
 */
import { useQuery } from '@tanstack/react-query';
import { pluralize } from '../../core/text/values';
import { placePath } from '../../customer/place/placePaths';
import { RetryNote } from '../../customer/portalNotes';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useToday } from '../../ui/reading/useToday';
import {
  addMonthsToKey,
  blanksBefore,
  dayKeysBetween,
  longItalianDate,
  monthDays,
  monthKeysBetween,
  monthLabel,
  monthOf,
} from '../booking/bookingDays';
import { BookingCard } from '../booking/bookingParts';
import { availableDaysQuery } from './tableBookingApi';
import type { EventBookingInfo } from './tableBookingModel';
import type { TableBooking } from './useTableBooking';

/**
 * The week starts on Monday, and this order must match the columns of the grid. If two blanks come
 * before the first of the month, that day starts in column 3, under 'Mer', and the other days
 * follow by themselves.
 */
const WEEKDAYS = ['Lun', 'Mar', 'Mer', 'Gio', 'Ven', 'Sab', 'Dom'];
const READ_TEXTS = { loading: 'Caricamento...', failed: 'Impossibile caricare la disponibilità.' };

export function DayStep({ booking }: { booking: TableBooking }) {
  const { place, state, event, back } = booking;
  // A booking for an event shows no calendar, since just the event's days apply. As long as the
  // event's data is missing, the note with the retry takes the place of the list.
  const isForEvent = place.eventId !== undefined;
  const party = pluralize(state.guests, 'persona', 'persone');
  return (
    <BookingCard
      title="Scegli una data"
      subtitle={
        isForEvent
          ? `Scegli uno dei giorni dell'evento per ${party}.`
          : `Sono evidenziati i giorni con tavoli disponibili per ${party}.`
      }
      back={{ label: `${state.guests} coperti`, onClick: back }}
    >
      {!isForEvent && <BookingMonthCalendar booking={booking} />}
      {event.data && <EventDayList booking={booking} event={event.data} />}
      {isForEvent && !event.data && (
        <RetryNote onRetry={() => void event.refetch()}>
          Impossibile caricare i dati dell'evento. Ricarica la pagina o contatta il locale.
        </RetryNote>
      )}
    </BookingCard>
  );
}

/** Returns the props of a day's button, for the calendar and the list. */
const dayButton = ({ state, goOn }: TableBooking, day: string, isFree: boolean) => ({
  'aria-pressed': day === state.selectedDate,
  disabled: !isFree,
  // The time is cleared together with the change of day, because a slot picked for one day may not
  // exist on another.
  onClick: () => goOn('time', { selectedDate: day, selectedSlot: '' }),
});

function BookingMonthCalendar({ booking }: { booking: TableBooking }) {
  const { place, state, change } = booking;
  const today = useToday();
  const thisMonth = monthOf(today);
  // The stored month can lie in the past, for example if a kept booking is opened again later. A
  // stored March shown in May becomes May. Months are compared as text, so their keys must sort in
  // calendar order.
  const month = state.currentMonth > thisMonth ? state.currentMonth : thisMonth;
  // The number of guests is part of the question: a day that is free for two may be full for
  // eight.
  const read = useQuery(availableDaysQuery(place, [month], state.guests));
  // Turning starts from the month on screen and not from the stored one. With March stored and May
  // shown, the next month is June, not April.
  const turn = (by: number) => () => change({ currentMonth: addMonthsToKey(month, by) });

  return (
    <>
      <div className="table-month">
        <button
          type="button"
          className="button button--quiet"
          disabled={month === thisMonth}
          onClick={turn(-1)}
        >
          ← Prec
        </button>
        <b aria-live="polite">{monthLabel(month)}</b>
        <button type="button" className="button button--quiet" onClick={turn(1)}>
          Succ →
        </button>
      </div>
      <AsyncView query={read} {...READ_TEXTS}>
        {(free) => (
          <>
            {!free.some((day) => day >= today) && <NoFreeDays booking={booking} month={month} />}
            <div className="table-calendar">
              {WEEKDAYS.map((name) => (
                <span key={name} aria-hidden="true">
                  {name}
                </span>
              ))}
              {monthDays(month).map((day, index) => (
                <button
                  key={day}
                  type="button"
                  className="num"
                  style={index === 0 ? { gridColumnStart: blanksBefore(month) + 1 } : undefined}
                  aria-label={longItalianDate(day)}
                  {...dayButton(booking, day, day >= today && free.includes(day))}
                >
                  {index + 1}
                </button>
              ))}
            </div>
          </>
        )}
      </AsyncView>
    </>
  );
}

/** A month without a free day looks like an error. Explain it by checking whether a smaller group would get a table. */
function NoFreeDays({ booking: { place, state }, month }: { booking: TableBooking; month: string }) {
  // One guest is the smallest party, so if even that finds no day, group size isn't the reason.
  const forOne = useQuery(availableDaysQuery(place, [month], 1));
  // Nothing is shown until the answer is known, so the guest doesn't read one explanation and then
  // see it replaced by the other.
  if (forOne.isPending) return null;
  // A failed read leaves `data` undefined and falls to the second text, which makes no promise
  // about smaller groups.
  const isForSmaller = forOne.data !== undefined && forOne.data.length > 0;
  return (
    <p className="notice notice--warning" role="status">
      <span>
        {isForSmaller
          ? `Nel mese di ${monthLabel(month)} non c'è un tavolo per ${state.guests} persone, ma per gruppi più piccoli sì: prova con meno persone, oppure `
          : `Nel mese di ${monthLabel(month)} non ci sono giorni prenotabili online: prova un altro mese, oppure `}
        <Link to={placePath(place.slug)}>contatta il locale</Link>.
      </span>
    </p>
  );
}

/**
 * Lists the days of the event, with those that aren't free disabled instead of left out, so the
 * guest sees that the day exists but has no table for this party.
 */
function EventDayList({
  booking,
  event: { dateMin, dateMax },
}: {
  booking: TableBooking;
  event: EventBookingInfo;
}) {
  // Today is passed in so that days gone by can be left out. An empty list therefore gets its own
  // text about future days, while a list without a free day suggests fewer guests.
  const days = dayKeysBetween(dateMin, dateMax, useToday());
  // Availability is read by month, so an event from 30 May to 2 June needs both months.
  const read = useQuery(
    availableDaysQuery(booking.place, monthKeysBetween(dateMin, dateMax), booking.state.guests),
  );
  return (
    <>
      <p className="booking-amount">
        <span className="xs soft">Periodo evento</span>
        {dateMin === dateMax
          ? longItalianDate(dateMin)
          : `Dal ${longItalianDate(dateMin)} – Al ${longItalianDate(dateMax)}`}
      </p>
      <AsyncView query={read} {...READ_TEXTS}>
        {(free) => (
          <>
            {!days.some((day) => free.includes(day)) && (
              <p className="notice notice--warning">
                {days.length === 0
                  ? "Non ci sono giorni futuri nell'intervallo di questo evento."
                  : 'Nessun giorno disponibile per questo evento con il numero di coperti selezionato. Torna indietro e prova con meno persone, oppure contatta il locale.'}
              </p>
            )}
            {days.map((day) => (
              <button
                key={day}
                type="button"
                className="table-option"
                {...dayButton(booking, day, free.includes(day))}
              >
                <b>{longItalianDate(day)}</b>{' '}
                <small>
                  {free.includes(day)
                    ? "Tocca per scegliere l'orario"
                    : 'Non disponibile con questo numero di coperti'}
                </small>
              </button>
            ))}
          </>
        )}
      </AsyncView>
    </>
  );
}
