/*
 * Checks the JSON bodies of listed calls before the real handler sees them, and answers 400 with a
 * message that names the mismatch. A table maps each call to its permitted field names, and is
 * compiled once into patterns. The middleware looks up the call, compares the field names, then
 * compares the body with the one remembered for its request id. Calls outside the table, and empty
 * bodies, pass straight through.
 */
import type { Context, MiddlewareHandler } from 'hono';

/**
 * Refuses unknown fields in orders, bills and bookings, and a known request id with another body. The stand-in accepts
 * both, but no screen may rely on that.
 */

const TABLE = 'tableId qrToken';
const RETURN = 'successUrl cancelUrl';
const INVOICE =
  'wantInvoice invoiceName invoiceVat invoiceTaxCode invoiceAddress invoiceCap invoiceComune invoiceProvincia invoiceSdiCode invoicePec';
const GUEST = 'guestName guestPhone guestEmail';

/**
 * Each key is a method and a path in which `*` stands for exactly one segment; each value lists
 * field names separated by single spaces. A field that a screen starts to send must be added here,
 * or its call is refused.
 */
const FIELDS: Record<string, string> = {
  'POST /api/public/*/orders': `${TABLE} pin skipPin items customerNotes orderType requestedTime deliveryAddress deliveryCity deliveryPostalCode deliveryFloor deliveryNotes distanceKm ayceMode guestCount deviceToken clientRequestId`,
  'POST /api/public/*/takeaway/orders':
    'customerName customerPhone customerEmail customerNotes customerAllergens requestedTime items',
  'POST /api/public/*/beach/orders': 'umbrellaId qrToken guestNote items',
  'POST /api/public/*/beach/orders/*/checkout': `qrToken ${RETURN} ${INVOICE}`,
  'POST /api/public/*/kiosk/checkout': `items customerEmail ${RETURN} ${INVOICE}`,
  'POST /api/orders/manual': 'tableId items guestCount clientRequestId',
  'PUT /api/orders/*/status': 'status',
  'PUT /api/orders/*/item-deliveries': 'items',

  'POST /api/public/*/payment-request': `orderId ${TABLE} paymentMethod customerEmail`,
  'POST /api/public/*/table-checkout': `paymentRequestId ${TABLE} ${RETURN} customerEmail tipAmountCents`,
  'POST /api/public/*/split-session': `${TABLE} guestCount`,
  'POST /api/public/*/split-payment-request': `${TABLE} coverCount paymentMethod`,
  'POST /api/public/*/split-checkout': `${TABLE} coverCount ${RETURN} customerEmail deviceToken`,
  'POST /api/restaurant/cassa/*/mark-paid': `emitDocument paymentComponents fiscalChoice ${INVOICE}`,
  'POST /api/restaurant/cassa/*/cancel-receipt': 'reason note cashRefundConfirmed',

  'POST /api/public/restaurants/*/reservations': `${GUEST} notes reservationDate reservationTime guestsCount fixedMenuId ayceMode menuChoiceTiming selectedLineItems menuEventId`,
  'POST /api/public/restaurants/*/reservations/*/prepay-checkout': `prepayToken tipAmountCents ${RETURN} fiscalChoice ${INVOICE}`,
  'POST /api/public/restaurants/*/hotel/book': `roomTypeId ${GUEST} billingUnit payFull tipAmountCents checkinAt checkoutAt adults children guests fiscalChoice ${INVOICE}`,
  'POST /api/public/*/beach/reservations': `umbrellaId reservationDate endDate ${GUEST} lettiniRequested payFull`,
  'POST /api/public/*/beach/reservations/*/prepay-checkout': `prepayToken tipAmountCents ${RETURN} fiscalChoice ${INVOICE}`,
  'POST /api/reservations': `${GUEST} reservationDate reservationTime guestsCount notes notifyGuest`,
  'PUT /api/reservations/*/status': 'status',
};

const CALLS = Object.entries(FIELDS).map(([call, fields]) => ({
  call: new RegExp(`^${call.replaceAll('*', '[^/]+')}$`),
  fields: fields.split(' '),
}));

const refuse = (context: Context, message: string) => context.json({ message }, 400);

export function strictServer(): MiddlewareHandler {
  // Belongs to one middleware instance, so a new call of `strictServer` starts with no remembered
  // ids.
  const bodies = new Map<string, string>();
  return async (context, next) => {
    const { method, path } = context.req;
    const known = CALLS.find(({ call }) => call.test(`${method} ${path}`));
    // Hono caches the text it has read, so the handler after this one can still read the body.
    const written = known ? await context.req.text() : '';
    if (!known || !written) return next();

    const sent = JSON.parse(written) as Record<string, unknown>;
    // Only top-level names are compared: what is inside `items` is not looked at, and a missing
    // field is no error.
    const strange = Object.keys(sent).filter((name) => !known.fields.includes(name));
    if (strange.length > 0) return refuse(context, `${method} ${path} has no field ${strange.join(', ')}.`);

    const { clientRequestId: id } = sent;
    if (typeof id !== 'string') return next();
    // An id seen for the first time falls back to `written` and passes; a retry passes if its text
    // is identical. The same fields in another order count as another body.
    if ((bodies.get(id) ?? written) !== written) return refuse(context, `The request ${id} was another one.`);
    // Stored before the handler runs, so the id stays tied to this body even if the handler then
    // fails.
    bodies.set(id, written);
    return next();
  };
}
