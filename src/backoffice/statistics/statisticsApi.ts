/*
 * Connects the statistics screens to the server: fetchers read and tidy the answers, and query
 * options add the cache keys and freshness. The keys hold a period's two dates, or the trend's
 * length, after a fixed first part, which `statisticsKeys` lists so that all periods can be
 * matched at once. The AI request uses the same heatmap and matrix fetchers directly, so it
 * bypasses the query cache.
 */
import { queryOptions } from '@tanstack/react-query';
import { postRecord, readAnswer, readFile, readList, readRecord } from '../../core/http/apiClient';
import { errorStatus } from '../../core/http/errors';
import type { Period } from '../../core/text/period';
import { analysisPrompt } from './analysisPrompt';
import type { HeatmapCell } from './heatmap';
import type { MenuMatrixRow } from './menuMatrix';
import {
  mergeTrends,
  previousPeriod,
  tidyAnalytics,
  type AnalyticsSummary,
  type DashboardAnalytics,
  type EconomicsEstimate,
  type TrendPeriod,
} from './statisticsModel';

/**
 * In milliseconds: 5 × 60,000 = 300,000.
 */
const FIVE_MINUTES = { staleTime: 5 * 60_000 };

/**
 * Copies just the two dates, so other properties of the object passed in don't end up in the
 * request.
 */
const days = ({ from, to }: Period) => ({ from, to });

const fetchAnalytics = async (period: Period, topLimit: number) =>
  tidyAnalytics(
    await readRecord<DashboardAnalytics>('/api/dashboard/analytics', {
      params: { ...days(period), topLimit },
    }),
  );

export interface PeriodAnalytics {
  data: DashboardAnalytics;
  /** The previous period of the same length. Null if it couldn't be loaded. */
  prevSummary: AnalyticsSummary | null;
}

export async function fetchPeriodAnalytics(period: Period): Promise<PeriodAnalytics> {
  // Both requests run at once. `allSettled` lets the comparison fail alone, where `Promise.all`
  // would reject everything. The previous period asks for a single dish, because only its summary
  // is used.
  const [current, previous] = await Promise.allSettled([
    fetchAnalytics(period, 25),
    fetchAnalytics(previousPeriod(period), 1),
  ]);
  // The original error is thrown on, so that the retry rule can read its status.
  if (current.status === 'rejected') throw current.reason;
  return {
    data: current.value,
    prevSummary: previous.status === 'fulfilled' ? previous.value.summary : null,
  };
}

/** True if a retry can't help, because the period is invalid or the permission is missing. */
const isFinal = (error: unknown) => [400, 403].includes(errorStatus(error) ?? 0);

export const analyticsQuery = (period: Period) =>
  queryOptions({
    ...FIVE_MINUTES,
    queryKey: ['statistics', period.from, period.to],
    queryFn: () => fetchPeriodAnalytics(period),
    refetchOnWindowFocus: 'always',
    // `failures` is 0 after the first failure, so there is at most one retry, and none for a final
    // error.
    retry: (failures, error) => failures < 1 && !isFinal(error),
  });

/** For the phone, which shows fewer dishes. */
export const mobileStatisticsQuery = (period: Period) =>
  queryOptions({
    queryKey: ['statistics-mobile', period.from, period.to],
    // Five dishes and no comparison. The result has a different shape from `analyticsQuery`, so
    // the two mustn't share a key.
    queryFn: () => fetchAnalytics(period, 5),
    staleTime: 60_000,
  });

const readHeatmap = (period: Period) =>
  readList<HeatmapCell>('/api/dashboard/heatmap', { params: days(period) });

export const heatmapQuery = (period: Period) =>
  queryOptions({
    ...FIVE_MINUTES,
    queryKey: ['statistics-heatmap', period.from, period.to],
    queryFn: () => readHeatmap(period),
  });

const readMenuMatrix = (period: Period) =>
  readList<MenuMatrixRow>('/api/dashboard/menu-matrix', { params: days(period) });

export const menuMatrixQuery = (period: Period) =>
  queryOptions({
    ...FIVE_MINUTES,
    queryKey: ['statistics-menu-matrix', period.from, period.to],
    queryFn: () => readMenuMatrix(period),
  });

export const economicsQuery = (period: Period) =>
  queryOptions({
    ...FIVE_MINUTES,
    queryKey: ['dashboard-economics', period.from, period.to],
    queryFn: () => readRecord<EconomicsEstimate>('/api/dashboard/economics', { params: days(period) }),
  });

/**
 * `parseInt` reads the leading digits and ignores the rest, so '30d' is sent as 30.
 */
export const fetchTrendSeries = async (period: TrendPeriod) =>
  mergeTrends(
    await readAnswer('/api/dashboard/trends', { params: { period: Number.parseInt(period, 10), offset: 0 } }),
  );

/**
 * The key holds the length but no date, so the same entry is used when the day changes.
 */
export const trendsQuery = (period: TrendPeriod) =>
  queryOptions({
    ...FIVE_MINUTES,
    queryKey: ['trends', period],
    queryFn: () => fetchTrendSeries(period),
  });

/** All statistics of a period. They also change when bills, prices or costs change on other pages and devices. */
export const statisticsKeys = [
  ['statistics'],
  ['statistics-mobile'],
  ['statistics-heatmap'],
  ['statistics-menu-matrix'],
  ['dashboard-economics'],
  ['trends'],
] as const;

export const fetchOrdersCsv = (period: Period) =>
  readFile('/api/orders/export/csv', { params: days(period) });
export const fetchReservationsCsv = (period: Period) =>
  readFile('/api/reservations/export/csv', { params: days(period) });

/** Asks the AI about the period. Figures that can't be loaded are left out of the question. */
export async function requestAiInsight(period: Period, analytics: PeriodAnalytics): Promise<string> {
  // Failures here become empty lists below, for which the prompt has no block. A failure of the
  // chat request itself does reject.
  const [heatmap, matrix] = await Promise.allSettled([readHeatmap(period), readMenuMatrix(period)]);
  const content = analysisPrompt({
    period,
    ...analytics,
    heatmap: heatmap.status === 'fulfilled' ? heatmap.value : [],
    matrix: matrix.status === 'fulfilled' ? matrix.value : [],
  });
  const { reply } = await postRecord<{ reply: string }>('/api/ai/chat', {
    messages: [{ role: 'user', content }],
  });
  return reply;
}
