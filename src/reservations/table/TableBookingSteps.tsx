/*
 * Chooses what the guest sees of a table booking: a wait, a notice that the event is cancelled or
 * over, the current step, or the confirmation. State and step come from the booking object, which
 * is handed to each step card, so the cards share one set of answers and move on through it. The
 * confirmation leads to the payment if the reservation has a prepay, and otherwise asks the guest
 * to check their email.
 */
import { errorStatus } from '../../core/http/errors';
import { recaptchaPreloadHandlers } from '../../core/page/recaptcha';
import { EVENT_ENDED_MESSAGE } from '../../customer/events/eventsModel';
import { useAllergenFilter } from '../../ordering/dishes/useAllergenFilter';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { lazyScreen } from '../../ui/lazyScreen';
import { Link } from '../../ui/Link';
import { BookingOutcome, BookingSummary, BookingWait, StepDots } from '../booking/bookingParts';
import { CheckYourEmail } from './CheckYourEmail';
import { GuestsStep, MenuModeStep, TimeStep } from './choiceSteps';
import { ContactsStep } from './ContactsStep';
import { DayStep } from './DayStep';
import { reservationSummary, TABLE_BOOKING_STEPS, type ConfirmedReservation } from './tableBookingModel';
import type { TableBooking } from './useTableBooking';
import '../../styles/reservations/table-booking.css';

// Loaded on demand, because most tables are booked without dishes and without a deposit.
const DishesStep = lazyScreen(() => import('./DishesStep'));
/**
 * The code loads when the component first renders. CodeBoundary below shows the wait in the
 * meantime, so these two must stay inside it.
 */
const PrepayBox = lazyScreen(() => import('./PrepayBox'));

interface TableBookingStepsProps {
  booking: TableBooking;
  /** The booking that was just made, or an earlier one that is still unpaid. */
  confirmed: ConfirmedReservation | undefined;
  /**
   * Handed down to the payment box, which offers it to guests whose payment was refused.
   */
  onNewBooking: () => void;
}

export function TableBookingSteps({ booking, confirmed, onNewBooking }: TableBookingStepsProps) {
  const { place, step, event } = booking;
  // Kept here and not in the dishes step, because that step unmounts when the guest moves on and
  // would lose the filter. It must also stay above the early returns, since hooks have to run in
  // the same order on each render.
  const allergens = useAllergenFilter({ persist: false });
  // True only during a first load without data. A booking without an event has a disabled query,
  // which doesn't count as loading, and a later refetch doesn't take the steps off the screen.
  if (event.isLoading) return <BookingWait />;
  // Skipped once there is a reservation, so that the guest still sees its confirmation after the
  // event is gone. The title can still be known here, because the query keeps its last data when a
  // refetch fails.
  if (!confirmed && errorStatus(event.error) === 404)
    return <EventCancelled title={event.data?.title} slug={place.slug} />;
  if (event.data?.ended) return <EventEnded title={event.data.title} />;

  // These are only element descriptions. React mounts just the one picked by the step, so the
  // others run no queries and the dishes code isn't loaded early. The keys must match the names in
  // TABLE_BOOKING_STEPS.
  const cards = {
    guests: <GuestsStep booking={booking} />,
    day: <DayStep booking={booking} />,
    time: <TimeStep booking={booking} />,
    'menu-mode': <MenuModeStep booking={booking} />,
    dishes: <DishesStep booking={booking} allergens={allergens} />,
    contacts: <ContactsStep booking={booking} />,
  };

  return (
    <div className="booking" {...recaptchaPreloadHandlers}>
      {!confirmed && <StepDots steps={TABLE_BOOKING_STEPS} step={step} />}
      {place.eventId !== undefined && <EventBanner title={event.data?.title} />}
      <CodeBoundary fallback={<BookingWait />}>
        {confirmed ? (
          <Confirmation slug={place.slug} confirmed={confirmed} onNewBooking={onNewBooking} />
        ) : (
          cards[step]
        )}
      </CodeBoundary>
    </div>
  );
}

/**
 * The title is missing if the event couldn't be read, for example after a failure other than 404.
 * The booking goes on, with the general sentence.
 */
const EventBanner = ({ title }: { title: string | undefined }) => (
  <p className="table-event">
    {title ? (
      <>
        Prenotazione collegata all'evento: <b>{title}</b>. Il locale riceverà la richiesta come proveniente da
        quell'evento.
      </>
    ) : (
      'Prenotazione collegata a un evento: il locale riceverà la richiesta con questo riferimento.'
    )}
  </p>
);

const EventEnded = ({ title }: { title: string }) => (
  <BookingOutcome mark="📅" title="Evento terminato">
    <p>L'evento {title ? <b>{title}</b> : 'collegato a questa prenotazione'} è concluso.</p>
    <p>{EVENT_ENDED_MESSAGE}</p>
  </BookingOutcome>
);

/** Shown if the venue has cancelled the event, perhaps during the booking. Guests can still book a table without it. */
const EventCancelled = ({ title, slug }: { title: string | undefined; slug: string }) => (
  <BookingOutcome mark="📅" title="Evento non più in programma">
    <p>{title ? <b>{title}</b> : "L'evento di questa prenotazione"} non è più pubblicato.</p>
    <Link className="button button--main" to={`/cliente/prenota/${encodeURIComponent(slug)}`}>
      Prenota un tavolo senza evento
    </Link>
  </BookingOutcome>
);

interface ConfirmationProps {
  slug: string;
  confirmed: ConfirmedReservation;
  onNewBooking: () => void;
}

/**
 * A null or absent prepay means that nothing is to be paid here.
 */
const Confirmation = ({ slug, confirmed, onNewBooking }: ConfirmationProps) =>
  confirmed.prepay ? (
    <PrepayBox slug={slug} confirmed={confirmed} prepay={confirmed.prepay} onNewBooking={onNewBooking} />
  ) : (
    <>
      <CheckYourEmail />
      <BookingSummary rows={reservationSummary(confirmed)} />
    </>
  );
