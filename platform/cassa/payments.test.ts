/*
 * Tests payments from the guest's phone to the cash desk, mostly through the server's public and
 * staff routes. All tests share one running demo, with its venue and its clock, so changes to
 * either carry over to later tests. What keeps them apart is a new table for each test, and the
 * helpers filter by that table. The usual path is to order a dish, request or open a payment, end
 * it on its page, and then compare what the guest and the cash desk see.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { PaymentRequest } from '../../src/cassa/cassaModel';
import type { PendingFiscalChoice } from '../../src/cassa/receipts/receiptsModel';
import type { CassaReport } from '../../src/cassa/report/reportModel';
import { todayInRome } from '../../src/core/text/dates';
import type { PostPaymentStatus } from '../../src/ordering/bill/postPaymentModel';
import type { SplitBill } from '../../src/ordering/bill/splitBillModel';
import { categories } from '../menu/catalogue';
import { DEMO_ORDER_PIN } from '../service/demo/diningRoom';
import { addDish } from '../menu/dishes';
import { MINUTE, SECOND } from '../kit/clock';
import { runningDemo } from '../testing/runningDemo';
import { guestCalls, staffCalls } from '../testing/staffCalls';
import { closeOrdersAt, orders } from '../service/orders';
import { reservations } from '../reservations/reservations';
import { payments } from './payments';
import { closeSplitSession } from './splitSessions';
import { venueOf } from '../venue/staff';
import { addTables } from '../service/tables';
import { openingHours } from '../venue/openingHours';
import { restaurants } from '../venue/venues';

const PUBLIC = '/api/public/osteria-del-porto';
const CASSA = '/api/restaurant/cassa';
const CHOICES = '/api/restaurant/fiscal/pending-choices';
const HERE = 'https://orvetta.example/r/osteria-del-porto/order?t=1';

const running = await runningDemo();
const osteria = restaurants(running.platform).find(({ slug }) => slug === 'osteria-del-porto')!;
const venue = venueOf(running.platform, osteria.id);
// Without a cover charge, the totals below are simply the sums of the dishes. Tests that need the
// charge set it themselves and put it back to 0.
restaurants(running.platform).change(venue.id, { copertoCents: 0, romanaBillEnabled: true });
const guest = await guestCalls(running);
let desk: Awaited<ReturnType<typeof staffCalls>>;

let table: { tableId: number; qrToken: string };
let tableNumber: number;
beforeEach(async () => {
  // Sign in again, because some tests advance the clock beyond the lifetime of an access token.
  desk = await staffCalls(running, 'cassa@osteria.example');
  // A new table has no orders, requests or split from earlier tests, so the tests can expect exact
  // lists.
  const [added] = addTables(venue, [4]);
  table = { tableId: added!.tableNumber, qrToken: added!.qrToken };
  tableNumber = added!.tableNumber;
});

/**
 * Combines the fields of several answers. Each route fills only some of them, and a refusal brings
 * a message without an ID.
 */
interface Answer {
  id: number;
  message: string;
  paid: boolean;
  paymentRequestId: number;
  checkoutUrl: string;
  paymentToken: string;
}

const post = (path: string, body: object = {}) =>
  guest<Answer>('POST', `${PUBLIC}/${path}`, { ...table, ...body });

/** Orders one dish at this price from one phone, and returns the order's ID. */
async function order(price: number, deviceToken = 'telefono', fields: object = {}): Promise<number> {
  // Each order gets a dish of its own, so that the price can be chosen freely. Prices are in
  // euros, while most payment amounts are in cents: 34.5 here is 3450 there.
  const dish = addDish(venue, { name: 'Piatto', price, categoryId: categories(venue).all()[0]!.id });
  const items = [{ dishId: dish.id, quantity: 1 }];
  // The device token tells the phones at a table apart. If the order is refused, the ID returned
  // is undefined, which the tests of orders without a PIN rely on.
  const { data } = await post('orders', { pin: DEMO_ORDER_PIN, items, deviceToken, ...fields });
  return data.id;
}

const back = { successUrl: `${HERE}&paid=1`, cancelUrl: HERE };

/**
 * Takes the two steps of a card payment: request the payment, then open its page. The page isn't
 * paid yet; that is what end is for.
 */
async function checkOut(orderId: number, tipAmountCents = 0) {
  const { data: request } = await post('payment-request', { orderId, paymentMethod: 'STRIPE' });
  // A refused request has no ID, so no page is opened. The answer is passed on, so that tests can
  // read its message.
  if (!request.id) return { ...request, paymentRequestId: 0 };
  const { data } = await post('table-checkout', { paymentRequestId: request.id, tipAmountCents, ...back });
  return { ...data, paymentRequestId: request.id };
}

