/** The keys under which the guests' pages store data on a device. */

/** The same for all venues, because guests take their allergies with them. */
export const ALLERGEN_FILTER_STORAGE_KEY = 'brisko.allergenFilter.v1';

/** The same for all venues, because guests read the same language everywhere. */
export const MENU_LOCALE_KEY = 'brisko.menuLocale';

export const deviceTokenKey = (table: string) => `brisko_device_token_${table}`;

// These are only kept during the visit.
export const loyaltyBannerKey = (slug: string) => `loyalty_banner_dismissed_${slug}`;
/** Stored under this banner's key once the guest has signed in. The banner then only links to the loyalty card. */
export const SIGNED_IN_THERE = 'signedIn';
export const anonNoteSeenKey = (slug: string, table: string) => `anonNoteSeen:${slug}:${table}`;
