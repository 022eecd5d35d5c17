/*
 * Brings orders from tables and umbrellas into one list of sales, and derives the dashboard's
 * totals, daily series, best-selling dishes, heatmap and trends from it. `salesWithin` is the
 * common source: it gives umbrella orders the shape of normal ones, so the calculations after it
 * treat both alike. Income takes another path, because it starts from the money received and adds
 * what the cash desk doesn't record. Nothing is stored here; each request reads the tables again.
 * Sums are made in cents and divided by 100 for the answer.
 */
import { BEACH_ORDER_STATUS_LABELS } from '../../src/beach/orders/beachOrdersModel';
import type { HeatmapCell } from '../../src/backoffice/statistics/heatmap';
import { daysBetween, type DashboardAnalytics } from '../../src/backoffice/statistics/statisticsModel';
import { eurosToCents } from '../../src/core/text/money';
import { addDays, type Period } from '../../src/core/text/period';
import { groupBy } from '../../src/core/text/values';
import { sumAmountCents } from '../../src/hotel/charges/chargesModel';
import { stayBalanceCents } from '../../src/hotel/charges/hotelPayBadge';
import { beachOrders, beachReservations, umbrellaLabels } from '../beach/beach';
import { isOwed } from '../cassa/payments';
import { cardTakings, takenCentsWithin } from '../cassa/report';
import { isWithin, readPeriod } from '../cassa/period';
import { hotelCharges, hotelStays } from '../hotel/stayRecords';
import { hourInItaly } from '../kit/clock';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';
import { reservations } from '../reservations/reservations';
import { orders, type StoredOrder } from '../service/orders';
import { staff } from '../venue/staff';

/** A venue's sales, calculated from its orders. An order counts on the day on which it was sent. */

type Sold = Stored<StoredOrder> & { umbrellaNumber?: number; statusLabel?: string };

/**
 * Lets a whole leap year through, from 1 January to 31 December with both days counted.
 */
const LONGEST = 366;

export function readSalesPeriod(query: unknown): Period {
  const period = readPeriod(query);
  // Adding 1 counts both ends, so a period from one day to the same day has length 1. If `to` is
  // the day before `from`, the length is 0 and the period is refused.
  const length = daysBetween(period.from, period.to) + 1;
  if (length < 1 || length > LONGEST) refuse(400, `Il periodo va da 1 a ${LONGEST} giorni.`);
  return period;
}

/**
 * There is no entry for ANNULLATO, so cancelled orders have to be left out before the lookup.
 */
const STATUS_OF = { RICEVUTO: 'PENDING', IN_PREPARAZIONE: 'CONFIRMED', CONSEGNATO: 'DELIVERED' } as const;

/** Returns orders from umbrellas as normal ones, paid on delivery at the latest. Prices include the discount. */
function umbrellaSales(venue: Venue, period: Period): Sold[] {
  // Holds the menu's present prices in cents, for lines whose price wasn't kept with the order.
  const prices = new Map(
    dishes(venue)
      .all()
      .map(({ id, price }) => [id, eurosToCents(price)]),
  );
  return beachOrders(venue)
    .where(({ createdAt = null }) => isWithin(period, createdAt))
    .flatMap(({ id, status, createdAt = '', umbrellaId, items = [], totalCents, lineCents = [], paid }) => {
      // `flatMap` drops the empty array, so a cancelled order leaves no sale behind.
      if (status === 'ANNULLATO') return [];
      const lines = items.map(({ dishId = 0, dishName = '', quantity }, index) => {
        // The price kept with the order comes first, matched by the position of the line, so a
        // later change on the menu doesn't alter past sales. A dish that is no longer on the menu
        // and has no kept price gets 0.
        return { dishId, dishName, quantity, dishPrice: lineCents[index] ?? prices.get(dishId) ?? 0 };
      });
      // Spreads the order's total over its lines and turns cents into euros. Two pieces at 800
      // cents and one at 400 make 2000; with a total of 1800, the share is 18 / 2000 = 0.009. The
      // prices become 7.20 and 3.60 euros, and 2 × 7.20 + 3.60 = 18. If the lines add up to 0, the
      // share is Infinity or NaN, and `|| 0` below turns the resulting NaN into a price of 0.
      const share = totalCents / 100 / lines.reduce((sum, line) => sum + line.dishPrice * line.quantity, 0);
      return {
        id,
        createdAt,
        status: STATUS_OF[status],
        orderType: 'TABLE',
        tableNumber: null,
        umbrellaNumber: umbrellaLabels(venue, umbrellaId).umbrellaNumber,
        statusLabel: BEACH_ORDER_STATUS_LABELS[status],
        items: lines.map((line) => ({ ...line, dishPrice: line.dishPrice * share || 0 })),
        total: totalCents / 100,
        paymentStatus: paid || status === 'CONSEGNATO' ? 'PAID' : null,
      };
    });
}

