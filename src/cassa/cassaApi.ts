import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, readList, readRecordOr } from '../core/http/apiClient';
import { todayInRome } from '../core/text/dates';
import { addDays } from '../core/text/period';
import type { PaymentRequest } from './cassaModel';
import type { CorrectionRequest } from './deposits/caparraVersata';
import type { FiscalCredentialsStatus } from './fiscal/fiscalStatus';
import type { MarkPaidBody } from './desk/markPaidModel';

const BASE = '/api/restaurant/cassa';

export interface PaymentRequestFilter {
  /** Undefined for all statuses. */
  status?: 'PENDING' | 'PAID';
  /** An ISO date. Undefined or empty for all days. */
  date?: string;
}

const readRequests = (status: string | undefined, date: string | undefined) =>
  readList<PaymentRequest>(BASE, { params: { status, date: date || undefined } });

export const paymentRequestsQuery = ({ status, date }: PaymentRequestFilter) =>
  queryOptions({
    queryKey: ['cassa', status ?? 'ALL', date ?? ''],
    queryFn: () => readRequests(status, date),
    staleTime: 0,
  });

/**
 * Finds the bill of a receipt, which doesn't include its amount. Bills are listed by the day of the request, so the day
 * before is searched, too. Null if the receipt was issued even later.
 */
export const billOfReceiptQuery = (paymentRequestId: number | null | undefined, receiptAt: string) => {
  const day = todayInRome(new Date(receiptAt));
  return queryOptions({
    queryKey: ['cassa', 'bill', paymentRequestId],
    async queryFn() {
      const requests = await Promise.all(
        [day, addDays(day, -1)].map((date) => readRequests(undefined, date)),
      );
      return requests.flat().find(({ id }) => id === paymentRequestId) ?? null;
    },
    staleTime: 0,
  });
};

/** Applies a change to all cached lists. A request that is no longer pending leaves the list of pending ones. */
export function applyToRequestLists(client: QueryClient, id: number, change: Partial<PaymentRequest>): void {
  for (const status of ['PENDING', 'PAID', 'ALL'])
    client.setQueriesData<PaymentRequest[]>({ queryKey: ['cassa', status] }, (requests) =>
      requests
        ?.map((request) => (request.id === id ? { ...request, ...change } : request))
        .filter((request) => status !== 'PENDING' || request.status === 'PENDING'),
    );
}

/** A venue that has never registered has no status, but may already have turned on invoices. */
export const fiscalStatusQuery = queryOptions({
  queryKey: ['fiscal-credentials-status'],
  queryFn: ({ client, queryKey }) =>
    readRecordOr<FiscalCredentialsStatus>('/api/restaurant/fiscal/credentials/status', {
      configured: false,
      invoiceEnabled: client.getQueryData<FiscalCredentialsStatus>(queryKey)?.invoiceEnabled,
    }),
  retry: false,
});

/** For screens that change the status: refreshed whenever one opens. */
export const freshFiscalStatusQuery = queryOptions({ ...fiscalStatusQuery, staleTime: 0 });

/** The queries that show payments. Refresh them after each change. */
export const cassaKeys = [['cassa'], ['orders']];

/** Returns the current state of a pending request, or undefined if it is no longer pending. */
export async function rereadWaitingRequest({ id, requestedAt }: PaymentRequest) {
  const waiting = await readRequests('PENDING', todayInRome(new Date(requestedAt)));
  return waiting.find((request) => request.id === id);
}

/** Returns the current state of a request, whatever its status. */
export async function rereadRequest({ id, requestedAt }: PaymentRequest) {
  const requests = await readRequests(undefined, todayInRome(new Date(requestedAt)));
  return requests.find((request) => request.id === id);
}

export const markPaid = (id: number, body: MarkPaidBody) => apiClient.post(`${BASE}/${id}/mark-paid`, body);

export const cancelPaymentRequest = (id: number) => apiClient.post(`${BASE}/${id}/cancel`);

/** Sends the money back to the guest's card. */
export const refundPayment = (id: number) => apiClient.post(`${BASE}/${id}/refund`);

/** Voids the receipt and gives the money back: both, or neither. */
export const cancelReceipt = (id: number, correction: CorrectionRequest) =>
  apiClient.post(`${BASE}/${id}/cancel-receipt`, correction);