/** Ends the payment as if chosen on its page. Returns the address that this leads to, or the page's text. */
async function end(checkoutUrl: string, how: 'pay' | 'late' | 'refuse' | 'back'): Promise<string> {
  const body = new FormData();
  body.set('end', how);
  // Redirects aren't followed, because the address itself is the result. If the page answers
  // without one, for example after a refused card, its text is returned.
  const answer = await fetch(checkoutUrl, { method: 'POST', body, redirect: 'manual' });
  return answer.headers.get('Location') ?? (await answer.text());
}

/**
 * Reads the list as the cash desk sees it. The filter by table is needed because the list covers
 * the whole venue. Without a status, requests of every status are returned.
 */
const requests = async (status = '') =>
  (await desk<PaymentRequest[]>('GET', `${CASSA}?status=${status}`)).data.filter(
    (request) => request.tableNumber === tableNumber,
  );

/** Adds a reservation whose guests have arrived. They paid 20 euros when they booked. */
const arriveWithDeposit = () =>
  reservations(venue).add({
    guestName: 'Conti',
    createdAt: '2025-12-20T10:00:00.000Z',
    status: 'ARRIVED',
    reservationDate: '2026-01-01',
    reservationTime: '20:30',
    guestsCount: 2,
    caparraCents: 2000,
  });

/**
 * An order that was never paid may have no payment status at all. Null stands for that, so that it
 * can be compared.
 */
const paymentStatusOf = (orderId: number) => orders(venue).get(orderId).paymentStatus ?? null;
const cash = (amountCents: number) => ({ method: 'CONTANTI', amountCents });

/**
 * Besides the table, the guest needs the token that belongs to the payment. With a wrong or
 * outdated one, the answer is 404.
 */
const statusOf = async (paymentRequestId: number, deviceToken: string) => {
  const query = new URLSearchParams({ ...table, paymentRequestId, deviceToken } as never);
  return guest<PostPaymentStatus>('GET', `${PUBLIC}/post-payment/status?${query}`);
};

