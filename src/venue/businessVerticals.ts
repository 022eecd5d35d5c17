import { normalizeBusinessCategories } from './restaurant';

/** Words for the set-up screens, depending on whether a venue is a restaurant, a hotel, a beach club or several. */

type Categories = readonly unknown[] | null | undefined;

export function businessVerticalFlags(categories: Categories) {
  const codes = normalizeBusinessCategories(categories);
  return {
    ristorazione: codes.includes('RISTORAZIONE'),
    hotel: codes.includes('HOTEL'),
    balneazione: codes.includes('BALNEAZIONE'),
    /** True for older venues, which have no categories. They all serve food. */
    legacy: codes.length === 0,
  };
}

export function hasRestaurantVertical(categories: Categories): boolean {
  const { legacy, ristorazione } = businessVerticalFlags(categories);
  return legacy || ristorazione;
}

export const showsCuisineTypes = (categories: Categories) => hasRestaurantVertical(categories);

/** Returns a list like "piatti, camere e ombrelloni". */
export function joinItalianList(words: readonly string[]): string {
  const filled = words.filter(Boolean);
  return filled.length < 2 ? filled.join('') : `${filled.slice(0, -1).join(', ')} e ${filled.at(-1)}`;
}

/** Returns what the venue sells. `food` is the word for its dishes. */
function goods(categories: Categories, food: string): string[] {
  const { hotel, balneazione } = businessVerticalFlags(categories);
  const words = [hasRestaurantVertical(categories) && food, hotel && 'camere', balneazione && 'ombrelloni'];
  return words.filter((word) => word !== false);
}

export const catalogueItemsPhrase = (categories: Categories) => joinItalianList(goods(categories, 'piatti'));

export const setupScopePhrase = (categories: Categories) =>
  [...goods(categories, 'menu'), 'sito', 'prenotazioni', 'team e visibilità su Google'].join(', ');

export const settingsScopePhrase = (categories: Categories) =>
  hasRestaurantVertical(categories) ? 'lingue menu, SEO, PIN' : 'lingue del sito, SEO';

function staysAndUmbrellasWords(categories: Categories): string {
  const { hotel, balneazione } = businessVerticalFlags(categories);
  if (hotel) return balneazione ? 'di soggiorni e ombrelloni' : 'dei soggiorni';
  return balneazione ? 'degli ombrelloni' : '';
}

/** Picks the wording for a venue that takes orders, books rooms or umbrellas, or does both. */
function byTrade(categories: Categories, wordings: Record<'orders' | 'bookings' | 'both', string>): string {
  if (!hasRestaurantVertical(categories)) return wordings.bookings;
  return staysAndUmbrellasWords(categories) ? wordings.both : wordings.orders;
}

export const newOrdersOrBookingsPhrase = (categories: Categories) =>
  byTrade(categories, {
    orders: 'nuovi ordini',
    bookings: 'nuove prenotazioni',
    both: 'nuovi ordini e prenotazioni',
  });

export const eachNewOrderOrBookingPhrase = (categories: Categories) =>
  byTrade(categories, {
    orders: 'ogni nuovo ordine',
    bookings: 'ogni nuova prenotazione',
    both: 'ogni nuovo ordine o prenotazione',
  });

export function paymentsScopePhrase(categories: Categories): string {
  const bookings = `le caparre e i saldi ${staysAndUmbrellasWords(categories)}`;
  return byTrade(categories, {
    orders: 'al tavolo, asporto, delivery e kiosk',
    bookings,
    both: `al tavolo, asporto, delivery, kiosk e ${bookings}`,
  });
}

export function paymentsScopeShortPhrase(categories: Categories): string {
  const orders = 'pagamenti al tavolo, asporto, delivery, kiosk';
  const bookings = `caparre e saldi ${staysAndUmbrellasWords(categories)}`;
  return byTrade(categories, { orders, bookings, both: `${orders}, ${bookings}` });
}
