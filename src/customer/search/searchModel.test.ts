/*
 * Checks the search's plain functions without a server or a rendered page: tidying an address,
 * building a request, counting filters and summarising rows.
 */
import { expect, test } from 'vitest';
import { hotelSummary, restaurantSummary } from '../place/placeSummary';
import { searchQuery } from './clienteSearch';
import { readSearch, writeSearch } from './searchAddress';
import { countActiveFilters } from './searchFilters';
import type { HotelSearchRow, RestaurantSearchRow } from '../searchRows';

const read = (query: string) => readSearch(new URLSearchParams(query));

test.each([
  ['m=altro&utm=x', 'm=mangiare&utm=x'],
  ['m=mare&prov=4&mid=abc', 'm=mare'],
  ['m=mare&reg=08&prov=4&q=+lido+', 'm=mare&reg=08&prov=4&q=lido'],
  ['m=mare&hasHotel=1&amenities=,WIFI,+SPA,&roomAmenities=,', 'm=mare&amenities=WIFI%2CSPA'],
])('the address %s is cleaned up to %s', (given, tidy) => {
  // Reads and writes with the same parameters, so foreign keys such as utm stay. An unknown
  // vertical becomes "mangiare", a province without a region goes, and hasHotel=1 is dropped
  // because it isn't "true".
  expect(writeSearch(new URLSearchParams(given), read(given)).toString()).toBe(tidy);
});

test('only the filters of the selected vertical are sent and counted, with an approximate position', () => {
  // The "+" decodes to a space, which is trimmed away, so no query parameter is sent. ayceEnabled
  // isn't a filter of "dormire", and is left out too.
  const search = read('q=+&ayceEnabled=true&amenities=WIFI,SPA&minGuests=3');
  const near = { lat: 45.46789, lng: 9.19951, radiusKm: 10 };
  expect(searchQuery('dormire', { ...search, near })).toBe(
    'lat=45.47&lng=9.2&radiusKm=10&minGuests=3&amenities=WIFI%2CSPA&page=0&size=20',
  );
  expect(countActiveFilters('dormire', search.filters)).toBe(2);
  expect(countActiveFilters('mangiare', { ayceEnabled: 'true' })).toBe(0);
});

test('a summary only has a price if the venue has one, and tolerates missing lists', () => {
  // The row gives 24.9 euros, and the summary 2490 cents, but only while ayceEnabled is true.
  const restaurant = (ayceEnabled: boolean) =>
    restaurantSummary({ ayceEnabled, aycePrice: 24.9 } as RestaurantSearchRow);
  expect(restaurant(true)).toMatchObject({ priceFromCents: 2490, priceUnit: 'a persona' });
  expect(restaurant(false)).toMatchObject({ priceFromCents: null, badges: [], description: '' });
  expect(hotelSummary({ minNightlyPriceCents: 0, cin: '' } as HotelSearchRow)).toMatchObject({
    priceUnit: null,
    cin: null,
  });
});