describe('a bill paid by card', () => {
  it('is paid once, with the tip, and only on the payment page opened last', async () => {
    const orderId = await order(34.5);
    const first = await checkOut(orderId);
    const second = await checkOut(orderId, 500);
    // Opening the page again keeps the payment request and replaces only the page. The first page
    // must then refuse the money, or the guest could pay twice.
    expect(second.paymentRequestId).toBe(first.paymentRequestId);
    expect(await end(first.checkoutUrl, 'pay')).toContain('non è più aperto');
    expect(await requests()).toMatchObject([{ status: 'PENDING', paymentMethod: 'STRIPE' }]);

    const returned = new URL(await end(second.checkoutUrl, 'pay'));
    expect(returned.searchParams.get('paid')).toBe('1');
    const sessionId = returned.searchParams.get('session_id');
    expect((await post('verify-table-payment', { sessionId })).data).toEqual({ paid: true });
    // The tip of 500 cents is kept apart and isn't part of the total.
    expect(await requests()).toMatchObject([{ status: 'PAID', total: 34.5, tipAmountCents: 500 }]);
    expect((await post('payment-request', { orderId, paymentMethod: 'STRIPE' })).data.message).toContain(
      'già stato pagato',
    );
    // The token from the first page became invalid when the second one was opened.
    expect((await statusOf(second.paymentRequestId, first.paymentToken)).status).toBe(404);
  });

  it('stays unpaid if the card is refused or the guest goes back', async () => {
    const { checkoutUrl } = await checkOut(await order(20));
    expect(await end(checkoutUrl, 'refuse')).toContain('rifiutata');
    // Works on the page whose card was just refused, so a refusal leaves the page open for another
    // try.
    expect(await end(checkoutUrl, 'back')).toBe(HERE);
    // The last part of the page's address is the session ID. The guest didn't come back with one
    // in the address, as after a successful payment.
    const sessionId = checkoutUrl.split('/').at(-1);
    expect((await post('verify-table-payment', { sessionId })).data).toEqual({ paid: false });
  });

  it("counts as paid once the payment service confirms it, and can't be paid again in the meantime", async () => {
    const orderId = await order(20);
    const { checkoutUrl, paymentRequestId, paymentToken } = await checkOut(orderId);
    // With "late", the guest has finished paying but the confirmation is still on its way. The
    // payment is neither paid nor free to be started again until the clock has moved on.
    await end(checkoutUrl, 'late');
    expect((await statusOf(paymentRequestId, paymentToken)).data.paid).toBe(false);
    expect((await checkOut(orderId)).message).toContain('già in corso');
    running.platform.clock.advance(30 * SECOND);
    expect((await statusOf(paymentRequestId, paymentToken)).data.paid).toBe(true);
  });

  it('does not include what others have ordered, which they can pay at the cash desk', async () => {
    const mine = await order(20, 'telefono A');
    const theirs = await order(30.1, 'telefono B');
    await post('payment-request', { orderId: theirs, paymentMethod: 'TABLE' });
    // The bill at the table covers both phones: 20 + 30.10 = 50.10. Once the first guest has paid
    // their 20 by card, the same bill is down to 30.10.
    expect(await requests('PENDING')).toMatchObject([{ total: 50.1 }]);
    await end((await checkOut(mine)).checkoutUrl, 'pay');
    expect(await requests('PENDING')).toMatchObject([{ total: 30.1, paymentMethod: 'TABLE' }]);

    const [{ id } = { id: 0 }] = await requests('PENDING');
    const collect = (cents: number) =>
      desk<Answer>('POST', `${CASSA}/${id}/mark-paid`, {
        emitDocument: true,
        paymentComponents: [cash(cents)],
      });
    // The old total of 5010 cents is refused, because the amounts collected must match what is
    // owed now.
    expect((await collect(5010)).data.message).toContain('non danno il totale');
    await collect(3010);
    // A receipt takes 1.5 seconds to be issued, and only an issued one can be voided.
    running.platform.clock.advance(5 * SECOND);
    const correction = { reason: 'CONTO_SBAGLIATO', cashRefundConfirmed: true };
    expect((await desk('POST', `${CASSA}/${id}/cancel-receipt`, correction)).status).toBe(204);
    // Voiding frees only the order that was collected with this receipt. The order paid by card
    // stays paid.
    expect([mine, theirs].map(paymentStatusOf)).toEqual(['PAID', null]);
    await post('payment-request', { orderId: theirs, paymentMethod: 'TABLE' });
    expect(await requests('PENDING')).toMatchObject([{ total: 30.1 }]);
  });

  it('does not include orders placed while the payment was being confirmed', async () => {
    const first = await order(20);
    await end((await checkOut(first)).checkoutUrl, 'late');
    const second = await order(10);
    // A second payment can't be opened while the first is being confirmed, even though it is for
    // another order.
    expect((await checkOut(second)).message).toContain('già in corso');
    running.platform.clock.advance(30 * SECOND);
    // The confirmation settles the 20 euros that the guest saw on the page. The order for 10 that
    // came later remains unpaid.
    expect(await requests()).toMatchObject([{ status: 'PAID', total: 20 }]);
    expect([first, second].map(paymentStatusOf)).toEqual(['PAID', null]);
  });

  it('is not charged if a part of it was paid at the cash desk in the meantime', async () => {
    const first = await order(20);
    await post('payment-request', { orderId: first, paymentMethod: 'CASHIER' });
    const [atDesk] = await requests('PENDING');
    // Both orders come from the same phone, so the card payment opened next includes the first
    // one, which is already waiting at the cash desk.
    const second = await order(10);
    const { checkoutUrl, paymentRequestId, paymentToken } = await checkOut(second);
    await end(checkoutUrl, 'late');
    await desk('POST', `${CASSA}/${atDesk?.id}/mark-paid`, { emitDocument: false });
    running.platform.clock.advance(30 * SECOND);
    // The cash desk was faster, so the late confirmation no longer counts. The payment is gone for
    // the guest, and the second order is still owed.
    expect((await statusOf(paymentRequestId, paymentToken)).status).toBe(404);
    expect(await requests('PAID')).toMatchObject([{ total: 20 }]);
    expect([first, second].map(paymentStatusOf)).toEqual(['PAID', null]);
  });

  it('has the deposit deducted once, from the first payment', async () => {
    const mine = await order(30, 'A');
    const theirs = await order(30, 'B');
    const booked = arriveWithDeposit();
    // Both orders must belong to the reservation before the bill is requested, as this is how its
    // deposit is found.
    for (const id of [mine, theirs]) orders(venue).change(id, { reservationId: booked.id });
    await post('payment-request', { orderId: theirs, paymentMethod: 'TABLE' });
    expect(await requests('PENDING')).toMatchObject([{ total: 60, caparraAlreadyPaidCents: 2000 }]);

    const today = todayInRome(running.platform.clock.now());
    // Measured before and after, because other tests add to the takings of the same day.
    const takings = async () => {
      const { data } = await desk<CassaReport>('GET', `${CASSA}/report?from=${today}&to=${today}`);
      return data.totals.grossCents;
    };
    const before = await takings();
    const { checkoutUrl } = await checkOut(mine);
    // The dish costs 30 euros and the deposit covers 20, so 10 are left. The deposit is then used
    // up, and the other guest owes the full 30.
    expect(await (await fetch(checkoutUrl)).text()).toContain('10,00 €');
    await end(checkoutUrl, 'pay');
    expect(await requests('PENDING')).toMatchObject([{ total: 30, caparraAlreadyPaidCents: 0 }]);
    // Only the 1000 cents paid now count as takings. The deposit isn't counted a second time.
    expect((await takings()) - before).toBe(1000);
    const { data: unchosen } = await desk<PendingFiscalChoice[]>('GET', CHOICES);
    expect(unchosen.find((payment) => payment.tableNumber === tableNumber)?.orderAmountCents).toBe(1000);
  });
});

