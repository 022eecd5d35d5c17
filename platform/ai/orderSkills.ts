/*
 * Answers staff questions about sales and income as generators that yield the reply piece by
 * piece. Both skills check permission first, then turn the words of the question into a span of
 * days, load the sales of that span and count them in memory. They yield only text, no changes.
 */
import { todayInRome } from '../../src/core/text/dates';
import { pluralize } from '../../src/core/text/values';
import type { Order } from '../../src/service/orders/ordersModel';
import { ORDER_STATUS_STEPS, orderStatusLabel } from '../../src/service/orders/orderStatus';
import { incomeCentsWithin, salesWithin } from '../backoffice/sales';
import { DAY } from '../kit/clock';
import type { Stored } from '../kit/store';
import { price } from './italian';
import { phrase, type Desk, type Skill } from './skill';

/** Questions about orders and income. */

const TODAY = { name: 'Oggi', from: 0, to: 0 };
/**
 * The first match wins, so a question with both "ieri" and "oggi" is about yesterday. `from` and
 * `to` are days before today: 6 to 0 names seven dates, today included.
 */
const PERIODS = [
  { words: /\bieri\b/i, name: 'Ieri', from: 1, to: 1 },
  { words: /settiman/i, name: 'Negli ultimi 7 giorni', from: 6, to: 0 },
  { words: /\bmes[ei]\b|30 giorni|periodo|complessiv/i, name: 'Negli ultimi 30 giorni', from: 29, to: 0 },
  { words: /\boggi\b/i, ...TODAY },
];

/** Returns the orders of the period that the question mentions. */
function ordersIn({ platform, venue }: Desk, said: string, otherwise = TODAY) {
  const { name, from, to } = PERIODS.find((period) => period.words.test(said)) ?? otherwise;
  const day = (ago: number) => todayInRome(new Date(platform.clock.now().getTime() - ago * DAY));
  const period = { from: day(from), to: day(to) };
  return { name, rows: salesWithin(venue, period), period };
}

/** Returns how often each dish was ordered, most popular first. */
export function bestSellers(rows: readonly Stored<Order>[]): [name: string, sold: number][] {
  const sold = new Map<string, number>();
  for (const { dishName, quantity } of rows.flatMap(({ items }) => items)) {
    // Lines with the same dish name add up, whichever order they come from: 2 and 3 give 5.
    sold.set(dishName, (sold.get(dishName) ?? 0) + quantity);
  }
  // The sort is stable, so dishes with equal counts stay in the order in which they first
  // appeared.
  return [...sold].toSorted(([, left], [, right]) => right - left);
}

/**
 * Any one of these permissions is enough, and an owner needs none.
 */
const mayRead = (desk: Desk) =>
  desk.allow('vedere gli ordini', 'ORDERS_READ', 'ORDERS_MANAGE', 'ORDERS_CASH', 'DASHBOARD');

export const orderSkills: Skill[] = [
  {
    words: phrase(
      "(?<said>.*\\bpi(?:ù|u'?) (?:vendut|ordinat|richiest|amat).*|.*(?:andat|vendut|ordinat)[oaie] di più.*)",
    ),
    *answer(desk, { said = '' }) {
      mayRead(desk);
      const { name, rows } = ordersIn(desk, said, { name: 'Negli ultimi 30 giorni', from: 29, to: 0 });
      const best = bestSellers(rows).slice(0, 5);
      yield best.length === 0 ? `${name} non è stato ordinato niente.` : `${name} i più ordinati sono:`;
      for (const [dish, sold] of best) yield `\n• ${dish}: ${sold}`;
    },
  },
  {
    words: phrase("(?<said>.*(?:ordini|incass|fatturat|guadagn|vendite|com'è andat|come è andat).*)"),
    *answer(desk, { said = '' }) {
      mayRead(desk);
      const { name, rows, period } = ordersIn(desk, said);
      // Like the dashboard and the cash desk, this counts money received, even for yesterday's orders.
      if (/incass/i.test(said))
        yield `${name} hai incassato ${price(incomeCentsWithin(desk.venue, period) / 100)}.\n`;
      // This comes after the income, because a period without orders can still have payments for
      // earlier ones.
      if (rows.length === 0) {
        yield `${name} non ci sono ordini.`;
        return;
      }
      // Totals go to `price` undivided, unlike the income above, which is in cents.
      const worth = (list: typeof rows) => price(list.reduce((sum, { total }) => sum + total, 0));
      const paid = rows.filter(({ paymentStatus }) => paymentStatus === 'PAID');
      yield `${name}: ${pluralize(rows.length, 'ordine', 'ordini')} per ${worth(rows)}, di cui ${worth(paid)} già pagati.`;
      // The steps fix the order of the lines. An order with a status outside them counts in the
      // total but gets no line.
      for (const status of ORDER_STATUS_STEPS) {
        const count = rows.filter((order) => order.status === status).length;
        if (count > 0) yield `\n• ${orderStatusLabel(status)}: ${count}`;
      }
    },
  },
];
