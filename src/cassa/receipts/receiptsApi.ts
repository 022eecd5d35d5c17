import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, readFile, readList, readRecord } from '../../core/http/apiClient';
import { todayInRome } from '../../core/text/dates';
import type { Period } from '../../core/text/period';
import { asArray } from '../../core/text/values';
import type { CorrectionRequest } from '../deposits/caparraVersata';
import {
  FISCAL_DOCUMENTS_PAGE_SIZE,
  type FiscalDocument,
  type FiscalReceipt,
  type PendingFiscalChoice,
} from './receiptsModel';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';

const BASE = '/api/restaurant/fiscal';
const RECEIPTS = `${BASE}/fiscal-receipts`;
const CHOICES = `${BASE}/pending-choices`;

const readReceipts = ({ from, to }: Period) => readList<FiscalReceipt>(RECEIPTS, { params: { from, to } });

export const receiptsQuery = ({ from, to }: Period) =>
  queryOptions({
    ...THIS_VISIT_ONLY,
    queryKey: ['cassa', 'receipts', from, to],
    queryFn: () => readReceipts({ from, to }),
    // Issuing takes a moment, and staff who have just requested a receipt wait for it.
    refetchInterval: ({ state }) => state.data?.some(({ status }) => status === 'PENDING') && 10_000,
  });

/** Returns the current state of a receipt. Searches up to today, because it may only have been issued since. */
export async function rereadReceipt({ id, issuedAt, createdAt }: FiscalReceipt) {
  const from = todayInRome(new Date(issuedAt || createdAt));
  const receipts = await readReceipts({ from, to: todayInRome() });
  return receipts.find((receipt) => receipt.id === id);
}

/** Applies a change to the cached lists, so that it shows even if they can't be refreshed. */
export function applyToReceipts(client: QueryClient, id: number, change: Partial<FiscalReceipt>): void {
  client.setQueriesData<FiscalReceipt[]>({ queryKey: ['cassa', 'receipts'] }, (receipts) =>
    receipts?.map((receipt) => (receipt.id === id ? { ...receipt, ...change } : receipt)),
  );
}

export const retryReceipt = (id: number) => apiClient.post(`${RECEIPTS}/${id}/retry`);

/** Voids the receipt and gives the money back: both, or neither. */
export const voidReceipt = (id: number, correction: CorrectionRequest) =>
  apiClient.post(`${RECEIPTS}/${id}/cancel`, correction);

/** Sets the type itself: the file opens under our own origin, where the browser must never treat it as a web page. */
export async function fetchReceiptPdf(id: number): Promise<Blob> {
  const file = await readFile(`${RECEIPTS}/${id}/pdf`);
  return new Blob([file], { type: 'application/pdf' });
}

export const readPendingChoices = () => readList<PendingFiscalChoice>(CHOICES);

export const pendingChoicesQuery = queryOptions({
  ...THIS_VISIT_ONLY,
  queryKey: ['cassa', 'pending-choices'],
  queryFn: readPendingChoices,
  refetchInterval: 30_000,
  refetchIntervalInBackground: true,
});

export const dismissedChoicesQuery = queryOptions({
  ...THIS_VISIT_ONLY,
  queryKey: ['cassa', 'dismissed-choices'],
  queryFn: () => readList<PendingFiscalChoice>(`${CHOICES}/dismissed`),
});

export const settleChoice = (id: number, action: 'emit' | 'dismiss') =>
  apiClient.post(`${CHOICES}/${id}/${action}`);

export const fiscalDocumentsQuery = ({ from, to }: Period, page: number) =>
  queryOptions({
    ...THIS_VISIT_ONLY,
    queryKey: ['cassa', 'documents', from, to, page],
    async queryFn() {
      const params = { from, to, page, perPage: FISCAL_DOCUMENTS_PAGE_SIZE };
      const { items, count } = await readRecord<{ items?: unknown; count?: unknown }>(`${BASE}/documents`, {
        params,
      });
      return { items: asArray<FiscalDocument>(items), count: typeof count === 'number' ? count : 0 };
    },
  });
