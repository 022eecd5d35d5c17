import type { SessionMode } from '../../cassa/cassaModel';
import { SESSION_MODES } from '../../cassa/paymentKinds';
import { isNumber, isOneOf, isText } from '../../core/text/json';
import type { TableLink } from '../tableLink';
import { useWatchedRecord, watchedStore } from './watchedStore';

/**
 * What this phone remembers of a card payment, so that whoever closes the window on the payment page learns
 * the outcome when he comes back.
 */
export interface PostPaymentMarker {
  paymentRequestId: number;
  mode: SessionMode;
  /** The guests or shares that it pays for. */
  coverCount: number;
  /** When the payment page was opened. */
  ts: number;
  /** The server has said that it was paid. */
  confirmed: boolean;
  /** When the payment service led the guest back as one who has paid. */
  returnedAt?: number;
  /** The payment service's session, which he brought along. */
  sessionId?: string;
  /** The orders that it was opened for. It settles no others. */
  orderIds?: number[];
  /** Paid with its order, or to be eaten elsewhere: the meal is still to come. */
  withOrder?: boolean;
  /** A share stays the guest's while this page is open. */
  checkoutUrl?: string;
}

const LASTS = 6 * 60 * 60 * 1000;

const markerKey = ({ table, qrToken }: TableLink) => `postPayment:${table}:${qrToken}`;
const tokenKey = ({ table, qrToken }: TableLink) => `postPaymentToken:${table}:${qrToken}`;

/** Where the page keeps what the guest types for the document of this payment. */
export const documentDraftName = ({ paymentRequestId }: PostPaymentMarker) => `document:${paymentRequestId}`;

/** Where `usePaymentReturn` holds this table's return. */
export const returnPlace = ({ slug, table }: TableLink) => `table:${slug}:${table}`;

export function readPostPaymentMarker(
  kept: Record<string, unknown>,
  now = Date.now(),
): PostPaymentMarker | undefined {
  const { paymentRequestId, mode, ts, coverCount, orderIds, checkoutUrl } = kept;
  if (!isNumber(paymentRequestId) || paymentRequestId <= 0) return undefined;
  if (!isOneOf(mode, SESSION_MODES)) return undefined;
  if (!isNumber(ts) || now - ts > LASTS) return undefined;
  return {
    paymentRequestId,
    mode,
    ts,
    coverCount: isNumber(coverCount) && coverCount >= 1 ? Math.floor(coverCount) : 1,
    confirmed: kept.confirmed === true,
    ...(isNumber(kept.returnedAt) && { returnedAt: kept.returnedAt }),
    ...(isText(kept.sessionId) && { sessionId: kept.sessionId }),
    ...(Array.isArray(orderIds) && { orderIds: orderIds.filter(isNumber) }),
    ...(isText(checkoutUrl) && { checkoutUrl }),
    ...(kept.withOrder === true && { withOrder: true }),
  };
}

export const postPaymentStore = {
  read: (link: TableLink) => readPostPaymentMarker(watchedStore.readRecord(markerKey(link))),
  write: (link: TableLink, marker: PostPaymentMarker) => watchedStore.writeRecord(markerKey(link), marker),
  /** Proves that it was this phone that paid the bill. */
  readToken: (link: TableLink) => watchedStore.read(tokenKey(link)),
  writeToken: (link: TableLink, token: string | undefined) => watchedStore.write(tokenKey(link), token),
  forget(link: TableLink): void {
    watchedStore.write(markerKey(link), undefined);
    watchedStore.write(tokenKey(link), undefined);
  },
};

export const usePostPaymentMarker = (link: TableLink) =>
  readPostPaymentMarker(useWatchedRecord(markerKey(link)));
