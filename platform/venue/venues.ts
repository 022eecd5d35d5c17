import type { Restaurant } from '../../src/venue/restaurant';
import { json } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { platformTable, venueRecord, type Stored } from '../kit/store';
import { findTown } from './italy';
import { logFiscalChange } from './actionLog';
import { staff } from './staff';

/** The venues. The ID of a venue also leads to its records in the store. */
export const restaurants = platformTable<Restaurant>('restaurants');

/** Data about a venue that only the platform uses. */
export const venueLife = venueRecord('life', { registeredAt: 0 });

const defaultsOf = ({ venueFields }: Platform): Omit<Restaurant, 'id'> =>
  structuredClone(Object.assign({}, ...venueFields.map(({ defaults }) => defaults)));

/** Adds a venue. Each area provides defaults for its own fields. */
export const addVenue = (
  platform: Platform,
  fields: Pick<Restaurant, 'slug' | 'name'> & Partial<Omit<Restaurant, 'id'>>,
): Stored<Restaurant> => restaurants(platform).add({ ...defaultsOf(platform), ...fields });

/** Adds the defaults of newer fields to venues that were stored without them. */
export function completeVenues(platform: Platform): void {
  for (const stored of restaurants(platform).all()) {
    restaurants(platform).change(stored.id, { ...defaultsOf(platform), ...stored });
  }
}

/** Returns the venue as staff see it, with the town that belongs to its municipality. */
const describeVenue = (stored: Stored<Restaurant>): Restaurant => ({
  ...stored,
  city: findTown(stored.geoMunicipalityId)?.denominazione ?? '',
});

export function venueRoutes(server: Server): void {
  server.get('/api/restaurant/me', staff(), ({ platform, venue }) =>
    describeVenue(restaurants(platform).get(venue.id)),
  );

  server.put('/api/restaurant/me', staff(), (request) => {
    const { platform, venue, body } = request;
    const known = platform.venueFields.flatMap((fields) => fields.writable ?? []);
    const groups = new Set(
      Object.keys(json(body, 'richiesta')).map(
        (name) =>
          known.find(({ names }) => names.includes(name)) ??
          refuse(400, `Il campo «${name}» non si può modificare.`),
      ),
    );
    for (const { anyOf } of groups) staff(...anyOf)(request);
    // Read all groups before storing anything, so that a refused request changes nothing.
    const stored = { ...restaurants(platform).get(venue.id) };
    const changes = [...groups].map(({ toChanges }) => toChanges(body, stored, venue));
    const changed = restaurants(platform).change(venue.id, Object.assign({}, ...changes));
    logFiscalChange(request, 'Partita IVA modificata', stored.vatNumber, changed.vatNumber);
    logFiscalChange(request, 'Ragione sociale modificata', stored.ragioneSociale, changed.ragioneSociale);
    logFiscalChange(request, 'Codice fiscale modificato', stored.taxCode, changed.taxCode);
    return describeVenue(changed);
  });
}
