/*
 * Shows the stored table bookings under two source tabs, narrowed by an optional day and a status,
 * and grouped by day. One query result runs through the filters in the order source, day, status.
 * The tab, chip and notice counts are taken at different stages of that chain, so changing the
 * order changes the numbers on screen. The filtered rows then go through reservationDays, and Days
 * renders the groups in portions.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { useServiceClock } from '../../service/orders/serviceClock';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { FilterChips } from '../../ui/FilterChips';
import { TextInput } from '../../ui/fields/TextInput';
import { Tabs } from '../../ui/Tabs';
import { useToday } from '../../ui/reading/useToday';
import { longItalianDate } from '../booking/bookingDays';
import {
  reservationsQuery,
  RESERVATION_STATUSES,
  type Reservation,
  type ReservationStatus,
} from '../records/reservationRecords';
import {
  awaitedSinceEvening,
  countCovers,
  countPending,
  isDayOver,
  reservationDays,
  RESERVATION_STATUS_LABELS,
} from '../reservationsModel';
import { ReservationCard } from './ReservationCard';
import '../../styles/reservations/list.css';

/**
 * The ids are also the type of the selected tab, which is why the array is const. Which rows
 * belong to a tab is decided in rowsOf, not here.
 */
const SOURCES = [
  { id: 'standard', label: 'Prenotazioni' },
  { id: 'events', label: 'Da eventi' },
] as const;

/**
 * ALL is not a stored status, so the row filter and the chip counts both treat it separately. The
 * other chips follow the order of RESERVATION_STATUSES.
 */
const STATUSES = [
  { id: 'ALL' as const, label: 'Tutte' },
  ...RESERVATION_STATUSES.map((id) => ({ id, label: RESERVATION_STATUS_LABELS[id] })),
];

/**
 * Status and day share one state object, so removing both filters is a single update. A setter
 * replaces the whole object and must pass on the half it doesn't change.
 */
const NO_FILTER: { status: ReservationStatus | 'ALL'; day: string } = { status: 'ALL', day: '' };

export function ReservationsList() {
  const read = useQuery(reservationsQuery);
  const today = useToday();
  const now = useServiceClock();
  const [source, setSource] = useState<(typeof SOURCES)[number]['id']>('standard');
  const [{ status, day }, setFilter] = useState(NO_FILTER);

  // Returns undefined until the list has been read. A booking with menuEventId 7 belongs to the
  // events tab; one where it is null or left out belongs to the standard tab.
  const rowsOf = (one: typeof source) =>
    read.data?.filter(({ menuEventId }) => (menuEventId != null) === (one === 'events'));
  const isOfDay = (row: Reservation) => !day || row.reservationDate === day;
  const ofSource = rowsOf(source);
  // Kept apart from the final rows because each status chip is counted here, before the status
  // filter. A chip therefore shows how many rows choosing it would leave for this source and day.
  const ofDay = ofSource?.filter(isOfDay);
  // Stays undefined while there is no data, so the total isn't shown as 0 before the list has been
  // read.
  const shown = ofDay?.filter((row) => status === 'ALL' || row.status === status);
  // Leave out days that are over, because nobody can be promised a table for them.
  const pending = countPending((ofSource ?? []).filter((row) => !isDayOver(row, now)));

  // The key on Days changes with each filter, which remounts it and drops any state below it. The
  // first day is normally today. At 01:30 on 12 March, a pending or confirmed booking for 11 March
  // among the filtered rows makes the list start with 11 March instead.
  return (
    <section className="stack reservations" aria-label="Elenco delle prenotazioni">
      {pending > 0 && (
        <div className="notice notice--warning reservations__waiting">
          <p>
            <b>{pluralize(pending, 'prenotazione', 'prenotazioni')} in attesa</b> di conferma
          </p>
          <button
            type="button"
            className="button button--line button--small"
            onClick={() => setFilter({ status: 'PENDING', day })}
          >
            Vedi tutte →
          </button>
        </div>
      )}
      <div className="tools">
        <Tabs
          label="Provenienza"
          // Both kinds are counted, because they share the badge in the menu, and the room has to hold both.
          options={SOURCES.map((one) => ({ ...one, count: rowsOf(one.id)?.filter(isOfDay).length }))}
          value={source}
          onChange={setSource}
        />
        <label className="reservations__day tools__end" data-set={day !== ''}>
          📅 Filtra per data:
          <TextInput type="date" value={day} onChange={(chosen) => setFilter({ status, day: chosen })} />
        </label>
      </div>
      <div className="tools">
        <FilterChips
          label="Stato"
          options={STATUSES.map((option) => ({
            ...option,
            count:
              ofDay && (option.id === 'ALL' ? ofDay : ofDay.filter((row) => row.status === option.id)).length,
          }))}
          value={status}
          onChange={(chosen) => setFilter({ status: chosen, day })}
        />
        {(status !== 'ALL' || day) && (
          <button type="button" className="button button--quiet" onClick={() => setFilter(NO_FILTER)}>
            ✕ Rimuovi filtri
          </button>
        )}
        {shown && (
          <p className="small soft tools__end">
            <b>{shown.length}</b> prenotazioni
          </p>
        )}
      </div>
      <AsyncView
        query={{ data: shown, error: read.error, refetch: read.refetch }}
        what="le prenotazioni"
        empty="Nessuna prenotazione trovata."
      >
        {(reservations) => (
          <Days
            key={`${source} ${status} ${day}`}
            days={reservationDays(
              reservations,
              awaitedSinceEvening(reservations, now)[0]?.reservationDate ?? today,
            )}
            today={today}
          />
        )}
      </AsyncView>
    </section>
  );
}

/** The list contains years of bookings, so those further away are only rendered on request. */
function Days({ days, today }: { days: ReturnType<typeof reservationDays>; today: string }) {
  // Paging counts bookings, not days, so the groups are flattened in their display order and put
  // together again below.
  return (
    <PagedList items={days.flatMap(([, rows]) => rows)} size={60}>
      {(shown) => {
        // Membership goes by object identity, so these must be the same row objects that were
        // passed in as items, not copies.
        const isShown = new Set(shown);
        // A day appears once its first booking is shown, even if the rest of it is still held
        // back. The covers in the heading come from the whole group, so they don't grow as more
        // rows appear: bookings for 4 and 2 plus a cancelled one for 3 give 6.
        return days
          .filter(([, [first]]) => first && isShown.has(first))
          .map(([date, rows]) => (
            <section key={date} className="reservations__date" data-today={date === today}>
              <h2>
                <span>
                  {date === today && 'Oggi, '}
                  {longItalianDate(date)}
                </span>
                <small>{pluralize(countCovers(rows), 'coperto', 'coperti')}</small>
              </h2>
              <ul className="records">
                {rows
                  .filter((row) => isShown.has(row))
                  .map((reservation) => (
                    <ReservationCard key={reservation.id} reservation={reservation} today={today} />
                  ))}
              </ul>
            </section>
          ));
      }}
    </PagedList>
  );
}