describe('a bill split into equal shares', () => {
  // Opens the card page for one or more shares. This already reserves them, before anything is
  // paid.
  const share = (deviceToken: string, coverCount = 1) =>
    post('split-checkout', { coverCount, deviceToken, ...back });
  const readBill = async () => {
    const query = new URLSearchParams(table as never);
    return (await guest<SplitBill>('GET', `${PUBLIC}/split-bill?${query}`)).data;
  };

  it('adds up to the cent, and two guests cannot both take the last share', async () => {
    await order(100.01);
    await post('split-session', { guestCount: 3 });
    // 10001 cents divided by 3 are 3333, with 2 left over. The last share takes the rest, so the
    // payments below are 33.33, 33.33 and 33.35.
    expect(await readBill()).toMatchObject({ perPersonCents: 3333, remainder: 2 });

    await end((await share('A')).data.checkoutUrl, 'pay');
    // Asking to pay at the cash desk commits a share without paying it, hence two committed and
    // one paid.
    await post('split-payment-request', { coverCount: 1, paymentMethod: 'CASHIER' });
    expect(await readBill()).toMatchObject({ committedCoverCount: 2, paidCoverCount: 1 });

    // Both requests are sent at once for the single share that is left. Either may win, so the
    // statuses are sorted before they are compared.
    const both = await Promise.all([share('C'), share('D')]);
    expect(both.map(({ status }) => status).toSorted()).toEqual([200, 409]);
    const { data } = both.find(({ status }) => status === 200)!;
    await end(data.checkoutUrl, 'pay');
    const [waiting] = await requests('PENDING');
    expect(waiting).toMatchObject({ splitPaidCovers: 2, splitGuestCount: 3 });
    await desk('POST', `${CASSA}/${waiting?.id}/mark-paid`, { emitDocument: false });

    const paid = await requests('PAID');
    expect(paid.map(({ total }) => total).toSorted()).toEqual([33.33, 33.33, 33.35]);
    expect(await readBill()).toMatchObject({ committedCoverCount: 3, paidCoverCount: 3 });
    // An order after all shares are paid starts a new split.
    await order(9);
    // The new split keeps the three guests: 900 cents divided by 3 are 300.
    expect(await readBill()).toMatchObject({ perPersonCents: 300, committedCoverCount: 0 });
  });

  it('releases the share of a guest who goes back or starts again', async () => {
    await order(40);
    await post('split-session', { guestCount: 2 });
    // Guest A reserves both shares, so there is none for B until A goes back.
    const first = await share('A', 2);
    expect((await share('B')).status).toBe(409);
    await end(first.data.checkoutUrl, 'back');
    const again = await share('A');
    // Starting again from the same phone replaces the earlier page instead of taking a second
    // share. Otherwise, both shares would be taken after this.
    const changed = await share('A');
    expect(await end(again.data.checkoutUrl, 'pay')).toContain('non è più aperto');
    expect(await end(changed.data.checkoutUrl, 'pay')).toContain('paid=1');
    expect(await readBill()).toMatchObject({ committedCoverCount: 1, paidCoverCount: 1 });
  });

  it('can still be completed at the cash desk after the table was freed', async () => {
    const orderId = await order(40);
    await post('split-session', { guestCount: 2 });
    await end((await share('A')).data.checkoutUrl, 'pay');
    await post('split-payment-request', { coverCount: 1, paymentMethod: 'CASHIER' });
    // Frees the table while a share still waits at the cash desk. The request has to keep its own
    // data about the split, because the session is closed.
    closeOrdersAt(running.platform, venue, tableNumber);
    closeSplitSession(venue, tableNumber);
    const [waiting] = await requests('PENDING');
    expect([waiting?.splitPaidCovers, orders(venue).get(orderId).paymentStatus]).toEqual([1, 'PENDING']);
    await desk('POST', `${CASSA}/${waiting?.id}/mark-paid`, { emitDocument: false });
    // The order becomes paid only now, with its last share. One of two wasn't enough.
    expect(orders(venue).get(orderId).paymentStatus).toBe('PAID');
  });

  it('cannot be paid as a whole at the same time', async () => {
    const mine = await order(30, 'A');
    await order(30, 'B');
    const whole = await checkOut(mine);
    await post('split-session', { guestCount: 2 });
    const shared = await share('B');
    // The page for the whole bill is closed once a share is being paid, or the meal could be paid
    // one and a half times.
    expect(await end(whole.checkoutUrl, 'pay')).toContain('non è più aperto');
    await end(shared.data.checkoutUrl, 'back');

    await post('payment-request', { orderId: mine, paymentMethod: 'TABLE' });
    // The rule also holds the other way round: while the whole bill waits for the staff, shares
    // are refused both by card and at the cash desk. Cancelling that request makes them available
    // again.
    const refused = [
      await share('B'),
      await post('split-payment-request', { coverCount: 1, paymentMethod: 'CASHIER' }),
    ];
    expect(refused.map(({ status }) => status)).toEqual([409, 409]);
    const [{ id } = { id: 0 }] = await requests('PENDING');
    await desk('POST', `${CASSA}/${id}/cancel`);
    expect((await share('B')).status).toBe(200);
  });

  it('can only be paid in the ways that the venue offers', async () => {
    await order(30);
    await post('split-session', { guestCount: 2 });
    const { stripeConnectPaymentsEnabled, tablePaymentMode } = restaurants(running.platform).get(venue.id);
    const change = (fields: object) => restaurants(running.platform).change(venue.id, fields);
    change({ stripeConnectPaymentsEnabled: false, tablePaymentMode: 'TABLE_ONLY' });
    const atDesk = (paymentMethod: string) => post('split-payment-request', { coverCount: 1, paymentMethod });
    const answers = [await share('A'), await atDesk('CASHIER'), await atDesk('TABLE')];
    // The settings are restored before the check, so that a failure here doesn't change the
    // results of later tests.
    change({ stripeConnectPaymentsEnabled, tablePaymentMode });
    expect(answers.map(({ status }) => status)).toEqual([409, 409, 204]);
  });

  it('shares the cost of later orders among the guests who have not paid yet', async () => {
    await order(40);
    await post('split-session', { guestCount: 4 });
    await end((await share('A')).data.checkoutUrl, 'pay');
    await order(10);
    // The first guest paid 1000 of 4000 cents. With the new dish, 4000 are left for three guests:
    // 1333 each, and 1 cent over.
    expect(await readBill()).toMatchObject({ perPersonCents: 1333, remainder: 1 });
  });

  it('shows guests who left the card page how much they still have to pay', async () => {
    await order(100);
    await post('split-session', { guestCount: 4 });
    await end((await share('A', 2)).data.checkoutUrl, 'pay');
    await order(40);
    for (const phone of ['C', 'D']) await share(phone);
    // Two shares of 25 euros are paid. Of the 140 in total, 90 are left, so 45 each for C and D.
    // Their shares are reserved but unpaid, and must still be shown as owed.
    expect(await readBill()).toMatchObject({ perPersonCents: 4500, committedCoverCount: 4 });
  });

  it('includes the cover charge of each guest once', async () => {
    restaurants(running.platform).change(venue.id, { copertoCents: 200 });
    await order(10, 'early', { guestCount: 1 });
    await post('split-session', { guestCount: 4 });
    // Phone A orders twice and must not add a cover charge the second time. Four dishes at 10
    // euros and four covers at 2 make 48, so 12 for each guest.
    for (const phone of ['A', 'B', 'A']) await order(10, phone);
    restaurants(running.platform).change(venue.id, { copertoCents: 0 });
    expect(await readBill()).toMatchObject({ perPersonCents: 1200, remainder: 0 });
  });

  it('keeps the unused part of a deposit for the next orders', async () => {
    const { id: reservationId } = arriveWithDeposit();
    await post('split-session', { guestCount: 2 });
    const payAll = async (price: number) => {
      // The reservation is linked before any share is opened, so that the deposit is already known
      // when the amounts are calculated.
      orders(venue).change(await order(price), { reservationId });
      for (const phone of ['A', 'B']) await end((await share(phone)).data.checkoutUrl, 'pay');
    };
    await payAll(12);
    await payAll(30);
    const paid = await requests('PAID');
    // The deposit is 2000 cents. The first bill of 1200 uses 600 per share, which pays for it
    // completely. The remaining 800 go to the second bill, 400 per share.
    expect(paid.map((request) => request.caparraAlreadyPaidCents).toSorted()).toEqual([400, 400, 600, 600]);
  });

  it('shows each guest the amount that they are charged, without their part of the deposit', async () => {
    const { id: reservationId } = arriveWithDeposit();
    orders(venue).change(await order(100.01), { reservationId });
    await post('split-session', { guestCount: 3 });
    // 10001 cents less the deposit of 2000 are 8001. Three shares of 2666 leave 3 cents over.
    const amounts = { perPersonCents: 2666, remainder: 3 };
    expect(await readBill()).toMatchObject(amounts);
    await end((await share('A')).data.checkoutUrl, 'pay');
    // Otherwise, the others would be told that their share has changed.
    expect(await readBill()).toMatchObject(amounts);
    const { checkoutUrl } = (await share('B', 2)).data;
    // The last payment takes the rest, too: 2 × 2666 + 3 = 5335 cents.
    expect(await (await fetch(checkoutUrl)).text()).toContain('53,35 €');
  });

  it('never has negative shares, even if a paid dish is removed', async () => {
    const wrong = await order(80);
    await order(20);
    await post('split-session', { guestCount: 4 });
    await end((await share('A', 2)).data.checkoutUrl, 'pay');
    orders(venue).remove(wrong);
    // Two of four shares of a 100 euro bill are paid, so 50 euros. Without the dish for 80, the
    // bill is only 20, less than was paid. The others owe nothing, rather than a negative amount.
    expect(await readBill()).toMatchObject({ perPersonCents: 0, remainder: 0 });
  });
});

