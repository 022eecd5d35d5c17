/** Under which keys the guests' pages remember something on a device. */

/** One for all venues: the allergies go where the guest goes. */
export const ALLERGEN_FILTER_STORAGE_KEY = 'brisko.allergenFilter.v1';

/** One for all venues too: the language in which the guest reads. */
export const MENU_LOCALE_KEY = 'brisko.menuLocale';

export const deviceTokenKey = (table: string) => `brisko_device_token_${table}`;

// These last as long as the visit.
export const loyaltyBannerKey = (slug: string) => `loyalty_banner_dismissed_${slug}`;
/** What it holds once the guest has signed in from there: the sign-in goes, the way to the venue's card stays. */
export const SIGNED_IN_THERE = 'signedIn';
export const anonNoteSeenKey = (slug: string, table: string) => `anonNoteSeen:${slug}:${table}`;
