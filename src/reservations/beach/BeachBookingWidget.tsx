/*
 * Takes the guest from a period to a map of umbrellas, and from a selected umbrella to the form.
 * The booking hook holds the state, and its search part is shared by the date fields, the map, the
 * form and the final message. Once there is an outcome, it replaces the whole widget: a paid
 * booking is checked first, then a refused payment, then a request that was sent.
 */
import { useQuery } from '@tanstack/react-query';
import type { BeachLayout } from '../../beach/beachModel';
import { BeachPlanLayout } from '../../beach/plan/BeachPlanLayout';
import { displayEuroCents } from '../../core/text/money';
import { InvitoAppCliente } from '../../customer/invitation/InvitoAppCliente';
import { AsyncView } from '../../ui/reading/AsyncView';
import { TextField } from '../../ui/fields/Field';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { periodText } from '../booking/bookingDays';
import { BookingCard, BookingOutcome, PaymentRefused, type BookingTabProps } from '../booking/bookingParts';
import PaidBooking from '../booking/PaidBooking';
import { publicBeachLayoutQuery } from './beachBookingApi';
import { daysText, type PublicUmbrella } from './beachBookingModel';
import { UmbrellaForm } from './UmbrellaForm';
import { useBeachBooking } from './useBeachBooking';
import type { UmbrellaSearch } from './useUmbrellaSearch';

/**
 * The statuses have to match those that the map's statusOf returns.
 */
const LEGEND = [
  { status: 'LIBERO', label: 'Libero' },
  { status: 'OCCUPATO', label: 'Occupato' },
];

export default function BeachBookingWidget(tab: BookingTabProps) {
  const booking = useBeachBooking(tab);
  // Read apart from the availability, and the map doesn't wait for it. Without a layout, the
  // umbrellas are shown in flow mode.
  const layout = useQuery(publicBeachLayoutQuery(tab.restaurantSlug));
  const { search, paid, slug } = booking;
  const { read, selected } = search;
  if (paid)
    return (
      <PaidBooking slug={slug} booking={paid} email={booking.guest.email.trim()} summary={booking.summary} />
    );
  if (booking.payment.refusal)
    return (
      <PaymentRefused
        reason={booking.payment.refusal}
        onRetry={booking.payment.tryAgain}
        onNewBooking={booking.onNewBooking}
      />
    );
  // Not true for a booking that still waits for its payment. In that case the guest keeps seeing
  // the form, with its fields locked.
  if (booking.isRequested) return <RequestSent search={search} />;

  // The map is taken out while the availability is being read. Its heading is therefore mounted
  // anew with the result, which is what scrolls the guest to it. The form has its own condition:
  // it appears once an umbrella is selected, and waits for the payment terms.
  return (
    <>
      <BookingCard
        title="Prenota un ombrellone"
        subtitle="Scegli il periodo (anche più giorni), poi seleziona un ombrellone libero dalla mappa."
      >
        <fieldset className="booking-fields" disabled={booking.isLocked}>
          <Period search={search} />
          {read && !read.isFetching && (
            <AsyncView
              query={read}
              failed="Impossibile caricare la disponibilità."
              empty="Nessun ombrellone configurato per questo lido."
            >
              {(umbrellas) => <UmbrellaMap umbrellas={umbrellas} layout={layout.data} search={search} />}
            </AsyncView>
          )}
        </fieldset>
      </BookingCard>
      {selected && (
        <AsyncView query={booking.info} what="le condizioni di pagamento">
          {() => <UmbrellaForm booking={booking} umbrella={selected} />}
        </AsyncView>
      )}
    </>
  );
}

/**
 * The fields show the typed dates, while the earliest end date and the number of days come from
 * the search's own period and days.
 */
function Period({ search }: { search: UmbrellaSearch }) {
  // Undefined before the first search, which leaves the button enabled. During a search the button
  // is disabled, so a second one can't be started from here.
  const isSearching = search.read?.isFetching;
  return (
    <>
      <div className="booking-pair">
        <TextField
          label="Dal"
          type="date"
          min={search.today}
          value={search.typed.start}
          onFocus={search.rememberEnd}
          onChange={search.setStart}
        />
        <TextField
          label="Al"
          type="date"
          min={search.period.start}
          value={search.typed.end}
          onChange={search.setEnd}
        />
      </div>
      <p>
        Periodo: <b>{daysText(search.days)}</b>
      </p>
      <button
        type="button"
        className={search.read ? 'button button--line' : 'button button--main button--hot'}
        disabled={isSearching}
        onClick={search.search}
      >
        {isSearching ? 'Cerco…' : 'Mostra disponibilità'}
      </button>
    </>
  );
}

interface UmbrellaMapProps {
  umbrellas: PublicUmbrella[];
  layout: BeachLayout | undefined;
  search: UmbrellaSearch;
}

/** On a phone, the map appears below the fold, even when an error sends the guest back to it. */
const showMap = (heading: HTMLElement | null) => void (heading && scrollAndFocus(heading));

/**
 * The heading's ref is a function defined outside the component, so React calls it when the
 * heading appears or goes, not on each render. An inline function would pull the focus back to the
 * heading whenever the guest selects an umbrella.
 */
function UmbrellaMap({ umbrellas, layout, search: { selected, select } }: UmbrellaMapProps) {
  // Decides which hint appears: with 0 free umbrellas the advice to try other days, otherwise the
  // call to tap one, until one is selected.
  const free = umbrellas.filter(({ available }) => available).length;
  return (
    <>
      <div>
        <p role="status" ref={showMap} tabIndex={-1}>
          <b>
            Mappa ombrelloni — {free} liberi su {umbrellas.length}
          </b>
        </p>
        {free === 0 && (
          <p className="small soft">
            In questo periodo non c'è posto, o il lido è chiuso: prova altri giorni.
          </p>
        )}
        {free > 0 && !selected && (
          <p className="small soft">
            👆 Tocca un ombrellone <b>verde</b> per sceglierlo.
          </p>
        )}
      </div>
      <BeachPlanLayout
        umbrellas={umbrellas}
        rows={layout?.rows}
        sectors={layout?.sectors}
        seaSide={layout?.seaSide}
        mode={layout?.layoutMode === 'CANVAS' ? 'canvas' : 'flow'}
        statusOf={({ available }) => (available ? 'LIBERO' : 'OCCUPATO')}
        interactive={{ selectedId: selected?.id, onSelect: select }}
        cellDisabled={({ available }) => !available}
        cellTitle={({ number, available, priceCents }) => {
          // A price of 0 means that the club doesn't publish one, so the title says that the
          // umbrella is free to book instead of naming an amount: "Ombrellone 12 — libero".
          const price = priceCents > 0 ? `${displayEuroCents(priceCents)}/giorno` : 'libero';
          return `Ombrellone ${number} — ${available ? price : 'occupato'}`;
        }}
        legend={LEGEND}
      />
    </>
  );
}

/**
 * The details come from the search, not from the server's answer, so the search has to keep its
 * umbrella and period after the booking is sent.
 */
const RequestSent = ({ search: { selected, period, days } }: { search: UmbrellaSearch }) => (
  <BookingOutcome mark="✓" title="Richiesta inviata!" tone="success">
    <p>
      Ombrellone {selected?.number} · {periodText(period.start, period.end)} ({daysText(days)}). Lo
      stabilimento deve confermare la tua prenotazione: quando decide ti arriva un'email con l'esito. Il saldo
      avverrà sul posto.
    </p>
    <InvitoAppCliente contesto="CONFERMA" />
  </BookingOutcome>
);
