/*
 * Answers two routes with CSV files, one for the orders and one for the bookings of the period in
 * the query. Each handler builds its rows and hands them to `csv` with a header. Orders come from
 * `salesWithin`, so those from umbrellas are included unless they were cancelled, whereas
 * cancelled bookings are exported with their status.
 */
import { toCsv, type CsvCell } from '../../src/core/text/csv';
import { centsToInputValue, eurosToCents } from '../../src/core/text/money';
import { RESERVATION_STATUS_LABELS } from '../../src/reservations/reservationsModel';
import { orderNoticeTitle } from '../../src/service/orders/ordersModel';
import { orderStatusLabel } from '../../src/service/orders/orderStatus';
import { beachReservations, umbrellaLabels } from '../beach/beach';
import { isOwed } from '../cassa/payments';
import { inItaly } from '../kit/clock';
import { file, type Server } from '../kit/server';
import { reservations } from '../reservations/reservations';
import { staff } from '../venue/staff';
import { readSalesPeriod, salesWithin } from './sales';

/** Exports the orders and bookings of a period for spreadsheets. */

const amount = (euros: number) => centsToInputValue(eurosToCents(euros)).replace('.', ',');

/**
 * The byte order mark at the start lets spreadsheet programs recognise UTF-8. Without it, some
 * would garble accented letters and the "×" between quantity and dish.
 */
const csv = (header: CsvCell[], rows: CsvCell[][]) =>
  file(Buffer.from(`\uFEFF${toCsv([header, ...rows])}`), 'text/csv; charset=utf-8');

export function salesExportRoutes(server: Server): void {
  server.get('/api/orders/export/csv', staff('DASHBOARD'), ({ venue, query }) => {
    const rows = salesWithin(venue, readSalesPeriod(query)).map((order) => {
      // Day and time are those in Italy: an order sent at 22:30 UTC in summer appears at 00:30 on
      // the next day.
      const { day, time } = inItaly(new Date(order.createdAt));
      const dishes = order.items.map(({ quantity, dishName }) => `${quantity}× ${dishName}`).join(', ');
      // The order of the checks matters: whatever isn't owed and isn't PAID is shown as refunded.
      const payment = isOwed(order) ? 'no' : order.paymentStatus === 'PAID' ? 'sì' : 'rimborsato';
      // The cells must stay in the order of the header below, because only their position links
      // the two.
      return [
        order.id,
        day,
        time,
        order.umbrellaNumber ? `Ombrellone ${order.umbrellaNumber}` : orderNoticeTitle(order),
        order.statusLabel ?? orderStatusLabel(order.status),
        payment,
        dishes,
        amount(order.total),
      ];
    });
    return csv(['Ordine', 'Giorno', 'Ora', 'Dove', 'Stato', 'Pagato', 'Piatti', 'Totale'], rows);
  });

  server.get('/api/reservations/export/csv', staff('DASHBOARD'), ({ venue, query }) => {
    const { from, to } = readSalesPeriod(query);
    const tables = reservations(venue)
      .all()
      .map((booking) => ({ ...booking, place: 'Tavolo' }));
    // Time and number of guests are left blank for umbrellas, so that both kinds of booking fill
    // the same columns.
    const umbrellas = beachReservations(venue)
      .all()
      .map(({ umbrellaId, ...booking }) => ({
        ...booking,
        reservationTime: '',
        guestsCount: '',
        place: `Ombrellone ${umbrellaLabels(venue, umbrellaId).umbrellaNumber}`,
      }));
    // Dates are compared as text, with both ends included. The rows are sorted by their joined
    // cells, so the day has to stay first and the time second to keep them in order of time.
    const rows = [...tables, ...umbrellas]
      .filter(({ reservationDate }) => reservationDate >= from && reservationDate <= to)
      .map(({ id, reservationDate, reservationTime, place, guestName, guestsCount, status }) => [
        reservationDate,
        reservationTime,
        place,
        guestName,
        guestsCount,
        RESERVATION_STATUS_LABELS[status === 'PENDING_PAYMENT' ? 'PENDING' : status],
        id,
      ])
      .toSorted((left, right) => left.join(' ').localeCompare(right.join(' ')));
    return csv(['Giorno', 'Ora', 'Dove', 'Nome', 'Ospiti', 'Stato', 'Prenotazione'], rows);
  });
}
