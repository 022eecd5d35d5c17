/*
 * Holds the dashboard's pure logic, without requests or React. verticalsOf turns a venue's
 * categories into flags, and these select its nouns, hints, quick actions and cards. Two kinds of
 * gaps are treated differently: tidyStats fills those in the general statistics with zeros, while
 * an undefined hotel or beach figure is unknown and gets no card.
 */
import { dropNulls } from '../../core/http/dropNulls';
import { formatEuroPoint, formatThousands, formatWholeEuros, eurosToCents } from '../../core/text/money';
import type { SitePage } from '../../venue/sitePagesApi';
import type { BusinessCategory } from '../../venue/restaurant';

/** The venue's figures, counted by the server. Amounts are in euros. */
export interface DashboardStats {
  totalOrders: number;
  /**
   * Used as the note on the orders card, as the count of a quick action and as the live figure
   * that can draw attention.
   */
  pendingOrders: number;
  /**
   * Can have a fraction. It is converted to cents before it is formatted: 1234.5 becomes €1234.50.
   */
  totalRevenue: number;
  totalReservations: number;
  pendingReservations: number;
  totalTables: number;
  totalDishes: number;
  totalCategories: number;

  todayRevenue: number;
  todayOrders: number;
  todayCovers: number;
  occupiedTables: number;
  todayReservations: number;
}

const NO_FIGURES: DashboardStats = {
  totalOrders: 0,
  pendingOrders: 0,
  totalRevenue: 0,
  totalReservations: 0,
  pendingReservations: 0,
  totalTables: 0,
  totalDishes: 0,
  totalCategories: 0,
  todayRevenue: 0,
  todayOrders: 0,
  todayCovers: 0,
  occupiedTables: 0,
  todayReservations: 0,
};

/** The server sends a sum as null, or not at all, if there is nothing to add up. */
export const tidyStats = (stats: Partial<DashboardStats>): DashboardStats => ({
  ...NO_FIGURES,
  ...dropNulls(stats),
});

/** A figure is undefined while it isn't known: still loading, failed, or hidden from this member. */
export interface HotelSummary {
  rooms?: number;
  arrivals?: number;
  inHouse?: number;
  /**
   * Appears both on a card and as the count of the quick action for stays.
   */
  pendingConfirmation?: number;
}

export interface BeachSummary {
  umbrellas?: number;
  /**
   * beachUmbrellasQuery counts the umbrellas that have a `rentedToName`.
   */
  occupiedToday?: number;
  pendingReservations?: number;
}

// ── Kind of venue ───────────────────────────────────────────────────────────────────────────────────

export interface Verticals {
  restaurant: boolean;
  hotel: boolean;
  beach: boolean;
  /**
   * True from two areas up. It selects the neutral noun and turns on the headings in
   * DashboardStats.
   */
  several: boolean;
}

/** A venue without categories is a restaurant. */
export function verticalsOf(categories: readonly BusinessCategory[]): Verticals {
  // The fallback is for an empty list only. A hotel with a restaurant has to name both categories,
  // as HOTEL alone gives no restaurant.
  const restaurant = categories.length === 0 || categories.includes('RISTORAZIONE');
  const hotel = categories.includes('HOTEL');
  const beach = categories.includes('BALNEAZIONE');
  // filter(Boolean) keeps the flags that are true: a hotel with a restaurant gives 2, so `several`
  // is true, while an empty list gives 1.
  return { restaurant, hotel, beach, several: [restaurant, hotel, beach].filter(Boolean).length > 1 };
}

/**
 * `several` must be tested first, otherwise a hotel with a restaurant would be called
 * "ristorante". The last branch doesn't look at `beach`: it takes what is left.
 */
export function venueNoun({ restaurant, hotel, several }: Verticals): string {
  if (several) return 'locale';
  if (restaurant) return 'ristorante';
  return hotel ? 'hotel' : 'stabilimento';
}

/** Explains what online payments can be used for at this venue. */
export function stripeHint({ restaurant, hotel, beach }: Verticals): string {
  // A restaurant decides the text even if the venue has other areas, so the lines below are for
  // venues without one.
  if (restaurant)
    return 'Collega Stripe per incassare online: pagamenti al tavolo, asporto, delivery e kiosk.';
  // Equal flags mean both areas or neither, and then no kind of booking is named. If only `hotel`
  // is true, the sentence ends in "prenotazioni camera".
  const booked = hotel === beach ? '' : hotel ? ' camera' : " d'ombrellone";
  return `Collega Stripe per incassare online: caparre e saldo delle prenotazioni${booked}.`;
}

