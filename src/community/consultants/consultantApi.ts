/*
 * Reads and writes a consultant's data over HTTP, and sends the application of somebody who wants
 * to become one. The reads are query options whose keys all start with `consultant`, so that
 * `useEnterPanel` can invalidate them together after a refused switch. Their stale time of 0 makes
 * cached data count as outdated at once. The writes are plain functions that touch no cache, and
 * leave any refresh to their callers.
 */
import { queryOptions } from '@tanstack/react-query';
import { postRecord, putRecord, readFile, readList, readRecord } from '../../core/http/apiClient';
import { sendAsNobody } from '../../core/http/answers';
import { saveFile } from '../../core/page/saveFile';
import {
  readFiscalData,
  type CommissionEvent,
  type CommissionPeriod,
  type CommissionSummary,
  type ConsultantAccount,
  type ConsultantApplication,
  type ConsultantFiscalData,
  type ConsultantOnboardRequest,
  type ConsultantRestaurant,
} from './consultantModel';

const BASE = '/api/consultant';

/** The server refuses this query if the user isn't a consultant. */
export const consultantMeQuery = queryOptions({
  queryKey: ['consultant', 'me'],
  queryFn: () => readRecord<ConsultantAccount>(`${BASE}/me`),
  staleTime: 0,
});

/**
 * `useConsultantVenues` combines this with `consultantMeQuery`, and has no data until both have
 * answered.
 */
export const consultantRestaurantsQuery = queryOptions({
  queryKey: ['consultant', 'restaurants'],
  queryFn: () => readList<ConsultantRestaurant>(`${BASE}/restaurants`),
  staleTime: 0,
});

export const onboardConsultantRestaurant = (request: ConsultantOnboardRequest) =>
  postRecord<unknown>(`${BASE}/restaurants/onboard`, request);

// ── Earnings ────────────────────────────────────────────────────────────────────────────────────────

export const consultantCommissionsQuery = queryOptions({
  queryKey: ['consultant', 'commissions'],
  queryFn: () => readRecord<CommissionSummary>(`${BASE}/commissions`),
  staleTime: 0,
});

export const commissionEventsQuery = queryOptions({
  queryKey: ['consultant', 'commission-events'],
  queryFn: () => readList<CommissionEvent>(`${BASE}/commission-events`),
  staleTime: 0,
});

/** Downloads the commissions of one month, or of the whole year. */
export async function exportConsultantCommissions(year: number, month?: number): Promise<void> {
  const file = await readFile(`${BASE}/commissions/export`, { params: { year, month } });
  // The month is padded so that file names sort by date: 2026 and 3 give
  // `commissioni-2026-03.csv`, and 2026 alone gives `commissioni-2026.csv`.
  const period = month ? `${year}-${String(month).padStart(2, '0')}` : year;
  saveFile(`commissioni-${period}.csv`, file);
}

export const commissionPeriodsQuery = queryOptions({
  queryKey: ['consultant', 'commission-periods'],
  queryFn: () => readList<CommissionPeriod>(`${BASE}/commission-periods`),
  staleTime: 0,
});

export const consultantFiscalDataQuery = queryOptions({
  queryKey: ['consultant', 'fiscal-data'],
  // The defaults are filled in before the answer is cached, so readers of this query find every
  // field set, if only to an empty string or null.
  queryFn: async () => readFiscalData(await readRecord<ConsultantFiscalData>(`${BASE}/fiscal-data`)),
  staleTime: 0,
});

/**
 * Resolves with the server's version of the data, not with what was sent. It has the same shape as
 * the result of the query above.
 */
export const saveConsultantFiscalData = async (data: ConsultantFiscalData) =>
  readFiscalData(await putRecord<ConsultantFiscalData>(`${BASE}/fiscal-data`, data));

// ── Applications ────────────────────────────────────────────────────────────────────────────────────

/** Sent without a token and cookies, because applicants have no account. */
export async function applyAsConsultant(application: ConsultantApplication): Promise<void> {
  await sendAsNobody('POST', '/api/public/consultant/apply', application);
}