/**
 * Umbrella orders follow all the normal ones, so the list isn't in order of time.
 */
export const salesWithin = (venue: Venue, period: Period): Sold[] => [
  ...orders(venue).where(({ createdAt }) => isWithin(period, createdAt)),
  ...umbrellaSales(venue, period),
];

/**
 * Each total becomes cents before it is added, because sums of euros drift: 0.1 + 0.2 gives
 * 0.30000000000000004, but 10 + 20 is exactly 30.
 */
export const valueOf = (sold: readonly Sold[]) =>
  sold.reduce((cents, { total }) => cents + eurosToCents(total), 0);

/** Leaves out orders that aren't paid. Refunded ones count, because the money was received and nobody owes it. */
const collected = (sold: readonly Sold[]) => sold.filter((order) => !isOwed(order));

/** Returns what hotel guests paid when they left. */
const settledStaysCents = (venue: Venue, { from, to }: Period) =>
  hotelStays(venue)
    .where(({ status, leftOn = '' }) => status === 'CHECKED_OUT' && from <= leftOn && leftOn <= to)
    .map(({ id, paidAmountCents }) => {
      // Only the balance counts as paid at check-out: a bill of 30,000 cents with 26,000 paid
      // before adds 4,000. A stay without a departure date never gets here, because its empty
      // string sorts before every `from`.
      const bill = hotelCharges(venue).where(({ stayId }) => stayId === id);
      return stayBalanceCents(sumAmountCents(bill), paidAmountCents);
    })
    .reduce((cents, balance) => cents + balance, 0);

/** Returns the income. The cash desk's report lacks payments at check-out, and on delivery to an umbrella. */
export const incomeCentsWithin = (venue: Venue, period: Period) =>
  takenCentsWithin(venue, period) +
  settledStaysCents(venue, period) +
  beachOrders(venue)
    .where(
      ({ status, paid, createdAt = null }) => status === 'CONSEGNATO' && !paid && isWithin(period, createdAt),
    )
    .reduce((cents, { totalCents }) => cents + totalCents, 0);

interface DishSales {
  dishId: number;
  dishName: string;
  quantitySold: number;
  cents: number;
}

/** Returns the sales of each dish, best-selling first. All-you-can-eat dishes bring in no money of their own. */
export function dishSales(sold: readonly Sold[]): DishSales[] {
  const byDish = new Map<string, DishSales>();
  for (const { items, ayceMode } of sold) {
    for (const { dishId, dishName, dishPrice, quantity } of items) {
      // Items that aren't on the menu have no dish ID, so they are told apart by name.
      const key = dishId ? String(dishId) : dishName;
      // The row keeps the name from the first order in the list, so a dish that was renamed in
      // between still has one row.
      const dish = byDish.get(key) ?? { dishId, dishName, quantitySold: 0, cents: 0 };
      dish.quantitySold += quantity;
      // The price is rounded to cents for each piece and then multiplied, so the dishes can differ
      // from the order totals by a few cents when a discount was spread over the lines.
      dish.cents += ayceMode ? 0 : eurosToCents(dishPrice) * quantity;
      byDish.set(key, dish);
    }
  }
  // Dishes that sold equally often are ordered by the money they brought in.
  return [...byDish.values()].toSorted(
    (left, right) => right.quantitySold - left.quantitySold || right.cents - left.cents,
  );
}

