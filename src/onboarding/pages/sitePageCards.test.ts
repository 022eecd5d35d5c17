/*
 * Checks the cards of a venue whose single category is a hotel: which pages appear, in which
 * order, and how the reservations card is worded.
 */
import { expect, test } from 'vitest';
import { sitePageCardsForCategories } from './sitePageCards';

test('a hotel without a restaurant has no menu page, and its rooms are booked on their own page', () => {
  const cards = sitePageCardsForCategories(['HOTEL']);
  expect(cards.map(({ step }) => step)).toEqual([
    'HOME_PAGE',
    'ABOUT_PAGE',
    'CONTACTS_PAGE',
    'RESERVATIONS_PAGE',
    'ROOMS_PAGE',
  ]);
  // Index 3 is the reservations page in the list above.
  expect(cards[3]?.description).toMatch(/— le camere si prenotano dalla propria pagina$/);
});
