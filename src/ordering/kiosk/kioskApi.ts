/*
 * Builds the kiosk's requests below the venue's public path: query options for reading the menu
 * and the queue, posts for the checkout and the payment check, and plain URLs for the stream and
 * the QR image. The query keys matter beyond this code, because useLiveQueue writes stream updates
 * into the cache under the queue's key.
 */
import { queryOptions } from '@tanstack/react-query';
import { getApiBaseUrl, postRecord, readList, readRecord } from '../../core/http/apiClient';
import { dropNulls } from '../../core/http/dropNulls';
import { NEVER_SAVED } from '../../core/http/queryClient';
import type { OrderLine } from '../cart/publicCart';
import { readGuestMenu } from '../guestMenu';
import { publicPath } from '../publicPaths';
import { publicVenueKey } from '../publicVenueApi';
import type { KioskQueueState } from './kioskModel';

/**
 * The language is part of the key, so a change of language doesn't show the cached menu of another
 * one.
 */
export const kioskMenuQuery = (slug: string, lang?: string) =>
  queryOptions({
    queryKey: [...publicVenueKey(slug), 'kiosk-menu', lang ?? ''],
    queryFn: async () =>
      readGuestMenu(dropNulls(await readList(publicPath(slug, 'kiosk/menu'), { params: { lang } }))),
    meta: NEVER_SAVED,
  });

/**
 * The key leaves out everyMs, so useLiveQueue can switch between 30 seconds and 500 ms without
 * losing its data. With gcTime 0, a queue that nobody displays is dropped instead of reappearing
 * later with an old number.
 */
export const kioskQueueQuery = (slug: string, everyMs: number) =>
  queryOptions({
    queryKey: ['kiosk-queue', slug],
    queryFn: () => readRecord<KioskQueueState>(publicPath(slug, 'kiosk/queue')),
    staleTime: 0,
    gcTime: 0,
    retry: false,
    refetchInterval: everyMs,
    refetchIntervalInBackground: true,
    meta: NEVER_SAVED,
  });

interface KioskCheckoutRequest {
  items: OrderLine[];
  customerEmail: string;
  successUrl: string;
  cancelUrl: string;
}

export const kioskCheckout = (slug: string, request: KioskCheckoutRequest) =>
  postRecord<{ checkoutUrl: string; orderId?: number | null }>(publicPath(slug, 'kiosk/checkout'), request);

/** Returns the guest's number, which the server only assigns once the payment has arrived. */
export async function verifyKioskPayment(slug: string, sessionId: string, orderId: number | undefined) {
  const answer = await postRecord<{ queueNumber?: number | null }>(publicPath(slug, 'kiosk/verify-payment'), {
    sessionId,
    orderId,
  });
  // Null and 0 become undefined too, which useKioskSession takes as not paid.
  return answer.queueNumber || undefined;
}

/** The browser loads these two URLs by itself, so they need the platform's origin. */
export const kioskStreamUrl = (slug: string) => getApiBaseUrl() + publicPath(slug, 'kiosk/monitor/stream');
export const kioskQrUrl = (slug: string) => getApiBaseUrl() + publicPath(slug, 'kiosk/qr.png');
