import { errorStatus } from '../../core/http/errors';
import { parseIsoDate } from '../../core/text/dates';
import { eurosToCents, formatEuroCents } from '../../core/text/money';
import { addDays, type Period, type PeriodPreset } from '../../core/text/period';
import { asArray } from '../../core/text/values';

/** A venue's sales in a range of days. The server computes every figure, in decimal euros. */

export interface AnalyticsSummary {
  /** Orders in every state, and their value. */
  orderCount: number;
  revenue: number;
  avgOrderValue: number;
  acceptedOrderCount: number;
  acceptedRevenue: number;
  pendingOrderCount: number;
  pendingRevenue: number;
  /** Orders with a payment, and their value. */
  collectedOrderCount: number;
  collectedRevenue: number;
  stripeOrderCount?: number;
  stripeGrossRevenue?: number;
  stripePlatformFee?: number;
  /** Without the fees of the platform and of the payment service. */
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

/** An answer without its figures has told nothing: zeros would be a lie. */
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
  /** Goods taken out of the warehouse, at what they cost today. */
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

// ── The period, and the one before it ───────────────────────────────────────────────────────────────

export const STATISTICS_PRESETS: readonly { id: PeriodPreset; label: string }[] = [
  { id: 'today', label: 'Oggi' },
  { id: 'thisMonth', label: 'Questo mese' },
  { id: 'last7', label: '7 giorni' },
  { id: 'last30', label: '30 giorni' },
  { id: 'last90', label: '90 giorni' },
];

const DAY_MS = 86_400_000;

/** A day on which the clock changes has 23 or 25 hours, and still counts as one. */
export function daysBetween(from: string, to: string): number {
  const [start = new Date(), end = start] = [parseIsoDate(from), parseIsoDate(to)];
  return Math.round((end.getTime() - start.getTime()) / DAY_MS);
}

/** As long as the given one, and ending on the day before it. */
export function previousPeriod({ from, to }: Period): Period {
  const end = addDays(from, -1);
  return { from: addDays(end, -daysBetween(from, to)), to: end };
}

/** None where there was nothing to compare with. */
export const changePercent = (current: number, previous: number) =>
  previous === 0 ? undefined : ((current - previous) / previous) * 100;

// ── Orders and bookings, day by day ─────────────────────────────────────────────────────────────────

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

/** A day that only one of the lists knows is a point all the same. */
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

// ── In words ────────────────────────────────────────────────────────────────────────────────────────

export const describeStatisticsError = (error: unknown) =>
  errorStatus(error) === 400
    ? 'Intervallo date non valido (max. 366 giorni).'
    : 'Impossibile caricare le statistiche.';

/** "1234,50 €" of decimal euros, for texts that a program reads. */
export const plainEuros = (euros: number) => formatEuroCents(eurosToCents(euros));

/** In percent of its track. What sold least keeps a sliver, so that it is seen. */
export const barWidth = (value: number, highest: number) => Math.max(3, (value / highest) * 100);
export const scaleOf = (values: readonly number[]) =>
  values.reduce((high, value) => Math.max(high, value), 1);

/** "12 ordini pagati", with a dash for a figure that the answer lacks. */
export const ordersText = (count: number | undefined, which: string) =>
  `${Number.isFinite(count) ? count : '—'} ordini ${which}`;
