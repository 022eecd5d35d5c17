/*
 * Renders one booking as a card with its state, any payment still open, and a way to cancel it or
 * reach the venue. The booking comes from the server's list, while the open payment comes from
 * records on the device, which are matched to the booking here. The same matching decides which
 * record is dropped after a cancellation. The card keeps no cancelled state of its own: it reports
 * through onCancelled, and the parent passes the result back as a prop.
 */
import { useState } from 'react';
import { telHref } from '../../core/page/contactLinks';
import { serverMessage } from '../../core/http/errors';
import { formatTimeIt, todayInRome } from '../../core/text/dates';
import { erroreDiRete } from '../../core/text/loadFailure';
import { formatPrice } from '../../core/text/money';
import { depositTerms } from '../../reservations/booking/advancePayment';
import { forgetBookedRoom, readBookedRoom } from '../../reservations/hotel/bookedRoom';
import { forgetPrepay, readStartedPrepay } from '../../reservations/table/startedPrepay';
import { Link } from '../../ui/Link';
import { useAction } from '../../ui/writing/useAction';
import { CUSTOMER_READS } from '../customerQueries';
import { placePath } from '../place/placePaths';
import { ErrorNote, StatusPill, SuccessNote } from '../portalNotes';
import { cancelCustomerBooking, isCancelled, type CustomerBooking } from './bookingsApi';

/**
 * A kind that isn't listed here gets the calendar mark.
 */
const MARKS: Record<string, string> = { TABLE: '🍽️', BEACH: '⛱️', ROOM: '🛏️', TAKEAWAY: '🥡' };

/**
 * Fixed to Rome, so the day doesn't depend on the device's time zone. A booking at 23:30 UTC on a
 * Thursday is shown as Friday.
 */
const dayFormat = new Intl.DateTimeFormat('it-IT', {
  weekday: 'long',
  day: 'numeric',
  month: 'long',
  timeZone: 'Europe/Rome',
});

/** Returns a text like "venerdì 5 marzo, 20:30". */
const formatWhen = (when: string) =>
  Number.isNaN(Date.parse(when)) ? '' : `${dayFormat.format(new Date(when))}, ${formatTimeIt(when)}`;

interface BookingEntryProps {
  booking: CustomerBooking;
  /** True if it was just cancelled on this page. The cached booking may still be older. */
  cancelled: boolean;
  onCancelled: () => void;
}

export const CancelledNote = () => (
  <SuccessNote>Prenotazione annullata: il locale è stato avvisato.</SuccessNote>
);

export function BookingEntry({ booking, cancelled, onCancelled }: BookingEntryProps) {
  const { kind, headline, restaurantName, restaurantSlug, statusLabel, statusTone, detailLines } = booking;
  // Only decides whether the contact hint is left out, as there is nothing to change on a booking
  // that is cancelled or finished. The cancel button depends on cancellable instead.
  const isOver = cancelled || statusTone === 'ANNULLATA' || statusTone === 'CONCLUSA';
  return (
    <li className="card bk-stack">
      <div className="loyalty-head">
        <span className="loyalty-head__mark" aria-hidden="true">
          {MARKS[kind] ?? '📅'}
        </span>
        <div>
          <h2>{headline}</h2>
          <p className="small">
            {restaurantName && restaurantSlug ? (
              <Link to={placePath(restaurantSlug)}>{restaurantName}</Link>
            ) : (
              restaurantName
            )}
          </p>
        </div>
        <StatusPill label={statusLabel} tone={statusTone} />
      </div>
      <strong>{formatWhen(booking.when)}</strong>
      {cancelled && <CancelledNote />}
      {detailLines?.length ? (
        <ul className="loyalty-lines">
          {detailLines.map((line, index) => (
            <li key={index}>{line}</li>
          ))}
        </ul>
      ) : null}
      {statusTone === 'ATTESA' && !cancelled && (
        <>
          <MissingDeposit booking={booking} />
          <MissingRoomPayment booking={booking} />
        </>
      )}
      {booking.cancellable && !cancelled ? (
        <CancelControl booking={booking} onCancelled={onCancelled} />
      ) : (
        !isOver && <ContactHint {...booking} />
      )}
    </li>
  );
}

/** The server's list has no amounts, so only the device that was used for the booking knows what is missing. */
function startedPrepayOf({ kind, id, restaurantSlug }: CustomerBooking) {
  // The kind, the ID and the venue must all match, since the stored record may belong to another
  // booking. With nothing stored, the ID comparison fails and the result is undefined.
  const started = readStartedPrepay();
  const isIts = kind === 'TABLE' && started?.id === id && started.restaurantSlug === restaurantSlug;
  return isIts ? started : undefined;
}

