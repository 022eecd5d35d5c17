import type { Platform } from './platform';
import type { Server } from './server';
import type { Venue } from './store';
import type { VenueFields } from './venueFields';

/** The demo's three complete venues, to which each area adds its records. */
export interface Demo {
  platform: Platform;
  /** The hash of the password that all demo accounts share. Hashing is slow, so it is done once. */
  passwordHash: string;
  osteria: Venue;
  belvedere: Venue;
  lido: Venue;
}

/** Everything that an area adds to the platform: its endpoints, and demo records for its screens. */
export interface Area {
  routes: ((server: Server) => void)[];
  /** The fields that this area adds to the venue's record. */
  venueFields?: VenueFields[];
  seed?: (demo: Demo) => void;
}
