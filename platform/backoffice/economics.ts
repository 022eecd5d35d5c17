/*
 * Estimates margins and VAT for a period, and compares dishes by sales and margin, for two routes
 * that only read. estimate gathers sales, stock used, waste and expenses, adds them up in whole
 * cents, and divides by 100 in the result, so that sums don't collect rounding errors. Its VAT
 * figures stand beside the margins and don't lower them. menuMatrix joins what was sold with the
 * catalogue and with the ingredient costs from foodCosts. Nothing is stored: both answers are
 * computed anew from the venue's tables.
 */
import type { MenuMatrixRow } from '../../src/backoffice/statistics/menuMatrix';
import type { EconomicsEstimate } from '../../src/backoffice/statistics/statisticsModel';
import { eurosToCents } from '../../src/core/text/money';
import type { Period } from '../../src/core/text/period';
import { isWithin } from '../cassa/period';
import { vatWithin } from '../cassa/vat';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';
import type { StoredOrder } from '../service/orders';
import { dishSalesByRate, USUAL_RATE } from '../service/vatRates';
import { staff } from '../venue/staff';
import { consumptionReport } from './consumption';
import { expensesWithin } from './expenses';
import { costOf, purchaseCostBasis } from './purchaseCosts';
import { dishSales, readSalesPeriod, salesWithin, valueOf } from './sales';
import { billsOfMaterials, stockItems, stockMovements } from './stock';

/** The profit of a period and its VAT, estimated from the sales of dishes, the goods used, and the expenses. */

/** Returns the dish sales by VAT rate, without cover charges and delivery fees. */
function salesByRate(venue: Venue, sold: readonly Stored<StoredOrder>[]) {
  // Sums the orders first and takes the VAT from the sum of a rate, so rounding can't pile up
  // order by order. Rates whose sum is zero or less are dropped. The comparison by number puts 4
  // before 10, which a plain sort would not.
  const gross = new Map<number, number>();
  for (const { rate, cents } of sold.flatMap((order) => dishSalesByRate(venue, order)))
    gross.set(rate, (gross.get(rate) ?? 0) + cents);
  return [...gross]
    .filter(([, cents]) => cents > 0)
    .toSorted(([left], [right]) => left - right)
    .map(([rate, cents]) => ({ rate, cents, vatCents: vatWithin(cents, rate) }));
}

const total = (amounts: readonly number[]) => amounts.reduce((sum, cents) => sum + cents, 0);

/** Returns the VAT on the deliveries of the period, at the current cost of the articles. */
function purchasesVatCents(venue: Venue, period: Period): number {
  const { purchaseCostBasis: basis } = purchaseCostBasis(venue).get();
  // Includes inactive articles, because a delivery of the period still counts after its article
  // was retired.
  const items = new Map(
    stockItems(venue)
      .all()
      .map((item) => [item.id, item]),
  );
  const loads = stockMovements(venue).where(
    ({ type, createdAt }) => type === 'CARICO' && isWithin(period, createdAt),
  );
  return total(
    loads.map(({ itemId, qtyDelta }) => {
      const item = items.get(itemId);
      // An article without a cost counts as 0 here and so adds no VAT.
      const cents = eurosToCents((item?.costPerUnit ?? 0) * qtyDelta);
      // A missing rate falls back to the usual one, but '0' is a non-empty text and stays 0.
      const rate = Number(item?.purchaseVatRate || USUAL_RATE);
      // With 'NETTO' the cost excludes VAT, which is put on top: 10 kg at 14.50 € are 14,500
      // cents, and 10 % of them 1,450. Otherwise the cost already contains the VAT, which is
      // extracted.
      return basis === 'NETTO' ? Math.round((cents * rate) / 100) : vatWithin(cents, rate);
    }),
  );
}

