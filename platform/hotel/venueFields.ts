/*
 * Declares the start values of the venue's hotel fields and the readers that check a write to
 * them. A malformed landmark refuses the whole write, while rows without a landmark line and rows
 * beyond the limit are dropped silently.
 */
import { landmarkLine, MAX_LANDMARK_LABEL_LENGTH, MAX_LANDMARKS } from '../../src/hotel/hotelWording';
import type { Landmark } from '../../src/venue/restaurant';
import { integer, listOf, oneOf, readAll, text, textUpTo } from '../kit/fields';
import { writable, type VenueFields } from '../kit/venueFields';
import { codesOf, LANDMARK_KINDS, MANAGEMENT_TYPES } from './vocabularies';

/**
 * An empty kind or label passes, so that an unfinished row can be dropped later instead of
 * refusing the request.
 */
const landmark = (row: unknown): Landmark =>
  readAll(row, {
    kind: oneOf('', ...codesOf(LANDMARK_KINDS)),
    label: textUpTo(MAX_LANDMARK_LABEL_LENGTH),
    meters: integer,
  });

/** Drops incomplete rows. */
const landmarks = (value: unknown, name: string) =>
  listOf(landmark)(value, name)
    .filter((row) => landmarkLine(row) !== '')
    .slice(0, MAX_LANDMARKS);

/** Details of the property as a whole. */
export const hotelFields: VenueFields = {
  defaults: { hotelAmenities: [], managementType: '', landmarks: [] },
  writable: writable(['RESTAURANT_SETTINGS'], {
    hotelAmenities: listOf(text),
    managementType: oneOf('', ...codesOf(MANAGEMENT_TYPES)),
    landmarks,
  }),
};
