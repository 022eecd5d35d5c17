import type { Restaurant } from '../src/venue/restaurant';
import type { Server } from './kit/server';
import { platformTable, venueRecord } from './kit/store';
import { staff } from './staff';

/** The venues themselves. A venue's id is also the shelf of its records. */
export const restaurants = platformTable<Restaurant>('restaurants');

/** What the platform notes of a venue for itself. */
export const venueLife = venueRecord('life', { registeredAt: 0 });

export function venueRoutes(server: Server): void {
  server.get('/api/restaurant/me', staff(), ({ platform, venue }) => restaurants(platform).get(venue.id));
}
