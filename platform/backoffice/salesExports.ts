import { toCsv, type CsvCell } from '../../src/core/text/csv';
import { centsToInputValue, eurosToCents } from '../../src/core/text/money';
import { RESERVATION_STATUS_LABELS } from '../../src/reservations/reservationsModel';
import { orderNoticeTitle } from '../../src/service/orders/ordersModel';
import { orderStatusLabel } from '../../src/service/orders/orderStatus';
import { isOwed } from '../cassa/payments';
import { inItaly } from '../kit/clock';
import { file, type Server } from '../kit/server';
import { reservations } from '../reservations/reservations';
import { staff } from '../venue/staff';
import { readSalesPeriod, salesWithin } from './sales';

/** The orders and bookings of a period, for a spreadsheet. */

const amount = (euros: number) => centsToInputValue(eurosToCents(euros)).replace('.', ',');

const csv = (header: CsvCell[], rows: CsvCell[][]) =>
  file(Buffer.from(`\uFEFF${toCsv([header, ...rows])}`), 'text/csv; charset=utf-8');

export function salesExportRoutes(server: Server): void {
  server.get('/api/orders/export/csv', staff('DASHBOARD'), ({ venue, query }) => {
    const rows = salesWithin(venue, readSalesPeriod(query)).map((order) => {
      const { day, time } = inItaly(new Date(order.createdAt));
      const dishes = order.items.map(({ quantity, dishName }) => `${quantity}× ${dishName}`).join(', ');
      const payment = isOwed(order) ? 'no' : order.paymentStatus === 'PAID' ? 'sì' : 'rimborsato';
      return [
        order.id,
        day,
        time,
        order.umbrellaNumber ? `Ombrellone ${order.umbrellaNumber}` : orderNoticeTitle(order),
        orderStatusLabel(order.status),
        payment,
        dishes,
        amount(order.total),
      ];
    });
    return csv(['Ordine', 'Giorno', 'Ora', 'Dove', 'Stato', 'Pagato', 'Piatti', 'Totale'], rows);
  });

  server.get('/api/reservations/export/csv', staff('DASHBOARD'), ({ venue, query }) => {
    const { from, to } = readSalesPeriod(query);
    const rows = reservations(venue)
      .where(({ reservationDate }) => reservationDate >= from && reservationDate <= to)
      .toSorted((left, right) =>
        `${left.reservationDate} ${left.reservationTime}`.localeCompare(
          `${right.reservationDate} ${right.reservationTime}`,
        ),
      )
      .map(({ id, reservationDate, reservationTime, guestName, guestsCount, status }) => [
        id,
        reservationDate,
        reservationTime,
        guestName,
        guestsCount,
        RESERVATION_STATUS_LABELS[status],
      ]);
    return csv(['Prenotazione', 'Giorno', 'Ora', 'Nome', 'Ospiti', 'Stato'], rows);
  });
}
