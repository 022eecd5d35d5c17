/*
 * Answers a question about a venue's orders in a period, with an optional CSV of the dishes sold.
 * The route settles the period, collects its orders and hands them to the topics whose keywords
 * occur in the question. The text and the CSV draw on the same dish figures, so their amounts
 * agree. Amounts are added up in cents and turned into euros only for display.
 */
import { toCsv } from '../../src/core/text/csv';
import { formatDateIt } from '../../src/core/text/dates';
import { eurosToCents, formatEuroCents } from '../../src/core/text/money';
import { pluralize, groupBy } from '../../src/core/text/values';
import type { OrdersAiInsights } from '../../src/service/orders/ordersAiApi';
import type { Order } from '../../src/service/orders/ordersModel';
import { orderStatusLabel } from '../../src/service/orders/orderStatus';
import { DAY, inItaly } from '../kit/clock';
import { filledText, flag, matching, orNull, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored } from '../kit/store';
import { staff } from '../venue/staff';
import { orders } from './orders';

/** Stands in for the AI: answers questions about a period's orders by keyword, with the real figures. */

type Orders = readonly Stored<Order>[];

const day = orNull(matching(/^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])$/, 'Il periodo non è valido.'));
/**
 * A date without a time is parsed as UTC and written back as UTC, so clock changes can't shift the
 * result. Going back 29 days from the 30th of a month gives the 1st.
 */
const daysBefore = (to: string, days: number) =>
  new Date(Date.parse(to) - days * DAY).toISOString().slice(0, 10);

/**
 * Groups by name, so dishes with the same name share a row. Lines of 4 and 2 portions at 14 euros
 * give 2 lines, 6 sold and 8400 cents.
 */
const dishFigures = (rows: Orders) =>
  [
    ...groupBy(
      // All-you-can-eat guests pay per person, so their dishes cost nothing.
      rows.flatMap(({ items, ayceMode }) =>
        ayceMode ? items.map((item) => ({ ...item, dishPrice: 0 })) : items,
      ),
      ({ dishName }) => dishName,
    ),
  ]
    .map(([name, lines]) => ({
      name,
      lines: lines.length,
      sold: lines.reduce((sum, { quantity }) => sum + quantity, 0),
      cents: lines.reduce((sum, { dishPrice, quantity }) => sum + eurosToCents(dishPrice) * quantity, 0),
    }))
    .toSorted((left, right) => right.sold - left.sold);

const TOPICS: { words: RegExp; tell: (rows: Orders) => string[] }[] = [
  {
    words: /quant[io]|incass|fatturat|total/i,
    // Relies on answerTo having turned away an empty period: the average divides by the number of
    // orders.
    tell(rows) {
      const cents = rows.reduce((sum, { total }) => sum + eurosToCents(total), 0);
      return [
        `${pluralize(rows.length, 'ordine', 'ordini')} per ${formatEuroCents(cents)}: in media ${formatEuroCents(cents / rows.length)} a ordine.`,
      ];
    },
  },
  {
    words: /piatt|trend|vendut|ordinat/i,
    tell: (rows) => [
      'I piatti più ordinati:',
      ...dishFigures(rows)
        .slice(0, 5)
        .map(({ name, sold, cents }) => `• ${name}: ${sold} (${formatEuroCents(cents)})`),
    ],
  },
  {
    words: /\bstat[oi]\b|ripartizion/i,
    tell: (rows) => [
      'Ordini per stato:',
      ...[...groupBy(rows, ({ status }) => status)].map(
        ([status, group]) => `• ${orderStatusLabel(status)}: ${group.length}`,
      ),
    ],
  },
];

function answerTo(question: string, rows: Orders): string {
  if (rows.length === 0) return 'Nel periodo scelto non ci sono ordini.';
  // A question can touch several topics, and each gives a paragraph in the order of TOPICS. The
  // patterns have no global flag, so test keeps no position between requests.
  const asked = TOPICS.filter(({ words }) => words.test(question));
  // A question without a known keyword gets all topics rather than no answer.
  return (asked.length > 0 ? asked : TOPICS).map(({ tell }) => tell(rows).join('\n')).join('\n\n');
}

/**
 * Writes cents with a decimal comma and no currency sign: 12345 becomes 123,45. Averages may hold
 * fractions of a cent, which toFixed rounds.
 */
const euros = (cents: number) => (cents / 100).toFixed(2).replace('.', ',');

/**
 * The client saves this text unchanged, so it needs a byte order mark: without one, spreadsheets garble the accents.
 */
const dishesCsv = (rows: Orders) =>
  `\uFEFF${toCsv([
    ['Piatto', 'Quantità', 'Entrate', 'Media riga'],
    ...dishFigures(rows).map(({ name, sold, cents, lines }) => [
      name,
      sold,
      euros(cents),
      euros(cents / lines),
    ]),
  ])}`;

export function orderInsightRoutes(server: Server): void {
  server.post(
    '/api/orders/ai/insights',
    staff('ORDERS_READ', 'ORDERS_MANAGE'),
    ({ platform, venue, body }): OrdersAiInsights => {
      const asked = readAll(body, {
        question: filledText,
        fromDate: day,
        toDate: day,
        includeDetailedCsv: flag,
      });
      const to = asked.toDate ?? platform.clock.today();
      // Both ends count, so 29 days before the last day makes a period of 30 days.
      const wanted = asked.fromDate ?? daysBefore(to, 29);
      // Dates written as year, month and day sort as text in calendar order, so plain comparison
      // works here and below.
      if (wanted > to) refuse(400, 'La data di inizio viene dopo quella di fine.');
      const earliest = daysBefore(to, 365);
      // A longer period is shortened without an error. The label and the file name use the
      // shortened start, so they match the orders counted.
      const from = wanted < earliest ? earliest : wanted;
      const rows = orders(venue).where(({ createdAt }) => {
        // Orders are stored with UTC times but belong to the Italian day: one placed at 23:30 UTC
        // counts for the next day.
        const ordered = inItaly(new Date(createdAt)).day;
        return ordered >= from && ordered <= to;
      });
      return {
        answer: answerTo(asked.question, rows),
        periodLabel: `dal ${formatDateIt(from)} al ${formatDateIt(to)}`,
        ...(asked.includeDetailedCsv &&
          rows.length > 0 && {
            csvExport: dishesCsv(rows),
            suggestedCsvFilename: `ordini-${from}-${to}.csv`,
          }),
      };
    },
  );
}
