/*
 * Turns the stock movements of a period into one row per article, with quantities, values and an
 * estimate of how long the stock will last. Movements are grouped by article first, then each row
 * sums the kinds it needs. Values use the present cost, so the same period can give other amounts
 * after a price change.
 */
import type {
  ConsumptionReport,
  ConsumptionReportRow,
  MovementKind,
} from '../../src/backoffice/inventory/inventoryModel';
import { groupBy } from '../../src/core/text/values';
import { DAY, hourInItaly } from '../kit/clock';
import { readPeriod } from '../cassa/period';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { costOf } from './purchaseCosts';
import { isBelowThreshold, stockItems, stockMovements, tidy } from './stock';

/** Articles used and wasted in a period, at their current cost. */

const cents = (euros: number) => Math.round(euros * 100) / 100;

export function consumptionReport(venue: Venue, from: string, to: string): ConsumptionReport {
  // Counts both ends: from the 1st to the 7th is 7 days.
  const daysSince = (first: string) => Math.round((Date.parse(to) - Date.parse(first)) / DAY) + 1;
  const days = daysSince(from);
  // Only count days since orders began to reduce the stock. Otherwise, it would seem to last longer than it does.
  const firstTaken = stockMovements(venue)
    .where(({ type }) => type === 'SCARICO_ORDINE')
    .map(({ createdAt }) => hourInItaly(createdAt).day)
    .reduce((first, day) => (day < first ? day : first), to);
  // The search for the first order starts from the last day of the period, so this count is 1 if
  // no order has reduced the stock by then, and the average never divides by zero. In a 30-day
  // period whose first order came on day 21, it is 10.
  const measured = Math.min(days, daysSince(firstTaken));
  const within = stockMovements(venue).where(({ createdAt }) => {
    // Uses the Italian calendar day, so a movement just after midnight in Italy belongs to the new
    // day.
    const date = hourInItaly(createdAt).day;
    return date >= from && date <= to;
  });
  const byItem = groupBy(within, ({ itemId }) => itemId);

  const used = stockItems(venue)
    .all()
    .map((item): ConsumptionReportRow => {
      const sum = (...kinds: MovementKind[]) =>
        tidy(
          (byItem.get(item.id) ?? [])
            .filter(({ type }) => kinds.includes(type))
            .reduce((total, { qtyDelta }) => total + qtyDelta, 0),
        );
      // Stock taken is negative and cancelled orders give it back: -5 and +2 make 3 consumed. If
      // the period holds more cancellations than orders, the result is 0.
      const consumed = Math.max(0, -sum('SCARICO_ORDINE', 'STORNO_ORDINE'));
      const wasteQty = Math.max(0, -sum('SPRECO'));
      const cost = costOf(venue, item);
      // An unknown cost gives null, not 0. The totals and the sorting treat that null as 0.
      const valueOf = (quantity: number) => (cost === undefined ? null : cents(quantity * cost));
      // For daysRemaining, a stock of 10 with 3 consumed in 7 measured days gives 233 tenths, so
      // 23.3 days. Without consumption it is null.
      return {
        itemId: item.id,
        name: item.name,
        unit: item.unit,
        quantity: item.quantity,
        belowThreshold: isBelowThreshold(item),
        consumed,
        consumptionValue: valueOf(consumed),
        avgPerDay: tidy(consumed / measured),
        daysRemaining: consumed > 0 ? Math.round((item.quantity * measured * 10) / consumed) / 10 : null,
        wasteQty,
        wasteValue: valueOf(wasteQty),
        adjustmentQty: sum('RETTIFICA'),
      };
    })
    .toSorted((left, right) => (right.consumptionValue ?? 0) - (left.consumptionValue ?? 0));

  // The totals include articles that have been switched off since, because they were paid for, too.
  const total = (valueOf: (row: ConsumptionReportRow) => number | null) =>
    cents(used.reduce((sum, row) => sum + (valueOf(row) ?? 0), 0));
  // The sum of the rows can be lower than the totals.
  return {
    days,
    totalConsumptionValue: total((row) => row.consumptionValue),
    totalWasteValue: total((row) => row.wasteValue),
    rows: used.filter(({ itemId }) => stockItems(venue).get(itemId).active),
  };
}

export function consumptionRoutes(server: Server): void {
  server.get('/api/inventory/report', staff('INVENTORY'), ({ venue, query }) => {
    const { from, to } = readPeriod(query);
    return consumptionReport(venue, from, to);
  });
}