describe('the cash desk', () => {
  // Orders a dish, requests its bill at the cash desk, and returns the request's ID. The table is
  // new, so this is the first request in the list.
  const waiting = async (price: number) => {
    await post('payment-request', { orderId: await order(price), paymentMethod: 'CASHIER' });
    return (await requests('PENDING'))[0]!.id;
  };
  const parts = (cash: number, card: number) => ({
    emitDocument: true,
    paymentComponents: [
      { method: 'CONTANTI', amountCents: cash },
      { method: 'ELETTRONICO', amountCents: card },
    ],
  });

  it('can take cash and card for one bill, and refunds it when the receipt is voided', async () => {
    const id = await waiting(12.35);
    const collect = (body: object) => desk<Answer>('POST', `${CASSA}/${id}/mark-paid`, body);
    // 500 + 700 cents are 35 short of the 1235 owed. The next attempt has the right sum but asks
    // for an invoice without the recipient's data. Neither may settle the bill, or the third
    // couldn't succeed.
    expect((await collect(parts(500, 700))).status).toBe(409);
    expect((await collect({ ...parts(500, 735), fiscalChoice: 'INVOICE' })).data.message).toContain(
      'Partita IVA',
    );
    expect((await collect(parts(500, 735))).status).toBe(204);
    expect((await collect(parts(500, 735))).status).toBe(409);

    const correct = (body: object) =>
      desk<Answer>('POST', `${CASSA}/${id}/cancel-receipt`, { reason: 'CONTO_SBAGLIATO', ...body });
    // The receipt is still being issued, so it can't be voided. The check below makes sure that
    // the payment wasn't refunded anyway.
    expect((await correct({ cashRefundConfirmed: true })).status).toBe(409);
    expect(await requests()).toMatchObject([{ status: 'PAID', receiptStatus: 'PENDING' }]);
    running.platform.clock.advance(5 * SECOND);
    // Cash has to be handed back by a person, so the request is refused until the staff confirm
    // that they did it.
    expect((await correct({})).status).toBe(400);
    expect((await correct({ cashRefundConfirmed: true })).status).toBe(204);
    expect(await requests()).toMatchObject([{ status: 'REFUNDED', receiptStatus: 'CANCELLED' }]);
  });

  it('can void a wrong receipt, so that the bill or share can be paid again, with its deposit', async () => {
    const ask = (orderId: number) => post('payment-request', { orderId, paymentMethod: 'CASHIER' });
    async function collectAndCorrect(cents: number): Promise<void> {
      const [waiting] = await requests('PENDING');
      // Splits the amount into cash and one cent by card, so that both kinds of payment are
      // corrected each time: 6000 becomes 5999 + 1.
      await desk('POST', `${CASSA}/${waiting?.id}/mark-paid`, parts(cents - 1, 1));
      running.platform.clock.advance(5 * SECOND);
      const correction = { reason: 'ERRORE_MATERIALE', cashRefundConfirmed: true };
      expect((await desk('POST', `${CASSA}/${waiting?.id}/cancel-receipt`, correction)).status).toBe(204);
    }
    const orderId = await order(60);
    const { id: reservationId } = arriveWithDeposit();
    orders(venue).change(orderId, { reservationId });
    await ask(orderId);
    await collectAndCorrect(6000);
    await ask(orderId);
    const [again] = await requests('PENDING');
    // The deposit must be back as well. If voiding left it used up, the guests would lose their 20
    // euros.
    expect(again).toMatchObject({ total: 60, caparraAlreadyPaidCents: 2000 });

    await desk('POST', `${CASSA}/${again?.id}/cancel`);
    await post('split-session', { guestCount: 2 });
    const takeShare = () => post('split-payment-request', { coverCount: 1, paymentMethod: 'CASHIER' });
    await takeShare();
    await collectAndCorrect(3000);
    await takeShare();
    // The voided share no longer counts as paid, so the new request starts from 0 paid covers,
    // with half of the 60 euros.
    expect(await requests('PENDING')).toMatchObject([{ total: 30, splitPaidCovers: 0 }]);
  });

  it('collects later orders, too, if the guests request the bill again', async () => {
    const first = await order(45);
    await post('payment-request', { orderId: first, paymentMethod: 'CASHIER' });
    const second = await order(6);
    await post('payment-request', { orderId: second, paymentMethod: 'CASHIER' });
    // The second request leads to one bill of 45 + 6 = 51 euros, not to two bills side by side.
    expect(await requests('PENDING')).toMatchObject([{ total: 51 }]);
    expect([first, second].map(paymentStatusOf)).toEqual(['PENDING', 'PENDING']);
  });

  it("still sends the receipt to the first guest's email address if another guest requests the bill, too", async () => {
    const orderId = await order(10);
    await post('payment-request', { orderId, paymentMethod: 'TABLE', customerEmail: 'anna@posta.example' });
    await post('payment-request', { orderId, paymentMethod: 'CASHIER' });
    // Reads the stored payments directly, to check the email address together with the method. The
    // later request changes the method, but having no address of its own, it must not erase the
    // first one.
    const asked = payments(venue).where((payment) => payment.tableNumber === tableNumber);
    expect(asked).toMatchObject([{ paymentMethod: 'CASHIER', customerEmail: 'anna@posta.example' }]);
  });

  it('can take the money from a guest who has opened the card page, which then charges nothing', async () => {
    const { checkoutUrl, paymentRequestId } = await checkOut(await order(10));
    await desk('POST', `${CASSA}/${paymentRequestId}/mark-paid`, { emitDocument: false });
    expect(await end(checkoutUrl, 'pay')).toContain('non è più aperto');
    // The payment was opened for a card, but is recorded with the way in which the money was
    // really taken.
    expect(await requests('PAID')).toMatchObject([{ total: 10, paymentMethod: 'CASHIER' }]);
  });

  it('can only refund card payments, and only cancel pending ones', async () => {
    const id = await waiting(10);
    expect((await desk('POST', `${CASSA}/${id}/cancel`)).status).toBe(204);
    expect((await desk('POST', `${CASSA}/${id}/cancel`)).status).toBe(409);
    // The bill was cancelled, so there is no money to give back.
    expect((await desk('POST', `${CASSA}/${id}/refund`)).status).toBe(409);

    const { checkoutUrl, paymentRequestId, paymentToken } = await checkOut(await order(11));
    await end(checkoutUrl, 'pay');
    const [paid] = await requests('PAID');
    expect((await desk('POST', `${CASSA}/${paid?.id}/refund`)).status).toBe(204);
    // A second refund must fail, or the guest would get the money twice.
    expect((await desk('POST', `${CASSA}/${paid?.id}/refund`)).status).toBe(409);
    // Otherwise, the guest's phone would keep waiting for a payment that was refunded.
    expect((await statusOf(paymentRequestId, paymentToken)).status).toBe(404);
  });
});

