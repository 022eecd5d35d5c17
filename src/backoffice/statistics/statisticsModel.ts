import { errorStatus } from '../../core/http/errors';
import { parseIsoDate } from '../../core/text/dates';
import { eurosToCents, formatEuroCents } from '../../core/text/money';
import { addDays, type Period, type PeriodPreset } from '../../core/text/period';
import { asArray } from '../../core/text/values';

/** A venue's sales in a period. The server calculates all figures, in euros with decimals. */

export interface AnalyticsSummary {
  /** The number of all orders, whatever their status, and their value. */
  orderCount: number;
  revenue: number;
  avgOrderValue: number;
  acceptedOrderCount: number;
  acceptedRevenue: number;
  pendingOrderCount: number;
  pendingRevenue: number;
  /** The number of orders with a payment, and their value. */
  collectedOrderCount: number;
  collectedRevenue: number;
  stripeOrderCount?: number;
  stripeGrossRevenue?: number;
  stripePlatformFee?: number;
  /** The amount after the fees of the platform and of the payment service. */
  stripeNetRevenue?: number;
  totalTips?: number;
}

export interface DailySalesPoint {
  date: string;
  revenue: number;
  orderCount: number;
}

export interface TopDishSales {
  dishId: number;
  dishName: string;
  quantitySold: number;
  revenue: number;
}

export interface DashboardAnalytics {
  summary: AnalyticsSummary;
  dailySeries: DailySalesPoint[];
  topDishes: TopDishSales[];
}

/** Throws if the answer has no figures, because zeros would be wrong. */
export function tidyAnalytics({ summary, dailySeries, topDishes }: DashboardAnalytics): DashboardAnalytics {
  if (!summary) throw new Error('The answer holds no figures.');
  return { summary, dailySeries: asArray(dailySeries), topDishes: asArray(topDishes) };
}

export interface VatRateSales {
  vatRate: number;
  gross: number;
  vat: number;
}

export interface EconomicsEstimate {
  revenueGross: number;
  /** The value of the goods used from stock, at their current cost. */
  consumptionValue: number;
  wasteValue: number;
  grossMarginEstimate: number;
  expensesGross: number;
  operatingMarginEstimate: number;
  salesVat: number;
  purchasesVat: number;
  expensesVat: number;
  vatBalance: number;
  salesByRate: VatRateSales[];
}

// ── Periods ─────────────────────────────────────────────────────────────────────────────────────────

export const STATISTICS_PRESETS: readonly { id: PeriodPreset; label: string }[] = [
  { id: 'today', label: 'Oggi' },
  { id: 'thisMonth', label: 'Questo mese' },
  { id: 'last7', label: '7 giorni' },
  { id: 'last30', label: '30 giorni' },
  { id: 'last90', label: '90 giorni' },
];

const DAY_MS = 86_400_000;

/** Rounded, because a day on which the clocks change has 23 or 25 hours. */
export function daysBetween(from: string, to: string): number {
  const [start = new Date(), end = start] = [parseIsoDate(from), parseIsoDate(to)];
  return Math.round((end.getTime() - start.getTime()) / DAY_MS);
}

/** Returns the period of the same length that ends on the day before. */
export function previousPeriod({ from, to }: Period): Period {
  const end = addDays(from, -1);
  return { from: addDays(end, -daysBetween(from, to)), to: end };
}

/** Returns undefined if there is nothing to compare with. */
export const changePercent = (current: number, previous: number) =>
  previous === 0 ? undefined : ((current - previous) / previous) * 100;

// ── Trends ──────────────────────────────────────────────────────────────────────────────────────────

export const TREND_PERIODS = [
  { id: '7d', label: '7 giorni' },
  { id: '30d', label: '30 giorni' },
  { id: '90d', label: '90 giorni' },
] as const;
export type TrendPeriod = (typeof TREND_PERIODS)[number]['id'];

export interface TrendPoint {
  date: string;
  orderCount: number;
  bookingCount: number;
}

interface DayCount {
  date: string;
  count: number;
}

/** Includes days that only have orders, or only bookings. */
export function mergeTrends(answer: { orders?: DayCount[]; reservations?: DayCount[] } | null): TrendPoint[] {
  const countsOf = (days: unknown) =>
    new Map(asArray<DayCount>(days).map(({ date, count }) => [date, count] as const));
  const orders = countsOf(answer?.orders);
  const bookings = countsOf(answer?.reservations);
  return [...new Set([...orders.keys(), ...bookings.keys()])].toSorted().map((date) => ({
    date,
    orderCount: orders.get(date) ?? 0,
    bookingCount: bookings.get(date) ?? 0,
  }));
}

// ── Texts ───────────────────────────────────────────────────────────────────────────────────────────

export const describeStatisticsError = (error: unknown) =>
  errorStatus(error) === 400
    ? 'Intervallo date non valido (max. 366 giorni).'
    : 'Impossibile caricare le statistiche.';

/** Formats an amount for the AI, without thousands separators: "1234,50 €". */
export const plainEuros = (euros: number) => formatEuroCents(eurosToCents(euros));

/** Returns the width in percent. Even the smallest value stays visible. */
export const barWidth = (value: number, highest: number) => Math.max(3, (value / highest) * 100);
export const scaleOf = (values: readonly number[]) =>
  values.reduce((high, value) => Math.max(high, value), 1);

/** Returns "12 ordini pagati", with a dash if the number is missing. */
export const ordersText = (count: number | undefined, which: string) =>
  `${Number.isFinite(count) ? count : '—'} ordini ${which}`;
