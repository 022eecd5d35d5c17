import type { PermissionCode } from '../../src/core/session/staffSession';
import type { Restaurant } from '../../src/venue/restaurant';
import { read, type Read, type Shape } from './fields';
import type { Stored, Venue } from './store';

type Fields = Partial<Omit<Restaurant, 'id'>>;

/** A group of the venue's fields, declared by the area that uses them. */
export interface VenueFields {
  /** The values for a new venue. */
  defaults: Fields;
  /** The fields that PUT `/api/restaurant/me` accepts. The others have endpoints of their own. */
  writable?: Writable;
}

interface Writable {
  names: string[];
  /** Permissions that allow changes. One of them is enough, and the owner needs none. */
  anyOf: PermissionCode[];
  toChanges: (body: unknown, stored: Stored<Restaurant>, venue: Venue) => Fields;
}

/**
 * Declares which fields can be changed: `writable(['SITE_BUILDER'], { themeColors: text })`.
 * They are stored as they were sent, unless `settle` changes or refuses them.
 */
export function writable<Readers extends Shape>(
  anyOf: PermissionCode[],
  readers: Readers,
  settle: (sent: Read<Readers>, stored: Stored<Restaurant>, venue: Venue) => Fields = (sent) => sent,
): Writable {
  return {
    names: Object.keys(readers),
    anyOf,
    toChanges: (body, stored, venue) => settle(read(body, readers), stored, venue),
  };
}