// ── Today ───────────────────────────────────────────────────────────────────────────────────────────

export interface LiveFigure {
  label: string;
  value: string;
  /** Explains the figure if another page has one with nearly the same name. */
  note?: string;
  /** True if guests are waiting. */
  attention?: boolean;
}

/** Starts with the takings. Without data, all values are dashes. */
export function liveFigures(stats: Partial<DashboardStats> | undefined): LiveFigure[] {
  // A missing value becomes 0, but the dash depends on `stats` as a whole: an empty object gives
  // zeros, undefined gives dashes. The default doesn't replace null, so nulls must be gone
  // beforehand, as after tidyStats.
  const shown = (value = 0, write: (value: number) => string = String) => (stats ? write(value) : '—');
  // Both the text and `attention` use this number. Without data it is 0, so a dash is never
  // highlighted.
  const pending = stats?.pendingOrders ?? 0;
  return [
    {
      label: 'Incasso di oggi',
      value: shown(stats?.todayRevenue, (euros) => formatWholeEuros(eurosToCents(euros))),
      note: 'i pagamenti ricevuti oggi',
    },
    { label: 'Ordini di oggi', value: shown(stats?.todayOrders) },
    { label: 'Tavoli occupati', value: shown(stats?.occupiedTables) },
    { label: 'Ordini in attesa', value: shown(pending), attention: pending > 0 },
    { label: 'Prenotazioni oggi', value: shown(stats?.todayReservations) },
  ];
}

// ── Quick actions ───────────────────────────────────────────────────────────────────────────────────

export interface QuickAction {
  label: string;
  icon: string;
  /**
   * Also the React key and the path of the access check, so no two actions in a list may share it.
   */
  to: string;
  /** How many entries are pending there. */
  count?: number;
}

interface PendingWork {
  /**
   * Missing until the statistics are known. The links are built all the same, just without these
   * counts.
   */
  stats?: DashboardStats;
  hotel: HotelSummary;
  beach: BeachSummary;
}

/**
 * The order matters: DashboardQuickActions highlights the first entry with pending work that the
 * member may open, so a restaurant's work comes before that of a hotel or beach.
 */
export function quickActions(verticals: Verticals, { stats, hotel, beach }: PendingWork): QuickAction[] {
  const restaurantActions = [
    { icon: '🍽', label: 'Piatti', to: '/admin/dishes' },
    { icon: '📋', label: 'Ordini', to: '/admin/orders', count: stats?.pendingOrders },
    {
      icon: '📅',
      label: 'Prenotazioni tavoli',
      to: '/admin/reservations',
      count: stats?.pendingReservations,
    },
  ];
  const hotelActions = [
    { icon: '🛏️', label: 'Camere', to: '/admin/hotel/rooms' },
    { icon: '📅', label: 'Soggiorni', to: '/admin/hotel/stays', count: hotel.pendingConfirmation },
  ];
  const beachActions = [
    { icon: '⛱️', label: 'Ombrelloni', to: '/admin/beach/umbrellas' },
    {
      icon: '🗓️',
      label: 'Prenotazioni ombrelloni',
      to: '/admin/beach/reservations',
      count: beach.pendingReservations,
    },
  ];
  // The closing entries are for all venues. They have no count, so they are never highlighted.
  return [
    ...(verticals.restaurant ? restaurantActions : []),
    ...(verticals.hotel ? hotelActions : []),
    ...(verticals.beach ? beachActions : []),
    { icon: '🌐', label: 'Sito web', to: '/admin/site/home' },
    { icon: '📊', label: 'Statistiche', to: '/admin/statistics' },
    { icon: '⚙️', label: 'Impostazioni', to: '/admin/settings' },
  ];
}

// ── Figures by area ─────────────────────────────────────────────────────────────────────────────────

export interface StatCard {
  /**
   * Also the React key, so two cards of one block can't share a label.
   */
  label: string;
  /**
   * A string if it is already formatted, like a sum of money. Plain counts stay numbers.
   */
  value: number | string;
  note?: string;
  /**
   * With a target, the card's content is a link, otherwise a plain paragraph.
   */
  to?: string;
}

/**
 * A card before `known` has checked it. `value` must be given but can be undefined, so the
 * builders can list their cards without conditions.
 */