function estimate(venue: Venue, period: Period): EconomicsEstimate {
  const sold = salesWithin(venue, period);
  // In the flat-rate scheme, the venue charges no VAT, and can't reclaim any.
  const isVatCharged = purchaseCostBasis(venue).get().vatDeductsInputTax !== false;
  const rates = isVatCharged ? salesByRate(venue, sold) : [];
  const stock = consumptionReport(venue, period.from, period.to);
  const spent = expensesWithin(venue, period);

  const revenue = valueOf(sold);
  const consumption = eurosToCents(stock.totalConsumptionValue);
  const waste = eurosToCents(stock.totalWasteValue);
  const expenses = total(spent.map(({ amount }) => eurosToCents(amount)));
  const grossMargin = revenue - consumption - waste;
  const salesVat = total(rates.map(({ vatCents }) => vatCents));
  const purchasesVat = isVatCharged ? purchasesVatCents(venue, period) : 0;
  const expensesVat = isVatCharged
    ? total(spent.map(({ amount, vatRate }) => vatWithin(eurosToCents(amount), Number(vatRate))))
    : 0;

  // The VAT balance is the VAT on sales less the VAT on purchases and expenses: 100 €, 40 € and 10
  // € leave 50 €. It is negative when purchases and expenses carry more VAT than the sales.
  return {
    revenueGross: revenue / 100,
    consumptionValue: consumption / 100,
    wasteValue: waste / 100,
    grossMarginEstimate: grossMargin / 100,
    expensesGross: expenses / 100,
    operatingMarginEstimate: (grossMargin - expenses) / 100,
    salesVat: salesVat / 100,
    purchasesVat: purchasesVat / 100,
    expensesVat: expensesVat / 100,
    vatBalance: (salesVat - purchasesVat - expensesVat) / 100,
    salesByRate: rates.map(({ rate, cents, vatCents }) => ({
      vatRate: rate,
      gross: cents / 100,
      vat: vatCents / 100,
    })),
  };
}

/** Returns the cost of a portion's ingredients. If one is unknown, the dish is left out, and gets no margin. */
function foodCosts(venue: Venue): Map<number, number> {
  // Inactive articles are missing here, so a dish whose bill still names one counts as having an
  // unknown cost.
  const items = new Map(
    stockItems(venue)
      .where(({ active }) => active)
      .map((item) => [item.id, costOf(venue, item)]),
  );
  return new Map(
    billsOfMaterials(venue)
      .all()
      .flatMap(({ dishId, components }) => {
        // An unknown cost becomes NaN, which survives the whole sum, whereas 0 would pass for a
        // free ingredient. The sum is in euros and is rounded once: 0.408 + 3.625 + 0.196 makes
        // 4.229, then 4.23.
        const cost = total(
          components.map(
            ({ inventoryItemId, qtyPerPortion }) => (items.get(inventoryItemId) ?? NaN) * qtyPerPortion,
          ),
        );
        return Number.isNaN(cost) ? [] : [[dishId, eurosToCents(cost) / 100] as const];
      }),
  );
}

/** Returns the dishes that were sold, and the active ones that nobody ordered. */
function menuMatrix(venue: Venue, period: Period): MenuMatrixRow[] {
  const catalogue = new Map(
    dishes(venue)
      .all()
      .map((dish) => [dish.id, dish]),
  );
  const costs = foodCosts(venue);
  const sold = dishSales(salesWithin(venue, period));
  const soldIds = new Set(sold.map(({ dishId }) => dishId));
  const unsold = [...catalogue.values()]
    .filter(({ id, active }) => active && !soldIds.has(id))
    .map(({ id, name }) => ({ dishId: id, dishName: name, quantitySold: 0, cents: 0 }));

  return [...sold, ...unsold].map(({ dishId, dishName, quantitySold, cents }) => {
    // Takes the current price, which may differ from the one paid. A dish that is no longer in the
    // catalogue gets its average instead: 2500 cents for 3 portions give 8.33. Math.max prevents a
    // division by zero.
    const price = catalogue.get(dishId)?.price ?? Math.round(cents / Math.max(1, quantitySold)) / 100;
    const foodCost = costs.get(dishId) ?? null;
    // The margin is for one portion. It stays null when the cost is unknown, so that it can't be
    // mistaken for a margin of zero.
    const margin = foodCost === null ? null : (eurosToCents(price) - eurosToCents(foodCost)) / 100;
    return { dishId, dishName, quantitySold, price, margin, foodCost, revenue: cents / 100 };
  });
}

export function economicsRoutes(server: Server): void {
  const mayRead = staff('DASHBOARD');
  server.get('/api/dashboard/economics', mayRead, ({ venue, query }) =>
    estimate(venue, readSalesPeriod(query)),
  );
  server.get('/api/dashboard/menu-matrix', mayRead, ({ venue, query }) =>
    menuMatrix(venue, readSalesPeriod(query)),
  );
}