function analyse(venue: Venue, period: Period, topLimit: number): DashboardAnalytics {
  const sold = salesWithin(venue, period);
  // Accepted orders are whatever isn't pending, found by subtraction, so the two groups always add
  // up to the total.
  const pending = sold.filter(({ status }) => status === 'PENDING');
  const paid = collected(sold);
  // Also the basis of the average: 3 orders worth 1000 cents give 333 cents after rounding, or
  // 3.33 euros. Without orders the average is 0, which avoids dividing by 0.
  const cents = valueOf(sold);
  const pendingCents = valueOf(pending);
  // These figures come from the card payments and not from `sold`, so they needn't match the
  // collected ones.
  const card = cardTakings(venue, period);
  // The daily series has only days with sales, unlike the trends, where empty days appear with 0.
  return {
    summary: {
      orderCount: sold.length,
      revenue: cents / 100,
      avgOrderValue: sold.length > 0 ? Math.round(cents / sold.length) / 100 : 0,
      acceptedOrderCount: sold.length - pending.length,
      acceptedRevenue: (cents - pendingCents) / 100,
      pendingOrderCount: pending.length,
      pendingRevenue: pendingCents / 100,
      collectedOrderCount: paid.length,
      collectedRevenue: valueOf(paid) / 100,
      stripeOrderCount: card.orderCount,
      stripeGrossRevenue: card.grossCents / 100,
      stripePlatformFee: card.platformFeeCents / 100,
      stripeNetRevenue: card.netCents / 100,
      totalTips: card.tipCents / 100,
    },
    dailySeries: [...groupBy(sold, ({ createdAt }) => hourInItaly(createdAt).day)]
      .map(([date, ofDay]) => ({ date, revenue: valueOf(ofDay) / 100, orderCount: ofDay.length }))
      .toSorted((left, right) => left.date.localeCompare(right.date)),
    topDishes: dishSales(sold)
      .slice(0, topLimit)
      .map(({ cents: earned, ...dish }) => ({ ...dish, revenue: earned / 100 })),
  };
}

function heatmapOf(venue: Venue, period: Period): HeatmapCell[] {
  const cells = groupBy(salesWithin(venue, period), ({ createdAt }) => {
    const { weekday, time } = hourInItaly(createdAt);
    // One number stands for weekday and hour, and both are read back from it below. Weekday 3 at
    // 20:15 gives 3 × 24 + 20 = 92; then 92 / 24 rounded down is 3, and the remainder is 20. A
    // weekday of 7 becomes 0.
    return (weekday % 7) * 24 + Number(time.slice(0, 2));
  });
  return [...cells].map(([place, sold]) => ({
    dow: Math.floor(place / 24),
    hour: place % 24,
    orderCount: sold.length,
    revenue: valueOf(sold) / 100,
  }));
}

/** Returns the dates of table bookings and the first days of umbrella bookings, without cancelled ones. */
export const bookedDays = (venue: Venue): string[] =>
  [...reservations(venue).all(), ...beachReservations(venue).all()]
    .filter(({ status }) => status !== 'CANCELLED')
    .map(({ reservationDate }) => reservationDate);

/** Counts the dates per day. Days without any are included. */
function countByDay(days: readonly string[], dates: readonly string[]) {
  const counts = new Map(days.map((day) => [day, 0]));
  // Dates outside the given days are skipped, so the caller can pass all of a venue's bookings
  // without filtering them first.
  for (const date of dates) if (counts.has(date)) counts.set(date, (counts.get(date) ?? 0) + 1);
  return [...counts].map(([date, count]) => ({ date, count }));
}

export function salesRoutes(server: Server): void {
  const mayRead = staff('DASHBOARD');

  // A `topLimit` that is missing, 0 or not a number becomes 10.
  server.get('/api/dashboard/analytics', mayRead, ({ venue, query }) =>
    analyse(venue, readSalesPeriod(query), Number(query.topLimit) || 10),
  );
  server.get('/api/dashboard/heatmap', mayRead, ({ venue, query }) =>
    heatmapOf(venue, readSalesPeriod(query)),
  );
  server.get('/api/dashboard/trends', mayRead, ({ platform, venue, query }) => {
    const length = Number(query.period);
    // A missing period becomes NaN, which isn't in the list, so it is refused too.
    if (![7, 30, 90].includes(length)) refuse(400, 'Il periodo è di 7, 30 o 90 giorni.');
    // The offset goes back by whole periods. With 7 days and offset 1, the last day is 7 days ago
    // and the first 13 days ago, right before the range of offset 0, which starts 6 days ago.
    const last = addDays(platform.clock.today(), -length * (Number(query.offset) || 0));
    const days = Array.from({ length }, (_, index) => addDays(last, index - length + 1));
    const period = { from: days[0] ?? last, to: last };
    return {
      orders: countByDay(
        days,
        salesWithin(venue, period).map(({ createdAt }) => hourInItaly(createdAt).day),
      ),
      reservations: countByDay(days, bookedDays(venue)),
    };
  });
}
