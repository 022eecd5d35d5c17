/*
 * Checks the pure functions of the dashboard's model without rendering anything. The tests compare
 * labels and formatted values literally, so a change of wording, order or number format in the
 * model has to be repeated here.
 */
import { describe, expect, test } from 'vitest';
import type { BusinessCategory } from '../../venue/restaurant';
import {
  hotelCards,
  liveFigures,
  qrDestinations,
  quickActions,
  restaurantCards,
  stripeHint,
  tidyStats,
  venueNoun,
  verticalsOf,
  type DashboardStats,
} from './dashboardModel';

/**
 * There are 3 pending orders but 0 pending reservations, so the tests cover a count that is
 * written and one that is left out.
 */
const stats: DashboardStats = {
  totalOrders: 40,
  pendingOrders: 3,
  totalRevenue: 1234.5,
  totalReservations: 7,
  pendingReservations: 0,
  totalTables: 12,
  totalDishes: 60,
  totalCategories: 8,
  todayRevenue: 12_345.5,
  todayOrders: 9,
  todayCovers: 20,
  occupiedTables: 4,
  todayReservations: 2,
};

describe('the texts and quick actions for a venue with the categories', () => {
  // A row holds the categories, the venue's noun, the end of the Stripe hint and the actions of
  // its areas. The closing actions are the same for all venues and are added in the last
  // expectation.
  test.each<[BusinessCategory[], string, string, string]>([
    [[], 'ristorante', 'kiosk', 'Piatti Ordini(3) Prenotazioni-tavoli'],
    [['HOTEL'], 'hotel', 'prenotazioni camera', 'Camere Soggiorni(2)'],
    [['BALNEAZIONE'], 'stabilimento', "prenotazioni d'ombrellone", 'Ombrelloni Prenotazioni-ombrelloni'],
    [
      ['HOTEL', 'BALNEAZIONE'],
      'locale',
      'prenotazioni',
      'Camere Soggiorni(2) Ombrelloni Prenotazioni-ombrelloni',
    ],
    [
      ['HOTEL', 'RISTORAZIONE'],
      'locale',
      'kiosk',
      'Piatti Ordini(3) Prenotazioni-tavoli Camere Soggiorni(2)',
    ],
  ])('%j', (categories, noun, hintEnd, actions) => {
    const verticals = verticalsOf(categories);
    expect(venueNoun(verticals)).toBe(noun);
    // The row's text has no full stop, so it is added here. A venue with a restaurant ends in
    // "kiosk", even if it is a hotel as well.
    expect(stripeHint(verticals).endsWith(`${hintEnd}.`)).toBe(true);

    // The empty beach summary stands for figures that aren't known, so the umbrella bookings come
    // without a number.
    const shown = quickActions(verticals, { stats, hotel: { pendingConfirmation: 2 }, beach: {} });
    // `replace` with a string changes the first space only, which is enough for labels of two
    // words. A count of 0 is left out like an unknown one, hence Prenotazioni-tavoli without a
    // number.
    const written = shown.map(({ label, count }) => label.replace(' ', '-') + (count ? `(${count})` : ''));
    expect(written.join(' ')).toBe(`${actions} Sito-web Statistiche Impostazioni`);
  });
});

test('only known figures have a card', () => {
  const written = restaurantCards(stats, 1250, true).map(({ label, value }) => `${label}: ${value}`);
  expect(written).toEqual([
    'Ordini totali: 40',
    'Fatturato totale: €1234.50',
    'Prenotazioni: 7',
    'Visite al sito: 1.250',
    'Tavoli: 12',
    'Voci menu: 60',
  ]);
  // Without a number of visits, five of the six cards remain.
  expect(restaurantCards(stats, undefined, true)).toHaveLength(5);
  // 0 visits are a known figure and keep their card. With undefined, a venue that is no restaurant
  // has no card left.
  expect(restaurantCards(stats, 0, false).map(({ label }) => label)).toEqual(['Visite al sito']);
  expect(restaurantCards(stats, undefined, false)).toEqual([]);
  // The server sends null as a sum if there is nothing to add up.
  expect(
    restaurantCards(tidyStats({ ...stats, totalRevenue: null as never }), undefined, true)[1]?.value,
  ).toBe('€0.00');
  expect(hotelCards({ rooms: 30 }).map(({ label }) => label)).toEqual(['Camere']);
  // The card for 0 arrivals must survive, as only undefined counts as unknown.
  expect(hotelCards({ arrivals: 0 })).toHaveLength(1);
});

test("today's figures start with the takings, and highlight pending orders", () => {
  const read = (figures: ReturnType<typeof liveFigures>) => figures.map(({ value }) => value);
  // The takings of 12,345.5 are rounded up to whole euros. The space before the sign is a no-break
  // space, so an ordinary one would fail here.
  expect(read(liveFigures(stats))).toEqual(['12.346\u00a0€', '9', '4', '3', '2']);
  expect(liveFigures(stats).map(({ attention = false }) => attention)).toEqual([
    false,
    false,
    false,
    true,
    false,
  ]);
  // An empty object counts as data and is written as zeros. Only undefined in place of the whole
  // object gives dashes.
  expect(read(liveFigures({}))).toEqual(['0\u00a0€', '0', '0', '0', '0']);
  expect(liveFigures({}).some(({ attention }) => attention)).toBe(false);
  expect(read(liveFigures(undefined))).toEqual(Array(5).fill('—'));
});

test("the QR code can lead to any of the site's pages, or to the usual ones if they are not known", () => {
  const pages = [
    { id: 1, slug: 'home', title: 'Home' },
    { id: 2, slug: 'camere', title: 'Le camere' },
  ];
  // The page with the slug "home" gives way to the fixed homepage entry, so its own title isn't
  // used.
  expect(qrDestinations(pages)).toEqual([
    { path: '', title: 'Homepage' },
    { path: '/camere', title: 'Le camere' },
  ]);
  expect(qrDestinations(undefined).map(({ path }) => path)).toEqual([
    '',
    '/menu',
    '/chi-siamo',
    '/contatti',
    '/prenotazioni',
  ]);
});
