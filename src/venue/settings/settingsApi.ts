/*
 * Sends the venue's settings to the platform's API and defines the queries that read the kiosk's
 * token and the usage figures. The requests for ayce, delivery and the domain resolve with venue
 * fields, whereas the kiosk switch hands its new value to venueChanged and resolves with nothing.
 * Both kinds of query set staleTime to 0, so React Query treats their data as stale at once. The
 * push calls at the end register and remove a browser's subscription.
 */
import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, postRecord, putRecord, readAnswer, readRecord } from '../../core/http/apiClient';
import { errorStatus } from '../../core/http/errors';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import type { Restaurant } from '../restaurant';
import { restaurantQuery, saveVenue, venueChanged } from '../restaurantApi';
import type { AyceAnalytics, WhatsAppAnalytics } from './analyticsModel';
import type { AyceSettings } from './ayceModel';
import { toDeliveryForm, toDeliverySettings, type DeliverySettings } from './deliveryModel';

/** The requests that save settings return the venue's fields as they are now. */

const BASE = '/api/restaurant';

/** Fields that are left out keep their values. */
export async function saveAyceSettings(settings: Partial<AyceSettings>): Promise<Partial<Restaurant>> {
  await apiClient.put(`${BASE}/ayce`, settings);
  // The answer's body isn't used: the caller gets back what it sent, so fields that were left out
  // are missing here too.
  return settings;
}

/**
 * Resolves with what the server answered, not with what was sent. The answer may be partial, so it
 * passes through the form model and back instead of being returned as it is.
 */
export async function saveDeliverySettings(settings: DeliverySettings): Promise<Partial<Restaurant>> {
  const answer = await putRecord<Partial<DeliverySettings>>(`${BASE}/delivery`, settings);
  // A field that is missing in the answer is empty.
  return toDeliverySettings(toDeliveryForm(answer));
}

type CustomDomain = Pick<Restaurant, 'customDomain' | 'hidePoweredByBranding'>;

export async function saveCustomDomain(settings: Required<CustomDomain>): Promise<CustomDomain> {
  const answer = await putRecord<CustomDomain>(`${BASE}/me/custom-domain`, settings);
  // Both fields are set, whatever the answer lacks: an answer of {} gives null and false.
  return {
    customDomain: answer.customDomain ?? null,
    hidePoweredByBranding: answer.hidePoweredByBranding === true,
  };
}

/**
 * Only the spaces around the number are removed, so a blank input is sent as an empty string.
 */
export const saveOwnerWhatsappPhone = (phone: string) => saveVenue({ ownerWhatsappPhone: phone.trim() });

// ── Kiosk ───────────────────────────────────────────────────────────────────────────────────────────

interface KioskConfig {
  kioskQrToken?: string | null;
}

export const kioskConfigQuery = queryOptions({
  queryKey: ['kiosk-config'],
  queryFn: () => readRecord<KioskConfig>(`${BASE}/kiosk/config`),
  staleTime: 0,
  // The token opens the kiosk, so it isn't stored on the device.
  meta: NEVER_SAVED,
});

export async function saveKioskSettings(kioskEnabled: boolean): Promise<void> {
  const saved = await putRecord<Partial<Restaurant> | undefined>(`${BASE}/kiosk/settings`, {
    kioskEnabled,
  });
  // Not reached if the request fails. If the answer has no body or lacks the field, the value that
  // was sent counts; an answered false is kept, because ?? only skips null and undefined.
  await venueChanged({ kioskEnabled: saved?.kioskEnabled ?? kioskEnabled });
}

/** Checks whether the switch was saved although the answer was lost. */
export const isKioskSwitched = (client: QueryClient, on: boolean) =>
  confirmedBy(restaurantQuery, ({ kioskEnabled }) => kioskEnabled === on)(client);

/**
 * Doesn't touch the cache of kioskConfigQuery, so the caller has to bring the new token there.
 */
export const regenerateKioskToken = () => postRecord<KioskConfig>(`${BASE}/kiosk/token/regenerate`);

// ── Figures ─────────────────────────────────────────────────────────────────────────────────────────

/** Resolves with null if the platform has no figures for the period. */
const analyticsQuery = <Figures>(subject: string, period: number) =>
  queryOptions({
    queryKey: ['venue-analytics', subject, period],
    async queryFn(): Promise<Figures | null> {
      try {
        const figures = await readAnswer<Figures>(`${BASE}/${subject}/analytics`, { params: { period } });
        // An empty answer becomes null, because React Query rejects undefined as a query's data.
        return figures || null;
      } catch (error) {
        // Null counts as a success, so a 404 isn't retried or shown as an error. Other failures
        // are thrown on.
        if (errorStatus(error) === 404) return null;
        throw error;
      }
    },
    staleTime: 0,
  });

export const ayceAnalyticsQuery = (period: number) => analyticsQuery<AyceAnalytics>('ayce', period);
export const whatsAppAnalyticsQuery = (period: number) =>
  analyticsQuery<WhatsAppAnalytics>('whatsapp', period);

// ── Push notifications ──────────────────────────────────────────────────────────────────────────────

export const webPushApi = {
  // Resolves with undefined if the answer has no key, which subscribeBrowser reports as "failed".
  serverKey: async () => (await readRecord<{ publicKey?: string }>('/api/push/vapid-public-key')).publicKey,
  subscribe: (subscription: Record<'endpoint' | 'p256dh' | 'auth', string>) =>
    apiClient.post('/api/push/subscribe', subscription),
  unsubscribe: (endpoint: string) => apiClient.delete('/api/push/subscribe', { data: { endpoint } }),
};
