/*
 * Takes card payments in advance for bookings and records them as payments at the cash desk.
 * askAdvance stores what is due with a secret token, which the guest needs to open the checkout,
 * read the status or request an invoice. Once the card is charged, collect creates the payment and
 * writes its id into the advance. That paymentId is the shared state: null means still due, and
 * afterwards the status and the invoice request reach the payment through it.
 */
import type { BookingKind } from '../../src/reservations/booking/advancePayment';
import { HIGHEST_TIP_CENTS } from '../../src/ordering/bill/tableCheckoutModel';
import { cardCheckouts, type CheckoutRules, type CheckoutSubject } from '../cassa/checkouts';
import { issuesInvoices, issuesReceipts, receiptOf } from '../cassa/fiscal';
import { hasPassed, keepChoice, readInvoice } from '../cassa/fiscalDocuments';
import { payingGuest } from '../cassa/paymentClock';
import { paymentOffer } from '../cassa/paymentOffer';
import { openPayment, payments } from '../cassa/payments';
import { DAY } from '../kit/clock';
import { between, integer, oneOf, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { newSecret, sameText } from '../kit/secrets';
import type { Request, Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import type { GuestRequest } from '../ordering/guests';
import { restaurants } from '../venue/venues';
import { advanceOf, advances, paymentOfAdvance, type Advance } from './advances';

/** Advance payments for tables, umbrellas and rooms. Once paid, they are ordinary payments at the cash desk. */

const INVOICE_FOLLOWS_WITHIN = 3 * DAY;

/** Guests can only pay in advance if the venue can both charge cards and issue receipts. */
export const collectsOnline = (venue: Venue) =>
  paymentOffer(restaurants(venue).get(venue.id)).stripePaymentsEnabled && issuesReceipts(venue);

export const paymentChoicesOf = (venue: Venue) => ({
  tipsEnabled: restaurants(venue).get(venue.id).tipsEnabled,
  fiscalInvoiceEnabled: issuesInvoices(venue),
});

type AdvanceTerms = Pick<Advance, 'kind' | 'bookingId' | 'dueCents' | 'caparraCents' | 'customerEmail'> &
  Partial<Pick<Advance, 'notes' | 'sold'>>;

/**
 * The fields after the spread override the terms, so an advance starts unpaid and with a new
 * token. dueCents is stored as given: the discount isn't subtracted from it here.
 */
export const askAdvance = (venue: Venue, terms: AdvanceTerms, discountCents = 0) =>
  advances(venue).add({
    notes: null,
    ...terms,
    discountCents,
    token: newSecret(),
    invoice: null,
    paymentId: null,
  });

/**
 * An unknown booking and a wrong token give the same answer, so the reply doesn't reveal which
 * bookings exist.
 */
function provenAdvance(venue: Venue, kind: unknown, bookingId: unknown, token: unknown) {
  const advance = advanceOf(venue, kind as BookingKind, Number(bookingId));
  return advance && sameText(advance.token, String(token))
    ? advance
    : refuse(404, 'Questa prenotazione non esiste.');
}

/**
 * Records a paid advance at the cash desk. It doesn't look at paymentId, so call it once per
 * advance: a second call would open another payment and overwrite the link to the first.
 */
export function collect(
  platform: Platform,
  venue: Venue,
  advance: Stored<Advance>,
  tipAmountCents = 0,
): void {
  const { kind, bookingId, dueCents, discountCents, sold, customerEmail, notes, invoice } = advance;
  const now = platform.clock.now();
  const payment = openPayment(platform, venue, {
    status: 'PAID',
    paymentMethod: 'STRIPE',
    orderIds: [],
    reservationId: kind === 'RESERVATION' ? bookingId : null,
    totalCents: dueCents,
    caparraAlreadyPaidCents: 0,
    discountCents,
    sold,
    tipAmountCents,
    customerEmail,
    notes,
    settledAt: now.toISOString(),
  });
  advances(venue).change(advance.id, { paymentId: payment.id });
  // The time left to request an invoice later: a payment on 5 March at 10:00 UTC allows it until 8
  // March at 10:00. Null, for venues that don't issue invoices, makes describeStatus report the
  // payment as not eligible.
  const invoiceUntil = issuesInvoices(venue)
    ? new Date(now.getTime() + INVOICE_FOLLOWS_WITHIN).toISOString()
    : null;
  // The invoice details waited in the advance, because there was no payment to attach them to
  // before the card was charged.
  keepChoice(platform, venue, payment, { choice: invoice ? 'INVOICE' : 'RECEIPT', invoice, invoiceUntil });
}

type GuestCall = Request & GuestRequest;

interface BookingRules extends Pick<CheckoutRules, 'waitsForPayer'> {
  /** True if the booking is still valid. */
  isOpen: (booking: CheckoutSubject) => boolean;
  /**
   * Runs after the payment has been recorded.
   */
  onPaid: (booking: CheckoutSubject, advance: Stored<Advance>) => void;
  onAbandoned?: (booking: CheckoutSubject) => void;
}

/** Declares how one kind of booking is paid in advance, and returns the handlers for its two endpoints. */
export function advanceCheckouts(kind: BookingKind, { isOpen, onPaid, ...rules }: BookingRules) {
  const checkouts = cardCheckouts(`advance:${kind}`, {
    dueCents(booking) {
      const advance = advanceOf(booking.venue, kind, booking.id);
      // Undefined means there is nothing to pay. The strict comparison covers two cases at once: a
      // missing advance gives undefined and a paid one gives an id, and neither equals null.
      return advance?.paymentId === null && isOpen(booking) ? advance.dueCents : undefined;
    },
    onPaid(booking, { tipCents }) {
      const advance = advanceOf(booking.venue, kind, booking.id);
      if (!advance) return;
      // The payment comes first: if recording it throws, the booking's own onPaid doesn't run.
      collect(booking.platform, booking.venue, advance, tipCents);
      onPaid(booking, advance);
    },
    ...rules,
  });

  function open({ platform, venue, id, body }: GuestCall) {
    const { prepayToken, tipAmountCents, ...addresses } = readAll(body, {
      prepayToken: text,
      tipAmountCents: between(0, HIGHEST_TIP_CENTS, integer),
      successUrl: text,
      cancelUrl: text,
    });
    const advance = provenAdvance(venue, kind, id, prepayToken);
    // Checked again at this point, because the venue may have stopped taking cards since it asked
    // for the advance.
    if (!collectsOnline(venue))
      refuse(409, 'Il locale ora non accetta pagamenti con carta: contattalo per la tua prenotazione.');
    const { fiscalChoice } = read(body, { fiscalChoice: oneOf('RECEIPT', 'INVOICE') });
    const invoice = fiscalChoice === 'INVOICE' ? readInvoice(body) : null;
    const checkoutUrl = checkouts.open(platform, venue, id, { ...addresses, tipCents: tipAmountCents });
    // Stored only once the checkout is open, so a refusal above leaves the advance as it was. A
    // new attempt with a receipt writes null, which clears the invoice details of an earlier one.
    advances(venue).change(advance.id, { invoice });
    return { checkoutUrl };
  }

  function verify({ platform, venue, body }: GuestCall) {
    const { sessionId } = readAll(body, { sessionId: text });
    const { paid } =
      checkouts.verify(platform, venue, sessionId) ?? refuse(404, 'Questo pagamento non risulta.');
    return { paid };
  }

  return { open, verify };
}

/**
 * Derives the guest's view from the payment, its receipt and its document. Before payment, paid is
 * false and the other values fall back to null or false. An invoice can be requested only while
 * the receipt is issued, no invoice is recorded and the time hasn't run out.
 */
function describeStatus(platform: Platform, venue: Venue, advance: Stored<Advance>) {
  const payment = paymentOfAdvance(venue, advance);
  const receipt = payment && receiptOf(venue, payment.id);
  const { invoice = null, invoiceUntil = null } = payment?.document ?? {};
  const isInTime = invoiceUntil !== null && !hasPassed(platform, invoiceUntil);
  return {
    paid: payment?.status === 'PAID',
    receiptStatus: receipt?.status ?? null,
    receiptEmailTo: receipt?.customerEmail ?? null,
    invoiceEligible: receipt?.status === 'ISSUED' && !invoice && isInTime,
    invoiceAlreadyRequested: invoice !== null,
    invoiceWindowExpiresAt: invoiceUntil,
  };
}

function requestInvoice({ platform, venue, body }: GuestCall): void {
  const proof = readAll(body, { bookingKind: text, bookingId: integer, prepayToken: text });
  const advance = provenAdvance(venue, proof.bookingKind, proof.bookingId, proof.prepayToken);
  // Uses the same rule that booking-status reports, so the page and this request agree on who is
  // eligible.
  if (advance.paymentId === null || !describeStatus(platform, venue, advance).invoiceEligible)
    refuse(409, 'Non è più possibile richiedere la fattura per questo pagamento.');
  // Read before the payment is changed, so that refused invoice details don't leave a new email
  // address behind.
  const invoice = readInvoice(body);
  const payment = payments(venue).change(advance.paymentId, read(body, { customerEmail: text }));
  // Eligibility requires an issued receipt, so the invoice is added to it, hence BOTH.
  keepChoice(platform, venue, payment, { choice: 'BOTH', invoice });
}

export function advancePaymentRoutes(server: Server): void {
  const BASE = '/api/public/:slug/post-payment';
  // The proof comes in the query here, where the booking's id is text. provenAdvance converts it
  // to a number.
  server.get(`${BASE}/booking-status`, payingGuest, ({ platform, venue, query }) =>
    describeStatus(
      platform,
      venue,
      provenAdvance(venue, query.bookingKind, query.bookingId, query.prepayToken),
    ),
  );
  server.post(`${BASE}/booking-invoice-request`, payingGuest, requestInvoice);
}
