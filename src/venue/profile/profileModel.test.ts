/*
 * Checks which fields profileChanges puts into the body of a save. Each test builds a profile from
 * a stored venue, applies edits if there are any, and looks at the names or flags in the result.
 */
import { expect, it } from 'vitest';
import type { Restaurant } from '../restaurant';
import { profileChanges, toProfile, type Profile } from './profileModel';

/**
 * The stored venue serves twice: as the start of the form and as the state that the changes are
 * compared with. Without typed, this is a save of an untouched profile. The cast allows records
 * with just the fields a test needs.
 */
const sent = (stored: Partial<Restaurant>, typed: Partial<Profile> = {}) =>
  profileChanges({ ...toProfile(stored as Restaurant), ...typed }, stored as Restaurant);

// The first case shows that a venue without categories still sends its cuisines, while the empty
// category list itself is left out.
it.each([
  [[], ['cuisineTypes']],
  [['HOTEL'], ['businessCategories', 'hotelAmenities', 'managementType']],
  [['RISTORAZIONE'], ['businessCategories', 'cuisineTypes']],
] as const)(
  'with the categories %o, sends only %o of the fields that depend on them',
  (categories, names) => {
    const body = sent({ businessCategories: [...categories] });
    const dependent = ['businessCategories', 'cuisineTypes', 'hotelAmenities', 'managementType'];
    // The filter returns names in the order of dependent, so the expected lists above must keep
    // that order.
    expect(dependent.filter((name) => name in body)).toEqual(names);
  },
);

it('clears a municipality or a position only if one is stored', () => {
  // Null in the form means that the member removed the value.
  const removed = { geoMunicipalityId: null, position: null };
  const body = sent({ geoMunicipalityId: 4, latitude: 44, longitude: 12 }, removed);
  expect(body).toMatchObject({ clearGeoMunicipality: true, clearCoordinates: true });
  expect(['geoMunicipalityId', 'latitude', 'longitude'].filter((name) => name in body)).toEqual([]);
  // With nothing stored there is nothing to clear, so the same edit gives false for both flags.
  expect(sent({}, removed)).toMatchObject({ clearGeoMunicipality: false, clearCoordinates: false });
});
