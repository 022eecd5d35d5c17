import type { SessionMode } from '../../cassa/cassaModel';
import { SESSION_MODES } from '../../cassa/paymentKinds';
import { isNumber, isOneOf, isText } from '../../core/text/json';
import type { TableLink } from '../tableLink';
import { useWatchedRecord, watchedStore } from './watchedStore';

/** A card payment as stored on this phone, so that guests who close the payment page still see the outcome. */
export interface PostPaymentMarker {
  paymentRequestId: number;
  mode: SessionMode;
  /** How many guests or shares the payment is for. */
  coverCount: number;
  /** When the payment page was opened. */
  ts: number;
  /** True once the server has confirmed the payment. */
  confirmed: boolean;
  /** When the payment service sent the guest back as having paid. */
  returnedAt?: number;
  /** The payment service's session ID, from the URL that the guest came back to. */
  sessionId?: string;
  /** The orders that the payment was started for. It pays no others. */
  orderIds?: number[];
  /** True if the meal is still to come: paid while ordering, or eaten elsewhere. */
  withOrder?: boolean;
  /** The payment page for shares. While it is open, they stay reserved for the guest. */
  checkoutUrl?: string;
}

const LASTS = 6 * 60 * 60 * 1000;

const markerKey = ({ table, qrToken }: TableLink) => `postPayment:${table}:${qrToken}`;
const tokenKey = ({ table, qrToken }: TableLink) => `postPaymentToken:${table}:${qrToken}`;

/** Returns the name of the draft that keeps what the guest types for this payment's document. */
export const documentDraftName = ({ paymentRequestId }: PostPaymentMarker) => `document:${paymentRequestId}`;

/** Returns the `place` of this table for `usePaymentReturn`. */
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
  /** The token proves that this phone paid the bill. */
  readToken: (link: TableLink) => watchedStore.read(tokenKey(link)),
  writeToken: (link: TableLink, token: string | undefined) => watchedStore.write(tokenKey(link), token),
  forget(link: TableLink): void {
    watchedStore.write(markerKey(link), undefined);
    watchedStore.write(tokenKey(link), undefined);
  },
};

export const usePostPaymentMarker = (link: TableLink) =>
  readPostPaymentMarker(useWatchedRecord(markerKey(link)));
