/*
 * Confirms a table reservation from the token in the page's address. The token is posted once
 * through `followLink`, which ends in a confirmation, an amount to pay first, or an error. In
 * parallel, `useBookingReturn` follows a payment the guest may just have made, and its outcome
 * takes precedence over the link's answer: a paid booking shows as confirmed even if the link is
 * refused. `Confirmation` weighs both and picks the view, from success through failure and waiting
 * to the payment box.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useNavigate } from 'react-router';
import { PaymentUnknownNote } from '../../cassa/online/PaymentUnknownNote';
import { errorStatus, serverMessage } from '../../core/http/errors';
import { readQueryKey } from '../../core/page/address';
import { followMailedLink, LINK_NOT_ANSWERED, rememberLinkWorked } from '../../ui/writing/useMailedLink';
import { BookingOutcome, BookingSummary } from '../booking/bookingParts';
import { BOOKING_READ } from '../booking/bookingPaymentApi';
import { readBookingSummary } from '../booking/bookingSummary';
import { useBookingReturn } from '../booking/useBookingReturn';
import PrepayBox from './PrepayBox';
import { forgetPrepay, readStartedPrepay } from './startedPrepay';
import { confirmReservation, fetchBookingPrepay, type BookingPrepayInfo } from './tableBookingApi';

const PURPOSE = 'table-booking';
const CONFIRMED = 'Prenotazione confermata!';
const NO_TOKEN = "Link non valido. Controlla di aver copiato correttamente il link dall'email.";
const FAILED = 'Si è verificato un errore. Il link potrebbe essere scaduto o già utilizzato.';

/** The page behind the link in the guest's email. */
export default function BookingConfirmPage() {
  // The token is also the key of `Confirmation`, so another token mounts a new one instead of
  // reusing the state and payment of the previous link.
  const token = readQueryKey('token');
  return (
    <main className="booking booking--alone">
      {token ? <Confirmation key={token} token={token} /> : <Failure message={NO_TOKEN} />}
    </main>
  );
}

/** Confirms the reservation, or returns what must be paid first. */
async function followLink(token: string): Promise<{ message?: string; due?: BookingPrepayInfo }> {
  try {
    const { answer } = await followMailedLink(PURPOSE, token, () => confirmReservation(token));
    return { message: answer?.message };
  } catch (refusal) {
    // Status 402 is the one refusal treated as an answer: the reservation exists but must be paid
    // first. Other errors go on to the query.
    if (errorStatus(refusal) !== 402) throw refusal;
    // If the amount due can't be read, the original 402 is thrown and not the second error, so the
    // guest is told about the link itself.
    return { due: await fetchBookingPrepay(token).catch(() => Promise.reject(refusal)) };
  }
}

function Confirmation({ token }: { token: string }) {
  // A link only works once, so it isn't followed again unless the guest asks.
  const link = useQuery({
    queryKey: ['reservation-link', token],
    queryFn: () => followLink(token),
    ...BOOKING_READ,
    staleTime: Infinity,
    refetchOnReconnect: false,
  });
  const due = link.data?.due;
  // The address doesn't name the venue. An unpaid link does, and so does a payment that was started here.
  const [started] = useState(readStartedPrepay);
  const payment = useBookingReturn(`booking-link:${token}`, (due ?? started)?.restaurantSlug);
  const paidSummary = readBookingSummary(payment.booking);
  // While the payment is undecided, an error from the link is held back and the waiting view is
  // shown, since the payment may still turn out to have confirmed the booking.
  const isUndecided = payment.outcome === 'checking' || payment.outcome === 'unknown';
  const isPaidLate = payment.outcome === 'paid' && due !== undefined;
  const { refetch } = link;
  // Here the link's answer still says that payment is due although the payment has arrived.
  // Following the link again can replace that answer, and once `due` is gone the flag turns false.
  // The success view doesn't wait for this.
  useEffect(() => {
    if (isPaidLate) void refetch();
  }, [isPaidLate, refetch]);
  const isPaid = payment.outcome === 'paid';
  useEffect(() => {
    if (!isPaid) return;
    forgetPrepay();
    // The payment has confirmed the booking. From now on, the server rejects the link as used.
    rememberLinkWorked(PURPOSE, token);
  }, [isPaid, token]);

  // The order of these returns matters: success comes before the error, so a link rejected as used
  // doesn't hide a paid booking.
  if (isPaid || (link.data && !due))
    return (
      <>
        <BookingOutcome mark="✅" title={CONFIRMED} tone="success" heading="h1">
          {link.data?.message && <p>{link.data.message}</p>}
        </BookingOutcome>
        {paidSummary && <BookingSummary rows={paidSummary} />}
      </>
    );
  if (link.error && !isUndecided) {
    // An error without a status counts as 500, so a lost connection offers a retry just like a
    // 503. A 404 shows the server's message without the retry button.
    const isUnanswered = (errorStatus(link.error) ?? 500) >= 500;
    return (
      <Failure
        message={isUnanswered ? LINK_NOT_ANSWERED : serverMessage(link.error, FAILED)}
        onRetry={isUnanswered ? () => void refetch() : undefined}
      />
    );
  }
  // Reached while the link is being followed, or while a payment is undecided. Past this line
  // `due` is set, which `PaymentFirst` needs.
  if (!due || isUndecided)
    return (
      <BookingOutcome mark="⏳" title="Conferma in corso…" heading="h1">
        {payment.outcome === 'unknown' && <PaymentUnknownNote onAskAgain={payment.askAgain} />}
      </BookingOutcome>
    );
  return <PaymentFirst due={due} />;
}

function PaymentFirst({ due }: { due: BookingPrepayInfo }) {
  const { reservationId, restaurantSlug, restaurantName, ...reservation } = due;
  const navigate = useNavigate();
  return (
    <>
      <h1>Manca solo il pagamento</h1>
      <p>
        La prenotazione da <b>{restaurantName}</b> si conferma con il pagamento: appena risulta versato il
        tavolo è tuo.
      </p>
      <PrepayBox
        slug={restaurantSlug}
        confirmed={{ id: reservationId, ...reservation }}
        prepay={due.prepay}
        onNewBooking={() => void navigate(`/cliente/prenota/${encodeURIComponent(restaurantSlug)}`)}
      />
    </>
  );
}

/**
 * The retry handler alone decides the tone of the message: with it the confirmation is pending,
 * without it the failure is final.
 */
const Failure = ({ message, onRetry }: { message: string; onRetry?: () => void }) => (
  <BookingOutcome
    mark={onRetry ? '⏳' : '❌'}
    title={onRetry ? 'Conferma in sospeso' : 'Errore di conferma'}
    tone="danger"
    heading="h1"
  >
    <p role="alert">{message}</p>
    {onRetry && (
      <button type="button" className="button button--line" onClick={onRetry}>
        Riprova
      </button>
    )}
  </BookingOutcome>
);
