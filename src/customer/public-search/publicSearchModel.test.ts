/*
 * Checks how typed text becomes a cuisine code and suggestions, and how a form becomes a query
 * string.
 */
import { expect, test } from 'vitest';
import {
  cuisineCodeFromText,
  cuisineSuggestions,
  EMPTY_FORM,
  HOTEL_SERVICES,
  publicSearchQuery,
} from './publicSearchModel';

/**
 * Pizza stands after Pizza al taglio, so the text "pizza" gives the right code only if an exact
 * match beats the order of the list.
 */
const CUISINES = ['Fritti e pizza', 'Pizza al taglio', 'Pizza'].map((label) => ({
  code: label.toUpperCase(),
  label,
  emoji: '',
}));

test.each([
  [' pizza ', 'PIZZA'],
  ['piz', 'PIZZA AL TAGLIO'],
  ['taglio', undefined],
  ['  ', undefined],
])('the text "%s" means the cuisine %s', (text, code) => {
  expect(cuisineCodeFromText(text, CUISINES)).toBe(code);
});

test('cuisines that start with the text are suggested before those that only contain it', () => {
  expect(cuisineSuggestions('pizza', CUISINES).map(({ label }) => label)).toEqual([
    'Pizza al taglio',
    'Pizza',
    'Fritti e pizza',
  ]);
});

test('a query contains the text as typed, the services in the order of the page, and an approximate position', () => {
  // The services are given in the reverse of the page's order, while the amenities keep their own:
  // SPA before POOL. The spaces around "mare" survive as plus signs.
  const form = {
    ...EMPTY_FORM,
    text: ' mare ',
    area: { regionCodice: '08', provinciaId: null },
    minGuests: '3',
    services: ['depositRequired', 'hasBeach'],
    amenities: ['SPA', 'POOL'],
  };
  const near = { lat: 44.0594, lng: 12.5683, radiusKm: 5 };
  expect(publicSearchQuery(form, near, { services: HOTEL_SERVICES })).toBe(
    'query=+mare+&regione=08&minGuests=3&hasBeach=true&depositRequired=true&amenities=SPA%2CPOOL&lat=44.06&lng=12.57&radiusKm=5',
  );
});