type MaybeCard = Omit<StatCard, 'value'> & { value: number | string | undefined };

/**
 * Compares with undefined instead of testing for a truthy value, because 0 is a figure to show: {
 * arrivals: 0 } keeps its card. The type predicate makes the result a list of StatCard.
 */
const known = (cards: MaybeCard[]) => cards.filter((card): card is StatCard => card.value !== undefined);

/** All venues have visits to their site. The other figures are only for restaurants. */
export function restaurantCards(
  stats: DashboardStats,
  visits: number | undefined,
  isRestaurant: boolean,
): StatCard[] {
  // Visits that aren't known must stay undefined here, because any formatted text would pass as a
  // known value. 1250 is written as "1.250".
  const visitCard = {
    label: 'Visite al sito',
    value: visits === undefined ? undefined : formatThousands(visits),
    note: "nell'ultimo mese",
  };
  // Returning here keeps the zeros from tidyStats from showing up as cards for a hotel or a beach.
  if (!isRestaurant) return known([visitCard]);
  // The values from `stats` are numbers, so only the visits can drop out: there are six cards, or
  // five without them.
  return known([
    {
      label: 'Ordini totali',
      value: stats.totalOrders,
      note: `${stats.pendingOrders} in attesa`,
      to: '/admin/orders',
    },
    { label: 'Fatturato totale', value: formatEuroPoint(eurosToCents(stats.totalRevenue)) },
    {
      label: 'Prenotazioni',
      value: stats.totalReservations,
      note: `${stats.pendingReservations} in attesa`,
      to: '/admin/reservations',
    },
    visitCard,
    { label: 'Tavoli', value: stats.totalTables, to: '/admin/tables' },
    {
      label: 'Voci menu',
      value: stats.totalDishes,
      note: `${stats.totalCategories} categorie`,
      to: '/admin/dishes',
    },
  ]);
}

/**
 * Each figure is checked on its own, so { rooms: 30 } gives a single card.
 */
export const hotelCards = ({ rooms, arrivals, inHouse, pendingConfirmation }: HotelSummary) =>
  known([
    { label: 'Camere', value: rooms, to: '/admin/hotel/rooms' },
    { label: 'Arrivi di oggi', value: arrivals, to: '/admin/hotel/stays' },
    { label: 'Ospiti in casa', value: inHouse, to: '/admin/hotel/stays' },
    {
      label: 'Da confermare',
      value: pendingConfirmation,
      note: 'prenotazioni senza incasso',
      to: '/admin/hotel/stays',
    },
  ]);

/**
 * The umbrellas and the pending reservations come from separate queries, so one can have its card
 * while the other is still unknown.
 */
export const beachCards = ({ umbrellas, occupiedToday, pendingReservations }: BeachSummary) =>
  known([
    { label: 'Ombrelloni', value: umbrellas, to: '/admin/beach/umbrellas' },
    { label: 'Occupati oggi', value: occupiedToday, to: '/admin/beach/umbrellas' },
    { label: 'Prenotazioni da confermare', value: pendingReservations, to: '/admin/beach/reservations' },
  ]);

// ── QR code ─────────────────────────────────────────────────────────────────────────────────────────

interface QrDestination {
  /** The part of the address after the venue's name. Empty for the first page. */
  path: string;
  title: string;
}

/**
 * Shared by both lists of destinations, so the homepage comes first under the same title in
 * either.
 */
const HOMEPAGE: QrDestination = { path: '', title: 'Homepage' };

/** Offered while the site's pages aren't known. */
const USUAL_DESTINATIONS: QrDestination[] = [
  HOMEPAGE,
  { path: '/menu', title: 'Menu' },
  { path: '/chi-siamo', title: 'Chi siamo' },
  { path: '/contatti', title: 'Contatti' },
  { path: '/prenotazioni', title: 'Prenotazioni' },
];

export function qrDestinations(pages: readonly SitePage[] | undefined): QrDestination[] {
  // An empty list of pages isn't unknown: it gives the homepage alone, not the usual destinations.
  if (!pages) return USUAL_DESTINATIONS;
  // Otherwise the homepage would be offered a second time as /home.
  const others = pages.filter(({ slug }) => slug !== 'home');
  // The slash is added here, so slugs are expected without one: "camere" becomes "/camere". The
  // pages keep their order.
  return [HOMEPAGE, ...others.map(({ slug, title }) => ({ path: `/${slug}`, title }))];
}