describe('the document of a card payment', () => {
  // The least that readInvoice accepts: a VAT number or tax code, and the address, postal code and
  // town.
  const invoice = {
    invoiceVat: '01234567897',
    invoiceAddress: 'Via Roma 1',
    invoiceCap: '47921',
    invoiceComune: 'Rimini',
  };

  async function paid() {
    const { checkoutUrl, paymentRequestId, paymentToken } = await checkOut(await order(20));
    await end(checkoutUrl, 'pay');
    // The token from the card page proves that the guest made this payment. It is sent in place of
    // the phone's own token.
    const proof = { paymentRequestId, deviceToken: paymentToken };
    const read = async () => (await statusOf(paymentRequestId, paymentToken)).data;
    const choose = (body: object) => post('post-payment/fiscal-choice', { ...proof, ...body });
    const askInvoice = (body: object) => post('post-payment/invoice-request', { ...proof, ...body });
    return { read, choose, askInvoice };
  }

  it.each([
    ['RECEIPT', { receiptStatus: 'PENDING', invoiceAlreadyRequested: false }],
    ['INVOICE', { receiptStatus: null, invoiceAlreadyRequested: true }],
    ['BOTH', { receiptStatus: 'PENDING', invoiceAlreadyRequested: true }],
  ])('can be chosen once: %s', async (choice, status) => {
    const { read, choose } = await paid();
    expect(await read()).toMatchObject({ paid: true, fiscalChoicePending: true, receiptStatus: null });
    // The invalid VAT number must be refused before anything is saved. Otherwise, the valid choice
    // in the next line would already be the second one.
    expect((await choose({ choice: 'INVOICE', ...invoice, invoiceVat: '12' })).status).toBe(400);
    expect((await choose({ choice, ...invoice, customerEmail: 'io@posta.example' })).status).toBe(204);
    // With INVOICE alone, no receipt is requested, so its status stays null.
    expect(await read()).toMatchObject({ ...status, fiscalChoice: choice, fiscalChoicePending: false });
    expect((await choose({ choice: 'RECEIPT' })).status).toBe(409);
  });

  it("is a receipt if the guest doesn't choose, and an invoice can be requested once", async () => {
    const { read, choose, askInvoice } = await paid();
    // One minute more than guests have to choose, but well within the three days for requesting an
    // invoice.
    running.platform.clock.advance(16 * MINUTE);
    // The receipt is requested only when the missed deadline is noticed, at the advanced time, so
    // it is still waiting to be issued.
    expect(await read()).toMatchObject({ fiscalChoice: 'AUTO_RECEIPT', receiptStatus: 'PENDING' });
    expect((await choose({ choice: 'RECEIPT' })).status).toBe(409);
    expect((await askInvoice(invoice)).status).toBe(204);
    expect((await askInvoice(invoice)).status).toBe(409);
  });
});