/** A stored room booking has no ID, so it is recognised by its hotel and its first day. */
function startedRoomOf({ kind, restaurantSlug, when }: CustomerBooking) {
  const started = kind === 'ROOM' && restaurantSlug ? readBookedRoom(restaurantSlug) : undefined;
  // The booking's start is converted to its day in Rome before the comparison. In summer, 22:30
  // UTC on the 4th is already the 5th there, so it matches a check-in on the 5th. Without a stored
  // record the left side is undefined and matches no day.
  return started?.dates.checkin === todayInRome(new Date(when)) ? started : undefined;
}

function MissingRoomPayment({ booking }: { booking: CustomerBooking }) {
  // The lazy initialiser reads the storage once, when the component mounts. Later changes to the
  // record don't show until it mounts again.
  const [started] = useState(() => startedRoomOf(booking));
  // The checkout URL only decides whether the notice appears. The button leads to the venue's
  // booking page, not directly to that URL.
  if (!started?.result.stripeCheckoutUrl) return null;
  // A matching record requires a slug, so the fallback doesn't end up in an address. It is there
  // to satisfy the type.
  const slug = encodeURIComponent(booking.restaurantSlug ?? '');
  return (
    <>
      <p className="notice notice--warning">La camera è confermata quando il pagamento va a buon fine.</p>
      <Link className="button button--main" to={`/cliente/prenota/${slug}?m=dormire`}>
        Vai al pagamento
      </Link>
    </>
  );
}

function MissingDeposit({ booking }: { booking: CustomerBooking }) {
  const [started] = useState(() => startedPrepayOf(booking));
  if (!started) return null;
  const { prepay, guestsCount, restaurantSlug } = started;
  // The notice says that the table isn't reserved until the amount is paid. That fits only a
  // payment that the terms require for this number of guests.
  if (!depositTerms(prepay, guestsCount).isRequired) return null;
  return (
    <>
      <p className="notice notice--warning">
        Mancano {formatPrice(prepay.amountDueCents)}: finché non li versi, il tavolo non è riservato.
      </p>
      <Link className="button button--main" to={`/cliente/prenota/${encodeURIComponent(restaurantSlug)}`}>
        Paga {formatPrice(prepay.amountDueCents)}
      </Link>
    </>
  );
}

/**
 * Cancelling takes two presses: the first only opens the question, the second sends the request.
 * After a failure the control returns to the first step, because the error is rendered there and
 * not beside the question.
 */
function CancelControl({ booking, onCancelled }: { booking: CustomerBooking; onCancelled: () => void }) {
  const [asking, setAsking] = useState(false);
  const { run, busy, error } = useAction(() => cancelCustomerBooking(booking), {
    failed: '',
    isDone: isCancelled(booking),
    describe: (failure) => serverMessage(failure, erroreDiRete(failure, 'la disdetta')),
    onFailed: () => setAsking(false),
    refresh: [CUSTOMER_READS],
    // Both records are matched again before anything is forgotten, so that a payment started for a
    // different booking survives. The parent is told last. It then sets the cancelled flag, which
    // removes this control from the card.
    onDone() {
      // Otherwise, the next booking at this venue would start with the payment for this one.
      if (startedPrepayOf(booking)) forgetPrepay();
      if (booking.restaurantSlug && startedRoomOf(booking)) forgetBookedRoom(booking.restaurantSlug);
      onCancelled();
    },
  });
  if (!asking)
    return (
      <>
        <ErrorNote>{error}</ErrorNote>
        <div className="loyalty-actions">
          <button
            type="button"
            className="button button--danger button--plain"
            onClick={() => setAsking(true)}
          >
            Disdici
          </button>
        </div>
      </>
    );
  // The alert role lets screen readers announce the question, which takes the place of the button
  // just pressed.
  return (
    <>
      <p className="small" role="alert">
        Vuoi disdire? Il posto tornerà libero e il locale verrà avvisato.
      </p>
      <div className="loyalty-actions">
        <button type="button" className="button button--danger" disabled={busy} onClick={() => void run()}>
          {busy ? 'Attendi…' : 'Sì, disdici'}
        </button>
        <button type="button" className="button" disabled={busy} onClick={() => setAsking(false)}>
          Lascia com'è
        </button>
      </div>
    </>
  );
}

/**
 * Offers the most direct contact available: a call if there is a phone number, else the venue's
 * page, else plain text without a link.
 */
function ContactHint({ restaurantPhone, restaurantSlug }: CustomerBooking) {
  if (restaurantPhone)
    return (
      <a className="small" href={telHref(restaurantPhone)}>
        Per modificare o disdire, chiama il locale
      </a>
    );
  return (
    <p className="small soft">
      {restaurantSlug ? (
        <>
          Per modificare o disdire, contatta il locale:{' '}
          <Link to={placePath(restaurantSlug)}>vedi i contatti</Link>
        </>
      ) : (
        'Per modificare o disdire, contatta direttamente il locale.'
      )}
    </p>
  );
}
