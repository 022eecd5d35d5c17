/*
 * Opens the booking page of the venue named in the address and chooses what the guest sees there.
 * The venue is read first: a venue that takes bookings on this page gets the booking widget, and
 * another gets its own booking button or its contact details. The address also sets the first tab
 * and the menu event. A failed read still leads to the widget, so guests aren't blocked by it.
 */
import { useState } from 'react';
import { useLocation, useParams, useSearchParams } from 'react-router';
import { readQueryKey } from '../../core/page/address';
import { telHref } from '../../core/page/contactLinks';
import { useCustomer } from '../../core/session/customerSession';
import { markNewBooking } from '../../core/session/newBookings';
import { clientePlaceQuery, type PlaceDetail } from '../../customer/place/clientePlace';
import { placePath } from '../../customer/place/placePaths';
import { PulsantePrenota } from '../../customer/place/PulsantePrenota';
import { EmptyState, SkeletonList } from '../../customer/portalNotes';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { Link } from '../../ui/Link';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { BookingWait } from './bookingParts';
import { BookingWidget } from './BookingWidget';
import { tabOfVertical } from './useBookingTabs';

export default function BookingRoute() {
  const { slug = '' } = useParams();
  // The key gives each venue a fresh state when only the slug in the address changes.
  return <VenueBooking key={slug} slug={slug} />;
}

function VenueBooking({ slug }: { slug: string }) {
  // Only read once: a later answer could close the form while the guest is filling it in.
  const { data: place, failed } = useFreshQuery({ ...clientePlaceQuery(slug), refetchOnReconnect: false });
  return (
    <div className="booking">
      <h1>{place?.name ? `Prenota da ${place.name}` : 'Prenota'}</h1>
      {!place && !failed && <SkeletonList rows={2} />}
      {(failed || place?.booking?.kind === 'PAGE') && <BookingWidgetEntry slug={slug} place={place} />}
      {place && place.booking?.kind !== 'PAGE' && <BookedElsewhere slug={slug} place={place} />}
    </div>
  );
}

/**
 * `place` can be undefined here, after a failed read.
 */
function BookingWidgetEntry({ slug, place }: { slug: string; place: PlaceDetail | undefined }) {
  const { customer } = useCustomer();
  const [searchParams] = useSearchParams();
  const event = searchParams.get('evento') ?? '';
  // Part of the widget's key. Raising it from 1 to 2 mounts a new widget, which drops the state of
  // the finished booking.
  const [turn, setTurn] = useState(1);
  // The presence of the payment key is enough, whatever its value, so a guest coming back from a
  // room payment lands on the hotel tab.
  const wantsRooms = useLocation().hash === '#camera' || readQueryKey('hotel_payment') !== undefined;
  // Only an event made of digits is passed on: "12" becomes 12, while "12a" or a missing one
  // becomes undefined. Rooms take precedence over the tab in `m`, and the restaurant is the last
  // resort.
  return (
    <CodeBoundary fallback={<BookingWait />}>
      <BookingWidget
        key={`${event}:${turn}`}
        restaurantSlug={slug}
        place={place}
        menuEventId={/^\d+$/.test(event) ? Number(event) : undefined}
        initialTab={wantsRooms ? 'hotel' : (tabOfVertical(searchParams.get('m')) ?? 'restaurant')}
        onPrenotata={() => markNewBooking(customer?.id)}
        onNewBooking={() => setTurn(turn + 1)}
      />
    </CodeBoundary>
  );
}

/**
 * With a booking method of another kind, the guest gets its button. With none, there is the phone,
 * if known, and the link to the venue's page.
 */
function BookedElsewhere({ slug, place }: { slug: string; place: PlaceDetail }) {
  const name = place.name || 'Questo locale';
  return place.booking ? (
    <EmptyState
      title="Qui non si prenota dall'app"
      text={`${name} riceve le prenotazioni in un altro modo: usa il pulsante qui sotto.`}
    >
      <PulsantePrenota booking={place.booking} slug={slug} nomeLocale={name} />
    </EmptyState>
  ) : (
    <EmptyState title="Prenotazioni non disponibili" text={`${name} non accetta prenotazioni online da qui.`}>
      {place.phone && (
        <a className="button button--main" href={telHref(place.phone)}>
          Chiama {place.phone}
        </a>
      )}
      <Link className="button button--line" to={placePath(slug)}>
        Vai alla scheda del locale
      </Link>
    </EmptyState>
  );
}
