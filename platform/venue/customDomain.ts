/*
 * Stores a venue's own domain and its choice to hide the platform's branding. The endpoint checks
 * the body's fields, then connectDomain makes sure that no two venues share a domain.
 */
import { flag, matching, orNull, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import type { VenueFields } from '../kit/venueFields';
import { staff } from './staff';
import { restaurants } from './venues';

export const customDomainFields: VenueFields = {
  defaults: { customDomain: null, hidePoweredByBranding: false },
};

const domain = matching(
  /^([a-z\d]([a-z\d-]*[a-z\d])?\.)+[a-z]{2,}$/i,
  'Scrivi solo il dominio, senza https:// né barre: per esempio www.tuolocale.it.',
);

/**
 * Compares and stores in lower case, so that spelling can't hide a duplicate. The venue itself is
 * skipped, so saving the same domain again works. Null disconnects the domain.
 */
export function connectDomain(platform: Platform, venue: Venue, domain: string | null): string | null {
  const customDomain = domain?.toLowerCase() ?? null;
  if (
    customDomain &&
    restaurants(platform).find((other) => other.id !== venue.id && other.customDomain === customDomain)
  )
    refuse(409, 'Questo dominio è già collegato a un altro locale.');
  restaurants(platform).change(venue.id, { customDomain });
  return customDomain;
}

export function customDomainRoutes(server: Server): void {
  server.put(
    '/api/restaurant/me/custom-domain',
    staff('RESTAURANT_SETTINGS'),
    ({ platform, venue, body }) => {
      const { customDomain, hidePoweredByBranding } = readAll(body, {
        customDomain: orNull(domain),
        hidePoweredByBranding: flag,
      });
      // Goes first because it can refuse: a taken domain then leaves the branding choice unchanged
      // too.
      const connected = connectDomain(platform, venue, customDomain);
      restaurants(platform).change(venue.id, { hidePoweredByBranding });
      return { customDomain: connected, hidePoweredByBranding };
    },
  );
}
