import type { PermissionCode } from '../../src/core/session/staffSession';
import type { Restaurant } from '../../src/venue/restaurant';
import { read, type Read, type Shape } from './fields';
import type { Stored, Venue } from './store';

type Fields = Partial<Omit<Restaurant, 'id'>>;

/** A group of the venue's fields, brought by the area that gives them their meaning. */
export interface VenueFields {
  /** What a new venue begins with. */
  defaults: Fields;
  /** What PUT `/api/restaurant/me` takes of them. The others change through calls of their own. */
  writable?: Writable;
}

interface Writable {
  names: string[];
  /** Besides the owner, those who hold one of these may change them. */
  anyOf: PermissionCode[];
  toChanges: (body: unknown, stored: Stored<Restaurant>, venue: Venue) => Fields;
}

/**
 * `writable(['SITE_BUILDER'], { themeColors: text })`. What was sent is stored as it was read, unless
 * `settle` makes something else of it or refuses it.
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
