/*
 * Defines the venue's WhatsApp fields with the rules for changing them, and computes how many
 * order conversations were completed. The fields plug into the profile route through
 * whatsAppFields, while the statistics read the conversations of the requested period.
 */
import { groupBy } from '../../src/core/text/values';
import type { WhatsAppAnalytics } from '../../src/venue/settings/analyticsModel';
import { matching } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { writable, type VenueFields } from '../kit/venueFields';
import { periodStart } from './analyticsPeriod';
import { staff } from './staff';

/** The WhatsApp channel: the owner's phone number, and the state of the guests' order conversations. */

export const whatsAppConversations = venueTable<{ id: number; at: string; state: string }>(
  'whatsAppConversations',
);

/**
 * Makes different spellings comparable: "+39 333 1234567" and "333 1234567" both give
 * "3331234567".
 */
const digitsOf = (phone: string) => phone.replace(/^\+39|\D/g, '');

export const whatsAppFields: VenueFields = {
  defaults: { whatsappFeatureEnabled: false, ownerWhatsappPhone: '' },
  writable: writable(
    ['RESTAURANT_SETTINGS'],
    {
      ownerWhatsappPhone: matching(
        /^(\+?\d[\d ]{7,18})?$/,
        'Scrivi il numero con il prefisso: +39 333 1234567.',
      ),
    },
    ({ ownerWhatsappPhone = '' }, stored) => {
      if (!stored.whatsappFeatureEnabled) refuse(409, 'WhatsApp non è ancora attivo per questo locale.');
      // An empty number skips the comparison, so the owner can clear the field.
      if (ownerWhatsappPhone && digitsOf(ownerWhatsappPhone) === digitsOf(stored.phone))
        refuse(400, 'Serve un numero diverso da quello pubblico del locale.');
      return { ownerWhatsappPhone };
    },
  ),
};

export function whatsAppRoutes(server: Server): void {
  server.get('/api/restaurant/whatsapp/analytics', staff('RESTAURANT_SETTINGS'), (request) => {
    const since = periodStart(request);
    const all = whatsAppConversations(request.venue).where(({ at }) => at >= since);
    // Without conversations there is nothing to report, and the percentage below would divide by
    // zero.
    if (all.length === 0) return undefined;
    // Any state but DONE counts as abandoned. With 8 conversations, 2 of them not DONE,
    // abandonment is 25% and completion 75%.
    const left = all.filter(({ state }) => state !== 'DONE');
    const abandonmentPct = (100 * left.length) / all.length;
    return {
      totalSessions: all.length,
      completedOrders: all.length - left.length,
      completionPct: 100 - abandonmentPct,
      abandonmentPct,
      dropOff: [...groupBy(left, ({ state }) => state)]
        .map(([state, { length }]) => ({ state, abandoned: length }))
        .toSorted((first, second) => second.abandoned - first.abandoned),
    } satisfies WhatsAppAnalytics;
  });
}
