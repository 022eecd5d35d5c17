/*
 * Builds the demo's order history and the service under way when it starts, all relative to the
 * given moment. Past parties are served first, then tonight's tables, the takeaways and one table
 * waiting for its bill. They share one dice and one order taker, so adding or removing a throw
 * changes the orders after it.
 */
import type { OrderStatus } from '../../../src/service/orders/orderStatus';
import { DAY, inItaly, instantOf, MINUTE } from '../../kit/clock';
import type { Venue } from '../../kit/store';
import { finishedGuests } from '../orders';
import { createDice, createOrderTaker, type Meal } from './orderTaker';

/** The demo's orders: tables in every status when the demo starts, and four weeks of past service. */

/** Table, guests, course, minutes since it was ordered, status, minutes since the last change. */
const TONIGHT: [number, number, Meal, number, OrderStatus, number][] = [
  [9, 2, 'starters', 96, 'DELIVERED', 88],
  [14, 4, 'starters', 75, 'DELIVERED', 66],
  [9, 2, 'mains', 70, 'DELIVERED', 49],
  [18, 8, 'mains', 58, 'DELIVERED', 33],
  [14, 4, 'mains', 52, 'DELIVERED', 31],
  [12, 4, 'starters', 48, 'DELIVERED', 38],
  [8, 6, 'starters', 41, 'DELIVERED', 30],
  [1, 2, 'starters', 34, 'DELIVERED', 25],
  [9, 2, 'desserts', 30, 'DELIVERED', 22],
  [8, 6, 'mains', 22, 'READY', 5],
  [12, 4, 'mains', 17, 'CONFIRMED', 15],
  [5, 3, 'mains', 12, 'READY', 1],
  [14, 4, 'desserts', 11, 'CONFIRMED', 9],
  [1, 2, 'mains', 7, 'CONFIRMED', 6],
  [16, 5, 'starters', 4, 'PENDING', 4],
  [3, 2, 'starters', 1, 'PENDING', 1],
];

/** Minutes since it was ordered, status, minutes until pickup. */
const TAKEAWAYS: [number, OrderStatus, number][] = [
  [16, 'CONFIRMED', 15],
  [2, 'PENDING', 40],
];

const WAITS_FOR_BILL = { tableNumber: 9, minutes: 3 };

/** Lunch and dinner: the hour of arrival, and how many tables arrive then. */
const USUAL_DAY: [number, number][] = [
  [12.75, 2],
  [13.5, 2],
  [19.75, 2],
  [20.5, 3],
  [21.25, 2],
];
const DAYS_BEFORE = 28;
const TABLES = 20;
const VISITS: Meal[][] = [['starters', 'mains'], ['mains', 'desserts'], ['mains']];

const instant = (time: number) => new Date(time).toISOString();

export function createServices(venue: Venue, now: Date): void {
  const dice = createDice();
  const order = createOrderTaker(venue, dice);
  const source = () => (dice(3) === 0 ? 'STAFF' : 'DIRECT');

  function serveBefore(arrival: number): void {
    const guestCount = 2 + dice(4);
    const tableNumber = 1 + dice(TABLES);
    for (const [course, meal] of (VISITS[dice(VISITS.length)] ?? []).entries()) {
      // The second course follows 35 minutes after the first. With a throw of 4, the first is sent
      // 14 minutes after arrival; a second course with the same throw comes at 10 + 35 + 4 = 49
      // minutes.
      const sent = arrival + (10 + 35 * course + dice(10)) * MINUTE;
      order(meal, guestCount, {
        tableNumber,
        guestCount,
        orderType: 'TABLE',
        status: 'TABLE_CLEARED',
        createdAt: instant(sent),
        updatedAt: instant(sent + (40 + dice(30)) * MINUTE),
        paymentStatus: 'PAID',
        source: source(),
      });
    }
  }

  // Runs before tonight's orders are added. The order taker deducts guests of open orders at the
  // same table, so tonight's parties would otherwise lower the charges of past ones.
  for (const arrival of arrivalsBefore(now)) serveBefore(arrival);

  const ago = (minutes: number) => instant(now.getTime() - minutes * MINUTE);
  // The rows run from the oldest order to the newest, so a table's first course is stored before
  // its next. Table 9 pays for its 2 guests with the starters; for the mains, the count stays at 2
  // and the added charge is 0.
  for (const [tableNumber, guestCount, meal, sent, status, moved] of TONIGHT) {
    const times = { createdAt: ago(sent), updatedAt: ago(moved) };
    order(meal, guestCount, {
      tableNumber,
      guestCount,
      orderType: 'TABLE',
      status,
      source: source(),
      ...times,
    });
  }
  for (const [sent, status, pickup] of TAKEAWAYS) {
    // A negative number of minutes ago lies ahead: a pickup in 15 minutes is requested for 15
    // minutes after now.
    const times = { createdAt: ago(sent), updatedAt: ago(sent), requestedTime: ago(-pickup) };
    order('mains', 2, { tableNumber: null, orderType: 'TAKEAWAY', status, source: 'DIRECT', ...times });
  }
  const { tableNumber, minutes } = WAITS_FOR_BILL;
  finishedGuests(venue).add({ tableNumber, finishedAt: ago(minutes) });
}

/** Returns the arrival time of each past party. There are more of them from Friday to Sunday. */
function arrivalsBefore(now: Date): number[] {
  // Counts down from 28 to 0, so the oldest day comes first and today is included.
  const days = Array.from({ length: DAYS_BEFORE + 1 }, (_, index) => DAYS_BEFORE - index);
  // Arrivals in the last 150 minutes are left out, so that each past order is finished by now. The
  // longest visit sends its second course after 54 minutes at most and clears it 69 minutes later,
  // 123 minutes after arrival.
  return days
    .flatMap((day) => {
      const date = inItaly(new Date(now.getTime() - day * DAY));
      // Hours are counted from midnight of the Italian day, whatever time zone the server runs in.
      // An hour of 12.75 is 765 minutes later, a quarter to one.
      const midnight = instantOf(`${date.day}T00:00`).getTime();
      const isWeekend = date.weekday >= 5;
      return USUAL_DAY.flatMap(([hour, tables]) =>
        Array<number>(tables + (isWeekend ? 1 : 0)).fill(midnight + hour * 60 * MINUTE),
      );
    })
    .filter((arrival) => arrival < now.getTime() - 150 * MINUTE);
}
