/*
 * Checks that a past year's reports and documents stay right after the data behind them has
 * changed. The setup runs once for all tests: it sells wine with a receipt and an invoice, adds a
 * hotel stay paid online, dates both to New Year's Eve, deletes the dish and moves the clock to
 * January. The tests share this state and depend on their order, since one deletes the wine's
 * order and the last moves the clock again.
 */
import { expect, it } from 'vitest';
import type { CassaReport } from '../../src/cassa/report/reportModel';
import type { FiscalDocument } from '../../src/cassa/receipts/receiptsModel';
import type { HotelDac7Data } from '../../src/hotel/taxes/taxModel';
import { hotelStays } from '../hotel/stayRecords';
import { DAY } from '../kit/clock';
import { categories, dishes } from '../menu/catalogue';
import { addDish } from '../menu/dishes';
import { askAdvance } from '../reservations/advancePayments';
import { advances } from '../reservations/advances';
import { toOrderItems } from '../service/orderLines';
import { orders, placeOrder } from '../service/orders';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls, staffToken } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { fiscalReceipts, receiptOf } from './fiscal';
import { keepChoice } from './fiscalDocuments';
import { openPayment, payments } from './payments';
import { settlePayment } from './settlements';

/** A year's books, as seen in the following January. */

const running = await runningDemo();
const { platform } = running;
const hotel = venueOf(platform, 2);
const OWNER = 'titolare@belvedere.example';
const CASSA = '/api/restaurant/cassa';

const year = Number(platform.clock.today().slice(0, 4));
/**
 * At 22:00 UTC it is 23:00 in Italy, so the day is 31 December in both.
 */
const NEW_YEARS_EVE = `${year}-12-31T22:00:00.000Z`;
/**
 * Goes from the present moment to New Year's Eve plus four days, so the clock stands at 4 January
 * whatever day the tests run on.
 */
const goToJanuary = () =>
  platform.clock.advance(Date.parse(NEW_YEARS_EVE) + 4 * DAY - platform.clock.now().getTime());

/**
 * Two bottles at 61 euros make 122.00, which at 22% VAT splits into exactly 100.00 and 22.00.
 */
const wine = addDish(hotel, {
  name: 'Barolo',
  price: 61,
  vatRate: '22',
  categoryId: categories(hotel).all()[0]!.id,
});
const order = placeOrder(platform, hotel, {
  orderType: 'TABLE',
  tableNumber: 1,
  chargesCents: 0,
  items: toOrderItems(hotel, [{ dishId: wine.id, quantity: 2 }]),
});
const { id } = openPayment(platform, hotel, { paymentMethod: 'CASHIER', orderIds: [order.id] });
const invoice = { invoiceName: 'Rossi Srl', invoiceVat: '01234567897' };
// BOTH asks for a receipt and an invoice, which is why the documents test expects two rows for one
// sale.
keepChoice(platform, hotel, settlePayment(platform, hotel, id), { choice: 'BOTH', invoice });

/** A room that was paid on the venue's website. */
const stay = hotelStays(hotel).find(({ origin, status }) => origin === 'SITE' && status === 'CHECKED_OUT')!;
/**
 * Opened as already paid, with its own total, because there are no orders to add up.
 */
const room = openPayment(platform, hotel, {
  paymentMethod: 'STRIPE',
  orderIds: [],
  status: 'PAID',
  totalCents: 20_000,
  notes: 'Doppia · Ada Neri',
});
const advance = askAdvance(hotel, {
  kind: 'HOTEL',
  bookingId: stay.id,
  dueCents: 20_000,
  caparraCents: 0,
  customerEmail: null,
});
// This link is what ties the payment to the hotel stay, through the advance.
advances(hotel).change(advance.id, { paymentId: room.id });

// The records were created at the present time. The settlement, the invoice and the receipt each
// have their own timestamp, so all three are moved to the old year.
for (const paymentId of [id, room.id]) payments(hotel).change(paymentId, { settledAt: NEW_YEARS_EVE });
payments(hotel).change(id, {
  document: { ...payments(hotel).get(id).document!, invoicedAt: NEW_YEARS_EVE },
});
fiscalReceipts(hotel).change(receiptOf(hotel, id)!.id, { createdAt: NEW_YEARS_EVE });
// Deleted before the first report is read, so the rate can't come from the menu any more.
dishes(hotel).remove(wine.id);
goToJanuary();

/**
 * Made after the clock has moved. The last test makes new calls after its own jump, too.
 */
const owner = await staffCalls(running, OWNER);
const period = `from=${year}-12-31&to=${year}-12-31`;

it('a sale keeps its VAT rate after the dish was deleted', async () => {
  const { vat } = (await owner<CassaReport>('GET', `${CASSA}/report?${period}`)).data;
  expect(vat).toContainEqual({ rate: 22, grossCents: 12_200, baseCents: 10_000, vatCents: 2200 });
});

it('a payment keeps its VAT rate after staff have deleted the order', async () => {
  // Now the dish and the order are both gone, so the rate has to come from what was kept with the
  // payment.
  orders(hotel).remove(order.id);
  const { vat } = (await owner<CassaReport>('GET', `${CASSA}/report?${period}`)).data;
  expect(vat).toContainEqual({ rate: 22, grossCents: 12_200, baseCents: 10_000, vatCents: 2200 });
});

it('documents belong to the year in which they were issued, and an invoice names its recipient', async () => {
  const path = `/api/restaurant/fiscal/documents?${period}&page=1&perPage=20`;
  const { items } = (await owner<{ items: FiscalDocument[] }>('GET', path)).data;
  // Cuts the running number after the slash, so the test relies only on the prefix and the year.
  expect(items.map(({ documentNumber, type }) => [documentNumber?.replace(/\/.*/, ''), type])).toEqual([
    [`DCW${year}`, 'Vendita'],
    [`FT${year}`, 'Fattura a Rossi Srl'],
  ]);
});

it('the export has enough details to tell payments apart', async () => {
  const headers = { Authorization: `Bearer ${staffToken(running, OWNER)}` };
  const file = await (await fetch(`${running.origin}${CASSA}/report/export?${period}`, { headers })).text();
  // This payment has no table and no orders, so its note is what identifies it.
  expect(file).toContain(`;${room.id};Senza tavolo;Doppia · Ada Neri;Carta (Stripe);Pagato;`);
  expect(file).toMatch(
    new RegExp(`;${id};Tavolo 1;;Cassa;Pagato;DCW${year}/\\d+;FT${year}/\\d+;Rossi Srl;122,00;`),
  );
});

it("the tax report in January covers the previous year, with the same fees as the cash desk's report", async () => {
  const { data } = await owner<HotelDac7Data>('GET', '/api/hotel/dac7');
  const report = `${CASSA}/report?from=${year}-01-01&to=${year}-12-31`;
  const { methods } = (await owner<CassaReport>('GET', report)).data;
  // The fee isn't a fixed number here: the tax report must agree with whatever the cash desk's
  // report gives for the same year.
  const { platformFeeCents } = methods.find(({ method }) => method === 'STRIPE')!;
  expect(data).toMatchObject({ year, platformFeesCents: platformFeeCents });
  // From 4 January this leads to 4 February, when the report covers the year that has just begun.
  platform.clock.advance(31 * DAY);
  const later = await staffCalls(running, OWNER);
  expect((await later<HotelDac7Data>('GET', '/api/hotel/dac7')).data.year).toBe(year + 1);
});
