/*
 * Takes orders at a kiosk, from the guest's cart to the number called on the monitor. Checkout
 * stores a cart and opens a card payment; once that is paid, onPaid gives the cart a queue number
 * and places the real order, already confirmed and settled. The desk routes then deliver or cancel
 * orders and reset the numbers. Each change of the queue is published to the venue's monitor, and
 * the carts and the counter are kept per venue.
 */
import type { GuestMenuCategory } from '../../src/ordering/guestMenu';
import type { KioskQueueState } from '../../src/ordering/kiosk/kioskModel';
import { eurosToCents } from '../../src/core/text/money';
import type { OrderItem } from '../../src/service/orders/ordersModel';
import { cardCheckouts, confirmCheckouts } from '../cassa/checkouts';
import { issuesInvoices, issuesReceipts, receiptOf, fiscalReceipts, voidReceipt } from '../cassa/fiscal';
import { keepChoice, readInvoice } from '../cassa/fiscalDocuments';
import { openPayment, payments } from '../cassa/payments';
import { refundPayment, settlePayment } from '../cassa/settlements';
import { filledText, flag, integer, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { drawQrCode } from '../kit/png';
import { refuse } from '../kit/refusal';
import { file, type Guard, type Server } from '../kit/server';
import { venueRecord, venueTable, type Venue } from '../kit/store';
import { withoutRequiredChoice } from '../menu/dishModifiers';
import { availableDishes } from '../menu/dishes';
import { visibleMenus } from '../menu/menus';
import { readWantedDishes, toOrderItems } from '../service/orderLines';
import { cancelOrder, isOpen, moveOrder, orders, placeOrder, totalOf } from '../service/orders';
import { takesKioskOrders } from '../venue/kioskSettings';
import { staff } from '../venue/staff';
import { guestMenuOf } from './guestMenu';
import { guest, type GuestRequest } from './guests';

/** Kiosk orders: guests pay first, and are called by a number. The kitchen only gets a cart once it is paid. */

interface KioskCart {
  /**
   * The cart's own id. Checkout returns it as orderId, but the order placed after payment has an
   * id from the orders store, and the desk routes expect that one.
   */
  id: number;
  items: OrderItem[];
  customerEmail: string | null;
  invoice: ReturnType<typeof readInvoice> | null;
  /**
   * Null until the cart is paid, so it also tells paid carts from unpaid ones.
   */
  queueNumber: number | null;
}

const carts = venueTable<KioskCart>('kioskCarts');
/**
 * lastGiven is the newest number handed out, currentServing the one on the monitor. With 7 and 5,
 * the next guest to pay gets 8 while the monitor shows 5.
 */
const counter = venueRecord('kioskQueue', { lastGiven: 0, currentServing: 0 });

/**
 * Publisher and stream both take the name from here: if they differed, monitors would get no
 * updates.
 */
const monitorTopic = (venue: Venue) => `kiosk of ${venue.id}`;

const waitingAt = (venue: Venue) => orders(venue).where((order) => order.isKiosk === true && isOpen(order));

const queueOf = (venue: Venue): KioskQueueState => ({
  currentServing: counter(venue).get().currentServing,
  pendingCount: waitingAt(venue).length,
});

/**
 * Sends the whole state, not the difference, so a monitor that missed an update is right again
 * after the next one. Call it after the change, because queueOf reads the stored values.
 */
const tellMonitor = (platform: Platform, venue: Venue) =>
  platform.events.publish(monitorTopic(venue), 'queue_update', queueOf(venue));

/** Returns the dishes that are enabled for the kiosk, by themselves or in a menu that is visible now. */
function kioskDishes(venue: Venue, now: Date) {
  const listed = visibleMenus(venue, now)
    .filter(({ kioskAvailable }) => kioskAvailable)
    .flatMap(({ dishIds }) => dishIds);
  // A dish that isn't enabled itself still appears if a visible kiosk menu lists it. Dishes with a
  // required choice are taken out in both cases, because checkout offers no modifier groups.
  return withoutRequiredChoice(venue, availableDishes(venue)).filter(
    ({ id, kioskAvailable }) => kioskAvailable || listed.includes(id),
  );
}

const kioskCheckouts = cardCheckouts('kiosk', {
  // The amount comes from the stored cart, not from the request. A cart that already has a number
  // owes nothing more, hence undefined.
  dueCents({ venue, id }) {
    const { items, queueNumber } = carts(venue).get(id);
    return queueNumber === null ? eurosToCents(totalOf(items)) : undefined;
  },
  onPaid({ platform, venue, id }) {
    // Numbers are given on payment, not at checkout, so abandoned carts leave no gaps: after 4,
    // the next cart paid gets 5.
    const queueNumber = counter(venue).change({ lastGiven: counter(venue).get().lastGiven + 1 }).lastGiven;
    // Storing the number marks the cart as paid, and from here on dueCents returns undefined for
    // it.
    const { items, customerEmail, invoice } = carts(venue).change(id, { queueNumber });
    // No charges are added, because the guest has paid for the dishes alone, as dueCents worked
    // out.
    const order = placeOrder(platform, venue, {
      items,
      orderType: 'TABLE',
      source: 'KIOSK',
      status: 'CONFIRMED',
      isKiosk: true,
      kioskQueueNumber: queueNumber,
      chargesCents: 0,
    });
    // The card has already been charged, so this payment is opened and settled in one go. That
    // puts it among the venue's payments, where a later cancellation finds it as paid.
    const request = openPayment(platform, venue, {
      paymentMethod: 'STRIPE',
      orderIds: [order.id],
      customerEmail,
      notes: `Kiosk #${queueNumber}`,
    });
    const payment = settlePayment(platform, venue, request.id);
    if (issuesReceipts(venue))
      keepChoice(platform, venue, payment, { choice: invoice ? 'INVOICE' : 'AUTO_RECEIPT', invoice });
    tellMonitor(platform, venue);
  },
});

/**
 * Adds the kiosk's own condition to the guest guard. Only the menu and checkout use it: a guest
 * who has paid can still get a number after the kiosk stops taking orders.
 */
const atOpenKiosk: Guard<GuestRequest> = (request) => {
  const known = guest(request);
  return takesKioskOrders(known.restaurant)
    ? known
    : refuse(409, "L'ordine autonomo non è disponibile in questo momento.");
};

export function guestKioskRoutes(server: Server): void {
  const BASE = '/api/public/:slug/kiosk';

  server.get(`${BASE}/menu`, atOpenKiosk, ({ platform, venue, query }): GuestMenuCategory[] =>
    guestMenuOf(
      venue,
      query.lang ?? '',
      kioskDishes(venue, platform.clock.now()).map(({ id }) => id),
    ).map(({ id, name, dishes }) => ({ categoryId: id, categoryName: name, dishes })),
  );

  server.post(`${BASE}/checkout`, atOpenKiosk, ({ platform, venue, body }) => {
    const addresses = readAll(body, { successUrl: text, cancelUrl: text });
    const { customerEmail = null, wantInvoice } = read(body, {
      customerEmail: filledText,
      wantInvoice: flag,
    });
    // The offer is worked out anew at checkout, since menus may have changed while the guest was
    // choosing.
    const offered = kioskDishes(venue, platform.clock.now());
    const offer = { dishes: new Map(offered.map((dish) => [dish.id, dish])), groups: new Map() };
    // The cart is stored first, because the checkout is opened for its id. Invoice details are
    // read only if the guest wants an invoice and the venue issues them.
    const { id } = carts(venue).add({
      items: toOrderItems(venue, readWantedDishes(body), { offer }),
      customerEmail,
      invoice: wantInvoice && issuesInvoices(venue) ? readInvoice(body) : null,
      queueNumber: null,
    });
    return { orderId: id, checkoutUrl: kioskCheckouts.open(platform, venue, id, addresses) };
  });

  server.post(`${BASE}/verify-payment`, guest, ({ platform, venue, body }) => {
    const { sessionId } = readAll(body, { sessionId: filledText });
    const { id } =
      kioskCheckouts.verify(platform, venue, sessionId) ?? refuse(404, 'Questo pagamento non risulta.');
    // Read after verify, so that a number given during that call is included. It is null while the
    // cart is unpaid.
    return { queueNumber: carts(venue).get(id).queueNumber };
  });

  server.get(`${BASE}/queue`, guest, ({ platform, venue }) => {
    // Has to come before queueOf, so that the count includes orders whose payment is confirmed by
    // this very call.
    confirmCheckouts(platform);
    return queueOf(venue);
  });

  server.stream(`${BASE}/monitor/stream`, guest, ({ venue }) => monitorTopic(venue));

  server.get(`${BASE}/qr.png`, guest, ({ platform, restaurant }) =>
    file(drawQrCode(platform.link(`/r/${restaurant.slug}/kiosk`)), 'image/png'),
  );
}

/**
 * Keeps the desk routes to kiosk orders: the id of a table's order is refused.
 */
function kioskOrder(venue: Venue, id: number) {
  const order = orders(venue).get(id);
  return order.isKiosk ? order : refuse(409, 'Questo non è un ordine del kiosk.');
}

export function kioskDeskRoutes(server: Server): void {
  const BASE = '/api/restaurant/kiosk';
  const mayManage = staff('ORDERS_MANAGE');

  server.post(
    `${BASE}/queue/deliver`,
    staff('ORDERS_ADVANCE', 'ORDERS_MANAGE'),
    ({ platform, venue, body }) => {
      const { id, status, kioskQueueNumber } = kioskOrder(venue, readAll(body, { orderId: integer }).orderId);
      // Repeating a delivery changes nothing. If 7 and then 8 were delivered, sending 7 again
      // leaves 8 on the monitor.
      if (status === 'DELIVERED') return;
      moveOrder(platform, venue, id, 'DELIVERED');
      counter(venue).change({ currentServing: kioskQueueNumber ?? undefined });
      tellMonitor(platform, venue);
    },
  );

  server.post(`${BASE}/order/:id/cancel`, mayManage, ({ platform, venue, id }) => {
    // Called only for its check, which must pass before any money is refunded.
    kioskOrder(venue, id);
    for (const payment of payments(venue).where(
      ({ status, orderIds }) => status === 'PAID' && orderIds.includes(id),
    )) {
      // An issued receipt has to be voided, while a pending one is simply removed. This happens
      // before the refund, while the receipt can still be judged by its status at the time of the
      // request.
      const receipt = receiptOf(venue, payment.id);
      if (receipt?.status === 'ISSUED')
        voidReceipt(venue, payment.id, { reason: 'OPERAZIONE_NON_CONCLUSA', note: 'Ordine kiosk eliminato' });
      else if (receipt?.status === 'PENDING') fiscalReceipts(venue).remove(receipt.id);
      refundPayment(platform, venue, payment);
    }
    // Comes after the refunds, so if one of them fails with an error the order stays in the queue.
    cancelOrder(platform, venue, id);
    tellMonitor(platform, venue);
  });

  server.post(`${BASE}/queue/reset`, mayManage, ({ platform, venue }) => {
    // Numbers start again from 1, so an order still waiting could end up sharing its number with a
    // new one.
    if (waitingAt(venue).length > 0) refuse(409, 'Consegna tutti gli ordini prima di azzerare il monitor.');
    counter(venue).change({ lastGiven: 0, currentServing: 0 });
    tellMonitor(platform, venue);
  });
}
