/** Events on `window` after which a count may have changed, so that the badges are refreshed at once. */

export const BADGES_SEEN_EVENT = 'brisko:badges-seen';
export const RESERVATIONS_CHANGED_EVENT = 'brisko:reservations-changed';
export const BEACH_RESERVATIONS_CHANGED_EVENT = 'brisko:beach-reservations-changed';
export const ORDERS_CHANGED_EVENT = 'brisko:orders-changed';
export const HOTEL_CHARGES_UPDATED_EVENT = 'hotel:charges-updated';
export const HOTEL_STAYS_UPDATED_EVENT = 'hotel:stays-updated';
export const FORUM_MENTIONS_CHANGED_EVENT = 'brisko:forum-mentions-changed';
export const ANON_NOTES_CHANGED_EVENT = 'brisko:anon-notes-changed';

export const BADGE_REFRESH_EVENTS = [
  BADGES_SEEN_EVENT,
  RESERVATIONS_CHANGED_EVENT,
  BEACH_RESERVATIONS_CHANGED_EVENT,
  ORDERS_CHANGED_EVENT,
  HOTEL_CHARGES_UPDATED_EVENT,
  HOTEL_STAYS_UPDATED_EVENT,
  FORUM_MENTIONS_CHANGED_EVENT,
  ANON_NOTES_CHANGED_EVENT,
];
