import { queryOptions } from '@tanstack/react-query';
import { apiClient, readRecord } from '../core/http/apiClient';
import { asArray } from '../core/text/values';
import type { PaymentRequest } from './cassaModel';
import type { CorrectionRequest } from './deposits/caparraVersata';
import type { FiscalCredentialsStatus } from './fiscal/fiscalStatus';
import type { MarkPaidBody } from './desk/markPaidModel';

const BASE = '/api/restaurant/cassa';

export interface PaymentRequestFilter {
  /** All of them without it. */
  status?: 'PENDING' | 'PAID';
  /** The day as it travels; every day without it. */
  date?: string;
}

export const paymentRequestsQuery = ({ status, date }: PaymentRequestFilter) =>
  queryOptions({
    queryKey: ['cassa', status ?? 'ALL', date ?? ''],
    queryFn: async () =>
      asArray<PaymentRequest>(
        (await apiClient.get(BASE, { params: { status, date: date || undefined } })).data,
      ),
    staleTime: 0,
  });

export const fiscalStatusQuery = queryOptions({
  queryKey: ['fiscal-credentials-status'],
  queryFn: () => readRecord<FiscalCredentialsStatus>('/api/restaurant/fiscal/credentials/status'),
  retry: false,
});

/** All that shows what has been paid: read again after each change. */
export const cassaKeys = [['cassa'], ['orders']];

/** `totalCents`: what was collected. Of a bill that has changed meanwhile nothing is marked. */
export const markPaid = (id: number, totalCents: number, body: MarkPaidBody) =>
  apiClient.post(`${BASE}/${id}/mark-paid`, body, { params: { totalCents } });

export const cancelPaymentRequest = (id: number) => apiClient.post(`${BASE}/${id}/cancel`);

/** Sends the money back to the guest's card. */
export const refundPayment = (id: number) => apiClient.post(`${BASE}/${id}/refund`);

/** Voids the receipt and gives the money back: both, or neither. */
export const cancelReceipt = (id: number, correction: CorrectionRequest) =>
  apiClient.post(`${BASE}/${id}/cancel-receipt`, correction);
