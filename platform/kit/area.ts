import type { Platform } from './platform';
import type { Server } from './server';
import type { Venue } from './store';
import type { VenueFields } from './venueFields';

/** The demo's three full venues, as an area finds them when it adds its records. */
export interface Demo {
  platform: Platform;
  /** Of the password that all demo accounts share. Hashing is slow, so it is done once. */
  passwordHash: string;
  osteria: Venue;
  belvedere: Venue;
  lido: Venue;
}

/** What an area brings to the platform: its calls, and the records that make its screens look lived in. */
export interface Area {
  routes: ((server: Server) => void)[];
  /** Its share of the venue's record. */
  venueFields?: VenueFields[];
  seed?: (demo: Demo) => void;
}
