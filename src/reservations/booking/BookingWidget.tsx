/*
 * Brings the table, beach and hotel bookings together under one set of tabs, and puts payment
 * results in front of them. A room payment is looked at first, then the payment of another
 * booking, then a started prepayment that is still being checked; the tabs appear only if none of
 * these applies. The table booking keeps its state in this component, while the beach and hotel
 * tabs keep theirs by staying mounted. Starting over clears the payment state and asks the parent
 * for a new widget.
 */
import { useState, type PropsWithChildren } from 'react';
import { PaymentUnknownNote } from '../../cassa/online/PaymentUnknownNote';
import { useBackButtonOverride } from '../../core/native/backButtonOverride';
import { telHref } from '../../core/page/contactLinks';
import type { PlaceDetail } from '../../customer/place/clientePlace';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { lazyScreen } from '../../ui/lazyScreen';
import { Tabs } from '../../ui/Tabs';
import { useRoomPaymentReturn } from '../hotel/useRoomPaymentReturn';
import { forgetPrepay, useStartedPrepay } from '../table/startedPrepay';
import { TableBookingSteps } from '../table/TableBookingSteps';
import { useTableBooking } from '../table/useTableBooking';
import { BookingOutcome, BookingWait, PaymentRefused, type BookingTabProps } from './bookingParts';
import { useBookingReturn, type BookingReturn } from './useBookingReturn';
import { useBookingTabs, type BookingTab } from './useBookingTabs';

const BeachBookingWidget = lazyScreen(() => import('../beach/BeachBookingWidget'));
const HotelBookingWidget = lazyScreen(() => import('../hotel/HotelBookingWidget'));
const PaidBooking = lazyScreen(() => import('./PaidBooking'));
/**
 * This one is a named export, so it is wrapped as the default export, the shape that the other
 * imports here have.
 */
const HotelPaymentOutcome = lazyScreen(async () => ({
  default: (await import('../hotel/hotelOutcomes')).HotelPaymentOutcome,
}));

interface BookingWidgetProps extends BookingTabProps {
  /** Undefined if the venue couldn't be read. */
  place: PlaceDetail | undefined;
  menuEventId: number | undefined;
  initialTab: BookingTab;
}

/** Lets guests book a table, an umbrella or a room. After a return from the payment page, it shows the outcome. */
export function BookingWidget({ place, menuEventId, initialTab, ...tab }: BookingWidgetProps) {
  const slug = tab.restaurantSlug;
  const payment = useBookingReturn(`booking:${slug}`, slug);
  const roomPayment = useRoomPaymentReturn(slug);
  const unpaid = useStartedPrepay(slug, payment);
  // A return from the payment page hides the started prepayment from the tabs. `unpaid` itself is
  // still needed below, to decide whether the guest can retry.
  const started = payment.back ? undefined : unpaid;
  // A started prepayment belongs to a table booking, so it overrides the requested tab.
  const tabs = useBookingTabs(slug, place, menuEventId !== undefined, started ? 'restaurant' : initialTab);
  // Held here and not in the steps, because these are unmounted when another tab is chosen.
  const table = useTableBooking({ slug, eventId: menuEventId }, tab.onPrenotata);
  // A booking confirmed in this widget comes first. Otherwise the reservation of the started
  // prepayment is shown, for instance after a reload.
  const confirmed = table.confirmed ?? started?.reservation;

  // The old payment is cleared before the parent is told, because the parent replaces this widget
  // and the new one looks for a started prepayment again.
  function startOver(): void {
    forgetPrepay();
    payment.dismiss();
    tab.onNewBooking();
  }

  // Takes over the back button only in the table steps after the first one, and only before the
  // booking is confirmed. In other cases it returns false and does nothing.
  useBackButtonOverride(() => {
    const hasStepBack = tabs.active === 'restaurant' && table.step !== 'guests' && !confirmed;
    if (hasStepBack) table.back();
    return hasStepBack;
  });

  // These returns must stay below all the hooks, which have to run in the same order on each
  // render.
  if (roomPayment.back?.hotel_payment) return <HotelPaymentOutcome slug={slug} payment={roomPayment} />;
  if (payment.outcome)
    return <PaymentCard slug={slug} payment={payment} canRetry={!!unpaid} onNewBooking={startOver} />;
  if (started?.isChecking) return <BookingWait />;

  return (
    <>
      {tabs.isSettled && tabs.active && tabs.offered.length > 1 && (
        <Tabs label="Cosa vuoi prenotare" options={tabs.offered} value={tabs.active} onChange={tabs.choose} />
      )}
      {tabs.active === 'restaurant' && (
        <TableBookingSteps booking={table} confirmed={confirmed} onNewBooking={startOver} />
      )}
      <KeptTab isShown={tabs.active === 'beach'}>
        <BeachBookingWidget {...tab} />
      </KeptTab>
      <KeptTab isShown={tabs.active === 'hotel'}>
        <HotelBookingWidget {...tab} />
      </KeptTab>
      {!tabs.active && (tabs.isSettled ? <NothingToBook phone={place?.phone} /> : <BookingWait />)}
    </>
  );
}

/** Renders a tab when it is first shown. After that it is only hidden, so that an unfinished booking is kept. */
function KeptTab({ isShown, children }: PropsWithChildren<{ isShown: boolean }>) {
  const [wasShown, setWasShown] = useState(isShown);
  // Setting state while rendering makes React render again at once, without showing the old
  // result. The `wasShown` check prevents a loop, and the value never goes back to false.
  if (isShown && !wasShown) setWasShown(true);
  return (
    wasShown && (
      <div className="stack" hidden={!isShown}>
        <CodeBoundary fallback={<BookingWait />}>{children}</CodeBoundary>
      </div>
    )
  );
}

interface PaymentCardProps {
  slug: string;
  payment: BookingReturn;
  /**
   * True if a started prepayment was found, so there is something to go back to and pay.
   */
  canRetry: boolean;
  onNewBooking: () => void;
}

function PaymentCard({ slug, payment, canRetry, onNewBooking }: PaymentCardProps) {
  switch (payment.outcome) {
    case 'paid':
      return <PaidBooking slug={slug} booking={payment.booking} email={payment.back?.email} />;
    case 'unknown':
      return <PaymentUnknownNote onAskAgain={payment.askAgain} />;
    // Retrying only dismisses this outcome, which brings the guest back to the started prepayment.
    // Without one, only a new booking is offered.
    case 'unpaid':
      return (
        <PaymentRefused
          title="Pagamento non riuscito"
          reason="Non siamo riusciti a confermare il pagamento. Se ritieni che si tratti di un errore, contatta direttamente il ristorante."
          onRetry={canRetry ? payment.dismiss : undefined}
          onNewBooking={onNewBooking}
        />
      );
    // Any other outcome counts as a payment that is still being verified.
    default:
      return <BookingWait>Verifica del pagamento in corso…</BookingWait>;
  }
}

const NothingToBook = ({ phone }: Partial<Pick<PlaceDetail, 'phone'>>) => (
  <BookingOutcome mark="📅" title="Prenotazioni online non disponibili">
    <p>
      Questa struttura non raccoglie prenotazioni da questa pagina. Contattala direttamente per verificare la
      disponibilità.
    </p>
    {phone && (
      <a className="button button--main" href={telHref(phone)}>
        Chiama {phone}
      </a>
    )}
  </BookingOutcome>
);
