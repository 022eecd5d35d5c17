/*
 * Lets guests split a table's bill into equal shares and pay them at the table, at the cash desk
 * or by card. A split session belongs to a table, and every request that takes shares looks it up
 * again from the table in its body. Before shares are taken, leaveWholeBill clears away requests
 * for the whole bill, so that the same orders aren't asked for twice. Card payments then also open
 * a checkout page, which needs the id of the payment that takeShares returns.
 */
import { FEWEST_GUESTS, MOST_GUESTS } from '../../src/ordering/bill/splitBillModel';
import { billCheckouts } from '../cassa/billCheckouts';
import { tableOfBody } from './guestPayments';
import { tableOfGuest, type GuestRequest } from './guests';
import { atLeast, filledText, integer, oneOf, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import { fingerprint } from '../kit/secrets';
import type { Request, Server } from '../kit/server';
import { payingGuest } from '../cassa/paymentClock';
import { isAtTheDesk, isPayer, owedOrdersAt, payments } from '../cassa/payments';
import { cancelPayment } from '../cassa/settlements';
import { openSplitSession, readGuestBill, splitSessionAt, takeShares } from '../cassa/splitSessions';

/** Guests at one table who pay equal shares, each from their own phone. */

type GuestCall = Request & GuestRequest;

const sessionOfBody = (request: GuestCall) =>
  splitSessionAt(request.platform, request.venue, tableOfBody(request).tableNumber) ??
  refuse(409, 'Il tavolo non divide più il conto: ricarica la pagina.');

/** Refuses to split a bill that was requested as a whole. A card page that nobody has used is just closed. */
function leaveWholeBill({ platform, venue }: GuestCall, tableNumber: number): void {
  // A request counts as soon as it shares one order with what the table still owes. If orders 4
  // and 5 are owed, a pending payment for 5 and 6 is included.
  const owed = owedOrdersAt(venue, tableNumber).map(({ id }) => id);
  const whole = payments(venue).where(
    ({ status, splitSessionId, orderIds }) =>
      status === 'PENDING' && splitSessionId === null && orderIds.some((id) => owed.includes(id)),
  );
  // Check all the requests before closing any, so that a refusal leaves every one of them
  // untouched.
  if (whole.some(isAtTheDesk))
    refuse(409, 'Il tavolo ha già chiesto il conto intero: per dividerlo parlane con il personale.');
  for (const payment of whole) {
    // The page is closed before its payment is cancelled, so a cancelled payment never has a page
    // that this loop has yet to close.
    billCheckouts.close(platform, venue, payment.id);
    cancelPayment(venue, payment);
  }
}

function requestShares(request: GuestCall): void {
  const { platform, venue, body } = request;
  const session = sessionOfBody(request);
  const { coverCount, paymentMethod } = readAll(body, {
    coverCount: atLeast(1, integer),
    paymentMethod: oneOf('TABLE', 'CASHIER'),
  });
  leaveWholeBill(request, session.tableNumber);
  takeShares(platform, venue, session, coverCount, { paymentMethod });
}

function checkOutShares(request: GuestCall): { paymentRequestId: number; checkoutUrl: string } {
  const { platform, venue, body } = request;
  const session = sessionOfBody(request);
  // The two addresses stay together in back, which is later passed on to the checkout as it is.
  const { coverCount, ...back } = readAll(body, {
    coverCount: atLeast(1, integer),
    successUrl: filledText,
    cancelUrl: filledText,
  });
  const { customerEmail, deviceToken } = read(body, { customerEmail: text, deviceToken: text });

  // The guest starts again, so release the shares that this phone had taken and not paid.
  const unpaid = payments(venue).find(
    (payment) =>
      payment.splitSessionId === session.id &&
      payment.paymentMethod === 'STRIPE' &&
      payment.status === 'PENDING' &&
      isPayer(payment, deviceToken),
  );
  // This has to come before takeShares, so that the phone's old payment is already cancelled when
  // the new shares are taken. Only this session's pending card payments match: shares requested at
  // the table or the desk are left alone.
  if (unpaid) {
    billCheckouts.close(platform, venue, unpaid.id);
    cancelPayment(venue, unpaid);
  }

  leaveWholeBill(request, session.tableNumber);
  // The payment keeps a fingerprint of the device token, not the token itself. Without a token it
  // is null.
  const payment = takeShares(platform, venue, session, coverCount, {
    paymentMethod: 'STRIPE',
    customerEmail: customerEmail?.trim() || null,
    payerPrint: deviceToken ? fingerprint(deviceToken) : null,
  });
  const checkoutUrl = billCheckouts.open(platform, venue, payment.id, back);
  return { paymentRequestId: payment.id, checkoutUrl };
}

export function splitBillRoutes(server: Server): void {
  const BASE = '/api/public/:slug';

  server.get(`${BASE}/split-session`, payingGuest, ({ platform, venue, query }) => {
    const { tableNumber } = tableOfGuest(venue, query.tableId, query.qrToken);
    const session = splitSessionAt(platform, venue, tableNumber);
    // Having no session is a normal answer here, not an error: exists is false, sessionId is null
    // and guestCount is undefined. The split-bill route refuses the same case with a 404.
    return { exists: Boolean(session), sessionId: session?.id ?? null, guestCount: session?.guestCount };
  });

  server.post(`${BASE}/split-session`, payingGuest, (request) => {
    const { platform, restaurant, venue, body } = request;
    const { tableNumber } = tableOfBody(request);
    // The lower limit is part of reading the field. The upper one is checked separately below, so
    // that its message can name the limit.
    const { guestCount } = readAll(body, { guestCount: atLeast(FEWEST_GUESTS, integer) });
    if (!restaurant.romanaBillEnabled) refuse(409, 'Questo locale non divide il conto alla romana.');
    if (guestCount > MOST_GUESTS) refuse(400, `Il conto si divide al massimo in ${MOST_GUESTS} quote.`);
    const session = openSplitSession(platform, venue, tableNumber, guestCount);
    return { id: session.id, guestCount: session.guestCount };
  });

  server.get(`${BASE}/split-bill`, payingGuest, ({ platform, venue, query }) => {
    const { tableNumber } = tableOfGuest(venue, query.tableId, query.qrToken);
    const session = splitSessionAt(platform, venue, tableNumber);
    return session ? readGuestBill(venue, session) : refuse(404, 'Questo tavolo non divide il conto.');
  });

  server.post(`${BASE}/split-payment-request`, payingGuest, requestShares);
  server.post(`${BASE}/split-checkout`, payingGuest, checkOutShares);
}
