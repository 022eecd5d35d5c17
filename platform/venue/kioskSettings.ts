import type { Restaurant } from '../../src/venue/restaurant';
import { missingKioskPrerequisites } from '../../src/venue/settings/kioskPrerequisites';
import { flag, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import { newSecret } from '../kit/secrets';
import type { Server } from '../kit/server';
import { venueRecord } from '../kit/store';
import { staff } from './staff';
import { restaurants } from './venues';

/** The token in the addresses of the kiosk's QR code and its monitor. A new one invalidates the old one. */
const kioskConfig = venueRecord('kioskConfig', { kioskQrToken: null as string | null });

/** Checks the prerequisites too, because they may have been switched off after the kiosk was enabled. */
export const takesKioskOrders = (restaurant: Restaurant) =>
  restaurant.kioskEnabled && missingKioskPrerequisites(restaurant).length === 0;

export function kioskSettingRoutes(server: Server): void {
  const BASE = '/api/restaurant/kiosk';
  const mayConfigure = staff('RESTAURANT_SETTINGS');

  server.get(`${BASE}/config`, mayConfigure, ({ venue }) => kioskConfig(venue).get());

  server.put(`${BASE}/settings`, mayConfigure, ({ platform, venue, body }) => {
    const sent = readAll(body, { kioskEnabled: flag });
    const [missing] = missingKioskPrerequisites(restaurants(platform).get(venue.id));
    if (sent.kioskEnabled && missing) refuse(409, `${missing}.`);
    if (sent.kioskEnabled && !kioskConfig(venue).get().kioskQrToken)
      kioskConfig(venue).change({ kioskQrToken: newSecret() });
    restaurants(platform).change(venue.id, sent);
    return sent;
  });

  server.post(`${BASE}/token/regenerate`, mayConfigure, ({ venue }) =>
    kioskConfig(venue).change({ kioskQrToken: newSecret() }),
  );
}