it('guests who order without a PIN cannot order again until they have paid', async () => {
  const atOnce = { pin: null, skipPin: true };
  const first = await order(20, 'telefono', atOnce);
  // Undefined means that the server refused the order and sent no ID.
  expect(await order(20, 'telefono', atOnce)).toBeUndefined();
  await end((await checkOut(first)).checkoutUrl, 'pay');
  expect(await order(20, 'telefono', atOnce)).toBeDefined();
});

it('takeaway without a PIN does not have to wait until a neighbour with the same QR code has paid', async () => {
  openingHours(venue).change({ days: [] });
  const atOnce = { pin: null, skipPin: true, orderType: 'TAKEAWAY' };
  await order(20, 'telefono', atOnce);
  expect(await order(20, 'telefono', atOnce)).toBeUndefined();
  // Unpaid takeaway orders hold back only the phone that placed them. The neighbour uses the same
  // table's code with a different device token.
  expect(await order(20, 'vicino', atOnce)).toBeDefined();
});

it('guests pay the cover charge once, however often they order', async () => {
  restaurants(running.platform).change(venue.id, { copertoCents: 250 });
  await order(10, 'A', { guestCount: 2 });
  await order(5, 'A', { guestCount: 1 });
  const orderId = await order(5, 'B', { guestCount: 2 });
  // The charge is reset before the bill is requested, and still appears in it, because it was set
  // when the orders were placed.
  restaurants(running.platform).change(venue.id, { copertoCents: 0, romanaBillEnabled: true });
  await post('payment-request', { orderId, paymentMethod: 'CASHIER' });
  // The dishes cost 20 euros. Phone A counts for two guests, although it ordered again for one,
  // and phone B for two more: four covers at 2.50 add 10 euros.
  expect(await requests('PENDING')).toMatchObject([{ total: 30 }]);
});
