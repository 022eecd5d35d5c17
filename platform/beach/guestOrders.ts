/*
 * Lets guests see the beach menu, order from their umbrella and pay by card. The code from the
 * umbrella is checked when ordering and again before paying. An order is stored unpaid, with the
 * discount already taken off, and the checkout later charges that stored total. Once the payment
 * arrives, the order is marked as paid, and points and the receipt or invoice follow.
 */
import { eurosToCents } from '../../src/core/text/money';
import { cardCheckouts } from '../cassa/checkouts';
import { issuesReceipts } from '../cassa/fiscal';
import { keepChoice, readInvoice } from '../cassa/fiscalDocuments';
import { paymentOffer } from '../cassa/paymentOffer';
import { openPayment } from '../cassa/payments';
import { signedInCustomer } from '../customer/customers';
import { flag, integer, orNull, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { sameText } from '../kit/secrets';
import type { Request, Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { availableDishes } from '../menu/dishes';
import { guestMenuOf } from '../ordering/guestMenu';
import { guest, type GuestRequest } from '../ordering/guests';
import { readOffer, readWantedDishes, toOrderItems } from '../service/orderLines';
import { isClosedOn } from '../venue/openingHours';
import { rentalDuring } from './availability';
import { beachLoyalty, beachOrders, beachUmbrellas, umbrellaLabels } from './beach';
import { earnOrderPoints } from './orders';

/** Orders that guests place from their umbrella, and can pay by card at once. */

const beachDishes = (venue: Venue) => availableDishes(venue).filter(({ beachAvailable }) => beachAvailable);

const orderCheckouts = cardCheckouts('beach-order', {
  dueCents({ venue, id }) {
    const { paid, status, totalCents } = beachOrders(venue).get(id);
    // Undefined means that nothing is left to pay, because the order is already paid or was
    // cancelled.
    return paid || status === 'ANNULLATO' ? undefined : totalCents;
  },
  onPaid({ platform, venue, id }) {
    const order = beachOrders(venue).change(id, { paid: true });
    const { totalCents, umbrellaId, invoice } = order;
    // Since orderIds stays empty, only the notes tell which umbrella and order this payment
    // belongs to.
    const payment = openPayment(platform, venue, {
      status: 'PAID',
      paymentMethod: 'STRIPE',
      orderIds: [],
      totalCents,
      notes: `Ombrellone ${umbrellaLabels(venue, umbrellaId).umbrellaNumber} · ordine #${id}`,
      settledAt: platform.clock.now().toISOString(),
    });
    // An order that was served before it was paid got its points in moveOrder. Adding them here
    // too would count it twice.
    if (order.status !== 'CONSEGNATO') earnOrderPoints(platform, venue, order, payment.id);
    // The invoice details were stored by openCheckout before the guest paid. Null leads to an
    // automatic receipt.
    if (issuesReceipts(venue))
      keepChoice(platform, venue, payment, { choice: invoice ? 'INVOICE' : 'AUTO_RECEIPT', invoice });
  },
});

/**
 * Returns the umbrella even if it is inactive. Only placeBeachOrder refuses those, so a guest can
 * still pay for an order placed before the umbrella was switched off.
 */
function checkCode(venue: Venue, umbrellaId: number, code: string) {
  const umbrella = beachUmbrellas(venue).find(({ id }) => id === umbrellaId);
  if (!umbrella || !sameText(umbrella.qrToken, code))
    return refuse(410, "Questo codice non vale più: inquadra quello che c'è ora sull'ombrellone.");
  return umbrella;
}

export function placeBeachOrder(platform: Platform, venue: Venue, body: unknown, customerId?: number) {
  const { umbrellaId, qrToken, guestNote } = readAll(body, {
    umbrellaId: integer,
    qrToken: text,
    guestNote: orNull(text),
  });
  if (!checkCode(venue, umbrellaId, qrToken).active)
    refuse(409, 'Da questo ombrellone ora non si ordina: chiedi allo staff.');
  // Refuse orders on closed days: without a PIN, a photo of the QR code is enough to order and pay from anywhere.
  if (isClosedOn(venue, platform.clock.today())) refuse(409, 'Oggi siamo chiusi.');

  // Replaces the dishes of the venue's general offer with those served on the beach, so that the
  // order is built from these alone.
  const offer = { ...readOffer(venue), dishes: new Map(beachDishes(venue).map((dish) => [dish.id, dish])) };
  const items = toOrderItems(venue, readWantedDishes(body), { offer });
  // Converts each price to cents before multiplying, so the sum matches the prices stored in
  // lineCents.
  const fullCents = items.reduce(
    (sum, { dishPrice, quantity }) => sum + eurosToCents(dishPrice) * quantity,
    0,
  );
  // Only a rental that includes today gives the discount. A reservation isn't looked at.
  const rental = rentalDuring(venue, umbrellaId, platform.clock.today());
  const { enabled, discountPercent } = beachLoyalty(venue).get();
  // Rounds to whole cents: 10 percent of 1255 is 125.5, so the discount is 126 and the guest pays
  // 1129.
  const discountCents = rental && enabled ? Math.round((fullCents * discountPercent) / 100) : 0;
  // If the guest isn't signed in, the order goes to the customer account of the rental, if it has
  // one. That account later earns the points.
  return beachOrders(venue).add({
    umbrellaId,
    status: 'RICEVUTO',
    createdAt: platform.clock.now().toISOString(),
    items: items.map(({ id, dishId, dishName, quantity, modifiers }) => ({
      id,
      dishId,
      dishName,
      quantity,
      modifiers,
    })),
    totalCents: fullCents - discountCents,
    lineCents: items.map(({ dishPrice }) => eurosToCents(dishPrice)),
    discountCents,
    guestNote,
    customerUserId: customerId ?? rental?.customerUserId ?? null,
    paid: false,
    invoice: null,
  });
}

function openCheckout({ platform, restaurant, venue, id, body }: Request & GuestRequest) {
  const { qrToken, ...addresses } = readAll(body, { qrToken: text, successUrl: text, cancelUrl: text });
  // Compares the code with the umbrella stored in the order, so the code of another umbrella can't
  // open this payment.
  checkCode(venue, beachOrders(venue).get(id).umbrellaId, qrToken);
  if (beachOrders(venue).get(id).status === 'ANNULLATO')
    refuse(409, "Lo stabilimento ha annullato quest'ordine: non pagarlo, e chiedi allo staff.");
  if (!paymentOffer(restaurant).stripePaymentsEnabled)
    refuse(409, 'Qui non si paga con la carta: puoi pagare in spiaggia.');
  const invoice = read(body, { wantInvoice: flag }).wantInvoice ? readInvoice(body) : null;
  const checkoutUrl = orderCheckouts.open(platform, venue, id, addresses);
  // Replaces the choice of an earlier attempt: a guest who first asked for an invoice and then
  // tries again without one gets null here.
  beachOrders(venue).change(id, { invoice });
  return { checkoutUrl };
}

export function guestBeachOrderRoutes(server: Server): void {
  const BASE = '/api/public/:slug/beach';
  server.get(`${BASE}/menu`, guest, ({ venue, query }) => {
    if (beachUmbrellas(venue).all().length === 0) refuse(404, 'Questo locale non ha ombrelloni.');
    const dishIds = beachDishes(venue).map(({ id }) => id);
    return guestMenuOf(venue, query.lang ?? '', dishIds).map(({ id, ...category }) => ({
      categoryId: id,
      ...category,
    }));
  });
  server.post(`${BASE}/orders`, guest, (request) => {
    const { platform, venue, body } = request;
    const { id, totalCents } = placeBeachOrder(platform, venue, body, signedInCustomer(request)?.id);
    return { id, totalCents };
  });
  server.post(`${BASE}/orders/:id/checkout`, guest, openCheckout);
  server.post(`${BASE}/verify-order-payment`, guest, ({ platform, venue, body }) => {
    const payment = orderCheckouts.verify(platform, venue, readAll(body, { sessionId: text }).sessionId);
    return payment ? { paid: payment.paid } : refuse(404, 'Questo pagamento non esiste.');
  });
}
