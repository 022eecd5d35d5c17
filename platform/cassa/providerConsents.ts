/*
 * Lets staff with the settings permission list and record the venue's consents, which are kept in
 * a table per venue. The routes only read and add records, and the list leaves out their ids.
 */
import { oneOf, readAll } from '../kit/fields';
import type { Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { staff } from '../venue/staff';

/** The outside services whose terms the venue has accepted. This can't be undone. */
const providerConsents = venueTable<{ id: number; provider: 'STRIPE' | 'ACUBE'; acceptedAt: string }>(
  'providerConsents',
);

export function providerConsentRoutes(server: Server): void {
  const PATH = '/api/restaurant/consents';
  const maySetUp = staff('RESTAURANT_SETTINGS');

  server.get(PATH, maySetUp, ({ venue }) =>
    providerConsents(venue)
      .all()
      .map(({ provider, acceptedAt }) => ({ provider, acceptedAt })),
  );
  server.post(PATH, maySetUp, ({ platform, venue, body }) => {
    const { provider } = readAll(body, { provider: oneOf('STRIPE', 'ACUBE') });
    // Accepting the same provider twice returns the first record with its original acceptedAt, so
    // repeating the request neither adds a duplicate nor moves the date.
    const accepted = providerConsents(venue).find((consent) => consent.provider === provider);
    return (
      accepted ?? providerConsents(venue).add({ provider, acceptedAt: platform.clock.now().toISOString() })
    );
  });
}
